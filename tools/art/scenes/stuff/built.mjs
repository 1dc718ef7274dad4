// Tiles, bricks, lattice, painted beams. u and v are metres on the surface.
import { darker, lighter, rgb } from '../../ink/colour.mjs'
import { clouds, noise } from '../../ink/noise.mjs'
import { clamp, ease } from '../../ink/numbers.mjs'
import { blend, once } from './cloth.mjs'

/**
 * Counts from the floor, so it stays in 0 to 1 below zero too: 2.3 gives 0.3 and -0.25 gives 0.75.
 * Patterns therefore run on through the origin without a mirrored seam.
 */
const part = (v) => v - Math.floor(v)
/** what is finer than a point of the picture runs together */
const visible = (width, size) => clamp((width / size - 2) / 2.5)

/** Ribs of tiles that run down the roof. `snow`: how much of it lies there. */
export const tiles = (colour = '#55595a', { pitch = 0.42, snow = 0 } = {}) =>
  once(`tiles ${colour} ${pitch} ${snow}`, () => {
    // Worked out once for the material, then shared by all its points. `blend` writes to its first
    // argument alone, so these must never stand there.
    const [bright, deep, white] = [lighter(colour, 0.42), darker(colour, 0.62), '#e9edf0'].map(rgb)
    return {
      colour,
      ink: 0.8,
      paint(spot) {
        // With the usual pitch of 0.42 m, the rib takes the first 0.235 m and the channel the
        // remaining 0.185 m.
        const u = part(spot.u / pitch)
        const clear = visible(pitch, spot.size)
        const rib = u < 0.56
        const worn = clouds(spot.u / 3 + 7, spot.v / 2 + spot.z * 0.1, 3)
        // The share is the distance from 0.5, so it is nothing just where the tone changes from
        // bright to deep, and no edge shows. A `worn` of 0.7 gives 0.2 * 0.55 = 0.11 of bright.
        blend(spot.colour, worn > 0.5 ? bright : deep, Math.abs(worn - 0.5) * 0.55)
        // Two slopes multiplied make a strip of light: it grows from 0.02 to 0.2 and is gone again
        // at 0.42, before the rib ends.
        if (rib) blend(spot.colour, bright, ease(0.02, 0.2, u) * ease(0.42, 0.22, u) * 0.55 * clear)
        blend(spot.colour, deep, (rib ? ease(0.32, 0.56, u) * 0.45 : 0.7) * clear)
        // The courses across the channel have a width of their own, 0.36 m, and so fade by that
        // and not by `pitch`.
        if (!rib) blend(spot.colour, deep, ease(0.3, 0.1, part(spot.v / 0.36)) * 0.3 * visible(0.36, spot.size))
        // Comes last, to lie over ribs and shadows. With `snow` 0.4 it begins where the clouds
        // reach 0.5 and is full at 0.65; the 0.12 lets ribs whiten before channels. From afar
        // `clear` takes that difference away.
        if (snow) blend(spot.colour, white, ease(0.9 - snow, 1.05 - snow, clouds(spot.u / 2.4, spot.v / 1.7, 3) + (rib ? 0.12 : -0.02) * clear) * 0.93)
      },
    }
  })

export const brick = (colour = '#8a857b', { wide = 0.5, high = 0.18, joint = 0.3 } = {}) =>
  once(`brick ${colour} ${wide} ${high} ${joint}`, () => {
    const [bright, deep] = [lighter(colour, 0.4), darker(colour, 0.5)].map(rgb)
    return {
      colour,
      paint(spot) {
        const row = Math.floor(spot.v / high)
        // The floor comes before the noise, so that a whole brick gets one tone. Odd rows shift by
        // half a brick: at u 0.8 and width 0.5, 1.6 becomes 2.1, which is the next brick.
        const stone = noise(Math.floor(spot.u / wide + (row & 1) * 0.5) * 3.1 + 0.5, row * 1.7 + 0.5)
        const clear = visible(high, spot.size)
        blend(spot.colour, stone > 0.5 ? bright : deep, Math.abs(stone - 0.5) * 0.5 * clear)
        const weather = clouds(spot.u / 4 + 3, spot.v / 1.6, 4)
        blend(spot.colour, weather > 0.5 ? bright : deep, Math.abs(weather - 0.5) * 0.8)
        // Back in metres, the distance to the lower or the side edge, whichever is nearer. The
        // half shift must be the same as for `stone`, or joints would cut through bricks.
        const gap = Math.min(part(spot.v / high) * high, part(spot.u / wide + (row & 1) * 0.5) * wide)
        blend(spot.colour, deep, ease(0.035, 0.01, gap) * joint * clear)
      },
    }
  })

/** Plaster, beaten earth: a surface that the weather has marked from above. */
export const plaster = (colour, { stain = 0.5 } = {}) =>
  once(`plaster ${colour} ${stain}`, () => {
    const [bright, deep] = [lighter(colour, 0.4), darker(colour, 0.5)].map(rgb)
    return {
      colour,
      paint(spot) {
        // Stretched further along v than along u, so the marks are longer than they are broad. The
        // little of x keeps walls with equal u and v from being quite alike.
        const weather = clouds(spot.u / 1.6 + 3, spot.v / 3 + spot.x * 0.01, 4)
        blend(spot.colour, weather > 0.5 ? bright : deep, Math.abs(weather - 0.5) * 1.3 * stain)
        blend(spot.colour, deep, ease(0.7, 0, spot.v) * 0.25 * stain)
      },
    }
  })

export const wood = (colour = '#7a5a3c', { plank = 0.24 } = {}) =>
  once(`wood ${colour} ${plank}`, () => {
    const [bright, deep] = [lighter(colour, 0.35), darker(colour, 0.5)].map(rgb)
    return {
      colour,
      paint(spot) {
        const board = Math.floor(spot.v / plank)
        // The plank's number moves the grain, so that it breaks off at the joint. Across a plank
        // the noise runs 4 steps whatever its width, along u just 1.3 a metre: long fibres.
        const grain = noise(spot.u * 1.3 + board * 7, (spot.v * 12) / plank / 3)
        blend(spot.colour, grain > 0.5 ? bright : deep, Math.abs(grain - 0.5) * 0.6)
        blend(spot.colour, deep, ease(0.16, 0.04, part(spot.v / plank)) * 0.5 * visible(plank, spot.size))
      },
    }
  })

/** Doors and windows: a grid of red wood before paper. u 0 to 1 is one bay; `lit`: lamps burn behind it. */
export const lattice = (colour = '#8e2f22', { lit = 0, paper = '#d9c59a', doors = 4 } = {}) =>
  once(`lattice ${colour} ${lit} ${paper} ${doors}`, () => {
    const [pane, deep, gold] = [lit ? '#ffc560' : paper, darker(colour, 0.5), '#b8893c'].map(rgb)
    return {
      colour,
      ink: 0.6,
      noShadow: lit > 0, // lamps behind it shine through
      paint(spot) {
        const u = part(spot.u * doors)
        const frame = u < 0.09 || u > 0.91
        // Bars and pane fill the middle height; below lies a panel with a gilded field, and what
        // is left is frame.
        const grid = spot.v > 0.36 && spot.v < 0.93 && !frame
        if (grid) {
          const bar = Math.min(part(u * 6), part(spot.v * 17)) < 0.3
          blend(spot.colour, pane, bar ? 0.28 : lit ? 0.95 : 0.5)
          // Set in the grid alone, so frame and panel keep the glow they came with. Bars get less
          // than the panes between them.
          spot.glow = lit * (bar ? 0.25 : 0.8 + 0.4 * noise(spot.u * 1.7, spot.v * 3 + spot.x))
        } else if (spot.v < 0.3 && spot.v > 0.05 && !frame) blend(spot.colour, Math.abs(u - 0.5) < 0.3 && spot.v > 0.1 && spot.v < 0.25 ? gold : deep, 0.25)
        else blend(spot.colour, deep, 0.35)
      },
    }
  })

/** 彩画: beams and brackets in blue, green and gold. v runs up from 0 to 1. */
export const beams = (pale = 0) =>
  once(`beams ${pale}`, () => {
    const [blue, green, gold, dark] = ['#2f5877', '#3f7363', '#c79a47', '#1c2a30'].map(rgb)
    return {
      colour: '#31586a',
      ink: 0.5,
      paint(spot) {
        const field = part(spot.u / 1.5)
        blend(spot.colour, Math.floor(spot.u / 1.5) & 1 ? blue : green, 0.9)
        if (spot.v > 0.45) {
          const bracket = part(spot.u / 0.62)
          // The light part narrows upwards: half of each 0.62 m at v 0.45, but 0.225 of it at v 1.
          blend(spot.colour, dark, bracket < 0.5 - (spot.v - 0.45) * 0.5 ? 0.15 : 0.8)
        } else if (field < 0.08 || spot.v < 0.06 || spot.v > 0.4) blend(spot.colour, gold, 0.8 * visible(0.2, spot.size))
        blend(spot.colour, dark, pale)
      },
    }
  })

/** White marble, a little warm, with green in the joints. */
export const marble = (colour = '#e4ddcc') =>
  once(`marble ${colour}`, () => {
    const [bright, deep] = ['#fbf6e8', '#8d8c80'].map(rgb)
    return {
      colour,
      ink: 0.65,
      paint(spot) {
        const stain = clouds(spot.u / 1.3 + 2, spot.v / 0.6 + spot.x * 0.01, 3)
        blend(spot.colour, stain > 0.5 ? bright : deep, Math.abs(stain - 0.5) * 0.9)
      },
    }
  })
