import { beforeEach, describe, expect, test } from 'vitest'
import type { Flags, GameState } from '../www/core/state'
import type { Regime } from '../www/southern/record'
import { campaign } from './campaign'
import { QUIET, restart, ruleInExile, untilIt } from './exile'
import { answers, buttons, choose, dismiss, heading, logged, newDevice, notice, ops, press, reign, tap, text } from './player'

// The southern war: campaigns, sweeps and the march beyond the pass, raids, and the court that is attacked or moves.

beforeEach(() => newDevice())

/** Nobody comes over the border by himself, unless the case is about that. */
const begin = (regime: Regime, changes: Partial<GameState> = {}, flags: Partial<Flags> = {}): Promise<void> =>
  ruleInExile(regime, { grain: 400, ...changes }, { ...QUIET, ...flags })
async function report(tick: 'nmExpTick' | 'nmQingRaid' | 'nmSeasonTick' = 'nmExpTick'): Promise<string> {
  const { newReport } = await import('../www/core/report')
  const { settling } = await import('../www/core/shell/questions')
  const made = newReport()
  settling(() => ops()[tick](made))
  return made.lines.map((line) => line.text).join('\n')
}
/** what was raised while a quarter was being settled */
async function askNow(): Promise<void> {
  const { goOn } = await import('../www/core/shell/questions')
  goOn()
}
function settle(): void {
  const { year, quarter } = reign()
  press('季末结算')
  for (let presses = 0; presses < 60 && (heading() || reign().quarter === quarter); presses++) {
    const before = heading()
    if (before) dismiss()
    if (before && heading() === before) choose(answers().length - 1)
  }
  expect(reign().year * 4 + reign().quarter).toBe(year * 4 + quarter + 1)
  reign().courtDone = true
  ops().showMain()
}
const province = (name: string) => reign().provinces[name]!
const owner = (name: string) => ops().nmOwnerOf(name)
const men = (): number => Math.round(reign().forces.ming.reduce((sum, unit) => sum + (unit._garrison ? 0 : unit.men), 0) * 10) / 10
const against = (prov: string, foe: 'qing' | 'daxi' | 'rival', stage: 0 | 1 = 0) => ({ nmExp: { prov, stage, seasons: 0, foe } })

describe('a campaign', () => {
  test('is ordered on the map, fights one battle a settlement, and its dead are missing in the registers for good', async () => {
    const order = async () => {
      await begin('longwu')
      press('军务')
      press('军机处')
      press('南直隶')
      press('誓师光复')
      expect([heading(), reign().treasury, reign().grain, reign().energy]).toEqual(['誓师 · 光复南直隶', 285, 370, 94])
      press('进军')
    }
    const battle = () => {
      settle()
      return ''
    }
    await untilIt(() => !!reign().nmExp?.lossStreak, order, battle)
    expect(reign().nmExp).toMatchObject({ prov: '南直隶', stage: 0, seasons: 1, lossStreak: 1 })
    const after = men()
    expect([after <= 12.7, after >= 12.2, reign().troops]).toEqual([true, true, after])
    delete reign().nmExp
    for (let quarter = 0; quarter < 4; quarter++) settle()
    expect(men()).toBeLessThanOrEqual(after)
    expect(reign().troops).toBe(men())
    expect(logged).toEqual([])
  })

  test.each([
    ['南直隶', 'qing', { zhengtong: 63, army: 50, people: 48 }, '克复'],
    ['四川', 'daxi', { zhengtong: 59, army: 49, people: 48 }, '讨逆 · 平四川'],
    ['浙江', 'rival', { zhengtong: 74, army: 49, people: 46, nmRivalRel: -15 }, '南明归一'],
  ] as const)('%s is won from whoever sat there', async (name, foe, gains, told) => {
    const start = () => begin('longwu', { nmExp: { prov: name, stage: 1, seasons: 2, foe }, zhengtong: 55 })
    const said = await untilIt(() => !reign().nmExp, start, report)
    expect([owner(name), said.includes(told), /undefined|师老/.test(said)]).toEqual(['own', true, false])
    expect(reign()).toMatchObject(gains)
    expect(province(name).nmRecoveredQ).toBe(1645 * 4 + 3)
  })
  test('whoever comes over is a unit, and counted once', async () => {
    await untilIt(
      () => !reign().nmExp,
      () => begin('longwu', { ...against('四川', 'daxi', 1) }),
      report,
    )
    expect([reign().forces.ming.find(({ id }) => id === 'guiyi_四川')?.men, reign().troops, men()]).toEqual([0.5, 13.5, 13.5])
    const start = async () => {
      await begin('longwu', { year: 1648, ...against('云南', 'daxi', 1) }, { nm_xianzhongDead: 1 })
      province('云南').daxi = true
    }
    await untilIt(() => !reign().nmExp, start, report)
    expect([reign().officials.filter(({ name }) => name === '李定国').length, reign().troops]).toEqual([1, 13.5])
    expect(owner('云南')).toBe('nominal') // as before the rebels came
  })

  test('comes home when the province has come over, and meets whoever has taken it meanwhile', async () => {
    await begin('longwu', against('南直隶', 'qing', 1))
    delete province('南直隶').occupied
    const before = [reign().zhengtong, men()]
    expect(await report()).toContain('王师还朝')
    expect([reign().nmExp, reign().zhengtong, men()]).toEqual([undefined, ...before])
    await begin('longwu', against('浙江', 'rival'))
    province('浙江').occupied = true
    await report()
    expect(reign().nmExp!.foe).toBe('qing')
  })
  test('starves without grain, and once fed fights as before', async () => {
    const { fieldStrength } = await import('../www/southern/war/battles')
    await begin('longwu', { ...against('南直隶', 'qing'), grain: 3 })
    const full = fieldStrength()
    expect(await report()).toContain('王师乏食')
    expect([reign().grain, fieldStrength(reign().nmExp) < full]).toEqual([0, true])
    reign().grain = 200
    await report()
    expect(fieldStrength(reign().nmExp)).toBeCloseTo(fieldStrength())
  })
  test('routed below fifteen thousand men, it is over', async () => {
    const start = async () => {
      await begin('yongli', against('南直隶', 'qing'))
      const { _changeArmy } = await import('../www/military/register/doors')
      _changeArmy(1.6 - reign().troops)
    }
    expect(await untilIt((told) => told.includes('折兵'), start, report)).toContain('师溃而还')
    expect([reign().nmExp, reign().authority]).toEqual([undefined, 35])
  })
  test('against a province that nobody knows is dropped when a save is read, and so is a seat there', async () => {
    await begin('longwu', against('扬州', 'qing'), { nm_seat: '扬州' })
    await restart()
    expect([reign().nmExp, ops().seatProvince(), logged.length]).toEqual([undefined, '福建', 2])
  })
  test('is refused with the reason, and paid once however often it is pressed', async () => {
    await begin('longwu', { grain: 10 })
    ops().nmAttack('山东')
    expect(notice()).toContain('不与行在辖境接壤')
    ops().nmAttack('南直隶')
    expect([notice(), reign().nmExp]).toEqual([expect.stringContaining('粮不足30万石'), undefined])
    reign().grain = 100
    ops().nmAttack('浙江')
    expect([heading(), reign().grain]).toEqual(['兴师问浙江？', 100])
    ops()._nmAttackGo('浙江')
    ops()._nmAttackGo('浙江')
    expect([reign().grain, reign().treasury, reign().nmExp!.foe]).toEqual([75, 288, 'rival'])
    ops().nmAttack('南直隶')
    expect(notice()).toContain('王师已在征途')
  })
  test('is called home without its price', async () => {
    await begin('longwu', against('南直隶', 'qing', 1))
    ops().showNmWar()
    press('班师')
    press('班师')
    expect([reign().nmExp, reign().authority, reign().army, heading()]).toEqual([undefined, 43, 45, '南直隶陷于清'])
  })
})

describe('raiders', () => {
  const raid = () => report('nmQingRaid')
  test('make a province contested, and its garrison stays until they leave', async () => {
    await begin('yongli')
    ops()._seedProvGarrisons()
    const guards = () => reign().forces.ming.filter((unit) => unit._garrison && unit.prov === '江西').length
    expect(guards()).toBeGreaterThan(0)
    province('江西').watcher = true
    ops()._seedProvGarrisons()
    expect([owner('江西'), guards() > 0]).toEqual(['watcher', true])
  })
  test('drive a garrison to the court, where it stays though the land obeys the rival; a court that moves takes it along', async () => {
    await begin('yongli', { treasury: 100 })
    ops()._seedProvGarrisons()
    const fled = reign().forces.ming.find((unit) => unit._garrison && unit.prov === '江西')!
    fled.prov = '广东'
    province('广东').nmOwner = 'rival'
    ops()._seedProvGarrisons()
    expect([owner('广东'), reign().forces.ming.includes(fled)]).toEqual(['rival', true])
    ops().nmMoveCourt()
    press('徙跸桂林')
    ops()._seedProvGarrisons()
    expect([fled.prov, reign().forces.ming.includes(fled)]).toEqual(['广西', true])
  })
  test('on the land of the other court are told as theirs', async () => {
    const start = async () => {
      await begin('longwu', {}, { nmRevengeQ: 99999 as never })
      for (const name of ['湖广', '江西']) province(name).watcher = true
    }
    const told = await untilIt(() => !!province('浙江').watcher, start, raid)
    expect([told.includes('鲁监国'), told.includes('进剿'), owner('浙江')]).toEqual([true, false, 'rival'])
  })
  test('take a province for good only from a weak army, and never that of the court', async () => {
    const weak = async () => {
      await begin('longwu', {}, { nmRevengeQ: 99999 as never })
      const { _changeArmy } = await import('../www/military/register/doors')
      _changeArmy(5 - reign().troops)
      for (const name of ['湖广', '江西', '浙江']) province(name).watcher = true
    }
    await untilIt(() => owner('江西') === 'qing', weak, raid)
    const seat = async () => {
      await weak()
      reign().flags.nm_seat = '江西'
    }
    await untilIt(() => !!reign().flags._nmSeatWar, seat, raid)
    expect(owner('江西')).toBe('watcher')
  })
  test('are driven out in one battle, or not, and take revenge', async () => {
    const start = () => begin('longwu')
    const sweep = () => {
      ops().nmJinjiao('湖广')
      return heading()
    }
    await untilIt((told) => told.includes('肃清'), start, sweep)
    expect([owner('湖广'), reign().forces.qing.men, reign().zhengtong, reign().grain]).toEqual(['own', 21.5, 58, 385])
    await untilIt((told) => told.includes('顿兵'), start, sweep)
    expect([owner('湖广'), men() < 13, reign().flags.nmRevengeQ]).toEqual(['watcher', true, 1645 * 4 + 5])
    dismiss()
    ops().nmJinjiao('江西')
    expect(notice()).toContain('境内已靖')
  })
})

describe('the court is attacked', () => {
  /** the enemy stands before the city of a court that has moved there */
  async function besieged(regime: Regime, seat: string, changes: Partial<GameState> = {}): Promise<void> {
    await begin(regime, changes, { nm_seat: seat })
    Object.assign(province(seat), { watcher: true, nmOwner: 'own' })
    ops().nmSeatDefense(seat)
    ops().nmSeatDefense(seat)
  }
  test('strong enough, it wins; too weak, the reign ends as the screen has said', async () => {
    await besieged('longwu', '福建')
    expect(text()).toContain('可战之力约 12.1，城外之敌约 11')
    press('背城借一')
    expect([heading(), owner('福建'), reign().forces.qing.men, men() < 13, reign().flags._nmSeatWar]).toEqual([
      '行在保卫战 · 大捷！',
      'own',
      19,
      true,
      undefined,
    ])
    press('祭阵亡将士')
    expect(heading()).toBe('')
    await besieged('yongli', '广东')
    press('背城借一')
    expect([reign().dead, reign().deadEid, reign().deadWhy]).toEqual([true, 'nm_fall', expect.stringContaining('肇庆')])
  })
  test.each([
    ['longwu', '广东', '播迁赣州', '江西'],
    ['yongli', '广东', '播迁广西', '广西'],
    ['yongli', '广西', '播迁云南', '云南'],
  ] as const)('%s leaves %s itself to the enemy, and not a man is lost', async (regime, seat, words, to) => {
    await besieged(regime, seat)
    await restart()
    const before = men()
    press(words)
    expect([owner(seat), ops().seatProvince(), men(), reign().forces.ming.some(({ prov }) => prov === seat)]).toEqual(['qing', to, before, false])
    expect([reign().authority, reign().treasury]).toEqual([regime === 'longwu' ? 39 : 34, 285])
    press('知道了')
    expect([heading(), logged]).toEqual(['', []])
  })
  test('of the regent it takes to the sea', async () => {
    await besieged('luwang', '浙江')
    press('泛海入舟山')
    expect([owner('浙江'), reign().flags.nm_seaCourt, text().includes('舟山')]).toEqual(['watcher', 1, true])
  })
})

test('the other emperor, left alone in the first court, loses Guangzhou in winter 1646; play goes on in Guilin', async () => {
  await begin('yongli', { firstCourt: true, courtDone: false }, { jianzhouFallen: 1 })
  press('点此临朝')
  const onward = () => tap(answers().find(({ textContent }) => textContent!.includes('照准拟票')) ?? answers().pop()!)
  while (!text().includes('广州另立绍武')) onward()
  press('另行批红')
  press('卑辞连和')
  while (!reign().courtDone) onward()
  for (let quarters = 0; quarters < 6; quarters++) settle()
  expect([reign().year, owner('广东'), ops().seatProvince(), reign().dead]).toEqual([1647, 'qing', '广西', undefined])
  settle()
  ops().showNmWar('广东')
  expect([heading(), text().includes('陷于清')]).toEqual(['广东陷于清', true])
  expect(logged).toEqual([])
})

describe('the river', () => {
  const cross = () => begin('luwang', { year: 1646, quarter: 1 }, { nm_boloWarned: 16454 as never })
  test('is lost, the court goes to sea, and the land is fought over, not gone, however often they raid it', async () => {
    await cross()
    await report('nmSeasonTick')
    await askNow()
    await restart()
    expect(heading()).toBe('博洛渡江 · 钱塘决战')
    press('督励诸军')
    expect([heading(), men() <= 6.5]).toEqual(['钱塘江上 · 防线既溃', true])
    await restart()
    press('泛海入舟山')
    press('海上行在')
    for (let quarters = 0; quarters < 40; quarters++) await report('nmSeasonTick')
    expect([owner('浙江') === 'qing', reign().dead, ops().seatProvince()]).toEqual([false, undefined, '浙江'])
  })
  test('is held by a strong army', async () => {
    await cross()
    const { _changeArmy } = await import('../www/military/register/doors')
    _changeArmy(12)
    ops().nmBoloBattle()
    press('督励诸军')
    expect([heading(), reign().forces.qing.men, reign().zhengtong, owner('浙江')]).toEqual(['钱塘大捷 · 北骑北却', 18, 57, 'own'])
  })
  test.each([
    [8, '绍兴城下 · 惨胜却敌', undefined],
    [4.5, '日 月 同 沉', 'nm_fall'],
  ] as const)('after it %s ten-thousands decide over the city behind it', async (troops, title, ending) => {
    await cross()
    const { _changeArmy } = await import('../www/military/register/doors')
    _changeArmy(troops - reign().troops)
    ops().nmBoloLost()
    press('退守绍兴')
    expect([ending ? reign().deadEid : heading()]).toEqual([ending ?? title])
  })
})

describe('beyond the pass', () => {
  const free = async (changes: Partial<GameState> = {}) => {
    await begin('longwu', { year: 1650, ...changes })
    for (const name of ['京师(北直隶)', '南直隶']) delete province(name).occupied
    reign().forces.qing.men = 5
  }
  test('the last of them are beaten, and with the thanksgiving the great restoration has come', async () => {
    const march = () => {
      ops().nmMopUp()
      return heading()
    }
    await untilIt((told) => told.includes('大捷') && reign().forces.qing.men <= 2, free, march)
    expect([reign().treasury, reign().grain, reign().energy]).toEqual([280, 360, 92])
    await restart()
    press('祭告太庙')
    expect([reign().dead, reign().deadEid]).toEqual([true, 'nm_dzx'])
  })
  test('a beaten army rests for two quarters, and the war office says so', async () => {
    const march = () => {
      ops().nmMopUp()
      return heading()
    }
    await untilIt((told) => told.includes('顿兵'), free, march)
    dismiss()
    ops().showNmWar('辽东')
    expect(text()).toContain('休整 2 季再举')
    ops().nmMopUp()
    expect(notice()).toContain('两季一方可再举')
  })
  test('while the other court sits in Nanjing nothing is won, and the war office says what is left to do', async () => {
    await begin('luwang')
    for (const name of Object.keys(reign().provinces)) Object.assign(province(name), { occupied: false, daxi: false, nmOwner: 'own' })
    province('南直隶').nmOwner = 'rival'
    reign().forces.qing.men = 1
    await report('nmSeasonTick')
    ops().showNmWar()
    expect([reign().dead, text()]).toEqual([undefined, expect.stringContaining('先争正统，两京俱归本朝')])
  })
  test('nobody marches there while the capital is lost, nor besieges it like a province', async () => {
    await begin('longwu')
    ops().nmMopUp()
    expect(notice()).toContain('两京未复')
    ops().nmAttack('辽东')
    expect([heading(), answers()[0]!.getAttribute('aria-disabled')]).toEqual(['盛京 · 敌庭残部 22 万', 'true'])
  })
})

describe('the court moves by its own will', () => {
  test('for silver, to a safe province, and then stays for a year', async () => {
    await begin('longwu', { treasury: 14 })
    province('江西').watcher = true
    ops().nmMoveCourt()
    expect(answers().map((answer) => [answer.textContent!.slice(0, 4), answer.getAttribute('aria-disabled')])).toEqual([
      ['徙跸广州', 'true'],
      ['再想想—', null],
    ])
    dismiss()
    reign().treasury = 20
    ops().nmMoveCourt()
    press('徙跸广州')
    expect([reign().treasury, reign().zhengtong, ops().seatProvince(), heading()]).toEqual([5, 52, '广东', '乘舆徙跸 · 广州'])
    press('知道了')
    ops().nmMoveCourt()
    expect(notice()).toContain('约4季后')
  })
  test('the regent has his ships', async () => {
    await begin('luwang')
    ops().nmMoveCourt()
    expect([heading(), notice()]).toEqual(['', expect.stringContaining('以舟为家')])
  })
})

test('the war office shows an army that fights abroad, and calls it home', async () => {
  await begin('longwu', { expedition: campaign({ tid: 'nihon', genName: '郑鸿逵', men0: 2, men: 2, drawn: { bu: 2 } }) })
  ops().showWar('armies')
  expect(text()).toContain('出征中（首路） · 东征日本之役 2 万')
  press('班 师全军而还')
  press('班师')
  expect([reign().expedition, text()]).toEqual([null, expect.stringMatching(/^(?!.*出征中).*行在 · 军机处/)])
})

test('every place of the war can be chosen on the map, and says what it takes or why not', async () => {
  await begin('yongli')
  ops().showNmWar()
  const places = () => buttons().filter((button) => button.matches('.front'))
  expect(places().map((place) => place.textContent)).toEqual([
    '北直隶清',
    '南直隶清',
    '山东清',
    '山西清',
    '河南清',
    '陕西清',
    '四川大西',
    '湖广拉锯',
    '广东彼朝',
    '盛京敌庭',
  ])
  for (let i = 0; i < places().length; i++) {
    tap(places()[i]!)
    expect([heading(), places()[i]!.getAttribute('aria-pressed'), answers().length]).toEqual([expect.stringMatching(/./), 'true', 1])
    expect(text()).not.toMatch(/undefined|NaN/)
  }
})

test('the panel of a province that is fought over promises no more than the war office does', async () => {
  await begin('yongli')
  Object.assign(reign(), { army: 60, troops: 9 })
  reign().forces.qing.men = 30
  const promised = (spirit: number): string => {
    for (const unit of reign().forces.ming) Object.assign(unit, { supply: spirit, morale: spirit })
    ops().selectProvince('湖广')
    return /万——(胜算颇大|可一战|兵薄)/.exec(document.querySelector('.land-panel')!.textContent!)![1]!
  }
  expect([promised(85), promised(5)]).toEqual(['可一战', '兵薄'])
})
