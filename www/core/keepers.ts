import { guard } from './guard'
import { ops } from './ops'
import { fmtN } from './reign/figures'
import { complete, forgetWith, reigning, S } from './state'

// Small operations that keep the run sound while every module writes into it.

const whole = (value: number, most = 100): number => Math.round(Math.min(most, Math.max(0, value)))

const FAVOURS = ['people', 'wenguan', 'eunuch', 'xungui', 'army', 'gentry', 'harem', 'foreign', 'fanbu', 'zongshi'] as const

const METERS = [...FAVOURS, 'partyHeat', 'treasury', 'energy', 'grain', 'troops', 'intel', 'authority', 'neichu'] as const
let last: { [meter in (typeof METERS)[number]]?: number } = {}
forgetWith(() => {
  last = {}
})
/** A rule that failed leaves no figure behind: the one before stays. */
function keepFinite(): void {
  for (const meter of METERS) {
    if (Number.isFinite(S[meter])) last[meter] = S[meter]
    else if (S[meter] !== undefined) S[meter] = last[meter] ?? complete({})[meter]
  }
}

/** Bounds and rounds every meter and account. Every action ends with it. Men it leaves alone: their doors keep them right. */
export function clamp(): void {
  keepFinite()
  for (const key of FAVOURS) if (S[key] !== undefined) S[key] = whole(S[key])
  S.partyHeat = fmtN(Math.min(100, Math.max(0, S.partyHeat)))
  S.treasury = fmtN(Math.max(-200, S.treasury))
  S.energy = whole(S.energy)
  S.grain = fmtN(Math.max(0, S.grain))
  S.troops = fmtN(Math.max(0, S.troops))
  S.intel = whole(S.intel, 150)
  S.authority = whole(S.authority)
  S.neichu = fmtN(Math.max(0, S.neichu))
  guard('clamp', clampRegisters)
  if (S.shaanxi >= 1) S.flags.sxRose = 1
  guard('officials', () => ops.keepOfficials?.())
  ops._dedupePrinceNames?.()
  guard('lineage', () => ops._repairLineageHonors?.())
  ops.syncHud?.()
}

function clampRegisters(): void {
  for (const province of Object.values(S.provinces ?? {})) {
    province.unrest = whole(province.unrest)
    province.morale = whole(province.morale)
    if (province.popN !== undefined) province.popN = fmtN(province.popN)
    if (province.fort !== undefined) province.fort = fmtN(province.fort)
  }
  for (const land of Object.values(S.dominions)) {
    land.unrest = whole(land.unrest)
    land.morale = whole(land.morale)
    if (land.guihua !== undefined) land.guihua = fmtN(Math.min(100, Math.max(0, land.guihua)))
    if (land.tax !== undefined) land.tax = fmtN(land.tax)
  }
  if (!S.forces) return
  for (const unit of S.forces.ming) {
    unit.supply = whole(unit.supply)
    unit.morale = whole(unit.morale)
    if (unit.zhanli !== undefined) unit.zhanli = fmtN(unit.zhanli)
  }
}

/** The total of the army register, with everyone on the march and in the field. Standing garrisons are no army. */
export function syncTroops(): void {
  S.troops = ops._mingMenByKind?.().all ?? S.troops
  ops.syncHud?.()
}

export type Counted = 'appoint' | 'barter' | 'graft' | 'jinshi' | 'relief' | 'tech' | 'war' | 'warWin'
/** Counts one of the run's statistics. */
export function bump(name: Counted, amount = 1): void {
  if (!reigning()) return
  S.stats[name] = (S.stats[name] ?? 0) + amount
}
