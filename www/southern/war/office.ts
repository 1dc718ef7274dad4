import { allProvinces, provHeld } from '../../core/reign/lands'
import { CAPITAL, nmOwnerOf } from '../owners'
import './office.css'
import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { southernScenario } from '../../core/reign/south'
import { toPerson } from '../../core/shell/mentions'
import { modal } from '../../core/shell/windows'
import { forgetWith, S } from '../../core/state'
import { armyCards } from '../../military/war/office/armies'
import { captives } from '../../military/war/office/prisoners'
import { _offShown } from '../../officials/register/revealed'
import { plainName } from '../../realm/map/names'
import { isBroken } from '../clock/qing'
import { rivalName } from '../clock/rival/mind'
import { fieldStrength } from './battles'
import { enemies } from './enemies'
import { firstOf, flags, fronts } from './fronts'
import { leafOf } from './leaves'
import { capitalIsFree } from './mop-up'
import { commander, qingMen } from './strength'
import { foeIn, heldBy } from './targets'

// 军机处: against whom the army marches next. Where it can be sent stands on the map, and the leaf tells of the chosen place.

let chosen = ''
forgetWith(() => {
  chosen = ''
})

export function showNmWar(asked = chosen): void {
  if (!southernScenario()) return ops.showForces()
  const open = fronts()
  const front = open.find(({ name }) => name === asked) ?? firstOf(open)
  chosen = front?.name ?? ''
  const leaf = front && leafOf(front)
  modal({
    kind: 'southern-war',
    title: '行在 · 军机处',
    look: 'border southern-war',
    lit: '两京十三省',
    refresh: () => showNmWar(),
    speaker: flags(open, front?.name),
    head: html`<p>${progress()} · 王师 <b>${fmtN(S.troops)}</b> 万 · 清军 <b>${fmtN(qingMen())}</b> 万</p>`,
    body: html`${leaf?.about}${armyCards()}${lands()}${balance()}${means()}${enemies()}${!!S.prisoners?.length && html`<h4>战俘</h4>${captives()}`}
      <p class="note">每役两季两战：先破其外军，再克其城。新复之省疮痍未复，四季内课税七折。兵饷不足而强敌日大——愈拖愈难，愈急愈险，陛下自度之。</p>`,
    acts: leaf?.order,
  })
}

// ---- what is won, and what is left

function progress(): Markup {
  const all = allProvinces().filter(([, { offmap }]) => !offmap)
  const free = all.filter(([name]) => provHeld(name))
  return html`光复 <b>${free.length}</b>/${all.length} 省`
}
function lands(): Markup {
  const [qing, daxi] = [heldBy('qing'), heldBy('daxi')]
  const listed = (names: readonly string[]): string => names.map(plainName).join('、')
  return html`<section class="entry"><h4>中原光复进度</h4>
    ${qing.length > 0 ? html`<p>尚陷于清：${listed(qing)}</p>` : html`<p>两京十三省，已尽在王师旗底——社稷重光矣。</p>`}
    ${daxi.length > 0 && html`<p>大西所据：${listed(daxi)}</p>`}<p>${next(qing.length + daxi.length > 0)}</p>
    ${!!S.flags.nm_rivalDead && html`<p>南明归一——正朔已定于一尊，此间无复敌体。</p>`}</section>`
}
const NANJING = '南直隶'
function next(isLeft: boolean): Markup | string {
  if (isLeft && !capitalIsFree()) {
    const first = [NANJING, '山东'].filter(foeIn)
    return html`下一步：${first.length > 0 && html`先复<b>${first.join('、')}</b>，`}连疆北上，直取<b>京师</b>——两京既复，犁庭之路自开。`
  }
  const theirs = [CAPITAL, NANJING].filter((name) => nmOwnerOf(name) === 'rival')
  if (theirs.length) return html`<b>${theirs.map(plainName).join('、')}</b>奉着${rivalName()}的正朔——先<b>争正统</b>，两京俱归本朝，方是大中兴。`
  if (isLeft) return '逐省光复，已陷之省皆在舆图标明。'
  return isBroken(S.forces.qing) ? '敌焰已熄——季末太庙祭告，大中兴自成。' : html`内地已清——<b>出塞·犁庭</b>歼盛京残部，竟大中兴全功。`
}

// ---- how strong both are

function balance(): Markup {
  const general = commander()
  return html`<h4>战力对比</h4><dl class="rowed">
    <dt>王师总战力</dt><dd>${fieldStrength(S.nmExp).toFixed(1)}<small>兵力 × 军心补给 + 统兵之才</small></dd>
    <dt>总兵力</dt><dd>${fmtN(S.troops)}万 · 军心 ${Math.round(S.army)} · 粮 ${fmtN(S.grain)} 万石</dd>
    <dt>清军总力</dt><dd><b>${fmtN(qingMen())} 万</b><small>据地愈广，兵源愈厚——不遏其锋，日日坐大</small></dd>
    <dt>统兵之才</dt><dd>${general ? html`${toPerson(general.id, general.name)}（才${_offShown(general, 'ability')}）` : html`<span class="down">无大将——诸营不相统，战力大损</span>`}</dd></dl>`
}
const means = (): Markup =>
  html`<div class="links"><button ${on('pickRecruitProv')}>行省征兵</button><button ${on('pickMarchProv')}>行省移防</button><button ${on('showForces')}>兵马·发粮发饷</button><button ${on('nmDefect')}>策反绿营</button></div>`
