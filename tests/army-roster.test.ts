import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { ArmyUnit } from '../www/military/register/army'
import { campaign } from './campaign'
import { buttons, closeApp, heading, logged, newDevice, notice, ops, press, reign, tap, text } from './player'
import { rule } from './quarters'

// 兵马: what the realm has under arms, and what can be ordered there.

beforeEach(() => newDevice({ seed: 5 }))

async function open(changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  await rule(changes, flags)
  ops()._seedProvGarrisons()
  ops().showForces()
}
const unit = (id: string): ArmyUnit => reign().forces.ming.find((one) => one.id === id)!
const card = (id: string): HTMLDetailsElement => document.getElementById(`army-${id}`) as HTMLDetailsElement
const written = (id: string): string => card(id).textContent!.replace(/\s+/g, ' ')
function unfold(id: string): void {
  tap(card(id).querySelector('summary')!)
  card(id).open = true // what the browser itself does
}
function redrawn(changes: Partial<ArmyUnit>, id = 'jingying'): string {
  Object.assign(unit(id), changes)
  ops().showForces()
  return written(id)
}

test('a new reign has 58万 under arms, of whom the top bar counts the army', async () => {
  await open()
  expect(text()).toContain('天下册载约 58 万（步32 · 骑18.5 · 水5 · 炮2.5，含在途）。顶栏的兵是京营与九边，现 23.5 万')
  expect([document.querySelectorAll('.force').length, text().includes('缺额：'), logged]).toEqual([reign().forces.ming.length, false, []])
})

test('a card tells what is lacking, who is away and who may not exist', async () => {
  await open({ intel: 35 })
  unfold('jingying')
  unfold('guanning')
  const cases: [Partial<ArmyUnit>, string, boolean][] = [
    [{ men: 4.6, cap: 5 }, '缺额', false],
    [{ men: 4.5, cap: 5 }, '缺额 0.5 万 / 额 5 万', true],
    [{ ghost: 0.11 }, '册籍疑有虚额', false],
    [{ ghost: 0.12 }, '窃报实不及八成', true],
    [{ ghost: 0.25 }, '窃报实不及六成', true],
    [{ _verY: reign().year }, '✓ 今岁点验：实兵 3.4 万（虚冒25%）', true],
    [{ equip: { jia: 1, huo: 0, ma: 0 } }, '甲1 · 火0 · 马0', true],
  ]
  for (const [changes, words, told] of cases) expect([changes, redrawn(changes).includes(words)]).toEqual([changes, told])
  reign().intel = 34
  expect(redrawn({ _verY: 0 })).not.toContain('册籍疑有虚额')
  reign().expedition = campaign({ drawn: { jingying: 0.19, guanning: 0.2 } })
  expect([redrawn({}).includes('在野'), redrawn({ men: 5.8 }, 'guanning').includes('随征 0.2 万在野（册载 6 / 额 6 万）')]).toEqual([false, true])
})

test('ten presses on the last card: it stays open, and the focus on its button', async () => {
  await open()
  const { forOne } = await import('../www/military/armies/roster/action')
  forOne({
    forceFeedOne: (fed) => ({
      name: '专粮',
      hint: `粮−8 · 现补给${fed.supply}`,
      whyNot: fed.supply >= 60 && '营中粮足。',
      act() {
        fed.supply++
        return { said: `${fed.name}得粮。`, log: '专粮' }
      },
    }),
  })
  const { id } = reign().forces.ming[reign().forces.ming.length - 1]!
  unit(id).supply = 51
  unfold(id)
  const button = () => buttons(card(id)).find((one) => one.textContent!.startsWith('专粮'))!
  button().focus()
  for (let i = 0; i < 10; i++) {
    tap(button())
    expect([card(id).open, document.activeElement === button()]).toEqual([true, true])
  }
  expect([unit(id).supply, notice(), button().getAttribute('aria-disabled')]).toEqual([60, '营中粮足。', 'true'])
  expect(reign().log.filter((line) => line === '专粮')).toHaveLength(9)
  ops().forceFeedOne!('nobody')
  expect(logged).toEqual([])
})

test('an action that fails to tell of itself costs no other', async () => {
  await open()
  const { forAll } = await import('../www/military/armies/roster/action')
  forAll({
    showForceFeed() {
      throw new Error('no grain')
    },
    showForcePay: () => false,
    goldFeastArmy: () => ({ name: '犒军颁金', hint: '黄金−4万', act() {} }),
  })
  ops().showForces()
  const words = document.querySelector('#window .margin')!.textContent!
  expect([words.includes('发粮补给'), words.includes('发饷抚军'), words.includes('黄金−4万'), logged]).toEqual([
    true,
    false,
    true,
    ['showForceFeed: no grain'],
  ])
  closeApp() // no other test meets these rows
})

test('a damaged unit costs one card, and 修葺兵册 mends it', async () => {
  await open()
  const { forces } = reign()
  const cards = forces.ming.length
  Object.assign(unit('sanbian'), { men: 'many' })
  ops().showForces()
  expect([document.querySelectorAll('.force').length, text().includes('三边秦军 此军册籍有误')]).toEqual([cards - 1, true])
  expect(reign().flags._errLog?.[0]).toMatch(/^兵马: /)
  press('修葺兵册')
  expect([document.querySelectorAll('.force').length, notice()]).toEqual([cards, expect.stringContaining('兵册已自正')])

  forces.ming.push(null as never) // nothing can be summed up with this
  ops().showForces()
  expect([heading(), text().includes('兵册点检有误')]).toEqual(['天下兵马 · 兵部', true])
  press('修葺兵册 · 自正其籍')
  expect([document.querySelectorAll('.force').length, text().includes('兵册点检有误')]).toEqual([cards, false])
})

test('frontier towns: who commands, and who stands in for him', async () => {
  await open({}, { cut_gansu: 1 })
  const [general, deputy] = reign().officials.filter((official) => !official.dead && !official.jailed)
  reign().garrisons = { jizhou: { zb: general!.id, fb: deputy!.id }, datong: { zb: 'nobody', fb: deputy!.id } }
  ops().showForces()
  const towns = document.getElementById('forceTowns')!.textContent!.replace(/\s+/g, '')
  expect(towns).toContain('辽东镇（辽左未复，俟光复复镇）镇将：—')
  expect(towns).toContain(`蓟镇镇将：${general!.name}·`)
  expect(towns).toContain(`大同镇镇将：${deputy!.name}（副将摄事）`)
  expect([towns.includes('宁夏镇镇将：缺将'), towns.includes('甘肃镇')]).toEqual([true, false])
})

test('the southern scenario has neither frontier towns nor reviews in Peking', async () => {
  await open({ nmMode: 1, nanming: 1, nmRegime: 'hongguang' })
  expect(document.getElementById('forceTowns')).toBe(null)
  expect([text().includes('大阅京营'), text().includes('世臣余泽'), logged]).toEqual([false, true, []])
})

test('bands of an old campaign stand under their province, unless another is there', async () => {
  const band = { name: '流贼', men: 1, supply: 50, support: 40 }
  await open()
  reign().forces.rebels = { 河南: { ...band }, reb_cp_1: { ...band, prov: '河南' } as never, reb_cp_2: { ...band, name: '闯营' } }
  ops().repairSave()
  ops().showForces()
  expect(Object.entries(reign().forces.rebels).map(([key, { name }]) => key + name)).toEqual(['河南流贼', '陕西闯营'])
  expect(text()).toContain('陕西 · 统帅 闯营')
})

test('how bands came in is told of the first of them only', async () => {
  const band = { name: '流贼', men: 1, supply: 50, support: 40 }
  await open()
  reign().forces.rebels = { 河南: { ...band, note: '自陕西破境而入。借过的锅不还。' }, 湖广: { ...band, note: '自河南破境而入。借过的锅不还。' } }
  ops().showForces()
  expect([text().split('借过的锅不还').length, text().includes('自河南破境而入。')]).toEqual([2, true])
})
