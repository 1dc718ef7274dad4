import { readFileSync } from 'node:fs'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { leaveFramesEmpty } from './in-person'
import { calmReign, closeApp, dismiss, heading, key, newDevice, notice, openApp, ops, press, reign, tap, text, wait } from './player'
import { leaveRuntime, PretendedRuntime } from './pretend/runtime'
import { PretendedStore } from './pretend/store'

type Shell = typeof import('../www/core/draw') &
  typeof import('../www/core/shell/windows') &
  typeof import('../www/core/shell/places') &
  typeof import('../www/core/markup') &
  typeof import('../www/core/ops') &
  typeof import('../www/core/state')
let shell: Shell
async function readShell(): Promise<void> {
  shell = {
    ...(await import('../www/core/draw')),
    ...(await import('../www/core/shell/windows')),
    ...(await import('../www/core/shell/places')),
    ...(await import('../www/core/markup')),
    ...(await import('../www/core/ops')),
    ...(await import('../www/core/state')),
  }
}
/** A device whose owner has agreed to the notice, with a reign on the desk. */
async function onDesk(): Promise<void> {
  localStorage.clear()
  localStorage.setItem('mzcz_privacy', 'v1')
  await openApp({ only: 'core' })
  await readShell()
  calmReign()
  shell.showDesk()
}
const sample = (title: string, more: Partial<Parameters<Shell['modal']>[0]> = {}) => shell.modal({ kind: title, title, body: shell.html``, ...more })

afterEach(() => {
  vi.unstubAllGlobals()
  leaveRuntime()
  closeApp()
})

describe('the page', () => {
  const bodyOf = (page: string) => page.slice(page.indexOf('<body>') + 6, page.indexOf('<script type="module"'))
  const splash = () => document.getElementById('mzcz-boot-splash')
  const lost = (tag: string) => {
    const element = document.body.appendChild(document.createElement(tag))
    element.dispatchEvent(new Event('error'))
    element.remove()
  }
  beforeEach(() => {
    document.body.innerHTML = bodyOf(readFileSync('www/index.html', 'utf8'))
    vi.resetModules()
    new Function(readFileSync('www/assets/startup.js', 'utf8'))()
  })

  test('says why it cannot start, but not for the lack of a picture', () => {
    for (const tag of ['img', 'audio', 'link']) lost(tag)
    expect(splash()?.dataset.failed).toBeUndefined()
    window.dispatchEvent(new ErrorEvent('error', { message: `内核过旧${'旧'.repeat(100)}` }))
    lost('script')
    expect([splash()?.dataset.failed, splash()?.querySelector('small')?.textContent]).toEqual(['script', `内核过旧${'旧'.repeat(76)}`])
  })

  test('asks again for every stylesheet that a weak line has lost, until it comes', () => {
    vi.useFakeTimers()
    const looks = () => [...document.querySelectorAll('body > link')]
    document.body.insertAdjacentHTML('beforeend', '<link rel="stylesheet" href="looks.css">'.repeat(4))
    for (const _ of ['once', 'twice']) {
      const before = looks()
      for (const link of before) link.dispatchEvent(new Event('error'))
      wait(9000)
      expect(looks().map((link, i) => [link === before[i], link.getAttribute('href')])).toEqual(Array(4).fill([false, 'looks.css']))
    }
  })

  test('starts without the stylesheet of the game, not without its script', () => {
    const ends = (message: string) =>
      window.dispatchEvent(Object.assign(new Event('vite:preloadError', { cancelable: true }), { payload: new Error(message) }))
    expect([ends('Unable to preload CSS for /game.css'), ends('Failed to fetch dynamically imported module: /game.js')]).toEqual([false, true])
  })

  test('a start that succeeds late takes away what was said before', async () => {
    lost('script')
    await readShell()
    shell.showPage('title', shell.html`<h1>霜阶残烛</h1>`)
    expect(splash()).toBeNull()
    lost('script')
    expect(text()).toBe('霜阶残烛')
  })

  test('where the rest of the game does not come, the title says so for good', async () => {
    await readShell()
    const { cannotGoOn } = await import('../www/core/shell/startup')
    const title = () => shell.showPage('title', shell.html`<h1>霜阶残烛</h1>`)
    title()
    cannotGoOn(new Error('404'))
    title() // a journal or a cloud answers late
    expect(splash()?.dataset.failed).toBe('script')
  })
})

test('a picture that a weak line has lost is asked for again and shown when it comes', async () => {
  await onDesk()
  shell.showPage('title', shell.html`<img src="map.webp">`)
  const picture = document.querySelector('img')!
  picture.dispatchEvent(new Event('error'))
  const asked = vi.spyOn(picture, 'setAttribute')
  wait(2000)
  expect([picture.hidden, asked.mock.calls.length]).toEqual([true, 1])
  picture.dispatchEvent(new Event('load'))
  expect(picture.hidden).toBe(false)
})

describe('the way it is held', () => {
  const hold = (width: number, height: number, hand: boolean) => {
    vi.stubGlobal('innerWidth', width)
    vi.stubGlobal('innerHeight', height)
    vi.stubGlobal('matchMedia', () => ({ matches: hand }))
    window.dispatchEvent(new Event('resize'))
    wait(200)
  }
  const look = () => {
    const turned = document.body.className.match(/fake-\w+/)?.[0] ?? ''
    return [turned, document.body.classList.contains('portrait-mode') ? 'portrait' : 'landscape', document.body.style.width]
  }

  test('a phone is turned to what the player wants to read, a desk never', async () => {
    await onDesk()
    hold(390, 844, true)
    expect(look()).toEqual(['fake-land', 'landscape', '844px'])
    hold(844, 390, true)
    expect(look()).toEqual(['', 'landscape', ''])
    ops().toggleOrient()
    expect(look()).toEqual(['fake-port', 'portrait', '390px'])
    hold(390, 844, true)
    expect(look()).toEqual(['', 'portrait', ''])
    // the arrangement for an upright page stays away from one that lies
    hold(1440, 900, false)
    expect(look()).toEqual(['', 'landscape', ''])
    hold(700, 900, false)
    expect(look()).toEqual(['', 'portrait', ''])
    ops().toggleOrient()
    expect([look(), notice().includes('手机')]).toEqual([['', 'landscape', ''], false])
    hold(1440, 900, false)
    ops().toggleOrient()
    expect([look(), notice().includes('横窗仍是横排')]).toEqual([['', 'landscape', ''], true])
  })

  test('the title lies whatever the player chose, and leaves his choice alone', async () => {
    await onDesk()
    hold(390, 844, true)
    ops().toggleOrient()
    shell.showPage('title', shell.html``)
    expect(look()[1]).toBe('landscape')
    shell.showDesk()
    expect(look()[1]).toBe('portrait')
    expect(localStorage.getItem('mzcz_orient')).toBe('portrait')
  })

  test('the keyboard of a small phone does not turn the page under the writing hand', async () => {
    await onDesk()
    hold(360, 640, true)
    sample('找人', { body: shell.html`<input>` })
    document.querySelector('input')!.focus()
    hold(360, 340, true)
    expect(look()).toEqual(['fake-land', 'landscape', '640px'])
  })

  test('a phone turned while he writes has its whole page again when he puts the keyboard away', async () => {
    await onDesk()
    sample('找人', { body: shell.html`<input>` })
    document.querySelector('input')!.focus()
    hold(640, 160, true)
    hold(360, 380, true)
    expect(look()).toEqual(['fake-land', 'landscape', '380px'])
    hold(360, 640, true)
    expect(look()).toEqual(['fake-land', 'landscape', '640px'])
  })

  test('on a turned page a slider follows the finger', async () => {
    await onDesk()
    hold(390, 844, true)
    sample('赈灾', { body: shell.html`<input type="range" min="5" max="40" value="10">` })
    const slider = document.querySelector<HTMLInputElement>('[type=range]')!
    vi.spyOn(slider, 'getBoundingClientRect').mockReturnValue(new DOMRect(336, 200, 40, 350))
    const touch = (type: string, clientY: number) =>
      slider.dispatchEvent(Object.assign(new Event(type, { bubbles: true, cancelable: true }), { touches: [{ clientX: 350, clientY }] }))
    touch('touchstart', 250)
    touch('touchmove', 500)
    expect(slider.value).toBe('35')
  })
})

describe('sound', () => {
  class Player {
    static all: Player[] = []
    paused = true
    currentTime = 0
    onended = () => {}
    constructor(public src = '') {
      Player.all.push(this)
    }
    play() {
      this.paused = false
      return Promise.reject(new Error('nobody has touched the page'))
    }
    pause() {
      this.paused = true
    }
  }
  const music = () => Player.all[0]!
  const hide = (hidden: boolean) => {
    vi.spyOn(document, 'hidden', 'get').mockReturnValue(hidden)
    document.dispatchEvent(new Event('visibilitychange'))
  }
  beforeEach(async () => {
    Player.all = []
    vi.stubGlobal('Audio', Player)
    await onDesk()
    ops().BGM.tick()
  })
  afterEach(() => vi.restoreAllMocks())

  test('stops while the app is hidden and plays on, unless muted', () => {
    expect(music().paused).toBe(false)
    hide(true)
    ops().BGM.set('fengyu') // the quarter is settled while nobody listens
    expect(music().paused).toBe(true)
    hide(false)
    expect(music().paused).toBe(false)
    ops().toggleAudio()
    hide(true)
    hide(false)
    tap(document.body)
    expect(music().paused).toBe(true)
  })

  test('the court is opened with its own music; then the scene returns', () => {
    ops().BGM.playOnce('linchao')
    ops().BGM.tick()
    expect(music().src).toContain('linchao')
    music().onended()
    expect(music().src).toContain('zhuti')
  })

  test('where a page may not say how loud, no paper rustles', () => {
    Object.defineProperty(Player.prototype, 'volume', { get: () => 1, set() {}, configurable: true })
    ops().sfx('zheshan', 0.16)
    ops().sfx('yinzhang', 0.4)
    wait(1)
    expect(Player.all.filter(({ paused }) => !paused).map(({ src }) => src.match(/\w+(?=\.mp3)/)![0])).toEqual(['zhuti', 'yinzhang'])
  })

  test('can be switched off where nothing can be stored', () => {
    const store = new PretendedStore()
    vi.stubGlobal('localStorage', store)
    store.setItem('mzcz_audio', 'on')
    store.refuses = true
    ops().toggleAudio()
    ops().toggleSfx()
    expect([ops().BGM.muted(), ops().sfxMuted(), music().paused]).toEqual([true, true, true])
  })
})

describe('the app on phones', () => {
  let runtime: PretendedRuntime
  const saved: unknown[] = []
  beforeEach(async () => {
    runtime = new PretendedRuntime()
    await onDesk()
    runtime.start()
    saved.length = 0
    shell.offer({ save: (how: unknown) => saved.push(how) > 0 })
  })

  test('the back key leaves what is open, then asks once more, then saves and quits', () => {
    sample('履历')
    runtime.pressBack()
    expect(heading()).toBe('')
    runtime.pressBack()
    expect(notice()).toBe('再按一次退出——退出前自动存档。')
    wait(2500)
    runtime.pressBack()
    expect(runtime.hasQuit).toBe(false)
    wait(2000)
    runtime.pressBack()
    expect([runtime.hasQuit, saved.filter((how) => how === 'exit')]).toEqual([true, ['exit']])
  })

  test('it never quits without the reign', () => {
    shell.offer({ save: () => false })
    runtime.pressBack()
    runtime.pressBack()
    expect(runtime.hasQuit).toBe(false)
    expect(notice()).toContain('没能存下')
    reign().dead = true
    runtime.pressBack()
    runtime.pressBack()
    expect(runtime.hasQuit).toBe(true)
  })

  test('the picture reaches the edges, also after the app comes back', () => {
    runtime.resume()
    expect(runtime.fullscreen).toBe(true)
    expect(runtime.invoked).toContainEqual(['setSystemUiVisibility', 5894])
    expect(runtime.invoked).toContainEqual(['layoutInDisplayCutoutMode', 1])
  })
})

describe('a window', () => {
  beforeEach(onDesk)
  const body = () => document.querySelector('#window .body')!

  test('keeps its place for ten minutes; another one begins at its top', () => {
    sample('官员')
    body().scrollTop = 300
    sample('国库')
    expect(body().scrollTop).toBe(0)
    sample('官员')
    expect(body().scrollTop).toBe(300)
    dismiss()
    wait(601_000)
    sample('官员')
    expect(body().scrollTop).toBe(0)
  })

  test('cannot hold the player when closing it fails', () => {
    sample('战报', {
      dismiss: () => {
        throw new Error('no such army')
      },
    })
    dismiss()
    expect(heading()).toBe('')
  })

  test('a tap beside it leaves it, a text marked beyond its edge does not', () => {
    const mask = () => document.querySelector('#window .mask')!
    sample('履历')
    body().dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }))
    mask().dispatchEvent(new MouseEvent('click', { bubbles: true, detail: 1 }))
    expect(heading()).toBe('履历')
    tap(mask())
    expect(heading()).toBe('')
  })

  test('a right click leaves it, a resting finger and a text field do not', () => {
    sample('找人', { body: shell.html`<p>字</p><input>` })
    const ask = (where: string, pointerType: string) => {
      const at = body().querySelector(where)!
      at.dispatchEvent(new PointerEvent('pointerdown', { pointerType, bubbles: true }))
      at.dispatchEvent(new MouseEvent('contextmenu', { bubbles: true, cancelable: true }))
      return heading()
    }
    expect([ask('p', 'touch'), ask('input', 'mouse'), ask('p', 'mouse')]).toEqual(['找人', '找人', ''])
  })

  test('a gesture drawn with the right button, for a tool of the browser, does not leave it', () => {
    sample('履历')
    window.addEventListener('contextmenu', (event) => event.preventDefault(), { capture: true, once: true })
    body().dispatchEvent(new MouseEvent('contextmenu', { bubbles: true, cancelable: true }))
    expect(heading()).toBe('履历')
  })

  test('is read by keyboard wherever the focus stands, and keeps the focus inside', () => {
    sample('须知', { body: shell.html`<p>长文</p>` })
    key('ArrowDown')
    key('ArrowDown')
    key('ArrowUp')
    expect(body().scrollTop).toBe(48)
    const text = body() as HTMLElement
    text.tabIndex = 0 // browsers stop at a text that scrolls; here nothing to press comes after it
    text.focus()
    key('Tab')
    expect(document.activeElement?.className).toBe('close')
    leaveFramesEmpty()
    sample('战阵', { body: shell.html`<iframe title="战阵"></iframe>` }) // a page within it is entered like any other stop
    document.querySelector<HTMLElement>('#window .close')!.focus()
    const tab = new KeyboardEvent('keydown', { key: 'Tab', bubbles: true, cancelable: true })
    document.activeElement!.dispatchEvent(tab)
    expect(tab.defaultPrevented).toBe(false)
    sample('找人', { body: shell.html`<input>` })
    document.querySelector('input')!.focus()
    key('ArrowDown')
    expect(body().scrollTop).toBe(0)
  })

  test('a button that vanishes leaves the focus to what took its place', () => {
    const button = (name: string) => shell.html`<button data-on='["${name}"]'>${name}</button>`
    const focused = () => document.activeElement?.textContent
    const focus = (words: string) => [...document.querySelectorAll('button')].find((b) => b.textContent === words)!.focus()
    const draw = (...names: string[]) => sample('奏折', { body: shell.html`<p>${names.map(button)}</p>`, acts: button('退下') })
    draw('准', '驳', '留')
    focus('驳')
    draw('准', '留')
    expect(focused()).toBe('留')
    draw('准')
    expect(focused()).toBe('退下')
    dismiss()

    // the window was opened from a button that its answer has done away with
    const desk = (...names: string[]) => shell.draw(document.getElementById('desk')!, shell.html`<nav>${names.map(button)}</nav>${button('季末')}`)
    desk('临朝', '奏折')
    focus('临朝')
    sample('常朝')
    desk('奏折')
    dismiss()
    expect(focused()).toBe('奏折')
    focus('奏折')
    sample('奏折')
    desk()
    dismiss()
    expect(focused()).toBe('季末')
  })

  test('drawn anew it keeps what the player unfolded and what he is writing', () => {
    const heard: string[] = []
    const draw = (n: number) =>
      sample('履历', {
        body: shell.html`<details><summary>生平</summary>${n}</details><input data-typing="find"><details open><summary>荐语</summary></details>`,
      })
    shell.offer({ find: (words: string) => draw(heard.push(words)) })
    draw(0)
    const [life, praise] = document.querySelectorAll('details')
    life!.open = true
    praise!.open = false
    const field = document.querySelector('input')!
    field.focus()
    for (const [type, words, isComposing] of [
      ['input', 'we', true],
      ['input', 'wei', true],
      ['compositionend', '魏', false],
    ] as const) {
      field.value = words
      field.dispatchEvent(Object.assign(new Event(type, { bubbles: true }), { isComposing }))
    }
    expect(heard).toEqual(['魏'])
    expect([...document.querySelectorAll('details')].map((fold) => fold.open)).toEqual([true, false])
    expect((document.activeElement as HTMLInputElement).value).toBe('魏')
  })

  test('a browser that translates the page does not fold it up', () => {
    const draw = (n: number) => sample('履历', { body: shell.html`<details><summary>生平</summary>${n}</details>` })
    draw(0)
    const life = document.querySelector('details')!
    life.open = true
    life.querySelector('summary')!.innerHTML = '<font>Life</font>'
    draw(1)
    expect(document.querySelector('details')!.open).toBe(true)
  })
})

test('news waits its turn, and is dropped when its quarter or the reign is over; advice is not', async () => {
  await onDesk()
  const { tellInTurn, adviseInTurn } = await import('../www/core/shell/in-turn')
  tellInTurn('其一', 2600)
  adviseInTurn('一课', 2600)
  tellInTurn('其二', 2600)
  expect(notice()).toBe('其一')
  reign().quarter = 2
  wait(3000)
  expect(notice()).toBe('一课')
  wait(3000)
  expect(notice()).toBe('')
  tellInTurn('其三', 2600)
  tellInTurn('其四', 2600)
  reign().dead = true
  wait(3000)
  expect(notice()).toBe('')
})

describe('what went wrong', () => {
  const fail = (n: number) =>
    window.dispatchEvent(new ErrorEvent('error', { message: `错${n}`, filename: 'http://x/code/game-1a.js?v=2', lineno: n }))

  test('the last eight outlive the app; a save takes along the last six, once there is something new', async () => {
    await onDesk()
    for (let n = 1; n <= 9; n++) fail(n)
    expect(ops().recentErrors()).toEqual([4, 5, 6, 7, 8, 9].map((n) => `错${n} @game-1a.js?v=2:${n}`))
    await openApp({ only: 'core' })
    expect(ops().recentErrors()).toEqual([])
    fail(10)
    expect(JSON.parse(localStorage.getItem('mzcz_boot_errs')!).map((line: string) => line.split(' ')[0])).toEqual(
      [3, 4, 5, 6, 7, 8, 9, 10].map((n) => `错${n}`),
    )
  })

  test('five taps on the build’s name show it, each within two seconds of the last', async () => {
    localStorage.clear()
    localStorage.setItem('mzcz_privacy', 'v1')
    await openApp({ only: 'core' })
    fail(1)
    const panel = () => document.getElementById('panel')!.textContent!
    const tapAfter = (ms: number) => {
      wait(ms)
      press('v315')
    }
    for (const ms of [0, 1900, 1900, 1900, 2100]) tapAfter(ms)
    expect(panel()).toBe('')
    for (const ms of [1900, 1900, 1900, 1900]) tapAfter(ms)
    expect(panel()).toContain('build=v315')
    expect(panel()).toContain('错1 @game-1a.js')
    key('Escape')
    expect(panel()).toBe('')

    calmReign()
    reign().flags._errLog = ['旧机上的错'] // came with the save
    ops().showMain()
    press('设')
    for (let i = 0; i < 5; i++) press('v315')
    expect(panel()).toContain('旧机上的错')
  })
})

test('a press waits for what has not arrived, and tells when it cannot be done', async () => {
  await newDevice({ only: 'core' })
  await readShell()
  shell.offer({ startCloud: () => Promise.reject(new Error('no line')) })
  document.body.insertAdjacentHTML('beforeend', `<button id="cloud" data-on='["startCloud"]'>上传</button>`)
  const button = document.getElementById('cloud')!
  button.click()
  expect(button.getAttribute('aria-busy')).toBe('true')
  await vi.waitFor(() => expect(button.getAttribute('aria-busy')).toBeNull())
  expect(notice()).toBe('此项仪程有滞，已记在案。')
})
