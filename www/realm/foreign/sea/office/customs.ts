import { html, type Markup, on } from '../../../../core/markup'
import { portraitSrc } from '../../../../core/reign/portraits'
import { illuBanner, portrait } from '../../../../core/shell/pictures'
import { S } from '../../../../core/state'
import { avgGraft } from '../../../../officials/offices/at-court'
import { nameOf } from '../../../../officials/register/names'
import { freeOfficial } from '../../../../officials/register/out-of-office'
import { _offLine } from '../../../../officials/register/revealed'
import { marketNow } from '../../../buildings/trade/market'
import { OPENINGS, opening } from '../../../buildings/trade/routes'
import { nextStep } from './opening'

// How far the sea is open, what the next step lacks, and through whose hands the silver goes.

export const customs = (): Markup => html`${illuBanner('kaihai')}
  <dl class="facts"><div><dt>开海之制</dt> <dd>${OPENINGS[opening()]}</dd></div>
    <div><dt>官绅配合度</dt> <dd>${help()}%</dd>（官员贪墨 ${Math.round(avgGraft())} · 士绅 ${Math.round(S.gentry)} · 文官 ${Math.round(S.wenguan)}）</div>${warlord()}</dl>
  ${needs()}
  ${superintendent()}
  <p class="note">开海分三等：月港、开海、大开，一等比一等多几条航线。「通航中」的，季末自有课银。要称藩、互市，点舆图上那一国。${warlord() && html`郑氏去位，或奉召入朝，截留之例即止。`}</p>`

/** What the office expects of officials and gentry; the quarter may turn out otherwise. */
const help = (): number => Math.round(100 * (1 - avgGraft() / 220) * (0.45 + S.gentry / 280) * (0.55 + S.wenguan / 400))

function warlord(): Markup | false {
  const { kept } = marketNow(1)
  return kept > 0 && html`<div><dt>郑氏截留</dt> <dd class="down">海课 ${Math.round(100 * kept)}%</dd></div>`
}

function needs(): Markup | false {
  const step = nextStep()
  if (!step) return false
  const rows = step
    .needs()
    .map(
      ({ name, met, now }) =>
        html`<span class="${met ? 'up' : 'down'}">${met ? '✓' : '✗'} ${name}${now !== undefined && html`<small>今 ${now}</small>`}</span>`,
    )
  return html`<p class="entry needs"><b>${step.name}</b>${rows}</p>`
}

function superintendent(): Markup {
  const official = freeOfficial(S.shiboId)
  if (!official) {
    return html`<div class="person"><i class="face" data-first="阙"></i><strong>市舶提举 <b class="down">阙员</b></strong>
      <span>——海课无人专司，墨吏私抽</span><button class="btn" ${on('shiboPick')}>简任</button></div>`
  }
  const { id, graft = 0 } = official
  const name = nameOf(official)
  return html`<div class="person">${portrait(portraitSrc(id, official), name, 'face', id)}<strong>市舶提举 <button class="link" ${on('openPerson', id)}>${name}</button></strong>
    <span>（${_offLine(official, 'ability', 'graft')}）${graft >= 40 && html`<b class="down">——海课必漏</b>`}</span><button class="btn" ${on('shiboPick')}>更代</button></div>`
}
