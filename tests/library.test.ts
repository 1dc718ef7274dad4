import { describe, expect, test } from 'vitest'
import { FX_LABEL, type Measure } from '../www/core/effects'
import { S } from '../www/core/state'
import { LIBRARY } from '../www/court/memorials/library'
import { FAMILIES } from '../www/court/memorials/library/families'
import { makeLibrary } from '../www/court/memorials/library/making'
import { SPEAK_OF_ALL } from '../www/court/memorials/library/speakers'
import { FIRST_COURT, MEMORIALS, URGENTS } from '../www/court/memorials/pool'

// The library of admonitions is made by a scheme: what saves, rules and players rely on must hold in all its thousand rows.

const familyOf = (id = ''): string => id.replace(/_\d+$/, '')
const numberOf = (id = ''): number => Number(/_(\d+)$/.exec(id)?.[1] ?? 1)
const textOf = ({ text }: { text: unknown }): string => text as string

describe('titles', () => {
  test('none comes twice, and all fit the heading', () => {
    expect(new Set(LIBRARY.map((row) => row.title)).size).toBe(1000)
    expect(LIBRARY.filter(({ title }) => title.length < 5 || title.length > 14)).toEqual([])
  })

  test('carry the words that rules read only where they mean them', () => {
    const read =
      /辽饷|辽左|辽事|辽人|宁锦|流寇|闯贼|剿饷|练饷|三饷|加派|秦寇|澄城|民变|招抚|赈秦|党争|入塞|南下|寇边|北骑|边警|扣关|边患|秋防|朝鲜|请援|丁卯|红毛|荷兰|大员|澎湖|台湾|饷|鼓噪|游骑|小警/
    const carrying = new Set(LIBRARY.filter((row) => read.test(row.title)).map((row) => `${familyOf(row.id)} ${read.exec(row.title)![0]}`))
    expect([...carrying].sort()).toEqual(['jy_baojia 民变', 'jy_bianxiang 饷'])
  })

  test('stay when texts are worded anew: saves know the memorials by them', () => {
    const reworded = FAMILIES.map((family) => ({ ...family, situations: { 另议: ['臣有一言，伏乞圣览。'] }, only: undefined }))
    const titles = (rows: typeof LIBRARY) => rows.map((row) => `${row.id} ${row.from} ${row.title}`)
    expect(titles(makeLibrary(reworded))).toEqual(titles(LIBRARY))
  })
})

test('offices sign what is their business, and floggings threaten as often as each family says', () => {
  for (const { id, own, later, flogged } of FAMILIES) {
    const rows = LIBRARY.filter((row) => familyOf(row.id) === id && !later.includes(numberOf(row.id)))
    const strangers = rows.filter(({ from }) => ![...own, ...SPEAK_OF_ALL].includes(from))
    expect([id, strangers.map(({ from }) => from), rows.filter((row) => row.choices.length === 4).length]).toEqual([id, [], flogged])
  }
})

test('what was decided for good in one province is not asked there again', () => {
  const mines = (place: string) => LIBRARY.filter((row) => familyOf(row.id) === 'jy_kuangshui' && row.place === place)
  const [asked, ...others] = mines('山东')
  const { effect } = asked!.choices.find(({ t }) => t.startsWith('准罢矿税'))!
  const marks = Object.keys(effect!).flatMap((key) => (key.startsWith('flag_') ? key.slice(5) : []))
  const closes = ({ settled = [] }: { settled?: readonly string[] }) => settled.some((mark) => marks.includes(mark))
  expect([marks.length, [asked!, ...others].every(closes), mines('云南').some(closes)]).toEqual([1, true, false])
})

test('no horsemen come through a wall behind which all is ours', () => {
  const come = (place: string) => LIBRARY.filter((row) => familyOf(row.id) === 'jy_bianqing' && row.place === place).map((row) => row.if!(S))
  const { flags, dominions } = S
  Object.assign(S, { flags: { mobeiJing: 1 }, dominions: { 后金: { status: 'annexed' } } })
  expect([come('辽东').includes(true), come('甘肃').includes(false)]).toEqual([false, false])
  Object.assign(S, { flags, dominions })
})

test('every text is whole, and of a length that fits the window', () => {
  const wrong = LIBRARY.map(textOf).filter((text) => text.length < 29 || text.length > 84 || /[{}<>\n]|undefined/.test(text))
  expect(wrong).toEqual([])
})

test('every answer changes as much as its family allows, and something is said of it', () => {
  const broken: string[] = []
  for (const { id, choices } of LIBRARY) {
    const family = FAMILIES.find((f) => f.id === familyOf(id))!
    for (const { t, hint, effect } of choices) {
      const course = [family.firm, family.mild, { t: '留中不发', ...family.held }].find((c) => c.t === t)
      const fits = Object.entries(course?.effect ?? {}).every(([key, span]) => {
        const [least, most = least] = typeof span === 'number' ? [span] : span
        const change = Number(effect![key as 'people'])
        return change >= Math.min(least, most) && change <= Math.max(least, most)
      })
      if (!fits || !hint) broken.push(`${id} ${t} ${hint} ${JSON.stringify(effect)}`)
    }
  }
  expect(broken).toEqual([])
})

test('what an answer changes is told by its figures alone: no line beneath it tells the same meter again', () => {
  const names = (key: string): string =>
    ({ grain: '粮', intel: '厂卫|耳目', enemyRate: '敌势|入塞之意', partyHeat: '党争' })[key] ?? FX_LABEL[key as Measure]?.[0]
  const twice = [...FIRST_COURT, ...MEMORIALS, ...URGENTS].flatMap((row) =>
    [...row.choices, ...(row.pool ?? [])].filter(({ hint = '', effect = {} }) =>
      Object.keys(effect).some((key) => names(key) && new RegExp(`(${names(key)})(烈度)?[+−-]\\d`).test(hint)),
    ),
  )
  expect(twice.map(({ t, hint }) => `${t}: ${hint}`)).toEqual([])
})

test('the silver that a memorial asks for is what its first answer pays', () => {
  const asking = LIBRARY.filter((row) => /臣请银/.test(textOf(row)))
  expect(asking.length).toBeGreaterThan(10)
  for (const row of asking) {
    const [, tens = '', ones = ''] = /臣请银(?:(.?)十)?(.?)万两/.exec(textOf(row))!
    const digit = (character: string) => '一二三四五六七八九'.indexOf(character) + 1
    const asked = (digit(tens) || 1) * 10 + digit(ones)
    const paid = -row.choices[0]!.effect!.treasury!
    if (familyOf(row.id) === 'jy_caoyun') expect(paid >= asked && paid <= asked + 10).toBe(true)
    else expect(paid).toBe(asked)
  }
})

test('nobody reports the Dutch on Taiwan once it is ours', () => {
  const reports = LIBRARY.filter((row) => /大员/.test(textOf(row)))
  const heard = () => reports.filter((row) => row.if?.(S) ?? true).length
  const { flags, seaOpen } = S
  Object.assign(S, { flags: {}, seaOpen: 0 })
  expect(heard()).toBe(reports.length)
  Object.assign(S, { flags: { taiwanRetaken: true } })
  expect(heard()).toBe(0)
  Object.assign(S, { flags, seaOpen })
})

test('a prefecture in the hands of raiders is not spoken of as ours, and a province without any other is not heard', () => {
  const { fuOwn } = S
  const inCities = LIBRARY.filter((row) => /延安府|平凉府|西安府|临洮府/.test(textOf(row)) && row.place === '陕西')
  expect(inCities.length).toBeGreaterThan(2)
  const lost = { 西安府: 'ming', 延安府: 'qing', 平凉府: 'lost', 临洮府: 'qing' }
  Object.assign(S, { fuOwn: lost })
  for (const row of inCities) expect([/延安府|平凉府|临洮府/.test(textOf(row)), textOf(row).includes('西安府')]).toEqual([false, true])
  Object.assign(S, { fuOwn: { ...lost, 西安府: 'qing' } })
  expect(inCities.some((row) => row.if!(S))).toBe(false)
  Object.assign(S, { fuOwn })
})
