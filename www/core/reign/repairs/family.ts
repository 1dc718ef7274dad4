import type { ConsortRecord, PrinceRecord } from '../../../family/person'
import { copyOf, S } from '../../state'
import { HAREM_LADIES } from '../consorts'
import { southernScenario } from '../south'

const RANK = /(皇贵妃|贵妃|答应|常在|贵人|选侍|皇后|嫔|妃)$/
const rankIn = (name: string): string => RANK.exec(name)?.[1] ?? ''

/** The opening consorts whom an older reign lacks, and what has since been written of them. A raised consort keeps
 * her name, and whoever was sent away stays away. */
export function completeConsorts(): void {
  if (southernScenario()) return
  for (const lady of HAREM_LADIES) {
    if (S.flags._haremGone?.[lady.id]) continue
    const consort = S.haremLadies.find((c) => c.id === lady.id)
    if (consort) {
      if (isUntouched(consort, lady)) Object.assign(consort, { name: lady.name, title: lady.title })
      consort.bio = lady.bio
    } else if (!S.flags._haremReset) S.haremLadies.push(copyOf(lady) as ConsortRecord)
  }
}
function isUntouched(consort: ConsortRecord, lady: Pick<ConsortRecord, 'name' | 'title'>): boolean {
  const [now, then] = [rankIn(consort.name), rankIn(lady.name)]
  return consort.title === lady.title && (!now || !then || now === then)
}

export function completePrinces(): void {
  for (const prince of S.princes as (PrinceRecord & { year?: number })[]) {
    if (prince.year) prince.born ??= prince.year // as they once called it
    prince.virtue ??= 45
    prince.lessons ??= 0
  }
}

declare module '../../state' {
  interface Flags {
    /** consorts sent away from the palace, by id */
    _haremGone: Record<string, 1>
    /** the harem was emptied when the throne passed on */
    _haremReset: 1
  }
}
