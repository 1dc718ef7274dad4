import { writeFamilies, writeScripts } from '../pool'
import { FAMILIES } from './families'
import { CASES } from './matters'
import { ANYBODY, CAUSES } from './ministers'
import { SINGLE } from './single'

// Every word that is said at the regular court. What is not written yet is passed over.

writeScripts(SINGLE)
writeScripts(CAUSES)
writeScripts([...CASES, ...ANYBODY], true)
writeFamilies(FAMILIES)
