import { html, type Markup, on } from '../../core/markup'
import { shownDeed } from '../../core/shell/deed'
import { deedButton } from '../dossier/deed'
import type { OfficialRecord } from '../register/official'
import { revealLevel } from '../register/revealed'
import { canSendAway, earnsRobe, FOR_MERIT, ROBE } from './rewards'
import { EARL, earned, hasTitle, JUE_RANKS, meritOf, nextRank, thresholdOf } from './titles'

// What his dossier shows of honours: those that he can be given, and how much is missing for the others.

export const overmightyBlock = (official: OfficialRecord): Markup | false =>
  revealLevel(official) >= 2 &&
  meritOf(official) >= 80 &&
  (official.loyalty ?? 50) < 40 &&
  html`<p class="entry red">此人勋望日隆而忠心不笃——功高震主，皇威暗损。宜赏金销勋，${canSendAway() && '或升调南京'}以全君臣。</p>`

export function honoursBlock(official: OfficialRecord): Markup {
  return html`<h4>酬功 · 爵赏</h4>${forMerit(official, 'xiao')}${civilHonour(official)}${hasTitle(official) ? titled(official) : untitled(official)}
    ${forMerit(official, 'nanjing')}${forMerit(official, 'qifu')}${deedButton('jiaxianAct', official)}`
}
function forMerit(official: OfficialRecord, kind: keyof typeof FOR_MERIT): Markup | false {
  const deed = FOR_MERIT[kind](official)
  return deed && shownDeed(on('meritAct', official.id, kind), deed)
}

function civilHonour(official: OfficialRecord): Markup | false {
  const { govMerit = 0 } = official
  if (!earnsRobe(official) || govMerit >= ROBE) return deedButton('govMeritAct', official)
  return html`<p class="note">文官荣典之阶：政声 ${Math.round(govMerit)}/${ROBE}——治水、理财、安民、办差皆积政声，足四十可【赐服荫子】（不封爵——文臣之荣，在服荫不在圭瓒）。</p>`
}

function untitled(official: OfficialRecord): Markup {
  if (earned(official).length) return html`${deedButton('jueAct', official)}`
  const merit = Math.round(meritOf(official))
  const [earl, marquis, duke] = JUE_RANKS.map((row) => thresholdOf(official, row)) as [number, number, number]
  return html`<p class="note">封爵之阶：伯须功勋 ${earl}（今 ${merit}，尚欠 ${Math.max(0, earl - merit)}）· 侯 ${marquis} · 公 ${duke}——功勋自征战、治理、办差积。</p>
    ${meritOf(official) < EARL.need && deedButton('jueGrace', official)}`
}
function titled(official: OfficialRecord): Markup | false {
  if (!official.jue) return false
  return html`${!!nextRank(official) && deedButton('jueAct', official)}${deedButton('ennobleAct', official)}
    ${(official.loyalty ?? 50) < 40 && deedButton('jueStrip', official)}`
}
