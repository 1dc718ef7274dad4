import { BUREAUS, type Bureau } from '../../core/reign/record'
import type { Report } from '../../core/report'
import { gain, S } from '../../core/state'
import { aside } from '../../core/wordings'
import { _abCap } from '../register/calling'
import { cvAdd } from '../register/career'
import { _xingquVacate } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { keepPrefects } from '../register/prefects'
import { rankName } from '../register/ranks'
import { isMinister, isVice } from './ministries'

/** Brings the seats into step with the register. Screens call it whenever they open, so it only mends; what counts quarters
 * happens in the settlement's call alone, which brings the report. */
export function syncLiubu(report?: Report): void {
  if (report) for (const official of S.officials) if (isFree(official)) compileHistory(official, report)
  for (const official of S.officials) if (official._quanshe && isFree(official)) serveActing(official, report)
  for (const official of S.officials) if (official.post && !isFree(official)) suspendPost(official, report)
  keepPrefects()
  prune(S.liubu, isMinister, '尚书', report)
  prune(S.liubuShi, isVice, '侍郎', report)
  for (const official of S.officials) if (isFree(official)) seatByPosition(official)
}

const WROTE = ['丹铅不辍，才学益进', '为一个地名，问了三个去过的人', '旧史错了一处，他陪着错了半月', '灯下抄到手酸，史事也记熟了']
/** A volume takes the academicians two quarters and makes them wiser, twice a year at most. */
function compileHistory(official: OfficialRecord, report: Report): void {
  if (!/编修|侍读|侍讲|修撰|翰林/.test(official.pos ?? '')) return
  official._xiuN = (official._xiuN ?? 0) + 1
  if (official._xiuN < 2) return
  official._xiuN = 0
  if (official._xiuYY !== S.year) official._xiuYN = 0
  if ((official._xiuYN ?? 0) >= 2) return
  official._xiuYY = S.year
  official._xiuYN = (official._xiuYN ?? 0) + 1
  const most = _abCap(official)
  official.ability ??= 50
  gain(official, 'ability', 1, most)
  if (official.baseAb) gain(official, 'baseAb', 1, most)
  report.line(`史馆修书：${nameOf(official)} 纂修一帙告成${aside('修书', WROTE)}（才+1）。`, 'terms', [official.id])
}

const TERM = 4
/** Four quarters without a fault, and the post is truly his. */
function serveActing(official: OfficialRecord, report?: Report): void {
  const { _quanshe: role, postRole, post } = official
  const movedOn = postRole !== role && post !== role
  if (!movedOn) {
    if (!report) return
    official._quansheN = (official._quansheN ?? 0) + 1
    if (official._quansheN < TERM) return
    official.pin = official._quanshePin ?? official.pin
    official.exp = 0
    official.loyalty ??= 50
    gain(official, 'loyalty', 6)
    cvAdd(official, `权摄考满，正授${role}`)
    report.line(`<b>${nameOf(official)}</b> 权摄${role}考满——驭下有方，考绩无异，诏正授 ${rankName(official.pin ?? 0)}。`, undefined, [official.id])
  }
  delete official._quanshe
  delete official._quansheN
  delete official._quanshePin
}

/** The dead leave their post; for a prisoner it is written down. */
function suspendPost(official: OfficialRecord, report?: Report): void {
  if (!official.dead) {
    official._oldPost = official.post!
    official._oldPostRole = official.postRole ?? undefined
  }
  const post = _xingquVacate(official)
  if (official.dead) report?.line(`${post} ${nameOf(official)}故去，其缺待补。`, 'warning')
}

function prune(seats: Partial<Record<Bureau, string>>, holds: typeof isMinister, title: string, report?: Report): void {
  for (const board of BUREAUS) {
    if (!seats[board]) continue
    const official = S.officials.find(({ id }) => id === seats[board])
    if (official && isFree(official) && holds(official, board)) continue
    delete seats[board]
    if (!official || isFree(official)) continue
    const cause = official.dead ? (official.deathCause ?? '故去') : '在诏狱'
    report?.line(`${board}部${title}${nameOf(official)}${cause}，部务暂阙。`, 'warning')
  }
}

/** Whose position names a free seat takes it, and sits in no other. */
function seatByPosition(official: OfficialRecord): void {
  const { id, pos } = official
  const board = pos?.[0] as Bureau
  if (pos?.[1] !== '部' || !BUREAUS.includes(board)) return
  if (pos.startsWith(`${board}部尚书`)) {
    S.liubu[board] ??= id
    sitOnlyIn(S.liubu, board, official)
    if (S.liubuShi[board] === id) delete S.liubuShi[board]
  } else if (isVice(official, board) && S.liubu[board] !== id) {
    S.liubuShi[board] ??= id
    sitOnlyIn(S.liubuShi, board, official)
  }
}
function sitOnlyIn(seats: Partial<Record<Bureau, string>>, own: Bureau, { id }: OfficialRecord): void {
  for (const board of BUREAUS) if (board !== own && seats[board] === id) delete seats[board]
}

declare module '../register/official' {
  interface OfficialRecord {
    /** quarters spent on the next volume of history; the year of the last one, and how many it saw */
    _xiuN?: number
    _xiuYY?: number
    _xiuYN?: number
  }
}
