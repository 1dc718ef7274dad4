import { chance } from '../../../core/random'
import type { Report } from '../../../core/report'
import { tlv } from '../../../core/saves/record'
import { S } from '../../../core/state'
import { sufferCollapse, warnOfCoolness } from './collapse'

/** Whether the reign lives through the quarter. The order is a rule: the first end counts, and only exhaustion replaces it. */
export function testEndings(report: Report): void {
  revolt(report)
  bankruptcy(report)
  if (!report.ending && S.guoben <= 0) {
    const why = '门户之祸，甚于寇仇——言路绝、科举寒、将相各怀其党。国本既斫，社稷自内而烂。'
    report.ending = { why, eid: 'menhu' }
  }
  exhaustion(report)
  greatExhaustion(report)
  sufferCollapse(report)
  warnOfCoolness(report)
}

/** Heaven helps whoever has earned it in earlier reigns: once, later twice in a reign, whatever the need. */
function heavenHelps(): boolean {
  const used = S.flags.tianyouN ?? 0
  const granted = tlv('tian') >= 5 ? 2 : 1
  if (tlv('tian') < 3 || used >= granted) return false
  S.flags.tianyouN = used + 1
  return true
}

function revolt(report: Report): void {
  if (report.ending || S.people > 5) return
  if (heavenHelps()) {
    S.people = 18
    report.line('天佑：各地义仓并发，赈使星驰，燎原之势竟缓。', 'warning')
  } else report.ending = { why: '民变燎原，天下板荡。', eid: 'minbian' }
}

function bankruptcy(report: Report): void {
  if (report.ending || S.treasury > -150) return
  if (heavenHelps()) {
    S.treasury = 40
    report.line('天佑：查抄权门赃款，内库忽得周转之银，朝廷危而复安。', 'warning')
  } else report.ending = { why: '国库竭蹶，百官无禄，朝廷解体。', eid: 'guoku' }
}

function exhaustion(report: Report): void {
  if (S.energy > 0) return
  if (S.age >= ageOfDeath()) {
    report.ending = { why: '积劳成疾，龙驭上宾。', eid: 'jilao' }
    return
  }
  S.energy = 18
  report.line(`陛下咯血于御案，太医全力救回——${S.age < 30 ? '年少' : '血肉'}之躯，也经不起这般耗法。请节劳！`, 'warning')
}
function ageOfDeath(): number {
  if (tlv('long') >= 5) return 65
  return tlv('long') >= 3 ? 55 : 45
}

/** Six exhausted quarters in a row, and every further one is a throw of the dice. */
function greatExhaustion(report: Report): void {
  if (S.tire < 6) {
    if (!S.flags.dajian) return
    delete S.flags.dajian
    report.line('太医再诊：陛下静养有功，沉疴稍缓，已出大渐之险——惟积劳未清，仍须节劳。')
    return
  }
  if (report.ending || S.age < 25) return
  if (!S.flags.dajian) {
    S.flags.dajian = 1
    report.line('【大渐】太医束手，群医会诊，皆言旦夕之势——积劳已入膏肓，陛下若再不息肩静养，恐社稷无主！', 'warning')
  }
  const odds = Math.min(0.8, (S.tire - 5) * 0.18)
  report.line(`太医密奏：本季崩殂之险约 ${Math.round(odds * 100)}%——静养节劳，尚可挽回。`, 'warning')
  if (!chance(odds)) return
  const why = '积劳成疾，龙驭上宾。帝崩之前，犹握朱笔，御案之上，票拟未干。'
  report.ending = { why, eid: 'jilao' }
}

declare module '../../../core/state' {
  interface Flags {
    /** how often heaven has helped */
    tianyouN: number
    /** the great exhaustion has been announced */
    dajian: 1
  }
}
