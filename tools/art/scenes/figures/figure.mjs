// A small person who does something. Good up to 100 px; nearer than that they would need a face.
import { area, blob, dot, line, oval, smooth } from '../../ink/brush.mjs'
import { darker, INK, lighter } from '../../ink/colour.mjs'
import { HEADS } from './heads.mjs'
import { POSES } from './poses.mjs'

/**
 * @param {number} x the point between the feet
 * @param {number} y
 * @param {number} height standing
 * @param {object} who
 * @param {keyof typeof POSES} who.pose
 * @param {1 | -1} [who.facing]
 * @param {'short' | 'long'} [who.dress] jacket and trousers, or a robe
 * @param {string} who.colour
 * @param {keyof typeof HEADS} [who.head]
 * @param {ReturnType<import('../../ink/random.mjs').seeded>} chance no two stand alike
 * @returns {{svg: string, hand: number[], shoulder: number[]}} hand and shoulder are for what he holds
 */
export function figure(x, y, height, { pose, facing = 1, dress = 'short', colour, trousers = '#cdbd9c', skin = '#c98f62', head = 'bun' }, chance) {
  const size = height * (1 + chance.near(0.06))
  const stir = () => chance.near(0.014)
  const at = ([a, b]) => [x + facing * (a + stir()) * size, y - (b + stir()) * size]
  const joints = POSES[pose]
  const hip = at(joints.hip)
  const neck = at(joints.neck)
  const [hand, farHand] = joints.hands.map(at)
  const [knee, farKnee] = joints.knees.map(at)
  const [foot, farFoot] = joints.feet.map(at)
  const dark = darker(colour, 0.4)
  const spine = Math.atan2(neck[1] - hip[1], neck[0] - hip[0])
  const across = (point, width, along = 0) => [point[0] - Math.sin(spine) * width * size + Math.cos(spine) * along * size, point[1] + Math.cos(spine) * width * size + Math.sin(spine) * along * size]
  const limb = (points, width, tone) => line(points, width * size, tone, { press: 'even', shake: 0.12, steps: 4 })
  const elbow = (from, to) => [(from[0] + to[0]) / 2 - facing * 0.02 * size, (from[1] + to[1]) / 2 + 0.05 * size]
  const shoulder = across(neck, 0, -0.04)
  const out = [oval(x + size * 0.05, y + 1, size * 0.24, size * 0.035, '#1a120c', 0.3)]

  const arm = (to, tone) => limb([shoulder, elbow(shoulder, to), to], 0.085, tone) + dot(to[0], to[1], size * 0.03, skin)
  out.push(arm(farHand, dark))
  if (dress === 'short') {
    const leg = (k, f, tone, shin) => limb([hip, k], 0.115, tone) + limb([k, f], 0.075, shin) + line([f, [f[0] + facing * size * 0.07, f[1] + 1]], size * 0.04, '#3a2a20', { press: 'even' })
    out.push(leg(farKnee, farFoot, darker(trousers, 0.35), darker(skin, 0.35)), leg(knee, foot, trousers, darker(skin, 0.1)))
    const jacket = [across(neck, 0.075, -0.01), across(hip, 0.1, 0.05), across(hip, 0.12, -0.09), across(hip, -0.12, -0.09), across(hip, -0.1, 0.05), across(neck, -0.075, -0.01)]
    out.push(blob(jacket, colour), line([...jacket, jacket[0]], Math.max(1, size * 0.016), INK, { press: 'even', alpha: 0.65 }))
  } else {
    const hem = Math.max(foot[1], farFoot[1]) - size * 0.025
    const [low, high] = [Math.min(foot[0], farFoot[0], knee[0]) - size * 0.08, Math.max(foot[0], farFoot[0], knee[0]) + size * 0.08]
    const robe = [across(neck, 0.07), across(hip, 0.1, 0.1), [facing > 0 ? high : low, hem], [(low + high) / 2, hem + size * 0.015], [facing > 0 ? low : high, hem], across(hip, -0.1, 0.1), across(neck, -0.07)]
    const body = smooth(robe, 4, true)
    out.push(area(body, colour), line([neck, hip, [(low + high) / 2, hem]], size * 0.04, dark, { alpha: 0.5 }), line([...robe, robe[0]], Math.max(1, size * 0.016), INK, { press: 'even', alpha: 0.65 }))
  }
  out.push(line([across(hip, -0.095, 0.07), across(hip, 0.095, 0.07)], size * 0.028, '#1d1614', { press: 'even', alpha: 0.8 })) // belt
  out.push(line([across(neck, 0.03, -0.04), across(hip, 0.04, 0.1)], size * 0.03, lighter(colour, 0.35), { alpha: 0.5 }))
  const top = [neck[0] + Math.cos(spine) * size * 0.085 + facing * size * 0.015, neck[1] + Math.sin(spine) * size * 0.085]
  out.push(limb([neck, top], 0.05, skin), HEADS[head](top, size, facing, skin))
  const sleeve = dress === 'long' ? 0.12 : 0.085
  out.push(limb([shoulder, elbow(shoulder, hand), hand], sleeve, colour), line([shoulder, elbow(shoulder, hand), hand].map(([a, b]) => [a, b + size * 0.035]), Math.max(0.8, size * 0.014), INK, { alpha: 0.55 }), dot(hand[0], hand[1], size * 0.032, skin))
  return { svg: out.join(''), hand, shoulder }
}
