import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { answers, dismiss, heading, logged, newDevice, notice, openApp, ops, press, reign, text, wait } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The officials are graded, governors report, and the secret police takes whom it is sent for.

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
})

/** The story goes through its list, with nobody in the realm but these. */
async function story(changes: Partial<GameState>, officials?: OfficialRecord[]): Promise<void> {
  await rule({ authority: 50, ...changes }, { _gossipY: 9999 } as GameState['flags'])
  if (officials) {
    reign().officials = officials
    Object.assign(reign(), { liubu: {}, liubuShi: {}, neigeId: undefined, neigeYuan: [] })
  }
  await goOn()
}
async function goOn(): Promise<void> {
  const { goOn } = await import('../www/core/shell/questions')
  reign().flow = { phase: 'story' }
  goOn()
}
const official = (id: string): OfficialRecord => reign().officials.find((o) => o.id === id)!

// ---- the evaluation at court

const atCourt = (id: string, ability: number, more: Partial<OfficialRecord> = {}): OfficialRecord =>
  someone({ id, name: `${id}氏`, pos: '翰林院侍读', ability, graft: 0, ...more })

test('the evaluation of 1633 names only men who serve at court', async () => {
  await story({ year: 1633, quarter: 1 }, [
    atCourt('retired', 99, { pos: '致仕归田' }),
    atCourt('waiting', 98, { pos: '候任京师' }),
    atCourt('posted', 97, { pos: '陕西·巡抚', post: '陕西', postRole: '巡抚', _sinceQ: 9999 as never }),
    atCourt('jailed', 96, { jailed: true }),
    atCourt('duke', 95, { pos: '英国公', faction: '勋贵' }),
    atCourt('first', 90),
    atCourt('second', 80),
    atCourt('third', 70),
    atCourt('last', 30),
    atCourt('condemned', 1, { pos: '革职闲住（为民·永不叙用）', graft: 99 }),
  ])
  expect(heading()).toBe('六年京察 · 百官考课')
  expect(text().match(/\w+氏/g)).toEqual(['first氏', 'second氏', 'last氏'])
  dismiss()
  await goOn()
  expect([heading(), official('last').pos]).toEqual(['', '翰林院侍读']) // closed, it never comes back
})

test('nobody is both promoted and dismissed; who is dismissed leaves his seats and pays', async () => {
  const three = () => [atCourt('good', 90), atCourt('poor', 49), atCourt('bad', 60, { graft: 80, graftAcc: 30, pos: '户部尚书' })]
  await story({ year: 1633, quarter: 1, treasury: 100, wenguan: 50 }, three())
  reign().liubu.户 = 'bad'
  press('依议黜陟')
  const { treasury, wenguan, liubu } = reign()
  expect([treasury, wenguan, liubu.户, official('bad')._noReuse, official('bad').pos]).toEqual([
    125,
    48,
    undefined,
    1,
    expect.stringContaining('革职'),
  ])
  expect([official('good').ability, official('poor').ability, official('poor').loyalty, official('poor').pos]).toEqual([92, 51, 55, '翰林院侍读'])

  await story({ year: 1639, quarter: 1, wenguan: 50 }, three())
  press('上考从优')
  expect([reign().wenguan, official('bad').loyalty, official('bad').graftAcc, official('bad').pos]).toEqual([51, 58, 15, '户部尚书'])

  await story({ year: 1633, quarter: 1 }, [atCourt('good', 90), atCourt('better', 95), atCourt('fair', 80)])
  press('依议黜陟')
  expect(notice()).toBe('京察依议：2员蒙嘉奖。')

  await story({ year: 1633, quarter: 1 }, three().slice(1))
  expect([heading(), reign().flags.jingcha1633]).toEqual(['', undefined])
})

test.each<[string, string[], Partial<OfficialRecord>?]>([
  ['capital-evaluation', ['he']],
  ['outer-evaluation', ['he'], { pos: '山东·知府', post: '山东', postRole: '知府' }],
  ['evaluation', ['he', '']],
  ['victor', ['he', '糜饷数十万，首功多冒']],
  ['censor-in-chief-accuses', ['he', 'thief', '0']],
])('%s: asked while he serves, not once he has been sent home', async (name, about, seat) => {
  const { raise } = await import('../www/core/shell/scene')
  await rule({ ducha: { dy: 'he' }, officials: [atCourt('he', 90, seat), atCourt('thief', 60, { graft: 80 })] })
  raise(name as 'victor', ...(about as [string, string]))
  expect(heading()).not.toBe('')
  dismiss()
  Object.assign(official('he'), { pos: '致仕归田', retired: true, post: null, postRole: null })
  reign().ducha = {}
  expect([raise(name as 'victor', ...(about as [string, string])), heading()]).toEqual([false, ''])
})

test('the best official of the provinces stays in his post; the worst leaves it', async () => {
  const posted = (id: string, ability: number, post: string) => someone({ id, ability, post, postRole: '知府', pos: `${post}·知府` })
  const two = () => [posted('best', 90, '山东'), posted('worst', 30, '河南')]
  await story({ year: 1631, quarter: 2 }, two())
  expect([heading(), text().includes('内召')]).toEqual(['三年外察 · 监司考牧', false])
  Object.assign(reign().provinces.山东!, { unrest: 8 })
  press('依议黜陟')
  expect([official('best').post, reign().provinces.山东!.unrest, official('worst').post ?? null, official('worst')._noReuse]).toEqual([
    '山东',
    5,
    null,
    1,
  ])
  await story({ year: 1634, quarter: 2 }, two())
  Object.assign(reign().provinces.河南!, { unrest: 94 })
  press('上考从优')
  expect([official('worst').post, reign().provinces.河南!.unrest]).toEqual(['河南', 95])
  await story({ year: 1637, quarter: 2 }, [{ ...posted('best', 90, '山东'), _kcImpeach: 1 }])
  expect(text()).toContain('有过在册') // the winter's review has condemned him
  for (const [year, quarter] of [
    [1632, 2],
    [1634, 1],
  ] as const) {
    await story({ year, quarter }, two())
    expect(heading()).toBe('')
  }
})

// ---- the governors

const governor = (id: string, more: Partial<OfficialRecord> = {}): OfficialRecord =>
  someone({ id, name: `${id}氏`, pos: '山东·巡抚', post: '山东', postRole: '巡抚', _sinceQ: (1630 * 4 + 1 - 8) as never, ...more })

test('governors whose terms nobody knows report over two years, not all at once', async () => {
  await rule({ year: 1627, quarter: 2 })
  const governors = reign().officials.filter(({ postRole }) => postRole === '巡抚')
  expect(governors.length).toBeGreaterThan(10)
  const reports: number[] = []
  for (let quarter = 1; quarter <= 16; quarter++) {
    let count = 0
    for (let due = ops()._shuzhiDue(); due; due = ops()._shuzhiDue(), count++) due.o._sinceQ = (reign().year * 4 + reign().quarter) as never
    reports.push(count)
    reign().quarter = (reign().quarter % 4) + 1
    if (reign().quarter === 1) reign().year++
  }
  expect(reports.slice(0, 8)).toEqual([0, 0, 0, 0, 0, 0, 0, 0])
  expect(Math.max(...reports)).toBe(2)
  expect(reports.reduce((sum, count) => sum + count, 0)).toBe(governors.length)
})

test('the ministry judges a governor by his hands and his province', async () => {
  const cases: [graft: number, morale: number, unrest: number, second: string, lost?: string, found?: Partial<OfficialRecord>][] = [
    [34, 45, 54, '功勋+10'],
    [10, 50, 30, '革职闲住', '兖州府'],
    [10, 29, 30, '革职闲住'],
    [10, 50, 70, '革职闲住'],
    [35, 50, 30, '功勋+5'],
    [54, 50, 30, '功勋+5'],
    [10, 44, 30, '功勋+5'],
    [10, 50, 55, '功勋+5'],
    [55, 50, 30, '革职拿问'],
    [10, 50, 30, '功勋+10', undefined, { _kcImpeach: 1 }], // what the winter's review holds against him is another matter
  ]
  for (const [graft, morale, unrest, second, lost, found] of cases) {
    await rule({ year: 1630, quarter: 1, fuRaided: lost ? { [lost]: 'lost' } : {}, fuOwn: lost ? { [lost]: 'lost' } : {} })
    reign().officials = [governor('he', { graft, ...found })]
    Object.assign(reign().provinces.山东!, { morale, unrest })
    await goOn()
    expect(heading()).toBe('山东巡抚 he氏 回京述职')
    expect(answers()[1]!.textContent).toContain(second)
    if (lost) expect(text()).toContain('兖州府失守未复')
  }
})

test('a governor who is sent home for his towns leaves his post open', async () => {
  await story({ year: 1630, quarter: 1, authority: 50, fuRaided: { 兖州府: 'qing' }, fuOwn: { 兖州府: 'qing' } }, [governor('he', { loyalty: 60 })])
  press('不称其职')
  expect([official('he').post ?? null, official('he').pos, official('he').loyalty, reign().authority]).toEqual([null, '革职闲住', 52, 51])
})

test('a governor who lies about his province is not given away by his own audience', async () => {
  await rule({ year: 1630, quarter: 1, intel: 10 })
  reign().officials = [governor('he', { graft: 60 })]
  Object.assign(reign().provinces.山东!, { morale: 31, unrest: 67, _rpt: { by: 'he氏', morale: 72, unrest: 12 } })
  await goOn()
  expect(text()).toContain('民心 72 · 叛乱 12')
})

test.each([
  [11, '治行卓异'],
  [71, '治行不称'],
])('a new land speaks for its governor as its own panel does: unrest %i', async (unrest, appraisal) => {
  await rule({ year: 1630, quarter: 1, dominions: { 后金: { status: 'annexed', morale: 62, unrest } } })
  reign().officials = [governor('he', { post: '后金', pos: '后金·巡抚' })]
  await goOn()
  expect(text()).toContain(`民心 62 · 叛乱 ${unrest}`)
  expect(text()).toContain(appraisal)
})

test('who reports in one quarter stands in one window; one press keeps all who serve well, and closing puts the rest off', async () => {
  const posted = (id: string, post: string, more: Partial<OfficialRecord> = {}) => governor(id, { post, pos: `${post}·巡抚`, ...more })
  await story({ year: 1630, quarter: 1, fuRaided: { 兖州府: 'qing' }, fuOwn: { 兖州府: 'qing' } }, [
    governor('failing'),
    posted('good', '浙江'),
    posted('called', '福建'),
    posted('plain', '广东', { graft: 40 }),
  ])
  const told = text()
  expect(new Set(told.match(/陛见于平台.+?治所/g)).size).toBe(4)
  press('升迁回京') // the first who may rise
  expect([official('good').pos, heading(), text().includes('good氏')]).toEqual(['候任京师', '疆臣回京述职', false])

  wait(2000)
  await openApp()
  press('继位·继续')
  expect(text()).not.toContain('good氏')
  press('称职者俱留任')
  expect([official('called').merit, official('plain').merit, official('called').post]).toEqual([6, 2, '福建'])
  expect([text().includes('failing氏'), text().includes('called氏')]).toEqual([true, false])
  dismiss()
  expect([text().includes('述职'), official('failing').post, ops()._shuzhiDue()]).toEqual([false, '山东', undefined])
  reign().quarter = 2
  expect(ops()._shuzhiDue()!.o.id).toBe('failing')
})

test('governors put off quarter after quarter tell no story twice within two years', async () => {
  const posts = ['山东', '浙江', '福建', '广东', '江西', '湖广']
  await story(
    { year: 1630, quarter: 1 },
    posts.map((post) => governor(post, { post, pos: `${post}·巡抚`, graft: 40 })),
  )
  const told: string[] = []
  for (let quarter = 0; quarter < 8; quarter++) {
    Object.assign(reign(), { year: 1630 + Math.floor(quarter / 4), quarter: (quarter % 4) + 1 })
    if (quarter) ops().askGovernorsReport()
    told.push(...(text().match(/治行平常——[^。]+/g) ?? []))
    dismiss()
  }
  expect(told.length).toBeGreaterThan(posts.length)
  expect(new Set(told).size).toBe(told.length)
})

test('an arrested governor loses post and loot, and waits for another post once he is free', async () => {
  await story({ year: 1630, quarter: 1, treasury: 100, authority: 50 }, [governor('he', { graft: 95, loyalty: 60 })])
  press('贪劣既著')
  const he = official('he')
  expect([reign().treasury, reign().authority, he.jailed, he.post ?? null, he.jailQ, he._loyBeforeJail]).toEqual([114, 52, true, null, 16301, 40])
  ops().release(he)
  expect([he.pos, he.post ?? null]).toEqual(['候任京师', null])
})

// ---- arrests

test('an arrested minister leaves his seat vacant for all to see; his party resents it', async () => {
  await rule({ intel: 17, energy: 50, wenguan: 50, authority: 50 })
  const id = reign().liubu.户!
  const { name } = official(id)
  Object.assign(official(id), { faction: '东林·外围', loyalty: 70 })
  const mate = someone({ faction: '东林', loyalty: 3 })
  reign().officials.push(mate)
  ops().zhaoyuJail(id)
  expect([heading(), notice()]).toEqual(['', '厂卫羸弱（须≥18），缇骑不敷遣用。'])
  reign().intel = 18
  ops().zhaoyuJail(id)
  expect(heading()).toBe(`锁拿 · ${name}`)
  press('拿问下狱')
  const { energy, wenguan, authority, liubu } = reign()
  expect([energy, wenguan, authority, liubu.户, mate.loyalty]).toEqual([48, 47, 51, undefined, 0])
  expect(official(id)).toMatchObject({ jailed: true, crime: '待勘', jailQ: 16271, _loyBeforeJail: 60 })
  ops().showQueyuan()
  expect(text().replace(/\s/g, '')).toContain('户部：尚书阙')
  expect(logged).toEqual([])
})

test('whoever waits for his sentence may die in custody, by whatever road he came there, but not within a year', async () => {
  const { newReport } = await import('../www/core/report')
  const settle = (year: number, quarter: number): number => {
    Object.assign(reign(), { year, quarter })
    const report = newReport()
    ops().zhaoyuTick(report)
    return report.lines.length
  }
  await rule({ year: 1630, quarter: 4, energy: 100, intel: 50, wenguan: 100 })
  const taken = Array.from({ length: 100 }, () => someone({ faction: '' }))
  const judged = Array.from({ length: 100 }, () => someone({ faction: '' }))
  reign().officials = [...taken, ...judged]
  for (const { id } of taken) {
    reign().energy = 2
    ops().zhaoyuJailGo(id)
  }
  for (const official of judged) ops().jail(official, '贪墨')
  expect([settle(1630, 4), settle(1631, 1), settle(1631, 3)]).toEqual([0, 0, 0])
  settle(1631, 4)
  for (const prisoners of [taken, judged]) expect(prisoners.filter(({ dead }) => dead).length).toBeGreaterThan(0)
})

test('the sea lord hears of a blind police; a seeing one may take him', async () => {
  await rule({ year: 1630, intel: 54, energy: 50, authority: 65 })
  ops().zhaoyuJail('zheng')
  expect(text()).toContain('必泄')
  press('缇骑夜发')
  expect([reign().intel, official('zheng').jailed, official('zheng').pos]).toEqual([46, undefined, '逋逃入海'])
  press('知道了')

  Object.assign(reign(), { intel: 90, treasury: 100 })
  reign().flags.evi_zheng = 1
  ops().zhaoyuJail('zheng')
  expect(text()).toContain('84%')
  const { seedWith } = await import('../www/core/random')
  seedWith(1)
  press('缇骑夜发')
  expect([heading(), official('zheng').pos, reign().flags.evi_zheng]).toEqual(['缇骑夜发 · 闽海安澜', '诏狱待勘', undefined])
  expect(reign().treasury).toBeGreaterThanOrEqual(120)
  expect(reign().provinces.福建!.general ?? null).toBeNull()
})

test('the southern clan is taken only by a throne that is ready, and never in the north', async () => {
  const clansmen = () => ['zzl', 'zhk', 'zc2'].map((id) => someone({ id, name: id, faction: '郑氏', loyalty: 60 }))
  await rule({ authority: 69, army: 60, intel: 29, energy: 50 })
  Object.assign(reign(), { nmMode: true, nanming: true, nmRegime: 'longwu' })
  reign().officials = clansmen()
  ops().zhaoyuJail('zzl')
  expect(notice()).toContain('须皇威≥70、厂卫≥30——')
  Object.assign(reign(), { authority: 70, intel: 30 })
  ops().zhaoyuJail('zzl')
  expect(text()).toContain('61%')
  const seen = new Set<string>()
  const { seedWith } = await import('../www/core/random')
  for (let seed = 1; seed < 20 && seen.size < 2; seed++) {
    ops().closeModal()
    Object.assign(reign(), { authority: 70, army: 60, intel: 30, energy: 50, nmZheng: undefined, officials: clansmen() })
    delete reign().flags.nm_zhengGone
    seedWith(seed)
    ops().zhaoyuJailGo('zzl')
    seen.add(heading())
    const won = heading().includes('兵权归朝')
    expect([!!official('zzl').jailed, official('zhk').loyalty, reign().nmZheng]).toEqual(
      won ? [true, 31, { loyalty: 32, ambition: 0 }] : [false, 60, { loyalty: 0, ambition: 93 }],
    )
  }
  expect(seen.size).toBe(2)
  Object.assign(reign(), { nmMode: undefined })
  expect(ops()._nmZhengJailRule('zzl')).toBeUndefined()
})
