import { change } from '../../core/effects'
import { log } from '../../core/guard'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { tired } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, S } from '../../core/state'
import { noteAll } from '../../core/videos/undo'
import { lockUp } from '../arrests/taking'
import { membersOf } from '../factions/dealing'
import { _seizeSpreeHit, countSeizure } from '../punishment/estimate'
import { cvAdd } from '../register/career'
import { moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import { freeOfficial } from '../register/out-of-office'
import { _fuMeta, ensureFuOff, FU_TRAIT_TXT, type PrefectRecord, prefectOf, seatPrefect } from '../register/prefects'
import { forfeitPost } from '../register/prison'
import { prefectTitle } from '../register/seat-names'
import { _fuSeizeCalc, isCorrupt } from './account'
import { enrol, hasNamesake } from './enrolling'
import { faceOf } from './looks'
import { type From, fuOffPick, whyNotReached } from './prefect'

// Three ways to deal with a corrupt prefect: the riders, the courts, or a chance to pay it back.

const EFFORT = 2

/** Why he cannot be brought to book at all. */
function whyNotCharged(prefecture: string): string {
  const prefect = prefectOf(prefecture)
  if (!prefect) return '此府知府已不在任——缇骑无人可拿。'
  return whyNotReached(prefecture) || (isCorrupt(prefect) ? '' : '其人赃迹未著——无罪不可锁拿，欲易其人，可行撤换。')
}
export const whyNotArrested = (prefecture: string): string => whyNotCharged(prefecture) || tired(EFFORT)

export function fuOffArrest(prefecture: string, from?: From): void {
  const why = whyNotCharged(prefecture)
  if (why) return tip(why, 3600)
  raise('prefectArrest', prefecture, prefectOf(prefecture)!.name, from ?? '')
}

/** With another man in his seat, nothing is left to ask. */
function prefectArrest(prefecture: string, accused: string, asked: string): Scene | undefined {
  const prefect = prefectOf(prefecture)
  if (prefect?.name !== accused || whyNotCharged(prefecture)) return
  const from = asked === 'card' ? asked : undefined
  const { parent } = _fuMeta(prefecture)!
  const { gross, seize, chainK } = _fuSeizeCalc(prefect)
  const less = chainK < 1 ? '本季已连抄，墨吏闻风移产，抄获转薄。' : ''
  return {
    tag: '锁拿',
    title: `鞫 ${prefectTitle(prefecture)} ${nameOf(prefect)}`,
    picture: '', // four answers need the room
    speaker: { src: faceOf(prefect), name: prefect.name, office: prefectTitle(prefecture) },
    body: `${parent}呈到私账一册，${prefectTitle(prefecture)}${nameOf(prefect)}历年所入，一笔不漏，末页总数还是他自己用朱笔圈的。赃证已具，估产约 ${gross} 万两，经手之余，太仓可得约 ${seize} 万。${less}
锁拿则赃银尽数没官，外廷却要怨缇骑擅逮；勒令退赃，其人保得官位、感恩图报，清议难免说一句姑息。`,
    answers: [
      {
        t: '锁拿下狱，抄赃入库',
        hint: '精力-2 · 赃银尽入太仓 · 皇威+1 · 文官-2 · 其党离心',
        why: tired(EFFORT),
        also: () => fuOffArrestReal(prefecture, from),
      },
      {
        t: '交三司再察，依法鞫治',
        hint: '精力-1 · 有证有据付法司——赃入六成 · 文官不降 · 皇威不损 · 其人仍系狱论罪（依法办事，不坠人心）',
        why: tired(1),
        also: () => fuOffSansi(prefecture, from),
      },
      {
        t: '勒令退赃，贷其官位',
        hint: '精力-1 · 退赃半数入库 · 其人墨减半、忠+5 · 不系狱——伏罪输诚，姑从末减',
        why: whyNoLeniency(prefecture),
        also: () => fuOffLenient(prefecture, from),
      },
      { t: '且缓', hint: '收回成命', closing: true },
    ],
  }
}
scenes({ prefectArrest })

export function fuOffArrestReal(prefecture: string, from?: From): void {
  const why = whyNotArrested(prefecture)
  if (why) return tip(why, 3600)
  orNothing(() => {
    const said = seize(prefecture)
    succeed(prefecture, from)
    tip(said, 6000)
  })
}
function seize(prefecture: string): string {
  const prefect = prefectOf(prefecture)!
  const { parent } = _fuMeta(prefecture)!
  const { gross, skim, seize: silver, chainK } = _fuSeizeCalc(prefect)
  const name = nameOf(prefect)
  S.energy -= EFFORT
  countSeizure()
  const spree = _seizeSpreeHit()
  change({ treasury: silver, authority: 1, wenguan: -2 })
  imprison(prefecture, prefect, 30, `曾任${prefectTitle(prefecture)}——缇骑锁拿下狱，赃证具在`)
  for (const mate of matesOf(prefect)) moveLoyalty(mate, -2)
  const land = S.provinces[parent] ?? S.dominions[parent]
  if (land) {
    gain(land, 'morale', 1)
    loss(land, 'unrest', 1)
  }
  S.log.push(`缇骑逮${prefectTitle(prefecture)}${name}下诏狱，抄没赃银 ${silver} 万`)
  const less = chainK < 1 ? '（墨吏闻风移产，抄获转薄）' : ''
  return `缇骑四出——<b>${prefectTitle(prefecture)} ${name}</b>（${FU_TRAIT_TXT[prefect.trait]}·${prefect.faction}）锁拿下诏狱——其人系狱待罪，【厂卫·诏狱】册中可鞫可赦。图报估产 ${gross} 万，缇骑过手中饱 ${skim} 万，国库实入 <b>${silver} 万</b>两${less}。郡民称快（本省民心+1、动乱−1）。<br><span class="note">缇骑擅逮，外廷侧目——文官−2、其党离心、皇威+1。</span>${spree}`
}
function matesOf({ faction }: PrefectRecord): ReturnType<typeof membersOf> {
  const party = faction?.split('·')[0]
  return party && party !== '中立' ? membersOf(party) : []
}

/** The courts take longer and find less, and nobody can complain. */
export function fuOffSansi(prefecture: string, from?: From): void {
  const why = whyNotCharged(prefecture) || tired(1)
  if (why) return tip(why, 3600)
  orNothing(() => {
    const prefect = prefectOf(prefecture)!
    const silver = fmtN(_fuSeizeCalc(prefect).seize * 0.6)
    const name = nameOf(prefect)
    S.energy -= 1
    change({ treasury: silver })
    imprison(prefecture, prefect, 35, `曾任${prefectTitle(prefecture)}——三司鞫治，赃证具在`)
    S.log.push(`交三司再察 ${prefectTitle(prefecture)} ${name}`)
    succeed(prefecture, from)
    tip(
      `${prefectTitle(prefecture)} <b>${name}</b> 交三司再察——赃证具在，法司鞫治：追赃 ${silver} 万入库，其人系狱待罪；<br><span class="note">依法办事，有证有据——文官不降、皇威不损、其党无言。此正擒贪之正途。</span>`,
      5600,
    )
  })
}

/** his graft once he has paid back everything */
const REPENTANT = 5
function whyNoLeniency(prefecture: string): string {
  const prefect = prefectOf(prefecture)
  const { graft = 0 } = freeOfficial(prefect?.oid) ?? prefect ?? {}
  return whyNotCharged(prefecture) || (graft <= REPENTANT ? '其人赃银已尽数缴还——无可再退。' : tired(1))
}
export function fuOffLenient(prefecture: string, from?: From): void {
  const why = whyNoLeniency(prefecture)
  if (why) return tip(why, 3600)
  const prefect = prefectOf(prefecture)!
  const silver = fmtN(_fuSeizeCalc(prefect).seize / 2)
  const name = nameOf(prefect)
  S.energy -= 1
  change({ treasury: silver })
  const official = freeOfficial(prefect.oid)
  const guilty = official ?? prefect
  guilty.graft = Math.min(guilty.graft, Math.max(REPENTANT, Math.round(guilty.graft / 2)))
  if (official) {
    moveLoyalty(official, 5)
    seatPrefect(prefecture, official)
  }
  S.log.push(`勒令${prefectTitle(prefecture)}${name}退赃贷罪`)
  clamp()
  ops.save?.()
  ops.showMain?.()
  if (!from) ops.showChangwei()
  tip(
    `${prefectTitle(prefecture)} <b>${name}</b> 伏地叩头，悉数退赃——${silver} 万两缴入太仓。贷其官位，戴罪自效：其人感念圣恩，垂涕誓死以报（墨减半、其忠+5）。<br><span class="note">伏罪输诚，姑从末减——清议或讥姑息，然悔罪者有所归，酷法之外亦见仁术。</span>`,
    5600,
  )
}

// ---- what arrest and trial have in common

function imprison(prefecture: string, prefect: PrefectRecord, loyalty: number, career: string): void {
  const graft = Math.max(prefect.graft || 40, 55)
  const known = freeOfficial(prefect.oid)
  const official = known || hasNamesake(prefect) ? known : enrol(prefect, { pos: '候任', graft, loyalty, pin: 5, trait: career })
  if (official) {
    cvAdd(official, career)
    lockUp(official, '贪墨')
    forfeitPost(official)
  }
  ensureFuOff()[prefecture] = { vacant: 1 }
}
function succeed(prefecture: string, from: From): void {
  clamp()
  ops.save?.()
  ops.showMain?.()
  fuOffPick(prefecture, from)
}

/** Whatever goes wrong on the way, the prefect is either in prison or in his seat. */
function orNothing(take: () => void): void {
  const putBack = noteAll()
  try {
    take()
  } catch (error) {
    putBack()
    log('prefect', error)
    ops.save?.()
    tip('驾帖未能行出——锁拿不成，其人仍在任，精力银两皆如旧。', 4200)
  }
}
