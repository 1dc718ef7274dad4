import { nextStamp } from '../../core/calendar'
import { borderArmies } from '../../core/reign/south'
import { gain, loss, S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { relievedNow } from '../../realm/provinces/land/relieved'
import { grantedAtCourt } from '../memorials/inserts/province-alarm'
import { answeredNow } from './ledger'
import { drawnNow, read } from './quarter'

/** Who asks for bread or pay and gets no word, or is put off, has waited a quarter. All else may lie. */
export function _zheSeasonEnd(): string[] {
  const lying = drawnNow().filter((drawn) => read(drawn))
  const unread = lying.filter(({ id }) => !answeredNow(id)).length
  if (unread) S.log.push(`御前留中 ${unread} 折（未批之折，季末按留中落账）`)
  const relieved = [...relievedNow(), ...relievedNow(nextStamp())] // the ministry's goes out as the quarter turns
  return lying
    .filter(({ id, held }) => held || !answeredNow(id))
    .flatMap(({ id, prov }) => {
      if (id === 'z_pay') {
        loss(S, 'army', 3)
        return `${borderArmies()}欠饷折留中——三军悬望，军心-3。`
      }
      if (!id.startsWith('z_dis_') || !prov || grantedAtCourt(prov) || relieved.includes(prov)) return []
      gain(S.provinces[prov]!, 'unrest', 8)
      return `${plainName(prov)}灾折留中不发——朝廷未赈，乱或渐滋（${plainName(prov)}动乱+8）。`
    })
}
