import { fmtN } from '../../../../core/reign/figures'
import { isHeld } from '../../../../core/reign/lands'
import { _provPop } from '../../../../core/reign/population'
import { southernScenario } from '../../../../core/reign/south'
import type { Report } from '../../../../core/report'
import { gain, loss, S } from '../../../../core/state'
import { aside } from '../../../../core/wordings'
import { isOverrun, strengthen } from '../../../../military/register/enemy'
import { _isVillain } from '../../../../officials/register/calling'
import { isCensured } from '../../../../officials/register/done-well'
import { nameOf } from '../../../../officials/register/names'
import type { OfficialRecord } from '../../../../officials/register/official'
import { isFree } from '../../../../officials/register/out-of-office'
import type { ProvinceRecord } from '../../../../realm/provinces/province'
import { firstBand } from './signs'

// Who has lost his land takes to the road, and dies there, settles, or joins the rebels.

const MOST = 60
/** fewer than this have found a roof somewhere */
const SCATTERED = 0.7

export function _refugeeAdd(province: ProvinceRecord | undefined, people: number): void {
  if (!province) return
  gain(province as Required<ProvinceRecord>, 'refugees', people, MOST)
  province.refugees = fmtN(province.refugees)
}

const RELIEVED = [
  '陛下案头便少了几道急报',
  '流民问这粥是谁的，答说先喝',
  '仓门是半夜开的，到天亮，灶已经垒了二十座',
  '有个老人不肯领，说地里还有两垄萝卜',
  '领了种粮的，第二日便往回走',
]
export function refugeeTick(report: Report): void {
  if (southernScenario()) return
  const governors = caring()
  const reliefs: string[] = []
  const ids: string[] = []
  const { treasury } = S
  for (const [name, province] of Object.entries(S.provinces)) {
    if (!isHeld(province) || !((province.refugees ?? 0) > 0)) continue // nobody counts them in a land that is lost
    const governor = governors.get(name)
    const saved = governor && relieve(province, governor)
    if (saved) {
      const who = isCensured(governor) || _isVillain(governor) ? '有司' : nameOf(governor) // nobody is praised beside what condemns him
      reliefs.push(`${who}（${name}，活流民 ${saved} 万）`)
      ids.push(governor.id, name)
    }
    if (province.refugees! > 0) thin(name, province, report, saved ? '有司放赈之后，' : '')
  }
  const spent = fmtN(treasury - S.treasury)
  if (reliefs.length) report.line(`地方官自行发仓赈抚：${reliefs.join('、')}${aside('活流民', RELIEVED)}（太仓-${spent}万）。`, undefined, ids)
}

/** the first able and loyal head of each province */
function caring(): Map<string, OfficialRecord> {
  const found = new Map<string, OfficialRecord>()
  for (const official of S.officials) {
    const { post, pos, ability = 50, loyalty = 50 } = official
    if (post && !found.has(post) && isFree(official) && /巡抚|布政/.test(pos) && ability >= 60 && loyalty >= 40) found.set(post, official)
  }
  return found
}
function relieve(province: ProvinceRecord, { ability = 50 }: OfficialRecord): number {
  const refugees = province.refugees!
  if (refugees < 1.5 || S.treasury < 3) return 0
  const saved = fmtN(Math.min(2.5, refugees, 0.8 + ability / 50))
  province.refugees = fmtN(refugees - saved)
  loss(province, 'unrest', 2)
  loss(S, 'treasury', Math.ceil(saved))
  return saved
}

const UNFED = [
  '赈迟一季，贼多一营',
  '招兵的在路口支了锅，管两顿',
  '走得动的都走了，走不动的坐在路边数人',
  '有人卖被子。卖被子的人，第二日便不在原处了',
  '庙里住满了，后来的睡在碑亭底下',
]
function thin(name: string, province: ProvinceRecord, report: Report, after: string): void {
  const there = province.refugees!
  const dead = fmtN(there * (S.quarter === 4 ? 0.14 : 0.08))
  const gone = fmtN(there * 0.05)
  const rest = fmtN(Math.max(0, there - dead - gone))
  const left = rest < SCATTERED ? 0 : rest
  province.refugees = left
  if (_provPop(name)?.popN) loss(province, 'popN', dead / 2, 5)
  gain(province, 'unrest', Math.min(6, Math.round(there * 0.6)))
  const band = there >= 3 && firstBand(0.3)
  if (band) strengthen(band, Math.min(1.5, there * 0.06))
  if (there >= 2) {
    report.line(
      `${name}${after}册上流民 ${there} 万：今季饿殍 ${dead} 万、流散 ${gone} 万，尚余 ${left} 万${aside('流民无食', UNFED)}。`,
      'lasting',
      [name],
    )
  } else if (!left && there >= SCATTERED && !isOverrun(name) && !province.disaster && province._plagueY !== S.year)
    report.line(`${name}流民渐清——流亡稍定，疮痍待复。`, undefined, [name])
}
