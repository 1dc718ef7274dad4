// How the officials are graded: at court every six years, in the provinces every three, a governor after two in his post.
import { offer } from '../../core/ops'
import { askCapitalEvaluation } from './capital'
import { _shuzhiDue, askGovernorsReport, hearGovernor } from './governors'
import { askOuterEvaluation } from './provinces'
import { _jingchaMemorial } from './reversed-grades'

const operations = {
  askCapitalEvaluation,
  askOuterEvaluation,
  askGovernorsReport,
  _shuzhiDue,
  hearGovernor,
  _jingchaMemorial,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
