import { _q4Now, type QuarterNumber, stampNow } from '../../core/calendar'
import { guard } from '../../core/guard'
import { ops } from '../../core/ops'
import { chance, pick } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { provHeld } from '../../core/reign/lands'
import { isQing } from '../../core/reign/later-jin'
import { hasTech } from '../../core/reign/reforms'
import { inSouth } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { record } from '../../core/saves/shapes'
import { loss, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { fuSetProv } from '../../realm/foreign/changing-hands'
import { lose, unitOf } from '../register/doors'
import { toll } from '../register/toll'
import { frontierCommanders } from './commanders'
import { plunder } from './damage'
import { foretellRaid } from './forecast'
import { CAPITAL, GREAT_RAIDS, jinStands, supplyJin } from './later-jin'
import { _wzFlipFu } from './prefectures/seizing'

// A raid is told one quarter, and comes the next. In between the frontier can be warned.

export function readyForRaid(report: Report): void {
  if (!S.flags.expressK) return
  delete S.flags.expressK
  report.frontierWarned = true
  report.line('边镇得加急塘报之备，缮城积谷，北骑侦知有备，逡巡未敢深入。')
}

export function northernRaid(report: Report): void {
  if (!jinStands() || inSouth()) return void delete S.flags.raidFore // who was to come is gone
  const target = S.flags.raidFore
  if (!target) return foretellRaid(report)
  delete S.flags.raidFore
  S.flags._raidedY = S.year
  S.flags._raidedQ = _q4Now()
  const gone = !provHeld(target) // lost since: the battle is called off
  if (gone || (!report.frontierWarned && S.forces.qing.men >= 6 && S.troops >= 3)) askForBattle(target, report)
  else sufferRaid(target, report)
}

const enemy = (): string => (isQing() ? '清兵' : '后金兵')

const AT_THE_GATES = [
  '九门昼闭，烽火照于西山',
  '九门昼闭，内城听得见马嘶',
  '九门昼闭，米铺一早卖完了半月的米',
  '九门昼闭，城外的人从门缝里往里递孩子',
  '九门昼闭，送亲的轿子困在瓮城里',
  '九门昼闭，巷口的井边排起了队',
  '九门昼闭，更夫上了城头，街上没有人报时辰',
  '九门昼闭，菜市上只剩咸菜',
]
const INLAND = [
  '所过城邑告急',
  '难民走在塘报前头',
  '县城入夜不敢点灯',
  '一日过三县，三县都只来得及关门',
  '驿路断了，告急的人是绕山来的',
  '庙里的钟敲了一路，一座接着一座',
  '乡民把粮埋进了新坟',
  '集还没有散，前队已到了集口',
]

/** The battle decides the damage, once the report is read. */
function askForBattle(target: string, report: Report): void {
  const men = fmtN(Math.min(10, Math.max(3, S.forces.qing.men / 2)))
  S.flags.huizhan = { prov: target, men }
  const where = target === CAPITAL ? `，直薄京师——${afresh('薄城', AT_THE_GATES)}` : `，深入${target}腹地，${afresh('深入', INLAND)}`
  report.line(`${enemy()}大入${where}。敌众约 ${men} 万，<b>会战在即</b>！`, target === CAPITAL ? 'warning siege' : 'warning battle', [target])
}

function sufferRaid(target: string, report: Report): void {
  const warned = !!report.frontierWarned
  const where = target === CAPITAL ? '，畿辅震动' : `，${target}边堡告急`
  const outcome = warned ? '边军有备，邀击于隘，掳掠大减' : '民人牲畜被掳，屯堡为墟'
  const guanning = unitOf('guanning')
  const fallen = guanning ? lose(guanning, warned ? 0.1 : 0.3, 0.5) : 0
  const cost = fallen ? `，${guanning!.name}${toll(fallen)}` : ''
  report.line(`${enemy()}入塞大掠${where}——${outcome}${cost}。`, 'warning raid', [target])

  plunder(target, warned ? { unrest: 2, morale: 1, people: 0.005 } : { unrest: 5, morale: 4, people: 0.015 })
  loss(S, 'army', warned ? 1 : hasTech('hongyi') ? 2 : 3)
  loss(S, 'authority', warned ? 1 : 2)
  supplyJin(warned ? 1 : 4)
  if (guanning) loss(guanning, 'morale', warned ? 1 : 3, 5)
  if (warned) return
  loss(S, 'gentry', 1)
  report.line(`${target}被掳过重，两季赋税减半——缙绅震恐（士绅-1），宜速加赈抚、缮边备。`, 'warning', [target])
  losePrefectures(target, report)
  if (chance(0.4)) impeachFrontier(report)
  if (S.diff === 'hard') mayLoseProvince(target, report)
}

function losePrefectures(target: string, report: Report): void {
  if (S.year in GREAT_RAIDS) _wzFlipFu(target, 'qing', 2, report)
  else if ((S.provinces[target]?.fort ?? 3) <= 2 && chance(0.3)) _wzFlipFu(target, 'qing', 1, report)
}

function impeachFrontier(report: Report): void {
  const commanders = frontierCommanders()
  if (!commanders.length) {
    report.line('言官交章劾边臣失事，廷议汹汹——边备废弛之责，庙堂无可推诿。', 'warning')
    return
  }
  const blamed = pick(commanders)
  loss(blamed, 'loyalty', 5)
  report.line(`言官交章劾诸将不力——${blamed.name} 奉旨切责，其人心怀惴惴（忠-5）。宜加恩慰之，或更易其人。`, 'warning mood', [blamed.id])
}

function mayLoseProvince(target: string, report: Report): void {
  const province = S.provinces[target]
  if (target === CAPITAL || !province || province.lostTo || province.fort > 1 || !chance(0.12)) return
  province.lostTo = 'qing'
  province.lostQ = stampNow()
  ops._wonderLost(target, 'qing')
  guard('fuSetProv', () => fuSetProv(target, 'qing', report))
  ops.routForcesFrom(target, report)
  ops.scatterOfficialsFrom(target, report, 'qing')
  loss(S, 'authority', 6)
  S.log.push(`${target}陷于建州`)
  report.line(`${target}城防颓圮，北骑据城不去——全省沦陷，赋税漕粮俱绝！（点开该省舆图，可兴师收复）`, 'warning lost', [target])
}

declare module '../../core/report' {
  interface Report {
    /** an express has warned the frontier: whoever comes this quarter finds it ready */
    frontierWarned?: true
  }
}
flagsHold({ huizhan: record({ prov: '', men: 0 }) })
declare module '../../core/state' {
  interface Flags {
    /** the province against which a raid is foretold */
    raidFore: string
    /** the year of the last raid */
    _raidedY: number
    /** and the quarter */
    _raidedQ: QuarterNumber
    /** a great raid waits for a pitched battle: where, and with how many ten-thousands */
    huizhan: { prov: string; men: number }
  }
}
declare module '../../realm/provinces/province' {
  interface ProvinceRecord {
    /** when it was lost */
    lostQ?: number
  }
}
