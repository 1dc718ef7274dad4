import { complete, type Flags, type GameState, isInherited } from '../state'
import { isRecord, like, record, type Shape } from './shapes'

/** Whether this can be a reign at all. */
export const _saveOK = (state: unknown): boolean => _saveWhyBad(state) === ''

/** What is wrong with it, for the player. */
export function _saveWhyBad(state: unknown): string {
  if (!isRecord(state)) return '档文不全（存时被截断）'
  const { year, officials } = state
  if (!(typeof year === 'number' && year > 1600 && year < 2400)) return `年号出格（year=${JSON.stringify(year)?.slice(0, 20)}）`
  return Array.isArray(officials) ? '' : '百官名册缺失'
}

// A field whose default tells its type needs nothing more. Registers, whose default is empty, say here what they hold.
const shapes = new Map<string, Shape>()
export function holds(fields: { [K in keyof GameState]?: Shape }): void {
  for (const [name, shape] of Object.entries(fields)) shapes.set(name, shape)
}
const flags: Record<string, Shape> = {}
/** The same for what stands among the flags. */
export function flagsHold(fields: { [K in keyof Flags]?: Shape }): void {
  Object.assign(flags, fields)
}
const families: [beginning: string, shape: Shape][] = []
/** The same for flags that end with what they are about, by how their names begin. */
export function flagsBeginningHold(shaped: Record<string, Shape>): void {
  families.push(...Object.entries(shaped))
}
shapes.set('flags', (value) => {
  const members = Object.keys(isRecord(value) ? value : {}).flatMap((name) => {
    const family = families.find(([beginning]) => name.startsWith(beginning))
    return family ? [[name, family[1]] as const] : []
  })
  return record({}, { ...Object.fromEntries(members), ...flags })(value)
})

/** A stranger's or an older reign with every known field in its right type, or nothing when it is none. */
export function soundState(state: unknown): Partial<GameState> | null {
  if (!_saveOK(state)) return null
  const meaning = complete({}) as unknown as Record<string, unknown>
  const sound: Record<string, unknown> = {}
  for (const [name, value] of Object.entries(state as object)) {
    if (isInherited(name)) continue
    const shape = shapes.get(name) ?? like(meaning[name])
    const right = shape(value)
    if (right !== undefined) sound[name] = right
  }
  return sound as Partial<GameState>
}
