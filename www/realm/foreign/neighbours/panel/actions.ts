import { marked } from '../../../../core/marks'
import { barred, html, type Markup, on } from '../../../../core/markup'
import { ops } from '../../../../core/ops'
import { southernScenario } from '../../../../core/reign/south'
import { S } from '../../../../core/state'
import { MONGOL_LANDS } from '../../../../military/marches/gates'
import { CAPITAL } from '../../../../military/marches/roads'
import { whyNoDealings } from '../../../../military/war/targets/dealings'
import { warForOf, whyNoWar } from '../../../../military/war/targets/gates'
import { targetOf } from '../../../../military/war/targets/list'
import { isSent, whyNoEnvoy } from '../envoys/envoy'
import { isWed, whyNoMarriage } from '../marriage/tribes'
import { isTribal, TRIBES, whyNoPacifying } from '../pacifying'
import { whyNoBribe } from '../powers/bribing'
import { powerOf } from '../powers/power'

// 对策: the envoy last and lowest, where the thumb is; what begins a war is red.

export const actions = (land: string): Markup =>
  html`<div class="errands" role="group" aria-label="对策">${southernScenario() ? ofTheSouth(land) : ofTheRealm(land)}</div>`

function ofTheRealm(land: string): Markup {
  if (land === '辽东') return html`${war('讨后金', '后金')}${war('复 辽', land)}`
  return html`${marriage(land)}${isTribal(land) ? tribes(land) : war('出 兵', land)}${bribe(land)}${market(land)}${envoy(land)}`
}

const envoy = (land: string): Markup =>
  html`<button class="btn told main" ${on('envoyAct', land)} ${barred(whyNoEnvoy(land))}>${isSent(land) ? '本季已遣' : '遣 使'}<small>国库-8 · 精力-2</small></button>`
const market = (land: string): Markup =>
  html`<button class="btn told" ${on('openBarter', land)} ${barred(whyNoDealings(land))}>互 市<small>以货易货</small></button>`
const bribe = (land: string): Markup | false =>
  !!powerOf(land) &&
  html`<button class="btn told" ${on('siyiBribe', land)} ${barred(whyNoBribe(land))}>重金收买<small>内帑-15 · 每季一回</small></button>`

function war(word: string, land: string): Markup {
  const target = targetOf(warForOf(land) ?? '')
  const why = target ? whyNoWar(target) : TRIBES.includes(land) && whyNoPacifying('jiao')
  return html`<button class="btn told danger" ${on('warForGo', land)} ${barred(why || '')}>${word}</button>`
}

function marriage(land: string): Markup | false {
  if (!MONGOL_LANDS.includes(land)) return false
  if (isWed(land)) return html`<p class="note">已约婚姻——姻娅之好，边尘渐息</p>`
  return html`<button class="btn told" ${on('marryAct', land, 'chu')} ${barred(whyNoMarriage(land, 'chu'))}>下嫁宗女<small>内帑-6 · 藩部+8</small></button>
    <button class="btn told" ${on('marryAct', land, 'qu')} ${barred(whyNoMarriage(land, 'qu'))}>纳台吉之女<small>后宫-2 · 藩部+6</small></button>`
}

const tribes = (land: string): Markup =>
  html`<button class="btn told danger" ${on('nvzhenPacify', land, 'jiao')} ${barred(whyNoPacifying('jiao'))}>发兵清剿诸部<small>兵≥3万 · 粮-10 · 精力-5</small></button>
    <button class="btn told" ${on('nvzhenPacify', land, 'fu')} ${barred(whyNoPacifying('fu'))}>传檄招抚诸部<small>国库-8万 · 精力-3 · 须厂卫耳目≥20</small></button>`

// ---- the southern scenario, which fights nobody abroad before it has won back the north

function ofTheSouth(land: string): Markup {
  if (land === '辽东') {
    if (marked('nmLiaoDing'))
      return html`<p class="note">辽左重光——传檄而定，已归王化。府图之中，辽左诸府皆可治理；残敌远窜黑水，终此世不敢南窥。</p>`
    const capital = S.provinces[CAPITAL]
    if (capital && !capital.occupied && S.forces.qing?.men > 2)
      return html`<button class="btn told danger" ${on('showNmWar', '辽东')}>出塞犁庭</button>`
  }
  return html`${southernWar(land)}${market(land)}${envoy(land)}`
}
function southernWar(land: string): Markup {
  if (land !== '辽东' && ops.nmZhongyuanFu?.()) return war('出 兵', land)
  return html`<button class="btn told danger" ${on('warForGo', land)} ${barred(whyNoSouthernWar(land))}>出 兵</button>`
}
function whyNoSouthernWar(land: string): string {
  if (land !== '辽东') return '残局无力外征——光复京师、中原粗定之后，此路自开（遣使通问、互市贸货照常可用）'
  return S.provinces[CAPITAL]?.occupied
    ? '盛京敌庭须以犁庭之役捣之——京师尚在清手，先赴【军务·军机处】誓师光复京师，此路自开'
    : '敌庭残部星散，塞外传檄可定——不必再出'
}
