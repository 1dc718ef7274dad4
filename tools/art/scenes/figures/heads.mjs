// Heads of small persons: by their hat one knows them.
import { area, bar, blob, dot, line, oval } from '../../ink/brush.mjs'
import { CINNABAR, darker, INK } from '../../ink/colour.mjs'

const face = ([x, y], s, skin) => oval(x, y, s * 0.058, s * 0.072, skin) + oval(x - s * 0.02, y + s * 0.02, s * 0.034, s * 0.045, darker(skin, 0.3), 0.35)

/** Each draws a head round the point `at`, for a person `s` high. */
export const HEADS = {
  bun: (at, s, facing, skin) => {
    const [x, y] = at
    return face(at, s, skin) + oval(x - facing * s * 0.018, y - s * 0.035, s * 0.06, s * 0.048, '#1d1716') + dot(x - facing * s * 0.02, y - s * 0.095, s * 0.026, '#1d1716')
  },
  cloth: (at, s, facing, skin) => {
    const [x, y] = at
    return face(at, s, skin) + oval(x - facing * s * 0.01, y - s * 0.04, s * 0.066, s * 0.048, '#d8cbb0') + line([[x - facing * s * 0.06, y - s * 0.02], [x - facing * s * 0.11, y + s * 0.03]], s * 0.03, '#b9ab8d', { press: 'out' })
  },
  straw: (at, s, _facing, skin) => {
    const [x, y] = at
    const rim = [[x - s * 0.15, y - s * 0.02], [x, y - s * 0.15], [x + s * 0.15, y - s * 0.02], [x, y + s * 0.012]]
    return face(at, s, skin) + blob(rim, '#c9ac6c') + line([[x - s * 0.1, y - s * 0.03], [x, y - s * 0.13]], s * 0.012, '#7d6536') + line([[x + s * 0.1, y - s * 0.03], [x, y - s * 0.13]], s * 0.012, '#7d6536') + line([rim[0], rim[3], rim[2]], Math.max(0.8, s * 0.014), INK, { alpha: 0.7 })
  },
  wusha: (at, s, facing, skin) => {
    const [x, y] = at
    return face(at, s, skin) + bar(x - s * 0.2, y - s * 0.058, s * 0.4, s * 0.022, '#191516') + area([[x - s * 0.064, y - s * 0.03], [x - s * 0.066, y - s * 0.09], [x - facing * s * 0.03, y - s * 0.14], [x + s * 0.06, y - s * 0.1], [x + s * 0.064, y - s * 0.03]], '#191516')
  },
  helmet: (at, s, facing, skin) => {
    const [x, y] = at
    return face(at, s, skin) + area([[x - s * 0.08, y + s * 0.05], [x - s * 0.074, y - s * 0.05], [x, y - s * 0.13], [x + s * 0.074, y - s * 0.05], [x + s * 0.06, y - s * 0.03], [x - facing * s * 0.03, y - s * 0.03], [x - facing * s * 0.03, y + s * 0.05]], '#4c4d52') + line([[x, y - s * 0.12], [x - facing * s * 0.04, y - s * 0.19]], s * 0.035, CINNABAR, { press: 'out' })
  },
}
