import type { QuarterNumber, QuarterStamp } from '../../core/calendar'
import { flagsHold, holds } from '../../core/saves/check'
import { list, mark, number, oneOf, record, register, text } from '../../core/saves/shapes'
import { S } from '../../core/state'

// The hereditary houses of dukes, marquises and earls. They hold no rank and stand outside the register of officials; a few heads
// of houses stand there too, with a record of their own.

export interface NobleHouse {
  id: string
  /** its title: 英国公 */
  house: string
  /** who bears it now */
  name: string
  /** his own record, if he stands among the officials too; an heir does not */
  oid?: string
  /** the surname of the heirs, where the table knows none */
  sn?: string
  loy: number
  /** fit for war, fit for business; seeding fills in what is missing */
  mil: number
  adm: number
  /** the province that he holds, or the new land that is his fief */
  post?: string | null
  chai?: Errand | null
  /** away with an army as its deputy */
  campaign?: boolean | 1 | null
  /** what he had earned as an official before his house was founded */
  merit?: number
  power?: number
  /** gone for good: the next look strikes the house off */
  dead?: boolean | 1
  deathCause?: string
  /** married to a lady of the imperial clan */
  _pei?: 1
  _once?: Record<string, 1>
}
/** with an army as its monitor; abroad until a quarter; over the grain transport */
export interface Errand {
  k: 'jun' | 'shi' | 'cao'
  army?: string
  q?: QuarterNumber
}
/** with an army: of the officials, or of the noble houses */
export interface Monitor {
  k?: 'eu' | 'nb'
  id: string
}
export interface Defender {
  id: string
  name?: string
  ability?: number
}
const ERRAND_NAMES: Readonly<Record<string, string>> = { jun: '监军', shi: '奉使', cao: '督漕' }
export const errandName = ({ k }: Errand, other = '差遣'): string => ERRAND_NAMES[k] ?? other

export const houses = (): NobleHouse[] => (S.nobles ?? []).filter(({ dead }) => !dead)
export const houseOf = (id: string | undefined): NobleHouse | undefined => houses().find((house) => house.id === id)
export const headOf = ({ house, name }: Pick<NobleHouse, 'house' | 'name'>): string => house + name
export const posted = (): NobleHouse[] => houses().filter(({ post }) => post)
/** He may have got the command as an official. */
export const commandsCapital = ({ id, oid }: Pick<NobleHouse, 'id' | 'oid'>): boolean =>
  S.flags.jingNoble === id || (!!oid && S.officials.some((official) => official.id === oid && official.jingShuai))

/** … or have marched as one. */
export const isAfield = ({ campaign, oid }: Pick<NobleHouse, 'campaign' | 'oid'>): boolean =>
  !!campaign || (!!oid && S.officials.some((official) => official.id === oid && official.campaign))

/** He watches an army from its camp, and is there. */
export const isInCamp = ({ id }: Pick<NobleHouse, 'id'>): boolean =>
  Object.values(S.armyMonitors ?? {}).some((monitor) => monitor.k === 'nb' && monitor.id === id)

export const isHead = (official: string): boolean => houses().some(({ oid }) => oid === official)

/** True as long as this was never given to him. */
export const firstTime = ({ _once }: Pick<NobleHouse, '_once'>, what: string): boolean => !_once?.[what]

holds({
  nobles: list(
    record<NobleHouse>(
      { id: '', house: '', name: '', loy: 50 },
      {
        oid: text,
        sn: text,
        mil: number,
        adm: number,
        post: text,
        chai: record<Errand>({ k: 'jun' }, { k: oneOf('jun', 'shi', 'cao'), army: text, q: number }),
        campaign: mark,
        merit: number,
        power: number,
        dead: mark,
        deathCause: text,
        _once: register(number),
      },
    ),
  ),
})
holds({
  fuPosts: register(text),
  qinjunPosts: register(text),
  armyMonitors: register(record<Monitor>({ id: '' }, { k: oneOf('eu', 'nb') })),
  zhenshou: register(record<Defender>({ id: '' }, { name: text, ability: number })),
})
flagsHold({ jingNoble: text, _nbYan: register(number) })

declare module '../../core/state' {
  interface GameState {
    /** the five commissions: an official stands there as `of_` and his id, a noble house as its own */
    fuPosts?: Record<string, string>
    /** the palace guards, by official */
    qinjunPosts?: Record<string, string>
    /** by army */
    armyMonitors?: Record<string, Monitor>
    /** the eunuchs in the inner provinces */
    zhenshou?: Record<string, Defender>
    /** none until somebody first looks for them */
    nobles?: NobleHouse[]
  }
  interface Flags {
    /** he never comes back, whichever court seeds its houses next */
    [gone: `_nbDead_${string}`]: 1
    qianDead: 1
    /** when each house was last feasted */
    _nbYan: Record<string, QuarterStamp>
  }
}
declare module '../../realm/provinces/province' {
  interface DominionRecord {
    /** who holds it as hereditary land */
    fief?: { type: 'noble' | 'prince'; id: string; name: string; persona?: '贤' | '暴' | '威' | '庸'; warned?: QuarterNumber } | null
  }
}
