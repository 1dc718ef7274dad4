import { change } from '../../core/effects'
import { guard } from '../../core/guard'
import { ops } from '../../core/ops'
import { chance, pick } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { provHeld } from '../../core/reign/lands'
import type { Report } from '../../core/report'
import { loss, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { unitOf } from '../../military/register/doors'
import { weaken } from '../../military/register/enemy'
import { foundUnit, type NewUnit } from '../../military/register/founding'
import type { OfficialRecord } from '../../officials/register/official'
import { endDisaster } from '../../realm/provinces/land/relieved'
import { _nmQingDrain, isBroken } from '../clock/qing'
import { moveRelation, rivalName } from '../clock/rival/mind'
import { headline, legitimacy } from '../clock/telling'
import { comesBack } from '../land'
import { CAPITAL } from '../owners'
import type { RecoveryCampaign } from './campaign'
import { nmRivalFallCheck } from './rival-fall'
import type { Foe } from './targets'

// A siege is won: what becomes of the province, by who sat in it, and what its neighbours make of it.

export function retake({ prov, foe }: RecoveryCampaign, report: Report): void {
  restore(prov, 10, 20)
  if (!S.flags._achBefa) {
    S.flags._achBefa = 1
    ops.MZCZ_ACH.track('nm_beifa1')
  }
  FROM[foe](prov, report)
}
/** It is the court's again, and its misery is written off. */
function restore(name: string, calmer: number, least: number): void {
  comesBack(name)
  const province = S.provinces[name]!
  endDisaster(province)
  province.morale = Math.max(40, province.morale ?? 45)
  loss(province, 'unrest', calmer, least)
}

const FROM: Readonly<Record<Foe, (name: string, report: Report) => void>> = { rival: fromRival, daxi: fromRebels, qing: fromQing }

function fromRival(name: string, report: Report): void {
  legitimacy(4)
  change({ people: -2, army: 3 })
  moveRelation(-15)
  S.log.push(`争正统·定${name}`)
  const text = `王师入${name}，${rivalName()}守军解甲。同室操戈，胜之不武——士民箪食壶浆，眼底却有泪。此省自此直隶行在，正统+4，民心−2。`
  headline(report, `争正统 · 定${name}`, text, [name])
  nmRivalFallCheck(report, true)
}

// ---- from the western rebels

function fromRebels(name: string, report: Report): void {
  legitimacy(4)
  change({ army: 3 })
  S.log.push(`平大西·${name}`)
  if (name === '云南' && S.flags.nm_xianzhongDead && !isKnown(LI_DINGGUO)) {
    S.officials.push({ ...LI_DINGGUO })
    foundUnit({ ...HIS_ARMY })
    const text = '王师克之！李定国率部归义——献贼余部溃散，精壮五千仍归定国统领，驻滇。其人已在册（参见【官员】）。正统+4。'
    return headline(report, '讨逆 · 平云南', text, [name, LI_DINGGUO.id], 'wonBack')
  }
  const note = '大西旧兵。领了明军号衣，旧刀还用旧刀。'
  foundUnit({ id: `guiyi_${name}`, name: `${name}归义军`, kind: 'bu', men: 0.5, supply: 40, morale: 50, prov: name, note })
  const text = `王师克之！献贼余部溃散，收编五千，已入天下兵马——${name}伪旗尽拔，复归王化。疮痍满目，须善加抚辑。正统+4。`
  headline(report, `讨逆 · 平${name}`, text, [name], 'wonBack')
}
const LI_DINGGUO: OfficialRecord = {
  id: 'nm_lidingguo',
  name: '李定国',
  pos: '云南总兵（大西归义）',
  faction: '军门',
  persona: 'martyr',
  ability: 86,
  loyalty: 88,
  graft: 5,
  born: 1621,
  // 听书 · 夜里请人讲《三国》，讲到托孤不许停
  bio: '陕西延安人，献忠养子。十岁从军，不识字，行军夜宿，必请人讲一段《三国》。讲到白帝城，听的人都困了，他说：往下讲。',
}
const HIS_ARMY: NewUnit = {
  ...{ id: 'lidingguo_bu', name: '李定国部', kind: 'bu', men: 0.5, supply: 58, morale: 68, prov: '云南' },
  note: '大西旧部。过村不入屋，借宿只借屋檐。',
}
/** He may have come over before, with the army that followed him then. */
const isKnown = ({ id, name }: OfficialRecord): boolean => !!unitOf('dingguo') || S.officials.some((other) => other.id === id || other.name === name)

// ---- from the Qing

const CAME_IN = [
  // 剃头匠 · 三年只剃一种
  '剃头匠开了城门，说这几年手艺荒了，只会剃一种',
  // 埋酒 · 灶下三坛
  '灶下埋的酒起了出来，三坛，只有一坛还是酒',
  // 朝南的窗 · 封了又开
  '临街人家把封死的南窗撬开，窗台上还有当年的半截蜡',
  // 小孩 · 没见过这样的头发
  '孩子们跟着队伍跑，问那些人为什么有头发',
  // 戏箱 · 明朝衣冠藏在戏班
  '满城找不出一件旧衣冠，后来想起戏班，开了三口箱子',
]
function fromQing(name: string, report: Report): void {
  const fallen = fmtN(weaken(S.forces.qing, 2, 2))
  _nmQingDrain(1.5)
  legitimacy(8)
  change({ army: 4 })
  S.log.push(`克复${name}`)
  const theirs = fallen ? `清军损${fallen}万，敌势渐竭，其征调益艰，` : '敌势已竭，'
  const text = `王师克之！${afresh('克复', CAME_IN)}——一城光复，天下响应。${theirs}正统+8。`
  headline(report, `克复 · ${name}`, text, [name], 'wonBack')
  if (name === CAPITAL && !isBroken(S.forces.qing)) {
    const text = `<b class="down">${provHeld('南直隶') ? '两京既复' : '京师既复'}——敌廷残部尚据盛京！【军务】已开「出塞 · 犁庭之役」，可挥师出关，直捣敌庭、竟全功而到大中兴。</b>`
    report.line(text, 'notice', [name])
  }
  guard('望风', () => comeOver(name, report))
}

const OPENED = [
  '缚清吏、斩辫发，开城遥拜行在',
  '几个屠户夜里开了城门，天亮才去告诉知府',
  '塾师领着学生上城换旗，旗是床单染的',
  '守门的兵自己换了号衣，问过路的人像不像',
]
/** Where the court is thought rightful, a neighbour does not wait to be besieged. */
function comeOver(near: string, report: Report): void {
  const { zhengtong = 50 } = S
  if (!chance(zhengtong >= 70 ? 0.35 : zhengtong >= 50 ? 0.2 : zhengtong < 30 ? 0.04 : 0.1)) return
  const ready = ops._nmWangfengCands(near)
  if (!ready.length) return
  const name = pick(ready)
  restore(name, 6, 25)
  S.provinces[name]!._garGone = { bu: 1, qi: 1, shui: 1 }
  const note = '望风来归之义民——缇袍草刀，须募练整军方堪大用。'
  foundUnit({ id: `yijun_${name}`, name: `${name}义军`, kind: 'bu', men: 0.3, supply: 34, morale: 58, prov: name, _local: true, note })
  weaken(S.forces.qing, 1, 2)
  S.log.push(`${name}望风而降`)
  const text = `${near}捷报传至，${name}义民蜂起——${afresh('望风', OPENED)}，不战而下！正朔所在，人心归之（正统愈高，望风者愈众）。义民三千来归（省中卫所已隳，须另行募练）。`
  headline(report, `望风而降 · ${name}`, text, [name], 'wonBack')
}

declare module '../../core/state' {
  interface Flags {
    /** the first province has been won back */
    _achBefa: 1
  }
}
