import { beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { FiefRecord } from '../www/family/clan/houses'
import type { ClanPrinceRecord } from '../www/family/person'
import { answers, buttons, heading, logged, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'

// The princes in their seats, and the great houses of earlier emperors.

beforeEach(() => newDevice())

const MEANS = { year: 1650, quarter: 2, energy: 80, neichu: 60, treasury: 200, intel: 60, authority: 70, zongshi: 60, xungui: 60, wenguan: 60 }
const prince = (name: string, changes: Partial<ClanPrinceRecord> = {}): ClanPrinceRecord => ({
  ...{ id: name, name, born: 1620, relation: '皇弟', fiefed: '武昌府', fiefTitle: '湘', guards: 0.5, virtue: 60, loyalty: 60 },
  ...changes,
})
const begin = (princes: ClanPrinceRecord[] = [], changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> =>
  rule({ ...MEANS, clanPrinces: princes, ...changes }, flags)
const house = (id: string): FiefRecord =>
  ops()
    .fiefs()
    .find((fief) => fief.id === id)!
/** what stands beside a deed, or why it cannot be ordered now */
const beside = (words: string): string | undefined =>
  buttons()
    .find(({ textContent }) => textContent!.startsWith(words))
    ?.querySelector('small')?.textContent ?? undefined
const isBarred = (words: string): boolean =>
  buttons()
    .find(({ textContent }) => textContent!.startsWith(words))
    ?.getAttribute('aria-disabled') === 'true'

type Step = '_fiefSeason' | 'fiefSeason' | 'zongfanTick' | '_pwTick'
async function settle(...steps: Step[]): Promise<string[]> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  for (const step of steps) ops()[step](report)
  return report.lines.map((line) => line.text.replace(/<[^>]*>/g, ''))
}
async function lose(province: string): Promise<string[]> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  reign().provinces[province]!.lostTo = 'rebels'
  ops()._fiefFall(province, report)
  return report.lines.map((line) => line.text)
}

describe('a great house', () => {
  test('in a city that the enemy holds it gets no decree, and can be fetched out', async () => {
    await begin()
    Object.assign(reign().fuRaided, { 河南府: 'lost' })
    ops().showZongpan('fu', 'fu')
    expect([text().includes('府城陷敌'), isBarred('劝捐助饷'), isBarred('移藩别国')]).toEqual([true, true, false])
  })

  test('is audited, curbed and disbanded: the army gets the men that were left, and once', async () => {
    await begin()
    ops().showZongpan()
    expect([heading(), text().includes('查逾制罪证')]).toEqual(['福王 · 洛阳', true]) // there are no princes yet
    press('查逾制罪证')
    press('下削藩令')
    expect(house('fu')).toMatchObject({ guardMen: 0.15, fields: 3.2, mood: 10, ambition: 36, evidence: 0 })
    expect(beside('查逾制罪证')).toContain('今岁已查')
    press('裁减护卫')
    const unit = reign().forces.ming.find(({ id }) => id === 'fief_fu')
    expect([unit?.men, unit?.cap, unit?.prov, house('fu').guardMen, buttons().some(({ textContent }) => textContent!.includes('裁减护卫'))]).toEqual([
      0.15,
      0.15,
      '河南',
      0,
      false,
    ])
    reign().year++
    ops().showZongpan()
    press('查逾制罪证') // his land still speaks against him
    press('下削藩令')
    expect(notice()).not.toContain('护卫减半')
    ops().fiefAct('fu', 'cai')
    expect(
      reign()
        .forces.ming.filter(({ id }) => id === 'fief_fu')
        .map(({ men }) => men),
    ).toEqual([0.15])
    expect(reign().energy).toBe(80 - 3 - 5 - 4 - 3 - 5)
  })

  test('gives silver or excuses, once a quarter, and never more than it has', async () => {
    await begin()
    let [given, refused] = [0, 0]
    for (let quarter = 0; quarter < 60; quarter++) {
      const { wealth, mood } = house('chu')
      const { treasury, authority } = reign()
      ops().fiefAct('chu', 'juan')
      const gift = reign().treasury - treasury
      if (gift) given += gift
      else refused++
      expect(gift).toBe(gift && Math.max(3, Math.round(wealth / 4)))
      expect([house('chu').mood, reign().authority]).toEqual([Math.max(0, mood - (gift ? 8 : 6)), authority - (gift ? 0 : 1)])
      ops().fiefAct('chu', 'juan')
      expect([reign().treasury, notice()]).toEqual([treasury + gift, expect.stringContaining('本季已劝过')])
      Object.assign(reign(), { year: reign().year + 1, energy: 80, authority: 70 })
    }
    expect([house('chu').wealth, given > 30, refused > 5]).toEqual([0, true, true])
  })

  test('moves out of a province that is lost, and nothing else can be done for it there', async () => {
    await begin()
    reign().provinces.河南!.lostTo = 'rebels'
    Object.assign(reign().provinces.福建!, { unrest: 2, fort: 1 })
    ops().showZongpan('fu', 'zhou')
    expect([text().includes('本省沦陷'), isBarred('核查庄田'), isBarred('移藩别国')]).toEqual([true, true, false])
    press('移藩别国')
    expect([text().includes('福建'), buttons().some(({ textContent }) => textContent!.startsWith('河南'))]).toEqual([true, false])
    ops().fiefMoveDo('zhou', '福建')
    expect([house('zhou').prov, reign().neichu, reign().provinces.福建]).toEqual(['福建', 50, expect.objectContaining({ unrest: 0, fort: 1.3 })])
    expect(text()).toContain('旧封开封')
    expect((await lose('河南')).join()).not.toContain('周王')
  })

  test('falls with its province, which is told once of each; an unguarded one gets away, and a brother comes home', async () => {
    await begin([prince('朱由彬', { fiefed: '开封府' }), prince('朱由栩', { fiefed: '南阳府', fiefTitle: '辽', _quanjin: 1 })])
    house('tang').guardMen = 0
    const lines = await lose('河南')
    expect(lines.map((line) => line.slice(6, 9))).toEqual(['福王阖', '周王阖', '唐王微', '湘王（', '辽王（'])
    expect([reign().authority, reign().clanPrinces.map(({ fiefed, guards }) => [fiefed, guards])]).toEqual([
      63,
      [
        [null, 0],
        [null, 0],
      ],
    ])
    expect(await lose('河南')).toEqual([])
    ops().showZongpan('zhi', '朱由栩')
    press('开释高墙')
    expect(beside('命之就藩')).toContain('国库−20')
  })

  test('passes from prince to prince as long as there are heirs, and a weak throne sees its guards grow', async () => {
    await begin([], { quarter: 4, authority: 30 })
    const old = Object.assign(house('dai'), { age: 70, health: 5, heirs: 1, mood: 90, guardMen: 0.5 })
    const told: string[] = []
    for (let winter = 0; winter < 200 && !old.gone; winter++) {
      told.push(...(await settle('fiefSeason')))
      if (old.generation > 1) Object.assign(old, { age: 70, health: 5 })
    }
    const deaths = told.filter((line) => line.startsWith('代王薨'))
    expect(deaths).toEqual([expect.stringContaining('世子嗣位，护卫循制衰减两成'), expect.stringContaining('绝嗣')])
    expect(told[0]).toBe('代王暗扩护卫至 0.54 万——皇威不振而野心炽，宜查罪证或裁护卫。')
    expect(
      Math.max(
        ...ops()
          .fiefs()
          .map(({ guardMen }) => guardMen),
      ),
    ).toBeLessThan(0.95)
    ops().showZongpan('fu')
    expect(text()).not.toContain('代王')
  })

  test('as an older reign has stored it keeps what it was, and gets an age', async () => {
    const { soundState } = await import('../www/core/saves/check')
    await begin()
    const stored = [
      { id: 'fu', name: '福王', seat: '洛阳', prov: '河南', wealth: 12, fields: 3, guard: 0, mood: 60, note: '', qEn: 16501 },
      { id: 'zhou', name: '周王', seat: '开封', prov: '河南', wealth: 45, fields: 2, guard: 1, guardMen: 0.12, mood: {}, age: 71 },
      7,
    ]
    const sound = soundState({ ...reign(), fiefs: stored })!.fiefs!
    expect(sound).toEqual([
      expect.objectContaining({ wealth: 12, guardMen: 0, age: 40, heirs: 1, qEn: 16501 }),
      expect.objectContaining({ guardMen: 0.12, mood: 50, age: 71, generation: 1 }),
    ])
  })
})

describe('a prince', () => {
  /** quarters pass until somebody has reported him */
  async function report(): Promise<void> {
    for (let quarter = 0; !answers().length; quarter++) {
      expect(quarter).toBeLessThan(40)
      await settle('zongfanTick')
    }
  }
  test('is punished step by step, each time for something on file, and each button says what it lacks', async () => {
    const him = prince('朱由彬', { virtue: 5 })
    await begin([him], { authority: 80 })
    const { unrest } = reign().provinces.湖广!
    ops().showZongpan()
    expect([beside('削护卫'), beside('圈禁高墙')]).toEqual([expect.stringContaining('须先有逾制密报在案'), expect.stringContaining('须先削其护卫')])
    press('密察')
    expect(isBarred('密察')).toBe(true)
    ops().closeModal()
    await report()
    press('密记于册')
    expect([him.yuzhi! > 0, reign().provinces.湖广!.unrest > unrest]).toEqual([true, true])
    ops().showZongpan()
    press('削护卫')
    expect([him.guards, him.yuzhi, beside('圈禁高墙'), isBarred('夺爵除籍')]).toEqual([0.2, 0, '旧罪已结——须再有逾制密报在案。', true])
    ops().closeModal()
    await report()
    press('下旨切责')
    expect(him.virtue).toBe(8)
    ops().showZongpan()
    press('圈禁高墙')
    expect([him.guards, ops().clanGuardPay(), buttons().some(({ textContent }) => /复护卫|召回|密察/.test(textContent!))]).toEqual([0, 0, false])
    const before = JSON.stringify([him, reign().provinces.湖广])
    reign().zongshi = 10
    for (let quarter = 0; quarter < 60; quarter++) expect(await settle('zongfanTick', '_pwTick')).toEqual([])
    expect(JSON.stringify([him, reign().provinces.湖广])).toBe(before)
    press('开释高墙')
    expect([him._quanjin, him.guards, him.fiefed, isBarred('削护卫')]).toEqual([0, 0, '武昌府', true])
  })

  test('who is stripped of his rank is gone for good, and the others plead for him', async () => {
    const him = prince('朱由彬', { yuzhi: 2, _cz: 1 })
    const others = [...'栩楠杰桢柏桓桐梓棣松楹榕檀朴桂栋标检校棋榆柳桦杉林楚'].map((letter, i) =>
      prince(`朱由${letter}`, { fiefed: null, loyalty: 12 + i }),
    )
    await begin([him, ...others])
    ops().showZongpan()
    press('夺爵除籍')
    press('夺 爵')
    expect(heading()).toBe('诸藩联疏 · 为湘王讼')
    press('峻拒之')
    expect([him.deposed, others[0]!.loyalty, others[25]!.loyalty, reign().xungui]).toEqual([true, 3, 28, 51])
    ops().showZongpan()
    expect([text().includes('朱由彬'), text().includes('朱由栩')]).toEqual([false, true])
  })

  test('in a city that the enemy holds he gets no decree, and nobody reports him', async () => {
    await begin([prince('朱由彬', { virtue: 5, _micha: 1 })])
    reign().fuRaided.武昌府 = 'lost'
    for (let quarter = 0; quarter < 40; quarter++) await settle('zongfanTick')
    ops().showZongpan()
    expect([reign().clanPrinces[0]!.yuzhi, text().includes('诏使不通'), beside('召回还京'), beside('密察')]).toEqual([
      undefined,
      true,
      undefined,
      undefined,
    ])
  })

  test('goes to a seat that nobody holds in a province that stands, under a title that nobody has had', async () => {
    const at = (name: string, fiefed: string, fiefTitle: string) => prince(name, { fiefed, fiefTitle })
    const him = prince('朱由彬', { fiefed: null, fiefTitle: null, guards: 0 })
    const boy = prince('朱由栩', { fiefed: null, born: 1640, guards: 0 })
    await begin([him, boy, at('朱由楠', '武昌府', '湘'), prince('朱由杰', { dead: true, fiefed: '长沙府', fiefTitle: '辽' })])
    reign().provinces.河南!.lostTo = 'rebels'
    Object.assign(reign().fuOwn, { 太原府: 'lost', 开封府: 'ming' }) // an army has won back the one city so far
    reign().princes = [{ ...at('朱慈焕', '成都府', '谷'), dead: true }]
    ops().showZongpan('zhi', boy.id)
    expect(beside('命之就藩')).toContain('今春秋 10')
    press('朱由彬')
    press('命之就藩')
    expect(buttons().flatMap(({ textContent }) => /之国(..)府/.exec(textContent!)?.[1] ?? [])).toEqual([
      '西安',
      '长沙',
      '桂林',
      '衡州',
      '南昌',
      '济南',
    ])
    press('之国长沙府')
    expect([him.fiefed, him.fiefTitle, him.guards, reign().treasury, reign().zongshi]).toEqual(['长沙府', '宁', 0.5, 180, 64])
    expect(ops().clanGuardPay()).toBe(2)
    press('召回还京')
    expect([him.fiefed, him.guards, heading()]).toEqual([null, 0, '朱由彬'])
  })

  test.each([
    ['joins rebels who are stronger', 6, '张献忠', 8.1],
    ['leads those who are weaker', 1, '朱由彬', 3.1],
    ['begins alone', 0, '朱由彬', 2.1],
  ])('who is not arrested in time %s', async (_, men, leader, sum) => {
    const him = prince('朱由彬', { _yexin: 90 })
    await begin([him], { quarter: 4, authority: 30 })
    if (men) reign().forces.rebels.湖广 = { name: '献营', leader: '张献忠', men, supply: 50, support: 50 }
    const told: string[] = []
    while (!him.dead) told.push(...(await settle('_pwTick')))
    expect([told[0], reign().forces.rebels.湖广!.leader, reign().forces.rebels.湖广!.men]).toEqual([
      expect.stringContaining('举兵于湖广'),
      leader,
      sum,
    ])
    expect([reign().zongshi, reign().authority, him.deathCause]).toEqual([50, 27, '谋反'])
    expect(await settle('_pwTick')).toEqual([])
  })

  test('of seventy obeys no recall; the secret police take him or drive him to arms', async () => {
    const outcomes = new Set<string | undefined>()
    for (let seed = 0; seed < 12; seed++) {
      const [him, son] = [prince('朱由彬', { _yexin: 70 }), prince('朱慈焕', { fiefed: '长沙府', fiefTitle: '辽' })]
      await begin([him], { princes: [son] })
      ops().showZongpan('zhi', son.id)
      expect([isBarred('召回还京'), isBarred('缇骑缉拿')]).toEqual([false, true])
      press('湘王')
      expect([isBarred('召回还京'), isBarred('缇骑缉拿')]).toEqual([true, false])
      press('缇骑缉拿')
      press('下旨缉拿')
      outcomes.add(him.deathCause)
      expect([reign().energy, reign().forces.rebels.湖广?.leader === him.name]).toEqual([77, him.deathCause === '谋反'])
    }
    expect([...outcomes].sort()).toEqual(['缇骑缉拿下狱', '谋反'])
  })
})

test('what a prince’s guards cost stands in the clan’s stipends; the register is closed to the southern scenario', async () => {
  const { _seasonPay } = await import('../www/realm/treasury/spending')
  await begin([prince('朱由彬', { guards: 1 }), prince('朱由栩', { guards: 0.6 })])
  const { clanPay } = _seasonPay()
  reign().clanPrinces[0]!.guards = 0.8
  expect(clanPay - _seasonPay().clanPay).toBeCloseTo(0.4)
  reign().nmMode = true
  ops().showZongpan()
  expect([notice(), logged]).toEqual([expect.stringContaining('不属行在'), []])
})
