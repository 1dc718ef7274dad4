import './welfare.css'
import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { reported } from '../../core/reign/reported'
import { carryOut, type Deed, shownDeed } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { type PlaceRow, placeTable } from '../../core/shell/place-table'
import { modal } from '../../core/shell/windows'
import { plainName } from '../map/names'
import { type DirectLand, directLands } from '../provinces/land/direct-lands'
import { audit, landOf, lending, relief, whyNoWelfare } from './deeds'
import {
  householdsOf,
  INSTITUTIONS,
  type Institution,
  type InstitutionId,
  institutionOf,
  keep,
  keptIn,
  LEVELS,
  type Level,
  levelIn,
} from './institutions'

// Schools, granaries, poorhouses and dispensaries: for all lands at once, or for one.

/** what one of them costs in so many lands */
function price({ silver, grain }: Institution, level: Level, lands = 1): string {
  if (!level) return '不费'
  const eaten = lands * (grain?.[level] ?? 0)
  return `季银${lands * silver[level]}万${eaten ? `·粮${eaten}万石` : ''}`
}
function costOf(lands: readonly DirectLand[]): string {
  let [silver, grain] = [0, 0]
  for (const land of lands)
    for (const [id, institution] of INSTITUTIONS) {
      const level = levelIn(land, id)
      silver += institution.silver[level]
      grain += institution.grain?.[level] ?? 0
    }
  return silver ? `今合计每季银${silver}万${grain ? `、粮${grain}万石` : ''}` : '今无拨款'
}

type Choose = (id: InstitutionId, level: Level) => Markup
/** A row each: its three levels, with what they cost and bring. */
const table = (lands: readonly DirectLand[], choose: Choose): Markup =>
  html`<div class="welfare">${INSTITUTIONS.map(([id, institution]) => {
    const levels = new Set(lands.map((land) => levelIn(land, id)))
    const missed = lands.length === 1 ? (keptIn(lands[0]!).miss?.[id] ?? 0) : 0
    return html`<div role="group" aria-label="${institution.name}"><h4>${institution.name}${missed > 0 && html`<small class="down">已断${missed}季</small>`}</h4>
      ${LEVELS.map((word, level) => {
        const chosen = levels.size === 1 && levels.has(level as Level)
        return html`<button class="btn told" aria-pressed="${String(chosen)}" ${choose(id, level as Level)}><b>${word}</b> ${price(institution, level as Level, lands.length)}${level > 0 && html`<small>${institution.brings[level - 1]}</small>`}</button>`
      })}</div>`
  })}</div>`

// ---- all lands

/** `place`: one of them */
export function showMinzheng(place?: string): void {
  if (place) return showLand(place)
  const lands = directLands()
  modal({
    kind: 'welfare',
    title: '天下地方民政',
    size: 'wide',
    back: ops.showTongchi,
    refresh: showMinzheng,
    body: html`<p class="note">统一档位，各地一体照行；欲单独增减，点其地。拨款不预扣，每季末按档结算：首季断供只预警，连断则损民心。<b>${costOf(lands)}</b>。</p>
      ${table(lands, (id, level) => on('v314WelfareAllSet', id, level))}
      ${lands.length ? placeTable({ kind: 'welfare', unit: '地', figures: ['民心', '动乱', '季银'], rows: lands.map(row) }) : html`<p class="empty"><span>暂无可治之地。</span></p>`}`,
  })
}

function row(land: DirectLand): PlaceRow {
  const { name, record, kind } = land
  const seen = kind === 'prov' ? reported(name, record) : record
  const broken = Object.values(keptIn(land).miss ?? {}).some((quarters) => quarters >= 2)
  const silver = INSTITUTIONS.reduce((sum, [id, institution]) => sum + institution.silver[levelIn(land, id)], 0)
  const levels = INSTITUTIONS.filter(([id]) => levelIn(land, id)).map(([id, { name }]) => `${name}${LEVELS[levelIn(land, id)]}`)
  return {
    place: name,
    name: plainName(name),
    figures: [Math.round(seen.morale), Math.round(seen.unrest), silver],
    woe: broken,
    words: html`${levels.join('、') || '尚未设持续民政'}${broken && html` · <b class="down">断供渐久</b>`}`,
    deed: html`<button class="btn" aria-label="分治${plainName(name)}" ${on('showMinzheng', name)}>分治</button>`,
  }
}

export function v314WelfareAllSet(id: InstitutionId, level: Level): void {
  const lands = directLands()
  if (!set(lands, id, level)) return
  showMinzheng()
  tip(`天下 ${lands.length} 处【${institutionOf(id)!.name}】已统一为${LEVELS[level]}，自下次季结照办。`)
}
function set(lands: readonly DirectLand[], id: InstitutionId, level: Level): boolean {
  if (!institutionOf(id) || !(level in LEVELS)) return false
  for (const land of lands) keep(land)[id] = level
  ops.save?.()
  return true
}

// ---- one land

function showLand(place: string): void {
  const land = landOf(place)
  if (!land) return tip(whyNoWelfare(place))
  const { name, record, kind } = land
  const { morale, unrest } = kind === 'prov' ? reported(name, record) : record
  const { debt = 0 } = keptIn(land)
  modal({
    kind: 'land-welfare',
    owner: name,
    title: `${plainName(name)} · 地方民政`,
    size: 'wide',
    lit: name,
    back: showMinzheng,
    refresh: () => showLand(name),
    body: html`<p class="note">民心 <b>${Math.round(morale)}</b> · 动乱 <b>${Math.round(unrest)}</b> · 流民 <b>${fmtN(householdsOf(land)?.refugees)}</b> 万${debt > 0 && ` · 学租待还 ${debt} 万石`} · ${costOf([land])}</p>
      ${table([land], (id, level) => on('v314WelfareSet', name, id, level))}
      <div class="twos">${shownDeed(on('v314Xuezu', name, '借'), lending(land))}${shownDeed(on('v314Xuezu', name, '散'), relief(land))}${shownDeed(on('v314Shecha', name), audit(land))}</div>`,
  })
}
export function v314WelfareSet(name: string, id: InstitutionId, level: Level): void {
  const land = landOf(name)
  if (land && set([land], id, level)) showLand(name)
}
function order(name: string, deed: (land: DirectLand) => Deed): void {
  const land = landOf(name)
  carryOut(land && deed(land), () => showLand(name))
}
export const v314Xuezu = (name: string, way: '借' | '散'): void => order(name, way === '借' ? lending : relief)
export const v314Shecha = (name: string): void => order(name, audit)
