import { html, on, rich } from '../../core/markup'
import { inSouth } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { plainName } from '../../realm/map/names'
import { fillMilitary } from '../fills/military'
import type { Placement } from '../fills/placing'
import { fillPromoted } from '../fills/promoted'
import { FILLED_ROLES, fillAll, fillProvince } from '../fills/provinces'
import { provGovernable, readServing, vacancies } from '../register/provinces'
import { _pinBand } from '../register/ranks'
import { showQueyuan } from './vacancies'

// The buttons of the vacancies: a fill runs, and a list tells who went where.

export function queyuanFill(province: string): void {
  const { placed, stopped } = fillProvince(province)
  if (!provGovernable(province)) return tip(stopped, 4600)
  if (!placed.length) return nobody(stopped || whoIsMissing(province))
  const told = `吏部铨选已毕，凡 <b>${placed.length}</b> 员赴任——名册在此。欲遣己之所爱，先将在任之员召还或调任，再行铨注。`
  summary(`${plainName(province)} · 铨补已毕`, told, placed, { note: stopped })
}
function whoIsMissing(province: string): string {
  const serving = readServing()
  const missing = FILLED_ROLES.filter((role) => vacancies(province, role, serving)).map((role) => `${role}（${_pinBand(role)}）`)
  return `候任中暂无合例之员可补${plainName(province)}之阙${missing.length ? `（${missing.join('、')}）` : ''}——文阙须文臣、武阙须行伍。门路有四：【察举诸曹】、【国子监课士】育候任之才，武举会试储行伍之将，或自他省【调任】现任之员。`
}

export function queyuanFillAll(keyOnly?: 1): void {
  const { placed, stopped } = fillAll(!!keyOnly)
  if (!placed.length) return nobody(stopped || '天下无可补之阙，或候任中暂无合例之员——门路有四：察举诸曹、国子监课士、武举会试、他省调任。')
  const whom = keyOnly ? '先补方面要缺（总兵/布政/按察/知府）' : '通饬诸省'
  const rest = keyOnly ? '知县、佐贰诸阙俟下季再议，或点【通饬天下】全补。' : '精力不济处自止，余阙俟精力稍复再补。'
  const told = `吏部${whom}，凡 <b>${placed.length}</b> 员赴任——名册在此。${rest}`
  summary(`${keyOnly ? '要缺先补' : '通饬天下'} · 铨补已毕`, told, placed, { byProvince: true })
}

export function queyuanFillHou(): void {
  const { placed, stopped } = fillPromoted()
  if (!placed.length) return nobody(stopped)
  const told = `考满入朝者与品逾其秩之在任官，按资序填阙，凡 <b>${placed.length}</b> 员。未合例者仍候，不破格进三品。`
  summary('候升填阙已毕', told, placed)
}

export function queyuanFillWu(): void {
  const { placed, stopped } = fillMilitary()
  if (!placed.length) return nobody(stopped)
  summary('武职铨补已毕', `凡 <b>${placed.length}</b> 员赴镇——武进士授守备后，由此途补${inSouth() ? '' : '九边与'}行省总兵，不无功径授。`, placed)
}

function nobody(why: string): void {
  showQueyuan()
  tip(why, 4600)
}

function summary(title: string, told: string, placed: readonly Placement[], { note = '', byProvince = false } = {}): void {
  modal({
    kind: 'filled',
    title: '铨补已毕',
    label: title,
    fresh: true,
    dismiss: showQueyuan,
    body: html`<h3>${title}</h3>${note && html`<p class="down">${note}</p>`}<p class="read">${rich(told)}</p>
      ${placed.map(({ province, text }) => html`<p class="entry">${byProvince && `${plainName(province)}：`}${rich(text)}</p>`)}`,
    acts: html`<button class="btn main" ${on('userDismissModal')}>览毕</button>`,
  })
}
