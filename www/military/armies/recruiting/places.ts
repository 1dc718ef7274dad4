import { ops } from '../../../core/ops'
import { _domMingLand, provHeld, provinceNamed } from '../../../core/reign/lands'
import { _recruitHardCap } from '../../../core/reign/population'
import { PROV_DATA } from '../../../core/reign/provinces'
import { copyOf, own, S } from '../../../core/state'
import type { DominionRecord, ProvinceRecord } from '../../../realm/provinces/province'
import { _effectiveTroops } from '../../register/counting'

// Where men can be raised, and what stands in the way now.

const RECRUIT_MAX_PENDING = 3

const landOf = (name: string): DominionRecord | undefined => own(S.dominions, name)

/** provinces that the throne holds, whatever the southern courts claim, in the order of the registers */
export const provincesToRecruit = (): string[] => Object.keys(PROV_DATA).filter((name) => provHeld(name))
export const landsToRecruit = (): string[] => Object.keys(S.dominions).filter(isOurs)

/** Its record; a new land has one of its own for this, with the land's figures of the day. */
export function recordOf(name: string): ProvinceRecord | undefined {
  const land = landOf(name)
  if (!land) {
    if (!own(S.provinces, name) && own(PROV_DATA, name)) S.provinces[name] = copyOf(PROV_DATA[name]!)
    return own(S.provinces, name)
  }
  if (!_domMingLand(land)) return
  const { morale = 45, unrest = 40, fort = 2, tax = 0, note = '' } = land
  const blank = { pop: '—', troops: '—', disaster: '', disasterLv: '', tax: `${tax}万两`, desc: note, recruitCd: 0, _dominion: 1 as const }
  S.provinces[name] ??= { ...blank, morale, unrest, fort }
  const record = S.provinces[name]!
  return record._dominion ? Object.assign(record, { morale, unrest, fort }) : record
}
/** What was done to the record of a new land was done to the land. */
export function tellLand(name: string): void {
  const land = landOf(name)
  const record = own(S.provinces, name)
  if (land && record) Object.assign(land, { morale: record.morale, unrest: record.unrest })
}

/** A new land that has become a province can be lost like the others. */
function isOurs(name: string): boolean {
  const land = landOf(name)
  return land && !provinceNamed(name) ? _domMingLand(land) : provHeld(name)
}
export const isPending = (name: string): boolean => S.recruitQueue.some(({ prov }) => prov === name)
/** quarters until it can recruit again */
export const restOf = (name: string): number => own(S.provinces, name)?.recruitCd ?? 0
export const freeSlots = (): number => RECRUIT_MAX_PENDING - S.recruitQueue.length

export const UNWRITTEN = '无此地户籍，无法征募。'
/** The same reason as the province's panel, the window and the order itself give it. */
interface Reason {
  panel: string
  window: string
  order: string
}
export function whyNoRecruits(name: string): Reason | undefined {
  if (own(S.provinces, name)?.offmap) return { panel: UNWRITTEN, window: UNWRITTEN, order: UNWRITTEN }
  const rest = restOf(name)
  const cap = _recruitHardCap()
  const army = _effectiveTroops()
  if (!isOurs(name)) {
    const lost = '失土之地不可征募——先【兴师收复】，再言抽丁。'
    return { panel: lost, window: '此地已陷于贼——政令不行，无法征募。', order: '此地已陷，无法征募。' }
  }
  if (isPending(name)) return { panel: '此地征募在途，须待新兵入伍。', window: '此地征募尚未完成，须待新兵入伍。', order: '此地已有征募在途。' }
  if (rest > 0)
    return {
      panel: `征募休整中，${rest}季后方可再征。`,
      window: `此地征募初罢，士民未复——休整 ${rest} 季后再议。`,
      order: '此地尚在休整。',
    }
  if (freeSlots() <= 0) {
    const full = `天下征募在途已满${RECRUIT_MAX_PENDING}路，不宜再下新令。`
    return { panel: full, window: full, order: '在途征募已满。' }
  }
  if (army < cap) return
  return {
    panel: `营伍约 ${army} 万已近上限（以天下户口计约 ${cap} 万），须先裁军节饷，或休养生息、滋育户口后再征。`,
    window: '营伍已极膨胀（含征募在途），再征恐饷竭兵哗——先裁军节饷。',
    order: `兵力已达上限（含在途，以天下户口计约 ${cap} 万），停征。`,
  }
}

/** Back beside the map, where the outcome is seen. */
export function toPanel(name: string): void {
  ops.showMain?.()
  ops.selectLand(name)
}

declare module '../../../realm/provinces/province' {
  interface DominionRecord {
    /** what the registers say of it */
    note?: string
  }
}
