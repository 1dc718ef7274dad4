import { S } from '../../core/state'

/** Who leads the Chahar: once smallpox has taken the old khan, his son leads whoever is left. */
export const khanOfChahar = (): string => (S.siyi?.察哈尔部?.fallen ? '额哲' : '林丹汗')

/** The child who followed 皇太极, and his uncle beside him */
export const CHILD_KHAN = '福临（多尔衮摄政）'
/** The uncle dies in the last days of 1650, the young emperor ten years later. */
export function khanOfTheQing(): string | undefined {
  const leader = S.forces.qing?.leader
  if (leader !== CHILD_KHAN || S.year <= 1650) return leader
  return S.year <= 1660 ? '福临' : '玄烨（四大臣辅政）'
}
