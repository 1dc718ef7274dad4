import { beforeEach, expect, test } from 'vitest'
import { HIST_DEATH } from '../www/core/reign/deaths'
import { GIVEN_NAMES } from '../www/core/reign/given-names'
import type { GameState } from '../www/core/state'
import { REN_MING, REN_XING } from '../www/officials/people/names'
import { CAOZE_NAMES, CAOZE_TRAITS, FANGXIAN_NAMES, FANGXIAN_TRAITS, OF_WAR } from '../www/officials/people/pools'
import type { OfficialRecord } from '../www/officials/register/official'
import { buttons, heading, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// Where new officials come from.

let seedWith: (seed: number) => void
beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
  await import('../www/officials/people')
  seedWith = (await import('../www/core/random')).seedWith
  await rule()
})
const set = (changes: Partial<GameState>, flags: GameState['flags'] = {}): void => {
  Object.assign(reign(), changes)
  Object.assign(reign().flags, flags)
}
const man = (id: string, changes: Partial<OfficialRecord> = {}): OfficialRecord => someone({ id, name: id, ...changes })
const draw = (military = false): { name: string; ab: number; b?: number }[] => ops()._fxDrawCandidates(3, military)

test('nobody is born who would die the death of another', async () => {
  const { newState } = await import('../www/core/reign/new-state')
  const { officials } = newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} })
  const known = [...HIST_DEATH.map(({ n }) => n), ...officials.map(({ name }) => name), ...FANGXIAN_NAMES, ...CAOZE_NAMES]
  const isBorn = ([surname, ...given]: string) => REN_XING.includes(surname!) && [...REN_MING, ...GIVEN_NAMES].includes(given.join(''))
  expect(known.filter(isBorn)).toEqual([])
  // a kinsman takes the surname of anyone at court
  expect(HIST_DEATH.map(({ n }) => n).filter((name) => name.length === 2 && REN_MING.includes(name[1]!))).toEqual([])
})

test('in a new reign no two made-up men share a given name, nor does anyone bear that of another', async () => {
  const { newState } = await import('../www/core/reign/new-state')
  const { officials } = newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} })
  const given = officials.map(({ name }) => name.slice(1))
  const madeUp = officials.filter(({ id }) => id.startsWith('lg')).map(({ name }) => name.slice(1))
  expect(madeUp.length).toBeGreaterThan(300)
  expect(madeUp.filter((name) => given.indexOf(name) !== given.lastIndexOf(name))).toEqual([])
})

test('a newcomer has a name of his own, and does not come from the capital', () => {
  const { genPerson } = ops()
  const used = new Set<string>()
  for (let i = 0; i < 300; i++) {
    const { name, jiguan, bio } = genPerson(used)!
    expect(used.has(name)).toBe(false)
    expect(bio).toContain(`${name}，字`)
    expect(jiguan).not.toMatch(/京师|台湾/)
    used.add(name)
  }
  const everyone = new Set([...REN_XING].flatMap((surname) => [...REN_MING, ...GIVEN_NAMES].map((given) => surname + given)))
  expect(genPerson(everyone)).toBeUndefined()
})

test('a notice of the throne brings one man, and hangs again in the next quarter', () => {
  const before = reign().officials.length
  ops()._adChanLive = () => false
  ops().openFangxian()
  expect(text()).not.toContain('广告')
  press('揭此榜')
  expect(reign().officials).toHaveLength(before + 1)
  const newcomer = reign().officials[before]!
  expect(text()).toContain(`${newcomer.name} · ${ops()._offLine(newcomer, 'ability')}`) // no more than the roster tells
  for (const card of buttons().filter((button) => button.textContent!.includes('揭此榜'))) card.click()
  expect(notice()).toContain('每榜只揭一人')
  expect(reign().officials).toHaveLength(before + 1)
  ops().closeModal()
  ops().openFangxian()
  expect([heading(), notice()]).toEqual(['', '本季已张榜求贤——榜文初张，应者方集，下季再揭。'])
  reign().quarter++
  ops().openFangxian()
  expect(buttons().filter((button) => button.textContent!.includes('揭此榜'))).toHaveLength(3)
})

test('who may stand behind a notice', () => {
  const seen = (year: number, changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Set<string> => {
    set({ year, officials: [], ...changes }, flags)
    return new Set(Array.from({ length: 200 }, () => draw().map(({ name }) => name)).flat())
  }
  const late = ['陈子龙', '夏允彝', '郑成功', '张煌言', '阎应元']
  const of = (names: Set<string>): string[] => late.filter((name) => names.has(name))
  expect(of(seen(1636))).toEqual([])
  expect(of(seen(1638))).toEqual(['陈子龙', '夏允彝', '郑成功'])
  expect(of(seen(1644, { officials: [man('z', { name: '郑森' })] }))).toEqual(['陈子龙', '夏允彝', '张煌言', '阎应元'])
  expect(seen(1628).has('顾炎武')).toBe(false) // a recluse of fifteen
  for (let i = 0; i < 200; i++) expect(new Set(draw().map(({ name }) => name)).size).toBe(3)

  const strangers = seen(1650, {}, { fxUsed: [...FANGXIAN_NAMES], kjSeen: ['顾炎武', '王夫之', '侯方域', '归庄', '袁可立', '杨鹤'] })
  expect(strangers.size).toBeGreaterThan(100)
  expect(FANGXIAN_NAMES.some((name) => strangers.has(name))).toBe(false)
})

test('words of war make a soldier', () => {
  expect(FANGXIAN_TRAITS.filter((praise) => OF_WAR.test(praise))).toEqual(['知兵，好读孙吴', '精研火器，尝自铸铳炮', '明于屯戍营阵之法'])
  expect(CAOZE_TRAITS.filter((praise) => OF_WAR.test(praise))).toEqual(['精骑射，百步穿杨'])
  ops()._fxRecruit({ name: '甲', ab: 75, tr: '知兵，好读孙吴' }, false)
  ops()._fxRecruit({ name: '乙', ab: 75, tr: '善治河，通水性' }, false)
  const [soldier, scholar] = reign().officials.slice(-2)
  expect([soldier!.pos, soldier!.faction, scholar!.pos]).toEqual(['游击将军·候用', '军门', '观政·候缺'])
})

test('the provinces recommend men once a year, and some have relations', () => {
  const related: string[] = []
  for (let year = 1628; year < 1668; year++) {
    seedWith(year)
    set({ year, authority: 31, energy: 50 })
    const before = reign().officials.length
    ops().doCaju()
    const found = reign().officials.slice(before)
    expect([reign().authority, reign().energy]).toEqual([25, 47])
    expect(found.length).toBeGreaterThanOrEqual(6)
    for (const { name, bio, trait } of found) {
      expect(bio!.startsWith(`${name}，`)).toBe(true)
      const kin = / (.+)之族中子弟也/.exec(trait!)?.[1]
      if (kin) {
        expect(name[0]).toBe(kin[0])
        related.push(name)
      }
    }
    ops().doCaju()
    expect(notice()).toContain('今岁已行察举')
    expect(reign().officials).toHaveLength(before + found.length)
  }
  const names = reign().officials.map(({ name }) => name)
  expect(related.length).toBeGreaterThan(5)
  for (const name of related) expect(names.filter((other) => other === name)).toHaveLength(1)
})

test('the schools take the weakest who wait, and the youngest in the palace', () => {
  const waiting = [60, 40, 74, 50, 75].map((ability) => man(`w${ability}`, { ability }))
  const eunuch = (id: string, born: number, ability: number): OfficialRecord =>
    man(id, { persona: 'eunuch', faction: '宦官', pos: '候用', born, ability })
  const monitor = { ...eunuch('far', 1614, 45), pos: '九边监军·固原' }
  const palace = [monitor, eunuch('old', 1590, 40), eunuch('young', 1612, 60), eunuch('younger', 1612, 50), eunuch('learned', 1615, 72)]
  const busy = [
    man('posted', { post: '山东', postRole: '知县', ability: 30 }),
    man('afield', { campaign: 1, ability: 30 }),
    man('in command', { ability: 20, ledArmy: 'guanning' }),
    man('at rest', { ability: 20, _illRest: 1630 }),
  ]
  set({ officials: [...waiting, ...busy, ...palace], treasury: 20, neichu: 5, guozijian: [] })
  ops().doGuozijian()
  ops().doNeishutang()
  expect(reign().guozijian.map(({ id }) => id)).toEqual(['w40', 'w50', 'w60', 'younger', 'young'])
  expect([reign().treasury, reign().neichu]).toEqual([12, 2])
  ops().doGuozijian()
  expect([notice(), reign().treasury]).toEqual(['今岁课士之期已开——国子监课业，来岁再行。', 12])
})
