import { marked } from '../../../core/marks'
import { ops } from '../../../core/ops'
import { provHeld } from '../../../core/reign/lands'
import { southernScenario } from '../../../core/reign/south'
import { S } from '../../../core/state'
import { isCalm } from '../../../military/register/calm'
import { wonWithin } from '../../../military/register/victory'

/** One sentence on the mood in which the court meets; the first that holds. */
export function courtStageLine(): string {
  if (S.dead || southernScenario()) return ''
  if (marked('huizhan')) return '北骑大入，廷议汹汹——文武皆言战守。'
  if (S.expedition) return `王师方${S.expedition.seasons ? '鏖于' : '赴'}【${targetName(S.expedition.tid)}】，散朝的人先问塘马到了没有。`
  if (wonWithin(1)) return '新捷之气盈于朝堂，百官颇有进取之议。'
  if (S.grandEvent?.id === 'huanghe') return '黄河未塞——河防赈济，廷议嚣然。'
  if (S.grandEvent) return '大疫未息，各衙门告病者众。'
  if (S.shaanxi >= 1 && provHeld('陕西')) return '秦地烽烟未靖——朝上多是剿与抚的争执。'
  if (Object.values(S.forces.rebels).some((band) => band.men > 2)) return '流寇未平，兵部的灯又亮了一夜。'
  if (S.treasury > 500 && S.people > 70 && isCalm()) return '海内粗安，太仓渐盈。'
  if (S.treasury < 80) return '太仓见底，通朝都在谈一个「饷」字。'
  return ''
}
function targetName(target: string): string {
  const found = ops.WAR_TARGETS?.find(({ id }) => id === target) as { name?: string } | undefined
  return found?.name?.replace('问罪之师·', '') ?? '前线'
}
