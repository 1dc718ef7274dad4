import { applyEffect, type Effect } from '../../../../core/effects'
import { ops } from '../../../../core/ops'
import type { Report } from '../../../../core/report'
import { defaults, S } from '../../../../core/state'

export interface EuropeanRow {
  y: number
  q: number
  t: string
  effect?: Effect
  /** the memorial that may come to court again */
  spawn?: string
}

/** What the missionaries hear from home, each in its own quarter. */
export function tellEuropeanNews(report: Report): void {
  for (const { y, q, t, effect, spawn } of ops.TEXI_NEWS) {
    if (y !== S.year || q !== S.quarter || S.texiSeen.includes(t)) continue
    S.texiSeen.push(t)
    report.line(`泰西闻见报 · ${t}`, 'news')
    applyEffect(effect, true)
    const memorial = spawn && ops.MEMORIALS.find(({ id }) => id === spawn)
    if (!memorial) continue
    S.usedMem = S.usedMem.filter((title) => title !== memorial.title)
    delete S.memCool[memorial.title]
  }
}

defaults(() => ({ texiSeen: [] }))
declare module '../../../../core/state' {
  interface GameState {
    texiSeen: string[]
  }
}
