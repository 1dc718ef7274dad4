import { between, chance, shuffle } from '../../../core/random'
import { aliveFoe, aliveMe, armyMor, has } from './battle'
import { hit } from './blows'
import { type Bout, hearten, tell } from './happening'
import { extreme } from './intents'
import { counter, type Order } from './orders'

export const SEA_ORDERS: readonly Order[] = [
  {
    ...{ id: 'broad', label: '火炮齐射', sound: ['leiyin', 0.35] },
    hint(battle) {
      if (!has(battle, 'pj')) return '（阵中无炮舰）'
      return battle.cool.broad ? `（装填${battle.cool.broad}合）` : ''
    },
    barred: (battle) => !has(battle, 'pj') || battle.cool.broad > 0,
    act: broadside,
  },
  {
    ...{ id: 'fire', label: '火船突击', sound: ['leiyin', 0.3] },
    hint: (battle) => (has(battle, 'hc') ? '（火船损一）' : '（阵中无火船）'),
    barred: (battle) => !has(battle, 'hc'),
    act: fireShip,
  },
  { ...{ id: 'wind', label: '抢占上风', hint: ({ upwind }) => (upwind ? '（已占上风）' : '') }, act: seekWind },
  { ...{ id: 'board', label: '接舷跳帮', hint: () => '（死伤相易）', sound: ['zhangu', 0.25] }, act: boardShip },
  { ...{ id: 'evade', label: '转舵避炮', hint: () => '（本合减伤·舷炮难发·连用渐薄）' }, act: evade },
]

/** Each squadron of gunboats reaches two of theirs: one alone sinks no fleet. */
function broadside(bout: Bout): void {
  const { battle } = bout
  battle.cool.broad = 3
  const turning = battle.intent === 'stand'
  if (turning) {
    counter(bout)
    tell(bout, 'g', '【得机】敌舰转向，正露出船身——舷炮趁势齐轰！')
  }
  const guns = aliveMe(battle).filter(({ t }) => t === 'pj').length
  for (const unit of shuffle(aliveFoe(battle)).slice(0, 2 * guns)) hit(bout, unit, between(0.5, 1.1) * (turning ? 1.4 : 1))
  tell(bout, 'r', '【圣裁】炮舰舷炮齐鸣，海面上水柱林立。')
}

/** It burns with whom it meets. */
function fireShip(bout: Bout): void {
  const { battle } = bout
  const ship = aliveMe(battle).find(({ t }) => t === 'hc')
  if (!ship) return
  let power = battle.gen.daring ?? 1
  if (battle.intent === 'encir') {
    power *= 1.5
    counter(bout)
    tell(bout, 'g', '【得机】敌欲合围，舰集一处——正是火攻天赐之机！')
  }
  for (const unit of shuffle(aliveFoe(battle)).slice(0, 2)) hit(bout, unit, unit.men * between(0.5, 0.95) * power)
  Object.assign(ship, { rout: true, mor: 0 })
  tell(bout, 'r', '【火攻】火船顺风水突入敌阵，烈焰吞舰——敢死之士，壮哉！')
}

function seekWind(bout: Bout): void {
  const { battle } = bout
  if (chance(0.45 + (armyMor(battle.mine) - armyMor(battle.foes)) / 200)) {
    battle.upwind = true
    tell(bout, 'g', '【风利】我舰队抢得上风船头——下合炮火得利！')
  } else tell(bout, 'rd', '【风失】番寇老于海者，先我一步占了风位。')
}

function boardShip(bout: Bout): void {
  const { battle } = bout
  const largest = extreme(aliveFoe(battle), ({ men }) => men)
  const ours = extreme(aliveMe(battle), ({ men }) => men)
  if (!largest || !ours) return
  let power = battle.gen.daring ?? 1
  if (battle.intent === 'board') {
    power = 1.2
    counter(bout)
    tell(bout, 'g', '【对跳】敌亦跳帮而来——狭路相逢，勇者胜！')
  }
  hit(bout, largest, largest.men * between(0.25, 0.5) * power)
  hit(bout, ours, ours.men * between(0.1, 0.25))
  tell(bout, 'r', '【接舷】钩索抛定，跳帮肉搏——甲板之上白刃相交！')
}

function evade(bout: Bout): void {
  const { battle } = bout
  const streak = ++battle.evadeStreak
  bout.takeMul = Math.min(0.8, 0.45 + 0.07 * (streak - 1))
  bout.dealMul *= 0.5
  if (streak === 2) tell(bout, 'p', '【避久】连合转舵避战，敌舰从容占位——规避之利渐薄。')
  if (battle.intent === 'stand') {
    hearten(aliveFoe(battle), 6)
    tell(bout, 'rd', '【敌逸】我避而不战，敌得以重整队形——彼士气大振。')
  }
  if (battle.intent !== 'broad' && battle.intent !== 'ram') return tell(bout, 'r', '【圣裁】各舰转舵收帆，避其锋锐。')
  counter(bout)
  tell(bout, 'g', '【得机】我舰转舵规避，敌炮尽数落空，徒耗火药。')
}
