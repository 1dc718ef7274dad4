import { existsSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { BGM_TRACKS } from '../www/core/shell/sound'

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
