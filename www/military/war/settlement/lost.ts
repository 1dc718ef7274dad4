import { type Change, change } from '../../../core/effects'
import { chance, int } from '../../../core/random'
import { placeOf } from '../../../core/reign/battle-names'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { S } from '../../../core/state'
import { die } from '../../../officials/register/death'
import { livingOfficial } from '../../../officials/register/out-of-office'
import { houseOf } from '../../nobles/house'
import { endHouse } from '../../nobles/leaving'
import { _vetDemote, _zhanliAdd, VET_NAME } from '../../register/quality'
import { hundredths } from '../../register/strength'
import { commanderOf, type Expedition } from '../expedition'
import { _zhonglieAdd } from '../martyrs'
import { goTo } from '../quarter/phase'
import { warReturn } from '../return'
import { stageName, stageOf } from '../stages'
import { targetOf } from '../targets'
import { askFate } from './commander'
import { inField, suffer } from './units'
import { foeMet, NOTHING_YET } from './won'

// A battle is lost.

/** By how much of the army is gone since it marched out: from which share on, and what it costs. */
const TIERS: readonly (readonly [from: number, cost: Change])[] = [
  [0, { authority: -3, army: -4 }],
  [0.15, { authority: -6, army: -6, people: -3 }],
  [0.35, { authority: -6, army: -6, people: -3, wenguan: -3, gentry: -3 }],
  [0.6, { authority: -10, army: -10, people: -6, wenguan: -5, gentry: -5 }],
]
const SHOCK = 2
const RUIN = 3
/** fewer are no army any more */
export const REMNANT = 0.5

export function loseStage(army: Expedition, reported?: number): void {
  const round = army.round!
  delete army.saved // its stragglers can be called in after each defeat
  const name = placeOf(stageName(army.tid))
  const title = `${targetOf(army.tid)!.name}·${name}`
  const share = Math.min(0.92, (reported ?? (army.strat === 'rush' ? 0.3 : 0.15)) * (round.risk ?? 1))
  Object.assign(army, { streak: 0, lossStreak: (army.lossStreak ?? 0) + 1, _defeated: 1 })
  countEnemy(army)
  suffer(army, share, false)
  const tier = tierOf(army)
  const cost = change(TIERS[tier]![1])
  const { authority = 0, army: morale = 0, people = 0 } = cost
  round.battle = { ...NOTHING_YET, won: false, stage: stageOf(army.tid), name, loss: share, authority, army: morale, people, tier }
  if (tier >= SHOCK) buryDeputies(army)
  if (tier >= SHOCK && commanderOf(army) && isSurrounded(tier)) round.surrounded = 1
  if (army.men <= REMNANT) return scatter(army, title)
  S.log.push(`${title}：败绩`)
  demoteUnits(army)
  goTo('defeat')
}

function countEnemy(army: Expedition): void {
  const lost = foeMet(army) * (int(4, 10) / 100)
  army.foeDead = hundredths((army.foeDead ?? 0) + lost * 0.6)
  army.foeWound = hundredths((army.foeWound ?? 0) + lost * 0.4)
}
function tierOf({ men, men0 }: Expedition): number {
  const gone = men0 ? 1 - men / men0 : 0
  return men <= REMNANT ? RUIN : TIERS.filter(([from]) => gone >= from).length - 1
}
function isSurrounded(tier: number): boolean {
  if (tier >= RUIN) return true
  const blessed = S.talents.some(({ id }) => id === 'jiangxing')
  return S.diff === 'hard' && chance(blessed ? 0.2 : 0.4)
}

function buryDeputies(army: Expedition): void {
  for (const deputy of (army.fuIds ?? []).flatMap((id) => livingOfficial(id) ?? [])) {
    if (!chance(0.2)) continue
    tellFallen(army, `副将 ${deputy.name} 殁于阵`)
    _zhonglieAdd(deputy, '随征殉国，殁于王事')
    die(deputy, '殉国')
  }
  for (const house of (army.fuNbIds ?? []).flatMap((id) => houseOf(id) ?? [])) {
    if (!chance(0.2)) continue
    endHouse(house, '殉国')
    change({ xungui: -4, authority: 1 })
    tellFallen(army, `${house.house}${house.name} 殁于阵——马革裹尸`)
  }
}
function tellFallen(army: Expedition, line: string): void {
  S.log.push(line)
  army.round?.told?.push(`${line}。`)
}

function demoteUnits(army: Expedition): void {
  const fallen = inField(army).flatMap((unit) => {
    _zhanliAdd(unit, -6)
    return chance(0.45) && _vetDemote(unit) ? [`${unit.name}堕为${VET_NAME[unit.vet!]}`] : []
  })
  if (fallen.length) S.log.push(`败绩堕格：${fallen.join('、')}`)
}

// ---- nobody is left to fight

/** The few who are left come home; the fate of their commander is asked before the court hears of it. */
function scatter(army: Expedition, title: string): void {
  const { genName, genId, tid, round } = army
  const { name, authority, army: morale, people } = round!.battle!
  S.log.push(`${title}：全军覆没`)
  const surrounded = round!.surrounded
  warReturn(true)
  if (surrounded) askFate(genId, tid)
  raise('war-scattered', name, surrounded ? '偏将' : genName, authority, morale, people) // who stayed behind gathers nobody
}
const signed = (label: string, by: number): string => (by ? `${label}${by > 0 ? '+' : ''}${by}` : '')
scenes({
  'war-scattered': (battle: string, commander: string, authority: number, army: number, people: number): Scene => ({
    tag: '军报 · 殁',
    title: `${battle} · 全军覆没`,
    picture: '',
    body: `塘马到时，马是别人的。${battle}一路溃下来，${commander}收拢残卒，不满五千；书办点名，点到第三页便合上了册子，后面的不必念。\n朝堂辍朝三日，棺木铺门前排了队。${[signed('皇威', authority), signed('军心', army), signed('民心', people)].filter(Boolean).join('，')}。`,
    answers: [{ t: '抚恤忠魂，闭门思过', closing: true }],
  }),
})
