import { listen } from '../../../core/press'
import './operations'
import { begin } from './opening'

listen(document, { meant: () => true })
begin()
