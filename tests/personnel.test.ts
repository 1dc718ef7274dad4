import { beforeAll, beforeEach, describe, expect, test } from 'vitest'
import type { Known } from '../www/core/ops'
import type { Line } from '../www/core/report'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { calmReign, dismiss, heading, newDevice, notice, ops, press, reign, text, type } from './player'
import { someone } from './someone'

// What a quarter does to the disloyal, the titled and the trainees; customary fees; the yearly appointments by the
// ministry; and the page of everyone in office.

let dice: typeof import('../www/core/random')
beforeAll(async () => {
  await newDevice()
  dice = await import('../www/core/random')
})
beforeEach(() => dismiss())

/** The next draws of chance are all below this. */
function lucky(draws: number, below: number): void {
  let seed = 0
  const fits = (): boolean => Array.from({ length: draws }, dice.random).every((drawn) => drawn < below)
  do dice.seedWith(++seed)
  while (!fits())
  dice.seedWith(seed)
}

const man = (changes: Partial<OfficialRecord> = {}): OfficialRecord => someone({ ability: 66, pin: 5, born: 1600, born2: '寒门', ...changes })
const posted = (post: string, postRole: string, changes: Partial<OfficialRecord> = {}): OfficialRecord =>
  man({ post, postRole, pos: `${post}·${postRole}`, ...changes })
function rule(officials: OfficialRecord[], changes: object = {}, flags: object = {}): GameState {
  const forces = { ming: [], rebels: {}, qing: { name: '后金八旗', men: 14, supply: 72, support: 58 } }
  calmReign({ officials, forces, energy: 60, army: 60, ...changes, flags } as unknown as Partial<GameState>)
  return reign()
}
const land = (...names: string[]) => ({ provinces: Object.fromEntries(names.map((name) => [name, { unrest: 60 }])) })

async function pass(step: 'loyTick' | 'jueAutoTick' | 'pinMismatchTick' | 'louguiTick' | 'finishTraining' | 'officialsExpSeason'): Promise<Line[]> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops()[step](report)
  return report.lines
}
const words = (lines: Line[]): string => lines.map(({ text }) => text).join('\n')

describe('the disloyal', () => {
  const general = (loyalty: number): OfficialRecord => posted('山西', '总兵', { faction: '军门', loyalty, genProv: '山西' })
  test.each<[string, OfficialRecord, object, Partial<OfficialRecord>, string]>([
    ['a general goes over to the enemy', general(5), {}, { dead: true, deathCause: '叛逃', post: null }, '渡辽降去'],
    ['or becomes a monk when there is none', general(5), { jianzhouFallen: 1 }, { pos: '弃军逃禅', loyalty: 25, post: null }, '披剃'],
    ['a prefect walks out', posted('山西', '知府', { loyalty: 5 }), {}, { pos: '弃官归隐', loyalty: 30, post: null }, '不辞而别'],
    ['a governor is denounced, and stays', posted('山西', '巡抚', { loyalty: 15 }), {}, { post: '山西', loyalty: 15 }, '御史劾'],
    ['a prefect lets things slide', posted('山西', '知府', { loyalty: 29 }), {}, { post: '山西' }, '地方动乱+3'],
    ['who wavers does nothing', posted('山西', '知府', { loyalty: 30 }), {}, { post: '山西' }, ''],
    ['nor whose loyalty nobody knows', posted('山西', '知府', { loyalty: undefined }), {}, { post: '山西' }, ''],
    ['nor who is in the field', { ...general(5), campaign: 1 }, {}, { post: '山西' }, ''],
  ])('%s', async (_, official, flags, after, told) => {
    const state = rule([official], land('山西'), flags)
    lucky(1, 0.08)
    const lines = await pass('loyTick')
    expect(official).toMatchObject(after)
    expect([words(lines).includes(told), lines.length]).toEqual([true, told ? 1 : 0])
    expect(state.provinces.山西!.unrest).toBe(told.includes('动乱') ? 63 : 60)
    expect([state.army, state.forces.qing.men]).toEqual(official.dead ? [57, 14.3] : [60, 14])
  })

  test('whoever walks out leaves every seat, and no fill sends him out again', async () => {
    const viceroy = posted('山西', '巡抚', { id: 'v', loyalty: 5, pin: 3, heldAfar: ['兵部尚书'] })
    const state = rule([viceroy], { ...land('山西'), liubu: { 兵: 'v' }, govGen: { huguang: 'v' } })
    lucky(1, 0.08)
    await pass('loyTick')
    expect([state.liubu, state.govGen, viceroy.heldAfar]).toEqual([{}, {}, undefined])
    expect([ops().postWaiting().placed, viceroy.pos]).toEqual([[], '弃官归隐'])
  })
  test('two in a quarter are enough', async () => {
    const all = [1, 2, 3].map(() => posted('山西', '知府', { loyalty: 5 }))
    rule(all, land('山西'))
    lucky(3, 0.08)
    await pass('loyTick')
    expect(all.map(({ post }) => post)).toEqual([null, null, '山西'])
  })
})

describe('titles', () => {
  test.each<[string, object, boolean]>([
    ['wu', { merit: 30, loyalty: 30 }, true],
    ['wu', { merit: 35, loyalty: 25 }, false],
    ['zuo', { merit: 35, loyalty: 25 }, true],
    ['zuo', { merit: 35, loyalty: undefined }, false],
    ['zheng', { loyalty: 90 }, false], // his comes in the south
  ])('%s with %o in the spring of 1644: %s', async (id, changes, rises) => {
    const him = man({ id, ...changes })
    rule([him], { year: 1643 })
    await pass('jueAutoTick')
    expect(him.jue).toBeUndefined()
    reign().year = 1644
    await pass('jueAutoTick')
    expect(!!him.jue).toBe(rises)
  })

  test('an earl leaves his county, and the ministry does not send him back', async () => {
    const him = posted('山西', '知县', { id: 'wu', merit: 60, loyalty: 60, pin: 7 })
    rule([him], { ...land('山西'), year: 1644 })
    await pass('jueAutoTick')
    expect(words(await pass('pinMismatchTick'))).toContain(`平西伯 ${him.name} 屈就山西·知县`)
    expect(him).toMatchObject({ pos: '候任京师', post: null })
    await pass('officialsExpSeason')
    expect(him.postRole ?? '').not.toMatch(/知县|县丞|主簿/)
  })
})

test('a trainee waits for a post two quarters after he was first seen', async () => {
  const him = man({ pos: '观政进士', ability: 91 })
  const state = rule([him], { year: 1631, quarter: 4 })
  for (const [year, quarter] of [
    [1631, 4],
    [1632, 1],
  ] as const) {
    Object.assign(state, { year, quarter })
    expect(await pass('finishTraining')).toEqual([])
  }
  state.quarter = 2
  expect(words(await pass('finishTraining'))).toContain(him.name)
  expect([him.pos, him.ability, '_gzQ' in him]).toEqual(['候任京师', 92, false])
})

describe('customary fees', () => {
  const meters = { treasury: 100, grain: 50, people: 50, wenguan: 50, gentry: 50, authority: 50, year: 1631 }
  const answer = (i: number, fee: string): void => ops().answerScene(i, fee)

  test.each<[string, number, Partial<GameState>, Partial<OfficialRecord>]>([
    ['huohao', 0, { treasury: 92, people: 52, wenguan: 48, gentry: 48 }, { graft: 18, loyalty: 40 }],
    ['huohao', 1, { people: 49 }, { graft: 21, loyalty: 40 }],
    ['linjian', 0, { grain: 55 }, { graft: 19, loyalty: 40 }],
    ['linjian', 1, { grain: 47 }, { graft: 21, loyalty: 40 }],
    ['baoju', 0, { wenguan: 51 }, { graft: 18, loyalty: 38 }],
    ['baoju', 1, { authority: 49 }, { graft: 21, loyalty: 42 }],
    ['guanshuo', 0, { authority: 51, wenguan: 51 }, { graft: 20, loyalty: 37 }],
    ['guanshuo', 1, { wenguan: 49 }, { graft: 21, loyalty: 42 }],
  ])('%s, answer %i', (fee, i, after, him) => {
    const official = man({ loyalty: 40 })
    const steady = man({ loyalty: 45 })
    const state = rule([official, steady], { ...meters, ...land('河南') })
    answer(i, fee)
    expect(state).toMatchObject({ ...meters, ...after })
    expect(official).toMatchObject(him)
    if (fee === 'guanshuo' && !i) expect(steady.loyalty).toBe(45)
    expect(state.provinces.河南!.unrest).toBe(fee === 'linjian' && !i ? 62 : 60)
  })

  test.each([
    [5, 0, '国库-5万'],
    [-20, -20, ''],
  ])('a treasury of %i pays what it has, and the notice says so', (before, after, told) => {
    const state = rule([], { ...meters, treasury: before })
    answer(0, 'huohao')
    expect([state.treasury, state.flags._geHuohao]).toEqual([after, 1633])
    expect(/国库\S*/.exec(notice())?.[0] ?? '').toBe(told)
  })

  test('what the yearly ruling has just covered is not asked any more', () => {
    const state = rule([], meters, { lougui: '厘' })
    answer(0, 'huohao')
    expect(state).toMatchObject(meters)
  })

  test('none before 1630; each comes back after its rest; closing the window decides nothing', async () => {
    const state = rule([], { ...meters, year: 1629, quarter: 4 })
    const draw = async (): Promise<number> => {
      lucky(1, 0.22)
      const lines = await pass('louguiTick')
      dismiss()
      return lines.length
    }
    expect(await draw()).toBe(0)
    Object.assign(state, { year: 1630, quarter: 1 })
    lucky(1, 0.22)
    await pass('louguiTick')
    expect(heading()).toMatch(/火耗之革|淋尖踢斛之禁|苞苴节敬之问|关说之拒/)
    dismiss()
    expect(state).toMatchObject({ ...meters, year: 1630 })
    expect([await draw(), await draw(), await draw(), await draw()]).toEqual([1, 1, 1, 0])
    Object.assign(state, { year: 1631, quarter: 3 })
    expect([await draw(), await draw(), await draw()]).toEqual([1, 1, 0])
    Object.assign(state, { year: 1632, quarter: 1 })
    expect([await draw(), await draw(), await draw()]).toEqual([1, 1, 0])
  })

  test('level measures fill the granary in every quarter, drawn or not', async () => {
    const state = rule([], { ...meters, year: 1629 }, { _geLinjian: 1 })
    await pass('louguiTick')
    await pass('louguiTick')
    expect(state.grain).toBe(52)
  })
})

describe('the ministry appoints', () => {
  const head = (changes: Partial<OfficialRecord> = {}): OfficialRecord =>
    man({ id: 'head', pos: '吏部尚书', faction: '东林', pin: 2, graft: 10, ...changes })
  /** 琼州 has one prefect, two magistrates and two assistants, and no governor */
  const office = (minister: OfficialRecord, men: OfficialRecord[], provinces = land('琼州')): GameState =>
    rule([minister, ...men], { ...provinces, liubu: { 吏: minister.id }, partyHeat: 20 })
  const order = (manner: 'zhuo' | 'qian', policy: 'cai' | 'de' | 'jun'): void => {
    ops().libuManner(manner)
    ops().libuPolicy(policy)
    press('颁旨吏部')
  }
  const party = (faction: string, ability: number, graft = 20): OfficialRecord => man({ faction, ability, graft })

  test.each<[string, 'cai' | 'de', Partial<OfficialRecord>, [OfficialRecord, OfficialRecord]]>([
    ['his own party before the abler man', 'cai', {}, [party('东林', 70), party('浙党', 80)]],
    ['but not before one who is far abler', 'cai', {}, [party('浙党', 83), party('东林', 70)]],
    ['the clean one before the able one', 'de', {}, [party('浙党', 60, 10), party('浙党', 80, 50)]],
    ['the one who pays', 'cai', { graft: 55 }, [party('浙党', 60, 70), party('东林', 80, 10)]],
  ])('%s', (_, policy, minister, [taken, left]) => {
    const state = office(head(minister), [left, taken])
    lucky(1, 0.25)
    order('zhuo', policy)
    expect([taken.postRole, left.postRole]).toEqual(['知府', undefined])
    expect([state.energy, state.flags._libuTaint, state.stats.appoint]).toEqual([54, minister.graft ? 1 : 0, 0]) // the ministry's choice is not the emperor's
    expect(text().includes(`夤缘混入 1 员：${taken.name}（墨${ops()._offShown(taken, 'graft')}）`)).toBe(!!minister.graft)
  })

  test('no party gets a second post before the others have one', () => {
    const [first, second, third] = [party('浙党', 90), party('浙党', 89), party('楚党', 61)]
    office(head(), [first, second, third], land('陕西'))
    order('zhuo', 'jun')
    expect(reign().flags._libuXuanLog!.facGot).toEqual({ 浙党: 2, 楚党: 1 })
    expect(text()).toMatch(new RegExp(`${first.name}.*${third.name}.*${second.name}`))
  })

  test('a dependent prefecture gets its few officials, each province no more than its seats', () => {
    const many = Array.from({ length: 60 }, (_, i) => man({ pin: 5 + (i % 5) }))
    office(head(), many, land('琼州', '陕西'))
    order('qian', 'cai')
    const serving = (post: string, role: string): number => many.filter((o) => o.post === post && o.postRole === role).length
    expect(['知府', '知县', '县丞', '主簿', '巡抚', '道台'].map((role) => serving('琼州', role))).toEqual([1, 2, 1, 1, 0, 0])
    expect(serving('陕西', '知府')).toBe(8)
    expect(reign().provinces.陕西!.unrest).toBe(5)
  })

  test('soldiers command, and nobody else; a duke keeps no ledgers', () => {
    const soldier = man({ faction: '军门', pos: '候任副将' })
    const duke = man({ faction: '勋贵', pin: 8 })
    const eunuch = man({ faction: '宦官', pin: 8 })
    office(head(), [duke, eunuch, soldier], land('陕西'))
    order('zhuo', 'cai')
    expect([duke.post, eunuch.post, soldier.postRole]).toEqual([undefined, undefined, '总兵'])
    expect(reign().provinces.陕西!.general).toMatchObject({ name: soldier.name })
  })

  test('a party that gets more than half of four posts is resented', () => {
    const other = posted('陕西', '知州', { faction: '楚党', loyalty: 50 })
    const state = office(head(), [other, ...[1, 2, 3].map(() => party('浙党', 70)), party('中立', 70)], land('陕西'))
    order('zhuo', 'cai')
    expect([state.partyHeat, other.loyalty, text().includes('浙党得官过半')]).toEqual([22, 49, true])
  })

  test('once a year, and every refusal has its reason', () => {
    const state = office(head(), [party('浙党', 70)])
    state.energy = 5
    ops().showLibuXuan()
    expect(text()).toContain('精力不济')
    state.energy = 60
    order('zhuo', 'cai')
    press('览毕')
    expect(heading()).toBe('朝 班')
    ops().showLibuXuan()
    press('颁旨吏部')
    expect([notice().includes('今岁已行'), state.energy]).toEqual([true, 54])
    state.year++
    delete state.liubu.吏
    state.officials[0]!.pos = '候任京师'
    ops().showLibuXuan()
    expect(text()).toMatch(/阙——吏部无堂官.*先补吏部堂官/)
  })
})

test('nobody who has deserted his city is promoted, paid off or accused in his office before he is heard', async () => {
  const deserter = (pos: string) => man({ pos, exp: 100, pin: 6, ability: 80, merit: 90, graft: 0, born: 1570 })
  const men = ['逃归候勘', '镌职听勘'].map(deserter)
  rule([...men, man({ pos: '吏部主事', exp: 100, pin: 6, ability: 80, graft: 0 })], { authority: 60, treasury: 90 })
  await pass('officialsExpSeason')
  ops().raiseStuck()
  const { _inOffice } = await import('../www/officials/offices/at-court')
  expect(men.map((one) => [one.pin, one.pos, _inOffice(one)])).toEqual([
    [6, '逃归候勘', false],
    [6, '镌职听勘', false],
  ])
  expect(reign().officials[2]!.pin).toBeLessThan(6)
})

describe('everyone in office', () => {
  const names = (): string[] => [...document.querySelectorAll('#window .in-office .person strong')].map((name) => name.textContent!)
  const [low, high, same] = [
    posted('陕西', '知府', { name: '甲', ability: 60 }),
    man({ id: 'b', name: '乙', pos: '户部尚书', ability: 80 }),
    posted('陕西', '知县', { name: '丙', ability: 60 }),
  ]
  const others = [
    man({ name: '候甲' }),
    man({ name: '候乙', campaign: 1 }),
    man({ name: '候丙' }),
    man({ name: '候丁' }),
    man({ name: '候戊', jailed: 1 }),
  ]
  beforeEach(() => {
    rule([low, high, same, ...others], { ...land('陕西'), liubu: { 户: 'b' } })
    ops().showChuzhi()
  })

  test('by ability, and equal men keep their order both ways', () => {
    expect([names(), text().includes('在任 3 员')]).toEqual([['乙', '甲', '丙'], true])
    press('才能')
    expect(names()).toEqual(['甲', '丙', '乙'])
    press('才能')
  })

  test('a search finds what is written in a row, or says where else he is', () => {
    type('input', '户部')
    press('乙')
    press('看其人')
    press('‹')
    expect(names()).toEqual(['乙'])
    type('input', '候')
    expect(names()).toEqual([])
    expect(text()).toMatch(/朝班册 · 候甲.*军前册 · 候乙——其人出征在外.*朝班册 · 候丙/)
    expect(text()).not.toMatch(/候丁|候戊/)
    type('input', '无此人')
    expect(text()).toContain('未见其人')
    type('input', ' ')
    expect(names()).toHaveLength(3)
  })

  test('recall and dismissal are for the chosen one, and lead back to the list unless they ask something', async () => {
    const { offer } = await import('../www/core/ops')
    const { uiConfirm } = await import('../www/core/shell/windows')
    const called: string[] = []
    const deeds: Pick<Known, 'recallOfficial' | 'dismissOfficial'> = {
      recallOfficial(id) {
        called.push(id)
        ops().openOfficials()
      },
      dismissOfficial: () => uiConfirm('其人拥兵海上', '革之，恐生他变。', () => {}),
    }
    offer(deeds)
    ops().showChuzhi()
    press('召还')
    expect([called, notice()]).toEqual([[], '先在册中点一人。'])
    press('乙')
    press('召还')
    expect([called, heading()]).toEqual([['b'], '黜陟 · 任免总表'])
    press('革职')
    expect(heading()).toBe('其人拥兵海上')
  })
})
