import { html, type Markup, NOTHING } from '../../core/markup'
import { ops } from '../../core/ops'
import { officialAge } from '../../core/reign/age'
import { fmtN } from '../../core/reign/figures'
import { portraitSrc } from '../../core/reign/portraits'
import { tlv } from '../../core/saves/record'
import { portrait } from '../../core/shell/pictures'
import { S } from '../../core/state'
import { isAtHome } from '../register/at-disposal'
import { isBornNoble } from '../register/calling'
import { _dutyTag, DUTY_HINT, hasHisPlace } from '../register/duty'
import { postOf } from '../register/holding'
import type { OfficialRecord } from '../register/official'
import { BORN_HINT, isOriginKnown } from '../register/origin'
import { whyNoPosting } from '../register/out-of-office'
import { _pinDisplay, pinOf } from '../register/ranks'
import { _quanSkipWhy } from '../register/readiness'
import { estimate, revealLevel } from '../register/revealed'

// Who he is: his seat, his face and life, and what the player may know of him.

export function presentPost(official: OfficialRecord): Markup {
  const posts = postOf(official)
  const { pos = '', jiaxian = '' } = official
  const duty = _dutyTag(official)
  const tags = html`${duty && html` <b title="${DUTY_HINT[duty]}">${duty}</b>`}${favours(official)}`
  if (posts) return html`<p class="note">现居：${posts}${jiaxian && !posts.includes(jiaxian) && ` · ${jiaxian}`}${tags}</p>`
  if (whyNoPosting(pos)) return favours(official)
  return html`<p class="note">现居：${_quanSkipWhy(official) || (duty || hasHisPlace(official) ? pos : `${isAtHome(official) ? `${pos} 候召` : '在朝候任'}——可外放、可入部、可授边任`)}${tags}</p>`
}

const favours = ({ _jinchen, _diXin }: OfficialRecord): Markup =>
  html`${_jinchen && html` <span class="tag">近臣</span>`}${_diXin && html` <span class="tag">倾心帝室</span>`}`

export function faceAndLife(official: OfficialRecord): Markup {
  const { id, name, bio, dead } = official
  const life = bio ? html`<p class="read">${bio}</p>` : html`<p class="note">其人事迹，档册失载——其贤其愚，日久自见。</p>`
  return html`<div class="life${dead && ' dead'}">${portrait(portraitSrc(id, official), name, 'whole', id)}<div><h4>史 载</h4>${life}</div></div>`
}

// ---- figures, as far as they are known

/** What binds him to the throne, in a word. */
function relText(loyalty: number | undefined): string {
  const bond = loyalty ?? 50
  if (bond >= 85) return '推心置腹'
  if (bond >= 70) return '恭顺'
  if (bond >= 55) return '恭谨'
  return bond >= 40 ? '疏离' : '怨望'
}
function bondOf(official: OfficialRecord): string {
  const level = revealLevel(official)
  if (!level) return '忠奸未详'
  if (level === 1) return '忠难测'
  if (level === 2) return '心迹略可辨'
  const tier = ops.loyTier(official.loyalty)
  return `${relText(official.loyalty)}（忠心 ${estimate(official, 'loyalty', level).text}/100${tier ? ` · ${tier}` : ''}）`
}
function graftWord(graft: number): string {
  if (graft < 15) return '清廉'
  if (graft < 35) return '寻常'
  return graft < 55 ? '浊乱' : '蠹国'
}
/** Short of the last veil it is a word, unless the emperor can read faces. */
function graftOf(official: OfficialRecord): [name: string, value: string] {
  const { graft = 0 } = official
  const level = revealLevel(official)
  if (level === 3 || tlv('ren') >= 1 || S.talents.some(({ id }) => id === 'zhiren')) return [`贪墨（查实 ${graft.toFixed(1)}）`, graftWord(graft)]
  return ['贪墨', level === 2 ? graftWord(graft) : estimate(official, 'graft', level).text]
}

export function facts(official: OfficialRecord): Markup {
  const { faction, merit = 0, born2, nanjing, _jinchen, _zhiyu } = official
  const known: [name: string, value: string | false, hint?: string][] = [
    ['派系', faction || '中立'],
    ['才能', estimate(official, 'ability', revealLevel(official)).text],
    ['关系', bondOf(official)],
    ['知遇', _jinchen ? '已为近臣' : !!_zhiyu && `${Math.round(_zhiyu)}/70`],
    graftOf(official),
    ['功勋', merit > 0 && `${ops.meritText(merit)}（${fmtN(merit)}）`],
    ['', !!nanjing && '南京闲曹·不预枢机'],
    ['出身', !isOriginKnown(official) && (born2 ?? false), BORN_HINT[born2 ?? '']],
  ]
  const shown = known.filter(([, value]) => value)
  return html`<dl class="facts">${shown.map(([name, value, hint]) => html`<div title="${hint}">${name && html`<dt>${name}：</dt>`}<dd>${value}</dd></div>`)}</dl>`
}

export function rankAndAge(official: OfficialRecord): Markup {
  const served = Math.round(official.exp ?? 0)
  const rank = _pinDisplay(official)
  const low = (official.pin ?? pinOf(official)) >= 4
  const way = isBornNoble(official) ? '与国同休，不列流品' : low ? '满百则吏部考满自迁' : '三品以上，非陛下特擢不进'
  return html`<p class="note"><b>品级：${rank}　历练 ${served}%</b>——${way}　年齿：${officialAge(official)}${promise(official)}</p>
    <p class="meter" style="--v:${served}%"></p>`
}
function promise(official: OfficialRecord): string {
  const age = officialAge(official)
  if (revealLevel(official) < 2) return ''
  if (age < 40 && (official.ability ?? 50) >= 72) return ' · 青年才俊，历练成才可期'
  if ((official.exp ?? 0) >= 70 || age >= 58) return ' · 老成宿望，沉潜持重'
  return (official.ability ?? 50) >= 78 ? ' · 当世能臣' : ''
}

export function career({ cv = [] }: OfficialRecord): Markup {
  if (!cv.length) return NOTHING
  return html`<details><summary>履 历（${cv.length}）——迁转封黜，皆在此档</summary>
    <ul class="note">${[...cv].reverse().map((line) => html`<li>· ${line}</li>`)}</ul></details>`
}

declare module '../register/official' {
  interface OfficialRecord {
    /** the emperor's recognition, out of 70, and the mark of a confidant */
    _zhiyu?: number
    _jinchen?: 1 | boolean
  }
}
