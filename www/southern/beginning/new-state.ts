import { guard } from '../../core/guard'
import { ZUDO } from '../../core/names'
import { giveHistoricalBirths } from '../../core/reign/age'
import { fmtN } from '../../core/reign/figures'
import { preferences } from '../../core/reign/new-state'
import { PROV_DATA } from '../../core/reign/provinces'
import { BUREAUS } from '../../core/reign/record'
import { SAVE_FORM } from '../../core/saves/form'
import { complete, copyOf, type GameState, gain } from '../../core/state'
import { knownChiefs } from '../../military/armies/falling/leaders'
import { rowOf } from '../../military/nobles/houses-of-1627'
import { isFree } from '../../officials/register/out-of-office'
import { INNER_COURT } from '../../officials/register/seat-names'
import { SIYI_BASE } from '../../realm/foreign/neighbours/powers/table'
import type { Allegiance, Regime } from '../record'
import { NM_HAREM } from './consorts'
import { NM_PROV_STATE, NM_QING } from './map-of-1645'
import { NM_REGIMES } from './regimes'

// The first quarter of the southern scenario, autumn 1645. The record is only made here: whoever starts the reign installs it.

const RIVALS = { longwu: 'luwang', luwang: 'longwu', yongli: 'shaowu' } as const
const AGE = { longwu: 43, luwang: 27, yongli: 22 } as const
const LARGE_SHIPS = { longwu: 30, luwang: 8, yongli: 4 } as const
const FIRST_LINE = {
  longwu: '隆武纪元，行在福州——残局开始',
  luwang: '鲁王监国，行在绍兴——残局开始',
  yongli: '永历纪元，行在肇庆——残局开始',
} as const

/** `tree` holds the levels bought in the tree of the cross-run record. */
export function newNanmingState(regime: Regime, ironman: boolean, tree: Readonly<Record<string, number>> = {}): GameState {
  const { treasury, neichu, grain, authority, people, zhengtong, officials, forces } = NM_REGIMES[regime]
  const yunnan = rowOf('qian')
  const state = complete({
    ...{ form: SAVE_FORM, runId: `${Date.now().toString(36)}${Math.random().toString(36).slice(2, 8)}` },
    ...{ diff: 'nm', diffName: ZUDO, disasterRate: 1, enemyRate: 1.35 },
    ...{ nmMode: 1, nmRegime: regime, nmRival: RIVALS[regime], nanming: 1, year: 1645, quarter: 3 },
    ...{ treasury, neichu, grain, authority, people, zhengtong, troops: fmtN(forces.reduce((sum, { men }) => sum + men, 0)), seaOpen: 2 },
    ...{ wenguan: 48, eunuch: 22, xungui: 32, army: 46, gentry: 44, harem: 35, foreign: 22, fanbu: 38 },
    ...{ energy: 100, age: AGE[regime], talents: [], wei: 'done', shaanxi: 0, intel: 30, courtDone: false, firstCourt: true },
    officials: copyOf([...officials]),
    provinces: provincesOf(regime),
    forces: copyOf({ ming: [...forces], qing: NM_QING, rebels: {} }),
    siyi: neighbours(),
    ...{ nmMilestones: {}, nmZheng: { loyalty: 32, ambition: 78 } },
    ...{ arms: { jia: 8, huo: 2, ma: 1 }, ships: { sha: 10, fu: LARGE_SHIPS[regime], pj: 0, jb: 0 } },
    ...{ haremLadies: copyOf([...NM_HAREM[regime]]), princes: [], dominions: {}, liubu: {}, liubuShi: {} },
    nobles: yunnan ? [{ ...copyOf(yunnan), loy: 70, post: '云南' }] : [],
    log: [FIRST_LINE[regime]],
    flags: {
      ...{ nmStart: 1, libuAutoPin: 1, _jueMig306: 1, deadRebels: fallenChiefs(), ...(ironman && { ironman: 1 }), ...preferences() },
      seaOpenYear: 1567, // nobody asks any more that the seas be opened
    },
  } as Partial<GameState>)
  giveHistoricalBirths(state.officials)
  for (const board of BUREAUS) {
    const minister = state.officials.find(({ pos }) => pos.startsWith(`${board}部尚书`))
    if (minister) state.liubu[board] = minister.id
  }
  seatServants(state)
  guard('talent tree', () => halfTree(state, (branch) => tree[branch] ?? 0))
  return state
}

/** Who comes with the first title of the inner court, or of its guards, has the seat too. */
export function seatServants({ officials, neiting }: GameState): void {
  for (const seat of ['zy', 'jinyi'] as const) {
    const servant = officials.find((official) => isFree(official) && official.pos === INNER_COURT[seat])
    if (servant) neiting[seat] ??= servant.id
  }
}

/** The Chahar are broken and Korea has knelt in the snow: 1634 and 1637 lie behind. */
function neighbours(): GameState['siyi'] {
  const { 察哈尔部: chahar, 朝鲜: korea, 和硕特汗国: khoshut } = SIYI_BASE
  const usual = { warParty: 50, alert: 0 }
  return {
    察哈尔部: { ...chahar, ...usual, fallen: 1 },
    朝鲜: { ...korea, ...usual, rel: -30, stab: 42 },
    和硕特汗国: { ...khoshut, ...usual, power: 34 },
  }
}

/** The great rebels are dead by now, or have become a king in the west: none of them leads a new band. */
const fallenChiefs = (): Record<string, number> => Object.fromEntries(knownChiefs().map((name) => [name, 1645]))

/** Whom a province obeys at the beginning. */
export function allegianceIn1645(regime: Regime, name: string): Allegiance {
  const [ours, rival] = [NM_REGIMES[regime], NM_REGIMES[RIVALS[regime]]]
  if (ours.provs.includes(name)) return 'own'
  if (rival.provs.includes(name) || rival.nominal.includes(name)) return 'rival'
  return ours.nominal.includes(name) ? 'nominal' : 'own'
}

function provincesOf(regime: Regime): GameState['provinces'] {
  const provinces = copyOf(PROV_DATA) as GameState['provinces']
  for (const [name, province] of Object.entries(provinces)) {
    const held = NM_PROV_STATE[name]
    province.nmOwner = allegianceIn1645(regime, name)
    if (held) Object.assign(province, { [held.mark]: true, note1645: held.note })
  }
  return provinces
}

/** What the tree gives a reign, by half. */
function halfTree(state: GameState, level: (branch: string) => number): void {
  const { arms, ships } = state
  const UNBOUNDED = Number.POSITIVE_INFINITY
  if (level('cang') >= 3) gain(state, 'treasury', 25, UNBOUNDED)
  if (level('cang') >= 5) gain(state, 'treasury', 40, UNBOUNDED)
  if (level('jun') >= 1) gain(state, 'army', 3)
  if (level('jun') >= 3) gain(state, 'army', 4)
  if (level('jun') >= 4) gain(state, 'army', 3)
  for (const step of [1, 4]) if (level('ren') >= step) for (const official of state.officials) gain(official, 'loyalty', 3)
  for (const step of [1, 4]) if (level('tian') >= step) state.disasterRate *= 0.95
  for (const step of [3, 5]) if (level('fu') >= step) gain(state, 'people', 5)
  if (level('hai') >= 2) Object.assign(ships, { sha: ships.sha + 3, fu: ships.fu + 2 })
  if (level('hai') >= 5) Object.assign(ships, { sha: ships.sha + 4, fu: ships.fu + 3 })
  if (level('wu') >= 1) {
    gain(arms, 'jia', 2, 80)
    gain(arms, 'ma', 1, 40)
  }
  if (level('wu') >= 3) {
    gain(arms, 'huo', 1, 8)
    gain(state, 'army', 3)
  }
  if (level('wu') >= 4) {
    gain(arms, 'huo', 1, 8)
    gain(arms, 'jia', 1, 80)
  }
}
