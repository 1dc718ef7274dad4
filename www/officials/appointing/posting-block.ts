import { html, type Markup, on } from '../../core/markup'
import { shownDeed } from '../../core/shell/deed'
import { plainName } from '../../realm/map/names'
import { deedButton } from '../dossier/deed'
import { _isWuOfficial, isBornNoble, isForeigner } from '../register/calling'
import type { OfficialRecord } from '../register/official'
import { pinOf } from '../register/ranks'
import { whyNotSentOut } from './places'
import { postingCost } from './posting-gates'

/** In his dossier: a first post, a post in the provinces, or another one. */
export function postingBlock(official: OfficialRecord): Markup | false {
  const { id, pos = '', post, postRole, retired } = official
  const sendOut = (name: string, hint: string): Markup => shownDeed(on('appointPick', id), { name, hint, whyNot: whyNotSentOut(official) })
  if (pos.includes('观政')) {
    return html`<h4>授官 · 观政出口</h4>
      <button class="deed" ${on('appoint', id, 'capital')}><b>留京授职</b><small>观政进士留京，才具78以上入翰林编修，余者六部主事——精力-${postingCost()} · 文官+2；殿试一甲即授翰林修撰/编修</small></button>
      <button class="deed" ${on('appoint', id, 'study')}><b>部院学习</b><small>六部学习办事，两季期满转正——精力-${postingCost()} · 文官+1 · 期满才能+3，沉潜者宜之</small></button>
      ${sendOut('外放地方', '牧民一方：才具稍逊者任知县，优者任知府——镇抚地方，其治效系于其才')}`
  }
  if (post) {
    return html`<h4>黜陟 · 调任</h4>
      ${sendOut('调任他省', `卸${plainName(post)}${postRole}之任、赴新省之阙——不必先召还，原职即刻出阙`)}`
  }
  if (retired || isForeigner(official) || isBornNoble(official) || /闲住|逆案|致仕/.test(pos) || pos === '贡士') return false
  const disgraced = pinOf(official) >= 7 && _isWuOfficial(official)
  return html`<h4>黜陟 · 外放</h4>
    ${pos.includes('在籍') && html`<p class="note">在籍之臣，原衔犹在——可直接廷推、外放、简部堂，无须起复。</p>`}
    ${sendOut('外放地方', '京职、候任者皆可外放——布政使理一省钱粮（每季省税+1~2万）；知府知县牧民；镇守总兵掌一省兵备、动乱易平（季耗军粮1万石）。九品可授县丞、主簿')}
    ${disgraced && deedButton('junqianXiaoli', official)}`
}
