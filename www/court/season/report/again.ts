import { html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { tip } from '../../../core/shell/notice'
import { closeModal, modal } from '../../../core/shell/windows'
import { forgetWith } from '../../../core/state'
import { reportSheet, type Screen } from './page'
import type { SeasonReport } from './record'

// The last two reports can be read again, until the app is closed or another reign is loaded.
let shelf: readonly SeasonReport[] = []
forgetWith(() => {
  shelf = []
})

export function putOnShelf(report: SeasonReport): void {
  shelf = [report, ...shelf].slice(0, 2)
}
/** Putting a failed quarter back is no other reign. */
export function keepShelf(putBack: () => void): void {
  const kept = shelf
  putBack()
  shelf = kept
}

const AUDIT = '户部呈进之账，内阁转呈——陛下所见皆二手之数。抽查精力-5、彻查精力-10，或钩出假账，或确证清白，或查无实据'

export function showLastReport(): void {
  const [last, previous] = shelf
  if (!last) return tip('尚无季报可览——先点【季末结算】。')
  show(
    last,
    html`<button class="btn" title="${AUDIT}" ${on('hubuChaZhang')}>户部查账</button>
      ${previous && html`<button class="btn" ${on('showPrevReport')}>再上一季</button>`}`,
  )
}
export function showPrevReport(): void {
  const previous = shelf[1]
  if (!previous) return tip('更上之季无存档可览。')
  show(previous, html`<button class="btn" ${on('showLastReport')}>回本季季报</button>`)
}

function show(report: SeasonReport, more: Markup): void {
  modal({
    kind: 'reportAgain',
    owner: `${report.year}-${report.quarter}`,
    title: '季末结算 <small>重览</small>',
    label: '季末结算 · 重览',
    ...reportSheet(report, {
      leads: (...way) => on('leaveShelfFor', ...way),
      acts: html`${more}<button class="btn main" ${on('closeModal')}>览毕</button>`,
    }),
  })
}
export function leaveShelfFor(...way: [screen: Screen, land?: string]): void {
  closeModal()
  go(...way)
}
export function go(screen: Screen, land = ''): void {
  if (screen === 'selectProvince') ops.selectProvince(land)
  else ops[screen]?.()
}
