import type { OfficialRecord } from './official'

/** His name inside a stored text or a notice. Those may hold a few tags; a name holds only letters. */
export const nameOf = ({ name }: Pick<OfficialRecord, 'name'>): string => name.replace(/</g, '＜')

/** What he is, as it stands in brackets behind his name: it holds none itself. */
export const inOffice = (official: OfficialRecord): string => (official.pos || '在朝').replace(/</g, '＜').replace(/（(.*)）$/, '·$1')

/** The office that he holds, as a sentence names it; nothing for whoever waits for one. */
export const plainOffice = ({ pos }: OfficialRecord): string => pos.replace(/（.*|^(候|考满|逃归).*/, '')
