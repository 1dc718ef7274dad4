// 立领: a standing collar with gold clasps, which late Ming ladies wear closed up to the chin, under a coat or waistcoat.
import { area, dot, line, within } from '../../ink/brush.mjs'
import { darker, GOLD, lighter, mix } from '../../ink/colour.mjs'
import { painted } from '../canvas.mjs'
import { along } from '../../ink/numbers.mjs'
import { cloth, dyed, edgeOf } from '../cloth/silk.mjs'
import { folds, silhouette } from './body.mjs'
import { band } from './crossed.mjs'
import { neck } from './neck.mjs'

export const sleeve = ({ colour = '#d8cdb8', over = '', sleeveless, pattern = 'plum' }) => (over && !sleeveless ? { colour: over, pattern } : { colour, pattern: over ? undefined : pattern })

/**
 * @param {object} silk
 * @param {string} silk.colour of the jacket
 * @param {string} [silk.over] colour of an open coat; with `sleeveless` of a waistcoat
 * @param {string} [silk.pattern] of whatever is outermost
 */
export default async function standing({ body, look, width, id }, { colour: vat = '#d8cdb8', over = '', sleeveless = false, pattern = 'plum', trim, thread, strength, clasps = GOLD }) {
  const colour = dyed(vat, id)
  const outer = over && dyed(over, id)
  const outside = over && !sleeveless ? outer : colour
  const silk = cloth({ colour, pattern: over ? undefined : pattern, thread: thread ?? lighter(colour, 0.6), strength })
  const coat = over && cloth({ colour: outer, pattern, thread: thread ?? lighter(outer, 0.6), strength })
  const edge = [[-30, width + 30], [14, width + 24], [90, 66], [180, 46], [340, 44]]
  const arm = [[-30, 170], [40, 160], [90, 128], [150, 124], [340, 128]]
  const on = (x, y, lift = 3) => body.at(Math.max(-1, Math.min(1, x / (body.width(y) * 0.97))) * body.width(y) * 0.97, y, lift).slice(0, 2)
  const out = [
    await painted(body, (p) => (over && Math.abs(p.x) > along(edge, p.y) && !(sleeveless && Math.abs(p.x) > along(arm, p.y)) ? coat(p) : silk(p)), { ink: edgeOf(outside), width: 2.4 }),
    folds(body, outside),
  ]
  const middle = [[0, 26], [0, 150], [0, 340]].map(([x, y]) => on(x, y))
  out.push(line(middle, 2, edgeOf(colour), { press: 'even', alpha: 0.8 }))
  if (over) {
    for (const side of [-1, 1]) {
      out.push(within(silhouette(body), band(edge.map(([y, x]) => on(side * x, y)), 18, trim ?? darker(outer, 0.3), { line: GOLD })))
      if (sleeveless) out.push(within(silhouette(body), band(arm.slice(1).map(([y, x]) => on(side * x, y)), 8, trim ?? darker(outer, 0.3))))
    }
  }
  // the collar: two stiff ends that meet under the chin
  const round = (angles, y, out = 0) => angles.map((a) => body.view.project([Math.sin(a) * (width + 9 + out), y + Math.cos(a) * 34, Math.cos(a) * (width + 4 + out) - 8]).slice(0, 2))
  const front = [-1.62, -1.1, -0.6, -0.25, 0, 0.25, 0.6, 1.1, 1.62]
  const [top, foot] = [round(front, -48), round(front, -14, 5)]
  const stand = mix(colour, '#f4ecda', 0.25)
  const nape = round([1.62, 2.1, 2.6, 3.14, 3.68, 4.18, 4.66], -46) // one looks into it
  out.push(area([...top, ...nape], darker(stand, 0.42)), line(nape, 2, edgeOf(colour), { press: 'even' }))
  const throat = [...top, [top.at(-1)[0], top[0][1] - 190], [top[0][0], top[0][1] - 190]]
  out.push(within(throat, await neck(body, look, width)))
  out.push(`<path d="M${[...top, ...foot.reverse()].map((p) => p.map((v) => v.toFixed(1)).join(' ')).join('L')}Z" fill="${stand}"/>`)
  foot.reverse()
  out.push(line(top, 2, edgeOf(colour), { press: 'even' }), line(foot, 2, edgeOf(colour), { press: 'even' }), ...[0, 8].map((i) => line([top[i], foot[i]], 2, edgeOf(colour), { press: 'even' })), line([top[4], foot[4]], 2, edgeOf(colour), { press: 'even' }), line(top.map(([x, y]) => [x, y + 4]), 2, darker(stand, 0.3), { press: 'even', alpha: 0.4 }))
  const clasp = ([x, y]) => [-5, 5].map((d) => dot(x + d, y, 6, '#3a2612') + dot(x + d, y, 4.6, clasps)).join('') + dot(x, y, 3, '#f6e6b8')
  out.push(clasp([(top[4][0] + foot[4][0]) / 2, top[4][1] + 9]), clasp([(top[4][0] + foot[4][0]) / 2, foot[4][1] - 5]), clasp(on(0, 74)))
  return out.join('')
}
