import { guard } from '../guard'
import { ops } from '../ops'
import { appRuntime } from '../platform'
import { reigning, S } from '../state'
import { leaveTopmost } from './input'
import { tip } from './notice'

// The app on phones: a picture to the very edges of the screen, and what the system's back key means.

const SECOND_PRESS = 2200
let leaving = 0

export function followRuntime(): void {
  if (appRuntime()) ready()
  else document.addEventListener('plusready', ready, { once: true })
}
function ready(): void {
  _mzczFullscreen()
  guard('resume', () => appRuntime()?.globalEvent?.addEventListener?.('resume', _mzczFullscreen))
  guard('back key', () => appRuntime()?.key?.addEventListener?.('backbutton', pressBack))
}

/** The system's constants: layout-stable, layout-fullscreen, layout-hide-navigation, fullscreen, hide-navigation, immersive-sticky. */
const IMMERSIVE = 0x100 | 0x400 | 0x200 | 0x4 | 0x2 | 0x1000
const SHORT_EDGES = 1

function _mzczFullscreen(): void {
  const runtime = appRuntime()
  guard('fullscreen', () => runtime?.navigator?.setFullscreen?.(true))
  if (runtime?.os?.name !== 'Android') return
  guard('immersive', () => {
    const { android } = runtime
    const frame = android?.invoke?.(android.runtimeMainActivity?.(), 'getWindow')
    android?.invoke?.(android.invoke(frame, 'getDecorView'), 'setSystemUiVisibility', IMMERSIVE)
    const layout = android?.invoke?.(frame, 'getAttributes')
    android?.setAttribute?.(layout, 'layoutInDisplayCutoutMode', SHORT_EDGES)
    android?.invoke?.(frame, 'setAttributes', layout)
  })
}

/** It closes what is open; on the bare screen a second press leaves, but never without the reign. */
function pressBack(): void {
  if (leaveTopmost()) return
  if (!leaving) {
    tip('再按一次退出——退出前自动存档。', SECOND_PRESS)
    leaving = window.setTimeout(stay, SECOND_PRESS)
    return
  }
  stay()
  if (reigning() && !S.dead && !ops.save?.('exit')) return tip('这一局没能存下，先不退。请到【存档】导出一份留底。', 4200)
  quitApp()
}
function stay(): void {
  clearTimeout(leaving)
  leaving = 0
}

/** False where there is no app to quit. */
export function quitApp(): boolean {
  const quit = appRuntime()?.runtime?.quit
  if (quit) guard('quit', () => appRuntime()?.runtime?.quit?.())
  return !!quit
}
