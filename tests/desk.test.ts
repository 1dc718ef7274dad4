import { readdirSync, readFileSync } from 'node:fs'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import type { GameState } from '../www/core/state'
import { buttons, dismiss, heading, logged, newDevice, notice, openApp, ops, press, reign, tap, text, type, wait } from './player'

// The main screen: what it tells, what can be folded away, and the ways from it.

type State = typeof import('../www/core/state')
let state: State

/** A reign in its first quarter whose opening is over, with whatever the case needs. */
async function rule(changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  state = await import('../www/core/state')
  const { newState } = await import('../www/core/reign/new-state')
  const fresh = newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} })
  Object.assign(fresh.flags, { _onboarded: 1, _dengjiPick: 'none' }, flags)
  state.installState({ ...fresh, wei: 'done', ...changes })
  ops().showMain()
}
const part = (name: string): Element => document.querySelector(`#desk > .${name}`)!
const words = (name: string): string => part(name).textContent!.replace(/\s+/g, '')
/** other modules, as far as a case needs them */
const offer = async (offered: object): Promise<void> => (await import('../www/core/ops')).offer(offered)

beforeEach(async () => {
  await newDevice()
  localStorage.setItem('mzcz_pension_v203', '1') // the gift that every device gets once
})

describe('the accounts at the top', () => {
  test.each([
    [{ authority: 0 }, '威0', true],
    [{ authority: 25 }, '威25', false],
    [{ energy: 24 }, '精亏虚', true],
    [{ energy: 40 }, '精欠佳', false],
    [{ energy: 80, bodyTier: 2 }, '精尚可·体沉疴', false],
    [{ treasury: 9.100000000000001 }, '9.1万', false],
    [{ nmMode: 1, zhengtong: 24.6 } as const, '统25', true],
  ])('%j', async (changes, shown, warned) => {
    await rule(changes)
    const account = [...part('bar').querySelectorAll('.sum')].find((sum) => sum.textContent!.replace(/\s/g, '') === shown)
    expect(account?.classList.contains('low')).toBe(warned)
  })

  test('they follow an action without a redraw of the screen', async () => {
    await rule()
    reign().treasury = 77
    ops().syncHud()
    expect(words('bar')).toContain('77万')
  })
})

describe('warnings', () => {
  test.each([
    [59.9, ''],
    [60, '党争·60×'],
    [75, '党争·炽75×'],
  ])('party heat %d', async (partyHeat, shown) => {
    await rule({ partyHeat })
    expect(words('alarms')).toBe(shown)
  })
  test.each([
    [40, ''],
    [39, '国本·倾39×'],
  ])('what the realm stands on, at %d', async (guoben, shown) => {
    await rule({ guoben })
    expect(words('alarms')).toBe(shown)
  })

  test('one that is folded away returns with the next quarter, and its mark opens nothing', async () => {
    let opened = 0
    await offer({ showParty: () => void opened++ })
    await rule({ partyHeat: 62 })
    tap(part('alarms').querySelector('.x')!)
    expect([words('alarms'), opened]).toEqual(['', 0])
    reign().quarter = 2
    ops().showMain()
    expect(words('alarms')).toContain('党争')
  })
})

describe('the desk', () => {
  const ALL = { 吏: 'a', 户: 'b', 礼: 'c', 兵: 'd', 刑: 'e', 工: 'f' }
  const unrest = (name: string, value: number, more = {}) => {
    Object.assign(reign().provinces[name]!, { unrest: value, ...more })
    ops().showMain()
  }

  test('names the one most urgent matter', async () => {
    await rule({ liubu: { ...ALL, 兵: undefined }, energy: 10 })
    unrest('陕西', 30)
    unrest('四川', 70)
    expect(words('todo')).toContain('急：六部缺兵尚书')
    reign().liubu.兵 = 'd'
    unrest('四川', 70)
    expect(words('todo')).toContain('急：四川民乱渐炽')
    unrest('四川', 90, { lostTo: 'qing' })
    unrest('辽东', 90) // lost before the reign began
    expect(words('todo')).toContain('急：精力亏虚')
  })

  test('counts the memorials of this quarter only, and never asks for their list', async () => {
    await rule()
    expect(words('todo')).toContain('奏折未呈')
    const list = [{ id: 'z_qa' }, { id: 'nobody knows it' }, { id: 'z_rui' }]
    reign().flags._zheCache = { dk: 'q1627_1', list }
    reign().flags._zheDone = { q1627_1: ['z_qa'] }
    ops().showMain()
    expect(words('todo')).toContain('奏折1件待批')
    reign().flags._zheDone = { q1627_1: ['z_qa', 'z_rui'] }
    ops().showMain()
    expect(words('todo')).toContain('奏折已讫')
    reign().quarter = 2
    ops().showMain()
    expect(words('todo')).toContain('奏折未呈')
  })

  test('can be cleared for the quarter, and comes back when asked', async () => {
    await rule({ liubu: ALL })
    press('收')
    expect(words('todo')).toBe('事▾')
    press('事▾')
    expect(words('todo')).toContain('部务：')
    press('收')
    reign().quarter = 2
    ops().showMain()
    expect(words('todo')).toContain('常朝未议')
  })

  test('the seal lights up when the court is done', async () => {
    await rule()
    expect(part('quarter').querySelector('.ready')).toBeNull()
    reign().courtDone = true
    ops().showMain()
    expect(part('quarter').querySelector('.ready')).not.toBeNull()
  })

  test('what a chronicle holds is text', async () => {
    await rule({ log: ['one', 'two', '<img src=x onerror=alert(1)>', '4', '5', '6', '7', '8'] })
    expect(part('side').querySelector('img')).toBeNull()
    expect(words('side')).toContain('·8·7·6·5·4·<imgsrc')
    expect(words('side')).not.toContain('two')
  })
})

test('map and side panel outlive every redraw', async () => {
  await rule()
  const land = document.querySelector('#realm > .land')!
  const panel = document.querySelector('#desk > .land-panel')!
  panel.innerHTML = '<button>征兵</button>'
  const button = panel.firstChild
  Object.assign(reign(), { treasury: 1, year: 1630, partyHeat: 80, courtDone: true, mapView: 'unrest' })
  ops().showMain()
  expect([document.querySelector('#realm > .land'), panel.firstChild]).toEqual([land, button])
})

describe('drawers', () => {
  const drawer = () => part('drawer') as HTMLElement
  test('one is open at a time; the next press anywhere closes it', async () => {
    await rule()
    press('宫闱')
    press('起居')
    expect([drawer().hidden, drawer().textContent]).toEqual([false, '歇息微服太医院经筵季报禅位宗庙简略·全览须知'])
    press('起居')
    expect(drawer().hidden).toBe(true)
    press('起居')
    dismiss()
    expect(drawer().hidden).toBe(true)
    press('起居')
    tap(document.body)
    expect(drawer().hidden).toBe(true)
  })

  test('the open one is marked, also where the browser has translated its label', async () => {
    await rule()
    const silk = part('silks').querySelector('button')!
    silk.innerHTML = '<font>Court</font>'
    tap(silk)
    expect(silk.getAttribute('aria-expanded')).toBe('true')
  })

  test('an entry that nobody offers yet cannot be pressed; one that fails says so in words', async () => {
    vi.spyOn(console, 'error').mockReturnValueOnce()
    await offer({
      showForces: () => {
        throw new Error('units of undefined')
      },
    })
    await rule()
    press('军务')
    expect(buttons(drawer()).map((button) => button.textContent)).toEqual(['兵马', '军务', '九边', '五军府'])
    press('兵马')
    expect(notice()).toBe('此项仪程有滞，已记在案。')
    expect(logged).toEqual(['showForces: units of undefined'])
  })

  test('the plain screen hides two of them, never what they hold', async () => {
    await rule()
    press('起居')
    press('简略·全览')
    expect(words('silks')).toBe('朝政▾军务▾宫闱▾起居▾')
    press('找')
    expect(text()).toContain('市舶')
    dismiss()
    press('简略中')
    expect(words('silks')).toBe('朝政▾军务▾疆土▾厂卫▾宫闱▾起居▾')
  })
})

test('every way that a text names is there', async () => {
  const { entriesNow } = await import('../www/core/desk/entries')
  const drawers = { zheng: '朝政', jun: '军务', jiang: '疆土', wei: '厂卫', gong: '宫闱', qi: '起居' }
  const held = () => Object.entries(entriesNow()).flatMap(([id, entries]) => entries.map(([label]) => drawers[id as keyof typeof drawers] + label))
  await rule()
  const ways = held()
  reign().nmMode = true
  ways.push(...held())
  const files = readdirSync('www', { recursive: true, encoding: 'utf8' }).filter((name) => name.endsWith('.ts'))
  const named = files.flatMap((name) => [...readFileSync(`www/${name}`, 'utf8').matchAll(/【(..)▾[·→]([^·】]+)/g)])
  expect(named.flatMap(([text, drawer, entry]) => (ways.includes(`${drawer}${entry}`) ? [] : text))).toEqual([])
})

describe('the finder', () => {
  const found = () => [...document.querySelectorAll('#found button')].map((button) => button.textContent)
  test('knows everything, by its name and by others', async () => {
    await rule()
    press('找')
    expect(found()).toHaveLength(45)
    const closed = [...document.querySelectorAll<HTMLButtonElement>('#found button')].map((button) => Number(button.disabled))
    expect(closed, 'what can be opened comes first').toEqual([...closed].sort())
    const cases = { 削藩: ['宗藩'], 蒙古: ['好感'], 督抚: ['督抚', '朝班图'], 没有: [] }
    for (const [typed, expected] of Object.entries(cases)) {
      type('.field', typed)
      expect(new Set(found()), typed).toEqual(new Set(expected))
    }
    type('.field', '向背')
    press('好感')
    expect(heading()).toBe('朝 堂')
  })
  test('and the southern scenario has its own', async () => {
    await rule({ nmMode: 1 })
    press('找')
    expect(found()).toHaveLength(28)
  })
})

test('how the player likes his game stays with his device: the next reign begins with it', async () => {
  await rule()
  press('设')
  press('足戏中')
  tap(
    buttons()
      .filter((button) => button.textContent === '关')
      .pop()!,
  ) // 演出加速
  press('特大')
  expect(document.documentElement.dataset.letters).toBe('2')
  const stored = JSON.parse(JSON.stringify(reign()))

  await openApp()
  await rule()
  expect(reign().flags).toMatchObject({ ccMode: 'simple', fastAnim: 1, fontSize: 2 })
  press('设')
  press('标准')
  state.installState(stored) // an older reign keeps its own
  expect(document.documentElement.dataset.letters).toBe('2')
  state.leaveReign()
  expect(document.documentElement.dataset.letters).toBe('0')
})

test('the first three quarters teach one lesson each, when nothing else is open', async () => {
  await rule({ wei: 'pending' })
  press('图例')
  wait(400)
  expect([notice(), !!heading()]).toEqual(['', true])

  await rule({ quarter: 2 })
  for (const expected of ['【开局第二课·兵】', '']) {
    press('图例')
    wait(400)
    expect(notice().slice(0, 9)).toBe(expected)
    wait(9000)
  }
})

describe('choosing an official', () => {
  const rows = () => [...document.querySelectorAll('#window .take')].map((row) => row.querySelector('strong')!.textContent)
  const person = (name: string, ability: number, pin: number, graft: number) =>
    ({ id: name, name, pos: '候任京师', faction: '东林·外围', persona: 'able', ability, loyalty: 50, graft, pin }) as const
  const list = [person('甲', 60, 5, 10), person('乙', 90, 7, 80), person('丙', 60, 1, 30)]

  test('sorts by the true figures, keeps the order of equals, turns its pages', async () => {
    await rule()
    ops().officialPick({ title: '选官', list: () => list, pageSize: 2 })
    expect(rows()).toEqual(['乙', '甲'])
    press('下一页')
    expect(rows()).toEqual(['丙'])
    press('下一页')
    expect(notice()).toBe('已是末页。')
    press('品级')
    expect(rows()).toEqual(['丙', '甲'])
    press('品级')
    expect(rows()).toEqual(['乙', '甲'])
    press('贪墨')
    expect([rows(), text().includes('第 1/2 页')]).toEqual([['乙', '丙'], true])
    expect(list.map(({ name }) => name).join('')).toBe('甲乙丙')
  })

  test('whoever cannot be taken says why; the others are handed over by id', async () => {
    await rule()
    const taken: string[] = []
    ops().officialPick({
      list: () => list,
      dis: ({ name }) => (name === '乙' ? '品未至三品' : ''),
      onPick: (id) => taken.push(id),
      row2: { label: ({ name }) => `副·${name}`, onclick: (id) => taken.push(`副${id}`) },
    })
    press('乙')
    expect([taken, notice()]).toEqual([[], '品未至三品'])
    press('副·乙')
    press('丙')
    press('副·甲')
    expect(taken).toEqual(['丙', '副甲'])
  })
})

test('nobody has put down a rising that has not come, and no restoration comes before its year', async () => {
  await rule({ shaanxi: 0 })
  ops().showFavor()
  for (const told of ['安定陕西 …', '最早崇祯8年可告中兴']) expect(text()).toContain(told)
  reign().flags.sxRose = 1
  ops().showFavor()
  expect(text()).toContain('安定陕西 ✓')
})

test('what is urgent opens the place where it is dealt with', async () => {
  await rule()
  const opened: string[] = []
  await offer({ selectProvince: (name: string) => opened.push(name) })
  press('急：陕西')
  expect(opened).toEqual(['陕西'])
})

test('the colours of the map', async () => {
  const { heat3, MV_LEGEND } = await import('../www/core/desk/map-views')
  const { morale, unrest } = MV_LEGEND
  const cases = [
    [25, morale, '#c48051'],
    [undefined, morale, '#d8b06a'],
    [75, unrest, '#b85834'],
    [120, unrest, '#a02818'],
    [-5, unrest, '#e8d4a8'],
  ] as const
  for (const [value, { colours }, expected] of cases) expect(heat3(value, ...colours)).toBe(expected)
})

test('what the line at the mouse tells of a foreign land depends on the spies', async () => {
  await offer({ FOREIGN_INFO: { 后金: { strength: '★★★' } } })
  await rule()
  const told = (intel: number, scouted: boolean): string => {
    Object.assign(reign(), { intel, fogLift: scouted ? { 后金: 1 } : {} })
    ops()._mapHitOnHover('后金', 'foreign')
    return document.querySelector('#realm > .tip')!.textContent!
  }
  expect([told(29, false), told(30, false), told(70, false), told(0, true)]).toEqual([
    '后金 · 虚实未探',
    '后金 · 国力★★★（探报约数）',
    '后金 · 国力★★★',
    '后金 · 国力★★★（缇骑探实）',
  ])
  ops()._mapHitOnHover('', '')
  expect(document.querySelector<HTMLElement>('#realm > .tip')!.hidden).toBe(true)
})
