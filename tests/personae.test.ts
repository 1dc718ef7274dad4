import { existsSync } from 'node:fs'
import { beforeEach, expect, test } from 'vitest'
import { soundState } from '../www/core/saves/check'
import { installState, leaveReign, S } from '../www/core/state'
import {
  PERSONAE_ALL,
  personaDefect,
  personaeMingPool,
  personaeOf,
  personaeVisible,
  personaKill,
  personaPortrait,
  personaSide,
} from '../www/officials/personae/ledger'

// The figures of the age: who is listed where, and what a reign remembers of them.

beforeEach(() => installState({}))
const known = (id: string) => PERSONAE_ALL.find((one) => one.id === id)!
const count = (of: (one: (typeof PERSONAE_ALL)[number]) => string): Record<string, number> => {
  const counted: Record<string, number> = {}
  for (const one of PERSONAE_ALL) counted[of(one)] = (counted[of(one)] ?? 0) + 1
  return counted
}

test('the roster is whole', () => {
  expect(new Set(PERSONAE_ALL.map(({ id }) => id)).size).toBe(234)
  expect(count(({ era }) => era)).toEqual({ cz: 123, nm: 81, both: 30 })
  expect(count(({ side }) => side)).toEqual({ ming: 156, qing: 25, rebel: 20, foreign: 16, jianghu: 17 })
  expect(count(({ role }) => role)).toEqual({ wen: 91, wu: 90, huan: 6, xun: 5, shi: 26, shang: 1, other: 15 })
  const faces = PERSONAE_ALL.flatMap((one) => personaPortrait(one) ?? [])
  expect(new Set(faces).size).toBe(122)
  expect(faces.filter((path) => !existsSync(`www/${path}`))).toEqual([])
})

test('each reign sees its own figures, without the dead and without those who went over', () => {
  const ids = (rows: readonly { id: string }[]) => rows.map(({ id }) => id)
  expect(ids(personaeOf('cz', 'rebel'))).toContain('liZicheng')
  expect(ids(personaeOf('nm', 'rebel'))).toContain('liZicheng')
  expect(ids(personaeOf('cz'))).not.toContain('liDingguo')

  personaKill('liZicheng')
  personaKill('nobody')
  expect(ids(personaeVisible('cz'))).not.toContain('liZicheng')

  personaDefect('ningWanwo', 'ming')
  expect(personaSide(known('ningWanwo'))).toBe('ming')
  for (const side of ['qing', 'ming'] as const) expect(ids(personaeVisible('cz', side))).not.toContain('ningWanwo')
  expect(ids(personaeMingPool('cz'))).not.toContain('ningWanwo')
})

test('a save keeps the ledgers, a damaged one loses only what is wrong, and the title has none', () => {
  personaKill('liZicheng')
  personaDefect('ningWanwo', 'ming')
  const flags = { personaDead: S.flags.personaDead, personaDefect: { ...S.flags.personaDefect, aobai: 'moon' } }
  const { flags: kept } = soundState({ year: 1630, officials: [], flags })!
  expect(kept).toEqual({ personaDead: { liZicheng: 1 }, personaDefect: { ningWanwo: 'ming' } })

  leaveReign()
  personaKill('liZicheng')
  expect(personaeVisible('cz', 'rebel')).toHaveLength(12)
})
