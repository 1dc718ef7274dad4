import { barred, html, type Markup, on, paragraphs } from '../core/markup'
import { ops } from '../core/ops'
import { _ensureRunId } from '../core/reign/repairs/run-id'
import { inSouth } from '../core/reign/south'
import { loadMeta, regEnding } from '../core/saves/record'
import { illuBanner } from '../core/shell/pictures'
import { BGM } from '../core/shell/sound'
import { modal } from '../core/shell/windows'
import { S } from '../core/state'
import { AD_POINTS, whyNotReward } from '../core/videos/reward'
import { endingOf, isSuccession } from './annals'
import { failureWhyHtml } from './causes'
import { _endingPh, _reviewEntryHtml, endEpicHtml } from './historians'
import { _endingSeal, calledBack, pointsOnShow, runRewardClaimed, whyNotDouble } from './paying'
import { hasRegret, pointsOfReign, scoreOf } from './points'
import { lifetimeHtml } from './summary'

// The last page of a reign. It reads everything from the state, so it opens again after whatever covered it, and after
// a restart. Leaving it is a choice between the ways on.
const STAYS = '这一世已经收束。点「再入轮回」或「天赋树加点」。'

export function showEnding(): void {
  if (!S.dead) return // he lives again
  const why = S.deadWhy || '国运已终。'
  const eid = S.deadEid && endingOf(S.deadEid) ? S.deadEid : '' // saves travel, and may name anything
  const handedOn = isSuccession(eid)
  _ensureRunId() // the oldest finished reigns have none, and would be paid at every start
  if (eid && !loadMeta().endings[eid]) regEnding(eid)
  const paidBefore = runRewardClaimed()
  const points = pointsOnShow('final', () => earned(eid))
  BGM.tick()
  modal({
    kind: 'ending',
    title: handedOn ? [...endingOf(eid)!.name].join(' ') : '霜 阶 残 烛',
    look: handedOn ? 'ending handed-on' : 'ending',
    fresh: true,
    must: STAYS,
    speaker: illuBanner(pictureOf(why, handedOn)),
    body: html`${paragraphs(why)}
      ${hasRegret() && html`<p class="down">史笔有憾——铁案之世，上曾悔棋（广告救济）。铁案加成不作数。</p>`}
      ${lifetimeHtml()}${!handedOn && failureWhyHtml()}
      ${honours(eid, points)}
      ${ops.shiyueHtml?.(eid)}
      ${!handedOn && html`<p class="read last">你又一次站在煤山的风里……但这一次，记忆还在。</p>${counsel()}`}
      ${_reviewEntryHtml()}`,
    acts: html`<p class="note">这一世历 <b>${S.year - 1627 + 1}</b> 年，得天赋点 <b class="down">${points}</b> 点
        ${calledBack() && points > 0 && html`<small>天命曾续，此终所得减半，前次已领者不复计。</small>`}
        ${paidBefore && !points && html`<small>此局此赏已随前次入册——读档重结，不再重发。</small>`}</p>
      ${ways(eid, handedOn)}`,
  })
}

function earned(eid: string): number {
  const points = pointsOfReign(eid)
  if (_endingSeal()) return 0
  return calledBack() && !isSuccession(eid) ? Math.ceil(points / 2) : points
}

function pictureOf(why: string, handedOn: boolean): string {
  if (handedOn) return 'dachao'
  return /煤山|自 缢|社稷倾/.test(why) ? 'meishan' : 'wangguo'
}

function honours(eid: string, points: number): Markup {
  const [temple, title, base, verdict] = _endingPh(eid)
  return html`<p class="draft"><b>史 官 定 谥</b>庙号「<strong>${temple}</strong>」 · 谥曰「<strong>${title}</strong>」</p>
    <section class="verdict"><p class="read">${verdict}</p>${endEpicHtml(eid)}<p>史评 <b>${scoreOf(base, points)}</b> 分</p></section>`
}

/** What the next life may do better. */
function counsel(): Markup | false {
  if (S.flags.taiziNJ) return false
  return S.year >= 1643
    ? html`<p class="note">国本之鉴：若生前遣太子往南京监国，社稷有变时，大明尚有续统之地（户部·太仓 面板可遣）。</p>`
    : html`<p class="note">这一世未有可以续统的安排——下一世，记得早固国本。</p>`
}

function ways(eid: string, handedOn: boolean): Markup {
  const way = (words: string, does: Markup): Markup => html`<button class="btn" ${does}>${words}</button>`
  const videos = ops._adChanLive?.()
  const rescues = videos && !handedOn
  return html`
    ${rescues && eid === 'minbian' && (S.flags._minxinAdN ?? 0) < 3 && way('📺 看广告 · 天不亡我（民心续命）', on('watchAdMinxin'))}
    ${rescues && way('看广告 · 回溯一季——重醒来春', html`${on('rewindSeason')} ${barred(whyNotReward(AD_POINTS.rewindSeason))}`)}
    ${rescues && !inSouth() && !S.flags.adReviveUsed && way('📺 看广告 · 进入南明剧情', on('watchAdRevive'))}
    ${videos && way('看广告 · 天赋倍之', html`${on('doublePts')} ${barred(whyNotDouble())}`)}
    ${way(handedOn ? '战报晒图 · 告慰同好' : '战报晒图 · 记此一局', on('warCard', eid))}
    ${
      ops.canSuccessionContinue?.(eid) &&
      html`<button class="btn told" ${on('successionContinue', eid)}>传位继位 · 新君再启（万世一时）<small>${handedOn ? '盖棺不必终局' : '国本未隳'}——化作新君接着这一局江山往下走：改元、架空之局、宗庙世系皆在其中</small></button>`
    }
    ${way('天赋树加点', on('goTree'))}
    <button class="btn main" ${on('finishRebirth')}>再入轮回</button>`
}

declare module '../core/ops' {
  interface Coming {
    /** the reign's notable deeds, and the eulogy of its ending */
    shiyueHtml: (eid: string) => Markup
    /** draws a picture of the ending to show around; `codex` leaves out the reign */
    warCard: (eid: string, codex?: boolean) => void
    canSuccessionContinue: (eid: string) => boolean
    successionContinue: (eid: string) => void
  }
}
