import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import type { GameState } from '../www/core/state'
import type { Family, Script } from '../www/court/debate/script'
import type { CourtTopic } from '../www/court/debate/topics'
import type { OfficialRecord } from '../www/officials/register/official'
import { logged, newDevice, press, reign } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// What the regular court has before it, what settling it does, and how a task that was given away comes back.

type State = typeof import('../www/core/state')
let state: State
let topics: typeof import('../www/court/debate/topics')
let accounts: typeof import('../www/court/debate/accounts')
let pool: typeof import('../www/court/debate/pool')
let check: typeof import('../www/core/saves/check')
let report: typeof import('../www/core/report')

// a library of its own, whatever else has been written
const family = (id: string, men: string, subjects: string[]): Family => ({
  id,
  men,
  name: id.slice(4),
  rel: ['户部'],
  sub: subjects.map((t) => ({ t })),
  lines: [
    ['唱', '议题呈上：{t}。'],
    ['A', '{P}。'],
  ],
  branches: [],
})
const single = (id: string, men: string, changes: Partial<Script> = {}): Script => ({
  id,
  men,
  name: id,
  rel: ['户部'],
  lines: [['唱', `议题呈上：${id}。`]],
  branches: [],
  ...changes,
})
beforeAll(async () => {
  vi.resetModules()
  await import('../www/core/reign')
  await import('../www/officials/audience') // a new post may keep a promise
  state = await import('../www/core/state')
  topics = await import('../www/court/debate/topics')
  accounts = await import('../www/court/debate/accounts')
  pool = await import('../www/court/debate/pool')
  check = await import('../www/core/saves/check')
  report = await import('../www/core/report')
  pool.writeFamilies([
    family('fam_feng', '典礼', ['{P}甲', '{P}乙', '{P}丙']),
    family('fam_zai', '灾异', ['{P}丁', '{P}戊']),
    family('fam_qian', '钱粮', ['己', '庚', '辛']),
    family('fam_zong', '宫闱', ['诸王请护卫', '宗禄积欠']),
    family('fam_fu', '人事', ['{P}巡抚出缺']),
  ])
  pool.writeScripts([
    single('tan_mo', '弹劾'),
    single('dis_han', '灾异'),
    single('dis_huang', '灾异'),
    single('pay_bian', '军政', { lines: [] }),
    single('pay_jing', '军政'),
    single('fan_gong', '藩属'),
  ])
  pool.writeScripts([single('mc_own', '弹劾', { minister: '贪' })], true)
})
afterAll(() => vi.resetModules())

const DRAMAS =
  'guoben rite yinsi fengwen meiwang kechang qiufeng kuangjian mashi yuedan neigao kuqiong hujie quanwuxing zongqiu tingzhang jingyan wuguan juanqiong cezi'.split(
    ' ',
  )
const province = (changes = {}) => ({ morale: 50, unrest: 20, fort: 3, ...changes })
const minister = (changes: Partial<OfficialRecord> = {}): OfficialRecord => someone({ pos: '户部尚书', pin: 2, born: 1585, ability: 70, ...changes })
const S = (): GameState => state.S
/** A realm without a care, in which the court quarrels about nothing by itself. */
function realm(changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): void {
  const quiet = Object.fromEntries(DRAMAS.map((drama) => [`cc_d_${drama}`, 16301 as never]))
  state.installState({
    ...{ year: 1630, quarter: 1, runId: 'one', officials: [minister()], provinces: { 陕西: province(), 河南: province() } },
    ...{ treasury: 100, grain: 300, neichu: 20, people: 50, army: 50, authority: 50, partyHeat: 30, wenguan: 50, foreign: 50, harem: 50 },
    ...{ princes: [], dominions: {} },
    ...changes,
    flags: { _doneBoth: quiet, ...flags },
  } as Partial<GameState>)
}
const ids = (peek = true): string[] => topics._ccGenIssues(peek).map(({ id }) => id)
const library = (): string[] => ids().filter((id) => id.startsWith('cc_fam_'))
const topic = (changes: Partial<CourtTopic>): CourtTopic => ({
  ...{ id: 'cc_x', men: '灾异', name: '某题', desc: '', hot: 30, rel: ['户部'], host: '韩爌', place: '陕西' },
  ...changes,
})
beforeEach(() => realm())

// ---- which matters come up

const hungry = (supply: number) => ({ forces: { ming: [{ name: '甲', kind: 'bu', men: 1, supply, morale: 50 }], rebels: {} } }) as never
test.each<[string, string, boolean, Partial<GameState>, GameState['flags']?]>([
  ['a unit without any supply', 'cc_pay', true, hungry(0)],
  ['an unpaid unit after a grant', 'cc_pay', false, hungry(0), { _tcQ: 16301 as never, _tcDone: { kaojun: 1 } }],
  ['a stricken province', 'cc_dis_陕西', true, { provinces: { 陕西: province({ disaster: '旱灾', unrest: 45 }) } }],
  ['a stricken province that is lost', 'cc_dis_陕西', false, { provinces: { 陕西: province({ disaster: '旱灾', unrest: 90, lostTo: '闯' }) } }],
  ['the sea lord before 1628', 'cc_tan_zheng', false, { year: 1627, officials: [minister({ id: 'zheng', graft: 90 })] }],
  ['the sea lord afterwards', 'cc_tan_zheng', true, { officials: [minister({ id: 'zheng', graft: 90 })] }],
])('%s brings up %s: %s', (_, id, comes, changes, flags) => {
  realm(changes, flags)
  expect(ids().includes(id)).toBe(comes)
})

test('a matter that the court or the folder has settled rests for twelve quarters', () => {
  for (const key of ['cc_money', 'z_money']) {
    realm({ treasury: 1, year: 1632, quarter: 4 }, { _doneBoth: { [key]: 16301 as never } })
    expect(ids()).not.toContain('cc_money')
    Object.assign(S(), { year: 1633, quarter: 1 })
    expect(ids()).toContain('cc_money')
  }
})

test('what was granted is not asked again, and one matter under two names does not come twice running', () => {
  const _doneBoth = Object.fromEntries(DRAMAS.filter((drama) => drama !== 'qiufeng').map((drama) => [`cc_d_${drama}`, 16301 as never]))
  const married = (flags: GameState['flags'] = {}) =>
    realm({ haremLadies: [{ id: 'zhou', name: '周氏', title: '中宫', favor: 50 }], treasury: 1, grain: 1 }, { _doneBoth, ...flags })
  const asksForHerFather = () => Array.from({ length: 120 }, () => ids()).some((now) => now.includes('cc_d_qiufeng'))
  married()
  expect(asksForHerFather()).toBe(true)
  accounts._ccApplyAcct(accounts._ccAcct(topic({ id: 'cc_d_qiufeng', men: '宫闱' })))
  expect(asksForHerFather()).toBe(false)
  married({ _ccLastQ: { qk: 16294 as never, names: ['外戚干请'] } })
  expect(asksForHerFather()).toBe(false)
})

test('what follows from a task is seated first; who failed is not praised, and who has left is forgotten', () => {
  const link = (target: string) => ({ target, what: '河工', why: '', qk: 16294 as never })
  const praise = (name: string) => ({ name, what: '河工', qk: 16294 as never })
  const officials = ['甲', '乙', '丙'].map((name) => minister({ name }))
  const flags = { _ccImpeachNext: ['走', '甲', '乙'].map(link), _ccPraiseNext: ['乙', '丙'].map(praise) }
  realm({ officials, treasury: 1, partyHeat: 90 }, flags)
  expect(ids(false).slice(0, 3)).toEqual(['cc_xj_甲', 'cc_xj_乙', 'cc_kg_丙'])
  expect(S().flags._ccImpeachNext!.map(({ target }) => target)).toEqual(['甲', '乙'])
  S().quarter = 3
  expect(ids().filter((id) => /xj|kg/.test(id))).toEqual([])
  S().quarter = 1
  S().flags._ccPraiseNext = [{ ...praise('丙'), what: '陕西灾情' }]
  const praised = [false, true].map((occupied) => {
    Object.assign(S().provinces.陕西!, { occupied })
    return ids().includes('cc_kg_丙')
  })
  expect(praised).toEqual([true, false]) // the land is lost, and nobody thinks of how well it was fed
})

test('what is left of an earlier court lapses with its land, and with its disaster', () => {
  const left = [topic({ id: 'cc_dis_陕西', prov: '陕西' }), topic({ id: 'cc_river', place: '河南' })]
  realm({ provinces: { 陕西: province({ disaster: '旱灾' }), 河南: province() } }, { _ccIssues: left })
  const waits = (): string[] => topics.unsettled().map(({ id }) => id)
  expect(waits()).toEqual(['cc_dis_陕西', 'cc_river'])
  delete S().provinces.陕西!.disaster
  expect(waits()).toEqual(['cc_river'])
  S().provinces.河南!.occupied = true
  expect(waits()).toEqual([])
})

test('nor does it wait for what was answered in the folder, for who has fallen, or for pay that has been given', () => {
  const left = [topic({ id: 'cc_xj_甲', target: '甲' }), topic({ id: 'cc_kg_乙' }), topic({ id: 'cc_pay' })]
  const officials = ['甲', '乙'].map((name) => minister({ name }))
  realm(Object.assign({ officials }, hungry(10)), { _ccIssues: left, _ccImpeachNext: [{ target: '甲', what: '河工', why: '' }] })
  const waits = (): string[] => topics.unsettled().map(({ id }) => id)
  expect(waits()).toEqual(['cc_xj_甲', 'cc_kg_乙', 'cc_pay'])
  S().flags._ccImpeachNext = []
  officials[1]!.jailed = true
  S().forces.ming[0]!.supply = 80
  expect(waits()).toEqual([])
})

test('who is praised neither speaks of it nor is sent again', () => {
  const officials = ['甲', '乙', '丙', '丁'].map((name) => minister({ name }))
  const praise = (name: string) => ({ name, what: '河工', qk: 16301 as never })
  realm({ officials }, { _ccPraiseNext: ['甲', '乙'].map(praise) })
  const first = topics._ccGenIssues().find(({ id }) => id.startsWith('cc_kg_'))!
  const cast = topics.castOf(first, topics._ccScriptFor(first))
  expect([first.debate, topics.spokenOf(first).map(({ name }) => name)]).toEqual(['kg_done', ['甲']])
  expect(Object.values(cast).map(({ name }) => name)).not.toContain('甲')
})

test('relief is asked for where there is need, and a governor where there is none', () => {
  const asked = (family: string, changes: Partial<GameState> = {}): string[] => {
    realm(changes)
    return topics._ccGenIssues(true).flatMap(({ id, name }) => (id.includes(family) ? name : []))
  }
  const drought = { provinces: { 陕西: province(), 河南: province({ disaster: '旱灾' }) } }
  expect([asked('zai'), asked('zai', drought)]).toEqual([[], [expect.stringMatching(/^zai·河南/)]])
  const governors = ['陕西', '河南'].map((post) => minister({ pos: '巡抚', post, postRole: '巡抚' }))
  expect([asked('fu', { officials: governors }), asked('fu', { officials: governors.slice(1) })]).toEqual([[], ['fu·陕西巡抚出缺']])
})

test('counting the topics changes nothing; holding court does, and its matters stay away next time', () => {
  realm({ treasury: 1, grain: 1, partyHeat: 60, armsQ: 10, dominions: { 台湾: {} } as never })
  const before = JSON.stringify(S())
  ids()
  expect(JSON.stringify(S())).toBe(before)
  const first = topics._ccGenIssues()
  expect(first.length).toBe(7)
  S().quarter = 2
  const again = topics._ccGenIssues().filter(({ name }) => first.some((topic) => topic.name === name))
  expect(again).toEqual([])
})

test('who serves brings a matter and is accused; who waits for a post is passed over while anybody serves', () => {
  const waiting = (changes: Partial<OfficialRecord> = {}) => minister({ pos: '候任京师', graft: 90, ...changes })
  const [head, greedy] = [minister({ graft: 10 }), minister({ pos: '户部侍郎', graft: 60 })]
  const idle = [waiting(), waiting(), waiting({ pos: '户部尚书（候任）' })]
  realm({ officials: [...idle, head, greedy], treasury: 1 })
  for (let quarter = 1; quarter <= 4; quarter++) {
    S().quarter = quarter
    for (const { host, target } of topics._ccGenIssues(true)) {
      expect([head.name, greedy.name]).toContain(host)
      if (target) expect(target).toBe(greedy.name)
    }
  }
})

test('the library brings the same matters whenever one looks, others in another reign, one of a family, and no lost province', () => {
  realm({ provinces: { 陕西: province(), 辽东: province({ lostTo: '后金' }) } })
  const mine = library()
  expect(library()).toEqual(mine)
  expect(new Set(mine.map((id) => id.replace(/_\d+$/, ''))).size).toBe(mine.length)
  const elsewhere = ['two', 'three', 'four', 'five'].map((runId) => {
    S().runId = runId
    return library().join()
  })
  expect(new Set([mine.join(), ...elsewhere]).size).toBeGreaterThan(1)
  for (const { name, place } of topics._ccGenIssues(true)) expect([place, name.includes('辽东')]).toEqual(['陕西', false])
})

// ---- which debate they play, and who argues it

test.each<[string, Partial<CourtTopic>, string, boolean]>([
  ['any impeachment for graft', { id: 'cc_tan_o1', men: '弹劾', target: '贪' }, 'tan_mo', false],
  ['locusts', { id: 'cc_dis_河南', desc: '河南遭蝗灾，待哺', name: '河南灾情', place: '河南' }, 'dis_huang', false],
  ['a drought beside the river', { id: 'cc_dis_河南', desc: '河南遭旱灾，待哺', name: '河南灾情', place: '河南' }, 'dis_han', false],
  ['guards for a prince', { id: 'cc_zongfan', men: '宫闱' }, 'fam_zong_1', false],
  ['the price of horses', { id: 'cc_d_mashi', men: '钱粮' }, 'fan_gong', true],
  ['a debate without words', { id: 'cc_pay', men: '军政' }, 'pay_jing', true],
  ['a debate that is gone', { id: 'cc_fam_fam_old_3', men: '军政' }, 'pay_jing', true],
  ['a failed task, never accused by the man himself', { id: 'cc_xj_贪', men: '弹劾', target: '贪' }, 'tan_mo', true],
])('%s plays its debate', (_, changes, id, isJoined) => {
  realm({ officials: [minister({ name: '贪' })] })
  const script = topics._ccScriptFor(topic(changes))
  expect([script.id, script.under === '某题']).toEqual([id, isJoined])
})

test('a topic keeps its men, and the accused answers for himself, also after a restart', () => {
  const officials = Array.from({ length: 9 }, (_, i) => minister({ name: `臣${i}`, faction: i % 2 ? '东林' : '浙党' }))
  realm({ officials })
  const argued = topic({ id: 'cc_tan_x', men: '弹劾', target: '臣4', loot: 5 })
  const names = (one: CourtTopic) => Object.values(topics.castOf(one, topics._ccScriptFor(one))).map(({ name }) => name)
  const cast = names(argued)
  expect(cast[1]).toBe('臣4')
  S().flags._ccIssues = [argued]
  state.installState(check.soundState(JSON.parse(JSON.stringify(S())))!)
  expect(names(S().flags._ccIssues![0]!)).toEqual(cast)
})

test('a damaged save gives topics that can still be read', () => {
  const flags = {
    _ccIssues: [{ id: 'cc_money', rel: '户部', hot: 'x', cast: 3 }, null],
    _doneBoth: { cc_money: {} },
    _ccMem: { 甲: 3 },
    _ccLastQ: [],
  }
  state.installState(check.soundState({ ...S(), flags })!)
  expect(S().flags._ccIssues).toEqual([{ id: 'cc_money', men: '', name: '', desc: '', hot: 30, rel: [], host: '', place: '该省' }])
  expect(ids().length).toBeGreaterThan(0)
})

// ---- what settling them does

const FIGURES = {
  太仓: 'treasury',
  漕粮: 'grain',
  民心: 'people',
  军心: 'army',
  皇威: 'authority',
  文官: 'wenguan',
  党争: 'partyHeat',
  外夷: 'foreign',
}
const MORE = { 后宫: 'harem', 士绅: 'gentry', 宦官: 'eunuch', 勋贵: 'xungui', 军器成色: 'armsQ' }
test('every account does what it says, to the point, and the court speaks of money and war without numbers', () => {
  const matters: Record<string, string> = {
    灾异: 'dis_陕西 river',
    军政: 'pay arms wokou',
    弹劾: 'party',
    钱粮: 'money grain d_kuangjian d_mashi',
    祥瑞: 'rui d_meiwang',
    人事: 'hr keju d_kechang d_yuedan',
    典礼: 'd_guoben d_kuqiong d_juanqiong',
    藩属: 'fan folangji',
    司法: 'law x',
    工部: 'x',
    户部: 'x',
    党争: 'x',
    宫闱: 'gong waiqi zongfan d_neigao',
  }
  const figures = (): Record<string, number> =>
    Object.fromEntries(Object.entries({ ...FIGURES, ...MORE }).map(([word, field]) => [word, (S() as unknown as Record<string, number>)[field]!]))
  for (const [men, kinds] of Object.entries(matters))
    for (const kind of kinds.split(' '))
      for (const way of ['base', 'host'] as const) {
        realm({ armsQ: 50, gentry: 50, eunuch: 50, xungui: 50, clanPrinces: [{ id: 'p1', name: '朱慈焕', loyalty: 50 }] })
        const before = figures()
        const account = accounts._ccAcct(topic({ id: `cc_${kind}`, men, prov: '陕西' }), way)
        accounts._ccApplyAcct(account)
        const moved = Object.entries(figures()).map(([word, now]) => [word, now - before[word]!] as const)
        const veiled = way === 'base' && ['灾异', '军政', '钱粮'].includes(men)
        if (veiled) expect(account.txt, kind).not.toMatch(/\d/)
        const told = veiled ? account.owed! : account.txt // the quarter's report names what the court has not
        for (const [word, by] of moved) expect(Number(new RegExp(`${word}([+-]\\d+)`).exec(told)?.[1] ?? 0), told).toBe(by)
        expect(account.costs, kind).toBe(moved[0]![1] < 0)
      }
})

test('only who rules on the imperial prison empties it, and only who rules on the heir raises him', () => {
  const ruled = (id: string, men: string) => {
    const prisoner = minister({ name: '囚', jailed: true })
    const heir = { id: 'p1', name: '朱慈烺', prestige: 30 }
    realm({ officials: [prisoner], princes: [heir] as never }, { taizi: 'p1' })
    accounts._ccApplyAcct(accounts._ccAcct(topic({ id, men })))
    return [!!prisoner.jailed, heir.prestige, S().authority]
  }
  expect(ruled('cc_law', '司法')).toEqual([false, 30, 51])
  expect(ruled('cc_fam_more_yuanan', '司法')).toEqual([true, 30, 51])
  expect(ruled('cc_gong', '宫闱')).toEqual([true, 35, 50])
  expect(ruled('cc_fam_fam_gong_1', '宫闱')).toEqual([true, 30, 51])
})

test('done slowly, a matter takes half and does half, and who is paid already gets nothing', () => {
  const unit = (supply: number) => ({ name: '甲', kind: 'bu', men: 1, supply, morale: 50 })
  realm({ forces: { ming: [unit(0), unit(40)], rebels: {} } as never })
  const account = accounts._ccAcct(topic({ id: 'cc_pay', men: '军政' }), 'huan')
  accounts._ccApplyAcct(account)
  expect([S().treasury, S().army, ...S().forces.ming.map(({ supply }) => supply)]).toEqual([95, 52, 8, 40])
})

test('whoever an account moves is the right man, is named, and leaves his seats', () => {
  const old = minister({ name: '老臣', born: 1555, pos: '内阁首辅' })
  const governor = minister({ name: '老抚', born: 1550, pos: '巡抚', post: '陕西', postRole: '巡抚' })
  const young = minister({ name: '少年', born: 1600, exp: 90 })
  realm({ officials: [young, governor, old], neigeId: old.id })
  const leaves = accounts._ccAcct(topic({ id: 'cc_d_kuqiong', men: '典礼' }))
  expect(leaves.txt).toContain('老臣')
  accounts._ccApplyAcct(leaves)
  expect([old.pos, S().neigeId || null, governor.post, young.pos]).toEqual(['致仕归田', null, '陕西', '户部尚书'])

  const great = minister({ name: '名臣', pos: '候任京师', pin: 3 })
  const soldier = minister({ name: '武弁', pos: '候任京师', pin: 8, faction: '军门' })
  const small = [1, 2, 3, 4].map((i) => minister({ name: `小官${i}`, pos: '候任京师', pin: 7 }))
  realm({ officials: [great, soldier, ...small] })
  const filled = accounts._ccAcct(topic({ id: 'cc_hr', men: '人事' }))
  expect(filled.txt).toContain('小官1、小官2、小官3')
  accounts._ccApplyAcct(filled)
  expect(S().officials.map(({ pos }) => pos.includes('主事'))).toEqual([false, false, true, true, true, false])

  const corrupt = minister({ name: '贪', pos: '户部尚书' })
  realm({ officials: [corrupt], liubu: { 户: corrupt.id } as never })
  const impeached = topic({ id: `cc_tan_${corrupt.id}`, men: '弹劾', target: '贪', loot: 7 })
  accounts._ccApplyAcct(accounts._ccAcct(impeached))
  expect([corrupt.jailed, corrupt.crime, S().liubu.户 || '', S().treasury]).toEqual([true, '贪墨', '', 107])
  expect(accounts._ccAcct(impeached).txt).not.toContain('下狱') // he cannot be jailed twice
})

test('a cost stops at an empty treasury and leaves a debt as it is; a gain counts in full', () => {
  const left = (treasury: number, id: string, men: string) => {
    realm({ treasury })
    accounts._ccApplyAcct(accounts._ccAcct(topic({ id, men })))
    return S().treasury
  }
  expect([left(3, 'cc_x', '灾异'), left(-50, 'cc_x', '灾异'), left(-50, 'cc_money', '钱粮')]).toEqual([0, -50, -42])
})

test('parties that have been told to keep quiet are not stirred up, but calmed', () => {
  const heat = (one: Partial<CourtTopic>) => {
    realm({}, { _qingyiQ: 16301 as never })
    const account = accounts._ccAcct(topic(one))
    accounts._ccApplyAcct(account)
    return [S().partyHeat, account.txt.includes('党争')]
  }
  expect([heat({ id: 'cc_d_kechang', men: '人事' }), heat({ id: 'cc_party', men: '弹劾' })]).toEqual([
    [30, false],
    [24, true],
  ])
})

test('nobody is fined who is in prison already', () => {
  const accused = minister({ name: '乙' })
  realm({ officials: [accused] })
  const charge = topic({ id: 'cc_tan', men: '弹劾', target: '乙', loot: 7 })
  const gains = () => accounts._ccAcct(charge).change.treasury ?? 0
  expect(gains()).toBe(7)
  accused.jailed = true
  expect(gains()).toBe(0)
})

// ---- who was handed a task

test.each<[string, Partial<OfficialRecord>, Partial<CourtTopic>, GameState['flags'], string, [treasury: number, people: number, loyalty: number]]>([
  ['able, in his own office', {}, {}, {}, '委办有成', [96, 53, 55]],
  ['of little talent', { ability: 59 }, {}, {}, '才具平平', [92, 50, 45]],
  ['at odds with who is in charge', { name: '温体仁' }, {}, {}, '与主官素不相合', [92, 50, 45]],
  ['twice wronged', { name: '怨' }, {}, { _ccMem: { 怨: { 仇: 2 } } }, '对朝廷心怀怨望', [92, 50, 45]],
  ['the eunuch, wronged but able', { name: '怨' }, { _sili: 1 }, { _ccMem: { 怨: { 仇: 2 } } }, '委办有成', [96, 53, 55]],
  ['the eunuch, of little talent', { ability: 59 }, { _sili: 1 }, {}, '代批失措', [92, 50, 45]],
  ['in prison meanwhile', { jailed: true, loyalty: 20 }, {}, {}, '已下诏狱', [92, 50, 20]],
  ['retired meanwhile', { pos: '致仕归田' }, {}, {}, '已去任', [92, 50, 50]],
  ['dead meanwhile', { dead: true }, {}, {}, '已殁', [92, 50, 50]],
])('a task comes back from who is %s', (_, who, what, flags, said, figures) => {
  const carrier = minister({ name: '甲', ...who })
  const handed = topic({ id: 'cc_dis_陕西', name: '陕西灾情', prov: '陕西', done: true, hosted: carrier.name, _pendingHost: 1, ...what })
  realm({ officials: [carrier] }, { ...flags, _ccIssues: [handed, topic({ done: true })] })
  const written = report.newReport()
  accounts._ccHostSettle(written)
  accounts._ccHostSettle(written) // once only
  expect(written.lines.length).toBe(1)
  expect(written.lines[0]!.text).toContain(said)
  expect([S().treasury, S().people, carrier.loyalty]).toEqual(figures)
  const { _doneBoth, _ccPraiseNext = [], _ccImpeachNext = [] } = S().flags
  const won = said === '委办有成'
  const failed = !won && !who.dead && !who.jailed && !who.pos
  expect([_doneBoth!.cc_dis_陕西, _doneBoth!.z_dis_陕西, _ccPraiseNext.length, _ccImpeachNext.length]).toEqual([16301, 16301, +won, +failed])
  expect(written.lines[0]!.text.includes('来季常朝')).toBe(failed)
})

test('nobody brings relief to a land that has fallen since, and nobody is blamed for it', () => {
  const carrier = minister({ name: '甲' })
  const handed = topic({ id: 'cc_dis_陕西', name: '陕西灾情', prov: '陕西', done: true, hosted: '甲', _pendingHost: 1 })
  realm({ officials: [carrier] }, { _ccIssues: [handed] })
  S().provinces.陕西!.lostTo = 'rebels'
  const written = report.newReport()
  accounts._ccHostSettle(written)
  expect(written.lines[0]!.text).toMatch(/委办失利.*其地已陷/)
  expect([S().people, carrier.loyalty, S().flags._ccImpeachNext]).toEqual([50, 50, undefined])
})

test.each([false, true])('the next report tells what became of a task, in the southern scenario: %s', async (nmMode) => {
  await newDevice()
  press('已阅读并同意')
  await rule({ courtDone: true, nmMode })
  const { name } = reign().officials.find(({ ability, pos }) => ability >= 80 && pos.includes('尚书'))!
  reign().flags._ccIssues = [topic({ id: 'cc_rui', men: '祥瑞', name: '祥瑞献颂', host: '', done: true, hosted: name, _pendingHost: 1 })]
  press('季末结算')
  expect(JSON.stringify(reign().flow.report?.lines)).toMatch(new RegExp(`${name} 承办「祥瑞献颂」——.+（皇威\\+2`))
  expect(logged).toEqual([])
})
