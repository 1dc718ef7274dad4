import { nextStamp } from '../../../../../core/calendar'
import { change } from '../../../../../core/effects'
import { chance, int, pick } from '../../../../../core/random'
import { provHeld } from '../../../../../core/reign/lands'
import { _provPop } from '../../../../../core/reign/population'
import { inSouth } from '../../../../../core/reign/south'
import type { Report } from '../../../../../core/report'
import { gain, loss, S } from '../../../../../core/state'
import { afresh } from '../../../../../core/wordings'
import { CAPITAL } from '../../../../../military/raids/later-jin'
import { strengthen } from '../../../../../military/register/enemy'
import { countRelief, disasterKind } from '../../../../../realm/provinces/land/relieved'
import { _refugeeAdd } from '../refugees'
import { _czK, _czOn, firstBand } from '../signs'

// The great drought and the plague of the north.

const strikes = (): boolean => _czOn('N2') && !inSouth()

const SWARM = ['飞蝗过处，连窗纸都啃净了', '蝗群遮了日头，鸡以为天黑，都回了窝', '官收死蝗，一斗换米一升，半日便没有米可换']
const FED = ['粥厂开到第三日，讨饭的人里有了带锄头回家的', '领粥的队一日短似一日，短的那截回去翻地了', '米车进城那日，卖儿的收了草标']
export function scorch(report: Report): void {
  if (!strikes() || S.year < 1637 || S.quarter !== 2 || !chance(0.22 * _czK())) return
  const hasDrained = (name: string): boolean => !!report.ruin?.chained.some((told) => told.startsWith(`${name}大水之后`))
  const isDry = (name: string): boolean => disasterKind(S.provinces[name]!) !== '水灾' && !hasDrained(name)
  const lands = Object.keys(S.provinces).filter((name) => provHeld(name) && isDry(name) && (_provPop(name)!.popN ?? 0) > 20)
  if (!lands.length) return
  const name = pick(lands)
  const province = S.provinces[name]!
  gain(province, 'unrest', 9)
  loss(province, 'popN', province.popN! * 0.04, 10)
  _refugeeAdd(province, int(4, 8))
  const { grain = 0 } = change({ grain: -6 })
  const empty = S.grain < 20
  const end = empty ? '仓廪将竭，赈恤无及！' : ''
  report.line(`【大旱蝗】${name}赤地千里，${afresh('大旱蝗', SWARM)}（动乱+9${grain ? `、漕粮${grain}` : ''}）。${end}`, 'warning struck', [name])
  if (empty) return joinBand(report)
  change({ grain: -20 })
  loss(province, 'unrest', 7, 5)
  report.line(`诏发仓粟二十万石赈${name}，${afresh('赈旱蝗', FED)}（动乱-7）。`, undefined, [name])
  countRelief(name, nextStamp())
}
const FED_BY_REBELS = ['碗给了，刀也给了', '吃饱的人，当晚便替他们守营门', '盛粥的先问姓名，记在另一本册上']
function joinBand(report: Report): void {
  const band = firstBand()
  if (!band) return
  strengthen(band, 0.4)
  report.line(`无粟可发的话传开了，各省饥民有往${band.name}营中讨饭的——${afresh('贼营讨饭', FED_BY_REBELS)}。`, 'warning')
}

const PLAGUE_LANDS = [CAPITAL, '山东', '山西', '河南', '陕西']
const PLAGUE = [
  '早起死鼠，午后死人，棺铺掌柜也没等到自己那口',
  '更夫照旧报更，开窗应声的一夜比一夜少',
  '送葬的人一天少一个，末一天没有人抬',
  '先是猫不肯进屋，后来人也不肯进屋',
]
const CURED = ['的城门重新开了半扇', '的水井加了盖，一日开两回', '的药棚添到十二座，领药的队头一回短了']
export function sicken(report: Report): void {
  const { year, quarter } = S
  if (!strikes() || quarter !== 3 || year < 1637 || year > 1645) return
  if (!chance(Math.min(0.6, (0.12 + 0.06 * (year - 1637)) * _czK()))) return
  const lands = PLAGUE_LANDS.filter(provHeld)
  if (!lands.length) return
  const name = pick(lands)
  const province = _provPop(name)!
  loss(province, 'popN', (province.popN ?? 0) * 0.15, 8)
  gain(province, 'unrest', 10)
  loss(province, 'morale', 8, 5)
  _refugeeAdd(province, int(3, 6))
  province._plagueY = year
  S.flags._plagueY = year
  change({ people: -3 })
  const cured = S.grain >= 25
  const end = cured ? '' : '漕仓无余粟，朝廷束手！'
  report.line(`【北地大疫】${name}疫起：${afresh('华北鼠疫', PLAGUE)}（其地动乱+10、民心-8；总民心-3）。${end}`, 'warning plague', [name])
  if (!cured) return
  change({ grain: -25, treasury: -5 })
  loss(province, 'unrest', 6, 5)
  report.line(`以漕仓粟二十五万石、银五万两，雇人掩埋，遣医施药——${name}${afresh('鼠疫施药', CURED)}（动乱-6）。`, undefined, [name])
  countRelief(name, nextStamp())
}
