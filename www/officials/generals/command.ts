import { provinceNamed } from '../../core/reign/lands'
import { _capFor, dependentNote } from '../../core/reign/provincial-posts'
import { S } from '../../core/state'
import { isTaiwanRetaken } from '../../realm/foreign/dominions'
import { dominionOf, domKey } from '../../realm/foreign/names'
import type { DominionRecord, ProvinceRecord } from '../../realm/provinces/province'

// Every province and every new land has one general. Here is which of the two a place is, and whether the court can send him.

interface Command {
  place: string
  land: ProvinceRecord | DominionRecord
  title: '总兵' | '镇守'
}
/** Nothing where nobody can command. */
export function commandOf(place: string): Command | undefined {
  const province = provinceNamed(place)
  if (province) return { place, land: province, title: '总兵' }
  const dominion = dominionOf(place)
  return dominion && { place: domKey(place), land: dominion, title: '镇守' }
}

export const ENERGY = 5
/** Why no general can be sent there now: the button says it, and the order. */
export function whyNoGeneral(place: string): string {
  const command = commandOf(place)
  if (!command) return '无此行省。'
  const inLand = command.title === '镇守'
  if (!inLand && !_capFor(place, command.title)) return dependentNote(place)
  if (domKey(place) === '台湾' && !isTaiwanRetaken()) {
    if (inLand) return '大员尚在红毛之手——先复台湾，再议驻守。'
    if (!dominionOf(place)) return '大员尚在红毛之手——鞭长莫及，未可实授总兵。先克澎湖、复台湾，再议设官。'
  }
  if (S.energy >= ENERGY) return ''
  return inLand ? '精力不济。' : '精力不济——廷推面议，劳神费力，改日再议。'
}
