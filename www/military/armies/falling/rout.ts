import { ops } from '../../../core/ops'
import { courtCity } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { loss, S } from '../../../core/state'
import { lose } from '../../register/doors'
import { _refugeProv } from './lost'

/** The armies and garrisons of a fallen province cut their way out, each to a province of its own. */
export function routForcesFrom(province: string, report?: Report): void {
  const fled: Record<string, string[]> = {}
  for (const unit of S.forces.ming.filter(({ prov, men }) => prov === province && men > 0)) {
    lose(unit, unit.men * 0.4, 0.2)
    loss(unit, 'morale', 15, 5)
    loss(unit, 'supply', 20, 5)
    const refuge = _refugeProv(province, unit.kind)
    unit.prov = refuge ?? ops.seatProvince()
    fled[refuge ?? ''] = [...(fled[refuge ?? ''] ?? []), unit.name]
  }
  for (const [refuge, units] of Object.entries(fled)) {
    const road = refuge ? `不肯从敌，溃围而出，退驻${refuge}` : `溃围而出，四周皆敌，展转散赴${courtCity()}`
    const left = '存者十之六七，衣甲不全，急宜抚辑。（失地军溃：兵-40%、士气-15、补给-20）'
    report?.line(`${province}既陷，${units.join('、')}${road}——${left}`, 'warning ruin', [province])
  }
}
