import { _q4, _q4Now, type QuarterStamp, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { marked } from '../../core/marks'
import { ops } from '../../core/ops'
import { chance, pick, pickAny } from '../../core/random'
import { allProvinces } from '../../core/reign/lands'
import { inSouth, southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { number, record, text } from '../../core/saves/shapes'
import { gain, loss, S } from '../../core/state'
import type { CaseWake } from '../../court/season/throne/cases/deciding'
import { sitsAtCourt } from '../offices/at-court'
import { dominantFac, isCalling, isPartisan, partyOf, partyStat } from '../offices/parties'
import { whoIsChiefNow } from '../register/cabinet'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { embitter, jail } from '../register/prison'
import { isChild } from '../register/readiness'
import { isAtSeaOrInFujian } from '../register/sea-lord'
import { membersOf } from './dealing'

// What the parties do in a quarter. Heat comes from numbers: where one party outgrows the others, everything else follows.

export function settleParty(report: Report): void {
  countHeads()
  const heat = S.partyHeat
  const free = S.officials.filter((official) => isFree(official) && !isChild(official))
  mournEmptyCourt(free, report)
  obstruct(heat, free, report)
  denounce(heat, free, report)
  changeSides(heat, free, report)
  holdEvaluation(free, report)
  talkInAcademies(heat, report)
  sufferAftermath(free, report)
}

function countHeads(): void {
  const stat = partyStat()
  const total = Object.values(stat).reduce((sum, { n }) => sum + n, 0) || 1
  const largest = Math.max(0, ...Object.entries(stat).map(([party, { n }]) => (party === '中立' ? 0 : n)))
  const share = largest / total
  if (share >= 0.38) change({ partyHeat: 4 })
  else if (share <= 0.33) change({ partyHeat: -2 })
}

const FEW = 6
function mournEmptyCourt(free: readonly OfficialRecord[], report: Report): void {
  if (southernScenario() || free.length >= FEW) return
  change({ authority: -2, wenguan: -2 })
  loss(S, 'guoben', 3)
  if (S.flags._kongChao === stampNow()) return
  S.flags._kongChao = stampNow()
  report.line(
    '朝堂一空：台省半虚，六部阙员，奏疏无人拟票——以杀止党，党争平而朝廷空。皇威-2、文官-2、国本-3/季，直至朝班复实。（速开科举、恩诏起复、召还贬谪以实之）',
    'warning',
  )
}

const QUARRELSOME = ['东林', '浙党', '阉余']
function obstruct(heat: number, free: readonly OfficialRecord[], report: Report): void {
  if (heat >= 75) {
    const bitter = pickAny(free.filter((official) => QUARRELSOME.includes(partyOf(official))))
    if (bitter) loss(bitter, 'loyalty', 3)
    change({ treasury: -2 })
    report.line('党争正炽：奏疏互为攻讦，部院各有掣肘——政事壅滞，太仓暗损 2 万。（赴【官员·党争局】调解）', 'warning')
  } else if (heat >= 50 && chance(0.5)) report.line('党争渐炽：朝议一事，此党曰是则彼党曰非——陛下宜早加调解。')
}

/** Enemies hand the emperor what he would never have found. */
function denounce(heat: number, free: readonly OfficialRecord[], report: Report): void {
  if (heat < 50 || !chance(0.3 + (heat - 50) / 100)) return
  const corrupt = free.filter(({ graft = 0 }) => graft >= 40)
  const accused = pickAny(corrupt.filter(({ id }) => !marked(`evi_${id}`))) ?? pickAny(corrupt) // nobody twice while there are others
  if (!accused) return
  Object.assign(S.flags, { [`evi_${accused.id}`]: 1 })
  change({ intel: 3 })
  const party = partyOf(accused) === '中立' ? '朝' : partyOf(accused)
  report.line(`攻讦密报：${party}中讦 ${nameOf(accused)} 贪墨，实证送抵御前——厂卫+3，此人罪证在握（诏狱可立决）。`, 'notice', [accused.id])
}

function changeSides(heat: number, free: readonly OfficialRecord[], report: Report): void {
  const ruling = dominantFac()
  const slighted =
    ruling && !isCalling(ruling) && chance(0.5) && pickAny(free.filter(({ faction, loyalty = 50 }) => (faction || '中立') === '中立' && loyalty < 45))
  if (slighted) {
    slighted.faction = ruling
    report.line(`${nameOf(slighted)} 失意日久，竟拜入${ruling}门墙——世态如此，良可慨也。`, 'terms', [slighted.id])
  }
  const mayLeave = (official: OfficialRecord): boolean => isPartisan(official) && !isCalling(partyOf(official)) && official.loyalty >= 60
  const weary = heat >= 60 && chance(0.4) && pickAny(free.filter(mayLeave))
  if (weary) {
    const former = partyOf(weary)
    weary.faction = '中立'
    report.line(`${nameOf(weary)} 见党祸日炽，上书自陈「不党」——与${former}划清界限。`, 'terms', [weary.id])
  }
}

// ---- every third spring

function holdEvaluation(free: readonly OfficialRecord[], report: Report): void {
  if (S.quarter !== 1 || S.year < 1628 || (S.year - 1628) % 3 !== 1) return
  change({ partyHeat: 10 })
  report.line(`${inSouth() ? '南渡以来考察停行：各党翻出旧年访单，互相揭发' : '考察之期未到，各党已摩拳擦掌，欲借大计去其异己'}——党争烈度+10。`)
  if (inSouth() || S.partyHeat < 60 || !chance(0.5)) return
  const serving = free.filter(sitsAtCourt) // the provinces have an evaluation of their own
  const wronged = pickAny(serving.filter(({ graft = 0, loyalty = 50 }) => graft < 25 && loyalty >= 55))
  const spared = pickAny(serving.filter(({ graft = 0 }) => graft >= 50))
  if (wronged) ops._jingchaMemorial({ gid: wronged.id, bid: spared?.id ?? null })
}

function talkInAcademies(heat: number, report: Report): void {
  if (marked('shuyuanHui')) return
  if (heat < 30 && chance(0.3)) {
    change({ people: 1 })
    report.line('书院讲会：诸生讽议时政，清议归于正道——民心+1。')
  } else if (heat >= 70 && chance(0.3)) {
    const provinces = allProvinces()
    if (provinces.length) gain(pick(provinces)[1], 'unrest', 1, 95)
    report.line('书院谤议：讲会之徒借题攻讦朝政，流言播于闾巷。')
  }
}

// ---- after a grand case

const AFTERMATH = {
  cha(party: string, _: readonly OfficialRecord[], report: Report): void {
    for (const member of membersOf(party)) loss(member, 'loyalty', 1)
    change({ partyHeat: 1 })
    report.line(`${party} 怀彻查之恨：门生故吏攻讦不休，其党诸臣忠心暗损。`)
  },
  yu(_: string, free: readonly OfficialRecord[], report: Report): void {
    const accused = chance(0.25) && pickAny(free.filter((official) => !isAtSeaOrInFujian(official)))
    if (!accused) return
    const { neigeId } = S
    jail(accused, '攀诬')
    embitter(accused, 8)
    change({ wenguan: -2 })
    report.line(
      `告讦成风：${nameOf(accused)} 为人攀诬，缇骑逮系诏狱——真伪未明，百僚人人自危（文官-2）。兴狱之祸，其渐如此。${whoIsChiefNow(neigeId)}`,
      'warning',
      [accused.id],
    )
  },
  xiao(_: string, __: readonly OfficialRecord[], report: Report): void {
    change({ people: -1 })
    report.line('清议不依：大事化小之事播于闾巷，谤议沸腾——民心-1。')
  },
}
function sufferAftermath(free: readonly OfficialRecord[], report: Report): void {
  const wake = S.flags.caseWake
  if (!wake) return
  if (_q4Now() > _q4(wake.until)) delete S.flags.caseWake
  else AFTERMATH[wake.way]?.(wake.fac, free, report)
}

flagsHold({ caseWake: record<CaseWake>({ fac: '' }, { way: text, until: number }) })
declare module '../../core/state' {
  interface Flags {
    /** a grand case still troubles the court */
    caseWake: CaseWake
    /** the quarter in which the report has mourned an empty court */
    _kongChao: QuarterStamp
  }
}
