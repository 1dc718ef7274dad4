import { expect, test } from 'vitest'
import '../www/core/reign'
import { type GameState, installState, S } from '../www/core/state'
import { _ccAcct } from '../www/court/debate/accounts'
import { _ccRoles } from '../www/court/debate/casting'
import { applyFx, type Deed, fxHint } from '../www/court/debate/effects'
import { isTopic, written } from '../www/court/debate/pool'
import '../www/court/debate/scripts'
import { examinationNears } from '../www/court/debate/grounds'
import type { CourtTopic } from '../www/court/debate/topics'
import { isExamined } from '../www/officials/roster/parties'
import { someone } from './someone'

// What an answer changes besides the meters.

const doing = (does: Deed): void => applyFx({ does }, _ccRoles({ rel: [] }))
const reign = (changes: Partial<GameState>): void =>
  installState({ year: 1630, quarter: 1, officials: [], princes: [], provinces: {}, ...changes } as Partial<GameState>)

test('fear of an inquiry makes whoever serves a little more honest, and no honest man worse', () => {
  reign({ officials: [someone({ graft: 40 }), someone({ graft: 5 }), someone({ graft: 3 }), someone({ graft: 40, jailed: true })] })
  doing('curbGraft')
  expect(S.officials.map(({ graft }) => graft)).toEqual([39, 5, 3, 40])
})

test('the court frees whom the emperor holds, and nobody whom the enemy holds', () => {
  reign({ officials: [someone({ jailed: true, capturedBy: 'qing' }), someone({ jailed: true })] })
  doing('freePrisoner')
  expect(S.officials.map(({ jailed }) => !!jailed)).toEqual([true, false])
})

test('generals resent giving their farms back, those who only stand near them do not', () => {
  reign({ officials: [someone({ faction: '军门' }), someone({ faction: '军门·辽将' }), someone({ faction: '军门', loyalty: 1 })] })
  doing('returnFarms')
  expect(S.officials.map(({ loyalty }) => loyalty)).toEqual([48, 50, 0])
})

test('the clan is cut three times at most, and the answer promises no fourth', () => {
  reign({ flags: { clanCut: 2 } as GameState['flags'] })
  expect(fxHint({ wenguan: 1, does: 'cutClanPay' })).toBe('文官+1 · 宗禄裁一等')
  doing('cutClanPay')
  doing('cutClanPay')
  expect([S.flags.clanCut, fxHint({ wenguan: 1, does: 'cutClanPay' })]).toEqual([3, '文官+1'])
})

test('eunuchs who watch over armies come home, and the answer promises it only while there are any', () => {
  reign({ officials: [someone({ pos: '九边监军太监' }), someone({ pos: '司礼监太监' })] })
  const hint = (): string => fxHint({ authority: 2, does: 'recallMonitors' })
  const before = hint()
  doing('recallMonitors')
  expect([before, hint(), S.officials.map(({ pos }) => pos)]).toEqual(['皇威+2 · 监军回京', '皇威+2', ['候任京师', '司礼监太监']])
})

test('an examination that is called off in winter is not held in spring', () => {
  reign({ year: 1630, quarter: 4, flags: {} })
  const nears = examinationNears()
  doing('skipExamination')
  expect([nears, examinationNears(), isExamined(1631)]).toEqual([true, false, true])
})

test('a ruling grants nothing that he has just refused, and fills no vault with what he has just forgiven', () => {
  const answers = written().flatMap(({ id, men, minister, forgives, branches: [asked] }) =>
    asked!.options.map((option, i) => ({ ...option, id, first: !i, revenue: men === '钱粮' && !minister, forgives })),
  )
  const refused = answers.filter(
    ({ t, declines }) => !declines && /^「?(不[准许给派设发遣剿封赏译]|驳回|留中|仍[其旧]|照旧[」，]?|缓|知道了)/.test(t),
  )
  const forgiven = answers.filter(
    ({ first, revenue, forgives, fx = {} }) => first && revenue && !forgives && (fx.people ?? 0) > 0 && !fx.treasury && !fx.neichu,
  )
  expect([...refused, ...forgiven].map(({ id, t }) => `${id} ${t}`)).toEqual([])
})

test('who asks for a sum of silver gets that sum when it is granted', () => {
  reign({})
  const requests = written().filter((script) => script.men !== '弹劾' && (isTopic(script) || script.minister))
  const others = requests.flatMap(({ id, men, name, lines: [opening] }) => {
    const { treasury = 0, neichu = 0 } = _ccAcct({ id: `cc_fam_${id}`, men, name, desc: '', debate: id } as CourtTopic).change
    const asked = [...JSON.stringify(opening).matchAll(/银([一二三四五六七八九十]+)万/g)].map(([, sum]) => sum)
    return asked.filter((sum) => '〇一二三四五六七八九十'[-treasury - neichu] !== sum).map((sum) => `${id} ${sum}`)
  })
  expect(others).toEqual([])
})
