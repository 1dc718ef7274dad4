import { CAMPAIGNS, REMNANT } from './campaigns'
import { PUNISH_WARS, PUNITIVE } from './punitive'
import type { WarTarget } from './target'

export { PUNISH_WARS }

/** Every war there is, in the order in which they are shown. */
export const WAR_TARGETS: readonly WarTarget[] = [...CAMPAIGNS, ...PUNITIVE, REMNANT]

const byId = new Map(WAR_TARGETS.map((target) => [target.id, target]))
export const targetOf = (id: string): WarTarget | undefined => byId.get(id)
