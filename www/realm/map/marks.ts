import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { P } from '../../core/reign/lands'
import { reported } from '../../core/reign/reported'
import { S } from '../../core/state'
import type { ArmyUnit } from '../../military/register/army'
import { REGIONS } from './geometry/regions'
import { bandOf, isProvince } from './holders'

// What hangs on the name of a province: its armies, a band of rebels, a disaster.

export interface Mark {
  kind: 'troop' | 'foe' | 'woe'
  /** the longest that finds room is written; a disaster's last letter tells how heavy it is */
  texts: readonly string[]
  title?: string
  /** hungry or disheartened men */
  low?: boolean
  /** a frontier town's commander holds the province */
  led?: boolean
}

const SHOWN = 2
const GLYPHS: Readonly<Record<string, string>> = { bu: '步', qi: '骑', shui: '舟', pao: '炮' }
const glyphOf = (unit: ArmyUnit): string => (unit.id === 'xinjun' ? '新' : (GLYPHS[unit.kind] ?? '兵'))

/** by region; one without marks is missing */
export function mapMarks(): Map<string, Mark[]> {
  const found = new Map<string, Mark[]>()
  for (const { name } of REGIONS) {
    const marks = [woeIn(name), ...(S.flags.hideChips ? [] : [troopsIn(name), bandIn(name)])].filter((mark): mark is Mark => !!mark)
    if (marks.length) found.set(name, marks)
  }
  return found
}

/** Standing garrisons are no army, unless they were raised by recruitment. */
const isArmy = (unit: ArmyUnit): boolean => unit.men >= 0.5 && (!unit._garrison || !!unit._recruited)

function troopsIn(province: string): Mark | null {
  const units = S.forces.ming.filter((unit) => unit.prov === province && isArmy(unit)).sort((a, b) => b.men - a.men)
  if (!units.length) return null
  const shown = units.slice(0, SHOWN).map((unit) => glyphOf(unit) + fmtN(unit.men))
  if (units.length > SHOWN) shown.push(`+${units.length - SHOWN}`)
  const total = units.reduce((sum, unit) => sum + unit.men, 0)
  const town = ops.townOfProv?.(province)
  const led = !!town && !!S.garrisons[town.id]?.zb
  return {
    kind: 'troop',
    texts: [shown.join(' '), `兵${fmtN(total)}`, '兵'],
    title: `${province} 驻军 计${fmtN(total)}万${town ? ` · ${town.name}${led ? '·镇将' : ''}` : ''}`,
    low: units.some((unit) => (unit.supply ?? 100) < 35 || (unit.morale ?? 100) < 35),
    led,
  }
}

function bandIn(province: string): Mark | null {
  const band = bandOf(province)
  if (!band || band.men < 0.5) return null
  const { txt, brief } = ops._rebFog?.(band) ?? { txt: '', brief: '' }
  return { kind: 'foe', texts: [`贼${brief}`, '贼'], title: `${band.name || '流寇'} ${txt}` }
}

const LEVELS: Readonly<Record<string, string>> = { 严重: '重', 中等: '中' }
function woeIn(name: string): Mark | null {
  const province = isProvince(name) ? P(name) : undefined
  const disaster = province && reported(name, province).disaster
  if (!disaster) return null
  const level = LEVELS[province.disasterLv ?? ''] ?? '轻'
  return { kind: 'woe', texts: [disaster.slice(0, 2) + level, `灾${level}`, '灾'] }
}
