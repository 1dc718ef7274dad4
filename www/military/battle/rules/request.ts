import { type Level, levelOf } from '../../../core/reign/battle-levels'
import { type Ground, groundNamed } from '../../../core/reign/ground'
import type { Mode } from './battle'
import { type GeneralArchetype, generalsOf } from './generals'
import { type BattleUnit, isKind, unitOf } from './kinds'
import { FF2SKIN, type SkinId } from './skins'

// The page learns everything from its address, and an address can be written by anybody: kinds and keys are looked up among
// our own, numbers are finite, names are only ever shown as text.

/** What a battle is made of. Left out, a side is the field's usual one, and nothing tunes our morale. */
export interface Muster {
  embed: boolean
  mode: Mode
  diff: Level
  gen: GeneralArchetype
  bn: string
  fn: string
  ground: Ground
  my?: BattleUnit[]
  foe?: BattleUnit[]
  skin?: SkinId
  /** how well it is armed (0 to 1), what its general can do, how the army loves the court, and the quarter */
  eq?: number
  ab?: number
  mr?: number
  wq?: number
}
const MOST = 10

/** The first field of this name; what cannot be decoded is a failure. */
export function getQ(query: string, field: string): string {
  const found = query
    .replace(/^\?/, '')
    .split('&')
    .find((part) => part.split('=')[0] === field)
  return found ? decodeURIComponent(found.slice(field.length + 1).replace(/\+/g, ' ')) : ''
}
function numberIn(query: string, field: string): number | undefined {
  const text = getQ(query, field).trim()
  return text && Number.isFinite(Number(text)) ? Number(text) : undefined
}
const urlDiff = (query: string): Level => levelOf(getQ(query, 'diff'))

/** `baqi.7,bj.8`: thousands on land, hundreds at sea. */
export function parseUnits(list: string, sea: boolean): BattleUnit[] | undefined {
  if (!list) return undefined
  return list
    .split(',')
    .flatMap((token) => {
      const [kind = '', count] = token.split(/\.(.*)/s)
      return isKind(kind) ? [unitOf(kind, strength(Number(count), sea))] : []
    })
    .slice(0, MOST)
}
function strength(count: number, sea: boolean): number {
  const usable = count > 0 && Number.isFinite(count) ? count : 1
  return Math.max(1, Math.round(usable * (sea ? 1 : 1000)))
}

export function readRequest(query: string): Muster {
  const mode = getQ(query, 'mode') === 'sea' ? 'sea' : 'land'
  const archetype = generalsOf(mode)[Math.min(2, Math.max(0, Math.trunc(numberIn(query, 'gi') ?? 0)))]!
  return {
    ...{ embed: true, mode, diff: urlDiff(query), skin: FF2SKIN.get(getQ(query, 'ff')) },
    gen: { ...archetype, name: getQ(query, 'gname') || archetype.name },
    ...{ bn: getQ(query, 'bn'), fn: getQ(query, 'fn'), ground: groundNamed(getQ(query, 'gr'), mode) },
    ...{ my: parseUnits(getQ(query, 'my'), mode === 'sea'), foe: parseUnits(getQ(query, 'foe'), mode === 'sea') },
    ...{ eq: numberIn(query, 'eq'), ab: numberIn(query, 'ab'), mr: numberIn(query, 'mr'), wq: numberIn(query, 'wq') },
  }
}
/** Opened alone, the page lets the player choose his field and his general. */
export const practice = (query: string, mode: Mode, general: number): Muster => ({
  ...{ embed: false, mode, diff: urlDiff(query), skin: FF2SKIN.get(getQ(query, 'ff')) },
  ...{ gen: generalsOf(mode)[general] ?? generalsOf(mode)[0]!, bn: '', fn: '', ground: groundNamed('', mode) },
})
