import { beforeEach, expect, test } from 'vitest'
import '../www/core/reign'
import { seedWith } from '../www/core/random'
import { loadMeta } from '../www/core/saves/record'
import { type GameState, installState, S } from '../www/core/state'
import { _ccRoles } from '../www/court/debate/casting'
import { familyOf, noteHeard } from '../www/court/debate/heard'
import { written } from '../www/court/debate/pool'
import { _ccRunScript, type Asked, type Said } from '../www/court/debate/runner'
import '../www/court/debate/scripts'
import { _ccGenIssues, _ccScriptFor, type CourtTopic, castOf } from '../www/court/debate/topics'
import { noteDebates } from '../www/court/debate/topics/routes'
import type { OfficialRecord } from '../www/officials/register/official'
import { someone } from './someone'

// What was heard at court rests until the rest has been heard, in this reign and the next.

const minister = (changes: Partial<OfficialRecord>): OfficialRecord => someone({ pin: 2, pos: '礼部尚书', born: 1580, ...changes })
const reign = (officials: OfficialRecord[], changes: Partial<GameState> = {}): void =>
  installState({
    year: 1629,
    quarter: 1,
    runId: 'one',
    officials,
    princes: [],
    provinces: {},
    fuRaided: {},
    armsQ: 20,
    ...changes,
  } as Partial<GameState>)
const topic = (id: string, men: string): CourtTopic => ({ id, men, name: '某题', desc: '', hot: 30, rel: ['兵部'], host: '', place: '陕西' })
/** the debate that is played for it, from now on heard once more */
function play(one: CourtTopic): string {
  const { id } = _ccScriptFor(one)
  noteHeard(id)
  return id
}
beforeEach(() => {
  seedWith(1)
  loadMeta().heard = {}
})

test('a great minister who has got his seat pleads a cause of his own each quarter, each once, and nobody else pleads it', () => {
  const sun = minister({ name: '孙承宗', pos: '原辽东督师（在籍）' })
  reign([minister({ name: '甲' }), minister({ name: '乙', faction: '东林' }), sun])
  const his = (): CourtTopic[] => _ccGenIssues().filter(({ debate }) => debate?.includes('mc_孙承宗'))
  expect(his()).toEqual([])
  sun.pos = '兵部尚书'
  const causes = [1, 2, 3, 4].map((quarter) => {
    S.quarter = quarter
    const [cause, another] = his()
    expect(another).toBeUndefined()
    if (!cause) return ''
    expect(cause.desc).toMatch(/孙承宗请|循例掣签/)
    const script = _ccScriptFor(cause)
    const cast = castOf(cause, script)
    const [opening] = _ccRunScript(script, cast, '陕西') as Said[]
    expect([cast.A.name, opening!.txt.includes('兵部尚书孙承宗')]).toEqual(['孙承宗', true])
    noteHeard(script.id)
    return script.id
  })
  expect([new Set(causes).size, causes[3]]).toEqual([4, ''])

  reign([minister({ name: '甲' }), sun])
  loadMeta().heard = {}
  const [cause] = his()
  sun.jailed = true
  const script = _ccScriptFor(cause!)
  expect([script.minister, script.under, castOf(cause!, script).A.name]).toEqual([undefined, cause!.name, '甲'])
})

test('what the realm brings up is argued itself, and after two years again, before anything else is heard in its place', () => {
  reign([minister({ name: '甲' })])
  const heard = Array.from({ length: 12 }, (_, half) => {
    Object.assign(S, { year: 1629 + Math.floor(half / 2), quarter: half % 2 ? 3 : 1 })
    const script = _ccScriptFor(topic('cc_arms', '军政'))
    noteHeard(script.id)
    return script.under ? '' : script.id
  })
  expect([heard.includes(''), new Set(heard.slice(0, 4)).size, heard.slice(4, 8)]).toEqual([false, 4, heard.slice(0, 4)])
})

test('two provinces in need are not pleaded for in the same words on one day', () => {
  reign([minister({ name: '甲' })])
  for (let court = 0; court < 40; court++) {
    const topics = [topic('cc_dis_陕西', '灾异'), topic('cc_fam_fam_zai_1', '灾异')]
    noteDebates(topics)
    const [one, other] = topics.map(({ debate }) => debate!)
    expect(one).not.toBe(other)
    noteHeard(one!)
    noteHeard(other!)
  }
})

test('twelve accusations are twelve debates, also when another reign begins between them', () => {
  const heard = Array.from({ length: 12 }, (_, n) => {
    if (n % 6 === 2) reign([minister({ name: '甲' }), minister({ name: '周延儒', pos: '礼部侍郎' })])
    return play({ ...topic('cc_tan_x', '弹劾'), target: '甲' })
  })
  const others = heard.filter((id) => id !== 'tan_mo') // which has a crime for each time
  expect([new Set(others).size, others.length > 7]).toEqual([others.length, true])
})

test('no accusation is heard again within two years', () => {
  reign([minister({ name: '甲' }), minister({ name: '黄道周' })])
  const heard = Array.from({ length: 60 }, (_, n) => {
    Object.assign(S, { year: 1629 + Math.floor(n / 4), quarter: 1 + (n % 4) })
    return play({ ...topic('cc_tan_x', '弹劾'), target: '甲' })
  })
  expect(heard.filter((id, n) => id !== 'tan_mo' && heard.slice(Math.max(0, n - 7), n).includes(id))).toEqual([])
})

test.each([
  ['a scholar', {}, true],
  ['a general', { pos: '京营副将', faction: '军门' }, false],
  ['a duke', { pos: '英国公', faction: '勋贵' }, false],
  ['a eunuch', { pos: '司礼监太监', faction: '宦官' }, false],
])('%s: only a scholar is accused over his pupils or his mourning', (_, who, isScholar) => {
  reign([minister({ name: '甲', ...who }), minister({ name: '黄道周' }), minister({ name: '温体仁' })])
  const heard = Array.from({ length: 40 }, (_, n) => {
    S.year = 1629 + Math.floor(n / 4)
    return play({ ...topic('cc_tan_x', '弹劾'), target: '甲' })
  })
  expect(heard.some((id) => /^mc_(黄道周|温体仁)/.test(id))).toBe(isScholar)
})

test('a debate comes back with other words before any are said again, and its family shares the turn', () => {
  reign([])
  const words = (id: string): string => {
    const script = _ccScriptFor({ ...topic('x', ''), debate: id })
    const steps = _ccRunScript(script, _ccRoles({ rel: [] }), '陕西')
    noteHeard(id)
    return (steps.find(({ type }) => type === 'branch') as Asked).options[0]!.lines[1]!.txt
  }
  const five = [1, 2, 3, 4, 5].map((subject) => words(`fam_jingshi_${subject}`))
  expect(new Set(five).size).toBe(5)
  expect(words('fam_jingshi_6')).toBe(five[0])
  expect([familyOf('fam_jingshi_4'), familyOf('more_yanke2')]).toEqual(['fam_jingshi', 'more_yanke2'])
})

test('the library brings up first what nobody has heard, and nothing that was heard just now', () => {
  reign([minister({ name: '甲' })], { provinces: { 陕西: { morale: 50, unrest: 20 } } as never })
  const brought = (): string[] => _ccGenIssues(true).flatMap(({ id }) => (id.startsWith('cc_fam_') ? id.slice(7) : []))
  const first = brought()
  for (const id of first) noteHeard(id)
  expect([first.length > 2, brought().filter((id) => first.includes(id)), S.year]).toEqual([true, [], 1629])
  for (const { id } of written()) loadMeta().heard[id] = 1 // by now he knows them all
  const again = brought()
  for (const id of again) noteHeard(id)
  expect(brought().filter((id) => again.includes(id))).toEqual([])
})
