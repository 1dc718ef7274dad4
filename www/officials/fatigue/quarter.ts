import { _q4Now } from '../../core/calendar'
import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _posIdle, awaitsVerdict, isFree } from '../register/out-of-office'

// Many duties wear a man out, rest restores him. He never dies of it.

const SPENT = 75

/** Who sits at court, read once for everybody. */
interface AtCourt {
  ministers: ReadonlySet<string>
  seconds: ReadonlySet<string>
  cabinet: ReadonlySet<string | null | undefined>
}
const readCourt = (): AtCourt => ({
  ministers: new Set(Object.values(S.liubu)),
  seconds: new Set(Object.values(S.liubuShi)),
  cabinet: new Set([S.neigeId, ...S.neigeYuan]),
})

function dutiesOf(official: OfficialRecord, { ministers, seconds, cabinet }: AtCourt): number {
  const { id, post, postRole, campaign, ledArmy, genProv, genDom, jingShuai } = official
  const commands = ledArmy || genProv || genDom || jingShuai || postRole === '总兵' // a reign begins with generals who have their post alone
  return [post, campaign, commands, ministers.has(id), seconds.has(id), cabinet.has(id)].filter(Boolean).length
}
/** What this quarter does to him: an order to rest or a physician decides it alone. */
function strainOf(official: OfficialRecord, court: AtCourt): number {
  const { _restQ, _medicalQ, retired, pos = '', campaign, ledArmy } = official
  const now = _q4Now()
  if (_restQ === now) return -28
  if (_medicalQ === now) return -36
  if (retired || /致仕|归田|闲住/.test(pos) || awaitsVerdict(official)) return -10
  const duties = dutiesOf(official, court)
  return duties ? 4 * (duties - 1) - 3 + (campaign ? 10 : 0) + (ledArmy ? 5 : 0) : -7
}

const NAMED = 4
export function fatigueSeason(report: Report): void {
  const court = readCourt()
  const spent: OfficialRecord[] = []
  for (const official of S.officials) {
    if (!isFree(official)) continue
    const fatigue = Math.min(100, Math.max(0, (official.fatigue ?? 0) + strainOf(official, court)))
    if (fatigue) official.fatigue = fatigue
    else if (official.fatigue !== undefined) delete official.fatigue
    if (fatigue >= SPENT && !_posIdle(official.pos)) spent.push(official) // who has gone home rests
  }
  if (!spent.length) return
  const more = spent.length > NAMED ? ` 等 ${spent.length} 员` : ''
  report.line(
    `劳疾告警：${spent.slice(0, NAMED).map(nameOf).join('、')}${more}已至危殆——不会因此暴亡，染沉疴者仍须早治；官员详页可休沐、遣医或遣副手分劳。`,
    'lasting',
    spent.map(({ id }) => id),
  )
}

declare module '../register/official' {
  interface OfficialRecord {
    /** the quarters for which he was told to rest, was sent a physician, and got a deputy */
    _restQ?: number
    _medicalQ?: number
    _deputyQ?: number
  }
}
