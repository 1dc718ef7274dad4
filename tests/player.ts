import { vi } from 'vitest'
import type { GameState } from '../www/core/state'

// Plays the game like a finger: it opens the app on a simulated page with a simulated clock, presses what a player
// sees, and reads what stands on the screen.

type Core = {
  state: typeof import('../www/core/state')
  ops: typeof import('../www/core/ops')
  guard: typeof import('../www/core/guard')
  random: typeof import('../www/core/random')
}
let core: Core
/** undoes what the page was given */
let left: (() => void)[] = []

/** what the game logged as gone wrong, since the app was opened */
export let logged: string[] = []
/** the reign as it stands now */
export const reign = () => core.state.S
/** every operation, for what has no button yet */
export const ops = (): typeof import('../www/core/ops').ops => core.ops.ops

/** Everything that is left on the page from now on, listeners and timers, is gone when the app is closed. */
export function watchPage(): void {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date', 'requestAnimationFrame'] })
  const { MutationObserver: Observer } = window
  class Watched extends Observer {
    constructor(callback: MutationCallback) {
      super(callback)
      left.push(() => this.disconnect())
    }
  }
  vi.stubGlobal('MutationObserver', Watched)
  left.push(() => vi.stubGlobal('MutationObserver', Observer))
  for (const target of [document, window, document.documentElement]) {
    const { addEventListener } = target
    target.addEventListener = ((type: string, listener: EventListener, options: unknown) => {
      left.push(() => target.removeEventListener(type, listener, options as EventListenerOptions))
      addEventListener.call(target, type, listener, options as AddEventListenerOptions)
    }) as typeof target.addEventListener
    left.push(() => Object.assign(target, { addEventListener }))
  }
}
const START = '2026-10-02T08:00:00'
interface Start {
  seed?: number
  at?: string
  /** Without the realm, its offices and its court, the app starts in a third of the time. */
  only?: 'core'
}
/** Starts the app anew, as after a kill: only what was stored is still there. */
export async function openApp({ seed = 1, at = START, only }: Start = {}): Promise<void> {
  closeApp()
  if (only) vi.doMock('../www/game', coreAlone)
  else vi.doUnmock('../www/game')
  watchPage()
  vi.setSystemTime(new Date(at))
  vi.resetModules()
  core = {
    state: await import('../www/core/state'),
    ops: await import('../www/core/ops'),
    guard: await import('../www/core/guard'),
    random: await import('../www/core/random'),
  }
  core.guard.onError((label, error) => logged.push(`${label}: ${core.guard.messageOf(error)}`))
  core.random.seedWith(seed)
  const { loadGame } = await import('../www/title')
  await loadGame()
  if (!only) whole = { ...core.ops.ops }
}
/** what stands in the place of the whole game */
async function coreAlone(): Promise<object> {
  await import('../www/core/game')
  const { allLoaded } = await import('../www/core/markup')
  allLoaded()
  return {}
}
/** The app is gone without a word; what waited on a timer never happens. */
export function closeApp(): void {
  vi.useRealTimers()
  for (const undo of left) undo()
  left = []
  logged = []
  if (whole) Object.assign(core.ops.ops, whole) // the next file may find the same table
  whole = undefined
  document.body.innerHTML = ''
  document.body.className = ''
}

/** what the whole game offers, while it is open */
let whole: object | undefined
/** A new device: nothing was ever stored. Where the game is open already, the player goes back to its title: nothing of a reign may
 * outlive that. */
export async function newDevice(options: Start = {}): Promise<void> {
  localStorage.clear()
  if (!whole || options.only) return openApp(options)
  const { ops, later } = core.ops
  for (const name of Object.keys(ops)) if (!(name in whole)) Reflect.deleteProperty(ops, name)
  later(Object.fromEntries(Object.entries(whole).filter(([name]) => core.ops.mayRun({ op: name, args: [] }))))
  Object.assign(ops, whole)
  vi.clearAllTimers()
  vi.setSystemTime(new Date(options.at ?? START))
  core.random.seedWith(options.seed ?? 1)
  logged = []
  const { readMeta } = await import('../www/core/saves/record/record')
  Object.assign(core.ops.ops.loadMeta(), readMeta('{}'))
  core.ops.ops.putNoticeAway()
  core.ops.ops.showTitle()
}
/** A reign in its middle, where nothing comes up by itself. */
export function calmReign(record: Partial<GameState> = {}): void {
  localStorage.setItem('mzcz_pension_v203', '1')
  core.state.installState({ year: 1630, ...record })
}
export function wait(ms: number): void {
  vi.advanceTimersByTime(ms)
}

// ---- what stands on the screen

/** the layer that the finger reaches first */
function topmost(): Element {
  const layers = ['stage', 'window', 'page', 'desk'].map((id) => document.getElementById(id))
  return layers.find((layer) => layer?.innerHTML.trim()) ?? document.body
}
/** as they are read: the sign before a loss is only for the ear */
export const lettersOf = (element: Element | null | undefined): string =>
  (element?.textContent ?? '')
    .replace(/\u2060/g, '')
    .replace(/\s+/g, ' ')
    .trim()
const packed = (text: string): string => text.replace(/\s/g, '')

/** everything written on the topmost layer */
export const text = (): string => lettersOf(topmost())
export const notice = (): string => lettersOf(document.getElementById('notice'))
/** the heading of the open window, or nothing */
export function heading(): string {
  const sheet = document.querySelector('#window .sheet')
  return lettersOf(sheet?.querySelector('h3') ?? sheet?.querySelector('.spine h2'))
}
export const buttons = (within: Element = topmost()): HTMLButtonElement[] =>
  [...within.querySelectorAll('button')].filter((button) => !button.disabled && !button.closest('[hidden]'))
export const answers = (): HTMLButtonElement[] => buttons().filter((button) => button.matches('.acts *'))

// ---- what a finger does

export function tap(button: Element): void {
  const event = (type: string) => new MouseEvent(type, { bubbles: true, cancelable: true, detail: 1 })
  button.dispatchEvent(event('pointerdown'))
  button.dispatchEvent(event('click'))
}
/** Presses the first button whose words begin with or hold the given ones; blanks don't count. */
export function press(words: string): void {
  const wanted = packed(words)
  const all = buttons()
  const named = (button: Element) => packed(lettersOf(button)) || packed(button.getAttribute('title') ?? '')
  const button = all.find((b) => named(b).startsWith(wanted)) ?? all.find((b) => named(b).includes(wanted) || packed(b.title).includes(wanted))
  if (!button) throw new Error(`no button 「${words}」 among ${all.map(named).join(' | ').slice(0, 600)}`)
  tap(button)
}
/** Takes the n-th answer of the open window, counted from 0. */
export function choose(n: number): void {
  const answer = answers()[n]
  if (!answer) throw new Error(`no answer ${n} in 「${heading()}」`)
  tap(answer)
}
export function key(name: string): void {
  document.dispatchEvent(new KeyboardEvent('keydown', { key: name, bubbles: true, cancelable: true }))
}
/** Sees to its end the video that was asked for, and takes what it brings. */
export function seeVideo(): void {
  wait(5000)
  tap(document.querySelector('#video button')!)
}
/** Closes what is open as a player would, without an answer. */
export const dismiss = (): void => key('Escape')
export function type(field: string, words: string): void {
  const input = topmost().querySelector<HTMLInputElement>(field)
  if (!input) throw new Error(`no field ${field}`)
  input.value = words
  input.dispatchEvent(new Event('input', { bubbles: true }))
}
