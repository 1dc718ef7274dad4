import { ops } from '../../../core/ops'
import { chance, int, random } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import { isHeld } from '../../../core/reign/lands'
import { hasTech } from '../../../core/reign/reforms'
import type { Report } from '../../../core/report'
import { loss, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import type { ProvinceRecord } from '../province'
import { beginDisaster, disasterKind, endDisaster } from './relieved'

// A disaster that stands grows older: it eases, or it breeds a worse one, and in the end rebels.

export function sufferDisaster(name: string, province: ProvinceRecord, report: Report): void {
  if (!province.disaster) return
  const isNew = province.disasterYrs === undefined // the report that tells of it is still being written
  province.disasterYrs = (province.disasterYrs ?? 0) + 0.25
  const worse = chain(name, province)
  if (worse) isHeld(province) && report.ruin?.chained.push(worse)
  else if (chance(inDroughtBelt(name, province) ? 0.06 : 0.14) && !isNew) ease(province)
  if (!province.disaster) return
  harm(province)
  raiseRebels(name, province, report)
}

const LOCUSTS = [
  '蝗蝻蔽日，禾稼尽啮',
  '旱剩的几垄苗，一个下午便没有了',
  '求雨的锣鼓没有停，改了去赶虫',
  '地里没有可吃的，它们吃窗纸',
  '裂开的地缝里，先钻出来的是蝗子',
  '井里打不上水，打上来半桶虫',
  '看青的草人，只剩下竹架',
  '鸡吃撑了，卧在路上不肯走',
]
const EGGS = ['干透的河滩一锹下去，半锹是蝗子', '村里翻地，翻出来的蝗子比落下去的种子多', '老农抓一把土给县官看，土里的白点都是蝗子']
const FEVER = [
  '殍殣相藉，阖门相染，村墟为之一空',
  '水退了，井还是浑的，喝过的人都没有起来',
  '医户先关了门，门里也没有人',
  '报丧的走到半路，自己坐下了',
  '水退到哪里，病便跟到哪里',
  '卖药的挑子走到村口，看了看烟囱，绕过去了',
  '逃水的人都挤在高处，一人咳，满山咳',
]
const DYING = ['死者相枕于道，无人收殓', '收尸的车一日走三趟，第四日没有人推', '饿倒的和病倒的，郎中也分不清']
/** What it has turned into, or nothing. */
function chain(name: string, province: ProvinceRecord): string | undefined {
  const { disasterLv, disasterYrs = 0 } = province
  const kind = disasterKind(province)
  if (kind === '旱灾' && disasterYrs >= 1 && chance(0.12)) {
    beginDisaster(province, '蝗灾', disasterLv === '严重' ? '严重' : '中等')
    ops._refugeeAdd(province, int(3, 5))
    return `${name}旱极生蝗——${S.quarter > 2 ? afresh('旱后蝗子', EGGS) : afresh('旱极生蝗', LOCUSTS)}，灾上加灾。`
  }
  if (kind === '水灾' && disasterYrs >= 0.75 && chance(0.12)) {
    breedPestilence(province, int(3, 5))
    return `${name}大水之后疫疠大作——${afresh('水后疫疠', FEVER)}。`
  }
  if (disasterLv === '严重' && kind !== '疫疠' && disasterYrs >= 1.5 && chance(0.08)) {
    breedPestilence(province, int(2, 4))
    return `${name}巨祲连延，疫疠继之——${afresh('巨祲生疫', DYING)}。`
  }
}
function breedPestilence(province: ProvinceRecord, refugees: number): void {
  beginDisaster(province, '疫疠', '严重')
  loss(province, 'popN', 0.03 * province.popN!, 10)
  province.popN = fmtN(province.popN)
  ops._refugeeAdd(province, refugees)
}

export const inDroughtBelt = (name: string, province: ProvinceRecord): boolean =>
  ['陕西', '山西', '河南'].includes(name) && ['旱灾', '蝗灾'].includes(disasterKind(province) ?? '')

export function ease(province: ProvinceRecord): void {
  if (province.disasterLv === '严重') province.disasterLv = '中等'
  else if (province.disasterLv === '中等') province.disasterLv = '较轻'
  else endDisaster(province)
}

function harm(province: ProvinceRecord): void {
  const factor = (S.flags._tmTianY === S.year ? 0.5 : 1) * (hasTech('zushi') ? 0.5 : 1) * (hasTech('fanshu') ? 0.8 : 1)
  const grave = province.disasterLv === '严重'
  const suffered = grave ? 2 : province.disasterLv === '中等' ? 1 : 0.5
  loss(province, 'morale', suffered * factor, 5)
  if (grave) loss(S, 'people', 0.5 * factor)
}

/** A year and a half of the worst, and the hungry take what they need. */
function raiseRebels(name: string, province: ProvinceRecord, report: Report): void {
  const { rebels } = S.forces
  if (province.disasterLv !== '严重' || (province.disasterYrs ?? 0) < 1.5 || !isHeld(province) || rebels[name]?.men) return
  const leader = ops._nextRebLeader()
  rebels[name] = { name: `${name}流寇`, leader, men: fmtN(1.2 + 1.3 * random()), supply: 30, support: int(45, 64) }
  S.log.push(`${name}灾民生寇·${leader}`)
  report.line(
    `${name}巨祲连延二年，赈抚不及——饥民揭竿，${leader}聚众万余，号${name}流寇！${afresh('灾民生寇', HUNGRY)}，速遣兵剿抚，迟则燎原！`,
    'warning thrive',
    [name],
  )
}
const HUNGRY = ['大灾之后必有大盗', '领粥的碗还挂在腰上，手里已换了锄头', '头一日只抢粮铺，第二日抢了库里的刀', '去捉他们的差役，有一半认得他们']
