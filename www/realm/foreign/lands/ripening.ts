import { S } from '../../../core/state'
import type { DominionRecord } from '../../provinces/province'
import { ageOf } from './standing'

// When a land may become more to the realm than it is. The panel names what is missing with the same words that the quarter asks.

const REGISTERED = 12
/** A figure that falls short never reads as if it did not. */
const short = (value: number, of: number): number => Math.min(of - 1, Math.round(value))

/** What keeps an annexed land from being counted among the inner ones; nothing when it is ripe. */
export function missingForInner(land: DominionRecord): string[] {
  const { unrest, morale, guihua = 0 } = land
  const wait = REGISTERED - ageOf(land)
  return [
    wait > 0 && `编户满三年（尚需 ${wait} 季）`,
    unrest >= 50 && `动乱降至 50 以下（现 ${Math.round(unrest)}）`,
    morale < 45 && `民心升至 45 以上（现 ${Math.round(morale)}）`,
    guihua < 70 && `归化升至 70 以上（现 ${short(guihua, 70)}）——兴儒学、驻重兵、贤吏世镇可速之`,
  ].filter((missing): missing is string => !!missing)
}

export interface Condition {
  said: string
  met: boolean
}
/** What an inner land needs to become a province. */
export function forProvince({ guihua = 0, sinceY, unrest }: DominionRecord): Condition[] {
  return [
    { said: `归化 100（今 ${guihua >= 100 ? 100 : short(guihua, 100)}）`, met: guihua >= 100 },
    { said: `内附满三年（自 ${sinceY ?? '?'} 年内附）`, met: S.year - (sinceY ?? S.year) >= 3 },
    { said: `动乱 ≤20（今 ${Math.round(unrest)}）`, met: unrest <= 20 },
  ]
}
export function whyNoProvince(land: DominionRecord): string {
  const missing = forProvince(land).filter(({ met }) => !met)
  return missing.length ? `诸事未备——${missing.map(({ said }) => said).join('；')}。且再抚绥数年。` : ''
}
