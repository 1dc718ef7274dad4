import { expect, test } from 'vitest'
import { S } from '../www/core/state'
import { DLG, type Lines } from '../www/officials/voices/lines'
import { AT_HIS_DESK } from '../www/officials/voices/lines/deathbed'
import { dlgLastWords, dlgSay, dlgSayAs } from '../www/officials/voices/speaking'
import { someone } from './someone'

// What officials say in passing: the matrix holds what its callers fill, and nobody repeats himself.

const VOICES = ['yuan', 'jian', 'gang', 'zhong', 'yong', 'chang']

/** by scene: lines a voice, what every voice names, and what single ones name besides */
const MATRIX: Record<string, [each: number, all?: string, some?: Record<string, string>]> = {
  appoint: [4, 'prov', { gang: 'ill' }],
  dismiss: [4, '', { zhong: 'ill', gang: 'ill' }],
  zd_open: [4, '', { zhong: 'name', jian: 'name', chang: 'name' }],
  zd_open_soldier: [4, '', { any: '' }],
  zd_open_afar: [4, 'prov', { any: '' }],
  zd_ctx: [4, 'prov trouble'],
  zd_wen: [4],
  zd_wen_soldier: [3, '', { any: '' }],
  zd_chi: [4],
  zd_tan: [4, '', { gang: 'beast fac fields' }],
  zd_nuo: [4, '', { zhong: 'promise', jian: 'promise' }],
  promise_kept: [3, 'name', { any: '' }],
  promise_broken: [4, 'name', { any: '' }],
  tb_a: [3, 'name facB'],
  tb_b: [3, 'name nameA', { gang: 'facB', yong: 'facB' }],
  impeach: [3, 'name', { zhong: 'ill', gang: 'ill' }],
  deathbed: [11, '', { zhong: 'ill', gang: 'fac' }],
  of_sickness: [16, '', { any: '' }],
  of_age: [20, '', { any: '' }],
  fallen_soldier: [15, '', { any: '' }],
  fallen_scholar: [14, '', { any: '' }],
  mem_grace: [4, '', { any: '' }],
  mem_grudge: [4, '', { any: '' }],
  sendoff: [3],
  return_win: [3],
  return_lose: [3],
  court_memo: [6, 'name'],
}
const named = (lines: readonly string[]): string[] =>
  [...new Set(lines.flatMap((line) => line.match(/\$\{\w+\}/g) ?? []))].map((slot) => slot.slice(2, -1)).sort()

test('every scene has its voices, and every voice names what it is told', () => {
  const wanted = Object.entries(MATRIX).map(([scene, [each, all = '', some = {}]]) => {
    const voices = 'any' in some ? ['any'] : VOICES
    return [scene, Object.fromEntries(voices.map((voice) => [voice, [each, `${all} ${some[voice] ?? ''}`.split(' ').filter(Boolean).sort()]]))]
  })
  const written = (scene: Lines) => Object.fromEntries(Object.entries(scene).map(([voice, lines]) => [voice, [lines.length, named(lines)]]))
  expect(Object.fromEntries(Object.entries(DLG).map(([scene, lines]) => [scene, written(lines)]))).toEqual(Object.fromEntries(wanted))

  const all = Object.values(DLG).flatMap((scene) => Object.values(scene).flat())
  expect(new Set(all).size).toBe(493)
  expect(all.filter((line) => line.length < 5 || line.length > 60)).toEqual([])
})

test('nobody says the same twice running, in his own voice or in another', () => {
  Object.assign(S, { year: 1640, quarter: 1, remarks: {}, worded: {} })
  const official = someone({ name: '韩爌', loyalty: 80 })
  for (const scene of Object.keys(DLG)) {
    let [last, other] = ['', '']
    for (let i = 0; i < 30; i++) {
      const said = dlgSay(scene, official)
      const coloured = dlgSayAs(scene, official, 'yuan')
      expect([said, coloured]).not.toContain('')
      expect(said).not.toBe(last)
      expect(coloured).not.toBe(other)
      expect(said + coloured).not.toMatch(/\$|undefined|null/)
      ;[last, other] = [said, coloured]
    }
  }
})

test('places, parties and persons are called what people call them', () => {
  const heard = (scene: string, changes: Parameters<typeof someone>[0], told = {}): string =>
    Array.from({ length: 40 }, () => dlgSay(scene, someone(changes), told)).join()
  expect(heard('zd_ctx', { post: '京师(北直隶)' })).toMatch(/^(?!.*京师).*北直隶/)
  const upright = { ability: 80, graft: 5 }
  expect(heard('zd_tan', { ...upright, faction: '东林·外围' })).toMatch(/^(?!.*外围).*东林/)
  expect(heard('zd_tan', upright, { fac: '中立' })).not.toMatch(/中立|朝中/)

  Object.assign(S, { year: 1640, quarter: 1, remarks: {}, worded: {} })
  const eunuch = someone({ faction: '宦官', persona: 'eunuch', loyalty: 10, dead: true })
  const lastWords = Array.from({ length: 40 }, () => dlgLastWords(eunuch, '病故')).join()
  expect(lastWords).toMatch(/奴婢欠皇爷的/)
  expect(lastWords).not.toMatch(/臣|陛下/)
})

test('a general has no desk, a prefect from afar no supper to go home to, and each man one beast', () => {
  Object.assign(S, { year: 1640, quarter: 1, remarks: {}, worded: {} })
  const said = (scene: string, changes: Parameters<typeof someone>[0]): string =>
    Array.from({ length: 40 }, () => dlgSay(scene, someone(changes))).join()
  const upright = { ability: 80, graft: 5 }
  const general = said('zd_open', { ...upright, faction: '军门' }) + said('zd_wen', { ...upright, faction: '军门' })
  expect([/公事|公文|书吏/.test(general), /臣把刀解在门外/.test(general)]).toEqual([false, true])
  const prefect = said('zd_open', { post: '云南', postRole: '知府', pos: '云南知府' })
  expect([/开饭|豆腐|棋盘/.test(prefect), /从云南来/.test(prefect)]).toEqual([false, true])
  const beasts = ['a1', 'b2'].map((id) => said('zd_tan', { ...upright, id }).match(/薄田[^，]+，[^。]+/g) ?? [])
  expect([new Set(beasts[0]).size, new Set(beasts[1]).size, beasts[0]![0] === beasts[1]![0]]).toEqual([1, 1, false])
})

test('last words fit the death, and none is heard twice in five years', () => {
  const heard = (cause: string, changes: Parameters<typeof someone>[0], times = 18): string[] =>
    Array.from({ length: times }, () => dlgLastWords(someone(changes), cause))
  for (const cause of ['病故', '寿终', '疫殁']) {
    for (const changes of [
      { ability: 80, graft: 5 },
      { faction: '军门', ability: 80, graft: 5 },
    ]) {
      Object.assign(S, { year: 1640, quarter: 1, remarks: {}, worded: {} })
      const said = heard(cause, changes) // three a winter, and all of one kind
      expect([said.includes(''), new Set(said).size]).toEqual([false, said.length])
    }
  }
  Object.assign(S, { remarks: {}, worded: {} })
  const atHome = heard('病故', { ability: 80, graft: 5, pos: '原内阁首辅（在籍）' }, 27).join()
  expect(atHome, 'he has no office to send them back to').not.toMatch(AT_HIS_DESK)
  Object.assign(S, { remarks: {} })
  const all = heard('殉国', { faction: '军门' }, 30)
  expect([all.filter(Boolean).length, all.some((line) => DLG.fallen_soldier.any!.includes(line))]).toEqual([15, true])
  Object.assign(S, { year: 1644, quarter: 4 })
  expect(heard('殉国', { faction: '军门' }, 1)).toEqual([''])
  Object.assign(S, { year: 1645, quarter: 1 })
  expect(heard('殉国', { faction: '军门' }, 1)).not.toEqual([''])
  expect([...heard('暴亡', {}, 3), ...heard('伏诛', {}, 3)].join('')).toBe('')
})
