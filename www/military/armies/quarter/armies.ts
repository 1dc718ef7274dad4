import { change } from '../../../core/effects'
import { chance } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import type { Report } from '../../../core/report'
import { gain, loss, S } from '../../../core/state'
import { afresh, aside } from '../../../core/wordings'
import { lose } from '../../register/doors'
import { strengthen } from '../../register/enemy'
import { _vetDemote, _vetOf, _vetPromote, VET_NAME } from '../../register/quality'
import { unsettled } from '../system/changing'

// Supply follows the treasury, morale follows supply, and whoever starves runs.

const HUNGRY = 35
const FED = 65

/** what the treasury sends beyond the levies, by how full it is; a very full one sends no more than these */
const SENT: readonly [below: number, supply: number][] = [
  [0, -6],
  [60, -3],
  [100, -1],
  [140, 1],
  [200, 2],
  [280, 3],
]
/** what a quarter adds to every unit's supply, as treasury and granary stand */
export function supplyToCome(): number {
  const [, sent] = SENT.find(([below]) => S.treasury < below) ?? [0, 0]
  const levies = S.flags._czStopForever ? -4 : 4
  return sent + levies + (S.grain >= 70 && S.treasury >= 70 ? 1 : 0)
}
export function feedArmies(): void {
  const supply = supplyToCome()
  for (const unit of S.forces.ming) {
    if (supply > 0) gain(unit, 'supply', supply)
    else loss(unit, 'supply', supply, 5)
    if (unit.supply < HUNGRY) loss(unit, 'morale', 4, 5)
    if (unit.supply > FED) gain(unit, 'morale', 1)
  }
}

const DRILLED = [
  '饷足气振，老卒带新丁，操练不辍',
  '夜里点哨，没有人再应错名字',
  '新丁学会了先喂马，后吃饭',
  '头通鼓没响完，鞋都穿好了',
  '去年挑水的那个，如今一箭到靶',
  '打架的少了，借针线的多了',
  '老卒把自己的好刀换给了徒弟',
  '走八十里，掉队的只有教头',
  '饭后没有人喊，枪自己就擦上了',
]
/** Two green units a quarter become soldiers, if they are fed. */
export function drillRecruits(report: Report): void {
  const drilled: string[] = []
  for (const unit of S.forces.ming) {
    const ready = unit.men >= 0.5 && unit.supply >= 55 && unit.morale >= 50 && _vetOf(unit) === 0 && !report.thinned?.includes(unit.id)
    if (drilled.length < 2 && ready && chance(0.4) && _vetPromote(unit, 1)) drilled.push(unit.name)
  }
  if (!drilled.length) return
  report.line(`驻防整训：${drilled.join('、')} 军格升为【老兵】——${afresh('驻防整训', DRILLED)}。`)
}

export function tellRecords(report: Report): void {
  const { risen = [] } = S.flags
  delete S.flags.risen
  if (!risen.length) return
  const names = risen.slice(0, 6).join('、') + (risen.length > 6 ? ' 等' : '')
  report.line(`<b>战历积功</b>：${names}——久经战阵，老卒知兵，诸军称羡。战历愈深则堕格愈难、战力愈锐；补员虽稀其历，骨干相传，不至一朝尽没。`)
}

export function sufferDesertion(report: Report): void {
  const ran: [name: string, men: number][] = []
  const fallen: Record<string, string[]> = {}
  let joined = 0
  for (const unit of S.forces.ming) {
    if (!(unit.men > 0.3) || unit.supply >= HUNGRY) continue
    const men = lose(unit, unit.men * (unit.supply < 20 ? 0.1 : 0.06))
    loss(unit, 'morale', 3, 5)
    ran.push([unit.name, men])
    joined += joinRebels(unit.prov, men)
    if (!_vetOf(unit) || !chance(0.35) || !_vetDemote(unit)) continue
    const grade = VET_NAME[_vetOf(unit)]!
    fallen[grade] = [...(fallen[grade] ?? []), unit.name]
  }
  for (const [grade, names] of Object.entries(fallen)) report.line(`${some(names)}欠饷日久，老卒星散——军格降为【${grade}】。`, 'warning')
  const all = ran.reduce((sum, [, men]) => sum + men, 0)
  if (all <= 0.2) return
  const worst = ran.sort(([, a], [, b]) => b - a).map(([name, men]) => `${name}逃${fmtN(Math.max(0.1, men))}万`)
  const rebels = joined ? '贼得逃卒教习战阵，为患愈甚。' : ''
  report.line(`欠饷之报：诸军逃卒合计约 ${fmtN(all)} 万（${some(worst)}）——饥卒或归农、或为盗，营伍日削。${rebels}`, 'warning')
  change({ army: -2 })
}
/** A dozen are named, the others counted. */
const some = (names: readonly string[]): string => names.slice(0, 12).join('、') + (names.length > 12 ? `等${names.length}营` : '')

function joinRebels(province: string | undefined, men: number): number {
  const { [province ?? '']: near, 陕西: shaanxi } = S.forces.rebels
  if (near && (near.men > 0 || near === shaanxi)) {
    gain(near, 'support', 2, 90)
    return strengthen(near, men / 2)
  }
  return shaanxi && S.shaanxi > 0 && chance(0.4) ? strengthen(shaanxi, men * 0.3) : 0
}

const NO_RICE = ['诸军领了饷，自去向民间籴米', '营门外多了卖饼的，饼价一日一改', '伙夫揣着银子进村，挨家问谁有余粮', '军士拿银换米，拿刀换咸菜']
/** The military farms still bring a little when the granary has run out. */
export const BARE = 10
export function tellSupply(report: Report): void {
  const { treasury } = S
  const { ming } = S.forces
  const supply = ming.reduce((sum, unit) => sum + unit.supply, 0) / Math.max(1, ming.length)
  const grows = (told: string): string => (unsettled() ? '' : `，${told}`) // the new military system has just cost them some
  if (treasury >= 100 && S.grain < BARE) report.line(`太仓有银，漕仓无米${aside('有银无米', NO_RICE)}。`, 'shortfall noRice')
  else if (treasury >= 180) report.line(`太仓稍充，边腹诸军${S.grain >= 70 ? '粮草' : '饷银'}得济${grows('补给渐丰')}。`, 'finance')
  else if (treasury >= 100) report.line(`户部发季饷：库银尚可周转${grows('诸军补给略有回升')}——然不及丰年。`, 'finance')
  if (treasury >= 80 && supply < 38)
    report.line('太仓未竭而营中补给仍薄——海贸/朝贡入账后须到【军务▾·兵马】发饷、专饷，或裁军减冗，方可解欠饷。国库有银，营里未必有粮。', 'warning')
  else if (treasury < 80 && supply < HUNGRY) report.line('太仓与军中两空：宜节饷裁军，或内帑济饷后再发饷抚军。', 'warning')
}
