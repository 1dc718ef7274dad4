import { barred, html, type Markup, on, paragraphs } from '../core/markup'
import { ops } from '../core/ops'
import { _ensureRunId } from '../core/reign/repairs/run-id'
import { inSouth, southernScenario } from '../core/reign/south'
import { loadMeta, regEnding } from '../core/saves/record'
import { illuBanner } from '../core/shell/pictures'
import { BGM } from '../core/shell/sound'
import { modal, type Sheet } from '../core/shell/windows'
import { S } from '../core/state'
import { AD_POINTS, whyNotReward } from '../core/videos/reward'
import { endingOf, isSuccession } from './annals'
import { failureWhyHtml } from './causes'
import { shiyueHtml } from './deeds'
import { _reviewEntryHtml } from './historians'
import { honours, way } from './page-parts'
import { _endingSeal, calledBack, pointsOnShow, runRewardClaimed, whyNotDouble } from './paying'
import { hasRegret, pointsOfReign } from './points'
import { sceneOf } from './scene'
import { southernPage } from './southern-ending'
import { lifetimeHtml } from './summary'

// The last page of a reign. It reads everything from the state, so it opens again after whatever covered it, and after
// a restart. Leaving it is a choice between the ways on.
const STAYS = '这一世已经收束。点「再入轮回」或「天赋树加点」。'

export function showEnding(): void {
  if (!S.dead) return // he lives again
  const why = S.deadWhy || '国运已终。'
  const eid = S.deadEid && endingOf(S.deadEid) ? S.deadEid : '' // saves travel, and may name anything
  _ensureRunId() // the oldest finished reigns have none, and would be paid at every start
  if (eid && !loadMeta().endings[eid]) regEnding(eid)
  const paidBefore = runRewardClaimed()
  const points = pointsOnShow('final', () => earned(eid))
  const guest = !!S.flags._guestSave && points > 0 && html`<small>客籍之档——此局天赋点不结。</small>`
  const whyNone = paidBefore && !points ? html`<small>此局此赏已随前次入册——读档重结，不再重发。</small>` : guest
  BGM.tick()
  const page = southernScenario() ? southernPage(why, eid, points, whyNone) : lastPage(why, eid, points, whyNone)
  modal({ kind: 'ending', fresh: true, must: STAYS, ...page })
}

function lastPage(why: string, eid: string, points: number, whyNone: Markup | false): Pick<Sheet, 'title' | 'look' | 'speaker' | 'body' | 'acts'> {
  const handedOn = isSuccession(eid)
  return {
    title: handedOn ? [...endingOf(eid)!.name].join(' ') : '霜 阶 残 烛',
    look: handedOn ? 'ending handed-on' : 'ending',
    speaker: illuBanner(sceneOf(eid, why)),
    body: html`${paragraphs(why)}
      ${hasRegret() && html`<p class="down">史笔有憾——铁案之世，上曾悔棋（广告救济）。铁案加成不作数。</p>`}
      ${lifetimeHtml()}${!handedOn && failureWhyHtml()}
      ${honours(eid)}
      ${shiyueHtml(eid)}
      ${!handedOn && html`<p class="read last">你又一次站在煤山的风里……但这一次，记忆还在。</p>${counsel(eid)}`}
      ${_reviewEntryHtml()}`,
    acts: html`<p class="note">这一世历 <b>${S.year - 1627 + 1}</b> 年，得天赋点 <b class="down">${points}</b> 点
        ${calledBack() && points > 0 && html`<small>天命曾续，此终所得减半，前次已领者不复计。</small>`}
        ${whyNone}</p>
      ${ways(eid, handedOn)}`,
  }
}

function earned(eid: string): number {
  const points = pointsOfReign(eid)
  if (_endingSeal()) return 0
  return calledBack() && !isSuccession(eid) ? Math.ceil(points / 2) : points
}

/** What the next life may do better. */
function counsel(eid: string): Markup | false {
  if (S.flags.taiziNJ || inSouth()) return false
  return S.year >= 1643
    ? html`<p class="note">国本之鉴：若生前遣太子往南京监国，社稷有变时，大明尚有续统之地（户部·太仓可遣）。</p>`
    : !ops.canSuccessionContinue(eid) && html`<p class="note">这一世未有可以续统的安排——下一世，记得早固国本。</p>`
}

function ways(eid: string, handedOn: boolean): Markup {
  const videos = ops._adChanLive?.()
  const rescues = videos && !handedOn
  return html`
    ${rescues && eid === 'minbian' && (S.flags._minxinAdN ?? 0) < 3 && way('📺 看广告 · 天不亡我（民心续命）', on('watchAdMinxin'))}
    ${rescues && way('看广告 · 回溯一季——重醒来春', html`${on('rewindSeason')} ${barred(whyNotReward(AD_POINTS.rewindSeason))}`)}
    ${rescues && !inSouth() && !S.flags.adReviveUsed && way('📺 看广告 · 进入南明剧情', on('watchAdRevive'))}
    ${videos && way('看广告 · 天赋倍之', html`${on('doublePts')} ${barred(whyNotDouble())}`)}
    ${way(handedOn ? '战报晒图 · 告慰同好' : '战报晒图 · 记此一局', on('warCard', eid))}
    ${
      ops.canSuccessionContinue(eid) &&
      html`<button class="btn told" ${on('successionContinue', eid)}>传位继位 · 新君再启（万世一时）<small>${handedOn || inSouth() ? '盖棺不必终局' : '国本未隳'}——化作新君接着这一局江山往下走：改元、架空之局、宗庙世系皆在其中</small></button>`
    }
    ${way('天赋树加点', on('goTree'))}
    <button class="btn main" ${on('finishRebirth')}>再入轮回</button>`
}
