import '../../core/look/leaves.css'
import { barred, html, type Markup, on, rich } from '../../core/markup'
import { asHere } from '../../core/reign/in-exile'
import { portraitSrc } from '../../core/reign/portraits'
import { portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import { forgetWith } from '../../core/state'
import { listHead, standing } from '../register/at-work'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { pinOf } from '../register/ranks'
import { _offShown } from '../register/revealed'

// One official out of a list of any length. The screen that asks builds the list and decides what a choice does; the
// picker sorts it, cuts it into pages and shows who cannot be taken, and why.

export interface PickerConfig {
  title?: string
  desc?: string
  /** read at every drawing: a dossier opened from here may have ended in prison, or in another post */
  list: () => readonly OfficialRecord[]
  /** the line under a name */
  hint?: (official: OfficialRecord) => string
  /** why he cannot be chosen */
  dis?: (official: OfficialRecord) => string | null | undefined
  /** looks him up again, refuses or acts, then closes the window or opens the next */
  onPick?: (id: string) => void
  /** a second way of appointing the same person */
  row2?: {
    label: (official: OfficialRecord) => string
    /** why not in this way; without it, what bars the first way bars both */
    why?: (official: OfficialRecord) => string
    onclick: (id: string) => void
  }
  back?: () => void
  pageSize?: number
  /** by what it is sorted at first */
  sort?: SortKey
  /** the lowest first, as long as nobody sorts it anew */
  rising?: boolean
  empty?: string
}

const SORTS = [
  { key: 'ability', label: '才能', value: (o: OfficialRecord) => o.ability ?? 50 },
  { key: 'loyalty', label: '忠心', value: (o: OfficialRecord) => o.loyalty ?? 50 },
  { key: 'pin', label: '品级', value: (o: OfficialRecord) => pinOf(o) }, // the highest rank is 1
  { key: 'graft', label: '贪墨', value: (o: OfficialRecord) => o.graft ?? 0 },
] as const
type SortKey = (typeof SORTS)[number]['key']

interface Picking {
  cfg: PickerConfig
  page: number
  sort: SortKey
  dir: 1 | -1
}
let picking: Picking | null = null
forgetWith(() => {
  picking = null
})

export function officialPick(cfg: PickerConfig): void {
  const { sort = 'ability', rising = sort === 'pin' } = cfg
  picking = { cfg, page: 0, sort, dir: rising ? 1 : -1 }
  officialPickDraw()
}
export function officialPickSort(key: SortKey): void {
  if (!picking) return
  if (picking.sort === key) picking.dir = picking.dir === 1 ? -1 : 1
  else Object.assign(picking, { sort: key, dir: key === 'pin' ? 1 : -1 })
  picking.page = 0
  officialPickDraw()
}
export function officialPickPage(by: number): void {
  if (!picking) return
  picking.page = Math.max(0, picking.page + by)
  officialPickDraw()
}
export const officialPickDo = (id: string): void => picking?.cfg.onPick?.(id)
export const officialPickDo2 = (id: string): void => picking?.cfg.row2?.onclick(id)

function officialPickDraw(): void {
  if (!picking) return
  const { cfg, sort, dir } = picking
  const list = sorted(cfg.list().filter(isFree), sort, dir)
  const size = cfg.pageSize ?? 8
  const pages = Math.max(1, Math.ceil(list.length / size))
  const page = Math.min(picking.page, pages - 1)
  picking.page = page
  const counted = list.some((official) => cfg.dis?.(official)) ? '册上' : '合例者'
  const title = cfg.title ?? '廷推候选'
  modal({
    kind: 'picker',
    owner: title,
    title,
    size: 'wide',
    look: 'picking',
    back: cfg.back,
    refresh: officialPickDraw,
    head: html`<div class="pick" role="group" aria-label="排序">${SORTS.map(({ key, label }) => html`<button aria-pressed="${String(key === sort)}" ${on('officialPickSort', key)}>${label}${key === sort && (dir === 1 ? '▲' : '▼')}</button>`)}</div>
      <p class="note">${counted}共 ${list.length} 员 · 第 ${page + 1}/${pages} 页</p>
      <button class="btn turn" ${on('officialPickPage', -1)} ${barred(page === 0 ? '已是首页。' : '')}>← 上一页</button><button class="btn" ${on('officialPickPage', 1)} ${barred(page === pages - 1 ? '已是末页。' : '')}>下一页 →</button>`,
    body: html`${cfg.desc && html`<p class="note">${rich(asHere(cfg.desc))}</p>`}${list.length > 0 && listHead(orderOf(sort, dir))}
      ${list.length ? html`<ul class="people twos">${list.slice(page * size, (page + 1) * size).map((official) => candidate(cfg, official))}</ul>` : nobody(cfg)}`,
  })
}

const orderOf = (sort: SortKey, dir: 1 | -1): string =>
  `以${SORTS.find(({ key }) => key === sort)!.label}为序，${(dir === 1) === (sort === 'pin') ? '高' : '低'}者在前`
/** By the true figures, even where the rows show a range or a word. */
function sorted(list: readonly OfficialRecord[], sort: SortKey, dir: 1 | -1): OfficialRecord[] {
  const { value } = SORTS.find(({ key }) => key === sort)!
  const keyed = list.map((official) => ({ official, by: value(official), able: official.ability || 50 }))
  return keyed.sort((a, b) => (a.by - b.by) * dir || b.able - a.able).map(({ official }) => official)
}

function candidate({ hint, dis, row2 }: PickerConfig, official: OfficialRecord): Markup {
  const { id, name } = official
  const why = dis?.(official) || ''
  const party = (official.faction || '中立').split('·')[0]!
  const base = hint ? hint(official) : usualLine(official)
  const line = base.includes(party) ? base : `${party} · ${base}`
  const second = row2?.why?.(official) ?? why
  return html`<li class="person elect${!row2 && ' single'}">${portrait(portraitSrc(id, official), name, 'face', id)}
    <button class="take" ${on('officialPickDo', id)} ${barred(why)}><strong>${name}</strong><span>${rich(line)}${why && html` · <b>${why}</b>`}</span>${standing(official)}</button>
    <button class="link" ${on('openPerson', id)}>看其人</button>
    ${row2 && html`<button class="btn" ${on('officialPickDo2', id)} ${barred(second)}>${row2.label(official)}</button>`}</li>`
}
function usualLine(official: OfficialRecord): string {
  const { pos, faction } = official
  return [pos || '候任', faction || '中立', `才${_offShown(official, 'ability')}`, `忠${_offShown(official, 'loyalty')}`].join(' · ')
}

function nobody({ title, desc, empty }: PickerConfig): Markup {
  const lowest = /九品|主簿|县丞/.test(title || desc || '')
  return html`<p class="empty"><span>${empty ?? '无合例之员。'}</span></p>
    ${lowest && html`<p class="note">九品佐贰多自察举、贡监、殿试末甲而来——朝班【察举诸曹】【揭榜访贤】可补。才高者入仕已授七八品，微员须另途。</p>`}`
}
