import { beforeEach, describe, expect, test, vi } from 'vitest'
import type { Reward } from '../www/core/videos/reward'
import { calmReign, dismiss, heading, logged, newDevice, notice, openApp, ops, press, reign, seeVideo } from './player'
import { leaveContainer, PretendedContainer, pretendContainer } from './pretend/container'
import { leaveRuntime, PretendedRuntime } from './pretend/runtime'
import type { Ending, PretendedVideos } from './pretend/videos'

// A watched video pays once, whatever the host, the player or the phone does meanwhile.

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)
/** all notices of this time */
async function hear(ms: number): Promise<string> {
  let said = ''
  for (let passed = 0; passed < ms; passed += 1000) {
    await pass(1000)
    said += notice()
  }
  return said
}
const SLOT = '季末邸报 · 内帑贴补'

/** One offer for silver, once a quarter. */
async function offerSilver(changes: Partial<Reward> = {}): Promise<void> {
  const { rewards } = await import('../www/core/videos/reward')
  const grant = (): void => {
    reign().flags.adSeason = (reign().year * 10 + reign().quarter) as never
    reign().neichu += 10
  }
  rewards({
    watchAdSeason: { slot: SLOT, unwatched: '赏赐作废。', whyNot: () => !!reign().flags.adSeason && '本季已领。', grant, late: grant, ...changes },
  })
}
const takeSilver = (): void => ops().watchAdSeason!()
async function begin(): Promise<void> {
  calmReign({ runId: 'one', neichu: 100, energy: 50 })
  await offerSilver()
  ops().showMain()
}
async function restart(): Promise<void> {
  await openApp({ only: 'core', at: '2026-10-02T08:05:00' })
  await offerSilver()
  ops().continueGame()
}

let container: PretendedContainer
let videos: PretendedVideos
beforeEach(async () => {
  leaveRuntime()
  container = pretendContainer(new PretendedContainer())
  videos = container.videos
  await newDevice({ only: 'core' })
  await begin()
})
function enterRuntime(): PretendedRuntime {
  leaveContainer()
  const runtime = new PretendedRuntime()
  runtime.start()
  videos = runtime.videos
  return runtime
}

describe.each(['container', 'app'])('in the %s', (host) => {
  test.each<[Ending, number, string]>([
    ['seen', 110, ''],
    ['closed', 100, '赏赐作废。'],
    ['nothing', 100, '片花源此刻无货'],
    ['silent', 100, '未能确认看完'],
    ['late', 100, '未能确认看完'],
  ])('a video that ends as %s', async (ending, silver, words) => {
    if (host === 'app') enterRuntime()
    Object.assign(videos, { next: ending, length: 200_000, lateness: 20_000 }) // however long it takes
    takeSilver()
    let said = await hear(205_000)
    dismiss() // a key that reaches the game: he is back
    said += await hear(20_000)
    expect([reign().neichu, said]).toEqual([silver, expect.stringContaining(words)])
    videos.next = 'seen'
    takeSilver()
    await pass(205_000)
    expect([reign().neichu, ops().MZCZ_ADS._busy, localStorage.getItem('mzcz_ad_pend')]).toEqual([110, false, null])
  })
})

describe('the app is killed after the video, before the reward', () => {
  const killed = async () => {
    videos.next = 'killed'
    takeSilver()
    await pass(1000)
    ops()._napAd() // a second tap changes nothing
    await pass(40_000)
  }
  test('the reward is offered on return, also after another kill, and is paid once', async () => {
    await killed()
    await restart()
    expect([heading(), reign().neichu]).toEqual(['广告殊遇 · 补领', 100])
    await restart()
    press('补领赏格')
    expect(reign().neichu).toBe(110)
    await restart()
    expect([heading(), reign().neichu]).toEqual(['', 110])
  })
  test.each([
    ['another reign', { runId: 'two' }],
    ['another quarter', { quarter: 3 }],
  ])('%s is not paid', async (_, changes) => {
    await killed()
    const other = { ...reign(), neichu: 100, flags: {}, ...changes }
    localStorage.setItem('mzcz_save', JSON.stringify(other))
    await restart()
    expect([heading(), reign().neichu]).toEqual(['', 100])
  })
  test('a record that nobody knows is dropped and logged', async () => {
    await killed()
    localStorage.setItem('mzcz_ad_pend', localStorage.getItem('mzcz_ad_pend')!.replace(SLOT, '旧版之赏'))
    await restart()
    expect([heading(), logged.some((line) => line.includes('旧版之赏')), localStorage.getItem('mzcz_ad_pend')]).toEqual(['', true, null])
  })
})

test('a reward that fails half way changes nothing and can be had again; so does an answer', async () => {
  let broken = true
  const give = (): void => {
    reign().neichu += 10
    reign().flags.adSeason = 1 as never
    reign().officials.push({ id: 'x' } as never)
    if (broken) throw new Error('no such vault')
  }
  await offerSilver({ grant: give })
  const { later } = await import('../www/core/ops')
  later({ broken: give })
  ops().memorial({ title: '内帑发赏', choices: [{ t: '看广告济军', ad: 'watchAdSeason', act: { op: 'broken', args: [] } }, { t: '姑忍' }] })
  for (const take of [() => takeSilver(), () => press('看广告济军')]) {
    take()
    await pass(40_000)
    expect([reign().neichu, reign().flags.adSeason, reign().officials, heading()]).toEqual([100, undefined, [], '内帑发赏'])
  }
  broken = false
  press('看广告济军')
  await pass(40_000)
  expect([reign().neichu, heading()]).toEqual([110, ''])
})

test.each<[string, () => void]>([
  ['closing the window', () => dismiss()],
  ['作罢', () => document.querySelector<HTMLElement>('#video button')!.click()],
  [
    'the end of the quarter',
    () => {
      reign().quarter = 2
      dismiss()
    },
  ],
])('%s calls off the video that still loads', async (_, leave) => {
  const shown = vi.fn()
  videos.onScreen = shown
  ops().memorial({ title: '兵变', choices: [{ t: '看广告济军', ad: 'watchAdSeason' }, { t: '姑忍' }] })
  press('看广告济军')
  leave()
  expect([notice(), document.getElementById('video')!.innerHTML]).toEqual([expect.stringContaining('已作罢'), ''])
  await pass(60_000)
  expect([shown.mock.calls, ops().MZCZ_ADS._busy]).toEqual([[], false])
})

test('a failure is not explained with the error of an earlier one', async () => {
  videos.next = 'nothing'
  takeSilver()
  expect(await hear(10_000)).toContain('此刻无货')
  container.createRewardedVideoAd = () => {
    throw undefined
  }
  takeSilver()
  expect(await hear(10_000)).toContain('片花没播成')
})

test('in a browser a demonstration grants after five seconds, and no key reaches what lies beneath', async () => {
  leaveContainer()
  ops().memorial({ title: '兵变', choices: [{ t: '看广告济军', ad: 'watchAdSeason', effect: { neichu: 10 } }, { t: '姑忍' }] })
  press('看广告济军')
  const layer = document.getElementById('video')!
  await pass(4000)
  dismiss()
  expect([heading(), layer.querySelector('button')]).toEqual(['兵变', null])
  seeVideo()
  expect([heading(), layer.innerHTML, reign().neichu > 100]).toEqual(['', '', true])
})

test('an app without the component offers nothing, and says why if it is asked all the same', async () => {
  const runtime = enterRuntime()
  delete runtime.ad
  expect(ops()._adChanLive()).toBe(false)
  takeSilver()
  expect([notice(), reign().neichu]).toEqual([expect.stringContaining('广告组件未载入'), 100])
})

test('an iron reign regrets some rewards, and only when they were given', async () => {
  await offerSilver({ iron: true })
  reign().diff = 'iron'
  videos.next = 'closed'
  for (const regret of [undefined, 1]) {
    takeSilver()
    await pass(40_000)
    expect(reign().flags.ironAdUsed).toBe(regret)
    videos.next = 'seen'
  }
})
