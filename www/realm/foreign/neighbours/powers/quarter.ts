import { guard } from '../../../../core/guard'
import { marked } from '../../../../core/marks'
import { chance, random } from '../../../../core/random'
import { fmtN } from '../../../../core/reign/figures'
import { _domMingLand, provHeld } from '../../../../core/reign/lands'
import { jinName, koreaKneels } from '../../../../core/reign/later-jin'
import type { Report } from '../../../../core/report'
import { gain, loss, S } from '../../../../core/state'
import { afresh, aside, unheard } from '../../../../core/wordings'
import { isBehind } from '../../../map/spoken-of'
import { dominionOf } from '../../names'
import { SIYI_EVENTS } from '../events'
import { catchUp, turnHistory } from './history'
import { growArmy, planRaid } from './later-jin'
import type { Neighbour } from './power'
import { type Power, SIYI_BASE } from './table'

// A quarter beyond the borders: every power drifts, quarrels or grows, and the realm feels some of it.

export function siyiTick(report: Report): void {
  guard('siyiTick', () => {
    takeNote()
    turnHistory(report)
    for (const name in SIYI_BASE) passQuarter(name as Power, report)
    guard('siyiFanbu', swayTribes)
  })
}

/** Older reigns know fewer of them. */
function takeNote(): void {
  S.siyi ??= {}
  const missing = Object.keys(SIYI_BASE).filter((name) => !S.siyi![name])
  for (const name of missing) S.siyi[name] = { ...SIYI_BASE[name as Power], warParty: 50, alert: 0 }
  catchUp(missing)
}

const TRIBUTE = [
  '藩属之诚，历劫不渝',
  '贡纸比往年厚，说是怕路上雨大',
  '人参少了两匣，使臣先跪下来，把自己的那匣补上',
  '正使病在路上，副使背着国书走完了最后三十里',
  '会同馆的门子还认得他，问他母亲眼睛好些没有',
  '贺表的字写得比本朝翰林还恭敬',
  '献毕方物，使臣请看一眼太学的柏树，说祖父提过',
]
function passQuarter(name: Power, report: Report): void {
  const power = S.siyi![name]!
  if (power.fallen) return
  if (hasFallen(name)) {
    power.fallen = 1
    return
  }
  drift(power)
  stir(name, power, report)
  if (chance(0.3)) happen(name, power, report)
  if (name === '后金') {
    guard('siyiArmy', () => growArmy(power))
    planRaid(power)
  }
  if (name === '朝鲜' && power.rel! >= 50 && power.warParty! <= 55 && chance(0.2)) {
    gain(S, 'foreign', 1)
    report.line(`【四裔】朝鲜贡使入朝——${afresh('朝鲜入贡', TRIBUTE)}（外夷+1）。`)
  }
}
function hasFallen(name: Power): boolean {
  if (name === '后金' && marked('jianzhouFallen')) return true
  if (name === '察哈尔部' && marked('chahar')) return true
  const land = dominionOf(name)
  return !!land && _domMingLand(land)
}

/** A power that lives keeps a little strength: without any it would never be heard of again. */
const LEAST = { power: 5, stab: 0, rel: -100, warParty: 0 } as const
function shift(power: Neighbour, meter: keyof typeof LEAST, by: number): void {
  const missing = meter === 'rel' ? 0 : 50
  power[meter] = fmtN(Math.min(100, Math.max(LEAST[meter], (power[meter] ?? missing) + by)))
}
const sway = (most: number): number => (random() * 2 - 1) * most

function drift(power: Neighbour): void {
  power.alert = fmtN(Math.max(0, (power.alert ?? 0) - 0.5))
  shift(power, 'power', (power.trend ?? 0) + sway(2))
  shift(power, 'stab', sway(3))
  shift(power, 'rel', sway(2))
  shift(power, 'warParty', (power.rel! < -40 ? 3 : power.rel! > 40 ? -3 : 0) + sway(3))
}

const TORN = [
  '人心离散，夜里有人搬走',
  '两家各立旗鼓，第三家等着收拾',
  '使者来过两拨，各说对方是假的',
  '守边的兵被召了回去，哨楼空着',
  '商队不敢进城，在城外等谁打赢',
  '兄弟二人同日祭祖，祭的不是一处',
  '老臣称病的，比真病的多出一倍',
  '税一年收了两回，两回的官互不相识',
]
const GROWN = [
  '生聚日繁，一年多过一年',
  '新添的人家，把河滩住满了',
  '集市多开一日，外乡来的仍排不上',
  '工匠收徒，一收便是二十个',
  '向邻国借工匠，从前问，如今只说一声',
  '各处头人的儿子，都送到了都城读书',
  '粮仓新盖了三座，秋天还嫌不够',
  '少年比武，彩头从一只鸡涨到一副甲',
]
const nameNow = (name: Power): string => (name === '后金' ? jinName() : name)
const theirs = (name: Power): string => nameNow(name).replace(/^清$/, '清人')
function stir(name: Power, power: Neighbour, report: Report): void {
  if (power.stab < 25 && chance(0.25)) {
    loss(power, 'stab', 10, 5)
    loss(power, 'power', 6, 5)
    report.line(`【四裔】${theirs(name)}内乱${aside('四裔内乱', TORN)}（国力渐衰${dominionOf(name) ? '' : '，可乘之机'}）。`)
  } else if (power.stab > 70 && (power.trend ?? 0) > 0 && chance(0.15)) {
    gain(power, 'power', 4)
    report.line(`【四裔】${theirs(name)}${afresh('四裔坐大', GROWN)}——不可不防。`)
  }
}

/** what nobody can tell of him, or of who lives beside him, once these are ours again */
const IN_LIAODONG = /沈阳|辽阳|抚顺|浑河|辽东逃人|义州开市|另一家的|助大明/
/** what Korea's envoys do while they may come, and its masons while the north lets them */
const WITH_TRIBUTE = /贡使|贡纸|会同馆|江华岛|南汉山城/
/** what comes to our own wall, or through it to the capital */
const AT_THE_WALL = /叩关|来关口|我关|会同馆|贡纸|贡使请|马市|市口|通事|明军|户部照例|来使不要|来使掰开|我朝赐|哈密来人|肃州|西宁/

function happen(name: Power, power: Neighbour, report: Report): void {
  const holdsWall = provHeld('京师(北直隶)')
  const kneels = name === '朝鲜' && koreaKneels()
  const pool = SIYI_EVENTS[name].filter(
    ({ t }) =>
      !(S.flags.liaoRetaken && IN_LIAODONG.test(t)) && (holdsWall || !AT_THE_WALL.test(t)) && !(kneels && WITH_TRIBUTE.test(t)) && !isBehind(t),
  )
  const event = unheard(`四裔 ${name}`, pool, ({ t }) => t) // the pool changes with the lands that are held
  if (!event) return
  const { t, p = 0, s = 0, r = 0 } = event
  power._lastEvt = t
  if (p) shift(power, 'power', p)
  if (s) shift(power, 'stab', s)
  if (r) shift(power, 'rel', r)
  report.line(`【四裔·${nameNow(name)}】${t}`)
}

const TRIBES: readonly Power[] = ['土默特部', '喀尔喀蒙古', '卫拉特蒙古', '察哈尔部']
/** What the great tribes think of us, the small ones come to think too. Neither for nor against us is half favour. */
function swayTribes(): void {
  const free = TRIBES.map((name) => S.siyi![name]!).filter(({ fallen }) => !fallen)
  if (!free.length) return
  const mean = free.reduce((sum, { rel = 0 }) => sum + rel, 0) / free.length
  const step = fmtN(Math.min(2, Math.max(-2, (mean / 2 + 50 - S.fanbu) * 0.05)))
  if (step > 0) gain(S, 'fanbu', step)
  else if (step) loss(S, 'fanbu', step)
}
