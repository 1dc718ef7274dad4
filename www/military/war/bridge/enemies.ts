import { DIFFS, levelOf } from '../../../core/reign/battle-levels'
import { fmtN, within } from '../../../core/reign/figures'
import { own, S } from '../../../core/state'
import { hundredths } from '../../register/strength'
import { stageOf } from '../stages'
import type { WarTarget } from '../targets'
import { foePower } from '../targets/strength'

// Whom the battle page lets the enemy lead: kinds and how many of each, in thousands on land and in hundreds at sea. One line for
// each stage of a war.

const LAND: Readonly<Record<string, readonly string[]>> = {
  liao: [
    'baqi.7,baqi.6,bazu.8,baqi.6,baqi.7,mg.5,bazu.6,hj.4,baqi.5,mg.5',
    'baqi.8,baqi.7,bazu.9,baqi.7,hj.6,bazu.7,mg.5,baqi.6,hj.5',
    'baqi.9,baqi.8,bazu.10,baqi.8,hj.8,bazu.8,hj.6,baqi.7,mg.6',
    'baqi.9,baqi.9,bazu.10,baqi.9,hj.9,bazu.9,hj.7,baqi.8,baqi.7',
    'baqi.10,baqi.9,bazu.11,baqi.9,hj.10,bazu.9,hj.8,baqi.8,baqi.8',
  ],
  chahar: ['mg.8,mg.7,baqi.5,mg.7,mg.6,baqi.6,mg.6', 'mg.9,mg.8,baqi.7,mg.8,baqi.7,mg.7,mg.6'],
  korea: ['baqi.6,bazu.7,baqi.6,mg.6,bazu.6,hj.4', 'baqi.7,bazu.8,hj.5,baqi.7,mg.6,bazu.7', 'baqi.8,bazu.9,hj.7,baqi.8,bazu.8,mg.7'],
  beifa: ['baqi.9,bazu.10,hj.8,baqi.9,bazu.9,baqi.8', 'baqi.10,bazu.11,hj.9,baqi.10,bazu.10,baqi.9', 'baqi.11,bazu.12,hj.10,baqi.11,bazu.11,baqi.10'],
  khalkhaw: ['mg.8,mg.7,mg.8,baqi.5,mg.7,mg.6'],
  annamw: ['baqi.4,bazu.5,mg.6,bazu.5,mg.5,bazu.6,mg.5', 'baqi.5,bazu.6,mg.6,bazu.6,mg.6,hj.3,bazu.5'],
  miandianw: ['baqi.4,bazu.5,mg.5,bazu.6,mg.5,bazu.5,mg.6', 'baqi.5,bazu.6,mg.6,bazu.6,mg.6,bazu.6'],
  yeerqiangw: ['mg.6,bazu.5,mg.7,mg.5,bazu.5,mg.6', 'mg.7,bazu.6,mg.7,mg.6,bazu.6,mg.6'],
}
const SEA: Readonly<Record<string, readonly string[]>> = {
  nihon: ['hd.6,hd.5,kd.4,hd.6,kd.5,hd.5,kd.4,hd.5', 'hd.7,hd.6,kd.5,jb.4,hd.6,kd.5,hd.6,jb.4'],
  kuye: ['hd.3,hd.2,kd.2,hd.3,hd.2'],
  taiwanw: ['jb.5,hd.5,jb.4,hd.4,kd.4,jb.5,hd.5', 'jb.6,jb.5,hd.5,kd.5,jb.5,hd.5,kd.4,jb.5'],
}

export function battleFoeStr(target: WarTarget, stage: number): string {
  const known = own(target.sea ? SEA : LAND, target.id)
  if (!known) return target.sea ? fleet(target) : host(target)
  const line = known[Math.min(stage, known.length - 1)]!
  const scale = SCALED[target.id]?.(S.forces.qing.men) ?? 1
  return line.replace(/\d+/g, (count) => String(Math.max(1, Math.round(Number(count) * scale))))
}
/** The Later Jin send what they have. */
const byTheJin = (men: number): number => within(men / 10, 0.7, 2.2)
const SCALED: { readonly [target: string]: (men: number) => number } = {
  liao: byTheJin,
  beifa: byTheJin,
  korea: (men) => within(0.75 + men / 40, 0.8, 1.2),
}

/** How many he leads into the next battle, in ten thousands: on land whoever stands on the battle page, so plan, battle and ledger
 * know one enemy. A fleet is the smaller part of those who come by sea; only `inPerson` the emperor meets nobody else. */
export function foeMen(target: WarTarget, inPerson = false): number {
  if (target.sea && !inPerson) return fmtN(foePower(target) / 2)
  const counts = battleFoeStr(target, stageOf(target.id)).match(/\d+/g)!
  const men = counts.reduce((sum, count) => sum + Number(count), 0) * DIFFS[levelOf(S.diff)].foeMen
  return hundredths(men / (target.sea ? 100 : 10))
}

const strength = ({ enemy }: WarTarget): number => Math.round((fmtN(enemy()) || 8) / 2)
const troops = (count: number, troop: (i: number) => string): string => Array.from({ length: count }, (_, i) => troop(i)).join(',')
const fleet = (target: WarTarget): string =>
  troops(within(strength(target) + 2, 4, 6), (i) => (i % 3 === 2 ? `kd.${3 + (i % 2)}` : `hd.${4 + (i % 3)}`))
const host = (target: WarTarget): string => troops(within(strength(target) + 3, 4, 7), (i) => (i % 3 === 2 ? 'bazu.6' : `mg.${4 + (i % 4)}`))
