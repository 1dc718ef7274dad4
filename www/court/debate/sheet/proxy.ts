import { clamp } from '../../../core/keepers'
import { ops } from '../../../core/ops'
import { southernScenario } from '../../../core/reign/south'
import { tip } from '../../../core/shell/notice'
import { gain, S } from '../../../core/state'
import type { OfficialRecord } from '../../../officials/register/official'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { closeIfSettled, holdCourt } from '../stage/rulings'
import { type CourtTopic, entrust } from '../topics'

// The eunuch who holds the seal writes the vermilion in the emperor's stead. What comes of it, the end of the quarter shows.

export const _ccSiliOk = (): OfficialRecord | undefined => freeOfficial(S.neiting.zy)
export const whyNotSili = (): string =>
  _ccSiliOk() ? '' : southernScenario() ? '行在没有掌印太监——无旨可代。' : '司礼监掌印出缺——无旨可代。赴【厂卫▾·内廷】补阙。'

export function _ccSiliDo(topic: CourtTopic): void {
  const eunuch = _ccSiliOk()
  if (!eunuch) return tip(whyNotSili(), 4200)
  entrust(topic, eunuch)
  topic._sili = 1
  gain(S, 'eunuch', 1)
  ops._sjLog(`常朝·${topic.name}——交司礼监代批（季末落账）`)
  holdCourt()
  closeIfSettled()
  clamp()
  ops.save?.()
  const outlook = `「${topic.name}」季末落账，成败系于其才。外廷闻之，或啧有烦言（宦官+1）。`
  tip(`旨交司礼监——掌印 ${eunuch.name} 代批发红。${outlook}`, 4600)
}
