import { beforeAll, expect, test } from 'vitest'
import { HIST_DEATH } from '../www/core/reign/deaths'
import type { GameState } from '../www/core/state'
import type { MemorialRow } from '../www/court/memorials/row'
import { newDevice, ops, reign } from './player'
import { someone } from './someone'

// The texts know history; this reign may have gone another way. Every row that names somebody is played with him dead and in prison, and
// every matter that can be decided is decided: nothing may be asked, told or begged for that is no longer so.

interface Row {
  id?: string
  title?: string
  name?: string
  t?: string
  /** a moment of its own */
  y?: number
  q?: number
  minister?: string
}
interface Kind {
  rows: readonly Row[]
  comes: (row: never) => boolean
  /** in exile */
  south?: true
}
let kinds: Record<string, Kind>
let figures: readonly { id: string; name: string }[]
let fresh: (south?: boolean) => GameState
let install: (state: GameState) => void
let told: (words: string) => string

beforeAll(async () => {
  await newDevice()
  const { installState } = await import('../www/core/state')
  const { newState } = await import('../www/core/reign/new-state')
  const { newNanmingState } = await import('../www/southern/beginning/new-state')
  const { PERSONAE_ALL } = await import('../www/officials/personae/ledger')
  const { eligibility } = await import('../www/court/memorials/eligible')
  const { mayRing } = await import('../www/court/memorials/draw')
  const { passes } = await import('../www/court/season/events/open')
  const { SEASON_EVENTS } = await import('../www/court/season/events/news/season-rows')
  const { MINOR_EVENTS } = await import('../www/court/season/events/news/street-rows')
  const { canBeHeard, written } = await import('../www/court/debate/pool')
  const { comesNow } = await import('../www/southern/court/queue')
  const { OWN_MEMORIALS } = await import('../www/southern/memorials')
  const story = await import('../www/court/season/story/dated')
  const { FIRST_COURT, MEMORIALS, JIANYAN, URGENTS, STORY_EVENTS, COURT_STORMS, TIANXIA_EVENTS, HAREM_EVENTS, NM_URGENTS } = ops()
  const timely = (row: never): boolean => eligibility().timely(row)
  kinds = {
    memorials: { rows: [...FIRST_COURT, ...MEMORIALS.filter((row) => !JIANYAN.includes(row))], comes: timely },
    alarms: { rows: URGENTS, comes: (row) => mayRing()(row) },
    story: { rows: STORY_EVENTS, comes: story.isDue },
    storms: { rows: COURT_STORMS, comes: passes },
    palace: { rows: HAREM_EVENTS, comes: passes },
    realm: { rows: TIANXIA_EVENTS, comes: (row: { ok?: () => boolean }) => passes({ ...row, if: row.ok }) },
    news: { rows: [...SEASON_EVENTS, ...MINOR_EVENTS], comes: passes },
    debates: { rows: written(), comes: canBeHeard },
    exile: { rows: OWN_MEMORIALS, comes: timely, south: true },
    dispatches: { rows: NM_URGENTS, comes: comesNow, south: true },
  }
  figures = PERSONAE_ALL
  told = story.told
  install = installState
  const north = JSON.stringify(newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} }))
  const exile = JSON.stringify(newNanmingState('longwu', false))
  fresh = (south) => JSON.parse(south ? exile : north)
})

const titleOf = ({ id, title, name, t = '' }: Row): string => title ?? name ?? id ?? t.slice(0, 12)
/** all that it may say, as it reads in this reign */
const wordsOf = (row: Row): string =>
  told(JSON.stringify(row, (key, value) => (typeof value !== 'function' ? value : key === 'text' ? value(reign()) : undefined)))

/** Asks in every reign that differs by a mark of which the answer depends, but for those that are given. */
function inAnyReign<T>(ask: () => T | undefined, given: Record<string, unknown> = {}): T | undefined {
  const flags = reign().flags as Record<string, unknown>
  const open: Record<string, unknown>[] = [given]
  for (let marks = open.pop(); marks; marks = open.pop()) {
    const known = marks
    let unknown = ''
    const get = (_: unknown, mark: string): unknown => {
      if (mark in known) return known[mark]
      if (!(mark in flags)) unknown ||= mark
      return flags[mark]
    }
    reign().flags = new Proxy(flags, { get }) as GameState['flags']
    const answer = ask()
    reign().flags = flags as GameState['flags']
    if (unknown) open.push({ ...known, [unknown]: 1 }, { ...known, [unknown]: undefined })
    else if (answer !== undefined) return answer
  }
}

/** what else a row may wait for, besides its year and its marks */
const WORLDS: readonly ((state: GameState, names: readonly string[]) => void)[] = [
  () => {},
  (state) => Object.assign(state, { nanming: true }),
  ({ officials }, names) => {
    const there = officials.filter(({ name }) => !names.includes(name))
    officials.splice(0, officials.length, ...there, ...names.map((name) => someone({ name, pos: '大学士' })))
  },
  ({ provinces }) => {
    provinces.云南!.daxi = true
    for (const name of ['江西', '广东']) provinces[name]!.occupied = true
  },
  (state) => {
    const { provinces } = Object.assign(state, { nanming: true })
    for (const name of ['广东', '南直隶']) provinces[name]!.occupied = true
  },
  (state) => {
    const { provinces } = Object.assign(state, { nanming: true })
    for (const name of ['福建', '广东', '南直隶']) provinces[name]!.occupied = true
  },
]
type World = (typeof WORLDS)[number]
const YEARS = [1628, 1634, 1640, 1643, 1645, 1650]
const momentsOf = ({ y, q }: Row): [number, number][] =>
  y && q ? [[y, q]] : [1, 4].flatMap((quarter) => YEARS.map((year): [number, number] => [year, quarter]))

/** A reign with enough of everything to quarrel about. */
function begin({ south }: Kind, names: readonly string[], [year, quarter]: readonly number[], world: World): void {
  const state = fresh(south)
  const band = (leader: string) => ({ name: `${leader}部`, leader, men: 8, supply: 50, support: 50 })
  Object.assign(state, { year, quarter, seaOpen: year! % 2 ? 2 : 1, eunuch: 60, treasury: 20, gentry: 20, partyHeat: 70, taxRate: 1, wei: 'dead' })
  if (!south) state.forces.rebels = { 陕西: band('李自成'), 湖广: band('罗汝才') }
  Object.assign(state.flags, { deadRebels: {}, personaDead: {}, personaDefect: {} })
  state.liubu.兵 = 'yang'
  world(state, names)
  install(state)
}

/** The first reign in which it comes, with such words. */
const opening = (table: Kind, row: Row, named: readonly string[], words = /^/, marks = {}): readonly [readonly number[], World] | undefined =>
  momentsOf(row)
    .flatMap((moment) => WORLDS.map((world) => [moment, world] as const))
    .find(([moment, world]) => {
      begin(table, named, moment, world)
      return inAnyReign(() => (table.comes(row as never) && words.test(wordsOf(row))) || undefined, marks)
    })

test('nobody is spoken of as alive who is dead, or as free who is in prison', () => {
  const names = [...new Set([...fresh().officials, ...fresh(true).officials, ...figures].map(({ name }) => name))]
  const isNamed = new RegExp(names.sort((a, b) => b.length - a.length).join('|'), 'g')
  const faults: string[] = []
  let played = 0
  for (const [kind, table] of Object.entries(kinds)) {
    install(fresh(table.south))
    const speaking = table.rows.map((row) => ({ row, named: [...new Set(wordsOf(row).match(isNamed))] })).filter(({ named }) => named.length)
    for (const { row, named } of speaking) {
      const comes = (): boolean => table.comes(row as never)
      const open = opening(table, row, named)
      if (!open) {
        faults.push(`${kind} ${titleOf(row)} never comes`)
        continue
      }
      played++
      for (const { n, y } of HIST_DEATH) if (named.includes(n) && y < open[0][0]!) faults.push(`${kind} ${titleOf(row)} waits until ${n} is dead`)
      for (const name of named)
        for (const fate of ['dead', 'jailed'] as const) {
          begin(table, named, ...open)
          const official = reign().officials.find((one) => one.name === name)
          if (official) official[fate] = true
          else if (fate === 'jailed') continue
          if (fate === 'dead') {
            reign().flags.deadRebels![name] = 1630
            for (const one of figures) if (one.name === name) reign().flags.personaDead![one.id] = 1
          }
          if (inAnyReign(() => (comes() && wordsOf(row).includes(name)) || undefined)) faults.push(`${kind} ${titleOf(row)}: ${name} is ${fate}`)
        }
    }
  }
  expect(faults).toEqual([])
  expect(played).toBeGreaterThan(90)
})

/** what has been decided, and who does not know it */
const DECIDED: readonly (readonly [matter: string, marks: Record<string, unknown>, words: RegExp])[] = [
  ['Jinzhou was relieved', { _czSongjin: 'cui' }, /围.{0,9}锦州|锦州(被围|城中)|去救锦州/],
  ['Liaodong is ours again', { liaoRetaken: 1 }, /锦州|辽左败事|索饷.{0,9}东江|东江.{0,30}索饷|收复关外|修关外城堡|北骑(夜破|屡犯)/],
  ['peace was bought', { qingPeace: 1 }, /[求言]和之?书|和书|愿和|北骑(夜破|屡犯)/],
  ['Taiwan is ours', { taiwanRetaken: 1, _war_taiwanw: 1 }, /红毛.{0,4}(夷船.{0,3}据|在澎湖|据大员|大船停)/],
  ['Korea is free', { koreaFreed: 1 }, /迫朝鲜|朝鲜使臣(密告|微服|不肯)/],
  ['clansmen may sit the examinations', { zongshiMou: 1 }, /疏属应试|宗室应举/],
  ['the armies have no more eunuchs beside them', { jianjunChe: 1 }, /撤各镇监军|监军.{0,12}撤回/],
  ['the commander has his sword', { shangfang: 1 }, /赐剑一口|赐尚方剑/],
  ['the levies have ended', { _czStopForever: 1 }, /催加派|新饷岁征/],
  ['offices are for sale already', { _juanOpen: 4 }, /暂开捐纳|许富民纳银/],
  ['Nanjing was never lost', { minLu: undefined, needYongli: undefined, yongli: undefined, longwu: undefined }, /仙霞|肇庆|福州|国姓爷/],
]
test.each(DECIDED)('what is decided is not asked again: %s', (_, marks, words) => {
  let asked = false
  const still: string[] = []
  for (const [kind, table] of Object.entries(kinds)) {
    if (table.south) continue
    install(fresh())
    for (const row of table.rows.filter((one) => words.test(wordsOf(one)))) {
      if (!asked && opening(table, row, [], words)) asked = true
      const [moment] = opening(table, row, [], words, marks) ?? []
      if (moment) still.push(`${kind} ${titleOf(row)} in ${moment}`)
    }
  }
  expect(still).toEqual([])
  expect(asked).toBe(true)
})

test('a court that has won Nanjing back flees no further', () => {
  const flights = (lostTo?: string): string[] => {
    const state = fresh()
    const marks = { minLu: 1, longwu: 1, needYongli: 1, yongli: 1, rumian: 1 }
    const { 南直隶, 浙江 } = Object.assign(state, { nanming: true }).provinces
    南直隶!.lostTo = 浙江!.lostTo = lostTo
    Object.assign(state.flags, marks)
    install(state)
    const due = ops().STORY_EVENTS.filter((row) => {
      Object.assign(reign(), { year: row.y, quarter: row.q })
      return /福州|仙霞|汀州|肇庆立了|溯江护驾|磨盘山|缅甸/.test(wordsOf(row)) && kinds.story!.comes(row as never)
    })
    return due.map(({ id }) => id)
  }
  expect([flights('qing').length > 4, flights()]).toEqual([true, []])
})

test('a court that still holds a coast never fights on the border of Burma', () => {
  const fights = (...lost: string[]): boolean => {
    const state = Object.assign(fresh(), { nanming: true, year: 1659, quarter: 1 })
    for (const name of ['南直隶', ...lost]) state.provinces[name]!.lostTo = 'qing'
    Object.assign(state.flags, { yongli: 1 })
    install(state)
    return kinds.story!.comes(ops().STORY_EVENTS.find(({ id }) => id === 'modupan') as never)
  }
  expect([fights('浙江', '福建'), fights('福建', '广东')]).toEqual([false, true])
})

test.each([
  ['南直隶 辽东', ['清骑沿江', '乡民缚来', '北营逃卒']],
  ['陕西 辽东', ['乡民缚来']],
  ['辽东', []],
])('while the enemy holds %s, a southern court hears of him where he is', (held, heard) => {
  install(fresh(true))
  for (const [name, province] of Object.entries(reign().provinces)) province.occupied = held.includes(name)
  const { rows, comes } = kinds.news!
  const news = rows.filter((row) => /沿江饮马|新授的知县|渡江来归/.test(row.t!) && comes(row as never))
  expect(news.map(({ t }) => t!.slice(0, 4))).toEqual(heard)
})

test('from Nanjing nobody can order anything in the lost north', async () => {
  const { isBehind } = await import('../www/realm/map/spoken-of')
  const { rows, comes } = kinds.memorials!
  begin(kinds.memorials!, [], [1646, 1], (state) => Object.assign(state, { nanming: true, gentry: 50 }))
  for (const name of ['京师(北直隶)', '山东', '山西', '河南', '陕西']) reign().provinces[name]!.occupied = true
  const heard = (rows as readonly MemorialRow[]).filter((row) => comes(row as never))
  const northern = heard.filter(({ choices }) => choices.some(({ t }) => isBehind(t) || t.includes('北地')))
  expect([heard.length > 50, northern.map(titleOf)]).toEqual([true, []])
})

test('a moment that comes in a quarter is dated in it', () => {
  const MONTHS = ['正月 二月 三月 春', '四月 五月 六月 夏', '七月 八月 九月 秋', '十月 十一月 十二月 冬']
  expect(ops().STORY_EVENTS.filter(({ q, from }) => /月|^.$/.test(from) && !MONTHS[q - 1]!.split(' ').includes(from))).toEqual([])
})

test('the enemy beyond the wall is called what he calls himself', async () => {
  const { mapNames } = await import('../www/realm/map/names')
  const named = (): string | undefined => mapNames().find(({ land }) => land === '后金')?.text
  install(fresh())
  const before = named()
  Object.assign(reign().flags, { qing: true })
  expect([before, named()]).toEqual(['后金', '清'])
})

test('an army that came home is not lost afterwards', async () => {
  const { fightWars } = await import('../www/military/armies/quarter/later-jin')
  const { newReport } = await import('../www/core/report')
  const menAfter = (marks: Record<string, true>): number => {
    install(fresh())
    Object.assign(reign().flags, marks)
    fightWars(newReport())
    return reign().forces.ming.find(({ id }) => id === 'guanning')!.men
  }
  const whole = menAfter({})
  expect(menAfter({ st_songjin: true, songjinSpared: true })).toBe(whole)
  expect(menAfter({ st_songjin: true })).toBeLessThan(whole)
})
