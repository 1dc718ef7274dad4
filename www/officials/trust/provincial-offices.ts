import { guard } from '../../core/guard'
import { chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { isHeld } from '../../core/reign/lands'
import type { Report } from '../../core/report'
import { holds } from '../../core/saves/check'
import { record, register, text } from '../../core/saves/shapes'
import { gain, loss, own, S } from '../../core/state'
import { aside } from '../../core/wordings'
import { _fuDisp } from '../../realm/map/prefecture-list'
import type { ProvinceRecord } from '../../realm/provinces/province'
import { partyOf } from '../offices/parties'
import { mostGraft } from '../register/hearts'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { _fuMeta, ensureFuOff } from '../register/prefects'
import { readServing, type Serving } from '../register/provinces'
import { prefectTitle } from '../register/seat-names'
import { coverUp } from './reports'

// The three great offices of a province: governor, treasurer and judge. The officials' register says who they are; `provOff` remembers
// treasurer and judge, so that the report can tell when one of them is gone.

interface ProvOffSlots {
  buzheng?: string | null
  ancha?: string | null
}
declare module '../../core/state' {
  interface GameState {
    provOff?: Record<string, ProvOffSlots>
  }
}
holds({ provOff: register(record<ProvOffSlots>({}, { buzheng: text, ancha: text })) })

export function _provOffSync(province: string, serving: Serving = readServing()): ProvOffSlots {
  S.provOff ??= {}
  const slots: ProvOffSlots = {
    buzheng: serving.get(`${province}布政使`)?.[0]?.id ?? null,
    ancha: serving.get(`${province}按察使`)?.[0]?.id ?? null,
  }
  S.provOff[province] = slots
  return slots
}

const NO_TREASURER = ['钱谷户口无人综理', '各府的税银解到了，没有人开库', '属县来请示，门房叫他们下月再来', '库门贴了封条，耗子照旧进出']
const NO_JUDGE = ['贪墨者弹冠相庆', '监里的人还在等开堂', '有几家大宅，当夜放了爆竹', '告状的在衙门口等了三日，把状纸垫进了鞋里']
export function provOffTick(report: Report): void {
  const serving = readServing()
  const before = S.provOff ?? {}
  const corrupt = readCorruptPrefects()
  for (const [name, province] of Object.entries(S.provinces)) {
    const { buzheng, ancha } = before[name] ?? {}
    const now = _provOffSync(name, serving)
    if (!isHeld(province)) continue
    if (buzheng && !now.buzheng) report.line(`${name}布政使出缺${aside('藩司出缺', NO_TREASURER)}。`, undefined, [name])
    if (ancha && !now.ancha) report.line(`${name}按察使出缺${aside('臬司出缺', NO_JUDGE)}。`, undefined, [name])
    const [governor, treasurer, judge] = ['巡抚', '布政使', '按察使'].map((role) => serving.get(name + role)?.[0])
    if (treasurer) {
      loss(province, 'unrest', 1)
      if (province.popN) province.popN = fmtN(province.popN * 1.0015)
    }
    if (judge) investigate(name, province, judge, corrupt.get(name) ?? [], report)
    guard('three offices', () =>
      sideTogether(
        name,
        province,
        [governor, treasurer, judge].filter((man) => !!man),
        report,
      ),
    )
  }
}

// ---- the judge

const CAUGHT = ['其人惧而敛手', '其人连夜把门前的石狮子搬进后院', '其人辞了三个门房', '其人生辰将近，忽然不做寿了', '其人称病五日，病好后每早坐堂']

/** Those whom nobody knows. Whoever stands in the officials' register is the secret police's matter. */
type Corrupt = ReadonlyMap<string, string[]>
function readCorruptPrefects(): Corrupt {
  const found = new Map<string, string[]>()
  for (const [prefecture, prefect] of Object.entries(ensureFuOff())) {
    const parent = !prefect.vacant && !prefect.oid && prefect.trait === '贪' && _fuMeta(prefecture)?.parent
    if (parent) found.set(parent, [...(found.get(parent) ?? []), prefecture])
  }
  return found
}
function investigate(name: string, province: ProvinceRecord, judge: OfficialRecord, corrupt: readonly string[], report: Report): void {
  if (chance(0.6)) delete province._rpt
  for (const prefecture of corrupt) {
    const prefect = ensureFuOff()[prefecture]
    if (!prefect || prefect.vacant || !chance(0.25)) continue
    prefect.trait = '庸'
    const seat = `${prefectTitle(prefecture)} ${nameOf(prefect)}`
    report.line(`${name}按察使 ${nameOf(judge)} 觉察${seat} 贪墨之迹${aside('按察觉察', CAUGHT)}。`, 'terms')
  }
}

// ---- deputies who hold a prefecture

/** They keep its province quiet, for a court in exile too. */
export function deputyTick(report: Report): void {
  for (const [prefecture, data] of Object.entries(S.fuData)) {
    const province = data.shoubei && own(S.provinces, _fuMeta(prefecture)?.parent ?? '')
    if (!isHeld(province)) continue
    if (freeOfficial(data.shoubei!.oid)?.shoubeiFu === prefecture) loss(province, 'unrest', 0.3)
    else {
      delete data.shoubei
      report.line(`${_fuDisp(prefecture)}分守出缺——地方弹压乏人。`)
    }
  }
}

// ---- of one party, or of several

const QUARRELLING = [
  '政多掣肘，然攻讦相望，贪墨者无所遁形',
  '一件事三处会稿，慢是慢，没有人敢多报一两',
  '同城而不同席，各家的账，对门替他看着',
  '会印要等半月，等的人都把话说在明处',
  '一座桥三家验过，桥慢了一季，没有少一块石头',
  '各衙门都留着别家的底册，错一个字也有人来问',
  '送礼的人不知先进哪个门，又抬了回去',
]
const AGREEING = [
  '政令虽通，然乡党相护，墨风渐长、奏报多粉饰',
  '议事只要半个时辰，报上来的都是好消息',
  '三处衙门共用一个厨子，也共用一套说法',
  '有人来告状，三家都劝他回去想想',
]

function sideTogether(name: string, province: ProvinceRecord, men: readonly OfficialRecord[], report: Report): void {
  if (men.length < 2) return
  const parties = new Set(men.map(partyOf))
  const [party] = parties
  if (parties.size > 1) {
    if (chance(0.5)) gain(province, 'unrest', 1, 95)
    if (province._rpt && chance(0.5)) delete province._rpt
    if (chance(0.2)) report.line(`${name}省中诸司异党并立${aside('三司异党', QUARRELLING)}。`, 'terms')
  } else if (party !== '中立') {
    loss(province, 'unrest', 1)
    if (chance(0.5)) for (const man of men) gain(man, 'graft', 1, mostGraft(man))
    if (chance(0.35)) coverUp(province, men[0]!)
    if (chance(0.25)) report.line(`${name}省中诸司皆${party}${aside('三司同党', AGREEING)}。`, 'terms')
  }
}
