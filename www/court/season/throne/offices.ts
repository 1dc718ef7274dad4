import { hasTech } from '../../../core/reign/reforms'
import { southernScenario } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { S } from '../../../core/state'
import { candidates } from '../../../officials/cabinet/candidates'
import { academicians } from '../../../officials/offices/at-court'
import { neigeYuanList } from '../../../officials/offices/cabinet'

export function warnOfEmptyCabinet(report: Report): void {
  if (neigeYuanList().length + (S.neigeId ? 1 : 0) >= 2 || !candidates().ready.length) return
  const wanting = southernScenario() ? '阁中掌票乏人' : '阁臣阙员——票拟乏人'
  report.line(`${wanting}，廷议合词请补阁员（【官员·内阁票拟】，廷推三品以上之才）。`, 'lasting')
}

/** Every second quarter brings a point for reforms; an academy, or enough men who edit books, one each quarter. */
export function earnSciencePoint(report: Report): void {
  const scholars = academicians()
  let reason = ''
  if (hasTech('gezhiyuan')) reason = '格致院译书'
  else if (scholars >= 3) reason = '翰林院修书，每季一进'
  else if (S.quarter % 2 === 0) reason = '每两季一进'
  if (!reason) return report.line(`${scholars ? `翰林在朝 ${scholars} 员，未满三员` : '翰林无人在朝'}，本季不进格致点。`, 'finance')
  S.tech.points++
  report.line(`格致院进格致点一枚（${reason}）（现有 ${S.tech.points} 点）——可赴【新政】研制。`, 'finance')
}
