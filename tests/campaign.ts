import type { Expedition } from '../www/military/war/expedition'
import { buttons, dismiss, heading, ops, reign, tap } from './player'

/** An army in the field of which nothing is known but what a test is about. */
export const campaign = (changes: Partial<Expedition> = {}): Expedition => ({
  ...{ tid: 'liao', strat: 'steady', mode: 'proxy', p: 0.5, men0: 0, men: 0, drawn: {}, formSig: 'bu' },
  ...{ genId: '', genName: '督师', genAbility: 50, intel: 15, grainMult: 1 },
  ...changes,
})

/** Between two quarters he looks for somebody to fight, and marches as the plan stands. */
export function declareWar({ pick }: typeof import('../www/core/random')): void {
  Object.assign(reign(), { treasury: 900, grain: 500, energy: 100 })
  ops().warAttack(pick(ops().WAR_TARGETS.filter(({ nanming }) => !nanming)).id)
  const march = buttons().find((button) => button.textContent!.includes('誓师') && button.getAttribute('aria-disabled') !== 'true')
  if (march) tap(march)
  for (let tries = 0; tries < 20 && heading(); tries++) dismiss()
}
