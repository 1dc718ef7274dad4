import { DIRA, ZUDO } from '../../names'
import { S } from '../../state'

const WRITTEN = new Map([
  ['dav', '徐光启'],
  ['戴惟', '徐光启'],
  ['zudo', ZUDO],
  ['dira', DIRA],
])
const spelled = (text: string): string => (/dav|戴惟|zudo|dira/.test(text) ? text.replace(/[\w-]+|戴惟/g, (word) => WRITTEN.get(word) ?? word) : text)

/** Three names once stood in Latin letters, and one then in wrong characters: on persons, in the chronicle, in what waits to be read. */
export function writeNamesInChinese(): void {
  const { runId, ...told } = S
  for (const [field, value] of Object.entries(told)) Object.assign(S, { [field]: inChinese(value) })
}
function inChinese(value: unknown): unknown {
  if (typeof value === 'string') return spelled(value)
  if (typeof value !== 'object' || value === null) return value
  const told = value as Record<string, unknown>
  for (const [key, part] of Object.entries(told)) {
    const name = spelled(key) // a minister's debates are known by him
    const written = inChinese(part)
    if (name !== key) delete told[key]
    if (name !== key || written !== part) told[name] = written
  }
  return value
}
