import { change } from '../core/effects'
import { chance, pick } from '../core/random'
import { tip } from '../core/shell/notice'
import { raise, type Scene, scenes } from '../core/shell/scene'
import { own, S } from '../core/state'
import { errandIn } from './errands'
import { BY_DAY, BY_NIGHT, returnOf } from './events'
import { whoRecognises } from './exposure'
import type { StreetEvent } from './form'
import { apply } from './gains'
import { hereIn, longestAgo, renewTrips, takeDue, tripsLeft } from './memory'
import { begin, goOnTo, inStreet, isOfTheHouse, setOut, told, weighted } from './play'
import { overhear } from './rumours'
import { QUIET } from './streets/quiet'
import { toTheDoor, wayTo } from './ways'
import { type Hour, ZONES, type Zone } from './zones'

// One walk: it costs one of the quarter's five and a little strength, and exactly one thing happens.

export const whyNoTrip = (): string => {
  if (!tripsLeft()) return '本季五趟已逛完。'
  return S.energy < 1 ? '精力不济——微服亦是风尘，且回宫歇息。' : ''
}

export function walk(zone: Zone, hour: Hour, fromPalace: boolean): void {
  if (!own(ZONES, zone)) return
  const why = whyNoTrip()
  if (why) return tip(why)
  renewTrips()
  change({ energy: -1 })
  S.mifu.used++
  setOut(wayTo(zone, hour, fromPalace))
  const back = takeDue(returnOf)
  const sitsDown = hour === 'day' && isTalkative(zone)
  if (!back && sitsDown && chance(0.35) && overhear(zone)) return
  const event = back ?? whatHappens(zone, hour)
  if (sitsDown && !fromPalace && !(event && isOfTheHouse(event))) S.mifu.walk.said = toTheDoor(zone)
  if (event) begin(event, zone, hour)
  else nothing(zone, hour)
}
const isTalkative = (zone: Zone): boolean => zone === 'chaguan' || zone === 'jiuguan'

const whatHappens = (zone: Zone, hour: Hour): StreetEvent | undefined =>
  errandIn(zone) ?? (hour === 'night' ? afterDark(zone) : whoRecognises()) ?? somethingNew(zone, hour)

const weightOf = ({ w = 5 }: StreetEvent): number => w
const happensIn =
  (zone: Zone) =>
  (event: StreetEvent): boolean =>
    event.zone.includes(zone) && (event.when?.() ?? true)

/** Nights come again, each when the others of its street have been met. */
function afterDark(zone: Zone): StreetEvent | undefined {
  const all = BY_NIGHT.filter(happensIn(zone))
  return all.length
    ? longestAgo(
        all,
        ({ id }) => id,
        (fresh) => weighted(fresh, weightOf),
      )
    : undefined
}
function somethingNew(zone: Zone, hour: Hour): StreetEvent | undefined {
  const isNew = ({ id, again, byDay }: StreetEvent): boolean => (again || own(S.mifu.seen, id) === undefined) && !(byDay && hour === 'night')
  const all = BY_DAY.filter((event) => isNew(event)).filter(happensIn(zone))
  return all.length ? weighted(all, weightOf) : undefined
}

// ---- nothing happens, and he has seen it

function nothing(zone: Zone, hour: Hour): void {
  apply({ know: 1 })
  const rows = [...QUIET.keys()].filter((row) => QUIET[row])
  raise('quiet', rows.length ? longestAgo(rows, (row) => `quiet ${row}`, pick) : 0, zone, hour)
}
const quiet = (row: number, zone: Zone, hour: Hour): Scene => ({
  ...inStreet(hereIn(zone, hour), undefined, false),
  body: told(S.mifu.walk.said, QUIET[row] ?? ''),
  answers: [{ t: '再逛逛', also: () => goOnTo('city') }],
})
scenes({ quiet })
