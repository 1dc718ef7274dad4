import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import { answers, buttons, choose, heading, logged, newDevice, notice, ops, press, reign, tap, text } from './player'
import { rule } from './quarters'

// What happens unasked: news without repetition, calamities that stay until they are paid for, crises of the court.

beforeEach(async () => {
  await newDevice({ seed: 7 })
  press('已阅读并同意')
  await import('../www/court/season')
})

/** The report has been read, and the quarter looks for its event. */
async function afterReport(changes: Partial<GameState>, flags: GameState['flags'] = {}): Promise<void> {
  await rule({ ...changes, flow: { phase: 'event' } }, { _startNoteShown: 1, ...flags })
  const { goOn } = await import('../www/core/shell/questions')
  goOn()
}
async function report() {
  const { newReport } = await import('../www/core/report')
  return newReport()
}
test('a hundred quarters of news: every open row comes before one comes again', async () => {
  await rule({ year: 1630 })
  const told: string[] = []
  for (let i = 0; i < 100; i++) {
    const quarter = await report()
    Object.assign(reign(), { treasury: 100, shaanxi: 1 }) // an unpaid army and a hungry province have news of their own
    ops().drawSeasonEvent(quarter)
    ops().drawMinorNews(quarter)
    told.push(quarter.lines[0]!.text.replace(/（.*）$/, '')) // the sum differs
  }
  expect(new Set(told.slice(0, 34)).size).toBe(34)
  expect(new Set(told).size).toBe(35)
  expect(told.filter((news, i) => told.slice(i + 1, i + 16).includes(news))).toEqual([])
  expect(told.join()).not.toContain('行在')
})

test.each([
  ['is full, nor of a hungry 陕西 that has enough', {}, { treasury: 900, shaanxi: 0, army: 70 }],
  ['is empty, but 宣府 and 陕西 are the enemy’s', { nanming: true }, { treasury: 0, shaanxi: 3, army: 20 }],
])('nobody tells of unpaid soldiers while the treasury %s', async (_, court, realm) => {
  await rule({ year: 1630, ...court } as Partial<GameState>)
  for (const province of Object.values(reign().provinces)) delete province.disaster
  const told: string[] = []
  for (let i = 0; i < 100; i++) {
    const quarter = await report()
    Object.assign(reign(), realm)
    ops().drawSeasonEvent(quarter)
    told.push(quarter.lines[0]!.text)
  }
  expect(new Set(told).size).toBeGreaterThan(20)
  expect(told.filter((line) => /索饷|饷银|陕北/.test(line))).toEqual([])
})

test('news from Europe are told once, in their quarter, and bring their memorial back to court', async () => {
  const { offer } = await import('../www/core/ops')
  const { id, title } = ops().MEMORIALS[0]!
  offer({ TEXI_NEWS: [{ y: 1630, q: 4, t: '荷兰人新造大船', effect: { foreign: 2 }, spawn: id }] })
  await rule({ year: 1630, quarter: 4, authority: 50, foreign: 40, usedMem: [title, '别的'], memCool: { [title]: 16303 as never } })
  for (const told of [1, 0]) {
    const quarter = await report()
    ops().tellEuropeanNews(quarter)
    expect([quarter.lines.length, reign().foreign, reign().usedMem, reign().memCool]).toEqual([told, 42, ['别的'], {}])
  }
})

test('a goal is judged at the end of its quarter, and the next one posted', async () => {
  await rule({ treasury: 300, authority: 50, huangming: { id: 'hm_treasury300' } }, { hmUsed: ['hm_treasury300'] })
  const quarter = await report()
  ops().huangmingTick(quarter)
  expect([reign().authority, quarter.lines[0]!.text]).toEqual([53, '【皇命已应】太仓充溢——皇威+3。朝野称颂，圣德日隆。'])
  expect(reign().flags.hmUsed).toEqual(['hm_treasury300', reign().huangming!.id])
  await rule({ treasury: 0, baigong: 60, authority: 100, huangming: { id: 'hm_baigong60' } })
  const paid = await report()
  ops().huangmingTick(paid)
  expect([reign().treasury, paid.lines[0]!.text]).toEqual([8, expect.stringContaining('百工俱兴——国库+8（物阜税增）')])
})

test('a broken river costs grain until it is paid for, from the desk if need be', async () => {
  await afterReport({ year: 1631, treasury: 30, grain: 100, grandEvent: { id: 'huanghe', remain: 3 } as GameState['grandEvent'] })
  expect(heading()).toBe('黄河决口 · 为患方殷')
  choose(0)
  expect([notice(), reign().treasury, heading()]).toEqual(['国库不足四十万。', 30, '黄河决口 · 为患方殷'])
  choose(2)
  const told = await report()
  ops().settleGrandEvent(told)
  expect([reign().grain, told.lines[0]!.text]).toEqual([92, expect.stringContaining('漕粮-8万石')])
  reign().treasury = 100
  for (const left of [1, undefined]) {
    ops().openGrandEvent()
    choose(0)
    expect((reign().grandEvent as { remain?: number } | null)?.remain).toBe(left)
  }
  ops().openGrandEvent()
  expect([notice(), reign().treasury, logged]).toEqual(['天下暂无大役。', 20, []])
})

test('prayer against the plague comforts the people once a quarter', async () => {
  await afterReport({ year: 1631, people: 50, treasury: 0, neichu: 0, grandEvent: { id: 'dayi' } })
  choose(2)
  ops().openGrandEvent()
  choose(2)
  expect([reign().people, heading()]).toEqual([51, '大疫流行'])
})

test('an estranged court asks; what cannot be paid cannot be answered', async () => {
  for (const group of ['eunuch', 'wenguan', 'people', 'gentry', 'xungui'] as const) {
    for (let tries = 0; !heading() && tries < 30; tries++) await afterReport({ [group]: 7, treasury: 0, neichu: 0 }, { waiqiAt: 99999 })
    expect(text()).toContain('仅存7')
    const before = JSON.stringify(reign().flags)
    for (const [i, answer] of answers().entries()) if (/不足|见底/.test(answer.textContent ?? '')) choose(i)
    expect([JSON.stringify(reign().flags), !!heading()]).toEqual([before, true])
    choose(answers().length - 1)
    expect([heading(), logged]).toEqual(['', []])
  }
})

test('the consort clan: what its four troubles leave behind', async () => {
  const seen = new Set<string>()
  for (let tries = 0; seen.size < 4 && tries < 400; tries++) {
    await afterReport({ waiqi: 50, neichu: 20, treasury: 0 })
    const lady = reign().haremLadies.find(({ id }) => id === 'hz_shen')!
    if (!heading()) {
      lady.favor = 3
      reign().flow = { phase: 'event' }
      const { goOn } = await import('../www/core/shell/questions')
      goOn()
    }
    if (!heading() || seen.has(heading())) continue
    seen.add(heading())
    const before = reign().officials.length
    const title = heading()
    choose(0)
    if (title === '周府求官') {
      expect(reign().officials).toHaveLength(before + 1)
      expect([reign().waiqi, reign().officials[before]!.name[0]]).toEqual([58, '周'])
    }
    if (title === '外戚怙势事发') expect([reign().waiqi, reign().treasury]).toEqual([38, 25])
    if (title === '巫蛊之告') expect([5, 9]).toContain(lady.favor)
  }
  expect([[...seen].sort(), logged]).toEqual([['两宫互讦', '周府求官', '外戚怙势事发', '巫蛊之告'], []])
})

test('a consort has one father, and he asks for one post', async () => {
  await rule({})
  const { enrol, ladyOf, petitionerOf } = await import('../www/court/season/events/consort-clan/people')
  const asking = () => Array.from({ length: 40 }, () => petitionerOf(ladyOf('hz_zhou')!))
  const fathers = () => [...new Set(asking().flatMap(([name, relation]) => (relation === '父' ? name : [])))]
  const before = fathers()
  enrol({ name: '周奎', pos: '锦衣卫千户' } as never)
  expect([before, fathers()]).toEqual([['周奎'], []])
})

test('the consorts’ kin gain ground while the harem stands high, and lose it otherwise', async () => {
  const { driftConsortClan } = await import('../www/court/season/own/realm')
  const after = async (harem: number): Promise<number> => {
    await rule({ waiqi: 14, harem })
    driftConsortClan()
    return reign().waiqi
  }
  expect([await after(71), await after(70)]).toEqual([15, 13])
})

test('envoys come in a fixed turn, with more than a winter between them', async () => {
  const states: string[] = []
  for (let tries = 0; tries < 200; tries++) {
    const quarter = 1 + (tries % 2)
    await afterReport({ year: 1631, quarter }, { waicha1631: 1, waiqiAt: 99999, czAt: 99999 as never, tributeN: 7 + states.length, tributeAt: 16304 })
    if (!heading().includes('入贡')) continue
    if (states.length < 2) states.push(heading())
    expect(quarter).toBe(2)
  }
  expect(states).toEqual(['满剌加遣使入贡', '琉球遣使入贡'])
  const ours = { 苏禄: { status: 'annexed' } } as unknown as GameState['dominions']
  for (const [dominions, next] of [
    [{}, '苏禄'],
    [ours, '占城'],
  ] as const) {
    let passedOver = ''
    for (let tries = 0; tries < 200 && !passedOver; tries++) {
      await afterReport(
        { year: 1631, quarter: 2, dominions },
        { waicha1631: 1, waiqiAt: 99999, czAt: 99999 as never, tributeN: 3, _siyiHist_1637_朝鲜: 1 },
      )
      if (heading().includes('入贡')) passedOver = heading()
    }
    expect(passedOver).toBe(`${next}遣使入贡`)
  }
})

test('storms of the court: all come before one comes again, and some never do', async () => {
  const { offer } = await import('../www/core/ops')
  const storm = (id: string, more = {}) => ({ id, title: id, text: '', choices: [{ t: '抄没', storm: 'seize' }], ...more })
  const broken = () => {
    throw new Error('no such gate')
  }
  offer({ COURT_STORMS: [storm('甲'), storm('乙', { once: 1 }), storm('丙', { if: broken })] })
  await rule({ neichu: 0 }, { waiqiAt: 99999 })
  const come: string[] = []
  for (let tries = 0; come.length < 4 && tries < 100; tries++) {
    reign().flags.stormAt = 0
    if (!ops().tryCourtStorm()) continue
    come.push(heading())
    const { neichu } = reign()
    choose(0)
    expect(reign().neichu - neichu).toBeGreaterThanOrEqual(8)
  }
  expect([come.slice(0, 2).sort(), come.slice(2), logged]).toEqual([['乙', '甲'], ['甲', '甲'], []])
})

test('of three volunteers one may join, and a restart shows the same three', async () => {
  const { offer } = await import('../www/core/ops')
  const names = ['赵铁', '钱石', '孙木']
  offer({
    TIANXIA_EVENTS: [], // they would come first
    _fxDrawCandidates: () => names.map((name) => ({ name, ab: 60, tr: '曾在边墙外独自守过一冬' })),
    _fxRecruit: ({ name }: { name: string }) => void reign().officials.push({ ...reign().officials[0]!, id: name, name }),
  })
  for (let tries = 0; !heading() && tries < 100; tries++) await afterReport({ year: 1628 }, { waiqiAt: 99999 })
  expect(text()).not.toContain('钱石')
  const { installState } = await import('../www/core/state')
  const { goOn } = await import('../www/core/shell/questions')
  installState(JSON.parse(JSON.stringify(reign())))
  goOn()
  tap(buttons().filter((button) => button.textContent?.includes('纳此人'))[1]!)
  expect([text().includes('钱石'), text().includes('孙木')]).toEqual([true, false])
  press('纳此人')
  expect(notice()).toBe('只纳一人——贪多则朝廷疑之。')
  press('足矣，遣散余人')
  expect([heading(), reign().officials.filter(({ name }) => names.includes(name)).length, logged]).toEqual(['', 1, []])
})
