import type { Expedition } from '../www/military/war/expedition'
import { buttons, dismiss, heading, ops, press, reign, tap } from './player'

/** An army in the field of which nothing is known but what a test is about. */
export const campaign = (changes: Partial<Expedition> = {}): Expedition => ({
  ...{ tid: 'liao', strat: 'steady', mode: 'proxy', p: 0.5, men0: 0, men: 0, drawn: {}, formSig: 'bu' },
  ...{ genId: '', genName: '督师', genAbility: 50, intel: 15, grainMult: 1 },
  ...changes,
})

/** The plan of a war; before a great one the court is heard, and left as it was. */
export function planWar(id: string): void {
  ops().warAttack(id)
  if (heading() === '大战之前 · 廷议') press('观望')
}
/** Between two quarters he looks for somebody to fight, and marches as the plan stands. */
export function declareWar({ pick }: typeof import('../www/core/random')): void {
  Object.assign(reign(), { treasury: 900, grain: 500, energy: 100 })
  planWar(pick(ops().WAR_TARGETS.filter(({ nanming }) => !nanming)).id)
  const march = buttons().find((button) => button.textContent!.includes('誓师') && button.getAttribute('aria-disabled') !== 'true')
  if (march) tap(march)
  for (let tries = 0; tries < 20 && heading(); tries++) dismiss()
}
