import type { GameState } from '../state'

// What talents and the tree of the cross-run record give a reign that begins.

type Gift = (state: GameState) => void

const silver =
  (by: number): Gift =>
  (state) => {
    state.treasury += by
  }
const grain =
  (by: number): Gift =>
  (state) => {
    state.grain += by
  }
const favour =
  (name: 'army' | 'people' | 'foreign', by: number): Gift =>
  (state) => {
    state[name] = Math.min(100, state[name] + by)
  }
const loyalty =
  (by: number): Gift =>
  (state) => {
    for (const official of state.officials) official.loyalty = Math.min(100, official.loyalty + by)
  }
const disasters =
  (factor: number): Gift =>
  (state) => {
    state.disasterRate *= factor
  }
const ships =
  (sha: number, fu: number): Gift =>
  (state) => {
    state.ships.sha += sha
    state.ships.fu += fu
  }
/** what the armoury holds at most */
const ROOM = { jia: 80, huo: 8, ma: 40 }
const arms =
  (more: Partial<typeof ROOM>): Gift =>
  (state) => {
    for (const [kind, by] of Object.entries(more) as [keyof typeof ROOM, number][]) {
      state.arms[kind] = Math.min(ROOM[kind], state.arms[kind] + by)
    }
  }

/** the talents that act at once; the others act where their effect belongs */
export const TALENT_GIFTS: Readonly<Record<string, Gift>> = {
  yize: silver(80),
  fengdiao: disasters(0.8),
  wugu: disasters(0.85),
  bingjia: arms({ jia: 2, huo: 1 }),
  liangmo: grain(30),
  shiben: loyalty(6),
  haisui: favour('foreign', 5),
}

export const TREE_GIFTS: readonly [node: string, fromLevel: number, give: Gift][] = [
  ['cang', 3, silver(50)],
  ['cang', 5, silver(80)],
  ['jun', 1, favour('army', 5)],
  ['jun', 3, favour('army', 7)],
  ['jun', 4, favour('army', 6)],
  ['ren', 1, loyalty(5)],
  ['ren', 4, loyalty(5)],
  ['tian', 1, disasters(0.9)],
  ['tian', 4, disasters(0.9)],
  ['fu', 3, favour('people', 10)],
  ['fu', 5, favour('people', 10)],
  ['hai', 2, ships(6, 4)],
  ['hai', 5, ships(8, 6)],
  ['wu', 1, arms({ jia: 4, ma: 1 })],
  ['wu', 3, arms({ huo: 2 })],
  ['wu', 3, favour('army', 5)],
  ['wu', 4, arms({ huo: 2, jia: 2 })],
]
