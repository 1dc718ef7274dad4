import type { Card } from './contents'

// The card is drawn letter by letter, so that it can be saved as one picture.
const WIDTH = 720
const HEIGHT = 1040
const MIDDLE = WIDTH / 2
const SEAL = { x: 560, y: 830, size: 140, turned: -0.08 }

/** Below the words, down to the invitation. */
const SCENE = { left: 32, width: WIDTH - 64, bottom: 924, most: 400 }

const bodyLetters = (): string => getComputedStyle(document.body).fontFamily || 'serif'

/** Letters that no page has shown yet are fetched first; a slow store holds nobody up. */
export async function fetchLetters(card: Card): Promise<void> {
  if (!document.fonts?.load) return
  const { style, reign, name, verse, feats, honours = [], footer } = card
  const words = [style.title, style.seal, reign, name, ...verse, ...feats, ...honours.slice(0, 2), SIGN, INVITATION, footer, '史官定谥庙号曰'].join(
    '',
  )
  const fetched = ['', '700 '].map((weight) => document.fonts.load(`${weight}20px ${bodyLetters()}`, words))
  await Promise.race([Promise.all(fetched).catch(() => undefined), patience(1500)])
}
const SIGN = '霜 阶 残 烛 · '
const INVITATION = '来《霜阶残烛》，改写你的大明'
const patience = (time: number): Promise<undefined> => new Promise((resolve) => setTimeout(resolve, time))

/** Without it the card is a page of words, as it always can be. */
export function fetchScene({ scene }: Card): Promise<HTMLImageElement | undefined> {
  const image = new Image()
  image.src = `assets/illu/${scene}.webp`
  const fetched = image.decode().then(
    () => image,
    () => undefined,
  )
  return Promise.race([fetched, patience(2500)])
}

/** The picture as a PNG that an <img> shows. Throws where nothing can be drawn, or where a scene from elsewhere may not be copied. */
export function drawCard({ style, reign, name, verse, feats, honours, footer }: Card, scene?: HTMLImageElement): string {
  const canvas = document.createElement('canvas')
  canvas.width = WIDTH
  canvas.height = HEIGHT
  const pen = canvas.getContext('2d')
  if (!pen) throw new Error('no canvas')
  const serif = bodyLetters()
  const { background, ink, accent } = style
  const write = (words: string, y: number, size: number, colour: string, weight = ''): void => {
    pen.font = `${weight}${size}px ${serif}`
    pen.fillStyle = colour
    pen.fillText(words, MIDDLE, y)
  }

  pen.fillStyle = background
  pen.fillRect(0, 0, WIDTH, HEIGHT)
  const below = 352 + 34 * verse.length + 26
  const lastLine = below + 32 * feats.length + (honours ? 30 : -32)
  if (scene) layScene(pen, scene, lastLine + 24, background)
  pen.strokeStyle = accent
  for (const [inset, width] of [
    [18, 5],
    [30, 1.5],
  ] as const) {
    pen.lineWidth = width
    pen.strokeRect(inset, inset, WIDTH - 2 * inset, HEIGHT - 2 * inset)
  }

  pen.textAlign = 'center'
  write(SIGN + style.title, 92, 30, ink, '700 ')
  write(reign, 128, 16, accent)
  write(name, 268, 72, ink, '700 ')
  pen.beginPath()
  pen.moveTo(180, 300)
  pen.lineTo(540, 300)
  pen.stroke()

  verse.forEach((line, i) => {
    write(line, 352 + 34 * i, 22, ink)
  })
  feats.forEach((feat, i) => {
    write(`◆ ${feat}`, below + 32 * i, 20, accent)
  })
  if (honours) write(`史官定谥：庙号「${honours[0]}」 · 谥曰「${honours[1]}」`, below + 32 * feats.length + 30, 20, ink)

  stamp(pen, style, serif)
  write(INVITATION, 950, 18, ink)
  pen.globalAlpha = 0.6
  write(footer, 978, 13, ink)
  pen.globalAlpha = 1
  return canvas.toDataURL('image/png')
}

/** It comes out of the paper and goes back into it, and is pale enough to be written on. */
function layScene(pen: CanvasRenderingContext2D, scene: HTMLImageElement, from: number, background: string): void {
  const { left, width, bottom, most } = SCENE
  const height = Math.min(bottom - from, most)
  const top = bottom - height
  const scale = Math.max(width / scene.naturalWidth, height / scene.naturalHeight)
  const [wide, high] = [width / scale, height / scale]
  pen.globalAlpha = 0.66
  pen.drawImage(scene, (scene.naturalWidth - wide) / 2, (scene.naturalHeight - high) / 2, wide, high, left, top, width, height)
  pen.globalAlpha = 1
  for (const [edge, inwards] of [
    [top, top + height * 0.42],
    [bottom, bottom - height * 0.2],
  ] as const) {
    const fade = pen.createLinearGradient(0, edge, 0, inwards)
    fade.addColorStop(0, background)
    fade.addColorStop(1, `${background}00`)
    pen.fillStyle = fade
    pen.fillRect(left - 1, Math.min(edge, inwards) - 1, width + 2, Math.abs(edge - inwards) + 2)
  }
}

function stamp(pen: CanvasRenderingContext2D, { seal, sealColour, background }: Card['style'], serif: string): void {
  pen.save()
  pen.translate(SEAL.x, SEAL.y)
  pen.rotate(SEAL.turned)
  pen.globalAlpha = 0.9
  pen.fillStyle = sealColour
  pen.fillRect(-SEAL.size / 2, -SEAL.size / 2, SEAL.size, SEAL.size)
  pen.fillStyle = background
  pen.font = `700 44px ${serif}`
  pen.fillText(seal.slice(0, 2), 0, -14)
  pen.fillText(seal.slice(2), 0, 38)
  pen.restore()
}
