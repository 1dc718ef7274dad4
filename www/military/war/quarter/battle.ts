import { chance, random } from '../../../core/random'
import { snowFallsAt } from '../../../core/reign/ground'
import { S } from '../../../core/state'
import { hundredths } from '../../register/strength'
import { toll } from '../../register/toll'
import { type Expedition, loseMen, moveOdds } from '../expedition'
import { stageName } from '../stages'

// A battle that the odds decide.

export function fightByOdds(army: Expedition): boolean {
  if (army.shenji) wetPowder(army)
  const { p, camp, streak = 0 } = army
  const odds = p + (camp ? 0.05 : 0) - 0.04 * streak + fog(army)
  return chance(Math.min(0.95, Math.max(0.05, odds)))
}
/** Who knows little of the enemy meets him better or worse than reckoned. */
function fog({ intel }: Expedition): number {
  const width = intel >= 70 ? 0 : intel >= 30 ? 0.03 : 0.09
  return (random() * 2 - 1) * width
}

const WET: Readonly<Record<number, number>> = { 1: 0.3, 4: 0.15 }
/** Firearms are worth less with every battle, and rain or snow spoils the powder. */
function wetPowder(army: Expedition): void {
  const told = army.round!.told!
  if (chance(WET[S.quarter] ?? 0.25)) {
    moveOdds(army, -0.04)
    army.round!.wet = 1
    told.push(`【${WET[S.quarter] && snowFallsAt(stageName(army.tid)) ? '雪' : '雨'}蚀】雨雪浸药，火绳难燃——神机之威大减。`)
  }
  army._huoFade = (army._huoFade ?? 0) + 1
  moveOdds(army, -hundredths(Math.min(0.06, 0.02 * army._huoFade)))
  if (army._huoFade === 2) told.push(`【药竭】铅药渐竭${army.round!.wet ? '' : '、铳管灼热'}——齐射之利用一回少一回，班师整补方复。`)
  if (!chance(0.03)) return
  told.push(`【炸膛】铳炮阵前炸膛，未伤敌先伤己（${toll(loseMen(army, 0.2))}）——火器之险，不可尽恃。`)
}
