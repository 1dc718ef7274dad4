import { offer, ops } from '../../../core/ops'
import { forgetWith, S } from '../../../core/state'
import type { ArmyUnit } from '../../register/army'
import { atHome } from '../../register/strength'
import type { Expedition } from '../expedition'

// The campaign that is being planned. It is never saved: only an army in the field is.

export type Strategy = Expedition['strat']
export const WAR_STRATS: Readonly<Record<Strategy, { name: string; hint: string; dp: number }>> = {
  steady: { name: '稳扎稳打', hint: '胜率-5%，纵败不至大溃', dp: -0.05 },
  rush: { name: '长驱急袭', hint: '胜率+10%，一败则全军糜烂', dp: 0.1 },
  fire: { name: '火器压阵', hint: '胜率+8%，耗银+五成（须新政·红衣大炮）', dp: 0.08 },
}

/** An official, or somebody from the ranks. */
export interface Candidate {
  id: string
  name: string
  ability: number
  official: boolean
  /** his party */
  faction?: string
  /** a minister who keeps his seat at court */
  jiaxian?: boolean
}
/** An official, or `nb_` and a noble house. */
export interface Deputy {
  id: string
  name: string
  ability: number
  /** as far as the emperor knows */
  shown: string
}

export interface CampaignPlan {
  tid: string
  /** in ten thousands, as its units count them */
  men: number
  gens: readonly Candidate[]
  /** which of them leads */
  gi: number
  strat: Strategy
  mode: Expedition['mode']
  /** the battle that comes */
  stage: string
  /** the enemy's strength in it; how many he leads, and how many he seems to */
  ep: number
  foe: number
  seems: number
  /** what the secret police could see when the plan was opened */
  intel: number
  /** `false` leaves a unit at home */
  pick: Record<string, boolean>
  fuPool: readonly Deputy[]
  /** two deputy generals, then two adjutants */
  fuIds: string[]
}

export const planned = (): CampaignPlan | undefined => ops._war
export function beginPlan(plan: CampaignPlan | undefined): void {
  offer({ _war: plan })
}
forgetWith(() => beginPlan(undefined))

export const commanderIn = ({ gens, gi }: CampaignPlan): Candidate => gens[gi] ?? gens[0]!

/** Whoever can march; a thousand of each stay as a watch. */
export const ready = atHome
export const pickedIn = ({ pick }: CampaignPlan): ArmyUnit[] => ready().filter(({ id }) => pick[id] !== false)
export const WATCH = 0.1

export const troubled = (): boolean => (S.guoben ?? 80) < 20

declare module '../../../core/ops' {
  interface Ops {
    _war?: CampaignPlan
  }
}
