import { beforeEach, expect, test } from 'vitest'
import type { Report } from '../www/core/report'
import type { GameState } from '../www/core/state'
import type { DominionRecord } from '../www/realm/provinces/province'
import { buttons, newDevice, notice, ops, press, reign, tap, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// One decree for the whole realm: it names its price first, and reaches every land once.

beforeEach(async () => {
  await newDevice()
})
const land = (changes: Partial<DominionRecord> = {}): DominionRecord => ({ status: 'annexed', morale: 50, unrest: 50, ...changes })
const rich: Partial<GameState> = { treasury: 3000, grain: 3000, energy: 90, authority: 60, intel: 40 }
async function told(step: 'decreeLines' | 'decreeReminder' | 'foeWarning'): Promise<string> {
  const { newReport } = await import('../www/core/report')
  const report: Report = newReport()
  ops()[step](report)
  return report.lines.map((line) => line.text.replace(/<.*?>/g, '')).join('\n')
}
const accounts = (): number[] => [reign().treasury, reign().grain, reign().energy]

test('all decrees at once name what they cost, propose what can be paid, and take nothing until the player agrees', async () => {
  await rule()
  ops().tapLand('山东')
  press('通饬')
  press('诸项总办')
  expect(text()).toContain('诸诏尽办，须银1,586万 · 粮560万石 · 精力34')
  expect(accounts()).toEqual([400, 400, 100])
  press('颁行 2 诏')
  expect(accounts()).toEqual([176, 160, 86])
  expect(text()).toContain('今岁已劝 16处')
  expect([await told('decreeLines'), await told('decreeLines')]).toEqual([
    '通饬总办：已办 32 处（劝农16、宣化16），用银224万 · 粮240万石 · 精力14。',
    '',
  ])
  press('照旧全办')
  expect(notice()).toBe('无待办之项。')
})

test('a tired emperor is proposed nothing that would exhaust him', async () => {
  await rule({ ...rich, energy: 27 })
  ops().v314TongchiRun(['jiaohua'])
  expect(text()).toContain('宣化 4 处')
  reign().energy = 20
  ops().v314TongchiAll()
  expect(text()).toContain('颁行 0 诏')
})

test('every land is reached once, as province or as new land; what a land cannot take is named', async () => {
  const governor = someone()
  await rule({
    ...rich,
    dominions: {
      安南: land({ status: 'province' }),
      缅甸: land({ pop: 100, guihua: 20 }),
      暹罗: land({ governor: { id: governor.id }, v314Census: 1 }),
      日本: land({ status: 'port' }),
    },
  })
  reign().officials.push(governor)
  reign().provinces.安南 = { morale: 50, unrest: 50, fort: 3, popN: 400, popN0: 400 }
  for (const [decree, count, missing] of [
    ['quannong', 19, '日本'],
    ['market', 17, '缅甸'],
  ] as const) {
    ops().v314TongchiRun([decree])
    const ticked = buttons().filter((button) => button.matches('[role=checkbox]'))
    expect([ticked.length, ticked.some((button) => button.textContent!.includes(missing))]).toEqual([count, false])
    tap(buttons().find((button) => button.matches('.acts .main'))!)
  }
  expect(reign().dominions.缅甸).toMatchObject({ pop: 101.2, guihua: 21, morale: 51 })
  expect([reign().provinces.安南!.qnYear, reign().dominions.安南!.qnYear]).toEqual([1627, undefined])
  expect(Object.keys(reign().cityBld!)).toContain('暹罗')
  ops().loseDominion('暹罗')
  expect(reign().cityBld!.暹罗).toBeUndefined() // its market pays nobody any more
})

test('nothing is built in a first city that raiders hold, though its province stands', async () => {
  await rule({ ...rich, fuRaided: { 济南府: 'lost' } })
  ops().v314TongchiDo(['market'])
  expect(Object.keys(reign().cityBld!)).not.toContain('山东')
  ops().v314TongchiRun(['market'])
  expect(text()).toContain('省城尚在敌手')
})

test('reclaiming widens the fields of a province and feeds more people in a new land, five times each', async () => {
  await rule({ ...rich, treasury: 9000, grain: 9000, dominions: { 缅甸: land({ pop: 100 }) } })
  for (let i = 0; i < 5; i++) {
    ops().v314TongchiDo(['kenhuang'], ['缅甸', '山东'])
    reign().year++
  }
  expect([reign().dominions.缅甸!.pop, reign().provinces.山东!.kenhuang]).toEqual([133.8, 5])
  ops().v314TongchiDo(['kenhuang'], ['缅甸', '山东'])
  expect(notice()).toBe('无待办之项。')
  expect(await told('decreeReminder')).toBe('通饬提醒：劝农 17 处今岁未办；垦荒 14 处今岁未办——是否办理仍由圣裁，帑粮不足时不强行扣账。')
})

test('a decree that nobody knows is passed over, whoever names it', async () => {
  await rule(rich)
  const { soundState } = await import('../www/core/saves/check')
  const { installState } = await import('../www/core/state')
  const state = JSON.parse(JSON.stringify(reign()))
  state.flags._v314TongchiLast = { ids: ['constructor', 'old', 'wall'] }
  state.flags._v314Reports = { a: 1 }
  installState(soundState(state)!)
  ops().v314TongchiRepeat()
  expect(text()).toContain('缮城墙 15 处')
  expect(await told('decreeLines')).toBe('')
})

test('an enemy who grows is warned of once a year', async () => {
  await rule({ year: 1637, enemyRate: 0.9 })
  reign().flags.huizhan = { prov: '陕西', men: 3 } // he is here already
  expect(await told('foeWarning')).toBe('')
  delete reign().flags.huizhan
  reign().flags.raidFore = '山西'
  expect(await told('foeWarning')).toBe('')
  delete reign().flags.raidFore
  expect([await told('foeWarning'), await told('foeWarning')]).toEqual([expect.stringContaining('敌势滋长已近高位'), ''])
  reign().year++
  reign().nmMode = 1 // of the southern scenario's enemy his army tells, the rate stands still
  reign().forces.qing.men = 4
  expect(await told('foeWarning')).toBe('')
  reign().nmMode = false
  reign().flags.jianzhouFallen = 1
  expect(await told('foeWarning')).toBe('')
})
