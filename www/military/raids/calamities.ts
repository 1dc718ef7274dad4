import { _q4, _q4Now } from '../../core/calendar'
import { chance, pick } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { provHeld } from '../../core/reign/lands'
import { inSouth } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { gain, loss, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { _graftNatUp } from '../../officials/register/hearts'
import { beginDisaster } from '../../realm/provinces/land/relieved'
import type { ArmyUnit } from '../register/army'
import { lose } from '../register/doors'
import { receiveEnvoy } from './envoy'
import { CAPITAL, embolden, jinStands } from './later-jin'
import { raiseMutiny, unpaid } from './mutiny'
import { spreadPlague } from './plague'

// On the two hardest difficulties something more goes wrong: a mutiny, else a plague, else an envoy who demands silver.

export function strikeCalamity(report: Report): void {
  const iron = S.diff === 'iron'
  if (!iron && S.diff !== 'hard') return
  if (iron) rot(report)
  const hungry = unpaid()
  const missed = hungry.length ? (S.flags._payMiss ?? 0) + 1 : 0
  S.flags._payMiss = missed
  if (missed >= 2 && jinStands() && !inSouth() && S.enemyRate < 1.2) sellWall(hungry, iron, report)

  const rested = (last: number | undefined, quarters: number): boolean => !last || _q4Now() - _q4(last) >= quarters
  if (missed >= (iron ? 1 : 2) && chance(iron ? 0.6 : 0.45)) raiseMutiny()
  else if (rested(S.flags._plagueQ, 3) && chance(iron ? 0.14 : 0.1)) spreadPlague(report)
  else if (threatens() && rested(S.flags._leshiQ, 4) && chance(iron ? 0.18 : 0.12)) receiveEnvoy()
}

/** From beyond the wall. Whose army stands on this side of it sends neither scouts nor for silver. */
const threatens = (): boolean => jinStands() && !inSouth() && S.enemyRate > 0.3 && !S.flags.huizhan

function rot(report: Report): void {
  for (const official of S.officials) if (chance(0.25)) _graftNatUp(official, 95)
  gain(S, 'partyHeat', 0.5)
  const spared = Object.keys(S.provinces).filter((name) => provHeld(name) && !S.provinces[name]!.disaster)
  if (spared.length && chance(0.18)) {
    const name = pick(spared)
    beginDisaster(S.provinces[name]!, '旱灾', '较轻')
    report.line(`${name}报旱——${afresh('铁案报旱', NO_END)}。（铁案死局独有：灾异频仍）`, 'warning', [name])
  }
  if (chance(0.1)) report.line(`京中有老成之臣挂冠而去——${afresh('挂冠', WITHDREW)}。`, 'warning')
}

const NO_END = [
  '天时不正，灾异无岁无之，赈不胜赈',
  '上一省的赈册还没有合上，这一省的先递到了',
  '报灾的差人在驿站遇着别省报灾的，合骑了一匹马',
  '龙王庙前排着队，各村求的是同一场雨',
  '户部不再另开一册，接着去年的往下写',
]
const WITHDREW = [
  '官场烂透，贤者避世；铁案之世，独木难支',
  '送行的人在城门口等到午后，他走的是另一座门',
  '官帽端正放在案上，底下压着一张还书的条子',
  '同僚问他为何，他说如今听见坏消息也睡得着，怕是病',
]
/** Who guards the wall without pay finds somebody who pays. */
function sellWall(hungry: readonly ArmyUnit[], iron: boolean, report: Report): void {
  const guards = hungry.filter(({ prov }) => [CAPITAL, '山西', '辽东'].includes(prov ?? ''))
  if (!guards.length || !chance(iron ? 0.35 : 0.25)) return
  const unit = pick(guards)
  const gone = lose(unit, 0.5, 0.3)
  embolden(0.1)
  report.line(
    `${unit.name}欠饷既久，有把总贪敌之贿，暗开边墙卖路——胡骑乘隙阑入，饱飏而去。缇骑事后追查，斩通敌者三人，然边墙之信已隳（入塞之意+10%），其营惧罪逃散 ${fmtN(gone)} 万。边军卖边，皆欠饷之报！`,
    'warning',
  )
}

const SENTRIES = ['艰难之局，边备一刻不可懈', '烟点起来了，看烟的人调走了', '守墩的老卒把马藏进窑里，自己没有藏', '墩上那口锅，又被端走了一回']
export function harassBorder(report: Report): void {
  if (S.diff !== 'hard' || !threatens() || !chance(0.12)) return
  loss(S, 'army', 2)
  loss(S, 'authority', 1)
  report.line(
    `边报：敌骑侦知边军换防，乘虚躏我墩台——${afresh('墩台', SENTRIES)}。<span class="note">（军心−2、皇威−1；小股，掠过即去）</span>`,
    'warning',
  )
}
