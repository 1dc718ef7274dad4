import type { ChildRecord, ConsortRecord } from '../../../family/person'
import { flagsHold } from '../../saves/check'
import { mark, register } from '../../saves/shapes'
import { copyOf, S } from '../../state'
import { HAREM_LADIES, HAREM_TITLE_RE } from '../consorts'
import { southernScenario } from '../south'

const rankIn = (name: string): string => HAREM_TITLE_RE.exec(name)?.[1] ?? ''
const familyIn = (name: string): string => name.replace(HAREM_TITLE_RE, '')

/** The opening consorts whom an older reign lacks, and what has since been written of them. A raised consort keeps
 * her name, and whoever was sent away stays away. */
export function completeConsorts(): void {
  if (southernScenario()) return
  for (const consort of S.haremLadies) if (consort.id === 'hz_mei') Object.assign(consort, { id: 'hz_shen', name: '沈常在', title: '常在' })
  const gone = new Set(S.flags.taiFei?.map(({ name }) => name)) // the widows of a late emperor once came back with the opening consorts
  S.haremLadies = S.haremLadies.filter(
    ({ id, name }, place, ladies) => !(gone.has(name) && isOpening(id)) && ladies.findIndex((lady) => lady.id === id) === place,
  )
  for (const lady of HAREM_LADIES) {
    if (S.flags._haremGone?.[lady.id]) continue
    const consort = S.haremLadies.find((c) => c.id === lady.id)
    if (consort) {
      if (isUntouched(consort, lady)) Object.assign(consort, { name: lady.name, title: lady.title })
      consort.bio = lady.bio
    } else if (!S.flags._haremReset) S.haremLadies.push(copyOf(lady) as ConsortRecord)
  }
}
const isOpening = (id: string): boolean => HAREM_LADIES.some((lady) => lady.id === id)
function isUntouched(consort: ConsortRecord, lady: Pick<ConsortRecord, 'name' | 'title'>): boolean {
  const [now, then] = [rankIn(consort.name), rankIn(lady.name)]
  return consort.title === lady.title && (!now || !then || now === then)
}

export function completePrinces(): void {
  for (const child of [...S.princes, ...S.clanPrinces, ...S.princesses] as (ChildRecord & { year?: number })[]) {
    if (child.year) child.born ??= child.year // as they once called it
  }
  linkMothers()
  for (const prince of S.princes) {
    prince.virtue ??= 45
    prince.lessons ??= 0
  }
}
/** Children once knew their mothers by name alone, and a name changes with its rank. */
function linkMothers(): void {
  const mothers = new Map(S.haremLadies.map((lady) => [familyIn(lady.name), lady]))
  for (const child of [...S.princes, ...S.clanPrinces, ...S.princesses]) {
    const mother = child.mother && !child.motherId && mothers.get(familyIn(child.mother))
    if (mother) Object.assign(child, { motherId: mother.id, motherTitle: mother.title })
  }
}

flagsHold({ _haremGone: register(mark) })
declare module '../../state' {
  interface Flags {
    /** consorts sent away from the palace, by id */
    _haremGone: Record<string, 1>
    /** the harem was emptied when the throne passed on */
    _haremReset: 1
  }
}
