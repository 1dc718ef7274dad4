import { _q4Now } from '../../core/calendar'
import { int } from '../../core/random'
import type { Report } from '../../core/report'
import { loss, S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { genPerson } from '../people/person'
import { cvAdd } from '../register/career'
import { forgetPlace, vacateOffice } from '../register/leaving'
import { inOffice, nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { holdersOf, readServing } from '../register/provinces'
import { isAtSeaOrInFujian } from '../register/sea-lord'
import { governedProvinces } from '../viceroys/viceroyships'

// Where a weak governor has let his province slip, a commissioner takes it over for two years and goes home again.

const TERM = 2
const OUT_OF_HAND = 60
const WEAK = 55
const titleFor = (province: string): string => `钦差·暂署${plainName(province)}事`

export function sendCommissioners(report: Report): void {
  endOverruledCommissions()
  const serving = readServing()
  for (const province of governedProvinces()) {
    const governors = holdersOf(province, '巡抚', serving)
    const due = governors.filter(({ qinchai, qcUntil = 0 }) => qinchai && qcUntil <= S.year)
    for (const commissioner of due) goHome(commissioner, province, report)
    const outOfHand = (S.provinces[province]!.unrest ?? 30) >= OUT_OF_HAND
    if (!due.length && outOfHand && governors.length && governors.every(isWeak)) replace(governors, province, report)
  }
}
const isWeak = (official: OfficialRecord): boolean =>
  !official.qinchai && !official._liuren && !official.campaign && official.ability < WEAK && !isAtSeaOrInFujian(official)

/** Whoever has been given another post since, or none, is an official like any other. */
function endOverruledCommissions(): void {
  for (const official of S.officials) {
    if (!official.qinchai || official.pos === titleFor(official.post ?? '')) continue
    delete official.qinchai
    delete official.qcUntil
  }
}

function goHome(commissioner: OfficialRecord, province: string, report: Report): void {
  vacateOffice(commissioner.id)
  S.officials = S.officials.filter((official) => official !== commissioner)
  report.line(`钦差 <b>${nameOf(commissioner)}</b> 暂署${plainName(province)}事期满还朝——${plainName(province)}员缺，须速简良吏补之。`, undefined, [
    province,
  ])
}

function replace(weak: readonly OfficialRecord[], province: string, report: Report): void {
  const place = plainName(province)
  for (const governor of weak) {
    const office = inOffice(governor)
    vacateOffice(governor.id)
    forgetPlace(governor)
    governor.pos = '革职闲住'
    for (const line of report.lines) if (line.ids?.includes(governor.id)) line.text = line.text.replace(`（${office}，`, `（${governor.pos}，`) // he has just fallen ill
    governor.loyalty ??= 50
    loss(governor, 'loyalty', 10, 15)
    cvAdd(governor, `${place}大乱，褫职闲住`)
  }
  const commissioner = commissionerFor(province)
  S.officials.push(commissioner)
  const dismissed = weak.map((governor) => `<b>${nameOf(governor)}</b>`).join('、')
  report.line(
    `${place}大乱而牧民者庸懦——${dismissed}褫职闲住；钦差 <b>${nameOf(commissioner)}</b> 衔命暂署${place}事（二年为限），冀挽狂澜。`,
    'warning gone',
    [province, commissioner.id, ...weak.map(({ id }) => id)],
  )
}

function commissionerFor(province: string): OfficialRecord {
  const person = genPerson(new Set(S.officials.map(({ name }) => name))) ?? { name: `钦${int(10, 99)}` }
  return {
    id: `qc${S.year}_${int(0, 999_999)}`,
    ...person,
    pos: titleFor(province),
    post: province,
    postRole: '巡抚',
    _sinceQ: _q4Now(),
    faction: '中立',
    persona: 'able',
    ability: int(60, 75),
    loyalty: 62,
    graft: 10,
    trait: '钦命暂署——陛下亲简之员，不敢不尽心。',
    qinchai: true,
    qcUntil: S.year + TERM,
  }
}

declare module '../register/official' {
  interface OfficialRecord {
    /** an imperial commissioner, and the year in which he goes home */
    qinchai?: true
    qcUntil?: number
  }
}
