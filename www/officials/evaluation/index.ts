// How the officials are graded: at court every six years, in the provinces every three, a governor after two in his post.
import { offer } from '../../core/ops'
import { askCapitalEvaluation, showJingcha } from './capital'
import { _shuzhiDue, _shuzhiShow, askGovernorsReport } from './governors'
import { gradePool } from './grading'
import { askOuterEvaluation, showWaicha } from './provinces'
import { _jingchaMemorial } from './reversed-grades'

const operations = {
  gradePool,
  askCapitalEvaluation,
  showJingcha,
  askOuterEvaluation,
  showWaicha,
  askGovernorsReport,
  _shuzhiDue,
  _shuzhiShow,
  _jingchaMemorial,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
