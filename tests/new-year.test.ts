import { beforeEach, expect, test } from 'vitest'
import type { Report } from '../www/core/report'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { calmReign, heading, logged, newDevice, ops, press, reign } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The turn of the year: who has learnt, who is called to court, who is sent out, and what the ministry warns of.

let report: Report
const told = (): string => report.lines.map((line) => line.text.replace(/<[^>]*>/g, '')).join('\n')
type Step =
  'endCourses' | 'gainExperience' | 'countDeputies' | 'growAbilities' | 'recallAfterTerm' | 'libuFeed' | 'sendCommissioners' | 'hideDisasters'
async function newYear(year: number, ...steps: (Step | 'warnOfVacantPosts' | 'bearHistoricPrinces')[]): Promise<string> {
  Object.assign(reign(), { year, quarter: 1 })
  report = (await import('../www/core/report')).newReport()
  for (const step of steps) ops()[step](report)
  return told()
}
const serving = (id: string, province: string, role: string, changes: Partial<OfficialRecord> = {}): OfficialRecord =>
  someone({ id, name: id, pos: `${province}·${role}`, post: province, postRole: role, ...changes })
const his = (id: string): OfficialRecord | undefined => reign().officials.find((official) => official.id === id)
const governors = (province: string): string[] =>
  reign()
    .officials.filter(({ post, postRole, dead }) => post === province && postRole === '巡抚' && !dead)
    .map(({ id }) => id)
const quarter = (year: number) => (year * 4 + 1) as never

beforeEach(async () => {
  await newDevice()
  await import('../www/realm/heaven')
  await import('../www/officials/new-year')
})
const reignOf = (officials: OfficialRecord[], changes: Partial<GameState> = {}): void => calmReign({ officials, ...changes })

test('the new year of 1628 reports the omen, and only posts that are empty', async () => {
  await rule({ year: 1627, quarter: 4, omenNext: 'ping', courtDone: true, treasury: 500, grain: 500 })
  for (const province of ['山东', '山西', '浙江'])
    for (const official of reign().officials) if (official.post === province && official.postRole === '巡抚') ops().vacateOffice(official.id)
  press('季末结算')
  const lines = JSON.stringify(reign().flow.report?.lines)
  expect(lines).toContain('今岁<b>平年</b>')
  expect(lines).toMatch(/巡抚缺 [3-5] 省（山东、山西、/) // somebody may have died besides
  expect(logged).toEqual([])
})

test('dependent and lost lands have no governor to miss', async () => {
  const lands = Object.keys((await import('../www/core/reign/provinces')).PROV_DATA)
  const proper = lands.filter((land) => !['台湾府', '琼州', '辽东', '山东', '山西', '河南'].includes(land))
  reignOf(proper.map((land) => serving(land, land, '巡抚')))
  reign().provinces.河南!.lostTo = '顺'
  reign().govGen = Object.fromEntries((ops().CIV_VICS as readonly { id: string }[]).map(({ id }, i) => [id, proper[i]!]))
  expect(await newYear(1630, 'warnOfVacantPosts')).toBe('')
  reign().provinces.河南!.lostTo = undefined
  expect(await newYear(1631, 'warnOfVacantPosts')).toMatch(/^员缺之警：巡抚缺 3 省/)
})

test('only years in this very post count for a recall; who is told to study there stays, and the sea lord with his fleet', async () => {
  const long = { ability: 75, _sinceQ: quarter(1626) }
  reignOf([
    serving('久任', '浙江', '布政使', long),
    serving('新任', '浙江', '知府', { ...long, _sinceQ: quarter(1629) }),
    serving('圈留', '浙江', '按察使', { ...long, _liuren: true }),
    serving('乱省', '陕西', '布政使', long),
    serving('zheng', '福建', '总兵', { ...long, genProv: '福建' }),
    serving('肄业', '浙江', '知府', long),
  ])
  reign().guozijian = [{ id: '肄业', until: 1632, gain: 3, kind: '考满' }]
  reign().provinces.陕西!.unrest = 80
  for (const province of ['浙江', '福建']) reign().provinces[province]!.unrest = 20
  for (let i = 0; i < 60; i++) await newYear(1630, 'recallAfterTerm')
  expect(reign().officials.map(({ post }) => post)).toEqual([null, '浙江', '浙江', '陕西', '福建', '浙江'])
  expect(his('久任')).toMatchObject({ pos: '考满入朝·候升', ability: 76, loyalty: 55 })
})

test('a weak governor, not a weak clerk, makes room for a commissioner, who goes home after two years', async () => {
  reignOf([
    serving('庸抚', '陕西', '巡抚', { ability: 40 }),
    serving('能抚', '河南', '巡抚', { ability: 70 }),
    serving('县丞', '河南', '县丞', { ability: 30 }),
  ])
  for (const province of ['陕西', '河南']) reign().provinces[province]!.unrest = 80
  expect(await newYear(1630, 'sendCommissioners')).toMatch(/庸抚褫职闲住；钦差/)
  expect([his('庸抚')!.pos, his('县丞')!.post, governors('河南')]).toEqual(['革职闲住', '河南', ['能抚']])
  const [commissioner] = governors('陕西')
  expect(await newYear(1631, 'sendCommissioners')).toBe('')
  expect(await newYear(1632, 'sendCommissioners')).toContain('期满还朝')
  expect([governors('陕西'), his(commissioner!)]).toEqual([[], undefined])
})

test('a commissioner who is given another province stays there', async () => {
  reignOf([serving('庸抚', '陕西', '巡抚', { ability: 40 })])
  reign().provinces.陕西!.unrest = 80
  await newYear(1630, 'sendCommissioners')
  const [id] = governors('陕西')
  const { seat } = await import('../www/officials/register/posting')
  seat(his(id!)!, '山东', '巡抚')
  for (const year of [1631, 1632, 1633]) await newYear(year, 'sendCommissioners')
  expect([governors('山东'), his(id!)!.qinchai]).toEqual([[id], undefined])
})

test('misery is hidden until the secret police hear of it, or its official is gone', async () => {
  const begin = async (): Promise<void> => {
    reignOf([serving('墨吏', '河南', '知府', { graft: 80 }), serving('清吏', '陕西', '知府')], { intel: 40 })
    for (const province of ['河南', '陕西']) reign().provinces[province]!.unrest = 55
    while (!reign().provinces.河南!.concealed) await newYear(1630, 'hideDisasters')
  }
  await begin()
  for (let i = 0; i < 30; i++) expect(await newYear(1631, 'hideDisasters')).toBe('')
  expect([reign().provinces.河南!.unrest, reign().provinces.陕西!.concealed]).toEqual([95, undefined])
  reign().intel = 60
  let found = ''
  while (!found) found = await newYear(1632, 'hideDisasters')
  expect(found).toContain('竟为墨吏匿不以闻')
  expect([his('墨吏')!.graftAcc, reign().provinces.河南!.concealed]).toEqual([12, undefined])

  await begin()
  ops().jail(his('墨吏')!, '贪墨')
  await newYear(1631, 'hideDisasters')
  expect(reign().provinces.河南!.concealed).toBeUndefined()
})

test('courses end, those who serve learn, and a thin register is filled', async () => {
  const pupil = { id: '监生', until: 1630, gain: 4, kind: '监' } as const
  const expelled = someone({ id: '废员', name: '废员', pos: '革职闲住' })
  const serves = [serving('巡抚', '浙江', '巡抚', { exp: 99 }), serving('道台', '浙江', '道台')]
  reignOf([someone({ id: '监生', name: '监生', baseAb: 50 }), ...serves, expelled], {
    guozijian: [pupil, { id: '内侍', until: 1630, gain: 3, kind: '堂', loy: 2 }, { ...pupil, id: '道台', until: 1631 }, { ...pupil, id: '废员' }],
    treasury: 10,
  })
  expect(await newYear(1630, 'endCourses', 'gainExperience', 'countDeputies')).toBe('国子监课成：监生期满出监，才具大进（才+4）。')
  expect([his('监生')!.ability, his('监生')!.baseAb, his('监生')!.exp, his('巡抚')!.exp, his('道台')!.exp]).toEqual([54, 54, undefined, 100, 1.5])
  expect([reign().guozijian.map(({ id }) => id), reign().treasury]).toEqual([['道台'], 10.3])

  const lines = await newYear(1630, 'libuFeed')
  expect(lines).toMatch(/候任仅 1 员.*吏部汇选/s)
  const recruits = reign().officials.slice(4)
  expect([recruits.length >= 3, new Set(recruits.map(({ id }) => id)).size]).toEqual([true, recruits.length])
})

test('the sons whom history knows come when he visits the harem, once, and the first may be named heir', async () => {
  reignOf([], { harem: 50, authority: 50, wenguan: 50 })
  expect(await newYear(1632, 'bearHistoricPrinces')).toBe('')
  reign().flags.linxing = 1
  reign().clanPrinces = [{ id: 'p1', name: '朱慈炯' }]
  expect(await newYear(1632, 'bearHistoricPrinces')).toMatch(/周皇后诞育皇子，赐名 朱慈烺——钦天监奏/)
  press('册立慈烺')
  expect([reign().flags.taizi, reign().authority, heading()]).toEqual(['p_朱慈烺', 52, ''])

  reign().haremLadies.find(({ id }) => id === 'hz_tian')!.dead = true
  await newYear(1634, 'bearHistoricPrinces')
  expect(reign().princes.map(({ name, born }) => [name, born])).toEqual([['朱慈烺', 1632]])
  expect(logged).toEqual([])
})

test('they are born of women who can bear them: one with child carries him, one who has just borne waits a year', async () => {
  reignOf([], { harem: 60 })
  const lady = (id: string) => reign().haremLadies.find((other) => other.id === id)!
  Object.assign(lady('hz_zhou'), { withChild: true, birthIn: 2 })
  reign().princesses = [{ id: 'p1', name: '某公主', motherId: 'hz_tian', born: 1632, quarter: 4 }]
  await newYear(1633, 'bearHistoricPrinces')
  expect(reign().princes.map(({ name }) => name)).toEqual(['朱慈烺'])
  expect([lady('hz_zhou').withChild, lady('hz_zhou').birthIn]).toEqual([undefined, undefined])
  await newYear(1634, 'bearHistoricPrinces')
  expect(reign().princes.map(({ name }) => name)).toEqual(['朱慈烺', '朱慈炯', '朱慈炤'])
})
