import { beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { OutingState } from '../www/outing/memory'
import { answers, choose, dismiss, heading, lettersOf, logged, newDevice, notice, openApp, ops, press, reign, seeVideo, text } from './player'
import { rule, turnQuarter } from './quarters'
import { someone } from './someone'

// The capital in disguise.

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
})
/** A reign whose streets know him as given. */
async function begin(mifu: Partial<OutingState> = {}, changes: Partial<GameState> = {}): Promise<void> {
  await rule({ year: 1630, quarter: 2, energy: 60, neichu: 60, people: 50, army: 50, intel: 50, authority: 50, foreign: 50, ...changes })
  Object.assign(reign().mifu, mifu)
}
const outing = () => import('../www/outing/play')
const hints = (): string[] => answers().map((answer) => answer.querySelector('small')?.textContent ?? '')
const found = (): string => lettersOf(document.querySelector('#window .found'))
const leave = (): void => {
  while (!/微服 · 京师/.test(heading()) && heading()) choose(0)
}
async function meet(id: string, zone = 'zhengyang', hour: 'day' | 'night' = 'day'): Promise<void> {
  const { begin, setOut } = await outing()
  const { eventOf } = await import('../www/outing/events')
  setOut('')
  begin(eventOf(id)!, zone as 'zhengyang', hour)
}

test('five walks a quarter lead out of 起居, each costs some strength, and a tour is one of them', async () => {
  await begin()
  press('起居')
  press('微服')
  expect(text()).toMatch(/朱老五.*本季剩余 5 \/ 5 次/)
  press('逛名城')
  expect(text()).toMatch(/生人.*繁华 62 · 民气 58 · 相识度 0 · 本季剩余 5 次/)
  for (let trip = 0; trip < 4; trip++) {
    press('顺天府前')
    leave()
  }
  expect(reign().energy).toBeGreaterThan(45)
  expect(text()).toContain('本季剩余 1 次')
  ops().doWeifu('辽东镇')
  reign().treasury = 0
  ops().doWeifu('浙江')
  expect(reign().mifu.used).toBe(4) // a refused tour costs none
  reign().treasury = 50
  ops().doWeifu('浙江')
  ops().doWeifu('江西')
  expect(notice()).toContain('本季微服五次已尽')
  expect(reign().mifu.used).toBe(5)
  ops().mifuCity()
  expect(text()).toContain('五趟逛完了')
  await turnQuarter()
  ops().mifuHome()
  expect(text()).toContain('本季剩余 5 / 5 次')
})

describe('every event', () => {
  /** the figures that a text names */
  function figures(words: string): Map<string, number> {
    const sums = new Map<string, number>()
    for (const [, label, amount] of words.matchAll(/([\u4e00-\u9fa5]{2,3})([+-][\d.]+)/g)) sums.set(label!, (sums.get(label!) ?? 0) + Number(amount))
    return sums
  }
  test('opens only pages that the codex has', async () => {
    const { everyEvent } = await import('../www/outing/events')
    const { pageOf } = await import('../www/outing/codex/pages')
    const pages = [...JSON.stringify(everyEvent()).matchAll(/"page":\[(.+?)\]/g)].flatMap(([, ids]) => ids!.replace(/"/g, '').split(','))
    expect(pages.length).toBeGreaterThan(20)
    expect(pages.filter((id) => !pageOf(id))).toEqual([])
  })
  test('gives by each answer what its hint has promised', async () => {
    const { everyEvent, isWritten } = await import('../www/outing/events')
    const { seedWith } = await import('../www/core/random')
    const { copyOf, installState } = await import('../www/core/state')
    await begin({ know: 40, renyi: 30, yanluo: 30, npc: { laojun: { name: '老军', met: 16301 as never } }, wanted: 'w_hg' })
    reign().mifu.tasks = [{ npc: 'laojun', kind: 'solve', zone: 'zhengyang', dueQ: 99999, done: 0 }]
    const morning = copyOf(reign())
    const wrong: string[] = []
    for (const event of everyEvent().filter(isWritten)) {
      const paths: number[][] = [[]]
      for (let path = paths.shift(); path; path = paths.shift()) {
        installState(copyOf(morning))
        seedWith(7) // the same verses in the same order, whichever answer is tried
        await meet(event.id)
        let promised = ''
        for (const answer of path) {
          promised += ` ${hints()[answer]}`
          choose(answer)
        }
        if (heading() !== '微服余波') paths.push(...answers().map((_, i) => [...path!, i]))
        else {
          const came = figures(found())
          for (const [label, amount] of figures(promised))
            if (Math.abs((came.get(label) ?? 0) - amount) > 0.05) wrong.push(`${event.id} ${path}: ${promised} ≠ ${found()}`)
        }
      }
    }
    expect(wrong).toEqual([])
    expect(logged).toEqual([])
  })
})

test('a killed app comes back to the scene, and nothing is paid twice', async () => {
  await begin()
  await meet('mj07')
  dismiss()
  expect([heading(), notice()]).toEqual(['正阳门外', expect.stringContaining('人家还等着回话')])
  press('「二两')
  press('叫开药局的门')
  ops().save(true)
  const before = text()
  await openApp()
  press('继位 · 继续')
  expect([text(), reign().neichu, reign().mifu.qi]).toEqual([before, 59, 58])
  choose(0)
  expect(found()).toMatch(/内帑-2万.*民气\+3/)
  expect(reign()).toMatchObject({ neichu: 58, mifu: { qi: 61, renyi: 2, know: 2, trip: ['正阳门外·问大夫：京里会这…'] } })
  leave()
  press('顺天府前') // he goes on from the street, not from the palace
  expect(reign().mifu.walk.said).not.toMatch(/(玄武|西华|东华)门/)
})

/** Walks until something happens that has these words; every trip is a new one. */
async function walkUntil(zone: string, words: RegExp, most = 400): Promise<void> {
  for (let trip = 0; trip < most; trip++) {
    Object.assign(reign(), { energy: 60 })
    reign().mifu.used = 0
    ops().mifuGo(zone as 'liuli')
    if (words.test(text())) return
    leave()
  }
  throw new Error(`never met ${words}`)
}
const date = (year: number, quarter: number): unknown => Object.assign(reign(), { year, quarter })

test('his only friend asks for nothing twice within two years', async () => {
  await begin({ know: 60, npc: { mainv: { name: '卖女的老汉', met: 16301 as never } } })
  const { askedFor, rollErrands } = await import('../www/outing/errands')
  const asked = new Map<string, number>()
  for (let quarter = 0; quarter < 60; quarter++) {
    date(1630 + Math.floor(quarter / 4), (quarter % 4) + 1)
    rollErrands()
    for (const errand of reign().mifu.tasks) {
      const request = askedFor(errand)
      expect(quarter - (asked.get(request) ?? -9), request).toBeGreaterThan(8)
      asked.set(request, quarter)
      errand.done = 1
    }
  }
  expect(asked.size).toBeGreaterThan(4)
})

test('what he has done comes back when its time is there, before anything else and wherever he goes', async () => {
  const { comeBack } = await import('../www/outing/memory')
  await begin()
  comeBack('haibu:free_w_hg', 6)
  comeBack('xiaodezi:gone', 1) // nobody has written it: it lapses
  date(1631, 3)
  ops().mifuGo('liuli')
  expect(text()).not.toContain('何刚')
  leave()
  date(1631, 4)
  ops()._mfNightOn()
  choose(0)
  ops().mifuGo('badahu')
  expect([heading(), text()]).toEqual(['八大胡同·夜', expect.stringMatching(/扑通跪下.*何刚/)])
  expect(reign().mifu.chains).not.toHaveProperty('haibu:free_w_hg')
  expect(reign().mifu.chains).not.toHaveProperty('xiaodezi:gone')
})

test('whatever an answer promises to bring back has a scene of its own', async () => {
  const { everyEvent, returnOf } = await import('../www/outing/events')
  const keys = [...JSON.stringify(everyEvent()).matchAll(/"back":\["(.+?)"/g)].map(([, key]) => key!)
  expect(keys.length).toBeGreaterThan(15)
  expect(keys.filter((key) => !returnOf(key))).toEqual([])
})

test('nobody thanks him for what he has not done, and nobody greets him as a friend on his first walks', async () => {
  const { eventOf } = await import('../www/outing/events')
  const comes = (id: string): boolean => eventOf(id)!.when!()
  await begin({ know: 40 })
  expect(['pk2_zy_23', 'pk2_sf_22', 'pk2_tq_25', 'pk2_ys_11'].filter(comes)).toEqual([])
  await meet('pk2_zy_01')
  choose(1) // he has only asked who set the fee
  leave()
  expect(comes('pk2_zy_23')).toBe(false)
  await meet('pk2_zy_01')
  choose(0)
  leave()
  expect(comes('pk2_zy_23')).toBe(true)
  await meet('pk2_sf_01', 'shuntian')
  choose(0)
  choose(0)
  leave()
  expect(comes('pk2_sf_22')).toBe(false) // a court takes its time
  date(1631, 1)
  expect(comes('pk2_sf_22')).toBe(true)
  for (let met = 0; met < 10; met++) reign().mifu.seen[`${met}`] = 1
  expect(comes('pk2_tq_25')).toBe(true)
})

test('nobody in the street laments what an edict has mended', async () => {
  const { eventOf } = await import('../www/outing/events')
  await begin({}, { year: 1640 })
  for (const [id, edict] of [
    ['qy_zongshi', 'zongshiMou'],
    ['qy_zongshi', 'zongshiKj'],
    ['qy_jesuit', 'xinliBan'],
    ['pk_jinshang', 'jinClosed'],
  ] as const) {
    const comes = (): boolean => eventOf(id)!.when!()
    const before = comes()
    Object.assign(reign().flags, { [edict]: 1 })
    expect([id, before, comes()]).toEqual([id, true, false])
    Object.assign(reign().flags, { [edict]: 0 })
  }
})

test('after 1643 the shops are shut, unless the city thrives', async () => {
  await begin({}, { year: 1650 })
  const capital = reign().provinces['京师(北直隶)']!
  const shut = (morale: number, unrest: number): boolean => {
    Object.assign(capital, { morale, unrest })
    ops().mifuCity()
    return text().includes('铺子关了三成')
  }
  expect([shut(40, 45), shut(85, 5)]).toEqual([true, false])
})

test('six nights in one street are six different scenes', async () => {
  await begin()
  const met: string[] = []
  for (let night = 0; night < 6; night++) {
    Object.assign(reign().mifu, { used: 0, chains: {}, npc: {}, tasks: [] })
    ops()._mfNightOn()
    ops().mifuGo('tianqiao')
    met.push(text().slice(-120))
    leave()
  }
  expect(new Set(met).size).toBe(6)
})

test('an empty purse buys nothing, and trying wins no name', async () => {
  await begin({}, { neichu: 1.9 })
  await meet('pk2_zy_28')
  choose(0)
  expect([notice(), reign().neichu, reign().mifu.renyi, heading()]).toEqual([expect.stringContaining('二万两'), 1.9, 0, '正阳门外'])
})

test('an outlaw whose face he remembers is met where he hides; let go, he kneels six quarters later', async () => {
  await begin({}, { quarter: 1 })
  await walkUntil('shuntian', /海捕文书/)
  press('上前细看')
  const name = /「(.+?)，/.exec(text())![1]!
  press('记下这张脸')
  leave()
  const { eventOf } = await import('../www/outing/events')
  expect(eventOf('haibu_post')!.when!()).toBe(false) // one at a time
  const hiding = (await import('../www/outing/wanted')).POSTERS.find(({ id, when }) => id !== 'haibu_post' && when!())!
  await meet(hiding.id, hiding.zone[0])
  expect(text()).toContain(name)
  press('不动声色')
  leave()
  expect(reign().mifu.wanted).toBeUndefined()
  date(1631, 3)
  await walkUntil('zhengyang', new RegExp(name), 9) // whom else he has met on the way may come back first
  press('扶他起来')
  expect(`${found()}${reign().mifu.goods.map((curio) => curio.name)}`).toMatch(/厂卫\+3|短刃/)
})

test('who meets him in the street does not find him at a table, and by night no market is open', async () => {
  const { comeBack } = await import('../www/outing/memory')
  await begin()
  const ways = (zone: 'jiuguan' | 'zhengyang', leaves: () => void): string =>
    Array.from({ length: 6 }, () => {
      reign().mifu.used = 0
      leaves()
      ops().mifuGo(zone)
      const { said } = reign().mifu.walk
      leave()
      return said
    }).join('')
  expect(ways('jiuguan', () => comeBack('dangpu:work', 0))).not.toMatch(/里头还有座|门帘|蚕豆壳|挤进去/)
  expect(ways('zhengyang', () => ops()._mfNightOn())).not.toMatch(/洗菜水|卖布的|独轮车/)
})

test('who was let go once and is seized later thanks nobody', async () => {
  const { comeBack } = await import('../www/outing/memory')
  await begin({ wanted: 'w_hg' })
  for (const outlaw of ['hg', 'js']) comeBack(`haibu:free_w_${outlaw}`, 6)
  await meet('haibu_enc_zhengyang')
  press('喝破他')
  expect(Object.keys(reign().mifu.chains)).toEqual(['haibu:free_w_js'])
})

describe('a rumour', () => {
  test('names the man who goes on the secret record, and waits while there is nobody to name', async () => {
    const { talkedOf } = await import('../www/outing/cases')
    await begin()
    reign().officials = [
      someone({ name: '阁老', pos: '内阁首辅', graft: 99 }),
      someone({ name: '贪将', post: '广东', postRole: '总兵', pos: '广东总兵', graft: 90 }), // who levies no tax and builds no dike
      someone({ id: 'thief', name: '贪抚', post: '广东', postRole: '巡抚', pos: '广东巡抚', graft: 60 }),
    ]
    expect(talkedOf()?.name).toBe('贪抚')
    const { raise } = await import('../www/core/shell/scene')
    raise('rumour', 'r_graft1', 'thief', 'chaguan')
    press('仔细听听')
    expect(found()).toContain('已密录 贪抚（广东巡抚）在册')
    expect(reign().flags.miFangIds).toEqual(['thief'])
    reign().officials = []
    expect(talkedOf()).toBeUndefined()
  })
})

test('a blade from the ghost market wins a general, unless it is false', async () => {
  await begin()
  const general = someone({ id: 'g', name: '某将', pos: '宣府总兵', postRole: '总兵', post: '京师(北直隶)', loyalty: 50 })
  reign().officials.push(general)
  const blade = { kind: '刀剑', name: '长刀', ghost: true } as const
  reign().mifu.goods = [
    { ...blade, real: true },
    { ...blade, real: false },
  ]
  for (const [loyalty, said] of [
    [59, '忠心+9'],
    [57, '忠心-2'],
  ] as const) {
    ops().openOfficial('g')
    press('御赐奇货')
    press('赐与')
    expect([general.loyalty, text()]).toEqual([loyalty, expect.stringContaining(said)])
    press('回其档册')
  }
  expect(reign().log.slice(-1)).toEqual(['赐【长刀】与某将'])
  expect(text()).not.toContain('御赐奇货') // the store is empty

  reign().neichu = 0.8
  await meet('ng_guishi', 'liuli', 'night')
  choose(0)
  reign().mifu._ghostItems = [2, 7, 0]
  ops().save(true)
  await openApp()
  press('继位 · 继续')
  press('要【一】')
  expect([notice(), reign().neichu]).toEqual([expect.stringContaining('鬼市不赊账'), 0.8])
  press('要【二】「利玛窦」')
  expect(reign()).toMatchObject({ neichu: 0.2, mifu: { goods: [{ kind: '西洋奇器', ghost: true }] } })
})

test('three right verses win a scroll; the first wrong one ends it', async () => {
  await begin()
  let round = 0
  const right = (): void => choose(reign().mifu.quiz!.orders[round++]!.indexOf(1))
  await meet('doushi', 'jiuguan')
  press('接招')
  right()
  right()
  expect(hints()).toEqual(['', '', '']) // nothing tells the right one
  right()
  expect(found()).toMatch(/相识度\+5.*文名\+15/)
  expect(reign().mifu.goods).toMatchObject([{ kind: '书画', name: expect.stringMatching(/^墨宝诗笺（.{5}…）$/), ghost: false }])
  leave()
  await meet('doushi', 'jiuguan')
  press('接招')
  choose(reign().mifu.quiz!.orders[0]!.indexOf(2))
  expect([heading(), reign().mifu.wen]).toEqual(['微服余波', 16])
})

test('who admits that he is the emperor walks no more this quarter, and the censors hear of it', async () => {
  await begin({ know: 75 })
  await meet('expose')
  press('「老人家好眼力')
  expect(found()).toMatch(/民心\+3.*皇威\+1.*本季微服即止/)
  press('回 宫') // nothing else is left to him
  ops().mifuCity()
  expect(text()).toContain('身份已露')
  expect(text()).not.toContain('再来一逛')
  const { newReport } = await import('../www/core/report')
  const heard: boolean[] = []
  for (let quarter = 0; quarter < 3; quarter++) {
    const report = newReport()
    ops().followExposure(report)
    heard.push(report.lines.some(({ text }) => text.includes('万乘之尊轻履市井')))
    await turnQuarter()
  }
  expect(heard).toEqual([false, true, false])
})

test('the codex outlives the reign, and a page earned elsewhere waits for the next visit', async () => {
  await begin()
  expect([ops()._mfCodexGet('cs_douzhi'), ops()._mfCodexGet('cs_douzhi'), ops()._mfCodexGet('gz_nothing')]).toEqual([true, false, false])
  expect(notice()).toContain('图鉴新启【豆汁】')
  ops().mifuHome()
  press('逛名城')
  expect(text()).toContain('【豆汁】')
  press('收入囊中')
  expect(heading()).toBe('微服 · 京师')
  ops().save(true)
  await openApp()
  expect(document.querySelector('.tally.new')).not.toBeNull()
  press('风物图鉴')
  expect(text()).toMatch(/（1 \/ 111）.*豆汁已历绿豆/)
  press('戏曲曲艺')
  expect(text()).toContain('微服街市间偶遇之')
  press('营造掌故') // no street leads there
  expect(text()).toMatch(/大工程修成其处/)
  expect(text()).not.toContain('微服街市间偶遇之')
  press('返回')
  expect(document.querySelector('.tally.new')).toBeNull()
})

test('of several things that come again, the one met longest ago comes', async () => {
  const { longestAgo } = await import('../www/outing/memory')
  await begin()
  const met = Array.from({ length: 9 }, () =>
    longestAgo(
      ['a', 'b', 'c'],
      (one) => one,
      (fresh) => fresh[fresh.length - 1]!,
    ),
  )
  expect(met.join('')).toBe('cbacbacba')
})

test('videos bring two more trips, strength, a story and a torn page, each once a quarter', async () => {
  await begin({ used: 5, q: 16302 as never, rumors: { r_talent: 1 } }) // that rumour has a page of its own
  const watch = (words: string): void => {
    press(words)
    seeVideo()
  }
  ops().mifuCity()
  watch('再来一逛')
  expect([reign().mifu.used, notice()]).toEqual([3, expect.stringContaining('再逛两趟')])
  watch('饮盏高末')
  expect([reign().energy, Object.keys(reign().mifu.codex)]).toEqual([80, ['cs_moyu']])
  ops().mifuCity()
  choose(0) // the page that came with the tea
  watch('听说书')
  expect([heading(), Object.keys(reign().mifu.codex)]).toEqual(['说书 · 加座', expect.objectContaining({ length: 2 })])
  press('受用')
  press('风物图鉴')
  watch('残页补遗')
  expect(text()).toContain('你命人自坊间收来一页残编')
  press('收入图鉴')
  press('合卷')
  expect(text()).not.toContain('广告')
})

test('a storyteller who has nothing left to tell asks for no video', async () => {
  const { PAGES } = await import('../www/outing/codex/pages')
  const { RUMOURS } = await import('../www/outing/streets/rumours')
  const all = (ids: { id: string }[]): Record<string, 1> => Object.fromEntries(ids.map(({ id }) => [id, 1]))
  await begin({ rumors: all([...RUMOURS]), codex: all([...PAGES].slice(1)) as never })
  const refused = (): string | false => AD_POINTS.mifuAdStory!.whyNot!()
  const { AD_POINTS } = await import('../www/core/videos/reward')
  const before = refused()
  reign().mifu.codex[PAGES[0]!.id] = 16301 as never
  expect([before, refused()]).toEqual([false, expect.stringContaining('歇了场子')])
})

test('a save that holds nonsense about the city is harmless', async () => {
  await begin()
  const { installState, S } = await import('../www/core/state')
  const { soundState } = await import('../www/core/saves/check')
  const nonsense = {
    ...{
      used: 'many',
      know: null,
      trip: [{}],
      pages: ['constructor', 'nothing'],
      chains: { 'mainv:saved': 7 },
      told: { x: 'y' },
      wanted: '__proto__',
    },
    ...{
      goods: [{ kind: 5 }, 'sword'],
      tasks: [
        { npc: 'x', kind: 'visit', zone: 'moon', dueQ: 99999 },
        { kind: 'toString', dueQ: 99999 },
      ],
    },
    ...{ npc: { x: 3 }, qihuo: { q: 16302, items: [{ row: 99 }, { row: 1.5 }] }, quiz: { rows: ['a'], orders: 3 }, walk: 4 },
  }
  const asked = [{ op: 'eventScene', args: ['street', 'doushi', 'r1', 'moon', 'noon'] }]
  installState(soundState({ ...JSON.parse(JSON.stringify(S)), mifu: nonsense, asked })!)
  ops().mifuHome()
  press('逛名城')
  press('奇货铺')
  ops().mifuGoods()
  ops().mifuCity()
  press('天桥')
  leave()
  expect([heading(), logged]).toEqual(['微服 · 京师', []])
})
