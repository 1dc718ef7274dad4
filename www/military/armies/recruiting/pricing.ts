import { fmtN } from '../../../core/reign/figures'
import { P } from '../../../core/reign/lands'
import { _provPop, _recruitSoftCap } from '../../../core/reign/population'
import { hasTech } from '../../../core/reign/reforms'
import { reported } from '../../../core/reign/reported'
import { own, S } from '../../../core/state'
import { avgGraft } from '../../../officials/offices/at-court'
import type { UnitKind } from '../../register/army'
import { _haijinShuiMsg } from '../../register/raising'

// What a levy brings and costs: by its scale or by the head, and by the way in which the men are found.

export interface Method {
  name: string
  tip: string
  /** what it makes of the silver and the grain */
  cost: number
  grain: number
  /** further unrest where the men are raised */
  unrestX: number
  /** most come of their own accord: the people resent it half as much */
  peopleHalf?: true
}
/** What each does to the men who arrive, their arrival knows. */
export const RECRUIT_METHODS: Readonly<Record<string, Method>> = {
  goujun: {
    name: '卫所勾军',
    tip: '勾检军户、清军补伍——费银六折、粮七折；然军户避役如避仇，入伍八成五、士气先挫（士气-8），乡里亦滋扰（动乱+3）',
    cost: 0.6,
    grain: 0.7,
    unrestX: 3,
  },
  chang: { name: '常制招募', tip: '榜募壮丁、照例给饷——中规中矩，无所短长', cost: 1, grain: 1, unrestX: 0 },
  muyong: {
    name: '厚饷募勇',
    tip: '重赏之下必有勇夫——费银倍六；应募皆敢死之士：入伍士气+8、补给+5、军心+1，且多自愿，扰民减半',
    cost: 1.6,
    grain: 1.1,
    unrestX: 0,
    peopleHalf: true,
  },
}

export interface Scale {
  name: string
  /** men before anything helps or hinders, and the most that can come */
  men: number
  most: number
  silver: number
  grain: number
  energy: number
  peopleHit: number
  unrestHit: number
}
export const SCALES: readonly Scale[] = [
  { name: '轻征 · 勾补', men: 0.55, most: 0.9, silver: 6, grain: 6, energy: 4, peopleHit: -1, unrestHit: 4 },
  { name: '常征 · 成哨', men: 0.9, most: 1.2, silver: 12, grain: 12, energy: 6, peopleHit: -2, unrestHit: 7 },
  { name: '重征 · 扩伍', men: 1.25, most: 1.6, silver: 20, grain: 18, energy: 8, peopleHit: -4, unrestHit: 12 },
]
/** for ten thousand men */
const BY_KIND: { readonly [kind in UnitKind]?: { silver: number; grain: number } } = {
  bu: { silver: 6, grain: 4 },
  qi: { silver: 12, grain: 6 },
  shui: { silver: 10, grain: 3 },
  pao: { silver: 15, grain: 5 },
}

export interface Levy {
  kind: UnitKind
  men: number
  silver: number
  grain: number
  energy: number
  peopleHit: number
  unrestHit: number
  /** on what the number of men depends */
  auth: number
  graft: number
  localM: number
  /** the most that the province's people can give at once */
  popCap?: number
  method?: string
}

function price(kind: UnitKind, men: number, base: { silver: number; grain: number }): { silver: number; grain: number } {
  const { silver, grain } = BY_KIND[kind] ?? BY_KIND.bu!
  return {
    silver: Math.round((base.silver + men * silver) * (S.treasury < 80 ? 1.15 : 1)),
    grain: Math.round((base.grain + men * grain) * (S.grain < 100 ? 1.1 : 1)),
  }
}

export function _recruitPreview(name: string, scale: number, kind: UnitKind = 'bu'): Levy {
  const { men: base, most, ...costs } = SCALES[scale - 1] ?? SCALES[0]!
  _provPop(name)
  const record = P(name)
  const popN = record?.popN
  const popCap = popN ? Math.max(0.2, fmtN(popN * 0.005)) : undefined
  const raised = Math.min(most, Math.max(0.2, fmtN(base * willing(name, kind))))
  const men = Math.min(raised, _haijinShuiMsg(raised, kind) ? 0.4 : raised, popCap ?? raised)
  const atSea = kind === 'shui' ? 1 : 0
  return {
    ...price(kind, men, costs),
    kind,
    men,
    energy: costs.energy + atSea,
    peopleHit: costs.peopleHit,
    unrestHit: costs.unrestHit + atSea,
    auth: S.authority,
    graft: Math.round(avgGraft()),
    localM: record ? reported(name, record).morale : 50,
    popCap,
  }
}
/** How readily men come: of 1, what a sound realm would give. */
function willing(name: string, kind: UnitKind): number {
  const { morale = 50, unrest = 30 } = P(name) ?? {}
  const realm = (0.65 + S.authority / 200) * (0.75 + S.people / 250) * Math.max(0.45, 1 - avgGraft() / 180)
  const paid = Math.min(1.15, 0.7 + Math.max(0, S.treasury) / 280)
  const hindered = (unrest > 65 ? 0.7 : 1) * (S.troops >= _recruitSoftCap() ? 0.55 : 1)
  return realm * paid * (0.7 + morale / 200) * hindered * (hasTech('mubing') ? 1.08 : 1) * drawnBy(kind)
}
function drawnBy(kind: UnitKind): number {
  if (kind === 'shui') return hasTech('shuishi') ? 1.12 : 1
  if (kind === 'qi') return hasTech('tieji') ? 1.1 : 1
  return kind === 'bu' && (hasTech('suifa') || hasTech('lumi')) ? 1.05 : 1
}

/** the same levy, raised in another way */
export function _recruitMethodAdj(levy: Levy, method = 'chang'): Levy {
  const { cost, grain, unrestX, peopleHalf } = own(RECRUIT_METHODS, method) ?? RECRUIT_METHODS.chang!
  return {
    ...levy,
    silver: Math.max(1, Math.round(levy.silver * cost)),
    grain: Math.max(1, Math.round(levy.grain * grain)),
    unrestHit: levy.unrestHit + unrestX,
    peopleHit: peopleHalf ? Math.trunc(levy.peopleHit / 2) || 0 : levy.peopleHit,
    method,
  }
}

/** heavy horse wears armour, and so does the man */
export const inArmour = (levy: Levy): Levy => ({ ...levy, silver: Math.round(levy.silver * 1.3), grain: Math.round(levy.grain * 1.15) })

/** So many men and no other number, whatever the people think of it. */
export function levyOf(name: string, kind: UnitKind, asked: number): Levy {
  const usual = _recruitPreview(name, 2, kind)
  const wanted = fmtN(Math.min(8, Math.max(0.1, Number.isFinite(asked) ? asked : 1)))
  const men = fmtN(Math.min(wanted, usual.popCap ?? wanted))
  const beyond = Math.max(0, men - 5)
  const atSea = kind === 'shui' ? 1 : 0
  return {
    ...usual,
    ...price(kind, men, { silver: 4, grain: 4 }),
    men,
    energy: 5 + atSea + (beyond ? 2 : 0),
    peopleHit: -Math.ceil(men / 1.5),
    unrestHit: Math.round(3 * men) + Math.round(3 * beyond) + atSea,
  }
}
