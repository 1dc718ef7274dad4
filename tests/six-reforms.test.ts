import { beforeEach, describe, expect, test } from 'vitest'
import type { Report } from '../www/core/report'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { ruleInExile } from './exile'
import { answers, choose, dismiss, heading, logged, newDevice, notice, openApp, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// What the standing conditions of court and realm bring about each quarter, and the two hazards beside them.

beforeEach(async () => {
  await newDevice({ seed: 11 })
  press('已阅读并同意')
})

async function tick(name: 'p6Tick' | 'mobeiRaidCheck' = 'p6Tick'): Promise<Report> {
  const report = (await import('../www/core/report')).newReport()
  ops()[name](report)
  return report
}
async function raise(name: string, ...about: (string | number)[]): Promise<void> {
  ;(await import('../www/core/shell/scene')).raise(name, ...about)
}
function nextQuarter(): void {
  reign().quarter = (reign().quarter % 4) + 1
  if (reign().quarter === 1) reign().year++
}
/** Quarter after quarter until a memorial of this title opens; others are closed unanswered. */
async function until(title: string, quarters = 80, fresh = () => {}): Promise<boolean> {
  for (let i = 0; i < quarters; i++) {
    fresh()
    await tick()
    while (heading()) {
      if (heading().includes(title)) return true
      dismiss()
    }
    nextQuarter()
  }
  return false
}
const party = (faction: string, count: number): OfficialRecord[] =>
  Array.from({ length: count }, () => someone({ faction, pos: '道台', post: '山东', postRole: '道台' }))

test.each([
  [3, [0, 9.7, 30], 51],
  [1, [0.3, 10.3, 30.3], 49],
  [2, [0.8, 10.8, 30.8], 48],
])('pay scale %i makes men cleaner or greedier, and does not reform the corrupt', async (payScale, graft, loyalty) => {
  await rule({ officials: [0, 10, 30].map((graft) => someone({ graft })) }, { payScale })
  await tick()
  expect(reign().officials.map((official) => official.graft)).toEqual(graft)
  expect(reign().officials[0]!.loyalty).toBe(loyalty)
})

test('whoever pays his officials double in a southern court wins their hearts too; nothing else of this happens there', async () => {
  const officials = party('东林党', 30)
  await ruleInExile('longwu', { officials }, { payScale: 4 })
  await tick()
  expect([officials[0]!.loyalty, heading()]).toEqual([51, ''])
})

test('a party that holds nearly every office is told of once, and resented every quarter; three men are no party', async () => {
  await rule({ officials: party('东林', 3), partyHeat: 20 })
  expect([await until('不知有陛下', 4), reign().partyHeat]).toEqual([false, 20])

  await rule({ officials: [...party('东林', 4), someone({ faction: '东林', pos: '流戍烟瘴' })], partyHeat: 20 })
  expect(await until('不知有陛下', 1)).toBe(true)
  expect(reign().partyHeat).toBe(22)
  dismiss()
  expect(await until('不知有陛下', 12)).toBe(false)
})

test('a rescript that remits taxes leaves a debt as it is', async () => {
  for (const [before, after] of [
    [5, 0],
    [-30, -30],
  ]) {
    await rule({ officials: party('楚党', 2), treasury: before })
    await raise('party-rescript', '楚党', 44.5, 2)
    choose(0)
    expect([reign().treasury, reign().officials[0]!.loyalty]).toEqual([after, 53])
  }
})

test('whoever is proved corrupt gains nothing by it', async () => {
  await rule({ officials: [someone({ id: 'a', graft: 40 })], intel: 60, treasury: 100 })
  for (let i = 0; i < 40 && reign().treasury === 100; i++) {
    await raise('collusion', 'a')
    choose(0)
  }
  expect([reign().treasury, reign().officials[0]!.graft]).toEqual([115, 40])
})

describe('a besieged prefecture', () => {
  const band = (men: number) => ({ name: '流寇', leader: '闯将', men, supply: 30, support: 50 })
  const garrison = (men: number) => ({ id: 'g', name: '陕西卫所', kind: 'bu' as const, men, supply: 50, morale: 50, prov: '陕西', _garrison: true })
  async function besieged(treasury: number, men = 2, guards = 2): Promise<void> {
    await rule({ treasury, year: 1631, officials: [] })
    reign().forces = { ...reign().forces, ming: [garrison(guards)], rebels: { 陕西: band(men) } }
    reign().provinces.陕西!.unrest = 70
  }

  test('the worst off cries out, and rests for a year', async () => {
    await besieged(100, 3)
    reign().forces.rebels.河南 = band(2.5)
    Object.assign(reign().provinces.河南!, { unrest: 80 })
    Object.assign(reign().provinces.陕西!, { unrest: 60 })
    const cried: string[] = []
    for (let i = 0; i < 5; i++) {
      await tick()
      cried.push(heading().includes('告警') ? heading().slice(7, 9) : '')
      while (heading()) dismiss()
      nextQuarter()
    }
    expect(cried).toEqual(['河南', '陕西', '', '', '河南'])
  })

  test('the city of the court is not asked whether it shall be given up', async () => {
    await besieged(100)
    const { fuListOf } = await import('../www/realm/map/prefecture-list')
    reign().forces.rebels = { '京师(北直隶)': band(3) }
    reign().provinces['京师(北直隶)']!.unrest = 70
    for (const prefecture of fuListOf('京师(北直隶)')) if (prefecture !== '顺天府') reign().fuOwn[prefecture] = 'qing'
    await tick()
    expect(heading()).toBe('')
  })

  test('help from the province wipes out no debt, and a band is never destroyed', async () => {
    await besieged(-20, 1.1)
    await raise('siege-alert', '陕西', '延安府')
    expect(text()).toContain('驻军 2 万，贼 1.1 万')
    choose(1)
    expect([reign().treasury, reign().forces.rebels.陕西!.men, reign().forces.ming[0]!.men]).toEqual([-20, 0.5, 1.7])
  })

  test('what cannot be ordered says why', async () => {
    await besieged(2, 2, 0.9)
    await raise('siege-alert', '陕西', '延安府')
    for (const n of [0, 1, 2, 3]) choose(n)
    expect([heading(), reign().treasury]).toEqual(['加急军报 · 陕西 延安府告警', 2])
    expect(notice()).toBe('国库不足六万。')
  })

  test('a lying governor is not given away by the alert', async () => {
    await besieged(100)
    Object.assign(reign(), { intel: 20 })
    reign().flags._jcTutor = 1
    Object.assign(reign().provinces.陕西!, { _rpt: { by: '某抚', morale: 72, unrest: 12 } })
    await raise('siege-alert', '陕西', '延安府')
    expect(text()).toContain('动乱 12——尚可补救')
  })

  test('how to hold a place is not asked once its province has fallen', async () => {
    await besieged(100)
    ops().memorial({ title: '别事' }) // the alert waits behind it
    await raise('siege-alert', '陕西', '延安府')
    reign().provinces.陕西!.lostTo = 'rebels'
    press('知道了')
    expect(heading()).toBe('')
  })
})

test('a memorial about the estates that was closed unread comes again, at both stages', async () => {
  await rule({ policies: { huangzhuang: 2 }, year: 1630 })
  for (const title of ['庄头圈田', '庄头圈田']) {
    expect(await until(title)).toBe(true)
    dismiss()
  }
  expect(await until('庄头圈田')).toBe(true)
  choose(0)
  for (const title of ['通省抗丈', '通省抗丈']) {
    expect(await until(title)).toBe(true)
    dismiss()
  }
  expect(await until('通省抗丈')).toBe(true)
  choose(1)
  expect(await until('皇庄', 40)).toBe(false)
})

test('ranks are sold for four quarters', async () => {
  await rule({ treasury: 20, year: 1640, officials: [someone({ bio: '天启二年进士' }), someone()] })
  expect(await until('开捐充库', 80, () => Object.assign(reign(), { treasury: 20 }))).toBe(true)
  choose(0)
  expect(reign().officials.map(({ loyalty }) => loyalty)).toEqual([48, 50])
  const year = reign().flags._yuJueY
  const told: string[] = []
  for (const brought of [3, 6, 9, 12, 12]) {
    told.push(...(await tick()).lines.map((line) => line.text))
    expect(reign().treasury).toBe(70 + brought)
  }
  expect([year, told.filter((line) => line.startsWith('捐纳一年期满')).length]).toEqual([reign().year, 1])
})

test('a scholar comes to court once', async () => {
  await rule({ year: 1632, officials: [] })
  for (let i = 0; i < 12; i++) {
    expect(await until('文名动江左')).toBe(true)
    choose(i % 2)
  }
  expect(new Set(reign().officials.map(({ name }) => name)).size).toBe(6)
  expect(await until('文名动江左')).toBe(false)
})

test('every memorial of the tick can be read and answered', async () => {
  const officials = [
    someone({ id: 'eunuch', pos: '司礼监掌印太监', faction: '宦官', persona: 'eunuch' }),
    someone({ id: 'clean', pos: '吏部尚书', ability: 80, loyalty: 80, graft: 5 }),
  ]
  const scenes: [string, ...(string | number)[]][] = [
    ['clean-official-leaves', 'clean'],
    ['party-above-throne', '东林', 64.2],
    ['eunuch-and-ladies', 'eunuch', ''],
    ['eunuch-and-minister', 'eunuch', 'clean'],
    ['eunuch-plots', 'eunuch'],
    ['personnel-accused', 'clean'],
  ]
  for (const scene of scenes) {
    for (const n of [0, 1]) {
      await rule({ officials: JSON.parse(JSON.stringify(officials)), intel: 90, authority: 70, treasury: 100, neichu: 50 })
      await raise(...scene)
      expect(answers().length).toBe(2)
      choose(n)
      expect([heading(), notice() !== '']).toEqual(['', true])
    }
  }
  expect(logged).toEqual([])
})

test.each(['clean-official-leaves', 'personnel-accused', 'eunuch-and-ladies', 'eunuch-plots'])(
  '%s: not once he has been sent home while it waited',
  async (name) => {
    const { goOn, settling } = await import('../www/core/shell/questions')
    const { raise: ask } = await import('../www/core/shell/scene')
    const pos = name.startsWith('eunuch') ? '司礼监掌印太监' : '吏部尚书'
    await rule({ officials: [someone({ id: 'he', pos })] })
    expect(settling(() => ask(name, 'he'))).toBe(true)
    reign().officials[0]!.pos = '致仕归田'
    goOn()
    expect(heading()).toBe('')
  },
)

describe('the secret police', () => {
  const event = async (changes: Partial<GameState>): Promise<void> => {
    await rule({ year: 1630, intel: 60, treasury: 100, ...changes })
    for (let i = 0; i < 60 && !heading(); i++) ops().tryFactoryGraft()
  }

  test('name a man, and after a restart the same one: the answer works on him', async () => {
    await event({ officials: [90, 80, 70, 60, 50].map((graft) => someone({ graft, faction: '浙党', loyalty: 60 })) })
    const asked = heading()
    const words = text()
    expect(asked).toMatch(/^缇骑密访 · 某/)
    ops().save!(true)
    await openApp()
    press('续')
    expect([heading(), text()]).toEqual([asked, words])
    choose(0)
    const taken = reign().officials.filter(({ jailed }) => jailed)
    expect(taken.map(({ name, pos }) => [`缇骑密访 · ${name}`, pos])).toEqual([[asked, '诏狱待勘']])
    expect(reign().treasury).toBe(100 + taken[0]!._seizeAmt!)
    expect(reign().officials.filter(({ loyalty }) => loyalty === 57).length).toBe(4)
  })

  test('accuse nobody who is in exile', async () => {
    await event({ officials: [someone({ graft: 90, pos: '流戍烟瘴' })] })
    expect([heading(), reign().flags.graftCaseAt]).toEqual(['', undefined])
  })

  test('only take notes of a small fish in a clean realm', async () => {
    await event({ officials: [someone({ id: 'fish', graft: 44 }), ...Array.from({ length: 9 }, () => someone({ graft: 5 }))] })
    expect([heading(), reign().flags.miFangIds]).toEqual([expect.stringContaining('入密卷'), ['fish']])
  })

  test('find nobody clean of whom they have proof on file', async () => {
    await rule({ officials: [someone({ id: 'a', graft: 44 })] }, { miFangIds: ['a'] })
    await raise('graft-case', 'a', 50, 20, '')
    choose(0)
    expect(reign().officials[0]!.jailed).toBe(true)
  })

  test.each([
    ['at the lowest rank he keeps it', 50, { _pinPenalty: 4 }, 4, 70, 110],
    ['a corrupt man pays half and steps down', 50, {}, 1, 70, 110],
    ['an honest one has nothing to give', 44, {}, undefined, 40, 100],
  ])('let him give it back: %s', async (_, graft, more, penalty, loyalty, treasury) => {
    await rule({ treasury: 100, officials: [someone({ id: 'a', graft, pin: 5, ...more })] })
    await raise('graft-case', 'a', 50, 20, '')
    choose(1)
    const [official] = reign().officials
    expect([official!._pinPenalty, official!.loyalty, reign().treasury]).toEqual([penalty, loyalty, treasury])
  })
})

test.each([
  [70, {}, 3],
  [69, {}, 6],
  [70, { mobeiJing: 1 }, 0],
  [70, { nmLiaoDing: 1 }, 0],
])('what is left of the later Jin comes each autumn until it is pacified (authority %i)', async (authority, flags, rise) => {
  await rule({ year: 1640, quarter: 3, authority }, { jianzhouFallen: 1, ...flags } as GameState['flags'])
  const { 辽东: liaodong } = reign().provinces
  liaodong!.unrest = 40
  for (let i = 0; i < 40 && liaodong!.unrest === 40; i++) await tick('mobeiRaidCheck')
  expect(liaodong!.unrest).toBe(40 + rise)
})
