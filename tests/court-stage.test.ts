import { beforeEach, expect, test } from 'vitest'
import type { Script } from '../www/court/debate/script'
import type { CourtTopic } from '../www/court/debate/topics'
import { buttons, dismiss, key, logged, newDevice, notice, openApp, ops, press, reign, tap, text, wait } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The regular court on its stage: heard, answered and ruled with one thumb, left and found again.

const TRIED: Script = {
  id: 'more_try',
  men: '灾异',
  name: '试议',
  rel: ['户部'],
  lines: [
    ['唱', '试议一事。'],
    ['A', '请发帑。'],
    ['C', '臣死争。'],
  ],
  branches: [
    {
      at: 2,
      options: [
        { t: '发帑，「朕出银子」', fx: { treasury: -5, people: 2 }, lines: [['A', '臣谢恩。']] },
        { t: '不发', lines: [['B', '圣明。']] },
      ],
    },
  ],
}
const topic = (id: string, changes: Partial<CourtTopic> = {}): CourtTopic => ({
  ...{ id: `cc_fam_${id}`, men: '灾异', name: `${id}之议`, desc: '待决', hot: 20, rel: ['户部'], host: '', place: '陕西' },
  ...changes,
})
const minister = (name: string, pos: string, changes = {}) => someone({ name, pos, pin: 2, born: 1580, ability: 70, ...changes })

/** A court of this quarter with these topics; the first one is debated as written above. */
async function hold(topics: CourtTopic[], changes: Parameters<typeof rule>[0] = {}, flags = {}): Promise<void> {
  const { writeScripts } = await import('../www/court/debate/pool')
  writeScripts([TRIED])
  const officials = [
    minister('甲', '户部尚书'),
    minister('乙', '礼部尚书', { faction: '东林' }),
    minister('丙', '监察御史', { pin: 7 }),
    minister('丁', '吏部尚书', { faction: '浙党', ability: 40 }),
  ]
  const quarter = { year: 1630, quarter: 2, treasury: 100, people: 50, authority: 60, partyHeat: 20, energy: 50, wenguan: 50 }
  await rule({ ...quarter, officials, courtDone: true, ...changes }, { _ccSessQ: 16302 as never, _ccIssues: topics, ...flags })
  ops().showChangchao()
}
const hall = (): Element => document.querySelector('#stage .court')!
const seen = (words: string): boolean => text().replace(/\s/g, '').includes(words)
/** A tap in the middle of the hall, as the n-th of a quick row. */
function onward(detail = 1): void {
  const event = (type: string) => new MouseEvent(type, { bubbles: true, cancelable: true, detail })
  hall().dispatchEvent(event('pointerdown'))
  hall().dispatchEvent(event('click'))
}
function listen(): void {
  press('奏 事')
  press('more_try')
  for (let lines = 0; lines < 2; lines++) onward()
  onward()
}
const ready = (): void => wait(500)

beforeEach(() => newDevice())

test('a debate is tapped through, answered and ruled; what appears under the thumb is not pressed by the way', async () => {
  await hold([topic('more_try'), topic('x')])
  listen()
  expect(seen('臣死争。') && seen('陛下如何开口')).toBe(true)
  press('发帑')
  wait(400)
  press('发帑')
  expect(reign().treasury, 'taps too many').toBe(100)
  ready()
  press('发帑')
  expect([reign().treasury, reign().people, notice()]).toEqual([95, 52, '太仓-5 · 民心+2'])
  expect(seen('臣谢恩。')).toBe(true)
  onward()
  expect(seen('廷议陛意：发帑，「朕出银子」——')).toBe(true)
  press('甲')
  expect(reign().flags._ccIssues![0]!.done, 'a tap too many').toBeUndefined()
  ready()
  press('径请圣裁')
  const { authority } = reign()
  press('朱批 · 准')
  expect([reign().flags._ccZhu, reign().energy, reign().authority]).toEqual([3, 48, authority + 1])
  expect(reign().flags._doneBoth).toMatchObject({ cc_fam_more_try: 16302, z_fam_more_try: 16302 })
  onward()
  ready()
  expect([seen('more_try之议'), seen('x之议')]).toEqual([false, true])
  expect(logged).toEqual([])
})

test('a court in exile sees how strong its own parties are', async () => {
  const officials = [minister('甲', '户部尚书', { faction: '清流' }), minister('乙', '总兵', { faction: '军门' })]
  await hold([topic('x')], { officials, nanming: true, nmMode: 1 as never })
  expect(hall().querySelector('.powers')!.textContent).toMatch(/清流50% 独大军门50%/)
})

test('it is heard by keyboard, and a key that goes on answers nothing', async () => {
  await hold([topic('more_try')])
  press('奏 事')
  press('more_try')
  for (const next of ['Enter', ' ', 'ArrowRight', 'ArrowDown', 'Enter']) {
    ;(document.activeElement as HTMLElement).blur()
    key(next)
  }
  expect(seen('陛下如何开口')).toBe(true)
  expect(reign().flags._ccIssues![0]!._lean).toBeUndefined()
  dismiss()
  expect(seen('陛下如何开口')).toBe(true)
})

test('who only looks in is asked once before his memorials are gone, and can go back to where he was', async () => {
  await hold([topic('more_try'), topic('x')], { courtDone: false })
  press('奏 事')
  press('more_try')
  onward()
  press('退 朝')
  expect(seen('本季奏疏一并作罢')).toBe(true)
  press('且慢')
  expect(seen('请发帑。')).toBe(true)
  press('退 朝')
  expect([document.querySelector('#stage')!.innerHTML, reign().courtDone]).toEqual(['', false])

  ops().showChangchao()
  press('退 朝')
  press('宣退朝')
  expect([reign().courtDone, notice().slice(0, 10)]).toEqual([true, '退朝。余 2 题未决'])
})

test('a killed app comes back to the same matters, brushes and marks', async () => {
  await rule({ year: 1630, quarter: 2, courtDone: true, energy: 50 })
  ops().showChangchao()
  press('奏 事')
  const list = () => buttons().flatMap((button) => (button.matches('.ring') ? button.querySelector('b')!.textContent : []))
  const before = list()
  expect(before.length).toBeGreaterThan(2)
  const { id } = reign().flags._ccIssues![0]!
  ops()._ccDo(id, 'zhun')
  ready()
  await openApp({ seed: 99 })
  press('已阅读并同意')
  press('继续')
  ops().showChangchao()
  press('奏 事')
  expect([list(), reign().flags._ccZhu]).toEqual([before.slice(1), 3])
})

test('an app that is killed before he answers begins the debate anew; afterwards his word stands, is paid once, and the matter waits for his ruling', async () => {
  const killed = async (): Promise<void> => {
    ready()
    wait(3000)
    await openApp()
    const { writeScripts } = await import('../www/court/debate/pool')
    writeScripts([TRIED])
    if (seen('已阅读并同意')) press('已阅读并同意') // once a device
    press('继续')
    ops().showChangchao()
  }
  await hold([topic('more_try'), topic('x')])
  listen()
  await killed()
  expect([reign().flags._ccIssues![0]!._debated, reign().treasury]).toEqual([undefined, 100])
  listen()
  ready()
  press('发帑')
  await killed()
  press('奏 事')
  press('more_try')
  expect([seen('廷议陛意：发帑，「朕出银子」——'), seen('陛下如何开口'), reign().treasury]).toEqual([true, false, 95])
})

test('who leaves in the midst of a debate has heard it', async () => {
  await hold([topic('more_try'), topic('x')])
  press('奏 事')
  press('more_try')
  press('退 朝')
  expect(reign().flags._ccIssues!.map(({ _debated }) => _debated)).toEqual([1, undefined])
})

test('what he says of another matter is no will of his on the one that he rules on, and the ruling says what is asked', async () => {
  await hold([topic('x', { id: 'cc_d_mashi', men: '钱粮', name: '边市马价', desc: '马价腾踊，边臣请核', debate: 'more_try' })])
  press('奏 事')
  press('边市马价')
  expect(seen('边市马价」')).toBe(true)
  for (let lines = 0; lines < 3; lines++) onward()
  ready()
  press('不发')
  onward()
  ready()
  expect([seen('马价腾踊，边臣请核。'), seen('廷议陛意')]).toEqual([true, false])
  press('径请圣裁')
  expect([seen('马价腾踊，边臣请核。'), seen('战马稍充')]).toEqual([true, true])
})

test('the rod is for the man who spoke third, once, and he will not forget it', async () => {
  await hold([topic('more_try'), topic('x')])
  listen()
  ready()
  press('不发')
  onward()
  ready()
  press('廷杖丙')
  expect(seen('丙被拖下丹墀')).toBe(true)
  expect(reign()).toMatchObject({ authority: 62, partyHeat: 24, wenguan: 47 })
  expect(reign().flags._ccGrievance).toEqual([{ name: '丙', what: '遭廷杖之辱，心实衔之' }])
  onward()
  ready()
  press('more_try')
  press('廷杖丙')
  expect([reign().authority, notice()]).toEqual([62, '争臣已杖——一题一杖，再杖，史官笔下就是昏君了。'])
})

test.each([
  ['yi', 5, 0],
  ['liu', 95, 100],
  ['liu', 0, 12],
] as const)('%s moves a heat of %d to %d and settles nothing', async (how, hot, after) => {
  await hold([topic('more_try', { _debated: 1, hot })], { courtDone: false })
  ops().ccGesture('cc_fam_more_try', how)
  ops().ccGesture('cc_fam_more_try', how)
  expect(reign().flags._ccIssues![0]).toMatchObject({ hot: after })
  expect([reign().flags._ccIssues![0]!.done, reign().courtDone]).toEqual([undefined, false])
})

test.each([
  [{ energy: 1 }, {}, '精力不济'],
  [{}, { _ccZhu: 0 }, '亲裁笔尽'],
])('he cannot rule with %j %j, and is told why', async (changes, flags, reason) => {
  await hold([topic('more_try', { _debated: 1 }), topic('x')], changes, flags)
  press('奏 事')
  press('more_try')
  press('径请圣裁')
  ops()._ccDo('cc_fam_more_try', 'zhun')
  expect([notice().slice(0, 4), reign().flags._ccIssues![0]!.done]).toEqual([reason, undefined])
})

test('a task is given away; whose man he is may be said aloud', async () => {
  await hold([topic('more_try', { _debated: 1 })])
  press('奏 事')
  press('more_try')
  const { chance, seedWith } = await import('../www/core/random')
  let envious = 1
  for (seedWith(envious); !chance(0.4); seedWith(envious)) envious++
  seedWith(envious)
  press('乙')
  const [settled] = reign().flags._ccIssues!
  expect(settled).toMatchObject({ done: true, hosted: '乙', _pendingHost: 1 })
  expect([reign().officials[1]!.loyalty, reign().flags._ccMem?.乙?.恩, reign().flags._ccQ]).toEqual([52, 1, 16302])
  expect(reign().partyHeat).toBe(23)
  onward()
  expect(seen('丁当场抗声：「委彼承办，是授柄于一党！」')).toBe(true)
  onward()
  expect([document.querySelector('#stage')!.innerHTML, notice()]).toEqual(['', '退朝。诸题议毕。'])
  ops().showChangchao()
  expect(notice()).toBe('本季已常朝——一季一朝，过季再议。')
})

test('after the last brush a video brings one more, and only one', async () => {
  await hold([topic('more_try', { _debated: 1 }), topic('x', { _debated: 1 })], {}, { _ccZhu: 1 })
  Object.assign(ops(), { _adChanLive: () => true, MZCZ_ADS: { _busy: false, rewarded: (_: string, answer: (ok: boolean) => void) => answer(true) } })
  ops()._ccDo('cc_fam_more_try', 'zhun')
  expect(reign().flags._ccZhu).toBe(0)
  tap(buttons().find((button) => button.textContent!.includes('续批一笔'))!)
  expect([reign().flags._ccZhu, seen('x之议')]).toEqual([1, true])
  ops().watchBrush()
  expect(reign().flags._ccZhu).toBe(1)
})
