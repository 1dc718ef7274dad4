import { asHere } from '../../../core/reign/in-exile'
import { provLost } from '../../../core/reign/lands'
import { flagsHold } from '../../../core/saves/check'
import { list, number, record, text } from '../../../core/saves/shapes'
import { S } from '../../../core/state'
import type { Trace } from './record'

// What the next report is compared with: how things stood when the last one was read, and what has been decided since.

const living = (): number => S.officials.filter(({ dead }) => !dead).length

/** lands and prefectures in the enemy's hands, or in those of another Ming court */
function lostPlaces(): string[] {
  const lands = Object.keys(S.provinces).filter((name) => provLost(name) || S.provinces[name]!.nmOwner === 'rival')
  const prefectures = Object.keys(S.fuOwn).filter((name) => S.fuOwn[name] !== 'ming')
  return [...lands, ...prefectures]
}

export function beginQuarter(): void {
  const { treasury: tr, grain: gr, people: pe, army: ar, authority: au } = S
  S.flags._sjLog = []
  S.flags._seasonSnap = { tr, gr, pe, ar, au, offs: living(), lost: lostPlaces() }
}

/** nothing in a reign's first report */
export function traceOfQuarter(): Trace | undefined {
  const then = S.flags._seasonSnap
  if (then?.tr === undefined) return
  const { tr, gr = 50, pe = 50, ar = 50, au = 50, offs = living() } = then
  return {
    treasury: S.treasury - tr,
    grain: S.grain - gr,
    people: S.people - pe,
    army: S.army - ar,
    authority: S.authority - au,
    officials: living(),
    gone: living() - offs,
  }
}
/** since then */
export function placesLost(): string[] {
  const before = S.flags._seasonSnap?.lost
  return before ? lostPlaces().filter((place) => !before.includes(place)) : []
}

/** Notes one of the emperor's decisions for the quarter's report. */
export function _sjLog(line: string): void {
  if (line) S.flags._sjLog = [...(S.flags._sjLog ?? []), asHere(line)]
}

flagsHold({
  _sjLog: list(text),
  _seasonSnap: record({}, { tr: number, gr: number, pe: number, ar: number, au: number, offs: number, lost: list(text) }),
})
declare module '../../../core/state' {
  interface Flags {
    _sjLog: string[]
    _seasonSnap: { tr?: number; gr?: number; pe?: number; ar?: number; au?: number; offs?: number; lost?: string[] }
  }
}
