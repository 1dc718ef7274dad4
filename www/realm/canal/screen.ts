import { largeDeed, shownDeed } from '../../core/shell/deed'
import './canal.css'
import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { portraitSrc } from '../../core/reign/portraits'
import { southernScenario } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import type { OfficialRecord } from '../../officials/register/official'
import { isComplete } from '../works/progress'
import { _cy, _cyGov, canalGrainK, canalLv, SILTING, whyNoCanal } from './canal'
import { type CanalDeed, canalDeed } from './deeds'
import { figures } from './governor'

// The canal governor's office: how much grain comes through, and what can be done about it.

export function showCaoyun(): void {
  if (southernScenario()) return tip('残局播迁，漕运断绝久矣——此务不属行在。')
  const { silt, gang } = _cy()
  const silting = canalLv()
  const share = canalGrainK()
  modal({
    kind: 'canal',
    title: '漕运总督府<small> · 驻淮安</small>',
    label: '漕运总督府 · 驻淮安',
    size: 'flanked',
    look: 'canal',
    lit: '南直隶',
    back: () => ops.openTreasury(),
    refresh: showCaoyun,
    body: html`<div class="water">
        <p>运河<b class="${silting ? 'down' : 'up'}">${SILTING[silting]}</b><small>淤积 ${Math.round(silt)}/100</small>${meter(silt)}</p>
        <p>漕帮${mood(gang)}<small>好感 ${Math.round(gang)}/100</small>${meter(gang)}</p>
        <p>本季漕粮折率<b>${share}</b><small>起运十石，到仓 ${(10 * share).toFixed(1)} 石</small></p></div>
      ${governorCard(_cyGov())}
      <p class="note">${outlook()}漕帮船行则喜，水浅粮缺则怨：好感不及三十五而河道又淤，便要停运；六十以上，效命时所献之粮更多。</p>`,
    acts: html`${shown('gu')}${shown('xiu')}${shown('jun', 'main')}`,
  })
}
function outlook(): string {
  const mud = isComplete('caoyun') ? '【漕运疏浚】功成，会通河日浚，淤积季季自消' : '河道岁久未大浚——淤积日长，宜兴【朝政▾·大工程·漕运疏浚】'
  return `${mud}${isComplete('huanghe') ? '；治黄既成，河患不侵漕路' : ''}。`
}
const meter = (value: number): Markup => html`<i class="meter" style="--v:${value.toFixed()}%"></i>`
function mood(gang: number): Markup {
  if (gang >= 60) return html`<b class="up">归心</b>`
  return gang >= 35 ? html`<b>安分</b>` : html`<b class="down">怨望</b>`
}

const shown = (kind: CanalDeed, look = ''): Markup => largeDeed(on('caoyunAct', kind), canalDeed(kind), look)

function governorCard(governor: OfficialRecord | null): Markup {
  const pick = { name: `${governor ? '改任' : '简任'}总督`, price: { energy: 2 }, hint: '择才具之士任之——文官方得预漕务', whyNot: whyNoCanal() }
  return html`<div class="person">${
    governor
      ? html`${portrait(portraitSrc(governor.id, governor), governor.name, 'face', governor.id)}<strong><button class="link" ${on('openPerson', governor.id)}>${governor.name}</button></strong>
        <span>${figures(governor)}${(governor.graft ?? 20) > 50 && html`<b class="down">（墨深——漂没日多）</b>`}</span>`
      : html`<i class="gap">阙</i><strong><b class="down">阙员——漕政无首，船政渐弛</b></strong>`
  }<span>才至七十，淤积减缓、折率添三分；墨过五十，漂没随之而长。这把椅子底下就是米，坐一年，墨深一分。</span></div>
    ${shownDeed(on('caoyunAct', 'ren'), pick)}${governor && shownDeed(on('caoyunAct', 'ba'), canalDeed('ba'))}`
}
