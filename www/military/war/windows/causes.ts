import { S } from '../../../core/state'
import type { Expedition } from '../expedition'
import { stageOf } from '../stages'

// Why a battle was lost.

const SHORT_OF = {
  jia: ['甲仗', '士卒无甲，以血肉当锋镝'],
  ma: ['战马', '铁骑无马，无以驰突'],
  huo: ['火器', '铳炮不配，火器之威不展'],
} as const

export function causesOf({ tid, p, eqWeak, round }: Expedition): string {
  const causes = [
    eqWeak && eqWeak.r < 0.99 && shortage(eqWeak),
    round?.hungry && '粮台告竭，师老兵疲——饿卒无以言战',
    facesWalls(tid) && '坚城深垒，仰攻坚锐——骑兵驰突之长无所施，宜多配炮军、倍其兵力',
    p < 0.3 && '众寡之势已悬——庙算之败，非战之罪，宜增兵易将再举',
  ].filter(Boolean)
  return causes.length ? `${causes.join('；')}。` : ''
}
function shortage({ k, r }: NonNullable<Expedition['eqWeak']>): string {
  const [arm, effect] = SHORT_OF[k]
  return `随营${arm}仅敷${Math.round(100 * r)}%——${effect}（甲仗、战马、火器三者取其最短板折算军容，拨械宜先补此端）`
}
const facesWalls = (tid: string): boolean => tid === 'beifa' || (['liao', 'jianzhou'].includes(tid) && stageOf(tid) > 0)

/** He has read it: what the army lacked is told once. */
export function causesRead(): void {
  delete S.expedition?.eqWeak
}
