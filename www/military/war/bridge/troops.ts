import { fmtN } from '../../../core/reign/figures'
import { hasTech } from '../../../core/reign/reforms'
import { S } from '../../../core/state'
import { _shipPower } from '../../../realm/buildings/arsenal/stock'
import type { ArmyUnit } from '../../register/army'
import { unitOf } from '../../register/doors'
import { _hunMix, cavalryOf } from '../../register/kinds'
import type { Drawn } from '../../register/strength'

// What an army is on the battle page: kinds and how many of each, in thousands on land and in hundreds at sea.

/** in the order in which they take their places */
const KINDS = ['xj', 'jd', 'qi', 'hu', 'che', 'bj', 'ws'] as const
type Kind = (typeof KINDS)[number]
type Men = Record<Kind, number>

/** Firearms so worn fight as foot. */
const WORN = 40
/** those of the army that was drawn up last stay behind */
let gunsWorn = false
export const leavesGuns = (): boolean => gunsWorn

export function battleMyStr(army: { drawn: Drawn; men: number }, sea: boolean): string {
  const men = arrayed(army)
  gunsWorn = !sea && men.hu > 0 && S.armsQ < WORN
  return sea ? fleet(army.men) : cut(men)
}

/** what ten thousand men can sail and fill, in Fujian ships */
export const SHIPS_A_MAN = 4
/** Ships without men stay in harbour. */
function fleet(aboard: number): string {
  const share = Math.min(1, (SHIPS_A_MAN * aboard) / Math.max(1, _shipPower()))
  const [sha, fu, pj, jb] = [S.ships.sha * share, S.ships.fu * share, S.ships.pj * share, S.ships.jb * share]
  const [galleons, gunboats] = [Math.floor(jb / 2), Math.floor(pj / 2)]
  const ships = [
    ...Array(gunboats ? Math.min(galleons, 8) : galleons).fill('jb.4'),
    ...Array(gunboats).fill('pj.4'),
    ...Array(Math.floor(fu / 6)).fill('fj.6'),
    ...Array(Math.floor(sha / 6)).fill('sc.5'),
    ...['hc.3', 'hc.3'],
  ]
  return ships.slice(0, 10).join(',')
}

function arrayed({ drawn, men: all }: { drawn: Drawn; men: number }): Men {
  const men: Men = { xj: 0, jd: 0, qi: 0, hu: 0, che: 0, bj: 0, ws: 0 }
  for (const id in drawn) {
    const unit = unitOf(id)
    if (unit) place(men, unit, drawn[id]!)
    else men[STRUCK_OFF[id] ?? 'bj'] += drawn[id]!
  }
  if (hasTech('cheying') && men.bj >= 4) move(men, fmtN(men.bj / 4), 'che')
  const foot = men.bj + men.ws
  if (!men.hu && hasTech('hongyi') && foot >= 2) move(men, fmtN(foot / 5), 'hu')
  else if (!men.hu && S.arms.huo >= 2 && foot >= 3) move(men, fmtN(foot * 0.15), 'hu')
  if (!KINDS.some((kind) => men[kind] > 0)) men.bj = all || 5
  return men
}

/** Men whose unit is no more stand under their kind. */
const STRUCK_OFF: Readonly<Record<string, Kind>> = { qi: 'qi', zhong: 'jd', pao: 'hu', shenji: 'hu' }

function place(men: Men, unit: ArmyUnit, drawn: number): void {
  const foot = unit.supply < 45 || unit.morale < 50 ? 'ws' : 'bj'
  const horse = cavalryOf(unit) === 'zhong' ? 'jd' : 'qi'
  if (unit.kind === 'hun') {
    const mix = _hunMix(unit)
    men[foot] += drawn * mix.bu
    men.qi += drawn * mix.qi
    men.hu += drawn * mix.pao
  } else if (unit.id === 'xinjun') men.xj += drawn
  else if (unit.kind === 'qi') men[horse] += drawn
  else if (unit.kind === 'pao' || unit.kind === 'shenji') men.hu += drawn
  else men[unit.kind === 'bu' ? foot : 'bj'] += drawn
}
/** out of the foot, the better men first */
function move(men: Men, number: number, kind: Kind): void {
  const good = Math.min(number, men.bj)
  men.bj -= good
  men.ws -= number - good
  men[kind] += number
}

const PLACES = 9
/** Nobody who has no place of his own joins those of another kind: a larger army stands in larger units. */
function cut(men: Men): string {
  const kinds = KINDS.filter((kind) => men[kind] > 0.05)
  const all = kinds.reduce((sum, kind) => sum + men[kind], 0)
  let chunk = all >= 9 ? 1.5 : Math.max(0.3, fmtN(all / 6))
  const units = (kind: Kind): number => Math.ceil((men[kind] - 0.05) / chunk)
  while (kinds.reduce((sum, kind) => sum + units(kind), 0) > PLACES) chunk += 0.1
  return kinds
    .flatMap((kind) => {
      const sizes = Array.from({ length: units(kind) }, (_, i) => Math.min(chunk, men[kind] - i * chunk))
      return sizes.map((size) => `${kind === 'hu' && gunsWorn ? 'bj' : kind}.${Math.max(1, Math.round(size * 10))}`)
    })
    .join(',')
}
