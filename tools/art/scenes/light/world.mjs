// A place with things, people and light in it, painted as thin colour with ink lines round it.
// Light is reckoned as it adds up in nature (the square of what a screen shows); 1 shows a pigment as it is.
import { rgb } from '../../ink/colour.mjs'
import { clamp } from '../../ink/numbers.mjs'
import { Mesh, TRIANGLE, unit } from '../shapes/mesh.mjs'
import { HEIGHT, WIDTH } from '../wash.mjs'
import { fill } from './fill.mjs'
import { hollows } from './hollows.mjs'
import { drawLines } from './lines.mjs'
import { reflect } from './mirror.mjs'
import { lamplight, sunlight } from './shadow.mjs'
import { light, shown } from './tones.mjs'
import { look } from './view.mjs'

export const FINE = 2 // rays to a point of the picture, each way
const [W, H] = [WIDTH * FINE, HEIGHT * FINE]

export class World extends Mesh {
  lamps = []
  near = []

  /**
   * @param {object} view see view.mjs
   * @param {object} day
   * @param {number[]} [day.from] where the sun (or moon) stands, seen from the picture
   * @param {number[]} [day.sun] its light; also what falls from the sky, and from the ground upwards
   * @param {{colour: string, from: number, deep: number, most?: number}} [day.air] haze: where it begins, how far one sees into
   *   it, how much it hides at most
   * @param {number} [day.ink] how dark the lines are
   */
  constructor(view, { from = [-0.5, 0.7, -0.5], sun = light('#ffe9c4', 0.9), sky = light('#b9c6d2', 0.42), ground = light('#b39a78', 0.2), air, ink = 1 } = {}) {
    super()
    this.view = look(view)
    Object.assign(this, { from: unit(from), sun, sky, ground, air, ink })
  }

  /** A lamp, a torch, a burning house (`size` metres): it lights what is within `reach`, and what stands in its way throws a shadow. */
  lamp(at, colour, strength, { size = 1, reach = 12 * size, shadow = true } = {}) {
    this.lamps.push({ at: this.there(at), light: light(colour, strength), reach, shadow, size })
  }

  /** @returns {{data: Buffer, width: number, height: number, away: Float32Array}} the picture over its backdrop, and how far away each point is */
  paint(backdrop) {
    const seen = this.lookAtAll()
    const points = this.placesOf(seen)
    this.shade(points)
    reflect(points, this.view, FINE, this.skyBelow(backdrop))
    drawLines(points, this.ink, this.air)
    return join(points, backdrop)
  }

  /** Here stands something near: it gets a fine shadow of its own. */
  closeUp([x, y, z], reach) {
    this.near.push({ at: [x, y + reach / 2, z], reach: reach * 0.9 })
  }

  lookAtAll() {
    const near = new Float32Array(W * H)
    const seen = new Uint32Array(W * H)
    const flat = new Float32Array(this.count * 9)
    for (let i = 0; i < this.count; i++) {
      let behind = false
      for (let k = 0; k < 3; k++) {
        const o = i * TRIANGLE + k * 8
        const [px, py, away] = this.view.at([this.corners[o], this.corners[o + 1], this.corners[o + 2]])
        if (away < 0.3) behind = true
        flat.set([px * FINE, py * FINE, 1 / away], i * 9 + k * 3)
      }
      if (!behind) fill(near, W, H, ...flat.subarray(i * 9, i * 9 + 9), seen, i + 1)
    }
    return { near, seen, flat }
  }

  /** For every point: the place that it sees, and how the surface looks there. */
  placesOf({ near, seen, flat }) {
    const place = new Float32Array(W * H * 3)
    const way = new Float32Array(W * H * 3)
    const mark = new Float32Array(W * H * 2)
    const c = this.corners
    const { eye } = this.view
    for (let y = 0; y < H; y++) {
      for (let x = 0; x < W; x++) {
        const i = y * W + x
        if (!seen[i]) continue
        const f = (seen[i] - 1) * 9
        const [ax, ay, bx, by, cx, cy] = [flat[f], flat[f + 1], flat[f + 3], flat[f + 4], flat[f + 6], flat[f + 7]]
        const size = (bx - ax) * (cy - ay) - (by - ay) * (cx - ax)
        const [px, py] = [x + 0.5 - ax, y + 0.5 - ay]
        let b = ((px * (cy - ay) - py * (cx - ax)) / size) * flat[f + 5]
        let d = ((py * (bx - ax) - px * (by - ay)) / size) * flat[f + 8]
        const whole = 1 / near[i]
        b *= whole
        d *= whole
        const a = 1 - b - d
        const o = (seen[i] - 1) * TRIANGLE
        for (let k = 0; k < 3; k++) place[i * 3 + k] = a * c[o + k] + b * c[o + 8 + k] + d * c[o + 16 + k]
        const nx = a * c[o + 3] + b * c[o + 11] + d * c[o + 19]
        const ny = a * c[o + 4] + b * c[o + 12] + d * c[o + 20]
        const nz = a * c[o + 5] + b * c[o + 13] + d * c[o + 21]
        const towards = nx * (eye[0] - place[i * 3]) + ny * (eye[1] - place[i * 3 + 1]) + nz * (eye[2] - place[i * 3 + 2])
        const length = (Math.hypot(nx, ny, nz) || 1) * (towards < 0 ? -1 : 1)
        way[i * 3] = nx / length
        way[i * 3 + 1] = ny / length
        way[i * 3 + 2] = nz / length
        mark[i * 2] = a * c[o + 6] + b * c[o + 14] + d * c[o + 22]
        mark[i * 2 + 1] = a * c[o + 7] + b * c[o + 15] + d * c[o + 23]
      }
    }
    return {
      width: W, height: H, near, seen, place, way, mark, colour: new Float32Array(W * H * 3), ink: new Float32Array(W * H),
      mirror: new Float32Array(W * H), rough: new Float32Array(W * H), thing: this.thing, lens: this.view.lens * FINE,
    }
  }

  shade(points) {
    const { near, seen, place, way, mark, colour, ink, mirror, rough } = points
    const sunny = this.sun.some((v) => v > 0) ? sunlight(this, this.from, this.view) : () => 0
    const lamps = this.lamps.map((lamp) => ({ ...lamp, open: lamp.shadow ? lamplight(this, lamp.at, lamp.reach) : () => 1 }))
    const open = hollows(points, FINE)
    const spot = { colour: [0, 0, 0], way: [0, 0, 0], glow: 0, mirror: 0, rough: 0, ink: 1, soft: 0, x: 0, y: 0, z: 0, u: 0, v: 0, size: 0 }
    const pigments = this.materials.map(({ colour: name }) => rgb(name))
    for (let i = 0; i < W * H; i++) {
      if (!seen[i]) continue
      const number = this.material[seen[i] - 1]
      const material = this.materials[number]
      const o = i * 3
      const away = 1 / near[i]
      for (let k = 0; k < 3; k++) {
        spot.colour[k] = pigments[number][k]
        spot.way[k] = way[o + k]
      }
      spot.x = place[o]
      spot.y = place[o + 1]
      spot.z = place[o + 2]
      spot.u = mark[i * 2]
      spot.v = mark[i * 2 + 1]
      spot.size = away / points.lens
      spot.glow = material.glow ?? 0
      spot.soft = material.soft ?? 0
      spot.mirror = 0
      spot.rough = 0
      spot.ink = material.ink ?? 1
      material.paint?.(spot)
      ink[i] = spot.ink
      mirror[i] = spot.mirror
      rough[i] = spot.rough

      const [nx, ny, nz] = spot.way
      const hollow = open[i]
      const facing = nx * this.from[0] + ny * this.from[1] + nz * this.from[2]
      // thin cloth, leaves and paper let some light through
      const direct = Math.max(facing, spot.soft * (0.35 + 0.65 * Math.abs(facing)))
      const sun = direct > 0 ? direct ** 0.8 * sunny([spot.x, spot.y, spot.z], spot.way) : 0
      const up = 0.5 + 0.5 * ny
      const lit = [0, 1, 2].map((k) => this.sun[k] * sun + (this.ground[k] + (this.sky[k] - this.ground[k]) * up) * hollow)
      for (const lamp of lamps) {
        const [dx, dy, dz] = [lamp.at[0] - spot.x, lamp.at[1] - spot.y, lamp.at[2] - spot.z]
        const far = Math.hypot(dx, dy, dz)
        if (far > lamp.reach) continue
        const towards = (nx * dx + ny * dy + nz * dz) / far
        const strength = Math.max(towards * 0.93 + 0.07, spot.soft * 0.6, 0.02) * (0.4 + 0.6 * hollow)
        const falling = (1 - (far / lamp.reach) ** 2) ** 2 / (0.35 + (far / lamp.size) ** 2 * 0.12)
        const free = towards > 0 ? lamp.open(spot.x + nx * 0.03, spot.y + ny * 0.03, spot.z + nz * 0.03) : 0.3
        for (let k = 0; k < 3; k++) lit[k] += lamp.light[k] * strength * falling * free
      }
      for (let k = 0; k < 3; k++) {
        const pigment = (spot.colour[k] / 255) ** 2
        colour[o + k] = pigment * (lit[k] + spot.glow)
      }
    }
    this.haze(points)
  }

  haze({ near, seen, colour }) {
    if (!this.air) return
    const { colour: name, from, deep, most = 0.95 } = this.air
    const veil = light(name)
    for (let i = 0; i < W * H; i++) {
      if (!seen[i]) continue
      const away = 1 / near[i]
      if (away < from) continue
      const share = Math.min(most, 1 - Math.exp(-(away - from) / deep))
      for (let k = 0; k < 3; k++) colour[i * 3 + k] += (veil[k] - colour[i * 3 + k]) * share
    }
  }

  /** the sky above the far shore, upside down */
  skyBelow(backdrop) {
    return (i) => {
      const y = clamp(Math.floor(Math.abs(2 * this.view.horizon - Math.floor(i / W) / FINE)), 0, HEIGHT - 1)
      const o = (y * WIDTH + Math.floor((i % W) / FINE)) * 4
      return [0, 1, 2].map((k) => (backdrop.data[o + k] / 255) ** 2)
    }
  }
}

function join({ near, seen, colour }, backdrop) {
  const data = Buffer.from(backdrop.data)
  const away = new Float32Array(WIDTH * HEIGHT)
  for (let y = 0; y < HEIGHT; y++) {
    for (let x = 0; x < WIDTH; x++) {
      const o = (y * WIDTH + x) * 4
      const sum = [0, 0, 0]
      let covered = 0
      let nearest = 0
      for (let dy = 0; dy < FINE; dy++) {
        for (let dx = 0; dx < FINE; dx++) {
          const i = (y * FINE + dy) * W + x * FINE + dx
          if (!seen[i]) continue
          covered++
          nearest += near[i]
          for (let k = 0; k < 3; k++) sum[k] += shown(colour[i * 3 + k])
        }
      }
      away[y * WIDTH + x] = covered * 2 >= FINE * FINE ? covered / nearest : Infinity
      const share = 1 / (FINE * FINE)
      for (let k = 0; k < 3; k++) data[o + k] = clamp(sum[k] * share + data[o + k] * (1 - covered * share), 0, 255)
    }
  }
  return { data, width: WIDTH, height: HEIGHT, away }
}
