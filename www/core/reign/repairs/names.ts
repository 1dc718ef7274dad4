import { DAV, DIRA, ZUDO } from '../../names'
import { S } from '../../state'

const WRITTEN: Readonly<Record<string, string>> = { dav: DAV, zudo: ZUDO, dira: DIRA }
const spelled = (text: string): string => text.replace(/[\w-]+/g, (word) => (Object.keys(WRITTEN).includes(word) ? WRITTEN[word]! : word))

/** Three names once stood in Latin letters, wherever they were told: on persons, in the chronicle, in what waits to be read. */
export function writeNamesInChinese(): void {
  const { runId, ...told } = S
  for (const [field, value] of Object.entries(told)) Object.assign(S, { [field]: inChinese(value) })
}
function inChinese(value: unknown): unknown {
  if (typeof value === 'string') return spelled(value)
  if (typeof value !== 'object' || value === null) return value
  for (const [key, inside] of Object.entries(value)) {
    const written = inChinese(inside)
    if (written !== inside) Object.assign(value, { [key]: written })
  }
  return value
}
