import { beforeEach, describe, expect, test } from 'vitest'
import { eraTextYear } from '../www/core/calendar'
import type { Flags, GameState } from '../www/core/state'
import type { ClanPrinceRecord, PrinceRecord } from '../www/family/person'
import { buttons, heading, logged, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone, startCounting } from './someone'

// Who follows the emperor, who would like to, and what he can do about it.

beforeEach(async () => {
  startCounting()
  await newDevice()
})

const prince = (name: string, changes: Partial<PrinceRecord> = {}): PrinceRecord => ({ id: name, name, born: 1630, mother: '', ...changes })
const [one, two, three] = ['朱慈焕', '朱慈灿', '朱慈炜'] as const
const MEANS = { energy: 60, treasury: 300, neichu: 60, authority: 60, wenguan: 50, xungui: 50, people: 50, partyHeat: 20 }
const begin = (princes: PrinceRecord[], flags: Partial<Flags> = {}, changes: Partial<GameState> = {}): Promise<void> =>
  rule({ year: 1647, quarter: 2, ...MEANS, princes, ...changes }, { _guide_donggong: 1, ...flags })
const barred = (words: string): string | undefined => buttons().find(({ textContent }) => textContent!.includes(words))?.title
const his = (id: string): ClanPrinceRecord => [...reign().princes, ...reign().clanPrinces].find((other) => other.id === id)!
/** the report's lines, without their tags */
async function settle(step: 'duodiTick' | 'princeLifeTick' | 'zezhengTick' | 'princeSeasonDrift'): Promise<string> {
  const { newReport } = await import('../www/core/report')
  const { settling, goOn } = await import('../www/core/shell/questions')
  const report = newReport()
  settling(() => ops()[step](report))
  goOn()
  return report.lines.map((line) => line.text).join('\n')
}
/** until chance has it so */
async function until(done: () => boolean, step: () => unknown): Promise<void> {
  for (let tries = 0; !done(); tries++) {
    if (tries > 300) throw new Error('it never happens')
    await step()
  }
}

describe('the contest', () => {
  const boy = { born: 1645 }
  test.each<[string, PrinceRecord[], Partial<Flags>, string | undefined, string, number]>([
    ['nobody', [], {}, undefined, '', 0],
    ['one prince has them all', [prince(one)], {}, one, `东林${one} 勋贵${one} 宦官${one}`, 0],
    ['of equals the first in the register', [prince(one), prince(two)], {}, one, `东林${one} 浙党${two} 勋贵${one} 宦官${one}`, 2],
    [
      'the named heir, a little behind',
      [prince(one, { prestige: 45 }), prince(two)],
      { taizi: two },
      two,
      `东林${two} 浙党${one} 勋贵${one} 宦官${one}`,
      2,
    ],
    [
      'the named heir, in the shade',
      [prince(one, { prestige: 46 }), prince(two)],
      { taizi: two },
      two,
      `东林${one} 浙党${two} 勋贵${one} 宦官${one}`,
      2,
    ],
    ['a grown son before a small one, from his seat too', [prince(one, boy), prince(two, { fiefed: '武昌府' })], {}, two, '', 0],
    ['nobody out of prison while there is another', [prince(one, { fiefed: '武昌府', _quanjin: 1 }), prince(two, boy)], {}, two, '', 0],
    ['no outcast, though he was named', [prince(one, { deposed: true }), prince(two, boy)], { taizi: one }, two, '', 0],
    ['each change of heir is remembered', [prince(one)], { yichuCount: 2, successionHeat: 3 }, one, `东林${one} 勋贵${one} 宦官${one}`, 7],
  ])('%s', async (_, princes, flags, heir, backed, heat) => {
    await begin(princes, flags)
    const state = ops().successionState()
    const sides = Object.entries(state.back).map(([party, id]) => party + id)
    expect([state.heir?.id, sides.join(' '), state.heat]).toEqual([heir, backed, heat])
  })
})

describe('the Eastern Palace', () => {
  test('names a boy of six without any stir, and once', async () => {
    await begin([prince(one, { born: 1642 }), prince(two, { born: 1641 })], {}, { authority: 29 })
    ops().openDonggong(one)
    expect(barred('册为储君')).toContain('六岁垂髫')
    ops().openDonggong(two)
    expect(barred('册为储君')).toContain('皇威不足三十')
    reign().authority = 30
    ops().openDonggong(two)
    press('册为储君')
    const { flags, authority, wenguan, officials } = reign()
    expect([flags.taizi, flags.successionHeat ?? 0, authority, wenguan, his(two).prestige]).toEqual([two, 0, 32, 52, 38])
    expect([notice().includes('新进二士'), officials.length > 2, barred('册为储君')]).toEqual([true, true, undefined])
  })

  test('a grown one only against those who lose by it; the heir who was set aside may come back armed', async () => {
    const [friend, other] = [someone({ faction: '东林', loyalty: 60 }), someone({ faction: '楚党', loyalty: 60 })]
    const princes = [prince(one, { prestige: 80 }), prince(two, { prestige: 30 })]
    await begin(princes, { taizi: one }, { officials: [friend, other] })
    await until(
      () => !!reign().flags.gongbianRisk,
      () => {
        Object.assign(reign(), { authority: 60, wenguan: 50 })
        Object.assign(reign().flags, { taizi: one, yichuCount: 0, successionHeat: 0 })
        Object.assign(princes[0]!, { prestige: 80 })
        Object.assign(princes[1]!, { prestige: 30 })
        Object.assign(friend, { loyalty: 60 })
        ops().openDonggong(two)
        press('更易储位')
        expect(text()).toContain('恐有夺门之祸')
        press('朕意已决')
      },
    )
    const { flags, authority, wenguan } = reign()
    expect([flags.taizi, flags.yichuCount, flags.successionHeat, authority, wenguan]).toEqual([two, 1, 3, 56, 44])
    expect([his(one).prestige, friend.loyalty, other.loyalty, flags.gongbianRisk]).toEqual([70, 52, 60, one])
    expect(ops().tryGongbian()).toBe(true)
    expect([text().includes(`${one}的旧党`), reign().authority]).toEqual([true, 48])
    press('止于首恶')
    expect([his(one).prestige, his(two).prestige, ops().tryGongbian()]).toEqual([73, 35, false])
  })
  test.each<[string, Partial<PrinceRecord>, Partial<Flags>]>([
    ['is dead', { dead: true }, {}],
    ['has left for his seat', { fiefed: '武昌府' }, {}],
    ['is the heir again', {}, { taizi: one }],
  ])('nobody storms the gates for a prince who %s', async (_, changes, flags) => {
    await begin([prince(one, changes), prince(two)], { gongbianRisk: one, ...flags })
    expect([ops().tryGongbian(), heading(), reign().flags.gongbianRisk]).toEqual([false, '', undefined])
  })

  test('examines, sends on errands once a year, and marries a prince', async () => {
    await begin([prince(one, { talent: 60, virtue: 60, persona: '仁厚', born: 1634 })], {}, { grain: 9 })
    ops().openDonggong()
    expect(barred('赐 婚')).toContain('年方13')
    press('召见考校')
    expect([reign().energy, notice().includes('考校')]).toEqual([56, true])
    press('命其办差')
    expect([text().includes('胜算约85%'), barred('赈灾')]).toEqual([true, expect.stringContaining('赈灾无米')])
    press('代祭')
    expect(barred('命其办差')).toContain('本年已遣过一次差')
    his(one).born = 1630
    const { prestige = 30 } = his(one)
    ops().openDonggong()
    press('赐 婚')
    press('聘文官之女')
    expect([reign().xungui, his(one).prestige, reign().flags.successionHeat]).toEqual([48, prestige + 5, 1])
    expect(his(one).married).toMatch(/^文官.氏女$/)
    for (const left of [54, 48]) {
      press('纳良娣')
      press('纳勋贵之女')
      expect(reign().neichu).toBe(left)
    }
    expect([barred('纳良娣'), his(one).ceQie]).toEqual([expect.stringContaining('良娣已备二员'), 2])
  })

  test('a son who is sent to his seat leaves the quarrel; two never share one, and none lies in a lost province', async () => {
    const others = [prince(two, { fiefed: '开封府' }), prince(three, { born: 1632 })]
    await begin([prince(one), ...others], { successionHeat: 5 })
    reign().provinces.陕西!.lostTo = '闯'
    ops().openDonggong(one)
    press('命之就藩')
    expect(['开封府', '西安府', '武昌府'].map((seat) => text().includes(`之国${seat}`))).toEqual([false, false, true])
    press('之国武昌府')
    expect([his(one).fiefed, his(one).guards, reign().treasury, reign().flags.successionHeat]).toEqual(['武昌府', 0.5, 280, 3])
    expect(Object.values(ops().successionState().back)).toEqual([three, three, three])
    expect(buttons().some(({ textContent }) => /更易储位|补立储君|训 斥/.test(textContent!))).toBe(false)
  })

  test('a southern court adopts one', async () => {
    await begin([], {}, { nmMode: 1, nanming: 1, nmRegime: 'longwu', zhengtong: 40 })
    ops().openDonggong()
    press('册立储君')
    expect([reign().flags.taizi, reign().zhengtong, reign().energy, text().includes('朱琳源')]).toEqual(['prince_nm', 44, 56, true])
  })
})

describe('two sons at court', () => {
  const scandals = { _zhenY: 1640, _tingjiY: 1640, _yaoshuY: 1640 }
  test.each<[string, number, Partial<PrinceRecord>]>([
    ['两不问', 1, { prestige: 40 }],
    ['申饬攻讦者', -1, { prestige: 42 }],
    ['严加训斥', -1, { prestige: 36, bond: 47 }],
  ])('are fought over before the throne: %s moves the heat as it says', async (words, by, standing) => {
    const men = ['东林', '浙党', '勋贵', '宦官'].map((faction) => someone({ faction, loyalty: 60 }))
    await begin([prince(one, { prestige: 40 }), prince(two, { prestige: 40 })], { successionHeat: 40, ...scandals }, { officials: men })
    const report = await settle('duodiTick')
    const [, accuser, accused] = /储位暗争：(..)弹章攻讦(...)——/.exec(report)!
    expect([heading(), reign().flags.successionHeat]).toEqual([`${accuser}攻讦${accused}`, 41])
    press(words)
    expect([reign().flags.successionHeat, his(accused!)]).toEqual([41 + by, expect.objectContaining(standing)])
  })

  test('a heir far above the others calms them, and a single one has nobody to fight', async () => {
    await begin([prince(one, { prestige: 50 }), prince(two, { prestige: 40 })], { successionHeat: 40 })
    for (let quarter = 0; quarter < 20; quarter++) expect(await settle('duodiTick')).toBe('')
    expect(reign().flags.successionHeat).toBeLessThan(40)
    his(two).dead = true
    const heat = reign().flags.successionHeat
    for (let quarter = 0; quarter < 20; quarter++) await settle('duodiTick')
    expect(reign().flags.successionHeat).toBe(heat)
  })

  test('poison, club and pamphlet come once each; who was to die dies whatever is decided', async () => {
    await begin([prince(one), prince(two)], { successionHeat: 60 }, { intel: 59 })
    const seen: string[] = []
    await until(
      () => ['_zhenY', '_tingjiY', '_yaoshuY'].every((mark) => mark in reign().flags),
      async () => {
        reign().flags.successionHeat = 60
        const report = await settle('duodiTick')
        const title = heading()
        seen.push(title)
        if (title === '鸩毒之案') {
          expect(barred('厂卫穷治')).toContain('耳目未密')
          press('秘而弥缝')
          expect(reign().princes.filter(({ dead }) => dead).length).toBe(report.includes('毒发不治') ? 1 : 0)
          reign().princes = [prince(one), prince(two)]
          Object.assign(reign(), { asked: [], waiting: [] })
          ops().closeModal()
        } else press(title === '梃击之案' ? '定为疯癫' : title === '妖书流播' ? '焚其书' : '两不问')
      },
    )
    expect(seen.filter((title) => !title.includes('攻讦')).sort()).toEqual(['妖书流播', '梃击之案', '鸩毒之案'])
  })

  test.each([
    ['东林', '兵科给事中'],
    ['宦官', '司礼监随堂太监'],
  ])('who lied for %s pays for it, and nobody of his party who is at home or far away', async (faction, pos) => {
    const [home, afar] = [someone({ faction, pos: '致仕归田' }), someone({ faction, post: '云南', postRole: '巡抚', pin: 3 })]
    const liar = someone({ faction, pos, pin: 7 })
    await begin([prince(one), prince(two)], scandals, { officials: [home, afar, liar], intel: 60 })
    await until(
      () => !!liar._pinPenalty,
      async () => {
        reign().flags.successionHeat = 40
        reign().energy = 60
        await settle('duodiTick')
        press('下厂卫密查')
      },
    )
    expect([home._pinPenalty, afar._pinPenalty, liar.cv?.some((line) => line.includes('构陷懿亲'))]).toEqual([undefined, undefined, true])
  })
})

describe('death', () => {
  /** nobody lives so long */
  const ancient = { born: 900 }
  test('the heir’s leaves his place to whoever is still alive when it is asked', async () => {
    await begin([prince(one, { ...ancient, health: 20, sons: 1 }), prince(two, { talent: 40 }), prince(three, { talent: 60 })], { taizi: one })
    await settle('princeLifeTick')
    expect([heading(), reign().flags.taizi, his(one).deathCause]).toEqual(['储君薨逝 · 议储', undefined, '病薨'])
    expect(['立长', '立贤', '立皇太孙', '缓议'].map((way) => buttons().some(({ textContent }) => textContent!.includes(way)))).toEqual([
      true,
      true,
      true,
      true,
    ])
    his(two).dead = true
    const { refreshQuestion } = await import('../www/core/shell/questions')
    refreshQuestion()
    expect(buttons().some(({ textContent }) => textContent!.includes(`册 ${two}`))).toBe(false)
    press('立皇太孙')
    const child = his(reign().flags.taizi!)
    expect(child).toMatchObject({ gen: 2, born: 1647, fatherId: one, zi: '和' })
    expect([his(one).sons, his(three)._rivalHeir, reign().flags.successionHeat]).toEqual([0, 1647, 2])
  })
  test('an heir who gave the throne back leaves sons whom everybody knows', async () => {
    const sons = [prince('朱和坤', { born: 1640, fatherId: one }), prince('朱和培', { born: 1638, fatherId: one })]
    await begin([prince(one, { ...ancient, health: 20, sons: 2 }), ...sons.map((son) => ({ ...son, gen: 2 }))], { taizi: one })
    await settle('princeLifeTick')
    press('立皇太孙')
    expect([reign().flags.taizi, reign().princes.length]).toEqual(['朱和培', 3])
  })

  test('a sudden one is asked about first, and poison is found', async () => {
    await begin([prince(one, { ...ancient, health: 90 }), prince(two)], { taizi: one })
    await settle('princeLifeTick')
    expect([heading(), his(one).deathCause]).toEqual(['储君暴薨 · 治丧', '暴薨'])
    his(one).deathCause = '暴薨（疑鸩）'
    press('诏太医验视')
    expect([notice().includes('毒也'), heading()]).toEqual([true, '储君薨逝 · 议储'])
    press('立长')
    expect([reign().flags.taizi, reign().flags.successionHeat]).toEqual([two, 2])
  })

  test('of another prince, the guilty one is in office and of no great rank', async () => {
    const innocent = [
      someone({ pos: '礼部尚书', pin: 2 }),
      someone({ pos: '革职闲住', pin: 5 }),
      someone({ pos: '兵部郎中', pin: 5, faction: '宦官' }),
    ]
    const culprit = someone({ pos: '兵部郎中', pin: 5 })
    await begin([], {}, { officials: [...innocent, culprit], intel: 60 })
    await until(
      () => culprit.pos === '革职闲住',
      async () => {
        reign().princes = [prince(one, { ...ancient, health: 90 })]
        await settle('princeLifeTick')
        press('诏锦衣卫暗查')
      },
    )
    expect([innocent.map(({ pos }) => pos), culprit.cv?.length]).toEqual([['礼部尚书', '革职闲住', '兵部郎中'], 1])
  })

  test('takes the sons of former emperors too', async () => {
    await begin([], {}, { clanPrinces: [prince(one, { ...ancient, fiefed: '武昌府', fiefTitle: '湘' }), prince(two)] })
    expect(await settle('princeLifeTick')).toContain(`湘王${one} 薨`)
    expect(reign().clanPrinces.map(({ dead }) => !!dead)).toEqual([true, false])
  })

  test('a married prince has sons, and the quarter of the last one is noted', async () => {
    await begin([prince(one, { married: '文官陈氏女' })])
    await until(
      () => !!his(one).sons,
      () => {
        his(one).health = 90
        return settle('princeLifeTick')
      },
    )
    expect(his(one).sonQ).toBe(1647 * 4 + 2)
  })
})

describe('a regent in Nanjing', () => {
  test('is the heir, fourteen and at court; he stays it when another is named, and when the capital falls', async () => {
    await begin([prince(one, { born: 1634 }), prince(two)], { taizi: one }, { treasury: 29 })
    ops().jianGuo()
    expect(reign().flags.taiziNJ).toBeUndefined() // thirteen, and nobody goes in his place
    his(one).born = 1633
    ops().openTreasury()
    expect(barred('赴南京监国')).toContain('至少需库银30万')
    reign().treasury = 100
    ops().openTreasury()
    press('赴南京监国')
    press('朕意已决')
    expect([reign().flags._njId, reign().treasury, reign().authority, ops()._njWho()?.name]).toEqual([one, 70, 55, one])
    ops().openDonggong(one)
    expect(barred('召见考校')).toContain('监国在外')
    reign().flags.taizi = two
    ops().enterNanming('')
    expect(reign().log.some((line) => line.includes(`皇子${one}即位于南京`))).toBe(true)
  })
  test.each([
    ['the heir who was sent there', { taiziNJ: true, taizi: one, _njId: one }, one, 16, true],
    ['a prince of Fu, when nobody was', { taizi: one }, '朱由崧', 37, false],
  ])('%s reigns when the capital falls, and nobody asks him for an era', async (_, flags, name, age, saved) => {
    await begin([prince(one, { born: 1628 }), prince(two)], flags, { year: 1644 })
    ops().enterNanming('')
    press('传檄天下')
    const { emperorName, generation, clanPrinces, authority } = reign()
    expect([emperorName, reign().age, generation, eraTextYear(1644, reign()), eraTextYear(1643, reign()), heading()]).toEqual([
      name,
      age,
      1,
      '弘光1年',
      '崇祯17年',
      '',
    ])
    expect([clanPrinces.some((brother) => brother.name === two && !brother.dead), authority]).toEqual([saved, 35])
    delete reign().nanming // the capital is won back
    expect(eraTextYear(1648, reign())).toBe('弘光5年')
  })
  test('an emperor who flees there himself stays on the throne', async () => {
    await begin([prince(one, { born: 1628 })], { taizi: one, kejuHeld: 1643 }, { year: 1644, age: 33, treasury: 1 })
    ops().jiashenSouth()
    expect(text()).toContain('看图的还是你')
    expect(text()).toContain('留都户部开了旧库，点得 40 万两')
    expect([reign().flags._sjLog, reign().flags.kejuHeld]).toEqual([['车驾南迁，驻跸南京'], undefined])
    press('传檄天下')
    expect([reign().generation ?? 0, reign().age, reign().princes.length, eraTextYear(1644, reign()), reign().flags.taiziNJ]).toEqual([
      0,
      33,
      1,
      '弘光1年',
      undefined,
    ])
  })
  test('the regency ends with him, and with nobody else', async () => {
    await begin([prince('朱慈烺', { hist: true }), prince(two)], { taiziNJ: true })
    const { princeDies } = await import('../www/family/children/house')
    princeDies(his(two), '病薨')
    expect(reign().flags.taiziNJ).toBe(true)
    princeDies(his('朱慈烺'), '病薨') // older reigns did not note whom they had sent
    expect(reign().flags.taiziNJ).toBeUndefined()
  })
  test('comes home', async () => {
    await begin([prince(one)], { taizi: one, taiziNJ: true, _njId: one })
    ops().openTreasury()
    press('召太子还京')
    expect([reign().flags.taiziNJ, reign().wenguan]).toEqual([undefined, 52])
  })
})

describe('who was passed over', () => {
  const rival = (changes: Partial<ClanPrinceRecord> = {}): ClanPrinceRecord => ({ ...prince(one), rival: 1, loyalty: 40, ...changes })
  const later = (clanPrinces: ClanPrinceRecord[], counter = 40): Promise<void> =>
    begin([], { _zezheng: counter }, { generation: 1, eraName: '景和', eraY0: 1640, clanPrinces })
  test('murmurs; rebuked, he has half his stipend left', async () => {
    await later([rival()])
    expect(await settle('zezhengTick')).toContain('流言沮格新政')
    press('严旨申饬')
    expect([his(one)._luHalf, his(one).loyalty, reign().flags._zezheng]).toEqual([true, 30, 39])
  })
  test.each<[string, ClanPrinceRecord[], number]>([
    ['in prison he is silent', [rival({ _quanjin: 1 })], 40],
    ['when the last one is gone, it is over', [rival({ dead: true }), rival({ id: two, name: two, rival: 0 })], 0],
  ])('%s', async (_, clan, counter) => {
    await later(clan)
    expect([await settle('zezhengTick'), reign().flags._zezheng]).toEqual(['', counter])
  })
})

describe('the emperor falls ill', () => {
  async function share(changes: Partial<GameState>, flags: Partial<Flags> = {}): Promise<number> {
    await begin([], flags, { quarter: 4, ...changes })
    let ill = 0
    for (let winter = 0; winter < 400; winter++) {
      delete reign().flags.illYear
      if (!ops().tryIllness()) continue
      ill++
      Object.assign(reign(), { asked: [], waiting: [] })
      ops().closeModal()
    }
    return ill / 400
  }
  test('in winter, once a year, and twice as easily after he has only rested', async () => {
    expect([await share({ quarter: 3 }), await share({ year: 1640 })]).toEqual([0, 0])
    expect(await share({})).toBeCloseTo(0.25, 1)
    expect(await share({}, { jingshe: 1646 })).toBeCloseTo(0.5, 1)
    expect(await share({ year: 1640, bodyTier: 2 })).toBeCloseTo(0.45, 1)
    reign().flags.illYear = 1640
    expect(ops().tryIllness()).toBe(false)
  })
  test('and is asked how he wants to be cured', async () => {
    await begin([], {}, { quarter: 4, bodyTier: 2, tire: 7 })
    await until(
      () => heading() !== '',
      () => ops().tryIllness(),
    )
    press('静摄节劳')
    expect([reign().tire, reign().bodyTier, reign().energy, reign().flags.jingshe]).toEqual([0, 0, 65, 1647])
    expect(logged).toEqual([])
  })
})

test('what is thought of a prince follows what he is', async () => {
  const worth = { talent: 60, virtue: 40 }
  await begin([prince(one, { ...worth, prestige: 30 }), prince(two, { ...worth, prestige: 61 }), prince(three, { ...worth, prestige: 59 })])
  await settle('princeSeasonDrift')
  expect(reign().princes.map(({ prestige }) => prestige)).toEqual([31, 60, 59])
})
