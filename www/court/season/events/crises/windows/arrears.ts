import { change } from '../../../../../core/effects'
import { chance } from '../../../../../core/random'
import { fmtN } from '../../../../../core/reign/figures'
import { flagsHold } from '../../../../../core/saves/check'
import { number, register } from '../../../../../core/saves/shapes'
import { tip } from '../../../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../../../core/shell/scene'
import { gain, loss, S } from '../../../../../core/state'
import { inTurn } from '../../../../../core/wordings'
import type { ArmyUnit } from '../../../../../military/register/army'
import { canLose, lose, unitOf } from '../../../../../military/register/doors'
import { strengthen } from '../../../../../military/register/enemy'
import { _czMainReb, _czOn, leaderOf, stir } from '../signs'

// Men who are not paid for long enough ask for it by themselves.

const HUNGRY = 30
/** from then on somebody else offers to pay them */
const SOLD = 5

export function hearUnpaid(): boolean {
  if (!_czOn('N6') || S.diff === 'hard' || S.diff === 'iron') return false
  const owed = countArrears()
  const patience = S.diff === 'easy' ? 4 : 3
  const unit = S.forces.ming.find(({ id }) => (owed[id] ?? 0) >= patience)
  return !!unit && raise('crisis-arrears', unit.id, owed[unit.id]!)
}
function countArrears(): Record<string, number> {
  const before = S.flags._czOwe ?? {}
  const unpaid = S.forces.ming.filter(({ men, supply }) => men > 0.5 && (supply ?? 0) < HUNGRY)
  S.flags._czOwe = Object.fromEntries(unpaid.map(({ id }) => [id, (before[id] ?? 0) + 1]))
  return S.flags._czOwe
}

const UPROAR = [
  '昨夜点名，兵丁应的不是「到」，是各人的欠数。点到一半，管队官自己也报了一个。',
  '营中私改了口令：问「何人」，答「债主」。主将追查是谁起的头，查到自己的亲兵。',
  '校场上刀枪排得齐整，人都在城里当铺门前排队。铺里挂出牌子：官造甲胄，本号已满。',
]
function arrears(id: string, quarters: number): Scene | undefined {
  const unit = unitOf(id)
  if (!unit) return
  const { name } = unit
  const settled = (): void => void delete S.flags._czOwe?.[id]
  const worse =
    quarters >= SOLD
      ? '巡捕截得一封信：有千总与贼营议价，全营过去，每人三月口粮。信里连马料都谈妥了，比户部细致。'
      : '主将压得住今夜，压不住下一个发饷的日子。再无银到，此营恐散而为盗。'
  return {
    tag: '兵变 · 急',
    title: `欠饷 ${quarters} 季 · ${name}噪饷`,
    urgent: true,
    must: true,
    body: `${name}已 ${quarters} 季未领足饷。${inTurn(UPROAR)}\n${worse}`,
    answers: [
      {
        t: '太仓发饷抚军',
        hint: '太仓-15；此军补给+20、士气+10',
        why: S.treasury < 15 && '太仓不足十五万',
        change: { treasury: -15 },
        also() {
          settled()
          gain(unit, 'supply', 20)
          gain(unit, 'morale', 10)
        },
        said: `十五万两运到${name}，当众过秤。有个老兵领了银，又排到队尾，想看看是不是真的还有。`,
        ms: 4200,
      },
      {
        t: '严旨弹压',
        hint: '六成可压服：此军士气-10、军心-6；不成则杀官投贼',
        also() {
          settled()
          if (chance(0.6)) cow(unit)
          else murder(unit)
        },
      },
      {
        t: '姑忍不问',
        hint: quarters >= SOLD ? `逃亡 ${leaving(unit)} 万、军心-4；欠饷已久，半数之机六成投贼` : `逃亡 ${leaving(unit)} 万，此军士气-8、军心-4`,
        also() {
          settled()
          if (quarters >= SOLD && chance(0.5)) defect(unit)
          else desert(unit)
        },
      },
    ],
  }
}
scenes({ 'crisis-arrears': arrears })

function cow(unit: ArmyUnit): void {
  loss(unit, 'morale', 10, 5)
  change({ army: -6 })
  tip(`${unit.name}噪饷者枷号辕门，营中肃然——只是从此无人唱更。（军心-6）`, 4200)
}
function murder(unit: ArmyUnit): void {
  const gone = lose(unit, 1, 0.3)
  loss(unit, 'morale', 12)
  change({ army: -8 })
  if (unit.prov) stir(unit.prov, 8)
  tip(`${unit.name}哗变，杀督粮官，${goOver(gone, 0.8)}。粮官身上搜出的，也是欠条。（军心-8）`, 5200)
}
function defect(unit: ArmyUnit): void {
  const gone = lose(unit, unit.men * 0.6, 0.2)
  change({ army: -5, authority: -3 })
  tip(`${unit.name}列队开拔，旗鼓不乱，${goOver(gone, 1.2)}。兵部起初以为是奉调。（军心-5、皇威-3）`, 5200)
}
const leaving = (unit: ArmyUnit): number => canLose(unit, 0.8, 0.3)
function desert(unit: ArmyUnit): void {
  const gone = lose(unit, leaving(unit))
  loss(unit, 'morale', 8)
  change({ army: -4 })
  tip(`${unit.name}夜夜有人翻墙，军器留在铺上，叠得整齐：不欠朝廷的。（逃亡 ${gone} 万、军心-4）`, 4200)
}
/** With nobody to join they rob on their own; not all who leave find the way to a band. */
function goOver(gone: number, most: number): string {
  const main = _czMainReb()
  const men = `${fmtN(gone)} 万人`
  if (!main) return `${men}散入山林为盗`
  strengthen(main.band, Math.min(most, gone))
  return `${men}投${leaderOf(main.band)}去了`
}

flagsHold({ _czOwe: register(number) })
declare module '../../../../../core/state' {
  interface Flags {
    /** for how many quarters a unit has gone unpaid */
    _czOwe: Record<string, number>
  }
}
