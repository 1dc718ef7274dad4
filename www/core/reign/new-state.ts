import type { OfficialRecord } from '../../officials/register/official'
import { guard } from '../guard'
import { ops } from '../ops'
import { chance, pick, random } from '../random'
import { SAVE_FORM } from '../saves/form'
import { _dropMirrorKeys, REWIND } from '../saves/storage'
import { complete, copyOf, type GameState } from '../state'
import { readRecord } from '../store'
import { giveHistoricalBirths } from './age'
import { HAREM_LADIES } from './consorts'
import { FORCES_INIT } from './forces'
import { TALENT_GIFTS, TREE_GIFTS } from './gifts'
import { isHeld } from './lands'
import { seedLocalOfficials } from './local-officials'
import { PROV_DATA } from './provinces'
import { BUREAUS, type Bureau, type Difficulty, type Talent } from './record'
import { OFFICIALS } from './roster'
import { DIFFICULTY } from './talents'

// The first quarter of 1627. The record is only made here: whoever starts the reign installs it.

export interface Beginning {
  difficulty: Difficulty
  talents: readonly Talent[]
  /** no talents, no treasures, no tree */
  pledge: boolean
  /** the levels bought in the tree of the cross-run record */
  tree: Readonly<Record<string, number>>
}

export function newState({ difficulty, talents: drawn, pledge, tree }: Beginning): GameState {
  const level = DIFFICULTY[difficulty]
  const talents = pledge ? [] : drawn.map((talent) => ({ ...talent }))
  const has = (talent: string): boolean => talents.some((t) => t.id === talent)
  const state = complete({
    form: SAVE_FORM,
    runId: Date.now().toString(36) + Array.from({ length: 6 }, () => Math.floor(random() * 36).toString(36)).join(''),
    diff: difficulty,
    diffName: level.name,
    talents,
    disasterRate: level.disaster,
    enemyRate: level.enemy,
    treasury: level.treasury,
    neichu: 60,
    grain: 400,
    arms: { jia: 18, huo: 5, ma: 4 },
    ships: { sha: 24, fu: 14, pj: 0, jb: 0 },
    people: has('renhe') ? 60 : 55,
    eunuch: 55,
    army: 55,
    foreign: 30,
    zongshi: 55,
    intel: has('ercong') ? 45 : 38,
    partyHeat: 34,
    energy: 100,
    firstCourt: true,
    wei: 'pending',
    officials: openingRoster(difficulty),
    provinces: copyOf(PROV_DATA),
    forces: copyOf(FORCES_INIT),
    haremLadies: copyOf(HAREM_LADIES) as GameState['haremLadies'],
    neigeYuan: ['qianLongxi', 'liBiao'],
    flags: { libuAutoPin: 1, _jueMig306: 1, ...(level.ironman && { ironman: 1 }), ...(pledge && { baishen: 1 }), ...preferences() },
  })
  state.troops = Math.round(state.forces.ming.reduce((sum, unit) => sum + unit.men, 0))

  seatMinisters(state)
  seedLocalOfficials(state)
  for (const official of state.officials) official.cv = [`崇祯元年，${firstPost(official)}`]
  if (difficulty === 'hard' || difficulty === 'iron') harden(state)
  buildingsOf(state, '京师(北直隶)').bingzhang = 1

  for (const talent of talents) TALENT_GIFTS[talent.id]?.(state)
  for (const [node, from, give] of TREE_GIFTS) if (!pledge && (tree[node] ?? 0) >= from) give(state)
  foretell(state)
  nameRebels(state)
  state.flags._startNote = firstNews(state)
  guard('bagApply', () => ops.openTreasureBag?.(state, pledge))
  _dropMirrorKeys([REWIND]) // no new reign can be rewound into the one before it
  ops.MZCZ_ACH?.track('ach_start')
  return state
}

// ---- people

function openingRoster(difficulty: Difficulty): OfficialRecord[] {
  const officials = copyOf(OFFICIALS.filter((official) => official.era !== 'nm')) as OfficialRecord[]
  for (const official of officials) {
    if (difficulty === 'hard') official.graft = Math.min(90, Math.round(official.graft * 1.25 + 4))
    if (difficulty === 'easy') official.graft = Math.round(official.graft * 0.85)
  }
  giveHistoricalBirths(officials)
  return officials
}

/** Whoever first bears a ministry's title holds its seat. */
function seatMinisters(state: GameState): void {
  for (const { id, pos } of state.officials) {
    const bureau = pos[0] as Bureau
    if (!BUREAUS.includes(bureau)) continue
    if (/^.部尚书/.test(pos)) state.liubu[bureau] ??= id
    else if (/^.部[左右]?侍郎/.test(pos)) state.liubuShi[bureau] ??= id
  }
}

/** Who waits for a post or sits at home serves nowhere yet. */
function firstPost({ pos, post, postRole }: OfficialRecord): string {
  if (post && postRole) return `任${post}·${postRole}`
  return /^候任|（(在籍|在野|闲住)）$/.test(pos) ? pos : `以${pos || '候用'}在朝`
}

// ---- the realm

function harden(state: GameState): void {
  state.people = Math.max(30, state.people - 10)
  state.army = Math.max(30, state.army - 10)
  const { qing } = state.forces
  qing.supply = Math.min(90, qing.supply + 8)
  qing.support = Math.min(90, qing.support + 5)
}

function buildingsOf(state: GameState, province: string): Record<string, number> {
  const record = state.provinces[province]!
  record.bld ??= {}
  return record.bld
}

/** The first year is a northern drought in every reign; the next one is drawn, and the astronomers may be wrong. */
function foretell(state: GameState): void {
  const draw = (): string => ops.rollOmenKey?.(undefined, state.year) ?? 'ping'
  state.omenCur = 'han'
  state.omenNext = draw()
  state.omenFore = chance(0.7) ? state.omenNext : draw()
}

function nameRebels(state: GameState): void {
  const [band] = Object.values(state.forces.rebels)
  if (!band) return
  band.leader = pick(['李自成', '张献忠', '罗汝才', '马守应'])
  band.name = `${band.leader}部`
}

/** One province begins a little better or worse, and the gazette tells. */
function firstNews(state: GameState): string {
  const name = pick(Object.keys(state.provinces).filter((province) => isHeld(state.provinces[province])))
  const province = state.provinces[name]!
  if (chance(0.5)) {
    province.unrest = Math.min(95, province.unrest + 8)
    return `邸报：${name}雨水稀少，灾氛稍起——新朝即遇小祲，宜早为之所。`
  }
  province.morale = Math.min(100, province.morale + 8)
  return `邸报：${name}年成颇好，民心稍苏——新朝之瑞，可以小休。`
}

// ---- beside the state

/** How the player likes his game, whatever reign it is. */
export function preferences(): GameState['flags'] {
  const liked = readRecord('mzcz_prefs') ?? {}
  const flags: GameState['flags'] = {}
  if (liked.ccMode === 'simple' || liked.ccMode === 'full') flags.ccMode = liked.ccMode
  if (liked.simpleUI) flags.simpleUI = 1
  if (liked.hideChips) flags.hideChips = 1
  if (liked.fastAnim) flags.fastAnim = 1
  if (liked.fontSize === 1 || liked.fontSize === 2 || liked.fontSize === 3) flags.fontSize = liked.fontSize
  return flags
}

declare module '../state' {
  interface Flags {
    ccMode: 'simple' | 'full'
    simpleUI: 1
    hideChips: 1
    fastAnim: 1
    fontSize: 1 | 2 | 3
  }
}
