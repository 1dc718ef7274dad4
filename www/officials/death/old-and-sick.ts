import { clamp } from '../../core/keepers'
import { barred, html, type Markup, on, typing } from '../../core/markup'
import { ops } from '../../core/ops'
import { officialAge } from '../../core/reign/age'
import { portraitSrc } from '../../core/reign/portraits'
import { tip } from '../../core/shell/notice'
import { portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import { forgetWith, own, S } from '../../core/state'
import { _grantRetire } from '../leaving/retirement'
import { whoIsChiefNow } from '../register/cabinet'
import { cvAdd } from '../register/career'
import { effPos, readSeats, type Sitting } from '../register/holding'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, hasRetired, isDisgraced, isFree } from '../register/out-of-office'
import { whyNoCure } from '../register/physicians'
import { _retireCost } from '../register/retirement-grant'
import { _offLine } from '../register/revealed'
import { isAtSeaOrInFujian } from '../register/sea-lord'
import { cure, isSick, sendToRest, whyNoRest } from './illness'

// The emperor rings the old and the sick, and settles them all at once.

const AGED = 68

interface Entry {
  official: OfficialRecord
  age: number
}
function oldAndSick(): { sick: Entry[]; aged: Entry[] } {
  const serving = S.officials.filter((official) => isFree(official) && !official.retired && !isAtSeaOrInFujian(official))
  const sorted = (officials: OfficialRecord[]): Entry[] =>
    officials
      .map((official) => ({ official, age: officialAge(official) }))
      .sort((a, b) => b.age - a.age || (b.official.ability ?? 50) - (a.official.ability ?? 50))
  return {
    sick: sorted(serving.filter((official) => isSick(official) && !/致仕|归田|还乡/.test(official.pos ?? ''))),
    aged: sorted(serving.filter((official) => !official._ill && !hasRetired(official) && !isDisgraced(official))).filter(({ age }) => age >= AGED),
  }
}
/** Whom history calls soon need be neither. */
export function areOldOrSick(): boolean {
  const { sick, aged } = oldAndSick()
  return sick.length + aged.length > 0
}

let ringed = new Set<string>()
forgetWith(() => {
  ringed = new Set()
})
export function sangyuRing(id: string): void {
  if (!ringed.delete(id)) ringed.add(id)
}

export function showSangyuBatch(): void {
  ringed = new Set()
  drawBatch()
}
function drawBatch(): void {
  const { sick, aged } = oldAndSick()
  if (!areOldOrSick()) return tip('朝中无老病之臣——诸臣俱康，陛下之福。')
  const seats = readSeats()
  const listed = (title: string, entries: readonly Entry[]): Markup | false =>
    entries.length > 0 && html`<h4>${title}（${entries.length}）</h4><div class="people">${entries.map((entry) => row(entry, seats))}</div>`
  modal({
    kind: 'old-and-sick',
    title: '桑榆暮景 · 一体处置',
    size: 'wide',
    look: 'screening', // the ring is that of the weak officials
    back: () => ops.openOfficials(),
    refresh: drawBatch,
    body: html`<p class="read">圈选要处置的老病之臣（默认不圈），再点下方处置之法——未圈者片纸不动。</p>
      ${listed('染沉疴者', sick)}${listed('年高者', aged)}`,
    pairs: true,
    acts: html`<button class="btn" ${on('openOfficials')}>返回朝班</button>
      ${sick.length > 0 && html`${way('cure', whyNoCure())}${way('rest')}`}${way('retire')}`,
  })
}

function row({ official, age }: Entry, seats: Sitting): Markup {
  const { id, name, faction, _ill } = official
  return html`<div class="person"><label>${portrait(portraitSrc(id, official), name, 'face', id)}
    <input type="checkbox" value="${id}" ${typing('sangyuRing')}${ringed.has(id) && html` checked`}>
    <strong>${name}</strong><span>${effPos(official, seats)}</span><span>${faction || '中立'} · ${_offLine(official, 'ability')} · 年${age}${_ill && html` · <i class="down">沉疴</i>`}</span></label></div>`
}

// ---- what is done with those ringed

interface Way {
  name: string
  hint: string
  fits: (official: OfficialRecord) => boolean
  /** why he has to wait; the next one may still have his turn */
  why: (official: OfficialRecord) => string
  act: (official: OfficialRecord) => void
  said: string
}
const WAYS: Readonly<Record<'cure' | 'rest' | 'retire', Way>> = {
  cure: {
    name: '遣医诊治',
    hint: '每员内帑-3（太医院有名医则省番药），沉疴立愈、照常任事',
    fits: isSick,
    why: () => whyNoCure() && (S.neichu < 3 ? '内帑不足，余者留俟' : '药材告罄，余者留俟'),
    act(official) {
      cure(official)
      cvAdd(official, '上遣太医赴邸诊治，沉疴立愈')
    },
    said: '沉疴立愈，诸臣感念天恩。',
  },
  rest: {
    name: '令养病',
    hint: '每员精力-1，解任回京调理、期年渐愈',
    fits: isSick,
    why: (official) => whyNoRest(official) && (S.energy < 1 ? '精力不济，余者留俟' : '出征在外者，凯还再议'),
    act(official) {
      sendToRest(official)
      cvAdd(official, '奉旨养病')
    },
    said: '解任回京调理，期年渐愈。',
  },
  retire: {
    name: '优诏致仕',
    hint: '赐金归田，每员太仓按品 -1~4 万',
    fits: (official) => !hasRetired(official) && !isDisgraced(official),
    why: (official) => (S.treasury < _retireCost(official) ? '太仓将竭，余者留俟' : ''),
    act: (official) => void _grantRetire(official, '桑榆一体致仕'),
    said: '赐金驰驿，诸老臣感戴天恩。',
  },
}
const way = (kind: keyof typeof WAYS, why = ''): Markup => {
  const { name, hint } = WAYS[kind]
  return html`<button class="btn told" ${on('sangyuBatchDo', kind)} ${barred(why)}>${name}<small>${why || hint}</small></button>`
}

export function sangyuBatchDo(kind: keyof typeof WAYS): void {
  const chosen = own(WAYS, kind)
  if (!chosen) return
  const { sick, aged } = oldAndSick()
  const group = [...sick, ...aged].map(({ official }) => official).filter(({ id }) => ringed.has(id))
  if (!group.length) return tip('未圈一人——先圈选要处置之臣。')
  const { neigeId } = S
  let settled = 0
  let short = ''
  for (const official of group) {
    if (!freeOfficial(official.id) || !chosen.fits(official)) continue
    const why = chosen.why(official)
    if (why) short = why
    else {
      chosen.act(official)
      settled++
    }
  }
  if (!settled) return tip(short ? `${short}。` : `所圈之员，皆不在可${chosen.name}之列。`)
  S.log.push(`桑榆一体${chosen.name} ${settled} 员`)
  clamp()
  ops.save?.()
  ops.openOfficials()
  tip(`一体${chosen.name} ${settled} 员。${short && `${short}。`}${chosen.said}${whoIsChiefNow(neigeId)}`, 4800)
}
