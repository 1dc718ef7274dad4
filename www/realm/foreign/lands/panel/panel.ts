import { html, type Markup } from '../../../../core/markup'
import { ops } from '../../../../core/ops'
import { _domMingLand } from '../../../../core/reign/lands'
import { own } from '../../../../core/state'
import { setSelected } from '../../../map/pick'
import { closePanel, sidePanel } from '../../../map/side-panel'
import { asItIsNow, garrison } from '../../../provinces/panel/cards'
import type { DominionRecord } from '../../../provinces/province'
import { FOREIGN_INFO } from '../../countries'
import { dominionOf, domKey } from '../../names'
import { isTaiwan } from '../standing'
import { landGrid, offeredTo, summary } from './grid'
import { landRows } from './rows'

// A land that has joined the realm: what it is to us, what it lacks, and everything that can be ordered there.

export function selectDominion(place: string): void {
  const name = domKey(place)
  if (!dominionOf(name)) return void ops.selectForeign(place)
  setSelected(name)
  drawLand(name)
}

const LABELS: { readonly [status in DominionRecord['status']]: string } = {
  ...{ annexed: '直辖·改土', integrated: '内附·内郡', province: '行省·内郡同制' },
  ...{ vassal: '藩属·羁縻', port: '开港·通商' },
}
function standingOf(name: string, { status }: DominionRecord): string {
  if (isTaiwan(name) && status === 'integrated') return '内郡·台湾府（隶福建）'
  return isTaiwan(name) && status === 'province' ? '行省·台湾省' : LABELS[status]
}
const MEANS: { readonly [status in DominionRecord['status']]: string } = {
  province: '行省：与内省同制——课税全额（×2）、可征兵、赈灾、移防、简派巡抚、设县令、兴作建设，永绝叛离。',
  integrated:
    '内附：视同内郡——课税加五成（×1.5）、可征兵、赈灾、移防、简派巡抚、设县令、兴作建设，不复忧叛离。归化满百、内附三年、乱平民安者，可【改设行省】。',
  annexed: '直辖：已入版籍——按口起课（较内附为薄）、可征兵、赈灾、移防、简派巡抚。编户三年、乱平民安则内附，课税乃加五成。',
  port: '开港：驻军护航即可，利在市舶互市抽分。',
  vassal: '藩属：羁縻薄赋——岁贡甚薄、不可编户起课；宜驻军弹压，贡市不辍。欲求厚赋，须【郡县其地】。',
}

function drawLand(name: string): void {
  const land = dominionOf(name)!
  const ours = _domMingLand(land)
  const offered = offeredTo(name, land)
  sidePanel({
    kind: 'dominion',
    land: name,
    title: name === '爪哇' ? '爪洼国' : name,
    refresh: () => void (dominionOf(name) ? ops.selectLand(name) : closePanel()), // it may be a province by now
    body: html`<p class="note">所属 · <b>大明·${standingOf(name, land)}</b>${ours && '　舆图已改大明色'}</p>
      ${figures(land)}
      ${landRows(name, land)}
      ${garrison(name) || html`<h4>驻军</h4><p class="note">${land._zhenfu ? '镇抚之兵五千常驻，不入营册——另【移防】重兵，归化更速。' : '尚无驻军——藩属易生二心，直辖亦须镇守。'}</p>`}
      ${land.status === 'vassal' && html`<p class="entry note">${LEVY}</p><p class="note">${land.wed ? MARRIED : UNMARRIED}</p>`}
      <h4>区域描述</h4>
      <p class="note">${ops.shizaiLine(name, 'dominion')}</p>
      <p class="read">${described(name, land, ours)}</p>
      <p class="entry note">${MEANS[land.status]}${summary(offered)}。</p>`,
    acts: landGrid(name, offered),
  })
}
const LEVY =
  '藩属之义：岁贡之外，可征兵于藩——其王遣兵助战（约八千，甲仗不齐、战力有限）。然征发疲其民：民心−5、动乱+5、外夷观感−3，且四季之内不可再征。'
const MARRIED = '翁婿之亲：其王既尚宗女，誓世守藩篱——岁贡加贺、叛离之念稍缓。'
const UNMARRIED = '柔远之术：可赐婚宗女于其王——约为翁婿，则岁贡稍厚、其民自安（动乱-10）、叛离之谋难成。国库-4 · 外夷+3 · 文官+1。'

function described(name: string, { note }: DominionRecord, ours: boolean): string {
  const { ruler = '其主', desc = '' } = own(FOREIGN_INFO, name) ?? {}
  return asItIsNow(note || (ours ? `故${ruler}已废，地入大明版籍，设官施治，舆图改涂大明橙——与腹里行省同色。` : desc))
}

// ---- how it takes to the realm

const WORDS = [
  [80, '一家'],
  [60, '向化'],
  [40, '渐染'],
  [30, '羁縻'],
  [20, '异域'],
  [0, '榛狉'],
] as const

function figures({ unrest, morale, guihua = 30, status }: DominionRecord): Markup {
  const rule = status === 'annexed' && guihua < 30
  return html`<dl class="state">
      <div class="${guihua < 40 && 'down'}"><dt>归化</dt><dd><b>${Math.round(guihua)}</b> ${WORDS.find(([from]) => guihua >= from)?.[1]}</dd></div>
      <div class="${morale < 45 && 'down'}"><dt>民心</dt><dd><b>${Math.round(morale)}</b></dd></div>
      <div class="${unrest > 60 && 'down'}"><dt>动乱</dt><dd><b>${Math.round(unrest)}</b></dd></div>
    </dl>
    ${rule && html`<p class="note down">军管期——叛乱常态，宜驻军兴学加赈。</p>`}`
}
