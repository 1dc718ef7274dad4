import type { Report } from '../../../core/report'
import { loss, S } from '../../../core/state'
import { armies } from '../expedition'

const EACH = 0.012
const WORST = 5
/** An army in the field wears out the realm's weapons; granaries along the way keep them dry. */
export function warWearSeason(report: Report): void {
  if (!armies().length) return
  const granaries = Object.values(S.cityBld ?? {}).filter(({ granary }) => granary).length
  loss(S, 'armsQ', armies().length * EACH * Math.max(0.75, 1 - 0.015 * granaries), WORST)
  report.line('大军在外，甲仗日敝：军器成色微降，军械局可重铸。', 'lasting')
}
