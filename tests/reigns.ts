import { expect } from 'vitest'
import type { Difficulty } from '../www/core/reign/record'
import type { Regime } from '../www/southern/record'
import { astray } from './astray'
import { declareWar } from './campaign'
import { fightInPerson, leaveFramesEmpty } from './in-person'
import { kinship } from './kinship'
import { answers, buttons, dismiss, heading, logged, newDevice, ops, press, reign, tap, text, wait } from './player'
import { pretendCanvas } from './pretend/canvas'
import { rule } from './quarters'

// Plays a whole reign, quarter by quarter. Nobody may get stuck, nothing may fail, and what is in the state must be a
// state that can be stored.

type Dice = typeof import('../www/core/random')
export interface Emperor {
  /** something is open: he answers it, or closes it */
  act: (dice: Dice) => void
  /** what comes to him from outside between two quarters */
  between?: (dice: Dice) => void
  /** the year in which it is enough, if he has one of his own */
  until?: number
  /** he reaches that year: whenever a reign ends before, he plays its last quarter again, and knows what killed him */
  kept?: true
}
interface Course {
  seed: number
  /** of the main reign, or the southern court that is played */
  difficulty: Difficulty | Regime
  /** the year in which it is enough */
  until: number
  emperor: Emperor
}
const PATIENCE = 300 // presses in one quarter

export async function playReign({ seed, difficulty, until, emperor }: Course): Promise<void> {
  await newDevice({ seed })
  leaveFramesEmpty()
  pretendCanvas()
  await import('../www/officials/offices')
  await import('../www/officials/people')
  await import('../www/officials/leaving')
  await import('../www/officials/fills')
  await import('../www/officials/quarter')
  await import('../www/court/memorials')
  await import('../www/court/season')
  const { newState } = await import('../www/core/reign/new-state')
  const { NM_REGIMES } = await import('../www/southern/beginning/regimes')
  const { newNanmingState } = await import('../www/southern/beginning/new-state')
  const { clamp } = await import('../www/core/keepers')
  const { soundState } = await import('../www/core/saves/check')
  const { installState } = await import('../www/core/state')
  const { goOn } = await import('../www/core/shell/questions')
  const { windowShown } = await import('../www/core/shell/windows')
  const dice = await import('../www/core/random')
  const { crowded, inLostCities, misnamed, misplaced } = await import('./seats')
  const isSouthern = (course: string): course is Regime => course in NM_REGIMES
  const { flags, ...fresh } = isSouthern(difficulty)
    ? newNanmingState(difficulty, false)
    : newState({ difficulty, talents: [], pledge: false, tree: {} })
  await rule(fresh, flags)
  for (const asleep of ['heavenModalAt', 'stormAt', 'haremEvAt', '_czFromQ', 'pressAt', '_gossipY', '_jkQ'] as const) delete reign().flags[asleep]
  ops()._migrateForceKinds()
  ops()._seedProvGarrisons()

  const road: string[] = []
  const warned = new Set<string>()
  const where = (): string => `seed ${seed}, ${difficulty}, ${reign().year}/${reign().quarter}, after ${road.slice(-6).join(' → ')}`

  /** a restart, without the time that it takes */
  function reload(): void {
    const before = heading()
    installState(soundState(JSON.parse(JSON.stringify(reign())))!)
    goOn()
    expect(heading(), `reloaded: ${where()}`).toBe(before)
  }
  /** No southern court ends by what no window has told of before. */
  function hearWarnings(): void {
    const { dead, deadEid = '' } = reign()
    if (dead) expect(WARNINGS[deadEid] && !warned.has(deadEid) ? deadEid : '', `nobody was warned: ${where()}`).toBe('')
    else for (const [eid, words] of Object.entries(WARNINGS)) if (!warned.has(eid) && words.test(text())) warned.add(eid)
  }
  function playQuarter(): void {
    const { quarter } = reign()
    let folderRead = false
    for (let presses = 0; presses < PATIENCE; presses++) {
      if (!reign().officials) return // the ending has led back to the title
      if (fightInPerson(dice)) continue
      if (heading()) {
        road.push(heading())
        if (isSouthern(difficulty)) hearWarnings()
        if (windowShown()?.question && dice.chance(0.05)) reload() // a list that he only looks into lies over the question
        emperor.act(dice)
      } else if (reign().dead || reign().quarter !== quarter) return
      else if (!folderRead && (reign().courtDone || dice.chance(0.05))) {
        folderRead = true
        readFolder(dice)
      } else press(reign().courtDone ? '季末结算' : '点此临朝')
    }
    throw new Error(`stuck: ${where()}`)
  }
  function examine(): void {
    expect(logged, where()).toEqual([])
    const stored = JSON.stringify(reign())
    clamp()
    expect(JSON.stringify(reign()) === stored, `out of bounds: ${where()}`).toBe(true)
    expect(nonsense(reign()), where()).toEqual([])
    expect(uncounted(), where()).toEqual([])
    expect(unlisted(), where()).toEqual([])
    expect(misplaced(), where()).toEqual([])
    expect(misnamed(), where()).toEqual([])
    expect(crowded(), where()).toEqual([])
    expect(inLostCities(), where()).toEqual([])
    expect(astray(), where()).toEqual([])
    expect(beyondReach(), where()).toEqual([])
    expect(kinship(), where()).toEqual([])
    if (reign().quarter === 1) expect(soundState(parsed(stored)), `not the same once stored: ${where()}`).toEqual(parsed(stored))
  }

  let saved = ''
  let deaths = 0
  while (reign().year < until) {
    saved = JSON.stringify(reign())
    playQuarter()
    if (reign().dead || !reign().officials) {
      if (!emperor.kept || road.at(-1) === '日 月 重 光') return // he has won
      expect(deaths++, `dies again and again, of ${reign().deadEid}: ${where()}`).toBeLessThan(5)
      ops().showTitle()
      installState(soundState(parsed(saved))!)
      spare(deaths)
      ops().showMain()
      continue
    }
    deaths = 0
    examine()
    emperor.between?.(dice)
    ops().showMain()
    await new Promise(setImmediate) // what the simulated page refers to weakly stays in memory until the task ends
  }
}

/** Everything that a reign can die of. */
function spare(deaths: number): void {
  const state = reign()
  Object.assign(state, { energy: 100, tire: 0, shaanxi: 0, treasury: 400 + deaths, grain: 400, neichu: 60, army: 80 })
  for (const meter of ['guoben', 'authority', 'people', 'wenguan', 'eunuch', 'xungui', 'gentry', 'harem', 'foreign'] as const) state[meter] = 80
  for (const foe of [...Object.values(state.forces.rebels), state.forces.qing]) if (foe) foe.men = Math.min(foe.men, 2)
  for (const province of Object.values(state.provinces)) Object.assign(province, { unrest: Math.min(province.unrest, 30), watcher: false })
  if (state.nmZheng) state.nmZheng.loyalty = 90
  Reflect.deleteProperty(state.flags, 'rumian') // from Burma nobody comes back
}

/** what tells beforehand how a reign may end */
const WARNINGS: Readonly<Record<string, RegExp>> = {
  guoku: /国用将竭/,
  menhu: /国本将倾/,
  eunuch0: /内廷离心·警|宦官离心/,
  xungui0: /离心·警】行营/,
  gentry0: /缙绅离心·警/,
  harem0: /宫闱不宁·警/,
  nm_fall: /直扑行在|渡江|境！/,
  nm_betray: /仙霞/,
  nm_captive: /仙霞/,
}

/** figures that are none, by their place in the state */
function nonsense(value: unknown, at = ''): string[] {
  if (typeof value === 'number') return Number.isFinite(value) ? [] : [at]
  if (typeof value !== 'object' || value === null) return []
  return Object.entries(value).flatMap(([name, inside]) => nonsense(inside, `${at}.${name}`))
}
/** units whose men were changed by hand, and the army's total if it is not theirs */
function uncounted(): string[] {
  const { forces, troops } = reign()
  const odd = forces.ming.filter(({ men, cap = 0 }) => men < 0 || Math.round(men * 100) / 100 !== men || men > cap)
  return [...odd.map(({ name, men, cap }) => `${name} ${men}/${cap}`), ...(ops()._mingMenByKind().all === troops ? [] : [`troops ${troops}`])]
}
/** Units that stand where no screen lists them, and marches of a unit that is gone. */
function unlisted(): string[] {
  const { forces, marchQueue, provinces, dominions, fuOwn } = reign()
  const stands = ({ id, prov = '' }: { id: string; prov?: string }): boolean =>
    prov in provinces || prov in dominions || fuOwn[id.replace('fugar_', '')] === 'ming'
  const marching = marchQueue.flatMap(({ unit }) => unit ?? [])
  const strays = forces.ming.filter((unit) => unit.men > 0 && !stands(unit) && !marching.includes(unit.id))
  const lost = marching.filter((id) => !forces.ming.some((unit) => unit.id === id))
  return [...strays.map(({ name, men, prov }) => `${name} ${men} in ${prov}`), ...lost.map((id) => `${id} marches, but is gone`)]
}
/** Men and units of a southern court where its orders do not run. */
function beyondReach(): string[] {
  const { forces, officials } = reign()
  const isBeyond = (place?: string | null): boolean => !!place && place !== ops().seatProvince() && !!ops().nmProvBlock(place)
  return [
    ...officials.filter(({ dead, post }) => !dead && isBeyond(post)).map(({ name, post }) => `${name} serves in ${post}`),
    ...forces.ming.filter(({ men, prov }) => men > 0 && isBeyond(prov)).map(({ name, prov }) => `${name} stands in ${prov}`),
  ]
}
/** no post is as good as none given */
const parsed = (stored: string): unknown => JSON.parse(stored, (_, value) => value ?? undefined)

// ---- the emperors

/** He looks into the folder and answers what he likes; whoever reads it before the court is asked whether he means it. */
function readFolder(dice: Dice): void {
  ops().showZouzhe()
  const lying = (): boolean => !!document.querySelector('#window .covers, #window .fold, #window [data-on*="zheAgree"]')
  for (let presses = 0; lying(); presses++) {
    if (presses > PATIENCE) throw new Error(`the folder never ends: ${text().slice(0, 300)}`)
    const ways = buttons().filter((button) => !button.matches('.back, .close') && button.getAttribute('aria-disabled') !== 'true')
    if (ways.length) take(dice.pick(ways), dice)
    else dismiss()
    wait(700)
  }
}

/** Presses it, and sees the video that it may ask for. Some end badly. */
function take(button: Element, { chance }: Dice): void {
  tap(button)
  if (!ops().MZCZ_ADS._busy) return
  wait(5000)
  const granted = document.querySelector('#video button')
  if (granted && chance(0.8)) tap(granted)
  else ops().MZCZ_ADS.cancel()
}
/** what he can answer; at an examination the candidates are answers too */
const open = (): Element[] =>
  [...buttons().filter((button) => button.matches('.takes *')), ...answers()].filter((answer) => answer.getAttribute('aria-disabled') !== 'true')

/** Where he is held until he answers, he takes the last way that is open. */
function close(dice: Dice): void {
  const before = JSON.stringify([heading(), reign().asked, reign().waiting, reign().courtSnap])
  document.body.dispatchEvent(new MouseEvent('contextmenu', { bubbles: true, cancelable: true })) // Escape only lays the court aside
  const after = JSON.stringify([heading(), reign().asked, reign().waiting, reign().courtSnap])
  const last = open().pop()
  if (after === before && last) take(last, dice)
}
function decide(dice: Dice): void {
  if (open().length && !dice.chance(0.05)) take(dice.pick(open()), dice)
  else close(dice)
}
/** Nothing that a video brings escapes him; only of going back he tires. */
function watchEverything(dice: Dice): void {
  const wanted = (reign().flags?._rewound ?? 0) < 3 ? /广告|片花/ : /(广告|片花)(?! · 回溯)/
  const offers = buttons().filter((button) => wanted.test(button.textContent!) && button.getAttribute('aria-disabled') !== 'true')
  if (offers.length && dice.chance(0.8)) take(dice.pick(offers), dice)
  else decide(dice)
}

/** What no emperor survives is kept from him; everything else may happen. */
function fortune({ chance, int, pick }: Dice): void {
  const state = reign()
  Object.assign(state, { energy: int(30, 100), tire: 0, treasury: int(0, 900), neichu: int(0, 60), grain: int(0, 500), guoben: int(30, 90) })
  Object.assign(state, { authority: int(0, 100), intel: int(0, 100), partyHeat: int(0, 100), foreign: int(20, 90) })
  for (const favour of ['people', 'wenguan', 'eunuch', 'xungui', 'gentry', 'harem'] as const) state[favour] = int(20, 90)
  if (state.year > 1634) state.seaOpen = int(1, 3)
  const province = pick(Object.values(state.provinces))
  province.unrest = int(0, 100)
  if (chance(0.5)) Object.assign(province, { disaster: '旱灾', disasterLv: pick(['严重', '中等', '较轻']) })
  const official = pick(state.officials)
  if (official.jailed) ops().release(official)
  else if (chance(0.3)) ops().jail(official, '莫须有')
  if (chance(0.1)) ops().die(official, '暴卒')
}

/** In need or not, he takes every help that a video brings. */
function seekHelp(dice: Dice): void {
  fortune(dice)
  ops().watchAdRelief()
  for (let i = 0; i < 5; i++) take(buttons().filter((button) => button.matches('.deed'))[i]!, dice)
  dismiss()
}

/** He looks in at the offices himself or asks for a man, and presses whatever can be pressed there. */
function meddle(dice: Dice): void {
  fortune(dice)
  if (dice.chance(0.4)) ops().openOfficial(dice.pick(reign().officials).id)
  else
    ops()[
      dice.pick([
        'openOfficials',
        'showLibuXuan',
        'showChaoban',
        'showQueyuan',
        'showDiaodu',
        'openTreasury',
        'openFangxian',
        'showWujun',
        'gotoNobles',
        'showLiubu',
        'showNeige',
        'showParty',
        'showDufu',
        'showNeiting',
        'showDucha',
        'showChangwei',
        'showFuOffList',
        'showFrontier',
        'showTongchi',
        'showMinzheng',
        'showKcPlan',
        'showLocalGovernance',
        'v314ShanhouList',
        'showForces',
        'showHuishi',
        'showCaoyun',
        'showWeizheng',
        'showWeifu',
        'junchenPanel',
      ] as const)
    ]?.()
  for (let presses = 0; presses < 30 && heading(); presses++) {
    const ways = buttons().filter((button) => button.getAttribute('aria-disabled') !== 'true')
    if (ways.length) take(dice.pick(ways), dice)
  }
  for (let tries = 0; tries < 20 && heading(); tries++) close(dice)
}

/** He hears the regular court, on its stage or on paper, and mostly to the end. */
function hearCourt(dice: Dice): void {
  fortune(dice)
  reign().flags.ccMode = dice.pick(['simple', 'full'])
  ops().showChangchao()
  const hall = (): boolean => !!document.querySelector('#stage .court')
  const leaves = /^(奏事$|且退|退朝|‹|×)/
  for (let presses = 0; hall() || heading(); presses++) {
    if (presses > PATIENCE) throw new Error(`the regular court never ends: ${text().slice(0, 300)}`)
    wait(500)
    const ways = buttons().filter((button) => button.getAttribute('aria-disabled') !== 'true')
    const business = ways.filter((button) => !leaves.test(button.textContent!.replace(/\s/g, '')))
    const choice = business.length && !dice.chance(0.02) ? business : ways
    if (choice.length) take(dice.pick(choice), dice)
    else dismiss()
  }
}

/** He lives with his family: visits and raises consorts, has his children taught, and presses whatever else stands there. */
function keepHouse(dice: Dice): void {
  fortune(dice)
  Object.assign(reign(), { energy: 100, neichu: 60 })
  for (let visits = 0; visits < 3; visits++) {
    ops()[dice.pick(['showHarem', 'showHarem', 'openDonggong', 'showZongpan', 'showTaimiao'] as const)]?.()
    for (let presses = 0; presses < 12 && heading(); presses++) {
      const ways = buttons().filter((button) => !/禅位/.test(button.textContent!) && button.getAttribute('aria-disabled') !== 'true')
      if (ways.length) take(dice.pick(ways), dice)
    }
    for (let tries = 0; tries < 20 && heading(); tries++) close(dice)
  }
}

/** He takes every trip, by day and by night. Nothing holds him in the street, and no quiet scene comes twice running. */
function walkTheCity(dice: Dice): void {
  fortune(dice)
  Object.assign(reign(), { energy: 100, treasury: 400, shaanxi: 0 })
  for (const band of Object.values(reign().forces.rebels)) band.men = Math.min(band.men, 3) // the capital outlives the spring of 1644
  ops().mifuHome()
  const ways = (): Element[] => buttons().filter((button) => button.getAttribute('aria-disabled') !== 'true')
  const find = (words: RegExp): Element | undefined => ways().find((button) => words.test(button.textContent!.replace(/\s/g, '')))
  const city = find(/^逛名城/)
  if (!city) return dismiss() // the capital is lost, or the court in the south
  tap(city)
  let quiet = ''
  for (let presses = 0; heading(); presses++) {
    if (presses > PATIENCE) throw new Error(`the walk never ends: ${text().slice(0, 300)}`)
    const streets = [...document.querySelectorAll('#window .zones button[data-on*="mifuGo"]')]
    const lamps = streets.length && dice.chance(0.3) && find(/^掌灯夜游/)
    if (lamps) tap(lamps)
    else if (streets.length) tap(dice.pick(streets))
    else if (/^微服 · 京师/.test(heading())) take(dice.chance(0.5) ? find(/^回宫/)! : dice.pick(ways()), dice)
    else take(dice.pick(open().length ? open() : ways()), dice)
    const words = open().length === 1 && open()[0]!.textContent === '再逛逛' ? (document.querySelector('#window .words')?.textContent ?? '') : ''
    if (words) expect(words).not.toBe(quiet)
    if (words) quiet = words
  }
}

/** The next one sits down on the last page of the reign before, wherever its ending allows it, or while the old one still lives. */
function handOn(dice: Dice): void {
  const way = reign().dead && buttons().find(({ textContent }) => textContent!.includes('传位继位'))
  if (way) tap(way)
  else decide(dice)
}
function abdicate(dice: Dice): void {
  keepHouse(dice)
  if (!dice.chance(0.03)) return
  ops().showAbdicate()
  const way = buttons().find(({ textContent }) => textContent!.includes('禅位而继'))
  if (way) tap(way)
}

/** He gives whatever order the southern war office has for a place on its map, and tries the doors of his own court. */
function holdTheSouth(dice: Dice): void {
  const state = reign()
  if (state.year >= 1646 && dice.chance(0.2)) fortune(dice)
  Object.assign(state, { energy: 100, tire: 0, treasury: Math.max(150, state.treasury), grain: Math.max(200, state.grain), guoben: 80 })
  for (const favour of ['people', 'eunuch', 'xungui', 'gentry', 'harem'] as const) state[favour] = Math.max(40, state[favour])
  for (const unit of state.forces.ming) Object.assign(unit, { supply: 80, morale: 80 })
  ops()[dice.pick(['showNmWar', 'showNmWar', 'showZheng', 'showErchen', 'nmDefect', 'nmMoveCourt', 'showBaishi', 'nmMifu'] as const)]?.()
  for (let presses = 0; presses < 12 && heading(); presses++) {
    const ways = buttons().filter((button) => button.getAttribute('aria-disabled') !== 'true')
    if (ways.length) take(dice.pick(ways), dice)
  }
  for (let tries = 0; tries < 20 && heading(); tries++) close(dice)
}

/** He takes every trip through the city where his court sits, while the enemy leaves it alone. */
function walkTheSeat(dice: Dice): void {
  const state = reign()
  Object.assign(state, { energy: 100, guoben: 80, treasury: dice.int(0, 300), grain: Math.max(200, state.grain) })
  for (const favour of ['people', 'eunuch', 'xungui', 'gentry', 'harem'] as const) state[favour] = Math.max(40, state[favour])
  state.forces.qing.men = Math.min(state.forces.qing.men, 2)
  for (const province of Object.values(state.provinces)) province.watcher = false
  if (state.nmZheng) state.nmZheng.loyalty = 90
  const isOut = (): boolean => (reign().nmMifu?.used ?? 0) < 5
  ops().nmMifu()
  for (let presses = 0; heading() || isOut(); presses++) {
    if (presses > PATIENCE) throw new Error(`the walk never ends: ${text().slice(0, 300)}`)
    if (!heading()) ops().nmMifu()
    else if (open().length) take(dice.pick(open()), dice)
    else dismiss()
  }
}

/** One army is hardly home when the next one marches. */
function wageWar(dice: Dice): void {
  fortune(dice)
  declareWar(dice)
}

export const EMPERORS = {
  'decides by chance': { act: decide },
  'closes everything': { act: close },
  'decides by chance and is kept alive': { act: decide, between: fortune, kept: true },
  'watches every video': { act: watchEverything },
  'watches every video and is kept alive': { act: watchEverything, between: seekHelp, kept: true },
  'meddles with every office and is kept alive': { act: decide, between: meddle, kept: true },
  'hears every regular court and is kept alive': { act: decide, between: hearCourt, kept: true },
  'keeps house and is kept alive': { act: decide, between: keepHouse, kept: true },
  'walks the city and is kept alive': { act: decide, between: walkTheCity, kept: true },
  'hands the throne on': { act: handOn, between: abdicate, until: 1700 },
  'wages war and is kept alive': { act: decide, between: wageWar, kept: true },
} satisfies Record<string, Emperor>

/** who reigns in the southern courts */
export const REGENTS = {
  'decides by chance': { act: decide },
  'closes everything': { act: close },
  'gives orders and is kept alive': { act: decide, between: holdTheSouth, until: 1665, kept: true },
  'walks his city and is kept alive': { act: decide, between: walkTheSeat, until: 1665, kept: true },
} satisfies Record<string, Emperor>
