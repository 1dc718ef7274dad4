import { _q4Now, type QuarterNumber } from '../../core/calendar'
import { clamp } from '../../core/keepers'
import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { tip } from '../../core/shell/notice'
import { closeModal, modal } from '../../core/shell/windows'
import { gain, S } from '../../core/state'
import { cvAdd } from '../register/career'
import { vacateOffice } from '../register/leaving'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'

// Who lost his post pending an inquiry waits for it to be held. Once a quarter the emperor has all their cases judged.

const ENERGY = 6
const CORRUPT = 40

export function whyNoReview(): string {
  if (S.flags._kanQ === _q4Now()) return '本季已勘问听勘——刑名大事，一季一勘。'
  return S.energy < ENERGY ? '精力不济——勘问听勘需精力6，俟精力稍复再勘。' : ''
}

/** Whoever is in the field is judged once he is back. */
export const suspended = (): OfficialRecord[] =>
  S.officials.filter((official) => isFree(official) && !official.post && !official.campaign && /听勘|候勘/.test(official.pos ?? ''))

export function kanmingTingkan(): void {
  const why = whyNoReview()
  if (why) return tip(why)
  const accused = suspended()
  if (!accused.length) return tip('眼下无听勘待勘之臣。')
  S.energy -= ENERGY
  S.flags._kanQ = _q4Now()
  const guilty = accused.filter(({ graft = 0 }) => graft >= CORRUPT)
  const innocent = accused.filter((official) => !guilty.includes(official))
  guilty.forEach(strikeOff)
  innocent.forEach(clear)
  const fates = [innocent.length && `复候铨 ${innocent.length} 员`, guilty.length && `坐罪闲住 ${guilty.length} 员`]
  S.log.push(`勘明听勘诸臣：${fates.filter(Boolean).join('、')}`)
  clamp()
  ops.save?.()
  showVerdicts(innocent, guilty)
}

function strikeOff(official: OfficialRecord): void {
  vacateOffice(official.id)
  official.pos = '革职闲住'
  closeCase(official)
  cvAdd(official, '勘明贪墨有据，坐罪闲住')
}
function clear(official: OfficialRecord): void {
  official.pos = '候任京师'
  closeCase(official)
  official.loyalty ??= 50
  gain(official, 'loyalty', 2, 95)
  cvAdd(official, '勘明无罪，复候铨')
}
function closeCase(official: OfficialRecord): void {
  delete official._taogui
  official._kcImpeach = 0
}

function showVerdicts(innocent: readonly OfficialRecord[], guilty: readonly OfficialRecord[]): void {
  modal({
    kind: 'verdicts',
    title: '听勘勘明',
    dismiss: backToVacancies,
    body: html`<p class="read">三法司会勘已毕：${innocent.length > 0 && html`查无实据者 <b>${innocent.length}</b> 员还其清白、复候铨（忠+2）`}${innocent.length > 0 && guilty.length > 0 && '；'}${guilty.length > 0 && html`贪墨有据者 <b>${guilty.length}</b> 员坐罪闲住——入闲住册，尚可恩诏起复`}。</p>
      ${named('复候铨', innocent)}${named('坐罪闲住', guilty)}`,
    acts: html`<button class="btn main" ${on('userDismissModal')}>览毕</button>`,
  })
}
function named(verdict: string, officials: readonly OfficialRecord[]): Markup | false {
  const names = officials.slice(0, 12).map(({ name }) => name)
  return (
    officials.length > 0 && html`<p class="entry"><b>${verdict}</b>：${names.join('、')}${officials.length > 12 && ` 等${officials.length}员`}</p>`
  )
}
function backToVacancies(): void {
  closeModal()
  ops.showQueyuan()
}

declare module '../../core/state' {
  interface Flags {
    /** when the suspended were last judged */
    _kanQ: QuarterNumber
  }
}
declare module '../register/official' {
  interface OfficialRecord {
    /** fled from a city that fell */
    _taogui?: 1
  }
}
