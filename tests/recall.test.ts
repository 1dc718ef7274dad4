import { beforeEach, describe, expect, test } from 'vitest'
import type { QuarterNumber } from '../www/core/calendar'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import { buttons, heading, lettersOf, logged, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// Out of office by the emperor's word, and back.

beforeEach(async () => {
  await newDevice()
  for (const module of ['punishment', 'audience', 'leaving', 'fills']) await import(`../www/officials/${module}/index.ts`)
})

const METERS = { authority: 60, wenguan: 50, foreign: 50, energy: 40, treasury: 100, neichu: 50 }
async function court(officials: OfficialRecord[], changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
  await rule({ year: 1632, ...METERS, officials, liubu: {}, liubuShi: {}, neigeId: undefined, neigeYuan: [], log: [], ...changes }, flags)
}
const meters = (): (number | undefined)[] => [reign().energy, reign().authority, reign().wenguan]
const button = (words: string): Element => buttons().find((b) => b.textContent!.includes(words))!
const isDim = (words: string): boolean => button(words).getAttribute('aria-disabled') === 'true'
const minister = (more: Partial<OfficialRecord> = {}): OfficialRecord =>
  someone({ faction: '东林·清流', pin: 2, loyalty: 60, pos: '户部尚书', ...more })

test('a recalled first minister leaves every seat, and the next one leads the cabinet', async () => {
  const chief = minister({ post: '陕西', postRole: '巡抚', genProv: '陕西' })
  const next = minister({ pos: '内阁大学士' })
  await court([chief, next], { neigeId: chief.id, neigeYuan: [next.id] })
  ops().openOfficial(chief.id)
  press('召还京师')
  expect([chief.pos, chief.post, chief.genProv, chief.loyalty, reign().neigeId]).toEqual(['候任京师', null, undefined, 56, next.id])
  expect([meters(), heading(), notice().includes(`首辅出缺：${next.name}`)]).toEqual([[39, 60, 50], '朝 班', true])
  const before = JSON.stringify(reign())
  ops().recallOfficial(chief.id)
  expect([JSON.stringify(reign()), logged]).toEqual([before, []])
})

describe('dismissal', () => {
  test('without a reason it costs what the button says, and the man, his party and the great resent it', async () => {
    const man = minister()
    const [friend, peer, clerk] = [minister({ faction: '东林', pin: 7, pos: '主事' }), minister({ faction: '浙党', pos: '翰林学士' }), someone()]
    await court([man, friend, peer, clerk], { liubu: { 户: man.id }, authority: 30 })
    ops().openOfficial(man.id)
    expect(lettersOf(button('革职罢官'))).toContain('其人-5')
    press('革职罢官')
    expect([man, friend, peer, clerk].map(({ loyalty }) => loyalty)).toEqual([55, 58, 59, 50])
    expect([man.pos, reign().liubu, meters()]).toEqual(['革职闲住', {}, [38, 28, 48]])
    ops().openOfficial(man.id)
    press('革职罢官')
    expect([notice(), meters()]).toEqual(['其人已无官可罢。', [38, 28, 48]])
  })

  test('with proof even a weak throne dismisses a great man, once, and nobody else minds', async () => {
    const [man, friend] = [minister(), minister()]
    await court([man, friend], { authority: 29 })
    Object.assign(reign().flags, { [`evi_${man.id}`]: 1 })
    ops().openOfficial(friend.id)
    press('革职罢官')
    expect([notice().startsWith('皇威陵夷'), isDim('革职罢官'), friend.pos]).toEqual([true, true, '户部尚书'])
    ops().openOfficial(man.id)
    expect(text()).not.toContain('皇威未足三十')
    press('革职罢官')
    expect([man.loyalty, friend.loyalty, meters(), `evi_${man.id}` in reign().flags]).toEqual([56, 60, [38, 29, 51], false])
  })

  test('who has not served yet leaves without a word', async () => {
    const cadet = minister({ pos: '武进士', pin: 7 })
    await court([cadet])
    ops().dismissOfficial(cadet.id)
    expect(notice()).toMatch(/侧目。$/)
  })

  test('whoever was promised safety feels the promise broken', async () => {
    const man = minister({ pin: 7, _promise: { type: 'bao', txt: '保全', exp: 9999 as QuarterNumber } })
    await court([man])
    ops().dismissOfficial(man.id)
    expect([man._promise, man.loyalty, notice().includes('革职之旨一下')]).toEqual([undefined, 45, true])
  })

  test.each([
    [
      [1630, 1631, 1632, 1633],
      [0, 0, 1, 1],
    ],
    [
      [1630, 1630, 1633],
      [0, 0, 0],
    ],
  ])('ministers of one ministry dismissed in %s are too many', async (years, mocked) => {
    const men = years.map(() => minister({ pin: 4 }))
    await court(men)
    const told = men.map((man, i) => {
      Object.assign(reign(), { year: years[i], liubu: { 户: man.id }, energy: 40 })
      ops().dismissOfficial(man.id)
      return notice().includes('户部堂官已三易其人') ? 1 : 0
    })
    expect(told).toEqual(mocked)
    expect(reign().authority).toBe(60 - 2 * men.length - mocked.filter(Boolean).length) // a minister's seat makes each of them great
  })
})

describe('back from home', () => {
  test.each([
    ['原品起用', { pos: '致仕归田', retired: true, pin: 4 }, 42, [39, 51], 4, 68],
    ['破格起复', { pos: '致仕归田', retired: true, pin: 4 }, 42, [37, 49], 3, 68],
    ['降等起复', { pos: '革职闲住', pin: 9, _pinPenalty: 2 }, 42, [38, 51], 9, 64],
    ['原品起复', { pos: '革职闲住', pin: 3 }, 42, [38, 51], 3, 66],
  ])('%s', async (words, changes, authority, left, pin, loyalty) => {
    const man = minister(changes)
    await court([man], { authority })
    ops().openOfficial(man.id)
    press(words)
    press('再想想')
    expect([man.pos, reign().energy]).toEqual([changes.pos, 40])
    ops().openOfficial(man.id)
    press(words)
    press('起复')
    expect([man.pos, !!man.retired, man.pin, man._pinPenalty, man.loyalty]).toEqual(['候任京师', false, pin, 0, loyalty])
    expect([reign().authority, reign().wenguan, reign().energy]).toEqual([...left, 38])
  })

  test.each([
    [{ pos: '革职闲住', _noReuse: 1 as const }, {}, 'yuan', '永不叙用'],
    [{ pos: '逆案·闲住' }, {}, 'yuan', '须特旨贷用'],
    [{ pos: '候任京师' }, {}, 'yuan', '其人非闲住/致仕之身'],
    [{ pos: '革职闲住' }, { authority: 39 }, 'yuan', '皇威不足四十'],
    [{ pos: '革职闲住' }, { authority: 41 }, 'po', '须皇威四十二'],
    [{ pos: '革职闲住' }, { energy: 1 }, 'yuan', '精力不济'],
  ])('not for %o with %o, %s', async (changes, state, grade, reason) => {
    const man = minister(changes)
    await court([man], state)
    ops().qifuOfficial(man.id, grade)
    expect([notice().includes(reason), heading(), man.pos]).toEqual([true, '', changes.pos])
  })

  test('the treason list: pardoned at a price, or put to death, in prison too', async () => {
    const [man, other, critic, friend] = [minister({ pos: '逆案·闲住' }), minister({ pos: '逆案·闲住' }), minister(), minister({ faction: '阉余' })]
    await court([man, other, critic, friend])
    ops().openOfficial(man.id)
    press('特旨贷用')
    expect([man.pos, critic.loyalty, meters()]).toEqual(['候任京师', 52, [37, 54, 47]])
    other.jailed = true
    ops().nianCisi(other.id)
    expect([other.dead, other.deathCause, friend.loyalty, reign().authority, heading()]).toEqual([true, '逆案赐死', 55, 56, '朝 班'])
    ops().openOfficial(other.id)
    expect(heading()).toContain('伏法')
  })

  test('the cup stands beneath the pardon, and is offered twice', async () => {
    const man = minister({ pos: '逆案·闲住' })
    await court([man])
    ops().openOfficial(man.id)
    press('赐死')
    press('再想想')
    expect([man.dead, heading().includes(man.name)]).toEqual([undefined, true])
    press('赐死')
    press('赐死')
    expect(man.deathCause).toBe('逆案赐死')
  })

  test('an officer of low rank goes to the front once', async () => {
    const man = someone({ faction: '军门', pin: 8 })
    await court([man])
    ops().openOfficial(man.id)
    press('军前效力')
    expect([man.pos, man._daizui, man.loyalty]).toEqual(['军前效力·戴罪立功', 1, 54])
    press('军前效力')
    expect([notice(), man.loyalty]).toEqual(['其人已有职事。', 54])
    for (const [changes, reason] of [
      [{ pos: '革职闲住' }, '废籍之身'],
      [{ _illRest: 1630 }, '奉旨养病'],
      [{ faction: '东林' }, '文官无军前之例'],
    ] as const) {
      const barred = someone({ faction: '军门', ...changes })
      reign().officials.push(barred)
      ops().junqianXiaoli(barred.id)
      expect([notice().includes(reason), barred._daizui]).toEqual([true, undefined])
    }
  })
})

describe('the sea lord', () => {
  const lordOf = (more: Partial<OfficialRecord> = {}): OfficialRecord =>
    someone({
      id: 'zheng',
      name: '郑芝龙',
      faction: '军门',
      pos: '福建总兵',
      post: '福建',
      postRole: '总兵',
      genProv: '福建',
      loyalty: 45,
      pin: 3,
      ...more,
    })

  test('dismissed at his post he revolts, no fill appoints him, and a rich envoy brings him back', async () => {
    const lord = lordOf()
    await court([lord], { authority: 100 })
    reign().provinces.福建!.unrest = 90
    ops().openOfficial('zheng')
    press('革职罢官')
    expect([heading(), lord.pos, reign().energy]).toEqual(['罢官 · 急递军报', '福建总兵', 40])
    press('收回成命')
    expect([heading().includes('郑芝龙'), lord.pos]).toEqual([true, '福建总兵'])
    press('革职罢官')
    press('执意罢官')
    expect([heading(), lord.pos, lord.post, lord.loyalty]).toEqual(['闽海易帜 · 郑氏逋海', '逋逃入海', null, 0])
    expect([reign().provinces.福建!.unrest, reign().foreign, meters()]).toEqual([95, 47, [38, 100, 48]])
    press('知道了')
    expect([heading(), ops().zhengOutlawGo('又叛'), ops().zhengInMin()]).toEqual(['朝 班', false, false])

    ops().fillAll()
    ops().fillMilitary()
    ops().postWaiting()
    ops().recallOfficial('zheng')
    ops().dismissOfficial('zheng')
    ops().pinPromote('zheng')
    expect([lord.pos, lord.pin, notice().includes('沧波')]).toEqual(['逋逃入海', 3, true])

    reign().energy = 38
    let envoys = 0
    while (reign().flags.zhengOutlaw && envoys < 9) {
      reign().year++
      ops().openOfficial('zheng')
      press('千金招安')
      envoys++
      expect([reign().treasury, reign().energy]).toEqual([100 - 10 * envoys, 38 - envoys])
      if (!reign().flags.zhengOutlaw) break
      press('千金招安')
      expect([notice().startsWith('招安之使本季已往'), reign().treasury]).toEqual([true, 100 - 10 * envoys])
    }
    expect([heading(), lord.pos, lord.loyalty, ops().zhengInMin()]).toEqual(['闽海安澜 · 郑氏归命', '海防游击', 55, true])
    press('知道了')
    expect([heading(), logged]).toEqual(['朝 班', []])
  })

  test('he does not come when he is called', async () => {
    const lord = lordOf()
    await court([lord])
    ops().recallOfficial('zheng')
    expect([lord.pos, lord.loyalty, reign().energy, notice().includes('终不奉诏')]).toEqual(['福建总兵', 37, 40, true])
  })

  test('far from his ships he is dismissed like anyone', async () => {
    const lord = lordOf({ post: null, postRole: null, genProv: undefined, pos: '宣府总兵' })
    await court([lord], { garrisons: { 宣府: { zb: 'zheng' } } })
    ops().dismissOfficial('zheng')
    expect([lord.pos, reign().garrisons.宣府, reign().flags.zhengOutlaw]).toEqual(['革职闲住', {}, undefined])
  })
})
