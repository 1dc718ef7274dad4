// 三山帽: the eunuch's cap, its back rising in three peaks.
import { blob, line, wash } from '../../ink/brush.mjs'
import { cap } from './wusha.mjs'

export default async function sanshan({ head }, { tall = 0.88, trim = '#9c8552' }) {
  const at = ([x, y]) => head.view.project([x, y, -44]).slice(0, 2)
  const peaks = [[-100, -60], [-116, -130], [-112, -186], [-86, -202], [-62, -184], [-42, -218], [0, -244], [42, -218], [62, -184], [86, -202], [112, -186], [116, -130], [100, -60]]
  const edge = peaks.map(at)
  const inner = peaks.slice(1, 12).map(([x, y]) => at([x * 0.92, y + 8]))
  return {
    behind:
      blob(edge, '#1c181a') +
      wash(7, line([at([-84, -110]), at([-86, -176])], 16, '#6b635a', { alpha: 0.5 }), line([at([-18, -150]), at([0, -214])], 20, '#6b635a', { alpha: 0.45 })) +
      line(edge, 2.8, '#0d0a0a', { press: 'even' }) +
      line(inner, 2.4, trim, { press: 'even', alpha: 0.85 }),
    front: await cap(head, { tall }),
  }
}
