import { courtCity } from '../../core/reign/south'
import type { OfficialRecord } from './official'

/** His name inside a stored text or a notice. Those may hold a few tags; a name holds only letters. */
export const nameOf = ({ name }: Pick<OfficialRecord, 'name'>): string => name.replace(/</g, '＜')

/** where whoever waits for a post waits */
export const waiting = (): string => `候任${courtCity()}`
/** His position as it is read: the province around the capital goes by its short name. */
export const positionOf = ({ pos }: Pick<OfficialRecord, 'pos'>): string =>
  (pos ?? '').replace('京师(北直隶)', '北直隶').replace('候任京师', waiting())

/** What he is, as it stands in brackets behind his name: it holds none itself. */
export const inOffice = (official: OfficialRecord): string => (positionOf(official) || '在朝').replace(/</g, '＜').replace(/（(.*)）$/, '·$1')
