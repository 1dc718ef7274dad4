import { _q4Now } from '../../core/calendar'
import { fmtN } from '../../core/reign/figures'
import { own, S } from '../../core/state'
import type { Camp } from '../minds/record'
import type { EnemyArmy } from './army'
import { hundredths } from './strength'

// The men of those who fight the realm: the one way up, and the one way down. Both return how many it were.

/** Up to `most` at best; an army that is larger already stays as it is. */
export function strengthen(army: EnemyArmy, men: number, most = Number.POSITIVE_INFINITY): number {
  const come = hundredths(Math.min(men, most - army.men))
  if (!(come > 0)) return 0
  army.men = hundredths(army.men + come)
  return come
}
/** Down to `least`; a smaller one stays as it is. */
export function weaken(army: EnemyArmy, men: number, least = 0): number {
  const gone = hundredths(Math.min(men, army.men - least))
  if (!(gone > 0)) return 0
  army.men = hundredths(army.men - gone)
  return gone
}

/** With so many about, no office calms a province: only soldiers do, relief, and a campaign against them. */
export const isOverrun = (province: string): boolean => (own(S.forces.rebels, province)?.men ?? 0) >= 1.5

/** A chief rides with his largest band; the others that bear his name are his captains'. */
export function ledBy(band: EnemyArmy): string | undefined {
  const { leader, men } = band
  if (leader?.startsWith('老营')) return '老营贼将' // many hold that rank, and none of them is known by name
  const elsewhere = Object.values(S.forces.rebels).some((other) => other.leader === leader && other.men > men)
  return leader && elsewhere ? `${leader}别部` : leader
}

/** Those who stand in arms, each in its province. */
export const bands = (): [province: string, band: EnemyArmy][] => Object.entries(S.forces.rebels).filter(([, { men }]) => men > 0)
export const rebelsAbout = (): boolean => bands().length > 0

const isDown = ({ leader = '' }: EnemyArmy): boolean => leader in (S.flags.deadRebels ?? {})
/** The largest of the bands that still count. */
export const strongestBand = (): EnemyArmy | undefined =>
  Object.values(S.forces.rebels)
    .filter((band) => band.men > 0.1 && !isDown(band))
    .sort((a, b) => b.men - a.men)[0]
/** Who leads the rebels of a province, as the map names him. */
export function leaderIn(province: string): string {
  const band = own(S.forces.rebels, province)
  return (band && band.men > 0 && ledBy(band)) || '贼众'
}

// ---- as far as the emperor knows

export interface Sighting {
  txt: string
  /** in a word or a figure, for the map */
  brief: string
  exact: boolean
}
/** For a year after scouts were sent there, nothing is hidden. */
export const isScouted = (province: string): boolean => _q4Now() <= (own(S.zeiMind?.scouted ?? {}, province) ?? 0)

/** How many there are, by what the secret police can see. */
export function _rebFog(band: Pick<EnemyArmy, 'men'>): Sighting {
  const { men } = band
  const scouted = Object.entries(S.forces.rebels).some(([province, other]) => other === band && isScouted(province))
  if (S.intel >= 60 || scouted) return { txt: `${men}万`, brief: String(fmtN(men)), exact: true }
  const brief = men >= 3 ? '滔天' : men >= 1.2 ? '大股' : '蜂起'
  const txt = S.intel >= 40 ? `约 ${fmtN(Math.max(0.1, men * 0.7))}~${fmtN(men * 1.4)} 万` : `${brief}（实数不明）`
  return { txt, brief, exact: false }
}

/** One of them sits on a throne already. He who came in the spring of 1644 did. */
export const haveEmperor = (): boolean => !!S.flags._czJianGuo || ['held', 'fallen'].includes(S.flags.jiashen ?? '')

// ---- their camps

export const camps = (): Camp[] => (S.zeiMind?.camps ?? []).filter(({ dead }) => !dead)
const WALLS = ['小', '固', '坚', '磐']
/** How strong its walls are, in a word. */
export const wallsOf = ({ str }: Camp): string => WALLS[Math.min(4, Math.max(1, Math.round(str))) - 1]!
