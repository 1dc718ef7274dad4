import { clamp } from '../../core/keepers'
import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { tip } from '../../core/shell/notice'
import { uiConfirm } from '../../core/shell/windows'
import { S } from '../../core/state'
import { cvAdd } from '../../officials/register/career'
import type { OfficialRecord } from '../../officials/register/official'
import { _posIdle, isFree } from '../../officials/register/out-of-office'
import { holdsHighOffice, isSoldier, titleOf } from './commissions'

// Who has deserved a title, who has one and could found a house, and what still stands in his way.

const byMerit = (a: OfficialRecord, b: OfficialRecord): number => (b.merit ?? 0) - (a.merit ?? 0)
const meritOf = ({ merit }: OfficialRecord): number => Math.round(merit ?? 0)

const NEEDED = { merit: 80, loyalty: 55 }
function whyNoHouse(official: OfficialRecord): string {
  if (meritOf(official) < NEEDED.merit) return `功勋 ${meritOf(official)}/${NEEDED.merit}`
  if ((official.loyalty ?? 50) < NEEDED.loyalty) return `忠未孚（须≥${NEEDED.loyalty}）`

  return official.post || official.jingShuai || holdsHighOffice(official) ? '身居要职——须先解任' : ''
}

/** untitled, and short of what a title takes */
const titleLine = (official: OfficialRecord): number => (isSoldier(official) ? 40 : 60)
const fallShort = (): OfficialRecord[] =>
  S.officials.filter((official) => isFree(official) && !official.jue && (official.merit ?? 0) > 0 && (official.merit ?? 0) < titleLine(official))

export const deserving = (): OfficialRecord[] => S.officials.filter((official) => ops._jueEligible?.(official)).sort(byMerit)

/** They bear a title and still stand among the officials. */
export const titledOfficials = (): OfficialRecord[] => S.officials.filter((official) => official.jue && isFree(official) && !_posIdle(official.pos))

export function rewards(): Markup {
  const due = deserving()
  const tooLow = S.officials.filter((official) => ops._jueNearPin?.(official)).sort(byMerit)
  const titled = titledOfficials()
  const ready = titled.filter((official) => !whyNoHouse(official))
  const notYet = titled.filter(whyNoHouse)
  const short = fallShort().length
  return html`<p class="note">功勋四十以上可议封爵，岁禄所出，太仓按爵给之；有爵、功勋八十、忠五十五、身无要职者，可晋五军府为世臣（内帑−20）。</p>
    ${due.length > 0 && html`<h4>功高未封</h4><div class="btns">${due.map((official) => html`<button class="btn" ${on('jueActWj', official.id)}>${official.name}·勋${meritOf(official)}</button>`)}${due.length > 1 && html`<button class="btn main" ${on('jueBatch')}>一体封赏·${due.length}员</button>`}</div>`}
    ${tooLow.length > 0 && html`<h4>勋高而品未崇</h4><p class="note">${tooLow.slice(0, 12).map((official, i) => `${i ? '、' : ''}${official.name}·勋${meritOf(official)}`)}${tooLow.length > 12 && ' 等'}——其品未崇，先【特擢】晋其品再议封爵（品未崇者不列功高未封榜，亦不催赏）</p>`}
    ${ready.length > 0 && html`<h4>可晋五军府</h4><div class="btns">${ready.map((official) => html`<button class="btn" ${on('ennobleActWj', official.id)}>${titleOf(official)}·${official.name}</button>`)}</div>`}
    ${notYet.length > 0 && html`<h4>带爵未晋</h4><p class="note">${notYet.map((official, i) => `${i ? '　' : ''}${titleOf(official)}·${official.name}（${whyNoHouse(official)}）`)}</p>`}
    ${!due.length && !titled.length && html`<p class="empty"><span>目下朝中尚无功勋足录者——大捷、破贼、复地皆记功勋，俟诸将立功，名自见于此。</span></p>`}
    ${short > 0 && html`<div class="btns"><button class="btn danger" ${on('jueStripBatch')}>功薄者一并削勋 · ${short}员</button></div>`}`
}

export function jueStripBatch(): void {
  const listed = fallShort()
  if (!listed.length) return tip('功勋未达封爵线者，或已无勋可削，或皆已够封——封爵仍请逐员亲裁。')
  const body = `将把 ${listed.length} 员未达封爵线者功勋削至零（已够封者不动、不扣忠心）。是否照行？`
  uiConfirm('功薄者一并削勋', body, () => strip(listed), '削勋')
}
function strip(listed: readonly OfficialRecord[]): void {
  for (const official of listed) {
    official.merit = 0
    cvAdd(official, '功勋削零（未达封爵线）')
  }
  S.log.push(`五军府汰功薄者——${listed.length}员未达封爵线者功勋归零`)
  tip(`已削 ${listed.length} 员未达封爵线者之功勋——已够封者仍候陛下亲封。`, 3600)
  clamp()
  ops.save?.()
  ops.showWujun()
}
