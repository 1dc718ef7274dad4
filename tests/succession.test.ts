import { beforeEach, describe, expect, test } from 'vitest'
import { eraTextYear } from '../www/core/calendar'
import type { Flags, GameState } from '../www/core/state'
import type { ClanPrinceRecord, LineageEntry, PrinceRecord } from '../www/family/person'
import { answers, dismiss, heading, logged, newDevice, notice, openApp, ops, press, reign, seeVideo, text } from './player'
import { rule } from './quarters'

// A reign ends and the realm goes on: the next emperor, his family, his era, and what his forebear is called.

beforeEach(() => newDevice())

const prince = (name: string, changes: Partial<PrinceRecord> = {}): PrinceRecord => ({ id: name, name, born: 1625, mother: '', ...changes })
const [heir, second, third] = ['朱慈焕', '朱慈灿', '朱慈炜'] as const
const begin = (changes: Partial<GameState> = {}, flags: Partial<Flags> = {}): Promise<void> =>
  rule({ year: 1650, quarter: 2, age: 39, treasury: 300, princes: [prince(heir)], ...changes }, flags)
const reignOver = (changes: Partial<LineageEntry> = {}): LineageEntry => ({
  ...{ gen: 0, era: '崇祯', miao: '世祖', shi: '睿皇帝', y0: 1627, y1: 1650, eid: 'chanwei', verdict: '知进知退。', heir },
  ...changes,
})
const offered = (): string[] => answers().flatMap(({ textContent }) => /改元「(..)」/.exec(textContent!)?.[1] ?? [])
/** the first of the five is taken */
function takeEra(): string {
  const [era] = offered()
  press(`改元「${era}」`)
  press('朕继大统')
  return era!
}
const clansman = (name: string): ClanPrinceRecord | undefined => reign().clanPrinces.find((one) => one.name === name)

test('he steps down in 1650; killed at the choice of an era, the app offers the same five, and nobody loses what he had', async () => {
  const seat = { fiefed: '武昌府', fiefTitle: '湘', guards: 0.8, yuzhi: 2, loyalty: 0 }
  const prisoner = { fiefed: '开封府', fiefTitle: '辽', guards: 0, _quanjin: 1, _luHalf: true } as const
  const princes = [
    prince(second, { ...seat, born: 1624 }),
    prince(heir),
    prince(third, { ...prisoner, _rivalHeir: 1648 }),
    prince('朱慈炅', { dead: true }),
  ]
  await begin({ princes }, { taizi: heir, taiziNJ: true, _njId: heir, successionHeat: 9, yichuCount: 1, gongbianRisk: second })
  ops().showAbdicate()
  press('禅位而继')
  const five = offered()
  expect([heading(), new Set(five).size]).toEqual(['登 基 改 元', 5])
  dismiss()
  expect([heading(), notice()]).toEqual(['登 基 改 元', expect.stringContaining('请圈定其一')])
  await openApp()
  press('已阅读并同意')
  press('继续')
  expect(offered()).toEqual(five)

  const era = takeEra()
  expect([eraTextYear(1650, reign()), text().includes(`${era}1年`), reign().emperorName, reign().generation]).toEqual([`${era}1年`, true, heir, 1])
  expect([clansman(second), clansman(third), reign().clanPrinces.length, reign().princes]).toEqual([
    expect.objectContaining({ ...seat, relation: '皇兄', rival: 0 }),
    expect.objectContaining({ ...prisoner, relation: '皇弟', rival: 1 }),
    2,
    [],
  ])
  const { taizi, taiziNJ, successionHeat, yichuCount, gongbianRisk, _zezheng, taishang } = reign().flags
  expect([taizi, taiziNJ, successionHeat, yichuCount, gongbianRisk]).toEqual([undefined, undefined, undefined, undefined, undefined])
  expect([_zezheng, taishang]).toEqual([1, expect.objectContaining({ name: '朱由检', era: '崇祯', born: 1611 })])
  ops().showZongmiao()
  expect(['崇祯', '他日庙号', '1627–1650年', '在位24年', `${era}1年`].every((words) => text().includes(words))).toBe(true)
  ops().showTaimiao()
  expect(text()).toContain('虚席以待')
  expect(logged).toEqual([])
})

test('he retires after his victory and lives on, and none of his son’s sons was born to a boy', async () => {
  await begin({ princes: [prince(heir, { born: 1633, married: '文官许氏女', sons: 2 })] }, { taizi: heir, zxDone: 1 })
  ops().victoryRetire('zx')
  press('传位继位')
  expect([notice(), text()]).toEqual([expect.stringContaining('太上皇'), expect.stringContaining('太上皇退居西苑')])
  takeEra()
  expect([reign().flags.taishang?.name, reign().princes.map(({ born }) => born)]).toEqual(['朱由检', [1648, 1649]])
})

test('his son gives the throne back: he is as old as he would be, and has his sons about him again', async () => {
  await begin(
    {
      princes: [
        prince(heir, { prestige: 66, tutorId: 'a', _once: { zhuazhou: 1 } }),
        prince(second, { tutorId: 'b' }),
        prince('朱慈炤', { dead: true }),
      ],
    },
    { taizi: heir },
  )
  ops().showAbdicate()
  press('禅位而继')
  takeEra()
  const { soundState } = await import('../www/core/saves/check')
  const stored = JSON.parse(JSON.stringify(reign()))
  expect(soundState(stored)?.flags?.taishang).toEqual(stored.flags.taishang)
  const born = { ...prince('朱和坤', { born: 1651 }), gen: 2 }
  Object.assign(reign(), { year: 1655, age: 30, princes: [born] })
  ops().confirmAbdicateTaishang()
  expect(text()).toContain(`${heir}仍回东宫`)
  const { emperorName, age, princes, clanPrinces, haremLadies, flags, lineage, generation } = reign()
  expect([emperorName, age, flags.taizi, flags.taishang, clanPrinces, lineage, generation]).toEqual(['朱由检', 44, heir, undefined, [], [], 0])
  expect(princes.map(({ name, gen, dead, fatherId }) => [name, gen, !!dead, fatherId])).toEqual([
    [heir, 1, false, undefined],
    [second, 1, false, undefined],
    ['朱和坤', 2, false, heir],
    ['朱慈炤', undefined, true, undefined],
  ])
  expect(princes.some(({ tutorId }) => tutorId)).toBe(false) // their teachers of then may be dead
  expect([princes[0]!.prestige, haremLadies.some(({ id }) => id === 'hz_zhou'), eraTextYear(1655, reign())]).toEqual([66, true, '崇祯29年'])
  expect(
    ops()
      ._tm()
      .seats.some(({ gen }) => gen === 0),
  ).toBe(false) // no tablet of the living: his next end may name him otherwise
})

test('what his consorts expected when he went is born: the clan’s, or his own again once he is back', async () => {
  const expecting = (count: number, birthIn: number) =>
    Array.from({ length: count }, (_, i) => ({ id: `hz_${birthIn}_${i}`, name: `某${i}嫔`, title: '嫔', favor: 50, withChild: true, birthIn }))
  const settle = async (): Promise<void> => {
    const { newReport } = await import('../www/core/report')
    ops().resolveHaremBirths(newReport())
  }
  await begin({ haremLadies: [...expecting(9, 1), ...expecting(9, 2)] })
  ops().showAbdicate()
  press('禅位而继')
  takeEra()
  await settle()
  const inClan = reign().clanPrinces.map(({ relation, name }) => relation + name.slice(0, 2))
  expect([inClan.length + reign().princesses.length, new Set(inClan), reign().princes]).toEqual([9, new Set(['皇弟朱慈']), []])
  ops().confirmAbdicateTaishang()
  expect(reign().haremLadies.filter(({ withChild }) => withChild).length).toBe(9) // and nobody conceives twice
  await settle()
  const { princes, princesses, clanPrinces, haremLadies, flags } = reign()
  expect([princes.length - 1 + princesses.length, clanPrinces, flags.unborn, haremLadies.length]).toEqual([18, [], [], 18])
  expect(princes.every(({ gen, fatherId }) => gen === 1 && !fatherId)).toBe(true)
})

test('back on the throne he has his own kin about him, and none of his son’s wives', async () => {
  const kin = (name: string, born: number, relation: string): ClanPrinceRecord => ({ ...prince(name, { born }), relation })
  const clanPrinces = [kin('朱由楠', 1613, '皇弟'), kin('朱慈灿', 1630, '皇侄')]
  await begin({ haremLadies: [], princes: [prince(heir, { fiefed: '武昌府', fiefTitle: '湘' })], clanPrinces })
  ops().showAbdicate()
  press('禅位而继')
  takeEra()
  expect(clansman('朱由楠')?.relation).toBe('皇叔')
  reign().haremLadies = [{ id: 'hz_r1', name: '王嫔', title: '嫔', favor: 50 }]
  clansman('朱慈灿')!.fiefed = '武昌府' // his cousin has his old seat
  reign().officials[0]!._promise = { type: 'bao', txt: '许以保全', exp: 9999 as never }
  ops().confirmAbdicateTaishang()
  expect([reign().haremLadies, reign().officials[0]!._promise]).toEqual([[], undefined])
  expect(reign().princes.map(({ name, fiefed }) => [name, fiefed])).toEqual([[heir, null]])
  expect(reign().clanPrinces.map(({ name, relation }) => name + relation)).toEqual(['朱由楠皇弟', '朱慈灿皇侄'])
})

test('his son has fled to Nanjing since: the father counts its years too, and again when he returns once more', async () => {
  await begin()
  const stepDown = (): void => {
    ops().showAbdicate()
    press('禅位而继')
    takeEra()
  }
  stepDown()
  Object.assign(reign(), { year: 1655 })
  Object.assign(reign().flags, { _czNanqian: 1 })
  ops().enterNanming('', undefined, undefined, true)
  press('传檄天下')
  ops().confirmAbdicateTaishang()
  press('恭请太上皇御极')
  expect([reign().emperorName, eraTextYear(1655, reign())]).toEqual(['朱由检', '弘光1年'])
  stepDown()
  ops().confirmAbdicateTaishang()
  expect(eraTextYear(1657, reign())).toBe('弘光3年')
})

test('his son has died, and his grandson gives the throne back: he has one era and one tablet, and nobody is named like the late emperor', async () => {
  await begin()
  ops().showAbdicate()
  press('禅位而继')
  const between = takeEra()
  Object.assign(reign(), { year: 1655, princes: [{ ...prince('朱和坤', { born: 1640 }), gen: 2 }] })
  ops().showGameOver('积劳成疾。', 'jilao')
  press('传位继位')
  takeEra()
  ops().confirmAbdicateTaishang()
  const { lineage, emperorName } = reign()
  const inTemple = ops()
    ._tm()
    .seats.flatMap(({ gen }) => gen ?? [])
  expect([emperorName, eraTextYear(1655, reign()), lineage.map(({ era }) => era), inTemple]).toEqual(['朱由检', '崇祯29年', [between], [1]])
  const { _allocPrinceName } = await import('../www/family/children/names')
  expect(_allocPrinceName()).not.toBe(heir)
})

test.each<[string, PrinceRecord[], string[], string[]]>([
  ['an infant who was counted as a boy', [prince(heir, { born: 1630 })], ['朱慈焕 1623'], []],
  ['a kinsman of his own age', [], [], ['皇侄 1615']],
])('back on the throne at twenty he has no son of his own age: not %s', async (_, princes, sons, clan) => {
  await begin({ year: 1631, age: 20, princes }, { zxDone: 1 })
  ops().showAbdicate()
  press('禅位而继')
  takeEra()
  ops().confirmAbdicateTaishang()
  expect(reign().princes.map(({ name, born }) => `${name} ${born}`)).toEqual(sons)
  expect(reign().clanPrinces.map(({ relation, born }) => `${relation} ${born}`)).toEqual(clan)
})

test('he grows old in the park, and dies there', async () => {
  await begin({ year: 1706, quarter: 1, generation: 1, authority: 80 }, { taishang: { name: '朱由检', era: '崇祯', born: 1611 } })
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops().stirRetiredEmperor(report)
  expect([reign().flags.taishang, report.lines.length, report.lines[0]?.text]).toEqual([undefined, 1, expect.stringContaining('年 95')])
})

test('he dies of exhaustion, and his son neither is dying too nor answers for what he did', async () => {
  const worn = { tire: 9, bodyTier: 2, energy: 0, age: 46 }
  const arcs = { arc_gb: { step: 1, dueQ: 16512 as never } } // his eldest son has lessons
  await begin(
    { ...worn, arcs, courtDone: true },
    { dajian: 1, slowCure: 2, weakBody: 1, jingyangYear: 1650, gbOut: 1, _seasonSnap: { tr: 0, au: 95 } },
  )
  ops()._sjLog('裁驿站')
  ops().endSeason()
  expect([reign().dead, reign().deadEid]).toEqual([true, 'jilao'])
  press('传位继位')
  takeEra()
  const { tire, bodyTier, flags, age, authority, dead } = reign()
  expect([tire, bodyTier, flags.dajian, flags.slowCure, flags.weakBody, age, authority, dead]).toEqual([
    0,
    0,
    undefined,
    undefined,
    1,
    25,
    60,
    undefined,
  ])
  expect([flags.jingyangYear, flags.gbOut, reign().arcs.arc_gb]).toEqual([undefined, undefined, undefined])
  while (heading()) dismiss()
  Object.assign(reign(), { courtDone: true, energy: 60 })
  ops().endSeason()
  expect([reign().dead, text().includes('大渐')]).toEqual([undefined, false])
  const { decisions, trace } = reign().flow.report!
  expect([decisions.count, trace]).toEqual([0, undefined])
})

test('what fails half way changes nothing, and the last page stays', async () => {
  await begin({ princes: [prince(heir), prince(second)] })
  ops().showGameOver('积劳成疾。', 'jilao')
  const { offer } = await import('../www/core/ops')
  const { enzhaoGuangE } = ops()
  const before = JSON.parse(JSON.stringify(reign()))
  offer({ enzhaoGuangE: () => JSON.parse('{') })
  press('传位继位')
  expect([JSON.parse(JSON.stringify(reign())), text().includes('传位继位')]).toEqual([before, true])
  expect(notice()).toContain('一切如旧')
  logged.length = 0
  offer({ enzhaoGuangE })
  press('传位继位')
  expect([heading(), reign().emperorName]).toEqual(['登 基 改 元', heir])
})

test('what was still to be asked about his sons is not asked of the next one', async () => {
  await begin({ princes: [prince(heir), prince(second, { dead: true, deathCause: '病薨' }), prince(third)] })
  ops().showGameOver('积劳成疾。', 'jilao')
  const { raise } = await import('../www/core/shell/scene')
  for (const [name, about] of [
    ['firstborn', third],
    ['heir-debate', second],
    ['prince-poisoned', third],
  ] as const)
    raise(name, about, '浙党', '东林', 1)
  expect(reign().waiting.length).toBe(3)
  press('传位继位')
  takeEra()
  expect([heading(), reign().waiting, clansman(third)?.dead, reign().flags.taizi]).toEqual(['', [], undefined, undefined])
})

test.each(['jiashen', 'guoku', 'minbian', 'menhu', 'wangguo', ''])('nothing is left to inherit after 「%s」', async (eid) => {
  await begin()
  ops().showGameOver('国运已终。', eid)
  expect(text()).not.toContain('传位继位')
  ops().successionContinue(eid)
  expect([reign().dead, reign().generation, notice().includes('国本已隳')]).toEqual([true, undefined, true])
})

describe('who follows', () => {
  const brother = (name: string, changes: Partial<ClanPrinceRecord> = {}): ClanPrinceRecord => ({
    ...prince(name),
    relation: '皇弟',
    ...changes,
  })
  const later = { generation: 1, eraName: '景和', eraY0: 1640, emperorName: heir, lineage: [reignOver()], princes: [] }
  test.each<[string, Partial<GameState>, Partial<GameState>, Partial<Flags>]>([
    ['a child needs a regent', { princes: [prince(heir, { born: 1640 })] }, { emperorName: heir, age: 14, authority: 30 }, { _regency: 1 }],
    ['at fifteen he needs none', { princes: [prince(heir, { born: 1635 })] }, { age: 15, authority: 40 }, { _regency: 0 }],
    ['a grown man has more to say', { princes: [prince(heir, { born: 1626 })] }, { age: 24, authority: 50 }, {}],
    [
      'without sons, the eldest brother',
      { ...later, clanPrinces: [brother('朱慈炜'), brother('朱慈灿', { born: 1620 })] },
      { emperorName: '朱慈灿' },
      {},
    ],
    [
      'but none from prison, nor an uncle',
      { ...later, clanPrinces: [brother('朱慈灿', { _quanjin: 1 }), brother('朱由楠', { relation: '皇叔' })] },
      { emperorName: '朱和坤', age: 16 },
      {},
    ],
    [
      'somebody of the same age, when there is nobody',
      { princes: [] },
      { emperorName: '朱慈焕', age: 16, authority: 40, haremLadies: [], princes: [] },
      {},
    ],
  ])('%s', async (_, before, after, flags) => {
    await begin(before)
    ops().showGameOver('积劳成疾。', 'jilao')
    press('传位继位')
    expect(reign()).toMatchObject(after)
    expect(reign().flags).toMatchObject(flags)
    const names = [...reign().princes, ...reign().clanPrinces, { name: reign().emperorName }].map(({ name }) => name)
    expect(new Set(names).size).toBe(names.length)
  })

  test('a brother who was passed over has his own sons with him, and no others', async () => {
    const nephew = { ...prince('朱和培', { born: 1645, fatherId: '朱慈灿' }), relation: '皇侄' }
    await begin({ ...later, clanPrinces: [brother('朱慈灿', { sons: 1 }), nephew] })
    ops().showGameOver('积劳成疾。', 'jilao')
    press('传位继位')
    expect([reign().emperorName, reign().princes.map(({ name }) => name), reign().clanPrinces]).toEqual(['朱慈灿', ['朱和培'], []])
  })

  test('his wife is empress, his sons were only counted so far and stand by their age, and the old consorts move out', async () => {
    await begin({ princes: [prince(heir, { married: '文官陈氏女', sons: 6 }), prince(second)] })
    ops().showGameOver('积劳成疾。', 'jilao')
    press('传位继位')
    const { haremLadies, princes, flags } = reign()
    expect(haremLadies.map(({ name, title }) => name + title)).toEqual(['陈皇后皇后'])
    expect(princes.map(({ name, born, gen, mother }) => [name, born, gen, mother])).toEqual([
      ['朱和增', 1641, 2, '陈皇后'],
      ['朱和垣', 1643, 2, '陈皇后'],
      ['朱和培', 1645, 2, '陈皇后'],
      ['朱和坤', 1647, 2, '陈皇后'],
    ])
    expect(flags.taiFei?.map(({ name, title }) => name + title)).toEqual(expect.arrayContaining(['周皇后皇太后', '田贵妃太妃']))
    takeEra()
    ops().showHarem()
    expect([heading(), text().includes('慈宁宫')]).toEqual(['陈皇后', true])
  })
})

test('a video brings five other names, and none that the dynasty or the run has used', async () => {
  await begin({ lineage: [reignOver({ y1: 1640 })], generation: 1, eraName: '景和', eraY0: 1640 })
  ops().showGameOver('积劳成疾。', 'jilao')
  press('传位继位')
  const seen = offered()
  while (seen.length < 100) {
    press('看广告命大臣另拟')
    seeVideo()
    seen.push(...offered())
  }
  expect([new Set(seen).size, seen.filter((name) => /崇祯|景和|万历|天启|嘉靖|正德/.test(name))]).toEqual([100, []])
})

describe('what they are called', () => {
  test('no later emperor bears a name that an emperor had before him', async () => {
    await begin()
    const given: string[][] = []
    for (const [gen, eid] of ['chanwei', 'chanwei', 'jilao', 'chanwei', 'jilao', 'zhisheng', 'unheard of'].entries()) {
      const [miao, shi, , verdict] = ops()._posthumousForLineage(eid, gen, `年号${gen}`, 1650 + gen, 1652 + gen)
      reign().lineage.push(reignOver({ gen, era: `年号${gen}`, miao, shi, verdict, eid, y0: 1650 + gen, y1: 1652 + gen }))
      given.push([miao, shi])
    }
    expect(given.map((names) => names.join(''))).toEqual([
      '世祖睿皇帝',
      '显宗恭皇帝',
      '毅宗烈皇帝',
      '肃宗安皇帝',
      '敬宗桓皇帝',
      '高宗光皇帝',
      '中宗康皇帝',
    ])
    const verdicts = reign().lineage.map(({ verdict }) => verdict)
    expect([new Set(verdicts).size, verdicts[1]!.includes('年号1一朝凡3年'), verdicts[4]!.endsWith('（年号4在位3年）')]).toEqual([7, true, true])
    const stored = JSON.stringify(reign().lineage)
    ops()._repairLineageHonors()
    expect(JSON.stringify(reign().lineage)).toBe(stored)
  })

  test('older reigns are mended, in the temple too', async () => {
    const lineage = [
      reignOver(),
      reignOver({ gen: 1, era: '景和' }),
      reignOver({ gen: 2, era: '泰宁', miao: '神宗', shi: '文皇帝', verdict: '别有一说。' }),
    ]
    const seats = [
      { name: '世祖', gen: 0 },
      { name: '世祖', gen: 1 },
      { name: '神宗', gen: 2 },
    ]
    await begin({ lineage, generation: 3, eraName: '建极', eraY0: 1650, taimiao: { seats, tiao: [] } })
    ops()._repairLineageHonors()
    expect(reign().lineage.map(({ miao, shi }) => miao + shi)).toEqual(['世祖睿皇帝', '显宗恭皇帝', '肃宗安皇帝'])
    expect([reign().taimiao?.seats.map(({ name }) => name), new Set(reign().lineage.map(({ verdict }) => verdict)).size]).toEqual([
      ['世祖', '显宗', '肃宗'],
      3,
    ])
  })

  test.each([
    [1627, '崇祯1年'],
    [1639, '崇祯13年'],
    [1640, '景和1年'],
    [1650, '建极1年'],
  ])('%i is a year of its own emperor', (year, label) => {
    const lineage = [reignOver({ y1: 1640 }), reignOver({ gen: 1, era: '景和', y0: 1640, y1: 1650 })]
    expect(eraTextYear(year, { eraName: '建极', eraY0: 1650, lineage })).toBe(label)
  })
})
