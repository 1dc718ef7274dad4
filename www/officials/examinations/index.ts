// The palace examination, every third year and on great occasions, and the soldiers' after it.
import { later, offer } from '../../core/ops'
import {
  askExam,
  askGrace,
  askPendingExam,
  askPendingGrace,
  examinationPutOff,
  giveUpExam,
  giveUpGrace,
  giveUpPendingExam,
  kejuResume,
} from './calendar'
import { putOffExamination } from './examination'
import { kejuZuozhuPick } from './examiner'
import { schoolThem, showJinbang } from './golden-list'
import { showWujuPick, wujuPickBack, wujuPickDo, wujuPickTog } from './military'
import './opening'
import { cryOut, dianshiChoose, dianshiStep } from './ranking'
import './videos'

const operations = {
  askPendingExam,
  askPendingGrace,
  askExam,
  askGrace,
  giveUpPendingExam,
  giveUpExam,
  giveUpGrace,
  examinationPutOff,
  kejuResume,
  dianshiChoose,
  cryOut,
  schoolThem,
  wujuPickTog,
  wujuPickBack,
  wujuPickDo,
}
offer(operations)
/** the windows that are asked for, and what closing one means */
const kept = { dianshiStep, showJinbang, showWujuPick, putOffExamination, kejuZuozhuPick }
later(kept)

type Operations = typeof operations
type Kept = typeof kept
declare module '../../core/ops' {
  interface Ops extends Operations, Kept {}
}
