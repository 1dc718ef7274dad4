import { stampNow } from '../../core/calendar'
import { isHeld } from '../../core/reign/lands'
import { tip } from '../../core/shell/notice'
import { own, S } from '../../core/state'
import { FU_META } from '../../realm/map/prefectures'
import { membersOf } from '../factions/dealing'
import { moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import { freeOfficial } from '../register/out-of-office'
import { _fuOffNew, ensureFuOff, FU_TRAIT_TXT, keepPrefects, type PrefectRecord, prefectOf } from '../register/prefects'
import { _offShown } from '../register/revealed'
import { callBack } from './candidates'
import { namesInUse } from './falling'

// Each quarter one party asks for the seat of a prefect who is no good.

const PARTIES = ['东林', '齐党', '楚党', '浙党']

/** The prefect of a city that is held, when he is mediocre or corrupt. */
function wanting(prefecture: string): PrefectRecord | undefined {
  const province = own(S.provinces, own(FU_META, prefecture)?.parent ?? '')
  const prefect = prefectOf(prefecture)
  return isHeld(province) && prefect && '庸贪'.includes(prefect.trait) ? prefect : undefined
}

export function _fuRecCand(): { fu: string; fac: string; off: PrefectRecord } | null {
  keepPrefects() // they are what they have become since the quarter began
  const open = Object.keys(ensureFuOff()).filter((name) => wanting(name) && FU_META[name]!.kind !== '土司') // no scholar succeeds a chieftain
  if (!open.length) return null
  const fu = open[stampNow() % open.length]!
  return { fu, fac: PARTIES[(S.year + S.quarter) % PARTIES.length]!, off: wanting(fu)! }
}

/** Whoever has been replaced since the memorial was written is out of the matter. */
export function _fuRecApply(approve: 0 | 1, prefecture: string, party: string): void {
  const old = wanting(prefecture)
  if (!old || !PARTIES.includes(party)) return
  const { disp } = FU_META[prefecture]!
  const members = membersOf(party)
  if (!approve) {
    for (const member of members) moveLoyalty(member, -3)
    return tip(`驳了${party}的举荐——${disp}仍由 ${nameOf(old)} 任事。其党怏怏，退有后言。`, 3600)
  }
  const next = _fuOffNew(namesInUse(), party, true)
  const replaced = freeOfficial(old.oid)
  if (replaced) callBack(replaced)
  ensureFuOff()[prefecture] = next
  for (const member of members) moveLoyalty(member, 2)
  S.log.push(`${party}举荐${next.name}知${disp}，替${nameOf(old)}`)
  tip(`${party}所荐 ${next.name}（${FU_TRAIT_TXT[next.trait]}·才${_offShown(next, 'ability')}）出知 <b>${disp}</b>——其党弹冠相庆。`, 4200)
}
