import { html, type Markup, NOTHING, on } from '../core/markup'
import { ops } from '../core/ops'
import { container } from '../core/platform'
import { borrowsSeat } from '../core/reign/in-exile'
import { fledSouth, southernScenario } from '../core/reign/south'
import { tip } from '../core/shell/notice'
import { own, S } from '../core/state'
import type { RegimeRecord } from '../southern/beginning/regimes'
import { endingOf, type Honours } from './annals'
import { IN_EXILE } from './annals/southern'

// What every ending screen and victory has written about the emperor.
const UNKNOWN: Honours = ['威宗', '愍皇帝', 30, '天不祚明，运数使然。']

/** His names, score and verdict. Later reigns of a dynasty get names that none of his forebears bears. */
export function _endingPh(eid: string, fallback: Honours = UNKNOWN): Honours {
  const later = (S.generation ?? 0) >= 1
  const era = (later && S.eraName) || '崇祯'
  const since = (later && S.eraY0) || 1627
  const named = eid ? ops._posthumousForLineage(eid, S.generation ?? 0, era, since, S.year) : undefined
  return named ?? endingOf(eid)?.honours ?? fallback
}

function epitaphOf(eid: string): string | undefined {
  const usual = endingOf(eid)?.epitaph
  const inExile = borrowsSeat() || southernScenario() || (eid === 'minbian' && fledSouth()) // no rent has come from Yan'an since
  const told = inExile ? own<string>(IN_EXILE, eid) : undefined
  if (told) return told
  if (southernScenario()) return usual?.replace('福州', own<RegimeRecord | undefined>(ops.NM_REGIMES, S.nmRegime ?? '')?.seat ?? '福州')
  const onWall = eid === 'jiashen' && S.deadEid === eid && /德胜门|登城/.test(S.deadWhy ?? '')
  return onWall ? ON_THE_WALL : usual?.replace('西苑', ops.hisPark())
}
/** He had led the defence himself. */
const ON_THE_WALL = '德胜门收殓守卒，垛口后面有一领旧甲，袖子短了一寸。收尸的人不认得，同别人的埋在了一处。'

export function endEpicHtml(eid: string): Markup {
  const epitaph = epitaphOf(eid)
  return epitaph ? html`<p class="epitaph">${epitaph}</p>` : NOTHING
}

/** Asks for a word about the game; nothing is given for it. */
export function _reviewEntryHtml(): Markup {
  const asked = '这一世的社稷，陛下治得如何——夸也好、骂也好，都盼你在'
  return container()
    ? html`<p class="note">${asked} TapTap 留个评价，作者逐条看。<button class="link" ${on('leaveReview')}>去留评</button></p>`
    : html`<p class="note">${asked}下载此游戏之处留个评价，作者逐条看，褒贬皆受。</p>`
}
export async function leaveReview(): Promise<void> {
  const host = container()
  if (!host?.openReview) return tip('回到 TapTap 游戏详情页，点「评价」即可留言——褒贬皆受。', 3600)
  try {
    await host.openReview()
  } catch {
    tip('回到 TapTap 游戏详情页留言即可——褒贬皆受。', 3600)
  }
}

declare module '../core/platform' {
  interface Container {
    openReview?(): unknown
  }
}
