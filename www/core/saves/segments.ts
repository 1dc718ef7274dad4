import { readRecord, store } from '../store'
import { _kouling } from './codes'

// A long code is copied piece by piece, because clipboards and chats cut what is longer. Each piece says in its head
// which one it is, of how many, and the check word of the whole: the pieces may be pasted over several days.

export const LONGEST_PIECE = 3600
const KEY = 'mzcz_segbuf'
/** ends where the next head begins, should two messages have run together */
const PIECE = /MZCZ2#(\d+)\/(\d+)#([^#]{4})#((?:(?!MZCZ2#)[A-Za-z0-9+/=])+)/g

interface Segment {
  /** how many pieces the code has */
  n: number
  /** the check word of the whole code */
  kl: string
  d: string
}
type Collected = Record<string, Segment>

export function cutIntoSegments(code: string): string[] {
  const count = Math.ceil(code.length / LONGEST_PIECE)
  const word = _kouling(code)
  return Array.from({ length: count }, (_, i) => {
    const piece = code.slice(i * LONGEST_PIECE, (i + 1) * LONGEST_PIECE)
    return `MZCZ2#${i + 1}/${count}#${word}#${piece}`
  })
}
export const holdsSegmentHead = (text: string): boolean => /MZCZ2#\d+\/\d+#[^#]{4}#/.test(text)

// ---- what has been pasted so far

/** kept here as well while the store is too full to take it */
let unstored: Collected | null = null

function _segBufRead(): Collected {
  return unstored ?? (readRecord(KEY) as Collected | null) ?? {}
}
function _segBufWrite(collected: Collected): void {
  unstored = store.put(KEY, JSON.stringify(collected)) ? null : collected
}
export function _segBufClear(): void {
  unstored = null
  store.drop(KEY)
}

/** how many pieces are held, and how many the code has */
export function segmentsHeld(): { held: number; of: number } {
  const segments = Object.values(_segBufRead())
  return { held: segments.length, of: segments[0]?.n ?? 0 }
}

/** Adds the pieces of a pasted text, and says what is wrong with them. Only the last one may be short. */
export function collectSegments(pasted: string): string {
  const found = [...pasted.matchAll(PIECE)].map(([, index, count, kl, d]) => ({ index: Number(index), n: Number(count), kl: kl!, d: d! }))
  if (!found.length) return '这一段没认出来——请完整复制该段（段头 MZCZ2# 起、整段勿缺字）。'
  const isWhole = ({ index, n, d }: (typeof found)[number]): boolean => index === n || d.length === LONGEST_PIECE
  const collected = _segBufRead()
  for (const { index, ...segment } of found.filter(isWhole)) collected[index] = segment
  _segBufWrite(collected)
  const short = found.find((segment) => !isWhole(segment))
  return short ? `第 ${short.index} 段有缺字——请完整复制该段（段头 MZCZ2# 起、整段勿缺字）。` : ''
}

export type Stitched = { code: string; count: number } | { refused: string; ms: number }

/** The whole code, once every piece is there; what does not fit together is thrown away. */
export function stitchSegments(): Stitched {
  const collected = _segBufRead()
  const segments = Object.values(collected)
  const { n: count, kl: word } = segments[0]!
  if (segments.some((segment) => segment.n !== count || segment.kl !== word)) {
    _segBufClear()
    return { refused: '这些段不是同一卷密文（口令/段数不合）——已清空，请重收同一卷的各段。', ms: 4600 }
  }
  if (segments.length < count) return { refused: `已收 ${segments.length} / ${count} 段——继续粘贴下一段（可分多次、可隔日）。`, ms: 3600 }
  let code = ''
  for (let i = 1; i <= count; i++) {
    const piece = collected[i]?.d
    if (!piece) return { refused: `第 ${i} 段缺失——补上再试。`, ms: 4200 }
    code += piece
  }
  if (_kouling(code) === word) return { code, count }
  _segBufClear()
  return { refused: '段已齐而口令不合——某段恐有缺字，请重抄该段（已清空重收）。', ms: 5200 }
}
