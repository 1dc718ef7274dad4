import { offer, ops } from '../../../core/ops'
import { chance } from '../../../core/random'
import type { Report } from '../../../core/report'
import { holds } from '../../../core/saves/check'
import { whole } from '../../../core/saves/shapes'
import type { Deed } from '../../../core/shell/deed'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { gain, loss, S } from '../../../core/state'
import type { ArmyUnit } from '../../register/army'
import { forAll, ordered } from '../roster/action'
import { notNow } from '../words'

// What a soldier is paid, for the whole realm. The treasury feels it at once, the camps quarter by quarter.

/** `k` is the factor on the troops' pay; towards `target` the morale of every unit moves */
const PAY_GRADE = [
  {
    n: '低 饷',
    k: 0.75,
    target: 32,
    note: '饷薄则怨——军心渐趋于「涣散」，非万不得已不可用',
    share: '按七五成发放',
    hint: '兵饷按七成五发——太仓稍纾，营中怨起，军心渐趋「涣散」',
  },
  { n: '常 饷', k: 1, target: 52, note: '经制之饷——军心渐趋「稳固」', share: '经制正额如制', hint: '兵饷照经制正额——军心渐趋「稳固」' },
  {
    n: '厚 饷',
    k: 1.35,
    target: 72,
    note: '饷厚则勇——军心渐趋「振奋」，耗银加三成半',
    share: '加三成半发放',
    hint: '兵饷加三成半——军心渐趋「振奋」，季季如此，太仓之出大增',
  },
] as const
const now = (): number => S.payGrade ?? 1
const grade = () => PAY_GRADE[now()] ?? PAY_GRADE[1]
const plain = (name: string): string => name.replace(' ', '')

const zsPayK = (): number => grade().k

function setPayGrade(next: number): void {
  const chosen = PAY_GRADE[next]
  if (!chosen || next === now()) return ops.showForces()
  S.payGrade = next
  ordered({ log: `更定饷制：${chosen.n}`, said: `饷制更定：${chosen.n}——${chosen.note}。`, ms: 4200 })
}

scenes({
  'pay-grade': (): Scene => ({
    tag: '兵部 · 饷制',
    title: '更定饷制',
    body: `一个兵吃几成饷，便肯出几成力。低饷省银而积怨，厚饷养锐而费巨；营中之气不在一日，逐季而移。
当前：<b>${plain(grade().n)}</b>。更定之后，本季末即按新制放饷。`,
    answers: [
      ...PAY_GRADE.map(({ n, hint }, i) => ({
        t: `${n}${i === now() ? '（现行）' : ''}`,
        hint,
        why: i === now() && '现行之制，无须更定。',
        also: () => setPayGrade(i),
      })),
      notNow('返回兵马'),
    ],
  }),
})
forAll({
  showPayGrade: (): Deed => ({
    name: `饷制·${plain(grade().n)}`,
    hint: `${grade().share} · 点此更定——低饷省银而军怨、厚饷养锐而费巨，军心随之`,
    act: () => void raise('pay-grade'),
  }),
})

// ---- the hearts of the soldiers

/** up to which morale, what it is called, and in which colour */
const TIERS = [
  [30, '涣 散', '#a03a2a'],
  [50, '稳 固', '#795c30'],
  [75, '振 奋', '#4a6a3a'],
  [Number.POSITIVE_INFINITY, '决 死', '#2a5a8a'],
] as const
export function zsMoraleTier({ morale = 45 }: Pick<ArmyUnit, 'morale'>): { label: string; color: string } {
  const [, label, color] = TIERS.find(([below]) => morale < below) ?? TIERS[0]
  return { label, color }
}

/** so far above the target victories and feasts may carry them for good */
const BAND = 18
function _payMoraleTick(report: Report): void {
  const { target } = grade()
  let broken = 0
  for (const unit of S.forces.ming) {
    if (unit.men < 0.3) continue
    if (unit.morale < target) gain(unit, 'morale', 2, target)
    else if (unit.morale > target + BAND) loss(unit, 'morale', 2, target)
    if (unit.morale < 30) broken++
  }
  if (now() === 0 && broken && chance(0.4)) report.line(`饷薄兵怨——${broken} 军军心已至「涣散」，遇敌即溃之渐！`, 'warning')
}

const operations = { zsPayK, setPayGrade, _payMoraleTick }
offer(operations)
type Operations = typeof operations
holds({ payGrade: whole(0, 2) })
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
declare module '../../../core/state' {
  interface GameState {
    /** short, usual or generous; missing means the usual */
    payGrade?: number
  }
}
