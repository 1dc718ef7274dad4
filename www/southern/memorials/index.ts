import type { MemorialRow } from '../../court/memorials/row'
import { bodyOf } from '../../court/memorials/topics'
import { placeHeld } from '../../realm/map/held'
import { landsToldOf } from '../../realm/map/spoken-of'
import { ARMY_PAY } from './rows/army-pay'
import { COMMONERS } from './rows/commoners'
import { COUNTIES } from './rows/counties'
import { ENEMY } from './rows/enemy'
import { FIRST_ARMIES } from './rows/first-armies'
import { FIRST_ENEMIES } from './rows/first-enemies'
import { FIRST_PURSE } from './rows/first-purse'
import { FIRST_RITES } from './rows/first-rites'
import { GENERALS_AND_MONEY } from './rows/generals-and-money'
import { GENERALS_AND_ORDERS } from './rows/generals-and-orders'
import { HARBOURS } from './rows/harbours'
import { HOUSEHOLD } from './rows/household'
import { NAMES_AND_POSTS } from './rows/names-and-posts'
import { OF_LONGWU_AND_THE_REGENT } from './rows/of-longwu-and-the-regent'
import { PARTIES } from './rows/parties'
import { PROVINCES } from './rows/provinces'
import { SCHOLARS } from './rows/scholars'
import { TAXES } from './rows/taxes'
import { TITLES_AND_SEA } from './rows/titles-and-sea'

// What is written to a court in exile. What nobody has written yet is passed over.

export const ALL_MEMORIALS: readonly MemorialRow[] = [
  ...[...OF_LONGWU_AND_THE_REGENT, ...PROVINCES, ...FIRST_PURSE, ...FIRST_ARMIES, ...FIRST_RITES, ...FIRST_ENEMIES],
  ...[...TITLES_AND_SEA, ...GENERALS_AND_MONEY, ...GENERALS_AND_ORDERS, ...TAXES, ...ARMY_PAY, ...PARTIES, ...NAMES_AND_POSTS],
  ...[...SCHOLARS, ...COMMONERS, ...HARBOURS, ...HOUSEHOLD, ...COUNTIES, ...ENEMY],
]
const isWritten = ({ title, text, choices }: MemorialRow): boolean => title !== '' && text !== '' && choices.every(({ t }) => t !== '')
export const OWN_MEMORIALS: readonly MemorialRow[] = ALL_MEMORIALS.filter(isWritten)

/** The north was lost before these courts began, and is mourned; of the south they speak as of their own. */
const CAPITAL = '京师(北直隶)' // whoever says 北骑 speaks of it
const OURS = ['福建', '浙江', '江西', '广东', '广西', '云南', '贵州', '湖广']
export function asksOfLostLand(row: MemorialRow): boolean {
  const heading = landsToldOf(`${row.title}|${row.from}`).filter((land) => land !== CAPITAL)
  return [...heading, ...landsToldOf(bodyOf(row)).filter((land) => OURS.includes(land))].some((land) => !placeHeld(land))
}
