import type { Outcome } from '../../../core/shell/deed'

/** An outcome whose first words are its line in the chronicle. */
export const noted = (said: string, under = '内帑'): Outcome => ({ said, log: `${under}：${said.split('——')[0]!.slice(0, 24)}` })
