import { beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { Draft } from '../www/court/memorials/draft'
import type { MemorialRow } from '../www/court/memorials/row'
import {
  answers,
  buttons,
  choose,
  dismiss,
  heading,
  key,
  lettersOf,
  logged,
  newDevice,
  notice,
  openApp,
  ops,
  press,
  reign,
  tap,
  text,
  wait,
} from './player'
import { rule, turnQuarter } from './quarters'
import { someone } from './someone'

// The memorial court: read, decided, interrupted, and what comes back years later. The rows here are small ones.

const row = (id: string, more: Partial<MemorialRow> = {}): MemorialRow => ({
  id,
  from: '内阁',
  title: `${id}疏`,
  text: '伏候圣裁。',
  choices: [{ t: `准${id}`, effect: { treasury: 10 } }, { t: `驳${id}` }],
  ...more,
})
/** other rows for one of the court's tables */
const fill = (table: readonly MemorialRow[], rows: readonly MemorialRow[]) => (table as MemorialRow[]).splice(0, table.length, ...rows)

async function landModules(): Promise<void> {
  const { offer } = await import('../www/core/ops')
  offer({ dlgCourtMemoItem: () => null }) // nobody steps out of the ranks by chance
  const pool = await import('../www/court/memorials/pool')
  fill(
    pool.MEMORIALS,
    Array.from({ length: 40 }, (_, i) => row(`r${i}`)),
  )
}
/** a court with just these memorials */
async function hear(...queue: Parameters<typeof import('../www/court/memorials/session')['convene']>[0]): Promise<void> {
  const { convene } = await import('../www/court/memorials/session')
  const pool = await import('../www/court/memorials/pool')
  fill(pool.MEMORIALS, [...new Set([...(queue as MemorialRow[]), ...pool.MEMORIALS])])
  convene(queue)
  ops().openCourt()
}
/** closed without a word and opened again; only what was stored is still there */
async function killed(): Promise<void> {
  wait(3000)
  await openApp()
  await landModules()
  press('已阅读并同意')
  press('继位·继续')
}
/** Right click, and the phone's back key. */
const waveAway = (): boolean => document.body.dispatchEvent(new MouseEvent('contextmenu', { bubbles: true, cancelable: true }))
const answer = (words: string) => answers().find((button) => button.textContent!.includes(words))!
const counter = (): string => document.querySelector('.count')?.textContent?.replace(/\s/g, '') ?? ''

beforeEach(async () => {
  await newDevice()
  await landModules()
})

describe('the first court', () => {
  test('after 雷霆手段 it begins with the great issues, and the cabinet would go to the root', async () => {
    await rule({ wenguan: 62, eunuch: 40 })
    press('点此临朝')
    expect([heading().slice(0, 2), counter()]).toEqual(['吏部', '崇祯1年春季·第1/6疏'])
    expect(text()).toContain('票拟曰：「穷治到底，一体罢黜」')
    press('照准拟票')
    expect([reign().wenguan, reign().eunuch, reign().energy]).toEqual([75, 30, 92])
    expect(counter()).toContain('2/6')
  })

  test('who followed the eunuch chief loses his seat with the verdict, and the receipt names him', async () => {
    const party = () => reign().officials.filter(({ faction }) => faction === '阉余')
    const atCourt = (): string[] =>
      ops()
        ._ccOfficers()
        .flatMap((official) => (party().includes(official) ? [official.name] : []))
    await rule({ wenguan: 62, eunuch: 40 })
    expect(atCourt()).toContain('许显纯')
    press('点此临朝')
    press('另行批红')
    press('穷治到底')
    expect(text()).toContain('许显纯')
    expect([atCourt(), party().find(({ name }) => name === '许显纯')!.pos]).toEqual([[], '革职闲住'])
    press('览下一折')
    while (!heading().includes('拟罪疏')) press('留中不发')
    press('另行批红')
    press('依律严惩')
    expect(text()).toContain('名列逆案')
    expect(party().every(({ pos }) => pos.includes('逆案'))).toBe(true)
    reign().energy = 100
    ops().fillAll()
    expect([atCourt(), party().filter(({ post }) => post)]).toEqual([[], []])
  })

  test('the chief who loses the Eastern Depot gives back its seat, not only the title', async () => {
    await rule({ wei: 'pressed', year: 1628, firstCourt: false })
    const { EUNUCH_CHIEF } = await import('../www/court/memorials/rows/supplements/eunuch-chief')
    const wei = someone({ id: 'wei', name: '魏忠贤', faction: '宦官', pos: '提督东厂太监' })
    reign().officials.push(wei)
    reign().neiting = { dongchang: 'wei' }
    await hear(EUNUCH_CHIEF.find(({ id }) => id === 'qingyiWei')!)
    press('另行批红')
    press('夺其东厂')
    expect([reign().neiting, wei.pos]).toEqual([{}, '司礼监太监（东厂已夺）'])
  })

  test('a prince in exile fights the rebels around him, not those beyond the river', async () => {
    const prince = { id: 'p', name: '朱慈焕', born: 1620 }
    await rule({ nanming: true, year: 1646, firstCourt: false, clanPrinces: [prince] as never })
    Object.assign(reign().provinces.陕西!, { occupied: true })
    const band = (men: number) => ({ name: '流寇', men, supply: 50, support: 50 })
    reign().forces.rebels = { 陕西: band(24), 江西: band(3) }
    const { FURTHER_CLAN } = await import('../www/court/memorials/rows/supplements/clan')
    const offer = FURTHER_CLAN.find(({ id }) => id === 'v259_fanwang')!
    await hear(offer)
    press('另行批红')
    press('嘉其忠勤')
    expect(Object.values(reign().forces.rebels).map(({ men }) => men)).toEqual([24, 2.5])
    delete reign().forces.rebels.江西
    expect(offer.if!(reign())).toBe(false)
  })

  test('an old servant speaks first, once a quarter', async () => {
    await rule({}, { tutOff: undefined })
    press('点此临朝')
    expect(heading()).toBe('登基首季 · 帝业初基')
    press('朕知道了')
    expect(counter()).toContain('第1/6')
  })
})

describe('an interrupted court', () => {
  test('comes back with all that is undecided, none twice, its own pieces too', async () => {
    await rule({ firstCourt: false, year: 1629, quarter: 3 })
    press('点此临朝')
    const titles = reign().courtSnap!.items.map((item) => item.title)
    expect(reign().courtSnap!.items.some((item) => item.whole)).toBe(true)
    press('留中不发')
    press('照准拟票')
    await killed()
    expect(heading()).toBe('')
    press('点此临朝')
    const heard: string[] = []
    while (heading()) {
      heard.push(heading().split(' · ').slice(1).join(' · '))
      press('照准拟票')
    }
    expect(heard.map((title) => titles.find((t) => title.endsWith(t)))).toEqual(titles.slice(2))
    expect(reign().courtDone).toBe(true)
  })

  test('closed on the last receipt, it has been held', async () => {
    await rule()
    await hear(row('a'))
    press('另行批红')
    press('准a')
    expect(heading()).toBe('内阁 · a疏')
    await killed()
    ops().openCourt()
    expect([heading(), notice()]).toEqual(['', '本季朝政已毕，请季末结算。'])
    expect(reign().firstCourt).toBe(false)
  })

  test('a memorial about one man still speaks of him when it comes back', async () => {
    await rule()
    let prefect = '李甲'
    const made = () => ({ text: `${prefect}贪。`, choices: [{ t: '黜之', act: { op: 'calmProvince', args: ['陕西', 5] } }] })
    await hear(row('fuRec', { made }), row('b'))
    prefect = '王乙'
    const { installState } = await import('../www/core/state')
    installState(JSON.parse(JSON.stringify(reign())))
    reign().provinces.陕西!.unrest = 50
    ops().openCourt()
    expect(text()).toContain('李甲贪。')
    press('照准拟票')
    expect(reign().provinces.陕西!.unrest).toBe(45)
  })

  test('waits at the desk until he opens it again, with the same draft and the same answers', async () => {
    await rule()
    const pool = [1, 2, 3, 4].map((i) => ({ t: `备${i}` }))
    await hear(row('a', { pool }))
    press('另行批红')
    const offered = answers().map((button) => button.textContent)
    press('返回')
    press('返回')
    wait(5000)
    expect([heading(), reign().courtDone]).toEqual(['', false])
    press('点此临朝')
    press('另行批红')
    expect(answers().map((button) => button.textContent)).toEqual(offered)
  })

  test('what a save names and nobody knows is dropped', async () => {
    await rule()
    await hear(row('a'), row('b'), row('c'))
    const { items } = reign().courtSnap!
    Object.assign(items[0]!, { id: 'gone', title: '不知何疏' })
    Object.assign(items[1]!, { whole: { ...row('b'), choices: [{ t: '准', act: { op: 'installState', args: [] } }] } })
    const { installState } = await import('../www/core/state')
    installState(JSON.parse(JSON.stringify(reign())))
    ops().openCourt()
    expect([heading(), logged.length]).toEqual(['内阁 · c疏', 2])
  })

  test('what he has settled elsewhere meanwhile is not put before him again', async () => {
    const { arcCourtItems } = await import('../www/court/memorials/arcs')
    const { buildWarMems } = await import('../www/court/memorials/inserts/war')
    const { countRelief } = await import('../www/realm/provinces/land/relieved')
    await rule({ firstCourt: false, year: 1629, intel: 60, treasury: 100 }, { jinEventAt: 16284 } as object)
    await turnQuarter()
    reign().expedition = { tid: 'liao' } as never
    Object.assign(reign().provinces.河南!, { disaster: '旱灾', disasterLv: '严重' })
    const hungry = [row('prov_alarm_河南', { title: '灾情急报' }), row('impeach_河南')]
    await hear(...buildWarMems(), ...arcCourtItems().filter(({ title }) => title.startsWith('晋商')), ...hungry, row('a'))
    expect([reign().courtSnap!.items.length, heading()]).toEqual([5, '兵部 · 王师请饷疏'])
    press('返回')
    reign().expedition = null // called home
    countRelief('河南')
    ops().jinshangManual()
    press('下旨严查')
    while (heading()) dismiss()
    const { treasury } = reign()
    press('点此临朝')
    expect([heading(), treasury > 150, reign().treasury]).toEqual(['内阁 · a疏', true, treasury])
    expect(reign().arcs.arc_jin).toMatchObject({ asked: 0 }) // and is none that he has left unanswered
  })

  test('it is over as soon as the quarter’s court was held elsewhere', async () => {
    await rule()
    await hear(row('a'), row('b'))
    press('返回')
    reign().courtDone = true
    press('点此')
    expect(heading()).toBe('')
    await turnQuarter()
    ops().openCourt()
    expect(counter()).toContain('第1/')
  })
})

describe('what cannot be done now', () => {
  test('with ten in the privy purse the mutineers get no silver, and the cabinet knows', async () => {
    await rule({ neichu: 10 })
    const { URGENTS } = await import('../www/court/memorials/pool')
    await hear(URGENTS[0]!)
    expect(text()).toContain('票拟曰：「令辽东抚臣相机剿抚」')
    press('另行批红')
    expect(answer('立发内帑').getAttribute('aria-disabled')).toBe('true')
    press('立发内帑')
    expect([heading(), notice()]).toEqual(['八百里加急·辽东 · 宁远兵变！', '内帑不足 15 万两——体己已空，此策不得行。'])
  })

  test('a refused order brings neither authority nor rest', async () => {
    await rule({ energy: 3 })
    reign().officials.find((o) => o.id === 'cao')!.pos = '司礼监秉笔太监'
    await hear(row('a', { choices: [{ t: '亲征', effect: { energy: -8 } }] }))
    const before = JSON.stringify([reign().authority, reign().energy, reign().eunuch, reign().wenguan])
    for (const way of ['照准拟票', '口谕', '交司礼监代批']) press(way)
    expect(JSON.stringify([reign().authority, reign().energy, reign().eunuch, reign().wenguan])).toBe(before)
    expect(notice()).toContain('精力不济')
    press('留中不发')
    expect(reign().courtDone).toBe(true)
  })

  test('where 东林 rules, nothing that touches the gentry gets through', async () => {
    await rule()
    for (const official of reign().officials) official.faction = '东林'
    await hear(row('a', { choices: [{ t: '清丈', effect: { gentry: -3 } }, { t: '免议' }] }))
    press('另行批红')
    press('清丈')
    expect([heading(), notice().slice(0, 4)]).toEqual(['内阁 · a疏', '清议汹汹'])
  })
})

test('the next memorial lies there at once; neither the rest of a double tap nor a tap beside it decides it', async () => {
  await rule()
  await hear(row('a'), row('b'), row('c'))
  const half = (button: Element, detail: number) => {
    button.dispatchEvent(new MouseEvent('pointerdown', { bubbles: true }))
    button.dispatchEvent(new MouseEvent('click', { bubbles: true, detail }))
  }
  half(answer('照准'), 1)
  half(answer('照准'), 2)
  expect(heading()).toBe('内阁 · b疏')
  tap(document.querySelector('.mask')!)
  expect([heading(), notice().slice(0, 5)]).toEqual(['内阁 · b疏', '奏疏须朱批'])
  waveAway()
  expect(heading()).toBe('内阁 · c疏')
})

test('Escape lays the court aside, as ‹ does: nothing is held back, nothing costs, and ❶ opens the same memorial', async () => {
  await rule()
  await hear(row('a'), row('b'))
  const before = JSON.stringify(reign())
  for (let looks = 0; looks < 4; looks++) {
    press('另行批红')
    key('Escape')
    expect(text()).toContain('票拟曰')
    if (looks % 2) press('返回')
    else key('Escape')
    expect([heading(), JSON.stringify(reign()) === before]).toEqual(['', true])
    press('点此临朝')
    expect(heading()).toBe('内阁 · a疏')
  }
})

test('three memorials waved away in a quarter are noticed; a receipt that is waved away is read', async () => {
  await rule({ authority: 60, wenguan: 60 })
  await hear(...'abcde'.split('').map((id) => row(id)))
  press('另行批红')
  press('驳a')
  dismiss()
  for (const next of ['b', 'c', 'd']) {
    expect(heading()).toBe(`内阁 · ${next}疏`)
    waveAway()
  }
  expect([heading(), reign().authority, reign().wenguan]).toEqual(['内阁 · e疏', 59, 59])
})

describe('ways of deciding', () => {
  test.each([
    ['照准拟票', { authority: 60, wenguan: 62, energy: 50 }],
    ['口谕', { authority: 62, wenguan: 58, energy: 50 }],
    ['交司礼监代批', { authority: 60, wenguan: 61, energy: 53, eunuch: 51 }],
    ['留中不发', { authority: 59, wenguan: 58, energy: 50 }],
  ])('%s', async (way, after) => {
    await rule({ authority: 60, wenguan: 60, energy: 50, eunuch: 50 })
    reign().officials.find((o) => o.id === 'cao')!.pos = '司礼监秉笔太监'
    await hear(row('a', { choices: [{ t: '准' }] }), row('b'))
    press(way)
    expect(reign()).toMatchObject(after)
  })

  test('with his own brush he reads for two, and a dearer answer costs its own price', async () => {
    await rule({ energy: 50 })
    const price = (energy: number): MemorialRow => row(`e${energy}`, { choices: [{ t: '准', effect: { energy } }] })
    await hear(price(0), price(4), price(-8))
    for (const left of [48, 50, 42]) {
      press('另行批红')
      press('准')
      dismiss()
      expect(reign().energy).toBe(left)
    }
  })

  test('oral decrees: from the third in a quarter on the court falls silent', async () => {
    await rule({ partyHeat: 20, intel: 50 })
    await hear(...'abcd'.split('').map((id) => row(id, { choices: [{ t: '准' }] })))
    const heat = () => [reign().partyHeat, reign().intel]
    press('口谕')
    press('口谕')
    expect(heat()).toEqual([20, 50])
    press('口谕')
    expect(heat()).toEqual([22, 49])
  })
})

describe('on the way through the offices', () => {
  test('the quarrel that an order stirs up is told in one figure with what else heats the parties', async () => {
    await rule()
    const orders = 'abcdefghijkl'.split('')
    await hear(...orders.map((id) => row(id, { choices: [{ t: '准', effect: { people: 3 } }] })))
    const heated = orders.map(() => {
      reign().partyHeat = 80
      press('口谕')
      return [reign().partyHeat - 80, Number(/党争烈度\+(\d+)/.exec(notice())?.[1] ?? 0)]
    })
    expect(heated.filter(([rose, told]) => rose !== told)).toEqual([])
    expect(heated).toContainEqual([4, 4])
  })

  const flat = (graft: number) => reign().officials.map((official) => ({ ...official, graft, jailed: false }))
  const decide = async (memorial: MemorialRow): Promise<string> => {
    await hear(memorial)
    press('另行批红')
    choose(0)
    return text()
  }

  test.each([
    ['half', 60, { treasury: 340, people: 60 }, '赈银到账约8成（贪墨均值60，厂卫押运折损减半；墨吏中饱约12万，贪墨暗长）', 65],
    ['full', 60, { treasury: 340 }, '赈银到账约7成（贪墨均值60；墨吏中饱约18万，贪墨暗长）', 64],
    ['quarter', 0, { treasury: 340 }, '赈银到账约10成（贪墨均值0，厂卫押运折损至多一成半）', 65],
  ] as const)('relief leaks: %s, graft %d', async (leak, graft, after, told, authority) => {
    await rule({ treasury: 400, people: 50, authority: 65, partyHeat: 0 })
    reign().officials = flat(graft)
    expect(await decide(row('a', { choices: [{ t: '赈', leak, effect: { treasury: -60, people: 9 } }] }))).toContain(told)
    expect(reign().treasury).toBe(after.treasury)
    expect(reign().authority).toBe(authority)
  })

  test.each([
    ['吴尚书', '工部尚书', 80, 5],
    ['吴侍郎', '工部侍郎', 75, 2],
    ['吴尚书', '工部尚书', 69, 0],
  ])('%s (%s, %d) builds a canal of forty for %d less', async (name, pos, ability, saved) => {
    await rule({ treasury: 400, partyHeat: 0 })
    const builder = { ...reign().officials[0]!, id: 'gong', name, pos, ability }
    reign().officials = [...reign().officials.filter((o) => !o.pos.includes('工部')), builder]
    await decide(row('canal', { choices: [{ t: '浚', effect: { treasury: -40 } }] }))
    expect(reign().treasury).toBe(360 + saved)
  })

  test.each([
    ['an answer that ends the matter settles it for good', { ends: 1 } as const, 1],
    ['any other lets it return', {}, undefined],
  ])('%s', async (_, how, done) => {
    await rule()
    await decide(row('a', { choices: [{ t: '准', ...how }] }))
    expect((reign().flags as Record<string, unknown>).done_a).toBe(done)
  })

  test('what an answer leaves behind for later quarters', async () => {
    await rule()
    const fn = (s: GameState) => {
      s.gold = 7
    }
    await decide(row('a', { from: '户部', choices: [{ t: '准', fn, flag: 'chama', chain: 'r5', _heat: 5, effect: { people: -1 } }] }))
    expect(reign()).toMatchObject({ gold: 7, flags: { chama: 1, done_a: 1, chains: ['r5'] } })
    expect(reign().policyTrack).toEqual([{ q: 16271, from: '户部', title: 'a疏', t: '准', k: 'people' }])
    dismiss()
    await turnQuarter()
    ops().openCourt()
    expect(reign().courtSnap!.items.map((item) => item.id)).toContain('r5')
    expect(reign().flags.chains).toEqual([])
  })

  test.each([{ energy: 1 }, undefined])('nobody reports later on what he only let rest: %o', async (effect) => {
    await rule()
    await decide(row('a', { from: '户部', choices: [{ t: '仍旧', effect }] }))
    expect(reign().policyTrack).toMatchObject([{ t: '仍旧', k: 'energy' }])
  })

  test('where silver was granted last quarter, no censor says that none was sent', async () => {
    await rule()
    const { buildDisasterImpeach } = await import('../www/court/memorials/inserts/impeachment')
    reign().provinces = { 山西: { ...reign().provinces.山西!, disaster: '蝗灾', disasterLv: '中等', unrest: 40 } }
    await decide(row('jy_zaihuang_山西', { title: '请恤山西灾伤疏', choices: [{ t: '发帑急赈，蠲免钱粮', effect: { treasury: -12 } }] }))
    const charge = Array.from({ length: 20 }, buildDisasterImpeach).find(Boolean)
    expect(charge!.text).toMatch(/赈银早已出京|赈粮已发|赈银出京时/)
  })

  test.each([
    ['户部', '准', '着户部即行遵办'],
    ['八百里加急·辽东', '准', '着各该衙门即行遵办'],
    ['云南八百里 · 大西使至', '准', '着各该衙门即行遵办'],
    ['赣县父老', '准', '着赣县即行遵办'],
    ['加急 · 河南抚按', '准', '着河南抚按即行遵办'],
    ['都察院 · 言官劾奏', '廷杖逐之', '着锦衣卫即行遵办'],
    ['都察院', '下厂卫密察虚实', '着厂卫即行遵办'],
    ['钦天监·陕西巡按', '发帑赈济', '着陕西巡按即行遵办'],
    ['钦天监', '发帑急赈，蠲免钱粮', '着各该衙门即行遵办'],
    ['军器局监督', '拿问克扣监督，以儆效尤', '着刑部即行遵办'],
    ['兵部', '尚有邻台，不必劳扰', '着兵部知道'],
    ['户部', '留中不发', '原折存于御前'],
  ])('%s: 「%s」 is read back, and followed up only if anybody got it', async (from, t, told) => {
    await rule()
    expect(await decide(row('a', { from, choices: [{ t }] }))).toContain(told)
    expect(reign().policyTrack).toHaveLength(t === '留中不发' ? 0 : 1)
  })

  test('what fails is set aside, and the court goes on', async () => {
    await rule()
    const unreadable = () => {
      throw new Error('no such prefect')
    }
    await hear(row('a', { text: unreadable }), row('b', { choices: [{ t: '赈', leak: 'all' as never, effect: { people: 1 } }] }), row('c'))
    expect([heading(), notice()]).toEqual(['内阁 · b疏', '此疏仪程有滞，暂且翻过。'])
    press('照准拟票')
    expect([heading(), notice()]).toEqual(['内阁 · c疏', '此折文书舛错，着留中——另览下一折。'])
  })

  test('after an answer that ends the reign nothing more is read', async () => {
    await rule()
    const fn = (s: GameState) => {
      s.dead = true
    }
    await hear(row('a', { choices: [{ t: '死社稷', fn }] }), row('b'))
    press('另行批红')
    press('死社稷')
    expect([heading(), reign().courtSnap]).toEqual(['', undefined])
  })
})

describe('rewarded videos', () => {
  let answerVideo: (watched: boolean, reason: string) => void
  beforeEach(() => {
    const rewarded = (_: string, answer: typeof answerVideo) => {
      answerVideo = answer
    }
    Object.assign(ops(), { _adChanLive: () => true, MZCZ_ADS: { _busy: false, rewarded } })
  })
  const feud = row('a', { choices: [{ t: '诛其十族', ad: 1, effect: { authority: 5 } }, { t: '免' }] })

  test('an answer waits for its video, with the window open, and the cabinet never drafts it', async () => {
    await rule({ authority: 50 })
    await hear(feud, row('b'))
    expect(text()).toContain('票拟曰：「免」')
    press('另行批红')
    press('诛其十族')
    answerVideo(false, 'closed')
    expect([heading(), notice(), reign().authority]).toEqual(['内阁 · a疏', expect.stringContaining('此狱不开'), 50])
    press('诛其十族')
    answerVideo(true, '')
    expect(reign().authority).toBe(55)
  })

  test('one that comes back after a load or in another quarter does nothing', async () => {
    await rule()
    await hear(feud, row('b'))
    press('另行批红')
    press('诛其十族')
    const { installState } = await import('../www/core/state')
    installState(JSON.parse(JSON.stringify(reign())))
    ops().openCourt()
    answerVideo(true, '')
    expect([heading(), reign().courtDone, reign().courtSnap!.idx]).toEqual(['内阁 · a疏', false, 0])
  })

  test('without a channel the answer is not offered at all', async () => {
    await rule()
    ops()._adChanLive = () => false
    await hear(feud)
    press('另行批红')
    expect(buttons().some((button) => button.textContent!.includes('诛其十族'))).toBe(false)
  })
})

describe('the cabinet’s draft', () => {
  const draftOf = async (memorial: MemorialRow) => {
    const { piaoyi } = await import('../www/court/memorials/recommendation')
    return piaoyi(memorial)
  }

  test('to shelve or to flog is counsel only where nothing else can be done', async () => {
    await rule()
    const { LIBRARY } = await import('../www/court/memorials/library')
    const drafts = await Promise.all(LIBRARY.map(async (memorial) => (await draftOf(memorial)).answer.t))
    expect(drafts.filter((t) => /留中|廷杖/.test(t))).toEqual([])
    const starving = row('a', { choices: [{ t: '赈', effect: { neichu: -900 } }, { t: '廷杖逐之', effect: { wenguan: -6 } }, { t: '留中不发' }] })
    expect((await draftOf(starving)).answer.t).toBe('留中不发')
  })

  test('is written by the chief, without one by a secretary who sits, never by a man at home', async () => {
    await rule()
    const nameOf = (id: string): string => reign().officials.find((official) => official.id === id)!.name
    const who = async (): Promise<string> => (await draftOf(row('a'))).who
    const [first, second] = reign().neigeYuan as [string, string]
    expect(await who()).toBe(nameOf(first))
    reign().neigeId = second
    expect(await who()).toBe(nameOf(second))
    Object.assign(reign(), { neigeId: undefined, neigeYuan: [] })
    expect(await who()).toBe('')
  })

  test('a weak one is blamed only for what it has cost', async () => {
    await rule()
    const { followDraft } = await import('../www/court/memorials/politics')
    const answer = { t: '准' }
    const blamed = (effect: object): boolean =>
      Array.from({ length: 80 }, () => {
        const order = { memorial: row('a'), answer, effect: { ...effect }, notes: [] as string[] }
        followDraft(order, { answer, who: '', fac: '', abil: 50 })
        return order.notes.length
      }).some(Boolean)
    expect([{ people: 10 }, { people: 1 }, { wenguan: 2 }].map(blamed)).toEqual([true, false, false])
  })

  test('who leaves a cabinet that has no chief is followed by nobody', async () => {
    await rule()
    const { neigeId } = reign()
    const { whoIsChiefNow } = await import('../www/officials/register/cabinet')
    ops().vacateOffice('bi')
    expect([neigeId, reign().neigeYuan.length, whoIsChiefNow(neigeId)]).toEqual([undefined, 1, ''])
    expect(reign().log.filter((line) => line.includes('首辅出缺'))).toEqual([])
  })
})

test('the ways are explained while the first court sits; later their figures say enough, each meter once and none by nothing', async () => {
  await rule()
  const hint = '安民'
  const shown = () => answers().map((button) => [...button.children].map(lettersOf))
  await hear(row('a', { choices: [{ t: '准', hint, effect: { wenguan: 3, people: 2, energy: 0 } }] }), row('b', { choices: [{ t: '准' }] }))
  expect(shown()[0]).toEqual(['照准拟票', '文官+5 · 民心+2 · 东林忠+2', expect.stringMatching(/^安民。依内阁票拟/)])
  reign().firstCourt = false
  press('另行批红')
  expect(shown()).toEqual([
    ['准', '文官+3 · 民心+2 · 精力-2', hint],
    ['留中不发', '皇威-1 · 文官-2'],
  ])
  press('返回')
  expect(shown().slice(0, 3)).toEqual([
    ['照准拟票', '文官+5 · 民心+2 · 东林忠+2', hint],
    ['另行批红'],
    ['口谕 · 径断', '文官+1 · 民心+2 · 皇威+2 · 东林忠+2'],
  ])
  press('照准')
  expect(notice()).toContain(hint)
})

test.each([
  ['a full treasury relieves', 600, 600, '发帑赈济'],
  ['an empty one sends words', 60, 60, '着抚按抚辑'],
])('the cabinet weighs what an answer does, also beside its figures: %s', async (_, treasury, grain, drafted) => {
  await rule({ treasury, grain })
  await hear(
    row('a', {
      choices: [
        { t: '着抚按抚辑', hint: '动乱-5', effect: { people: -1 } },
        { t: '发帑赈济', hint: '动乱-14，灾情或解', effect: { treasury: -20, grain: -40, people: 2 } },
        { t: '一战溃之', hint: '水军不足，必败 · 军心−3' },
      ],
    }),
  )
  expect(text()).toContain(`票拟曰：「${drafted}」`)
})

describe('what comes back', () => {
  /** what the realm brings before the courts of the next quarters, in an empty queue */
  async function hearQuarters(count: number, step: (draft: Draft) => void, look: (draft: Draft) => void): Promise<void> {
    const { newDraft } = await import('../www/court/memorials/draft')
    for (let i = 0; i < count; i++) {
      const draft = newDraft()
      step(draft)
      look(draft)
      await turnQuarter()
    }
  }
  const textOf = ({ queue }: Draft): string => queue.map(({ text }) => text).join()

  test('the gazette tells once what he remembers of a year, and not before it would have happened', async () => {
    await rule({ year: 1629 })
    const { layGazette } = await import('../www/court/memorials/inserts/gazette')
    const told: string[] = []
    const hearNews = (draft: Draft): void => {
      while (!draft.queue.length) layGazette(draft)
    }
    await hearQuarters(12, hearNews, (draft) => {
      if (textOf(draft).includes('你召袁崇焕于平台')) told.push(`${reign().year}`)
    })
    expect(told).toEqual(['1630'])
  })

  test('nobody gathers on the river of Liaodong when the gazette speaks of a land that is ours again', async () => {
    await rule({ year: 1638, enemyRate: 0.6, provinces: {} }, { liaoRetaken: 1 })
    const { layGazette } = await import('../www/court/memorials/inserts/gazette')
    const heard: string[] = []
    await hearQuarters(40, layGazette, (draft) => heard.push(textOf(draft)))
    expect([heard.join().includes('墩上添绳添柴'), heard.join().includes('辽河')]).toEqual([true, false])
  })

  test('no frontier is quiet in the gazette while an army fights there', async () => {
    await rule({ year: 1630, enemyRate: 0.1, provinces: {}, expedition: { tid: 'liao' } as never })
    const { layGazette } = await import('../www/court/memorials/inserts/gazette')
    const heard: number[] = []
    const listen = ({ queue }: Draft) => heard.push(queue.filter(({ id }) => id !== 'dibao_shaohuang').length)
    await hearQuarters(12, layGazette, listen)
    expect(Math.max(...heard)).toBe(0)
    delete reign().expedition
    await hearQuarters(12, layGazette, listen)
    expect(Math.max(...heard)).toBe(1)
  })

  test.each([
    [{}, true],
    [{ nmOwner: 'rival' as const }, false],
    [{ lostAtStart: true }, false],
  ])('censors and gazette speak of a starving province only while the throne holds it: %j', async (changes, spokenOf) => {
    await rule({ year: 1630, quarter: 1, expedition: { tid: 'liao' } as never })
    const { seedWith } = await import('../www/core/random')
    const { newDraft } = await import('../www/court/memorials/draft')
    const { layGazette } = await import('../www/court/memorials/inserts/gazette')
    const { buildDisasterImpeach } = await import('../www/court/memorials/inserts/impeachment')
    reign().provinces = { 山西: { ...reign().provinces.山西!, disaster: '旱灾', disasterLv: '严重', unrest: 65, ...changes } }
    seedWith(7)
    let told = ''
    for (let i = 0; i < 20; i++) {
      const draft = newDraft()
      layGazette(draft)
      told += textOf(draft)
    }
    const charged = Array.from({ length: 20 }, buildDisasterImpeach).some(Boolean)
    expect([told.includes('山西'), charged]).toEqual([spokenOf, spokenOf])
    reign().flags.relieved_16293 = ['山西'] // two quarters ago
    expect(Array.from({ length: 20 }, buildDisasterImpeach).some(Boolean)).toBe(false)
  })

  test('nobody takes leave of an empty cabinet', async () => {
    const { gateOpen } = await import('../www/court/memorials/eligible')
    const { OFFICIALS_AND_CENSORS } = await import('../www/court/memorials/rows/officials')
    await rule({ partyHeat: 70, neigeYuan: ['liBiao'] })
    const leave = OFFICIALS_AND_CENSORS.find(({ title }) => title === '阁臣乞休疏')!
    const seated = gateOpen(leave)
    reign().neigeYuan = []
    expect([seated, gateOpen(leave)]).toEqual([true, false])
  })

  test('nobody writes of hunger or of unpaid soldiers where there are none', async () => {
    await rule({ year: 1630, treasury: 400 })
    const { URGENTS } = await import('../www/court/memorials/pool')
    const { gateOpen } = await import('../www/court/memorials/eligible')
    const titles = ['宁远兵变！', '澄城民变！']
    const told = (): string[] => URGENTS.filter((row) => titles.includes(row.title) && gateOpen(row)).map(({ title }) => title)
    expect(told()).toEqual(['澄城民变！'])
    delete reign().provinces.陕西!.disaster
    reign().forces.ming.find(({ id }) => id === 'guanning')!.supply = 30
    expect(told()).toEqual(['宁远兵变！'])
    reign().flags.ningyuanLeft = 1 // they were called to the capital
    expect(told()).toEqual([])
  })

  test('the horsemen whom everybody awaits in Shanxi do not stand before the capital', async () => {
    await rule({ year: 1636 })
    const { URGENTS } = await import('../www/court/memorials/pool')
    const { gateOpen } = await import('../www/court/memorials/eligible')
    const alarm = URGENTS.find(({ title }) => title === '北骑入塞！')!
    const comes = (raidFore?: string): boolean => {
      Object.assign(reign().flags, { raidFore })
      return gateOpen(alarm)
    }
    expect([comes(), comes('山西'), comes('京师(北直隶)')]).toEqual([true, false, true])
  })

  test('an old minister is only recommended while one rests at home', async () => {
    await rule({ year: 1633 })
    const { OFFICIALS_AND_CENSORS } = await import('../www/court/memorials/rows/officials')
    const asks = (): boolean => OFFICIALS_AND_CENSORS.find(({ id }) => id === 'v250_shoufu')!.if!(reign())
    const before = asks()
    const atHome = reign().officials.filter(({ pos }) => pos?.includes('闲住'))
    for (const official of atHome) official._noReuse = 1
    const barred = asks()
    for (const official of atHome) Object.assign(official, { pos: '候任京师', _noReuse: undefined })
    const none = asks()
    reign().officials.find(({ faction }) => faction === '宦官')!.pos = '原司礼监太监（闲住）' // he has served in no ministry
    expect([before, barred, none, asks()]).toEqual([true, false, false, false])
  })

  test('nobody asks for lectures that are held', async () => {
    await rule({ year: 1630 })
    const { LIBRARY } = await import('../www/court/memorials/library')
    const missed = LIBRARY.filter(({ text }) => /日讲停已|日讲虽停/.test(`${text}`))
    const heard = (): boolean => missed.some((row) => row.if?.(reign()) ?? true)
    const before = heard()
    const { lecture } = await import('../www/realm/treasury/quarter/lecture')
    lecture()
    expect([missed.length > 0, before, heard()]).toEqual([true, true, false])
  })

  test('a province that starves for six years cries out four times, each time in other words', async () => {
    await rule({ year: 1630 })
    const { soundAlarm } = await import('../www/court/memorials/inserts/province-alarm')
    for (const province of Object.values(reign().provinces)) Object.assign(province, { disaster: undefined, unrest: 20 })
    Object.assign(reign().provinces.陕西!, { disaster: '旱灾', disasterLv: '严重' })
    const cries: string[] = []
    await hearQuarters(24, soundAlarm, (draft) => {
      if (draft.queue.length) cries.push(textOf(draft))
    })
    expect([cries.length, new Set(cries).size]).toEqual([4, 4])
    reign().provinces.陕西!.disaster = '大疫'
    await hearQuarters(1, soundAlarm, (draft) => expect(textOf(draft)).toContain('大疫'))
    Object.assign(reign(), { memCool: {} })
    reign().provinces.陕西!.disasterLv = '较轻'
    await hearQuarters(1, soundAlarm, (draft) => expect(textOf(draft)).toContain('大疫'))
  })

  test('whoever was sent grain in this quarter does not cry out for it', async () => {
    await rule({ year: 1630 })
    const { soundAlarm } = await import('../www/court/memorials/inserts/province-alarm')
    for (const province of Object.values(reign().provinces)) Object.assign(province, { disaster: undefined, unrest: 20 })
    Object.assign(reign().provinces.陕西!, { disaster: '旱灾', disasterLv: '严重' })
    ops().countRelief('陕西')
    await hearQuarters(1, soundAlarm, (draft) => expect(draft.queue).toEqual([]))
    await hearQuarters(1, soundAlarm, (draft) => expect(draft.queue).toHaveLength(1))
  })

  test('a debate is held in other words each time', async () => {
    await rule({ year: 1630 })
    const { buildTingyi } = await import('../www/court/memorials/inserts/debates')
    const heard: string[] = []
    for (let i = 0; i < 24; i++) {
      const debate = buildTingyi()
      if (debate) heard.push(debate.text)
      await turnQuarter()
    }
    expect(heard.length).toBeGreaterThan(8)
    for (const [i, text] of heard.entries()) expect(heard.slice(Math.max(0, i - 8), i)).not.toContain(text)
  })
})

describe('the draw', () => {
  const build = async (changes: Partial<GameState> = {}, flags: GameState['flags'] = {}) => {
    await rule({ firstCourt: false, year: 1628, quarter: 2, energy: 50, ...changes }, flags)
    const { courtSize, regularCourt } = await import('../www/court/memorials/draw')
    return { courtSize, regularCourt }
  }
  test.each([
    [{}, {}, 5],
    [{ energy: 80 }, {}, 6],
    [{}, { jingyangQ: 16282 }, 3],
    [{}, { chuochaoQ: 16282 }, 3],
    [{ guoben: 59 }, {}, 4],
  ] as const)('%j %j: %d memorials', async (changes, flags, size) => {
    expect((await build(changes as Partial<GameState>, flags as GameState['flags'])).courtSize()).toBe(size)
  })

  test('never two on one province and theme, nor of one family, nor with the same last word, nor about the dead, nor of a lost place', async () => {
    const { regularCourt } = await build({ energy: 80 })
    const pool = await import('../www/court/memorials/pool')
    const dead = reign().officials.find((official) => official.name.length > 2)!
    dead.dead = 1
    reign().provinces.四川!.lostTo = 'daxi'
    const rows = [
      row('jy_caoyun', { title: '漕一' }),
      row('jy_caoyun_2', { title: '漕二' }),
      row('p1', { text: '陕西旱。' }),
      row('p2', { text: '陕西饥。' }),
      row('t1', { text: '南直隶疫。' }),
      row('t2', { urgent: true, place: '苏州府', text: '吴中疫。' }),
      row('w1', { text: '茶贵。食禄而噤声，臣不能也。' }),
      row('w2', { text: '酒贵。食禄而噤声，臣不能也。' }),
      row('d', { text: `${dead.name}奏。` }),
      row('l', { place: '成都府' }),
    ]
    fill(pool.MEMORIALS, rows)
    fill(pool.URGENTS, [])
    for (let i = 0; i < 20; i++) {
      reign().memCool = {}
      const ids = regularCourt().queue.map((memorial) => memorial.id!)
      expect(ids.map((id) => id.slice(0, 1)).sort()).toEqual(['j', 'p', 't', 'w'])
    }
  })

  test('the same words do not come back under another title for years', async () => {
    const { regularCourt } = await build({ energy: 80 })
    const pool = await import('../www/court/memorials/pool')
    fill(pool.URGENTS, [])
    const others = Array.from({ length: 40 }, (_, i) => row(`r${i}`))
    fill(pool.MEMORIALS, [row('a', { wording: '旧话' })])
    regularCourt()
    fill(pool.MEMORIALS, [row('b', { wording: '旧话' }), ...others])
    const { 旧话: drawn } = reign().memCool
    const heard = (year: number): boolean =>
      Array.from({ length: 30 }).some(() => {
        Object.assign(reign(), { year, memCool: { 旧话: drawn } })
        return regularCourt().queue.some(({ id }) => id === 'b')
      })
    expect([heard(1633), heard(1635)]).toEqual([false, true])
  })

  test('the matter he has just decided does not come back in other words', async () => {
    const { eligibility } = await import('../www/court/memorials/eligible')
    const { regularCourt } = await build()
    const pool = await import('../www/court/memorials/pool')
    fill(pool.URGENTS, [])
    fill(pool.MEMORIALS, [row('jy_yanke')])
    regularCourt()
    const next = [
      [1628, 4],
      [1629, 1],
    ].map(([year, quarter]) => {
      Object.assign(reign(), { year, quarter })
      return eligibility().strict(row('jy_yanke_7'))
    })
    expect(next).toEqual([false, true])
  })

  test('who signs for a ministry by his own name is at court', async () => {
    const { eligibility } = await import('../www/court/memorials/eligible')
    await build()
    const signer = reign().officials.find(({ id }) => id === 'xu')!
    const signed = row('薯', { from: `礼部·${signer.name}` })
    const before = eligibility().timely(signed)
    Object.assign(signer, { post: '山东', postRole: '布政使' })
    expect([before, eligibility().timely(signed)]).toEqual([true, false])
  })

  test('a governor who is not there signs nothing', async () => {
    const { signedNow } = await import('../www/officials/offices/sender')
    await build()
    const seated = (...roles: string[]): string => {
      for (const official of reign().officials) if (official.post === '福建') delete official.post
      for (const [i, postRole] of roles.entries()) Object.assign(reign().officials[i]!, { post: '福建', postRole })
      return signedNow('福建巡抚')
    }
    expect([seated('布政使', '巡抚'), seated('布政使'), signedNow('登莱巡抚')]).toEqual(['福建巡抚', '福建布政使', '登莱巡抚'])
    await hear(row('海', { from: '福建巡抚', title: '福建巡抚论海防疏' }))
    expect(heading()).toBe('福建布政使 · 论海防疏')
    press('照准拟票')
    expect(reign().policyTrack[0]!.title).toBe('福建布政使论海防疏')
  })

  test('without a capital the draft and the order speak of the same place', async () => {
    await build()
    reign().nanming = true
    reign().provinces.南直隶!.lostTo = 'qing'
    await hear(row('灾', { choices: [{ t: '着抚按竭力抚辑，帑不出京', effect: { people: -1 } }] }))
    expect(text()).toContain('「着抚按竭力抚辑，帑不出行在」')
    press('照准拟票')
    expect(notice()).toContain('「着抚按竭力抚辑，帑不出行在」')
  })

  test('what was drawn rests for two years', async () => {
    const { eligibility } = await import('../www/court/memorials/eligible')
    await build()
    reign().memCool = { old疏: 16283 as never }
    const back = [
      [1630, 2],
      [1630, 3],
    ].map(([year, quarter]) => {
      Object.assign(reign(), { year, quarter })
      return eligibility().strict(row('old'))
    })
    expect(back).toEqual([false, true])
  })

  test('an urgent report comes once in a reign: nothing takes its place, and one that nobody has read comes again', async () => {
    const { buildQueue } = await import('../www/court/memorials/queue')
    const { convene, rise } = await import('../www/court/memorials/session')
    await build()
    for (let courts = 0; courts < 40; courts++) {
      reign().memCool = {}
      for (const province of Object.values(reign().provinces)) Object.assign(province, { disaster: '大旱', disasterLv: '严重' })
      const queue = buildQueue()
      expect(queue.map(({ title }) => title)).toEqual(expect.arrayContaining(reign().usedUrg))
      convene(queue)
      rise() // an answer in the folder has closed it
      expect(reign().usedUrg).toEqual([])
    }
  })

  test.each(['再请清刑狱疏', '风闻言事第二疏'])('nobody asks again before anybody has asked: %s', async (title) => {
    const { eligibility } = await import('../www/court/memorials/eligible')
    await build()
    const again = ['jy_other', 'jy_same'].map((heard) => {
      Object.assign(reign(), { year: 1629, memCool: { [heard]: 16281 } })
      return eligibility().strict(row('jy_same_12', { title }))
    })
    expect(again).toEqual([false, true])
  })

  test.each(['三请清刑狱疏', '请清刑狱第三疏'])('nor for the third time after the first: %s', async (title) => {
    const { eligibility } = await import('../www/court/memorials/eligible')
    await build()
    const third = [['请清刑狱奏'], ['请清刑狱奏', '刑部再请清刑狱疏']].map((heard) => {
      Object.assign(reign(), { year: 1629, memCool: Object.fromEntries(['jy_same', ...heard].map((name) => [name, 16281])) })
      return eligibility().strict(row('jy_same_12', { title }))
    })
    expect(third).toEqual([false, true])
  })

  test('whoever made room for another memorial has asked for nothing', async () => {
    const { newDraft, replace } = await import('../www/court/memorials/draft')
    const { rest } = await import('../www/court/memorials/draw')
    await build()
    const drawn = row('jy_same', { wording: '旧话' })
    reign().memCool = {}
    rest(drawn)
    replace(newDraft([row('first'), drawn]), row('other'), 1)
    expect(reign().memCool).toEqual({})
  })
})

describe('stories that come back', () => {
  const arc = (id: string) => reign().arcs[id]
  const nextQuarters = async (n: number): Promise<void> => {
    for (let i = 0; i < n; i++) await turnQuarter()
  }
  /** opens the court and answers only this memorial */
  const answerAt = (title: string, words: string): void => {
    ops().openCourt()
    while (heading() && !heading().includes(title)) press('留中不发')
    expect(heading()).toContain(title)
    press('另行批红')
    press(words)
    dismiss()
    while (heading()) press('留中不发')
  }

  test('加派 of summer 1629 pays twelve a turn, and in spring 1630 河南巡抚 tells what it costs', async () => {
    await rule({ firstCourt: false, year: 1629, quarter: 1 })
    await nextQuarters(1)
    answerAt('请加派辽饷疏', '准其加派')
    const before = reign().treasury
    await nextQuarters(1)
    expect(reign().treasury).toBe(before + 12)
    await nextQuarters(2)
    expect([reign().year, reign().quarter]).toEqual([1630, 1])
    answerAt('新派病民疏', '减派苏民')
    expect([reign().flags.lxLevy, arc('arc_lx')!.done]).toEqual([undefined, 1])
  })

  test('what the court did not come to is heard by the next one, in the same words', async () => {
    const { arcCourtItems } = await import('../www/court/memorials/arcs')
    const { convene, rise } = await import('../www/court/memorials/session')
    await rule({ firstCourt: false, year: 1629 })
    await nextQuarters(1)
    const unread = arcCourtItems()
    convene(unread)
    rise() // an answer in the folder has closed it
    await nextQuarters(1)
    expect([unread.length, arcCourtItems()]).toEqual([1, unread])
  })

  test('a sequel that the court did not come to is still to come', async () => {
    const { convene, rise } = await import('../www/court/memorials/session')
    await rule({ firstCourt: false })
    convene([row('a'), row('qingzhang2')])
    rise()
    expect(reign().flags.chains).toEqual(['qingzhang2'])
  })

  test('the silver that went into new coin comes back after three years', async () => {
    const { MEMORIALS } = await import('../www/court/memorials/pool')
    fill(MEMORIALS, [...MEMORIALS, row('zhuqian2', { if: () => false })]) // no lot could draw it
    await rule({ firstCourt: false, year: 1635 }, { _zhuqianY: 1632 })
    ops().openCourt()
    expect(reign().courtSnap!.items.map((item) => item.id)).toContain('zhuqian2')
  })

  test('the merchants’ case ends with the army that they fed, and does not revive it', async () => {
    await rule({ firstCourt: false, year: 1628 }, { jinEventAt: 16281 } as object)
    await nextQuarters(2)
    reign().forces.qing.men = 0
    await nextQuarters(1)
    expect([reign().forces.qing.men, arc('arc_jin')!.done]).toEqual([0, 1])
  })

  test('who has decided on the merchants is not asked again in the same quarter', async () => {
    const { arcCourtItems } = await import('../www/court/memorials/arcs')
    await rule({ firstCourt: false, year: 1629 }, { jinEventAt: 16284 } as object)
    await nextQuarters(1)
    const asked = [reign().year * 10 + reign().quarter, 0].map((decided) => {
      Object.assign(reign().flags, { _jinCaseQ: decided })
      return arcCourtItems().some(({ title }) => title === '晋商通敌 · 请旨收网')
    })
    expect(asked).toEqual([false, true])
  })

  test('a childless emperor is not asked about the heir’s lectures', async () => {
    await rule({ firstCourt: false, year: 1632 })
    await nextQuarters(1)
    expect(arc('arc_gb')).toBeUndefined()
    reign().princes.push({ id: 'lang', name: '慈烺', born: 1620 })
    await nextQuarters(1)
    expect(arc('arc_gb')).toMatchObject({ step: 0 })
    reign().princes.at(-1)!.study = 1 // he has been sent to his books without it
    await nextQuarters(1)
    expect(arc('arc_gb')).toMatchObject({ step: 1 })
  })

  test('nobody asks once more for a prince who has just been sent to his books, or for a late emperor’s son', async () => {
    const { isDecided } = await import('../www/court/memorials/arcs')
    await rule({ firstCourt: false, year: 1632 })
    reign().princes.push({ id: 'lang', name: '慈烺', born: 1620 })
    await nextQuarters(1)
    const over = [undefined, 1].map((study) => {
      for (const prince of reign().princes) Object.assign(prince, { study })
      return isDecided({ id: 'arc_gb0' })
    })
    reign().princes.splice(0, 9, { id: 'he', name: '和培', born: 1620 })
    delete reign().arcs.arc_gb
    expect([...over, isDecided({ id: 'arc_gb0' })]).toEqual([false, true, true])
  })

  test('the sea lord cannot be sent when he serves no longer', async () => {
    await rule({ firstCourt: false, year: 1633, seaOpen: 2 }, { zhengOutlaw: 1 })
    await nextQuarters(1)
    ops().openCourt()
    while (heading() && !heading().includes('海寇合倭船')) press('留中不发')
    press('另行批红')
    press('命郑芝龙为先锋')
    expect([notice(), arc('arc_hz')!.done]).toEqual(['郑芝龙已不为朝廷所用。', undefined])
  })
})
