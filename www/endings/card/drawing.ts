import type { Card } from './contents'

// The card is drawn letter by letter, so that it can be saved as one picture.
const WIDTH = 720
const HEIGHT = 1040
const MIDDLE = WIDTH / 2
const SEAL = { x: 560, y: 830, size: 140, turned: -0.08 }

const bodyLetters = (): string => getComputedStyle(document.body).fontFamily || 'serif'

/** Letters that no page has shown yet are fetched first; a slow store holds nobody up. */
export async function fetchLetters(card: Card): Promise<void> {
  if (!document.fonts?.load) return
  const { style, reign, name, verse, feats, honours = [], footer } = card
  const words = [style.title, style.seal, reign, name, ...verse, ...feats, ...honours.slice(0, 2), SIGN, INVITATION, footer, '史官定谥庙号曰'].join(
    '',
  )
  const fetched = ['', '700 '].map((weight) => document.fonts.load(`${weight}20px ${bodyLetters()}`, words))
  const patience = new Promise((resolve) => setTimeout(resolve, 1500))
  await Promise.race([Promise.all(fetched).catch(() => undefined), patience])
}
const SIGN = '霜 阶 残 烛 · '
const INVITATION = '来《霜阶残烛》，改写你的大明'

/** The picture as a PNG that an <img> shows. Throws where nothing can be drawn. */
export function drawCard({ style, reign, name, verse, feats, honours, footer }: Card): string {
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
  const below = 352 + 34 * verse.length + 26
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
