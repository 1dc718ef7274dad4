import { beforeEach, expect, test } from 'vitest'
import '../www/core/reign'
import { seedWith } from '../www/core/random'
import { installState, S } from '../www/core/state'
import { _ccRoles } from '../www/court/debate/casting'
import { applyFx, fxHint } from '../www/court/debate/effects'
import { warm } from '../www/court/debate/grounds'
import { noteHeard } from '../www/court/debate/heard'
import { canBeHeard, isTopic, scriptOf, writeScripts, written } from '../www/court/debate/pool'
import { _ccRunScript, type Asked, type DebateStep, type Said } from '../www/court/debate/runner'
import { expand, type Script } from '../www/court/debate/script'
import '../www/court/debate/scripts'
import type { GameState } from '../www/core/state'
import { isAskedFor } from '../www/court/debate/topics/routes'
import type { PrinceRecord } from '../www/family/person'
import type { OfficialRecord } from '../www/officials/register/official'
import { someone } from './someone'

// A written debate: who argues it, how it is heard, and what the emperor's word changes.

const minister = (changes: Partial<OfficialRecord>): OfficialRecord => someone({ pin: 2, pos: '户部尚书', born: 1580, ...changes })
const reign = (officials: OfficialRecord[], changes: Partial<GameState> = {}): void =>
  installState({
    year: 1630,
    quarter: 1,
    officials,
    princes: [],
    provinces: {},
    treasury: 4,
    people: 50,
    authority: 65,
    ...changes,
  } as Partial<GameState>)
const told = (steps: DebateStep[]): string[] => steps.map((step) => (step.type === 'line' ? step.who : `?${step.options.length}`))

/** as a pack writes it: five lines, the choice, then the question whether to go on */
const PACK: Script = {
  id: 'more_try',
  men: '灾异',
  tone: 'hard',
  name: '疫起',
  rel: ['户部', '太医院'],
  lines: [
    ['唱', '疫起。'],
    ['A', '请赈。'],
    ['B', '请缓。'],
    ['C', '一夜一村。'],
    ['B', '这……'],
  ],
  branches: [
    { at: 5, options: [{ t: '「赈」', fx: { treasury: -8, people: 2 }, lines: [['A', '谢。'], ['史']] }] },
    { at: 7, options: [{ t: '「朕意已决」', hint: '径归圣裁', lines: [['唱', '恭候圣裁。']] }] },
  ],
}
/** as a famous minister brings his own matter */
const HIS_OWN: Script = {
  id: 'mc_try_1',
  men: '复辽',
  name: '廷议·复辽',
  rel: ['兵部'],
  minister: '袁崇焕',
  years: [1627, 1630],
  lines: [
    ['唱', '复辽。'],
    ['A', ['五年。', '臣请五年。']],
    ['B', '空言。'],
  ],
  branches: [
    {
      at: 1,
      options: [
        {
          t: '「准」',
          fx: { authority: 3, partyHeat: 2 },
          lines: [
            ['内', '准。'],
            ['A', '谢。'],
          ],
        },
      ],
    },
  ],
}
beforeEach(() => seedWith(1))

test('a debate of a pack plays as written, its effects are told and stop at an empty treasury', () => {
  reign([minister({ name: '甲' }), minister({ name: '乙', faction: '东林' })])
  const cast = _ccRoles(PACK)
  const steps = _ccRunScript(PACK, cast, '陕西')
  expect(told(steps)).toEqual(['唱', 'A', 'B', 'C', 'B', '?1', '?1'])
  const [first, second] = steps.slice(5) as [Asked, Asked]
  expect([first.options[0]!.hint, second.options[0]!.hint, second.options[0]!.fxTxt]).toEqual(['太仓-8 · 民心+2', '径归圣裁', ''])
  expect((first.options[0]!.lines[1] as Said).jibe).toBe(true)
  applyFx(first.options[0]!.fx, cast)
  expect([S.treasury, S.people]).toEqual([0, 52])
})

test('a minister brings his own matter only in his years and at court, and speaks first', () => {
  const yuan = minister({ name: '袁崇焕', pos: '兵部尚书', faction: '中立' })
  writeScripts([HIS_OWN], true)
  reign([minister({ name: '甲', pos: '兵部侍郎' }), yuan])
  expect([canBeHeard(HIS_OWN), _ccRoles(HIS_OWN, HIS_OWN).A.name]).toEqual([true, '袁崇焕'])
  yuan.pos = '蓟辽督师'
  expect(canBeHeard(HIS_OWN)).toBe(false)
  yuan.pos = '兵部尚书'
  S.year = 1631
  expect(canBeHeard(HIS_OWN)).toBe(false)
})

test('a subject with a condition of its own comes up only when its family does, too', () => {
  const [any, inWarmth, never] = [true, true, false].flatMap((open, i) =>
    expand({ ...PACK, if: () => open, sub: [i ? { t: '蝗', if: warm } : { t: '震' }] }),
  )
  const heard = [1, 2, 3, 4].map((quarter) => {
    reign([], { quarter })
    return [any!, inWarmth!, never!].map(canBeHeard)
  })
  expect(heard).toEqual([false, true, true, false].map((isWarm) => [true, isWarm, false]))
})

test('who has the office speaks first, another party answers, an accused man for himself, and nobody twice', () => {
  const [own, mate, foe, censor] = [
    minister({ name: '户', pos: '户部尚书', faction: '东林' }),
    minister({ name: '友', pos: '礼部尚书', faction: '东林·外围' }),
    minister({ name: '敌', pos: '工部尚书', faction: '浙党' }),
    minister({ name: '言', pos: '监察御史', pin: 7 }),
  ]
  reign([own, mate, foe, censor])
  const names = ({ A, B, C, D }: ReturnType<typeof _ccRoles>) => [A.name, B.name, C.name, D?.name]
  expect(names(_ccRoles({ rel: ['户部'] }))).toEqual(['户', '敌', '言', '友'])
  expect(names(_ccRoles({ rel: ['户部'], accused: own }))[1]).toBe('户')
  expect(names(_ccRoles({ rel: ['户部'], accused: own }))[0]).not.toBe('户')
  reign([])
  expect(names(_ccRoles({ rel: ['户部'] }))).toEqual(['某部臣', '某部臣', '某部臣', undefined])
})

test('a eunuch among the ministers does not call himself one', () => {
  const eunuch = minister({ name: '王良臣', pos: '内官监太监', faction: '宦官' })
  reign([minister({ name: '甲' }), minister({ name: '乙', faction: '东林' }), eunuch])
  const cast = _ccRoles({ rel: [], accused: eunuch })
  const words = { f: '朝臣都见过臣。' }
  const script: Script = {
    ...PACK,
    about: { t: '', ...words },
    lines: [
      ['唱', ''],
      ['A', '臣劾{B}。'],
      ['B', '臣冤枉，{f}'],
    ],
    branches: [],
  }
  expect(_ccRunScript(script, cast, '陕西').map((step) => (step as Said).txt)).toEqual(['', '臣劾王良臣。', '奴婢冤枉，朝臣都见过奴婢。'])
})

test('every written debate is whole: nothing open in its words, no line longer than its place, an answer to every question', () => {
  reign([])
  const cast = _ccRoles({ rel: [] })
  for (const script of written())
    for (let play = 0; play < 4; play++) {
      const steps = _ccRunScript(script, cast, '陕西')
      noteHeard(script.id)
      const heard = JSON.stringify(steps)
      expect(heard, script.id).not.toMatch(/[{}]\w+\}|undefined|""txt/)
      expect([told(steps)[0], steps.every((step) => step.type === 'line' || step.options.length > 0)], script.id).toEqual(['唱', true])
      expect(steps.filter(({ type }) => type === 'branch').length, script.id).toBe(script.branches.length)
      const lines = steps.flatMap((step) => (step.type === 'line' ? step : step.options.flatMap(({ lines }) => lines)))
      expect(lines[0]!.txt, script.id).not.toMatch(/呈上.*呈上/)
      expect(
        lines.filter(({ txt }) => txt.length > 110).map(({ txt }) => txt),
        script.id,
      ).toEqual([])
    }
})
test('every written debate has a road to the court', () => {
  expect(
    written()
      .filter((script) => !isTopic(script) && !script.minister && !isAskedFor(script) && script.id !== PACK.id) // others try the stage with it
      .map(({ id }) => id),
  ).toEqual([])
})
test('nobody is sent against rebels who are gone, and no king or chieftain who is gone sends anybody', () => {
  const forces = (...provinces: string[]): Partial<GameState> =>
    ({ forces: { ming: [], rebels: Object.fromEntries(provinces.map((name) => [name, { men: 2 }])) } }) as never
  const heard = (words: RegExp, changes: Partial<GameState> = {}): string[] => {
    reign([], { fuRaided: {}, fuOwn: {}, dominions: {}, ...forces(), ...changes })
    return written().flatMap((script) => (canBeHeard(script) && words.test(JSON.stringify([script.lines[0], script.about])) ? script.id : []))
  }
  const annexed = { 安南: { status: 'annexed' }, 暹罗: { status: 'annexed' } } as never
  expect([heard(/流[寇贼]|新命督师/), heard(/流寇十三家/, forces('陕西'))]).toEqual([[], []])
  expect(heard(/流寇十三家/, forces('陕西', '山西', '河南'))).toEqual(['more_juyi'])
  expect([heard(/安南两姓|暹罗进象/), heard(/安南两姓|暹罗进象/, { dominions: annexed })]).toEqual([['fam_fan_2', 'fam_fan_3'], []])
  const reformed = { provinces: { 云南: { tusiGone: 1 } } } as never
  expect([heard(/丽江土府/), heard(/丽江土府/, reformed)]).toEqual([['fam_fan_9'], []])
})

test('teachers are asked for until the heir has them, and a wife until he is married', () => {
  const asked = (heir: Partial<PrinceRecord>): string[] => {
    const princes = [{ id: 'p1', name: '朱慈烺', born: 1632, ...heir }]
    reign([], { year: 1640, princes, fuRaided: {}, fuOwn: {}, dominions: {}, flags: { taizi: 'p1' } })
    return ['d_guoben', 'gong_dong', 'fam_chu_1', 'fam_chu_4'].filter((id) => canBeHeard(scriptOf(id)!))
  }
  expect([asked({}), asked({ study: 1 }), asked({ born: 1620, married: '文官陈氏女' })]).toEqual([
    ['d_guoben', 'gong_dong', 'fam_chu_1', 'fam_chu_4'],
    ['fam_chu_1', 'fam_chu_4'],
    ['fam_chu_1'],
  ])
})

test('no two debates have one title', () => {
  const names = written().map(({ name }) => name)
  expect(names.filter((name, i) => names.indexOf(name) !== i)).toEqual([])
})

test('whatever subject is drawn, its lines find all that they ask for, and a sum that the emperor names is the sum that moves', () => {
  const GIVEN = ['P', 'N', 'N2', 'G', 'A', 'B', 'C', 'office', 'topic']
  const DIGITS = '零一二三四五六七八九'
  const tens = (text: string): number => {
    const [ten = '', one = ''] = text.includes('十') ? text.split('十') : ['零', text]
    return 10 * (ten ? DIGITS.indexOf(ten) : 1) + (one ? DIGITS.indexOf(one) : 0)
  }
  for (const { id, about = { t: '' }, lines, branches } of written())
    for (const subject of [about].flat()) {
      const known = { ...Object.fromEntries(GIVEN.map((field) => [field, '某'])), ...subject }
      const fill = (text: string): string => text.replace(/\{(\w+)\}/g, (_, field: string) => String(known[field] ?? `no ${field}`))
      expect(fill(fill(JSON.stringify([lines, branches]))), `${id} ${subject.t}`).not.toMatch(/no \w+/)
      for (const { t, fx = {} } of branches.flatMap(({ options }) => options)) {
        const sum = fill(t).match(/([一二三四五六七八九十]+)万两/)?.[1]
        if (sum) expect([Math.abs(fx.treasury ?? 0), Math.abs(fx.neichu ?? 0)], `${id} ${t}`).toContain(tens(sum))
        const grain = fill(t).match(/([一二三四五六七八九十]+)万石/)?.[1]
        if (grain) expect(Math.abs(fx.grain ?? 0), `${id} ${t}`).toBe(tens(grain))
      }
    }
})
test('a hint is silent on what cannot happen now', () => {
  reign([])
  const hint = { wenguan: 1, heir: 3, does: 'freePrisoner' } as const
  expect(fxHint(hint)).toBe('文官+1')
  reign([minister({ jailed: true })], { flags: { taizi: 'p1' } as GameState['flags'], princes: [{ id: 'p1' }] as unknown as GameState['princes'] })
  expect(fxHint(hint)).toBe('文官+1 · 储望+3 · 释一系囚')
})
