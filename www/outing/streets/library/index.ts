import type { StreetEvent } from '../../form'
import { POOR } from './beggars-monks-and-the-old'
import { SCHOLARS } from './books-and-scholars'
import { PRISON } from './court-and-prison'
import { CRAFTS } from './crafts-and-hawkers'
import { FOOD } from './food-and-drink'
import { MERCHANTS } from './merchants-and-carters'
import { OFFICIALS } from './officials-and-eunuchs'
import { PAINTINGS } from './paintings-and-antiques'
import { SHOWS } from './show-people'
import { SINGERS } from './singers-and-tellers'
import { SOLDIERS } from './soldiers-and-couriers'
import { WOMEN } from './women-and-children'

// What the whole city has to tell, by trade: each trade through all its streets.

export const LIBRARY: readonly StreetEvent[] = [
  ...FOOD,
  ...SCHOLARS,
  ...PAINTINGS,
  ...SHOWS,
  ...SINGERS,
  ...SOLDIERS,
  ...PRISON,
  ...OFFICIALS,
  ...MERCHANTS,
  ...CRAFTS,
  ...WOMEN,
  ...POOR,
]
