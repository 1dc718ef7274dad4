import { _domMingLand } from '../../core/reign/lands'
import { own, S } from '../../core/state'
import type { DominionRecord } from '../provinces/province'

// One name for each land: the register, armies and marches know it by this one, whatever map, tables or older saves call it.

const ALIASES: Readonly<Record<string, string>> = { 建州: '后金', 苦夷: '苦夷岛', 台湾府: '台湾', 大员: '台湾' }

export const domKey = (land: string): string => own(ALIASES, land) ?? land

/** A conquered land or vassal, by any of its names. */
export const dominionOf = (land: string): DominionRecord | undefined => own(S.dominions, domKey(land))
/** Magistrates of ours rule there: it has no king any more. */
export function isGoverned(name: string): boolean {
  const land = dominionOf(name)
  return !!land && _domMingLand(land)
}
