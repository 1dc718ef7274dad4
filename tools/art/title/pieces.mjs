// What belongs to no person and no event: the title and the game's sign, the seal, the court's stage.
import sharp from 'sharp'
import { ageSeal } from './age.mjs'
import { paintExile } from './exile.mjs'
import { paintIcon } from './icon.mjs'
import { hallBehind } from './night/hall.mjs'
import { paintNight } from './night/paint.mjs'
import { pressSeal } from './seal.mjs'
import { paintStage } from './stage.mjs'

const image = ({ data, width, height }) => sharp(data, { raw: { width, height, channels: 4 } })
const picture = (pixels, quality) => image(pixels).removeAlpha().webp({ quality, effort: 6, smartSubsample: true }).toBuffer()
const sign = (size) => image(paintIcon(512)).removeAlpha().resize(size).png({ compressionLevel: 9 }).toBuffer()

const FILES = {
  title: ['title.webp', async () => picture(paintNight(1920, 1080, await hallBehind(1920)), 90)],
  icon: ['icon.png', () => sign(512)],
  'icon-48': ['icon-48.png', () => sign(48)],
  jade_seal: ['jade_seal.webp', () => image(pressSeal()).webp({ quality: 70, alphaQuality: 30, effort: 6 }).toBuffer()],
  age_16: ['age_16.png', () => image(ageSeal()).png({ palette: true }).toBuffer()],
  huangjimen: ['court-bg/huangjimen.webp', async () => picture(await paintStage(), 78)],
  xingzai: ['court-bg/xingzai.webp', async () => picture(await paintExile(), 76)],
}

export const pieces = () => Object.entries(FILES).map(([key, [file]]) => ({ key, file }))
export const make = (key) => FILES[key][1]()
