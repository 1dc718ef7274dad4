import { HAREM_TITLE_RE } from '../../core/reign/consorts'
import { southernScenario } from '../../core/reign/south'
import { S } from '../../core/state'
import { type ConsortRecord, isEmpress } from '../person'

// A consort climbs one step at a time, and her name with her.

const HAREM_LADDER = ['答应', '常在', '贵人', '嫔', '妃', '贵妃', '皇贵妃']
const NM_HAREM_LADDER = ['选侍', '嫔', '妃', '贵妃']
export const _hladder = (): readonly string[] => (southernScenario() ? NM_HAREM_LADDER : HAREM_LADDER)

/** An entry of the southern court's register only tells of ladies who are not there. */
export const isPerson = ({ dead, title }: ConsortRecord): boolean => !dead && title !== '典故' && title !== '先逝'
/** a boy on the throne is not yet */
export const isMarried = (): boolean => S.haremLadies.some(isPerson)
/** besides the empress */
export const hasConsort = (): boolean => S.haremLadies.some((lady) => isPerson(lady) && !isEmpress(lady))

/** Her rank, where her name does not tell it. */
export const untold = ({ name, title }: Pick<ConsortRecord, 'name' | 'title'>): string => (name.endsWith(title) ? '' : title)

export function retitle(lady: ConsortRecord, title: string, called = title): void {
  lady.name = lady.name.replace(HAREM_TITLE_RE, '').replace(/^(小?.)氏$/, '$1') + called
  lady.title = title
  _syncChildMother(lady)
}
/** Her children speak of her by her new name. What she was at their birth stays. */
function _syncChildMother({ id, name }: ConsortRecord): void {
  for (const child of [...S.princes, ...S.clanPrinces, ...S.princesses]) if (child.motherId === id) child.mother = name
}
