import { bump, clamp } from '../../core/keepers'
import { offer, ops } from '../../core/ops'
import { fmtN, thousandths } from '../../core/reign/figures'
import { tip } from '../../core/shell/notice'
import { closeModal } from '../../core/shell/windows'
import { gain, loss, S } from '../../core/state'
import type { OfficialRecord } from '../../officials/register/official'
import { freeOfficial } from '../../officials/register/out-of-office'
import { dlgSendoffLine } from '../../officials/voices/speaking'
import { animateTroop } from '../../realm/foreign/token'
import { KINDS } from '../armies/pay/needs'
import { houseOf } from '../nobles/house'
import { drawOut } from '../register/field'
import { addArms } from '../register/moving'
import { _ghostOf } from '../register/quality'
import { _forceBookMen } from '../register/strength'
import { type Expedition, loseMen } from './expedition'
import { followStance } from './plan/debate'
import { punitiveWar } from './plan/muster'
import { type Expected, expectedOf, forceOf } from './plan/odds'
import { type CampaignPlan, commanderIn, planned } from './plan/plan'
import { priceOf, whyNoLaunch } from './plan/price'
import { setStage, stageOf } from './stages'
import { targetOf } from './targets'
import { _warGrainMult, THE_NORTH, WAR_AT } from './targets/supply'

// The plan becomes an army in the field. All is reckoned first; only then do men, silver and grain leave their places.

export function warLaunch(): void {
  const plan = planned()
  const target = plan && targetOf(plan.tid)
  if (!target) return
  const why = whyNoLaunch(plan)
  if (why) return tip(why, 4200)
  const expected = expectedOf(plan)
  const army = armyOf(plan, expected)
  takeField(army, expected)
  pay(plan, expected)
  army.supplyBias = followStance(plan.tid)
  setStage(plan.tid, stageOf(plan.tid))
  S.log.push(`遣${army.genName}督师${fmtN(army.men0)}万：${target.name}·${plan.stage}`)
  bump('war')
  closeModal()
  clamp()
  ops.save?.()
  ops.showMain?.()
  ops.showWar('armies')
  tell(army, expected.perished, target.foe)
  animateTroop(ops.seatProvince(), WAR_AT[plan.tid] ?? THE_NORTH)
}

// ---- reckoned

function armyOf(plan: CampaignPlan, expected: Expected): Expedition {
  const { tid, strat, mode, gi, intel, fuIds } = plan
  const { p, formSig, eq, fuBoost, book, ghosts, perished } = expected
  const { id, name, ability, official } = commanderIn(plan)
  const officials = fuIds.filter((deputy) => deputy !== id && isReady(freeOfficial(deputy)))
  const nobles = fuIds.flatMap((deputy) => (deputy.startsWith('nb_') && houseOf(deputy.slice(3))?.id) || [])
  const marched = book - ghosts
  const war = punitiveWar(tid)
  return {
    ...{ tid, strat, mode, p, formSig, intel, gi, fuBoost },
    ...{ men0: 0, men: 0, drawn: {} },
    ...{ genId: id, genName: name, genAbility: ability, official },
    ...(mode === 'dushi' && { dushi: 1 }),
    ...(officials.length > 0 && { fuIds: officials }),
    ...(nobles.length > 0 && { fuNbIds: nobles }),
    grainMult: _warGrainMult(tid),
    eqSat: eq.sat,
    eqWeak: weakest(eq),
    minfu: fmtN(marched * 0.3),
    ...((war?.e ?? 0) >= 10 && { minfuDecay: 0.85 }),
    ...guns(tid, expected),
    ...(ghosts > 0 && {
      ghostNote: `阵前吹角点兵——册载 ${fmtN(book)} 万，实到 ${fmtN(marched)} 万（空饷虚冒 ${Math.round((100 * ghosts) / book)}%）！将校面如土色。`,
    }),
    ...(perished > 0 && { terrNote: war!.terrNote }),
  }
}
const isReady = (official: OfficialRecord | undefined): boolean => !!official && !official.campaign
function weakest({ need, have }: Expected['eq']): Expedition['eqWeak'] {
  const short = KINDS.filter((kind) => need[kind] > 0).map((k) => ({ k, r: Math.round((100 * have[k]) / need[k]) / 100 }))
  return short.filter(({ r }) => r < 0.99).reduce<Expedition['eqWeak']>((worst, item) => (worst && worst.r <= item.r ? worst : item), null)
}
/** Walls without guns cost men; foot with enough of the arsenal's firearms fights as gunmen. */
function guns(tid: string, { units, book, eq }: Expected): Pick<Expedition, '_siegeNoPao' | 'shenji'> {
  const { all, bu, pao, _huo } = forceOf(units)
  const left = S.arms.huo - eq.need.huo / 2
  return {
    ...(targetOf(tid)?.terr === 'siege' && (pao + _huo) / all < 0.1 && { _siegeNoPao: 1 }),
    ...(bu / all >= 0.4 && left >= (0.4 * bu * book) / all && { shenji: 1 }),
  }
}

// ---- done

function takeField(army: Expedition, { units, book, ghosts, perished }: Expected): void {
  if (S.expedition) S.expedition2 = army
  else S.expedition = army
  drawOut(units, book, army.drawn)
  if (ghosts) {
    const share = new Map(units.map((unit) => [unit.id, _ghostOf(unit)]))
    loseMen(army, ghosts, (id) => share.get(id) ?? 0)
    // whoever has been counted is no ghost when he comes home: at most those who stayed hide some
    for (const unit of units) unit.ghost = thousandths(_ghostOf(unit) * Math.min(0.5, unit.men / _forceBookMen(unit)))
  } else loseMen(army, 0)
  army.men0 = army.men
  if (perished) loseMen(army, perished)
  const { genId, official, fuIds = [], fuNbIds = [] } = army
  for (const id of official ? [genId, ...fuIds] : fuIds) freeOfficial(id)!.campaign = 1
  for (const id of fuNbIds) houseOf(id)!.campaign = 1
}

function pay(plan: CampaignPlan, { book, eq }: Expected): void {
  const { silver, grain, energy } = priceOf(plan, book)
  ops.spendEnergy(energy, '誓师')
  S.treasury -= silver
  S.grain -= grain
  addArms(S.arms, { jia: -eq.need.jia / 2, huo: -eq.need.huo / 2, ma: -eq.need.ma / 2 })
  loss(S, 'intel', plan.intel >= 70 ? 1 : 2)
  const home = S.provinces[ops.seatProvince()]
  if (home) gain(home, 'unrest', Math.min(6, Math.round(book / 4))) // its men carry the grain
}

const WORDS: Readonly<Partial<Record<Expedition['mode'], (name: string) => string>>> = {
  battle: (name) => `来季大军抵阵，由你代${name}临阵调遣。`,
  dushi: () => '赐尚方宝剑，假便宜行事——督师相机进取，军报季至；军务册可随时召回。',
}
function tell({ genId, genName, official, men0, mode, ghostNote, terrNote }: Expedition, perished: number, foe: string): void {
  const line = official ? dlgSendoffLine(freeOfficial(genId)) : ''
  const farewell = line && `【饯行】${genName}叩别丹墀：「${line}」——`
  const ghosts = ghostNote ? `<br>${ghostNote}<br>` : ''
  const way = terrNote ? `师入${foe}之境——${terrNote}，未至敌庭已折 ${perished} 万。` : ''
  const words = WORDS[mode]?.(genName) ?? '军报约在来季。'
  tip(
    `${farewell}${genName}拜将誓师，督${fmtN(men0)}万之众出征——旌旗蔽野，鼓角动天。${ghosts}${way}${words}厂卫耳目随军探报。`,
    farewell || ghosts ? 6800 : 4200,
  )
}

const operations = { warLaunch }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
