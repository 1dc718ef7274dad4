import { ops } from '../../../core/ops'
import { type Scene, scenes } from '../../../core/shell/scene'
import { own, S } from '../../../core/state'
import { goTo } from '../quarter/phase'
import { doubleLoot } from '../videos'

// What an army takes: a little at each stage, and the treasures of a realm whose home falls.

/** in ten thousands of silver */
export const WAR_LOOT_NEST: Readonly<Record<string, readonly [low: number, high: number]>> = {
  liao: [200, 400],
  jianzhou: [300, 600],
  beifa: [250, 500],
  nihon: [200, 400],
  chahar: [60, 120],
  korea: [50, 100],
  annamw: [40, 80],
  miandianw: [40, 80],
  khalkhaw: [30, 60],
  yeerqiangw: [30, 60],
  taiwanw: [40, 90],
  kuye: [5, 15],
  mobei: [30, 60],
}
const ELSEWHERE = [20, 40] as const

export function warLootStage({ id }: { id: string }, won: number): number {
  const [low, high] = own(WAR_LOOT_NEST, id) ?? ELSEWHERE
  return Math.max(2, Math.round(low / 15 + (won * high) / 40))
}

/** It is booked already; a video doubles it. Where none can be watched, there is nothing to ask. */
function loot(): Scene | undefined {
  const { round, genName = '' } = S.expedition ?? {}
  const taken = round?.phase === 'loot' && round.battle?.loot
  if (!taken || !ops._adChanLive?.()) return
  const next = (): void => goTo('order')
  return {
    tag: '军报 · 缴获',
    title: `${round.battle!.name} · 军前缴获`,
    body: `${genName}具册：敌营弃下的帐幕、骡马、银锞，逐件贴了封条，按常例入库 ${taken} 万两。册尾另有一行小字：将士怀里的，未计。\n若陛下欲悉数清点献纳，加倍入库，可看广告以彰圣德。`,
    answers: [
      {
        t: '看广告 · 加倍献纳',
        hint: `缴获尽数清点——太仓再+${taken}万`,
        ad: 'watchAdLoot',
        also() {
          doubleLoot(taken)
          next()
        },
      },
      { t: '按常例入库即可', hint: `已入 ${taken} 万——不必声张`, closing: true, also: next },
    ],
  }
}
scenes({ 'war-loot': loot })
