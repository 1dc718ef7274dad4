import { type BattleState, type Mode, nameOf, placed } from './battle'
import type { Line } from './happening'
import { type BattleUnit, type Kind, TIERS } from './kinds'

// Who stands where: before the battle freely, then one step a bout.

const POS_LAND = ['左翼', '前军·左', '中军', '前军·右', '右翼', '左卫', '后军·左', '后军', '后军·右', '右卫'] as const
const POS_SEA = ['左翼', '前锋·左', '中坚', '前锋·右', '右翼', '左卫', '后队·左', '后队', '后队·右', '右卫'] as const
export const cellName = ({ mode }: BattleState, cell: number): string => (mode === 'sea' ? POS_SEA : POS_LAND)[cell]!

interface Formation {
  name: string
  /** filled in this order: the first takes the first of its kind */
  cells: readonly (readonly [cell: number, kind: Kind])[]
}
export const FORMATIONS: Readonly<Record<Mode, Readonly<Record<string, Formation>>>> = {
  land: {
    fengshi: {
      name: '锋矢阵',
      cells: [
        [2, 'hu'],
        [7, 'bj'],
        [1, 'qi'],
        [3, 'jd'],
        [0, 'bj'],
        [4, 'ws'],
        [6, 'che'],
        [8, 'ws'],
      ],
    },
    fangyuan: {
      name: '方圆阵',
      cells: [
        [1, 'bj'],
        [3, 'bj'],
        [0, 'qi'],
        [4, 'qi'],
        [2, 'hu'],
        [7, 'che'],
        [6, 'ws'],
        [8, 'jd'],
      ],
    },
    cheying: {
      name: '车营固守',
      cells: [
        [6, 'che'],
        [7, 'che'],
        [8, 'bj'],
        [1, 'hu'],
        [3, 'bj'],
        [2, 'jd'],
        [0, 'ws'],
        [4, 'ws'],
      ],
    },
  },
  sea: {
    fengshi: {
      name: '锋矢突进',
      cells: [
        [2, 'pj'],
        [7, 'fj'],
        [1, 'fj'],
        [3, 'fj'],
        [0, 'hc'],
        [4, 'hc'],
        [6, 'sc'],
        [8, 'sc'],
      ],
    },
    fangyuan: {
      name: '雁行阵列',
      cells: [
        [1, 'fj'],
        [3, 'fj'],
        [0, 'sc'],
        [4, 'sc'],
        [2, 'pj'],
        [7, 'fj'],
        [6, 'hc'],
        [8, 'hc'],
      ],
    },
    cheying: {
      name: '坚壁守势',
      cells: [
        [6, 'sc'],
        [7, 'sc'],
        [8, 'fj'],
        [1, 'pj'],
        [3, 'fj'],
        [2, 'fj'],
        [0, 'hc'],
        [4, 'hc'],
      ],
    },
  },
}

/** Room for the others: the front from its middle outwards, then the rear. */
const ROOM = [2, 1, 3, 0, 4, 7, 6, 8, 5, 9]
const worth = ({ t }: BattleUnit): number => TIERS[t].atk * TIERS[t].def

/** Who has no place of his own in it takes one that is free, the best in front. */
export function preset(battle: BattleState, id: string): void {
  const formation = Object.entries(FORMATIONS[battle.mode]).find(([name]) => name === id)?.[1]
  if (battle.bout || !formation) return
  for (let cell = 0; cell < 10; cell++) takeBack(battle, cell)
  for (const [cell, kind] of formation.cells) {
    const waiting = battle.bench.findIndex((unit) => unit?.t === kind)
    if (waiting >= 0) send(battle, waiting, cell)
  }
  const free = ROOM.filter((cell) => !battle.mine[cell])
  const others = placed(battle.bench).sort((one, other) => worth(other) - worth(one))
  for (const [i, unit] of others.slice(0, free.length).entries()) send(battle, battle.bench.indexOf(unit), free[i]!)
}
/** From the bench onto an empty cell. */
export function send(battle: BattleState, waiting: number, cell: number): void {
  battle.mine[cell] = battle.bench[waiting] ?? null
  battle.bench[waiting] = null
}
export function takeBack(battle: BattleState, cell: number): void {
  const unit = battle.mine[cell]
  if (!unit) return
  battle.bench.push(unit)
  battle.mine[cell] = null
}

export function neighbours(one: number, other: number): boolean {
  const sameRow = Math.floor(one / 5) === Math.floor(other / 5)
  return sameRow ? Math.abs(one - other) === 1 : Math.abs(one - other) === 5
}
/** The one change of formation in a bout: two neighbouring cells change places, whatever stands in the other. */
export function swap(battle: BattleState, from: number, to: number): Line | undefined {
  const [unit, other] = [battle.mine[from], battle.mine[to] ?? null]
  if (battle.over || battle.moved || !unit || unit.rout || !neighbours(from, to)) return undefined
  battle.mine[to] = unit
  battle.mine[from] = other
  battle.moved = true
  return { tone: 'p', text: `【变阵】${nameOf(unit)}移驻${cellName(battle, to)}${other ? `，${nameOf(other)}换位。` : '。'}` }
}
/** How many parts of the army stand on the field. */
export const deployed = ({ mine }: BattleState): number => placed(mine).length
