import { stampNow } from '../../core/calendar'
import { tip } from '../../core/shell/notice'
import { loss, own, S } from '../../core/state'
import { _ensureProv } from '../../realm/provinces/relief/record'
import { hundredths } from '../register/strength'
import { type Assault, BLOWS, calmShaanxi } from './blows'
import { MODES, type Mode, pay, priceOf } from './modes'
import { strikeBand } from './rout'
import { fatten, prospects } from './strength'
import { whyNoBlow } from './troops'

/** One blow against the rebels of a province, by the emperor's hand or by a standing order. Returns what is told of it; nothing
 * when it was refused. */
export function _pingpanCore(name: string, mode: Mode): string | undefined {
  const province = _ensureProv(name)
  const price = priceOf(mode)
  if (!province || !price) return
  const refused = whyNoBlow(name, mode)
  if (refused) return void tip(refused)
  const band = own(S.forces.rebels, name)
  const assault: Assault = { name, province, band, before: band?.men ?? 0, ...prospects(name, mode) }
  const { leak, notes, reach } = assault
  pay(price)
  fatten(name, leak)

  const blow = BLOWS[mode](assault)
  const { unrest } = province
  loss(province, 'unrest', Math.round(blow.unrest * (mode === 'fu' ? 1 : reach)), 8) // pardons calm the villages all the same
  const told = [blow.text, band && band.men > 0 && strikeBand(assault, band, hundredths(blow.men * reach), mode)]
  if (name === '陕西') calmShaanxi(blow.shaanxi * reach)
  S.flags._rebActedQ = stampNow()
  if (leak >= 0.35) told.push(`饷银约${Math.round(10 * leak)}成入兵头私囊。`)
  S.log.push(`平叛${name}·${MODES[mode].name}`)
  const calmed = Math.round(unrest - province.unrest)
  return [...told, notes, calmed > 0 && `（动乱−${calmed}）`].filter(Boolean).join('')
}
