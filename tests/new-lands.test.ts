import { beforeEach, describe, expect, it } from 'vitest'
import type { Conquest } from '../www/realm/foreign/dominions'
import type { DominionRecord } from '../www/realm/provinces/province'
import { campaign } from './campaign'
import { answers, buttons, heading, logged, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// Conquered lands: governed from their panel, they grow together with the realm; neglected, they are lost.

beforeEach(async () => {
  await newDevice()
  await import('../www/realm/foreign/lands')
  await rule({ year: 1632, treasury: 300, grain: 300, authority: 60, energy: 90, foreign: 50 })
})

const settle = async (): Promise<string> => {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops().settleDominions(report)
  return report.lines.map((line) => line.text.replace(/<.*?>/g, '')).join('\n')
}
async function quarters(count: number): Promise<string> {
  const told: string[] = []
  for (let n = 0; n < count; n++) {
    told.push(await settle())
    reign().quarter = (reign().quarter % 4) + 1
    if (reign().quarter === 1) reign().year++
  }
  return told.join('\n')
}
function join(name: string, conquest: Conquest, changes: Partial<DominionRecord> = {}): DominionRecord {
  return Object.assign(ops().establishDominion(name, conquest)!, { guihua: 50, ...changes })
}
const annam = (): DominionRecord => reign().dominions.安南!
const panel = (): string => document.querySelector('.land-panel')?.textContent ?? ''

describe('安南', () => {
  it('who has led the army that brings it in is remembered for it', () => {
    const [general, deputy] = [someone({ merit: 0 }), someone({ merit: 0 })]
    reign().officials.push(general, deputy)
    reign().expedition = campaign({ tid: 'annamw', official: true, genId: general.id, fuIds: [deputy.id] })
    ops().applyWarConquest({ id: 'annamw', stages: [] })
    expect([annam().status, general.merit, deputy.merit]).toEqual(['vassal', 6, 3])
  })

  it('a vassal is annexed from its panel, and opens as governed land', () => {
    join('安南', { tax: 5, unrest: 45, pop: 480 })
    delete annam().sinceY
    ops().selectLand('安南')
    expect(panel()).toContain('藩属·羁縻')
    press('郡县其地')
    press('收其版籍')
    expect(annam()).toMatchObject({ status: 'annexed', tax: 8, grain: 1, unrest: 57, sinceY: 1632 })
    expect([reign().treasury, reign().authority]).toEqual([280, 62])
    expect(panel()).toContain('直辖·改土')
    expect(panel()).toContain('编户满三年（尚需 12 季）')
  })

  it('neglected, it breaks away: everybody comes home, and it can be fought for again', async () => {
    const { isDone } = await import('../www/military/war/office/state')
    const { targetOf } = await import('../www/military/war/targets')
    const governor = someone({ ability: 60, pin: 3 })
    const general = someone({ faction: '军门' })
    const house = { id: 'ding', house: '定国公', name: '徐某', loy: 50, mil: 40, adm: 40, post: '安南' }
    const army = { id: 'nan', name: '南征营', kind: 'bu', men: 0.4, supply: 50, morale: 50, prov: '安南' } as const
    join('安南', { status: 'annexed', unrest: 79, morale: 30 }, { fief: { type: 'noble', id: 'ding', name: '定国公徐某', persona: '庸' } })
    Object.assign(reign(), { wars: { annamw: { stage: targetOf('annamw')!.stages.length } }, nobles: [house] })
    reign().siyi = { 安南: { power: 40, stab: 50, alert: 0, fallen: 1 } }
    Object.assign(reign().flags, { annamDouble: 1, barterAuto: { 安南: true } })
    reign().officials.push(governor, general)
    reign().forces.ming.push({ ...army })
    reign().buildQ.push({ prov: '安南', type: 'tuntian', left: 2, dom: 1 })
    const prefecture = ops().fuListOf('安南')[0]!
    reign().fuOwn[prefecture] = 'ming'
    ops().domAppointDo('安南', governor.id)
    Object.assign(general, { genDom: '安南', pos: '镇守安南' })
    annam().general = { name: general.name, ability: general.ability }
    expect(isDone(targetOf('annamw')!)).toBe(true)

    Object.assign(annam(), { unrest: 90, morale: 30 })
    expect(await quarters(1)).toContain('安南已举叛旗')
    annam().unrest = 90
    const { newReport } = await import('../www/core/report')
    const report = newReport()
    report.line('安南人心稍定', 'notice', ['安南'])
    ops().settleDominions(report)
    const told = report.lines.map(({ text }) => text).join()
    expect([told.includes('安南叛旗一举，裂土而去'), told.includes('稍定')]).toEqual([true, false])
    expect(annam()).toBeUndefined()
    expect([governor, general].map(({ pos, post, genDom }) => [pos, !!post, !!genDom])).toEqual([
      ['候任京师', false, false],
      ['候任京师', false, false],
    ])
    const { provHeld } = await import('../www/core/reign/lands')
    const left = reign().forces.ming.find(({ id }) => id === 'nan')!
    expect(['广西', '云南', '广东']).toContain(left.prov)
    expect(provHeld(left.prov!)).toBe(true)
    expect([reign().buildQ, reign().flags.barterAuto, reign().fuOwn[prefecture], reign().nobles![0]!.post]).toEqual([[], {}, undefined, null])
    expect([isDone(targetOf('annamw')!), reign().flags.annamDouble, reign().siyi!.安南!.fallen]).toEqual([false, undefined, undefined])
    expect(join('安南', {}, {}).note).toContain('遗民恨明入骨') // who wins it again is not loved
  })

  it('governed well, it joins the inner lands and becomes a province, as its panel foretold', async () => {
    join('安南', { status: 'annexed', unrest: 40, morale: 60, pop: 480 }, { guihua: 25 })
    const governor = someone({ ability: 80, pin: 3 })
    reign().officials.push(governor)
    ops().domAppointDo('安南', governor.id)
    reign().forces.ming.push({ id: 'nan', name: '南征营', kind: 'bu', men: 3, supply: 50, morale: 50, prov: '安南' })
    await quarters(12)
    ops().selectLand('安南')
    expect(annam().status).toBe('annexed')
    expect(panel()).toContain('火候已足')
    expect(await quarters(1)).toContain('自本季起内附，视同内郡')
    ops().showMain()
    ops().selectLand('安南')
    expect(panel()).toMatch(/行省未备——尚需：归化 100（今 \d\d）。/)
    press('改设行省')
    expect(notice()).toContain('诸事未备——归化 100')

    Object.assign(annam(), { guihua: 100, remnant: 1, bld: { shiji: 1 } })
    ops().showMain()
    press('换将')
    press('能')
    const { name: general } = annam().general!
    press('改设行省')
    reign().provinces.安南 = { morale: 20, unrest: 90, fort: 1, _dominion: 1 } // as it was when soldiers were raised there
    press('诏改设行省')
    expect([annam().status, annam().remnant]).toEqual(['province', undefined])
    expect(reign().provinces.安南).toMatchObject({ popN: 480, unrest: annam().unrest })
    expect(reign().dynFu).toMatchObject({ 安南府: { parent: '安南' } })
    expect([ops()._fuMeta('安南府')?.parent, panel()]).toEqual(['安南', expect.stringContaining('基本信息')])
    expect(panel()).toMatch(new RegExp(`兴作市集1级.*总兵${general}`, 's')) // what stands there and who commands is still told
    // from now on how it fares is written in its province's record
    Object.assign(reign().provinces.安南!, { unrest: 10, popN: 240 })
    await quarters(8)
    expect([annam().unrest, annam().pop]).toEqual([10, 240]) // who has died or fled pays no more
    annam()._zhenfu = 1
    const { newReport } = await import('../www/core/report')
    ops().feedStationedTroops(newReport())
    expect(reign().provinces.安南!.unrest).toBe(8) // whoever stayed there for good still calms it
    expect(logged).toEqual([])
  })
})

it('a land that has become a province is one like the others: who serves there, what he sends, what its garrison eats, how it is lost', async () => {
  const { effPos } = await import('../www/officials/register/holding')
  const { seat } = await import('../www/officials/register/posting')
  const { landsToRecruit } = await import('../www/military/armies/recruiting/places')
  const land = join('朝鲜', { status: 'integrated', tax: 5, unrest: 10, pop: 80 }, { guihua: 100, sinceY: 1628 })
  const rations = ops()._garrisonGrain()
  const [governor, treasurer, magistrate] = [someone({ ability: 80, pin: 3 }), someone(), someone({ ability: 40, xianDom: '朝鲜' })]
  reign().officials.push(governor, treasurer, magistrate)
  land.magistrate = { oid: magistrate.id }
  ops().domAppointDo('朝鲜', governor.id)
  ops().domProvAsk('朝鲜')
  press('诏改设行省')
  seat(treasurer, '朝鲜', '布政使')
  expect([governor, treasurer].map((official) => effPos(official))).toEqual(['朝鲜巡抚', '朝鲜·布政使'])
  // the governor's silver comes with that of all governors
  expect([ops().landsDue(), ops()._garrisonGrain()]).toEqual([{ silver: 2 * (5 + 1) + 1, grain: 0 }, rations])

  reign().provinces.朝鲜!.lostTo = 'rebels'
  ops().scatterOfficialsFrom('朝鲜', undefined, 'rebels')
  expect([land.governor, land.magistrate, ops()._garrisonGrain(), landsToRecruit()]).toEqual([null, null, 0, []])

  const prefecture = (): unknown[] => {
    ops().showFuZhi('朝鲜府')
    return [!!reign().fuOff!.朝鲜府, panel().includes('大明辖土')]
  }
  ops().fuSetProv('朝鲜', 'daxi')
  expect(prefecture(), 'the prefecture that was founded with it falls with it').toEqual([false, false])
  delete reign().provinces.朝鲜!.lostTo
  ops().fuSetProv('朝鲜', null)
  expect(prefecture()).toEqual([true, true])

  ops().fuSetProv('朝鲜', 'daxi')
  ops().loseDominion('朝鲜')
  expect(reign().fuOwn, 'nobody holds it against the land when it is won once more').not.toHaveProperty('朝鲜府')
})

it('a king gets his land back, and his governor comes home; annexed again, it begins anew', () => {
  const governor = someone({ ability: 80, pin: 3 })
  reign().officials.push(governor)
  const land = join('缅甸', { status: 'annexed', tax: 5, unrest: 40 }, { sinceY: 1628, freshWar: 1 })
  ops().domAppointDo('缅甸', governor.id)
  ops().domRelease('缅甸')
  press('还其社稷')
  expect(land).toMatchObject({ status: 'vassal', tax: 3, governor: null })
  expect(ops().landsDue().silver).toBe(3) // no army of occupation is paid any more
  expect([governor.pos, governor.post]).toEqual(['候用·待补', null])
  ops().domAnnex('缅甸')
  press('收其版籍')
  expect([land.status, land.sinceY]).toEqual(['annexed', 1632])
  join('后金', { status: 'annexed' })
  ops().domRelease('建州')
  expect(notice()).toContain('尺寸不可弃')
})

it.each([
  ['is lost', () => ops().loseDominion('缅甸')],
  ['gets another', () => ops().domAppointDo('缅甸', 'next')],
])('a governor who is out with an army leads on when his land %s', (_, lose) => {
  const governor = someone({ ability: 80, pin: 3 })
  reign().officials.push(governor, someone({ id: 'next', ability: 80, pin: 3 }))
  join('缅甸', { status: 'annexed', tax: 5, unrest: 40 })
  ops().domAppointDo('缅甸', governor.id)
  governor.campaign = 1
  reign().expedition = campaign({ tid: 'chahar', official: true, genId: governor.id, men: 2, drawn: { bu: 2 } })
  lose()
  expect([governor.post, governor.pos, governor.campaign, reign().expedition?.genId]).toEqual([null, '候任京师', 1, governor.id])
})

it('台湾 becomes a province in place of the old island, and is that again when it is lost', () => {
  reign().flags._war_taiwanw = 1
  const land = join('台湾', { status: 'integrated', unrest: 10, pop: 12 }, { guihua: 100, sinceY: 1628 })
  const official = someone({ post: '台湾府', postRole: '知县' })
  reign().officials.push(official)
  ops().domProvAsk('大员')
  press('诏改设行省')
  expect([land.status, official.post, !!reign().provinces.台湾府!._absorbed]).toEqual(['province', '台湾', true])
  ops().loseDominion('台湾府')
  expect([reign().provinces.台湾, reign().provinces.台湾府!._absorbed, reign().dynFu, official.pos]).toEqual([undefined, undefined, {}, '候任京师'])
  expect(ops().establishDominion('台湾', {})).toBeUndefined() // it must be won again first
})

it('people on the roads of 台湾 are settled from its panel; a king keeps his own schools', () => {
  reign().flags._war_taiwanw = 1
  reign().provinces.台湾府!.refugees = 3
  join('台湾', { status: 'annexed' })
  ops().selectLand('台湾')
  press('招抚流民')
  expect(heading()).toBe('台湾 · 招抚流民')
  press('作罢')
  join('安南', {})
  ops().selectLand('安南')
  expect(panel()).not.toContain('兴儒学')
})

it('soldiers from the capital stay in a land, and sweep out what is left of the enemy', () => {
  const land = join('缅甸', { status: 'annexed', unrest: 60 }, { remnant: 1 })
  const men = (): number => reign().forces.ming.reduce((sum, unit) => sum + unit.men, 0)
  const before = men()
  ops().zhenfuDom('缅甸')
  expect([Math.round(10 * (before - men())), land._zhenfu, land.unrest]).toEqual([5, 1, 55])
  ops().zhenfuDom('缅甸')
  ops().domSweep('缅甸')
  expect([land.remnant, land.unrest, reign().authority, reign().treasury]).toEqual([undefined, 45, 61, 287])
  reign().provinces.缅甸 = { morale: 20, unrest: 90, fort: 1, _dominion: 1 } // raising some there does not make it a province
  ops().selectProvince('缅甸')
  expect(panel()).toContain('直辖·改土')
})

describe('what a land pays', () => {
  it.each<[string, Conquest, Partial<DominionRecord>, number]>([
    ['a vassal its tribute', { tax: 3 }, {}, 3],
    ['new land half, while it misses its old ruler', { status: 'annexed', tax: 3, pop: 250 }, {}, 3],
    ['half of that while strongholds hold out', { status: 'annexed', tax: 3, pop: 250 }, { remnant: 2 }, 2],
    ['native chiefs keep three tenths', { status: 'annexed', tax: 7, pop: 300 }, { govMode: 'tu', sinceY: 1628 }, 7],
    ['inner land half as much again', { status: 'integrated', tax: 4, pop: 160 }, {}, 9],
    ['a province twice', { status: 'province', tax: 4, pop: 160 }, {}, 12],
    ['half in disorder', { tax: 10, unrest: 71 }, {}, 5],
    ['no land of occupation costs more than there is', { tax: 0 }, { freshWar: 1 }, 0],
  ])('%s', async (_, conquest, changes, silver) => {
    join('缅甸', conquest, changes)
    reign().treasury = 0
    await settle()
    expect(reign().treasury).toBe(silver)
  })

  it('a province that rebels hold pays them', async () => {
    join('缅甸', { status: 'province', tax: 4, pop: 160 })
    reign().provinces.缅甸 = { unrest: 60, morale: 40, fort: 3, lostTo: 'rebels' }
    expect([await settle(), ops().landsDue().silver, reign().treasury]).toEqual(['', 0, 300])
  })

  it('unrest grows where nobody governs, and a governor calms nobody who is calm', async () => {
    join('缅甸', { unrest: 50 })
    join('暹罗', { unrest: 5 })
    const governor = someone({ ability: 90, pin: 3 })
    reign().officials.push(governor)
    ops().domAppointDo('暹罗', governor.id)
    expect(reign().dominions.暹罗!.unrest).toBe(5)
    await settle()
    expect(reign().dominions.缅甸!.unrest).toBe(53)
  })
})

describe('who is sent', () => {
  it.each<[string, () => unknown]>([
    ['a censor-in-chief', () => (id: string) => Object.assign(reign(), { ducha: { zuo: id } })],
    ['a minister', () => (id: string) => Object.assign(reign().liubu, { hu: id })],
    ['the superintendent of trade', () => (id: string) => Object.assign(reign(), { shiboId: id })],
  ])('%s leaves what he held', async (_, seatHim) => {
    const { readSeats, seatsOf } = await import('../www/officials/register/holding')
    const official = someone({ ability: 80, pin: 3 })
    reign().officials.push(official)
    ;(seatHim() as (id: string) => void)(official.id)
    join('缅甸', { status: 'annexed' })
    ops().domAppointDo('缅甸', official.id)
    expect(seatsOf(official, readSeats()).map(({ kind }) => kind.name)).toEqual(['governor', 'post'])
    expect(official.pos).toBe('缅甸·巡抚')
  })

  it('a low rank governs where he is able, or where nobody asks for it', () => {
    const men = [69, 70].map((ability) => someone({ ability, pin: 6 }))
    reign().officials.push(...men)
    join('缅甸', { status: 'annexed' })
    join('日本', { status: 'port' })
    ops().domAppointDo('缅甸', men[0]!.id)
    expect(notice()).toContain('资序未及')
    ops().domAppointDo('缅甸', men[1]!.id)
    ops().domAppointDo('日本', men[0]!.id)
    expect([reign().dominions.缅甸!.governor, reign().dominions.日本!.governor]).toEqual([{ id: men[1]!.id }, { id: men[0]!.id }])
  })
})

describe('a hereditary lord', () => {
  const prince = { id: 'p1', name: '朱慈焕', born: 1612, loyalty: 30, persona: '英武' }
  it('is chosen among grown princes, oppresses, and keeps still once warned', async () => {
    const land = join('缅甸', { status: 'annexed', unrest: 50, morale: 50 }, { sinceY: 1628 })
    reign().princes = [{ ...prince }, { id: 'p2', name: '朱慈灿', born: 1620 }]
    ops().domEnfeoff('缅甸')
    expect([text().includes('朱慈焕'), text().includes('朱慈灿')]).toEqual([true, false])
    press('朱慈焕')
    expect([land.fief, reign().princes[0]!.fiefed]).toEqual([expect.objectContaining({ type: 'prince', persona: '暴' }), '缅甸'])
    const angry = async (): Promise<number> => {
      land.unrest = 50
      await settle()
      return land.unrest
    }
    const before = await angry()
    ops().domFiefAct('缅甸', 'warn')
    expect(await angry()).toBe(before - 1)
    ops().domFiefAct('缅甸', 'warn')
    expect(notice()).toContain('申饬未及两季')
  })

  it('who dies in bed rules no longer', async () => {
    const land = join('缅甸', { status: 'annexed' }, { fief: { type: 'prince', id: 'p1', name: '朱慈焕', persona: '贤' } })
    reign().princes = [{ ...prince, dead: true }]
    expect(await settle()).toContain('朱慈焕既殁')
    expect(land.fief).toBeNull()
  })

  it('goes home from a province', async () => {
    const land = join('缅甸', { status: 'province' }, { fief: { type: 'prince', id: 'p1', name: '朱慈焕', persona: '贤' } })
    reign().provinces.缅甸 = { unrest: 10, morale: 60, fort: 3 }
    reign().princes = [{ ...prince, fiefed: '缅甸' }]
    await settle()
    expect([land.fief, reign().princes[0]!.fiefed]).toEqual([null, null])
  })
})

it('a vassal lends soldiers once a year, and they are one unit', () => {
  join('朝鲜', { morale: 60 })
  for (const [year, men] of [
    [1632, 0.8],
    [1632, 0.8],
    [1633, 1.6],
  ] as const) {
    reign().year = year
    ops().domLevy('朝鲜')
    expect(reign().forces.ming.find(({ id }) => id === 'fan_朝鲜')?.men).toBe(men)
  }
})

it('the home of the Later Jin asks once how it shall be ruled', () => {
  join('后金', { status: 'annexed', tax: 10, unrest: 52 }, { guihua: 8 })
  ops().askJianzhou()
  press('设省')
  expect(reign().dominions.后金).toMatchObject({ tax: 14, guihua: 18, unrest: 60, note: expect.stringMatching(/^诏设布政使司/) })
  ops().askJianzhou()
  expect(answers().some((button) => button.textContent?.includes('设省'))).toBe(false)
})

it('a reign of an older version gets the lands that it won, once', async () => {
  const { repairSave } = await import('../www/core/reign/repairs')
  const decree = '诏设布政使司，视同内郡——'
  Object.assign(reign(), {
    form: 0,
    wars: { kuye: { stage: 9 } },
    dominions: { 后金: { status: 'annexed', morale: 50, unrest: 7, note: `${decree.repeat(40)}旧地` } },
  })
  Object.assign(reign().flags, { liaoRetaken: 1, koreaFreed: 1 })
  repairSave()
  expect(Object.keys(reign().dominions).sort()).toEqual(['后金', '朝鲜', '苦夷岛'].sort())
  expect(reign().dominions.后金).toMatchObject({ unrest: 7, note: `${decree}旧地` })
  reign().provinces.辽东!.unrest = 77
  repairSave()
  expect(reign().provinces.辽东!.unrest).toBe(77)
})

describe('after the conquest', () => {
  const told = async (): Promise<string> => {
    const { newReport } = await import('../www/core/report')
    const report = newReport()
    ops().dominionTick(report)
    return report.lines.map((line) => line.text).join('\n')
  }

  it('a land gets governor, general and census from one page, and the report stops asking', async () => {
    const governor = someone({ ability: 80, pin: 3 })
    reign().officials = [governor]
    const land = join('缅甸', { status: 'annexed', pop: 0 })
    expect(await told()).toBe('缅甸善后待办：主官、守将、黄册——【通饬·新附善后】可逐件核办。')
    for (const [order, choice] of [
      ['简派主官', governor.name],
      ['廷推守将', '能'],
    ] as const) {
      ops().v314ShanhouList()
      press('核办')
      press(order)
      press(choice)
    }
    ops().selectLand('缅甸')
    press('善后')
    press('立黄册并赈抚')
    expect([land.pop, reign().treasury, reign().grain]).toEqual([10, 292, 288])
    press('立黄册并赈抚')
    expect([notice(), reign().treasury]).toEqual(['黄册已立，粮赈已办。', 292])
    expect(await told()).toBe('')
    press('调军留驻')
    press('京营')
    press('传令开拔')
    expect(reign().marchQueue).toMatchObject([{ to: '缅甸' }])
  })

  it('restless vassals are one line; whoever boils asks the throne, once in three quarters, about the unrest of the day', async () => {
    for (const [name, unrest] of Object.entries({ 琉球: 75, 朝鲜: 61, 安南: 40, 暹罗: 29 })) join(name, { status: 'vassal', unrest })
    reign().treasury = 5
    expect(await told()).toBe('属部动乱：安南 40——遣使抚绥为宜。')
    reign().dominions.琉球!.unrest = 70
    expect([
      heading(),
      buttons()
        .find((button) => button.textContent!.includes('遣使抚绥'))
        ?.getAttribute('aria-disabled'),
    ]).toEqual(['琉球酋部不宁', 'true'])
    press('镇守弹压')
    expect(reign().dominions.琉球).toMatchObject({ unrest: 55, morale: 42 })
    expect(heading()).toBe('朝鲜酋部不宁')
    press('镇守弹压')
    reign().dominions.琉球!.unrest = 75
    expect(await told()).toBe('属部动乱：琉球 75、朝鲜 46、安南 40——遣使抚绥为宜；琉球连续三季未理将升急报。')
  })

  it('question and advice lapse when the land is gone', async () => {
    join('琉球', { status: 'vassal', unrest: 75 })
    await told()
    expect(ops().eventScene('restless-vassal', '琉球', 0)).toBeDefined()
    const { newReport } = await import('../www/core/report')
    const report = newReport()
    report.line('琉球抗贡不至，宜遣使以结之。', 'warning', ['琉球'])
    ops().loseDominion('琉球', report)
    expect([ops().eventScene('restless-vassal', '琉球', 0), report.lines]).toEqual([undefined, []])
  })
})
