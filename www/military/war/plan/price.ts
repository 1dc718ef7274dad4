import { fmtN } from '../../../core/reign/figures'
import { hasTech } from '../../../core/reign/reforms'
import { S } from '../../../core/state'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { _shipPower } from '../../../realm/buildings/arsenal/stock'
import { isFighting } from '../../register/field'
import { armies } from '../expedition'
import { targetOf } from '../targets'
import { musterOf } from './muster'
import { type CampaignPlan, commanderIn, troubled } from './plan'

// What a campaign takes, and why it cannot begin.

export interface Price {
  silver: number
  grain: number
  energy: number
}
/** ghosts are paid like everyone else */
export function priceOf({ strat }: CampaignPlan, men: number): Price {
  return { silver: Math.round(men * (strat === 'fire' ? 12 : 8)), grain: fmtN(men * 2), energy: troubled() ? 10 : 8 }
}

/** Why no further army can be sent against it. */
export function whyNoArmy(target: string): string {
  const out = armies().length
  if (out && S.diff === 'hard') return '已有大军出征在外——板荡之世，饷道艰难，不可两线兴兵。'
  if (out > 1) return '已兴两路之师——饷道俱竭，不可再三。'
  return isFighting(target) ? '此路已有王师在野——军报未还，何烦再遣。' : ''
}

/** The same for the button and for the order. */
export function whyNoLaunch(plan: CampaignPlan, men = musterOf(plan).book): string {
  const { silver, grain } = priceOf(plan, men)
  const { id, official } = commanderIn(plan)
  const leader = official ? freeOfficial(id) : undefined
  if (men < 1) return '随征诸部无可调之兵——请勾选有兵之军。'
  if (official && (!leader || leader.campaign)) return '所择主帅已不在朝——请另择其人。'
  if (plan.strat === 'fire' && !hasTech('hongyi')) return '火器未备。'
  if (S.treasury < silver) return `国库不足${silver}万两，粮饷不继，诸军无法开拔。`
  if (S.grain < grain) return `粮秣不足${grain}万石——大军未动，粮草先行，空仓不可兴师。`
  const ships = _shipPower()
  if (targetOf(plan.tid)?.sea && ships < men * 2)
    return `战船不敷出海——船力 ${ships}，只载得 ${Math.floor(ships * 5) / 10} 万众。请减随征之军，或赴沿海行省【建设】船坞蓄船。`
  return whyNoArmy(plan.tid)
}
