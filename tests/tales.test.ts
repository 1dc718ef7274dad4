import { beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { PrinceRecord } from '../www/family/person'
import type { OfficialRecord } from '../www/officials/register/official'
import { answers, buttons, choose, heading, logged, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// What befalls a court that history no longer writes, what any court laughs about, and what the capital reads at New Year.

beforeEach(() => newDevice())

const prince = (changes: Partial<PrinceRecord>): PrinceRecord => ({ id: `p${changes.name}`, name: '', born: 1630, ...changes })
/** a successor's reign in which anything can happen */
async function begin(changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  const officials = [
    someone({ name: '权大', ability: 90, pin: 1, pos: '吏部尚书', born: 1620 }),
    someone({ name: '帅二', postRole: '总兵', merit: 50, pos: '蓟镇总兵', born: 1620 }),
    someone({ name: '老三', ability: 75, pos: '礼部郎中', born: 1580 }),
  ]
  const princes = [
    prince({ name: '朱慈焕', born: 1649 }),
    prince({ name: '朱慈灿', born: 1635 }),
    prince({ name: '朱慈炜', born: 1634, fiefed: '武昌府', guards: 0.2 }),
    prince({ name: '朱慈煜', born: 1632, sons: 1, sonQ: (1650 * 4 + 2) as never }),
  ]
  const meters = { authority: 54, intel: 60, eunuch: 60, people: 40, foreign: 60, treasury: 100, neichu: 50, grain: 50, energy: 50, partyHeat: 60 }
  await rule(
    { year: 1650, quarter: 3, generation: 1, officials, princes, ...meters, ...changes },
    { taizi: 'p朱慈灿', _jkQ: 0 as never, _gossipY: 0, ...flags },
  )
  for (const province of Object.values(reign().provinces)) province.unrest = 60
}
const titled = (title: string): PrinceRecord => reign().princes.find(({ name }) => name === title)!
const rows = async () => {
  const { AT_COURT } = await import('../www/court/season/events/tales/history-court')
  const { IN_THE_REALM } = await import('../www/court/season/events/tales/history-realm')
  const { LIGHTER } = await import('../www/court/season/events/tales/lighter')
  const { CHILDREN } = await import('../www/court/season/events/tales/children')
  return { AT_COURT, IN_THE_REALM, LIGHTER, CHILDREN }
}
/** asks it as a quarter would */
async function tell(id: string): Promise<boolean> {
  const { dueNow, sceneOf } = await import('../www/court/season/events/tales/tale')
  const { raise } = await import('../www/core/shell/scene')
  const tale = Object.assign({}, ...Object.values(await rows()))[id]
  const about = dueNow(tale)
  return !!about && raise(sceneOf(id), ...about)
}

test('every one of the 31 can be told, and each of its answers given', async () => {
  const told: string[] = []
  const ids = Object.values(await rows()).flatMap((table) => Object.keys(table))
  for (const id of ids) {
    for (let i = 0, more = true; more; i++) {
      await begin({ people: id === 'xiangrui' ? 60 : 40, authority: id === 'quanchen' ? 54 : 60 })
      expect([id, await tell(id)]).toEqual([id, true])
      const { length } = answers()
      const asked = heading()
      choose(i)
      if (heading() === asked) throw new Error(`${id}: answer ${i} leaves its window open: ${notice()}`)
      told.push(id)
      more = i + 1 < length
    }
  }
  expect([new Set(told).size, told.length, logged]).toEqual([31, 58, []])
})

test('history ends with its first emperor; then at most one in two quarters', async () => {
  const { AT_COURT, IN_THE_REALM } = await rows()
  const later = new Set(Object.values({ ...AT_COURT, ...IN_THE_REALM }).map(({ title }) => title))
  for (const generation of [0, 1]) {
    const came: string[] = []
    let last = -9
    for (let quarter = 0; quarter < 24; quarter++) {
      await begin({ generation, year: 1650 + Math.floor(quarter / 4), quarter: (quarter % 4) + 1 }, { _jkQ: last as never })
      if (!ops().tryJiakongEvent()) continue
      expect(reign().flags._jkQ! - last).toBeGreaterThan(1)
      last = reign().flags._jkQ!
      came.push(heading())
    }
    expect([came.length > 3, came.some((title) => later.has(title))]).toEqual([true, generation === 1])
  }
  await begin({ nmMode: 1 })
  for (let i = 0; i < 20; i++) expect(ops().tryJiakongEvent()).toBe(false)
})

test('none is told again within two years', async () => {
  await begin({ generation: 0 })
  const told = Array.from({ length: 100 }, (_, n) => {
    Object.assign(reign(), { year: 1650 + Math.floor(n / 4), quarter: (n % 4) + 1, asked: [], waiting: [] })
    return ops().tryJiakongEvent() && heading()
  })
  expect(told.filter(Boolean).length).toBeGreaterThan(10)
  expect(told.filter((title, n) => title && told.slice(Math.max(0, n - 7), n).includes(title))).toEqual([])
})

test('whoever takes the brush back pays for it in two settlements', async () => {
  const { newReport } = await import('../www/core/report')
  await begin()
  await tell('huanqi')
  press('收回批红')
  const left = [1, 2, 3].map(() => {
    ops().jiakongTick(newReport())
    return reign().energy
  })
  expect(left).toEqual([48, 46, 46])
})

describe('who it strikes', () => {
  test('the mighty minister is none who was dismissed long ago, and leaves every seat', async () => {
    const idle = someone({ ability: 99, pin: 1, pos: '革职闲住' })
    await begin()
    const chief: OfficialRecord = reign().officials[0]!
    Object.assign(reign(), { officials: [idle, chief], liubu: { 吏: chief.id } })
    await tell('quanchen')
    expect(text()).toContain('权大')
    press('雷霆一击')
    expect([chief.pos, chief.loyalty, reign().liubu, reign().authority]).toEqual(['革职闲住', 0, {}, 57])
  })

  test('a prince without guards gets none when they are cut; one in prison plots nothing', async () => {
    await begin({ authority: 60 })
    const mighty = titled('朱慈炜')
    mighty.guards = 0
    await tell('fanwang')
    press('削其护卫')
    expect([mighty.guards, mighty._luHalf, mighty.loyalty, mighty.yuzhi]).toEqual([0, true, 30, 1])
    mighty._quanjin = 1
    expect(await tell('fanwang')).toBe(false)
  })

  test('what a child of one year takes stays with him, once', async () => {
    const gains = new Set<string>()
    for (let i = 0; i < 12; i++) {
      await begin()
      const child = Object.assign(titled('朱慈焕'), { talent: i % 2 ? 46 : 42, martial: 30, health: 70 })
      await tell('mm_zhuazhou')
      choose(0)
      const { talent = 0, martial = 0, health = 0 } = child
      const gained = { 文治: talent - (i % 2 ? 46 : 42), 武功: martial - 30, 康健: health - 70 }
      for (const [what, by] of Object.entries(gained)) if (by) gains.add(what)
      expect(notice()).toContain(Object.entries(gained).flatMap(([what, by]) => (by ? `${what}+${by}` : []))[0])
      expect(await tell('mm_zhuazhou')).toBe(false)
    }
    expect(gains.size).toBe(3)
  })

  test('a fall from a horse is no poison, and empties the heir’s place', async () => {
    const { offer } = await import('../www/core/ops')
    const debated: string[] = []
    offer({ _taiziDied: ({ name }: PrinceRecord) => debated.push(name) })
    let heir = prince({})
    for (let i = 0; i < 30 && !heir.dead; i++) {
      await begin({ neichu: 1 })
      heir = titled('朱慈灿')
      await tell('mm_zma')
      choose(0)
      expect([reign().neichu, heir.dead || heir.health === 60]).toEqual([0, true])
    }
    expect([heir.deathCause, reign().flags.taizi, debated]).toEqual(['坠马薨', undefined, ['朱慈灿']])
  })
})

test('after a hand-over the palace still has an empress', async () => {
  await begin({ haremLadies: [{ id: 'hz_empress_1', name: '王氏', title: '皇后', favor: 72 }] })
  expect(ops().HAREM_EVENTS.find(({ id }) => id === 'he_favor')!.if!(reign())).toBe(true)
})

describe('at New Year', () => {
  const calm = { quarter: 1, treasury: 100, partyHeat: 10, authority: 60, army: 50, people: 50, seaOpen: 1, officials: [] }
  async function newYear(changes: Partial<GameState>, flags: GameState['flags'] = {}): Promise<boolean> {
    await begin({ ...calm, ...changes }, flags)
    for (const province of Object.values(reign().provinces)) delete province.disaster
    return ops().askGossip()
  }

  test('a calm year has one line to read; it is told once', async () => {
    expect([await newYear({}), text().match(/◆/g)?.length, answers().length]).toEqual([true, 1, 1])
    press('知道了')
    expect([ops().askGossip(), reign().people]).toEqual([false, 50])
  })

  test('three lines are read, all of them count', async () => {
    await newYear({ treasury: 200, partyHeat: 60, authority: 90, army: 80, seaOpen: 2 })
    expect([text().match(/◆/g)?.length, text().includes('郑氏'), reign().people, reign().treasury]).toEqual([3, false, 51, 203])
    expect(reign().flags._zxAmb).toBeGreaterThanOrEqual(29)
  })

  test.each([
    ['遣使笼络', { neichu: 46, treasury: 104 }, 48],
    ['敕责市舶司', { authority: 61, foreign: 59 }, 45],
    ['睁一眼', { treasury: 106, foreign: 59 }, 68],
  ])('the sea lord’s house is feared: %s', async (answer, changes, ambition) => {
    await newYear({}, { _zxAmb: 60 })
    expect(text()).toContain('郑氏野心 60/100')
    press(answer)
    expect([reign(), reign().flags._zxAmb]).toEqual([expect.objectContaining(changes), ambition])
  })

  test('an outlaw pays no dues and gets no plaque', async () => {
    await newYear({ seaOpen: 2 }, { _zxAmb: 90, zhengOutlaw: 1 })
    expect([buttons().length > 0, text().includes('郑氏')]).toEqual([true, false])
  })
})
