import type { BattleState, Mode } from '../rules/battle'
import { cellName } from '../rules/formation'
import { type BattleUnit, TIERS } from '../rules/kinds'
import { foeLook } from '../rules/skins'

// The board for who hears it: 中军，边军步卒，八千人，士气六十.

const DIGITS = '零一二三四五六七八九'
const UNITS = ['', '十', '百', '千']

/** a whole number below a hundred million */
export function inWords(value: number): string {
  if (value >= 10000) {
    const rest = value % 10000
    return `${inWords(Math.floor(value / 10000))}万${rest ? (rest < 1000 ? '零' : '') + inWords(rest) : ''}`
  }
  const digits = [...String(value)].map(Number)
  const words = digits.map((digit, i) => (digit ? DIGITS[digit]! + UNITS[digits.length - 1 - i]! : '零')).join('')
  return words
    .replace(/零+/g, '零')
    .replace(/(.)零$/, '$1')
    .replace(/^一十/, '十')
}
const menInWords = (men: number, mode: Mode): string => {
  const single = Math.round(men * (mode === 'sea' ? 100 : 1))
  return `${inWords(single < 1000 ? single : Math.round(single / 100) * 100)}人`
}

function spoken({ men, mor, rout }: BattleUnit, name: string, mode: Mode): string {
  return rout ? `${name}，已溃` : `${name}，${menInWords(men, mode)}，士气${inWords(Math.max(0, Math.round(mor)))}`
}
export function ourCell(battle: BattleState, unit: BattleUnit | null | undefined, cell: number): string {
  return `${cellName(battle, cell)}，${unit ? spoken(unit, TIERS[unit.t].name, battle.mode) : '空'}`
}
/** An enemy is named by whom he stands before. */
export function foeCell(battle: BattleState, unit: BattleUnit, cell: number): string {
  const place = cell > 4 ? `当我${cellName(battle, 9 - cell)}` : `敌后排，当我${cellName(battle, 4 - cell)}`
  return `${place}，${unit.fog ? '未探明' : spoken(unit, foeLook(battle.foeSkin, unit.t)[0], battle.mode)}`
}
