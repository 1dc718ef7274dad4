import './events'
import './report/report.css'
import './story'
import './throne'
import { later, offer } from '../../core/ops'
import { whenFree } from '../../core/shell/questions'
import { endSeason } from './end-season'
import { advance } from './flow'
import { leaveShelfFor, showLastReport, showPrevReport } from './report/again'
import './report/lucky-sign'
import { _sjLog } from './report/quarter-start'
import { leaveReportFor, seasonReportDone, showReport } from './report/window'
import { forgetRewind, keepRewindCopy, rewindCopy } from './rewind-copy'

// The quarter turns: its settlement, its report, and what comes up before the next quarter is the player's.
// settlement.ts, event-list.ts and story-list.ts say what happens in which order, and where it lives.

whenFree(advance)

const kept = { showReport }
later(kept)
type Kept = typeof kept
const operations = {
  endSeason,
  showReport,
  seasonReportDone,
  leaveReportFor,
  showLastReport,
  showPrevReport,
  leaveShelfFor,
  _sjLog,
  rewindCopy,
  keepRewindCopy,
  forgetRewind,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations, Kept {}
}
