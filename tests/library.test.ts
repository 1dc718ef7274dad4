import { describe, expect, test } from 'vitest'
import { S } from '../www/core/state'
import { LIBRARY } from '../www/court/memorials/library'
import { FAMILIES } from '../www/court/memorials/library/families'
import { makeLibrary } from '../www/court/memorials/library/making'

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

test('offices sign and floggings threaten as often as each family says', () => {
  for (const { id, signed, later, flogged } of FAMILIES) {
    const rows = LIBRARY.filter((row) => familyOf(row.id) === id && !later.includes(numberOf(row.id)))
    const counted: Record<string, number> = {}
    for (const { from } of rows) counted[from] = (counted[from] ?? 0) + 1
    expect([id, counted, rows.filter((row) => row.choices.length === 4).length]).toEqual([id, signed, flogged])
  }
})

test('every text is whole, and of a length that fits the window', () => {
  const wrong = LIBRARY.map(textOf).filter((text) => text.length < 29 || text.length > 84 || /[{}<>\n]|undefined/.test(text))
  expect(wrong).toEqual([])
})

test('no answer gives or takes more than the line beneath it says', () => {
  const broken: string[] = []
  for (const { id, choices } of LIBRARY) {
    for (const { t, hint, effect } of choices) {
      const spans = [...hint!.matchAll(/([+-][\d.]+)(?:~-?([\d.]+))?/g)].map(([, least, most]) => [
        Math.abs(Number(least)),
        Number(most ?? Math.abs(Number(least))),
      ])
      const changes = Object.entries(effect!).map(([key, value]) => Math.abs(Number(value)) * (key === 'enemyRate' ? 100 : 1))
      const fits = spans.length === changes.length && changes.every((change, i) => change >= spans[i]![0]! && change <= spans[i]![1]!)
      if (!fits) broken.push(`${id} ${t} ${hint} ${JSON.stringify(effect)}`)
    }
  }
  expect(broken).toEqual([])
})

test('the silver that a memorial asks for is what its first answer pays', () => {
  const asking = LIBRARY.filter((row) => /臣请银/.test(textOf(row)))
  expect(asking.length).toBeGreaterThan(10)
  for (const row of asking) {
    const [, tens = '', ones = ''] = /臣请银(?:(.?)十)?(.?)万两/.exec(textOf(row))!
    const digit = (character: string) => '一二三四五六七八九'.indexOf(character) + 1
    const asked = (digit(tens) || 1) * 10 + digit(ones)
    const paid = -row.choices[0]!.effect!.treasury!
    if (familyOf(row.id) === 'jy_caoyun') expect(row.choices[0]!.hint).toContain(`国库-${asked}~${asked + 10}`)
    else expect(paid).toBe(asked)
  }
})

test('nobody reports the Dutch on Taiwan once it is ours', () => {
  const reports = LIBRARY.filter((row) => /大员/.test(textOf(row)))
  const heard = () => reports.filter((row) => row.if?.(S) ?? true).length
  const flags = S.flags
  Object.assign(S, { flags: {} })
  expect(heard()).toBe(reports.length)
  Object.assign(S, { flags: { taiwanRetaken: true } })
  expect(heard()).toBe(0)
  Object.assign(S, { flags })
})
