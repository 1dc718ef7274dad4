import { pick } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { gain, loss, S } from '../../core/state'
import { unitOf } from '../../military/register/doors'
import { weaken } from '../../military/register/enemy'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { _fuMeta, ensureFuOff, type PrefectRecord } from '../register/prefects'
import { calm } from '../viceroys/quarter'
import { censor } from './censors'
import { garrisonOfficer } from './garrison'
import { tryDuchaImpeach } from './hearsay'
import { quartersOut } from './tour'

// What a quarter of the central offices brings, and of the commissioners of justice and of arms in the provinces.

export function gzTick(): void {
  const prefects = readPrefects()
  for (const official of S.officials) if (official.post && isFree(official)) commission(official, prefects)
  if (quartersOut() > 0) tour(prefects)
  garrison()
  tryDuchaImpeach()
}

// ---- prefects

interface Prefect {
  province: string
  record: PrefectRecord
  /** he stands among the officials; the register only copies him */
  official?: OfficialRecord
}
function readPrefects(): readonly Prefect[] {
  const officials = new Map(S.officials.map((official) => [official.id, official]))
  return Object.entries(ensureFuOff()).flatMap(([prefecture, record]): Prefect[] => {
    const province = _fuMeta(prefecture)?.parent
    return province && !record.vacant ? [{ province, record, official: officials.get(record.oid ?? '') }] : []
  })
}
const TOLERATED = 5
function restrain({ record, official }: Prefect, by: number): void {
  const man = official ?? record
  if ((man.graft ?? 0) > TOLERATED) loss(man, 'graft', by)
  record.graft = man.graft ?? 0
}

// ---- the provinces

const BANDITS = 0.2
function commission({ post, postRole }: OfficialRecord, prefects: readonly Prefect[]): void {
  const province = S.provinces[post!]
  if (!province || (postRole !== '按察使' && postRole !== '都指挥使')) return
  calm(post!)
  if (postRole === '按察使') {
    for (const prefect of prefects) if (prefect.province === post) restrain(prefect, 1)
    return
  }
  const rebels = S.forces.rebels[post!]
  if (rebels && rebels.men > BANDITS) weaken(rebels, rebels.men * 0.03)
}

/** With their heads at their desks, the censors on the road look closer. */
function tour(prefects: readonly Prefect[]): void {
  if (censor('dy') && prefects.length) restrain(pick(prefects), 2)
  if (!censor('fdy')) return
  const unrest = (name: string): number => S.provinces[name]!.unrest ?? 0
  const held = Object.keys(S.provinces).filter(provHeld)
  for (const name of held.sort((one, other) => unrest(other) - unrest(one)).slice(0, 3)) calm(name)
}

// ---- the capital's garrison

function garrison(): void {
  const unit = unitOf('jingying')
  if (!unit) return
  const stores = garrisonOfficer('xieli')
  if (stores) gain(unit, 'supply', (stores.ability ?? 0) >= 75 ? 3 : 2)
  const guns = garrisonOfficer('jianqiang')
  if (!guns) return
  if ((guns.graft ?? 0) >= 55) loss(unit, 'supply', 4)
  else gain(unit, 'morale', 1)
}
