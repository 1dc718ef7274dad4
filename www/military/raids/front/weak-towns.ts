import type { QuarterStamp } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { chance, pick } from '../../../core/random'
import { inSouth } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { gain, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { FRONTIER_TOWNS, type FrontierTown, hasLand, isActive } from '../../../officials/register/frontier'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { _provGarrison } from '../../register/counting'
import { strengthen } from '../../register/enemy'
import { GREAT_RAIDS, jinBroken } from '../later-jin'
import { _wzFlipFu } from '../prefectures/seizing'

// Horsemen come in where a frontier town has no commander. A deputy and troops in the province take the edge off it.

/** He can still send somebody, wherever his home is by now. */
export const jinInField = (): boolean => S.forces.qing?.men >= 3 && !jinBroken()

const officer = ({ id }: FrontierTown, slot: 'zb' | 'fb') => freeOfficial(S.garrisons[id]?.[slot])
/** The west of Liaodong fights a war of its own; a town that was given up has nothing left to plunder. */
export const weakTowns = (): FrontierTown[] =>
  FRONTIER_TOWNS.filter((town) => town.war !== 'liao' && isActive(town) && hasLand(town) && !officer(town, 'zb'))

export function raidWeakTown(report: Report): void {
  if (!jinInField() || inSouth() || S.flags._wzRaidAt === report.quarter) return
  const weak = weakTowns()
  for (const { id } of FRONTIER_TOWNS) if (!weak.some((town) => town.id === id)) delete S.flags[`_openTown_${id}`]
  const great = S.year in GREAT_RAIDS
  const force = great ? 1.9 : 1
  if (!weak.length || !chance(0.48 * force)) return
  S.flags._wzRaidAt = report.quarter
  raid(pick(weak), great, force, report)
}

/** how each of these lines ends */
export const SEND_GENERAL = /[^。]*【九边】.*$/
const PLUNDERED = [
  '焚掠村堡，驱子女牲畜出关',
  '掠了三日，车上装的是锅，车后拴的是人',
  '沿路烧过去，天亮时只有碾子还在原处',
  '赶尽牛羊，连圈门也拆去当柴',
  '先问路，后问粮，答慢了的，屋子便着了火',
  '水井都填了，填井的是被掠的人',
  '把村塾的孩子按个头排了队，高的带走',
  '拆庙门渡河，过了河，门板也没有还',
  '只要会打铁的，一个村少了三个',
  '拉走的牛认得路，夜里跑回来两头，又来拉了一回',
]
function raid(town: FrontierTown, great: boolean, force: number, report: Report): void {
  const { name } = town
  const province = town.provs[0]!
  const deputy = officer(town, 'fb')
  const guarded = _provGarrison(province) >= 2
  const severity = 1 - (deputy ? 0.3 : 0) - (guarded ? 0.3 : 0)
  const unrest = Math.round(10 * severity)
  const booty = Math.round((6 + S.forces.qing.men) * severity * force)
  const lost = change({ treasury: -Math.round(booty / 2), grain: -booty, authority: -2 })
  gain(S.provinces[province]!, 'unrest', unrest)
  strengthen(S.forces.qing, 0.2, 30)

  const taken = [`${province}民乱+${unrest}`, lost.treasury && `太仓${lost.treasury}万`, lost.grain && `粮${lost.grain}万石`]
    .filter(Boolean)
    .join('、')
  if (deputy && guarded) {
    change({ army: 1 })
    S.log.push(`${name}截击入边北骑`)
    report.line(
      `北骑阑入【${name}】边，${deputy.name}督军截击，小却之——然村堡已被焚掠，${taken}。虚镇无大将，终是心腹之患：宜赴【九边】简任总兵。`,
      'suffers',
      [province, deputy.id],
    )
    return
  }
  S.log.push(`${name}虚镇，北骑入边大掠`)
  if (S.flags[`_openTown_${town.id}`]) report.line(`${name}仍无镇守总兵，北骑又入其境——${taken}。【九边】可简任大将。`, 'lasting suffers', [province])
  else
    report.line(`北骑自【${name}】虚镇阑入塞，${afresh('虚镇', PLUNDERED)}——${taken}。${name}无镇守总兵：速赴【九边】简任大将！`, 'warning suffers', [
      province,
    ])
  S.flags[`_openTown_${town.id}`] = 1
  if (great || chance(0.3)) _wzFlipFu(province, 'qing', 1, report)
}

declare module '../../../core/state' {
  interface Flags {
    /** when horsemen last came in past a weak town */
    _wzRaidAt: QuarterStamp
    /** a town without a commander has been raided, and the throne was told at length */
    [town: `_openTown_${string}`]: 1
  }
}
