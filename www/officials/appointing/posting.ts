import { html, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { doneWith } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { gain, loss, S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { pinOf, rankName } from '../register/ranks'
import { _offShown } from '../register/revealed'
import { ROLES } from '../register/roles'
import { backToCourt } from './back-to-court'
import { LEAP, ranksShort, whyNotPosted, whyNotRaised } from './posting-gates'
import { sendOut } from './sending-out'

// The emperor sends a man to a post in the provinces. Two questions may come before: whether the court can spare him, and
// whether he is to be lifted over four ranks. The buttons carry what has been agreed to.

/** 1: the court lets him go; 2: and he may leap */
type Agreed = 0 | 1 | 2
type Way = 'appointDo' | 'appointDoP'

const isPillar = (official: OfficialRecord, rank: number): boolean => (official.ability ?? 0) >= 90 || rank <= 3

export function appointDo(id: string, province: string, role: string, agreed: Agreed = 0): void {
  const official = freeOfficial(id)
  if (!official) return
  const refusal = whyNotPosted(official, province, role)
  if (refusal) return tip(refusal, 4800)
  if (agreed < 1 && isPillar(official, pinOf(official))) return askToSpare('appointDo', official, province, role)
  if (agreed < 2 && ranksShort(official, role) >= LEAP) return askToLeap(official, province, role)
  settle(sendOut(official, province, role))
}

/** Lifts him into the ranks of the post first. */
export function appointDoP(id: string, province: string, role: string, agreed: Agreed = 0): void {
  const official = freeOfficial(id)
  if (!official) return
  const short = ranksShort(official, role)
  if (!short) return appointDo(id, province, role, agreed)
  const refusal = whyNotRaised(official, province, role) // before the favour is spent in vain
  if (refusal) return tip(refusal, 4800)
  const rank = pinOf(official) - short
  if (agreed < 1 && isPillar(official, rank)) return askToSpare('appointDoP', official, province, role)

  Object.assign(official, { pin: rank, _pinPenalty: 0, exp: 0 })
  S.energy -= 2
  official.loyalty ??= 50
  gain(official, 'loyalty', 6)
  loss(S, 'authority', 1)
  if (rank <= 2) loss(S, 'wenguan', 1)
  const name = nameOf(official)
  S.log.push(`特擢${name}进${rankName(rank)}，赴${plainName(province)}${role}`)
  const kept = ops.zdFulfill(official, 'sheng')
  settle(`特旨擢${name}进${rankName(rank)}——破格之恩，其人感泣，即日赴任。（特擢耗皇威−1）${kept}<br>${sendOut(official, province, role)}`)
}

function settle(notice: string): void {
  doneWith({ said: notice, ms: 3200 }, backToCourt)
}

function askToSpare(way: Way, official: OfficialRecord, province: string, role: string): void {
  const { id, name } = official
  modal({
    kind: 'posting-pillar',
    owner: id,
    title: '柱石外放？',
    size: 'small',
    body: html`<p class="read"><b>${name}</b>（才具约${_offShown(official, 'ability')} · ${rankName(pinOf(official))}）——此等柱石之臣，外放${plainName(province)}${role}殊为可惜。留京，则阁部枢要有人；外放，则地方得一良吏。</p>
      <p class="note">要长保其人不被通铨误放，可在他页面圈「留京」。</p>`,
    acts: html`<button class="btn" ${on('closeModal')}>留京再议</button><button class="btn main" ${on(way, id, province, role, 1)}>仍放外任</button>`,
  })
}

function askToLeap(official: OfficialRecord, province: string, role: string): void {
  const { id, name } = official
  const rank = rankName(pinOf(official))
  modal({
    kind: 'posting-leap',
    owner: id,
    title: '躐等逾制',
    label: `躐等逾制 · ${name}`,
    size: 'small',
    dismiss: backToCourt,
    body: html`<h3>${name}</h3>
      <p class="read">${role}须${rankName(ROLES[role]!.need!)}以上之资，其人现${rank}——相去四品以上，骤予高位，朝野必哗。</p>
      <p class="note">寻常迁转不耗皇威；此番躐等，皇威-2、文官-1。其人仍以${rank}权摄，四季无过，方得正授。</p>`,
    acts: html`<button class="btn" ${on('backToCourt')}>收回成命</button>
      <button class="btn main" ${on('appointDo', id, province, role, 2)}>乾纲独断，仍授此职<small>皇威-2 · 文官-1 · 以今衔权摄 · 其忠+4</small></button>`,
  })
}
