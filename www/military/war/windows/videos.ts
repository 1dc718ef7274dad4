import { stampNow } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { tip } from '../../../core/shell/notice'
import { gain, S } from '../../../core/state'
import { rewards } from '../../../core/videos/reward'
import { _zhanliAdd } from '../../register/quality'
import type { Expedition } from '../expedition'
import { inField } from '../settlement/units'

// What watched videos do after a battle. The answers of its window name the rows, and give by themselves.

rewards({
  warZhanli: { slot: '大捷 · 叙功加持', unwatched: '广告未观毕。' },
  warKaojun: {
    slot: '兵败 · 犒军重振',
    unwatched: '广告未观毕，犒赏未发。',
    late() {
      if (S.expedition) S.expedition._adKaojun = 1 // its window no longer offers it
      hearten()
      S.log.push('犒军重振（补领）')
      tip('犒军之赏已补领——诸军士气+20、补给+15。', 4200)
    },
  },
  warRelief: { slot: '战败急救 · 义民输捐', unwatched: '广告未观毕，义饷未至。' },
})

export function commend(army: Expedition): void {
  army._adZhanli = 1
  for (const unit of inField(army)) _zhanliAdd(unit, 5)
  tip('叙功榜至军——随征诸军战历+5，老兵意气愈振！', 3600)
}

function hearten(): void {
  for (const unit of S.forces.ming) {
    if (!(unit.men > 0)) continue
    gain(unit, 'morale', 20, 95)
    gain(unit, 'supply', 15, 95)
  }
}
export function rewardBeaten(army: Expedition): void {
  army._adKaojun = 1
  hearten()
  S.log.push('兵败犒军重振（广告）')
  tip('犒赏之诏随广告飞驰至军——白晃晃的赏银发到残卒手里，辕门复闻欢呼（诸军士气+20、补给+15）。', 4800)
}

/** One rescue of the treasury a quarter, whoever gives it. */
export const mayDonate = (): boolean => S.flags._reliefAdQ !== stampNow()
export function donate(): void {
  S.flags._reliefAdQ = stampNow()
  change({ treasury: 25, army: 2 })
  S.log.push('义民输捐急救 +25万')
  tip('义民输捐急救——国库+25万、军心+2。此救死之具，陛下勿以为常。', 4000)
}
