import { ops } from '../../core/ops'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import { partyOf } from '../offices/parties'
import { cvAdd } from '../register/career'
import { _dutyExclusive } from '../register/duty'
import { readSeats } from '../register/holding'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { pinOf, rankName } from '../register/ranks'
import { _offLine } from '../register/revealed'
import { done, enter, isAvailable, leave } from './seating'

// The court of revision: three judges who read a sentence of death once more before it is carried out.

interface Judge {
  title: string
  needAb: number
  from: number
  thanks: number
  resents: number
  desc: string
  welcome: string
}
export const CHIEF: Judge = {
  title: '大理寺卿',
  needAb: 62,
  from: 3,
  thanks: 4,
  resents: 4,
  desc: '大理寺，复审之衙——刑狱之平反系焉。卿得其人，则论斩之囚有驳正之机（诏狱论斩前三成复核——果冤则免死，不冤则正法益明）。三品以上文臣方预其选。',
  welcome: '掌复审之司，刑狱有平反之机矣。',
}
export const DEPUTY: Judge = {
  title: '大理寺少卿',
  needAb: 58,
  from: 4,
  thanks: 3,
  resents: 3,
  desc: '少卿佐卿复审——平反之司，多一双老眼，便少一桩冤狱。四品以上文臣方预其选（员二）。',
  welcome: '佐卿复审，刑狱之平反愈有望矣。',
}
export const DEPUTIES = [0, 1] as const

export const chiefJudge = (): OfficialRecord | undefined => freeOfficial(S.flags.daliQing)
export const deputyJudge = (place: number): OfficialRecord | undefined => freeOfficial(S.flags.daliShao?.[place])
/** How often, in a hundred, an innocent man's sentence is found out. */
export const revised = (): number => 30 + 5 * DEPUTIES.filter(deputyJudge).length

function candidatesFor({ needAb, from }: Judge): OfficialRecord[] {
  const sitting = readSeats()
  return S.officials.filter(
    (official) => (official.ability ?? 0) >= needAb && isAvailable(official) && !_dutyExclusive(official, sitting) && pinOf(official) <= from,
  )
}
const nobodyFor = ({ title, needAb, from }: Judge): string => `朝中无堪任者——${title}须${rankName(from)}以上文臣（才≥${needAb}、无专差在身）。`
export const whyNoJudge = (judge: Judge): string => (candidatesFor(judge).length ? '' : nobodyFor(judge))

function nominate(judge: Judge, seat: (id: string) => void): void {
  if (!candidatesFor(judge).length) return tip(nobodyFor(judge))
  ops.officialPick({
    title: `简任 · ${judge.title}`,
    desc: judge.desc,
    list: () => candidatesFor(judge),
    hint: (official) => `${official.pos || '候任'} · ${_offLine(official, 'ability')} · ${partyOf(official)}`,
    onPick(id) {
      const official = freeOfficial(id)
      if (!official || !candidatesFor(judge).includes(official)) return ops.showDucha()
      const { promised } = enter(official, judge.title, judge.thanks)
      seat(id)
      const name = nameOf(official)
      S.log.push(`命 ${name} 为${judge.title}`)
      done(ops.showDucha, `${name} 拜${judge.title}——${judge.welcome}${promised}`, 4200)
    },
    back: ops.showDucha,
  })
}
export const daliPick = (): void =>
  nominate(CHIEF, (id) => {
    S.flags.daliQing = id
  })
export const daliShaoPick = (place: number): void =>
  nominate(DEPUTY, (id) => {
    S.flags.daliShao = DEPUTIES.map((one) => (one === place ? id : (S.flags.daliShao?.[one] ?? null)))
  })

function dismiss({ title, resents }: Judge, official: OfficialRecord | undefined): void {
  if (official) {
    leave(official, title, resents)
    cvAdd(official, `解${title}任`)
  }
  done(ops.showDucha, `${title}解印。`)
}
export function daliDismiss(): void {
  const official = chiefJudge()
  delete S.flags.daliQing
  dismiss(CHIEF, official)
}
export function daliShaoDismiss(place: number): void {
  const official = deputyJudge(place)
  if (S.flags.daliShao) S.flags.daliShao[place] = null
  dismiss(DEPUTY, official)
}
