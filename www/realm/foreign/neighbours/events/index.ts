import type { Power } from '../powers/table'
import { EAST } from './east'
import type { SiyiEvent } from './event'
import { SOUTH_AND_WEST } from './south-and-west'
import { STEPPE } from './steppe'

export const SIYI_EVENTS: Readonly<Record<Power, readonly SiyiEvent[]>> = { ...EAST, ...STEPPE, ...SOUTH_AND_WEST }
