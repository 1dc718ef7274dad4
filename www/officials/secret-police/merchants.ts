import { stampNow } from '../../core/calendar'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { inSouth, southernScenario } from '../../core/reign/south'
import { type Deed, tired } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import { jinStands } from '../../military/raids/later-jin'

// The merchants who supply the enemy: the emperor need not wait until somebody reports them.

type Case = Omit<Deed, 'act'> & { does: 'jinshangManual' | 'jinshangNmManual' }

/** The case that can be opened in this reign, if there is one. */
export function merchantsCase(): Case | false {
  const { jinClosed, jinClosedNm, _jinshangLead, _smuggleLead } = S.flags
  if (southernScenario()) {
    const hint = '厂卫≥25 · 精力−3——晋商以会票汇银资敌，其江南分号商伙可即日立案勘办'
    return !jinClosedNm && { name: '缉拿晋商通清', hint, danger: true, whyNot: whyNoCase(), does: 'jinshangNmManual' }
  }
  const lead = !!(_jinshangLead || _smuggleLead)
  if (jinClosed || !jinStands() || inSouth() || (S.year < 1629 && !lead)) return false
  return {
    name: '严查晋商通敌',
    hint: `厂卫≥25 · 精力−3——张家口驼队夜行资敌，即日立案勘办，不必枯守密报${lead ? '（微服所得线索在册，可凭此立案）' : ''}`,
    danger: true,
    whyNot: whyNoCase(),
    does: 'jinshangManual',
  }
}
const whyNoCase = (): string | false =>
  (S.flags._jinCaseQ === stampNow() && '本季已查过此案，番子尚未回京。') ||
  (S.intel < 25 && `厂卫羸弱（耳目须≥25），番役出不得${southernScenario() ? '行在' : '张家口'}——先振厂卫。`) ||
  tired(3)

export function jinshangManual(): void {
  const why = whyNoCase()
  if (why) return tip(why)
  if (!ops.tryJinshang(true)) return tip('张家口暂无实证可获，番役继续蹲伏。', 3600)
  S.energy -= 3
  clamp()
  ops.save?.()
  tip('缇骑已出张家口——晋商通敌案，即日勘办。', 3600)
}
