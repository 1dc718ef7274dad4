// How a finger gets from the title to each screen. Add a road with every new screen.
import { longReign } from './long-reign.mjs'

/** @typedef {import('playwright-core').Page} Page */

/** Presses the first button that shows these words; blanks between letters don't count.
 * @param {Page} page @param {string} words */
export async function press(page, words) {
  const spaced = [...words.replace(/\s/g, '')].map((c) => c.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')).join('\\s*')
  await page
    .getByRole('button', { name: new RegExp(spaced) })
    .first()
    .click()
}
/** @param {Page} page */
async function agree(page) {
  await press(page, '已阅读并同意')
}
/** @param {Page} page */
async function toLevels(page) {
  await agree(page)
  await press(page, '新的轮回')
  await press(page, '继续')
  await press(page, '继续')
  await press(page, '择鼎')
}
/** @param {Page} page */
async function toCase(page) {
  await toLevels(page)
  await press(page, '中兴之主')
  await press(page, '领受天命')
}
/** @param {Page} page */
async function toDesk(page) {
  await toCase(page)
  await press(page, '雷霆手段')
  await press(page, '朕记下了')
  await press(page, '登基亲政')
  await press(page, '三臣俱可用')
  await press(page, '朕知道了')
}

/** Holds the quarter's court as the cabinet drafts it. @param {Page} page */
export async function holdCourt(page) {
  await press(page, '常朝未议')
  const lesson = page.getByRole('button', { name: '朕知道了' })
  if (await lesson.isVisible()) await lesson.click()
  while (await page.getByRole('button', { name: /照准拟票/ }).isVisible()) await press(page, '照准拟票')
  const seal = page.getByRole('button', { name: '朕记下了' })
  if (await seal.isVisible()) await seal.click()
}

/** Goes on with a reign that has come far. @param {Page} page @param {object} changes */
async function goOnWith(page, changes) {
  await agree(page)
  const reign = { ...longReign(50_000), ...changes }
  await page.evaluate((stored) => localStorage.setItem('mzcz_save', stored), JSON.stringify(reign))
  await page.reload()
  await press(page, '继续')
}

/** A reign with three sons, one of them in his seat. @param {Page} page */
async function toFamily(page) {
  const princes = [
    { id: 'a', name: '朱慈烺', hist: true, born: 1623, persona: '仁厚', prestige: 61, married: '文官陈氏女', sons: 1 },
    { id: 'b', name: '朱慈炯', hist: true, born: 1627, persona: '英武', martial: 66 },
    { id: 'c', name: '朱慈焕', born: 1625, fiefed: '武昌府', fiefTitle: '湘', guards: 0.5 },
  ]
  await goOnWith(page, { princes, energy: 60 })
  await press(page, '朕知道了') // the gift that every device gets once
}
/** What concerns many officials at once; on a phone it lies behind the filters. @param {Page} page @param {string} words */
async function errand(page, words) {
  await ROADS.roster?.(page)
  const filters = page.getByRole('button', { name: /▾/ })
  if (await filters.isVisible()) await filters.click()
  await press(page, words)
}

/** What a drawer of the desk holds. @param {string} drawer @param {string} name */
const entry = (drawer, name) => async (/** @type {Page} */ page) => {
  await toDesk(page)
  await press(page, drawer)
  await page.locator('.drawer').getByRole('button', { name, exact: true }).click()
}
/** The first of the roster's officials. @param {Page} page */
async function toDossier(page) {
  await ROADS.roster?.(page)
  await page.locator('button.person').first().click()
}

/** @type {Record<string, (page: Page) => Promise<void>>} */
export const ROADS = {
  notice: async () => {},
  title: agree,
  story: async (page) => {
    await agree(page)
    await press(page, '新的轮回')
  },
  levels: toLevels,
  lots: async (page) => {
    await toLevels(page)
    await press(page, '中兴之主')
  },
  case: toCase,
  main: toDesk,
  court: async (page) => {
    await toDesk(page)
    await press(page, '常朝未议')
    await press(page, '朕知道了')
  },
  brush: async (page) => {
    await toDesk(page)
    await press(page, '常朝未议')
    await press(page, '朕知道了')
    await press(page, '另行批红')
  },
  changchao: async (page) => {
    await toDesk(page)
    await press(page, '朝政')
    await page.locator('.drawer').getByRole('button', { name: '常朝' }).click()
    await press(page, '奏事')
    await page.locator('.ring').first().click()
    while (!(await page.locator('.court .answer').count())) await press(page, '点屏续听')
  },
  hosts: async (page) => {
    await ROADS.changchao?.(page)
    while (!(await page.locator('.hosts').count())) {
      const answer = page.locator('.court .answer').first()
      if (await answer.count()) await answer.click({ delay: 600 })
      else await press(page, '点屏续听')
    }
  },
  'changchao-simple': async (page) => {
    await page.evaluate(() => localStorage.setItem('mzcz_prefs', '{"ccMode":"simple"}'))
    await toDesk(page)
    await press(page, '朝政')
    await page.getByRole('button', { name: '常朝', exact: true }).click()
  },
  'changchao-card': async (page) => {
    await ROADS['changchao-simple']?.(page)
    await page.locator('.ring').first().click()
  },
  'changchao-drafts': async (page) => {
    await ROADS['changchao-simple']?.(page)
    await press(page, '内阁票拟')
  },
  receipt: async (page) => {
    await ROADS.court?.(page)
    await press(page, '照准拟票')
  },
  crisis: async (page) => {
    await goOnWith(page, { year: 1628, quarter: 4, flags: { _onboarded: 1, jisi: 'run' }, asked: [{ op: 'runJisi', args: ['alarm'] }] })
    await page.locator('.dread .answer').first().click()
    await page.keyboard.press('Escape') // the refusal must not lie over the answers
  },
  evaluation: async (page) => {
    await goOnWith(page, { year: 1633, quarter: 1, flags: { _onboarded: 1 }, flow: { phase: 'story' } })
    await press(page, '朕知道了')
  },
  examination: async (page) => {
    const flags = { _onboarded: 1 }
    await goOnWith(page, { year: 1634, quarter: 1, treasury: 300, energy: 80, flags, flow: { phase: 'story' } })
    await press(page, '朕知道了')
    await press(page, '临轩亲策')
    await press(page, '如例取士')
    await press(page, '刘理顺')
  },
  'examination-list': async (page) => {
    await ROADS.examination?.(page)
    await press(page, '龚鼎孳')
    await press(page, '陈组绶')
  },
  season: async (page) => {
    await toDesk(page)
    await holdCourt(page)
    await press(page, '季末结算')
  },
  sign: async (page) => {
    await ROADS.season?.(page)
    await press(page, '求灵签')
    await press(page, '领赏')
  },
  next: async (page) => {
    await toDesk(page)
    await holdCourt(page)
    await press(page, '季末结算')
    await press(page, '知道了')
  },
  roster: async (page) => {
    await toDesk(page)
    await press(page, '朝政')
    await press(page, '官员')
  },
  chart: async (page) => {
    await toDesk(page)
    await press(page, '朝政')
    await press(page, '朝班图')
  },
  vacancies: (page) => errand(page, '阙员速补'),
  transfers: (page) => errand(page, '官员调度'),
  'in-office': async (page) => {
    await errand(page, '黜陟任免')
    await page.locator('.in-office .person').first().click()
  },
  ministry: async (page) => {
    await toDesk(page)
    await press(page, '朝政')
    await page.locator('.drawer').getByRole('button', { name: '铨选' }).click()
  },
  'ministry-ledger': async (page) => {
    await ROADS.ministry?.(page)
    await press(page, '颁旨吏部')
  },
  screening: (page) => errand(page, '甄别休致'),
  boards: async (page) => {
    await toDesk(page)
    await press(page, '部务')
  },
  wujun: async (page) => {
    await toDesk(page)
    await press(page, '军务')
    await page.locator('.drawer').getByRole('button', { name: '五军府' }).click()
    await page.getByRole('button', { name: /张维贤/ }).click()
  },
  nobles: async (page) => {
    await ROADS.wujun?.(page)
    await press(page, '返回兵马')
    await page.locator('#noble-ying summary').click()
  },
  armies: async (page) => {
    await toDesk(page)
    await press(page, '军务')
    await page.locator('.drawer').getByRole('button', { name: '兵马' }).click()
  },
  'armies-open': async (page) => {
    await ROADS.armies?.(page)
    await page.locator('#army-jingying summary').click()
  },
  muster: async (page) => {
    await ROADS['armies-open']?.(page)
    await press(page, '点验清饷')
  },
  'army-arms': async (page) => {
    await ROADS['armies-open']?.(page)
    await press(page, '调械')
  },
  'army-merging': async (page) => {
    await ROADS['armies-open']?.(page)
    await press(page, '并营')
  },
  disbanding: async (page) => {
    await ROADS.armies?.(page)
    const all = page.getByRole('button', { name: /通饬诸军/ })
    if (await all.isVisible()) await all.click()
    await press(page, '裁军遣散')
  },
  'army-corps': async (page) => {
    await ROADS.armies?.(page)
    const all = page.getByRole('button', { name: /通饬诸军/ })
    if (await all.isVisible()) await all.click()
    await press(page, '新立一军')
  },
  'military-system': async (page) => {
    await ROADS.armies?.(page)
    const all = page.getByRole('button', { name: /通饬诸军/ })
    if (await all.isVisible()) await all.click()
    await press(page, '兵制政略')
  },
  'recruit-places': async (page) => {
    await ROADS.armies?.(page)
    const all = page.getByRole('button', { name: /通饬诸军/ })
    if (await all.isVisible()) await all.click()
    await press(page, '行省征兵')
  },
  recruit: async (page) => {
    await ROADS['recruit-places']?.(page)
    await press(page, '陕西')
    await press(page, '边骑')
  },
  treasury: async (page) => {
    await toDesk(page)
    await page.getByTitle(/国库太仓/).click()
  },
  dossier: toDossier,
  audience: async (page) => {
    await toDossier(page)
    await press(page, '召对奏事')
  },
  seizure: async (page) => {
    await ROADS.roster?.(page)
    await page.locator('#window input.field').fill('周延儒')
    await page.locator('button.person').first().click()
    await press(page, '抄家问罪')
  },
  cabinet: (page) => errand(page, '内阁票拟'),
  parties: async (page) => {
    await goOnWith(page, { year: 1630, quarter: 1, courtDone: true, flags: { _onboarded: 1 } })
    await press(page, '朕知道了')
    await press(page, '朝政')
    await press(page, '官员')
    const filters = page.getByRole('button', { name: /▾/ })
    if (await filters.isVisible()) await filters.click()
    await press(page, '党争局')
  },
  folder: entry('朝政', '奏折'),
  leaf: async (page) => {
    await ROADS.folder?.(page)
    await page.locator('.cover').first().click()
  },
  trust: entry('朝政', '君臣'),
  viceroys: entry('朝政', '督抚'),
  censorate: entry('朝政', '都察院'),
  reforms: entry('朝政', '新政'),
  works: entry('朝政', '大工程'),
  outing: entry('起居', '微服'),
  city: async (page) => {
    await ROADS.outing?.(page)
    await press(page, '逛名城')
  },
  street: async (page) => {
    await ROADS.city?.(page)
    await press(page, '正阳门外')
  },
  curios: async (page) => {
    await ROADS.city?.(page)
    await press(page, '奇货铺')
  },
  'city-codex': async (page) => {
    await agree(page)
    await press(page, '风物图鉴')
  },
  depot: async (page) => {
    await goOnWith(page, { year: 1630, quarter: 1, courtDone: true, flags: { _onboarded: 1 } }) // not before the fourth quarter
    await press(page, '朕知道了')
    await press(page, '厂卫')
    await page.locator('.drawer').getByRole('button', { name: '厂卫' }).click()
  },
  'depot-agents': async (page) => {
    await ROADS.depot?.(page)
    await page.getByRole('tab', { name: '缇骑驻府' }).click()
  },
  'inner-court': entry('厂卫', '内廷'),
  counties: entry('疆土', '郡县'),
  prefectures: entry('疆土', '州府'),
  trade: entry('疆土', '市舶'),
  temple: entry('疆土', '太庙'),
  physicians: entry('起居', '太医院'),
  lecture: entry('起居', '经筵'),
  war: entry('军务', '军务'),
  'war-debate': async (page) => {
    await ROADS.war?.(page)
    await press(page, '漠南之役')
    await press(page, '誓师出征')
  },
  frontier: entry('军务', '九边'),
  neighbours: entry('厂卫', '异国档'),
  delegation: entry('朝政', '委政'),
  canal: entry('朝政', '漕运'),
  history: entry('朝政', '史馆'),
  battle: async (page) => {
    await page.goto(new URL('zhanzhen.html', page.url()).href)
    await press(page, '广宁之战')
    await press(page, '祖大寿')
    await press(page, '锋矢阵')
    await press(page, '鸣鼓开战')
  },
  arsenal: async (page) => {
    await ROADS.armies?.(page)
    const all = page.getByRole('button', { name: /通饬诸军/ })
    if (await all.isVisible()) await all.click()
    await press(page, '军械局')
  },
  building: async (page) => {
    await ROADS.province?.(page)
    await press(page, '建设')
  },
  province: async (page) => {
    await toDesk(page)
    await page.getByTitle(/^陕西 驻军/).click()
  },
  decrees: async (page) => {
    await ROADS.province?.(page)
    await page.locator('.deeds [data-on*="饬"]').click()
  },
  'decrees-price': async (page) => {
    await ROADS.decrees?.(page)
    await press(page, '诸项总办')
  },
  welfare: async (page) => {
    await ROADS.decrees?.(page)
    await press(page, '天下地方民政')
  },
  inspectors: async (page) => {
    await ROADS.decrees?.(page)
    await press(page, '巡按与地方执行')
  },
  relief: async (page) => {
    await ROADS.province?.(page)
    await press(page, '赈灾')
  },
  succour: async (page) => {
    await toDesk(page)
    await press(page, '救济')
  },
  drawer: async (page) => {
    await toDesk(page)
    await press(page, '朝政')
  },
  settings: async (page) => {
    await toDesk(page)
    await press(page, '设')
  },
  saves: async (page) => {
    await toDesk(page)
    await press(page, '存档')
  },
  finder: async (page) => {
    await toDesk(page)
    await press(page, '找')
  },
  harem: entry('宫闱', '后宫'),
  clan: entry('朝政', '宗藩'),
  maidens: async (page) => {
    await ROADS.harem?.(page)
    await press(page, '选秀纳妃')
  },
  heirs: async (page) => {
    await toFamily(page)
    await press(page, '宫闱')
    await page.locator('.drawer').getByRole('button', { name: '东宫' }).click()
  },
  errands: async (page) => {
    await ROADS.heirs?.(page)
    await press(page, '命其办差')
  },
  era: async (page) => {
    await toFamily(page)
    await press(page, '起居')
    await press(page, '禅位')
    await press(page, '禅位而继')
  },
  lineage: async (page) => {
    await ROADS.era?.(page)
    await press(page, '改元「')
    await press(page, '朕继大统')
    await press(page, '起居')
    await page.locator('.drawer').getByRole('button', { name: '宗庙' }).click()
  },
  favour: async (page) => {
    await toDesk(page)
    await press(page, '宫闱')
    await press(page, '好感')
  },
  guide: async (page) => {
    await toDesk(page)
    await press(page, '起居')
    await press(page, '须知')
  },
  rest: async (page) => {
    await toDesk(page)
    await press(page, '起居')
    await press(page, '歇息')
  },
  legend: async (page) => {
    await toDesk(page)
    await page.getByTitle(/漕粮存积/).click()
  },
  leave: async (page) => {
    await toDesk(page)
    await press(page, '还宫')
  },
  shop: async (page) => {
    await agree(page)
    await press(page, '秘宝阁')
  },
  video: async (page) => {
    await ROADS.shop?.(page)
    await press(page, '随手启一件旧藏')
  },
  paste: async (page) => {
    await agree(page)
    await press(page, '读密文')
  },
  scroll: async (page) => {
    await agree(page)
    await press(page, '南明残局')
  },
  regimes: async (page) => {
    await ROADS.scroll?.(page)
    for (let leaf = 0; leaf < 5; leaf++) await press(page, '下一页')
    await press(page, '抉择')
  },
  southern: async (page) => {
    await ROADS.regimes?.(page)
    await press(page, '正位隆武')
    await press(page, '寻常局')
    await press(page, '朕知道了')
    await press(page, '挑起这副担子')
    await press(page, '朕知道了')
  },
  'southern-court': async (page) => {
    await ROADS.southern?.(page)
    await press(page, '常朝未议')
  },
  'southern-war': async (page) => {
    await ROADS.southern?.(page)
    await press(page, '军务')
    await press(page, '军机处')
  },
  'sea-lord': async (page) => {
    await ROADS.southern?.(page)
    await press(page, '朝政')
    await press(page, '郑氏')
  },
  turncoats: async (page) => {
    await ROADS.southern?.(page)
    await press(page, '朝政')
    await press(page, '贰臣榜')
  },
  garrisons: async (page) => {
    await ROADS.southern?.(page)
    await press(page, '军务')
    await press(page, '策反绿营')
  },
  'moving-court': async (page) => {
    await ROADS.southern?.(page)
    await press(page, '朝政')
    await press(page, '行在播迁')
  },
}
