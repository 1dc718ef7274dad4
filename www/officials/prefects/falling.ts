import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { chance, int } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { inSouth, southernScenario } from '../../core/reign/south'
import { own, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { isProvince } from '../../realm/map/holders'
import { FU_META } from '../../realm/map/prefectures'
import { die } from '../register/death'
import { keepsArmy } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { _fuMeta, _fuOffNew, ensureFuOff, FU_TRAIT_TXT, mourn, type PrefectRecord, type PrefectTrait } from '../register/prefects'
import { prefectTitle } from '../register/seat-names'
import { enrol, hasNamesake } from './enrolling'
import { flee } from './fleeing'

// A city falls, and its prefect dies, goes over or flees; it comes back, and gets another.

export interface Fate {
  die: 0 | 1
  flee: 0 | 1
  jiang: 0 | 1
  /** what happened, for a report; may hold <b> */
  text: string
}
const NONE: Fate = { die: 0, flee: 0, jiang: 0, text: '' }

const STAYS: Readonly<Record<PrefectTrait, number>> = { 清: 0.55, 循: 0.45, 庸: 0.3, 贪: 0.12 }
const GOES_OVER = 0.3

const DEATHS = [
  '衣冠北面再拜，阖门死难',
  '坐在堂上不去，死时印在膝头',
  '巷战而死，手里是一根门闩',
  '把守城的人一个个劝下城去，自己没有下来',
  '先开了仓，让百姓各背一袋出城，然后死之',
  '把印沉在井里，自己守着井口，没有走',
  '自己上城擂鼓，鼓声停了，人也没有下来',
  '送老母出了南门，回来守北门，死在门下',
  '写完告急的文书，已经没有人可送，折好放在怀里，死之',
  '关了衙门，换上朝服，坐等来人，骂而死',
  '换了小卒的号衣上城，收尸的时候才认出来',
  '把城门钥匙丢进护城河，转身拔刀，死在门洞里',
  '遣散了差役，自己去关最后一道门，没有关上，死之',
]

/** Settles it and moves no meter, so that whoever takes a whole province can add them up. */
export function _fuFateOne(prefecture: string, holder: string): Fate {
  const seat = own(S.fuOff ?? {}, prefecture)
  forgetStaff(prefecture)
  if (!seat?.name) return NONE
  const fate = inSouth() ? getAway(prefecture, seat) : meet(prefecture, seat, holder === 'qing')
  if (!southernScenario()) delete S.fuOff![prefecture]
  return fate
}

/** What becomes of prefects, nobody tells in exile; but an official does not go on serving in a city that is lost. With his whole
 * province he has a fate of its own. */
function getAway(prefecture: string, { oid }: Pick<PrefectRecord, 'oid'>): Fate {
  const official = freeOfficial(oid)
  const { disp = prefecture, parent = '' } = _fuMeta(prefecture) ?? {}
  if (!official || !provHeld(parent) || keepsArmy(official)) return NONE
  flee(official, disp)
  return { ...NONE, text: `${prefectTitle(prefecture)} <b>${nameOf(official)}</b> 弃城逃归，候勘阙下` }
}

/** Older saves left them there. */
export function leaveLostCities(): void {
  for (const { id, postRole, postFu = '' } of S.officials) {
    if (postRole !== '知府' || !own(S.fuRaided, postFu)) continue
    getAway(postFu, { oid: id })
    if (!southernScenario()) delete S.fuOff?.[postFu]
  }
}

/** An official who was prefect here shares what becomes of the prefect. */
function meet(prefecture: string, prefect: PrefectRecord, qing: boolean): Fate {
  const { disp = prefecture } = _fuMeta(prefecture) ?? {}
  const { trait } = prefect
  const official = freeOfficial(prefect.oid)
  if (keepsArmy(official)) return NONE
  const him = `${prefectTitle(prefecture)} <b>${nameOf(prefect)}</b>`
  if (official?.persona === 'martyr' || chance((STAYS[trait] ?? STAYS.庸) + (qing ? 0.05 : 0))) {
    fall(disp, prefect, official, qing)
    return { ...NONE, die: 1, text: `${him}（${FU_TRAIT_TXT[trait]}）城破，${afresh('城破死难', DEATHS)}` }
  }
  if (trait === '贪' && !qing && chance(GOES_OVER)) {
    if (official) die(official, '降贼')
    return { ...NONE, jiang: 1, text: `${him}（贪墨）弃城降贼，为贼伪署——清议切齿` }
  }
  if (official) flee(official, disp)
  else if (!hasNamesake(prefect)) {
    const career = `曾任${prefectTitle(prefecture)}——城陷缒城逃归，部议候勘`
    enrol(prefect, { pos: '逃归候勘', _taogui: 1, loyalty: int(42, 55), pin: 4, trait: career })
  }
  return { ...NONE, flee: 1, text: `${him}（${FU_TRAIT_TXT[trait]}）弃城逃归，候勘阙下（已列【官员】候任册）` }
}
function fall(disp: string, { name, trait }: PrefectRecord, official: OfficialRecord | undefined, qing: boolean): void {
  const title = official?.jue
  mourn({
    fu: disp,
    fuRole: '知府',
    name,
    trait,
    year: S.year,
    how: `${qing ? '敌' : '贼'}陷其城，死之`,
    ...(title && { jue: title.hao + title.rank }),
  })
  if (official) die(official, '殉国')
}

/** Its magistrates are drawn anew; whoever kept order there is free for another errand. */
export function forgetStaff(prefecture: string): void {
  const deputy = freeOfficial(own(S.fuData, prefecture)?.shoubei?.oid)
  if (deputy?.shoubeiFu === prefecture) delete deputy.shoubeiFu
  delete S.fuData[prefecture]
}

/** Tells what became of its prefect and its guard. */
export function _fuOnLost(prefecture: string, holder: string): string {
  const fate = _fuFateOne(prefecture, holder)
  if (fate.die) change({ authority: 1, people: 1 })
  if (fate.flee) change({ wenguan: -1, authority: -1 })
  if (fate.jiang) change({ wenguan: -2, partyHeat: 2 })
  if (fate.text) S.log.push(fate.text.replace(/<\/?b>/g, ''))
  return [fate.text, ops.routGuard(prefecture)].filter(Boolean).join('；')
}

/** A seat that stood vacant when the city fell stays so, and is filled by the emperor. */
export function _fuOnRecover(prefecture: string): string {
  const meta = _fuMeta(prefecture)
  const isOld = !!own(FU_META, prefecture) // of a new one, the land has become a province
  if (southernScenario() || !meta || (isOld && !isProvince(meta.parent))) return ''
  const seats = ensureFuOff()
  if (own(seats, prefecture)) return ''
  const prefect = _fuOffNew(namesInUse(), undefined, true)
  seats[prefecture] = prefect
  forgetStaff(prefecture)
  const name = nameOf(prefect)
  S.log.push(`吏部铨${name}知${meta.disp}`)
  return `${meta.disp}新守 <b>${name}</b>（${FU_TRAIT_TXT[prefect.trait]}·${prefect.faction}）赴任视事`
}
export const namesInUse = (): Set<string> => new Set([...S.officials, ...Object.values(ensureFuOff())].flatMap(({ name }) => name ?? []))
