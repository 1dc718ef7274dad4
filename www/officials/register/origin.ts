import { ops } from '../../core/ops'
import { random } from '../../core/random'
import { OFFICIALS } from '../../core/reign/roster'
import { gain } from '../../core/state'
import type { OfficialRecord } from './official'

// The family he comes from, drawn once when he enters the register, with what it gives him.

interface Origin {
  word: string
  /** of a hundred */
  weight: number
  hint: string
  gives?: (official: OfficialRecord) => void
}
const raises =
  (meter: 'loyalty' | 'graft' | 'exp' | 'merit', by: number, most = 100) =>
  (official: OfficialRecord) => {
    if (meter === 'loyalty') official.loyalty ??= 50
    gain(official, meter, by, most)
  }

const BORN_WEN: readonly Origin[] = [
  { word: '寒门', weight: 40, hint: '寒门之士，感朝廷之遇——忠心易结', gives: raises('loyalty', 3) },
  { word: '富户', weight: 20, hint: '富家膏粱，习于奢靡——贪墨易染', gives: raises('graft', 5, 95) },
  { word: '书香门第', weight: 15, hint: '世代书香，早慧谙文——历练稍速', gives: raises('exp', 4) },
  { word: '官宦世家', weight: 15, hint: '世代簪缨，谙于官场——历练最速', gives: raises('exp', 8) },
  { word: '土司夷裔', weight: 10, hint: '土司夷裔，归化入仕——熟谙边情' },
]
const BORN_WU: readonly Origin[] = [
  { word: '行伍世家', weight: 45, hint: '世代行伍，弓马传家——稍具战功', gives: raises('merit', 2) },
  { word: '寒门', weight: 25, hint: '寒门之士，感朝廷之遇——忠心易结', gives: raises('loyalty', 3) },
  { word: '边军余丁', weight: 15, hint: '边军余丁，起自卒伍——惯经战阵', gives: raises('merit', 1) },
  { word: '勋贵之家', weight: 15, hint: '勋贵之家，通敏世务——历练稍速', gives: raises('exp', 4) },
]
export const BORN_HINT: Readonly<Record<string, string>> = Object.fromEntries([...BORN_WEN, ...BORN_WU].map(({ word, hint }) => [word, hint]))

/** `quiet` gives the word alone, to men who entered before origins were known. */
export function _bornAssign(official: OfficialRecord | undefined, kind?: 'wen' | 'wu', quiet = false): string {
  if (!official) return ''
  if (official.born2) return official.born2
  const soldier = kind === 'wu' || (kind !== 'wen' && official.faction?.includes('军'))
  const origin = toldOf(official) ?? draw(soldier ? BORN_WU : BORN_WEN)
  official.born2 = origin.word
  if (!quiet) origin.gives?.(official)
  return origin.word
}

/** as the life of a newcomer has it */
const TOLD: Readonly<Record<string, string>> = {
  卫所世职: '行伍世家',
  农家寒门: '寒门',
  小吏出身: '寒门',
  书香世族: '书香门第',
  商贾之家: '富户',
  将门之后: '行伍世家',
}
function toldOf({ bio = '' }: OfficialRecord): Origin | undefined {
  const told = Object.keys(TOLD).find((words) => bio.includes(words))
  return told ? [...BORN_WEN, ...BORN_WU].find(({ word }) => word === TOLD[told]) : undefined
}
function draw(origins: readonly Origin[]): Origin {
  let roll = random() * 100
  for (const origin of origins) {
    if (roll < origin.weight) return origin
    roll -= origin.weight
  }
  return origins[0]!
}

const OF_THE_NORTH = new Set(OFFICIALS.map(({ id }) => id))
/** Where the men of 1627 and of the courts of 1645 come from, their lives tell. Older saves hold an origin that was drawn for them. */
export const isOriginKnown = ({ id }: OfficialRecord): boolean =>
  OF_THE_NORTH.has(id) || Object.values(ops.NM_REGIMES ?? {}).some((regime) => regime?.officials.some((one) => one.id === id))

declare module './official' {
  interface OfficialRecord {
    /** the word of his family's origin */
    born2?: string
  }
}
