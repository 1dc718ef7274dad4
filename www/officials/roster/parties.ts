import { eraTextYear } from '../../core/calendar'
import { html, type Markup } from '../../core/markup'
import { southernScenario } from '../../core/reign/south'
import { tlv } from '../../core/saves/record'
import { S } from '../../core/state'
import { avgGraft } from '../offices/at-court'
import { factionPower, partyStat } from '../offices/parties'
import { type Entry, TABS } from './register'

// How strong the parties are, and where new men come from.

const COLOURS: Readonly<Record<string, string>> = {
  东林: '#3f6a7c',
  浙党: '#567052',
  齐党: '#a0654a',
  楚党: '#4a6a55',
  宣党: '#6b5a8a',
  昆党: '#8a5a52',
  秦党: '#7a6a3a',
  中立: '#75683c',
  军门: '#5d5348',
  宦官: '#7c5a6e',
  阉余: '#5e3f55',
  勋贵: '#8a6f3e',
  帝党: '#8f5a1e',
}
export const colourOf = (party: string): string => COLOURS[party] ?? '#6b6b66'

/** As wide as its weight; the disloyal count half there, and whole where men are counted. */
export function partyBar(): Markup {
  const men = partyStat()
  const parties = Object.entries(factionPower()).sort(([, a], [, b]) => b - a)
  const total = parties.reduce((sum, [, power]) => sum + power, 0) || 1
  return html`<div class="shares">${parties.map(([party, power]) => html`<i style="--n:${power};--c:${colourOf(party)}" title="${party}：${men[party]!.n} 员">${power / total >= 0.07 && party}</i>`)}</div>
    <p class="note">${parties.map(([party]) => `${party} ${men[party]!.n}员`).join('　')}</p>`
}

export function courtInShort(entries: readonly Entry[]): Markup {
  const living = entries.filter(({ official }) => !official.dead).length
  const seenThrough = tlv('ren') >= 1 || S.talents.some(({ id }) => id === 'zhiren')
  const graft = seenThrough ? ` · 贪墨均 ${Math.round(avgGraft())}` : ''
  return html`<p class="note">派系消长（在册 ${living} 员${graft}）——一派独大则朝政失衡，党同伐异从此起。已故诸臣收入「已故」一签，不再占列。<br>${examinationHint()}——新进士自入朝班，可黜陟任用。${reserveWarning(entries)}</p>`
}

/** The examination of that year has been held. */
export const isExamined = (year: number): boolean => !!S.flags[`keju${year}`]

function examinationHint(): string {
  if (southernScenario()) return '残局开科，随奏疏临期而议——遗贤入彀，亦须防清谈误国'
  const put = S.flags._kejuPend
  if (put && !isExamined(put)) return '今科大比未竟——礼部再请临轩，殿试在即'
  const dueNow = S.year >= 1628 && (S.year - 1628) % 3 === 0 && S.quarter === 1 && !isExamined(S.year)
  if (dueNow) return '今春正逢大比——会试已毕，殿试在即'
  let next = S.year + 1
  while ((next - 1628) % 3 || isExamined(next)) next++
  return `下一科大比：${eraTextYear(next)}（${next}）${next > 1643 ? '（恩科广取遗贤）' : '（三年一开，文武两榜）'}`
}

function reserveWarning(entries: readonly Entry[]): Markup | false {
  const waiting = entries.filter((entry) => TABS.hou.lists(entry) && !entry.official.campaign && !entry.official._kcImpeach).length
  if (waiting >= 6) return false
  return html`<br><b class="down">候任${waiting ? `仅 ${waiting} 员` : '已无一员'}，新血将竭——【察举诸曹】每岁一举、【揭榜访贤】草泽求才，殿试三年一开：三途并举，官守方不乏人。</b>`
}

declare module '../register/official' {
  interface OfficialRecord {
    /** impeached in the yearly review */
    _kcImpeach?: number
  }
}
declare module '../../core/state' {
  interface Flags {
    /** the examination of that year has been held; the year of one that was put off */
    [examined: `keju${number}`]: 1
    _kejuPend: number
  }
}
