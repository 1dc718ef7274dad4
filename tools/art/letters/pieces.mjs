// The letters, cut to what the game writes. Run it when texts have changed; tests/letters.test.ts tells when.
import { readFileSync } from 'node:fs'
import { deal, LIST, listOf } from './dealing.mjs'
import { stylesheet } from './stylesheet.mjs'
import { charactersOf, gameTexts, titleTexts } from './texts.mjs'
import { cut, glyphFinder, open } from './typeface.mjs'
import { BOLD_ON_TITLE, BRUSHED, heavyWords, NAME, SIGNS } from './words.mjs'

const NOTO = '@expo-google-fonts/noto-serif-sc'
const SERIF = `${NOTO}/400Regular/NotoSerifSC_400Regular.ttf`
const SEMIBOLD = `${NOTO}/600SemiBold/NotoSerifSC_600SemiBold.ttf`
const BLACK = `${NOTO}/900Black/NotoSerifSC_900Black.ttf`
const BRUSH = '@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2'
const SYMBOLS = '@fontsource/noto-sans-symbols-2/files/noto-sans-symbols-2-symbols-400-normal.woff2'
const EMOJI = '@fontsource/noto-emoji/files/noto-emoji-emoji-400-normal.woff2'

const LICENCES = {
  'noto-serif-sc': `${NOTO}/LICENSE_FONT`,
  'ma-shan-zheng': '@fontsource/ma-shan-zheng/LICENSE',
  'noto-sans-symbols-2': '@fontsource/noto-sans-symbols-2/LICENSE',
  'noto-emoji': '@fontsource/noto-emoji/LICENSE',
}

/** all files of letters, each after those that it takes precedence over */
async function planAll() {
  const texts = gameTexts()
  const inSerif = glyphFinder(await open(SERIF))
  const inSymbols = glyphFinder(await open(SYMBOLS))
  const inEmoji = glyphFinder(await open(EMOJI))
  const dealt = deal(texts, inSerif)
  const signs = charactersOf(SIGNS + texts).filter((c) => !inSerif(c))
  const strange = signs.filter((c) => !inSymbols(c) && !inEmoji(c))

  const song = (weight, source, title) => {
    const files = dealt.map((characters, i) => ({ name: `song-${weight}-${i + 1}`, characters: characters.filter((c) => !title.includes(c)) }))
    return [...files.reverse(), { name: `song-${weight}-title`, characters: title }].map((face) => ({ family: 'Song', weight, source, ...face }))
  }
  return {
    dealt,
    signs,
    strange,
    faces: [
      ...song(400, SERIF, charactersOf(titleTexts()).filter(inSerif)),
      ...song(600, SEMIBOLD, charactersOf(BOLD_ON_TITLE)),
      { name: 'cry', family: 'Cry', weight: 900, source: BLACK, characters: charactersOf(heavyWords()) },
      { name: 'cry-title', family: 'Cry', weight: 900, source: BLACK, characters: charactersOf(NAME) },
      { name: 'brush', family: 'Brush', weight: 400, source: BRUSH, characters: charactersOf(BRUSHED) },
      { name: 'signs', family: 'Signs', weight: 400, source: SYMBOLS, characters: signs.filter(inSymbols) },
      { name: 'signs-more', family: 'Signs', weight: 400, source: EMOJI, characters: signs.filter((c) => !inSymbols(c) && inEmoji(c)) },
    ].filter(({ characters }) => characters.length),
  }
}

let planned
const plan = () => (planned ??= planAll())

export async function pieces() {
  const { faces } = await plan()
  return [
    ...faces.map(({ name }) => ({ key: `letters-${name}`, file: `fonts/${name}.woff2` })),
    { key: 'letters-stylesheet', file: 'fonts/letters.css' },
    { key: 'letters-list', file: LIST },
    ...Object.keys(LICENCES).map((font) => ({ key: `letters-licence-${font}`, file: `licences/${font}.txt` })),
  ]
}

export async function make(key) {
  const { faces, dealt, signs, strange } = await plan()
  const name = key.replace('letters-', '')
  const face = faces.find((one) => one.name === name)
  if (face) return cut(await open(face.source), face.characters)
  if (name === 'stylesheet') return Buffer.from(stylesheet(faces))
  if (name === 'list') {
    if (strange.length) throw new Error(`No face has ${strange.join(' ')}: write it otherwise.`)
    return Buffer.from(listOf(signs, dealt))
  }
  return readFileSync(new URL(`../node_modules/${LICENCES[name.replace('licence-', '')]}`, import.meta.url))
}
