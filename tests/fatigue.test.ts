import { beforeEach, expect, test } from 'vitest'
import type { OfficialRecord } from '../www/officials/register/official'
import { newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// Many duties wear a man out, and a quarter's rest helps.

beforeEach(async () => {
  await newDevice()
})
async function quarter(): Promise<{ text: string; ids?: string[] } | undefined> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops().fatigueSeason(report)
  reign().quarter = (reign().quarter % 4) + 1
  if (reign().quarter === 1) reign().year++
  return report.lines[0]
}
async function serving(...men: Partial<OfficialRecord>[]): Promise<OfficialRecord[]> {
  const officials = men.map(someone)
  await rule({ officials, liubu: {}, liubuShi: {}, neigeId: undefined, neigeYuan: [], treasury: 100, energy: 90 })
  return officials
}

test.each([
  ['appointed', { genProv: '山西' }],
  ['there since the reign began', { postRole: '总兵' }],
])('a general, %s, who leads a campaign is spent after five quarters; a quarter’s rest, and the report names him no more', async (_, seat) => {
  const [general] = await serving({ post: '山西', campaign: 1, ...seat })
  for (let i = 0; i < 4; i++) expect(await quarter()).toBeUndefined()
  expect((await quarter())?.text).toContain(`${general!.name}已至危殆`)
  ops().openOfficial(general!.id)
  expect(text()).toContain('劳逸 危殆（75）')
  press('休沐一季')
  expect([general!.post, reign().energy, notice()]).toEqual(['山西', 88, expect.stringContaining('奉旨休沐一季')])
  press('遣医')
  expect([notice(), reign().treasury]).toEqual(['本季已安排休沐或遣医，勿重复开销。', 100])
  expect([await quarter(), general!.fatigue]).toEqual([undefined, 47])
})

test.each<[string, Partial<OfficialRecord>, number]>([
  ['one post', { post: '山西' }, 47],
  ['a ministry, the cabinet and a post', { id: 'head', post: '山西' }, 55],
  ['an army in the field', { post: '山西', ledArmy: 'jingying', campaign: 1 }, 70],
  ['no duty', {}, 43],
  ['home', { pos: '致仕归田', retired: 1 }, 40],
  ['prison', { jailed: 1 }, 50],
])('a quarter of %s', async (_, duties, fatigue) => {
  const [official] = await serving({ fatigue: 50, ...duties })
  Object.assign(reign(), { liubu: { 户: 'head' }, neigeYuan: ['head'] })
  await quarter()
  expect(official!.fatigue).toBe(fatigue)
})

test('a deputy relieves him at once; the physicians are not sent twice to the sick, nor to whoever is well', async () => {
  const [tired, sick, fresh] = await serving({ fatigue: 10, exp: 3 }, { fatigue: 50, _ill: 1 }, {})
  ops().v314Deputy(tired!.id)
  expect([tired!.fatigue, tired!.exp]).toEqual([0, 4])
  ops().v314Medical(sick!.id)
  ops().v314Medical(fresh!.id)
  expect([reign().treasury, notice()]).toEqual([100, '其人精力尚健，不必休养。'])
  ops().openOfficial(sick!.id)
  expect(text()).toMatch(/休沐一季.*副手分劳.*遣医诊治/)
  expect(text()).not.toContain('遣医银')
  Object.assign(sick!, { pos: '致仕归田', retired: 1 })
  ops().openOfficial(sick!.id)
  expect(text(), 'he has no duty left to rest from').not.toMatch(/休沐一季|副手分劳/)
})

test('one line names all who are spent, and nobody who rests at home', async () => {
  const [, ...men] = await serving({ fatigue: 90, pos: '致仕归田', retired: 1 }, ...Array.from({ length: 6 }, () => ({ fatigue: 90 })))
  expect(await quarter()).toMatchObject({ text: expect.stringContaining('等 6 员已至危殆'), ids: men.map(({ id }) => id) })
})
