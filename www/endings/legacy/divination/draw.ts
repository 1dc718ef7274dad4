import { pick } from '../../../core/random'
import { type DivinationRecord, loadMeta, saveMeta } from '../../../core/saves/record'
import { _wenkeClone, _wenkeRec, _wenkeToday, _wenkeYesterday } from './record'
import { type Sign, WENKE_SIGNS } from './signs'

// A draw and what it earns. It is made on the title, so it pays what outlives a reign.

export interface Drawn {
  sign: Sign
  gift: string
  /** for days in a row, and for the full set */
  row: string
  set: string
  record: DivinationRecord
}

export const drawnToday = (isAd: boolean): boolean => !!(isAd ? _wenkeRec().ad : _wenkeRec().free)

/** what he has drawn for nothing since the page was opened */
export let _wenkeLast = ''
export const nameOfSign = ({ g, n }: Sign): string => `【${g} · ${n}】`

/** A sign that is still missing comes five times as often. */
const likely = ({ seen }: DivinationRecord): Sign[] => WENKE_SIGNS.flatMap((sign) => Array<Sign>(seen[sign.n] ? 1 : 5).fill(sign))

export function draw(isAd: boolean): Drawn {
  const record = _wenkeRec()
  const sign = pick(likely(record))
  const gift = isAd ? 2 : 1
  const row = goOnInRow(record)
  const set = collect(record, sign)
  record[isAd ? 'ad' : 'free'] = 1
  const meta = loadMeta()
  meta.points += gift + row.points + set.points
  meta.wenwang = _wenkeClone(record)
  saveMeta(true) // or the day's draw could be made again on another device
  if (!isAd) _wenkeLast = nameOfSign(sign)
  return { sign, gift: `天赋点 +${gift}（不在局中，签益折为天赋点）`, row: row.text, set: set.text, record }
}

interface Reward {
  points: number
  text: string
}
const NONE: Reward = { points: 0, text: '' }

/** Both draws of the third and the fifth day are rewarded; the first of the seventh ends the row. */
function goOnInRow(record: DivinationRecord): Reward {
  const today = _wenkeToday()
  if (record.lastDay !== today) record.streak = record.lastDay === _wenkeYesterday() ? record.streak + 1 : 1
  record.lastDay = today
  if (record.streak === 3) return { points: 1, text: '连签三日 · 天赋点 +1' }
  if (record.streak === 5) return { points: 1, text: '连签五日 · 天赋点 +1' }
  if (record.streak < 7) return NONE
  record.streak = 0
  return { points: 2, text: '连签七日 · 天赋点 +2' }
}

/** The full set also owes the history hall a card, which the next reign that is played files. */
function collect(record: DivinationRecord, { n }: Sign): Reward {
  record.seen[n] = 1
  if (WENKE_SIGNS.some((sign) => !record.seen[sign.n])) return NONE
  record.seen = {}
  record.sgPend++
  return { points: 5, text: '集齐十二卦 · 天赋点 +5 · 《文王演易》待下回临朝，入藏史馆' }
}
