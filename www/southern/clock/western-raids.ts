import { chance, pick } from '../../core/random'
import type { Report } from '../../core/report'
import { gain, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { hasJustComeBack, stormed } from '../land'
import { acknowledges } from '../owners'
import { isSeat } from '../seat'
import { headline } from './telling'

// The western rebels plunder whoever lives next to them. The second visit may be for good, but never to the court's own province.

const NEXT: Readonly<Record<string, readonly string[]>> = {
  四川: ['湖广', '贵州', '云南'],
  贵州: ['云南', '广西', '湖广'],
  云南: ['贵州', '广西'],
  湖广: ['江西', '广西', '贵州'],
  广西: ['广东', '贵州', '云南'],
}
/** what their new leader thinks of the title that he was given */
const PACIFIED = 4
const REFUSED = 5

const PLUNDER = [
  '贼骑四出打粮，州县闭门',
  '贼骑过处，灶还热，锅没有了',
  '贼骑来借粮，借条写得工整，落款是一个手印',
  '贼骑抢了一所药铺，把黄连当成了好东西，先驮走的',
  '贼骑进村先找盐。盐找着了，找盐的人也留下了',
]

const SETTLED = [
  '上回来打粮的，这回来收粮：带了斗，也带了官',
  '省城开门的是卖柴的，他天天这个时辰出城，没有人告诉他今日不同',
  '伪官到任，先问前任的铺盖在哪里，他走得急，没有带',
]

export function raidFromWest(report: Report): void {
  const { nm_sunWang: title } = S.flags
  const sources = Object.keys(NEXT).filter((name) => S.provinces[name]?.daxi && !(name === '云南' && title === PACIFIED))
  if (!sources.length || !chance(title === PACIFIED ? 0.11 : title === REFUSED ? 0.3 : 0.22)) return
  const near = new Set(sources.flatMap((name) => NEXT[name]!))
  const open = [...near].filter(isOpen)
  if (!open.length) return
  const name = pick(open)
  const province = S.provinces[name]!
  province._daxiRaid = (province._daxiRaid ?? 0) + 1
  gain(province, 'unrest', 12, 95)
  if (province._daxiRaid < 2 || isSeat(name) || !chance(0.5)) {
    const again = isSeat(name) ? '行在之兵四出，贼不敢近城。' : '再扰，则恐陷矣！'
    return headline(report, `大西游骑入${name}`, `${afresh('大西打粮', PLUNDER)}——${name}动乱大起（+12）。${again}`, [name], 'warning worry')
  }
  delete province._daxiRaid
  headline(report, `${name}陷于大西！`, `${afresh('陷于大西', SETTLED)}。【军务】可誓师讨逆。`, [name], 'warning lost')
  S.log.push(`${name}陷于大西`)
  stormed(name, 'daxi', 0, report)
}
function isOpen(name: string): boolean {
  const province = S.provinces[name]
  return !!province && !province._dominion && !province.lostTo && acknowledges(name) && !hasJustComeBack(name)
}

declare module '../../realm/provinces/province' {
  interface ProvinceRecord {
    /** how often the western rebels have raided it */
    _daxiRaid?: number
  }
}
