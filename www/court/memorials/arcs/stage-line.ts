import { _q4, _q4Now } from '../../../core/calendar'
import { marked } from '../../../core/marks'
import { ops } from '../../../core/ops'
import { southernScenario } from '../../../core/reign/south'
import { S } from '../../../core/state'

/** One sentence on the mood in which the court meets; the first that holds. */
export function courtStageLine(): string {
  if (S.dead || southernScenario()) return ''
  if (marked('huizhan')) return '北骑大入，廷议汹汹——今日之朝，文武皆言战守。'
  if (S.expedition) return `王师方鏖于【${targetName(S.expedition.tid)}】——饷道、援兵，今日之折多带烟尘气。`
  if (_q4Now() - _q4(S.flags._lastWarWin) <= 1) return '新捷之气盈于朝堂，百官颇有进取之议。'
  if (S.grandEvent?.id === 'huanghe') return '黄河未塞，折子多带哭声——河防赈济，廷议嚣然。'
  if (S.grandEvent) return '大疫未息，各衙门告病者众——今日之折，多是医政赈政。'
  if (S.shaanxi >= 1 || Object.values(S.forces.rebels).some((band) => band.men > 2)) return '秦地烽烟未靖——今日之折，多是剿与抚的争执。'
  if (S.treasury > 500 && S.people > 70) return '海内粗安，太仓渐盈——今日之折多是请益新政，少见哭声。'
  if (S.treasury < 80) return '太仓见底，户部的折子最先递上来——通朝都在谈一个「饷」字。'
  return ''
}
function targetName(target: string): string {
  const found = ops.WAR_TARGETS?.find(({ id }) => id === target) as { name?: string } | undefined
  return found?.name ?? '前线'
}
