import { _q4, _q4Now, type QuarterNumber } from '../../core/calendar'
import { isHeld } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { forgetWith, own, S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { FU_META } from '../../realm/map/prefectures'
import type { ProvinceRecord } from '../../realm/provinces/province'
import { avgGraft } from '../offices/at-court'
import { senderOf } from '../offices/sender'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { courtShift } from './trust'

// What the emperor hears of a province is what its officials choose to report. A report is written once a quarter and then stands
// still; who has eyes of his own there sees through it.

interface EmbellishedReport {
  by: string
  morale: number
  unrest: number
  disaster?: string
  disasterLv?: string
  /** the disaster that it conceals */
  hidDis?: string
}
declare module '../../realm/provinces/province' {
  interface ProvinceRecord {
    _rpt?: EmbellishedReport
    /** up to this quarter its true figures are known */
    _verified?: QuarterNumber
    /** caught, and restless ever since */
    _exposed?: 0 | 1
  }
}

/** From this graft on an official embellishes. */
const GATES: Readonly<Record<string, number>> = { easy: 999, hard: 42, iron: 32 }
const jcGate = (): number => GATES[S.diff] ?? 60

// ---- who writes

const boldnessOf = ({ graft = 0, loyalty = 50 }: OfficialRecord): number => graft + 0.3 * (100 - loyalty)
/** Who speaks for each province: the most corrupt and least loyal of those who serve there. */
function governors(): Map<string, OfficialRecord> {
  const speaking = new Map<string, OfficialRecord>()
  for (const official of S.officials) {
    if (!official.post || !isFree(official)) continue
    const other = speaking.get(official.post)
    if (!other || boldnessOf(official) > boldnessOf(other)) speaking.set(official.post, official)
  }
  return speaking
}

/** The weaker and blinder the crown, the bolder they write. */
const isCrownWeak = (): boolean => S.authority < 35 && S.intel < 30

export function jcRefresh(): void {
  if (southernScenario()) return
  const speaking = governors()
  for (const [name, province] of Object.entries(S.provinces)) {
    const governor = speaking.get(name)
    const writes = governor && isHeld(province) && ((governor.graft ?? 0) >= jcGate() || isCrownWeak())
    if (writes) province._rpt = embellished(province, governor, boldness(governor))
    else delete province._rpt
  }
}
function boldness({ graft = 0, loyalty = 50 }: OfficialRecord): number {
  const greed = Math.max(0, graft - jcGate()) / 120
  const distance = Math.max(0, 55 - loyalty) / 250
  return Math.min(0.4, greed + distance + LEAST + (isCrownWeak() ? 0.06 : 0))
}
const LEAST = 0.12
function embellished({ morale = 50, unrest = 30, disaster, disasterLv }: ProvinceRecord, { name }: OfficialRecord, bold: number): EmbellishedReport {
  const hides = !!disaster && bold > 0.22 && ['hard', 'iron'].includes(S.diff)
  return {
    by: name,
    morale: Math.min(96, Math.round(morale * (1 + 0.8 * bold) + 22 * bold)),
    unrest: Math.max(3, Math.round(unrest * (1 - bold) - 18 * bold)),
    ...(disaster && (hides ? { hidDis: disaster } : { disaster })),
    ...(disasterLv && { disasterLv }),
  }
}
/** Colleagues who cover for each other write a modest one. */
export function coverUp(province: ProvinceRecord, by: OfficialRecord): void {
  province._rpt ??= embellished(province, by, LEAST)
}

// ---- what is seen of it

export interface ReportView {
  morale: number
  unrest: number
  disaster?: string
  hidDis?: string
  /** true figures with nothing to mark, true ones that were checked, reported ones, reported ones that are doubted */
  src: 'real' | 'verified' | 'sugar' | 'suspect'
  by?: string
}
function jcVerified(name: string): boolean {
  if (S.intel >= 62 || _q4(own(S.provinces, name)?._verified) >= _q4Now()) return true
  return S.tiqis.some(({ fu }) => own(FU_META, fu)?.parent === name)
}
export function jcView(name: string): ReportView | undefined {
  const province = own(S.provinces, name)
  if (!province) return
  const { morale, unrest, disaster, _rpt: report } = province
  if (!report || southernScenario()) return { morale, unrest, disaster, src: 'real' }
  if (jcVerified(name)) return { morale, unrest, disaster, src: 'verified', by: report.by }
  return {
    morale: report.morale,
    unrest: report.unrest,
    ...(disaster && { disaster: report.disaster, hidDis: report.hidDis }), // what was relieved since is over in every report
    src: S.intel >= 46 ? 'suspect' : 'sugar',
    by: report.by,
  }
}

/** Whether the emperor is told that reports may lie. */
export function jcSugarOn(): boolean {
  if (southernScenario()) return false
  const gate = jcGate()
  if (avgGraft() >= (['hard', 'iron'].includes(S.diff) ? 30 : 45)) return true
  return gate < 999 && S.officials.some(({ post, dead, graft = 0 }) => post && !dead && graft >= gate)
}

// ---- the lesson, once

/** offered since the game was started */
let told = false
forgetWith(() => {
  told = false
})
const TELLING = 12
export function jcTutor(name: string): void {
  const province = own(S.provinces, name)
  const report = province?._rpt
  if (told || S.flags._jcTutor || !report || jcVerified(name)) return
  if (Math.abs(report.unrest - province.unrest) + Math.abs(report.morale - province.morale) < TELLING) return
  told = true
  S.flags._jcTutor = 1
  raise('reports-and-secrets', name)
}
function reportsAndSecrets(name: string): Scene {
  const land = plainName(name)
  return {
    tag: '厂卫 · 密报',
    title: '奏报与密报',
    body: `一个贩枣的进了东华门外的茶铺，枣没卖，坐下先写了三页纸。他是从${land}回来的缇骑。\n省里的本章说今岁有秋，百姓安堵。他住的那家客店，店主把门板拆了当柴烧。\n往后看一省情形，且认数字旁边的记号：<b>📝奏报</b>，是地方官说的；<b>⚠</b>，是厂卫听来的与他说的对不上；<b>✓</b>，是有人亲眼看过的。要多见几个✓，须振厂卫耳目、遣缇骑驻府、使巡按分道。\n陛下看完三页纸，说：「朕所闻，无一句真话。」在场的人，没有一个把这句话记进起居注。`,
    answers: [{ t: '朕知道了——耳目不可不振', closing: true }],
  }
}
scenes({ 'reports-and-secrets': reportsAndSecrets })

// ---- when it comes out

const BOILING = 68
const CALM = 50
export function jcExpose(report: Report): void {
  if (southernScenario()) return
  for (const [name, province] of Object.entries(S.provinces)) {
    if (!province._rpt) continue
    if (province.unrest >= BOILING && !province._exposed) expose(name, province, province._rpt, report)
    if (province.unrest < CALM && province._exposed) province._exposed = 0
  }
}
function expose(name: string, province: ProvinceRecord, { by, unrest }: EmbellishedReport, report: Report): void {
  const hasCriedOut = _q4Now() - _q4(S.memCool[`${name}乱报`]) < 4 // that province has written by courier
  const unmasked = jcVerified(name) ? '厂卫早有密陈，外廷今始哗然。' : '陛下为奸吏所蒙。'
  const criedHimself = senderOf(`${name}抚按`, '', name)?.name === by
  const courier = criedHimself ? `${by}急报在前，后又改报此数。` : `同省急报先已到京，${by}仍报此数。`
  const deceived = hasCriedOut ? courier : unmasked
  province._exposed = 1
  province._verified = (_q4Now() + 2) as QuarterNumber
  S.authority = Math.max(0, S.authority - 2)
  courtShift(-2)
  S.log.push(`${name}粉饰败露`)
  report.line(
    `<b>水落石出</b>——${name}前奏${unrest < 45 ? '「地方粗安」，' : ''}动乱 ${unrest}（${by}所报），今科道风闻入告：彼处实已鼎沸（动乱 ${Math.round(province.unrest)}）！${deceived}皇威-2——${by}欺君之罪，厂卫可密访坐实。`,
    'warning',
    [name],
  )
}

declare module '../../core/state' {
  interface Flags {
    /** the marks on reported figures have been explained */
    _jcTutor: 1
  }
}
