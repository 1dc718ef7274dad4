import { guard } from '../guard'
import { offer } from '../ops'
import { container, type InnerAudio, olderContainer } from '../platform'
import { reigning, S } from '../state'
import { deviceChoice } from '../store'
import { tip } from './notice'

// One player for the music, which follows the scene, and short sounds for what is laid down, stamped and struck.
const THEME = 'assets/audio/zhuti.mp3?v=260'
export const BGM_TRACKS = {
  zhuti: THEME, // title
  meishan: THEME, // endings
  qinzheng: THEME, // ordinary times
  fengyu: THEME, // crisis
  linchao: 'assets/audio/linchao.mp3?v=233', // the court opens
}
export type Track = keyof typeof BGM_TRACKS

const music = deviceChoice('mzcz_audio')
const effects = deviceChoice('mzcz_sfx')
/** nobody has stopped it: it plays, or will when the app comes back */
let sounding = false
/** On a slow line it would take its share from what one plays with: it comes when that is there. */
let held = true
/** The player has the file of `cur`. It is given only to play, since a player fetches what it is given. */
let given = false

export const BGM = {
  el: null as HTMLAudioElement | InnerAudio | null,
  cur: '' as Track | '',
  once: false,

  muted: (): boolean => music.get() === 'off',
  toggle(): void {
    music.set(BGM.muted() ? 'on' : 'off')
    if (BGM.muted()) BGM.stop()
    else BGM.tryPlay()
  },

  init(): void {
    BGM.el ??= guard('music', newPlayer) ?? null
  },
  set(track: Track): void {
    if (track === BGM.cur) BGM.tryPlay()
    else begin(track, false)
  },
  /** plays it to its end, then the scene's music returns */
  playOnce(track: Track): void {
    if (!BGM.muted()) begin(track, true)
  },
  tryPlay(): void {
    if (!BGM.el || !BGM.cur) return
    if (BGM.muted()) return BGM.stop()
    sounding = true
    if (held || document.hidden) return
    if (!given) {
      given = true
      BGM.el.loop = !BGM.once
      BGM.el.volume = 0.5
      BGM.el.src = BGM_TRACKS[BGM.cur]
    }
    void start(BGM.el)
  },
  stop(): void {
    sounding = false
    BGM.el?.pause()
  },

  /** chooses the scene's music; the main screen asks at every draw, which must not cut short what plays once */
  tick(): void {
    if (BGM.once) return
    if (!reigning() || S.dead) BGM.set('meishan')
    else BGM.set(BGM.crisis() ? 'fengyu' : 'qinzheng')
  },
  crisis: (): boolean =>
    reigning() && !S.dead && (S.people < 25 || S.treasury < 0 || (S.shaanxi ?? 0) >= 2 || (S.flags as { jisi?: unknown }).jisi === 'run'),
}

/** A platform may refuse, and does until the first touch. */
async function start(player: { play(): unknown }): Promise<void> {
  try {
    await player.play()
  } catch {}
}

function newPlayer(): HTMLAudioElement | InnerAudio | null {
  const ended = (): void => {
    BGM.once = false
    BGM.tick()
  }
  if (typeof Audio === 'function') {
    const player = new Audio()
    player.onended = ended
    player.onerror = () => BGM.once && ended()
    return player
  }
  const player = container()?.createInnerAudioContext?.() ?? olderContainer()?.createInnerAudioContext?.() ?? null
  player?.onEnded?.(ended)
  return player
}

function begin(track: Track, once: boolean): void {
  BGM.init()
  if (!BGM.el) return
  BGM.cur = track
  BGM.once = once
  given = false
  BGM.tryPlay()
}

export function letMusicCome(): void {
  held = false
  if (sounding) BGM.tryPlay()
}

function toggleAudio(): void {
  BGM.toggle()
  tip(BGM.muted() ? '丝竹已停——再点复奏。' : '丝竹复起。', 1800)
}

// ---- short sounds

const SFX_FILES = [
  'gengu', // the night watch: the quarter ends
  'yinzhang', // a seal
  'zhangu', // war drums
  'luogu', // gongs of the street
  'hujia', // a reed pipe of the steppe
  'bianzhong', // chime bells: the court opens
  'leiyin', // thunder
  'zheshan', // paper: a window opens
  'dengji', // accession
  'kaixuan', // victory
  'guosang', // mourning
  'tingzhang', // the rod
  'baizhen', // defeat
]
const players = new Map<string, HTMLAudioElement>()

export const sfxMuted = (): boolean => effects.get() === 'off'

export function sfx(effect: string, volume = 0.55): void {
  if (!SFX_FILES.includes(effect) || sfxMuted() || typeof Audio !== 'function') return
  setTimeout(() => {
    // what it belongs to is on the screen first: a phone needs a while to start a player
    const player = players.get(effect) ?? new Audio(`assets/audio/sfx/${effect}.mp3?v=251`)
    players.set(effect, player) // a phone allows a page some forty players in all
    player.volume = volume
    if (player.volume > 4 * volume) return // iPhones play all at full loudness: rather no rustle of paper than that at every window
    player.currentTime = 0
    void start(player)
  })
}
function toggleSfx(): void {
  effects.set(sfxMuted() ? 'on' : 'off')
  tip(sfxMuted() ? '音效已停——更鼓批红皆寂。' : '音效复起——事与声应。', 1800)
}

/** Platforms refuse sound until the first touch, and it stops while the app is hidden. */
export function followMusic(): void {
  const touched = (): void => {
    BGM.init()
    if (!BGM.once) BGM.tryPlay()
  }
  for (const touch of ['pointerdown', 'click']) document.addEventListener(touch, touched, { capture: true, passive: true })
  document.addEventListener('visibilitychange', () => {
    if (!sounding) return
    if (document.hidden) BGM.el?.pause()
    else BGM.tryPlay()
  })
}

const operations = { BGM, toggleAudio, sfx, sfxMuted, toggleSfx }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
