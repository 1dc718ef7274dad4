import { own, S } from '../../../core/state'
import { WAR_CONQUEST } from '../../../military/war/conquest/outcomes'
import { _warFinished, setStage } from '../../../military/war/stages'
import { WAR_TARGETS } from '../../../military/war/targets'
import { domKey } from '../names'

/** What the conquest of a land has written down. */
const MARKS = {
  后金: ['jianzhouFallen'],
  察哈尔部: ['chahar'],
  朝鲜: ['koreaFreed'],
  安南: ['annamTribute', 'annamDouble'],
  缅甸: ['mianVassal'],
  叶尔羌汗国: ['yeerTrade'],
  日本: ['nihonTrade'],
  台湾: ['taiwanRetaken', '_war_taiwanw'],
} as const
type Mark = (typeof MARKS)[keyof typeof MARKS][number]

/** A lost land can be won again: only the last battle has to be fought once more, against people who hate us by now. Liaodong is a
 * province of its own, and stays won. */
export function _warRollbackFor(name: string): void {
  const land = domKey(name)
  for (const { id, foe, stages } of WAR_TARGETS) {
    const isForIt = own(WAR_CONQUEST, id)?.land === land || id === `punish_${land}` || domKey(foe) === land
    if (id !== 'liao' && isForIt && _warFinished(id)) setStage(id, Math.max(0, stages.length - 1))
  }
  S.flags[`_hate_${land}`] = 1
  for (const mark of own<readonly Mark[]>(MARKS, land) ?? []) delete S.flags[mark]
}
