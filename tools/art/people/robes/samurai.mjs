// 裃: stiff wings over the shoulders of a crossed robe, the house's crest on each side. Japan's lords and councillors.
import { line } from '../../ink/brush.mjs'
import { darker, lighter } from '../../ink/colour.mjs'
import { cloth, edgeOf } from '../cloth/silk.mjs'
import { soft } from '../cloth/soft.mjs'
import crossed from './crossed.mjs'

const CRESTS = {
  /** three hollyhock leaves in a ring */
  hollyhock: (x, y, r, c) => `<circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="${c}" stroke-width="${r * 0.14}"/>${[0, 120, 240].map((a) => `<path transform="translate(${x} ${y}) rotate(${a}) scale(${r / 20})" d="M0-1C-9-4-11-13 0-17C11-13 9-4 0-1Z" fill="${c}"/>`).join('')}`,
  /** a cross in a ring */
  cross: (x, y, r, c) => `<circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="${c}" stroke-width="${r * 0.26}"/><path d="M${x} ${y - r}V${y + r}M${x - r} ${y}H${x + r}" stroke="${c}" stroke-width="${r * 0.26}"/>`,
  /** three fans */
  fans: (x, y, r, c) => [0, 120, 240].map((a) => `<path transform="translate(${x} ${y}) rotate(${a}) scale(${r / 20})" d="M0-2L-10-16Q0-23 10-16Z" fill="${c}"/>`).join(''),
}

export const sleeve = ({ colour = '#4a4a58', pattern = 'stripes' }) => ({ colour, pattern, strength: 0.12 })

/** @param {{colour?: string, wings?: string, crest?: keyof typeof CRESTS, pattern?: string}} how */
export default async function samurai(scene, { colour = '#4a4a58', wings = '#2a3444', crest = 'hollyhock', pattern = 'stripes' }) {
  const { body, width } = scene
  const on = (x, y, lift = 9) => body.at(Math.max(-1, Math.min(1, x / (body.width(y) * 0.985))) * body.width(y) * 0.985, y, lift).slice(0, 2)
  const out = [await crossed(scene, { colour, pattern, strength: 0.12, trim: darker(colour, 0.2), wide: 22 })]
  for (const side of [-1, 1]) {
    const [tipX, tipY] = body.view.project([side * 266, 24, 20])
    const wing = [on(side * (width + 4), -20), on(side * 64, 60), on(side * 46, 160), on(side * 34, 340), on(side * 128, 340), on(side * 150, 190), on(side * 206, 92), [tipX, tipY + 18], [tipX - side * 6, tipY - 6], on(side * 190, 12, 16), on(side * 120, -14, 12)]
    const pleat = { points: [on(side * 104, 0), on(side * 100, 140), on(side * 84, 330)], depth: 6, width: 7, ink: 0.5, ridge: side }
    out.push(await soft(wing, cloth({ colour: wings, gloss: 0.3, pattern: 'homespun', thread: lighter(wings, 0.3), strength: 0.08 }), { round: 12, high: 4, lean: [side * 0.12, -0.06], folds: [pleat], ink: edgeOf(wings), width: 2.4 }))
    const [x, y] = on(side * 112, 96, 11)
    out.push(CRESTS[crest](+x.toFixed(1), +y.toFixed(1), 17, '#efe6d0'))
  }
  out.push(line([on(-34, 250, 10), on(0, 254, 10), on(34, 250, 10)], 8, darker(wings, 0.4), { press: 'even' }))
  return out.join('')
}
