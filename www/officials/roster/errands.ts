import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { S } from '../../core/state'
import { inShort } from '../dossier/deed'

// Everything that concerns many officials at once, and the ways to the screens that deal with them.

export const locks = (): Markup => html`<div class="links">
    <button title="开则每季三品以下考满者循资自迁——良莠皆迁、吏部主之；三品以上非陛下手诏不进" ${on('libuAutoToggle')}>吏部自迁：${S.flags.libuAutoPin ? '开' : '关'}</button>
    <button title="本签现列诸臣一体圈定留京——通铨、行取拔擢皆不动此辈；再点，全体解去" ${on('lockShown', 'keep')}>本册留京锁</button>
    <button title="本签现列诸臣一体圈定留任——吏部自迁不升、品望逾秩不奏、岁终考成不撵；再点，全体解去" ${on('lockShown', 'liu')}>本册留任锁</button></div>
  <p class="note">（三品以下吏部循资自迁，考满入朝者候升部院；三品以上非手诏不进）</p>`

export function errands(): Markup {
  const noAcademy = ops.whyNoAcademy()
  const noDrive = ops.whyNoDrive()
  return html`<div class="links">
  <button ${on('showLiubu')}>六部任免</button>
  <button title="行伍弃武就文——勋≥60、才≥65、皇威≥55者，可于六部廷简特典入文铨" ${on('showTingjianTe')}>廷简特典</button>
  <button ${on('showQueyuan')}>阙员速补</button>
  <button ${on('showChuzhi')}>黜陟任免</button>
  <button ${on('showDiaodu')}>官员调度</button>
  <button ${noDrive ? barred(noDrive) : html`title="诏郡国察举佐贰之才：每岁一行，皇威−6、精力−3——得候任数员（多为簿书之才，什一有五得良才、百中三得奇才，间有朝臣门生族中子弟）"`} ${on('doCaju')}>察举诸曹<small>${noDrive ? inShort(noDrive) : '皇威-6 · 精力-3'}</small></button>
  <button ${noAcademy ? barred(noAcademy) : html`title="选候任/观政之才未至七十五者入国子监肄业：每岁一开，国库−8——期年课成，才具大进"`} ${on('doGuozijian')}>国子监课士<small>${noAcademy ? inShort(noAcademy) : '国库-8'}</small></button>
  <button title="甄别才劣之员（才不及六十）：年老者赐金荣归、体面清冗（每员精力-1，不加罪、不伤皇威、其人感念皇恩）；年少者仍可课士历练" ${on('showZhenbie')}>甄别休致</button></div>`
}

export const searches = (): Markup => html`<div class="links">
  <button title="张榜求贤：三榜揭一${ops._adChanLive?.() ? '，广告可再揭' : ''}——名臣或在其中" ${on('openFangxian')}>揭榜访贤</button>
  <button ${on('showParty')}>党争局</button>
  <button ${on('showNeige')}>内阁票拟</button>
  <button title="公侯世臣不在朝班册中——英国公、黔国公诸勋臣列于【兵马】页五军府勋臣区，出镇/召还/提督皆在彼处" ${on('gotoNobles')}>世臣在此→</button></div>`

export const waysOn = (): Markup => html`<div class="links">
  <button ${on('showLiubu')}>六部任免</button>
  <button ${on('showParty')}>党争局</button>
  <button ${on('showNeige')}>内阁票拟</button>
  <button ${on('showChuzhi')}>黜陟任免</button>
  <button ${on('showQueyuan')}>阙员速补</button>
  <button ${on('showDiaodu')}>官员调度</button>
  <button ${on('showHarem')}>后 宫</button>
  <button ${on('closeModal')}>退下</button></div>`
