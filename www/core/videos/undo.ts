import { loadMeta, storeMeta } from '../saves/record/record'
import { installState, S } from '../state'

/** Notes the run, and the record that outlives it, as they stand. What it returns puts everything back into the same records,
 * so that whoever holds one of them still holds the right one. */
export function noteAll(): () => void {
  const reign = S
  const noted = new Map<object, object>()
  const note = (value: unknown): void => {
    if (!value || typeof value !== 'object' || noted.has(value)) return
    noted.set(value, Array.isArray(value) ? [...value] : { ...value })
    for (const inner of Object.values(value)) note(inner)
  }
  note(reign)
  note(loadMeta())
  return () => {
    for (const [record, before] of noted) {
      for (const key of Object.keys(record)) if (!(key in before)) delete (record as Record<string, unknown>)[key]
      Object.assign(record, before)
      if (Array.isArray(record)) record.length = (before as unknown[]).length
    }
    if (S !== reign) installState(reign)
    storeMeta()
  }
}
