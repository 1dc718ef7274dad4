import { beforeEach, expect, test } from 'vitest'
import '../www/game'
import '../www/officials/offices'
import { ops } from '../www/core/ops'
import { seedWith } from '../www/core/random'
import { newState } from '../www/core/reign/new-state'
import { newReport } from '../www/core/report'
import { installState, S } from '../www/core/state'
import { boardCandidates } from '../www/officials/appointing/board-candidates'
import { leaveBoard } from '../www/officials/offices/board-seats'
import { _liubuBest, _liubuOfficer } from '../www/officials/offices/ministries'
import { syncLiubu } from '../www/officials/offices/sync'
import { die } from '../www/officials/register/death'
import { _dutyExclusive, _dutyTag, staysPut } from '../www/officials/register/duty'
import { effPos, postOf, readSeats, seatsOf } from '../www/officials/register/holding'
import { AT_COURT, vacateOffice } from '../www/officials/register/leaving'
import { jiguanBlockTip, jiguanOf } from '../www/officials/register/native-place'
import type { OfficialRecord } from '../www/officials/register/official'
import { _posIdle } from '../www/officials/register/out-of-office'
import { seat } from '../www/officials/register/posting'
import { prefectFrom } from '../www/officials/register/prefects'
import { jail, release } from '../www/officials/register/prison'
import { holdersOf, vacancies } from '../www/officials/register/provinces'
import { pinCapFull, pinGateTip, pinOf, storeRank } from '../www/officials/register/ranks'
import { _quanSkipWhy } from '../www/officials/register/readiness'
import { ROLES, seatsFor } from '../www/officials/register/roles'
import { _specOf } from '../www/officials/register/specialty'
import { keepOfficials } from '../www/officials/register/upkeep'
import { someone } from './someone'

// One man, one post: who sits where, what he is worth, how he gets in and how he leaves.

const man = (changes: Partial<OfficialRecord> = {}): OfficialRecord => someone({ pin: 6, ...changes })
const rule = (officials: OfficialRecord[], changes: Partial<typeof S> = {}) => installState({ year: 1630, officials, ...changes })
beforeEach(() => seedWith(5))

test('whatever he holds, he leaves it all at once, and nobody else anything', () => {
  const [him, other] = [man(), man()]
  const { id, name } = him
  rule([him, other], {
    liubu: { 吏: other.id, 兵: id, 户: id },
    liubuShi: { 工: id },
    neigeYuan: [other.id, id],
    neigeId: 'chief',
    garrisons: { jizhou: { zb: id, fb: other.id } },
    zhenshou: { 山东: { id } },
    armyMonitors: { guanning: { id } },
    ducha: { dy: id },
    jingPosts: { xieli: id },
    viceroys: { jiliao: id },
    govGen: { minzhe: id },
    neiting: { jinyi: id },
    dominions: { 朝鲜: { status: 'annexed', morale: 50, unrest: 50, governor: { id }, magistrate: { oid: id }, general: { name, ability: 1 } } },
    fuData: { 苏州府: { pop: 1, grain: 1, gentry: 50, staff: '', shoubei: { oid: id, name, ability: 1 } } },
    caoyun: { gov: id },
    qinjunPosts: { jinwu: id },
    princes: [{ id: 'p1', name: '朱慈烺', tutorId: id }],
    fuPosts: { zhong: id, zuo_tz: `of_${id}` },
    fuOff: { 苏州府: prefectFrom(him), 松江府: prefectFrom(other) },
    coaches: [id, other.id].map((each) => ({ id: each, name, kind: 'huo' })),
    shiboId: id,
    expedition: { tid: 'liao', liang: { id } } as typeof S.expedition,
    flags: { daliQing: id, daliShao: [other.id, id], jingNoble: 'house' },
  })
  S.provinces.陕西!.general = { name: other.name, ability: 50 }
  const marks = { jingShuai: true, genProv: '陕西', genDom: '朝鲜', xianDom: '朝鲜', ledArmy: 'guanning', shoubeiFu: '苏州府' }
  Object.assign(him, marks, { post: '陕西', postRole: '知府', _caoyun: 1, nanjing: 1 })

  expect(vacateOffice(id).join('、')).toBe(
    '兵部尚书、户部尚书、工部侍郎、阁臣、提督京营、边镇总兵、山东镇守太监、随营监军、左都御史、协理京营戎政、九边督师、总督、内廷职、总兵、镇守、' +
      '朝鲜主官、朝鲜县令、统军·关宁军、分守·苏州府、陕西·知府、漕运总督、大理寺卿、大理寺少卿、金吾前卫指挥使、朱慈烺之傅、左军都督府署理、随军督粮官、市舶提举、西洋教习、南京闲曹',
  )
  expect(seatsOf(him)).toEqual([])
  expect(JSON.stringify({ ...S, officials: [] }).split(`"${id}"`).length).toBe(2) // a noble house under the same id keeps its commission
  expect(vacateOffice(id)).toEqual([])
  expect(seatsOf(other).map(({ kind }) => kind.name)).toEqual(['liubu', 'neigeYuan', 'garrisons', 'fuOff', 'daliShao', 'coaches'])
  expect([S.provinces.陕西!.general!.name, S.dominions.朝鲜!.general, S.fuOff!.苏州府]).toEqual([other.name, null, { vacant: 1 }])
})

test('the chief’s seat goes to the most experienced assistant who is free', () => {
  const [chief, jailed, young, old] = [man(), man({ exp: 90, jailed: true }), man({ exp: 10 }), man({ exp: 60 })]
  rule([chief, jailed, young, old], { neigeId: chief.id, neigeYuan: [jailed.id, young.id, old.id] })
  expect(vacateOffice(chief.id)).toEqual(['内阁首辅'])
  expect([S.neigeId, S.neigeYuan, old.loyalty]).toEqual([old.id, [jailed.id, young.id], 54])
  expect([postOf(old), postOf(young)]).toEqual(['内阁首辅·大学士', '内阁大学士'])
})

test('a viceroy keeps his seats at court; an honour of the same name seats nobody', () => {
  const [minister, general] = [man({ pos: '兵部尚书', jiaxian: '太子太保' }), man({ pos: '蓟镇总兵', jiaxian: '兵部尚书' })]
  rule([general, minister], { liubu: { 兵: minister.id }, neigeId: minister.id, neigeYuan: [general.id], ducha: { dy: minister.id } })
  expect(vacateOffice(minister.id, AT_COURT)).toEqual(['左都御史'])
  Object.assign(minister, { pos: '三边总督' })
  S.viceroys.sanbian = minister.id
  syncLiubu()
  expect([S.liubu.兵, S.neigeId, minister.jiaxian]).toEqual([minister.id, minister.id, '兵部尚书·首辅·太子太保'])

  leaveBoard('兵', 'shang', 4)
  syncLiubu()
  expect([S.liubu, _liubuOfficer('兵'), minister.pos, minister.jiaxian, S.viceroys.sanbian]).toEqual([
    {},
    null,
    '三边总督',
    '首辅·太子太保',
    minister.id,
  ])
  vacateOffice(minister.id)
  expect([minister.jiaxian, minister.heldAfar]).toEqual(['太子太保', undefined])
})

test.each([
  [{ post: '陕西', postRole: '知府', postFu: '西安府' }, {}, '西安府知府', '陕西·知府', '「专任」'],
  [{ post: '随军督粮官' }, {}, '随军督粮官', '候任京师', '「专任」'],
  [{ pos: '礼部尚书' }, { neigeId: 'x' }, '内阁首辅·大学士', '内阁首辅·大学士（领礼部尚书）', '「专任」'],
  [{}, { liubu: { 兵: 'x' }, garrisons: { jizhou: { zb: 'x' } } }, '兵部尚书 · 蓟镇·镇守总兵', '兵部尚书·加衔蓟镇·镇守总兵', '「专任」'],
  [{ faction: '军门', pin: 3, post: '福建', postRole: '总兵', genProv: '福建' }, {}, '福建总兵', '都督佥事·充镇守福建总兵官', '「专任」'],
  [{ post: '陕西', postRole: '布政使', _quanshe: '布政使' }, {}, '陕西布政使', '陕西·布政使（权摄）', '「专任」'],
  [{ pos: '翰林院编修' }, {}, '', '翰林院编修', '「可兼」'],
  [{ pos: '南京礼部尚书', nanjing: 1 }, {}, '南京闲曹', '南京礼部尚书', '「专任」'],
  [{ pos: '提督东厂' }, { neiting: { dongchang: 'x' } }, '提督东厂', '提督东厂', '「专任」'],
  [{}, { qinjunPosts: { jinwu: 'x' } }, '', '候任京师', ''],
  [{ pos: '兵部尚书', dead: true }, { liubu: { 兵: 'x' } }, '', '兵部尚书', ''],
] as const)('%j %j: %s', (changes, registers, posts, title, tag) => {
  const official = man({ id: 'x', ...(changes as Partial<OfficialRecord>) })
  rule([official], registers as Partial<typeof S>)
  expect([postOf(official), effPos(official), _dutyTag(official)]).toEqual([posts, title, tag])
})

test('no fill takes a man from a seat, a palace guard or the history office', () => {
  const [guard, censor, editor, waiting] = [man(), man(), man({ pos: '翰林院编修' }), man()]
  rule([guard, censor, editor, waiting], { qinjunPosts: { jinwu: guard.id }, ducha: { dy: censor.id } })
  expect([guard, censor, editor, waiting].map((o) => [_dutyExclusive(o), staysPut(o)])).toEqual([
    [false, true],
    [true, true],
    [false, true],
    [false, false],
  ])
})

test.each([
  ['a title in retirement counts while he rests', { pos: '原辽东督师（在籍）', pin: 5 }, 2, 5],
  ['a post lifts him for good', { pos: '陕西·知府', postRole: '知府', pin: 6 }, 4, 4],
  ['never down', { pos: '陕西·知县', postRole: '知县', pin: 3 }, 3, 3],
  ['waiting changes nothing', { pos: '候任京师', pin: 5 }, 5, 5],
  ['a former title does not serve', { pos: '原兵部尚书候任', pin: 5 }, 5, 5],
  ['a post waits for him', { pos: '福建巡抚（候任）', pin: 5 }, 3, 3],
  ['the treason list overrides all', { pos: '原工部尚书（逆案）', pin: 2 }, 9, 2],
  ['an acting term does not lift him', { pos: '陕西·布政使', postRole: '布政使', _quanshe: '布政使', pin: 4 }, 4, 4],
  ['a penalty lowers him, not below the ninth', { pos: '兵部尚书', pin: 2, _pinPenalty: 4 }, 6, 2],
  ['an inner title moves no outer rank', { pos: '司礼监秉笔太监', pin: 7 }, 7, 7],
  ['without a rank, by ability', { pos: '县丞', pin: undefined, ability: 79 }, 7, 7],
  ['nothing is known of him', { pos: undefined, faction: undefined, pin: undefined, ability: undefined }, 9, 9],
] as const)('rank: %s', (_, changes, rank, stored) => {
  const official = man(changes as Partial<OfficialRecord>)
  rule([official])
  expect([pinOf(official), official.pin]).toEqual([rank, stored])
})

test.each([
  ['a former minister is one when he is called back', '原内阁首辅（在籍）', 2],
  ['on the treason list too, once he is pardoned', '原工部尚书（逆案）', 2],
])('a reign begins: %s', (_, pos, rank) => {
  const official = man({ pos, pin: undefined, ability: 62 })
  rule([official])
  storeRank(official)
  official.pos = '候任京师'
  expect(pinOf(official)).toBe(rank)
})

test('a duke stands outside the ranks, is sent nowhere as a clerk, and is a duke again when his errand ends', () => {
  const duke = man({ id: 'zhangWeixian', pos: '英国公', faction: '勋贵', pin: undefined, ability: 90 })
  rule([duke])
  for (const role of Object.keys(ROLES)) expect(_quanSkipWhy(duke, role)).toContain('世爵')
  expect([pinOf(duke), duke.pin, boardCandidates('兵', 'shi')]).toEqual([10, undefined, []])
  duke.pos = '候任京师'
  keepOfficials()
  expect(duke.pos).toBe('英国公')
})

test('the frontier and the palace guard lend a rank', () => {
  const [general, monitor, guard] = [man(), man(), man()]
  rule([general, monitor, guard], { garrisons: { jizhou: { zb: general.id, nc: monitor.id } }, qinjunPosts: { jinwu: guard.id } })
  expect([general, monitor, guard].map(pinOf)).toEqual([3, 6, 3])
  vacateOffice(general.id)
  expect(pinOf(general)).toBe(6)
})

test('the highest ranks are full when their active holders are counted', () => {
  const first = Array.from({ length: 3 }, () => man({ pin: 1 }))
  rule([...first, man({ pin: 1, pos: '致仕归田' })])
  expect(pinCapFull(1)).toBe(true)
  first[0]!.jailed = true
  expect([pinCapFull(1), pinCapFull(4)]).toEqual([false, false])
})

test.each([
  [{ pin: 6 }, '知府', /资序未合——知府须五品以上，其人现六品/],
  [{ pin: 4 }, '知县', /大员不辞知县/],
  [{ pin: 7 }, '知县', /^$/],
  [{ pin: 9 }, '参将', /^$/],
  [{ pin: 3 }, 'shang', /尚书须二品以上/],
] as const)('rank %j for %s', (changes, role, answer) => {
  expect(pinGateTip(man(changes), role)).toMatch(answer)
})

test.each([
  [{ jailed: true }, undefined, '其人不可铨'],
  [{ _illRest: 1629, keepJing: true }, undefined, '奉旨养病——期年方愈，不可铨'],
  [{ keepJing: true, _ill: 1 }, undefined, '已圈定留京'],
  [{ born: 1621 }, undefined, '年齿尚幼，未可任事'],
  [{ id: 'pupil' }, undefined, '国子监课士未满——期满后方可铨注'],
  [{ pos: '逋逃入海' }, undefined, '废员不可铨'],
  [{ pos: '致仕在京听用' }, undefined, '致仕不可铨'],
  [{ pos: '致仕旧臣·起复' }, '知府', ''],
  [{ faction: '军门' }, '知府', '行伍不预文铨'],
  [{}, '守备', '文武分途——武职非行伍不授'],
  [{ trait: '出将入相之才' }, '守备', ''],
  [{ id: 'tangr' }, '知府', '西士不授外任——历局、军器自有其用'],
  [{ id: 'tangr' }, undefined, ''],
] as const)('may he be posted? %j as %s: %s', (changes, role, answer) => {
  rule([], { guozijian: [{ id: 'pupil', until: 1631, gain: 3, kind: '监' }] })
  expect(_quanSkipWhy(man(changes as Partial<OfficialRecord>), role)).toBe(answer)
})

test('nobody heads his native province', () => {
  const [southerner, capital, nowhere] = [
    man({ bio: '字亨九，福建南安人，万历进士。' }),
    man({ bio: '保定高阳人，生于嘉靖四十二年。' }),
    man({ bio: '少贫，识其人，皆称之。' }),
  ]
  expect([southerner, capital, nowhere].map(jiguanOf)).toEqual(['福建', '京师(北直隶)', ''])
  expect(jiguanBlockTip(capital, '京师(北直隶)', '总兵')).toContain('乃京师人——祖制：省臣不回本籍（总兵掌一省兵')
  expect(jiguanBlockTip(southerner, '浙江', '巡抚')).toBe('')
})

test('a specialty is fixed when first asked for', () => {
  const [scholar, general, eunuch] = [man({ name: 'abc' }), man({ faction: '军门' }), man({ faction: '宦官' })]
  expect([scholar, general, eunuch].map(_specOf)).toEqual(['zhechong', 'zhijun', undefined])
  Object.assign(general, { faction: '中立' })
  expect(_specOf(general)).toBe('zhijun')
})

// ---- into a post

test('a posting empties what he held, relieves the old general and calms the province, which it never stirs up', () => {
  const [old, him] = [man({ post: '陕西', postRole: '总兵', genProv: '陕西' }), man({ post: '山西', postRole: '参将', _shuli: 1 })]
  rule([old, him], { qinjunPosts: { jinwu: him.id } })
  S.provinces.陕西!.unrest = 7
  S.provinces.陕西!.general = { name: old.name, ability: 1 }
  seat(him, '陕西', '总兵')
  expect(him).toMatchObject({ pos: '陕西·总兵', post: '陕西', postRole: '总兵', genProv: '陕西', _sinceQ: 1630 * 4 + 1 })
  expect([old.pos, old.post, old.genProv, him._shuli]).toEqual(['候任京师', null, undefined, undefined])
  expect([S.provinces.陕西!.general!.name, S.provinces.陕西!.unrest, S.qinjunPosts]).toEqual([him.name, 5, {}])
  expect(him.cv).toEqual(['崇祯4年春，赴陕西任总兵'])
  S.provinces.山西!.unrest = 2
  seat(him, '山西', '都指挥使', '调任')
  expect([S.provinces.山西!.unrest, S.provinces.陕西!.general, him.genProv]).toEqual([2, null, undefined])
})

test('every prefect gets a prefecture of his own while there are any', () => {
  const prefects = Array.from({ length: 8 }, () => man())
  rule(prefects)
  for (const prefect of prefects) seat(prefect, '山东', '知府')
  const places = prefects.map(({ postFu }) => postFu)
  expect(new Set(places.slice(0, 6)).size).toBe(6) // all that 山东 has
  expect(places.slice(6)).toEqual([undefined, undefined])
  expect([vacancies('山东', '知府'), vacancies('琼州', '知府'), vacancies('琼州', '布政使')]).toEqual([0, 1, 0])
  seat(prefects[0]!, '陕西', '知府', undefined, { fu: '西安府' })
  expect([prefects[0]!.postFu, postOf(prefects[0])]).toEqual(['西安府', '西安府知府'])
})

test('an officer of 琼州 is not promoted to a command that it does not have', () => {
  const officer = man({ post: '琼州', postRole: '参将', pos: '琼州·参将', faction: '军门', ability: 90 })
  rule([officer], { quarter: 4 })
  ops._wuPromoteTick(newReport())
  expect(officer.postRole).toBe('参将')
})

test('an acting term ends with its post, or after four settlements; opening screens counts nothing', () => {
  const [stays, moves] = [man({ pin: 4 }), man({ pin: 4 })]
  rule([stays, moves])
  for (const official of [stays, moves]) seat(official, official === stays ? '陕西' : '山西', '布政使', undefined, { acting: true })
  for (let i = 0; i < 9; i++) syncLiubu()
  expect([pinOf(stays), stays._quansheN]).toEqual([4, 0])
  seat(moves, '山东', '知府')
  expect(effPos(moves)).toBe('山东·知府')
  const report = newReport()
  for (let i = 0; i < 4; i++) syncLiubu(report)
  expect([stays.pin, stays._quanshe, stays.loyalty, moves.pin]).toEqual([3, undefined, 56, 4])
  expect(report.lines.map(({ text }) => text)).toEqual([`<b>${stays.name}</b> 权摄布政使考满——驭下有方，考绩无异，诏正授 三品。`])
})

// ---- into prison and out

test.each([
  ['his province waits', { pos: '陕西·巡抚', post: '陕西', postRole: '巡抚' }, {}, '陕西·巡抚'],
  ['his ministry waits', { pos: '兵部尚书' }, {}, '兵部尚书'],
  ['his ministry has another', { pos: '兵部尚书' }, { liubu: { 兵: 'other' } }, '候任京师'],
  ['the second of two equal seats is free', { pos: '司礼监秉笔太监' }, { neiting: { bb1: 'other' } }, '司礼监秉笔太监'],
  ['his town was given up', { pos: '大同镇·镇守总兵' }, { flags: { cut_datong: 1 } }, '候任京师'],
  ['an errand is over', { pos: '九边监军太监' }, {}, '候任京师'],
  ['nobody waits for his lessons', { pos: '佛郎机炮师·教习' }, {}, '候任京师'],
  ['the canal has no governor by his title alone', { pos: '漕运总督（驻淮安）' }, {}, '候任京师'],
  ['he had no seat', { pos: '原辽东督师（在籍）' }, {}, '原辽东督师（在籍）'],
] as const)('released: %s', (_, changes, meanwhile, pos) => {
  const him = man({ id: 'x', loyalty: 100, ...changes })
  rule([him, man({ id: 'other' })], { liubu: { 兵: 'x' }, neiting: { bb1: 'x' } })
  jail(him, '贪墨')
  expect([him.loyalty, him._loyBeforeJail, him.crime, him.post ?? null, seatsOf(him)]).toEqual([25, 100, '贪墨', null, []])
  expect(jail(him, '通敌')).toEqual([])
  expect(him.oldPos).toBe(changes.pos)
  Object.assign(S, meanwhile)
  release(him)
  syncLiubu()
  expect([him.pos, _posIdle(him.pos)]).toEqual([pos, false])
  for (const kept of ['jailed', 'oldPos', '_oldPost', '_oldPostRole', '_loyBeforeJail']) expect(him).not.toHaveProperty(kept)
  if (pos.includes('尚书')) expect(S.liubu.兵).toBe('x')
  if (pos.includes('秉笔')) expect(S.neiting).toEqual({ bb1: 'other', bb2: 'x' })
})

test.each([
  ['巡抚', 'annexed', 'annexed', '巡抚'],
  ['市舶提举', 'port', 'port', '市舶提举'],
  ['册使监护', 'vassal', 'annexed', '巡抚'],
] as const)('a new land has its governor back: %s', (postRole, status, since, now) => {
  const him = man({ pos: `朝鲜·${postRole}`, post: '朝鲜', postRole })
  rule([him], { dominions: { 朝鲜: { status, morale: 50, unrest: 50, governor: { id: him.id } } } })
  jail(him, '贪墨')
  expect(S.dominions.朝鲜!.governor).toBeNull()
  S.dominions.朝鲜!.status = since
  release(him)
  expect([him.post, him.postRole, S.dominions.朝鲜!.governor]).toEqual(['朝鲜', now, { id: him.id }])
})

test('a successor in his province keeps it', () => {
  const [him, next] = [man({ pos: '陕西·按察使', post: '陕西', postRole: '按察使' }), man()]
  rule([him, next])
  jail(him, '贪墨')
  seat(next, '陕西', '按察使')
  release(him)
  expect([him.pos, him.post, next.post]).toEqual(['候任京师', null, '陕西'])
})

test('a first minister who dies leaves every seat, and the next one leads the cabinet', () => {
  const [chief, next] = [man({ pos: '礼部尚书' }), man({ pos: '内阁大学士' })]
  rule([chief, next], { neigeId: chief.id, neigeYuan: [next.id], liubu: { 礼: chief.id } })
  die(chief, '病故')
  expect([S.neigeId, S.neigeYuan, S.liubu, seatsOf(chief), chief.pos, chief.deathCause]).toEqual([next.id, [], {}, [], '礼部尚书', '病故'])
  expect(die(chief, '殉国')).toEqual([]) // nobody dies twice
  expect(chief.deathCause).toBe('病故')
})

// ---- the ministries

test('positions and seats agree, whoever forgot to tell the register', () => {
  const [dead, jailed, second, vice, clerk] = [
    man({ pos: '户部尚书', dead: true, deathCause: '病故' }),
    man({ pos: '陕西·知府', post: '陕西', postRole: '知府', postFu: '西安府', jailed: true }),
    man({ pos: '户部尚书' }),
    man({ pos: '户部左侍郎' }),
    man({ pos: '礼部侍郎（候任）' }),
  ]
  rule([dead, jailed, second, vice, clerk], {
    liubu: { 户: dead.id, 礼: 'nobody' },
    liubuShi: { 礼: clerk.id },
    fuOff: { 西安府: prefectFrom(jailed) },
  })
  const report = newReport()
  syncLiubu(report)
  expect([S.liubu, S.liubuShi]).toEqual([{ 户: second.id }, { 户: vice.id }])
  expect(report.lines.map(({ text }) => text)).toEqual([`户部尚书${dead.name}病故，部务暂阙。`])
  expect([jailed.post, jailed._oldPost, jailed._oldPostRole, S.fuOff!.西安府]).toEqual([null, '陕西', '知府', { vacant: 1 }])
  expect(_liubuBest('礼')).toBeNull()
})

test('academicians grow by a volume every second quarter, twice a year', () => {
  const scholar = man({ pos: '翰林院编修', ability: 70 })
  rule([scholar])
  for (let i = 0; i < 8; i++) syncLiubu(newReport())
  syncLiubu()
  expect(scholar.ability).toBe(72)
})

test('a new reign: no province has more men than seats, and damaged records stop nothing', () => {
  installState(newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} }))
  const broken = { id: 'broken', name: '残' } as OfficialRecord
  S.officials.push(broken)
  S.liubuShi.刑 = 'nobody'
  const serving = S.officials.filter((official) => official.post)
  const crowded = serving.filter(({ post, postRole }) => holdersOf(post!, postRole!).length > seatsFor(post!, postRole!))
  expect(crowded.map(({ post, postRole }) => [post, postRole])).toEqual([])
  const sitting = readSeats()
  for (const official of S.officials) expect([postOf(official, sitting), effPos(official, sitting)]).not.toContain(undefined)
  syncLiubu(newReport())
  expect([effPos(broken), _dutyTag(broken), _quanSkipWhy(broken, '知府'), S.liubuShi.刑]).toEqual([
    '候用',
    '',
    '',
    expect.not.stringMatching('nobody'),
  ])
})
