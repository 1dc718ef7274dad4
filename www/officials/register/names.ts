import type { OfficialRecord } from './official'

/** His name inside a stored text or a notice. Those may hold a few tags; a name holds only letters. */
export const nameOf = ({ name }: Pick<OfficialRecord, 'name'>): string => name.replace(/</g, '＜')
