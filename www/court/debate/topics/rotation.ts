import { _q4Now } from '../../../core/calendar'
import { S } from '../../../core/state'
import { governable } from '../../../officials/register/provinces'
import { plainName } from '../../../realm/map/names'
import { familyOf, timesHeard } from '../heard'
import { asHere } from '../in-exile'
import { _h, allTopics, canBeHeard } from '../pool'
import type { Matter } from './matter'
import { SOMEWHERE } from './topic'

// What the written debates bring up by themselves: first what nobody has heard, the same ones however often the quarter is
// looked at, others in every reign, and never two of a family.

const WANTED = 8
const TRIES = 160
export const FROM_LIBRARY = 'cc_fam_'
export const isFromLibrary = ({ id }: { id: string }): boolean => id.startsWith(FROM_LIBRARY)

/** as they are spoken of; one for each text, and the same one again */
export function placeFor(text: string): string {
  const provinces = governable().filter((name) => !S.provinces[name]!.parent)
  return plainName(provinces[_h(text) % provinces.length] ?? SOMEWHERE)
}

/** `isTaken` tells which ids and names are out of the question. */
export function libraryMatters(isTaken: (id: string, name: string) => boolean): Matter[] {
  const pool = allTopics().filter(canBeHeard)
  const unheard = pool.filter(({ id }) => !timesHeard(id))
  const seen = new Set<string>()
  const drawn: Matter[] = []
  for (let i = 0; pool.length && i < TRIES && drawn.length < WANTED; i++) {
    const from = i < TRIES / 2 && unheard.length ? unheard : pool
    const script = from[mixed(`famrot|${S.runId}|${_q4Now()}|${i}`) % from.length]!
    const family = familyOf(script.id)
    if (seen.has(script.name) || seen.has(family)) continue
    seen.add(script.name).add(family)
    const place = placeFor(`pv${_q4Now()}${i}`)
    const name = asHere(script.name.replace(/\{P\}/g, place))
    const id = FROM_LIBRARY + script.id
    if (isTaken(id, name)) continue
    const rel = script.rel.length ? [...script.rel] : ['内阁']
    drawn.push({ id, men: script.men, name, desc: `廷臣奏闻：${name}——伏候圣裁`, hot: 16 + (_h(name) % 18), rel, place })
  }
  return drawn
}

/** Neighbouring quarters must not follow each other through the pool. */
function mixed(text: string): number {
  const folded = (value: number) => (value ^ (value >>> 16)) >>> 0
  return folded(Math.imul(folded(_h(text)), 0x45d9f3b) >>> 0)
}
