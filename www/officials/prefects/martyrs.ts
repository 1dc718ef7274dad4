import { eraTextYear, type QuarterStamp, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { pick } from '../../core/random'
import { tired } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { portrait } from '../../core/shell/pictures'
import { S } from '../../core/state'
import { moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import { isFree } from '../register/out-of-office'
import type { MartyrRecord } from '../register/prefects'
import { faceOf } from './looks'

// Who died at his post, and the name that the throne gives to those who bore a title.

const NAMES = ['忠烈', '忠愍', '忠武', '忠毅', '文忠', '文毅', '襄愍', '庄愍']
const A_QUARTER = 2
const EFFORT = 2
const grantedNow = (): number => (S.flags._zsQ === stampNow() ? (S.flags._zsN ?? 0) : 0)

function whyNotHonoured({ shi, jue }: MartyrRecord): string {
  if (shi) return `谥「${shi}」之典已行——谥法至重，不可再易。`
  if (!jue) return '无爵在身者，赠官祭葬足矣——礼部执奏：追谥之典不可逾制。'
  if (grantedNow() >= A_QUARTER) return '今季已两赐谥——谥典至重，不可屡行（季限二回）。'
  return tired(EFFORT)
}

export function zhuiShi(index: number): void {
  const martyr = S.fuMartyrs?.[index]
  if (!martyr) return
  const why = whyNotHonoured(martyr)
  if (why) return tip(why, 3600)
  const name = nameOf(martyr)
  S.energy -= EFFORT
  Object.assign(S.flags, { _zsN: grantedNow() + 1, _zsQ: stampNow() })
  martyr.shi = pick(NAMES)
  for (const official of S.officials) if (isFree(official) && /^(军门|勋贵)/.test(official.faction ?? '')) moveLoyalty(official, 3)
  change({ army: 1 })
  S.log.push(`追谥 ${name}「${martyr.shi}」`)
  clamp()
  ops.save?.()
  ops.showFuOffList()
  tip(
    `诏赐 <b>${name}</b> 谥曰<b>「${martyr.shi}」</b>，遣官谕祭，荫其一子入监读书。<br>三军闻之，咸有固志；勋臣宿将，感奋思报（军门、勋贵之臣忠+3 · 军心+1）。`,
    5000,
  )
}

const SHOWN = 8
export function martyrs(): Markup {
  const all = (S.fuMartyrs ?? []).map((martyr, index) => ({ martyr, index }))
  return html`<h4>殉难诸臣（近者）<small class="note">——有爵在身而死事者，可加【追谥】：赐美谥、荫其子，军门勋贵感奋（季限二回 · 精力−2）</small></h4>
    <ul class="people twos">${all.slice(-SHOWN).reverse().map(entry)}</ul>`
}
function entry({ martyr, index }: { martyr: MartyrRecord; index: number }): Markup {
  const { fu, fuRole, name, trait, year, how, jue, shi } = martyr
  const oid = S.officials.find((official) => official.dead && official.name === name)?.id
  const role = fuRole && fu.endsWith('州') ? '知州' : fuRole
  return html`<li class="person dead">${portrait(faceOf({ name, oid }), name, 'face', oid)}<strong>${name}</strong>（${trait}）<span><b>${fu}</b>${role}</span><span>——${eraTextYear(year)}，${how}${jue && `（爵 ${jue}）`}${shi && html` <b>谥「${shi}」</b>`}</span>
    ${jue && !shi && html`<button class="btn" title="赐谥谕祭、荫一子——军门/勋贵之臣忠+3、军心+1" ${on('zhuiShi', index)} ${barred(whyNotHonoured(martyr))}>追谥</button>`}</li>`
}

declare module '../../core/state' {
  interface Flags {
    /** the quarter of the last posthumous names, and how many it has seen */
    _zsQ: QuarterStamp
    _zsN: number
  }
}
