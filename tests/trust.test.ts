import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { heading, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// Throne and court: how far they trust each other, what the provinces report, and what the ministers ask for.

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
})

async function ruleWith(officials: OfficialRecord[], changes: Partial<GameState> = {}, flags: object = {}): Promise<void> {
  await rule({ year: 1630, quarter: 2, treasury: 200, ...changes }, { _quanbuSnooze: 0, _jcImpQ: 0, _jcQtQ: 0, ...flags } as GameState['flags'])
  Object.assign(reign(), { officials, liubu: {}, liubuShi: {}, neigeId: undefined, neigeYuan: [] })
}
async function quarter(): Promise<string[]> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops().jcTick(report)
  return report.lines.map((line) => line.text)
}

test('trust is bounded, great moves are written down, and good government counts three times a quarter', async () => {
  await ruleWith([])
  expect([ops().courtTrust(), ops().courtTrustWord()]).toEqual([72, '尚洽'])
  ops().courtShift(-5)
  ops().courtShift(-80)
  expect([ops().courtTrust(), reign().log.filter((line) => line.includes('君臣之际'))]).toEqual([0, ['君臣之际益疑（-80）']])
  for (let i = 0; i < 5; i++) ops().courtGain(1, '赏功')
  expect(ops().courtTrust()).toBe(3)
  reign().quarter = 3
  ops().courtGain(0.5)
  expect(ops().courtTrust()).toBe(3.5)
})

test('the desk and the window behind it have one word for the mood of the court', async () => {
  await ruleWith([], { courtTrust: 59.8 })
  expect(text()).toContain('君臣（相猜）')
  press('君臣')
  expect(text()).toContain('君臣之际：相猜')
})

test('a judge frightens corrupt prefects whom nobody knows; those of the register are left to the secret police', async () => {
  const judge = someone({ post: '陕西', postRole: '按察使', pos: '陕西·按察使' })
  const known = someone({ name: '贾知府', post: '陕西', postRole: '知府', pos: '西安府知府', postFu: '西安府', graft: 80 })
  await ruleWith([judge, known])
  ops().keepPrefects()
  const unknown = { name: '某生', trait: '贪' as const, faction: '', ability: 50, graft: 60 }
  ops().ensureFuOff().延安府 = unknown
  const told: string[] = []
  for (let i = 0; i < 30; i++) told.push(...(await quarter()))
  expect([unknown.trait, told.some((line) => /觉察.*贾知府/.test(line))]).toEqual(['庸', false])
})

test('a corrupt governor embellishes; who has eyes there sees through it, and what boils over comes out', async () => {
  const corrupt = someone({ name: '贾某', post: '河南', postRole: '巡抚', pos: '河南·巡抚', graft: 70, loyalty: 40 })
  const honest = someone({ post: '山东', postRole: '巡抚', pos: '山东·巡抚', graft: 10 })
  await ruleWith([corrupt, honest], { intel: 30, authority: 65, diff: 'normal' })
  Object.assign(reign().provinces.河南!, { morale: 40, unrest: 60 })
  const shown = () => ops().jcView('河南')
  await quarter()
  expect(shown()).toMatchObject({ morale: 54, unrest: 39, src: 'sugar', by: '贾某' })
  expect(ops().jcView('山东')?.src).toBe('real')
  reign().intel = 46
  expect(shown()).toMatchObject({ unrest: 39, src: 'suspect' })
  reign().tiqis = [{ fu: '开封府', kind: 'watch', q: 0 as never }]
  expect(shown()).toMatchObject({ unrest: 60, src: 'verified' })

  reign().provinces.河南!.unrest = 80
  const { authority } = reign()
  expect((await quarter()).join()).toMatch(/水落石出.*厂卫早有密陈/)
  reign().tiqis = []
  expect([reign().authority, shown()?.src]).toEqual([authority - 2, 'verified'])
  expect((await quarter()).join()).not.toContain('水落石出')
})

test('whoever conceals a famine does not write of it by courier in the same quarter', async () => {
  const liar = someone({ post: '河南', postRole: '巡抚', pos: '河南·巡抚', graft: 80, loyalty: 20 })
  await ruleWith([liar], { intel: 20, diff: 'iron' })
  for (const province of Object.values(reign().provinces)) Object.assign(province, { disaster: '', unrest: 20 })
  Object.assign(reign().provinces.河南!, { disaster: '蝗灾', disasterLv: '严重' })
  const { soundAlarm } = await import('../www/court/memorials/inserts/province-alarm')
  const { newDraft } = await import('../www/court/memorials/draft')
  const urgent = (): string[] => {
    const draft = newDraft()
    for (let i = 0; i < 9; i++) soundAlarm(draft)
    return draft.queue.map(({ title }) => title)
  }
  await quarter()
  expect([ops().jcView('河南')?.disaster, urgent()]).toEqual([undefined, []])
  reign().intel = 70
  expect(urgent()).toEqual(['灾情急报'])
})

test.each([
  ['by another', [someone({ post: '河南', postRole: '巡抚', pos: '河南·巡抚' })], '同省急报先已到京，贾某仍报此数'],
  ['by himself', [], '贾某急报在前，后又改报此数'],
])('the court does not hear for the first time what was written to it by courier: %s', async (_, others, told) => {
  const liar = someone({ name: '贾某', post: '河南', postRole: '总兵', pos: '河南·总兵', graft: 80 })
  await ruleWith([liar, ...others], { intel: 70 })
  for (const province of Object.values(reign().provinces)) Object.assign(province, { disaster: '', unrest: 20 })
  reign().provinces.河南!.unrest = 80
  const { soundAlarm } = await import('../www/court/memorials/inserts/province-alarm')
  const { newDraft } = await import('../www/court/memorials/draft')
  soundAlarm(newDraft())
  expect((await quarter()).join()).toMatch(new RegExp(`水落石出.*（动乱 80）！${told}。皇威-2`))
})

test('treasurer and judge work from the first quarter on, and their absence is told once', async () => {
  const treasurer = someone({ post: '浙江', postRole: '布政使', pos: '浙江·布政使' })
  await ruleWith([treasurer])
  reign().provinces.浙江!.unrest = 20
  await quarter()
  expect(reign().provinces.浙江!.unrest).toBe(19)
  ops().die(treasurer, '病故')
  expect((await quarter()).filter((line) => line.includes('布政使出缺'))).toHaveLength(1)
  expect((await quarter()).filter((line) => line.includes('布政使出缺'))).toHaveLength(0)
})

test('a province that was lost has no empty seats to tell of', async () => {
  const [treasurer, judge] = ['布政使', '按察使'].map((postRole) => someone({ post: '河南', postRole, pos: `河南·${postRole}` }))
  await ruleWith([treasurer!, judge!])
  await quarter()
  reign().officials = []
  reign().provinces.河南!.lostTo = 'rebels'
  expect((await quarter()).join()).not.toContain('出缺')
})

test('a deputy who is gone leaves his prefecture; one who serves calms its province', async () => {
  const [serves, left] = [someone({ shoubeiFu: '杭州府' }), someone()]
  await ruleWith([serves, left])
  const guarded = (oid: string) => ({ pop: 1, grain: 1, gentry: 50, staff: '', shoubei: { oid, name: '', ability: 50 } })
  reign().fuData = { 杭州府: guarded(serves.id), 嘉兴府: guarded(left.id) }
  reign().provinces.浙江!.unrest = 20
  expect((await quarter()).join()).toContain('嘉兴府分守出缺')
  for (let i = 0; i < 3; i++) await quarter()
  expect([reign().provinces.浙江!.unrest, reign().fuData.嘉兴府!.shoubei]).toEqual([19, undefined]) // 0.3 a quarter
})

test('the list of empty posts comes when somebody can be sent, and its fill leaves strength for the court', async () => {
  const cabinet = (energy: number) =>
    ruleWith(
      [...Array(60)].map(() => someone({ ability: 70, pin: 7 })),
      { energy },
    )
  const raised = async (): Promise<string> => {
    await quarter()
    const { goOn } = await import('../www/core/shell/questions')
    goOn()
    return heading()
  }
  await cabinet(60)
  expect(await raised()).toBe('吏部汇题：天下阙员名册')
  press('依议照准')
  expect(reign().energy).toBeGreaterThanOrEqual(31)
  expect(notice()).toContain('新官')

  await cabinet(60)
  await raised()
  press('留中不发')
  expect(await raised()).toBe('')
})

test('a governor asks nothing for a village that is lost', async () => {
  const { jcQingtuo } = await import('../www/officials/trust/favours')
  const governor = someone({ post: '福建', postRole: '巡抚', pos: '福建·巡抚' })
  const asksForIt = async (held: readonly string[]): Promise<boolean> => {
    await ruleWith([governor])
    for (const [name, province] of Object.entries(reign().provinces)) if (!held.includes(name)) province.lostTo = 'rebels'
    for (let i = 0; i < 200; i++) {
      reign().flags._jcQtQ = 0 as never
      jcQingtuo()
    }
    return JSON.stringify([reign().asked, reign().waiting]).includes('asks-for-his-village')
  }
  expect([await asksForIt(['福建', '广东']), await asksForIt(['福建'])]).toEqual([true, false])
})

test('a question about a man lapses when he has died or left the court', async () => {
  const able = someone({ name: '温某', ability: 80, loyalty: 40, born: 1570 })
  await ruleWith([able], { courtTrust: 0 })
  const { raise } = await import('../www/core/shell/scene')
  for (const question of ['minister-resigns', 'impeached-for-graft', 'impeached-for-his-origin']) {
    expect(raise(question, able.id, 1, 50, 0), question).toBe(true)
    press(question === 'minister-resigns' ? '留中不允' : '留中不报')
  }
  raise('minister-resigns', able.id)
  press('准其致仕')
  expect([able.retired, able.dead, raise('minister-resigns', able.id), raise('impeached-for-graft', able.id, 1, 50, 0)]).toEqual([
    true,
    undefined,
    false,
    false,
  ])
})

test('why nobody takes a post, and why a minister leaves it, is told in the same words once in two years', async () => {
  const { jcTuiyan } = await import('../www/officials/trust/crises/nomination')
  const { jcResign } = await import('../www/officials/trust/crises/resignation')
  await ruleWith([someone({ pos: '户部侍郎', ability: 80, loyalty: 40, born: 1570 })], { courtTrust: 0, partyHeat: 100, authority: 0 })
  const told = (comes: () => void, begins: RegExp, answer: string): string[] =>
    Array.from({ length: 4 }, () => {
      for (let i = 0; i < 200 && !begins.test(text()); i++) comes()
      const [, words = ''] = begins.exec(text()) ?? []
      press(answer)
      return words
    })
  const [posts, ministers] = [told(jcTuiyan, /推了三日(.{8})/, '冷置不问'), told(jcResign, /上疏乞休，(.{4})/, '留中不允')]
  expect([new Set(posts).size, posts[3], new Set(ministers).size, ministers[3]]).toEqual([4, '，仍没有人肯去。', 4, '只说多病'])
})

test('a magistrate has earned his son no office, and robs no soldiers, though he belongs to the officers', async () => {
  const { jcImpeach } = await import('../www/officials/trust/impeachments')
  const serving = (name: string, postRole: string, pin: number, graft: number) =>
    someone({ name, pin, postRole, post: '河南', pos: `河南·${postRole}`, faction: '军门', born: 1580, graft })
  const men = [serving('甲某', '巡抚', 3, 80), serving('乙某', '布政使', 3, 80), serving('丙某', '知县', 7, 80)]
  await ruleWith([...men, ...men.map(() => serving('丁某', '知县', 7, 5))])
  const [fathers, charges] = [new Set<string>(), new Set<string>()]
  for (let i = 0; i < 200; i++) {
    reign().flags._jcImpQ = 0 as never
    if (!jcImpeach()) continue
    const [, father, charge] = /御史劾 (..) 之子|御史露章劾 ..：(.+?)。/.exec(text()) ?? []
    if (father) fathers.add(father)
    if (charge) charges.add(charge)
    press('留中')
  }
  expect([[...fathers].sort(), charges.size > 1, /军|兵|马料/.test([...charges].join())]).toEqual([['乙某', '甲某'], true, false])
})

test('the law of accountability grades after its first full year, and costs trust each quarter', async () => {
  await ruleWith([], { year: 1628, quarter: 4, authority: 44, courtTrust: 50 }, { _quanbuSnooze: 9999 })
  ops().junchenPanel()
  expect(text()).toContain('皇威未孚')
  reign().authority = 60
  ops().junchenPanel()
  press('行考成法')
  press('退下')
  await quarter()
  expect([heading(), reign().courtTrust]).toEqual(['', 49])
  reign().year = 1629
  await quarter()
  expect(heading()).toContain('岁终考成')
})
