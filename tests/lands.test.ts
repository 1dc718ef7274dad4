import { beforeEach, describe, expect, test } from 'vitest'
import type { PrefectRecord } from '../www/officials/register/prefects'
import type { Conquest } from '../www/realm/foreign/dominions'
import { newDevice, ops, press, reign } from './player'
import { rule } from './quarters'

// Who holds which land: the register of conquests, and the prefectures of provinces that fall and come back.

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
  await rule({ year: 1632 })
})

describe('the register of lands', () => {
  test('every name of a land finds its one record', () => {
    const { 后金: jin } = Object.assign(reign().dominions, { 后金: { status: 'annexed', morale: 50, unrest: 0 } })
    expect(['建州', '后金'].map((name) => ops().establishDominion(name, {}))).toEqual([jin, jin])
    expect(['苦夷', '苦夷岛', '台湾府', '大员', '朝鲜', 'constructor'].map(ops().domKey)).toEqual([
      '苦夷岛',
      '苦夷岛',
      '台湾',
      '台湾',
      '朝鲜',
      'constructor',
    ])
  })

  test('an old save that knows a land by its other name keeps it', async () => {
    const { repairSave } = await import('../www/core/reign/repairs')
    const land = { status: 'annexed', morale: 50, unrest: 7 } as const
    Object.assign(reign(), { form: 0, dominions: { 建州: land } })
    repairSave()
    expect(reign().dominions).toMatchObject({ 后金: { unrest: 7 } })
    expect(reign().dominions.建州).toBeUndefined()
  })

  test('台湾 cannot be entered before it is won', () => {
    expect([ops().establishDominion('台湾府', {}), reign().dominions]).toEqual([undefined, {}])
    reign().flags._war_taiwanw = 1
    ops().establishDominion('台湾府', {})
    expect(Object.keys(reign().dominions)).toEqual(['台湾'])
  })

  test.each<[string, object, Conquest, object]>([
    ['nothing said', {}, {}, { status: 'vassal', unrest: 50, morale: 45, tax: 3, guihua: 25, sinceY: 1632 }],
    ['a quiet port', {}, { status: 'port', unrest: 0, tax: 0 }, { unrest: 0, tax: 0, guihua: 30 }],
    [
      'one that broke away before',
      { _hate_朝鲜: 1 },
      { status: 'annexed', unrest: 85, note: '旧邦' },
      { unrest: 95, guihua: 3, note: '其国复立未久，遗民恨明入骨——旧邦' },
    ],
  ])('what a conquest yields: %s', (_, flags, conquest, found) => {
    Object.assign(reign().flags, flags)
    const told: string[] = []
    expect(ops().establishDominion('朝鲜', conquest, told)).toMatchObject(found)
    expect(told).toHaveLength(1)
  })

  test('a hostile save brings no nonsense into it', async () => {
    const { soundState } = await import('../www/core/saves/check')
    const dominions = { 朝鲜: { status: 'mine', unrest: 'x', guihua: {}, _zhenfu: 'yes', governor: 7 }, 日本: 3 }
    const sound = soundState({ ...reign(), dominions, fuOwn: { 开封府: 'nobody', 归德府: 'qing' } } as object)!
    expect([sound.dominions, sound.fuOwn]).toEqual([{ 朝鲜: { status: 'vassal', morale: 50, unrest: 30 } }, { 归德府: 'qing' }])
  })
})

describe('a province changes hands', () => {
  const prefectures = (): readonly string[] => ops().fuListOf('河南')
  const fill = async (): Promise<string[]> => {
    const { prefectureTints } = await import('../www/realm/map/prefecture-tints')
    return prefectureTints().flatMap(({ land, fill }) => (prefectures().includes(land) ? fill : []))
  }
  const prefect = (trait: PrefectRecord['trait']): PrefectRecord => ({ name: '某', trait, faction: '中立', ability: 50, graft: 20 })

  test('nobody tells of a seat that has fallen, though its province stands', async () => {
    const { isBehind } = await import('../www/realm/map/spoken-of')
    Object.assign(reign(), { fuRaided: { 太原府: 'qing', 应天府: 'lost', 扬州府: 'qing' } })
    expect(['太原醋坊走水', { t: '南京画谱' }, '扬州烛工', '山西米贵', '开封米贵'].map(isBehind)).toEqual([true, true, true, false, false])
  })

  test('it falls, the map shows it, and the court is moved once however many prefects die', async () => {
    const { ensureFuOff } = await import('../www/officials/register/prefects')
    const { seedWith } = await import('../www/core/random')
    seedWith(3)
    Object.assign(reign(), { authority: 50, people: 50, wenguan: 50, partyHeat: 20 })
    Object.assign(reign().provinces.河南!, { disaster: '', lostTo: 'rebels' })
    for (const key of prefectures()) ensureFuOff()[key] = prefect('清')
    Object.assign(reign(), { fuRaided: { 开封府: 'qing' }, fuCap: { 归德府: 1 } })
    const { newReport } = await import('../www/core/report')
    const report = newReport()
    const official = reign().officials.find(({ post, dead }) => post && !dead)!
    ensureFuOff()[prefectures()[0]!]!.oid = official.id
    ops().fuSetProv('河南', 'daxi', report)
    expect(report.lines.map(({ text }) => text.split(' ', 2))).toEqual([['河南各府陷——知府', official.name]])
    expect(new Set(await fill())).toEqual(new Set(['url(#held-by-rebels)']))
    expect(await fill()).toHaveLength(prefectures().length)
    const [, dead, fled] = /^河南陷——郡守死难 (\d+) 员、逃归候勘 (\d+) 员/.exec(reign().log[reign().log.length - 1]!)!
    expect([Number(dead) + Number(fled), Number(dead) > 2]).toEqual([prefectures().length, true])
    expect([reign().authority, reign().people, reign().fuRaided, reign().fuCap]).toEqual([51, 51, {}, {}])
    expect(prefectures().some((key) => reign().fuOff![key])).toBe(false)

    delete reign().provinces.河南!.lostTo
    ops().fuSetProv('河南', null)
    expect(await fill()).toEqual([])
    expect(prefectures().every((key) => reign().fuOff![key]?.name)).toBe(true)
    expect(reign().log[reign().log.length - 1]).toBe(`河南既复，吏部铨补郡守 ${prefectures().length} 员`)
  })

  test('a war wins each prefecture once; the last stage brings in what is left', async () => {
    const { offer } = await import('../www/core/ops')
    const tables = { WAR_STAGE_FU: ops().WAR_STAGE_FU, WAR_TARGETS: ops().WAR_TARGETS }
    offer({
      WAR_STAGE_FU: {
        liao: {
          stages: [
            ['广宁', '无此城'],
            ['广宁', '义州'],
          ],
          xiParents: ['辽东'],
        },
      },
      WAR_TARGETS: [{ id: 'liao', stages: ['一', '二'] }],
    })
    try {
      const all = ops().fuListOf('辽东')
      expect([ops().fuWarStageFlip('liao', 0), ops().fuWarStageFlip('liao', 7), ops().fuWarStageFlip('nihon', 0)]).toEqual([
        [ops()._fuDisp('广宁')],
        [],
        [],
      ])
      expect(ops().fuWarXi('liao')).toHaveLength(all.length - 1)
      expect(all.every((key) => reign().fuOwn[key] === 'ming' && reign().fuCap[key])).toBe(true)
      expect(ops().fuWarXi('punish_建州')).toEqual(ops().fuListOf('后金').map(ops()._fuDisp))
      // a reign that fought before captures were written down
      Object.assign(reign(), { fuOwn: {}, fuCap: {}, wars: { liao: { stage: 1 } }, fuOff: { 义州: prefect('循') } })
      ops().fuOwnInit()
      expect([reign().fuOwn.广宁, reign().fuOwn.义州, reign().fuOff]).toEqual(['ming', 'qing', {}])
    } finally {
      offer(tables)
    }
  })
})
