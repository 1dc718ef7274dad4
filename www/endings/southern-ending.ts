import { barred, html, type Markup, on, paragraphs } from '../core/markup'
import { ops } from '../core/ops'
import { illuBanner } from '../core/shell/pictures'
import type { Sheet } from '../core/shell/windows'
import { AD_POINTS, whyNotReward } from '../core/videos/reward'
import type { Honours } from './annals'
import { failureWhyHtml } from './causes'
import { shiyueHtml } from './deeds'
import { honours, way } from './page-parts'
import { whyNotDouble } from './paying'
import { southernQuarters } from './points'
import { sceneOf } from './scene'
import { lifetimeHtml } from './summary'

// The last page of the southern scenario: three ways to win it, and three to lose.
const WON = ['nm_dzx', 'nm_zz', 'nm_pianan']
const UNKNOWN: Honours = ['烈宗', '闵皇帝', 30, '天不祚明，运数使然。']

export function southernPage(
  why: string,
  eid: string,
  points: number,
  whyNone: Markup | false,
): Pick<Sheet, 'title' | 'look' | 'speaker' | 'body' | 'acts'> {
  const won = WON.includes(eid)
  return {
    title: won ? '日 月 重 光' : '南 明 残 局 · 终',
    look: won ? 'ending handed-on' : 'ending',
    speaker: illuBanner(sceneOf(eid, why)),
    body: html`${paragraphs(why)}${lifetimeHtml()}${!won && failureWhyHtml()}
      ${honours(eid, UNKNOWN)}${shiyueHtml(eid)}`,
    acts: html`<p class="note">这一世残局历 <b>${southernQuarters() + 1}</b> 季，得天赋点 <b class="down">${points}</b> 点 ${whyNone}</p>${ways(eid, won)}`,
  }
}

function ways(eid: string, won: boolean): Markup {
  const videos = ops._adChanLive?.()
  return html`
    ${videos && !won && way('看广告 · 回溯一季——重醒来春', html`${on('rewindSeason')} ${barred(whyNotReward(AD_POINTS.rewindSeason))}`)}
    ${videos && way('看广告 · 天赋倍之', html`${on('doublePts')} ${barred(whyNotDouble())}`)}
    ${way('战报晒图 · 记此残局', on('warCard', eid))}
    ${way('天赋树加点', on('goTree'))}
    <button class="btn main" ${on('finishRebirth')}>再入轮回</button>`
}
