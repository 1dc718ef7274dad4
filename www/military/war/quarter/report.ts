import { stampNow } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { clamp } from '../../../core/keepers'
import { ops } from '../../../core/ops'
import { tip } from '../../../core/shell/notice'
import { raise } from '../../../core/shell/scene'
import { S } from '../../../core/state'
import { leadsInPerson, openBattleEmbed } from '../bridge/campaign'
import { askAftermath } from '../conquest/aftermath'
import { bringHome, commandLost, type Expedition, replaceCommander } from '../expedition'
import { warReturn } from '../return'
import { settleBattle } from '../settlement/battle'
import { askFate } from '../settlement/commander'
import { REMNANT } from '../settlement/lost'
import { _warFinished } from '../stages'
import { targetOf } from '../targets'
import { warSurrender } from '../windows'
import { newsFrom } from '../windows/news'
import { fightByOdds } from './battle'
import { payCosts } from './costs'
import { bearsAsking } from './fortress'
import { goTo, type Order, order, type Phase } from './phase'
import { comesNearer } from './progress'

// The quarter of the army that reports first, one step at a time: the season's flow asks again until it is done.

export function warReport(): void {
  const army = S.expedition
  if (!army) return
  if (!targetOf(army.tid)) return goHomeUnknown(army)
  if (army.round?.at !== stampNow()) {
    army.round = { at: stampNow(), phase: _warFinished(army.tid) ? 'aftermath' : 'costs' }
    army.seasons = (army.seasons ?? 0) + 1
  }
  if (commandLost(army) && !replaceCommander(army)) return
  STEPS[army.round.phase](army)
}
function goHomeUnknown(army: Expedition): void {
  bringHome(army)
  clamp()
  tip('旧档战事无籍可考——大军星夜班师还朝，兵符入库。', 4200)
}

/** Hunger, desertion and dear victories have left too few to fight. */
function goHomeSpent({ genName }: Expedition): void {
  warReturn(true)
  newsFrom('残师还朝', `${genName}帐下所余不足五千，已不成军——敛兵还朝，已克之地仍为我守。`)
}

/** Its window, or what closing it would mean. */
const ask = (window: string, otherwise: () => void) => (): void => void (raise(window) || otherwise())
const camp = (): void => endQuarter()

/** Whatever must not happen twice moves the army on before it begins: should it fail, nobody pays or fights again. */
const STEPS: Readonly<Record<Phase, (army: Expedition) => void>> = {
  costs(army) {
    goTo(bearsAsking(army) ? 'fortress' : 'battle')
    payCosts(army)
    if (army.men <= REMNANT) goHomeSpent(army)
  },
  fortress: ask('war-fortress', () => goTo('battle')),
  battle(army) {
    if (leadsInPerson(army)) return openBattleEmbed(army)
    goTo('order')
    settleBattle(army, comesNearer(army, fightByOdds(army)))
  },
  victory: ask('war-victory', () => order('camp')),
  loot: ask('war-loot', () => goTo('order')),
  defeat: ask('war-defeat', camp),
  order: carryOut,
  surrender: ask('war-surrender', () => warReturn(true)),
  final: ask('war-final', () => goTo('family')),
  family: (army) => void ((HOUSEHOLDS.includes(army.tid) && raise('war-family')) || goTo('aftermath')),
  aftermath({ tid }) {
    warReturn(true)
    if (tid === 'jianzhou') ops.askJianzhou()
    else askAftermath(tid)
  },
  done: () => undefined,
}
/** wars that end in the enemy's palace */
const HOUSEHOLDS = ['liao', 'jianzhou', 'beifa']

/** A surrounded commander's fate comes first. If nobody can take his place, the army is home by then. */
function carryOut(army: Expedition): void {
  const round = army.round!
  if (round.surrounded) {
    delete round.surrounded
    if (askFate(army.genId, army.tid)) return
  }
  ORDERS[round.order ?? 'camp'](army)
}
const ORDERS: Readonly<Record<Order, (army: Expedition) => void>> = {
  camp,
  again({ round }) {
    change({ treasury: -(round!.cost ?? 0) }, 'debt')
    S.expedition!.round = { at: round!.at, phase: 'costs' }
  },
  home({ tid }) {
    warReturn()
    if (tid === 'jianzhou') ops.askJianzhou() // its people may have submitted
  },
  surrender() {
    warSurrender()
    goTo('surrender')
  },
}

/** The army rests: it fights better next time, and may pursue again. */
function endQuarter(): void {
  const army = S.expedition
  if (!army) return
  army.camp = 1
  delete army.chain
  goTo('done')
  tip('王师就地休整，深沟高垒——来季再战，士气稍复。')
  clamp()
  ops.save?.()
}
