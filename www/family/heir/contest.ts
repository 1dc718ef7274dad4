import { S } from '../../core/state'
import { _princeGen, byBirth, crownPrince, princeAge, princes } from '../children/house'
import type { PrinceRecord } from '../person'
import { prestigeOf, qualityOf } from './standing'

// Who may follow the emperor, and whom each party at court would like to see there.

export type Party = '东林' | '浙党' | '勋贵' | '宦官'
export type Backed = { readonly [party in Party]?: string }

/** who may follow, and whom the parties back for it */
export interface SuccessionSnapshot {
  /** the living princes, and the grown ones among the emperor's sons */
  ps: readonly PrinceRecord[]
  adult: readonly PrinceRecord[]
  back: Backed
  byId: Readonly<Record<string, PrinceRecord>>
  heir?: PrinceRecord
  heat: number
}

/** One of the emperor's own, not of his forebears': a question may be older than the reign. */
export const sonOf = (id: string): PrinceRecord | undefined => princes().find((prince) => prince.id === id)

export const GROWN = 10
const isGrown = (prince: PrinceRecord): boolean => princeAge(prince) >= GROWN
/** He lives at court: who was sent to his seat, or locked up, is out of the quarrel. */
export const isContender = (prince: PrinceRecord): boolean => !prince.fiefed && !prince._quanjin && isGrown(prince)
export const contenders = (): PrinceRecord[] => princes().filter(isContender)

const isSon = (prince: PrinceRecord): boolean => _princeGen(prince) <= (S.generation ?? 0) + 1
/** The first of the greatest. */
function most(list: readonly PrinceRecord[], of: (prince: PrinceRecord) => number): PrinceRecord | undefined {
  return list.reduce<PrinceRecord | undefined>((best, one) => (best && of(best) >= of(one) ? best : one), undefined)
}

/** 东林 stands by the named heir as long as he is not put in the shade, 浙党 by whoever is the ablest besides. */
function princeBackers(): Backed {
  const rivals = contenders()
  const first = most(rivals, prestigeOf)
  if (!first) return {}
  const named = rivals.find(({ id }) => id === S.flags.taizi)
  const rightful = named && prestigeOf(named) >= prestigeOf(first) - 15 ? named : first
  const other = most(
    rivals.filter((prince) => prince !== rightful),
    prestigeOf,
  )
  return {
    东林: rightful.id,
    ...(other && { 浙党: other.id }),
    勋贵: most(rivals, (prince) => qualityOf(prince, 'martial'))!.id,
    宦官: most(rivals, (prince) => qualityOf(prince, 'eunuchClose'))!.id,
  }
}
export const backersOf = ({ id }: PrinceRecord, back = princeBackers()): Party[] =>
  (Object.keys(back) as Party[]).filter((party) => back[party] === id)

export function successionState(): SuccessionSnapshot {
  const ps = princes()
  const adult = ps.filter((prince) => isSon(prince) && isGrown(prince))
  const back = princeBackers()
  const sides = new Set(Object.values(back)).size
  return {
    ps,
    adult,
    back,
    byId: Object.fromEntries(ps.map((prince) => [prince.id, prince])),
    heir: crownPrince() ?? presumptive(ps, adult),
    heat: 2 * Math.max(0, sides - 1) + (S.flags.successionHeat ?? 0) + 2 * (S.flags.yichuCount ?? 0),
  }
}
/** While nobody is named: a grown son, a small one, or the eldest of the nearest generation. Nobody is fetched out of prison
 * as long as there is another. */
function presumptive(ps: readonly PrinceRecord[], adult: readonly PrinceRecord[]): PrinceRecord | undefined {
  const byNearness = [...ps].sort((a, b) => _princeGen(a) - _princeGen(b) || byBirth(a, b))
  const inOrder = [...adult, ...ps.filter(isSon), ...byNearness]
  return inOrder.find(({ _quanjin }) => !_quanjin) ?? inOrder[0]
}

/** The furthest generation from which an heir may be named: the sons, or while none lives the nearest that does. */
export const _princeCeLimit = (): number => Math.max((S.generation ?? 0) + 1, Math.min(...princes().map(_princeGen)))

/** how the quarrel stands, in a word */
export const heatWord = (heat: number): string => (heat >= 8 ? '剑拔弩张' : heat >= 4 ? '暗潮涌动' : '相安无事')
