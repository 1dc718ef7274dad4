import { change } from '../../core/effects'
import { between } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { flagsHold } from '../../core/saves/check'
import { text } from '../../core/saves/shapes'
import { memorial } from '../../core/shell/decision'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { nmGameOver } from '../../endings/ending'
import { _changeArmy } from '../../military/register/doors'
import { weaken } from '../../military/register/enemy'
import { bookVictory } from '../../military/register/victory'
import { isFree } from '../../officials/register/out-of-office'
import { flee, refuge, seatFallen } from '../clock/flight'
import { _nmQingDrain } from '../clock/qing'
import { legitimacy } from '../clock/telling'
import { nmOwnerOf } from '../owners'
import { isSeat, seatCity, seatProvince } from '../seat'
import { nmBoloSea } from './river'
import { qingMen, spirited } from './strength'

// The enemy stands before the court's own city: it fights there, or leaves by the road that is open.

export const isBesieged = (): boolean => S.flags._nmSeatWar === seatProvince()

export function nmSeatDefense(province: string): void {
  if (!isSeat(province) || isBesieged()) return
  S.flags._nmSeatWar = province
  raise('seat-battle', province)
}

const theirs = (): number => 0.5 * qingMen()
/** What a court that has left meanwhile is asked, has lapsed. */
function battle(province: string): Scene | undefined {
  if (!isBesieged() || !isSeat(province)) return
  const city = seatCity()
  return {
    tag: '⚡ 决战',
    title: '清军直扑行在！',
    picture: 'bianjing',
    urgent: true,
    must: roads().length ? '北骑已在城外——战，或走，择一而行。' : '北骑已在城外——四面无路，唯有一战。',
    // 卖炭的进不了城 · 城外先没有了炭 · 两种主张都在收拾东西
    body: `${province}的警报还在路上，北骑已到${city}城外。先知道的是灶上的人：卖炭的今早没有进城。殿上分作两边，主战的解了佩玉，主走的已经备好了车，两边都说对方会误国。\n兵部点过数，以万计：可战之力约 ${fmtN(spirited())}，城外之敌约 ${fmtN(theirs())}。`,
    answers: [
      {
        t: '背城借一，决死一战！',
        hint: '兵力与军心俱足方可言战——胜则敌锋大挫，败则社稷倾矣',
        also: settled(() => (spirited() >= theirs() ? hold(province) : fall())),
      },
      ...roads(),
    ],
  }
}
const settled = (act: () => void) => () => {
  delete S.flags._nmSeatWar
  act()
}

function roads(): Answer[] {
  if (S.nmRegime === 'luwang') {
    const isThere = !!S.provinces.浙江 && nmOwnerOf('浙江') !== 'qing' && nmOwnerOf('浙江') !== 'daxi'
    const hint = '弃陆上而入海——行在播越舟山，浙东长为拉锯，留得反攻之基（正统−10）'
    return isThere ? [{ t: '泛海入舟山，暂避敌锋', hint, also: settled(() => nmBoloSea(false)) }] : []
  }
  const to = refuge()
  if (!to) return []
  const from = seatProvince()
  const t = to === '江西' ? '播迁赣州，避其锋芒' : `播迁${to}，避其锋芒`
  const hint = `留得行在——${to}尚可为家，然${from}自此入敌，不折一兵一官。正统−12、皇威−6、国库−15万`
  return [{ t, hint, also: settled(() => leaveFor(to)) }]
}

function hold(province: string): void {
  const fallen = fmtN(Math.min(0.4 * S.troops, between(1.5, 3.5)))
  const killed = fmtN(weaken(S.forces.qing, 3, 2))
  _changeArmy(-fallen)
  _nmQingDrain(1.5)
  legitimacy(10)
  change({ army: 8, authority: 8 })
  bookVictory()
  Object.assign(S.provinces[province]!, { watcher: false, watchCalm: 0 })
  S.log.push(`${seatCity()}城下大捷`)
  // 城门洞 · 先出去的是厨子
  const body = `${seatCity()}四门齐开。头一个冲出去的是御膳房的厨子，没有人给他下过令。战到黄昏，北骑退过第二道河，丢下的鼓还在响，是雨打的。\n王师折兵${fallen}万，敌损${killed}万。正统+10、皇威+8、军心+8。`
  memorial({ tag: '大捷', title: '行在保卫战 · 大捷！', body, lit: province, choices: [{ t: '祭阵亡将士' }] })
}

function fall(): void {
  const { why, eid } = seatFallen()
  if (eid === 'nm_captive') return nmGameOver(why, eid)
  const city = seatCity()
  const last =
    S.nmRegime === 'luwang'
      ? `${city}破，监国泛海，一叶入于茫茫。`
      : S.nmRegime === 'yongli'
        ? `${city}城破，乘舆夜出，百官星散于江上夜雨之中。`
        : `${city}城头易帜，乘舆焚于烈焰之中。`
  nmGameOver(`城下决战，众寡不敌。王师溃于郊原，行在陷落——${last}`, 'nm_fall')
}

const ROADS: Readonly<Record<string, () => string>> = {
  // 先看鞋 · 挑盐的山路
  江西: () => '走的是挑盐的山路，轿子抬不过去，陛下步行。到赣州是第九日，守臣来迎，先看见鞋，后认出人。',
  // 岸上陪着走 · 船比人慢
  广西: () => `水急，船走得比岸上的人慢。逃难的百姓便在岸上陪着走，一直陪到桂林。\n桂林城坚，${guardian()}开门迎驾——这里还能再撑一个朝廷。`,
  // 草鞋 · 分不出文武
  云南: () =>
    `山路走了四十日，官靴都走破了，换了草鞋。到昆明时，文武已分不出来。\n${S.flags.qianDead ? '沐府的大门锁着，守门的老卒翻墙出来迎驾——二百余年世臣，只剩他一个。' : '滇池之畔，黔国公沐氏率土迎跸——二百余年世臣，终是社稷最后的退路。'}`,
}
const guardian = (): string => (S.officials.some((official) => official.name === '瞿式耜' && isFree(official)) ? '瞿式耜' : '守臣')
function leaveFor(to: string): void {
  if (to === '江西') S.flags.nm_movedGan = 1
  const left = flee(to)
  const body = `三更开${left}的偏门。${ROADS[to]?.() ?? ''}\n留守的兵民先一步撤尽，不折一人。行在今驻${seatCity()}。正统−12、皇威−6、国库−15万。`
  memorial({ tag: '播迁', scene: 'nandu', title: `乘舆播迁 · 入${to === '江西' ? '赣' : to}`, body, lit: to, choices: [{ t: '知道了' }] })
}

scenes({ 'seat-battle': battle })

flagsHold({ _nmSeatWar: text })
declare module '../../core/state' {
  interface Flags {
    /** the province in which the court is besieged, until it has decided */
    _nmSeatWar: string
    /** the court has fled to Ganzhou */
    nm_movedGan: 1
  }
}
