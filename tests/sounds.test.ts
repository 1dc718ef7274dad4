import { existsSync, readFileSync } from 'node:fs'
import { setImmediate } from 'node:timers/promises'
import { afterEach, expect, test, vi } from 'vitest'
import { BGM_TRACKS } from '../www/core/shell/sound'
import { closeApp, newDevice, openApp, ops, tap } from './player'

// A sound that is missing is silence, which nobody notices.

test('every sound that the game can ask for has been played', () => {
  const table = readFileSync('www/core/shell/sound.ts', 'utf8').match(/const SFX_FILES = \[([^\]]+)\]/)![1]!
  const effects = [...table.matchAll(/^ *'(\w+)'/gm)].map(([, name]) => name!)
  expect(effects).toContain('gengu') // or the table is written otherwise, and this test reads nothing
  const tracks = Object.values(BGM_TRACKS).map((file) => file.match(/(\w+)\.mp3/)![1]!)
  const missing = [
    ...effects.filter((name) => !existsSync(`www/assets/audio/sfx/${name}.mp3`)),
    ...new Set(tracks.filter((name) => !existsSync(`www/assets/audio/${name}.mp3`))),
  ]
  const command = `npm run art -- ${missing.map((name) => `sound-${name}`).join(' ')}`
  expect(missing, `not played yet. Write its score in tools/art/sound/scores if there is none, then: ${command}`).toEqual([])
})

test('music is fetched after the map, without another touch, and never while it is switched off', async () => {
  class Player {
    src = ''
    paused = true
    async play() {
      this.paused = false
    }
    pause() {
      this.paused = true
    }
  }
  vi.stubGlobal('Audio', Player)
  let mapComes = () => {}
  const map = new Promise<void>((done) => {
    mapComes = done
  })
  vi.spyOn(HTMLImageElement.prototype, 'decode').mockReturnValue(map)
  const music = () => ops().BGM.el as unknown as Player

  await newDevice({ only: 'core' })
  tap(document.body)
  expect(music().src).toBe('')
  mapComes()
  await vi.waitFor(() => expect(music()).toMatchObject({ src: BGM_TRACKS.zhuti, paused: false }))

  ops().toggleAudio()
  await openApp({ only: 'core' })
  await setImmediate() // the map is there at once
  tap(document.body)
  expect(music().src).toBe('')
  ops().toggleAudio()
  expect(music()).toMatchObject({ src: BGM_TRACKS.zhuti, paused: false })
})
afterEach(() => {
  closeApp()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})
