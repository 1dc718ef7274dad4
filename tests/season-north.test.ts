import { beforeEach, expect, test } from 'vitest'
import { stampOf } from '../www/core/calendar'
import type { Call, Known } from '../www/core/ops'
import type { Report } from '../www/core/report'
import type { GameState } from '../www/core/state'
import type { ProvinceRecord } from '../www/realm/provinces/province'
import { answers, closeApp, dismiss, heading, logged, newDevice, notice, openApp, ops, press, reign, text, wait } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The enemy beyond the wall: he is announced, he comes, and somebody has to meet him.

const CAPITAL = '京师(北直隶)'
let report: Report

async function enter(): Promise<void> {
  await import('../www/officials/offices')
  await import('../www/court/season')
}
async function offer(operations: Partial<Known>): Promise<void> {
  const { offer } = await import('../www/core/ops')
  offer(operations)
}
async function begin(changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  await rule({ courtDone: true, treasury: 400, grain: 300, ...changes }, { _tjNtQ: stampOf(1627, 1), ...flags }) // and no minister is suspected
  reign().forces.rebels = {}
  const { newReport } = await import('../www/core/report')
  report = newReport()
}
const told = (): string => report.lines.map(({ text }) => text).join('\n')
const province = (name: string): ProvinceRecord => reign().provinces[name]!
const men = (id: string): number => reign().forces.ming.find((unit) => unit.id === id)!.men
const barred = (): string[] =>
  answers()
    .filter((answer) => answer.getAttribute('aria-disabled') === 'true')
    .map((answer) => answer.querySelector('b')!.textContent!)

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
  await enter()
})

test('a foretold raid comes: the council is held after the report, and closing it means to hold the walls', async () => {
  await begin({}, { raidFore: CAPITAL })
  press('季末结算')
  expect(text()).toContain('会战在即')
  press('知道了')
  expect([heading(), answers().length]).toEqual(['京师保卫战', 3])
  const { grain } = reign()
  dismiss()
  expect([heading(), grain - reign().grain, province(CAPITAL)._raidTax, men('jingying')]).toEqual(['京师戒严 · 坚壁清野', 20, 2, 5])
  press('知道了')
  expect([reign().flags.huizhan, reign().flags.raidFore === CAPITAL, logged]).toEqual([undefined, false, []])
})

test('a foretold raid lapses when Liaodong has been won meanwhile', async () => {
  await begin({}, { raidFore: '山西', liaoRetaken: 1 })
  ops().northernRaid(report)
  expect([reign().flags.raidFore, told()]).toEqual([undefined, ''])
})

test('an express that warned the frontier takes most of the harm out of the raid', async () => {
  await begin({ authority: 60 }, { raidFore: '山西', expressK: 1 })
  const { unrest, morale } = province('山西')
  ops().readyForRaid(report)
  ops().northernRaid(report)
  expect([province('山西').unrest - unrest, morale - province('山西').morale, reign().authority]).toEqual([2, 1, 59])
  expect([reign().flags.huizhan, reign().flags.expressK, told().includes('边军有备')]).toEqual([undefined, undefined, true])
})

test('a battle that is interrupted has cost nobody, and is asked again; its result books the losses', async () => {
  await begin({}, { huizhan: { prov: '山西', men: 5 } })
  let result: Call | undefined
  const fight = async () => {
    const { stage, closeStage } = await import('../www/core/shell/stage')
    const { html } = await import('../www/core/markup')
    await offer({
      openBattleEmbedRaw: (_, booked) => {
        result = booked
        stage({ kind: 'battle', label: '会战', body: html`` })
      },
    })
    return closeStage
  }
  await fight()
  reign().flow.phase = 'battle'
  const { goOn } = await import('../www/core/shell/questions')
  goOn()
  press('亲赴战阵')
  expect([result?.op, men('jingying')]).toEqual(['bookBattle', 5])

  wait(2000)
  closeApp()
  await openApp()
  await enter()
  const leaveField = await fight()
  press('继位·继续')
  expect([heading(), men('jingying')]).toEqual(['山西会战', 5])
  press('亲赴战阵')
  const { run } = await import('../www/core/ops')
  leaveField()
  run({ ...result!, args: [...result!.args, 'win', 20] })
  expect([heading(), men('jingying'), reign().forces.qing.men]).toEqual(['山西会战 · 大捷', 4.1, 11])
  run({ ...result!, args: [...result!.args, 'win', 20] }) // a late second answer
  expect(men('jingying')).toBe(4.1)
})

test('with nobody to fight, only the walls are left', async () => {
  await begin({}, { huizhan: { prov: '山西', men: 5 } })
  reign().forces.ming = reign().forces.ming.filter(({ id }) => id === 'sanbian')
  ops().tryHuizhanEvent()
  expect(barred()).toEqual(['亲赴战阵 · 御驾临戎', '委任守将 · 凭城拒战'])
})

test('when the enemy stays in the four cities, the map shows it until they are won back', async () => {
  const { loseBattle } = await import('../www/military/raids/battle-outcomes')
  const { clearYongping } = await import('../www/military/raids/yongping')
  await begin()
  while (!reign().flags.yongping) loseBattle(CAPITAL, 5, 10, 5)
  expect([reign().fuOwn.永平府, reign().fuRaided.永平府]).toEqual(['qing', 'qing'])
  ops().warzoneTick(report)
  expect(reign().fuOwn.永平府, 'while they stay').toBe('qing')
  clearYongping()
  expect([reign().fuOwn.永平府, reign().fuRaided.永平府]).toEqual(['ming', undefined])
})

test('nobody stays in the four cities whose own land has fallen', async () => {
  await begin({ fuOwn: { 永平府: 'qing' }, fuRaided: { 永平府: 'qing' } }, { yongping: 1, _ypQ: 6, jianzhouFallen: 1 })
  ops().holdYongping(report)
  expect([reign().flags.yongping, reign().fuRaided, told()]).toEqual([undefined, {}, expect.stringContaining('四城不战而复')])
})

test('who keeps the coast of Fujian does not lead the defence of the capital', async () => {
  await begin({}, { huizhan: { prov: CAPITAL, men: 5 } })
  reign().officials = reign().officials.filter(({ id }) => id === 'zheng')
  ops().tryHuizhanEvent()
  expect(text()).toContain('没有一个打过大仗')
})

test('a rise never lowers how much he dares', async () => {
  const { run } = await import('../www/core/ops')
  const rises: [string, GameState['flags'], () => void][] = [
    ['Yongping', { yongping: 1, _ypQ: 7 }, () => ops().holdYongping(report)],
    ['both fronts', {}, () => ops().pressBothFronts(report)],
    ['a refusal', {}, () => run({ op: 'answerScene', args: [1, 'envoy', 1, ''] })],
  ]
  for (const [name, flags, rise] of rises) {
    for (const [before, after] of [
      [1.85, 1.85],
      [1.59, 1.6],
    ]) {
      await begin({ enemyRate: before! }, flags)
      reign().forces.rebels = { 陕西: { name: '', men: 7, supply: 30, support: 50 } }
      rise()
      expect(reign().enemyRate, name).toBe(after)
    }
  }
})

test('a bought peace costs silver until he is beaten who sold it', async () => {
  await begin({ treasury: 100, quarter: 2 }, { qingPeace: true })
  ops().payPeaceTribute(report)
  reign().flags.liaoRetaken = true
  ops().payPeaceTribute(report)
  expect([reign().treasury, told().match(/岁币/g)]).toEqual([90, ['岁币']])
})

test('a province whose walls have crumbled may fall to a raid, the capital never', async () => {
  await begin({ diff: 'hard' })
  const raid = (target: string) => {
    province(target).fort = 1
    for (let i = 0; i < 80 && !province(target).lostTo; i++) {
      Object.assign(reign(), { troops: 2 })
      reign().flags.raidFore = target
      ops().northernRaid(report)
    }
    return province(target).lostTo
  }
  expect([raid(CAPITAL), raid('山西')]).toEqual([undefined, 'qing'])
})

test('nobody answers for a raid who is away with an army', async () => {
  await begin({ officials: [someone({ pos: '大同总兵', campaign: 1 })] })
  for (let i = 0; i < 30; i++) {
    reign().troops = 2
    reign().flags.raidFore = '山西'
    ops().northernRaid(report)
  }
  expect([told().includes('庙堂无可推诿'), told().includes('奉旨切责')]).toEqual([true, false])
})

test.each([
  [false, {}, true],
  [true, {}, false],
  [false, { huizhan: { prov: '京师(北直隶)', men: 9 } }, false],
])('whoever threatens to come through the wall wants silver from Peking, while he is not there himself: %s, %o', async (nanming, flags, asked) => {
  await begin({ diff: 'hard', enemyRate: 1, nanming } as Partial<GameState>)
  Object.assign(reign().flags, flags)
  let demands = 0
  for (let i = 0; i < 150; i++) {
    for (const unit of reign().forces.ming) Object.assign(unit, { supply: 80 })
    ops().strikeCalamity(report)
    if (heading().includes('勒索岁币')) demands++
    if (heading()) press('严词斥还其使')
    reign().flags._leshiQ = undefined
  }
  expect(demands > 0).toBe(asked)
})

test('a mutiny: silver that is not there cannot be promised; what is answered is over', async () => {
  await begin({ diff: 'iron', treasury: 10 })
  const unit = reign().forces.ming.find(({ id }) => id === 'dongjiang')!
  while (!heading()) {
    Object.assign(unit, { supply: 10, morale: 20 })
    ops().strikeCalamity(report)
    if (heading() && !heading().includes('鼓噪')) dismiss()
  }
  expect([barred(), answers().length]).toEqual([['太仓发饷抚军'], 4])
  reign().treasury = 20
  press('太仓发饷抚军')
  expect(notice()).toContain('太仓不足十五万两') // as it was shown
  dismiss()
  reign().flags._payMiss = 3
  const { run } = await import('../www/core/ops')
  run({ op: 'answerScene', args: [0, 'mutiny', 'dongjiang', ''] })
  expect([reign().treasury, unit.supply, unit.morale, reign().flags._payMiss]).toEqual([5, 30, 30, 0])
  unit.men = 0.55
  run({ op: 'answerScene', args: [3, 'mutiny', 'dongjiang', ''] })
  expect(unit.men).toBe(0.3) // a small camp never empties
})

test('whoever falls or deserts is missing from his unit, and the top bar knows', async () => {
  const { run } = await import('../www/core/ops')
  const deeds: [string, number, () => void][] = [
    ['a lost battle', 2.2, () => run({ op: 'bookBattle', args: ['山西', 5, 'lose', 27] })],
    ['a mutiny that nobody answers', 0.8, () => run({ op: 'answerScene', args: [3, 'mutiny', 'dongjiang', ''] })],
    ['a raid', 0.3, () => ops().northernRaid(report)],
    ['relief for the capital', 1.8, () => run({ op: 'answerScene', args: [0, 'capital-raid'] })],
  ]
  for (const [deed, lost, happen] of deeds) {
    await begin({ troops: 23.5 }, { huizhan: { prov: '山西', men: 5 }, raidFore: '山西' })
    if (deed === 'a raid') reign().forces.qing.men = 5 // too few for a battle
    happen()
    const left = reign().forces.ming.reduce((sum, unit) => sum + unit.men, 0)
    expect([23.5 - left, reign().troops], deed).toEqual([expect.closeTo(lost, 1), Math.round((23.5 - lost) * 10) / 10])
    dismiss()
    ops().save() // every action ends with it
    expect(document.querySelector('.sum[title^=天下兵马] b')!.textContent, deed).toBe(String(reign().troops))
  }
})

test('alarms: who comes in time, who comes too late, and none where nobody can go', async () => {
  await begin({ year: 1630, authority: 60, people: 60 }, { _invAt: 16301 as never })
  const spots = [CAPITAL, '山西', '辽东'].map((prov) => ({ prov, qLeft: 1, foe: 'qing' as const }))
  reign().flags._invasion = { spots }
  ops().invasionTick(report)
  expect(reign().flags._invasion?.spots).toEqual([{ prov: '山西', qLeft: 0, foe: 'qing' }])
  ops().invasionTick(report)
  expect([reign().flags._invasion, reign().authority, reign().people, province('山西')._raidTax]).toEqual([undefined, 57, 58, 2])

  province('陕西').lostTo = 'rebels' // what rebels hold lets no rider from the north into the far south
  await offer({ showTroopMove: () => undefined })
  for (let year = 1632; year < 1652; year++) {
    Object.assign(reign(), { year, enemyRate: 2 })
    delete reign().flags._invasion
    ops().invasionTick(report)
    const places = reign().flags._invasion!.spots.map(({ prov }) => prov)
    expect([places.length > 0, places.includes('辽东'), places.some((place) => /四川|湖广/.test(place))]).toEqual([true, false, false])
  }
})

test('no alarm rings for a province that helps itself; where one rings, knowing of it and sending men are two answers', async () => {
  const ring = async (garrison: number) => {
    await begin({ year: 1636, enemyRate: 2 })
    for (const prov of [CAPITAL, '山西', '陕西']) reign().forces.ming.push({ ...reign().forces.ming[0]!, id: `guard_${prov}`, prov, men: garrison })
    reign().forces.ming = reign().forces.ming.filter(({ id }) => id.startsWith('guard_'))
    ops().invasionTick(report)
    const { goOn } = await import('../www/core/shell/questions')
    goOn()
  }
  await ring(1.5)
  expect([heading(), reign().flags._invasion, told().includes('其地动乱-6')]).toEqual(['', undefined, true])
  await ring(1.4)
  expect([heading().includes('分兵入犯'), told()]).toEqual([true, ''])
  press('朕知道了')
  expect(heading()).toBe('')

  const { raise } = await import('../www/core/shell/scene')
  province('山西').lostTo = 'rebels'
  expect([raise('alarms', 'qing', '山西'), raise('alarms', 'qing', '山西', '陕西')]).toEqual([false, true])
  reign().flags.raidFore = '陕西' // the great raid decides there
  expect(raise('alarms', 'qing', '陕西')).toBe(false)
})

test('who sits in 永平 since a battle does not take it once more', async () => {
  const { _wzFlipFu } = await import('../www/military/raids/prefectures/seizing')
  for (const yongping of [undefined, 1] as const) {
    await begin({}, yongping && { yongping })
    _wzFlipFu(CAPITAL, 'qing', 20)
    expect(reign().fuRaided.永平府).toBe(yongping ? undefined : 'qing')
  }
})

test('the smugglers: once a quarter, and the trap does not snap shut on the day it was laid', async () => {
  await begin({ year: 1630, intel: 60, authority: 60, treasury: 0 })
  expect(ops().tryJinshang(true)).toBe(true)
  press('放线钓鱼')
  delete reign().flags.jinEventAt // as the secret police does, to open the case by order
  expect(ops().tryJinshang(true)).toBe(false)
  reign().quarter++
  expect(ops().tryJinshang(true)).toBe(true)
  press('收网全获')
  expect([reign().treasury, reign().flags.jinClosed, reign().flags.jinBait]).toEqual([180, 1, undefined])
  reign().quarter++
  expect(ops().tryJinshang(true)).toBe(false)
})

test('the raid on the capital: only where something is bare, and closing the window closes the gates', async () => {
  await begin({ year: 1630, diff: 'hard', enemyRate: 2, people: 60, troops: 2 })
  province('陕西').unrest = province('辽东').unrest = 90
  expect(ops().tryBingboCrisis()).toBe(false) // 辽东 is empty, but not ours
  reign().forces.ming.find(({ id }) => id === 'jingying')!.men = 1
  expect(ops().tryBingboCrisis()).toBe(true)
  expect(barred()).toEqual(['急诏天下勤王'])
  dismiss()
  expect([heading(), reign().people]).toEqual(['', 55])
  reign().quarter = 4
  expect(ops().tryBingboCrisis()).toBe(false)
})
