import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { heading, logged, newDevice, notice, ops, press, reign, text } from './player'
import { pretendCanvas } from './pretend/canvas'
import { pretendStore } from './pretend/store'
import { rule } from './quarters'

// The picture of an ending that a player saves and shows around.

let written: [y: number, words: string][]
const at = (y: number): string | undefined => written.find(([height]) => height === y)?.[1]

beforeEach(async () => {
  pretendStore()
  await newDevice()
  written = pretendCanvas()
})
afterEach(() => vi.restoreAllMocks())

test('tells the reign, can be saved with a mouse, and gives the ending back', async () => {
  const dominions = { 朝鲜: { unrest: 10, morale: 50 } } as never
  await rule({ year: 1640, treasury: 400.4, stats: { zeiPacified: 1 }, dominions, diff: 'iron' }, { liaoRetaken: 1, zxDone: 1 })
  const { rebels } = reign().forces
  reign().forces.rebels = {}
  ops().showAbdicateEnd('甲'.repeat(80), 'zhisheng')
  await ops().warCard('zhisheng')
  expect([at(128), at(268), at(352), at(352 + 102), at(978)]).toEqual([
    '——在位 14 年 · 铁案之局——',
    '这一局',
    '甲'.repeat(17),
    '甲'.repeat(17),
    '霜阶残烛 · 明末皇帝模拟 · 在位14年',
  ])
  expect([at(514), at(578), at(610), at(704)]).toEqual([
    '◆ 辽左重光 · 沈阳雪耻',
    '◆ 新附 1 地 · 皆入版籍',
    '◆ 太仓充盈 · 帑银 400 万',
    '史官定谥：庙号「高宗」 · 谥曰「章皇帝」',
  ])

  expect(written.some(([, words]) => words.includes('天下无贼'))).toBe(true)
  written.length = 0
  reign().forces.rebels = rebels
  Object.assign(reign(), { generation: 1, eraName: '景和', eraY0: 1638 })
  await ops().warCard('zhisheng')
  expect([written.some(([, words]) => words.includes('天下无贼')), at(128)]).toEqual([false, '——在位 3 年 · 铁案之局——'])
  written.length = 0
  reign().lineage = [{ y1: 1636 } as never] // he came to the throne then, and has fled south since
  await ops().warCard('zhisheng')
  expect(at(128)).toBe('——在位 5 年 · 铁案之局——')

  expect(heading()).toBe('战报既就 · 晒此一局')
  const menu = new MouseEvent('contextmenu', { bubbles: true, cancelable: true })
  document.querySelector('#window img')!.dispatchEvent(menu)
  expect([menu.defaultPrevented, heading()]).toEqual([false, '战报既就 · 晒此一局'])
  press('收起')
  expect(heading()).toBe('守 成 致 治')
})

test('from the codex it tells the ending alone', async () => {
  await ops().warCard('hg', true)
  expect([at(128), written.some(([, words]) => words === '◆ 历世轮回 · 已达此局'), at(978)]).toEqual([
    '——历世之功 · 轮回有录 · 中兴之局——',
    true,
    '霜阶残烛 · 明末皇帝模拟 · 结局图鉴',
  ])
  expect(text()).toContain('图片即可保存')
})

test('where its scene may not be copied, or never comes, the card is made without', async () => {
  await rule()
  ops().showGameOver('城破。', 'jiashen')
  vi.mocked(HTMLCanvasElement.prototype.toDataURL).mockImplementationOnce(() => {
    throw new DOMException('tainted', 'SecurityError')
  })
  await ops().warCard('jiashen')
  expect([heading(), at(268)]).toEqual(['战报既就 · 晒此一局', '甲申国殇'])
  press('收起')

  vi.spyOn(HTMLImageElement.prototype, 'decode').mockRejectedValue(new DOMException('gone', 'EncodingError'))
  await ops().warCard('jiashen')
  expect(heading()).toBe('战报既就 · 晒此一局')
})

test('where nothing can be drawn it says so, and the ending stays', async () => {
  await rule()
  ops().showGameOver('城破。', 'jiashen')
  vi.mocked(HTMLCanvasElement.prototype.getContext).mockReturnValue(null)
  await ops().warCard('jiashen')
  expect([notice().includes('此机画布不备'), heading()]).toEqual([true, '霜 阶 残 烛'])
  logged.length = 0
})
