import { beforeEach, expect, test } from 'vitest'
import type { Known } from '../www/core/ops'
import type { Line, Says } from '../www/core/report'
import type { GameState } from '../www/core/state'
import { campaign } from './campaign'
import { answers, choose, closeApp, dismiss, heading, logged, newDevice, notice, openApp, ops, press, reign, tap, text, wait } from './player'
import { rule } from './quarters'
import { EMPERORS, playReign } from './reigns'

// The quarter turns: all of it or nothing; its report, and what comes up after it, survive a restart.

async function enter(): Promise<void> {
  await import('../www/officials/offices')
  await import('../www/court/memorials')
  await import('../www/court/season')
}
/** What later modules will offer, for one case. */
async function offer(operations: Partial<Known>): Promise<void> {
  const { offer, later } = await import('../www/core/ops')
  offer(operations)
  later(operations as Parameters<typeof later>[0])
}
/** a test that is always due */
const comes = (title: string) => (): boolean => {
  ops().memorial({ title })
  return true
}
const settled = async (changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> => {
  await rule({ courtDone: true, ...changes }, flags)
  await offer({ p6Tick: () => {}, tryWaiqi: () => false }) // they come by chance
}
/** everything in the reign but the time of its last save */
const figures = (): string => JSON.stringify({ ...reign(), savedAt: 0 })
/** a screen that another module will bring */
async function screen(title: string): Promise<() => void> {
  const { html } = await import('../www/core/markup')
  return () => ops().modal({ kind: 'screen', title, body: html`` })
}

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
  await enter()
})

test('before the court is held, the quarter does not end', async () => {
  await settled({ courtDone: false })
  const before = figures()
  press('季末结算')
  expect([heading(), notice().slice(0, 6), figures() === before]).toEqual(['', '尚未临朝议政', true])
})

test('the report tells the new quarter, and its accounts agree with the vaults', async () => {
  await settled({ treasury: 100, grain: 300, neichu: 20, authority: 70 })
  await offer({
    balanceTreasury: (report) => {
      Object.assign(report.books, { revenue: 120.4, pay: 90 })
      reign().treasury += 30.4
      report.line('太仓入', 'finance')
    },
    dufuTick: (report) => {
      reign().treasury -= 7.3 // outside the books
      reign().authority -= 9
      report.line('督抚请饷', 'warning')
    },
  })
  press('季末结算')
  expect(text()).toContain('1627 年夏')
  const accounts = [...document.querySelectorAll('.pillars tr')].map((row) => row.children[1]!.textContent)
  const { treasury } = reign()
  const tenths = (sum: number) => Math.round(sum * 10)
  const [earned, spent, kept] = accounts.slice(1, 4).map(Number) as [number, number, number]
  expect([accounts[0], accounts[4]]).toEqual(['太仓万两', `100 → ${treasury}`])
  expect([tenths(earned - spent), tenths(kept)]).toEqual([tenths(kept), tenths(treasury - 100)])
  expect(earned >= 120.4 && spent >= 90).toBe(true)
  expect(text()).toContain('皇威骤损之由')
  expect(text()).not.toContain('这一季，你留下了什么') // nothing to compare with yet
  press('知道了')
  expect([heading(), reign().quarter, reign().courtDone]).toEqual(['', 2, false])
})

test('the census of a winter counts as many as the strip across the top', async () => {
  await settled({ quarter: 4 })
  for (const province of Object.values(reign().provinces)) province.refugees = 20 // some of them die late in the settlement
  press('季末结算')
  const strip = document.querySelector('#desk .bar')!.textContent!
  expect(/编户约 (\d+) 万口/.exec(text())?.[1]).toBe(/口 (\d+)/.exec(strip)?.[1])
})

test('a step that fails puts everything back; failing again it is left out', async () => {
  await settled()
  const before = figures()
  await offer({
    settleLocal: () => {
      reign().treasury = -1
      ops().memorial({ title: '半途之折' })
      throw new Error('no such province')
    },
  })
  press('季末结算')
  expect([heading(), figures() === before, notice().includes('no such province')]).toEqual(['', true, true])
  press('季末结算')
  press('知道了')
  expect([heading(), reign().quarter, reign().treasury > 0]).toEqual(['', 2, true])
})

test('a guarded step costs only itself', async () => {
  await settled()
  await offer({
    crisisTick: () => {
      throw new Error('no such crisis')
    },
  })
  press('季末结算')
  expect([text().includes('1627 年夏'), logged]).toEqual([true, ['crisisTick: no such crisis']])
})

test.each([
  ['a part of a point', { rest: { people: 'x', authority: {} } }, {}],
  ['what was decided', {}, { _sjLog: {}, _seasonSnap: 'x', hmUsed: 3, chains: {} }],
  ['edicts under way, the enemy', { policyTrack: [null, 'x'], forces: { ming: [], qing: 'x', rebels: {} } }, {}],
  ['a figure that is none', { people: Number.NaN, authority: 'x' }, {}],
])('a save in which %s is damaged goes on', async (_, changes, flags) => {
  await settled()
  const { resume } = await import('../www/core/saves/resume')
  const stored = JSON.parse(JSON.stringify(reign()))
  expect(resume({ ...stored, ...changes, flags: { ...stored.flags, ...flags } }, 'own')).toBe(true)
  press('季末结算')
  const { people, authority, dead } = reign()
  expect([text().includes('1627 年夏'), people > 20, authority > 20, dead ?? false, logged]).toEqual([true, true, true, false, []])
})

test('alarms come first, congratulations last and in one window', async () => {
  await settled()
  await offer({
    settleLocal: () => {
      ops().memorial({ tag: '礼部', title: '嘉禾', body: '一茎九穗' })
      ops().memorial({ tag: '礼部', title: '甘霖' })
      ops().memorial({ tag: '户部', title: '钞关' })
      ops().memorial({ tag: '边报', title: '贺表未至，北骑入塞' })
    },
  })
  press('季末结算')
  press('知道了')
  const seen: string[] = []
  while (heading()) {
    seen.push(heading())
    choose(0)
  }
  expect(seen).toEqual(['贺表未至，北骑入塞', '钞关', '四方祥瑞贺表 · 2 件'])
})

test('closed at any window, the game comes back to it, and nothing comes twice', async () => {
  let paid = false
  const offerAll = () =>
    offer({
      settleLocal: () => ops().memorial({ title: '兵变', choices: [{ t: '发饷', effect: { treasury: -5 } }] }),
      tryHuizhanEvent: comes('会战'),
      tryTribute: comes('贡使'),
      askDatedStory: () => !paid && comes('岁贡')(),
    })
  await settled({ treasury: 100 })
  await offerAll()
  press('季末结算')
  let unpaid = 0
  const road: string[] = []
  while (heading()) {
    road.push(heading())
    wait(1000)
    closeApp()
    await openApp()
    await enter()
    await offerAll()
    press('继位·继续')
    expect(heading()).toBe(road[road.length - 1])
    if (heading() === '岁贡') paid = true
    if (heading() === '兵变') unpaid = reign().treasury
    press(heading() === '兵变' ? '发饷' : '知道了')
  }
  expect(road).toEqual(['季度简报 · 1627 年夏', '会战', '兵变', '岁贡'])
  expect([reign().treasury, reign().flow]).toEqual([unpaid - 5, { phase: 'rest', had: 1 }])
})

test('an army in the field reports, and no event comes that quarter', async () => {
  const told: string[] = []
  await settled({ expedition: campaign(), expedition2: campaign({ tid: 'chahar' }) })
  await offer({
    warReport: () => {
      told.push(reign().expedition!.tid)
      reign().expedition!.round = { at: 16272 as never, phase: 'done' }
      ops().memorial({ title: '军报' })
    },
    tryTribute: () => told.push('tribute') > 0,
  })
  press('季末结算')
  for (let i = 0; i < 3; i++) press('知道了')
  const { expedition, expedition2 } = reign()
  expect([heading(), told, expedition!.tid, expedition2!.tid]).toEqual(['', ['liao', 'chahar'], 'liao', 'chahar'])
})

test('what fails after the report holds nobody up', async () => {
  await settled()
  let given = 0
  let told = false
  const fail = () => {
    throw new Error('no such guest')
  }
  await offer({
    tryTribute: fail,
    tryTianxia: comes('天下'),
    askExam: fail,
    giveUpExam: () => void given++,
    ask1644: () => true, // its window never opens
    askAbdication: () => !told && comes('春秋渐高')(),
  })
  press('季末结算')
  press('知道了')
  expect(heading()).toBe('天下')
  press('知道了')
  expect(heading()).toBe('春秋渐高')
  told = true
  press('知道了')
  expect([heading(), given, reign().flow.phase]).toEqual(['', 1, 'rest'])
})

test('a figure of the report opens its screen first; what waits comes after it', async () => {
  await settled()
  await offer({
    settleLocal: () => ops().memorial({ title: '兵变' }),
    openTreasury: await screen('户部'),
  })
  ops()._sjLog('曹文诏升临洮总兵')
  press('季末结算')
  expect(text()).toContain('本季圣裁录（1 件） · 曹文诏升临洮总兵')
  press(String(reign().treasury))
  expect(heading()).toBe('户部')
  dismiss()
  expect(heading()).toBe('兵变')
  choose(0)
  expect([heading(), reign().flags._sjLog]).toEqual(['', []])
})

test('the last two reports can be read again', async () => {
  await settled()
  ops().showLastReport()
  expect(notice()).toContain('尚无季报可览')
  for (let i = 0; i < 2; i++) {
    reign().courtDone = true
    press('季末结算')
    dismiss()
  }
  ops().showLastReport()
  expect(text()).toContain('1627 年秋')
  press('再上一季')
  expect(text()).toContain('1627 年夏')
  expect(
    answers()
      .slice(-2)
      .map((button) => button.textContent),
  ).toEqual(['回本季季报', '览毕'])
})

test('the report begins with what is urgent and new; what goes on as before is folded in the next one', async () => {
  await settled()
  let men = 3
  await offer({
    settleLocal: (report) => {
      report.line(`缙绅抗粮 ${men++} 县`, 'lasting')
      report.line('太医：恐有不测', 'warning')
      report.line('曹州之围解', undefined, ['山东'])
    },
    drawSeasonEvent: (report) => report.line('河清三日'),
  })
  const told = (): string[] => ['缙绅抗粮', '太医', '曹州', '河清', '内廷用度支'].filter((words) => open().some((line) => line.includes(words)))
  const open = (): string[] =>
    [...document.querySelectorAll('.report .body p')].filter((line) => !line.closest('details')).map((line) => line.textContent!)
  press('季末结算')
  expect(told()).toEqual(['缙绅抗粮', '太医', '曹州'])
  expect(text()).toMatch(/四方杂报.*河清三日/) // a first report has more to tell than anybody reads
  press('知道了')
  reign().courtDone = true
  press('季末结算')
  expect(told()).toEqual(['太医', '曹州'])
  expect(text()).toContain('缙绅抗粮 4 县')
})

test('a land that is lost leads the report, then a city; bands and answered memorials come after them', async () => {
  await settled()
  const news: Record<string, Says> = {
    '回奏：「论漕运疏」——有旨无人奉行。': 'warning',
    '陕西老营分出贼股，窜入【四川】！': 'warning came',
    '塘报：来季恐大举入塞。': 'warning',
    '北骑攻陷【巩昌府】——城门闭了九日。': 'warning taken',
    '河南省城陷落，全省易帜！': 'warning lost',
  }
  await offer({
    settleLocal(report) {
      for (const text in news) report.line(text, news[text])
    },
  })
  press('季末结算')
  const told = [...document.querySelectorAll('.report .body p')].map((line) => line.textContent!)
  expect(told.filter((line) => line in news)).toEqual([4, 3, 2, 0, 1].map((at) => Object.keys(news)[at]))
})

test('what is the same in several provinces is told once; each keeps its own figures', async () => {
  await settled()
  const { ensureFuOff } = await import('../www/officials/register/prefects')
  const prefects = Object.values(ensureFuOff()).flatMap(({ name }) => name ?? [])
  await offer({
    dufuTick: (report) => {
      for (const name of prefects.slice(0, 3)) report.line(`知府${name}称病。`)
      for (const name of ['陕西', '四川', '湖广']) {
        report.line(`${name}布政使出缺。`, undefined, [name])
        report.line(`${name}减丁 ${name === '陕西' ? 3 : 4} 万。`, undefined, [name])
      }
    },
  })
  press('季末结算')
  for (const told of ['陕西、四川、湖广布政使出缺。', '陕西减丁 3 万。', '湖广减丁 4 万。', `知府${prefects.slice(0, 3).join('、')}称病。`])
    expect(text()).toContain(told)
})

test('an urgent matter leads to where it is dealt with', async () => {
  await settled({ treasury: 20 })
  const opened: string[] = []
  await offer({ selectProvince: (name) => opened.push(name), balanceTreasury: () => {} })
  reign().forces.rebels = { 关中: { name: '', men: 6, supply: 5, support: 5 } }
  press('季末结算')
  press('关中')
  expect([opened, reign().flow.report]).toEqual([['陕西'], undefined])
})

test.each<[advice: string, operation: string, args: unknown[], court?: Partial<GameState>]>([
  ['速赴行省【赈灾】', 'selectProvince', ['河南']],
  ['赴【官员·党争局】调解', 'showParty', []],
  ['须重新拨工缮治（【大工程·边墙缮治】）', 'showWorks', []],
  ['【清丈】不可复缓', 'selectProvince', ['河南']],
  ['【通饬·新附善后】可逐件核办', 'v314ShanhouList', []],
  ['【军务】可誓师讨逆', 'showWar', [], { nanming: true, nmMode: true }],
])('「%s」 in the report leads there', async (advice, operation, args, court = {}) => {
  await settled(court)
  const opened: unknown[][] = []
  await offer({
    settleLocal: (report) => report.line(`${advice}。`, 'warning', ['河南']),
    [operation]: (...called: unknown[]) => opened.push(called),
  })
  press('季末结算')
  tap([...document.querySelectorAll('.report .link')].find((link) => advice.includes(link.textContent!))!)
  expect(opened).toEqual([args])
})

test('the most urgent: relief counts in the quarter that has closed, and 辽东 is not ours', async () => {
  await settled({}, { relieved_16271: ['陕西'] })
  await offer({ passProvinces: () => {} }) // it may end a disaster
  const { provinces } = reign()
  Object.assign(provinces.河南!, { disaster: '蝗灾', disasterLv: '严重' })
  provinces.辽东!.unrest = 99
  reign().forces.rebels = {}
  press('季末结算')
  expect(/最急.事.*/.exec(text())![0]).toMatch(/^(?!.*(帑粟未至.*帑粟未至|辽东)).*河南 蝗灾方殷，帑粟未至/)
  expect(text()).toContain('四方大灾未赈（河南）')
})

test('whom the regular court relieves, or has sent somebody to, nobody calls forgotten', async () => {
  const { rule: approve } = await import('../www/court/debate/stage/rulings')
  const matter = { id: 'cc_dis_河南', men: '灾异', name: '河南灾情', desc: '', hot: 50, rel: ['户部'], host: '', place: '河南', prov: '河南' }
  await settled({}, { relieved_16271: ['陕西'], _ccIssues: [{ ...matter, done: true, hosted: '毕自严', _pendingHost: 1 }] })
  await offer({ passProvinces: () => {} })
  const { provinces, forces } = reign()
  for (const name of ['河南', '山西']) Object.assign(provinces[name]!, { disaster: '蝗灾', disasterLv: '严重' })
  approve({ ...matter, prov: '山西' }, 'zhun')
  forces.rebels = {}
  press('季末结算')
  expect(text()).toContain('委办')
  expect(text()).not.toContain('大灾未赈')
})

const asksForRelief = { id: 'cc_fam_fam_zai_0', men: '灾异' as const, name: '灾伤请赈', desc: '河南大旱', hot: 30, rel: [], host: '', place: '河南' }
test.each<[way: string, send: () => unknown]>([
  ['slowly, by his own word', async () => (await import('../www/court/debate/stage/rulings')).rule({ ...asksForRelief, prov: '河南' }, 'huan')],
  ['as a written debate asked', async () => (await import('../www/court/debate/stage/rulings')).rule(asksForRelief, 'zhun')],
  ['from his purse', () => ops().treasuryAct('zhenzai')],
  ['by the canal', () => ops().treasuryAct('tiao|河南')],
  ['out of the school granaries', () => ops().v314Xuezu('河南', '散')],
  [
    'at the request of others',
    () => reign().policyTrack.push({ q: 16271 as never, from: '通政司', title: '请恤河南灾伤疏', t: '发帑急赈，蠲免钱粮', k: 'people' }),
  ],
  [
    'when somebody cried for rice in the night',
    async () => {
      ;(await import('../www/core/shell/scene')).raise('tale-minbian2', '河南')
      press('发仓赈贷')
    },
  ],
  ['by the ministry itself', () => Object.assign(reign().flags, { weizheng: { relief: true } })],
])('to whomever he has sent something %s, nobody says that he has not', async (_, send) => {
  await settled(
    { neichu: 50, grain: 300, treasury: 300 },
    { relieved_16271: ['陕西'], _zheCache: { dk: 'q1627_1', list: [{ id: 'z_dis_河南', prov: '河南' }] } },
  )
  await offer({ passProvinces: () => {} })
  Object.assign(reign().provinces.河南!, { disaster: '旱灾', disasterLv: '严重' })
  reign().forces.rebels = {}
  await send()
  while (heading()) dismiss()
  press('季末结算')
  expect(text()).toContain('季度简报')
  expect(text()).not.toMatch(/大灾未赈|帑粟未至|灾折留中/)
})

test('what a governor conceals, the report does not name', async () => {
  await settled({ intel: 10 }, { relieved_16271: ['陕西'] })
  await offer({ passProvinces: () => {}, jcTick: () => {} }) // the governors write nothing new
  const { provinces } = reign()
  const _rpt = { by: '某抚', morale: 72, unrest: 12, hidDis: '蝗灾' }
  Object.assign(provinces.河南!, { disaster: '蝗灾', disasterLv: '严重', _rpt })
  reign().forces.rebels = {}
  press('季末结算')
  expect(text()).not.toMatch(/帑粟未至|大灾未赈|河南[^。]*之外/)
  expect(text()).toMatch(/有灾匿而不报.*总民心-1/)
})

test('a raid on the way goes before everything else; then the greatest danger, and no land that is lost', async () => {
  await settled({ treasury: 400, army: 60 }, { raidFore: '山西' })
  const { urgentMatters } = await import('../www/court/season/report/urgent')
  for (const province of Object.values(reign().provinces)) Object.assign(province, { unrest: 10, disaster: undefined, disasterLv: undefined })
  const band = (men: number) => ({ name: '流寇', men, supply: 5, support: 5 })
  reign().forces.rebels = { 山东: band(2), 河南: band(5), 四川: band(9) }
  reign().provinces.四川!.lostTo = 'rebels'
  expect(urgentMatters(16271 as never).map(({ about }) => about)).toEqual(['山西', '河南', '山东'])
})

test('no battle is called for a land that rebels have taken in the same quarter', async () => {
  await settled({}, { huizhan: { prov: '陕西', men: 8 } })
  reign().provinces.陕西!.lostTo = 'rebels'
  await offer({ settleLocal: (report) => report.line('后金兵大入，深入陕西腹地。敌众约 8 万，会战在即！', 'warning battle', ['陕西']) })
  press('季末结算')
  expect([/会战在即/.test(text()), text().includes('兵入陕西'), reign().flags.huizhan]).toEqual([false, true, undefined])
})

test('a province is as urgent as its governor reports it', async () => {
  await settled({ intel: 10 })
  const { urgentMatters } = await import('../www/court/season/report/urgent')
  for (const province of Object.values(reign().provinces)) Object.assign(province, { unrest: 10, disaster: undefined })
  reign().forces.rebels = {}
  Object.assign(reign().provinces.山东!, { unrest: 65, _rpt: { by: '某抚', morale: 72, unrest: 12 } })
  reign().provinces.河南!.unrest = 70
  const told = urgentMatters(16271 as never).map(({ about, text }) => about + text)
  expect(told.filter((line) => line.includes('民变'))).toEqual(['河南动乱 70，民变在即'])
})

test('frontier towns through which horsemen come and go are one urgent matter, for as long as there are horsemen', async () => {
  await settled({}, { _openTown_xuanfu: 1, _openTown_datong: 1 })
  const { urgentMatters } = await import('../www/court/season/report/urgent')
  const told = () =>
    urgentMatters(16271 as never)
      .filter(({ about }) => about === '九边')
      .map(({ text }) => text)
  expect(told()).toEqual(['宣府镇、大同镇无镇守总兵，北骑出入无阻——宜简将'])
  reign().forces.qing.men = 0
  expect(told()).toEqual([])
})

test('a reign that ends shows its ending instead of the report, and keeps the rewind copy of the quarter before', async () => {
  await settled()
  press('季末结算')
  wait(100) // he reads, and the reign is stored
  press('知道了')
  await offer({
    testEndings: (report) => {
      report.ending = { why: '民变燎原', eid: 'minbian' }
    },
    showEnding: await screen('终局'),
  })
  reign().courtDone = true
  press('季末结算')
  expect([heading(), reign().dead, reign().deadWhy, reign().quarter]).toEqual(['终局', true, '民变燎原', 3])
  expect(ops().rewindCopy()?.about).toMatchObject({ quarter: 2, runId: reign().runId })
})

test('a short reign, decided by chance, with a restart now and then', () =>
  playReign({ seed: 7, difficulty: 'normal', until: 1630, emperor: EMPERORS['decides by chance and is kept alive'] }))

test('the report leaves out what was said of a man or a land before it lost them', async () => {
  const { withoutOvertaken } = await import('../www/court/season/report/overtaken')
  const { withdrawWarnings } = await import('../www/officials/death/obituary')
  const { newReport } = await import('../www/core/report')
  await settled()
  reign().flags._seasonSnap = { lost: [] }
  reign().provinces.福建!.lostTo = 'rebels'
  Object.assign(reign().provinces.浙江!, { disaster: '疫疠', disasterLv: '严重' })
  reign().fuOwn.汉阳府 = 'lost'
  reign().forces.ming[0]!.name = '福建水师'
  const lines: Line[] = [
    { text: '战历积功：五军营、福建水师 等' },
    { text: '福建城门口贴着捷报', ids: ['福建'] },
    { text: '福建海课照旧入太仓', kind: 'finance' },
    { text: '北骑又入福建——太仓-9万。【九边】可简任大将。', kind: 'lasting', tells: 'suffers', ids: ['福建'] },
    { text: '福建（乱离相寻）、浙江户口流散', kind: 'lasting' },
    { text: '浙江（袁崇焕）、广西（李标）大蠹在任', kind: 'lasting' },
    { text: '四川（满桂）、云南（孙传庭）大蠹在任', kind: 'lasting', tells: 'governs', ids: ['man', 'sunchuanting'] },
    {
      text: '四川（满桂）、云南（孙传庭）、贵州（杨嗣昌）、江西（洪承畴）等 5 处大蠹在任',
      kind: 'lasting',
      tells: 'governs',
      ids: ['man', 'sunchuanting'],
    },
    { text: '河南之外，今季少灾', tells: 'spared', ids: ['河南', '南直隶'] },
    { text: '福州府还是北骑守门', kind: 'lasting', ids: ['福州府'] },
    { text: '北骑据福州府、太原府等 5 处，迄今不退', kind: 'lasting', ids: ['福州府', '太原府'] },
    { text: '福州府没了。本省驻军逾一万五千，即可自【军务】兴师克复。', kind: 'warning', ids: ['福州府'] },
    { text: '北骑据福州府等 5 处，迄今不退', kind: 'lasting', ids: ['福州府', '太原府'] },
    { text: '福建有司以灾盗推诿', tells: 'worry', kind: 'warning', ids: ['福建'] },
    { text: '福建州县陷了数城！（增戍缮城，可遏其锋）', tells: 'defied', kind: 'warning', ids: ['福建'] },
    { text: '福建省城陷落', kind: 'warning', ids: ['福建'] },
    { text: '福建溃贼死灰复燃', tells: 'harry', kind: 'warning', ids: ['福建'] },
    { text: '福建兼并日甚', tells: 'worry', kind: 'warning' },
    { text: '福建告警未援，急调兵驰援', tells: 'alarm', kind: 'warning', ids: ['福建'] },
    { text: '陕西贼势复炽', tells: 'thrive', kind: 'warning', ids: ['陕西'] },
    { text: '流民渐归田里——陕乱稍解', tells: 'eased', ids: ['陕西'] },
    { text: '山西的贼众走散了一半，其势渐息。', tells: 'calmer' },
    { text: '塘报：湖广戍兵既厚，贼避我兵锋', tells: 'calmer', ids: ['湖广'] },
    { text: '塘报：陕西戍兵既厚，贼避我兵锋', tells: 'calmer', ids: ['陕西'] },
    { text: '马守应在路口招人，寇势复炽', tells: 'thrive', kind: 'warning', ids: ['河南'] },
    { text: '塘报：河南戍兵既厚，贼避我兵锋', tells: 'calmer', ids: ['河南'] },
    { text: '塘报：山西戍兵既厚，贼避我兵锋', tells: 'calmer', ids: ['山西'] },
    { text: '陕西老营分出贼股，窜入【山西】', tells: 'came', kind: 'warning', ids: ['陕西', '山西'] },
    { text: '流寇窜扰【四川】', tells: 'harry', kind: 'warning', ids: ['四川'] },
    { text: '塘报：四川戍兵既厚，贼避我兵锋', tells: 'calmer', ids: ['四川'] },
    { text: '浙江粥厂开了。水灾未退（较轻），来季仍须留意。', ids: ['浙江'] },
    { text: '工部督缮堤堰，南直隶水患得解。', tells: 'relieved' },
    { text: '河决未塞，浊流横溢', kind: 'lasting', tells: 'struck', ids: ['河南', '南直隶'] },
    { text: '边关小警：建州游骑屡出塞下', tells: 'skirmish', kind: 'lasting' },
    { text: '清兵大入，会战在即', tells: 'battle', kind: 'warning' },
    { text: '太仓有银，漕仓无米', tells: 'noRice', kind: 'shortfall' },
    { text: '才具渐进', kind: 'terms', ids: ['liBiao'] },
    { text: '满桂、李标、袁崇焕 等 5 员 勋高不赏', kind: 'warning', ids: ['man', 'liBiao', 'yuan'] },
    { text: '铨补 2 员——满桂补河南知府、李标补陕西道台。', kind: 'terms' },
    { text: '武阅：满桂晋卫所指挥使、李标晋卫所指挥使——行伍积功。', ids: ['man', 'liBiao'] },
    { text: '浙党诸臣怨望日深，李标已有去志。', tells: 'mood', kind: 'warning', ids: ['liBiao'] },
    { text: '发仓赈抚：李标（福建，活流民 2 万）、满桂（广西，活流民 1 万）。', ids: ['liBiao', '福建', 'man', '广西'] },
    { text: '李标 勋高赏薄。', tells: 'mood', kind: 'warning', ids: ['liBiao'] },
    { text: '御史劾李标怨望讪上', tells: 'mood', kind: 'warning', ids: ['liBiao'] },
    { text: '劳疾告警：郑芝龙、满桂已至危殆', kind: 'lasting', ids: ['zheng', 'man'] },
    { text: '兵部言：勋高当封者 2 员——满桂（勋64）、李标（勋68）。', kind: 'lasting', ids: ['man', 'liBiao'] },
    { text: '吏部汇选：李标、满桂 等 2 员引见入朝', kind: 'terms' },
    { text: '山东疫起', tells: 'plague', kind: 'warning', ids: ['山东'] },
    { text: '满桂今身在行间，恐有不测', tells: 'governs', kind: 'warning', ids: ['man'] },
    { text: '满桂内召候升', tells: 'called', ids: ['man'] },
    { text: '郑芝龙放洋而去', tells: 'gone', kind: 'warning', ids: ['福建', 'zheng'] },
    { text: '讣闻：李标', tells: 'gone', ids: ['liBiao'] },
    { text: '李标遗疏', ids: ['liBiao'] },
    { text: '命在任肄业', kind: 'terms', ids: ['yuan'] },
    { text: '袁崇焕弃城逃归', tells: 'gone', kind: 'warning', ids: ['yuan'] },
    { text: '孙承宗考成记过在身', kind: 'terms', ids: ['sun'] },
    { text: '归德府知府 <b>孙承宗</b>（清介）城破，没有走', tells: 'gone', kind: 'warning', ids: ['sun'] },
  ]
  withdrawWarnings({ ...newReport(), lines }, reign().officials.find(({ id }) => id === 'liBiao')!)
  expect(withoutOvertaken(lines).map(({ text }) => text)).toEqual([
    '战历积功：五军营、福建水师 等',
    '福建海课照旧入太仓',
    '北骑又入福建——太仓-9万。',
    '浙江户口流散',
    '浙江（袁崇焕）大蠹在任',
    '云南（孙传庭）大蠹在任',
    '云南（孙传庭）、贵州（杨嗣昌）、江西（洪承畴）等 4 处大蠹在任',
    '北骑据太原府等 4 处，迄今不退',
    '福州府没了。',
    '北骑据太原府等 4 处，迄今不退',
    '福建州县陷了数城！',
    '福建省城陷落',
    '陕西贼势复炽',
    '马守应在路口招人，寇势复炽',
    '陕西老营分出贼股，窜入【山西】',
    '流寇窜扰【四川】',
    '浙江粥厂开了。疫疠未退（严重），来季仍须留意。',
    '河决未塞，浊流横溢',
    '清兵大入，会战在即',
    '满桂 等 3 员 勋高不赏',
    '铨补 1 员——满桂补河南知府。',
    '武阅：满桂晋卫所指挥使——行伍积功。',
    '发仓赈抚：满桂（广西，活流民 1 万）。',
    '劳疾告警：满桂已至危殆',
    '兵部言：勋高当封者 1 员——满桂（勋64）。',
    '吏部汇选：满桂引见入朝',
    '山东疫起',
    '满桂内召候升',
    '郑芝龙放洋而去',
    '讣闻：李标',
    '李标遗疏',
    '袁崇焕弃城逃归',
    '归德府知府 <b>孙承宗</b>（清介）城破，没有走',
  ])
})

test('the enemy before the gates, the siege that comes and an alarm stand before bands and an emptying treasury', async () => {
  const { urgentMatters } = await import('../www/court/season/report/urgent')
  await rule({ treasury: 60 }, { huizhan: { prov: '京师(北直隶)', men: 4 }, _invasion: { spots: [{ prov: '山西', qLeft: 0, foe: 'qing' }] } })
  const { 陕西: band } = reign().forces.rebels
  reign().forces.rebels = { 福建: { ...band!, men: 4 } }
  expect(urgentMatters(16271 as never, 80).map(({ about }) => about)).toEqual(['京师(北直隶)', '山西', '太仓'])
})
