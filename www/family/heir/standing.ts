import { type Change, change, FX_LABEL } from '../../core/effects'
import { flagsHold } from '../../core/saves/check'
import { mark, number, text } from '../../core/saves/shapes'
import type { Speaker } from '../../core/shell/decision'
import { gain, loss, S } from '../../core/state'
import { partyOf } from '../../officials/offices/parties'
import { isFree } from '../../officials/register/out-of-office'
import { princePortraitSrc } from '../children/house'
import type { ClanPrinceRecord, PrinceRecord } from '../person'

// What a prince is worth in the eyes of others, and what moves it.

const QUALITIES = {
  prestige: { name: '人望', begins: 30, least: 5, most: 99 },
  martial: { name: '武功', begins: 40, least: 0, most: 99 },
  bond: { name: '亲子之谊', begins: 50, least: 0, most: 100 },
  eunuchClose: { name: '昵近', begins: 40, least: 5, most: 95 },
  health: { name: '康健', begins: 75, least: 8, most: 100 },
} as const
type Quality = keyof typeof QUALITIES
export type Moves = { readonly [Q in Quality]?: number }

export const qualityOf = (prince: PrinceRecord, quality: Quality): number => prince[quality] ?? QUALITIES[quality].begins
export const prestigeOf = (prince: PrinceRecord): number => qualityOf(prince, 'prestige')

export function move(prince: PrinceRecord, moves: Moves): void {
  for (const [name, by] of Object.entries(moves)) {
    const quality = name as Quality
    const { least, most } = QUALITIES[quality]
    prince[quality] = qualityOf(prince, quality)
    if (by > 0) gain(prince, quality, by, most)
    else loss(prince, quality, by, least)
  }
}

/** What an order changes in the realm and in the prince himself. */
export interface Outcomes {
  realm: Change
  own: Moves
}
export function bring(prince: PrinceRecord, { realm, own }: Outcomes): void {
  change(realm)
  move(prince, own)
}
/** 文官+6、人望+5 · 勋贵-2 */
export function told({ realm, own }: Outcomes): string {
  const all = [
    ...Object.entries(realm).map(([measure, by]) => [FX_LABEL[measure as keyof typeof FX_LABEL][0], by] as const),
    ...Object.entries(own).map(([quality, by]) => [QUALITIES[quality as Quality].name, by] as const),
  ]
  const some = (sign: 1 | -1): string => all.flatMap(([name, by]) => (by * sign > 0 ? `${name}${sign > 0 ? '+' : ''}${by}` : [])).join('、')
  return [some(1), some(-1)].filter(Boolean).join(' · ')
}

/** He stands beside the window that is about him. */
export const beside = (prince: ClanPrinceRecord): Speaker => ({
  src: princePortraitSrc(prince),
  name: prince.name,
  office: prince.relation ?? (prince.id === S.flags.taizi ? '皇太子' : '皇子'),
})

// ---- those who speak for him

/** What is done to their prince, a party's men at court take as done to them. */
export function alienate(party: string, by: number): void {
  for (const official of S.officials) if (isFree(official) && partyOf(official) === party) loss(official, 'loyalty', by)
}

/** The quarrel about the throne heats up, or cools down. */
export function stir(by: number): void {
  S.flags.successionHeat = Math.max(0, (S.flags.successionHeat ?? 0) + by)
}

flagsHold({ gongbianRisk: text, gongbianDone: mark, _enkeLichu: mark, _zhenY: number, _tingjiY: number, _yaoshuY: number })
declare module '../../core/state' {
  interface Flags {
    /** the prince whose men may try to put him back by force; it happens once in a run */
    gongbianRisk: string
    gongbianDone: 1
    /** new officials came to court when an heir was first named */
    _enkeLichu: 1
    /** the years of the three great scandals, each of which comes once: poison, the club, the pamphlet */
    _zhenY: number
    _tingjiY: number
    _yaoshuY: number
  }
}
