import { provLost } from '../../core/reign/lands'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { oneOf, register } from '../../core/saves/shapes'
import { tip } from '../../core/shell/notice'
import { raise } from '../../core/shell/scene'
import { own, S } from '../../core/state'
import { whyOutOfReach } from '../../realm/provinces/relief/record'
import { _provHasRebelThreat, inField } from './lairs'
import { MODES, type Mode } from './modes'
import { _pingpanCore } from './suppression'
import { whyNoBlow } from './troops'

// An order that stands: a campaign every quarter, until the province is quiet or the realm can no longer pay.

const QUIET = 45

export const standingIn = (province: string): Mode | undefined => own(S.flags._autoJiao ?? {}, province)

/** Without a mode it is withdrawn. The window then shows the other answer. */
export function autoJiaoSet(province: string, mode?: Mode): void {
  if (mode) {
    S.flags._autoJiao = { ...S.flags._autoJiao, [province]: mode }
    S.log.push(`下督剿令于${province}`)
    tip(`督剿令下：${province} 季季进剿（每季太仓−28·粮−20·精力−5）——寇平、饷竭或撤令乃已。可于该省【平叛】随时撤令。`, 5000)
  } else {
    end(province)
    tip(`督剿令缴还——${province} 进剿即止，驻军各归汛地。`)
  }
  raise('suppression', province)
}
function end(province: string, log = ''): void {
  const { [province]: _, ...others } = S.flags._autoJiao ?? {}
  if (Object.keys(others).length) S.flags._autoJiao = others
  else delete S.flags._autoJiao
  if (log) S.log.push(`${province} ${log}`)
}

export function _autoJiaoTick(report: Report): void {
  for (const [province, mode] of Object.entries(S.flags._autoJiao ?? {})) carryOut(province, mode, report)
}

/** The court has given it up, or the enemy who took it is no rebel. */
const isOver = (province: string): boolean => !!whyOutOfReach(province) || (provLost(province) && !_provHasRebelThreat(province))

const isCalm = (province: string): boolean => (own(S.provinces, province)?.unrest ?? 0) < QUIET
/** Whoever hides in the hills is not found by marching through the villages. */
const isHiding = (province: string): boolean => isCalm(province) && !(inField(province) > 0.05)

/** What these orders will cost at the end of this quarter. */
export function suppressionsDue(): { silver: number; grain: number } {
  const due = { silver: 0, grain: 0 }
  for (const [province, mode] of Object.entries(S.flags._autoJiao ?? {})) {
    if (isOver(province) || isHiding(province) || whyNoBlow(province, mode)) continue
    due.silver += MODES[mode].silver
    due.grain += MODES[mode].grain
  }
  return due
}

function carryOut(province: string, mode: Mode, report: Report): void {
  if (isOver(province)) {
    end(province, '督剿中辍')
    return report.line(`${province}既陷，兵不得入——督剿令缴还，本季不费钱粮。`, 'notice', [province])
  }
  if (!own(S.provinces, province) || (isCalm(province) && !_provHasRebelThreat(province))) {
    end(province, '督剿毕')
    return report.line(`<b>${province} 寇氛既清</b>——督剿令缴还，驻军各归汛地。`, 'notice', [province])
  }
  if (isHiding(province)) return report.line(`${province} 四野无贼可剿，余孽匿迹未出——督剿令暂候，本季不费钱粮。`, undefined, [province])
  const why = whyNoBlow(province, mode)
  if (why) {
    end(province, '督剿中辍')
    return report.line(`${province} 督剿中辍——${why}兵饷足后，再下剿令可也。`, 'warning', [province])
  }
  const told = _pingpanCore(province, mode)
  if (told) report.line(`<b>督剿 · ${province}</b>：${told}`, undefined, [province])
}

flagsHold({ _autoJiao: register(oneOf(...Object.keys(MODES))) })

declare module '../../core/state' {
  interface Flags {
    /** the provinces with a standing order, and how it is carried out */
    _autoJiao: Record<string, Mode>
  }
}
