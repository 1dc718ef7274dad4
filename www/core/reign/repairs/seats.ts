import { S } from '../../state'
import type { Bureau } from '../record'

/** Whoever serves inside the palace holds no post outside. */
export function withdrawInnerCourt(): void {
  const inside = new Set(Object.values(S.neiting))
  for (const official of S.officials) {
    const serves = inside.has(official.id) || /太监|东厂|监枪内臣/.test(official.pos)
    const { post } = official
    if (official.dead || !serves || !(post || official.xianDom)) continue
    const land = post ? S.dominions[post] : undefined
    if (land?.governor?.id === official.id) land.governor = null
    const province = post ? S.provinces[post] : undefined
    if (province?.general?.name === official.name) province.general = null
    official.post = null
    official.postRole = null
    delete official.xianDom
    S.log.push(`朝班清整：${official.name}内廷在任，外任虚衔已销`)
  }
}

/** What a viceroy or a governor keeps at court stood only among his titles, which seat nobody any more. */
export function keepSeatsFromAfar(): void {
  const viceroys = new Set([...Object.values(S.govGen), ...Object.values(S.viceroys)])
  for (const official of S.officials) {
    const { id, jiaxian, heldAfar, postRole } = official
    if (!jiaxian || heldAfar || !(viceroys.has(id) || postRole === '巡抚')) continue
    const titles = jiaxian.split(/[、· ]+/)
    const kept = titles.filter((title) => sitsAs(title, id))
    if (kept.length) Object.assign(official, { heldAfar: kept, jiaxian: titles.join('·') })
  }
}
function sitsAs(title: string, id: string): boolean {
  if (title === '首辅') return S.neigeId === id
  if (title === '阁臣') return S.neigeYuan.includes(id)
  const [, board, rank] = /^(.)部(尚书|侍郎)$/.exec(title) ?? []
  return !!board && S[rank === '尚书' ? 'liubu' : 'liubuShi'][board as Bureau] === id
}

const CENSORS = ['左都御史', '左副都御史', '左佥都御史', '右佥都御史']

/** The title alone is no seat in the censorate. */
export function renameCensors(): void {
  const seated = new Set(Object.values(S.ducha ?? {}))
  for (const official of S.officials) {
    if (!official.dead && CENSORS.includes(official.pos) && !seated.has(official.id)) official.pos = '在朝候任'
  }
}

/** What a seat's first filling gives is given once: older reigns have had it. */
export function markFilledSeats(): void {
  const living = S.officials.filter((official) => !official.dead)
  const holds = (title: string): boolean => living.some((official) => official.pos.includes(title))
  const filled = [
    (S.flags.jingNoble || living.some((official) => official.jingShuai)) && 'jing',
    holds('东厂') && 'dongchang',
    holds('司礼监秉笔') && 'sili',
    ...Object.entries(S.neiting).map(([seat, id]) => id && `nt_${seat}`),
  ]
  S.flags._seatOnce ??= {}
  for (const seat of filled) if (seat) S.flags._seatOnce[seat] = 1
}

declare module '../../state' {
  interface Flags {
    /** the hereditary noble who commands the capital army */
    jingNoble: string
  }
}
