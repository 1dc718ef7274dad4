import { int } from '../../../core/random'
import type { CourtTopic } from './topic'

/** What may become a topic. Who is in charge of it comes from the office `from`, or from the first one concerned. */
export type Matter = Omit<CourtTopic, 'host' | 'place'> & { place?: string; from?: string }

/** What is found in a corrupt man's house, in ten-thousands. */
export const lootOf = (): number => 3 + int(0, 5)
