import type { QuarterNumber } from '../../core/calendar'
import { ops } from '../../core/ops'
import { _domMingLand } from '../../core/reign/lands'
import { holds } from '../../core/saves/check'
import { rest, welfare } from '../../core/saves/reign-shapes'
import { mark, number, oneOf, record, register, text } from '../../core/saves/shapes'
import { S } from '../../core/state'
import type { DominionRecord } from '../provinces/province'
import { FOREIGN_INFO } from './countries'
import { domKey } from './names'

// The register of conquered lands and vassals. A land has one record, under its one name, and nobody else makes one.

/** What a conquest yields. */
export type Conquest = Partial<Pick<DominionRecord, 'status' | 'tax' | 'grain' | 'unrest' | 'morale' | 'fort' | 'note' | 'pop'>>

const ASSIMILATED: { readonly [status in DominionRecord['status']]?: number } = { annexed: 8, port: 30 }
const JOINS: { readonly [status in DominionRecord['status']]?: string } = { annexed: '直辖', port: '开港通商' }

/** Enters a land; one that is known stays as it is. `told` collects lines for whoever reports the war. Nothing comes back where the
 * land cannot be ours yet. */
export function establishDominion(name: string, conquest: Conquest, told?: string[]): DominionRecord | undefined {
  const land = domKey(name)
  S.flags._tmBigY = S.year - 5 // the ancestors may hear of it at once
  if (land === '台湾' && !isTaiwanRetaken()) return
  if (S.dominions[land]) return S.dominions[land]
  const found = newRecord(land, conquest)
  S.dominions[land] = found
  if (land === '台湾') Object.assign(S.flags, { taiwanRetaken: 1, _war_taiwanw: 1 })
  if (land === '后金') guardLiaodong(told)
  told?.push(`<b>${land}</b>已入版籍（${JOINS[found.status] ?? '藩属羁縻'}）——可点地图治理、指派官员、移防驻军。`)
  countLands()
  return found
}
export const isTaiwanRetaken = (): boolean => !!S.flags.taiwanRetaken || !!S.flags._war_taiwanw || !!ops._warFinished('taiwanw')

function newRecord(land: string, conquest: Conquest): DominionRecord {
  const { status = 'vassal', tax = 3, unrest = 50, morale = 45, fort = 3 } = conquest
  const hated = !!S.flags[`_hate_${land}`]
  const note = conquest.note || FOREIGN_INFO[land]?.desc || ''
  const pop = conquest.pop ?? ops.FOREIGN_POP?.[land]
  return {
    status,
    unrest: hated ? Math.max(unrest, Math.min(95, unrest + 15)) : unrest,
    morale,
    fort,
    tax,
    grain: conquest.grain || 0,
    ...(pop !== undefined && { pop }),
    governor: null,
    general: null,
    note: hated ? `其国复立未久，遗民恨明入骨——${note}` : note,
    sinceY: S.year,
    sinceQ: S.quarter,
    guihua: hated ? 3 : (ASSIMILATED[status] ?? 25),
  }
}

/** The army of the frontier moves up, unless it is on its way somewhere. */
export function guardLiaodong(told?: string[]): void {
  const army = S.forces.ming.find(({ id }) => id === 'guanning')
  if (!army || army.prov === '辽东' || S.marchQueue.some(({ unit }) => unit === army.id)) return
  army.prov = '辽东'
  told?.push(`${army.name}移驻辽东。`)
}
function countLands(): void {
  const lands = Object.values(S.dominions)
  ops.MZCZ_ACH?.step('ach_vassal3', Math.min(3, lands.length))
  ops.MZCZ_ACH?.step('ach_zhixia3', Math.min(3, lands.filter(_domMingLand).length))
}

const general = record<NonNullable<DominionRecord['general']>>({ name: '', ability: 50 })
holds({
  dominions: register(
    record<DominionRecord>(
      { status: 'vassal', morale: 50, unrest: 30 },
      {
        status: oneOf('vassal', 'annexed', 'port', 'integrated', 'province'),
        ...{ guihua: number, tax: number, grain: number, fort: number, pop: number, sinceY: number, sinceQ: number, note: text },
        ...{ freshWar: mark, remnant: number, revolt: number, _rvHighN: number, _raidTax: number, alien: number, wed: mark, _zhenfu: mark },
        ...{ _jhQ: number, _levyQ: number, qnYear: number, provY: number },
        ...{ kenhuang: number, kenYear: number, _v314JiaoQ: number, v314Census: mark, _v314MemQ: number, welfare314: welfare },
        govMode: oneOf('liu', 'tu'),
        bld: register(number),
        ...{ buildings: register(number) }, // what older versions called it
        rest,
        fief: record<NonNullable<DominionRecord['fief']>>(
          { id: '', name: '' },
          { type: oneOf('noble', 'prince'), persona: oneOf('贤', '暴', '威', '庸'), warned: number },
        ),
        general,
        governor: record({ id: '' }),
        magistrate: record({ oid: '' }),
      },
    ),
  ),
})

declare module '../provinces/province' {
  interface DominionRecord {
    /** base income of a quarter, beside `tax` */
    grain?: number
    /** when it entered the register */
    sinceY?: number
    sinceQ?: number
    /** taken by the sword, and still held by an army of occupation */
    freshWar?: 1 | 0
    /** strongholds of the enemy that are left */
    remnant?: number
    /** quarters in open revolt, and in a row close to it */
    revolt?: number
    _rvHighN?: number
    /** quarters of halved tax that are left */
    _raidTax?: number
    /** officials from the capital, or its own chieftains */
    govMode?: 'liu' | 'tu'
    /** its ruler has married a princess */
    wed?: 1
    /** how estranged a vassal is, 0 to 100 */
    alien?: number
    /** troops stand there to keep it quiet, and are fed each quarter */
    _zhenfu?: 1
    /** when it last had a schooling drive, and a levy */
    _jhQ?: QuarterNumber
    _levyQ?: QuarterNumber
    /** the years of its last farming drive, and in which it became a province */
    qnYear?: number
    provY?: number
  }
}
declare module '../../core/state' {
  interface Flags {
    /** the year of the last grand sacrifice to the ancestors */
    _tmBigY: number
    /** a land that broke away remembers who ruled it */
    [hatred: `_hate_${string}`]: 1
  }
}
