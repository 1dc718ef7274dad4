import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { P } from '../../core/reign/lands'
import { PROV_DATA } from '../../core/reign/provinces'
import { courtCity, inSouth, southernScenario } from '../../core/reign/south'
import { S } from '../../core/state'
import type { ArmyUnit, UnitKind } from './army'
import { unitOf } from './doors'
import { foundUnit } from './founding'
import { _forceBookMen } from './strength'
import { strikeOff } from './striking'

// Every province keeps a standing garrison. What it has is written in its register: 登莱水师 2万·卫所军 3万.

type Kind = 'bu' | 'qi' | 'shui'
export interface GarrisonPiece {
  kind: Kind
  men: number
  name: string
}

const NONE = /^(无|—$|$)|无驻军/
const PLAIN: Readonly<Record<Kind, string>> = { bu: '卫所', qi: '马队', shui: '水寨' }

export function _parseProvTroopChunks(troops: string | undefined): GarrisonPiece[] {
  const text = (troops ?? '').trim()
  if (NONE.test(text)) return []
  const pieces = text.split(/[·・／/]/).map((piece): GarrisonPiece => {
    const kind = /水师|水军|舟师|海船/.test(piece) ? 'shui' : /边军|边骑|马队|秦军|关宁|镇兵|大同/.test(piece) ? 'qi' : 'bu'
    const name = piece
      .replace(/（[^）]*）/g, '')
      .replace(/\d.*/, '')
      .replace(/\s/g, '')
    return { kind, men: strengthIn(piece), name: name || PLAIN[kind] }
  })
  return pieces.filter(({ men }) => men >= 0.5)
}
function strengthIn(piece: string): number {
  const [, tenThousands] = /([\d.]+)\s*万/.exec(piece) ?? []
  const [, thousands] = /([\d.]+)\s*千/.exec(piece) ?? []
  return tenThousands ? Number.parseFloat(tenThousands) || 0 : fmtN(Number.parseFloat(thousands ?? '') / 10)
}

// ---- the armies that are no garrison, whatever their marks say

/** the reserve camp, which drills beside the court */
export const campName = (): string => `${courtCity()}预备营`
/** the three camps of the capital */
export const CAPITAL_CAMPS: readonly string[] = ['jingying', 'sanqianying', 'shenjiying']
/** Those that stand around the court go along when it moves, whatever becomes of the land that it leaves. */
export function withCamps(move: () => void, from = ops.seatProvince()): void {
  const camps = S.forces.ming.filter(({ id, prov }) => CAPITAL_CAMPS.includes(id) && prov === from)
  move()
  for (const camp of camps) camp.prov = ops.seatProvince()
}
export const _CORE_FORCE_IDS: readonly string[] = ['guanning', 'jingying', 'sanqianying', 'shenjiying', 'sanbian', 'dongjiang', 'xinjun']
const isCore = ({ id }: ArmyUnit): boolean => _CORE_FORCE_IDS.includes(id) || id === 'jianghuai'
/** the men whom an order to march leaves behind */
export const _coreForceRemnant = (id: string): number => (_CORE_FORCE_IDS.includes(id) ? 0.5 : 0)

// ---- founded once

/** Founds the garrisons when the reign begins; later it only takes those off the register whose province the southern court has
 * lost. What is struck off or worn down stays so until somebody recruits. */
export function _seedProvGarrisons(): void {
  if (inSouth() || southernScenario()) for (const unit of S.forces.ming.filter(isStranded)) strikeOff(unit)
  const founded = S.flags._garFounded || S.forces.ming.some((unit) => unit._garrison)
  S.flags._garFounded = 1
  if (founded) return
  for (const province of Object.keys(PROV_DATA)) if (isOurs(province)) foundGarrisons(province)
}
const isOurs = (province: string): boolean =>
  southernScenario() ? ops.nmOwnerOf?.(province) === 'own' : !inSouth() || !S.provinces[province]?.occupied
const isStranded = (unit: ArmyUnit): boolean =>
  !!unit._garrison &&
  !unit._recruited &&
  !unit._fief &&
  !isCore(unit) &&
  !!unit.prov &&
  unit.prov in PROV_DATA &&
  !isOurs(unit.prov) &&
  !canStay(unit.prov)
/** Raiders are inside, whom its garrison may drive out; the land obeys in name; or the court sits there, though it obeys a rival. */
const canStay = (province: string): boolean => ['watcher', 'nominal'].includes(ops.nmOwnerOf?.(province) ?? '') || province === ops.seatProvince()

const PREFIX: { readonly [kind in UnitKind]?: string } = { shui: 'shui_', qi: 'qi_' }
/** The standing garrison of a province: one for horsemen, one for ships, one for all others. */
export const garrisonId = (prov: string, kind: UnitKind): string => (PREFIX[kind] ?? 'wei_') + prov
const SUPPLY: Readonly<Record<Kind, number>> = { bu: 45, qi: 50, shui: 48 }

function foundGarrisons(prov: string): void {
  const pieces = _parseProvTroopChunks(P(prov)?.troops)
  for (const kind of ['bu', 'qi', 'shui'] as const) {
    const ofKind = pieces.filter((piece) => piece.kind === kind)
    if (!ofKind.length || S.provinces[prov]?._garGone?.[kind] || isGuarded(prov, kind)) continue
    const special = ofKind.filter(({ name }) => !Object.values(PLAIN).some((plain) => name.includes(plain)))
    const { name } = special[special.length - 1] ?? ofKind[0]!
    foundUnit({
      id: garrisonId(prov, kind),
      name: name.includes(prov) ? name : prov + name,
      kind,
      men: fmtN(ofKind.reduce((sum, { men }) => sum + men, 0)),
      supply: SUPPLY[kind],
      morale: 42,
      prov,
      _local: true,
      _garrison: true,
      note: '本省额设驻军——可移防他省；抽空则地方易生变。',
    })
  }
}
/** An army of that kind stands there, though it may be in the field; or the garrison itself, wherever it went. */
function isGuarded(prov: string, kind: Kind): boolean {
  const units = S.forces.ming.filter((unit) => unit.prov === prov && unit.kind === kind && !unit._fief)
  return !!unitOf(garrisonId(prov, kind)) || units.some((unit) => (unit._garrison ? !isCore(unit) : _forceBookMen(unit) >= 0.5))
}

declare module '../../core/state' {
  interface Flags {
    /** the standing garrisons are in the register of this reign */
    _garFounded: 1
  }
}
