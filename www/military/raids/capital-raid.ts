import { _q4, _q4Now, type QuarterStamp, stampNow } from '../../core/calendar'
import { chance } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { _provPop } from '../../core/reign/population'
import { inSouth } from '../../core/reign/south'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, S } from '../../core/state'
import { inTurn } from '../../core/wordings'
import type { ArmyUnit } from '../register/army'
import { _provGarrison } from '../register/counting'
import { canLose, lose, unitOf } from '../register/doors'
import { toll } from '../register/toll'
import { thin } from './damage'
import { CAPITAL, daunt, jinStands } from './later-jin'

// Where the capital or the border stands empty, the enemy rides past the wall to the capital's gates.

export function tryBingboCrisis(): boolean {
  const justCame = S.flags._drsYr === S.year // the great raid is met in the last quarter of its year
  if (S.dead || inSouth() || !jinStands() || S.year < 1629 || justCame || !rested()) return false
  const guards = unitOf('jingying')?.men ?? 3
  const emptyBorder = ['辽东', '山西', '陕西'].some((name) => provHeld(name) && _provGarrison(name) < 1 && S.provinces[name]!.unrest > 50)
  if (!S.expedition && guards >= 2 && !emptyBorder) return false
  const difficulty = S.diff === 'hard' ? 0.5 : S.diff === 'easy' ? 0.08 : 0.25
  if (!chance(difficulty * (emptyBorder ? 1.4 : 1) * S.enemyRate)) return false
  S.flags.bingboAt = stampNow()
  return raise('capital-raid')
}
/** at least half a year later, and never twice in one year */
function rested(): boolean {
  const last = S.flags.bingboAt
  return !last || (Math.floor(last / 10) < S.year && _q4Now() - _q4(last) >= 2)
}

const AT_THE_GATES = [
  '前锋已到通州。漕船来不及开走，北骑坐在船头吃江南新米。\n城上问来的是哪一路兵，城下答得比守军的口令还快：「来吃饭的。」',
  '前锋已到通州。看漕仓的以为是京营来领粮，照例伸手要领状。\n城外的菜农先进了城，菜不卖了，白送给守门的，只求快些关门。',
  '前锋已到卢沟桥。他们在桥上数石狮子，数了两遍，数目不同。\n城里米价一日三涨，梯子也跟着涨：有人要看热闹，有人要翻墙。',
]
const SEEN_OFF = [
  '各路勤王兵陆续到京，旗号认不全，口音也听不全。敌见人多，驮着掳来的东西出了塞。',
  '勤王兵四面到了，先问粮在哪里，后问敌在哪里。敌不等他们问完，赶着牛羊出了塞。',
  '头一路勤王兵到时，敌已在装车。两边隔着河看了半日，第二天，对岸只剩下车辙。',
]
const SHUT_OUT = [
  '近郊大掠三日。都人说：朝廷的门关得真快，快得忘了门外还有人。',
  '城外烧了三夜，城上不用点灯。第四日开门，先进来的都是找人的。',
  '敌在近郊住了五日，走时把石磨也搬了。城上一直敲着鼓，听不见外头哭。',
]
const PAID_OFF = [
  '敌收了礼，当晚拔营。清流上疏不肯写「议抚」，一律写作「城下之盟」。',
  '使者回来，说敌将客气，还留了饭。言官问他吃的什么，他想了想，说是京郊的羊。',
  '银子当面过秤，敌退三十里，又差人来说少了一包。补上那一包，方才出塞。',
]
function capitalRaid(): Scene {
  const fallen = toll(S.forces.ming.reduce((sum, unit) => sum + atStake(unit), 0))
  const weakness = (unitOf('jingying')?.men ?? 3) < 2 ? '侦知京营疲弱，阙卫不固' : '侦知边镇空虚，墩台无人'
  const reason = S.expedition ? '侦知王师远征在外，畿内空虚' : weakness
  const alarmed = S.flags._invasion?.spots.some(({ prov }) => prov === CAPITAL) // there others stay when these have left
  const host = S.flags.raidFore ? '大队未动，先遣一支' : alarmed ? '一支留掠畿南，一支' : '' // the first is foretold for the next quarter
  return {
    tag: '边报 · 急',
    title: '兵薄京师 · 北骑入塞',
    body: `敌${reason}，${host}借道蒙古诸部，绕过边墙，${inTurn(AT_THE_GATES)}`,
    picture: 'bianjing',
    urgent: true,
    answers: [
      {
        t: '急诏天下勤王',
        hint: `国库-20万，敌饱掠自去，京师可全（须有兵三万）；诸军赴援${fallen}`,
        why: whyNoRelief(),
        change: { treasury: -20, authority: 2, army: 2 },
        also: callRelief,
        log: '北骑入塞，急诏勤王，敌饱掠自去',
        said: `${inTurn(SEEN_OFF)}（诸军${fallen}）`,
        ms: 4200,
      },
      {
        t: '坚壁清野，闭城自守',
        hint: '不战，而畿民受祸：民心-5、皇威-6、军心-4',
        closing: true,
        change: { people: -5, authority: -6, army: -4 },
        also: () => harmCapital(0.08, 8),
        log: '敌薄京师，闭城自守，畿辅涂炭',
        said: inTurn(SHUT_OUT),
        ms: 4600,
      },
      {
        t: '遣使军中诘责议抚',
        hint: '国库-15万，敌势稍缓；文官-6',
        why: S.treasury < 15 && '太仓不足十五万两——空手议抚，使者出不了城。',
        change: { treasury: -15, wenguan: -6 },
        also: () => daunt(0.05),
        log: '遣使敌营议抚',
        said: inTurn(PAID_OFF),
        ms: 4200,
      },
    ],
  }
}

function whyNoRelief(): string | false {
  if (S.troops < 3) return '天下之兵不足三万，无可调——诏书空下，勤王之师不至。'
  return S.treasury < 20 && '太仓不足二十万两——勤王之师无粮，行不到京。'
}
/** what an army loses on the way to the capital and before it */
const atStake = (unit: ArmyUnit): number => (unit.men > 0.5 ? canLose(unit, 0.3, 0.3) : 0)
function callRelief(): void {
  for (const unit of S.forces.ming) lose(unit, atStake(unit))
  harmCapital(0.03, 4)
  daunt(0.04)
}
function harmCapital(people: number, unrest: number): void {
  const capital = _provPop(CAPITAL)
  if (!capital) return
  thin(capital, people)
  gain(capital, 'unrest', unrest)
}

scenes({ 'capital-raid': capitalRaid })

declare module '../../core/state' {
  interface Flags {
    /** the last raid on the capital */
    bingboAt: QuarterStamp
  }
}
