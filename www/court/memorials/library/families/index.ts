import type { Family } from '../family'
import { ARMY } from './army'
import { LAW } from './law'
import { LIVELIHOOD } from './livelihood'
import { OFFICIALS } from './officials'
import { REVENUE } from './revenue'
import { RITES } from './rites'

export const FAMILIES: readonly Family[] = [...OFFICIALS, ...REVENUE, ...ARMY, ...LAW, ...RITES, ...LIVELIHOOD]
