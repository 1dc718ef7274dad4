import { S } from './state'

/** Flags that belong to wars, reforms and answers: the court only asks whether one of them stands. */
export const marked = (...names: string[]): boolean => names.some((name) => (S.flags as Record<string, unknown>)[name])
