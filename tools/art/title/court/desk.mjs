// The emperor's own table, at the lower edge: a memorial lies open, vermilion is ready, the seal waits.
import { area, bar, blob, line, oval, wash } from '../../ink/brush.mjs'

const DAWN = '#e8a868'

export function desk({ wood = '#4a1a13', gilt = '#b18a42' } = {}) {
  const top = [[356, 752], [1244, 752], [1352, 905], [248, 905]]
  const rim = [[374, 760], [1226, 760], [1318, 905], [282, 905]]
  const out = [
    wash(14, area([[300, 760], [1300, 760], [1420, 910], [180, 910]], '#0a0605', 0.8)),
    area(top, wood),
    wash(14, area([[420, 750], [980, 750], [860, 830], [380, 830]], '#a8502f', 0.5)),
    line([top[0], top[1]], 5, DAWN, { press: 'even', alpha: 0.9, shake: 0.2 }),
    line([rim[3], rim[0], rim[1], rim[2]], 2.4, gilt, { press: 'even', alpha: 0.8, steps: 0 }),
  ]

  // the memorial, folded like a screen: every other leaf in shade
  const leaves = 6
  const leaf = (i, y, t) => [800 + (i - leaves / 2) * (44 + t * 11), y + (i % 2 ? -4 : 3)]
  out.push(wash(4, area([[654, 866], [954, 866], [936, 784], [690, 784]], '#140806', 0.6)))
  for (let i = 0; i < leaves; i++) {
    out.push(area([leaf(i, 778, 0), leaf(i + 1, 778, 0), leaf(i + 1, 860, 1), leaf(i, 860, 1)], i % 2 ? '#cdb489' : '#efdcb2'))
    for (let column = 0.25; column < 1; column += 0.25) {
      const x = (t) => 800 + (i + column - leaves / 2) * (44 + t * 11)
      const ends = 0.34 + 0.5 * Math.abs(Math.sin(i * 2.3 + column * 9))
      out.push(line([[x(0.1), 786], [x(ends), 778 + 82 * ends]], 2.6, '#3a2c22', { press: 'even', alpha: 0.55, shake: 1 }))
    }
  }

  // vermilion in its stone, the brush across its rest
  out.push(oval(1064, 838, 62, 21, '#1c1210'), oval(1064, 833, 58, 18, '#3a2a24'), oval(1064, 834, 43, 12, '#b3301f'), line([[1032, 828], [1060, 824], [1090, 828]], 2.4, DAWN, { alpha: 0.7 }))
  out.push(line([[1018, 806], [1120, 782], [1196, 764]], 8, '#7d5a2e', { press: 'even', shake: 0.1 }), line([[1020, 803], [1196, 761]], 1.8, DAWN, { press: 'even', alpha: 0.7 }), line([[1022, 805], [992, 812]], 11, '#b3301f', { press: 'out' }))

  // the jade seal on its box of yellow silk
  out.push(area([[452, 812], [556, 812], [566, 872], [436, 872]], '#a97a2c'), area([[556, 812], [566, 872], [520, 872], [520, 812]], '#5a3a18', 0.5), oval(504, 812, 53, 9, '#d3a44a'))
  out.push(bar(474, 780, 60, 30, '#9fae93'), bar(512, 780, 22, 30, '#5d6f5f', 0.7), blob([[478, 781], [484, 764], [498, 758], [512, 762], [528, 760], [531, 781]], '#b4c1a6'), line([[480, 779], [487, 765], [500, 760]], 2.6, '#f2e8c8', { alpha: 0.85 }))
  return out.join('')
}
