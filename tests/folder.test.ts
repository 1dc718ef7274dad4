import { beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { Drawn, Written } from '../www/court/folder/memorial'
import { TWINS, ZZ_MORE } from '../www/court/folder/packs'
import { ORDER } from '../www/court/folder/packs/order'
import { LAUGHTER, QUESTIONS } from '../www/court/folder/standing'
import type { OfficialRecord } from '../www/officials/register/official'
import { buttons, heading, logged, newDevice, notice, ops, press, reign, seeVideo, tap, text, wait } from './player'
import { rule } from './quarters'
import { someone } from './someone'

describe('what is written', () => {
  const written = [...LAUGHTER, ...QUESTIONS, ...ZZ_MORE.filter(({ id }) => !TWINS[id])]
  const saying = (what: (memorial: Written) => unknown): string[] => written.filter(what).map(({ id }) => id)

  test('every memorial has its place, and no title comes twice', () => {
    expect(ZZ_MORE.map(({ id }) => id)).toEqual(ORDER)
    expect(new Set(ORDER).size).toBe(300)
    const titles = written.map(({ title }) => title)
    expect(titles.filter((title, i) => titles.indexOf(title) !== i)).toEqual([])
  })

  test('its answers are dealt so that no favour is given away over a reign', () => {
    const words: Record<string, number> = {}
    const changed: Record<string, number> = {}
    for (const [, word, by = {}] of ZZ_MORE.flatMap(({ acts }) => acts)) {
      words[word] = (words[word] ?? 0) + 1
      for (const key in by) changed[key] = (changed[key] ?? 0) + 1
    }
    expect(words).toEqual({ 准: 280, 依议: 250, 知道了: 370 })
    expect(changed).toEqual({
      ...{ people: 145, treasury: 126, authority: 105, army: 78, wenguan: 53, neichu: 32, eunuch: 28, partyHeat: 26, gentry: 20 },
      ...{ foreign: 13, zongshi: 13, harem: 12, fanbu: 3, xungui: 2, graftDown: 1, grain: 1 },
    })
  })

  test('it fits the paper, and any year and court', () => {
    expect(saying(({ title }) => title.length < 5 || title.length > 12)).toEqual([])
    expect(saying(({ text }) => text.length < 14 || text.length > 108)).toEqual([])
    expect(saying(({ acts }) => acts.some(([label]) => label.length < 2 || label.length > 9))).toEqual([])
    expect(saying(({ text }) => (text.match(/皇上|圣明|陛下|圣裁|圣览/g) ?? []).length > 2)).toEqual([])
    const bound =
      /后金|大清|建州|崇祯|天启|万历|弘光|隆武|永历|京师|北京|南京|应天|沈阳|山海关|宁远|锦州|北直|南直|山西|陕西|河南|山东|浙江|江西|湖广|四川|福建|广东|广西|云南|贵州|辽东/
    expect(saying(({ id, title, text }) => !/_(liaodong|shanxi)$/.test(id) && bound.test(title + text))).toEqual([])
  })
})

describe('the quarter’s folder', () => {
  beforeEach(() => newDevice())

  /** a quiet realm in which only these memorials lie in the folder */
  async function lay(drawn: Drawn[], changes: Partial<GameState> = {}, flags: GameState['flags'] = {}): Promise<void> {
    await rule({ year: 1630, quarter: 2, courtDone: true, treasury: 100, ...changes }, flags)
    for (const province of Object.values(reign().provinces)) ops().endDisaster(province)
    reign().flags._zheCache = { dk: ops()._zzDK(), list: drawn }
    ops().showMain()
  }
  function strike(name: string, disasterLv = '严重'): Drawn {
    Object.assign(reign().provinces[name]!, { disaster: '旱灾', disasterLv, unrest: 40, morale: 50 })
    delete reign().provinces[name]!._rpt
    return { id: `z_dis_${name}`, prov: name }
  }
  const open = (title: string): void => {
    ops().showZouzhe()
    press(title)
  }
  const covers = (): string[] =>
    ops()
      ._zheGen()
      .map(({ id }) => id)
  const change = (before: Partial<GameState>): Partial<GameState> =>
    Object.fromEntries(Object.entries(before).map(([key, value]) => [key, Number(reign()[key as keyof GameState]) - Number(value)]))

  test('in the first spring an answer asks before it closes the memorial court, and then the quarter can end', async () => {
    await rule()
    press('奏折未呈')
    expect(covers().length).toBeGreaterThan(4)
    const drawn = covers()
    tap(buttons().find((button) => button.matches('.cover'))!)
    press('留中')
    expect([heading(), text().includes('奏疏也不再进呈'), reign().courtDone]).toEqual(['落 朱 ？', true, false])
    press('先批奏疏')
    expect(text()).toContain('照准拟票')
    press('‹')
    press('件待批')
    tap(buttons().find((button) => button.matches('.cover'))!)
    press('留中')
    press('‹') // back to the leaf
    press('留中')
    press('落朱')
    expect([reign().courtDone, reign().firstCourt, covers()]).toEqual([true, false, drawn.slice(1)])
    wait(700)
    expect(heading()).toBe('奏 折')
    press('退 下')
    expect(text()).toContain(`奏折 ${drawn.length - 1} 件待批`)
    press('季末结算')
    expect([reign().quarter, logged]).toEqual([2, []])
  })

  test('a province that nobody relieves tells nothing twice within two years', async () => {
    await lay([])
    strike('河南')
    const told = Array.from({ length: 30 }, (_, n) => {
      Object.assign(reign(), { year: 1631 + Math.floor(n / 4), quarter: (n % 4) + 1 })
      const { fake, text } = ops()
        ._zheGen()
        .find(({ id }) => id === 'z_dis_河南')!
      return fake ? [] : text.split('。').slice(1, -2) // between the bare facts and the plea; who exaggerates has to be found out
    })
    expect(told.flat().length).toBeGreaterThan(20)
    const lately = (n: number): string[] => told.slice(Math.max(0, n - 7), n).flat()
    expect(told.flatMap((words, n) => words.filter((one) => lately(n).includes(one)))).toEqual([])
  })

  test('what the treasury cannot pay is not granted; half of it eases the disaster by a step', async () => {
    await lay([{ id: 'z_dis_河南', prov: '河南' }], { treasury: 5, people: 50 })
    strike('河南')
    open('奏为河南灾情')
    press('全数拨帑赈济')
    expect([notice(), covers()]).toEqual(['太仓不足 8 万两——户部无银可拨。', ['z_dis_河南']])
    press('减半赈济')
    expect([reign().treasury, reign().people, covers(), ops()._zheSeasonEnd()]).toEqual([1, 51, [], []])
    expect(reign().provinces.河南).toMatchObject({ disasterLv: '中等', unrest: 43, morale: 52, _zouPraise: 16302 })
  })

  test('what an approval brings beside the figures under its button is told as more', async () => {
    await lay([{ id: 'z_old_yimin' }], { people: 50 })
    strike('河南')
    open('奏为城下流民')
    expect(text()).toContain('民心+2')
    press('设棚安插')
    expect([reign().people, notice()]).toEqual([53, '朱批：「准」——折子批讫。（民心另+1）'])
  })

  test('who asks for bread or pay and is put off costs as much as who is not read', async () => {
    const struck = ['河南', '山东', '浙江', '湖广', '四川', '江西']
    await lay([...struck.map((name) => ({ id: `z_dis_${name}`, prov: name })), { id: 'z_pay' }, { id: 'z_rui' }], {
      army: 50,
      policyTrack: [
        { q: 16302 as never, from: '加急 · 湖广抚按', title: '灾情急报', t: '着抚按竭力抚辑，帑不出京', k: 'people' },
        { q: 16302 as never, from: '通政司', title: '再请恤四川灾伤疏', t: '发帑急赈，蠲免钱粮', k: 'people' },
      ],
    })
    for (const name of struck) strike(name) // the court has sent nothing to 湖广, and silver to 四川
    reign().forces.ming[0]!.supply = 10
    open('奏为河南灾情')
    press('留中不发')
    ops().countRelief(['浙江', '江西'])
    reign().provinces.浙江!.disasterLv = '中等' // and in 江西 the worst is not over
    expect(covers()).toEqual(['z_dis_山东', 'z_dis_湖广', 'z_dis_四川', 'z_dis_江西', 'z_pay', 'z_rui'])
    expect(
      ops()
        ._zheSeasonEnd()
        .map((line) => line.split('——')[0]),
    ).toEqual(['河南灾折留中不发', '山东灾折留中不发', '湖广灾折留中不发', '边军欠饷折留中'])
    const unrest = ['河南', '山东', '浙江', '江西'].map((name) => reign().provinces[name]!.unrest)
    expect([unrest, reign().army]).toEqual([[48, 48, 40, 40], 47])
  })

  test('what the regular court has granted in this quarter no longer lies there', async () => {
    await lay([{ id: 'z_pay', held: 1 }, { id: 'z_rui' }], { army: 50, energy: 50 })
    reign().forces.ming[0]!.supply = 10 // and is still hungry with what it gets
    const { rule: approve } = await import('../www/court/debate/stage/rulings')
    approve({ id: 'cc_pay', men: '军政', name: '边军欠饷', desc: '', hot: 54, rel: ['兵部'], host: '', place: '' }, 'zhun')
    expect([covers(), ops()._zheSeasonEnd(), reign().forces.ming[0]!.supply]).toEqual([['z_rui'], [], 25])
  })

  test('nor does what somebody was sent to do', async () => {
    const [sent, failed] = [someone(), someone({ name: '误某' })]
    const lying = [{ id: 'z_dis_河南', prov: '河南' }, { id: 'z_impeach_误某' }, { id: 'z_rui' }]
    await lay(lying, { officials: [sent, failed] }, { _ccImpeachNext: [{ target: '误某', what: '河工', why: '' }] })
    strike('河南')
    expect(covers()).toEqual(['z_dis_河南', 'z_impeach_误某', 'z_rui'])
    const { handOver } = await import('../www/court/debate/stage/rulings')
    const asked = { men: '灾异', name: '', desc: '', hot: 50, rel: [], host: '', place: '' }
    for (const id of ['cc_dis_河南', 'cc_xj_误某']) handOver({ ...asked, id }, sent)
    expect(covers()).toEqual(['z_rui'])
  })

  test('nor does the regular court still ask for what was granted here; what was put off it does', async () => {
    const { unsettled } = await import('../www/court/debate/topics')
    const asked = { men: '灾异', desc: '', hot: 50, rel: ['户部'], host: '', place: '' }
    const _ccIssues = ['河南', '山东'].map((prov) => ({ ...asked, id: `cc_dis_${prov}`, name: `${prov}灾情`, prov }))
    await lay(
      [
        { id: 'z_dis_河南', prov: '河南' },
        { id: 'z_dis_山东', prov: '山东' },
      ],
      {},
      { _ccIssues },
    )
    for (const name of ['河南', '山东']) strike(name)
    open('奏为河南灾情')
    press('全数拨帑赈济')
    open('奏为山东灾情')
    press('留中不发')
    const left = (): string[] => unsettled().map(({ id }) => id)
    expect(left()).toEqual(['cc_dis_山东'])
    ops().showNeige()
    expect(text()).toContain('常朝余事 1 件')
    const { newReport } = await import('../www/core/report')
    ops()._ccHostSettle(newReport())
    reign().quarter++
    expect(left()).toEqual(['cc_dis_山东']) // nor does the cabinet, a quarter later
  })

  test('silver for an exaggerated disaster eases nothing; whoever looks first finds the governor out', async () => {
    const governor = someone({ post: '河南', postRole: '巡抚', pos: '河南巡抚', graft: 20 })
    const fake = [{ id: 'z_dis_河南', prov: '河南', fake: 1 as const, iv: 80 }]
    await lay(fake, { officials: [governor], people: 50, intel: 0, authority: 50 })
    strike('河南')
    ops()._adChanLive = () => true
    open('奏为河南灾情')
    expect(text()).toContain('厂卫按：其言过实')
    press('厂卫详报')
    seeVideo()
    expect([text().includes('十之七八为虚'), reign().flags.miFangIds, reign().flags._zheCache!.list[0]!.fake]).toEqual([true, undefined, 1])
    press('驳回复勘')
    expect([reign().officials[0]!.graft, reign().authority, reign().people]).toEqual([28, 51, 50])

    await lay(fake, { officials: [someone({ post: '河南', postRole: '布政使', graft: 20 })] }) // he signs where there is no governor
    strike('河南')
    open('奏为河南灾情')
    press('驳回复勘')
    expect(reign().officials[0]!.graft).toBe(28)

    await lay(fake, { officials: [governor], people: 50, intel: 0 }, { _ntTipQ: 16302 as never })
    strike('河南')
    open('奏为河南灾情')
    press('全数拨帑赈济')
    expect([reign().provinces.河南!.disasterLv, reign().people - 50]).toEqual(['严重', 1]) // 2 for the word, 2 lost, and 1 for an approval
    wait(4000)
    expect(notice()).toContain('大半饱了地方官胥') // after the receipt
    expect(reign().provinces.河南!._zouPraise).toBeUndefined()
    const { buildDisasterImpeach } = await import('../www/court/memorials/inserts/impeachment')
    const charge = Array.from({ length: 20 }, buildDisasterImpeach).find(Boolean)
    expect(charge!.text).toMatch(/赈银早已出京|赈粮已发|赈银出京时/) // and not that none was sent
  })

  test.each([
    ['a guilty man goes to prison', {}, { jailed: true, pos: '诏狱·待罪' }, { authority: 2, wenguan: 1, treasury: 3 }],
    ['one who was framed is cleared', { fake: 1 as const }, { pos: '户部郎中', loyalty: 50 }, { authority: 0, wenguan: -1, treasury: 3 }],
  ])('accused of graft: %s', async (_, mark, then, changed) => {
    const accused = someone({ pos: '户部郎中', graft: 80 })
    const before = { authority: 50, wenguan: 50, treasury: 100 }
    await lay([{ id: 'z_tan', target: accused.id, ...mark }], { officials: [accused], ...before })
    open('奏为贪墨不职')
    press('锁拿勘问')
    expect(reign().officials[0]).toMatchObject(then)
    expect([!!reign().officials[0]!.jailed, change(before)]).toEqual([!!('jailed' in then), changed])
    const { isSettled } = await import('../www/court/debate/topics/settled')
    expect(isSettled(`cc_tan_${accused.id}`), 'the regular court charges no man who was just cleared').toBe('fake' in mark)
  })

  test('a matter that was answered rests; what is written once comes once, under either of its names', async () => {
    await lay([{ id: 'z_rui' }, { id: 'z_fun_gongli' }])
    open('奏为祥瑞')
    press('留中')
    wait(700)
    press('奏为墙外')
    press('留中')
    const { _zheSkip } = ops()
    const met = () => ['z_rui', 'z_fun_gongli', 'z_more_qf_gongli', 'z_more_qf_huang'].map(_zheSkip)
    expect(met()).toEqual([true, true, true, false])
    Object.assign(reign(), { year: 1636, quarter: 1 })
    expect(met()).toEqual([true, true, true, false])
    reign().quarter = 2
    expect(met()).toEqual([false, true, true, false])
  })

  test('a disaster that its officials hide brings no memorial, nor does a lost land; men out of office or out of reach are left in peace', async () => {
    const away = someone({ pos: '革职闲住', graft: 90 })
    const cutOff = someone({ pos: '浙江·知县', post: '浙江', postRole: '知县', graft: 90 })
    await lay([], { officials: [away, cutOff] })
    for (const name of ['河南', '山东', '浙江']) strike(name)
    Object.assign(reign().provinces.山东!, { _rpt: { morale: 70, unrest: 10, by: '某', quarter: 1 } })
    reign().provinces.浙江!.lostTo = 'qing'
    reign().intel = 0
    delete reign().flags._zheCache
    expect(covers().filter((id) => /z_dis|z_tan|z_rang/.test(id))).toEqual(['z_dis_河南'])
  })

  test('templates name places that are ours and men whom it fits, and others in another quarter', async () => {
    const thief = (name: string): OfficialRecord => someone({ name, pos: '户部郎中', graft: 60 })
    await lay([], { officials: [thief('甲某'), thief('乙某'), someone({ name: '清某', pos: '户部尚书', graft: 0 })], grain: 10 })
    reign().provinces.陕西!.lostTo = 'qing'
    const said = new Set<string>()
    for (let quarter = 0; quarter < 12; quarter++) {
      Object.assign(reign(), { year: 1630 + Math.floor(quarter / 4), quarter: 1 + (quarter % 4) })
      const pool = ops()._zzPool()
      expect(new Set(pool.map(({ title }) => title)).size).toBe(pool.length)
      for (const { title, text, cls } of pool) {
        expect(`${title}${text}`).not.toMatch(/[{}]|undefined|陕西/)
        if (cls === 'tanhe') expect(title).not.toContain('清某')
        said.add(title)
      }
    }
    expect(['甲某', '乙某'].map((name) => said.has(`奏为${name}生辰收礼请切责事`))).toEqual([true, true])
    expect([...said].filter((title) => title.endsWith('雨雹伤稼请缓征事')).length).toBeGreaterThan(4)
    const [first] = ops()._zzPool(1)
    ops()._zzMarkUsed(first!.cls!, first!.id)
    expect(
      ops()
        ._zzPool(9)
        .map(({ id }) => id),
    ).not.toContain(first!.id)
  })

  test('the eunuchs answer the trifles at once; by candlelight the library brings two more, once a quarter', async () => {
    await lay([{ id: 'zz_qing2_0_1', n: 5 }, { id: 'zz_rui2_1_1' }], { eunuch: 50, authority: 50 })
    ops()._adChanLive = () => true
    ops().showZouzhe()
    press('司礼监代批杂折 2 件')
    expect([reign().eunuch, reign().authority, reign().flags._daipiQ, covers()]).toEqual([51, 51, 16302, []])
    expect(notice()).toContain('（宦官+1 · 皇威+1）')
    press('秉烛再批')
    seeVideo()
    expect([covers().length, text().includes('秉烛再批')]).toEqual([2, false])
    for (let left = 2; left; left--) {
      tap(buttons().find((button) => button.matches('.cover'))!)
      press('留中')
      wait(700)
    }
    expect([covers(), text().includes('秉烛再批')]).toEqual([[], false])
  })

  test('a grievance is heard once for all its floggings, and the court forgets it', async () => {
    const what = '遭廷杖之辱，心实衔之'
    const flogged = someone({ name: '直某', loyalty: 40 })
    await lay([{ id: 'z_griev_直某' }], { officials: [flogged] }, { _ccGrievance: ['直某', '直某', '他某'].map((name) => ({ name, what })) })
    open('奏为臣冤')
    expect(text()).toContain(what)
    press('温旨抚慰')
    expect([reign().officials[0]!.loyalty, reign().flags._ccGrievance!.map(({ name }) => name)]).toEqual([48, ['他某']])
  })

  test('of a save only what it knows is read, and a hostile one gives nothing away', async () => {
    await lay([])
    const { soundState } = await import('../www/core/saves/check')
    const { installState } = await import('../www/core/state')
    const given = { text: '赏', acts: [['取', '准', { treasury: 9999 }]] }
    const list = [
      null,
      7,
      { id: '__proto__' },
      { id: 'z_dis_constructor', prov: 'constructor' },
      { id: 'zz_zai_99_1' },
      { id: 'z_qa', ...given },
      { id: 'unknown', ...given },
    ]
    const flags = { _zheCache: { dk: 'q1630_2', list }, _zheDone: { q1630_2: 'all' }, _doneBoth: { z_qa: {} }, _zzRecent: [], _zzTplUsed: { a: 'b' } }
    installState(soundState({ ...reign(), flags: { ...reign().flags, ...flags } })!)
    ops().showZouzhe()
    expect(covers()).toEqual(['z_qa'])
    press('恭请圣安折')
    press('朕安')
    expect([reign().treasury, logged]).toEqual([100, []])
  })

  test('a screen reader hears one plain text; the emperor’s names stand above it for the eye alone', async () => {
    const written = { id: 'z_griev_直某' }
    await lay([written], { officials: [someone({ name: '直某' })] }, { _ccGrievance: [{ name: '直某', what: '为陛下守门 12 年' }] })
    open('奏为臣冤')
    const leaf = document.querySelector('#window .body')!
    const heard = [...leaf.querySelectorAll('p')].filter((part) => !part.closest('[aria-hidden]')).map((part) => part.textContent)
    expect(heard[0]).toContain('臣前为陛下守门 12 年。')
    expect([leaf.querySelector('.high')!.textContent, leaf.textContent!.includes('守门 十二 年')]).toEqual(['陛下', true])
    ops().userDismissModal()
    expect([heading(), covers()]).toEqual(['奏 折', ['z_griev_直某']]) // Escape lays it back to the others
  })
})
