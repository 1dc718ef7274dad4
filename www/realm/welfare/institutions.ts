import type { QuarterNumber } from '../../core/calendar'
import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { gain, loss, own, S } from '../../core/state'
import type { DirectLand } from '../provinces/land/direct-lands'
import type { ProvinceRecord } from '../provinces/province'

// The four institutions that a land can keep, what each level of them costs in a quarter, and what it brings.

export const LEVELS = ['停拨', '薄给', '厚给'] as const
export type Level = 0 | 1 | 2

export interface Institution {
  name: string
  silver: readonly [0, number, number]
  grain?: readonly [0, number, number]
  /** of the two levels that are paid */
  brings: readonly [string, string]
  act: (land: DirectLand, level: Level) => void
}

const WELFARE = {
  xuetian: {
    name: '学田',
    silver: [0, 1, 3],
    brings: ['仅足修屋，别无所增', '偶得士心，文官微增'],
    act: (_, level) => void (level === 2 && chance(0.08) && gain(S, 'wenguan', 0.1)),
  },
  shechang: {
    name: '社仓',
    silver: [0, 1, 2],
    grain: [0, 2, 4],
    brings: ['灾年民心+0.5、动乱−0.5', '与薄给同效'],
    act({ kind, record }) {
      if (kind === 'dom' || !record.disaster) return
      gain(record, 'morale', 0.5)
      loss(record, 'unrest', 0.5)
    },
  },
  yangji: {
    name: '养济',
    silver: [0, 1, 3],
    brings: ['民心+0.2，流民渐少', '民心+0.4，流民渐少'],
    act(land, level) {
      gain(land.record, 'morale', 0.2 * level)
      if (chance(level / 2)) settle(land, 0.1) // people on the roads are counted by the thousand
    },
  },
  yaoju: {
    name: '药局',
    silver: [0, 2, 4],
    brings: ['疫久而盗少起', '疫久而盗更少起'],
    act({ kind, record }, level) {
      if (kind === 'prov' && record.disaster?.includes('疫') && record.disasterYrs) loss(record, 'disasterYrs', 0.05 * level)
    },
  },
} satisfies Readonly<Record<string, Institution>>
export type InstitutionId = keyof typeof WELFARE
export const INSTITUTIONS = Object.entries(WELFARE) as [InstitutionId, Institution][]
export const institutionOf = (id: string): Institution | undefined => own<Institution>(WELFARE, id)

// ---- what a land keeps

export interface Welfare extends Partial<Record<InstitutionId, Level>> {
  /** quarters in a row in which an institution was not paid */
  miss?: { [id in InstitutionId]?: number }
  /** grain that its schools have lent to the granary, and the years in which it is due, five for each */
  debt?: number
  debtDue?: number[]
  _loanQ?: QuarterNumber
  /** the year in which its granary was last audited */
  _auditY?: number
}
export const keptIn = ({ record }: DirectLand): Welfare => record.welfare314 ?? {}
export function keep({ record }: DirectLand): Welfare {
  record.welfare314 ??= {}
  return record.welfare314
}
export const levelIn = (land: DirectLand, id: InstitutionId): Level => keptIn(land)[id] ?? 0

/** The people on a land's roads; those of a new land stand in the record that carries its households. */
export const householdsOf = ({ kind, name, record }: DirectLand): ProvinceRecord | null =>
  kind === 'prov' ? record : (ops._domProvRef?.(name) ?? null)
export function settle(land: DirectLand, refugees: number): void {
  const households = householdsOf(land)
  if (households?.refugees) households.refugees = fmtN(Math.max(0, households.refugees - refugees))
}

declare module '../provinces/province' {
  interface ProvinceRecord {
    welfare314?: Welfare
  }
  interface DominionRecord {
    welfare314?: Welfare
  }
}
