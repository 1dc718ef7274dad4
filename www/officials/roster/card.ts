import { html, type Markup, on } from '../../core/markup'
import { portraitSrc } from '../../core/reign/portraits'
import { portrait } from '../../core/shell/pictures'
import { S } from '../../core/state'
import { partyOf } from '../offices/parties'
import { isAtHome } from '../register/at-disposal'
import { deathTag } from '../register/death-words'
import { _dutyTag, hasHisPlace } from '../register/duty'
import type { OfficialRecord } from '../register/official'
import { pinOf, rankName } from '../register/ranks'
import { courseOf, enrolmentOf } from '../register/readiness'
import { officialView } from '../register/revealed'
import { isAtSea } from '../register/sea-lord'
import { _specOf, SPEC_META } from '../register/specialty'
import { colourOf } from './parties'
import { type Entry, termEnds, termServed } from './register'

// One official in three lines: who he is and what he does, how he serves, what he is worth. A card is searched by
// everything that is written on it, so nothing stands between its lines.

export function card(entry: Entry): Markup {
  const { official } = entry
  const { id, name, dead, keepJing, jue } = official
  return html`<button class="person${dead && ' dead'}" ${on('openOfficial', id)}>${portrait(portraitSrc(id, official), name, 'face', id)}<span><strong>${name}</strong>${keepJing && '「留京」'}${jue && `「${jue.hao}${jue.rank}」`} <em>${standing(entry)}</em></span><span class="service">${!dead && service(official)}</span><span>${worth(official)}</span></button>`
}

function standing({ official, seats, posts, idle }: Entry): string {
  const { dead, jailed, capturedBy, pos = '' } = official
  if (dead) return deathTag(official)
  if (jailed) return capturedBy ? '被 俘' : '诏 狱'
  if (idle || isAtSea(official)) return pos
  const duty = _dutyTag(official, seats)
  if (posts || hasHisPlace(official, seats)) return `${posts || pos} ${duty}`
  const waiting = waitingFor(official)
  if (/^候[任用]/.test(pos)) return `${waiting} ${duty}`
  return waiting === WAITS && pos.includes('候任') ? `${pos} ${duty}` : `${pos} ${waiting} ${duty}`
}
const WAITS = '在朝候任'
function waitingFor(official: OfficialRecord): string {
  const { study = 0 } = official
  if (study > 0) return `部院学习·余${study}季`
  const enrolled = enrolmentOf(official)
  return enrolled ? `${courseOf(official)}·余${enrolled.until - S.year}年` : isAtHome(official) ? '候召' : WAITS
}

/** His specialty stands whole: where the line is full, it begins a new one. */
function service(official: OfficialRecord): Markup {
  const { exp = 0 } = official
  const known = _specOf(official)
  const specialty = known && html` <i>◆ ${SPEC_META[known].name} · ${SPEC_META[known].note}</i>`
  return html`${rankName(pinOf(official))}${exp > 0 && ` · 历练${Math.round(exp)}%`}${termEnds(official) && ' ·考满在即'}${termServed(official) && ' ·考满候擢'}${specialty}`
}

const TEMPER = { rui: '锐', wen: '稳', han: '悍' } as const

function worth(official: OfficialRecord): Markup {
  const { dead, faction, postRole, wuTemper } = official
  const { level, ability, graft, loyalty } = officialView(official)
  const corrupt = graft.value >= 55 && level >= 2
  const temper = wuTemper && /总兵|参将|副将|守备/.test(postRole ?? '') && ` ${TEMPER[wuTemper]}`
  return html`<i class="dot" style="--c:${colourOf(partyOf(official))}"></i>才<b>${ability.text}</b> 墨${corrupt ? html`<i class="down">${graft.text}</i>` : graft.text}${temper}${!dead && html` · 忠<b>${loyalty.text}</b>`} · ${faction || '中立'}${distinctions(official)}`
}
function distinctions({ merit = 0, zuozhu, _jinchen, _zhiyu = 0, _diXin }: OfficialRecord): Markup {
  const esteem = Math.round(_zhiyu)
  const favour = _zhiyu >= 30 && html` <i class="esteem" title="知遇 ${esteem}/70——满七十且忠≥75 称近臣">遇${esteem}</i>`
  return html`${_jinchen ? ' 近臣' : favour}${_diXin && ' 倾心帝室'}${merit >= 40 && ` 勋${Math.round(merit)}`}${zuozhu && ` 座主:${zuozhu}`}`
}

declare module '../register/official' {
  interface OfficialRecord {
    /** the enemy's, taken in war */
    capturedBy?: 'qing' | 'kou'
    /** the examiner who passed him */
    zuozhu?: string
  }
}
