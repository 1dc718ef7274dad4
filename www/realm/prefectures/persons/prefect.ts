import { clamp } from '../../../core/keepers'
import { ops } from '../../../core/ops'
import { int } from '../../../core/random'
import { tip } from '../../../core/shell/notice'
import { S } from '../../../core/state'
import { fuOffArrest } from '../../../officials/prefects/arrest'
import { callBack } from '../../../officials/prefects/candidates'
import { enrol } from '../../../officials/prefects/enrolling'
import { fuOffPick } from '../../../officials/prefects/prefect'
import { cvAdd } from '../../../officials/register/career'
import { nameOf } from '../../../officials/register/names'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { _fuMeta, ensureFuOff, prefectOf } from '../../../officials/register/prefects'
import { _offShown } from '../../../officials/register/revealed'
import { prefectTitle } from '../../../officials/register/seat-names'
import { whyNotObeyed } from '../standing'
import { whyTired } from './deputy'

// What the emperor does with a prefect from his card: the guards take him, or he comes to court.

/** He is told what the guards have found, and which ways there are to deal with it. */
export const fuOffArrestAsk = (prefecture: string): void => fuOffArrest(prefecture, 'card')

/** The next step is to choose who comes after him. */
export function fuOffRecall(prefecture: string): void {
  const prefect = prefectOf(prefecture)
  if (!prefect) {
    fuOffPick(prefecture, 'card')
    return tip('此府出缺，请铨补继任。')
  }
  const why = whyNotObeyed(prefecture) || whyTired()
  if (why) return tip(why)
  const { disp } = _fuMeta(prefecture)!
  S.energy -= 1
  const official =
    freeOfficial(prefect.oid) ?? enrol(prefect, { pos: '候任', loyalty: int(55, 70), pin: 4, exp: 30, trait: `知府内召——曾任${disp}，熟谙地方民情` })
  callBack(official)
  cvAdd(official, `卸${prefectTitle(prefecture)}，内召入京`)
  ensureFuOff()[prefecture] = { vacant: 1 }
  const name = nameOf(official)
  S.log.push(`内召${prefectTitle(prefecture)}${name}入朝候任`)
  clamp()
  ops.save?.()
  ops.showMain()
  fuOffPick(prefecture, 'card')
  tip(
    `诏下：${prefectTitle(prefecture)} ${name}（才${_offShown(official, 'ability')}）内召入朝，列入候任，可铨注京职、可外放方面。其府之阙，即于下方择贤继任，勿使久悬。`,
    5000,
  )
}
