import { beforeEach, describe, expect, test } from 'vitest'
import '../www/game'
import '../www/officials/register'
import { ops } from '../www/core/ops'
import { seedWith } from '../www/core/random'
import { newState } from '../www/core/reign/new-state'
import { repairSave } from '../www/core/reign/repairs'
import { OFFICIALS } from '../www/core/reign/roster'
import { soundState } from '../www/core/saves/check'
import { resume } from '../www/core/saves/resume'
import { type GameState, installState, S } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { newNanmingState } from '../www/southern/beginning/new-state'

// Saves of every earlier version go on; what the player did in a new one is not taken for an old fault.

let stored: GameState
beforeEach(() => {
  seedWith(1)
  installState(newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} }))
  ops._migrateForceKinds!()
  ops._seedProvGarrisons!()
  ops.reckonAnnexedLand()
  stored = S
})
const official = (id: string): OfficialRecord | undefined => S.officials.find((o) => o.id === id)
const inSave = (id: string): OfficialRecord => stored.officials.find((o) => o.id === id)!
const row = (id: string): OfficialRecord => OFFICIALS.find((o) => o.id === id) as OfficialRecord

function load(): void {
  installState(JSON.parse(JSON.stringify(stored)))
  repairSave()
}
/** as a version wrote it that knew no forms, and with what the way into the game leaves of it */
function loadOld(): void {
  delete stored.form
  stored = soundState(JSON.parse(JSON.stringify(stored))) as GameState
  load()
}

test('a new save comes back as it was stored', () => {
  load()
  expect(S).toEqual(stored)
})

test('an old save needs its repairs once', () => {
  loadOld()
  const once = JSON.parse(JSON.stringify(S))
  repairSave()
  expect(S).toEqual(once)
  delete S.form
  repairSave()
  expect(S).toEqual(once)
})

test('the roster gives back the biographies that a save leaves out, and nothing that play has changed', () => {
  for (const lost of ['bio', 'faction', 'persona']) Reflect.deleteProperty(inSave('sun'), lost)
  const unknown = stored.officials[stored.officials.length - 1]!
  Reflect.deleteProperty(unknown, 'faction')
  Object.assign(inSave('yuan'), { faction: '阉余', persona: 'scholar', pos: '革职闲住' })
  load()
  const { bio, faction, persona } = row('sun')
  expect(official('sun')).toMatchObject({ bio, faction, persona })
  expect(official(unknown.id)!.faction).toBe('中立')
  expect(official('yuan')).toMatchObject({ faction: '阉余', persona: 'scholar', pos: '革职闲住' })
})

test('so it does in a finished reign, which may go on under an heir', () => {
  Reflect.deleteProperty(inSave('sun'), 'bio')
  expect(resume({ ...stored, dead: true, deadWhy: '寿终', deadEid: 'shoucheng' }, 'own')).toBe(true)
  expect([S.dead, official('sun')!.bio]).toEqual([true, row('sun').bio])
})

test('whoever an old save lacks comes back alive; the dead, the ennobled and the southerners do not', () => {
  inSave('yuan').dead = true
  stored.officials = stored.officials.filter((o) => !['tangr', 'qinly'].includes(o.id))
  stored.officials.push({ ...row('sunKW') }, { ...row('sun'), id: 'nobody', name: '' })
  stored.nobles = [{ id: 'wf_qinly', house: '忠贞侯', name: '秦良玉', loy: 90, mil: 90, adm: 80 }]
  stored.liubu.兵 = 'sunKW'
  loadOld()
  expect(official('tangr')!.ability).toBe(row('tangr').ability)
  expect([official('yuan')!.dead, official('qinly'), official('sunKW'), official('nobody'), S.liubu.兵]).toEqual([
    true,
    undefined,
    undefined,
    undefined,
    undefined,
  ])
})

test('a southern reign loses the people of the other campaign, unless they are in the field', () => {
  Object.assign(stored, { nmMode: 1, nmRegime: 'longwu' })
  inSave('yuan').campaign = 1
  stored.officials = stored.officials.filter((o) => ['yuan', 'sun', 'bi'].includes(o.id) || o.id === 'hdz')
  stored.officials.push({ ...row('sun'), id: 'hdz', name: '黄道周' })
  loadOld()
  expect(S.officials.map((o) => o.id)).toEqual(['yuan', 'hdz'])
  expect(S.liubu).toEqual({})
})

test('the capital army is split into its camps once, and may be merged in play', () => {
  const [jingying] = stored.forces.ming.filter((unit) => unit.id === 'jingying')
  stored.forces.ming = [{ ...jingying!, name: '京营', men: 9, supply: 33 }]
  loadOld()
  const camps = S.forces.ming.map(({ name, men, supply }) => [name, men, supply])
  expect(camps).toEqual([
    ['五军营', 5, 33],
    ['三千营', 1.5, 33],
    ['神机营', 2.5, 33],
  ])
  stored = S
  stored.forces.ming = [{ ...jingying!, men: 9 }]
  load()
  expect(S.forces.ming).toMatchObject([{ name: '五军营', men: 9 }])
})

test('an old save without an identity gets one, always the same', () => {
  const ids = [0, 1].map(() => {
    Reflect.deleteProperty(stored, 'runId')
    loadOld()
    return S.runId
  })
  expect(ids[0]).toMatch(/^leg-[0-9a-z]+-16271$/)
  expect(ids[1]).toBe(ids[0])
})

test('a viceroy of an old save keeps at court what his titles say, as far as it is his', () => {
  const viceroy = stored.liubu.户!
  Object.assign(inSave(viceroy), { pos: '两江总督', jiaxian: '户部尚书、首辅 兵部尚书' })
  Object.assign(stored, { govGen: { liangjiang: viceroy }, neigeId: viceroy })
  loadOld()
  ops.syncLiubu()
  expect([S.liubu.户, official(viceroy)!.heldAfar]).toEqual([viceroy, ['户部尚书', '首辅']])
})

test('old shapes of persons, seats, lands and queues', () => {
  const man = (id: string, fields: Partial<OfficialRecord>): void => void Object.assign(inSave(id), fields)
  man('sun', { pin: 3.5, ability: 80 })
  man('yuan', { pin: 7, pos: '左都御史' })
  man('bi', { pos: '户部尚书（解尚）', post: '山东', postRole: '巡抚' })
  man('cao', { pos: '提督东厂太监', post: '台湾', postRole: '巡抚' })
  man('fan', { baseAb: 90, ability: 70, _houju: 1, ...{ _houjuSeized: 1 } })
  const judge = stored.officials.find(({ post, postRole }) => post === '江西' && postRole === '按察使')!
  Object.assign(judge, { pos: '江西·按察使', post: null, postRole: null })
  Object.assign(stored.dominions, {
    台湾府: { status: 'province', morale: 61, unrest: 7, governor: { id: 'cao' }, buildings: { granary: 2 }, bld: { granary: 1, wall: 3 } },
  })
  Object.assign(stored, { marchQueue: [{ men: 1 }], recruitQueue: [{ men: 2, prov: '山东' }], shaanxi: 11 })
  delete stored.provinces.浙江!.jianbing
  loadOld()
  expect([official('sun')!.pin, official('yuan')!.pin, official('yuan')!.pos]).toEqual([2, 7, '在朝候任'])
  expect(official('bi')).toMatchObject({ pos: '候任京师', post: null, _formerPos: '户部尚书（解尚）' })
  expect([official('cao')!.post, official('fan')!.ability, S.flags._seatOnce?.dongchang]).toEqual([null, 90, 1])
  expect(official('fan'), 'what was taken once is not taken again').not.toHaveProperty('_houju')
  expect(official(judge.id)).toMatchObject({ post: '江西', postRole: '按察使' })
  expect(S.dominions).toMatchObject({ 台湾: { status: 'province', morale: 61, unrest: 7, governor: null, bld: { granary: 2, wall: 3 } } })
  expect(Object.keys(S.dominions)).toEqual(['台湾'])
  expect(S.provinces.台湾).toMatchObject({ morale: 61, unrest: 7, fort: 3 })
  expect([S.shaanxi, S.provinces.浙江!.jianbing]).toEqual([5, 55])
  expect(S.marchQueue).toEqual([{ men: 1, orderedKey: 16271, arriveIn: 1 }])
  expect(S.recruitQueue).toEqual([{ men: 2, prov: '山东', orderedKey: 16271, kind: 'bu' }])
})

test('a land that had two names keeps its officers, and an army on the road needs no id', () => {
  Object.assign(inSave('sun'), { post: '建州', postRole: '巡抚', pos: '建州·巡抚' })
  Object.assign(inSave('xu'), { xianDom: '台湾府', pos: '台湾府·知县' })
  Object.assign(stored.dominions, {
    建州: { status: 'annexed', governor: { id: 'sun' } },
    台湾府: { status: 'annexed', magistrate: { oid: 'xu' } },
  })
  Object.assign(stored, { marchQueue: [{ men: 1, to: '山东', unit: { name: '边军', men: 1 } }] })
  loadOld()
  expect(S.dominions).toMatchObject({ 后金: { governor: { id: 'sun' } }, 台湾: { magistrate: { oid: 'xu' } } })
  expect([official('sun'), official('xu')]).toMatchObject([{ post: '后金', pos: '后金·巡抚' }, { xianDom: '台湾' }])
  expect(S.forces.ming.find(({ id }) => id === S.marchQueue[0]!.unit)).toMatchObject({ name: '边军', men: 1, kind: 'bu' })
})

test('nobody governs or guards what is lost, and no province has rebels whom it cannot reach', () => {
  const prefect = stored.officials.find(({ postRole, post }) => postRole === '知府' && post === '南直隶')!
  prefect.postFu = '苏州府'
  Object.assign(stored, { form: 9, nanming: true, fuRaided: { 苏州府: 'lost' }, fuOwn: { 苏州府: 'lost' } })
  stored.dominions = { 朝鲜: { status: 'province', morale: 60, unrest: 10, remnant: 2 } }
  const guard = { ...stored.forces.ming[0]!, prov: '四川', men: 0.2 }
  for (const city of ['西安府', '成都府']) stored.forces.ming.push({ ...guard, id: `fugar_${city}`, name: `${city}守备` })
  load()
  expect([official(prefect.id)!.pos, S.dominions.朝鲜!.remnant]).toEqual(['逃归候勘', undefined])
  expect(S.forces.ming.slice(-2).map(({ id, prov }) => [id, prov])).toEqual([
    ['fled_西安府', '四川'], // it can march from there
    ['fugar_成都府', '四川'],
  ])
})

test('names that were once written otherwise are mended wherever they were told; what only looks like them stays', () => {
  Object.assign(inSave('xu'), { name: 'dav', cv: ['dav入阁', '戴惟加衔'] })
  stored.provinces.陕西!.general = { name: 'dav', ability: 80 }
  stored.log.push('兵部·dav请购西炮', '录入【dira】')
  Object.assign(stored.flags, { _ccHeard: { mc_戴惟_1: 6512 } })
  Object.assign(stored, { form: 8, runId: 'dav-1', policyTrack: [{ q: 16271, from: '礼部·戴惟', title: 'davit', t: '准', k: '' }] })
  load()
  const { name, cv } = official('xu')!
  expect([name, cv, S.provinces.陕西!.general!.name]).toEqual(['徐光启', ['徐光启入阁', '徐光启加衔'], '徐光启'])
  expect(S.log.slice(-2)).toEqual(['兵部·徐光启请购西炮', '录入【帝赉】'])
  expect(S.flags._ccHeard, 'a debate that he was heard in still rests').toEqual({ mc_徐光启_1: 6512 })
  expect([S.runId, S.policyTrack[0]]).toEqual(['dav-1', { q: 16271, from: '礼部·徐光启', title: 'davit', t: '准', k: '' }])
})

test('volunteers who were only numbered get names of their own', () => {
  for (const [id, name] of Object.entries({ sun: '义士12', yuan: '义士12', bi: '义士' })) inSave(id).name = name
  loadOld()
  const named = ['sun', 'yuan'].map((id) => official(id)!)
  expect(new Set(named.map(({ name }) => name)).size).toBe(2)
  for (const { name, bio } of named) expect(bio).toMatch(new RegExp(`^${name}，字.*访贤所举也。$`))
  expect([official('bi')!.name, S.log[S.log.length - 1]]).toEqual(['义士', '访贤诸义士皆正名姓——「义士」之号不复见于朝册'])
})

test('old consorts: the raised keep their name, the banished stay away, the forgotten return', () => {
  const [, tian] = stored.haremLadies
  Object.assign(tian!, { name: '田皇贵妃', title: '皇贵妃', bio: '' })
  stored.haremLadies = [tian!]
  stored.flags._haremGone = { hz_yuan: 1 }
  loadOld()
  expect(S.haremLadies.map((lady) => lady.name)).toEqual(['田皇贵妃', '周皇后', '王皇后（信邸时）', '沈常在', '李选侍'])
  expect(S.haremLadies[0]!.bio).not.toBe('')
})

test('old harems: the widows of a late emperor left it, and children know their mothers', () => {
  Object.assign(stored.flags, {
    _haremReset: 1,
    taiFei: [
      { name: '田贵妃', title: '太妃' },
      { name: '王贵人', title: '太妃' },
    ],
  })
  stored.haremLadies.push({ id: 'hz_r1', name: '王贵人', title: '贵人', favor: 50 })
  Object.assign(stored, { clanPrinces: [{ id: 'p1', name: '朱慈焕', mother: '王常在', year: 1630 }] })
  loadOld()
  expect(S.haremLadies.map(({ name }) => name)).toEqual(['周皇后', '袁贵妃', '王皇后（信邸时）', '沈常在', '李选侍', '王贵人'])
  expect(S.clanPrinces).toEqual([expect.objectContaining({ motherId: 'hz_r1', motherTitle: '贵人', born: 1630 })])
})

test('a save of years ago gets every field it lacks', () => {
  const { officials, year, quarter } = stored
  installState(JSON.parse(JSON.stringify({ officials, year, quarter })))
  repairSave()
  expect(S).toMatchObject({ taxRate: 2, authority: 65, armsQ: 55, guoben: 80, intel: 15, neichu: 40, seaOpen: 1, stats: { war: 0, graft: 0 } })
  expect([Object.keys(S.provinces).length, S.forces.ming.length, S.haremLadies.length]).toEqual([18, 6 + 14, 6]) // with the standing garrisons
  expect(S.wei).toBeUndefined()
})

test('who was jailed by anybody but the secret police is no longer marked as taken by it', () => {
  const marked = [2, 3, 4, undefined].map((form) => {
    Object.assign(inSave('sun'), { jailed: true, jailQ: 16304 })
    stored.form = form
    load()
    return official('sun')!.jailQ
  })
  expect(marked).toEqual([undefined, undefined, 16304, 16304])
})

test('reforms that an old save counted in levels are in force from the first day', () => {
  const [branch] = Object.keys(ops.TECH_TREE!)
  stored.tech = { points: 0, tree: { [branch!]: 2 } }
  loadOld()
  expect(S.tech.picks).toEqual({ [branch!]: { 0: [0, 1], 1: [0, 1] } })
})

describe('a damaged save plays on', () => {
  const settle = (): string | undefined => {
    S.courtDone = true
    ops.endSeason()
    return S.dead ? S.deadEid : undefined
  }
  const load = (changes: object): void => {
    installState(soundState(JSON.parse(JSON.stringify({ ...stored, ...changes })))!)
    repairSave()
  }
  const unit = (men: unknown) => ({ ...stored.forces, ming: [{ ...stored.forces.ming[0]!, men }, ...stored.forces.ming.slice(1)] })
  test.each([
    ['nobody knows how tired he is', { age: 46, energy: null }, () => S.energy, 100],
    ['a remainder of fifty points', { rest: { people: -50, army: 0.4 } }, () => S.rest, { army: 0.4 }],
    ['an army of five million', () => ({ forces: unit(500) }), () => S.forces.ming[0]!.men, 0],
    ['a greed without bounds', () => ({ officials: [{ ...stored.officials[0]!, graft: 1e300 }] }), () => S.officials[0]!.graft, 25],
    ['recruits from nowhere', { recruitQueue: [{ men: 1 }, { men: 1, prov: '陕西' }] }, () => S.recruitQueue.map(({ prov }) => prov), ['陕西']],
    ['an emperor whose name is a list', { emperorName: [1] }, () => S.emperorName, undefined],
    ['a chill that is a word', { flags: { chill_wenguan: '冷' } }, () => S.flags.chill_wenguan, undefined],
    ['a prefect without a name', { fuOff: { 乌有府: {} } }, () => S.fuOff!.乌有府, { vacant: 1 }],
  ] as const)('%s', (_, changes, found, expected) => {
    load(typeof changes === 'function' ? changes() : changes)
    expect(found()).toEqual(expected)
    const before = S.quarter
    expect([settle(), S.quarter]).toEqual([undefined, before + 1])
  })
  test('a southern court whose seat is forgotten sits where it still rules', () => {
    installState(newNanmingState('longwu', false))
    S.provinces.福建!.occupied = true
    stored = S
    load({ flags: { ...S.flags, nm_seat: '蓬莱' } })
    expect([ops.seatProvince(), ops.nmOwnerOf(ops.seatProvince())]).toEqual(['江西', 'own'])
  })
})
