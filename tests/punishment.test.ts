import { beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { answers, heading, logged, newDevice, notice, ops, press, reign, seeVideo, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// A corrupt official loses his house; a prisoner hears his sentence.

beforeEach(async () => {
  await newDevice()
  await import('../www/officials/punishment')
})

/** a court of these men alone, with an emperor whom the guards obey */
async function court(officials: OfficialRecord[], changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  const meters = { authority: 60, intel: 60, wenguan: 50, eunuch: 50, people: 50, army: 50, neichu: 10, treasury: 100, partyHeat: 20 }
  await rule({ ...meters, officials, liubu: {}, liubuShi: {}, neigeId: undefined, neigeYuan: [], log: [], ...changes }, flags)
}
const corrupt = (more: Partial<OfficialRecord> = {}): OfficialRecord =>
  someone({ pos: '户部郎中', faction: '浙党', graft: 60, graftAcc: 40, ...more })
const upright = (more: Partial<OfficialRecord> = {}): OfficialRecord =>
  someone({ pos: '翰林院侍读', faction: '东林', loyalty: 80, graft: 5, born: 1570, ...more })

function seize({ id }: OfficialRecord, how = '即行籍没'): void {
  ops().openOfficial(id)
  press('抄家问罪')
  press(how)
}
const meters = (...names: ('authority' | 'intel' | 'wenguan' | 'eunuch' | 'people' | 'army' | 'neichu' | 'treasury')[]) =>
  names.map((name) => reign()[name])

describe('a house is seized', () => {
  test('three times in a quarter: each brings less, the third warns, and an upright man asks to leave', async () => {
    const [first, second, third, good] = [corrupt(), corrupt(), corrupt(), upright()]
    await court([first, second, third, good])
    const brought: number[] = []
    const asked: string[] = []
    for (const man of [first, second, third]) {
      const before = reign().neichu
      seize(man)
      brought.push(Math.round((reign().neichu - before) * 10) / 10)
      if (man === third) expect(notice()).toContain('本季已是第 3 抄')
      else expect(notice()).not.toContain('四出')
      if (!heading().includes('求去')) continue
      asked.push(heading())
      press('温旨慰留')
    }
    expect(brought[0]).toBeGreaterThan(brought[1]!)
    expect(brought[1]).toBeGreaterThan(brought[2]!)
    expect(asked).toEqual([`能臣求去 · ${good.name}`]) // once in his life
    expect([first.jailed, first.crime, first.graft, first.graftAcc, first._grudge]).toEqual([true, '蠹国', 0, 0, 2])
    expect(logged).toEqual([])
  })

  test('the first minister: the next one leads the cabinet at once; pardoned, he waits in the capital', async () => {
    const [chief, next, other] = [corrupt({ pos: '礼部尚书' }), someone({ pos: '内阁大学士' }), someone()]
    await court([chief, next, other], { neigeId: chief.id, neigeYuan: [next.id], liubu: { 礼: chief.id } })
    seize(chief)
    expect([reign().neigeId, reign().liubu]).toEqual([next.id, {}])
    expect(notice()).toContain(`${next.name}以群辅之序晋为首辅`)
    Object.assign(other, { pos: '礼部尚书' })
    reign().liubu.礼 = other.id
    ops().openOfficial(chief.id)
    press('赦免还朝')
    expect([chief.pos, chief.jailed, reign().neigeId, reign().liubu]).toEqual(['候任京师', undefined, next.id, { 礼: other.id }])
  })

  test.each([
    ['proven on paper', { graft: 10 }, { miFangIds: ['he'] }, '东林', [1, -1, 0], [48, 51]],
    ['rumours only', { graft: 45 }, {}, '东林', [-4, -7, 0], [44, 50]],
    ['a eunuch, rumours only', { graft: 45, faction: '宦官' }, {}, '宦官', [-4, 0, -10], [44, 50]],
    ['nobody resents it under a lucky sign', { graft: 45 }, { _buff_hehd: 16271 }, '东林', [-4, 0, 0], [44, 50]],
    ['without a party he is neutral', { graft: 45, faction: '' }, {}, '中立', [-4, -7, 0], [44, 50]],
  ] as const)('%s', async (_, changes, flags, party, [authority, wenguan, eunuch], [friend, stranger]) => {
    const he = someone({ id: 'he', faction: '东林·外围', pos: '户部郎中', ...changes })
    const [mate, other] = [someone({ faction: party }), someone({ faction: '浙党' })]
    await court([he, mate, other], {}, flags as GameState['flags'])
    seize(he)
    expect(meters('authority', 'wenguan', 'eunuch', 'intel')).toEqual([60 + authority, 50 + wenguan, 50 + eunuch, 55])
    expect([mate.loyalty, other.loyalty, mate.graft]).toEqual([friend, stranger, 19])
  })

  test.each([
    ['a weak throne', {}, { authority: 34 }, {}, '权威不足'],
    ['few guards', {}, { intel: 19 }, {}, '厂卫羸弱'],
    ['nothing is known of him', { graft: 39 }, {}, {}, '无密访卷宗'],
    ['he took little', { graft: 24 }, {}, { miFang: 1 }, '其人贪墨未著'],
  ] as const)('refused: %s', async (_, changes, state, flags, reason) => {
    const he = corrupt(changes)
    await court([he], state, flags)
    ops().openOfficial(he.id)
    expect(text()).toContain(reason)
    press('抄家问罪')
    expect([notice().includes(reason), he.jailed, heading().includes('抄家')]).toEqual([true, undefined, false])
  })

  test('the sea lord is no clerk: at his post he revolts first, at sea no edict finds him', async () => {
    const lord = corrupt({ id: 'zheng', name: '郑芝龙', pos: '福建总兵', post: '福建', postRole: '总兵', genProv: '福建' })
    await court([lord])
    ops().openOfficial('zheng')
    press('抄家问罪')
    expect(heading()).toBe('抄家 · 急递军报')
    press('执意抄家')
    press('知道了')
    expect([lord.pos, lord.jailed, reign().neichu]).toEqual(['逋逃入海', undefined, 10])
    ops().openOfficial('zheng')
    press('抄家问罪')
    expect([notice().includes('抄家之旨安能及于沧波'), heading().includes('郑芝龙')]).toEqual([true, true])
  })

  test('sealed until the trial, or counted to the last coin', async () => {
    const [sealed, counted] = [corrupt(), corrupt()]
    await court([sealed, counted])
    seize(sealed, '收系候鞫')
    expect([sealed.jailed, sealed._houju, sealed.graft, reign().neichu]).toEqual([true, 1, 60, 10])
    const { seize0 } = ops()._seizeCalc(counted)
    seize(counted, '看广告')
    seeVideo()
    expect([counted.jailed, reign().neichu, counted._seizeAmt]).toEqual([true, 10 + 2 * seize0, 2 * seize0])
  })

  test('whoever was promised safety reads that the word is broken', async () => {
    const he = corrupt({ loyalty: 60, _promise: { type: 'bao', txt: '许以保全宽待', exp: 9999 as never } })
    await court([he])
    seize(he)
    expect([notice().includes('金口许其保全'), he._promise, he._loyBeforeJail]).toEqual([true, undefined, 50])
  })
})

describe('an upright man asks to leave', () => {
  const ask = async (good: OfficialRecord, changes: Partial<GameState>) => {
    await court([good, someone({ id: 'next', pos: '内阁大学士' })], { neigeId: good.id, neigeYuan: ['next'], ...changes })
    const { raise } = await import('../www/core/shell/scene')
    raise('upright-man-leaves', good.id)
  }
  test('an empty purse keeps nobody', async () => {
    const good = upright()
    await ask(good, { neichu: 2 })
    const barred = answers().map((answer) => answer.getAttribute('aria-disabled'))
    expect(barred).toEqual([null, 'true', null])
    press('厚赏固留')
    expect([good.loyalty, reign().neichu]).toEqual([80, 2])
  })
  test('let go, he leaves the cabinet to the next one', async () => {
    const good = upright()
    await ask(good, {})
    press('放归田里')
    expect([good.pos, good.retired, reign().neigeId]).toEqual(['致仕归田', true, 'next'])
  })
})

describe('his party strikes back', () => {
  let newReport: typeof import('../www/core/report').newReport
  const due = async (partyHeat: number) => {
    newReport = (await import('../www/core/report')).newReport
    const mate = someone({ faction: '浙党' })
    await court([mate], { partyHeat }, { _fanpu: { fac: '浙党', q: 6509 as never } })
    return mate
  }
  test('a seizure arms it once, and it comes within two quarters', async () => {
    const [first, second] = [corrupt(), corrupt({ faction: '东林' })]
    await court([first, second], { partyHeat: 50, quarter: 4 })
    seize(first)
    const { _fanpu: pending } = reign().flags
    seize(second)
    expect(reign().flags._fanpu).toEqual(pending)
    expect(pending!.fac).toBe('浙党')
    expect([1, 2]).toContain(pending!.q - (1627 * 4 + 4))
  })
  test('a calm court lets it drop', async () => {
    await due(39)
    const report = newReport()
    ops()._fanpuTick(report)
    expect([report.lines.map(({ text }) => text.slice(0, 8)), reign().flags._fanpu]).toEqual([['浙党衔恨厂卫抄籍'], undefined])
  })
  test('a heated one asks until it is answered', async () => {
    const mate = await due(60)
    ops()._fanpuTick(newReport())
    expect([heading(), !!reign().flags._fanpu]).toEqual(['弹章反扑 · 缇骑罗织？', true])
    press('留中不发')
    expect([mate.loyalty, reign().partyHeat, reign().intel, reign().flags._fanpu]).toEqual([42, 65, 62, undefined])
  })
})

describe('sentences', () => {
  const prisoner = async (changes: Partial<OfficialRecord>, charge: string): Promise<OfficialRecord> => {
    const he = someone({ faction: '浙党', ...changes })
    await court([he, someone({ id: 'mate', faction: '浙党' })])
    ops().jail(he, charge)
    ops().openOfficial(he.id)
    return he
  }
  test('exile: he lives, and nothing is kept for him', async () => {
    const he = await prisoner({ pos: '陕西·巡抚', post: '陕西', postRole: '巡抚' }, '待勘')
    press('流戍烟瘴')
    ops().syncLiubu()
    expect(he).toMatchObject({ pos: '流戍烟瘴', exiled: true, post: null })
    for (const kept of ['dead', 'jailed', 'oldPos', '_oldPost', '_oldPostRole', '_loyBeforeJail']) expect(he).not.toHaveProperty(kept)
    expect(ops()._quanSkipWhy(he)).toBe('废员不可铨')
  })
  test('exile: nobody calls him back, though he had retired before', async () => {
    const he = await prisoner({ pos: '致仕归田', retired: true }, '贪墨')
    ops().openOfficials()
    ops().openOfficial(he.id)
    expect(he.pos).toBe('诏狱·待罪')
    press('流戍烟瘴')
    ops().openOfficial(he.id)
    expect([he.pos, text().includes('起用')]).toEqual(['流戍烟瘴', false])
  })

  // authority, people, wenguan, army, treasury; then the graft and the loyalty of his friend
  test.each([
    ['an honest man', { graft: 10 }, '待勘', '明正典刑', [63, 50, 48, 50, 100], [19, 44]],
    ['a corrupt one', { graft: 70 }, '待勘', '以贪墨蠹国罪弃市', [63, 52, 49, 50, 142], [17, 44]],
    ['one who was seized before', { graft: 0, _graftSeized: 50 }, '贪墨', '以贪墨蠹国罪弃市', [63, 52, 49, 50, 124], [17, 44]],
    ['one who never took a coin', { graft: 0 }, '通敌', '以贪墨蠹国罪弃市', [63, 52, 49, 50, 105], [17, 44]],
    ['the commander of Liaodong', { id: 'yuan', graft: 5 }, '通敌', '以通敌罪弃市', [60, 50, 56, 40, 100], [17, 44]],
    ['in prison, with honour', { graft: 10 }, '待勘', '赐死', [61, 50, 46, 50, 100], [19, 44]],
  ] as const)('death: %s', async (_, changes, charge, answer, after, friend) => {
    const he = await prisoner(changes, charge)
    press(answer)
    const mate = reign().officials.find(({ id }) => id === 'mate')!
    expect([he.dead, he.jailed, he.deathCause]).toEqual([true, undefined, answer === '赐死' ? '赐死' : '弃市'])
    expect(meters('authority', 'people', 'wenguan', 'army', 'treasury')).toEqual(after)
    expect([mate.graft, mate.loyalty]).toEqual(friend)
    expect(/万两/.test(notice()), 'the silver is told').toBe(answer.includes('贪墨'))
  })

  test('pardoned, he owes nothing for what was taken from him', async () => {
    const he = await prisoner({ graft: 0, _graftSeized: 50, _seizeAmt: 9, pos: '户部郎中' }, '贪墨')
    press('赦免还朝')
    expect(he).toMatchObject({ pos: '户部郎中', loyalty: 25 })
    for (const gone of ['crime', '_graftSeized', '_seizeAmt']) expect(he).not.toHaveProperty(gone)
  })
})
