import { ops } from '../ops'
import { tip } from '../shell/notice'
import { uiConfirm } from '../shell/windows'
import { type GameState, reigning, S } from '../state'
import { store } from '../store'
import { overtaken } from './claim'
import { _kBak, _kMain } from './keys'
import { _eraYearLabel, _saveLabel } from './labels'
import { resume } from './resume'
import { save, saveBackup } from './save'

// A reign that comes from outside takes the place of the one that stands here. The player is asked first, and
// nothing is written before the new one has resumed; its first write seals the old one.

/** Whether a reign would have to make room for one of this campaign. */
export const takesPlace = (southern: boolean): boolean => reigning() || !!(store.get(_kMain(southern)) ?? store.get(_kBak(southern)))

/** Goes on with a reign, or says that it could not. */
export function takeUp(state: Partial<GameState>, from: 'own' | 'elsewhere'): boolean {
  const resumed = resume(state, from)
  if (!resumed) tip('此档读得出，却续不上——本机诸档未动。', 4200)
  return resumed
}
export function moveIn(state: Partial<GameState>, arrived?: () => void): boolean {
  if (reigning() && !S.dead && !overtaken() && !save('exit')) {
    tip('本局尚未存下，此时续他档，近来所行便要尽失——请先抄存档密匣，或导出存档文件；再自主界面续档。', 5200)
    return false
  }
  if (!takeUp(state, 'elsewhere')) return false
  arrived?.()
  if (save(true)) saveBackup()
  return true
}

interface Guest {
  from: '密文' | '存档文件'
  /** said after the sentence about honours */
  advice?: string
  /** what nobody needs any more once the reign is here */
  arrived?: () => void
}

/** A reign by code or file is a guest: it plays like any other, but earns no honours, and an iron one is iron no more. */
export function welcomeGuest(state: Partial<GameState>, { from, advice = '。', arrived }: Guest): void {
  const enter = (): void => {
    if (!moveIn(asGuest(state), arrived)) return
    const lines = [`旧档已续——${_eraYearLabel(S)}，欢迎回来。`, `客籍之档：照玩不误，唯天赋点、成就、「力挽狂澜」不入账${advice}`]
    if (state.flags?.ironman) lines.push('此档本铁案之局——搬家既成，铁案之名与难俱卸，降为寻常局。')
    tip(lines.join('<br>'), 5200)
  }
  if (!takesPlace(!!state.nmMode)) return enter()
  const words = `${from}中是「${_saveLabel(state)}」。续此档，则本机当前进度让位；原局自动留存，随时可自【存档】页接回。是否继续？`
  ops.putNoticeAway() // or it would lie over the question
  uiConfirm('续此旧档', words, enter, '续档')
}

function asGuest(state: Partial<GameState>): Partial<GameState> {
  const { ironman, ...flags } = state.flags ?? {}
  const ordinary = state.diff === 'iron' && { diff: 'normal' as const, diffName: '中兴之主' }
  return { ...state, ...(ironman && ordinary), flags: { ...flags, _guestSave: 1 } }
}
