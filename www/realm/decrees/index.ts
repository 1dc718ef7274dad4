// One decree for the whole realm: what it orders, what it costs, and what the report says when nobody gives it.
import { offer } from '../../core/ops'
import { decreeLines, v314TongchiAll, v314TongchiDo, v314TongchiRepeat, v314TongchiRun } from './giving'
import { decreeReminder, foeWarning } from './reminders'
import { showTongchi } from './screen'

const operations = {
  showTongchi,
  v314TongchiRun,
  v314TongchiAll,
  v314TongchiRepeat,
  v314TongchiDo,
  decreeLines,
  decreeReminder,
  foeWarning,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
