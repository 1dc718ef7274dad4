import { stampNow } from '../../../core/calendar'
import { html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { closeModal, modal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { ifVideos } from '../../../core/videos/offered'
import { whyNoExpress } from '../../../military/raids/videos'
import { go, putOnShelf } from './again'
import { reportSheet, type Screen } from './page'
import { beginQuarter } from './quarter-start'

/** The first window of the new quarter. It is asked for, so it comes back until it has been read. */
export function showReport(): void {
  const { report } = S.flow
  if (!report) return
  modal({
    kind: 'report',
    title: '季末结算',
    fresh: true,
    dismiss: seasonReportDone,
    refresh: showReport,
    ...reportSheet(report, {
      leads: (...way) => on('leaveReportFor', ...way),
      more: offers(),
      acts: html`<button class="btn main" ${on('seasonReportDone')}>知道了</button>`,
    }),
  })
}

/** Read: the record of the next quarter begins. */
export function seasonReportDone(): void {
  closeModal()
  if (S.flow.report) putOnShelf(S.flow.report)
  delete S.flow.report
  beginQuarter()
  ops.save?.()
  ops.showMain?.()
}
/** The screen behind a figure or an urgent matter; whatever waits comes when it is closed. */
export function leaveReportFor(...way: [screen: Screen, land?: string]): void {
  seasonReportDone()
  go(...way)
}

// ---- what a watched video adds, each once a quarter

function offers(): Markup | false {
  const now = stampNow()
  const { adSeason, adHarvest, adMidang, _lqQ } = S.flags
  const left = [
    adSeason !== now && html`<button ${on('watchAdSeason')}>观邸报广告 · 内帑贴补（内帑之半成，5~20万）</button>`,
    adHarvest !== now && html`<button ${on('watchAdHarvest')}>看广告 · 丰岁润色（太仓二厘，10~50万，每季一回）</button>`,
    adMidang !== now && html`<button ${on('watchAdMidang')}>缇骑秘档 · 广告录贪（每季一回）</button>`,
    _lqQ !== now && html`<button ${on('watchAdLingqian')}><b>看广告 · 求灵签一道（七签择一，灵验一季）</b></button>`,
    !whyNoExpress() && html`<button ${on('watchAdExpress')}>加急塘报 · 广告探边</button>`,
  ]
  return ifVideos(html`<div class="links">${left}</div>`)
}
