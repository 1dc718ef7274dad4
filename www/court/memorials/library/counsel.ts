import { FX_LABEL, type Measure } from '../../../core/effects'
import type { Course, Span } from './family'

// The line beneath an answer: what is said of it, then its figures, unless it says itself where {效} they stand.

const ACCOUNTS = ['treasury', 'neichu', 'grain']
const CALLED: { readonly [M in Measure]?: string } = { grain: '漕粮', enemyRate: '敌气焰', partyHeat: '党争' }
const UNITS: { readonly [M in Measure]?: string } = { troops: '万', enemyRate: '%' }

export function counsel({ hint, effect }: Pick<Course, 'hint' | 'effect'>): string {
  const figures = (Object.keys(effect) as Measure[]).map((measure) => figure(measure, effect[measure]!)).join(' · ')
  return hint.includes('{效}') ? hint.replace('{效}', figures) : `${hint}——${figures}`
}

/** 国库-10~22, 士绅-3~-5: an account says once that it loses. */
function figure(measure: Measure, span: Span): string {
  const [least, most] = (typeof span === 'number' ? [span] : span).map((value) => (measure === 'enemyRate' ? value * 100 : value))
  const further = most && `~${ACCOUNTS.includes(measure) ? Math.abs(most) : most}`
  return `${CALLED[measure] ?? FX_LABEL[measure][0]}${least! > 0 ? '+' : ''}${least}${further ?? ''}${UNITS[measure] ?? ''}`
}
