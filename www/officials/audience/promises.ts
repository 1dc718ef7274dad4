import { _q4Now } from '../../core/calendar'
import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isDisgraced, isFree } from '../register/out-of-office'
import { pinOf, whyNoRanks } from '../register/ranks'
import { breakPromise, dlgMark, type PromiseRecord } from '../voices/memory'
import { dlgSay } from '../voices/speaking'
import { isDefiant } from './unruly'

// What the emperor has promised must be kept within four quarters.

export type Promised = PromiseRecord['type']
const QUARTERS = 4
export const PROMISES: Readonly<Record<Promised, { txt: string; hint: string }>> = {
  sheng: { txt: '许以超擢进品', hint: '四季内为其【特擢进品】或升官加衔——践：忠心+10；毁：忠心-12' },
  ren: { txt: '许以重任实缺', hint: '四季内授其外任或部阁之职——践：忠心+10；毁：忠心-12' },
  bao: { txt: '许以保全宽待', hint: '四季内不敲打、不左迁、不罢黜其人——践：忠心+8；毁：忠心-10，御前切责则-15' },
}

/** What nobody could keep is not promised. */
export const whyNoPromise = (official: OfficialRecord, type: Promised): string =>
  (type === 'sheng' && (whyNoRanks(official) || (pinOf(official) <= 1 && '其人已位极人臣——再无可擢。'))) ||
  (type === 'ren' && official._noReuse && '其人已诏永不叙用——实缺无由可授。') ||
  ''

/** One at a time: a new word takes the place of the old one. */
export function give(official: OfficialRecord, type: Promised): void {
  official._promise = {
    type,
    txt: PROMISES[type].txt,
    exp: (_q4Now() + QUARTERS) as PromiseRecord['exp'],
    ...(isDisgraced(official) && { fallen: 1 }),
  }
}

/** He has got what he was promised. Returns the lines for the notice that tells of it. */
export function zdFulfill(official: OfficialRecord, type: 'sheng' | 'ren'): string {
  if (official._promise?.type !== type) return ''
  const half = isDefiant(official)
  const thanks = half ? 5 : 10
  delete official._promise
  moveLoyalty(official, thanks)
  ops._zhiyuAdd(official, 6)
  dlgMark(official, 'grace', 2)
  const name = nameOf(official)
  S.log.push(`${name}感陛下践诺之信`)
  ops.sgUnlock('sg_jinnuo')
  const said = dlgSay('promise_kept', official)
  const reserve = half ? '<br>其人桀骜，党羽未翦——虽感圣信，心犹未全附' : ''
  return `${said && `<br>${said}`}<br><b>践约之信——${name}忠心+${thanks}</b>${reserve}`
}

/** At the end of a quarter: who was to be spared has been spared, and who still waits has waited in vain. */
export function zdTick(report: Report): void {
  for (const official of S.officials) {
    const { _promise: promise, id } = official
    if (!promise || !isFree(official)) continue
    const name = nameOf(official)
    if (!promise.fallen && isDisgraced(official) && breakPromise(official, '革职之旨')) {
      report.line(`陛下许${name}以保全，官却没有保住。（${name} 寒心：忠心-10）`, 'warning', [id])
      continue
    }
    if (promise.exp > _q4Now()) continue
    delete official._promise
    if (promise.type === 'bao') {
      moveLoyalty(official, 8)
      report.line(`${dlgSay('promise_kept', official) || `陛下许${name}以保全，四季无违。`}（${name} 忠心+8）`, undefined, [id])
      continue
    }
    const said = dlgSay('promise_broken', official) || `陛下曾于御前「${promise.txt}」，四季已过，${name}仍在等。`
    moveLoyalty(official, -12)
    official._hardPunish = 1
    dlgMark(official, 'grudge', 2)
    change({ partyHeat: 1 })
    report.line(`${said}（${name} 寒心：忠心-12，朝野颇有物议）`, 'warning', [id])
  }
}
