import { beforeEach, describe, expect, test, vi } from 'vitest'
import type { GameState } from '../www/core/state'
import { logged, newDevice, ops, press, reign, wait } from './player'

// The living map: a finger, a mouse and keys on the real geometry, on the screen of a phone and of a desk.

type View = typeof import('../www/realm/map/view')
type State = typeof import('../www/core/state')
let view: View
let state: State

const PHONE = [844, 390] as const
const DESK = [1440, 900] as const
let screen: readonly [width: number, height: number] = PHONE

/** The simulated page has no layout of its own. */
function stretch(size: readonly [number, number]): void {
  screen = size
  for (const [side, i] of [
    ['clientWidth', 0],
    ['clientHeight', 1],
  ] as const) {
    Object.defineProperty(HTMLElement.prototype, side, { configurable: true, get: () => screen[i] })
  }
  vi.spyOn(window, 'matchMedia').mockImplementation((query) => ({ matches: query.includes('620px') && size === DESK }) as MediaQueryList)
}

async function rule(changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  state = await import('../www/core/state')
  const { newState } = await import('../www/core/reign/new-state')
  const fresh = newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} })
  Object.assign(fresh.flags, { _onboarded: 1, _dengjiPick: 'none' }, flags)
  state.installState({ ...fresh, wei: 'done', ...changes })
  ops().showMain()
  atLeisure()
}
/** prefectures come when nothing else is to be done */
function atLeisure(): void {
  for (let i = 0; i < 40; i++) wait(60)
}

beforeEach(async () => {
  stretch(PHONE)
  await newDevice({ only: 'core' })
  localStorage.setItem('mzcz_pension_v203', '1')
  await import('../www/realm/map')
  await import('../www/realm/foreign')
  view = await import('../www/realm/map/view')
})

// ---- what a hand does

const land = (): HTMLElement => document.querySelector('#realm > .land')!
const told = (): string => {
  const line = document.querySelector<HTMLElement>('#realm > .tip')!
  return line.hidden ? '' : line.textContent!
}
const marked = (): boolean => !!document.querySelector('.chosen')
let now = 0

type Place = readonly [number, number]
function point(type: string, [clientX, clientY]: Place, { id = 1, kind = 'touch', on = land() as Element } = {}): void {
  const pressed = kind === 'touch' || type !== 'pointermove' || held
  const event = new PointerEvent(type, {
    bubbles: true,
    cancelable: true,
    pointerId: id,
    pointerType: kind,
    isPrimary: id === 1,
    button: 0,
    buttons: pressed ? 1 : 0,
    clientX,
    clientY,
  })
  now += 16
  Object.defineProperty(event, 'timeStamp', { value: now })
  if (type === 'pointerdown') held = true
  if (type === 'pointerup') held = false
  on.dispatchEvent(event)
}
let held = false

/** Presses, goes there in ten steps, rests a moment and lets go. */
function drag(from: Place, way: Place, kind = 'touch', on?: Element): void {
  point('pointerdown', from, { kind, on })
  for (let i = 1; i <= 10; i++) point('pointermove', [from[0] + (way[0] * i) / 10, from[1] + (way[1] * i) / 10], { kind, on })
  wait(20)
  now += 100
  point('pointerup', [from[0] + way[0], from[1] + way[1]], { kind, on })
  wait(20)
}
function touch(at: Place, kind = 'touch', on?: Element): void {
  now += 1000
  point('pointerdown', at, { kind, on })
  point('pointerup', at, { kind, on })
}
const screenOf = (x: number, y: number): Place => view.toFrame([x, y])
function roll(deltaY: number, at: Place, more: WheelEventInit = {}): void {
  const event = new WheelEvent('wheel', { bubbles: true, cancelable: true, deltaY, clientX: at[0], clientY: at[1], ...more })
  for (const [name, value] of Object.entries({ clientX: at[0], clientY: at[1], ...more })) Object.defineProperty(event, name, { value })
  land().dispatchEvent(event)
  wait(300)
}

describe('a tap means a land', () => {
  test.each([
    ['on the land', [1026, 455], '山东'],
    ['3 pixels off the coast of 福建', 3, '福建'],
    ['farther off it, yet nearer than 台湾', 10, ''],
    ['nearer to 台湾', 16, '台湾'],
    ['at sea off 浙江, beside 琉球', [1118, 590], ''],
    ['on open sea 50 pixels east of 琉球', [1282, 680], '琉球'],
    ['between the islands', [1170, 660], '琉球'],
    ['on the ocean', [1400, 800], ''],
  ] as const)('%s', async (_, place, meant) => {
    await rule()
    const at = typeof place === 'number' ? await offTheCoast(place) : place
    touch(screenOf(at[0], at[1]))
    expect(told().split(' · ')[0]).toBe(meant)
    expect(marked()).toBe(meant !== '')
  })

  /** the sea so many pixels of the screen east of 福建, with 台湾 behind it */
  async function offTheCoast(far: number): Promise<Place> {
    const { groundAt } = await import('../www/realm/map/hit')
    let x = 1040
    while (groundAt([x, 660])) x++
    return [x + far / view.pixels(), 660]
  }

  test.each([
    ['finger', 'touch', 21, true],
    ['finger', 'touch', 24, false],
    ['mouse', 'mouse', 9, true],
    ['mouse', 'mouse', 11, false],
  ])('a %s that travels: %s %d pixels', async (_, kind, way, isTap) => {
    await rule()
    const before = { ...view.currentView() }
    drag(screenOf(1026, 455), [way, 0], kind)
    expect(marked()).toBe(isTap)
    expect(view.currentView().x === before.x).toBe(isTap)
  })

  test('a quick tap right after a pan counts; a second one on the same place shows the whole map', async () => {
    await rule()
    drag([400, 200], [60, 40])
    const at = screenOf(911, 428)
    point('pointerdown', at)
    point('pointerup', at)
    expect(told()).toContain('山西')
    point('pointerdown', at)
    point('pointerup', at)
    wait(500)
    expect(view.currentView()).toEqual(view.wholeView())
  })

  test('the panels open instead of the line, from near by those of prefectures', async () => {
    await rule()
    const opened: string[] = []
    const { offer } = await import('../www/core/ops')
    offer({
      selectLand: (name: string) => opened.push(name),
      fuAtPoint: (_x: number, _y: number, parent: string) => (parent === '山西' ? '太原府' : null),
      showFuZhi: (name: string) => opened.push(name),
    })
    touch(screenOf(911, 428))
    touch(screenOf(1098, 340))
    view.look({ ...view.currentView(), scale: 2 })
    touch(screenOf(911, 428))
    touch(screenOf(943, 506))
    expect(opened).toEqual(['山西', '辽东', '太原府', '河南'])
  })
})

describe('what was touched stays under the finger', () => {
  test.each([1, 1.7, 4.5])('pulled at scale %d', async (scale) => {
    await rule()
    view.look({ x: 950, y: 520, scale })
    const from: Place = [380, 180]
    const held = view.toMap(from)
    drag(from, [120, 70])
    const [x, y] = view.toFrame(held)
    expect([x, y]).toEqual([expect.closeTo(500, 0), expect.closeTo(250, 0)])
  })

  test('pinched, by both fingers', async () => {
    await rule()
    const held = [view.toMap([350, 200]), view.toMap([450, 220])] as const
    point('pointerdown', [350, 200])
    point('pointerdown', [450, 220], { id: 2 })
    point('pointermove', [300, 190])
    point('pointermove', [500, 230], { id: 2 })
    expect(view.toFrame(held[0])).toEqual([expect.closeTo(300, 0), expect.closeTo(190, 0)])
    expect(view.toFrame(held[1])).toEqual([expect.closeTo(500, 0), expect.closeTo(230, 0)])
    point('pointerup', [500, 230], { id: 2 })
    const left = { ...view.currentView() }
    point('pointermove', [200, 100]) // one finger that stays behind pulls nothing
    expect(view.currentView()).toEqual(left)
  })

  test('rolled: by the amount turned, sideways not at all', async () => {
    await rule()
    const at: Place = [500, 150]
    const held = view.toMap(at)
    const scale = (): number => view.currentView().scale
    const before = scale()
    roll(-100, at)
    expect(scale() / before).toBeCloseTo(1.16)
    for (let i = 0; i < 10; i++) roll(10, at)
    expect(scale()).toBeCloseTo(before)
    roll(0, at, { deltaX: 90 })
    expect(scale()).toBeCloseTo(before)
    expect(view.toFrame(held)).toEqual([expect.closeTo(500), expect.closeTo(150)])
  })

  test('on the page of a phone held upright, which is turned', async () => {
    await rule()
    document.body.classList.add('fake-land')
    land().getBoundingClientRect = () => ({ left: 0, top: 0, right: 390, bottom: 844 }) as DOMRect
    const onScreen = ([left, top]: Place): Place => [390 - top, left]
    touch(onScreen(screenOf(1026, 455)))
    expect(told()).toContain('山东')
    const held = view.toMap([400, 150])
    drag(onScreen([400, 150]), [-80, 50])
    expect(view.toFrame(held)).toEqual([expect.closeTo(450, 0), expect.closeTo(230, 0)])
  })

  test('a mouse that was let go outside the window no longer pulls the sheet', async () => {
    await rule()
    view.look({ x: 950, y: 520, scale: 2 })
    point('pointerdown', [450, 230], { kind: 'mouse' })
    point('pointermove', [500, 230], { kind: 'mouse' })
    wait(20)
    const before = { ...view.currentView() }
    held = false
    point('pointermove', [300, 100], { kind: 'mouse' })
    wait(500)
    expect(view.currentView()).toEqual(before)
  })

  test('what is left of the momentum that scrolled a window does not bring the map nearer', async () => {
    await rule()
    const before = { ...view.currentView() }
    document.querySelector('#window')!.dispatchEvent(new WheelEvent('wheel', { bubbles: true, deltaY: -40 }))
    land().dispatchEvent(new WheelEvent('wheel', { bubbles: true, cancelable: true, deltaY: -40 }))
    expect(view.currentView()).toEqual(before)
  })

  test('a view of the map changes its colours, not the place; the sheet itself stays in the document', async () => {
    await rule()
    view.look({ x: 950, y: 520, scale: 2 })
    const before = { ...view.currentView() }
    const sheet = document.querySelector('.chart')
    press('灾氛')
    expect(view.currentView()).toEqual(before)
    expect(document.querySelector('.chart')).toBe(sheet)
    press('全图')
    wait(500)
    expect(view.currentView().scale).toBe(1)
  })
})

describe('by keyboard alone', () => {
  const key = (name: string): void => {
    land().dispatchEvent(new KeyboardEvent('keydown', { key: name, bubbles: true, cancelable: true }))
    wait(400)
  }
  const said = (): string => document.querySelector('.said')!.textContent!

  test('from 京师 to 东海女真 and back, in to 保定府, out again', async () => {
    await rule()
    key('Tab')
    land().focus()
    expect(said()).toMatch(/^京师·北直隶 · 民心\d+/)
    const heard: string[] = []
    const go = (...keys: string[]): void => {
      for (const name of keys) key(name)
      heard.push(said().split(' · ')[0]!)
    }
    go('ArrowUp', 'ArrowRight', 'ArrowUp')
    go('ArrowUp', 'ArrowRight')
    go('ArrowLeft', 'ArrowDown', 'ArrowDown', 'ArrowLeft', 'ArrowDown')
    go('+', '+')
    go('ArrowLeft')
    go('-', '-')
    expect(heard).toEqual(['后金', '东海女真', '京师·北直隶', '河间府', '保定府', '京师·北直隶'])
    key('Enter')
    expect(marked()).toBe(true)
  })

  test('the arrows lead to every land and every prefecture, and back', async () => {
    const { LANDS, nextStop, prefectureStops } = await import('../www/realm/map/stops')
    const ways = [
      [1, 0],
      [-1, 0],
      [0, 1],
      [0, -1],
    ] as const
    for (const stops of [LANDS, prefectureStops(await import('../www/realm/map/geometry/prefecture-shapes'))]) {
      const next = new Map(stops.map((stop) => [stop, ways.map((way) => nextStop(stop, way, stops))]))
      const reached = new Set([stops[0]!])
      for (const stop of reached) for (const other of next.get(stop)!) if (other) reached.add(other)
      const returning = new Set([stops[0]!])
      for (let before = 0; before < returning.size; ) {
        before = returning.size
        for (const [stop, others] of next) if (others.some((other) => other && returning.has(other))) returning.add(stop)
      }
      expect([reached.size, returning.size]).toEqual([stops.length, stops.length])
    }
  })
})

describe('marks on the names', () => {
  const nameOf = (words: string): Element => [...document.querySelectorAll('.letters .name')].find((name) => name.firstChild?.textContent === words)!
  const marksOf = (words: string): string[] => [...nameOf(words).children].map((mark) => mark.textContent!)

  beforeEach(async () => void (await import('../www/military/register'))) // who knows how many rebels there are

  test('a new reign: the capital is guarded by hungry men, 陕西 starves', async () => {
    await rule()
    expect(marksOf('北直隶')).toEqual(['骑6 步5 +2'])
    expect(nameOf('北直隶').querySelector('.troop')!.classList.contains('hungry')).toBe(true)
    expect(marksOf('陕西')).toEqual(['旱灾重', '骑6', '贼蜂起'])
    const [woe, troop, foe] = [...nameOf('陕西').children].map((mark) => (mark as HTMLElement).style)
    expect(Number.parseFloat(woe!.left)).toBeLessThan(0)
    expect(Number.parseFloat(troop!.top)).toBeLessThan(0)
    expect(Number.parseFloat(foe!.top)).toBeGreaterThan(0)
  })

  test('at the closest view marks still stand beside the name of their province', async () => {
    await rule()
    view.look({ x: 990, y: 425, scale: 99 })
    ops().drawMap()
    expect(marksOf('北直隶')).toEqual(['骑6 步5 +2'])
    expect(document.querySelector('.letters .bare')).toBeNull()
  })

  test.each([
    ['three units', [2, 3, 1], '步3 步2 +1'],
    ['the smallest that counts', [0.5, 0.4], '步0.5'],
    ['too few', [0.4, 0.4], undefined],
  ])('%s', async (_, men, shown) => {
    await rule()
    for (const [i, count] of men.entries()) {
      reign().forces.ming.push({ id: `u${i}`, name: '', kind: 'bu', men: count, supply: 50, morale: 50, prov: '云南' })
    }
    reign().forces.ming.push({ id: 'g', name: '', kind: 'bu', men: 9, supply: 50, morale: 50, prov: '云南', _garrison: 1 })
    ops().showMain()
    expect(marksOf('云南')[0]).toBe(shown)
  })

  test('a tap on a mark means its province; a pull that begins there pulls the map', async () => {
    await rule()
    const troop = nameOf('陕西').querySelector('.troop')!
    troop.getBoundingClientRect = () => new DOMRect(290, 90, 20, 20)
    drag([300, 100], [50, 0], 'touch', troop)
    expect(marked()).toBe(false)
    touch(screenOf(911, 428), 'touch', troop) // the browser takes the nearest button for the one that a finger means
    expect(told()).toContain('山西')
    touch([300, 100], 'touch', troop)
    expect(told()).toContain('陕西')
  })

  test('a disaster beside a name means its province, though it reaches over into the next one', async () => {
    await rule()
    Object.assign(reign().provinces.江西!, { disaster: '旱灾', disasterLv: '轻微' })
    ops().showMain()
    const name = nameOf('江西') as HTMLElement
    const { left, top } = name.querySelector<HTMLElement>('.woe')!.style
    const [x, y] = screenOf((parseFloat(name.style.left) * 1536) / 100, (parseFloat(name.style.top) * 1024) / 100)
    touch([x - 13 + parseFloat(left) + 6, y - 13 + parseFloat(top) + 8])
    expect(told()).toContain('江西')
  })

  test('so does the name of a prefecture', async () => {
    await rule()
    const opened: string[] = []
    const { offer } = await import('../www/core/ops')
    offer({ showFuZhi: (prefecture: string) => opened.push(prefecture) })
    view.look({ x: 950, y: 560, scale: 3 })
    ops().showMain()
    atLeisure()
    const town = [...document.querySelectorAll<HTMLElement>('.town.right')].find(({ textContent }) => textContent === '武昌府')!
    const [x, y] = screenOf((parseFloat(town.style.left) * 1536) / 100, (parseFloat(town.style.top) * 1024) / 100)
    touch([x + 40, y])
    expect(opened).toEqual(['武昌府'])
  })

  test('the setting 地图军牌 takes armies and rebels away, and brings them back', async () => {
    await rule()
    reign().flags.hideChips = 1
    ops().showMain()
    expect(marksOf('陕西')).toEqual(['旱灾重'])
    delete reign().flags.hideChips
    ops().showMain()
    expect(marksOf('陕西')).toEqual(['旱灾重', '骑6', '贼蜂起'])
  })
})

describe('every name can be read', () => {
  /** a reign in which every province has armies and rebels */
  const crowded = (): void => {
    for (const name of Object.keys(reign().provinces)) {
      for (const men of [12.5, 9.3, 6.1]) reign().forces.ming.push({ id: name + men, name: '', kind: 'qi', men, supply: 50, morale: 50, prov: name })
      reign().forces.rebels[name] = { name: '', men: 12.3, supply: 5, support: 5 }
    }
  }
  test.each([
    ['phone', PHONE, false],
    ['desk', DESK, false],
    ['phone', PHONE, true],
    ['desk', DESK, true],
  ] as const)('on a %s (%j), crowded: %s', async (_, size, isCrowded) => {
    stretch(size)
    await rule()
    if (isCrowded) crowded()
    const { placeLetters } = await import('../www/realm/map/lettering')
    const { mapNames } = await import('../www/realm/map/names')
    const { mapMarks } = await import('../www/realm/map/marks')
    const { overlap } = await import('../www/realm/map/naming')
    const { allTowns, placeTowns } = await import('../www/realm/map/seats')
    const towns = allTowns(await import('../www/realm/map/geometry/prefecture-shapes'))
    const marks = mapMarks()
    for (const scale of [view.realmView().scale, 1, 2, 3, 8]) {
      view.look({ x: 900, y: 540, scale })
      const pixels = view.pixels()
      const { placed, room } = placeLetters({ names: mapNames(), marks, pixels, letter: size === DESK ? 14 : 13 })
      const boxes = placed.flatMap(({ box, hung }) => [box, ...hung.map((mark) => mark.box)])
      const touching = boxes.flatMap((box, i) => boxes.slice(i + 1).filter((other) => overlap(box, other)))
      expect(touching).toEqual([])
      const missing = REALM.filter((name) => !placed.some(({ name: { text } }) => text === name))
      expect(missing).toEqual([])
      const lost = [...marks.values()].flat().length - placed.flatMap(({ hung }) => hung).length
      expect(lost).toBeLessThanOrEqual(isCrowded ? 1 : 0) // names matter more than marks
      if (scale >= 2) expect(placeTowns(towns, pixels, room).length).toBeGreaterThan(isCrowded ? 60 : 100)
    }
  })

  test.each([
    ['phone', PHONE, 629],
    ['desk', DESK, 1144],
  ] as const)('on a %s the opened game names its enemy, clear of the accounts and of the panel beside', async (_, size, panel) => {
    stretch(size)
    await rule()
    const { mapNames } = await import('../www/realm/map/names')
    const [x, y] = view.toFrame(mapNames().find(({ land }) => land === '后金')!.at)
    expect(y - 14).toBeGreaterThan(48)
    expect(x + 16).toBeLessThan(panel)
  })
  const REALM = '北直隶 山东 山西 河南 陕西 南直隶 浙江 江西 湖广 四川 福建 贵州 云南 广西 广东 琼州'.split(' ')
})

describe('who holds what', () => {
  const colour = async (name: string): Promise<string> => {
    const { regionTints } = await import('../www/realm/map/tints')
    return regionTints()
      .filter((tint) => tint.land === name)
      .map(({ fill }) => fill)
      .join()
  }
  const written = async (name: string): Promise<string | undefined> => {
    const { mapNames } = await import('../www/realm/map/names')
    return mapNames().find((each) => each.land === name)?.text
  }
  const HELD = 'url(#held-by-qing)'

  interface Case {
    provinces?: Record<string, object>
    flags?: object
    dominions?: Record<string, string>
    reign?: object
    wonAgo?: number
  }
  test.each<[string, Case, string, string, string]>([
    ['a quiet province', {}, '河南', '', '河南'],
    ['lost to the Qing', { provinces: { 河南: { lostTo: 'qing' } } }, '河南', '#404a54', '河南'],
    ['lost to rebels', { provinces: { 河南: { lostTo: 'daxi' } } }, '河南', '#6e543e', '河南'],
    ['辽东 before it is won back', {}, '辽东', HELD, '辽东（敌踞）'],
    ['just won back', { wonAgo: 2 }, '辽东', '', '辽东（光复）'],
    ['long won back', { wonAgo: 3 }, '辽东', '', '辽东'],
    ['won back and fallen again', { wonAgo: 1, provinces: { 辽东: { lostTo: 'daxi' } } }, '辽东', '#6e543e', '辽东'],
    ['an integrated island', { dominions: { 台湾: 'integrated' } }, '台湾', '#c69166', '台湾（内郡·设府）'],
    ['a vassal', { dominions: { 朝鲜: 'vassal' } }, '朝鲜', '#c9a878', '朝鲜（藩属）'],
    ['a status that nobody knows', { dominions: { 朝鲜: 'constructor' } }, '朝鲜', '#c9a878', '朝鲜（新附）'],
    ['a view that nobody knows', { reign: { mapView: 'constructor' } }, '河南', '', '河南'],
    ['hunger, in the view of unrest', { reign: { mapView: 'unrest' } }, '陕西', '#b0542a', '陕西'],
    ['rebels, in the view of arms', { reign: { mapView: 'mil' } }, '陕西', '#7a1810', '陕西'],
    ['the south in 1645', { reign: { nmMode: 1, nanming: 1 }, provinces: { 河南: { occupied: 1 } } }, '河南', HELD, '河南·清'],
  ])('%s', async (_, { provinces = {}, flags, dominions = {}, reign: changes, wonAgo }, name, fill, text) => {
    await rule()
    const S = reign()
    Object.assign(S, changes)
    Object.assign(S.flags, flags, wonAgo && { liaoRetaken: 1, liaoRetakenQ: S.year * 4 + S.quarter - wonAgo })
    for (const [province, change] of Object.entries(provinces)) Object.assign(S.provinces[province]!, change)
    for (const [land, status] of Object.entries(dominions)) Object.assign(S.dominions, { [land]: { status, morale: 50, unrest: 10 } })
    ops().showMain()
    expect([await colour(name), await written(name)]).toEqual([fill, text])
    expect(logged).toEqual([])
  })

  test('the southern scenario has a painting of its own', async () => {
    await rule({ nmMode: 1 })
    expect(document.querySelector('.chart img')!.getAttribute('src')).toContain('nanming')
    expect(document.querySelectorAll('.letters .name').length).toBeGreaterThan(30)
  })

  test('the forts of 辽东 are the enemy’s from the first quarter, and no frontier of the realm', async () => {
    await rule()
    const { frontierPrefectures, prefectureTints } = await import('../www/realm/map/prefecture-tints')
    const fill = (name: string) => prefectureTints().find((tint) => tint.land === name)?.fill
    expect([fill('广宁'), fill('西安府'), fill('开封府')]).toEqual([HELD, '#a87430', undefined])
    expect(frontierPrefectures().sort()).toEqual(['保安州', '延庆州', '永平府', '顺天府'].sort())
    Object.assign(reign().fuOwn, { 广宁: 'ming', 开封府: 'constructor' })
    expect([fill('广宁'), fill('开封府')]).toEqual(['#d8985c', undefined])
    expect(frontierPrefectures()).toContain('广宁')
    reign().flags.chahar = 1
    expect(frontierPrefectures()).toEqual([])
  })
})

describe('the holders of prefectures, written down once in a reign', () => {
  test.each([
    ['nobody', {}, undefined],
    ['the Qing', { lostTo: 'qing' }, 'qing'],
    ['rebels', { lostTo: 'kou' }, 'daxi'],
    ['the Qing in the south', { occupied: 1 }, 'qing'],
    ['the rebel state', { daxi: 1 }, 'daxi'],
  ])('a province taken by %s', async (_, change, holder) => {
    await rule()
    Object.assign(reign().provinces.河南!, change)
    const fought = { fuCap: { 彰德府: 1 }, fuRaided: { 归德府: 'qing' } }
    Object.assign(reign(), { _fuInitV: undefined, fuOwn: { 开封府: 'lost', 归德府: 'qing' }, ...fought })
    ops().showMain()
    const { fuOwn } = reign()
    expect([fuOwn.开封府, fuOwn.归德府, fuOwn.彰德府]).toEqual([holder, 'qing', undefined])
    delete fuOwn.广宁
    ops().showMain()
    expect(reign().fuOwn.广宁).toBeUndefined()
  })
})

test('a map that nobody sees stays still, and a new reign begins on a clean one', async () => {
  ops().clearSelected()
  await rule()
  touch(screenOf(911, 428))
  state.leaveReign()
  roll(-100, [400, 200])
  wait(1000)
  await rule()
  expect([marked(), told(), view.currentView()]).toEqual([false, '', view.realmView()])
  expect(logged).toEqual([])
})
