import { deviceChoice } from '../../../core/store'

// The page has its own players, but the player's wish is the same as in the game.

const effects = deviceChoice('mzcz_sfx')

/** A platform may refuse. */
function start(player: HTMLAudioElement): void {
  void Promise.resolve(player.play()).catch(() => {})
}
const players = new Map<string, HTMLAudioElement>()
export function zzSfx(name: string, volume: number): void {
  if (effects.get() === 'off' || typeof Audio !== 'function') return
  const player = players.get(name) ?? new Audio(`assets/audio/sfx/${name}.mp3`)
  players.set(name, player) // a phone allows a page only some
  player.volume = volume
  player.currentTime = 0
  start(player)
}

let march: HTMLAudioElement | null = null
let playing = false
export const marching = (): boolean => playing

/** It never begins by itself. */
export function toggleMarch(): void {
  playing = !playing
  if (!playing) return march?.pause()
  if (typeof Audio !== 'function') return
  march ??= new Audio('assets/audio/chuzheng.mp3')
  march.loop = true
  start(march)
}
document.addEventListener('visibilitychange', () => {
  if (!march || !playing) return
  if (document.hidden) march.pause()
  else start(march)
})
