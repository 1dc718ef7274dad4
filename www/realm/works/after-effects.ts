import { stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { provHeld } from '../../core/reign/lands'
import type { Report } from '../../core/report'
import { gain, loss, S } from '../../core/state'
import { sundry } from '../../core/sundries'
import { freeOfficial } from '../../officials/register/out-of-office'
import { disasterKind, endDisaster } from '../provinces/land/relieved'
import { feelEarlyPeace } from './early-peace'
import { workAlive } from './progress'
import { WORKS, type WorkKey, workOf } from './table'
import { keepWall, wallDue } from './wall'

// What the finished works give each quarter, and what they cost. Standing accounts that the court's decisions have left
// are settled with them.

interface Lasting {
  /** upkeep a quarter */
  fee: number
  /** silver a quarter */
  t?: number
  morale?: number
  /** how much faster than elsewhere unrest falls */
  unrest?: number
  /** favour in each first quarter */
  wen?: number
  foreign?: number
  txt: string
}

export const WORK_TICKS: Readonly<{ [key in WorkKey]?: Lasting }> = {
  huanghe: { fee: 0.8, txt: '豫鲁徐淮水患大减、三省乱象渐息' },
  caoyun: { fee: 0.5, txt: '每季漕粮羡余八万石' },
  sandian: { fee: 1, txt: '每季皇威渐长（殿陛所在，威仪自生）' },
  xiaoling: { fee: 0.8, txt: '每季民心渐长 · 宗室悦服、勋贵感奋' },
  guanxiang: { fee: 0.5, txt: '每岁首格致点+1（译书测候不辍）' },
  liulita: { fee: 0.8, txt: '每两季外夷+1（海舶仰光而至）' },
  fanta: { fee: 0.5, morale: 0.5, wen: 1, txt: '河南民心每季+0.5 · 文官每年+1 · 乱象渐息' },
  zhonglou: { fee: 0.5, morale: 0.5, unrest: 1, txt: '陕西民心每季+0.5 · 乱象渐息' },
  jinci: { fee: 0.5, morale: 0.5, unrest: 1, txt: '山西民心每季+0.5 · 乱象渐息' },
  baotu: { fee: 0.5, morale: 0.5, wen: 1, txt: '山东民心每季+0.5 · 文官每年+1 · 乱象渐息' },
  huanghelou: { fee: 0.5, morale: 0.5, wen: 1, txt: '湖广民心每季+0.5 · 文官每年+1 · 乱象渐息' },
  dujiangyan: { fee: 0.5, morale: 0.5, txt: '每岁首稻米羡余+2万石 · 四川民心每季+0.5' },
  zhenhailou: { fee: 0.5, t: 1, foreign: 1, txt: '市舶羡余每季+1万两 · 外夷每年+1' },
  jinma: { fee: 0.5, morale: 0.5, foreign: 1, txt: '云南民心每季+0.5 · 外夷每年+1' },
  duxiu: { fee: 0.5, morale: 0.5, wen: 1, txt: '广西民心每季+0.5 · 文官每年+1' },
  minlou: { fee: 0.5, t: 1, foreign: 1, txt: '市舶羡余每季+1万两 · 外夷每年+1' },
  jiaxiu: { fee: 0.5, morale: 0.5, wen: 1, txt: '贵州民心每季+0.5 · 文官每年+1' },
  huqiu: { fee: 0.5, t: 1, morale: 0.5, txt: '南直民心每季+0.5 · 商税羡余每季+1万两' },
  xihu: { fee: 0.5, t: 1.5, morale: 0.5, txt: '浙江民心每季+0.5 · 商税羡余每季+1.5万两' },
  tengwang: { fee: 0.5, morale: 0.5, wen: 1, txt: '江西民心每季+0.5 · 文官每年+1 · 乱象渐息' },
  jiumen: { fee: 1.5, txt: '京师固若金汤——岁修每季一万五千两' },
  bianbao: { fee: 2.5, txt: '边堡烽堠相望——岁修每季二万五千两' },
}

export function worksTick(report: Report): void {
  for (const key of WORKS) if (workAlive(key)) OWN[key]?.(report)
  enrichProvinces(report)
  settleOldDecisions(report)
  payUpkeep(report)
  keepWall(report)
  feelEarlyPeace(report)
}

const newYear = (): boolean => S.quarter === 1

const OWN: { [key in WorkKey]?: (report: Report) => void } = {
  huanghe: calmRiver,
  caoyun(report) {
    change({ grain: 8 })
    report.line('漕河大通，舳舻衔尾不绝——漕粮羡余八万石入仓。')
  },
  sandian(report) {
    if (S.authority >= 75) return
    change({ authority: 1 })
    report.line('三大殿告成，殿陛巍焕——陛下垂裳而治，皇威+1（大朝仪观瞻所系）。')
  },
  xiaoling(report) {
    if (S.people >= 70 || !chance(0.5)) return
    change({ people: 1 })
    report.line('孝陵春秋致祭，诏免陵户杂役——四方闻之，称天子孝治。（民心+1）')
  },
  guanxiang(report) {
    if (!newYear()) return
    S.tech.points++
    report.line('钦天监观象台：去岁测候成帙，《崇祯历书》又进一卷——格致点+1（每岁首一进）。')
  },
  liulita(report) {
    if (stampNow() % 2) return
    change({ foreign: 1 })
    report.line('琉璃宝塔入夜放光，海舶望光而至——番商贡使称大明文物之盛。（外夷+1）')
  },
}

function calmRiver(report: Report): void {
  for (const name of ['河南', '山东', '南直隶']) {
    const province = S.provinces[name]
    if (!province) continue
    loss(province, 'unrest', 1)
    if (disasterKind(province) !== '水灾' || !chance(0.5)) continue
    endDisaster(province)
    if (provHeld(name)) report.line(`${name}水患得治黄新堤之佑，渐次平复——河工之效，万民颂之。`, 'relieved', [name])
  }
}

function enrichProvinces(report: Report): void {
  const calmed = WORKS.filter((key) => workAlive(key) && enrich(key, report)).map((key) => workOf(key).prov)
  if (calmed.length) report.line(`诸省地标余泽所及（${calmed.join('、')}）——民有所恃，乱象渐息。`)
}
/** True when the province has grown calmer. */
function enrich(key: WorkKey, report: Report): boolean {
  const { name, prov, tickGrain } = workOf(key)
  const province = prov && S.provinces[prov]
  if (!province) return false
  const { t = 0, morale = 0, unrest = 0, wen = 0, foreign = 0 } = WORK_TICKS[key] ?? {}
  const before = province.unrest
  loss(province, 'unrest', 1 + unrest)
  if (morale) gain(province, 'morale', morale)
  if (newYear()) change({ wenguan: wen, foreign, grain: tickGrain ?? 0 })
  if (newYear() && wen) report.line(`${name}：文运所钟，${prov}士子弦歌不辍——文官+${wen}（岁首一进）。`)
  if (t) {
    change({ treasury: t })
    report.line(`${name}余泽：商旅辐辏，羡余 ${t} 万两入太仓。`)
  }
  if (newYear() && tickGrain) report.line(`都江堰岁修既毕，成都平原稻米羡余 ${tickGrain} 万石入仓——天府之沃，利在千秋。`)
  return province.unrest < before
}

function settleOldDecisions(report: Report): void {
  const { duXiangSi, weiLeak, weiFx_keep3, tuntian, zongshiKj } = S.flags
  if (duXiangSi) {
    change({ treasury: 2 })
    report.line('督饷司催督有方——辽饷羡余二万两入太仓。')
  }
  if (weiLeak && weiFx_keep3 && !freeOfficial('wei')) {
    delete S.flags.weiLeak // nobody is left who could be dealt with
    report.line('魏忠贤既去，库官不敢再提「九千岁旧例」——解京之银足斤足两，太仓渗漏遂止。')
  } else if (weiLeak) {
    change({ treasury: -4 })
    report.line('浊流渗漏：上下其手者托庇「九千岁旧例」——太仓暗漏四万。此患不除，季季如此。', 'lasting')
  }
  const farmed = Math.min(6, 2 * Number(tuntian ?? 0))
  if (farmed > 0) {
    if (chance(0.4)) {
      change({ grain: farmed })
      report.line(`历年奉旨所开屯田，今季羡余 ${farmed} 万石入仓。`)
    } else sundry(report, '历年屯田', { grain: farmed })
  }
  if (zongshiKj && newYear()) {
    change({ treasury: 4 })
    report.line('宗室旁支科举自效者渐众——岁首核禄，太仓省糜四万两。')
  }
}

const keptUp = (): WorkKey[] => WORKS.filter((key) => WORK_TICKS[key] && workAlive(key))
const billFor = (works: readonly WorkKey[]): number => fmtN(works.reduce((sum, key) => sum + WORK_TICKS[key]!.fee, 0))
/** What the finished works and the border wall will cost at the end of this quarter. */
export function upkeepDue(): number {
  const bill = billFor(keptUp())
  return fmtN((S.treasury >= bill ? bill : 0) + wallDue())
}

/** what is mended, if it is no tower, hall or pagoda */
const MENDED: { [key in WorkKey]?: string } = {
  huanghe: '治黄堤埽',
  caoyun: '漕河闸坝',
  dujiangyan: '都江堰',
  jiumen: '九门城垣',
  bianbao: '边堡烽堠',
}
const repaired = (works: readonly WorkKey[]): string => [...new Set(works.map((key) => MENDED[key] ?? '诸楼殿塔'))].join('、')

/** All of it or nothing: a treasury that cannot pay the whole bill lets every work wait. */
function payUpkeep(report: Report): void {
  const charged = keptUp()
  const bill = billFor(charged)
  if (!bill) return
  if (S.treasury >= bill) {
    change({ treasury: -bill })
    for (const key of charged) delete S.flags[`workOwe_${key}`]
    report.line(`诸工岁修：${repaired(charged)}——修缮费 ${bill.toFixed(1)} 万两自太仓支（大工程页可停缴，然停则余泽辍）。`)
    return
  }
  for (const key of charged) {
    const owed = (S.flags[`workOwe_${key}`] ?? 0) + 1
    S.flags[`workOwe_${key}`] = owed
    if (owed < 4) continue
    S.flags[`wonderDecayed_${key}`] = 1
    report.line(`${workOf(key).name}岁修久阙，风雨剥蚀——栋宇渐圮，余泽尽辍（大工程页拨帑大修可复）。`, 'warning')
  }
  report.line(`太仓帑竭，诸工岁修无着（需 ${bill.toFixed(1)} 万）——修缮既辍，殿塔江河日下。`, 'warning')
}
