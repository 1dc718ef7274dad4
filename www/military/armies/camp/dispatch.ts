import { fmtN } from '../../../core/reign/figures'
import type { Deed } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { gain, loss, S } from '../../../core/state'
import type { ArmyUnit } from '../../register/army'
import { unitOf } from '../../register/doors'
import { _kindLabel } from '../../register/kinds'
import { fillGap } from '../../register/moving'
import { _forceLack, hundredths, onRoad } from '../../register/strength'
import { forAll, ordered } from '../roster/action'
import { notNow, stationOf, tenths } from '../words'

// An army fills the gap of another: who sends, who receives, how many. Between provinces a tenth is lost on the way.

const STAYS = 0.5
const LOST = 0.1
const armies = (): ArmyUnit[] => S.forces.ming.filter((unit) => !unit._garrison && unit.kind !== 'hun' && !onRoad(unit))
const senders = (): ArmyUnit[] => armies().filter(({ men }) => men >= STAYS + 0.1)
const receivers = (from: ArmyUnit): ArmyUnit[] => armies().filter((unit) => unit !== from && unit.kind === from.kind)
const isFar = (from: ArmyUnit, to: ArmyUnit): boolean => (from.prov ?? '') !== (to.prov ?? '')
const station = (unit: ArmyUnit): string => stationOf(unit, '京师')

forAll({
  troopDispatchAsk: (): Deed => ({
    name: '拨兵',
    hint: '军对军调人——0.1万亦可调；千里折损一成，同省不折',
    whyNot: !senders().length && '无可拨之军——经制营伍须余六千人以上方可拨出。',
    act: () => void raise('dispatch-from'),
  }),
})

function troopDispatchTo(id: string): void {
  const from = unitOf(id)
  if (!from) return
  if (receivers(from).length) raise('dispatch-to', id)
  else tip('无同兵种之军可受——拨兵须步归步、骑归骑。')
}

const ready = (from: ArmyUnit): number => Math.max(0, tenths(from.men - STAYS))
const amounts = (from: ArmyUnit, to: ArmyUnit): number[] => [0.1, 0.3, 0.5, 1].filter((men) => men <= Math.min(ready(from), _forceLack(to)))

function troopDispatchDo(fromId: string, toId: string, men: number): void {
  const [from, to] = [unitOf(fromId), unitOf(toId)]
  if (!from || !to || from === to) return
  if (onRoad(from) || !(men > 0) || hundredths(from.men - men) < STAYS) return tip('调出过甚——本军须余五千守营。')
  const far = isFar(from, to)
  const came = fillGap(from, to, men, far ? LOST : 0)
  gain(to, 'morale', 1, 95)
  loss(from, 'morale', 2, 5)
  const road = far ? `千里赴调，逃亡病毙一成，实到 ${came} 万。` : '同省移营，足数而至。'
  ordered({
    log: `拨兵：${from.name} ${men}万 → ${to.name}${far ? '（折损一成）' : ''}`,
    said: `拨 ${men} 万自 ${from.name} 赴 ${to.name}——${road}骨肉分离，调出之军士气稍挫。`,
    ms: 4600,
  })
}

scenes({
  'dispatch-from': (): Scene => ({
    tag: '兵部 · 拨兵',
    title: '拨兵 · 军对军调人',
    body: '择一军调出。异地赴调，折损一成；同省移营，足数而至。千人亦可拨。混成军步骑相配，不在此列。',
    answers: [
      ...senders().map((from) => ({
        t: from.name,
        hint: `${_kindLabel(from.kind)} · 驻${station(from)} · 现伍 ${fmtN(from.men)} 万`,
        also: () => troopDispatchTo(from.id),
      })),
      notNow(),
    ],
  }),
  'dispatch-to'(id: string): Scene | undefined {
    const from = unitOf(id)
    if (!from) return
    return {
      tag: '兵部 · 拨兵',
      title: '拨兵 · 择受调之军',
      body: `${from.name}（${station(from)}，现伍 ${fmtN(from.men)} 万）调出——受调者须同兵种。`,
      answers: [
        ...receivers(from).map((to) => ({
          t: to.name,
          hint: `驻${station(to)} · 现伍 ${fmtN(to.men)} 万 · ${isFar(from, to) ? '异地：折损一成' : '同省：不折'}`,
          why:
            (_forceLack(to) < 0.1 && '受调之军营额已满——先为彼军补额或裁汰。') || (!amounts(from, to).length && '调出之军须余五千守营——无可拨之数。'),
          also: () => void raise('dispatch-men', id, to.id),
        })),
        { t: '重选', closing: true, also: () => void raise('dispatch-from') },
      ],
    }
  },
  'dispatch-men'(fromId: string, toId: string): Scene | undefined {
    const [from, to] = [unitOf(fromId), unitOf(toId)]
    if (!from || !to) return
    const far = isFar(from, to)
    return {
      tag: '兵部 · 拨兵',
      title: `拨兵 · ${from.name} → ${to.name}`,
      body: `调出至多 ${ready(from)} 万（本军须余五千守营）。\n${far ? '异地赴调：千里折损一成——十人往、九人至。' : '同省调拨，无所折损。'}`,
      answers: [
        ...amounts(from, to).map((men) => ({
          t: `拨 ${men} 万`,
          hint: `实到 ${hundredths(men * (far ? 1 - LOST : 1))} 万`,
          also: () => troopDispatchDo(fromId, toId, men),
        })),
        { t: '重选', closing: true, also: () => troopDispatchTo(fromId) },
      ],
    }
  },
})
