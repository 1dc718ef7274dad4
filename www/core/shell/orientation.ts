import { offer, ops } from '../ops'
import { deviceChoice } from '../store'
import { findRoom, tip } from './notice'
import { dragsOnTurnedPage, type Turn } from './turned'

// The game lies on its side. When a phone is held the other way than the player wants to read, the whole page is
// turned by a quarter, and every layer in it turns along.
export type Orientation = 'landscape' | 'portrait'

const chosen = deviceChoice('mzcz_orient')
/** milliseconds: a turning phone reports many sizes in a row */
const SETTLE = 180
/** pixels: what a keyboard takes at least, and a browser's own bars never do */
const KEYBOARD = 100
let fitted: { wanted?: Orientation; width: number; height: number } = { width: 0, height: 0 }

/** What the player wants; the title's picture always lies. */
export function orientPref(): Orientation {
  return !['title', 'beginning'].includes(document.body.dataset.screen ?? '') && chosen.get() === 'portrait' ? 'portrait' : 'landscape'
}

function fitOrient(): void {
  const page = document.body
  const wanted = orientPref()
  const { width, height } = viewport()
  const sameWay = wanted === fitted.wanted && Math.abs(width - fitted.width) <= 8
  if (sameWay && typing() && height < fitted.height - KEYBOARD) return // only the keyboard has come
  fitted = { wanted, width, height }

  const turn = turnFor(wanted, width, height)
  const upright = turn ? turn === 'fake-port' : height > width
  page.classList.toggle('fake-land', turn === 'fake-land')
  page.classList.toggle('fake-port', turn === 'fake-port')
  page.classList.toggle('portrait-mode', wanted === 'portrait' && upright)
  // In the pixels that can be seen: some web views count their own bars into 100%.
  const turned = {
    position: 'fixed',
    top: '0',
    left: '0',
    width: `${height}px`,
    height: `${width}px`,
    transformOrigin: '0 0',
    transform: turn === 'fake-land' ? `translateX(${width}px) rotate(90deg)` : `translateY(${height}px) rotate(-90deg)`,
  }
  for (const [property, value] of Object.entries(turned)) Object.assign(page.style, { [property]: turn ? value : '' })
  dragsOnTurnedPage(turn)
}

function viewport(): { width: number; height: number } {
  const seen = window.visualViewport
  if (seen?.width && seen.height) return { width: Math.round(seen.width * seen.scale), height: Math.round(seen.height * seen.scale) }
  return { width: window.innerWidth, height: window.innerHeight }
}
function turnFor(wanted: Orientation, width: number, height: number): Turn | null {
  if (!heldInHand() || !width || !height) return null
  if (wanted === 'landscape') return width < height ? 'fake-land' : null
  return width > height ? 'fake-port' : null
}
/** A phone or a tablet. A desk's window is never turned, not even on a screen that can be touched. */
const heldInHand = (): boolean => window.matchMedia('(pointer: coarse)').matches
const typing = (): boolean => !!document.activeElement?.matches('input, textarea')

function toggleOrient(): void {
  const next: Orientation = orientPref() === 'portrait' ? 'landscape' : 'portrait'
  chosen.set(next)
  fitOrient()
  lockScreen(next)
  if (document.body.dataset.screen === 'desk') ops.showMain?.()
  tip(TOLD[heldInHand() ? 'hand' : 'desk'][next], 3600)
}
const TOLD: Readonly<Record<'hand' | 'desk', Readonly<Record<Orientation, string>>>> = {
  hand: {
    portrait: '已切【竖屏】：请竖握手机——若平台锁了横屏，画面已为你物理旋正。再点可切回横屏。',
    landscape: '已切【横屏】：竖握手机时画面自动旋转成正。再点可切回竖屏。',
  },
  desk: {
    portrait: '已记下【竖屏】：窗口高过于宽时，画面改为纵列；横窗仍是横排。再点可切回横屏。',
    landscape: '已切【横屏】：窗口是高是宽，画面都作横排。再点可切回竖屏。',
  },
}
/** Few platforms allow it, and some only on a full screen. */
function lockScreen(way: Orientation): void {
  const screen = window.screen as unknown as { orientation?: { lock?(way: Orientation): Promise<void> } }
  void Promise.resolve()
    .then(() => screen.orientation?.lock?.(way))
    .catch(() => {})
}

export function followScreen(): void {
  let settling = 0
  const resized = (): void => {
    if (settling) return
    settling = window.setTimeout(() => {
      settling = 0
      fitOrient()
      findRoom()
    }, SETTLE)
  }
  window.addEventListener('resize', resized)
  window.visualViewport?.addEventListener('resize', resized)
}

const operations = { fitOrient, toggleOrient }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
