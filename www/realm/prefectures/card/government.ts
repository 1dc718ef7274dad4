import { html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { reported } from '../../../core/reign/reported'
import { toPerson } from '../../../core/shell/mentions'
import { own, S } from '../../../core/state'
import { traitWord } from '../../../officials/prefects/looks'
import { _fuMeta, type PrefectTrait } from '../../../officials/register/prefects'
import { type MagistrateDeed, magistrateDeed, sentTo } from '../magistrates'
import { ensureFuData, type MagistrateRecord, magistratesOf, type PrefectureRecord } from '../record'
import { type Parent, parentOf } from '../standing'
import type { Page } from './card'
import { deputyRow } from './deputy'
import { garrisonOrders, garrisonRow } from './garrison'
import { deedButton, order, way } from './orders'
import { prefect } from './prefect'

// Where the throne's officials govern: the prefect first, then how things stand, then his magistrates.

export function government(prefecture: string): Page {
  const data = ensureFuData(prefecture)
  return {
    body: html`${prefect(prefecture)}
      <h4>府 治</h4>
      <dl class="rowed">${provinceRow(prefecture)}${garrisonRow(prefecture, '未驻——自卫所讯地轮戍，无定制营')}
        ${data && html`${deputyRow(prefecture, data)}${registers(data)}`}</dl>
      ${magistrates(prefecture)}
      <p class="note">府里的事都小，随时可办，办过一回歇一歇，成效记在本省。税赋、大赈、兴作，仍到本省去办。</p>`,
    acts: html`${order(prefecture, 'qn')}${order(prefecture, 'zx')}${garrisonOrders(prefecture)}
      ${ops.tiqiOrder(prefecture, 'watch')}${way('迁转官员', '', 'showDiaodu')}${provinceOf(prefecture).disaster && order(prefecture, 'zai', 'main')}`,
  }
}

/** What is known of it: the same as in its own panel. */
function provinceOf(prefecture: string): Parent {
  const { parent } = _fuMeta(prefecture)!
  const province = own(S.provinces, parent)
  const land = parentOf(prefecture)!
  return land === province ? { ...province, ...reported(parent, province) } : land
}
function provinceRow(prefecture: string): Markup {
  const { morale = '—', unrest = '—', fort = '—', disaster, disasterLv } = provinceOf(prefecture)
  const woe = disaster && html` · <b class="down">灾：${disaster}${disasterLv && `（${disasterLv}）`}</b>`
  return html`<dt>本省情状</dt><dd>民心 ${morale} · 动乱 ${unrest} · 城防 ${fort}${woe}</dd>`
}

function registers({ pop, grain, gentry = 50, staff }: PrefectureRecord): Markup {
  const clans = gentry >= 70 ? html`<b class="down">缙绅骄横——隐田抗赋，非强巡抚/缇骑不能制</b>` : gentry >= 50 ? '缙绅自保' : '缙绅安分'
  const look = staff === '精干' ? 'up' : staff === '窳败' ? 'down' : ''
  return html`<dt>户口</dt><dd>${pop ? `约 ${pop} 万户` : '新设之府，黄册未成'} · 岁产粮约 ${grain} 万石</dd>
    <dt>士绅</dt><dd>族势 ${gentry} —— ${clans}<small>省之族势即诸府之总——此处高下，动于本省；缇骑驻札此府，族势每季渐戢</small></dd>
    <dt>僚属</dt><dd>佐贰班子：<b class="${look}">${staff}</b><small>（同知通判、首领官之总评——府政之效系之）</small></dd>`
}

// ---- county magistrates

const FAME: Readonly<Record<PrefectTrait, string>> = {
  清: '清介自持——民歌召杜，县事日兴',
  循: '循良奉法——照章办事，县事粗安',
  庸: '平庸尸位——簿书堆积，县事日弛',
  贪: '贪墨剥民——敲扑日闻，民怨渐积',
}
function magistrates(prefecture: string): Markup | false {
  const all = magistratesOf(prefecture)
  return (
    !!all.length &&
    html`<h4>辖县知县名录<small>　更换精力2 · 察处内帑1万</small></h4><ul class="rows counties">${all.map((magistrate, index) => county(prefecture, magistrate, index))}</ul>
      <p class="note">官声四等：清介民歌召杜 · 循良奉法循理 · 平庸尸位素餐 · 贪墨敲扑剥民——更换撤旧换新（新令官声另看，每府每季一易）；察处缇骑暗访：贪墨锁拿追赃、平庸申饬振刷、错察清官反寒人心。大员迁转仍赴【朝政▾·官员】。</p>`
  )
}
function county(prefecture: string, magistrate: MagistrateRecord, index: number): Markup {
  const { county, name, trait } = magistrate
  const sent = sentTo(prefecture, county)
  if (sent) return html`<li><p>${county}　<b>${toPerson(sent.id, sent.name)}</b>　朝廷实授——黜陟在其档案</p></li>`
  const button = (act: MagistrateDeed): Markup => deedButton(magistrateDeed(prefecture, magistrate, act), on('fuMagAct', prefecture, index, act))
  return html`<li><p>${county}　<b>${name}</b>　${traitWord(trait, FAME[trait])}</p>${button('huan')}${button('cha')}</li>`
}
