import { readdirSync, readFileSync } from 'node:fs'
import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import { ruleInExile } from './exile'
import { answers, dismiss, heading, newDevice, notice, openApp, ops, press, reign, text, wait } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// Reforms: the court speaks on each, the emperor decides, and the law then holds.

beforeEach(async () => {
  await newDevice()
  await import('../www/realm/reforms')
  press('已阅读并同意')
})

const censor = (name: string, changes = {}) => someone({ name, pos: '监察御史', ...changes })
const speakers = (): string[] => [...document.querySelectorAll('.voices li')].map((line) => line.textContent!)

async function ruleWith(changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  await rule({ year: 1630, quarter: 2, treasury: 500, authority: 50, ...changes }, flags)
  Object.assign(reign(), {
    officials: ['甲某', '乙某', '丙某', '丁某', '戊某'].map((name) => censor(name)),
    liubu: {},
    liubuShi: {},
    neigeId: undefined,
    neigeYuan: [],
  })
  reign().tech.points = 9
}
/** as if the court had spoken so: the first of them against it */
function heard(measure: string, against: number, all = 3): void {
  const voices = reign()
    .officials.slice(0, all)
    .map(({ id }, i) => ({ id, line: i, ...(i < against && { against: 1 as const }) }))
  reign().flags._tyHeard = { [measure]: { q: (reign().year * 4 + reign().quarter) as never, voices } }
}
function open(branch: string, measure: string): void {
  ops().showTech()
  press(branch)
  press(measure)
}

test('every reform that a rule asks for exists', () => {
  const sources = (readdirSync('www', { recursive: true }) as string[])
    .filter((file) => file.endsWith('.ts'))
    .map((file) => readFileSync(`www/${file}`, 'utf8'))
  const asked = new Set(sources.flatMap((source) => [...source.matchAll(/(?:hasTech|reform|sometimes)\('(\w+)'\)/g)].map(([, id]) => id!)))
  expect(asked.size).toBeGreaterThan(40)
  expect([...asked].filter((id) => !ops().TECH_INDEX[id])).toEqual([])
})

test('the court debates a measure once: closed, and after a restart, the same men say the same', async () => {
  await ruleWith()
  open('维新', '清丈田亩')
  const said = speakers()
  expect([heading(), said.length]).toEqual(['廷议 · 清丈田亩', 3])
  for (let i = 0; i < 4; i++) {
    dismiss()
    press('清丈田亩')
    expect(speakers()).toEqual(said)
  }
  wait(3000)
  await openApp()
  await import('../www/realm/reforms')
  press('继位·继续')
  expect(speakers()).toEqual(said)

  const { _calcSeasonIncome } = await import('../www/realm/treasury/revenue')
  const { gentry } = reign()
  const before = _calcSeasonIncome().income
  press('照议颁行')
  press('大诵法度')
  expect(text()).toContain('◆ 清丈田亩 崇祯4年夏季诏行 · 维新')
  reign().gentry = gentry
  expect(_calcSeasonIncome().income).toBe(before + 4)
})

test('put off, a measure waits for the next quarter, and only the first one wins praise', async () => {
  await ruleWith({ wenguan: 40 })
  heard('kaocheng', 2)
  open('维新', '考成法')
  press('纳谏缓行')
  expect(reign().wenguan).toBe(41)
  press('考成法')
  expect([heading(), notice()]).toEqual(['新 政 · 格 致', '本季已下其章再议——来季方可复付廷议。'])

  Object.assign(reign().flags._tyHeard!, { cairong: { ...reign().flags._tyHeard!.kaocheng, off: undefined } })
  press('裁汰冗官')
  press('纳谏缓行')
  expect([reign().wenguan, reign().tech.points, reign().treasury]).toEqual([41, 9, 500])
  reign().quarter = 3
  ops().showTech()
  press('考成法')
  expect(heading()).toBe('廷议 · 考成法')
})

test('only who serves at court speaks there', async () => {
  const { _tyPool } = await import('../www/realm/reforms/hearing')
  await ruleWith()
  const away = [
    { pos: '流戍辽东·原任御史' },
    { pos: '革职闲住·原都御史' },
    { jailed: true },
    { dead: true },
    { post: '山东' },
    { faction: '宦官' },
    { faction: '军门' },
  ]
  reign().officials = [
    censor('甲某'),
    ...away.map((changes) => censor('外', changes)),
    someone({ name: '乙某', pos: '工部主事' }),
    someone({ pos: '候任京师' }),
  ]
  expect(
    _tyPool()
      .map(({ name }) => name)
      .sort(),
  ).toEqual(['乙某', '甲某'])
})

test.each([
  ['kaocheng', '维新', '考成法', 0, {}, 9],
  ['kaocheng', '维新', '考成法', 1, {}, 11],
  ['kaocheng', '维新', '考成法', 3, {}, 16],
  ['hongyi', '神机', '红衣大炮', 2, {}, 22],
  ['hongyi', '神机', '红衣大炮', 2, { xipao: 1 }, 11],
] as const)('the voices move the price of %s', async (id, branch, name, against, flags, price) => {
  await ruleWith({ tech: { points: 9, tree: { jun: 1 }, picks: { jun: { 0: [0, 1] } } } }, flags as GameState['flags'])
  heard(id, against)
  open(branch, name)
  expect(answers().length).toBe(against ? 3 : 2)
  const { treasury, wenguan } = reign()
  expect(text()).toContain(`部费 ${price} 万两`)
  press('照议颁行')
  const granted = id === 'kaocheng' ? 20 : 0
  expect(reign().treasury).toBe(treasury - price + granted)
  expect(reign().wenguan).toBe(wenguan - against - (id === 'kaocheng' ? 3 : 0))
})

test('overruled, opponents resent it and are silent for the rest of the year; a weak throne cannot', async () => {
  await ruleWith({ authority: 44 })
  heard('kaocheng', 3)
  open('维新', '考成法')
  press('乾纲独断')
  expect([notice(), reign().tech.points]).toEqual(['皇威不足（须≥45）——独断之旨，六科必封还。', 9])
  dismiss()
  reign().authority = 50
  press('考成法')
  press('乾纲独断')
  const opponent = reign().officials[0]!
  expect([reign().authority, opponent.loyalty, reign().treasury]).toEqual([46, 45, 500 - 12 + 20])
  reign().officials = reign().officials.slice(0, 3)
  press('富民')
  for (const measure of ['大兴水利', '疏浚漕河', '劝农诏']) {
    press(measure)
    expect(speakers().filter((line) => line.includes('反对'))).toEqual([])
    dismiss()
  }
})

test('two of a level open the next; the third can still be had for twice the price', async () => {
  await ruleWith()
  for (const [id, name] of [
    ['jingying', '整顿京营'],
    ['banjun', '班军更番'],
  ] as const) {
    heard(id, 0, 0)
    open('神机', name)
    press('照议颁行')
  }
  expect([heading(), reign().tech.tree.jun]).toEqual(['格致精进', 1])
  press('知道了')
  press('壹级')
  heard('junji', 0, 0)
  press('精核军籍')
  press('照议颁行')
  expect(reign().tech).toMatchObject({ points: 5, tree: { jun: 1 }, picks: { jun: { 0: [0, 2, 1] } } })
  expect(reign().treasury).toBe(500 - 12 - 12 - 24 + 25)
})

test('before its time a measure can be forced, if its branch is ready and the throne is strong', async () => {
  const tech = { points: 1, tree: { jun: 2, zheng: 2 }, picks: {} }
  await ruleWith({ tech, gentry: 50, wenguan: 50, army: 50 })
  Object.assign(reign().tech, { points: 1 })
  open('神机', '燧发枪')
  expect(notice()).toContain('史有其时——须待崇祯9年之后。皇威、银两俱足者，可越次强推')
  reign().tech.tree.zheng = 3
  ops().showTech()
  press('燧发枪')
  press('乾纲独断')
  const { authority, gentry, wenguan, treasury, tech: now } = reign()
  expect({ authority, gentry, wenguan, treasury, points: now.points }).toEqual({ authority: 40, gentry: 35, wenguan: 42, treasury: 444, points: 0 })
})

test('what a measure brings at once is told once', async () => {
  await ruleWith({ army: 50 })
  heard('jingying', 0, 0)
  open('神机', '整顿京营')
  press('照议颁行')
  expect(notice()).toMatch(/ · 照廷议颁行 · 即时 军心\+5。$/)
})

test('a measure that needs another branch leads there', async () => {
  await ruleWith({ tech: { points: 9, tree: { nong: 1 }, picks: { nong: { 0: [0, 1] } } } })
  open('富民', '番薯新种')
  expect(notice()).toContain('须先精进下方【维新】一枝至叁级')
  expect(document.querySelector('[role=tab][aria-selected=true]')!.textContent).toContain('维新')
})

test('what a law does at once reaches provinces, officials and the capital', async () => {
  await ruleWith({ shaanxi: 1 })
  const { _techApplyN } = await import('../www/realm/reforms/enacting')
  const { 河南, 山东 } = reign().provinces
  Object.assign(河南!, { troops: '驻军10.6万，守黄河', unrest: 6 })
  Object.assign(山东!, { troops: '—', unrest: 3 })
  reign().provinces['京师(北直隶)']!.fort = 9
  reign().officials[0]!.graft = 2
  expect(_techApplyN({ army: 6, treasury: -15, provTroops: 1, unrestDown: 3, shaanxiDown: 2, graftDown: 4, fort2: true })).toEqual(['军心+6'])
  expect([河南!.troops, 河南!.unrest, 山东!.troops, 山东!.unrest]).toEqual(['驻军11.6万，守黄河', 5, '—', 3])
  expect([reign().provinces['京师(北直隶)']!.fort, reign().officials[0]!.graft, reign().shaanxi, reign().treasury]).toEqual([10, 0, 0, 500])
})

test('an old save knows levels only: its reforms are entered as what was there before', async () => {
  await ruleWith({ tech: { points: 1, tree: { jun: 1 } } })
  ops().showTech()
  press('大诵法度')
  expect(text()).toContain('◆ 整顿京营 登极前旧政 · 神机')
  expect(reign().tech.laws).toHaveLength(2)
})

test('how a law fares is reported by somebody in office', async () => {
  await ruleWith()
  expect(ops().buildLawReviewMem()).toBeNull()
  reign().tech.laws = [{ id: 'qingzhang', name: '清丈田亩', b: 'zheng', y: 1629, q: 1 }]
  reign().officials = [censor('甲某'), censor('乙某', { pos: '流戍辽东' })]
  for (let i = 0; i < 20; i++) {
    const memorial = ops().buildLawReviewMem()!
    expect(memorial.title).toBe('【清丈田亩】奉行考成')
    expect(memorial.text).toMatch(/甲某.*（监察御史）.*崇祯3年/)
  }
})

test('whoever has read 瘟疫论 loses half as many to a plague', async () => {
  const { spreadPlague } = await import('../www/military/raids/plague')
  const { newReport } = await import('../www/core/report')
  const shareLost = (): number => {
    const { 河南 } = reign().provinces
    Object.assign(reign(), { provinces: { 河南: { ...河南!, popN: 1000 } } })
    spreadPlague(newReport())
    return 1000 - reign().provinces.河南!.popN!
  }
  await ruleWith({ grain: 0 })
  expect(shareLost()).toBe(80)
  reign().tech.picks = { min: { 1: [0] } }
  expect(shareLost()).toBe(40)
})

test('guns on the walls serve the city where the court sits', async () => {
  await ruleInExile('longwu')
  const { _techApplyN } = await import('../www/realm/reforms/enacting')
  const walls = () => ['福建', '京师(北直隶)'].map((name) => reign().provinces[name]?.fort ?? 1)
  const [here, peking] = walls()
  _techApplyN({ fort2: true })
  expect(walls()).toEqual([here! + 2, peking])
})
