import { DAV, DIRA, ZUDO } from '../../names'
import { S } from '../../state'

const WRITTEN = new Map([
  ['dav', DAV],
  ['zudo', ZUDO],
  ['dira', DIRA],
])
const spelled = (text: string): string => (/dav|zudo|dira/.test(text) ? text.replace(/[\w-]+/g, (word) => WRITTEN.get(word) ?? word) : text)

/** Three names once stood in Latin letters, wherever they were told: on persons, in the chronicle, in what waits to be read. */
export function writeNamesInChinese(): void {
  const { runId, ...told } = S
  for (const [field, value] of Object.entries(told)) Object.assign(S, { [field]: inChinese(value) })
}
function inChinese(value: unknown): unknown {
  if (typeof value === 'string') return spelled(value)
  if (typeof value !== 'object' || value === null) return value
  const told = value as Record<string, unknown>
  for (const key in told) {
    const written = inChinese(told[key])
    if (written !== told[key]) told[key] = written
  }
  return value
}
