import { whyNot, whyOverdrawn } from '../../core/shell/decision'
import { S } from '../../core/state'
import { dominantFac } from '../../officials/offices/parties'
import { courtEnergyPlan, type Mode } from './energy'
import type { CourtAnswer } from './row'

// Why an answer cannot be given now: it is told before anything else is done.

const TOO_TIRED = {
  piaoyi: (cost: number) => `精力不济（票拟须 ${cost}）——可留中，或退朝歇息后再议。`,
  kouyu: (cost: number) => `精力不济（口谕亦须 ${cost}）——可留中，或退朝歇息后再议。`,
  own: (cost: number) => `精力不济（亲裁须 ${cost}）——可改交内阁票拟，或留中退朝。强撑批红，恐折天寿。`,
}

export function whyNotAnswer(answer: CourtAnswer, how: Mode | 'kouyu'): string {
  const { dis, effect } = answer
  const refused = (typeof dis === 'function' ? dis(S) || whyOverdrawn(effect) : whyNot({ dis, effect })) || whyNoGrain(effect)
  const { cost } = courtEnergyPlan(how === 'own' ? 'own' : 'piaoyi', effect)
  return refused || (S.energy < cost ? TOO_TIRED[how](cost) : '')
}

/** Silver can be owed, grain must lie in the store. */
const whyNoGrain = ({ grain = 0 }: NonNullable<CourtAnswer['effect']> = {}): string => (-grain > S.grain ? `漕粮不足 ${-grain} 万石。` : '')

const QINGYI = '清议汹汹，台谏交章——东林势大，此议不得行。先赴【党争局】调平衡。'
/** Where one party of scholars rules the court, nothing that fills the treasury or hurts the gentry gets through. */
export function opinionLock(): (answer: CourtAnswer) => string {
  const locked = dominantFac() === '东林'
  return ({ effect }) => (locked && ((effect?.treasury ?? 0) >= 3 || (effect?.gentry ?? 0) <= -3) ? QINGYI : '')
}
