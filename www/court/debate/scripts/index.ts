import { writeFamilies, writeScripts } from '../pool'
import { DISASTERS } from './disasters'
import { SALT } from './salt'

writeScripts(DISASTERS)
writeFamilies([SALT])
