import { S } from '../../core/state'
import { atCourt } from '../../officials/offices/at-court'
import { expand, type Family, type Script } from './script'

// Every debate there is. The order of the families counts: topics find their script by a number modulo the length of this
// list, and a save names a script by its family and its subject's place.

const ORDER: readonly string[] = [
  ...['fam_feng'],
  ...['fam_zai', 'fam_tan', 'fam_xiang', 'fam_qian', 'fam_dian', 'fam_gong', 'fam_ren', 'fam_si', 'fam_rui', 'fam_fan', 'fam_dra'],
  ...['fam_hai', 'fam_cao', 'fam_yan', 'fam_yi', 'fam_kuang', 'fam_huo', 'fam_wei', 'fam_keju', 'fam_zong', 'fam_zhi', 'fam_chu'],
]

const families = new Map<string, readonly Script[]>()
const single = new Map<string, Script>()
/** everything that may come up as a topic of its own */
let pool: readonly Script[] = []
let byId: ReadonlyMap<string, Script> = new Map()

export function writeFamilies(written: readonly Family[]): void {
  for (const family of written) families.set(family.id, expand(family))
  const known = ORDER.flatMap((id) => families.get(id) ?? [])
  pool = [...known, ...[...single.values()].filter(({ id }) => packs.has(id))]
  byId = new Map([...single.values(), ...known].map((script) => [script.id, script]))
}
const packs = new Set<string>()
/** Debates that stand for themselves. Those of `asTopics` come up by themselves, after all families and in this order. */
export function writeScripts(written: readonly Script[], asTopics = false): void {
  for (const script of written) {
    single.set(script.id, script)
    if (asTopics) packs.add(script.id)
  }
  writeFamilies([])
}

/** Somebody could bring it up now. */
export function canBeHeard({ if: gate, minister, years }: Script): boolean {
  if (years && (S.year < years[0] || S.year > years[1])) return false
  if (minister && !S.officials.some((official) => official.name === minister && atCourt(official))) return false
  return !gate || gate()
}

export const scriptOf = (id: string): Script | undefined => byId.get(id)
export const allTopics = (): readonly Script[] => pool
export const written = (): Script[] => [...byId.values()]

/** The court's own hash of a text: 131 times what came before, plus the letter. */
export function _h(text: string): number {
  let hash = 0
  for (const letter of text) hash = (Math.imul(hash, 131) + letter.charCodeAt(0)) >>> 0
  return hash
}
/** A debate of this category, the same one for the same seed. */
export function _ccFamByMen(men: string, seed: string): Script | null {
  const fitting = pool.filter((script) => script.men === men && canBeHeard(script))
  return fitting[_h(seed) % fitting.length] ?? null
}
