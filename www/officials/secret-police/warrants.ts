import { draw } from '../../core/draw'
import { barred, html, type Markup, on, typing } from '../../core/markup'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { provHeld } from '../../core/reign/lands'
import { portraitSrc } from '../../core/reign/portraits'
import { southernScenario } from '../../core/reign/south'
import { cut, longList } from '../../core/shell/long-list'
import { portrait } from '../../core/shell/pictures'
import { forgetWith, S } from '../../core/state'
import { _nmZhengJailRate, _nmZhengJailRule, unmetNeeds } from '../arrests/southern-clan'
import { whyTired } from '../arrests/taking'
import { _fuSeizeCalc } from '../prefects/account'
import { faceOf } from '../prefects/looks'
import { readsMen, whyNoSeizure } from '../punishment/seizure'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { _fuMeta, ensureFuOff, keepPrefects, type PrefectRecord } from '../register/prefects'
import { _offShown } from '../register/revealed'
import { prefectTitle } from '../register/seat-names'
import { canBeSuspected } from '../register/secret-file'
import { resentful, whyNoFlogging } from './flogging'

// Whom the secret police can be sent for. Each of its lists holds one man a slip, with his face and what it costs to take him.

interface Slip {
  name: string
  office?: string
  face: Markup
  does: Markup
  why: string | false
  hint: string
}
interface Listed {
  /** by what he is found */
  words: string
  slip: () => Slip
}
type Slips = readonly Listed[]
const each = (officials: readonly OfficialRecord[], slip: (official: OfficialRecord) => Slip): Slips =>
  officials.map((official) => ({ words: [official.name, official.pos, official.faction].join(' '), slip: () => slip(official) }))

const slip = ({ name, office, face, does, why, hint }: Slip): Markup =>
  html`<button class="person warrant" ${does} ${barred(why || '')}>${face}<span><strong>${name}</strong> <em>${office}</em></span><span>${why || hint}</span></button>`

const faceOfHis = (official: OfficialRecord): Markup => portrait(portraitSrc(official.id, official), official.name, 'face', official.id)
const people = longList<Listed>('#window .jail .body', (listed) => slip(listed.slip()))
export const fillSlips = people.fill

let slips: Slips = []
let sought = ''
forgetWith(() => {
  slips = []
  sought = ''
})
/** What is shown where nobody is listed tells why, or what to do about it. */
export function slipsOr(listed: Slips, nobody: string): Markup {
  slips = listed
  return listed.length ? html`<div class="list">${found()}</div>` : html`<p class="empty"><span>${nobody}</span></p>`
}

// ---- one of hundreds

const MANY = 12
export const areMany = ({ length }: Slips): boolean => length > MANY
export const searchField = (): Markup =>
  html`<input class="field" aria-label="搜其人" placeholder="搜姓名 / 官职 / 派系…" value="${sought}" ${typing('cwSearch')}>`

function found(): Markup {
  const words = sought.trim()
  const men = words ? slips.filter((listed) => listed.words.includes(words)) : slips
  return men.length ? html`${people.room(cut(men))}` : html`<p class="note">此册未见其人。</p>`
}
/** Then only those who were found are shown: beside a keyboard there is no room for more. */
export const isSeeking = (): boolean => !!sought.trim()
export function cwSearch(typed: string): void {
  sought = typed
  const place = document.querySelector('#window .jail .list')
  if (!place) return
  draw(place, found())
  place.closest('.sheet')?.classList.toggle('seeking', isSeeking())
  const body = place.closest('.body')
  if (body) body.scrollTop = 0
  people.fill()
}
export function endSearch(): void {
  sought = ''
}

// ---- whose graft is proven, or plain

const graftFirst = (one: OfficialRecord, other: OfficialRecord): number => other.graft - one.graft

export function onFile(): Slips {
  const free = new Map(S.officials.filter(isFree).map((official) => [official.id, official]))
  const known = (S.flags.miFangIds ?? []).flatMap((id) => free.get(id) ?? [])
  return each(known, (official) => {
    const { pos, post, graft } = official
    const hint = `贪墨 ${fmtN(graft)} · 忠 ${_offShown(official, 'loyalty')} · 赃证在册——径可拿问，无须再访`
    return seizure(official, `${pos || '候任'}${post ? `（${post}）` : ''}`, hint)
  })
}
/** Whoever the emperor can name, once somebody has told him what to look for. */
export function suspects(): Slips {
  if (!readsMen()) return []
  const filed = new Set(S.flags.miFangIds)
  const corrupt = S.officials.filter(
    (official) => canBeSuspected(official) && official.graft >= 25 && (official.graft >= 40 || filed.has(official.id)),
  )
  return each(corrupt.sort(graftFirst), (official) =>
    seizure(official, official.pos || '候任', `贪墨 ${fmtN(official.graft)} · 忠 ${_offShown(official, 'loyalty')}`),
  )
}
export const nobodySuspected = (): string => (readsMen() ? '暂无可抄之墨吏。' : '密访或「知人」后方得点名。')
function seizure(official: OfficialRecord, office: string, hint: string): Slip {
  const { id, name } = official
  return { name, office, face: faceOfHis(official), does: on('graftAct', id), why: whyNoSeizure(official), hint }
}

// ---- the prison

const RIDERS = 18
export function arrestable(): Slips {
  if (S.intel < RIDERS) return []
  const suspected = S.officials.filter(
    (official) =>
      canBeSuspected(official) && !official.faction?.includes('宦') && (loyaltyOf(official) < 35 || official.graft >= 30) && isInReach(official),
  )
  return each(
    suspected.sort((one, other) => loyaltyOf(one) - loyaltyOf(other)),
    arrest,
  )
}
const loyaltyOf = ({ loyalty }: OfficialRecord): number => loyalty ?? 50
const isInReach = (official: OfficialRecord): boolean => !southernScenario() || !ops._nmReachOff?.(official)
export const nobodyArrestable = (): string =>
  S.intel < RIDERS ? '厂卫羸弱，缇骑不敷遣用——耳目十八以上方可锁拿。' : '朝班暂无可拿之人——忠奸之辨，须费耳目。'

function arrest(official: OfficialRecord): Slip {
  const { id, name, pos } = official
  const rule = _nmZhengJailRule(id)
  const unmet = unmetNeeds(id)
  return {
    name: `锁拿 ${name}`,
    office: pos,
    face: faceOfHis(official),
    does: on('zhaoyuJail', id),
    why: (unmet && `须${unmet}`) || whyTired(),
    hint: rule
      ? `郑氏巨头 · 须皇威≥${rule.authority}/军心≥${rule.army}/厂卫≥${rule.intel} · 成事约${Math.round(100 * _nmZhengJailRate(id))}% · 败则逼其反叛`
      : `忠 ${_offShown(official, 'loyalty')} · 墨 ${_offShown(official, 'graft')} · 精力-2 → 文官-3、其派离心、皇威+1`,
  }
}

// ---- the rod

export const floggable = (): Slips =>
  each(resentful(), (official) => {
    const { id, name, pos } = official
    const hint = `忠 ${_offShown(official, 'loyalty')} · 精力−4 → 皇威+3、文官−8、其人忠心大挫（或杖下亡）`
    return { name: `廷杖 ${name}`, office: pos, face: faceOfHis(official), does: on('tingZhang', id), why: whyNoFlogging(), hint }
  })

// ---- prefects

const SEES_PREFECTS = 30
const MOST_PREFECTS = 5
export const seesPrefects = (): boolean => S.intel >= SEES_PREFECTS
export function corruptPrefects(): Slips {
  if (!seesPrefects()) return []
  keepPrefects()
  const corrupt = Object.entries(ensureFuOff()).filter((entry): entry is [string, PrefectRecord] => {
    const [prefecture, prefect] = entry
    const { parent = '' } = _fuMeta(prefecture) ?? {}
    const reached = provHeld(parent) && !(southernScenario() && ops.nmProvBlock?.(parent))
    return reached && !prefect.vacant && (prefect.trait === '贪' || prefect.graft >= 55)
  })
  const worst = corrupt.sort(([, one], [, other]) => other.graft - one.graft).slice(0, MOST_PREFECTS)
  return worst.map(([prefecture, prefect]) => ({ words: prefect.name, slip: () => arrestOfPrefect(prefecture, prefect) }))
}
export const nobodyInPrefectures = (): string =>
  seesPrefects() ? '各府知府暂无大赃之报——郡县粗安。' : '郡县之事，非耳目粗备所能察——厂卫三十以上，府官清浊始见于密报。'

function arrestOfPrefect(prefecture: string, prefect: PrefectRecord): Slip {
  const { name, faction } = prefect
  const { parent } = _fuMeta(prefecture) ?? {}
  const { gross, seize } = _fuSeizeCalc(prefect)
  return {
    name: `锁拿 ${prefectTitle(prefecture)} ${name}`,
    face: portrait(faceOf(prefect), name),
    does: on('fuOffArrest', prefecture),
    why: whyTired(),
    hint: `${parent} · ${faction} · 图报估产约${gross}万 · 国库实入约${seize}万 · 精力−2 → 抄赃入库、皇威+1、文官−2、其党离心`,
  }
}
