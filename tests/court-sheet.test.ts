import { beforeEach, expect, test } from 'vitest'
import type { Script } from '../www/court/debate/script'
import type { CourtTopic } from '../www/court/debate/topics'
import { buttons, dismiss, heading, logged, newDevice, notice, ops, press, reign, seeVideo, text, wait } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The regular court on one page: ruled, given away, left to the cabinet or to the eunuch, and what each way fosters.

const TRIED: Script = {
  id: 'more_try',
  men: '灾异',
  name: '试议',
  rel: ['户部'],
  lines: [
    ['唱', '试议一事。'],
    ['A', '{P}请发帑{N}。'],
    ['B', '{A}不可信。'],
  ],
  branches: [],
}
const topic = (name: string, changes: Partial<CourtTopic> = {}): CourtTopic => ({
  ...{ id: `cc_fam_${name}`, men: '灾异', name, desc: '待决', hot: 20, rel: ['户部'], host: '', place: '陕西' },
  ...changes,
})
const minister = (name: string, pos: string, changes = {}) => someone({ name, pos, pin: 2, born: 1580, ability: 70, ...changes })
const NOW = 16302 as never
const names = ['甲议', '乙议', '丙议', '丁议', '戊议']

/** A court of this quarter in the simple mode. */
async function hold(topics: CourtTopic[], changes: Parameters<typeof rule>[0] = {}, flags = {}): Promise<void> {
  const { writeScripts } = await import('../www/court/debate/pool')
  writeScripts([TRIED])
  const officials = [
    minister('尚书甲', '户部尚书'),
    minister('尚书乙', '礼部尚书', { faction: '东林', ability: 40 }),
    minister('御史丙', '监察御史', { pin: 7 }),
    minister('内臣丁', '司礼监掌印太监', { id: 'ding', faction: '宦官' }),
  ]
  const meters = { treasury: 100, people: 50, authority: 60, partyHeat: 20, energy: 50, wenguan: 50, eunuch: 50 }
  const quarter = { year: 1630, quarter: 2, courtDone: true, neigeId: officials[1]!.id, ...meters }
  await rule({ ...quarter, officials, ...changes }, { ccMode: 'simple', _ccSessQ: NOW, _ccIssues: topics, ...flags })
}
const open = (): void => ops().showChangchao()
const listed = (): string[] => buttons().flatMap((button) => (button.matches('.ring') ? button.querySelector('b')!.textContent! : []))
const settled = () => reign().flags._ccIssues!.filter(({ done }) => done)

beforeEach(() => newDevice())

test('a topic is ruled, another given away, a third left to the eunuch; after the last one the court is closed', async () => {
  await hold([topic('甲议'), topic('乙议'), topic('丙议')], { neiting: { zy: 'ding' } })
  open()
  press('甲议')
  press('朱批 · 准')
  expect(reign()).toMatchObject({ treasury: 92, people: 53, authority: 61, energy: 48 })
  expect([reign().flags._ccZhu, listed()]).toEqual([3, ['乙议', '丙议']])
  press('乙议')
  press('委人承办')
  press('尚书乙')
  expect(settled()[1]).toMatchObject({ hosted: '尚书乙', _pendingHost: 1 })
  press('丙议')
  press('交司礼监代批')
  expect(settled()[2]).toMatchObject({ hosted: '内臣丁', _sili: 1, _pendingHost: 1 })
  expect([reign().eunuch, reign().flags._ccQ, heading()]).toEqual([51, NOW, ''])
  expect(notice()).toContain('旨交司礼监')
  wait(8000)
  expect(notice()).toBe('诸题议毕——退朝。本季已毕 3 件：亲裁 2 · 票拟 0 · 代批 1。')
  open()
  expect(notice()).toBe('本季已常朝——一季一朝，过季再议。')
  expect(logged).toEqual([])
})

test('the card quotes the debate: with its province and its men, and the same words when it is opened again', async () => {
  await hold([topic('more_try')])
  open()
  press('more_try')
  const read = text()
  expect(read).toMatch(/廷臣 尚书甲：陕西请发帑\S+两。.*驳者 (\S+)：尚书甲不可信。/)
  press('‹')
  press('more_try')
  expect(text()).toBe(read)
})

test('what was done once, or cannot be paid, is refused with its reason', async () => {
  await hold([topic('more_try', { hot: 5 })], { energy: 1 })
  const pressed = (words: string) => {
    press('more_try')
    press(words)
    const said = notice()
    dismiss()
    open()
    return said
  }
  open()
  expect(pressed('朱批 · 准')).toContain('精力不济')
  expect(pressed('廷杖')).toContain('被拖下丹墀')
  expect(pressed('廷杖')).toContain('争臣已杖')
  expect(pressed('驳回再议')).toContain('部院重拟')
  expect(pressed('驳回再议')).toContain('此题已驳回')
  expect(reign()).toMatchObject({ authority: 63, partyHeat: 24, wenguan: 47, energy: 1 })
  expect([reign().flags._ccIssues![0]!.hot, settled()]).toEqual([0, []])
})

test('without a brush a video brings one, and the card shows it', async () => {
  await hold([topic('甲议')], {}, { _ccZhu: 0 })
  ops()._adChanLive = () => true
  open()
  press('甲议')
  press('朱批 · 准')
  expect([notice(), settled()]).toEqual(['朱批笔尽——可委人承办，或交内阁票拟。', []])
  press('续批一笔')
  seeVideo()
  press('朱批 · 准')
  expect(settled().length).toBe(1)
})

test('退朝 asks once while memorials wait; who only looks in loses nothing', async () => {
  await hold([topic('甲议')], { courtDone: false })
  open()
  dismiss()
  open()
  press('退 朝')
  press('再想想')
  expect(reign().courtDone).toBe(false)
  open()
  press('退 朝')
  press('宣退朝')
  expect([reign().courtDone, reign().flags._ccQ, notice()]).toEqual([true, undefined, '退朝。'])
  open()
  expect(listed()).toEqual(['甲议'])
})

// ---- the cabinet's sheet

test('every second recommendation that he follows wins the officials a point, whichever quarter brings it', async () => {
  await hold(names.map((name) => topic(name)))
  const after = []
  for (const name of names.slice(0, 3)) {
    ops()._ccPiaoyiDo(`cc_fam_${name}`, false)
    after.push(reign().wenguan)
  }
  ops()._ccPiaoyiDo('cc_fam_甲议', false) // a button that was pressed twice
  expect([after, reign().flags._pyAcc, reign().treasury, reign().energy]).toEqual([[50, 51, 51], 1, 76, 50])
  open()
  press('内阁票拟')
  press('‹')
  expect(listed()).toEqual(['丁议', '戊议'])
  press('内阁票拟')
  press('悉照票拟')
  expect([reign().wenguan, reign().flags._pyAcc, reign().treasury, reign().flags._ccQ]).toEqual([52, 1, 60, NOW])
  expect(settled().map(({ _piaoyi }) => _piaoyi)).toEqual(names.map(() => 'zhun'))
})

test('only the first correction of a quarter raises his authority, and only that one says so', async () => {
  await hold(
    names.map((name) => topic(name)),
    { energy: 2 },
  )
  ops()._ccPiaoyi()
  const revise = () => {
    press('亲裁改票')
    return [notice().includes('皇威+1'), reign().authority, reign().energy, settled().length]
  }
  expect([revise(), revise(), revise()]).toEqual([
    [true, 61, 1, 1],
    [false, 61, 0, 2],
    [false, 61, 0, 2],
  ])
  expect(notice()).toContain('精力不济')
})

test('what is left from an earlier quarter neither holds nor closes the court of this one', async () => {
  await hold([topic('甲议'), topic('乙议')], { quarter: 3, courtDone: false })
  ops()._ccPiaoyi()
  expect(text()).not.toContain('退 朝')
  press('照准')
  press('悉照票拟')
  expect([settled().length, reign().courtDone, reign().flags._ccQ]).toEqual([2, false, undefined])
  open()
  expect(reign().flags._ccSessQ).toBe(16303)
  expect(listed().length).toBeGreaterThan(0)
})

test.each([
  ['nobody is in the cabinet', { neigeId: undefined, neigeYuan: [] }, [topic('甲议')], '内阁无票拟之臣'],
  ['nothing is left', {}, [topic('甲议', { done: true })], '事无剩者'],
])('there is no sheet when %s', async (_, changes, topics, reason) => {
  await hold(topics, changes)
  ops()._ccPiaoyi()
  expect([heading(), notice().slice(0, reason.length)]).toEqual(['', reason])
})

test('in the hall it lies before him, leads back to the topics, and off the stage after the last one', async () => {
  await hold([topic('甲议'), topic('乙议')], {}, { ccMode: 'full' })
  open()
  press('奏 事')
  press('内阁票拟')
  press('照准')
  press('回议题')
  expect(listed()).toEqual(['乙议'])
  press('内阁票拟')
  press('照准')
  expect([document.querySelector('#stage')!.innerHTML, notice().slice(0, 4), reign().flags._ccQ]).toEqual(['', '票拟照准', NOW])
})

test.each([
  ['nobody holds the seal', {}, {}],
  ['he is in prison', { neiting: { zy: 'ding' } }, { jailed: true }],
])('the eunuch decides nothing when %s', async (_, changes, eunuch) => {
  await hold([topic('甲议')], changes)
  Object.assign(reign().officials[3]!, eunuch)
  ops()._ccSiliDo(reign().flags._ccIssues![0]!)
  expect([settled(), reign().eunuch, notice().slice(0, 7)]).toEqual([[], 50, '司礼监掌印出缺'])
})
