import type { Outcome } from '../../../core/shell/deed'

const LONGEST = 24
/** An outcome whose first sentence is its line in the chronicle, or as many of its clauses as fit there. */
export function noted(said: string, under = '内帑'): Outcome {
  const first = said.split(/——|。/)[0]!
  const fits = first.length > LONGEST ? first.slice(0, LONGEST).replace(/[，：、][^，：、]*$/, '') : first
  return { said, log: `${under}：${fits}` }
}
