import './foreign.css'
import { marked } from '../../../../core/marks'
import { html, type Markup } from '../../../../core/markup'
import { ZUDO } from '../../../../core/names'
import { ops } from '../../../../core/ops'
import { jinName } from '../../../../core/reign/later-jin'
import { PROV_DATA } from '../../../../core/reign/provinces'
import { southernScenario } from '../../../../core/reign/south'
import { stars } from '../../../../core/shell/heard'
import { portrait } from '../../../../core/shell/pictures'
import { own, S } from '../../../../core/state'
import { setSelected } from '../../../map/pick'
import { sidePanel } from '../../../map/side-panel'
import { dominionOf } from '../../names'
import { FOREIGN_POP } from '../../sea/population'
import { isLaterJin } from '../envoys/kinds'
import { painted } from '../faces'
import { TRIBES } from '../pacifying'
import { actions } from './actions'
import { enemyArmy } from './army'
import { type Known, knownOf } from './known'
import { figures } from './people'
import { sightLine } from './scouting'
import { inside } from './state'

// A land that is not ours: who rules it, how strong it is, and what can be done about it.

const ON_THE_MAP: Readonly<Record<string, string>> = { 建州: '后金', 苦夷岛: '苦夷' }
const SHOWN: Readonly<Record<string, string>> = { 爪哇: '爪洼国', 苦夷: '苦夷岛' }

/** Lands that have joined the realm open in the panel that governs them. */
export function selectForeign(asked: string): void {
  if (dominionOf(asked)) return void ops.selectDominion(asked)
  const name = own(ON_THE_MAP, asked) ?? asked
  if (name === '辽东' && S.flags.liaoRetaken && own(PROV_DATA, name)) return void ops.selectProvince(name)
  setSelected(name)
  const land = knownOf(name)
  const jin = isLaterJin(name)
  sidePanel({
    kind: `foreign ${name}`, // each opens at its top: who rules there
    land: name,
    title: `${name === '后金' ? jinName() : (own(SHOWN, name) ?? name)} · 敌情`,
    refresh: () => selectForeign(name),
    body: html`${ruler(land)}
      ${jin ? enemyArmy(land.tier) : sightLine(land)}
      ${inside(land)}
      ${figures(land)}
      <h4>区域描述</h4>
      <p class="note">${ops.shizaiLine(name, 'foreign')}</p>
      <p class="read">${land.desc}</p>
      ${closing(name)}`,
    acts: actions(name),
  })
}

const TONES: Readonly<Record<string, readonly string[]>> = {
  hostile: ['死敌', '失地·兵锋', '沦陷·孤守', '荷据·化外'],
  friendly: ['藩属', '朝贡', '光复·重归', '光复·入治', '奉明正朔'],
  pressing: ['前线', '渐迫滇西'],
  wavering: ['心向大明·迫于事清', '心向大明·迫于事后金', '互市·有旧怨', '观望·可结'],
}
const toneOf = (relation: string): string => Object.keys(TONES).find((tone) => TONES[tone]!.includes(relation)) ?? ''

const STRENGTH = { 1: '（细作未入，虚实未详）', 2: '（探报约数）', 3: '（探实）' }

function ruler({ name, tier, far, ruler: who, relation, strength }: Known): Markup {
  const hidden = tier === 1 && far
  const face = hidden ? undefined : painted(who)
  const people = own(FOREIGN_POP, name)
  return html`<div class="${face ? 'ruler' : ''}">${face && portrait(face.src, face.name, 'whole')}<div>
      <p class="note">与明关系</p><p class="stand ${toneOf(relation)}">${relation}</p>
      <p>君主 · <b>${hidden ? '未详' : who}</b></p>
      <p>人口 <b>${hidden || !people ? '未详' : `约 ${people} 万`}</b></p>
      <p>国力 <b>${tier === 1 ? '??' : stars(strength)}</b> <span class="note">${STRENGTH[tier]}</span></p>
    </div></div>`
}

function closing(name: string): Markup {
  if (southernScenario()) {
    const won = name === '辽东' && (S.flags as { nmLiaoDing?: unknown }).nmLiaoDing
    return html`<p class="entry note">${won ? '辽沈既复——残局之中，此土先归王化。' : `${ZUDO}：四裔之事止在遣使通市——王师不出岭海之外，先复中原，再言远略。`}</p>`
  }
  if (name === '辽东') return html`<p class="entry note">辽沈腹地已非明土。出兵打赢<b>辽东之役</b>后，辽东色块重归大明行省，后金故地入治。</p>`
  if (TRIBES.includes(name) && marked('mobeiJing')) return html`<p class="entry note">残部既尽，诸部望风归附，各守其地——不设官，不征赋。</p>`
  return html`<p class="entry note">此地尚未入版籍。<b>出兵打赢整场征伐</b>后，才会变为藩属/直辖/开港（地图标色变化）；互市、遣使不等于称藩。开海只通市舶航线，也不自动把邻国变成藩属。</p>`
}
