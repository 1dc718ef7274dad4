import { beforeEach, describe, expect, test } from 'vitest'
import type { OfficialRecord } from '../www/officials/register/official'
import type { ProvinceRecord } from '../www/realm/provinces/province'
import { heading, key, newDevice, notice, ops, press, reign, text, wait } from './player'
import { rule } from './quarters'
import { someone } from './someone'

beforeEach(async () => {
  await newDevice()
  await import('../www/realm/provinces/offices')
})

const province = (name: string): ProvinceRecord => reign().provinces[name]!
const panel = (): string => document.querySelector('.land-panel')?.textContent?.replace(/\s+/g, ' ') ?? ''

test.each<[string, string, object, string | undefined]>([
  ['a home province', '山东', {}, '山东'],
  ['a new land under a name that maps use', '台湾府', { 台湾: { status: 'annexed' } }, 'dominion 台湾'],
  ['a new land that is governed as a province', '朝鲜', { 朝鲜: { status: 'province' } }, '朝鲜'],
  ['the enemy’s Liaodong', '辽东', {}, 'foreign 辽东'],
])('%s opens in its own panel', async (_, name, dominions, shown) => {
  const { morale, unrest, fort } = { morale: 50, unrest: 30, fort: 3 }
  await rule({ dominions: dominions as ReturnType<typeof reign>['dominions'] })
  if ('朝鲜' in dominions) reign().provinces.朝鲜 = { morale, unrest, fort }
  const opened: string[] = []
  const abroad = {
    selectDominion: (land: string) => opened.push(`dominion ${land}`),
    selectForeign: (land: string) => opened.push(`foreign ${land}`),
  }
  const before = { ...ops() }
  Object.assign(ops(), abroad)
  ops().selectLand(name)
  for (const name in abroad) Reflect.deleteProperty(ops(), name)
  Object.assign(ops(), before)
  expect(opened[0] ?? document.querySelector<HTMLElement>('.land-panel .sheet')?.dataset.lit).toBe(shown)
})

test('the second half of a double click on the map orders nothing in the panel that the first half has opened', async () => {
  await rule()
  const from = performance.now()
  const half = (at: Element, detail: number, ms: number): string => {
    for (const event of [new MouseEvent('pointerdown', { bubbles: true }), new MouseEvent('click', { bubbles: true, detail })]) {
      Object.defineProperty(event, 'timeStamp', { value: from + ms })
      at.dispatchEvent(event)
    }
    return panel()
  }
  half(document.querySelector('#realm > .land')!, 1, 60_000)
  void (await import('../www/core/press')).press('tapLand', '山东') // as the map answers
  const close = document.querySelector('.land-panel .close')!
  expect(half(close, 2, 60_160)).toContain('山东')
  wait(40) // it is drawn
  expect(half(close, 3, 60_333)).toBe('')
})

test('a row of deeds is one stop for the Tab key; the arrows go from deed to deed, and on into the next row', async () => {
  await rule()
  ops().selectProvince('山东')
  document.querySelector<HTMLElement>('.land-panel [role=toolbar] button')!.focus()
  const goes = (name: string): string => {
    key(name)
    return document.activeElement!.textContent!
  }
  expect([goes('ArrowRight'), goes('Tab'), goes('ArrowLeft')]).toEqual(['移防', '赈灾', '裁军'])
})

describe('treasurer and judge', () => {
  const able = (name: string, changes: Partial<OfficialRecord> = {}) => someone({ name, pin: 3, ability: 80, ...changes })

  test('the court proposes whom it can send, and dossier, panel and register name the one chosen', async () => {
    const chosen = able('合例之臣')
    const officials = [
      chosen,
      able('行伍之人', { faction: '军门' }),
      able('流戍之臣', { pos: '流戍琼州' }),
      able('卧病之臣', { _ill: 1 }),
      able('革职之臣', { pos: '革职闲住' }),
      able('狱中之臣', { jailed: true }),
      able('山东本籍', { bio: '山东济南人。' }),
      able('他省守臣', { post: '河南', postRole: '巡抚' }),
      able('阁中之臣'),
      able('才短之臣', { ability: 54 }),
      able('五品小臣', { pin: 5 }),
    ]
    await rule({ officials, neigeYuan: [officials[8]!.id] })
    ops().selectProvince('山东')
    press('廷推')
    expect(heading()).toBe('廷推 · 山东布政使')
    expect(officials.filter(({ name }) => text().includes(name)).map(({ name }) => name)).toEqual(['合例之臣'])
    press('合例之臣')
    expect(notice()).toContain('合例之臣 拜山东布政使')
    expect(panel()).toContain('布政使合例之臣')
    expect(reign().provOff!.山东!.buzheng).toBe(chosen.id)
    ops().openOfficial(chosen.id)
    expect(text()).toContain('山东·布政使')
  })

  test('whose rank is too low acts in the post; whom he replaces waits at court, and so does who is called back', async () => {
    const [old, next] = [able('旧人', { post: '山东', postRole: '布政使', pos: '山东·布政使' }), able('新人', { pin: 4 })]
    await rule({ officials: [old, next] })
    const man = (id: string) => reign().officials.find((official) => official.id === id)!
    ops().provOffPick('山东', 'buzheng')
    expect([notice(), heading()]).toEqual(['此缺已有其人。', ''])
    ops().provOffPick('山东', 'buzheng', true)
    ops().provOffAppoint(next.id)
    expect([man(old.id).pos, !!man(old.id).post, man(next.id)._quanshe, man(next.id).loyalty]).toEqual(['候任', false, '布政使', 52])
    ops().provOffRecall('山东', 'buzheng')
    expect([man(next.id).pos, !!man(next.id).post, man(next.id)._quanshe, reign().provOff!.山东!.buzheng]).toEqual([
      '候任京师',
      false,
      undefined,
      null,
    ])
    ops().provOffAppoint(old.id) // nobody asks for him any more
    expect(man(old.id).pos).toBe('候任')
  })

  test.each<[string, Partial<ProvinceRecord>, string]>([
    ['琼州', {}, '琼州府隶广东布政司'],
    ['山东', { lostTo: 'qing' }, '此地政令不行'],
  ])('%s has none to appoint', async (name, changes, why) => {
    await rule({ officials: [able('合例之臣')] })
    Object.assign(province(name), changes)
    ops().selectProvince(name)
    expect(panel()).not.toContain('廷推')
    ops().provOffPick(name, 'buzheng')
    expect([notice().startsWith(why), heading()]).toEqual([true, ''])
  })
})

test('no exile and no sick man goes with the relief', async () => {
  const officials = [someone({ pos: '流戍琼州' }), someone({ _ill: 1 }), someone()]
  await rule({ officials })
  ops().showRelief('陕西')
  expect(officials.map(({ name }) => text().includes(`钦差 · ${name}`))).toEqual([false, false, true])
})

describe('the table of posts', () => {
  const posts = (): string[] => [...document.querySelectorAll('#window .posts dt')].map((post) => post.textContent!)

  test('has the seats of the province', async () => {
    await rule({ officials: [] })
    ops().showProvOffices('琼州')
    expect([posts(), text().includes('琼州府隶广东布政司')]).toEqual([['参将', '守备', '知府', '知县', '县丞', '主簿'], true])
    ops().showProvOffices('陕西')
    expect(posts().slice(3, 6)).toEqual(['总兵', '副将', '参将'])
    ops().showProvOffices('河南')
    expect([posts().includes('副将'), text().includes('阙 10')]).toEqual([false, true])
  })

  test('offers soldiers for the army and scholars for the rest, and sends the one who is pressed', async () => {
    const [soldier, scholar] = [someone({ faction: '军门', pin: 5, ability: 70 }), someone({ pin: 5, ability: 70 })]
    await rule({ officials: [soldier, scholar], energy: 90 })
    ops().provOfficePick('河南', '守备')
    expect([text().includes(soldier.name), text().includes(scholar.name)]).toEqual([true, false])
    ops().provOfficePick('河南', '知府')
    expect([text().includes(soldier.name), text().includes(scholar.name)]).toEqual([false, true])
    press(scholar.name)
    expect(reign().officials.find(({ id }) => id === scholar.id)).toMatchObject({ post: '河南', postRole: '知府' })
    ops().provOfficePick('河南', '知府')
    expect(notice()).toContain('在京无未任职之员')
  })
})

test('soothing everywhere shows its price, spares whom the player spares, and then refuses until the next quarter', async () => {
  await rule({ treasury: 200, energy: 50 })
  Object.assign(province('河南'), { disaster: '旱灾', disasterLv: '中等' })
  ops().selectProvince('山东')
  press('通抚')
  expect(reign().treasury).toBe(200)
  press('浙江') // is left out
  const [, count] = /抚民 (\d+) 省/.exec(text())!
  press('抚民')
  expect([reign().treasury, reign().energy]).toEqual([200 - 3 * Number(count), 50 - Math.ceil(Number(count) / 4)])
  const refusal = (name: string): string | null => {
    ops().selectProvince(name)
    const button = [...document.querySelectorAll('.deeds button')].find((found) => found.textContent!.startsWith('抚民'))!
    return button.getAttribute('aria-disabled') && button.getAttribute('title')
  }
  expect(['山东', '浙江', '河南'].map(refusal)).toEqual(['此地今季已抚——政贵有恒，过扰则民疑。', null, null])
  reign().quarter = 2
  expect(refusal('山东')).toBeNull()
})

test('a lying governor is not given away by the next window', async () => {
  await rule({ intel: 20, treasury: 200 })
  Object.assign(province('山东'), {
    morale: 31,
    unrest: 67,
    disaster: '蝗灾',
    disasterLv: '严重',
    _rpt: { by: '某抚', morale: 72, unrest: 12, hidDis: '蝗灾' },
  })
  const open = [
    () => ops().selectProvince('山东'),
    () => ops().showFuZhi('济南府'),
    () => ops()._mapHitOnHover('山东', 'prov'),
    () => ops().showFumin('山东'),
    () => ops().openTreasury(),
    () => ops().pickRecruitProv!(),
    () => ops().showRelief('山东'),
  ]
  const { mapMarks } = await import('../www/realm/map/marks')
  expect(
    mapMarks()
      .get('山东')
      ?.some(({ kind }) => kind === 'woe'),
  ).toBe(false)
  for (const show of open) {
    show()
    expect(panel() + document.querySelector('#realm > .tip')!.textContent + text()).not.toMatch(/民心 ?31|动乱 ?67|蝗灾/)
  }
  expect(text()).toContain('无灾')
  ops().doFumin('山东', 3)
  expect(notice()).toContain('现 72')
})

describe('what the panel tells', () => {
  test.each<[string, Partial<ProvinceRecord>, RegExp]>([
    ['a clan of no account', { clan: 0 }, /族势 0/],
    ['few refugees', { refugees: 0.6 }, /其势尚散/],
    ['many refugees', { refugees: 1 }, /招抚/],
    ['a province that is full', { popN: 1450, popN0: 1100 }, /户口将溢/],
    ['a tax strike', { strike: 1 }, /正赋十不登三.*缇骑催科.*迁就缓征/],
    ['a forborne one', { strikeYield: 1 }, /本岁正赋减半处置已行/],
    ['what is built and being built', { bld: { shiji: 2 } }, /市集2级；在建：粮仓（余2季）/],
  ])('%s', async (_, changes, told) => {
    await rule({ buildQ: [{ prov: '山东', type: 'liangcang', left: 2, dom: 0 }] })
    Object.assign(province('山东'), changes)
    ops().selectProvince('山东')
    expect(panel()).toMatch(told)
  })

  test('its taxes are those of the ministry', async () => {
    await rule()
    ops().selectProvince('浙江')
    const [, silver] = /本季约解太仓 ([\d.]+) 万两/.exec(panel())!
    ops().showHuangce()
    const row = [...document.querySelectorAll('#window tbody tr')].find((found) => found.textContent!.trim().startsWith('浙江'))!
    expect(row.querySelector('td:last-of-type')!.textContent).toBe(silver)
  })

  test.each<[string, told: RegExp, buttons: string[]]>([
    ['rival', /敌体治下——彼朝之土/, ['兴师 · 争正统']],
    ['holland', /红毛据其地/, []],
    ['watcher', /拉锯之地.*缺兵（须2万）.*再保 1 季不乱/, ['征兵']],
  ])('to a southern court, where the owner is %s', async (owner, told, buttons) => {
    await rule({ nmMode: true, nanming: true, troops: 1.5, grain: 10 } as object)
    Object.assign(ops(), { nmOwnerOf: () => owner })
    Object.assign(province('福建'), { unrest: 40, watchCalm: 1 })
    reign().forces.ming[0]!.prov = '福建'
    reign().forces.ming[0]!.men = 9
    ops().selectProvince('福建')
    expect(panel()).toMatch(told)
    const offered = [...document.querySelectorAll('.land-panel .deeds button')].map((button) => button.firstChild!.textContent)
    expect(offered.slice(0, 1)).toEqual(buttons)
  })
})
