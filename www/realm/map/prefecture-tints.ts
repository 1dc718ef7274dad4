import { P } from '../../core/reign/lands'
import { reported } from '../../core/reign/reported'
import { S } from '../../core/state'
import type { FuHolder } from '../foreign/owners'
import { FU_FRONTIER } from './frontier'
import { isProvince, joinedAs } from './holders'
import { FU_META } from './prefectures'
import { HELD_BY_QING, HELD_BY_REBELS, type Tint } from './tints'

// From near by the map tells who holds each prefecture, and where the realm faces an enemy.

const HELD: Readonly<Record<FuHolder, Omit<Tint, 'land'>>> = {
  qing: { fill: HELD_BY_QING, opacity: 1 },
  daxi: { fill: HELD_BY_REBELS, opacity: 1 },
  lost: { fill: HELD_BY_REBELS, opacity: 1 },
  ming: { fill: '#d8985c', opacity: 0.6, edge: 'regained' },
}
const SCORCHED = { fill: '#a87430', opacity: 0.16 }

export function prefectureTints(): Tint[] {
  return Object.entries(FU_META).flatMap(([land, { parent }]) => {
    const held = HELD[S.fuOwn[land]!]
    if (held?.fill) return [{ land, ...held, ...(S.fuRaided[land] && { edge: 'raided' as const }) }]
    const province = isProvince(parent) ? P(parent) : undefined
    return province && reported(parent, province).disaster ? [{ land, ...SCORCHED }] : []
  })
}

/** Held prefectures that border an enemy who still stands. */
export function frontierPrefectures(): string[] {
  const jin = !S.flags.jianzhouFallen && !joinedAs('后金')
  const enemies = [jin && '后金', !S.flags.chahar && '察哈尔部']
  return Object.keys(FU_FRONTIER).filter((prefecture) => {
    const holder = S.fuOwn[prefecture]
    return (!holder || holder === 'ming') && FU_FRONTIER[prefecture]!.some((enemy) => enemies.includes(enemy))
  })
}
