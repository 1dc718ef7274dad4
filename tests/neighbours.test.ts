import { beforeEach, describe, expect, it, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { Neighbour } from '../www/realm/foreign/neighbours/powers/power'
import { answers, choose, logged, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'

// The lands around the realm: what the emperor learns of them, what they do by themselves, and how he deals with them.

beforeEach(async () => {
  await newDevice()
  await import('../www/realm/foreign/lands')
  await import('../www/realm/foreign/neighbours')
})

const panel = (): string => document.querySelector('.land-panel')?.textContent?.replace(/\s+/g, ' ') ?? ''
/** The next draw of chance lies between the two. */
async function draws(least: number, most: number): Promise<void> {
  const { random, seedWith } = await import('../www/core/random')
  for (let seed = 1; ; seed++) {
    seedWith(seed)
    const drawn = random()
    if (drawn < least || drawn >= most) continue
    return seedWith(seed)
  }
}
async function quarter(tick: 'siyiTick' | 'mrgTick' = 'siyiTick'): Promise<string> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops()[tick](report)
  return report.lines.map((line) => line.text).join('\n')
}
const power = (name: string): Neighbour => reign().siyi![name]!

describe('what is known of a land', () => {
  it('a tap on 朝鲜 tells who rules there, and it takes one envoy a quarter', async () => {
    await rule({ treasury: 20, energy: 1 })
    await quarter()
    reign().foreign = 40
    power('朝鲜').alert = 4
    ops().tapLand('朝鲜')
    expect(panel()).toContain('李倧')
    press('遣 使')
    press('遣使往之')
    expect(notice()).toContain('敕使抵汉城')
    expect(reign()).toMatchObject({ treasury: 12, foreign: 44, energy: 0 })
    expect(power('朝鲜').alert).toBe(0)
    expect(panel()).toContain('本季已遣')
    ops().envoyDo('朝鲜')
    ops().envoyAct('朝鲜')
    expect(notice()).toContain('使车未还')
    expect(reign().treasury).toBe(12)
  })

  test.each([
    ['波斯', {}, '初见冠带'],
    ['波斯', { envoy_波斯_1628_1: 1 }, '犹识冠带'],
    ['朝鲜', { _siyiHist_1637_朝鲜: 1 }, '屏人密见'],
    ['土默特部', { jianzhouFallen: 1 }, '九边烽烟自少'],
  ] as const)('an envoy to %s finds how things stand: %o', async (land, flags, met) => {
    await rule({ treasury: 20, energy: 9 }, flags)
    ops().envoyDo(land)
    expect(notice()).toContain(met)
  })

  test.each([
    [{}, '藩属'],
    [{ _siyiHist_1637_朝鲜: 1 }, '心向大明·迫于事后金'],
    [{ _siyiHist_1637_朝鲜: 1, jianzhouFallen: 1 }, '藩属'],
  ] as const)('Korea bows to the north while anybody rules there: %o', async (flags, relation) => {
    await rule({ year: 1640 }, flags)
    ops().tapLand('朝鲜')
    expect(panel()).toContain(`与明关系${relation} `)
  })

  test.each([
    [29, ['??', '细作未入其国'], ['崔鸣吉', '国情']],
    [30, ['★★ （探报约数）', '金瑬、崔鸣吉、金尚宪……等', '粗安'], ['林庆业', '挨骂']],
    [70, ['★★ （探实）', '林庆业', '挨骂也要把国书写完', '侦其国中斥和'], ['……等']],
  ])('with %i eyes the panel of 朝鲜 tells its part', async (intel, told, hidden) => {
    await rule({ intel })
    await quarter()
    ops().selectForeign('朝鲜')
    for (const words of told) expect(panel()).toContain(words)
    for (const words of hidden) expect(panel()).not.toContain(words)
  })

  test.each([
    [24, ['皇太极', '□□□'], ['范文程', '自称范仲淹之后']],
    [25, ['范文程', '可窥本末'], ['自称范仲淹之后']],
    [45, ['自称范仲淹之后'], ['厂卫评']],
    [65, ['厂卫评'], ['兵备虚实']],
    [85, ['兵备虚实'], []],
  ])('with %i eyes 异国档 opens as far', async (intel, told, hidden) => {
    await rule({ intel })
    ops().showForeignFigs()
    for (const words of told) expect(text()).toContain(words)
    for (const words of hidden) expect(text()).not.toContain(words)
  })

  it('the dead leave the files a year later, and camps without anybody with them', async () => {
    await rule({ year: 1644, intel: 50 })
    ops().showForeignFigs()
    expect(text()).toContain('皇太极（已殁）')
    reign().year = 1645
    ops().showForeignFigs()
    expect(text()).not.toMatch(/皇太极（|蒙古诸部/)
  })

  it('a chief who was slain has a file as a dead man, and nobody has one abroad who sits in the capital or whose land is ours', async () => {
    await rule({ year: 1634, intel: 50, prisoners: [{ name: '尚可喜', ab: 70, note: '', from: '辽东之役', triedQ: 0 }] })
    const { strikeChief } = await import('../www/military/rebels/chiefs')
    strikeChief('高迎祥')
    ops().showForeignFigs()
    expect(text()).toMatch(/高迎祥（已殁）.*李自成(?!（)/)
    expect(text()).not.toContain('海州人') // the captive
    expect(text()).toContain('李倧')
    ops().establishDominion('朝鲜', { status: 'annexed' })
    ops().showForeignFigs()
    expect(text()).not.toContain('李倧') // governed by magistrates of ours
  })

  it('the southern court fights nobody abroad, and is told why', async () => {
    await rule({ year: 1646, nanming: 1, nmMode: 1 })
    ops().selectForeign('日本')
    press('出 兵')
    expect(notice()).toContain('残局无力外征')
    ops().selectForeign('辽东')
    expect(panel()).toContain('先复中原，再言远略')
  })

  it('lands of the realm open where they are governed, under any name', async () => {
    await rule({}, { taiwanRetaken: 1 })
    ops().establishDominion('台湾', { status: 'vassal' })
    ops().selectForeign('大员')
    expect(panel()).toContain('藩属·羁縻')
    reign().flags.liaoRetaken = 1
    ops().selectForeign('辽东')
    expect(panel()).toContain('所属政权')
  })
})

describe('the powers', () => {
  it('those whom an older reign does not know join it', async () => {
    await rule({ siyi: { 后金: { power: 50, stab: 50, alert: 0 } } })
    await quarter()
    expect(Object.keys(reign().siyi!)).toHaveLength(14)
    expect(Math.abs(power('后金').power - 50)).toBeLessThan(9)
    expect(logged).toEqual([])
  })

  const turn = (year: number, flags: GameState['flags'] = {}) => rule({ year }, flags)
  it('history turns once, and only as far as this reign allows', async () => {
    await turn(1634)
    expect(await quarter()).toContain('察哈尔汗出痘')
    expect(power('察哈尔部').fallen).toBe(1)
    expect(await quarter()).not.toContain('察哈尔汗出痘')

    await turn(1637)
    expect(await quarter()).toContain('江华岛')
    expect(power('朝鲜').rel).toBeLessThan(-20)
    await turn(1637, { jianzhouFallen: 1 })
    expect(await quarter()).not.toContain('江华岛')
    expect(power('朝鲜').rel).toBeGreaterThan(50)
  })
  it('whoever had fled to the far north is at home again when his land has broken away', async () => {
    await rule({}, { liaoRetaken: 1 })
    Object.assign(reign().forces.qing, { men: 0.01, name: '极北遗种', leader: '—' })
    await quarter()
    expect(reign().forces.qing).toMatchObject({ men: 0.61, name: '建州残部', leader: '残部诸酋' })
  })
  it('the Qing grow from their proclamation on, which a story has told', async () => {
    await turn(1636)
    reign().siyi = { 后金: { power: 80, stab: 60, alert: 0, trend: 2 } }
    await quarter()
    expect(power('后金').trend).toBe(2)
    Object.assign(power('后金'), { power: 80 })
    reign().flags.qing = true
    expect(await quarter()).not.toContain('【四裔】大清')
    expect(power('后金').trend).toBe(3)
  })

  it('neutral tribes leave the small ones as they are', async () => {
    await rule({ fanbu: 50 })
    for (let n = 0; n < 12; n++) {
      await quarter()
      for (const name of ['土默特部', '喀尔喀蒙古', '卫拉特蒙古', '察哈尔部']) power(name).rel = 0
    }
    expect(Math.abs(reign().fanbu - 50)).toBeLessThan(4)
  })

  it('however weak, a power that lives is heard of again', async () => {
    await rule({ siyi: { 土默特部: { power: 0, stab: 50, alert: 0, trend: -2 } } })
    const told: string[] = []
    for (let n = 0; n < 40; n++) told.push(await quarter())
    expect(power('土默特部').power).toBeGreaterThanOrEqual(5)
    expect(told.join('\n')).toContain('【四裔·土默特部】')
  })

  it('who rules abroad, and who matters there, changes with the years', async () => {
    const told = async (year: number, land: string): Promise<string> => {
      await rule({ year, intel: 80 })
      ops().selectForeign(land)
      return panel()
    }
    expect(await told(1630, '日本')).toMatch(/德川家光.*德川秀忠/)
    expect(await told(1655, '日本')).toMatch(/德川家纲(?!.*彼邦人物)/)
  })

  it('nobody tells of Liaodong as his once it is ours', async () => {
    await rule({}, { liaoRetaken: 1 })
    const told: string[] = []
    for (let n = 0; n < 80; n++) told.push(await quarter())
    expect(told.join('\n')).toContain('【四裔·后金】')
    expect(told.join('\n')).not.toMatch(/】.*(沈阳|辽阳)/)
  })

  it('what is heard can be heard in any year', async () => {
    const { SIYI_EVENTS } = await import('../www/realm/foreign/neighbours/events')
    const rows = Object.values(SIYI_EVENTS).flat()
    expect(rows.filter(({ t }) => /天启|崇祯|万历|\d|皇太极|大清|薨|驾崩/.test(t))).toEqual([])
    expect(rows.filter(({ p, s, r }) => !p && !s && !r)).toEqual([])
  })

  it('gold wins those who want peace, or not; a fallen state takes none', async () => {
    await rule({ neichu: 60 })
    ops().siyiBribe('安南')
    expect(notice()).toBe('彼邦国情未立。')
    await quarter()
    Object.assign(power('安南'), { rel: 10, alert: 7 })
    await draws(0, 0.5)
    ops().siyiBribe('安南')
    expect([power('安南').rel, power('安南').alert, reign().neichu]).toEqual([22, 0, 45])
    ops().siyiBribe('安南')
    power('缅甸').fallen = 1
    ops().siyiBribe('缅甸')
    expect(reign().neichu).toBe(45)
  })
})

describe('missions', () => {
  test.each([
    ['后金', 0.08, 0.05],
    ['后金', 0.03, 0.03],
    ['喀尔喀蒙古', 0.31, 0.3],
    ['喀尔喀蒙古', 0.2, 0.2],
  ])('an envoy to %s at %f leaves the enemy’s daring at %f', async (land, before, after) => {
    await rule({ treasury: 20, enemyRate: before, intel: 70, wenguan: 50 })
    await draws(0, 0.1)
    ops().envoyDo(land)
    expect(reign().enemyRate).toBeCloseTo(after)
    expect(reign().wenguan).toBe(50)
  })
  it('talks with the enemy leak where the secret police is weak', async () => {
    await rule({ treasury: 20, intel: 69, wenguan: 50, people: 50, authority: 60 })
    await draws(0, 0.3)
    ops().envoyDo('建州')
    expect(reign()).toMatchObject({ wenguan: 42, people: 47, authority: 55, flags: { jianPeace: 1 } })
  })

  it('the war office sends one mission a quarter, each once', async () => {
    await rule({ year: 1627, treasury: 100, foreign: 33, energy: 50 })
    ops().diploAct('aomen')
    expect(notice()).toBe('时机未至——须崇祯2年后方可遣此使。')
    reign().year = 1629
    reign().provinces.云南!.unrest = 10
    ops().showWar('envoys')
    expect(text()).toContain('未解锁：外夷观感须≥35')
    ops().diploAct('miandian')
    expect(reign()).toMatchObject({ treasury: 88, foreign: 37, energy: 46 })
    expect(reign().provinces.云南!.unrest).toBe(5)
    ops().diploAct('annam')
    expect(notice()).toContain('不可连发')
    reign().quarter = 2
    ops().diploAct('miandian')
    expect(reign().treasury).toBe(88)
    ops().diploAct('annam')
    expect(reign().flags.annamTribute).toBe(1)
  })
})

describe('marriages', () => {
  it('a tribe is bound once, whichever way', async () => {
    await rule({ fanbu: 34, neichu: 20, harem: 60 })
    ops().marryAct('察哈尔部', 'chu')
    expect(notice()).toContain('须≥35')
    ops().marryAct('察哈尔部', 'qu')
    const lady = reign().haremLadies.find(({ id }) => id === 'hz_mg_察哈尔部')
    expect(lady).toMatchObject({ title: '贵人', favor: 28 })
    expect(reign()).toMatchObject({ fanbu: 40, mgLean: 12, harem: 58, neichu: 20 })
    ops().marryAct('察哈尔部', 'chu')
    expect(notice()).toContain('一部一次')
    await quarter('mrgTick')
    expect(reign().mgLean).toBe(13)
  })

  it('vassal kings marry too, and send presents at the year’s end', async () => {
    await rule({ treasury: 10, foreign: 30 })
    for (const land of ['安南', '朝鲜']) {
      ops().establishDominion(land, { status: 'vassal', unrest: 6 })
      ops().domWed(land)
    }
    expect(reign().dominions.安南).toMatchObject({ wed: 1, unrest: 0 })
    expect(await quarter('mrgTick')).toBe('')
    reign().quarter = 4
    expect(await quarter('mrgTick')).toContain('婿藩安南、朝鲜')
    expect(reign().treasury).toBe(4)
  })

  it('of three maidens he names one, and then none for three years', async () => {
    await rule({ year: 1630, neichu: 20, energy: 50, waiqi: 10 })
    const ladies = reign().haremLadies.length
    ops().haremGrand()
    const offered = answers()
    expect(new Set(offered.map((answer) => answer.textContent!.match(/（(.+?)）/)![1])).size).toBe(3)
    expect(reign().neichu).toBe(20)
    choose(0)
    expect(reign()).toMatchObject({ energy: 46, waiqi: 13 })
    expect(reign().haremLadies).toHaveLength(ladies + 1)
    reign().year = 1632
    reign().quarter = 4
    ops().haremGrand()
    expect(notice()).toContain('（1季后可再选）')
    reign().flags.grandSelAt = 16301 as never // as older reigns wrote it
    reign().year = 1633
    reign().quarter = 1
    ops().haremGrand()
    expect(answers()).toHaveLength(3)
  })

  it('no two of those whom he takes bear one name', async () => {
    await rule({ year: 1630 })
    for (let times = 0; times < 25; times++) {
      Object.assign(reign(), { year: reign().year + 3, neichu: 20, energy: 50 })
      ops().haremGrand()
      choose(times % 3)
    }
    const names = reign().haremLadies.map(({ name }) => name)
    expect([names.length >= 25, new Set(names).size]).toEqual([true, names.length])
  })
})

describe('the tribes of the north-east', () => {
  const ready = () => rule({ grain: 50, treasury: 50, energy: 50, intel: 30, foreign: 30 }, { jianzhouFallen: 1 })

  it('are behind 后金 while it stands: no war leads there, and the button says so', async () => {
    await rule({}, {})
    ops().selectForeign('东海女真')
    const march = [...document.querySelectorAll('.land-panel button')].find(({ textContent }) => textContent?.includes('出 兵'))
    expect([march?.getAttribute('aria-disabled'), march?.getAttribute('title')]).toEqual(['true', expect.stringContaining('后金未犁')])
  })
  it('a failed sweep costs men who do not come back', async () => {
    await ready()
    const { countArmy } = await import('../www/military/register/counting')
    countArmy()
    const before = reign().troops
    await draws(0.97, 1)
    ops().nvzhenPacify('东海女真', 'jiao')
    countArmy()
    expect(reign().troops).toBeCloseTo(before - 0.8, 1)
    expect(reign()).toMatchObject({ grain: 40, energy: 45 })
  })
  it('summoned, they become vassals', async () => {
    await ready()
    ops().selectForeign('东海女真')
    await draws(0, 0.5)
    press('传檄招抚诸部')
    expect(Object.keys(reign().dominions)).toEqual(['东海女真', '野人女真'])
    expect(
      ops()
        .fuListOf('东海女真')
        .every((prefecture) => reign().fuOwn[prefecture] === 'ming'),
    ).toBe(true)
    expect(panel()).toContain('藩属·羁縻')
    expect(logged).toEqual([])
  })
})
