import { beforeEach, describe, expect, test } from 'vitest'
import '../www/game'
import '../www/officials/quarter'
import { _q4Now } from '../www/core/calendar'
import { ops } from '../www/core/ops'
import { seedWith } from '../www/core/random'
import { newState } from '../www/core/reign/new-state'
import { newReport, type Report } from '../www/core/report'
import { settling } from '../www/core/shell/questions'
import { installState, S } from '../www/core/state'
import { pleaToRetire } from '../www/officials/quarter/pleas'
import { _libuJianCands, answerMissingMen, missingMen } from '../www/officials/quarter/recommendation'
import { die } from '../www/officials/register/death'
import type { OfficialRecord } from '../www/officials/register/official'
import { jail } from '../www/officials/register/prison'
import { holdersOf } from '../www/officials/register/provinces'
import { campaign } from './campaign'
import { crowded } from './seats'
import { someone } from './someone'

// What a quarter does to everyone on the books.

const man = (changes: Partial<OfficialRecord> = {}): OfficialRecord => someone({ pos: '听用', pin: 6, born: 1585, born2: '寒门', ...changes })
const rule = (officials: OfficialRecord[], changes: Partial<typeof S> = {}, flags: object = {}) =>
  installState({ year: 1630, quarter: 2, officials, ...changes, flags: { libuAutoPin: 0, ...flags } as object })
const passQuarter = (): Report => {
  const report = newReport()
  settling(() => ops.officialsExpSeason!(report))
  return report
}
const words = ({ lines }: Report): string => lines.map(({ text }) => text).join('\n')
const nextQuarter = (): void => {
  S.quarter = (S.quarter % 4) + 1
  if (S.quarter === 1) S.year++
}
beforeEach(() => seedWith(5))

test('seats that death and prison have emptied are told, with what became of their holders; a filled one is not', () => {
  const [general, fallen, monitor, head, successor] = [man({ name: '甲' }), man({ name: '乙' }), man({ name: '丙' }), man({ name: '丁' }), man()]
  rule([general, fallen, monitor, head, successor], {
    garrisons: { jizhou: { zb: general.id, fb: fallen.id, nc: monitor.id } },
    neiting: { dongchang: head.id },
  })
  die(general, '病故')
  die(fallen, '殉国')
  jail(monitor, '贪墨')
  jail(head, '专擅')
  S.neiting.dongchang = successor.id
  const report = newReport()
  ops.tellVacated!(report)
  ops.tellVacated!(report)
  expect(words(report)).toBe('蓟镇镇守总兵甲卒于镇——其缺待补；蓟镇协守副将乙殉国——其缺待补；蓟镇镇守太监丙系诏狱——其缺待补。')
})

describe('a term is over', () => {
  const buyer = man({ pos: '吏部侍郎', graft: 55, pin: 3 })
  const third = (): OfficialRecord[] => Array.from({ length: 40 }, () => man({ pin: 3 }))
  test.each<[string, Partial<OfficialRecord>, OfficialRecord[], Partial<OfficialRecord>, string]>([
    ['he rises', { pin: 6, ability: 75 }, [], { pin: 5, exp: 0, loyalty: 53 }, '绩著，循资迁五品'],
    ['so does a thief, but nobody praises him', { pin: 6, ability: 75, graft: 70 }, [], { pin: 5 }, '历俸期满，循资迁五品'],
    ['the next rank asks for more', { pin: 6, ability: 74 }, [], { pin: 6, exp: 55 }, '才不称职——诏入国子监'],
    ['but calls nobody to his books from an army', { pin: 6, ability: 74, campaign: 1 }, [], { pin: 6, exp: 55 }, '命仍其阶'],
    ['a soldier without a command goes', { pin: 6, ability: 60, pos: '辛未科武进士·守备' }, [], { exp: 55 }, '诏入国子监'],
    ['the lowest ranks serve twice', { pin: 8, ability: 40 }, [], { pin: 8, exp: 55, _sediment: 1 }, '再历一考'],
    ['and then rise', { pin: 8, ability: 40, _sediment: 1 }, [], { pin: 7, exp: 0 }, '循资迁七品'],
    ['unfit for the fourth rank', { pin: 4, ability: 55 }, [], { pin: 4, exp: 55, _pinPenalty: 1 }, '而居四品——不称其职，循例降五品'],
    ['he cannot sink deeper', { pin: 4, ability: 55, _pinPenalty: 4 }, [], { _pinPenalty: 4 }, '戴罪留任'],
    ['an old penalty goes first', { pin: 5, ability: 85, _pinPenalty: 2 }, [], { pin: 5, exp: 0, _pinPenalty: 1 }, '罚剩 1'],
    ['a mark against him', { pin: 5, ability: 85, _kcImpeach: 1 }, [], { pin: 5, exp: 40 }, '考成记过在身'],
    ['it weighs in the fourth rank, too', { pin: 4, ability: 85, _kcImpeach: 1 }, third(), { pin: 4, exp: 40 }, '考成记过在身'],
    ['the review has just condemned him', { pin: 5, ability: 85, _removedY: 1630 }, [], { pin: 4, exp: 0 }, '历俸期满，循资迁四品'],
    [
      'he left a fallen city last year',
      { pin: 5, ability: 85, post: '山东', postRole: '道台', _taogui: 1, _sinceQ: 16301 as never },
      [],
      { pin: 4 },
      '历俸期满',
    ],
    ['promotion is for sale', { pin: 5, ability: 85 }, [buyer], { pin: 5, exp: 40 }, '吏部考功鬻滥'],
    ['the third rank is full', { pin: 4, ability: 85 }, third(), { pin: 3, exp: 0, loyalty: 50 }, '科道颇有烦言'],
    ['only the emperor lifts him higher', { pin: 3, ability: 85 }, [], { pin: 3, exp: 100 }, '非特擢不进'],
    ['nor does anybody praise a thief to him', { pin: 3, ability: 85, graft: 70 }, [], { pin: 3, exp: 100 }, '考满——三品以上非特擢不进'],
    ['a county was too small for him', { pin: 6, ability: 80, post: '山东', postRole: '知县' }, [], { post: null, pos: '考满入朝' }, '内召入朝候升'],
    ['who was dismissed completes none', { pin: 5, ability: 85, pos: '革职闲住' }, [], { pin: 5, exp: 100 }, ''],
    ['nor who was banished in the third rank', { pin: 3, ability: 85, pos: '流戍' }, [], { pin: 3, exp: 100 }, ''],
  ])('%s', (_, changes, others, after, told) => {
    const him = man({ exp: 100, ...changes })
    rule([him, ...others])
    const report = passQuarter()
    expect(him).toMatchObject(after)
    const about = report.lines.filter(({ text }) => text.includes(him.name) && /考|内召/.test(text))
    expect(about.map(({ text }) => text).join()).toContain(told)
    expect(about.every(({ kind }) => kind === 'terms')).toBe(true)
    expect(about.length > 0).toBe(told !== '')
  })

  test('a mark is served off in the south, where no review comes', () => {
    const him = man({ pin: 5, ability: 85, exp: 100, _kcImpeach: 1 })
    rule([him], { nanming: true })
    passQuarter()
    expect(him).toMatchObject({ pin: 5, exp: 40 })
    him.exp = 100
    passQuarter()
    expect(him.pin).toBe(4)
  })

  test('not for him whose province the enemy has just taken', () => {
    const him = man({ pin: 6, ability: 75, exp: 100, post: '河南', postRole: '知府' })
    rule([him])
    S.provinces.河南!.lostTo = 'qing'
    expect(words(passQuarter())).not.toContain(him.name)
    expect(him).toMatchObject({ pin: 6, exp: 100 })
  })

  test('the censors grumble once a quarter', () => {
    rule([...third(), man({ pin: 4, ability: 85, exp: 100 }), man({ pin: 4, ability: 85, exp: 100 })], { wenguan: 50 })
    expect(words(passQuarter())).toContain('绩著，迁三品。')
    expect(S.wenguan).toBe(49)
  })
})

describe('the ministry by itself', () => {
  test('a switch that was never there is on, and one that is off stays off', () => {
    const him = man({ pin: 6, ability: 55, exp: 100 })
    rule([him])
    passQuarter()
    expect([him.pin, S.flags.libuAutoPin]).toEqual([6, 0])
    him.exp = 100
    delete S.flags.libuAutoPin
    expect(words(passQuarter())).toContain('吏部循资考满：1 员自迁一级')
    expect([him.pin, S.flags.libuAutoPin]).toEqual([5, 1])
  })

  test('it sends out who waits, and nobody who has something else to do', () => {
    const free = man({ pos: '候任京师', ability: 60, pin: 7 })
    const busy = [
      man({ pos: '候任京师', ability: 90, keepJing: true }),
      man({ pos: '候任京师', ability: 90 }), // commands a palace guard
      man({ pos: '候任京师', ability: 90 }), // heads the court of revision
      man({ pos: '候任京师', ability: 90, _illRest: 1630 }),
      man({ pos: '候任京师', ability: 90, persona: 'eunuch', faction: '宦官' }),
    ]
    rule([free, ...busy], { qinjunPosts: { jinwu: busy[1]!.id } }, { libuAutoPin: 1, daliQing: busy[2]!.id })
    const before = busy.map(({ pos }) => pos)
    for (let quarter = 0; quarter < 10; quarter++) {
      passQuarter()
      nextQuarter()
    }
    expect(free).toMatchObject({ postRole: '知县', pos: `${free.post}·知县` })
    expect(busy.map(({ pos }) => pos)).toEqual(before)
  })

  test('whom it called up from a county gets something better, and the great wait for the emperor', () => {
    const [risen, great] = [man({ pos: '考满入朝·候升', ability: 80, pin: 6 }), man({ pos: '候任京师', ability: 80, pin: 3 })]
    rule([risen, great], {}, { libuAutoPin: 1 })
    passQuarter()
    expect([risen.postRole, great.pos]).toEqual(['知州', '候任京师'])
  })

  test('who has outgrown his post by two ranks is moved after a year', () => {
    const magistrate = (pin: number, quarters: number): OfficialRecord =>
      man({ post: '山东', postRole: '知县', pos: '山东·知县', pin, _sinceQ: (1630 * 4 + 2 - quarters) as OfficialRecord['_sinceQ'] })
    const [moved, near, recent] = [magistrate(4, 5), magistrate(5, 5), magistrate(4, 3)]
    rule([moved, near, recent], {}, { libuAutoPin: 1 })
    expect(words(passQuarter())).toContain(`${moved.name}自山东知县调任`)
    expect([moved.postRole, near.postRole, recent.postRole]).toEqual(['知府', '知县', '知县'])
    expect(moved._sinceQ).toBe(_q4Now())
  })
})

describe('high posts that stand empty', () => {
  const able = (): OfficialRecord => man({ pos: '候任京师', ability: 85, pin: 3 })

  test('are proposed in the second quarter, each man once', () => {
    rule([able(), able()])
    passQuarter()
    expect(S.waiting).toEqual([])
    nextQuarter()
    expect(words(passQuarter())).toContain('荐才疏已达御前')
    const [request] = S.waiting[0]!.args as unknown as [{ fill: { args: [number, string[][]] } }]
    const rows = request.fill.args[1]
    expect(new Set(rows.map(([, , id]) => id)).size).toBe(2)
    expect(rows).toHaveLength(2)
  })

  test('no former governor is proposed for a prefecture', () => {
    const [great, fitting] = [able(), man({ pos: '候任京师', ability: 62, pin: 5 })]
    rule([great, fitting])
    expect(_libuJianCands('山东', '知府')).toEqual([fitting])
    expect(_libuJianCands('山东', '布政使')).toEqual([great])
  })

  test('one that the emperor has filled meanwhile is passed over', () => {
    const [first, second, rival, head] = [able(), able(), able(), man({ pos: '吏部尚书', pin: 2 })]
    Object.assign(rival, { post: '山东', postRole: '布政使' })
    rule([first, second, rival, head], { energy: 50, liubu: { 吏: head.id } })
    answerMissingMen('grant', [
      ['山东', '布政使', first.id],
      ['河南', '布政使', second.id],
    ])
    expect([first.post, second.post, head.loyalty, S.stats.appoint]).toEqual([undefined, '河南', 52, 1]) // the throne's goals ask how many he has appointed
    expect(holdersOf('山东', '布政使')).toEqual([rival])
  })

  test('nobody is asked about men who have posts by now, and who was refused is not named again', () => {
    const [refused, other] = [man({ pos: '候任京师', ability: 90, pin: 3 }), able()]
    rule([refused, other])
    const rows: [string, string, string][] = [['山东', '布政使', refused.id]]
    expect(missingMen(3, rows)?.body).toContain(refused.name)
    answerMissingMen('refuse', rows)
    passQuarter()
    nextQuarter()
    passQuarter()
    expect(JSON.stringify(S.waiting)).toContain(other.id)
    expect(JSON.stringify(S.waiting)).not.toContain(refused.id)
    Object.assign(refused, { post: '河南', postRole: '布政使' })
    expect(missingMen(3, rows)).toBeUndefined()
  })
})

test('an army whose men are in the field keeps its commander', () => {
  const commander = man({ ledArmy: 'guanning' })
  rule([commander])
  const army = S.forces.ming.find(({ id }) => id === 'guanning')!
  army.men = 0.2
  S.expedition = campaign({ drawn: { guanning: 5.8 } })
  passQuarter()
  expect(commander.ledArmy).toBe('guanning')
  S.expedition = null
  passQuarter()
  expect(commander.ledArmy).toBeUndefined()
})

test('one old man at a time asks to go, and the third time he goes', () => {
  const sentHome: string[] = []
  const leaving = { _grantRetire: ops._grantRetire }
  ops._grantRetire = ({ id }) => {
    sentHome.push(id)
    return ''
  }
  try {
    const elders = Array.from({ length: 30 }, () => man({ born: 1550, _qihaiSoothe: 1 }))
    rule(elders)
    passQuarter()
    expect(S.waiting).toHaveLength(1)
    expect(elders.filter(({ _qihaiAsked }) => _qihaiAsked)).toHaveLength(1)
    nextQuarter()
    passQuarter()
    const pleas = S.waiting.map(({ args }) => pleaToRetire(...(args[0] as unknown as { fill: { args: [string, number, number] } }).fill.args)!.body)
    expect(new Set(pleas.map((body) => `${body}`.split('奏：')[1])).size).toBe(2) // each has reasons of his own
    for (const elder of elders) elder._qihaiSoothe = 2
    nextQuarter()
    expect(words(passQuarter())).toContain('三疏乞休')
    expect([S.waiting.length, sentHome.length]).toEqual([2, 1])
    ops._grantRetire = () => '太仓仅 0 万。'
    nextQuarter()
    passQuarter()
    expect(document.getElementById('notice')?.textContent, 'who it is that cannot be paid').toMatch(/^.+三疏乞休：太仓仅 0 万。$/)
  } finally {
    Object.assign(ops, leaving)
  }
})

test('who is at home already does not ask to go there', () => {
  rule(Array.from({ length: 30 }, (_, i) => man({ born: 1550, pos: i % 2 ? '原内阁首辅（在籍）' : '石砫土司·总兵' })))
  passQuarter()
  expect(S.waiting).toEqual([])
})

test('an old man whose grant cannot be paid can only be persuaded', () => {
  const elder = man({ born: 1550 })
  rule([elder], { treasury: 1 })
  const barred = () => pleaToRetire(elder.id, 80)?.choices?.map(({ dis }) => !!dis)
  expect(barred()).toEqual([false, true])
  S.treasury = 2
  expect(barred()).toEqual([false, false])
})

test.each([
  ['知府', '须将纸推至臂长'],
  ['总兵', '臣昔能挽强弓'],
])('an old man of the officers’ party asks to go as a %s does', (postRole, reason) => {
  const elder = man({ born: 1550, faction: '军门', post: '山西', postRole })
  rule([elder])
  expect(`${pleaToRetire(elder.id, 80)?.body}`).toContain(reason)
})

test('ten years of it leave every man one post, and every post one man', () => {
  installState(newState({ difficulty: 'normal', talents: [], pledge: false, tree: {} }))
  const fills = [ops.fillPromoted, ops.fillMilitary, ops.postWaiting, () => ops.fillAll()]
  for (let quarter = 0; quarter < 40; quarter++) {
    passQuarter()
    nextQuarter()
    ops._wuPromoteTick(newReport())
    S.energy = 50
    fills[quarter % 4]!()
    expect(crowded()).toEqual([])
  }
})
