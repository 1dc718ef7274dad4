import { call, later, ops } from '../../../core/ops'
import { gain, loss, S } from '../../../core/state'
import { toll } from '../../register/toll'
import { type Expedition, loseMen } from '../expedition'
import { order } from '../quarter/phase'
import { settleBattle } from '../settlement/battle'
import { countOwn } from '../settlement/units'
import { stageName, stageOf } from '../stages'
import { targetOf } from '../targets'
import { calledNow, isAgainstRebels } from '../targets/enemies'
import { newsFrom } from '../windows/news'
import { battleFoeStr } from './enemies'
import { type BattleOfMine, type End, openBattleEmbedRaw } from './screen'
import { battleMyStr } from './troops'

// The emperor fights a stage of a war himself. A battle under way is not kept: after a restart the odds decide it.

export const leadsInPerson = ({ mode, round }: Expedition): boolean => mode === 'battle' && !round?.fought

export function openBattleEmbed(army: Expedition): void {
  const target = targetOf(army.tid)!
  const { gi = 0, genName: gname, genAbility: ab } = army
  const eq = army.round!.hungry ? 0 : army.eqSat // nobody fights well on an empty stomach, however he is armed
  const sea = !!target.sea
  army.round!.fought = 1
  ops.save?.()
  const sides = { my: battleMyStr(army, sea), foe: battleFoeStr(target, stageOf(army.tid)) }
  const battle: BattleOfMine = {
    sea,
    gi,
    gname,
    bn: stageName(army.tid),
    fn: calledNow(target),
    ...sides,
    ff: isAgainstRebels(army.tid) ? 'rebel_kou' : army.tid,
    eq,
    ab,
  }
  openBattleEmbedRaw(battle, call('bookCampaignBattle'))
}

function bookCampaignBattle(how: End = 'retreat', myLoss = 0, foeLoss?: number, failed?: boolean, wet?: boolean): void {
  const army = S.expedition
  if (army?.round?.phase !== 'battle') return
  if (wet) army.round.wet = 1
  if (failed) return reportInstead(army, '军前塘报', '战阵未能展开——此役改以军报推演，塘马驰奏，不再误戎机。')
  if (how === 'draw' || how === 'retreat') {
    const lost = loseMen(army, (army.men * myLoss) / 100)
    countOwn(army, lost, 0.6)
    return drawOff(army, how, lost)
  }
  const won = how === 'win' || how === 'foeRetreat'
  const share = Math.min(92, Math.max(1, myLoss)) / 100
  if (won) weigh(army, share, foeLoss)
  if (targetOf(army.tid)?.sea) army.round.told?.push(won ? ASHORE : DROWNED)
  settleBattle(army, won, share, foeLoss === undefined ? undefined : foeLoss / 100)
}

/** The ships carry few of those who march: what the battle page counts is less than the army has lost. */
const ASHORE = '舟师既胜，诸军登岸拔城——折损并计于此。'
const DROWNED = '舟师既败，运船随没——折损并计于此。'

/** From now on the odds decide. */
function reportInstead(army: Expedition, title: string, why: string): void {
  army.mode = 'auto'
  order('camp')
  newsFrom(title, why)
}
function drawOff(army: Expedition, how: 'draw' | 'retreat', lost: number): void {
  const cost = lost ? `我军${toll(lost)}。` : ''
  army.quitStreak = (army.quitStreak ?? 0) + 1
  if (army.quitStreak >= 2) {
    delete army.quitStreak
    return reportInstead(army, '相持未决', `两番相持未决，军议以为宜以塘报推演速决——此役改行军报推演，不再驻跸战阵。${cost}`)
  }
  order('camp')
  if (how === 'draw') newsFrom('相持未决', `两军相持竟日，不分胜负，各自收兵——来季再鼓。${cost}（再相持一次，此役将改行军报推演）`)
  else newsFrom('鸣金收兵', `鸣金收兵，全军且战且退，保全实力——来季再举。${cost}（再收兵一次，此役将改行军报推演）`)
}

/** A dear victory tires the army, a cheap one arms it. */
function weigh({ round }: Expedition, share: number, foeLoss = 0): void {
  if (share >= 0.35) {
    loss(S, 'army', 2)
    round?.told?.push('惨胜：精锐折损过重——下季再征，边军锐气不足（军心-2）。')
  } else if (share <= 0.12 && foeLoss >= 40) {
    gain(S.arms, 'huo', 0.4, Number.POSITIVE_INFINITY)
    round?.told?.push('小胜全师：俘获器械入武库。')
  }
}

const kept = { bookCampaignBattle }
later(kept)
type Kept = typeof kept
declare module '../../../core/ops' {
  interface Ops extends Kept {}
}
