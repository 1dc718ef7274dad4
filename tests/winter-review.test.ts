import { beforeEach, expect, test } from 'vitest'
import type { OfficialRecord } from '../www/officials/register/official'
import { heading, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The winter review: what it finds, and that nobody is moved before the emperor says so.

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
})

const governs = (name: string, post: string, more: Partial<OfficialRecord> = {}): OfficialRecord =>
  someone({ name, post, postRole: '知府', pos: `${post}·知府`, ability: 70, graft: 10, loyalty: 50, ...more })
async function winter(): Promise<string> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops().kaochengPlan(report)
  return report.lines.map((line) => line.text).join()
}
async function begin(officials: OfficialRecord[]): Promise<void> {
  await rule({ year: 1630, quarter: 4, authority: 60 })
  reign().officials = officials
}
const fare = (province: string, unrest: number): void => {
  reign().provinces[province]!.unrest = unrest
}

test('the first winter only takes notes; the second judges, and nothing happens until it is approved', async () => {
  const good = governs('良某', '湖广')
  const greedy = governs('贪某', '湖广', { graft: 70 })
  const poor = governs('劣某', '四川')
  const corrupt = governs('墨某', '四川', { graft: 60 })
  const weak = governs('庸某', '湖广', { ability: 30 })
  const kept = governs('留某', '湖广', { ability: 20, _liuren: true })
  const quiet = governs('平某', '云南', { _kcImpeach: 1 })
  await begin([good, greedy, poor, corrupt, weak, kept, quiet])
  fare('湖广', 40)
  fare('四川', 20)
  await winter()
  expect(text()).toContain('庸某（湖广）')
  expect(text()).not.toMatch(/良某|劣某|留某/)
  press('驳回')
  expect([weak.post, reign().flags._v314KcPlan]).toEqual(['湖广', undefined])

  reign().year = 1631
  fare('湖广', 30)
  fare('四川', 40)
  await winter()
  expect(text()).toContain('贪某（湖广） 以本省考之') // nobody calls a thief excellent
  expect([good.exp, poor.loyalty, corrupt.post, weak.post]).toEqual([undefined, 50, '四川', '湖广'])
  Object.assign(reign(), { year: 1632, quarter: 1 }) // the winter's report has been read
  press('核准施行')
  expect([good.cv, weak.cv]).toEqual([['崇祯5年冬，考成上上——治行卓异，破格议迁'], ['崇祯6年春，才不称职——免职回京候任']])
  expect([good.exp, good.loyalty, greedy.exp, poor.loyalty, poor._kcImpeach, corrupt.pos, corrupt.post, weak.pos]).toEqual([
    6,
    53,
    6,
    44,
    1,
    '镌职听勘',
    null,
    '候任京师',
  ])
  expect(quiet._kcImpeach, 'only a good year clears him').toBe(1)
})

test('a new province is no fault of his; whoever has got another seat keeps it', async () => {
  const moved = governs('调某', '浙江')
  const weak = governs('庸某', '湖广', { ability: 30 })
  await begin([moved, weak])
  fare('浙江', 10)
  fare('陕西', 80)
  await winter()
  press('留中再议')
  Object.assign(weak, { post: '福建', postRole: '知州', pos: '福建·知州' })
  ops().showKcPlan()
  expect(text()).not.toContain('庸某')
  press('核准施行')
  expect([weak.pos, weak.cv]).toEqual(['福建·知州', undefined])
  expect(notice()).toContain('庸某已离旧任')

  Object.assign(moved, { post: '陕西', pos: '陕西·知府' })
  reign().year = 1631
  await winter()
  expect(text()).not.toContain('调某')
})

test('a plan that is held costs once and stays over the years', async () => {
  await begin([governs('庸某', '湖广', { ability: 30 })])
  const { partyHeat } = reign()
  await winter()
  press('留中再议')
  reign().year = 1631
  expect(await winter()).toContain('崇祯4年吏部岁考方案仍候圣裁')
  expect(heading()).toBe('')
  ops().showKcPlan()
  press('留中再议')
  expect([reign().partyHeat, reign().flags._v314KcPlan?.year]).toEqual([partyHeat + 1, 1630])
})
