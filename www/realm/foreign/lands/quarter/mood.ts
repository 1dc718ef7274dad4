import { _q4, _q4Now } from '../../../../core/calendar'
import { change } from '../../../../core/effects'
import { chance } from '../../../../core/random'
import { fmtN } from '../../../../core/reign/figures'
import type { Report } from '../../../../core/report'
import { gain, loss, S } from '../../../../core/state'
import type { DominionRecord } from '../../../provinces/province'
import { callHome, type Fief, isAlive, slay } from '../lords'
import { ageOf, governorOf } from '../standing'

// How a land takes to being ruled: by whom, under how many arms, and by which lord.

const CALMEST = 8
const THIN = 0.5
const STRONG = 2

export function govern(land: DominionRecord, garrison: number): void {
  const governor = governorOf(land)
  if (!governor) gain(land, 'unrest', 2)
  else loss(land, 'unrest', governor.ability >= 70 ? 3 : 1, CALMEST)
  if (garrison >= STRONG) loss(land, 'unrest', 1, CALMEST)
  else if (garrison < THIN && land.status !== 'port') gain(land, 'unrest', 1)
  if (land.status === 'annexed' && land.govMode === 'tu') loss(land, 'unrest', 1, CALMEST)
}

// ---- how far it has taken to the realm's ways

const OF_OLD = 85
const MILITARY_RULE = 30

export function assimilate(name: string, land: DominionRecord, garrison: number, report: Report): void {
  land.guihua ??= firstMeasure(land)
  land.govMode ??= 'liu'
  if (land.status === 'integrated') {
    land.guihua = Math.max(OF_OLD, land.guihua)
    return
  }
  land.guihua = fmtN(Math.min(100, Math.max(0, land.guihua + drift(land, garrison))))
  if (land.status !== 'annexed' || land.guihua >= MILITARY_RULE) return
  gain(land, 'unrest', 1, 96)
  if (chance(0.2)) {
    const told = `邸报：${name}归化未深（归化 ${Math.round(land.guihua)}）——驿传偶有劫杀，守臣请兵弹压。宜驻军、兴学、加赈，迟则生变。`
    report.line(told, 'warning', [name])
  }
}
function firstMeasure(land: DominionRecord): number {
  const { status } = land
  if (status === 'annexed') return Math.min(40, 8 + ageOf(land))
  return { integrated: OF_OLD, province: OF_OLD, port: 35, vassal: 30 }[status]
}
const PERSONA: Readonly<Record<string, number>> = { 贤: 1.5, 暴: -1 }
function drift(land: DominionRecord, garrison: number): number {
  const { morale, bld, govMode, fief } = land
  const governor = governorOf(land)
  let by = govMode === 'tu' ? 0.5 : 1
  if (morale >= 55) by += 1
  if (morale < 30) by -= 1
  if (garrison >= STRONG) by += 1
  if (garrison < THIN) by -= 0.5
  by += governor ? (governor.ability >= 70 ? 1 : 0.5) : -1
  if (bld?.shuyuan) by += 0.5
  if (fief) by += PERSONA[fief.persona ?? ''] ?? 0.8
  return by
}

// ---- its lord

export function feelLord(name: string, land: DominionRecord, report: Report): void {
  const { fief, status } = land
  if (!fief) return
  if (!isAlive(fief)) {
    land.fief = null
    S.log.push(`${fief.name}既殁，${name}世镇之地还之守臣`)
    report.line(`${fief.name}既殁，世镇遂空——${name}还归守臣，可另简贤者。`, 'notice', [name])
  } else if (status !== 'annexed') {
    callHome(land)
    S.log.push(`${name}不复设镇，${fief.name}还朝`)
  } else if (fief.persona === '贤') {
    gain(land, 'morale', 1, 85)
    loss(land, 'unrest', 1, CALMEST)
  } else if (fief.persona === '暴') oppress(name, land, fief, report)
  else loss(land, 'unrest', 0.5, CALMEST)
}

/** For two quarters after a reprimand he keeps still. */
export const isWarned = ({ warned }: Fief): boolean => !!warned && _q4Now() - _q4(warned) <= 2

function oppress(name: string, land: DominionRecord, fief: Fief, report: Report): void {
  const calm = isWarned(fief)
  gain(land, 'unrest', calm ? 1 : 2, 96)
  if (!calm && chance(0.25)) {
    report.line(`邸报：${name}世镇 ${fief.name} 苛索无度，民怨沸腾——土民窃语「不如归故主」。宜申饬、召回，或加赈以纾。`, 'warning', [name])
  }
  if (land.unrest < 80 || !chance(0.15)) return
  slay(land)
  gain(land, 'unrest', 8, 98)
  land.revolt = (land.revolt ?? 0) + 1
  change({ authority: -5, people: -4 })
  S.log.push(`${name}民变，世镇 ${fief.name} 为乱民所杀`)
  report.line(`${name}民变——世镇 ${fief.name} 暴虐苛索，为乱民所杀，阖府焚焉！讣闻，辍朝三日（皇威−5、民心−4）；其地汹汹，几至裂土。`, 'warning', [
    name,
  ])
}
