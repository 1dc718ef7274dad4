import { existsSync, readFileSync } from 'node:fs'
import { afterEach, describe, expect, test, vi } from 'vitest'
import { closeApp, press, tap, wait, watchPage } from './player'

// The battle page as a player meets it: opened by its address, played with a finger or by keys, heard by who cannot see it.

const page = readFileSync('www/zhanzhen.html', 'utf8').replace(/[\s\S]*<body>|<script[\s\S]*/g, '')
let posted: { type: string }[] = []
let played: string[] = []

/** Opens the page as the game would, or alone. */
async function open(query: string): Promise<void> {
  closeApp()
  watchPage()
  vi.resetModules()
  window.history.replaceState(null, '', `/zhanzhen.html${query}`)
  document.body.innerHTML = page
  posted = []
  played = []
  vi.spyOn(window.parent, 'postMessage').mockImplementation((message) => void posted.push(message))
  vi.stubGlobal(
    'Audio',
    class {
      currentTime = 0
      constructor(readonly src: string) {}
      play = () => void played.push(this.src)
      pause = () => void played.push('pause')
    },
  )
  const { seedWith } = await import('../www/core/random')
  seedWith(1)
  await import('../www/military/battle/page/start')
}
afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  window.history.replaceState(null, '', '/')
  localStorage.clear()
})

const ARMIES = 'my=hu.6,bj.8,bj.8,qi.5,jd.4,che.5,ws.8,ws.8,bj.7&foe=baqi.7,baqi.6,bazu.8,baqi.6,baqi.7,mg.5,bazu.6,hj.4,baqi.5,mg.5'
const embedded = (more = ''): Promise<void> =>
  open(`?embed=1&mode=land&bn=${encodeURIComponent('广宁之役')}&gname=${encodeURIComponent('祖大寿')}&${ARMIES}${more}`)
const words = (selector: string): string => (document.querySelector(selector)?.textContent ?? '').replace(/\s+/g, ' ').trim()
const cell = (id: string): HTMLElement => document.getElementById(id)!
const said = (id: string): string => cell(id).getAttribute('aria-label')!

async function engaged(more?: string): Promise<void> {
  await embedded(more)
  press('锋矢阵')
  press('鸣鼓开战')
}
/** Gives orders until the battle is over. */
function fightOut(): void {
  for (let bout = 0; bout < 10 && document.querySelector('#acts .answer'); bout++) {
    press('擂鼓稳军')
    wait(1500)
  }
}

test.each([
  ['锦州之役', false, 'plain', 'wall'],
  ['抚顺之役', false, 'siege', 'river'],
  ['京师保卫战', false, 'plain', 'wall'],
  ['收复京师(北直隶)', false, undefined, 'city'],
  ['收复四川', false, undefined, 'pass'],
  ['漠南逐北', false, 'steppe', 'steppe'],
  ['山东会战', false, 'plain', 'plain'],
  ['九州之役', true, 'sea', 'sea'],
])('%s lies on its own ground', async (battle, sea, country, ground) => {
  const { groundOf } = await import('../www/core/reign/ground')
  expect(groundOf(battle, sea, country)).toBe(ground)
  await embedded(`&gr=${ground}`)
  const [, field] = /url\("?(.+?)"?\)/.exec(document.body.style.backgroundImage)!
  expect([field!.includes(ground), existsSync(`www/${field}`)]).toEqual([true, true])
})

describe('fought for the game', () => {
  test('units are placed, a battle is fought, and its report goes home', async () => {
    await embedded()
    expect(posted).toEqual([{ type: 'mzczBattleReady' }])
    expect(said('cell-2')).toBe('中军，空')
    tap(document.querySelectorAll('.bench button')[1]!)
    tap(cell('cell-2'))
    expect([said('cell-2'), document.querySelectorAll('.bench button')]).toEqual([
      '中军，边军步卒，八千人，士气六十',
      expect.objectContaining({ length: 8 }),
    ])
    press('鸣鼓开战')
    expect(words('#ov')).toContain('落子不满三')
    press('回去布阵')
    press('锋矢阵')
    press('鸣鼓开战')
    expect(words('#side')).toContain('祖大寿登将台')
    fightOut()
    press('军报还朝')
    wait(300)
    const report = posted.pop()!
    expect(report).toMatchObject({ type: 'mzczBattle', how: expect.stringMatching(/^(win|lose|draw|foeRetreat|myRetreat)$/) })
    expect(posted.pop()).toEqual({ ...report, type: 'mzczBattleStand' }) // who closes the page instead brings home the same
  })

  test.each(['mouse', 'touch'])(
    'the second half of a double tap (%s) gives no order and leaves no battle; who goes on tapping means it',
    async (pointerType) => {
      await embedded()
      press('锋矢阵')
      wait(40)
      const half = (button: string, ms: number): string => {
        const at = document.querySelector(button)!
        const detail = pointerType === 'mouse' && ms % 1000 ? 2 : 1
        for (const event of [new PointerEvent('pointerdown', { bubbles: true, pointerType }), new MouseEvent('click', { bubbles: true, detail })]) {
          Object.defineProperty(event, 'timeStamp', { value: from + ms })
          at.dispatchEvent(event)
        }
        wait(40) // it is drawn
        return document.body.innerHTML
      }
      const from = performance.now()
      const begun = half('[data-on*=startBattle]', 1000)
      expect(half('#acts .answer', 1100)).toBe(begun)
      const asked = half('[data-on*=leaveField]', 2000)
      expect(half('[data-on*=leaveField]', 2100)).toBe(asked)
      expect(half('[data-on*=leaveField]', 2333)).not.toBe(asked)
    },
  )

  test('a tap while a bout is shown ends the show and gives no order', async () => {
    await engaged()
    press('擂鼓稳军')
    expect(words('#ledge')).toContain('第 1 合')
    press('铁骑侧击')
    expect([words('#ledge'), words('#acts')]).toEqual([expect.stringContaining('第 2 合'), expect.not.stringContaining('喘息')])
    press('铁骑侧击')
    wait(1000) // … and else it takes less than a second
    expect(words('#acts')).toContain('喘息')
  })

  test.each(['fastAnim', 'nothing'])('who likes %s is shown as much', async (liked) => {
    localStorage.setItem('mzcz_prefs', JSON.stringify({ [liked]: true }))
    await engaged()
    press('擂鼓稳军')
    expect(words('#ledge')).toContain(liked === 'fastAnim' ? '第 2 合' : '第 1 合')
  })

  test('leaving takes two taps, before the battle and in it', async () => {
    await embedded()
    press('收兵回营')
    wait(3000)
    press('收兵回营')
    expect(posted).toHaveLength(1)
    press('确定收兵')
    wait(300)
    expect(posted[1]).toEqual({ type: 'mzczBattle', how: 'retreat', myLossPct: 0, foeLossPct: 0, rounds: 0 })
    await engaged()
    press('鸣金收兵')
    press('确定收兵')
    wait(600)
    expect(words('#ov')).toContain('留得青山')
  })

  test('an order that cannot be given says why', async () => {
    await engaged()
    press('铁骑侧击')
    wait(1000)
    press('铁骑侧击')
    expect(words('#notice')).toMatch(/^喘息\d合$/)
  })

  test('muted, it is silent; the march plays only when it is asked for', async () => {
    await engaged()
    press('擂鼓稳军')
    expect(played).toEqual(['assets/audio/sfx/luogu.mp3'])
    localStorage.setItem('mzcz_sfx', 'off')
    await engaged()
    press('擂鼓稳军')
    wait(1000)
    expect(played).toEqual([])
    press('♪')
    press('♪')
    expect(played).toEqual(['assets/audio/chuzheng.mp3', 'pause'])
  })

  test('arrows walk over the board, and the enemy is told as well', async () => {
    await engaged()
    const go = (key: string): string => {
      document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true }))
      return document.activeElement!.id
    }
    cell('cell-2').focus()
    expect(['ArrowLeft', 'ArrowDown', 'ArrowUp', 'ArrowUp', 'ArrowUp', 'ArrowUp'].map(go)).toEqual([
      'cell-1',
      'cell-6',
      'cell-1',
      'foe-8',
      'foe-3',
      'foe-3',
    ])
    expect(said('foe-8')).toBe('当我前军·左，八旗骑，五千人，士气八十二')
    expect(words('#aloud')).toMatch(/三通鼓罢，两阵对圆。.*敌/)
  })

  test('names are text, and an address that cannot be read is reported', async () => {
    vi.spyOn(console, 'error').mockImplementation(() => {})
    await embedded(`&fn=${encodeURIComponent('<img src=x onerror=alert(1)>')}`)
    expect([document.querySelector('img'), words('#ledge')]).toEqual([null, expect.stringContaining('<img')])
    await open('?embed=1&my=%E9%8')
    expect(posted).toEqual([{ type: 'mzczBattleFail', msg: expect.any(String) }])
    expect(words('body')).toBe('战阵未能展开——回报朝廷，改以军报推演。')
  })
})

test('opened alone it offers two fields and their generals', async () => {
  await open('?diff=hard')
  expect(words('#ov')).toMatch(/广宁之战.*料罗湾海战/)
  press('料罗湾海战')
  press('俞咨皋')
  expect(words('#ledge')).toMatch(/料罗湾海战.*俞咨皋·持重.*难度·困难.*红夷/)
  press('坚壁守势')
  press('升帆开战')
  press('收兵退泊')
  press('确定收兵')
  wait(600)
  expect(words('#ov')).toContain('再 战 一 局')
  expect(posted).toEqual([{ type: 'mzczBattleReady' }])
})

test.each([
  ['a window too low', 1280, 720, 900, 0.8, -180],
  ['a phone that would be unreadable scrolls', 800, 360, 900, 800 / 960, -150],
  ['a desk', 1920, 1080, 700, 1, 0],
  ['a large screen', 2560, 1440, 1440, 1.6, 540],
])('%s', async (_, width, height, needed, scale, margin) => {
  const { fitting } = await import('../www/military/battle/page/fit')
  expect(fitting(width, height, needed)).toMatchObject({ scale: expect.closeTo(scale), margin })
  expect(fitting(height, width, needed)).toBeNull()
})

test('numbers are said as they are read', async () => {
  const { inWords } = await import('../www/military/battle/page/spoken')
  expect([0, 7, 10, 15, 60, 105, 800, 1010, 8000, 10_500, 23_040, 100_000].map(inWords)).toEqual([
    '零',
    '七',
    '十',
    '十五',
    '六十',
    '一百零五',
    '八百',
    '一千零一十',
    '八千',
    '一万零五百',
    '二万三千零四十',
    '十万',
  ])
})
