import { eraTextYear } from '../../../core/calendar'
import { northTaker } from '../../../core/reign/later-jin'
import { own, reigning, S } from '../../../core/state'
import { SG_STORY, SZ } from './annals-lines'

// What history and hearsay tell of a place, for its panel.

/** The same place keeps its line for a year, or until its lot changes. */
export function shizaiLine(place: string, kind?: 'foreign' | 'dominion'): string {
  if (!reigning()) return ''
  const era = eraTextYear(S.year)
  const lines: readonly string[] = SZ[kind ?? lotOf(place)]
  return lines[_hash(place + era) % lines.length]!.replace('史载：', `史载·${era}：`)
}

function lotOf(name: string): keyof typeof SZ {
  const province = own(S.provinces, name)
  if (!province) return 'normal'
  const { unrest = 30, morale = 50 } = province
  if (province.occupied) return northTaker() === 'qing' ? 'qing' : 'kou'
  if (province.watcher || province.lostTo === 'qing') return 'qing'
  if (province.lostTo) return 'kou'
  if (province.daxi) return 'daxi'
  if ((own(S.forces.rebels, name)?.men ?? 0) > 0.5) return 'reb'
  if (province.disaster) return 'dis'
  if (unrest >= 65) return 'unrest'
  return province.unrest !== undefined && unrest < 30 && morale >= 60 ? 'peace' : 'normal'
}

function _hash(text: string): number {
  let sum = 0
  for (let i = 0; i < text.length; i++) sum = (sum * 31 + text.charCodeAt(i)) % 2 ** 31
  return sum
}

/** The southern campaign has other concerns. */
export const shiguLine = (province: string): string => (reigning() && !S.nmMode ? (own(SG_STORY, province) ?? '') : '')
