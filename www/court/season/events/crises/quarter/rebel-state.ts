import type { Report } from '../../../../../core/report'
import { flagsHold } from '../../../../../core/saves/check'
import { text } from '../../../../../core/saves/shapes'
import { gain, own, S } from '../../../../../core/state'
import { strengthen } from '../../../../../military/register/enemy'
import { _czK, _czMainReb, _czOn } from '../signs'

/** Rebels who appoint officials grow by themselves; beaten, they smoulder. */
export function growRebelState(report: Report): void {
  const band = _czOn('N3') && _czMainReb()?.band
  if (!band) return
  const { flags } = S
  if (flags._czZuzhi) strengthen(band, 0.12 * _czK(), 28)
  if (flags._czJianGuo) {
    strengthen(band, 0.1 * _czK(), 30)
    gain(band, 'support', 1, 85)
  }
  if (flags._czEmber && band.men > 1) strengthen(band, 0.08 * _czK(), 30)
  if (!flags._czZuzhiKey || (own(S.forces.rebels, flags._czZuzhiKey)?.men ?? 0) > 0.3) return
  for (const mark of ['_czZuzhi', '_czZuzhiKey', '_czJianGuo'] as const) delete flags[mark]
  if (flags._czEmber) return
  flags._czEmber = 1
  report.line('巨寇授首，伪官的印在河滩上论斤卖。买印的多是旧部，散入山中——他日复聚，其势更炽。', 'warning')
}

flagsHold({ _czZuzhiKey: text })
declare module '../../../../../core/state' {
  interface Flags {
    /** the largest band has set up a government; which band that was */
    _czZuzhi: 1
    _czZuzhiKey: string
    /** it has proclaimed a state */
    _czJianGuo: 1
    /** it was destroyed, and its men hide: they never quite go out */
    _czEmber: 1
  }
}
