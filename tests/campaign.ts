import type { Expedition } from '../www/military/war/expedition'

/** An army in the field of which nothing is known but what a test is about. */
export const campaign = (changes: Partial<Expedition> = {}): Expedition => ({
  ...{ tid: 'liao', strat: 'steady', mode: 'proxy', p: 0.5, men0: 0, men: 0, drawn: {}, formSig: 'bu' },
  ...{ genId: '', genName: '督师', genAbility: 50, intel: 15, grainMult: 1 },
  ...changes,
})
