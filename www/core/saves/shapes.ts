import { copyOf, isInherited } from '../state'

// Brings a value of unknown origin to the type that rules and screens read, or gives nothing when it has none of it.
// A text is mostly the name of a place, a person or an office, and is looked up in some record: one that every record has by
// birth is none.
export type Shape = (value: unknown) => unknown

export const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null && !Array.isArray(value)

export const anything: Shape = (value) => (isInherited(value) ? undefined : (value ?? undefined))

export const number: Shape = (value) => {
  const found = typeof value === 'string' && value.trim() ? Number(value) : value
  return typeof found === 'number' && Number.isFinite(found) ? found : undefined
}
export const whole =
  (least: number, most: number): Shape =>
  (value) => {
    const found = number(value) as number | undefined
    return found !== undefined && found >= least && found <= most ? Math.floor(found) : undefined
  }
/** a number within its bounds; any other is none */
export const between =
  (least: number, most: number): Shape =>
  (value) => {
    const found = number(value) as number | undefined
    return found !== undefined && found >= least && found <= most ? found : undefined
  }
export const text: Shape = (value) =>
  typeof value === 'number' ? String(value) : typeof value === 'string' && !isInherited(value) ? value : undefined
export const oneOf =
  (...words: readonly string[]): Shape =>
  (value) =>
    words.includes(value as string) ? value : undefined
/** yes or no; older versions wrote 1 for yes */
export const mark: Shape = (value) => (typeof value === 'boolean' || value === 1 || value === 0 ? value : undefined)

export const list =
  (of: Shape): Shape =>
  (value) =>
    Array.isArray(value) ? value.map(of).filter((entry) => entry !== undefined) : undefined

/** any names, each with a value of the same shape */
export const register =
  (of: Shape): Shape =>
  (value) => {
    if (!isRecord(value)) return undefined
    const sound = Object.entries(value).map(([name, entry]) => [name, of(entry)] as const)
    return Object.fromEntries(sound.filter(([name, entry]) => !isInherited(name) && entry !== undefined))
  }

/** A record of known fields: what it needs has a value for when it is missing, what it may have is left out when it
 * is wrong. Of fields that are named in neither only plain values stay: rules would iterate the others as they are. */
export const record = <T extends object>(needs: Partial<T>, may: { [K in keyof T]?: Shape } = {}): Shape => {
  const needed = Object.entries(needs).map(([name, missing]) => [name, missing, like(missing)] as const)
  return (value) => {
    if (!isRecord(value)) return undefined
    const sound = { ...value }
    for (const name in sound) {
      const known = name in may || name in needs
      if (isInherited(sound[name]) || isInherited(name) || (!known && !isPlain(sound[name]))) delete sound[name]
    }
    for (const name in may) {
      if (!(name in sound)) continue
      const right = may[name]!(sound[name])
      if (right === undefined) delete sound[name]
      else sound[name] = right
    }
    for (const [name, missing, shape] of needed) sound[name] = (name in may ? sound[name] : shape(sound[name])) ?? copyOf(missing)
    return sound
  }
}

const isPlain = (value: unknown): boolean => typeof value !== 'object' || value === null

/** the shape of a value that stands for all of its kind */
export function like(sample: unknown): Shape {
  if (typeof sample === 'number') return number
  if (typeof sample === 'string') return text
  if (typeof sample === 'boolean') return mark
  if (Array.isArray(sample)) return list(anything)
  if (!isRecord(sample)) return anything
  return Object.keys(sample).length ? record(sample) : register(anything)
}
