import { change } from '../../../core/effects'
import { between, chance } from '../../../core/random'
import { S } from '../../../core/state'
import { _meritGen, warMeritStageN } from '../../../officials/honours/campaign-merit'
import { fuWarStageFlip } from '../../../realm/foreign/captures'
import { daunt } from '../../raids/later-jin'
import { weaken } from '../../register/enemy'
import { _vetPromote, _zhanliAdd, VET_NAME } from '../../register/quality'
import { hundredths } from '../../register/strength'
import { bookVictory } from '../../register/victory'
import { foeMen } from '../bridge/enemies'
import { type Expedition, loseMen } from '../expedition'
import { winWar } from '../final/victory'
import { type Battle, goTo } from '../quarter/phase'
import { takeSpoils } from '../quarter/progress'
import { setStage, stageName, stageOf } from '../stages'
import { targetOf } from '../targets'
import { captiveOf } from './captives'
import { warLootStage } from './loot'
import { inField, suffer } from './units'

// A stage of a war is won.

/** `foeLoss` is the share that the battle page reports. */
export function winStage(army: Expedition, share = 0.05, foeLoss?: number): void {
  const target = targetOf(army.tid)!
  const stage = stageOf(army.tid)
  const foe = foeMet(army)
  const name = stageName(army.tid)
  Object.assign(army, { camp: 0, streak: (army.streak ?? 0) + 1, lossStreak: 0 })
  setStage(army.tid, stage + 1)
  bookVictory(army.official && army.mode !== 'battle' ? army.genId : '')
  _meritGen(warMeritStageN(target), `${name}告捷`)
  promoteUnits(army, `${target.name}·${name}`)
  const turned = fuWarStageFlip(army.tid, stage)
  const battle: Battle = { ...NOTHING_YET, won: 1, stage, name, loss: share, turned: turned.join('、'), ...countFoe(army, foe, foeLoss) }
  army.round!.battle = battle
  suffer(army, share, true)
  takeSpoils(army)
  Object.assign(battle, rejoice(stage + 1))
  if (army.tid === 'liao') weakenJin(army, foeLoss, stage + 1 < target.stages.length && name)
  if (stage + 1 >= target.stages.length) return winWar(army, target)
  S.log.push(`${target.name}·${name}：大捷`)
  battle.captured = captiveOf(target)
  battle.loot = warLootStage(target, stage + 1)
  change({ treasury: battle.loot })
  if (army.dushi) S.log.push(`${target.name}·${name}缴获 ${battle.loot} 万入库`)
  army.round!.told!.push(`${name}军前缴获，按常例入库 ${battle.loot} 万两。`)
  goTo('victory')
}
export const NOTHING_YET = { authority: 0, army: 0, people: 0, tier: 0, loot: 0, foe: 0, dead: 0, wound: 0, cap: 0 }

/** Those who fought rise, and remember. */
function promoteUnits(army: Expedition, battle: string): void {
  const risen = inField(army).flatMap((unit) => {
    _zhanliAdd(unit, 10)
    return chance(0.55) && _vetPromote(unit) ? [`${unit.name}晋${VET_NAME[unit.vet!]}${unit.vet! >= 2 ? `·${TITLES[unit.kind] ?? '锐卒'}` : ''}`] : []
  })
  if (risen.length) S.log.push(`${battle} 诸军累功晋格：${risen.join('、')}`)
}
const TITLES: Readonly<Record<string, string>> = { qi: '铁骑', pao: '神机', shenji: '神机', bu: '虎步', shui: '楼船' }

/** Whom the army has before it, until the war's next stage begins. */
export const foeMet = ({ tid, mode, round }: Expedition): number => foeMen(targetOf(tid)!, mode === 'battle' && !!round?.fought)

/** The enemy's losses enter the campaign's ledger. Without a battle page he loses a third and more. */
function countFoe(army: Expedition, foe: number, reported?: number): Pick<Battle, 'foe' | 'dead' | 'wound' | 'cap'> {
  const lost = foe * (reported === undefined ? between(0.32, 0.45) : Math.min(0.9, Math.max(0.08, reported)))
  const fell = { dead: hundredths(lost * 0.5), wound: hundredths(lost * 0.42), cap: hundredths(lost * 0.08) }
  army.foeDead = hundredths((army.foeDead ?? 0) + fell.dead)
  army.foeWound = hundredths((army.foeWound ?? 0) + fell.wound)
  army.foeCap = hundredths((army.foeCap ?? 0) + fell.cap)
  return { foe, ...fell }
}

/** The further a war has come the more it moves the court, until nothing can be added. */
function rejoice(won: number): Pick<Battle, 'authority' | 'army'> {
  const room = (now: number, most: number, gained: number): number => Math.max(0, Math.min(most - now, gained))
  const gained = { authority: room(S.authority, 85, Math.min(10, 3 + won)), army: room(S.army, 88, Math.min(8, 2 + won)) }
  change({ ...gained, xungui: 2 })
  daunt(0.03)
  return gained
}

/** The Later Jin bleed; their riders take a part of the baggage train in return. */
function weakenJin(army: Expedition, foeLoss: number | undefined, raided: string | false): void {
  const { qing } = S.forces
  weaken(qing, qing.men * (foeLoss === undefined ? 0.22 : Math.min(0.9, foeLoss) * 0.6), 1)
  if (!raided) return
  const lost = loseMen(army, army.men * 0.06)
  army.round!.told!.push(`八旗游骑劫我粮道，随征折损 ${lost} 万。`)
  S.log.push(`八旗游骑劫我粮道——${raided}之后，随征折损 ${lost} 万`)
}
