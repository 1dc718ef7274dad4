import { readFileSync } from 'node:fs'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import type { Markup } from '../www/core/markup'
import type { PriceList } from '../www/core/shell/price-list'
import { calmReign, logged, newDevice, notice, press, reign, tap, text } from './player'

// The pieces that many screens share and that do something of their own.

type Core = typeof import('../www/core/markup') &
  typeof import('../www/core/ops') &
  typeof import('../www/core/shell/mentions') &
  typeof import('../www/core/shell/ordering') &
  typeof import('../www/core/shell/place-table') &
  typeof import('../www/core/shell/price-list') &
  typeof import('../www/core/shell/questions') &
  typeof import('../www/core/shell/windows')
let core: Core
beforeEach(async () => {
  await newDevice({ only: 'core' })
  core = {
    ...(await import('../www/core/markup')),
    ...(await import('../www/core/ops')),
    ...(await import('../www/core/shell/mentions')),
    ...(await import('../www/core/shell/ordering')),
    ...(await import('../www/core/shell/place-table')),
    ...(await import('../www/core/shell/price-list')),
    ...(await import('../www/core/shell/questions')),
    ...(await import('../www/core/shell/windows')),
  }
  calmReign({ provinces: { 陕西: { morale: 38, unrest: 66 } } } as never)
})
const all = (what: string): HTMLElement[] => [...document.querySelectorAll<HTMLElement>(`#window ${what}`)]
const happen = (at: EventTarget, event: Event): boolean => at.dispatchEvent(event)

// ---- a list that is put in order

function ranking(refused = false): () => string {
  let order = ['甲', '乙', '丙', '丁']
  const show = (): void =>
    core.modal({
      kind: 'ranking',
      title: '殿试',
      refresh: show,
      body: core.inOrder(
        '名次',
        order.map((name) => ({ id: name, name })),
        'rank' as never,
      ),
    })
  const rank = (next: string[]): void => {
    if (!refused) order = next
    show()
  }
  core.offer({ rank })
  show()
  return () => {
    expect(all('.order li').map((row) => row.dataset.id)).toEqual(order)
    return order.join('')
  }
}
const grip = (name: string): HTMLElement =>
  all('.order li')
    .find((row) => row.dataset.id === name)!
    .querySelector('.grip')!

test('keys and buttons move a row, the focus goes with it, and the new place is said aloud', () => {
  const order = ranking()
  grip('甲').focus()
  const arrow = (name: string) => happen(document.activeElement!, new KeyboardEvent('keydown', { key: name, bubbles: true, cancelable: true }))
  arrow('ArrowDown')
  arrow('ArrowDown')
  expect([order(), document.activeElement]).toEqual(['乙丙甲丁', grip('甲')])
  expect(document.querySelector('[aria-live].unseen')?.textContent).toBe('甲：第 3 位，共 4 位')
  arrow('Home')
  arrow('ArrowUp')
  expect(order()).toBe('甲乙丙丁')
  tap(all('[aria-label="丁：上移一位"]')[0]!)
  expect([order(), logged]).toEqual(['甲乙丁丙', []])
})

test('a finger draws a row to where it lets go; called off or refused, all stand as before', () => {
  let under = ''
  const found = () => grip(under)
  Object.assign(document, { elementFromPoint: found })
  onTestFinished(() => void Reflect.deleteProperty(document, 'elementFromPoint'))
  const draw = (from: string, over: string[], end = 'pointerup'): void => {
    happen(grip(from), new MouseEvent('pointerdown', { bubbles: true }))
    for (under of over) happen(document, new MouseEvent('pointermove', { bubbles: true }))
    happen(document, new MouseEvent(end, { bubbles: true }))
  }
  const order = ranking()
  draw('甲', ['乙', '丙', '丁'])
  expect(order()).toBe('乙丙丁甲')
  draw('丁', ['乙'])
  expect(order()).toBe('丁乙丙甲')
  draw('甲', ['丁'], 'pointercancel')
  expect(order()).toBe('丁乙丙甲')
  const kept = ranking(true)
  draw('甲', ['丙'])
  expect([kept(), logged]).toEqual(['甲乙丙丁', []])
})

// ---- a price list

test('the total follows the ticks, leaves out whom a reason bars, and refuses what nobody can pay', () => {
  const done = vi.fn()
  core.offer({ sootheAll: done })
  const list: PriceList = {
    kind: 'soothe',
    title: '通抚',
    unit: '省',
    accounts: [{ name: '国库', unit: '万两', held: 6 }],
    entries: [
      { id: 'a', name: '山西', prices: [2.1] },
      { id: 'b', name: '湖广', prices: [4.2] },
      { id: 'c', name: '陕西', prices: [1], why: '须先赈' },
      { id: 'd', name: '四川', prices: [0.3], spared: true },
    ],
    deed: '通抚',
    does: (ids) => (core.on as (operation: string, ids: string[]) => Markup)('sootheAll', ids),
  }
  core.priceList(() => list)
  expect(text()).toMatch(/2 省.*国库 6\.3 万两.*须先赈\s*陕西/)
  press('通抚 2 省')
  expect([done.mock.calls, notice()]).toEqual([[], '国库不足'])
  press('湖广')
  press('四川')
  press('通抚 2 省国库 2.4 万两')
  expect(done).toHaveBeenCalledWith(['a', 'd'])
  press('山西')
  press('四川')
  press('通抚 0 省')
  expect(done).toHaveBeenCalledTimes(1)
})

// ---- provinces and figures

test('a figure sorts the provinces, highest first, then lowest, then as they were', () => {
  const rows = [
    ['山西', 5],
    ['陕西', 66],
    ['四川', 20],
  ] as const
  const show = (): void =>
    core.modal({
      kind: 'figures',
      title: '黄册',
      refresh: show,
      body: core.placeTable({
        kind: 'test',
        unit: '省',
        figures: ['动乱'],
        rows: rows.map(([place, n]) => ({ place, figures: [n], words: core.html`乱${n}` })),
      }),
    })
  show()
  press('四川')
  const seen = [1, 2, 3].map(() => {
    press('动乱')
    return all('tbody th')
      .map((cell) => cell.textContent)
      .join()
  })
  expect(seen).toEqual(['陕西,四川,山西', '山西,四川,陕西', '山西,陕西,四川'])
  expect(text()).toContain('四川 乱20')
})

// ---- names in a text

test('a stored text names persons and places, and nothing else', () => {
  const { notedPerson, notedPlace, toPerson } = core
  const shown = (stored: string): HTMLElement => {
    const box = document.createElement('div')
    box.innerHTML = core.rich(stored).text
    return box
  }
  expect(core.rich(notedPerson('sun', '孙某')).text).toBe(toPerson('sun', '孙某').text)
  const operations = (stored: string) => [...shown(stored).querySelectorAll('*')].map((e) => e.getAttribute('data-on'))
  expect(operations(notedPlace('陕西'))).toEqual(['["openPlace","陕西"]'])
  const capital = '京师(北直隶)'
  expect([operations(notedPlace(capital)), shown(`${notedPlace(capital)}、${capital}`).textContent]).toEqual([
    [`["openPlace","${capital}"]`],
    '北直隶、北直隶',
  ])
  reign().nanming = true
  expect(shown('候任京师').textContent, 'he waits where the court is').toBe('候任行在')
  expect(operations(notedPerson('x"><img src=x>', '<b>孙'))).toEqual(['["openPerson","ximg src=x"]'])
  for (const hostile of [
    '<a person="x" data-on=\'["wipe"]\'>孙</a>',
    '<a operation="wipe">孙</a>',
    '<a href="javascript:1">孙</a>',
    '<a person="x" onclick="1">孙</a>',
    '<a>孙</a>',
  ]) {
    expect(operations(hostile), hostile).toEqual([])
  }
  expect(operations('<a person="&quot;],[&quot;wipe">孙')).toEqual(['["openPerson","&quot;],[&quot;wipe"]'])
})

test('a name opens its person by finger or Enter, and ‹ leads back to the text', () => {
  const { html, modal, offer, toPerson, toPlace, windowShown } = core
  const openOfficial = (id: string): void => {
    if (id === 'sun') modal({ kind: 'dossier', title: '孙某', body: html`<p>${toPerson('sun', '孙某')}</p>` })
  }
  const letter = (): void =>
    modal({
      kind: 'letter',
      title: '家书',
      body: html`<p>见${toPerson('sun', '孙某')}、${toPerson('__proto__', '某')}于${toPlace('__proto__', '某地')}、${toPlace('陕西')}</p>`,
    })
  const selectProvince = vi.fn()
  offer({ openOfficial, selectProvince, letter })
  core.later({ letter })
  const names = () => all('[role=link]')

  letter()
  happen(names()[0]!, new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, cancelable: true }))
  expect(windowShown()?.kind).toBe('dossier')
  tap(names()[0]!)
  press('返回')
  expect(text()).toContain('见孙某')
  tap(names()[1]!)
  expect(notice()).toBe('名册中未见此人。')
  tap(names()[2]!)
  expect(notice()).toBe('舆图上未见此地。')
  tap(names()[3]!)
  expect([selectProvince.mock.calls, windowShown()]).toEqual([[['陕西']], null])

  // a question stays asked, whatever is looked up meanwhile
  core.ask({ op: 'letter', args: [] })
  tap(names()[3]!)
  expect([notice(), windowShown()?.lit, selectProvince.mock.calls.length]).toEqual(['陕西 · 民心 38 · 动乱 66', '陕西', 1])
  tap(names()[0]!)
  press('返回')
  expect([windowShown()?.question?.op, reign().asked.length, logged]).toEqual(['letter', 1, []])
  core.closeModal()
  expect(reign().asked).toEqual([])
})

// ---- all of them

test('every class of the stylesheets can be seen in pieces.html', () => {
  const read = (name: string): string => readFileSync(`www/core/look/${name}`, 'utf8')
  const page = read('pieces.html').replace(/<(style|script)\b[\s\S]*?<\/\1>/g, '')
  const shown = new Set(page.match(/(?<=class="[^"]*|\.)[\w-]+/g))
  const styles = ['pieces', 'leaves', 'stage'].map((name) => read(`${name}.css`).replace(/\/\*[\s\S]*?\*\/|\{[^{}]*\}/g, ' ')).join('')
  const missing = new Set(styles.match(/(?<=\.)[a-z][\w-]*/g)?.filter((name) => !shown.has(name)))
  for (const state of ['portrait-mode', 'fast-anim']) missing.delete(state) // of the whole page
  expect([...missing], 'show these in pieces.html, with a line on when to take them').toEqual([])
})
