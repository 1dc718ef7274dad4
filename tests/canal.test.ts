import { beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { OfficialRecord } from '../www/officials/register/official'
import type { CanalState } from '../www/realm/canal/canal'
import { campaign } from './campaign'
import { buttons, choose, heading, newDevice, notice, ops, press, reign, text } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The Grand Canal, and what the ministries do by themselves.

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
  await import('../www/realm/canal')
  await import('../www/realm/delegation')
})
type Quarter =
  | 'impeachBotchers'
  | 'caoyunTick'
  | 'payDelegation'
  | 'relieveByMinistry'
  | 'teachByMinistry'
  | 'yieldReforms'
  | 'feedStationedTroops'
  | 'settleGranary'
  | 'tellAccounts'
async function settle(...steps: Quarter[]): Promise<string[]> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  for (const step of steps) ops()[step](report)
  return report.lines.map((line) => line.text)
}
const calm = { year: 1632, quarter: 3, treasury: 100, grain: 200, energy: 20 } satisfies Partial<GameState>
const begin = (changes: Partial<GameState> = {}, flags: GameState['flags'] = {}) => rule({ ...calm, ...changes }, flags)
const canal = (changes: Partial<CanalState> = {}): CanalState => Object.assign(ops()._cy(), changes)
function quiet(): void {
  for (const province of Object.values(reign().provinces)) for (const key of ['disaster', 'disasterLv'] as const) delete province[key]
}
const governed = (changes: Partial<OfficialRecord>): OfficialRecord => {
  const official = someone({ pin: 3, ...changes })
  reign().officials.push(official)
  canal({ gov: official.id })
  return official
}

describe('the canal', () => {
  test.each<[string, Partial<CanalState>, Partial<OfficialRecord> | null, number]>([
    ['clear', { silt: 39.9 }, null, 1],
    ['shallow, and nobody governs', { silt: 40 }, null, 0.883],
    ['choked, and nobody governs', { silt: 70 }, null, 0.749],
    ['shallow under an able man', { silt: 40 }, { ability: 70, graft: 20 }, 0.95],
    ['choked under an able thief', { silt: 70 }, { ability: 75, graft: 60 }, 0.794],
    ['the same with new boats', { silt: 70, shipQ: 3 }, { ability: 75, graft: 60 }, 0.844],
    ['clear under a great thief', { silt: 0 }, { ability: 50, graft: 80 }, 0.94],
  ])('what comes through: %s', async (_, state, governor, share) => {
    await begin()
    canal(state)
    if (governor) governed(governor)
    expect(ops().canalGrainK()).toBe(share)
  })

  test('an able governor and new boats: the screen tells the rate, and the next harvest shows it', async () => {
    await begin()
    const { vacateOffice } = await import('../www/officials/register/leaving')
    const able = someone({ name: '能臣', pin: 3, ability: 99, graft: 10, post: '山东', postRole: '布政使', pos: '山东·布政使' })
    reign().officials.push(able)
    canal({ silt: 75 })
    const harvest = async (): Promise<number> => {
      const { newReport } = await import('../www/core/report')
      const report = newReport()
      ops().settleGranary(report)
      return report.books.harvest
    }
    const before = await harvest()
    ops().showCaoyun()
    expect(text()).toContain('0.749')
    press('简任总督')
    expect(text()).toContain('（现任山东布政使，将卸任赴淮）')
    press('能臣')
    press('修造漕船')
    expect(text()).toContain('0.86')
    expect([able.post, able.pos, reign().treasury, reign().energy]).toEqual([null, '漕运总督（驻淮安）', 90, 18])
    expect((await harvest()) / before).toBeCloseTo(0.86 / 0.749, 1)
    expect(
      buttons()
        .find((button) => button.textContent!.includes('修造漕船'))!
        .getAttribute('aria-disabled'),
    ).toBe('true')

    press('罢黜总督')
    expect([canal().gov, able.pos, able._caoyun]).toEqual([null, '候任京师', undefined])
    expect((await settle('caoyunTick')).join()).not.toContain('阙员') // the emperor knows: it was he
    vacateOffice(able.id)
  })

  test('a governor of low rank must be a great talent, and a soldier is none', async () => {
    await begin({ officials: [someone({ name: '小吏', pin: 7, ability: 60 }), someone({ name: '武夫', pin: 2, ability: 90, faction: '军门' })] })
    const [clerk, soldier] = reign().officials as [OfficialRecord, OfficialRecord]
    for (const { id } of [clerk, soldier]) ops().caoyunRenDo(id)
    expect([canal().gov, notice()]).toEqual([null, '漕运总督系方面之任——小吏资序未及（七品），骤领则物议不服。先【特擢】其品，或另择老成。'])
  })

  test('whoever dies in office is missed once', async () => {
    await begin()
    const { die } = await import('../www/officials/register/death')
    const official = governed({ ability: 80 })
    expect(await settle('caoyunTick')).toEqual([])
    die(official, '病卒')
    const missed = '漕运总督阙员——其人或故或系，漕政无首，宜赴【朝政▾·漕运】速简新任。'
    expect([await settle('caoyunTick'), await settle('caoyunTick')]).toEqual([[missed], []])
  })

  test("where Huai'an is lost nobody governs, hires or strikes until it is won back", async () => {
    await begin()
    const official = governed({ name: '漕臣', ability: 80 })
    canal({ silt: 50, gang: 20 })
    reign().provinces.南直隶!.lostTo = 'rebels'
    expect([await settle('caoyunTick'), official.pos, canal().gov, heading()]).toEqual([
      ['淮安既陷——漕运总督 漕臣 缒城逃归，待罪阙下。'],
      '逃归候勘',
      null,
      '',
    ])
    for (const deed of ['jun', 'xiu', 'gu', 'ren'] as const) ops().caoyunAct(deed)
    ops().caoyunRenDo(official.id)
    expect([reign().treasury, reign().energy, canal().gov, notice()]).toEqual([100, 20, null, expect.stringContaining('淮安陷于敌手')])
    delete reign().provinces.南直隶!.lostTo
    ops().caoyunAct('jun')
    expect(reign().treasury).toBe(70)
  })

  test("a governor who leads an army leads on when Huai'an falls", async () => {
    await begin()
    const official = governed({ name: '漕臣', campaign: 1, _caoyun: 1 })
    reign().expedition = campaign({ official: 1, genId: official.id, men: 2, drawn: { bu: 2 } })
    reign().provinces.南直隶!.lostTo = 'rebels'
    expect(await settle('caoyunTick')).toEqual(['淮安既陷——漕运总督 漕臣 统兵在外，督署已失。'])
    expect([official.pos, official.campaign, official._caoyun, reign().expedition?.genId]).toEqual(['候任京师', 1, undefined, official.id])
  })

  test('a quarter brings mud, works take it away, and a flood counts once', async () => {
    await begin()
    quiet()
    await settle('caoyunTick')
    expect(canal()).toMatchObject({ silt: 25.8, gang: 50.5 })
    Object.assign(reign().works, { caoyun: 2, huanghe: 3 })
    await settle('caoyunTick')
    expect(canal().silt).toBe(24.4)
    Object.assign(reign(), { works: {} })
    Object.assign(reign().provinces.河南!, { disaster: '水患', disasterLv: '严重' })
    const [breach] = await settle('caoyunTick')
    expect([breach, canal().silt, reign().grain]).toEqual([expect.stringContaining('河南河决'), 37.9, 192])
    expect(await settle('caoyunTick')).toEqual([])
  })

  test('a clear channel is not dredged, nor are willing boatmen hired: the silver stays', async () => {
    await begin({ treasury: 100 })
    canal({ silt: 0, gang: 100 })
    ops().caoyunAct('jun')
    ops().caoyunAct('gu')
    expect(reign().treasury).toBe(100)
  })

  test('hungry boatmen strike; a beating halves the grain of one quarter', async () => {
    await begin({ treasury: 5 })
    quiet()
    canal({ silt: 50, gang: 20 })
    await settle('caoyunTick')
    expect(heading()).toContain('漕丁鼓噪')
    const [pay] = buttons().filter((button) => button.textContent!.includes('发帑抚恤'))
    expect(pay!.getAttribute('aria-disabled')).toBe('true')
    choose(1)
    const now = ops().canalGrainK()
    reign().quarter = 4
    expect([now, ops().canalGrainK(), canal().gang]).toEqual([0.883, 0.442, 9.5])
    expect((await settle('settleGranary', 'tellAccounts')).join()).toContain('折半')
  })
})

describe('what the ministries do by themselves', () => {
  const minister = (board: '户' | '礼', changes: Partial<OfficialRecord>): OfficialRecord => {
    const official = someone({ pos: `${board}部尚书`, pin: 2, ...changes })
    reign().officials.push(official)
    reign().liubu[board] = official.id
    return official
  }

  test('the worst disaster is relieved first, each in its turn, and counts in the quarter that begins', async () => {
    await begin({ officials: [], quarter: 4 }, { weizheng: { relief: true } })
    quiet()
    minister('户', { ability: 59, graft: 55 })
    const { 四川: mild, 陕西: first, 河南: second } = reign().provinces
    Object.assign(mild!, { disaster: '旱', disasterLv: '轻', unrest: 90 })
    Object.assign(first!, { disaster: '旱', disasterLv: '严重', unrest: 60 })
    Object.assign(second!, { disaster: '旱', disasterLv: '严重', unrest: 8, morale: 97 })
    const [told] = await settle('relieveByMinistry')
    expect(told).toContain('陕西灾黎得恤——动乱-4')
    expect(told).toContain('其中有渗漏')
    expect([reign().treasury, first!.unrest, reign().flags.relieved_16331]).toEqual([80, 56, ['陕西']])
    Object.assign(reign(), { year: 1633, quarter: 1 })
    await settle('relieveByMinistry')
    expect([second!.unrest, second!.morale, reign().flags.relieved_16332]).toEqual([5, 97, ['河南']])
  })

  test('a ministry without a head can only be relieved of the task', async () => {
    await begin({ officials: [] })
    ops().showWeizheng()
    expect(
      buttons()
        .filter((button) => button.textContent!.includes('委其代办'))
        .map((button) => button.getAttribute('aria-disabled')),
    ).toEqual(['true', 'true'])
    const head = minister('户', {})
    ops().showWeizheng()
    press('委其代办')
    expect(reign().flags.weizheng).toEqual({ relief: true })
    head.dead = true
    ops().showWeizheng()
    expect(text()).toContain('堂官阙——不可代办')
    press('收回亲裁')
    expect(reign().flags.weizheng).toEqual({ relief: false })
  })

  test('after two years the censors protest, once', async () => {
    await begin({ partyHeat: 20, wenguan: 50 }, { weizheng: { relief: true, jiao: true } })
    const told: string[] = []
    for (let i = 0; i < 12; i++) told.push(...(await settle('payDelegation')))
    expect([told.length, reign().wenguan, Math.round(reign().partyHeat * 10)]).toEqual([1, 48, 236])
    reign().flags.weizheng = {}
    await settle('payDelegation')
    expect(reign().flags._wzStreak).toBeUndefined()
  })

  test('schools and garrisons of new lands are paid for, or wait', async () => {
    const land = { status: 'annexed', morale: 50, unrest: 6, guihua: 69, _zhenfu: 1 } as const
    await begin({ officials: [], dominions: { 朝鲜: { ...land }, 日本: { ...land, status: 'vassal' } } }, { weizheng: { jiao: true } })
    minister('礼', { ability: 80 })
    await settle('teachByMinistry', 'teachByMinistry', 'feedStationedTroops')
    expect([reign().dominions.朝鲜, reign().dominions.日本, reign().treasury]).toMatchObject([
      { guihua: 73, unrest: 5 },
      { guihua: 69, unrest: 5 },
      92,
    ])
    reign().treasury = 0.5
    await settle('feedStationedTroops')
    expect(reign().treasury).toBe(0.5)
  })

  test('reforms bear fruit every quarter, and twice a year it is told', async () => {
    await begin({ army: 50, quarter: 2, tech: { points: 0, tree: {}, picks: { jun: { 0: [0, 1], 1: [0] }, nong: { 0: [0, 1] }, wei: { 0: [2] } } } })
    expect(await settle('yieldReforms')).toEqual(['新政渐效：已颁 6 政，其效绵绵——粮+1.0万石、军心渐振、耳目渐密（非一日之功，逐季而长）。'])
    reign().quarter = 3
    expect([await settle('yieldReforms'), reign().army, reign().grain]).toEqual([[], 51, 202])
  })

  test('a pardon disbands the small and leaves the great', async () => {
    const band = { name: '土寇', supply: 50, support: 50 }
    await begin()
    reign().forces.rebels = { 山西: { ...band, men: 2.9 }, 陕西: { ...band, men: 3 }, 河南: { ...band, men: 0 } }
    ops().zhaoAnBang()
    expect(reign().treasury).toBe(100)
    press('颁行天下')
    expect(notice()).toContain('散伙归农者 0.9 万')
    expect(notice()).toContain('老营已立者 1 股')
    ops().zhaoAnBang()
    expect([reign().forces.rebels.山西!.men, reign().forces.rebels.陕西!.men, reign().treasury, notice()]).toEqual([
      2.03,
      3,
      90,
      '今岁已颁招安榜——恩诏不可屡下，屡则轻。',
    ])
  })

  test('a weak son may give the throne back', async () => {
    const { seedWith } = await import('../www/core/random')
    await begin({ authority: 24 }, { taishang: { name: '朱某', era: '崇祯' } })
    for (let seed = 1; !reign().flags._fubiY; seed++) {
      seedWith(seed)
      ops().stirRetiredEmperor()
    }
    expect(text()).toContain('崇祯旧君')
    press('奉迎太上皇复辟')
    expect([reign().emperorName, reign().flags.taishang, reign().authority]).toEqual(['朱某', undefined, 34])
  })

  test('who botched his task is impeached at once, until there are reforms and the court speaks of him', async () => {
    const link = (target: string) => ({ target, what: '清丈山东', why: '才不胜任' })
    await begin({ authority: 50 }, { _ccImpeachNext: [link('庸臣'), link('亡者')] })
    const botcher = someone({ name: '庸臣', loyalty: 50 })
    reign().officials.push(botcher, someone({ name: '亡者', dead: true }))
    await settle('impeachBotchers')
    expect([heading(), text()]).toEqual(['弹劾 · 庸臣办差不力', expect.stringContaining('清丈山东')])
    press('下旨申饬')
    expect([botcher.loyalty, reign().authority, heading(), reign().flags._ccImpeachNext]).toEqual([45, 51, '', undefined])

    Object.assign(reign(), { tech: { points: 0, tree: {}, picks: { jun: { 0: [0] } } } }).flags._ccImpeachNext = [link('庸臣')]
    await settle('impeachBotchers')
    expect([heading(), reign().flags._ccImpeachNext?.length]).toEqual(['', 1])
  })
})
