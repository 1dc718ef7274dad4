import type { QuarterStamp } from '../../core/calendar'
import { int, pick, random } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { _parseWan, _provPop } from '../../core/reign/population'
import { holds } from '../../core/saves/check'
import { list, mark, number, record, register, text } from '../../core/saves/shapes'
import { defaults, own, S } from '../../core/state'
import { _countyListOfFu } from '../../officials/register/posting'
import { _fuMeta, type PrefectTrait } from '../../officials/register/prefects'
import { fuListOf } from '../map/prefecture-list'

// What lives below a province: the people of a prefecture, its gentry, its county magistrates. A record is made when somebody first
// asks for it, and stays.

export interface PrefectureRecord {
  /** households, in ten thousands, and what they harvest in a year */
  pop: number
  grain: number
  /** how strong its great families are, 5 to 95 */
  gentry: number
  staff: string
  /** one for each county, in the order of the county list; drawn when somebody first looks at them */
  mags?: MagistrateRecord[]
  /** who commands its garrison */
  shoubei?: { oid: string; name: string; ability: number }
  /** the quarter in which a magistrate was last replaced */
  _magHuanQ?: QuarterStamp
}
export interface MagistrateRecord {
  county: string
  name: string
  trait: PrefectTrait
  /** inspected since he took office */
  checked?: 1
}

declare module '../../core/state' {
  interface GameState {
    fuData: Record<string, PrefectureRecord>
  }
}
defaults(() => ({ fuData: {} }))
const magistrate = record<MagistrateRecord>({ county: '', name: '' }, { trait: text, checked: mark })
holds({
  fuData: register(
    record<PrefectureRecord>(
      { pop: 0, grain: 0, gentry: 50, staff: '' },
      {
        mags: list(magistrate),
        shoubei: record<NonNullable<PrefectureRecord['shoubei']>>({ oid: '' }, { name: text, ability: number }),
        _magHuanQ: number,
      },
    ),
  ),
})

/** The live record of a prefecture; nothing for a place that is none. */
export function ensureFuData(prefecture: string): PrefectureRecord | null {
  const known = own(S.fuData, prefecture)
  if (known) return known
  const meta = _fuMeta(prefecture)
  if (!meta) return null
  const made = newRecord(prefecture, meta.parent)
  S.fuData[prefecture] = made
  return made
}

const STAFF = ['精干', '勤谨', '平平', '冗散', '窳败']
/** It has its share, by counties, of what its province has. */
function newRecord(prefecture: string, parent: string): PrefectureRecord {
  const share = countiesOf(prefecture) / (countiesIn(parent) || 1)
  const people = _provPop(parent)?.popN ?? 0
  const land = own(S.provinces, parent) ?? own(S.dominions, parent) // it was conquered, and its people are not counted yet
  const harvest = _parseWan(land?.tax) * HARVEST || people * EATEN
  return {
    pop: fmtN((people * share) / HEADS),
    grain: fmtN(harvest * share),
    gentry: int(35, 65),
    staff: pick(STAFF),
  }
}
/** in a household; and of what it reaps, a tenth is tax */
const HEADS = 5
const HARVEST = 10
/** by one of them in a year: so much is reaped where no tax tells it */
const EATEN = 1.1
const countiesOf = (prefecture: string): number => _countyListOfFu(prefecture).length || 1
const counted = new Map<string, number>()
function countiesIn(province: string): number {
  if (!counted.has(province))
    counted.set(
      province,
      fuListOf(province).reduce((sum, prefecture) => sum + countiesOf(prefecture), 0),
    )
  return counted.get(province)!
}

/** The same number of 32 bits for the same name: what is spread over prefectures by it stays where it was. */
export function _fuHash(name: string): number {
  let hash = 7
  for (let i = 0; i < name.length; i++) hash = (Math.imul(hash, 31) + name.charCodeAt(i)) >>> 0
  return hash
}

/** Its county magistrates. */
export function magistratesOf(prefecture: string): MagistrateRecord[] {
  const data = ensureFuData(prefecture)
  if (!data) return []
  data.mags ??= _countyListOfFu(prefecture).map((county) => ({ county, name: _newMagName(), trait: firstTrait() }))
  return data.mags
}
/** One in thirty is corrupt: whoever looks into all of them at once takes silver from each. */
function firstTrait(): PrefectTrait {
  const drawn = random()
  if (drawn < 1 / 30) return '贪'
  if (drawn < 0.25) return '庸'
  return drawn < 0.8 ? '循' : '清'
}

const SURNAMES = [...'张王李赵刘陈杨黄周吴徐孙马朱胡郭何高林罗郑梁谢宋唐许韩冯邓曹']
const GIVEN = [...'之廷国世文士德承景维绍弘允惟启嗣元伯仲叔汝彦希孟']
export function _newMagName(): string {
  const first = pick(GIVEN)
  return pick(SURNAMES) + first + pick(GIVEN.filter((other) => other !== first))
}
