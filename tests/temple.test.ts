import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import { answers, heading, logged, newDevice, notice, ops, press, reign, seeVideo, text } from './player'
import { rule } from './quarters'

// Nine seats for the ancestors, and what the emperor offers before them.

beforeEach(() => newDevice())

const begin = (changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> =>
  rule({ year: 1640, quarter: 2, treasury: 200, grain: 100, energy: 50, authority: 60, wenguan: 50, zongshi: 50, people: 50, ...changes }, flags)
const seats = (): string => {
  const temple = ops()._tm()
  return [temple.seats, temple.tiao].map((row) => row.map(({ name }) => name.slice(0, 1)).join('')).join('|')
}

test.each([false, true])('the first emperor of the run is seated for ever, once, whether or not the temple was seen before: %s', async (seen) => {
  const lineage = [{ gen: 0, era: '崇祯', miao: '思宗' }]
  await begin()
  if (seen) expect(seats()).toBe('太成仁宣英宪孝武世|')
  Object.assign(reign(), { lineage }) // the hand-over notes the reign first
  const seat = ops()._tmAdd('思宗', 0)
  ops()._tmAdd('思宗', 0)
  expect([seat, seats()]).toEqual([{ name: '思宗', forever: 1, gen: 0, era: '崇祯' }, '太成宣英宪孝武世思|仁'])
  ops()._tmAdd('明祖', 2) // no successor is called a founder, nor by a name that somebody has
  expect([reign().taimiao!.seats[8]!.name, reign().taimiao!.tiao.length]).toEqual(['敬宗', 2])
  ops().showTaimiao()
  expect([text().includes('永世不祧，思宗同不祧；'), text().includes('仁宗 · 宣宗'), text().includes('敬宗0'), logged]).toEqual([
    true,
    true,
    false,
    [],
  ])
  Object.assign(reign().lineage[0]!, { miao: '世祖' }) // older versions wrote one name here and another there
  ops().showTaimiao()
  expect(text()).toContain('世祖再造社稷，同不祧')
})

test('ancestors each year, the great sacrifice every fifth, and after a conquest', async () => {
  await begin()
  ops().showTaimiao()
  press('小祭')
  press('大祭')
  expect([reign().treasury, reign().grain, reign().wenguan, reign().zongshi, reign().people]).toEqual([50, 60, 57, 57, 52])
  ops().tmJisi('small')
  reign().year = 1644
  ops().tmJisi('big')
  expect([reign().treasury, notice()]).toEqual([50, '大祭之期未至——崇祯19年再举，灭国大捷则即开。'])
  reign().flags._tmBigY = 1639
  ops().tmJisi('big')
  expect(notice()).toBe('国库不足 100 万两。')
})

test('half the price for a video, only where the whole is too much', async () => {
  await begin({ treasury: 99 })
  const { offer } = await import('../www/core/ops')
  offer({ _adChanLive: () => true })
  ops().showTaimiao()
  press('看广告 · 大祭减半')
  seeVideo()
  expect([reign().treasury, reign().grain, reign().people, reign().flags._tmBigY, heading()]).toEqual([49, 85, 52, 1640, '太 庙 · 九 庙'])
  Object.assign(reign(), { treasury: 100, flags: { ...reign().flags, _tmBigY: 1600 } })
  ops().showTaimiao()
  expect(answers().some((button) => button.textContent!.includes('大祭减半'))).toBe(false)
})

test('heaven halves what disasters do in its own year', async () => {
  const { newReport } = await import('../www/core/report')
  const { sufferDisaster } = await import('../www/realm/provinces/land/course')
  const { seedWith } = await import('../www/core/random')
  await begin()
  ops().tmJisi('tian')
  const lost = [1640, 1641].map((year) => {
    reign().year = year
    seedWith(2) // it eases in neither year
    const province = { ...reign().provinces.浙江!, morale: 50, disaster: '雪灾', disasterLv: '严重' }
    for (let quarter = 0; quarter < 4; quarter++)
      sufferDisaster('浙江', Object.assign(province, { disasterLv: '严重', disaster: '雪灾' }), newReport())
    return 50 - province.morale
  })
  expect(lost).toEqual([4, 8])
})
