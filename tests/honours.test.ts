import { beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { answers, heading, lettersOf, logged, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// What officials earn, and what the emperor gives them for it.

beforeEach(async () => {
  await newDevice()
  for (const module of ['leaving', 'punishment', 'audience']) await import(`../www/officials/${module}/index.ts`)
  await import('../www/officials/honours')
})

/** a court of these men alone */
async function court(officials: OfficialRecord[], changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  const meters = { authority: 60, intel: 99, wenguan: 50, xungui: 50, army: 50, gentry: 50, neichu: 50, treasury: 100 }
  await rule({ year: 1634, ...meters, officials, liubu: {}, liubuShi: {}, neigeId: undefined, neigeYuan: [], log: [], ...changes }, flags)
}
const general = (more: Partial<OfficialRecord> = {}): OfficialRecord =>
  someone({ faction: '军门', pin: 3, merit: 70, loyalty: 60, ability: 70, ...more })
const minister = (more: Partial<OfficialRecord> = {}): OfficialRecord => someone({ faction: '东林', pin: 3, loyalty: 60, ...more })
const offered = (): string[] => answers().map((button) => lettersOf(button.querySelector('b')))
async function settle(): Promise<string[]> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops().settleMerit(report)
  return report.lines.map((line) => line.text)
}

describe('a title for merit', () => {
  test('a general of the third rank picks one of three names, and the next report books his stipend', async () => {
    const man = general()
    await court([man])
    ops().openOfficial(man.id)
    press('议爵酬功')
    expect(offered()).toEqual(['封 伯（功勋≥40 · 三品以上 · 太仓-8万）', '且慢'])
    press('封 伯')
    const names = offered()
    expect([new Set(names).size, names[3]]).toEqual([4, '返回改爵等'])
    press(names[1]!)
    expect(heading()).toContain(names[1])
    expect([`${man.jue!.hao}伯`, man.merit, man.loyalty]).toEqual([names[1], 30, 70])
    expect([reign().treasury, reign().xungui, reign().authority]).toEqual([92, 53, 61])
    expect(await settle()).toContain('爵禄之费：历年所封公侯伯 1 员，本季禄米折银 1 万（太仓出）。')
    expect([reign().treasury, logged]).toEqual([91, []])
  })

  // whom the commissions list: a title at once, or a higher rank first
  test.each([
    ['a soldier of the second rank, worth a duke', general({ merit: 96, pin: 2 }), ['伯', '侯'], false, true],
    ['a soldier short of an earl', general({ merit: 39 }), [], false, false],
    ['a soldier of the fourth rank', general({ pin: 4 }), [], false, true],
    ['a civil official between two thresholds', minister({ merit: 59 }), [], false, false],
    ['a civil official worth more than an earl', minister({ merit: 95, pin: 1 }), ['伯'], true, false],
    ['a marquis by birth', general({ pos: '宁阳侯' }), [], false, false],
  ])('%s', async (_, man, ranks, ready, tooLow) => {
    await court([man])
    expect([ops()._jueEligible(man), ops()._jueNearPin(man)]).toEqual([ready, tooLow])
    ops().jueActWj(man.id)
    expect(offered().flatMap((words) => words.match(/^封 (.)/)?.[1] ?? [])).toEqual(ranks)
  })

  test('whoever is short of his first threshold reads how much is missing', async () => {
    const man = minister({ merit: 50 })
    await court([man])
    ops().openOfficial(man.id)
    expect(text()).toContain('伯须功勋 60（今 50，尚欠 10）· 侯 80 · 公 90')
    expect(text()).not.toMatch(/特恩封爵|议爵酬功/)
  })

  test('raised step by step, up to duke', async () => {
    const man = minister({ merit: 85, pin: 2, jue: { hao: '定远', rank: '伯' } })
    await court([man])
    ops().openOfficial(man.id)
    press('议晋爵位')
    expect([man.jue!.rank, man.merit, reign().treasury, heading().includes('定远侯')]).toEqual(['侯', 55, 85, true])
    Object.assign(man, { merit: 90 })
    ops().jueAct(man.id)
    expect(notice()).toBe('其品未崇——晋公须一品以上，现二品。低品不自进，仅可追授。')
    man.jue!.rank = '王'
    ops().jueAct(man.id)
    expect(notice()).toBe('其人爵已至极——人臣之贵，无以复加。')
  })

  test('together: the greatest merit first, as far as the silver goes', async () => {
    const [duke, first, second, low] = [
      general({ merit: 99, pin: 1 }),
      general({ merit: 50 }),
      general({ merit: 45 }),
      general({ merit: 60, pin: 5 }),
    ]
    await court([second, low, first, duke], { treasury: 20 })
    ops().jueBatch()
    press('一体封赏 2 员')
    expect([duke, first, second, low].map(({ jue }) => jue?.rank)).toEqual([undefined, '伯', '伯', undefined])
    expect([first.jue!.hao === second.jue!.hao, reign().treasury, text().includes(`顺延候封（太仓不足）：${duke.name}`)]).toEqual([false, 4, true])
    press('知道了')
    expect(heading()).toContain('五军府')
  })

  test('by grace: he is grateful, the court is not', async () => {
    const man = minister({ merit: 10 })
    await court([man], { courtTrust: 70 })
    ops().openOfficial(man.id)
    press('特恩封爵')
    press(offered()[0]!)
    expect([heading(), man.jue!.grace, man.merit, man.loyalty]).toEqual(['滥爵之议', 1, 10, 72])
    const { neichu, authority, wenguan, gentry, xungui, courtTrust } = reign()
    expect([neichu, authority, wenguan, gentry, xungui, courtTrust]).toEqual([35, 55, 47, 48, 51, 67])
  })
})

test('title names: 350, none borne by a house or granted by history, and what comes after them', async () => {
  const { JUE_POOLS } = await import('../www/officials/honours/title-names')
  const { NOBLE_INIT } = await import('../www/military/nobles/houses-of-1627')
  const { OFFICIALS } = await import('../www/core/reign/roster')
  const names = JUE_POOLS.flat()
  expect([names.length, new Set(names).size]).toEqual([350, 350])
  const born = [...NOBLE_INIT.map(({ house }) => house), ...OFFICIALS.map(({ pos, jue }) => (jue ? jue.hao : pos))]
  expect(
    names.filter(
      (name) => ['平西', '宁南', '南安'].includes(name) || born.some((title) => title === name || /^..[公侯伯]/.exec(title)?.[0].startsWith(name)),
    ),
  ).toEqual([])
  await court(names.map((hao) => someone({ dead: true, jue: { hao, rank: '伯' } })))
  expect(ops()._jueHaoPick([], 3)).toEqual(['新昌', '新平', '新定'])
})

describe('the last step, and the way down', () => {
  test('an earl at the frontier founds a house: his seat falls vacant, his title stays borne', async () => {
    const man = general({ merit: 90, jue: { hao: '定远', rank: '伯' } })
    await court([man], { garrisons: { datong: { zb: man.id } } })
    ops().openOfficial(man.id)
    press('晋入五军府')
    expect(reign().nobles!.find(({ id }) => id === `wf_${man.id}`)).toMatchObject({ house: '定远伯', name: man.name, loy: 65, mil: 74, adm: 70 })
    expect([reign().officials, reign().garrisons.datong, reign().neichu]).toEqual([[], {}, 30])
    const { JUE_POOLS } = await import('../www/officials/honours/title-names')
    expect(
      ops()._jueHaoPick(
        JUE_POOLS.flat().filter((name) => name !== '定远'),
        1,
      ),
    ).toEqual(['新昌'])
  })

  test.each([
    [{ merit: 79 }, '功勋未臻八十'],
    [{ loyalty: 54 }, '其忠未孚'],
    [{ campaign: 1 as const }, '其人统兵在外'],
    [{ faction: '东林' }, '非军门行伍出身'],
  ])('no house for %j', async (changes, reason) => {
    const man = general({ merit: 90, jue: { hao: '定远', rank: '伯' }, ...changes })
    await court([man])
    ops().ennobleAct(man.id)
    expect([notice().startsWith(reason), reign().officials.length]).toEqual([true, 1])
  })

  test('stripped of his title, the first minister leaves his seat for a cell, and knows who broke his word', async () => {
    const jue = { hao: '定远', rank: '侯' }
    const [chief, next, friend] = [minister({ loyalty: 38, jue, _promise: { type: 'bao', txt: '', exp: 0 as never } }), minister(), minister()]
    await court([chief, next, friend], { neigeId: chief.id, neigeYuan: [next.id] })
    ops().openOfficial(chief.id)
    press('夺爵系狱')
    press('下诏夺爵系狱')
    expect([chief.jue, chief.jailed, chief._promise, chief._grudge, reign().neigeId]).toEqual([undefined, true, undefined, 2, next.id])
    expect([friend.loyalty, reign().wenguan, reign().authority]).toEqual([55, 47, 63])
    expect(notice()).toContain('你曾金口许其保全')
  })
})

test('the sea lord keeps his title as long as he has his ships', async () => {
  const lord = general({
    id: 'zheng',
    name: '郑芝龙',
    loyalty: 30,
    post: '福建',
    postRole: '总兵',
    genProv: '福建',
    jue: { hao: '定远', rank: '伯' },
  })
  await court([lord])
  ops().openOfficial('zheng')
  press('夺爵系狱')
  expect(offered()).toEqual(['执意夺爵', '收回成命'])
  press('收回成命')
  press('升调南京')
  press('执意调任')
  expect([lord.pos, reign().flags.zhengOutlaw]).toEqual(['逋逃入海', 1])
  for (const deed of [ops().jueStrip, ops().jueAct]) {
    deed('zheng')
    expect([notice().includes('沧波'), lord.jue?.rank, lord.jailed]).toEqual([true, '伯', undefined])
  }
})

describe('the southern capital', () => {
  test('it takes everything that he held, and moves his heart once', async () => {
    const man = minister({ post: '陕西', postRole: '巡抚', ledArmy: 'guanning', merit: 50 })
    const next = minister()
    await court([man, next], {
      liubuShi: { 兵: man.id },
      neigeId: man.id,
      neigeYuan: [next.id],
      govGen: { huguang: man.id },
      garrisons: { datong: { bd: man.id } },
    })
    ops().openOfficial(man.id)
    press('升调南京')
    const { liubuShi, govGen, garrisons, neigeId } = reign()
    expect([liubuShi, govGen, garrisons.datong, neigeId]).toEqual([{}, {}, {}, next.id])
    expect([man.pos, man.post, man.ledArmy, man.loyalty]).toEqual(['南京兵部尚书', null, undefined, 66])
    await settle()
    expect(man.merit).toBe(50)
    press('召还起复')
    press('升调南京')
    expect([man.loyalty, notice().includes('再调留都，忠不再动')]).toEqual([74, true])
  })

  test('where the court sits itself, nobody is sent away, nor called home from', async () => {
    const [man, idle] = [minister({ merit: 50 }), minister({ pos: '南京礼部尚书', nanjing: 1 })]
    await court([man, idle], { nmMode: 1, nmRegime: 'longwu' }, { nm_seat: '南直隶' })
    reign().provinces.南直隶 = { ...reign().provinces.南直隶!, nmOwner: 'own' }
    ops().openOfficial(man.id)
    press('升调南京')
    expect(notice()).toContain('朝廷今在留都')
    ops().openOfficial(idle.id)
    press('召还起复')
    expect(notice()).toContain('入朝')
  })

  test.each<[string, Partial<OfficialRecord>]>([
    ['from retirement', { retired: true, pos: '致仕归田' }],
    ['from the inner court', { faction: '宦官', persona: 'eunuch', pos: '司礼监秉笔太监' }],
  ])('nobody is sent there %s', async (_, changes) => {
    const man = minister(changes)
    await court([man])
    expect(ops().meritCanNanjing(man)).toBe(false)
  })
})

test('a son at the academy, for a good name', async () => {
  const man = minister({ govMerit: 45 })
  await court([man])
  ops().openOfficial(man.id)
  press('赐服荫子')
  expect([man.govMerit, man.loyalty, reign().wenguan, text().includes('政声 5/40')]).toEqual([5, 68, 51, true])
})

describe('a quarter in office', () => {
  // the cap of his rank stops growth; what was won stays
  test.each([
    ['a general of the fifth rank', general({ pin: 5, merit: 70 }), 70],
    ['a general of the fifth rank who begins', general({ pin: 5, merit: 39 }), 40],
    ['a general of the third rank', general({ merit: 70 }), 71],
  ])('%s', async (_, man, merit) => {
    await court([{ ...man, campaign: 1 }])
    await settle()
    expect(reign().officials[0]!.merit).toBe(merit)
  })

  test('graft piles up, half as fast for the upright, and the censors take a little', async () => {
    const [greedy, upright] = [minister({ campaign: 1, graft: 50, spec: 'licai' }), minister({ campaign: 1, graft: 50, spec: 'qingzheng' })]
    await court([greedy, upright], {}, { duchaXun: 1 })
    expect(await settle()).toContain('都察院巡按事毕还朝：所过郡县，吏治稍清。')
    expect([greedy.graftAcc, upright.graftAcc, greedy.graft, reign().flags.duchaXun]).toEqual([3, 1.5, 49, 0])
  })

  test('the mighty are named, eight of nine, and cost no more than two; stipends never run into debt', async () => {
    const jue = { hao: '定远', rank: '伯' }
    await court(
      Array.from({ length: 9 }, () => general({ loyalty: 39, jue })),
      { treasury: 2 },
    )
    expect((await settle()).find((line) => line.startsWith('功高震主'))).toContain(' 等 9 员')
    expect([reign().authority, reign().treasury]).toEqual([58, 0])
    reign().treasury = -50
    await settle()
    expect(reign().treasury).toBe(-50)
  })
})

describe('merit of a campaign', () => {
  const onCampaign = (official: boolean, genId: string, ...fuIds: string[]) => ({
    expedition: { tid: 'liao', official, genId, fuIds, fuNbIds: ['ying'], _defeated: 1 } as GameState['expedition'],
  })

  test('shared with the deputies; a new step on the ladder sharpens him once', async () => {
    const men = [general({ merit: 30, milRank: 4 }), general({ merit: 0 }), general({ merit: 0 }), general({ merit: 0 })]
    await court(men, onCampaign(true, ...(men.map(({ id }) => id) as [string])))
    ops()._seedNobles()
    ops()._meritGen(ops().warMeritFinalN({ id: 'liao' }), '奏凯')
    expect(men.map(({ merit }) => merit)).toEqual([39, 3, 3, 1])
    expect(reign().expedition).toMatchObject({ _meritSum: 15 })
    expect(reign().expedition).not.toHaveProperty('_defeated')
    expect(reign().nobles!.find(({ id }) => id === 'ying')).toMatchObject({ loy: 58, mil: 64 })
    ops()._meritGen(50, '奏凯')
    expect(men[0]).toMatchObject({ merit: 68, milRank: 6, rank: '总兵官', ability: 71, loyalty: 64 })
  })

  test('a small stage gives everyone a point; under a noble nobody earns any', async () => {
    const men = [general({ merit: 0 }), general({ merit: 0 }), general({ merit: 0 })]
    const ids = men.map(({ id }) => id) as [string]
    await court(men, onCampaign(true, ...ids))
    ops()._meritGen(ops().warMeritStageN({ id: 'punish_安南' }), '')
    expect(men.map(({ merit }) => merit)).toEqual([1, 1, 1])
    await court(men, onCampaign(false, ...ids))
    ops()._meritGen(6, '')
    expect([men.map(({ merit }) => merit), reign().expedition]).toEqual([[1, 1, 1], expect.objectContaining({ _defeated: 1 })])
  })

  test('whoever was sent to atone is cleared', async () => {
    const man = general({ merit: 0, _daizui: 1, crime: '失机', pos: '军前效力' })
    await court([man], onCampaign(true, man.id))
    ops()._meritGen(2, '初捷')
    expect([man._daizui, man.crime, man.pos, man.loyalty, man.merit]).toEqual([undefined, '', '候任京师', 70, 2])
  })
})
