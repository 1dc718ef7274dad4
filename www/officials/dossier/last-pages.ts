import { html, type Markup } from '../../core/markup'
import { _isVillain } from '../register/calling'
import { isMartyr, wasExecuted } from '../register/death-words'
import type { OfficialRecord } from '../register/official'
import { faceAndLife } from './person'

// The dossiers of the dead and of prisoners.

/** how his name is followed on the binding */
export function fateOf(official: OfficialRecord): string {
  if (wasExecuted(official)) return '伏法'
  return isMourned(official) ? '殉国' : '身故'
}

const isMourned = (official: OfficialRecord): boolean => isMartyr(official) && !_isVillain(official)

export function obituary(official: OfficialRecord): Markup {
  const { posthum, stripped } = official
  return html`${faceAndLife(official)}<p class="read">${lastWords(official)}</p>
    ${posthum && html`<p class="note">已赠【${posthum}】，赙葬如礼，存殁均感。</p>`}
    ${stripped && html`<p class="note">身后坐罪，官诰已夺——史馆备书其事。</p>`}`
}
function lastWords(official: OfficialRecord): string {
  if (!wasExecuted(official)) return isMourned(official) ? '山河犹在，忠魂不返。其家小，朝廷当恤之。' : '其人已殁。生前所为，史馆自有公论。'
  return _isVillain(official) ? '蠹国权奸，一朝伏法。赃余入官，百姓称快——史馆直笔，备书其罪。' : '国法所在，概莫能外。其人已伏其辜，其事付之史馆。'
}

export const inPrison = (official: OfficialRecord): Markup =>
  html`${faceAndLife(official)}<p class="read">${official.capturedBy ? '人陷敌营，旨意不及。' : `人在诏狱，生死在陛下一念。${official.crime ? `其罪：${official.crime}。` : ''}`}</p>`

declare module '../register/official' {
  interface OfficialRecord {
    /** the title granted after his death; his patents have been stripped */
    posthum?: string
    stripped?: 1 | boolean
  }
}
