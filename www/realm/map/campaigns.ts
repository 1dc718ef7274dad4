import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { S } from '../../core/state'
import type { Expedition } from '../../military/war/expedition'
import { anchorOf } from './holders'
import { standsAt } from './lettering'
import { type Box, type Point, Room } from './naming'
import { toFrame } from './view'

// Troops on their way, and campaigns with their stage and odds.

export interface Arrow {
  from: Point
  to: Point
  war: boolean
}
export interface Bubble {
  at: Point
  lines: readonly [stage: string, odds: string]
}

export function mapCampaigns(): { arrows: Arrow[]; bubbles: Bubble[] } {
  if (S.flags.hideChips) return { arrows: [], bubbles: [] }
  const moves = S.marchQueue.flatMap((march): Arrow[] => {
    const [from, to] = [anchorOf(march.from ?? ''), anchorOf(march.to ?? '')]
    return from && to ? [{ from, to, war: false }] : []
  })
  const campaigns = [S.expedition, S.expedition2].flatMap((campaign) => {
    const at = campaign && !ops._warFinished(campaign.tid) && ops.WAR_AT[campaign.tid]
    return at ? [{ campaign, at }] : []
  })
  return {
    arrows: [...moves, ...campaigns.map(({ at }): Arrow => ({ from: anchorOf(ops.seatProvince())!, to: at, war: true })), ...southernCampaign()],
    bubbles: campaigns.map(({ campaign, at }): Bubble => ({ at, lines: [ops.stageName(campaign.tid), oddsOf(campaign)] })),
  }
}
function southernCampaign(): Arrow[] {
  const [from, to] = S.nmExp ? [anchorOf(ops.seatProvince()), anchorOf(S.nmExp.prov)] : []
  return from && to ? [{ from, to, war: true }] : []
}
const oddsOf = (campaign: Expedition): string => `${campaign.dushi ? '督师自专 · ' : ''}${ops.oddsKnown(campaign)}`

// ---- on the page

/** A bow to the right of the way, with a head of its own: all in pixels of the screen, however near the map is. */
export const shownArrows = (arrows: readonly Arrow[], pixels: number): Markup | false =>
  arrows.length > 0 && html`<svg viewBox="0 0 1536 1024">${arrows.map((arrow) => shownArrow(arrow, pixels))}</svg>`

function shownArrow({ from, to, war }: Arrow, pixels: number): Markup {
  const way = [to[0] - from[0], to[1] - from[1]] as const
  const length = Math.hypot(...way) || 1
  const bow = Math.min(40 / pixels, 0.18 * length) / length
  const bend: Point = [(from[0] + to[0]) / 2 - way[1] * bow, (from[1] + to[1]) / 2 + way[0] * bow]
  const size = (war ? 9 : 7) / pixels
  const turn = (Math.atan2(to[1] - bend[1], to[0] - bend[0]) * 180) / Math.PI
  const line = `M${points(from)}Q${points(bend)} ${points(to)}`
  const head = `translate(${points(to)}) rotate(${turn.toFixed(1)}) scale(${size.toFixed(3)})`
  return html`<g class="${war && 'strike'}"><path class="road" d="${line}"/><path class="marching" d="${line}"/><path class="arrowhead" d="M0,0L-1,-.5V.5Z" transform="${head}"/></g>`
}
const points = ([x, y]: Point): string => `${x.toFixed(1)},${y.toFixed(1)}`

/** on the screen */
const BUBBLE = { line: 17, swords: 20, edge: 12, bar: 50 }
const lengthOf = (line: string): number => [...line].reduce((length, letter) => length + (letter < '\u2e80' ? 7 : 12), 0)

/** A bubble floats above its target, or where it covers no name. It never begins under the accounts if there is another place, and
 * rather covers a name than another bubble. */
export function shownBubbles(bubbles: readonly Bubble[], pixels: number, room: Room): Markup {
  const taken = new Room()
  return html`${bubbles.map(({ at, lines }) => {
    const [stage, odds] = lines
    const width = Math.max(BUBBLE.swords + lengthOf(stage), lengthOf(odds)) + BUBBLE.edge
    const height = 2 * BUBBLE.line + 6
    const places = [
      [-width / 2, -1.65 * height],
      [-0.8 * width, 0.55 * height],
      [12, -height / 2],
      [-width - 12, -height / 2],
      [12, 0.45 * height],
      [-width - 12, 0.45 * height],
      [12, 1.35 * height],
      [-width - 12, 1.35 * height],
    ].map(([left, top]): [Point, Box] => {
      const [x, y] = [at[0] + left! / pixels, at[1] + top! / pixels]
      return [
        [x, y],
        [x, y, x + width / pixels, y + height / pixels],
      ]
    })
    const apart = places.filter(([, box]) => taken.isFree(box))
    const inSight = apart.filter(([place]) => toFrame(place)[1] > BUBBLE.bar)
    const isFree = ([, box]: (typeof places)[number]): boolean => room.isFree(box)
    const [corner, box] = inSight.find(isFree) ?? inSight[0] ?? apart.find(isFree) ?? places[0]!
    taken.take(box)
    room.take(box)
    return html`<button class="bubble" style="${standsAt(corner)};width:${width.toFixed()}px" tabindex="-1" title="看军务册" ${on('showWar')}>⚔ ${stage}<br>${odds}</button>`
  })}`
}

declare module '../../core/reign/record' {
  interface March {
    from?: string
    to?: string
  }
}
