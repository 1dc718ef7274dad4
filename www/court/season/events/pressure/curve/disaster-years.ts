import { chance, pick } from '../../../../../core/random'
import { gain, own, S } from '../../../../../core/state'
import { afresh } from '../../../../../core/wordings'
import { beginDisaster, type DisasterKind } from '../../../../../realm/provinces/land/relieved'
import { ownProvinces, type Turn } from '../turn'

/** how likely a province is struck in a quarter of these years */
const YEARS: Readonly<Record<number, number>> = { 1639: 0.06, 1640: 0.1, 1641: 0.14, 1642: 0.12, 1643: 0.08 }
const HARSHNESS: Readonly<Record<string, number>> = { easy: 0.5, hard: 1.4, iron: 1.7 }
const DISASTERS: readonly DisasterKind[] = ['旱灾', '蝗灾', '水灾']
const PLAGUE_YEARS = [1641, 1642]

const BEHIND = [
  '前灾的蠲免文书还在路上，后灾的已经写好了。',
  '勘灾的官员才到第三县，头一县又报了新灾。',
  '户部的灾册加了一本，线绳用完了，拿麻绳接着订。',
  '来借粮的排到了桥头，里长只记人，不记数。',
  '报灾的驿卒在门口碰见另一个报灾的，两人先让了一回。',
]

export function strikeLateYears({ report }: Turn): void {
  if (!chance((YEARS[S.year] ?? 0) * (own(HARSHNESS, S.diff) ?? 1))) return
  const spared = ownProvinces().filter(([, { disaster }]) => !disaster)
  if (!spared.length) return
  const [name, province] = pick(spared)
  const disaster = pick(PLAGUE_YEARS.includes(S.year) ? ([...DISASTERS, '疫疠', '疫疠'] as const) : DISASTERS)
  beginDisaster(province, disaster, '严重')
  gain(province, 'unrest', 5, 95)
  report.line(`${name}${disaster}（重）。连年灾祲相接，${afresh('连年灾祲', BEHIND)}（速赴行省【赈灾】）`, 'warning', [name])
}
