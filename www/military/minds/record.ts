import type { QuarterNumber, QuarterStamp } from '../../core/calendar'
import { log } from '../../core/guard'
import { holds } from '../../core/saves/check'
import { list, mark, number, record, register } from '../../core/saves/shapes'
import { own, S } from '../../core/state'
import { _newChief } from './chiefs'

// What the rebels as a whole remember: who leads them, where they have dug in, who lies hidden, and how much fate they have left.

export interface Chief {
  name: string
  /** his nickname; none where he is known by nothing else */
  title: string
  /** ability, 55 to 84 */
  ab: number
}
export interface Camp {
  prov: string
  /** when it was founded */
  since: QuarterStamp
  /** how strong its walls are, up to 4; it falls at 0 */
  str: number
  /** razed; no second one rises in its province */
  dead?: 1
  /** that it still stands although nobody roves around it has been told */
  _quiet?: 1
}
/** Men of beaten bands in the hills of a province, in ten-thousands. */
export interface Remnant {
  prov: string
  men: number
}
export interface RebelMind {
  chief: Chief
  /** all that were ever founded */
  camps: Camp[]
  dormant: Remnant[]
  /** the half-years in which each kind of taunt has been heard */
  mocked: Record<string, 1>
  /** they have an emperor of their own */
  dynasty: 0 | 1
  /** quarters of peace in a row */
  calmQ: number
  /** the end of the rebellion has been celebrated */
  pacified: 0 | 1
  /** their fate: every fallen chief and every razed camp costs them some. At 0 nobody raises the banner again */
  qi: number
  /** until when scouts watch a province */
  scouted?: Record<string, QuarterNumber>
  /** the tax tier a quarter ago */
  _lastTax?: number
  /** when the enemy beyond the wall last offered peace, last mocked, and when the tribes were last heard of */
  _qhCd?: QuarterStamp
  _qaCd?: QuarterStamp
  _mgCd?: QuarterStamp
}

/** By the difficulty: how much misery breeds bandits, how many camps they found in a reign, how fast they spread, how well the
 * enemy reads weakness and how often he mocks, and how much fate the rebels begin with. */
const DIFFICULTY = {
  easy: { soilT: 82, campMax: 3, mockK: 0.5, growK: 0.95, breachK: 0.85, qi: 8 },
  normal: { soilT: 72, campMax: 3, mockK: 1, growK: 1.35, breachK: 1.25, qi: 10 },
  hard: { soilT: 60, campMax: 3, mockK: 1.45, growK: 1.65, breachK: 1.6, qi: 12 },
  iron: { soilT: 52, campMax: 4, mockK: 1.8, growK: 1.9, breachK: 1.85, qi: 14 },
}
export const _DP = (): typeof DIFFICULTY.normal => own(DIFFICULTY, S.diff) ?? DIFFICULTY.normal
export const _qiMax = (): number => _DP().qi

/** Their mind; it wakes when somebody first asks for it. */
export function _zeiInit(): RebelMind {
  S.zeiMind ??= { chief: _newChief(), camps: [], dormant: [], mocked: {}, dynasty: 0, calmQ: 0, pacified: 0, qi: _qiMax() }
  return S.zeiMind
}

/** A chief without a name and places that no map knows came with a damaged save. */
export function dropUnknown(mind: RebelMind): void {
  if (!mind.chief.name) mind.chief = _newChief()
  const isKnown = ({ prov }: { prov: string }): boolean => !!own(S.provinces, prov)
  const unknown = [...mind.camps, ...mind.dormant].filter((lair) => !isKnown(lair))
  if (!unknown.length) return
  log('rebel minds', `nobody knows ${unknown.map(({ prov }) => prov)}`)
  mind.camps = mind.camps.filter(isKnown)
  mind.dormant = mind.dormant.filter(isKnown)
}

const mind = record<RebelMind>(
  { chief: { name: '', title: '', ab: 60 }, camps: [], dormant: [], mocked: {}, dynasty: 0, calmQ: 0, pacified: 0 },
  {
    chief: record({ name: '', title: '', ab: 60 }),
    camps: list(record({ prov: '', since: 0, str: 1 }, { dead: mark, _quiet: mark } as object)),
    dormant: list(record({ prov: '', men: 0 })),
    mocked: register(mark),
    qi: number,
    scouted: register(number),
    ...{ _lastTax: number, _qhCd: number, _qaCd: number, _mgCd: number },
  },
)
/** A record from before their fate was counted begins with all of it. */
holds({
  zeiMind: (value) => {
    const sound = mind(value) as RebelMind | undefined
    return sound && { ...sound, qi: Math.max(0, sound.qi ?? DIFFICULTY.normal.qi) }
  },
})

declare module '../../core/state' {
  interface GameState {
    /** what the rebels as a whole are about */
    zeiMind?: RebelMind
  }
}
