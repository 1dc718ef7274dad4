import { between, chance } from '../../../core/random'
import { aliveFoe, aliveMe, type BattleState, foeUnitName, has, menOf } from './battle'
import { hit } from './blows'
import { type Bout, dishearten, hearten, tell } from './happening'
import { extreme } from './intents'
import { type BattleUnit, type Kind, TIERS } from './kinds'
import { counter, type Order } from './orders'

const ofKind = (units: readonly BattleUnit[], ...kinds: Kind[]): BattleUnit[] => units.filter(({ t }) => kinds.includes(t))
const disorder = (battle: BattleState, by: number): void => {
  battle.foeDisorder = Math.min(100, battle.foeDisorder + by)
}

export const LAND_ORDERS: readonly Order[] = [
  {
    ...{ id: 'drum', label: '擂鼓稳军', hint: () => '（士气+）', sound: ['luogu', 0.3] },
    act(bout) {
      for (const unit of aliveMe(bout.battle)) hearten([unit], between(4, 9))
      tell(bout, 'r', '【圣裁】擂鼓助威，角声动地——诸军士气一振。')
    },
  },
  {
    ...{ id: 'volley', label: '神机齐射', sound: ['leiyin', 0.35] },
    hint(battle) {
      if (battle.wet) return `（${battle.wet === '雪' ? '雪雨' : '雨'}浸药，火绳不燃——此战难发）`
      if (!has(battle, 'hu', 'xj')) return '（阵中无火器——神机营、新军方能齐射）'
      return battle.cool.volley ? `（装填${battle.cool.volley}合）` : ''
    },
    barred: (battle) => !!battle.wet || !has(battle, 'hu', 'xj') || battle.cool.volley > 0,
    act: volley,
  },
  {
    ...{ id: 'charge', label: '铁骑侧击', sound: ['zhangu', 0.3] },
    hint(battle) {
      if (!has(battle, 'qi', 'jd')) return '（阵中无铁骑家丁）'
      return battle.cool.charge ? `（喘息${battle.cool.charge}合）` : ''
    },
    barred: (battle) => !has(battle, 'qi', 'jd') || battle.cool.charge > 0,
    act: charge,
  },
  { ...{ id: 'hold', label: '车营固守', hint: () => '（本合减伤·杀敌亦寡·连用渐薄）', sound: ['gengu', 0.25] }, act: hold },
]

// ---- the volley

function volley(bout: Bout): void {
  const { battle } = bout
  battle.cool.volley = 3
  if (chance(0.09)) return misfire(bout)
  const power = volleyPower(bout)
  for (const unit of battle.foes) {
    if (!unit || unit.rout) continue
    const pierce = ['baqi', 'bazu', 'mg', 'hj', 'jd'].includes(unit.t) ? 1.18 : 1
    hit(bout, unit, (between(82, 132) * power * pierce * 25) / aliveFoe(battle).length)
    if (!unit.rout) dishearten([unit], between(5, 11) * power)
  }
  if (power >= 1.4 || chance(0.45)) tell(bout, 'g', '【炮威】重炮连珠而入，敌阵烟尘中人马自相践踏——阵脚松动，士气大落！')
  disorder(battle, power >= 1.4 ? 35 : 20)
  tell(bout, 'r', `【圣裁】${has(battle, 'hu') ? '神机营万铳齐发' : '新军燧发铳排枪齐放'}，铅子如雨——敌阵烟尘蔽天。`)
}

function misfire(bout: Bout): void {
  for (const unit of ofKind(aliveMe(bout.battle), 'hu', 'xj')) {
    hit(bout, unit, unit.men * between(0.1, 0.22))
    if (!unit.rout) dishearten([unit], between(8, 14))
  }
  tell(bout, 'rd', '【炸膛】铳管炸裂，膛烟回卷——神机阵前自伤！火器虽利，不可尽恃。')
}

/** Best against a crowd; each further volley does less. */
function volleyPower(bout: Bout): number {
  const { battle } = bout
  const foes = aliveFoe(battle)
  const crowded = battle.intent === 'smash' || battle.intent === 'allin'
  let power = 0.87 ** battle.vuse * (battle.foeSpread ? 0.7 : 1)
  battle.vuse++
  if (crowded) {
    power *= 1.75
    counter(bout)
    tell(bout, 'g', '【得机】敌军密集拥来，正入铳口——此之谓自投罗网！')
  }
  if (menOf(aliveMe(battle)) < menOf(foes) / 2) {
    power *= 0.55
    once(bout, 'few', 'p', '【众寡】敌骑漫山蔽野，我火器虽利，寡不覆众——齐射之威，十不存六。')
  }
  if (ofKind(foes, 'baqi', 'mg').length * 2 >= foes.length) {
    power *= 0.65
    once(bout, 'riders', 'rd', '【奔突】敌骑驰突如电，聚散无定——铳口难取准，齐射之威大打折扣。')
  }
  if (battle.vuse === 2) tell(bout, 'p', '【药竭】铳管灼热，火药渐竭——齐射之利，用一回少一回。')
  if (crowded && battle.diff !== 'easy' && !battle.foeSpread) {
    battle.foeSpread = true
    tell(bout, 'rd', '【敌变】敌吃过齐射大亏，骑队散作满天星——再难有聚歼之机。')
  }
  return power
}
function once(bout: Bout, what: 'few' | 'riders', tone: 'p' | 'rd', text: string): void {
  if (bout.battle.told.includes(what)) return
  bout.battle.told.push(what)
  tell(bout, tone, text)
}

// ---- the charge

function charge(bout: Bout): void {
  const { battle } = bout
  battle.cool.charge = has(battle, 'jd') ? 4 : 2
  const riders = ofKind(aliveMe(battle), 'qi', 'jd')
  if (battle.intent === 'feint') {
    bleed(bout, riders, 1, 0.08, 0.16)
    return tell(bout, 'rd', '【中伏】敌之退却是诈！我骑追入，两侧伏兵尽起——铁骑折损甚重！')
  }
  if (battle.intent === 'bomb') return overrunGuns(bout)
  rideDown(bout, riders)
  bleed(bout, riders, 0.3, 0.02, 0.05)
}
/** Each of them may lose a share of its men. */
function bleed(bout: Bout, riders: readonly BattleUnit[], probability: number, least: number, most: number): void {
  for (const unit of riders) if (chance(probability)) hit(bout, unit, unit.men * between(least, most))
}

function overrunGuns(bout: Bout): void {
  const [guns] = ofKind(aliveFoe(bout.battle), 'hj')
  if (!guns) return
  hit(bout, guns, guns.men * between(0.5, 0.9))
  counter(bout)
  tell(bout, 'g', `【得机】我骑直贯敌炮队——${foeUnitName(bout.battle, 'hj')}弃炮而走！`)
}

/** They look for the faintest heart, and break what already wavers. */
function rideDown(bout: Bout, riders: readonly BattleUnit[]): void {
  const { battle } = bout
  const target = extreme(aliveFoe(battle), ({ mor }) => -mor)
  if (!target) return
  const name = foeUnitName(battle, target.t)
  const power = (riders.reduce((sum, { men, t }) => sum + men * TIERS[t].atk, 0) * (battle.gen.charge ?? 1) * between(0.8, 1.3)) / 1000
  if (target.mor < 40) {
    hit(bout, target, power * 34)
    disorder(battle, 30)
    if (target.rout) {
      tell(bout, 'g', `【圣裁】铁骑一冲，${name}弃阵狂奔——敌全线为之动摇！`)
      return dishearten(aliveFoe(battle), 6)
    }
    dishearten([target], between(10, 18))
    tell(bout, 'g', `【圣裁】铁骑择敌之馁，卷甲直贯——${name}阵脚已动，溃乱在即！`)
  } else if (target.mor < 62) {
    hit(bout, target, power * 42)
    tell(bout, 'r', '【圣裁】铁骑自两翼卷出，直冲敌之侧背！')
  } else {
    hit(bout, target, power * 26)
    bleed(bout, riders, 0.35, 0.03, 0.06)
    tell(bout, 'p', '【圣裁】敌阵严整未动，铁骑冲之不入——徒溅血而还。俟其阵脚浮动，再冲不迟。')
  }
}

// ---- the wagon camp

function hold(bout: Bout): void {
  const { battle } = bout
  const streak = ++battle.holdStreak
  bout.takeMul = Math.min(0.85, 0.55 + 0.07 * (streak - 1))
  bout.dealMul *= 0.55
  dishearten(aliveMe(battle), Math.min(4, 1 + streak), 5)
  if (streak === 2) tell(bout, 'p', '【久守】连合固守不出，军中渐有怯色——敌已识破我意，减伤渐薄，士气渐消。')
  if (battle.intent === 'feint') {
    const foes = aliveFoe(battle)
    hearten(foes, 5)
    for (const unit of foes) unit.men = Math.max(unit.men, Math.min(unit.men0, unit.men * 1.03))
    tell(bout, 'rd', '【敌逸】我固守不出，敌得以从容休整——彼士气复振，人马稍补。')
  }
  if (battle.intent !== 'flank') return tell(bout, 'r', '【圣裁】车营环列，长矛如林——全军固守，以待敌毙。')
  bout.dealMul = 1.3
  counter(bout)
  tell(bout, 'g', '【得机】敌骑包抄，正撞上偏厢车阵——矛林铳列，骑不得进，反折锋芒！')
}
