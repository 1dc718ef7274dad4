import { change } from '../../../core/effects'
import { fmtN } from '../../../core/reign/figures'
import { provinceNamed } from '../../../core/reign/lands'
import { gain, S } from '../../../core/state'

// Where disbanded men go: back to the plough, or, where the country is restless already, into the hills.

export interface Settled {
  /** 1: they farm; 2: they rob */
  way: 1 | 2
  /** by how much the province's unrest rose */
  unrest: number
}
const RESTLESS = 60
const MOST = 95

export function _disbandSettle(name: string | undefined, men: number): Settled | undefined {
  const province = provinceNamed(name ?? '')
  if (!province || !(men > 0)) return
  const before = province.unrest
  if (before >= RESTLESS) {
    gain(province, 'unrest', Math.max(3, Math.round(men * 2) + 2), MOST)
    change({ grain: -1 })
    S.log.push(`${name}裁卒为盗`)
    return { way: 2, unrest: Math.round(province.unrest - before) }
  }
  gain(province, 'unrest', Math.max(1, Math.round(men * 2)), MOST)
  gain(province, 'morale', 1)
  change({ grain: Math.max(0.2, fmtN(men * 0.4)) })
  return { way: 1, unrest: Math.round(province.unrest - before) }
}

export function _disbandSettleNote(name: string | undefined, settled: Settled | undefined): string {
  if (!settled) return ''
  const { way, unrest } = settled
  const risen = unrest ? `动乱+${unrest}` : '动乱已极'
  if (way === 1) return `被裁兵丁多半归农复业——${name}民心+1、粮赋微增；然遣散之初无业者聚，${risen}（久裁则流民滋多，慎之）。`
  return `<span class="down">裁卒无所归，啸聚为盗——${name}${risen}、粮-1！地方既乱，裁军宜慎。</span>`
}
/** for whoever is still to decide */
export const WHERE_THEY_GO =
  '被裁之卒各归本省：地方安静者多半归农（民心+1、粮赋微增，每万人动乱约+2）；动乱六成以上者，裁卒无所归，将啸聚为盗（动乱更增、粮−1）。'
