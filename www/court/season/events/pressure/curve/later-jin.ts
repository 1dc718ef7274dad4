import { own, S } from '../../../../../core/state'
import { jinStands } from '../../../../../military/raids/later-jin'
import { strengthen } from '../../../../../military/register/enemy'
import type { Turn } from '../turn'

/** On the hard difficulties no early defeat breaks him. */
const LEAST: Readonly<Record<string, number>> = { hard: 14, iron: 16.1 }

export function hardenJin({ report }: Turn): void {
  const { qing } = S.forces
  if (S.year === 1636 && S.quarter === 1 && jinStands() && qing.men >= 1)
    report.line('沈阳传来消息：其汗将即尊号，改国号，八旗添编丁口。边市上的黄缎一夜卖空，买主都说是做被面。', 'news')
  const least = own(LEAST, S.diff)
  if (least && S.year <= 1631 && qing?.men > 0 && !S.flags.jianzhouFallen) strengthen(qing, least - qing.men, least)
}
