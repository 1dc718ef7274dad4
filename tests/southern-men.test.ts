import { beforeEach, describe, expect, test } from 'vitest'
import { ruleInExile as begin, restart, untilIt } from './exile'
import { answers, buttons, dismiss, heading, logged, newDevice, notice, ops, press, reign, seeVideo, text } from './player'

// Men whom a southern court buys, turns, hunts and judges.

beforeEach(() => newDevice())

async function quarter(): Promise<string> {
  const { newReport } = await import('../www/core/report')
  const report = newReport()
  ops().nmSeasonTick(report)
  return report.lines.map((line) => line.text).join('\n')
}
const official = (id: string) => reign().officials.find((one) => one.id === id)!
const men = (id: string): number => reign().forces.ming.find((unit) => unit.id === id)?.men ?? 0
const barred = (words: string): boolean | undefined => {
  const button = buttons().find(({ textContent }) => textContent!.includes(words))
  return button && button.getAttribute('aria-disabled') === 'true'
}

describe('the sea lord', () => {
  test('is bought, hemmed in and divided, each at its price; a banquet is given once a quarter', async () => {
    await begin('longwu', { intel: 40, authority: 45 })
    ops().showZheng()
    for (const card of ['一 · 恩典', '一 · 恩典', '二 · 赐国姓', '三 · 扼其兵饷', '四 · 分化', '五 · 厂卫密网']) press(card)
    const { nmZheng, neichu, treasury, intel, authority, flags } = reign()
    expect([nmZheng, neichu, treasury, intel, authority, flags.nm_zhengWatched]).toEqual([{ loyalty: 35, ambition: 42 }, 15, 285, 15, 42, 1])
    expect([barred('一 · 恩典'), barred('二 · 赐国姓'), text().includes('朱成功已入御营')]).toEqual([true, undefined, true])
    reign().quarter = 4
    ops().showZheng()
    press('一 · 恩典')
    expect(reign().nmZheng!.loyalty).toBe(43)
  })
  test('the guards of the pass are none of his sailors; his treason fails, and he is hunted and judged although the enemy is strong', async () => {
    await begin('longwu', { neichu: 300, intel: 130 })
    ops().showZheng()
    press('七 · 遣军协守')
    expect([heading(), men('zhengshui'), reign().troops, reign().grain]).toEqual(['王师上关', 8, 12, 142])
    press('知道了')
    expect(text()).toContain('关门之钥，半在朝廷')
    expect(ops().nmErchenCatchable('郑芝龙')).toBe(false)
    reign().nmZheng = { loyalty: 5, ambition: 99 }
    expect(await quarter()).toContain('有惊无险')
    expect([ops().nmOwnerOf('福建'), ops().nmErchenCatchable('郑芝龙'), ops().nmErchenCatchable('洪承畴')]).toEqual(['own', true, false])
    ops().showZheng()
    expect(text()).toContain('其名在【贰臣榜】')
    ops().showErchen()
    press('厂卫缉拿')
    await restart() // he is still in chains when the app comes back
    expect(heading()).toBe('缇骑得手 · 郑芝龙押解到行在')
    const { zhengtong = 50 } = reign()
    press('斩首弃市')
    expect([reign().flags.nmErchenCaught, reign().zhengtong]).toEqual([{ 郑芝龙: '弃市' }, zhengtong + 4])
    expect([text().includes('已伏法'), ops().nmErchenCatchable('郑芝龙')]).toEqual([true, false])
    expect(logged).toEqual([])
  })
  test('with too few of its own men the court has nobody to send to the pass', async () => {
    await begin('longwu')
    for (const unit of reign().forces.ming) if (unit.id !== 'zhengshui') unit.men = 0.3
    ops().nmZhengCard(7)
    expect([notice().includes('总不能请他的人来防他'), reign().flags.nm_xianxiaGar]).toEqual([true, undefined])
  })
  test('is called to court once a quarter; he comes without his army, or raises his own flag', async () => {
    const seen = new Map<string, unknown>()
    const start = (): Promise<void> => begin('longwu', { authority: 69, nmZheng: { loyalty: 54, ambition: 60 } })
    await start()
    ops().nmZhengCard(6)
    expect([notice().includes('时机未至'), heading()]).toEqual([true, ''])
    await untilIt(
      () => seen.size === 2,
      start,
      () => {
        Object.assign(reign(), { authority: 70 })
        ops().nmZhengCard(6)
        const { flags, nmZheng, authority } = reign()
        seen.set(heading(), [men('zhengshui'), nmZheng, authority, flags.nm_zhengGone])
        dismiss()
        if (heading()) press('好')
        ops().nmZhengCard(6)
        expect(heading()).toBe('')
      },
    )
    expect(Object.fromEntries(seen)).toEqual({
      兵权归朝: [4.8, { loyalty: 54, ambition: 0 }, 82, 1],
      '郑芝龙警觉，拂袖归第': [8, { loyalty: 39, ambition: 100 }, 70, undefined],
    })
  })
  test('no edict reaches him or his kin until his army obeys the throne', async () => {
    await begin('longwu', { authority: 80, intel: 60, energy: 90 })
    for (const id of ['zzl', 'zhk']) {
      for (const order of ['dismissOfficial', 'graftAct', 'pinDemote'] as const) {
        ops()[order](id)
        expect([order, notice().includes('锁拿'), official(id).pos]).toEqual([order, true, official(id).pos])
      }
    }
    reign().flags.nm_zhengGone = 1
    ops().dismissOfficial('zzl')
    expect(official('zzl').pos).toBe('革职闲住')
  })
  test.each([
    ['luwang', '轮不到绍兴操心'],
    ['yongli', '没有平敌侯这个人'],
  ] as const)('is no matter of the court of %s', async (regime, words) => {
    await begin(regime)
    ops().showZheng()
    expect([heading(), text().includes(words)]).toEqual(['海上 · 郑氏', true])
    const { neichu } = reign()
    ops().nmZhengCard(1)
    expect(reign().neichu).toBe(neichu)
    press('知道了')
    expect(heading()).toBe('')
  })
  test('his death leaves his army to the court', async () => {
    await begin('longwu')
    official('zzl').dead = true
    ops().showZheng()
    expect([reign().flags.nm_zhengGone, reign().nmZheng!.ambition, answers().length, text().includes('自此姓朱')]).toEqual([1, 0, 1, true])
  })
})

describe('garrisons of the enemy', () => {
  const approach = (): void => {
    ops().nmDefect()
    press('遣使策反')
  }
  test('turn with their province: the commander serves at court, his army in the register', async () => {
    const before: number[] = []
    await untilIt(
      () => heading() === '南直隶反正！',
      async () => {
        await begin('longwu', { intel: 60 })
        reign().provinces.南直隶!.nmOwner = 'rival'
        before[0] = reign().troops
      },
      approach,
    )
    const { provinces, troops, treasury, intel, forces, flags } = reign()
    expect([ops().nmOwnerOf('南直隶'), provinces.南直隶!.occupied, troops - before[0]!, treasury, intel, forces.qing.men]).toEqual([
      'own',
      undefined,
      2,
      288,
      45,
      20.5,
    ])
    expect([men('fanzheng_南直隶'), official('fz_lcd').name, official('fz_lcd').pos, flags.nmdefect_lcd]).toEqual([2, '李成栋', '反正军都督', 1])
    await restart()
    press('重赏反正诸将')
    expect(reign().treasury).toBe(283)
    // lost again, it has nobody left who could be approached
    provinces.南直隶!.occupied = true
    ops().nmDefect()
    expect(buttons().filter(({ textContent }) => textContent!.includes('遣使策反')).length).toBe(1)
    expect(logged).toEqual([])
  })
  test('or hang the envoy; the enemy grows, but never beyond its ceiling and never from its ruins', async () => {
    for (const [before, after] of [
      [22, 22.5],
      [34, 34],
      [2, 2],
    ] as const) {
      await untilIt(
        () => heading() === '策反事泄',
        () => begin('longwu', { intel: 15 }),
        () => {
          reign().forces.qing.men = before
          approach()
        },
      )
      expect([reign().forces.qing.men, reign().zhengtong, reign().provinces.南直隶!.occupied]).toEqual([after, 52, true])
    }
  })
  test('what cannot be paid is refused, and a province without such a commander is none of them', async () => {
    await begin('longwu', { treasury: 11, intel: 60 })
    ops().nmDefectGo('南直隶')
    expect([notice().includes('国库不足十二万'), reign().intel]).toEqual([true, 60])
    Object.assign(reign(), { treasury: 50, intel: 14 })
    ops().nmDefectGo('南直隶')
    expect([notice().includes('厂卫耳目不足'), reign().treasury]).toEqual([true, 50])
    reign().intel = 60
    ops().nmDefectGo('山东')
    expect([reign().treasury, heading()]).toEqual([50, ''])
  })
  test('a watched video spreads the edicts for one quarter', async () => {
    await begin('longwu', { intel: 15 })
    ops().nmDefect()
    expect(text()).toContain('成算约 39%')
    press('看广告')
    seeVideo()
    expect([text().includes('成算约 54%'), barred('看广告')]).toEqual([true, undefined])
    ops().nmDefectBoost()
    expect(notice()).toContain('过犹不及')
    reign().quarter = 4
    ops().nmDefect()
    expect(text()).toContain('成算约 39%')
  })
  test('neighbours of a province that was won back may come over, the old capital and Liaodong never', async () => {
    await begin('longwu')
    expect(ops()._nmWangfengCands('山东').sort()).toEqual(['南直隶', '河南'].sort())
    expect(ops()._nmWangfengCands('云南')).toEqual([])
  })
})

describe('the list of turncoats', () => {
  const beginWeak = async (): Promise<void> => {
    await begin('luwang', { neichu: 100, intel: 130 })
    reign().forces.qing.men = 8
  }
  test('a hunt is paid for, fails, and rests two quarters; a refused one does not', async () => {
    const start = async (): Promise<void> => {
      await beginWeak()
      reign().intel = 0
    }
    await start()
    reign().neichu = 5
    ops().nmHuntErchen('吴三桂')
    expect([notice().includes('内帑不足六万'), reign().flags.nmHuntCd]).toEqual([true, undefined])
    await untilIt(
      () => notice().includes('踪迹将得而复失'),
      start,
      () => ops().nmHuntErchen('吴三桂'),
    )
    expect([reign().neichu, reign().energy]).toEqual([94, 96])
    Object.assign(reign(), { quarter: 4, intel: 130 })
    ops().nmHuntErchen('吴三桂')
    expect([notice().includes('过两季再遣'), reign().neichu]).toEqual([true, 94])
    Object.assign(reign(), { year: 1646, quarter: 1 })
    ops().nmHuntErchen('吴三桂')
    expect(heading()).toBe('缇骑得手 · 吴三桂押解到行在')
  })
  test('the general of the river is hunted once he has gone over, and whoever came back to us is not', async () => {
    await begin('luwang')
    expect(ops().nmErchenCatchable('方国安')).toBe(false)
    reign().flags.nm_fangBetrayed = 1
    expect(ops().nmErchenCatchable('方国安')).toBe(true)
    reign().forces.qing.men = 8
    expect([ops().nmErchenCatchable('洪承畴'), ops().nmErchenCatchable('张三')]).toEqual([true, false])
    Object.assign(reign().flags, { nmdefect_hong_nm: 1 })
    expect(ops().nmErchenCatchable('洪承畴')).toBe(false)
  })
  test('the reckoning judges who is in prison, and nobody twice', async () => {
    await beginWeak()
    for (const [name, sentence] of [
      ['吴三桂', '极刑'],
      ['洪承畴', '系之狱'],
    ] as const) {
      ops().nmHuntErchen(name)
      press(sentence)
    }
    expect(reign().flags.nmErchenCaught).toEqual({ 吴三桂: '极刑', 洪承畴: 1 })
    ops().nmAutumn()
    expect(heading()).not.toContain('秋后算账')
    reign().nmMilestones = { m3: 1 }
    ops().showErchen()
    expect(barred('秋后算账')).toBe(true) // Nanjing has been lost again
    delete reign().provinces.南直隶!.occupied
    reign().provinces.南直隶!.nmOwner = 'own'
    ops().showErchen()
    press('开 · 秋后算账大典')
    const { zhengtong = 0 } = reign()
    press('宽其死罪')
    expect([text().includes('洪承畴（禁锢终身）'), text().includes('先前伏法者：吴三桂')]).toEqual([true, true])
    expect([reign().flags.nmErchenCaught, reign().zhengtong]).toEqual([{ 吴三桂: '极刑', 洪承畴: '禁锢终身' }, zhengtong + 4])
    press('退朝')
    ops().nmAutumn()
    expect(notice()).toContain('大典已毕')
    ops().nmErchenPunish('洪承畴', 'zu')
    expect(reign().flags.nmErchenCaught!.洪承畴).toBe('禁锢终身')
  })
  test('the harshest sentence is read only after a video', async () => {
    await begin('longwu', { nmMilestones: { m3: 1 } })
    delete reign().provinces.南直隶!.occupied
    ops().nmAutumn()
    press('看广告')
    expect(reign().flags.nm_autumnDone).toBeUndefined()
    seeVideo()
    expect([heading(), reign().flags.nm_autumnDone]).toEqual(['秋后算账 · 公审定谳', 1])
    expect(text()).toContain('贰臣尚多逋逃敌境')
  })
})

test('the ledger tells why each province sends less, and its sum is the income of the quarter', async () => {
  await begin('longwu')
  ops().openTreasury()
  press('分省黄册')
  const told: Record<string, string> = {}
  for (const name of ['福建', '湖广', '广东', '浙江', '山东', '四川']) {
    press(name)
    told[name] = document.querySelector('.chosen')!.textContent!
  }
  expect(told).toEqual({
    福建: expect.stringContaining('郑氏截留 ×0.65'),
    湖广: expect.stringContaining('拉锯·半入 ×0.5'),
    广东: expect.stringContaining('遥奉正朔 ×0.35'),
    浙江: expect.stringContaining('彼朝所据'),
    山东: expect.stringContaining('陷于清'),
    四川: expect.stringContaining('大西据其地'),
  })
  const { income } = ops()._calcSeasonIncome()
  expect(text()).toContain(`合本季季入 ${income} 万两`)
  reign().provinces.浙江!.occupied = true // the enemy has taken it from the other court
  ops().showNmProvRevenue()
  press('浙江')
  expect(document.querySelector('.chosen')!.textContent).toContain('陷于清')
})
