// 醒狮: the head of a lion that dances. It looks to the right.
import { clay, limb, lump } from '../shapes/clay.mjs'
import { ball, tube } from '../shapes/solids.mjs'
import { cloth, plain } from '../stuff/cloth.mjs'

/** Paper on bamboo, about a metre high: the lion's, or a dragon's on a kite. */
export function lionHead(world, { colour, trim = '#f3ead2', gold = '#f0b83c' }, chance) {
  const [coat, fur, shine] = [colour, trim, gold].map((c) => cloth(c))
  // brow, nose, a mouth that claps
  clay(world, [
    lump([0, 0.12, 0], [0.46, 0.36, 0.44]), lump([0.3, 0.02, 0], [0.26, 0.14, 0.34]), lump([0.5, 0.1, 0], [0.1, 0.09, 0.12], { soft: 0.04 }),
    limb([[0.14, 0.44, 0], [0.2, 0.66, 0]], [0.1, 0.05], { soft: 0.05 }),
  ], coat, { cell: 0.05, soft: 0.08 })
  world.put({}, () => clay(world, [lump([0.22, -0.3, 0], [0.3, 0.08, 0.29], { tip: 16 })], coat, { cell: 0.05 }))
  ball(world, [0.18, -0.14, 0], 0.27, plain('#3a1410'), { sides: 9, high: 0.14 })
  for (let i = 0; i <= 6; i++) ball(world, [0.28 + 0.24 * Math.sin((i / 6) * Math.PI), -0.12, (i / 3 - 1) * 0.28], 0.05, plain('#fbf6e8'), { sides: 6 })
  for (const z of [-1, 1]) {
    ball(world, [0.3, 0.26, z * 0.26], 0.17, shine, { sides: 10 })
    ball(world, [0.36, 0.27, z * 0.31], 0.13, plain('#fbf6e8'), { sides: 10 })
    ball(world, [0.43, 0.27, z * 0.36], 0.075, plain('#1c1614'), { sides: 8 })
    tube(world, [[0.42, 0.4, z * 0.14], [0.3, 0.48, z * 0.3], [0.1, 0.42, z * 0.44]], 0.06, fur, { sides: 6 })
    tube(world, [[-0.06, 0.4, z * 0.36], [-0.2, 0.62, z * 0.5]], [0.13, 0.05], shine, { sides: 7 })
  }
  // beard and mane
  for (let i = 0; i < 46; i++) {
    const a = chance.between(-2.5, 2.5)
    const root = [-0.24 + chance.near(0.1), 0.1 + Math.cos(a) * 0.4, Math.sin(a) * 0.42]
    tube(world, [root, [root[0] - 0.2, root[1] * 1.25 - 0.1, root[2] * 1.25]], [0.07, 0.015], i % 3 ? fur : shine, { sides: 4 })
  }
  for (let i = 0; i < 7; i++) ball(world, [0.2 + 0.3 * Math.sin((i / 6) * Math.PI), -0.34, (i / 3 - 1) * 0.3], 0.07, fur, { sides: 6 })
}
