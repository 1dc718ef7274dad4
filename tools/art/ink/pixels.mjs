// From SVG text to pixels and back, and to the finished file.
// Pixels are { data, width, height }, four bytes each, not premultiplied.
import { Resvg } from '@resvg/resvg-js'
import sharp from 'sharp'
import { BLURS } from './brush.mjs'

sharp.concurrency(1) // the runner already keeps all cores busy

/** Render at `scale` pixels a unit. The renderer kills the whole process when a blurred group lies outside the
 *  picture, so let things overlap the edge instead of leaving it. */
export function render(content, width, height, scale = 1) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"><defs>${BLURS}</defs>${content}</svg>`
  const image = new Resvg(svg, { fitTo: { mode: 'width', value: Math.round(width * scale) }, font: { loadSystemFonts: false } }).render()
  const data = Buffer.from(image.pixels)
  for (let i = 0; i < data.length; i += 4) {
    const alpha = data[i + 3]
    if (alpha && alpha < 255) for (let k = 0; k < 3; k++) data[i + k] = Math.min(255, (data[i + k] * 255) / alpha)
  }
  return { data, width: image.width, height: image.height }
}

/** Pixels as a part of an SVG picture. */
export async function picture(pixels, x = 0, y = 0, width = pixels.width, height = pixels.height) {
  const png = await sharp(pixels.data, { raw: { width: pixels.width, height: pixels.height, channels: 4 } }).png({ compressionLevel: 0 }).toBuffer()
  return `<image x="${x}" y="${y}" width="${width}" height="${height}" href="data:image/png;base64,${png.toString('base64')}"/>`
}

/** The finished file: WebP, `width` pixels wide. */
export function webp(pixels, width, quality, alphaQuality = 80) {
  return sharp(pixels.data, { raw: { width: pixels.width, height: pixels.height, channels: 4 } })
    .resize(width, null, { kernel: 'lanczos3' })
    .sharpen({ sigma: 0.7, m1: 0.5, m2: 1.1 })
    .webp({ quality, alphaQuality, effort: 6 })
    .toBuffer()
}
