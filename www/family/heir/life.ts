import { _q4Now } from '../../core/calendar'
import { chance, int } from '../../core/random'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { loss, S } from '../../core/state'
import { hasPhysician } from '../../officials/register/physicians'
import { clansmen, princeAge, princeDies, princes, springsOf } from '../children/house'
import { _zfTitle } from '../clan/seats'
import type { ClanPrinceRecord, PrinceRecord } from '../person'
import { _princeSangAsk, _taiziDied } from './mourning'
import { isRegent } from './regent'

// A quarter in the lives of the emperor's sons: they fall ill, father sons, and die. Of the sons of his forebears only that is heard.

export function princeLifeTick(report: Report): void {
  if (S.dead || southernScenario()) return
  for (const prince of princes()) {
    prince.health ??= int(68, 93)
    if (chance(hasPhysician() ? 0.03 : 0.05)) fallIll(prince, prince.health, report)
    if (prince.married && princeAge(prince) >= 16 && chance(0.07)) fatherSon(prince, report)
    if (chance(oddsOfDeath(prince))) pass(prince, report)
  }
  for (const prince of clansmen()) if (chance(oddsOfDeath(prince))) passAfar(prince, report)
}

/** Medicine comes with foreign ships: without any the physicians can give none. */
const medicine = (): string => ((S.flags.yaoCai ?? 0) >= 1 ? '可赴【起居▾·太医院】施药。' : '太医院缺药材，番药须待海贸。')
function fallIll(prince: PrinceRecord, before: number, report: Report): void {
  loss(prince, 'health', int(4, 11), 18)
  const health = Math.round(prince.health!)
  const sinks = (below: number): boolean => before >= below && prince.health! < below
  const who = `${prince.id === S.flags.taizi ? '皇太子' : '皇子'} ${prince.name}`
  if (sinks(50))
    report.line(`${who} 违和——${isRegent(prince) ? '南京驰报' : '太医请脉'}，病势已见。${medicine()}（病体 ${health}）`, 'warning', [prince.id])
  else if (sinks(40)) report.line(`${who} 病重——太医言药石宜早。${medicine()}（病体 ${health}）`, 'warning', [prince.id])
}

function fatherSon(prince: PrinceRecord, report: Report): void {
  Object.assign(prince, { sons: (prince.sons ?? 0) + 1, sonQ: _q4Now() })
  report.line(`皇孙诞育：${prince.name}府中报喜，得一子——继嗣之庆，宗庙之福。`, undefined, [prince.id])
  S.log.push(`${prince.name}得子`)
}

function oddsOfDeath(prince: PrinceRecord): number {
  const age = princeAge(prince)
  const byAge = age < 6 ? 0.006 : age < 16 ? 0.003 : age < 35 ? 0.002 : age < 50 ? 0.006 : 0.008 + 0.0015 * (age - 50)
  return byAge + 0.0004 * Math.max(0, 45 - (prince.health ?? 70))
}

function pass(prince: PrinceRecord, report: Report): void {
  const { id, name } = prince
  const cause = prince.health! < 40 ? '病薨' : '暴薨'
  const regency = !!S.flags.taiziNJ
  const wasHeir = princeDies(prince, cause)
  if (regency && !S.flags.taiziNJ) {
    const vacant = wasHeir ? '国本再虚，宜早【议储】以系人心。' : ''
    const told = `监国${wasHeir ? '太子' : '皇子'}薨于南京——留都举哀，监国府归治于留京六部，江南节余自此而止。${vacant}`
    report.line(told, 'warning', [id])
  }
  S.log.push(`皇子 ${name} 薨（${springsOf(prince)}）`)
  if (wasHeir) return _taiziDied(prince)
  report.line(`皇子 ${name} ${cause}——陛下辍朝一日，亲为举哀。`, 'warning', [id])
  _princeSangAsk(prince)
}

function passAfar(prince: ClanPrinceRecord, report: Report): void {
  const { id, name, relation = '宗室' } = prince
  report.line(`${relation} ${_zfTitle(prince)}${name} 薨，${springsOf(prince)}——遣官赐祭，其府奉祀如故。`, undefined, [id])
  S.log.push(`${relation} ${name} 薨（${springsOf(prince)}）`)
  princeDies(prince, '病薨')
}
