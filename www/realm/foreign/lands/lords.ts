import { chance } from '../../../core/random'
import type { Report } from '../../../core/report'
import { loss } from '../../../core/state'
import { princeDies, princeOf } from '../../../family/children/house'
import { takeSeat } from '../../../family/clan/seats'
import type { PrinceRecord } from '../../../family/person'
import { houseOf, type NobleHouse } from '../../../military/nobles/house'
import { endHouse } from '../../../military/nobles/leaving'
import type { DominionRecord } from '../../provinces/province'

// A prince or a noble house holds a conquered land for good. What he is like, the land feels every quarter.

export type Fief = NonNullable<DominionRecord['fief']>
export type Persona = NonNullable<Fief['persona']>

export function princePersona({ loyalty = 60, graft = 0, persona = '' }: PrinceRecord): Persona {
  if (loyalty < 40 || graft > 60) return '暴'
  if (/仁厚|聪慧/.test(persona)) return '贤'
  return persona.includes('英武') ? '威' : '庸'
}
export function noblePersona({ loy, adm }: Pick<NobleHouse, 'loy' | 'adm'>): Persona {
  if (loy < 42) return '暴'
  return adm >= 55 ? '贤' : '庸'
}

const royalOf = ({ type, id }: Fief): PrinceRecord | undefined => (type === 'prince' ? princeOf(id) : undefined)
const nobleOf = ({ type, id }: Fief): NobleHouse | undefined => (type === 'noble' ? houseOf(id) : undefined)
/** A noble house lives on in its heir; a prince leaves nobody behind. */
export const isAlive = (fief: Fief): boolean => !!(royalOf(fief) ?? nobleOf(fief))

/** He goes back to the capital, and can be sent elsewhere. */
export function callHome(land: DominionRecord): Fief | undefined {
  const { fief } = land
  if (!fief) return
  land.fief = null
  const prince = royalOf(fief)
  if (prince) takeSeat(prince)
  const house = nobleOf(fief)
  if (house) house.post = null
  return fief
}

/** The people have killed him. */
export function slay(land: DominionRecord): void {
  const fief = callHome(land)!
  const prince = royalOf(fief)
  if (prince) princeDies(prince, '死于民变')
  const house = nobleOf(fief)
  if (house) endHouse(house, '死于民变')
}

/** His land has broken away from the realm. */
export function flight(name: string, land: DominionRecord, report?: Report): void {
  const fief = callHome(land)
  if (!fief) return
  const prince = royalOf(fief)
  const house = nobleOf(fief)
  if (prince && chance(0.5)) {
    princeDies(prince, `陷没于${name}`)
    report?.line(`${fief.name} 陷没于 ${name} 之乱——宗枝殒折，朝野同悲。`, 'warning', [name])
  } else if (prince) report?.line(`${fief.name} 自 ${name} 间道逃归，待罪阙下。`, 'warning', [name])
  else if (house) {
    loss(house, 'loy', 8, 20)
    report?.line(`${fief.name} 自 ${name} 败归，物议纷纷。`, 'warning', [name])
  }
}
