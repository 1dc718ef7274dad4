import type { QuarterStamp } from '../../core/calendar'
import { chance, pick } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { inSouth } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { gain, loss, S } from '../../core/state'
import { afresh, aside } from '../../core/wordings'
import { bandOf } from '../../realm/map/holders'
import type { EnemyArmy } from '../register/army'
import { _provGarrison } from '../register/counting'
import { ledBy, strengthen, weaken } from '../register/enemy'
import { thin } from './damage'
import { embolden, jinStands } from './later-jin'
import { _wzFlipFu } from './prefectures/seizing'

const HEARTLAND = ['陕西', '河南']

const WATCHED = [
  '内外交讧，南窥之意愈炽',
  '那边的孩子，也叫得出流寇头领的名字',
  '派来的贩子不问货价，只问官军往哪边走',
  '降人说，他们帐中挂的舆图比兵部的新',
]

const BOTH_ENDS = [
  '内外呼应，教陛下两头着火',
  '官军前脚开拔，贼后脚进村',
  '留守的老弱闭城不出，城外由他去',
  '空营的灶还温着，已有人来搬锅',
  '送粮北上的民夫，回来时少了一半，多在贼营里',
]

/** Rebels in the heartland embolden the enemy beyond the wall, and his raids let the rebels grow. */
export function pressBothFronts(report: Report): void {
  if (!jinStands() || inSouth()) return
  const rebels = HEARTLAND.reduce((sum, province) => sum + (bandOf(province)?.men ?? 0), 0)
  if (rebels >= 6) {
    embolden(0.03)
    if (chance(0.4)) {
      report.line(`建州侦知中原糜烂、官军疲于奔命${aside('建州窥隙', WATCHED)}（入塞之意暗涨）。`, 'lasting')
    }
  }
  const province = S.flags.raidFore && pick(HEARTLAND)
  const band = province && bandOf(province)
  if (!band || band.men <= 0) return
  strengthen(band, 0.4)
  gain(band, 'support', 3)
  if (report.tornApart || !provHeld(province)) return // nobody of ours has left a land that is theirs
  report.line(`${afresh('乘隙', WHILE_AWAY)(ledBy(band) || '流寇')}，寇势复炽。${afresh('北调', BOTH_ENDS)}。`, 'warning thrive', [province])
}

const WHILE_AWAY = [
  (leader: string) => `北骑压境、边军北调——${leader}乘隙裹挟饥民`,
  (leader: string) => `边军北调，空出的营房夜里又有了灯——${leader}的人住了进去`,
  (leader: string) => `官军北去，迎面都是去投${leader}的人`,
  (leader: string) => `边军连夜北上，天亮时城外扎营的换成了${leader}`,
  (leader: string) => `调兵的文书刚出城，${leader}已在路口招人`,
]

/** The emperor was recognised in the street; a quarter later the censors know. */
export function followExposure(report: Report): void {
  const { _mifuExposed: exposed, _mifuExposedDone: done } = S.flags
  if (!exposed || exposed === report.quarter || exposed === done) return
  S.flags._mifuExposedDone = exposed
  loss(S, 'wenguan', 2)
  loss(S, 'authority', 1)
  report.line('前日陛下微服之事传入朝中——言官交章：「万乘之尊轻履市井，非社稷之福」。廷议哗然（文官-2、皇威-1）。', 'warning')
}

/** The clan grows, and so does what it is paid. */
export function growClanStipends(): void {
  S.clanBloat = Math.max(S.clanBloat, Math.min(0.6, Math.round((S.clanBloat + 0.005) * 1000) / 1000))
}

const DIFFICULTY: Readonly<Record<string, number>> = { iron: 2, hard: 1.7, easy: 0.6 }

export function besiegeCities(report: Report): void {
  for (const name of HEARTLAND) {
    const band = bandOf(name)
    const province = S.provinces[name]
    if (!band || band.men < 3.5 || !province || !provHeld(name) || !chance(0.22 * (DIFFICULTY[S.diff] ?? 1))) continue
    if (province.fort + _provGarrison(name) >= 6) repel(name, band, report)
    else storm(name, band, report)
  }
}
const HELD = [
  '擂了一夜鼓的人，天亮才知道贼已走了',
  '丢下的云梯，城里拿去修了屋',
  '守城的民壮追出五里，才想起一日没有吃饭',
  '滚木用去一半，剩下的又一根根抬回原处',
  '解围那日，城里的井已经淘到了底',
  '城上收箭，收得比射出的多',
  '贼营的灶还热着，城里人出去取了锅',
  '城门重开，头一个出去的是送葬的',
]
export const HOLD_OUT = '（增戍缮城，可遏其锋）'
const STORMED = [
  '开仓散粟，饥民景从',
  '仓门一开，四乡的扁担都到了',
  '门闩夜里就叫人锯断了一半',
  '贼在学宫前支锅，先来盛粥的是守城的人',
  '知县的轿子停在十字街，轿夫跟着走了',
  '囚犯比知县先出的城',
  '当铺开了门，取东西的不用带票',
  '县衙的鼓搬去了贼营，架子留在原处',
  '税册搬到街心烧了，烤火的围了一圈',
]
function repel(name: string, band: EnemyArmy, report: Report): void {
  weaken(band, 0.6, 1)
  gain(S, 'army', 2)
  report.line(`${name}戍军守住城池，${ledBy(band) || '流寇'}攻围不克，弃械退走——${afresh('坚城', HELD)}。`, undefined, [name])
}
function storm(name: string, band: EnemyArmy, report: Report): void {
  const province = S.provinces[name]!
  thin(province, 0.02)
  gain(province, 'unrest', 6)
  loss(province, 'morale', 6, 5)
  strengthen(band, 0.3)
  loss(S, 'authority', 2)
  loss(S, 'people', 1)
  report.line(
    `${name}戍薄城脆，${ledBy(band) || '流寇'}攻陷州县数城，${afresh('州县破', STORMED)}——寇焰愈炽，皇威受损！${HOLD_OUT}`,
    'warning defied',
    [name],
  )
  if (chance(0.4)) _wzFlipFu(name, 'lost', 1, report)
}

declare module '../../core/state' {
  interface Flags {
    /** the quarter in which the emperor was recognised outside, and the one that the censors have taken up */
    _mifuExposed: QuarterStamp
    _mifuExposedDone: QuarterStamp
  }
}
