import { beforeEach, expect, test } from 'vitest'
import '../www/core/reign'
import { seedWith } from '../www/core/random'
import { loadMeta } from '../www/core/saves/record'
import { type GameState, installState, S } from '../www/core/state'
import { _ccRoles } from '../www/court/debate/casting'
import { familyOf, noteHeard } from '../www/court/debate/heard'
import { _ccRunScript, type Asked, type Said } from '../www/court/debate/runner'
import '../www/court/debate/scripts'
import { _ccGenIssues, _ccScriptFor, type CourtTopic, castOf } from '../www/court/debate/topics'
import type { OfficialRecord } from '../www/officials/register/official'
import { someone } from './someone'

// What was heard at court rests until the rest has been heard, in this reign and the next.

const minister = (changes: Partial<OfficialRecord>): OfficialRecord => someone({ pin: 2, pos: '礼部尚书', born: 1580, ...changes })
const reign = (officials: OfficialRecord[], changes: Partial<GameState> = {}): void =>
  installState({ year: 1629, quarter: 1, runId: 'one', officials, princes: [], provinces: {}, armsQ: 20, ...changes } as Partial<GameState>)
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

test('a great minister who has got his seat pleads his own cause first, is called by his post, and pleads it once', () => {
  const sun = minister({ name: '孙承宗', pos: '原辽东督师（在籍）' })
  reign([minister({ name: '甲' }), minister({ name: '乙', faction: '东林' }), sun])
  expect(play(topic('cc_arms', '军政'))).not.toContain('孙承宗')
  sun.pos = '兵部尚书'
  const arms = _ccGenIssues().find(({ id }) => id === 'cc_arms')!
  expect(arms.debate).toContain('mc_孙承宗')
  const script = _ccScriptFor(arms)
  const cast = castOf(arms, script)
  const [opening, first] = _ccRunScript(script, cast, '陕西') as Said[]
  expect([first!.name, opening!.txt.includes('兵部尚书孙承宗'), opening!.txt.includes('军器窳败')]).toEqual(['孙承宗', true, true])
  const pleaded = [play(arms), play(topic('cc_arms', '军政')), play(topic('cc_arms', '军政')), play(topic('cc_arms', '军政'))]
  expect(new Set(pleaded).size).toBe(4)
})

test('twelve accusations are twelve debates, also when another reign begins between them', () => {
  const heard = Array.from({ length: 12 }, (_, n) => {
    if (n % 6 === 2) reign([minister({ name: '甲' }), minister({ name: '周延儒', pos: '礼部侍郎' })])
    return play(topic('cc_tan_x', '弹劾'))
  })
  const others = heard.filter((id) => id !== 'tan_mo') // which has a crime for each time
  expect([new Set(others).size, others.length > 7]).toEqual([others.length, true])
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

test('the library brings up first what nobody has heard', () => {
  reign([minister({ name: '甲' })], { provinces: { 陕西: { morale: 50, unrest: 20 } } as never })
  const brought = (): string[] => _ccGenIssues(true).flatMap(({ id }) => (id.startsWith('cc_fam_') ? id.slice(7) : []))
  const first = brought()
  for (const id of first) noteHeard(id)
  expect([first.length > 2, brought().filter((id) => first.includes(id)), S.year]).toEqual([true, [], 1629])
})
