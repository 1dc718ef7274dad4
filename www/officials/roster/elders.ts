import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { _histDeathOf, officialAge } from '../../core/reign/age'
import { courtTown } from '../../core/reign/south'
import { S } from '../../core/state'
import { _inArms } from '../register/duty'
import { diesInBed, limitOf } from '../register/life-limit'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { lifeTerms } from '../register/physicians'
import { _offShown } from '../register/revealed'

// Who will not serve much longer: history's year for him is near, he is old, or he is gravely ill.

const SHOWN = 10

interface Elder {
  official: OfficialRecord
  age: number
  /** the year in which he is to die */
  end: number | undefined
  /** only in the field */
  fatedToFall: boolean
  /** no year takes him before the enemy comes */
  byFoe: boolean
}
function elderOf(official: OfficialRecord): Elder {
  const death = _histDeathOf(official)
  const fate = death && !diesInBed(official, death) ? death : undefined
  return { official, age: officialAge(official), end: fate && limitOf(fate), fatedToFall: !!fate?.foe && !_inArms(official), byFoe: !!fate?.foe }
}
const isNear = ({ end }: Elder): boolean => end !== undefined && end <= S.year + 2

export function eldersAndSick(allElders: boolean, allSick: boolean): Markup | false {
  const living = S.officials.filter((official) => isFree(official) && !official.retired && !official.pos?.includes('致仕归田'))
  const elders = living
    .map(elderOf)
    .filter((elder) => isNear(elder) || elder.age >= 68)
    .sort((a, b) => (a.end ?? 9999) - (b.end ?? 9999) || b.age - a.age)
  if (!elders.length) return false
  const sick = living.filter(({ _ill, _illRest }) => _ill && !_illRest)
  return html`${
    sick.length > 0 &&
    html`<h4>染沉疴（${sick.length}）</h4>
      <p class="note">——太医密奏之臣，附年纪才能；点之即令养病（解任静养，期年渐愈，才+3）</p>
      <div class="btns">${(allSick ? sick : sick.slice(0, SHOWN)).map(patient)}${rest(sick.length, allSick, on('offAllSick'))}</div>`
  }
    <h4>桑榆暮景（${elders.length}）</h4>
    <p class="note">——史载大限将近之臣，点开其档可【遣医吊命】（至多${lifeTerms().word}延）；染沉疴者太医自会密奏，可【令其养病】期年渐愈；序齿高者宜早备替手（附年纪才能）</p>
    <div class="btns">${ops.areOldOrSick() && html`<button class="link" ${on('showSangyuBatch')}>一体处置（圈选批量遣医/养病/致仕）→</button>`}${(allElders ? elders : elders.slice(0, SHOWN)).map(oldMan)}${rest(elders.length, allElders, on('offAllElders'))}</div>`
}

const patient = (official: OfficialRecord): Markup =>
  html`<button class="btn" ${on('illRest', official.id)} ${barred(ops.whyNoRest(official))}>${official.name} · 年${officialAge(official)} · 才${_offShown(official, 'ability')}（令养病）</button>`

function oldMan(elder: Elder): Markup {
  const { official, fatedToFall } = elder
  const urgent = isNear(elder) && (official.ability ?? 50) >= 85
  const hint = fatedToFall && `其厄在疆场——统兵在外方验，在${courtTown()}养望则安；不必遣医`
  return html`<button class="btn${urgent && ' danger main'}" title="${hint}" ${on('openOfficial', official.id)}>${official.name} ${timeLeft(elder)} · 才${_offShown(official, 'ability')}</button>`
}
function timeLeft({ age, end, fatedToFall, byFoe }: Elder): string {
  if (fatedToFall) return `疆场之厄·在${courtTown()}则安`
  if (end === undefined) return `年${age}`
  if (end > S.year) return `大限约${end}年`
  return byFoe ? '疆场之厄·遇敌方验' : '大限即在今年'
}

const rest = (count: number, all: boolean, does: Markup): Markup | false =>
  count > SHOWN && html`<button class="link" ${does}>${all ? '收起△' : `…兼示余 ${count - SHOWN} 员▽`}</button>`
