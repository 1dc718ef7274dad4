import { beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import type { Examination } from '../www/officials/examinations/examination'
import type { OfficialRecord } from '../www/officials/register/official'
import { answers, buttons, dismiss, heading, logged, newDevice, notice, openApp, ops, press, reign, seeVideo, tap, text, wait } from './player'
import { rule } from './quarters'
import { someone } from './someone'

// The palace examination, and the soldiers' after it.

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
})

/** The report has been read: whatever is due in this quarter comes up. */
async function story(changes: Partial<GameState>, flags: GameState['flags'] = {}): Promise<void> {
  const quiet = { _gossipY: 9999, jisi: 'done', waicha1631: 1, waicha1634: 1 }
  await rule({ treasury: 300, energy: 80, ...changes, flow: { phase: 'story' } }, { ...quiet, _kjDeferQ: undefined, ...flags } as GameState['flags'])
  await goOn()
}
async function goOn(): Promise<void> {
  const questions = await import('../www/core/shell/questions')
  questions.goOn()
}
async function nextQuarter(): Promise<void> {
  const state = reign()
  state.quarter = (state.quarter % 4) + 1
  if (state.quarter === 1) state.year++
  state.flow = { phase: 'story' }
  await goOn()
}
const named = (name: string) => reign().officials.find((official) => official.name === name)
const candidates = (): string[] => [...document.querySelectorAll('.takes strong')].map((name) => name.textContent!)
const resume = (): void => {
  for (let others = 0; others < 9 && heading(); others++) dismiss() // the quarter goes on meanwhile
  ops().showLiubu()
  press('续开殿试')
}

test('1631: the list is ranked and cried out, then the first champion of the soldiers is taken', async () => {
  await story({ year: 1631, wenguan: 50, army: 50 })
  expect(heading()).toBe('辛未科会试毕 · 请举殿试')
  press('临轩亲策')
  press('如例取士')
  expect([candidates().length, reign().treasury, reign().energy]).toEqual([32, 288, 77])
  expect(candidates().slice(0, 4)).toEqual(['陈于泰', '吴伟业', '夏曰瑚', '张溥'])
  for (const name of ['吴伟业', '杨廷麟', '张溥']) press(name)
  expect(text()).toMatch(/余 29 人俱赐进士出身.*吴伟业果为举首/)
  expect([reign().wenguan, reign().stats.jinshi, reign().flags.keju1631]).toEqual([53, 32, 1])
  expect(named('吴伟业')).toMatchObject({ pos: '翰林院修撰', pin: 6, ability: 89, baseAb: 86, _dingjia: 1, _rzYear: 1631 })
  expect(named('陈于泰')).toMatchObject({ pos: '辛未科进士·观政', pin: 7 })
  press('朕亲训之')
  expect(heading()).toBe('首开武殿试 · 较艺校场')
  press('复阅落卷')
  expect([reign().treasury, reign().army, named('王来聘')?.pos, named('徐彦琦')?.faction]).toEqual([285, 52, '辛未科武进士·守备', '军门'])
  expect([heading(), reign().keju, reign().flow.phase, logged]).toEqual(['', undefined, 'rest', []])
})

test('killed after the first place, it comes back to the same list and is paid once', async () => {
  await story({ year: 1634 })
  press('临轩亲策')
  press('严核精选')
  press('刘理顺')
  const list = candidates()
  wait(3000)
  await openApp()
  press('继位·继续')
  expect([candidates(), reign().treasury, reign().keju!.picked.length]).toEqual([list, 290, 1])
  press('刘理顺') // a second tap of the same finger
  expect([reign().keju!.picked.length, notice()]).toEqual([1, '刘理顺已点状元。'])
})

test('closed at any window, it is put off, and goes on where it stood: when asked for, or in the next quarter', async () => {
  await story({ year: 1634 })
  dismiss()
  expect([heading(), notice()]).toEqual(['', expect.stringContaining('续开殿试')])
  resume()
  press('临轩亲策')
  press('如例取士')
  press('刘理顺')
  const list = candidates()
  dismiss()
  await nextQuarter()
  expect([candidates(), reign().treasury]).toEqual([list, 288])
  press('龚鼎孳')
  press('陈组绶')
  dismiss()
  resume()
  press('朕亲训之')
  press('传胪点将')
  press('王朴')
  dismiss()
  expect(reign().keju!.at).toBe('drill')
  resume()
  press('收录所选')
  expect([named('王朴'), named('杨国柱')?.pos, reign().keju]).toEqual([undefined, '甲戌科武进士·守备', undefined])
  ops().showLiubu()
  expect(text()).not.toContain('续开殿试')
})

test('put off from 1631 into the next year it is still the examination of 1631', async () => {
  await story({ year: 1631, quarter: 4 })
  dismiss()
  await nextQuarter()
  expect([reign().year, heading()]).toEqual([1632, '辛未科会试毕 · 请举殿试'])
  press('临轩亲策')
  press('如例取士')
  for (const name of ['吴伟业', '张溥', '姜埰']) press(name)
  press('朕亲训之')
  expect(text()).toContain('王来聘')
})

test('put off for four years it has held up the next examination, which then follows', async () => {
  const keju = { name: '戊辰', year: 1628, at: 'asked', mode: 'chang', cands: [], picked: [], others: 0, words: [], wus: [], refused: [] }
  await story({ year: 1632, keju: keju as Examination }, { _kejuPend: 1628 })
  expect(heading()).toBe('戊辰科会试毕 · 请举殿试')
  press('今岁停科')
  expect(heading()).toBe('辛未科会试毕 · 请举殿试')
  press('今岁停科')
  expect([heading().includes('殿试'), reign().flags._kejuPend, reign().flags.keju1631]).toEqual([false, undefined, 1])
})

test.each([
  ['the cheapest list cannot be paid', { treasury: 9 }, '国库不足 10 万两'],
  ['he is too tired', { energy: 2 }, '精力不济'],
])('%s: the examination can only be cancelled', async (_, changes, reason) => {
  await story({ year: 1634, wenguan: 50, ...changes })
  press('临轩亲策')
  expect([heading(), notice()]).toEqual(['甲戌科会试毕 · 请举殿试', expect.stringContaining(reason)])
  press('今岁停科')
  expect([heading(), reign().wenguan, reign().flags.keju1634, reign().keju]).toEqual(['', 46, 1, undefined])
})

test('the chief examiner is named over the question of the size, and binds the graduates', async () => {
  const examiner = someone({ name: '某阁老', pos: '礼部尚书', faction: '浙党·某翼' })
  await story({ year: 1634, treasury: 11, officials: [examiner], liubu: { 礼: examiner.id } })
  press('临轩亲策')
  press('钦点本科座主')
  wait(3000)
  await openApp()
  press('继位·继续')
  expect(heading()).toBe('钦点今科座主')
  dismiss()
  expect(heading()).toBe('殿试 · 取士之数')
  press('钦点本科座主')
  press('某阁老')
  expect([answers()[0]!.textContent, text()]).toEqual([expect.stringContaining('国库不足 20 万两'), expect.stringContaining('已点 某阁老')])
  press('严核精选')
  for (const name of ['刘理顺', '龚鼎孳', '陈组绶']) press(name)
  expect(text()).toContain('本科座主：某阁老（御笔钦点）')
  const graduates = reign().officials.filter(({ zuozhu }) => zuozhu === '某阁老')
  expect([graduates.length, graduates.some(({ faction }) => faction === '浙党')]).toEqual([20, true])
})

// ---- special examinations

test.each([
  [{ year: 1632, age: 30 }, { liaoRetaken: 1 }, '辽左大捷'],
  [{ year: 1632, age: 30 }, { liaoRetaken: 1, enkeLiao: 1 }, '圣寿三十'],
  [{ year: 1632, age: 41 }, { enke30: 1 }, '圣寿四十'],
  [{ year: 1632, shaanxi: 0, forces: { ming: [], qing: { men: 9 }, rebels: { 陕西: { men: 0 } } } }, {}, '流寇底定'],
  [{ year: 1632, age: 30 }, { liaoRetaken: 1, _enkeAt: 16321 }, ''],
  [{ year: 1628, age: 30 }, { keju1628: 1 }, ''],
  [{ year: 1631, age: 30 }, { keju1631: 1 }, ''],
] as const)('an occasion of state: %j %j', async (changes, flags, why) => {
  await story(changes as never, flags as never)
  expect([heading(), text().includes(why)]).toEqual([why ? '恩科会试毕 · 请举殿试' : '', true])
})

test('a special examination that is put off into a regular year leaves that year its own', async () => {
  await story({ year: 1630, quarter: 4, age: 30 })
  dismiss()
  await nextQuarter()
  expect(heading()).toBe('恩科会试毕 · 请举殿试')
  press('今岁停科')
  expect([heading(), reign().flags.enke30, reign().flags.keju1630]).toEqual(['辛未科会试毕 · 请举殿试', 1, undefined])
})

test('what it was to celebrate may be over before he finds time for it, and can come again', async () => {
  const closeAll = (): void => {
    for (let windows = 0; windows < 9 && heading(); windows++) dismiss()
  }
  const forces = { ming: [], qing: { men: 9 }, rebels: { 陕西: { men: 0 } } }
  await story({ year: 1635, quarter: 2, shaanxi: 0, forces } as never)
  closeAll()
  expect(reign().keju?.why).toContain('流寇底定')
  reign().forces.rebels.陕西!.men = 2
  await nextQuarter()
  closeAll()
  expect([reign().keju, reign().flags._enkeNow, reign().flags.enkeKou]).toEqual([undefined, undefined, undefined])
  reign().forces.rebels.陕西!.men = 0
  reign().year++
  await nextQuarter()
  closeAll()
  expect(reign().keju?.why).toContain('流寇底定')
})

test('after 1643 the recluses come; none who is a child, dead, or was seen before', async () => {
  await story({ year: 1646 }, { kjSeen: ['黄宗羲'] })
  press('临轩亲策')
  press('广取遗贤')
  expect([candidates().length, candidates()[0]]).toEqual([42, '顾炎武'])
  expect(candidates().filter((name) => ['黄宗羲', '袁可立', '杨鹤'].includes(name))).toEqual([])
})

// ---- how the scholars judge him

/** Ten papers, the best first; `picked` are the places that he gives, by their number in this list. */
async function cryOut(picked: number[], changes: Partial<GameState> = {}, exam: Partial<Examination> = {}): Promise<void> {
  const cands = [90, 88, 80, 78, 74, 73, 60, 58, 54, 53].map((ability, i) =>
    someone({ id: `kj${i}`, name: `贡${i}`, pos: '贡士', ability, baseAb: ability }),
  )
  const keju = { name: '甲戌', year: 1634, at: 'ranking', mode: 'chang', cands, picked: [], others: 0, words: [], wus: [], refused: [], ...exam }
  await rule({ year: 1634, quarter: 2, wenguan: 50, officials: [], keju: keju as Examination, ...changes })
  resume()
  for (const i of picked) press(`贡${i}`)
}
test.each([
  [[0, 1, 2], 53, '清议翕然'],
  [[0, 1, 6], 52, '清议翕然'],
  [[1, 0, 2], 52, '尚称允当'],
  [[4, 0, 1], 52, '尚称允当'],
  [[5, 0, 1], 48, '清议私议：贡0对策实在贡5之上'],
])('places %j', async (picked, favour, said) => {
  await cryOut(picked)
  expect([reign().wenguan, text()]).toEqual([favour, expect.stringContaining(said)])
})

test('a broad list wins the scholars', async () => {
  await cryOut([1, 0, 2], {}, { mode: 'guang' })
  expect([reign().wenguan, text()]).toEqual([53, expect.stringContaining('大榜广开')])
})
test('a strict list sends the weak home, and a shaken succession dulls the rest', async () => {
  await cryOut([0, 1, 9], { guoben: 39 }, { mode: 'yan' })
  expect([reign().officials.length, named('贡8'), named('贡9')?.pos]).toEqual([9, undefined, '翰林院编修'])
  expect([reign().wenguan, named('贡7')!.ability, reign().log.slice(-1)]).toEqual([53, 54, ['甲戌科取士9人（黜落1），御点贡0为状元']])
})

describe('somebody is said to have bought his success', () => {
  async function accused(): Promise<OfficialRecord> {
    const { seedWith } = await import('../www/core/random')
    for (let seed = 1; seed < 40 && !heading().includes('关节案发'); seed++) {
      seedWith(seed)
      const examiner = someone({ id: 'z', name: '某座主', loyalty: 50, pos: '礼部尚书' })
      await cryOut([0, 1, 2], { partyHeat: 60, people: 50, officials: [examiner], liubu: { 礼: 'z' } })
    }
    expect(text()).toMatch(/贡9.*某座主/)
    return named('贡9')!
  }
  test('he is examined again, and struck off', async () => {
    await accused()
    press('覆试穷治')
    expect([named('贡9'), named('某座主')!.loyalty, reign().partyHeat, reign().wenguan]).toEqual([undefined, 46, 62, 55])
    expect(text()).toContain('余 6 人')
  })
  test('or nobody asks', async () => {
    const him = await accused()
    press('姑不深究')
    expect([reign().officials.includes(him), reign().people, reign().wenguan]).toEqual([true, 49, 51])
    expect(text()).toContain('余 7 人')
  })
})

// ---- the soldiers

async function soldiers(changes: Partial<GameState> = {}, year = 1634): Promise<void> {
  await cryOut([0, 1, 2], { army: 50, ...changes }, { year })
  press('朕亲训之')
}
test('in war two more are asked for, and nobody who is known already', async () => {
  const earlier = '破敌 振东 镇国 定边 靖远 虎臣 效忠 翼 翀 威 镇 彪 翦 晟 劼 拓 烈 骁 锐 奋 雄 劲 迅 震'.split(' ') // two names are left
  await soldiers({ expedition: { tid: 'liao' } as never, officials: ['朴', ...earlier].map((called) => someone({ name: `王${called}` })) })
  expect(text().match(/◆/g)).toHaveLength(12)
  expect([text().includes('军兴之年'), text().includes('王朴')]).toEqual([true, false])
})
test('who sends them all home pays for it, and may think better of it before', async () => {
  await soldiers()
  const board = text()
  press('传胪点将')
  for (const i of Array(10).keys()) tap(buttons().filter((button) => button.matches('[role=checkbox]'))[i]!)
  press('再思之')
  expect(text()).toBe(board)
  press('传胪点将')
  expect(text()).toContain('一员不收')
  press('收录所选')
  expect([reign().army, reign().officials.filter(({ faction }) => faction === '军门').length, reign().keju]).toEqual([49, 0, undefined])
})
test('an overlooked soldier cannot be called back without money', async () => {
  await soldiers({ treasury: 2 }, 1631)
  press('复阅落卷')
  expect([heading(), notice()]).toEqual(['首开武殿试 · 较艺校场', '国库不足 3 万两。'])
})

// ---- videos

test('for a video the papers are marked again, once, and a pearl is found beyond the list', async () => {
  await cryOut([0])
  const worths = () => reign().keju!.cands.map(({ baseAb }) => baseAb)
  const before = worths()
  press('重核朱卷')
  seeVideo()
  expect([worths()[0], [...worths()].sort(), worths()]).toEqual([90, [...before].sort(), expect.not.arrayContaining([0])])
  expect(worths()).not.toEqual(before)
  press('重核朱卷')
  expect(notice()).toBe('本科朱卷已重核过一回了。')
  press('贡1')
  press('贡2')
  press('榜外再访遗珠')
  seeVideo()
  expect([heading(), reign().officials.filter(({ pos }) => pos === '甲戌科遗珠·观政').length]).toEqual(['甲戌科武举 · 较艺校场', 1])
})

test('a damaged examination is mended or dropped, and holds nobody', async () => {
  const { soundState } = await import('../www/core/saves/check')
  for (const keju of [
    { at: 'ranking', cands: 'x', picked: [3, null] },
    { at: 'list', picked: ['nobody'] },
    { at: 'case', accused: 'nobody' },
    { at: 'board', wus: [{}, { n: '<b>某' }], extra: 7 },
    { at: 'nowhere', year: 'x' },
    7,
  ]) {
    await rule({ year: 1632 })
    const { installState } = await import('../www/core/state')
    installState(soundState({ ...reign(), keju })!)
    if (!ops().examinationPutOff()) continue
    ops().kejuResume()
    expect(heading(), JSON.stringify(keju)).not.toBe('')
    dismiss()
    expect([heading(), logged]).toEqual(['', []])
  }
})
