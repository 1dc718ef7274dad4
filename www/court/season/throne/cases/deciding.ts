import { _q4Now, type QuarterNumber } from '../../../../core/calendar'
import { clamp } from '../../../../core/keepers'
import { ops } from '../../../../core/ops'
import { tip } from '../../../../core/shell/notice'
import { closeModal } from '../../../../core/shell/windows'
import { gain, loss, S } from '../../../../core/state'
import { _nmZhengJailRule } from '../../../../officials/arrests/southern-clan'
import { partyOf } from '../../../../officials/offices/parties'
import type { OfficialRecord } from '../../../../officials/register/official'
import { isFree } from '../../../../officials/register/out-of-office'
import { jail } from '../../../../officials/register/prison'
import { pendingCase, rowOf } from './pending'
import type { GrandCaseRow } from './rows'

/** pursued to the end, hushed up, or left to the secret police */
export type Way = 'cha' | 'xiao' | 'yu'

/** What the court suffers from a decided case, for three quarters. */
export interface CaseWake {
  fac: string
  way: Way
  until: QuarterNumber
}

export const whyNoInquisition = (): string => (S.intel < 60 ? '厂卫耳目不足六十。' : '')

const DEEDS = { cha: pursue, xiao: hushUp, yu: unleash }
const WORD = { cha: '彻查', xiao: '化小', yu: '兴狱' }

export function grandCaseDo(way: Way): void {
  const row = rowOf(pendingCase())
  if (!row) {
    S.grandCase = null
    return closeModal()
  }
  if (way === 'yu' && whyNoInquisition()) return tip(whyNoInquisition())
  const [words, ms] = DEEDS[way](row)
  const decision = `大案·${row.title}·${WORD[way]}`
  S.log.push(decision)
  ops._sjLog(decision)
  const caseWake: CaseWake = { fac: row.fac, way, until: (_q4Now() + 2) as QuarterNumber }
  Object.assign(S.flags, { caseWake })
  S.grandCase = null
  clamp()
  ops.save?.()
  closeModal()
  ops.showMain?.()
  tip(words, ms)
}

type Told = readonly [words: string, ms: number]

function pursue({ title, fac }: GrandCaseRow): Told {
  gain(S, 'authority', 2)
  loss(S, 'partyHeat', 8)
  loss(S, 'guoben', 6)
  const [leader] = imprison(1, fac, title)
  const fate = leader ? `，${fac}党魁 ${leader} 已下诏狱` : ''
  return [`【${title}】诏下彻查——罪状具实${fate}。门户为之夺气，国本亦为之伤。`, 4600]
}

function hushUp({ title }: GrandCaseRow): Told {
  loss(S, 'people', 2)
  loss(S, 'wenguan', 3)
  gain(S, 'partyHeat', 8)
  return [`【${title}】大事化小，降旨申饬数语而罢——清议哗然：「朝廷竟无是非！」`, 4200]
}

function unleash({ title, fac }: GrandCaseRow): Told {
  loss(S, 'intel', 10)
  gain(S, 'authority', 5)
  loss(S, 'wenguan', 8)
  loss(S, 'guoben', 10)
  S.partyHeat = 15
  const names = imprison(2, fac, title)
  const fate = names.length ? `——${fac} ${names.join('、')} ${names.length > 1 ? '俱' : ''}下诏狱` : ''
  return [`缇骑四出，【${title}】兴为大狱${fate}。百僚股栗，朝堂一肃；然构陷之风一起，国本暗伤。`, 5200]
}

/** The first men of the party, by merit and ability. Whoever has a fleet behind him is taken by other means, or not at all. */
function imprison(count: number, party: string, title: string): string[] {
  const weight = ({ merit = 0, ability = 50 }: OfficialRecord): number => merit + ability
  const members = S.officials.filter((official) => isFree(official) && partyOf(official) === party && !_nmZhengJailRule(official.id))
  const taken = members.sort((a, b) => weight(b) - weight(a)).slice(0, count)
  for (const official of taken) jail(official, `坐【${title}】`)
  return taken.map(({ name }) => name)
}
