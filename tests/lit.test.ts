import { existsSync } from 'node:fs'
import { afterEach, beforeEach, describe, expect, test } from 'vitest'
import { dismiss, heading, newDevice, ops, press, reign, wait } from './player'
import { rule, turnQuarter } from './quarters'

// A window lies beside the land that it speaks of, and whoever writes has his face beside his words.

beforeEach(() => newDevice())

test.each([
  ['澄城民变！', '', '陕西'],
  ['请恤山东灾伤疏', '贼自河南来', '山东'],
  ['朝鲜告急！', '', '朝鲜'],
  ['会推阁臣疏', '臣尝抚湖广，后金之强，不在兵多', '湖广'],
  ['筹扬州府治河疏', '', '南直隶'],
  ['论云南府驿递', '', '云南'],
  ['', '臣按临河南', '河南'],
  ['京师(北直隶)', '', '京师(北直隶)'],
  ['六部旧人去留疏', '后金索岁币', undefined],
  ['', '', undefined],
])('%s（%s）speaks of %s', (title, words, land) => {
  expect(ops().landNamed(title, words)).toBe(land)
})

describe('who writes', () => {
  const sender = (from: string, title = '', land = ''): string | undefined => {
    const found = ops().senderOf(from, title, land)
    return found && `${found.office} ${found.name}`
  }
  test('an office speaks through its head, a man for himself', async () => {
    await rule()
    const governor = reign().officials.find(({ post, postRole }) => post === '陕西' && postRole === '巡抚')!
    expect(sender('户部·盐课司')).toBe('户部尚书 毕自严')
    expect(sender('六百里加急·陕西', '澄城民变！', '陕西')).toBe(`陕西巡抚 ${governor.name}`)
    expect(sender('兵部·杨嗣昌')).toBe('兵部 杨嗣昌')
    expect(sender('朝会 · 乞骸骨', '毕自严 上疏乞骸骨')).toBe('户部尚书 毕自严')
    expect(sender('朝堂风波')).toBeUndefined()
    ops().die(reign().officials.find(({ name }) => name === '毕自严')!, '病故')
    expect(sender('户部')).not.toContain('毕自严')
  })

  test.each([
    ['六科给事中', '六科给事中'],
    ['户部·苏松巡按', '苏松巡按御史'],
    ['福建布政司', '福建布政司参政'],
    ['通政司 · 邸报', '通政司参议'],
    ['六百里加急·东江', '守将'],
    ['福建·浙江', ''],
  ])('%s has a man whom no register knows, the same all reign', async (from, office) => {
    await rule()
    const { portraitSrc } = await import('../www/core/reign/portraits')
    const { writerOf } = await import('../www/officials/offices/sender')
    const writer = writerOf(from, '')
    expect(writer).toMatchObject({ name: '', office })
    expect(reign().officials.map((official) => portraitSrc(official.id, official))).not.toContain(writer.src)
    await turnQuarter()
    expect(writerOf(from, '')).toEqual(writer)
    const elsewhere = ['a', 'b', 'c', 'd'].map((runId) => {
      reign().runId = runId
      return writerOf(from, '').src
    })
    expect(new Set(elsewhere).size, 'another reign has other men').toBeGreaterThan(1)
  })

  test.each(['', 'longwu', 'yongli'] as const)('in ten courts every memorial shows the man who wrote it %s', async (regime) => {
    const { newNanmingState } = await import('../www/southern/beginning/new-state')
    const { flags, ...exile } = regime ? newNanmingState(regime, false) : {}
    await rule(exile, flags)
    let read = 0
    for (let courts = 0; courts < 10; courts++) {
      press('点此临朝')
      for (; heading(); read++) {
        const face = document.querySelector('#window .speaker img')?.getAttribute('src')
        expect(existsSync(`www/${face}`), heading()).toBe(true)
        press('留中不发')
      }
      await turnQuarter()
      ops().showMain()
    }
    expect(read).toBeGreaterThan(40)
  })
})

describe('the map beside a window', () => {
  const WIDTH = 844
  const WINDOW = 645
  const isSheet = (element: HTMLElement): boolean => element.matches('.sheet')
  /** The simulated page has no layout: a window at the right of a phone's screen. */
  const LAYOUT: Record<string, (element: HTMLElement) => number> = {
    clientWidth: () => WIDTH,
    clientHeight: () => 390,
    offsetHeight: () => 390,
    offsetWidth: (element) => (isSheet(element) ? WINDOW : 0),
    offsetLeft: (element) => (isSheet(element) ? WIDTH - WINDOW : 0),
  }
  const page = HTMLElement.prototype
  const usual = Object.keys(LAYOUT).map((name) => [name, Object.getOwnPropertyDescriptor(page, name)] as const)
  beforeEach(() => {
    for (const [name, measure] of Object.entries(LAYOUT)) {
      Object.defineProperty(page, name, {
        configurable: true,
        get() {
          return measure(this)
        },
      })
    }
  })
  afterEach(() => {
    for (const [name, before] of usual) {
      if (before) Object.defineProperty(page, name, before)
      else Reflect.deleteProperty(page, name)
    }
  })
  const settle = async (): Promise<void> => {
    await Promise.resolve() // the windows' observer
    wait(600)
  }

  test('shows the land in what is left free, and returns to where the player had it', async () => {
    await rule()
    const view = await import('../www/realm/map/view')
    const { PROV_LABELS } = await import('../www/realm/map/geometry/regions')
    view.look({ x: 1000, y: 600, scale: 2.4 })
    const before = { ...view.currentView() }
    const isBeside = (land: string): boolean => {
      const [left, top] = view.toFrame(PROV_LABELS[land]!)
      return left > 0 && left < WIDTH - WINDOW && top > 0 && top < 390
    }
    const lit = (): number => document.querySelectorAll('.light .lit').length
    for (const land of ['陕西', '福建']) {
      ops().memorial({ title: `${land}告急` })
      await settle()
      expect([isBeside(land), lit()]).toEqual([true, 1])
      ops().showMain()
      expect(isBeside(land)).toBe(true)
      dismiss()
    }
    await settle()
    expect([view.currentView(), lit()]).toEqual([before, 0])

    ops().memorial({ title: '会推阁臣' })
    await settle()
    expect([isBeside('河南'), lit()]).toEqual([true, 0])
  })
})
