import { beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { heading, logged, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// Who sits in the imperial prison waits for one word: reviewed, tortured, put to death, or let go for a price.

beforeEach(async () => {
  await newDevice()
  await import('../www/officials/punishment')
  await import('../www/officials/secret-police')
})

async function court(officials: OfficialRecord[], changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  const meters = {
    authority: 60,
    intel: 60,
    wenguan: 50,
    eunuch: 50,
    people: 50,
    xungui: 50,
    neichu: 10,
    treasury: 100,
    partyHeat: 20,
    courtTrust: 60,
  }
  await rule({ year: 1630, ...meters, officials, liubu: {}, liubuShi: {}, neigeId: undefined, neigeYuan: [], log: [], ...changes }, flags)
}
const meters = (...names: ('authority' | 'intel' | 'wenguan' | 'eunuch' | 'people' | 'xungui' | 'neichu' | 'treasury' | 'partyHeat')[]) =>
  names.map((name) => reign()[name])
function judge({ id }: OfficialRecord, words: string): void {
  ops().zhaoyuAct(id)
  press(words)
}

describe('death', () => {
  test('his house was seized first: the people cheer, and no judge objects', async () => {
    const he = someone({ pos: '户部郎中', faction: '浙党', graft: 60, graftAcc: 40 })
    const [mate, chief] = [someone({ faction: '浙党·外围' }), someone()]
    await court([he, mate, chief], {}, { daliQing: chief.id })
    ops().graftActDo(he.id)
    const [people, authority] = meters('people', 'authority') as [number, number]
    const { loyalty } = mate
    judge(he, '论斩弃市')
    expect(notice()).toContain('百姓聚观称快')
    expect([he.dead, he.deathCause, he.jailed, mate.loyalty]).toEqual([true, '弃市', undefined, loyalty - 8])
    expect(meters('people', 'authority')).toEqual([people + 3, authority + 2])
    expect(logged).toEqual([])
  })

  test.each([
    ['corrupt', { graft: 25 }, {}, true],
    ['a hoard of many years', { graft: 5, graftAcc: 15 }, {}, true],
    ['reviewed', { graft: 5, kanDone: 1 }, {}, true],
    ['little was found in his house, but it is on paper', { graft: 0, _graftSeized: 12 }, { miFangIds: ['he'] }, true],
    ['only on paper', { graft: 5 }, { miFangIds: ['he'] }, false],
    ['an honest man', { graft: 5 }, {}, false],
  ] as const)('%s', async (_, changes, flags, cheered) => {
    const he = someone({ id: 'he', ...changes })
    await court([he], {}, flags as unknown as GameState['flags'])
    ops().jail(he, '贪墨')
    judge(he, '论斩弃市')
    expect(meters('people', 'wenguan', 'authority')).toEqual(cheered ? [53, 50, 62] : [46, 44, 60])
    expect(reign().courtTrust).toBe(cheered ? 60 : 55)
  })

  test('the court of revision saves some of the innocent', async () => {
    const men = Array.from({ length: 40 }, () => someone({ graft: 5, pos: '礼部郎中' }))
    const [chief, deputy] = [someone(), someone()]
    await court([...men, chief, deputy], {}, { daliQing: chief.id, daliShao: [deputy.id, null] })
    for (const man of men) {
      ops().jail(man, '贪墨')
      ops().zhaoyuDo(man.id, 'zhan')
    }
    const spared = men.filter(({ dead }) => !dead)
    expect(spared.length).toBeGreaterThan(5)
    expect(spared.length).toBeLessThan(25)
    expect(new Set(spared.map(({ pos, jailed }) => `${pos}${jailed}`))).toEqual(new Set(['革职闲住undefined']))
  })
})

describe('the three judicial offices', () => {
  test.each([
    ['his seat was filled: he waits, and his successor stays', true],
    ['his seat is free: he has it again', false],
  ])('an innocent governor: %s', async (_, filled) => {
    const [he, next] = [someone({ pin: 2, graft: 5 }), someone({ pin: 2 })]
    await court([he, next])
    ops().seat(he, '浙江', '布政使')
    ops().jail(he, '贪墨')
    if (filled) ops().seat(next, '浙江', '布政使')
    judge(he, '三法司会勘')
    expect(notice()).toContain('得白')
    expect([he.jailed, he.crime, he.pos, he.post ?? null]).toEqual([undefined, undefined, ...(filled ? ['候任京师', null] : ['浙江·布政使', '浙江'])])
    expect(notice().includes('原缺已有人在任')).toBe(filled)
    if (filled) expect([next.post, next.postRole]).toEqual(['浙江', '布政使'])
    expect(meters('wenguan', 'intel', 'authority')).toEqual([52, 58, 59])
  })

  test('a sealed house is seized once he is found guilty, and only once, also when he buys his way out', async () => {
    const he = someone({ pos: '户部郎中', graft: 60, graftAcc: 40 })
    await court([he])
    ops().graftJail(he.id)
    const silver = he._seizeAmt!
    judge(he, '三法司会勘')
    expect([reign().neichu, he.graft, he.graftAcc, he.kanDone]).toEqual([10 + silver, 0, 0, 1])
    expect(notice()).not.toMatch(/。，/)
    judge(he, '会勘已毕')
    expect([heading(), reign().neichu]).toEqual([`诏狱 · ${he.name}`, 10 + silver])
    judge(he, '退赃减等')
    expect([he.pos, reign().neichu]).toEqual(['降职留用·戴罪视事', 10 + silver])
  })
})

describe('torture', () => {
  test('a practised service finds silver and an accomplice, and nothing the second time', async () => {
    const he = someone({ faction: '浙党', graft: 60 })
    const [worst, other] = [someone({ faction: '浙党', graft: 50 }), someone({ faction: '浙党', graft: 20 })]
    await court([he, other, worst])
    ops().jail(he, '贪墨')
    judge(he, '严刑追赃')
    const { neichu } = reign()
    expect([neichu >= 14 && neichu <= 18, worst.loyalty, worst.graft, other.loyalty]).toEqual([true, 38, 42, 50])
    judge(he, '严刑已毕')
    ops().zhaoyuDo(he.id, 'shenG')
    expect(meters('neichu', 'treasury')).toEqual([neichu, 100])
    expect(notice()).toContain('榨不出更多油水')
  })

  test('a weak one kills some for the palace, nobody for the treasury', async () => {
    const men = Array.from({ length: 40 }, () => someone())
    await court(men, { intel: 40 })
    men.forEach((man, i) => {
      ops().jail(man, '贪墨')
      ops().zhaoyuDo(man.id, i % 2 ? 'shen' : 'shenG')
    })
    const dead = men.filter((man) => man.dead)
    expect(dead.length).toBeGreaterThan(2)
    expect(dead.length).toBeLessThan(15)
    expect(dead.every((man) => men.indexOf(man) % 2 && man.deathCause === '杖毙')).toBe(true)
    expect(meters('neichu', 'treasury')).toEqual([10 + 3 * (20 - dead.length), 160])
  })
})

describe('the ways out', () => {
  const general = { faction: '中立', pos: '陕西·总兵', postRole: '总兵', post: '陕西', merit: 50, jue: { hao: '定西', rank: '伯' } }
  test.each([
    ['退赃减等', {}, { pos: '降职留用·戴罪视事', loyalty: 57, graft: 0, _pinPenalty: 2 }, { neichu: 15, wenguan: 49 }],
    ['戴罪立功', general, { pos: '戴罪·军前效力', _daizui: 1, crime: '贪墨' }, {}],
    ['削爵抵罪', general, { pos: '革职闲住', loyalty: 29, merit: 50 }, { xungui: 48 }],
    ['削勋抵罪', general, { pos: '革职闲住', loyalty: 29, merit: 10, jue: general.jue }, {}],
    ['赦归田里', {}, { pos: '革职闲住', loyalty: 40 }, { wenguan: 53, authority: 59 }],
    ['赦归田里', { graft: 55 }, { pos: '革职闲住（永不叙用）', _noReuse: 1 }, {}],
    ['输赎免罪', { graft: 50, graftAcc: 20 }, { pos: '革职闲住', loyalty: 25, _ransomed: 1, _noReuse: 1 }, { neichu: 14.5, people: 48 }],
  ] as const)('%s %#', async (words, changes, after, state) => {
    const he = someone({ pos: '陕西·巡抚', post: '陕西', postRole: '巡抚', loyalty: 60, pin: 3, ...changes })
    await court([he])
    ops().jail(he, '贪墨')
    judge(he, words)
    expect(he).toMatchObject(after)
    expect(reign()).toMatchObject(state)
    ops().syncLiubu()
    expect([he.jailed, he.dead, he.post ?? null, he._oldPost]).toEqual([undefined, undefined, null, undefined])
    expect(logged).toEqual([])
  })

  test('what can never apply is not offered, and whom the enemy holds is out of reach', async () => {
    const [he, captive] = [someone(), someone({ capturedBy: 'qing' })]
    await court([he, captive])
    for (const man of [he, captive]) ops().jail(man, '')
    ops().zhaoyuAct(he.id)
    expect(text()).not.toMatch(/军前效力|削爵|削勋/)
    ops().showChangwei('prison')
    expect([text().includes(`${he.name}待罪`), text().includes(captive.name)]).toEqual([true, false])
    ops().openOfficial(captive.id)
    expect(text()).not.toMatch(/弃市|赐死|赦免/)
    ops().jailAct(captive.id, 'execute')
    ops().zhaoyuDo(captive.id, 'zhan')
    expect(captive.dead).toBeUndefined()
  })
})
