import { beforeEach, expect, test } from 'vitest'
import type { Line, Report } from '../www/core/report'
import { choose, dismiss, newDevice, ops, press, reign, text } from './player'
import { rule } from './quarters'

// What returns, returns in other words; what differs by names alone is told once.

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
  await import('../www/officials/offices')
  await import('../www/court/memorials')
  await import('../www/court/season')
  await rule({ courtDone: true })
})

test('no wording returns before all others have been heard, not even in another reign on the same day', async () => {
  const { afresh } = await import('../www/core/wordings')
  const WORDINGS = ['甲', '乙', '丙', '丁', '戊']
  const hear = (times: number) => Array.from({ length: times }, () => afresh('雨', WORDINGS))
  const first = hear(5)
  expect([...first].sort()).toEqual([...WORDINGS].sort())
  expect(hear(5)).toEqual(first)
  const begins = new Set<string>()
  for (let runId = 0; runId < 20; runId++) {
    await rule({ runId: `r${runId}` })
    begins.add(hear(1)[0]!)
  }
  expect(begins.size).toBeGreaterThan(2)
})

test('a scene that is raised takes no wording from a matter of its name', async () => {
  const { afresh, countTurn } = await import('../www/core/wordings')
  const heard = new Set<string>()
  for (let time = 0; time < 4; time++) {
    heard.add(afresh('雨', ['甲', '乙', '丙', '丁']))
    countTurn('雨', '')
  }
  expect(heard.size).toBe(4)
})

test('a remark is heard once in two years', async () => {
  const { isFresh } = await import('../www/core/wordings')
  const heard = []
  for (let quarter = 0; quarter < 17; quarter++) {
    Object.assign(reign(), { year: 1627 + Math.floor(quarter / 4), quarter: (quarter % 4) + 1 })
    if (isFresh('绳子自己就解了')) heard.push(quarter)
  }
  expect(heard).toEqual([0, 8, 16])
})

test('a tale that may be told again lets those go first that have never been told', async () => {
  const { unheard } = await import('../www/core/wordings')
  const told = [1627, 1630, 1633].map((year) => {
    reign().year = year
    return unheard('四裔', ['羊', '马', '驼'], String)
  })
  expect([...told].sort()).toEqual(['羊', '马', '驼'].sort())
})

const line = (text: string, more: Partial<Line> = {}): Line => ({ text, ...more })
test.each<[string, Line[], string[]]>([
  ['places', [line('陕西大旱。', { ids: ['陕西'] }), line('太平。'), line('河南大旱。', { ids: ['河南'] })], ['陕西、河南大旱。', '太平。']],
  ['what each place suffers', [line('陕西民变，动乱+3。'), line('河南民变，动乱+3。')], ['陕西、河南民变，动乱+3。']],
  [
    'but not sums: they would be told once and paid twice',
    [line('陕西解银，太仓+3。'), line('河南解银，太仓+3。')],
    ['陕西解银，太仓+3。', '河南解银，太仓+3。'],
  ],
  ['nor ways there and back', [line('陕西流民入河南。'), line('河南流民入陕西。')], ['陕西流民入河南。', '河南流民入陕西。']],
  ['nor news of another weight', [line('陕西有警。', { kind: 'warning' }), line('河南有警。')], ['陕西有警。', '河南有警。']],
  ['many are counted', ['陕西', '河南', '山东', '山西', '四川'].map((name) => line(`${name}大旱。`)), ['陕西、河南、山东、山西 等 5 处大旱。']],
])('lines that differ by names alone are one: %s', async (_, lines, told) => {
  const { together } = await import('../www/court/season/report/together')
  expect(together(lines).map(({ text }) => text)).toEqual(told)
})

test('what lasts is folded in the next report although its words are new; fruitless answers are folded at once', async () => {
  const { offer } = await import('../www/core/ops')
  const says = ['秤换了砣', '井也收钱']
  offer({
    p6Tick: () => {},
    tryWaiqi: () => false,
    settleLocal: (report: Report) => {
      report.line(`墨吏在任——${says.shift()}。`, 'lasting')
      report.line('回奏：尚无起色。', 'filed')
    },
  })
  const folded = (): string => [...document.querySelectorAll('details')].map((part) => part.textContent).join()
  press('季末结算')
  expect([text().includes('秤换了砣'), folded().includes('秤换了砣'), folded().includes('尚无起色')]).toEqual([true, false, true])
  dismiss()
  reign().courtDone = true
  press('季末结算')
  expect(folded()).toContain('井也收钱')
})

test('the way to his own words names what else he can write, and what he keeps is not carried out', async () => {
  const { convene } = await import('../www/court/memorials/session')
  const MEMORIAL = {
    id: 'a',
    from: '内阁',
    title: '甲疏',
    text: '伏候圣裁。',
    choices: [{ t: '准其修桥' }, { t: '改修渡口' }, { t: '留中不发' }],
  }
  Object.assign(reign(), { courtDone: false, firstCourt: false })
  convene([MEMORIAL])
  ops().openCourt()
  expect(text()).toMatch(/另行批红.*(改修渡口|准其修桥)/)
  press('另行批红')
  choose(2)
  expect(text()).toContain('原折存于御前')
  expect(text()).not.toContain('施行之效')
})

test('a scene that returns says what it has not said last, however often its window is drawn, and each of two that wait keeps its words', async () => {
  const { inTurn } = await import('../www/core/wordings')
  const { raise, scenes } = await import('../www/core/shell/scene')
  scenes({
    again: (who: string) => ({ tag: '', title: who, body: inTurn(['甲。', '乙。', '丙。'], who), answers: [{ t: '知道了', closing: true }] }),
  })
  const told = () => /[甲乙丙]。/.exec(text())![0]
  const heard: string[] = []
  for (let time = 0; time < 3; time++) {
    raise('again', '某')
    const first = told()
    expect(ops().eventScene('again', '某')?.body).toBe(first)
    heard.push(first)
    choose(0)
  }
  expect([...heard].sort()).toEqual(['丙。', '乙。', '甲。'])
  raise('again', '赵')
  raise('again', '钱')
  const words = [told()]
  choose(0)
  words.push(told())
  expect(new Set(words).size).toBe(2)
})
