import { fxText } from '../../../../../core/effects'
import { provHeld } from '../../../../../core/reign/lands'
import { flagsHold } from '../../../../../core/saves/check'
import { number } from '../../../../../core/saves/shapes'
import { type Scene, scenes } from '../../../../../core/shell/scene'
import { gain, loss, S } from '../../../../../core/state'
import { inTurn } from '../../../../../core/wordings'
import { _DP } from '../../../../../military/minds/record'
import { CAPITAL, jinStands } from '../../../../../military/raids/later-jin'
import { lastRaid } from '../../../../../military/register/calm'
import { askFirst, type Turn } from '../turn'

// Every other autumn from 1636 on the horsemen of the north come for the capital, as long as it is ours.

const STATIONS: readonly (string | undefined)[] = [CAPITAL, '北直隶', '京师']
/** fewer than this, in ten-thousands, frighten nobody */
const GUARDS = 3

export function raidCapital(turn: Turn): void {
  const { year, quarter, flags, forces } = S
  const isDue = year >= 1636 && year % 2 === 0 && quarter === 3 && flags._drsYr !== year
  const comesAnyway = !!flags.raidFore // foretold, and due in this very settlement
  if (turn.taken || !isDue || comesAnyway || !jinStands() || forces.qing.men < 1 || !provHeld(CAPITAL)) return
  flags._drsYr = year
  const guards = forces.ming.reduce((sum, { prov, men }) => sum + (STATIONS.includes(prov) ? men : 0), 0)
  askFirst(turn, 'press-great-raid', guards < GUARDS ? 1 : 0)
}

const AGAIN = /上回|从前/
/** He has come before, or nobody says so. */
const ofThisRaid = (told: readonly string[]): readonly string[] => (lastRaid() ? told : told.filter((line) => !AGAIN.test(line)))
const ROADS_IN = [
  '绕道毁边墙而入，前锋已过通州',
  '从上回堵过的缺口进来，堵口用的是木头，前锋已到良乡',
  '分两路入边，一路走白天，一路走夜里，前锋在昌平会齐',
]
const SEEN = [
  // 粮船 · 不敢点灯 · 两边岸上都有马
  '通州的粮船连夜下行，撑船的不敢点灯，只听见两边岸上都有马。',
  // 战书 · 乡下人送来，骑马的给了他一个饼 · 饼他没有吃
  '有个乡下人送来一封战书，说骑马的人给了他一个饼，叫他带的。饼他攥着，没有吃。',
  // 钟 · 西山寺里撞了一夜 · 替走夜路的人指方向
  '西山的寺里撞了一夜钟，和尚说，是替逃难的人指方向。',
  '破关那夜，守将正在过寿，寿桃还没有切。',
  '逃进城的人说，敌骑问路，问的是哪一家有骡子。',
  '走的还是从前那条路；路边从前烧过的村子，刚盖好屋顶。',
]
const MUSTERED = ['九门点名，名册翻到一半，人已经点完了。', '九门分兵，分到第七门便没有人了，余下两门先上了锁。', '城上的旗插得很密，旗下没有人。']
const LADEN = [
  '城外火光照了一月，守陴的人夜里不用点灯。敌去时车重，走得比来时慢，也没有人追。',
  '九门闭了二十日。敌营拔起那天，城头有人数车，数到天黑，后头还有。',
  '敌去那日，乡民爬上土坡认自家的牲口。牲口跟在敌营的车后头，回头叫了几声，也走了。',
]
function greatRaid(isWeak: 0 | 1): Scene | undefined {
  if (!provHeld(CAPITAL)) return
  const capital = S.provinces[CAPITAL]!
  const guards = isWeak
    ? `<b>京营见兵不足三万。</b>${inTurn(MUSTERED)}若任其饱掠，皇威必大挫。`
    : '畿内各营合起来，尚可守住九门。然敌来如风，不可轻之。'
  const others = S.flags._invasion?.spots.some(({ prov }) => prov === CAPITAL) ? '畿南另有一支，没有走。' : '' // their alarm is told next
  const silver = Math.round(Math.min(16 * _DP().breachK, Math.max(0, S.treasury + 50))) // nobody is robbed into a deeper debt
  const robbed = fxText({ treasury: -silver, grain: -Math.round(Math.min(8, S.grain)) })
  return {
    tag: '⚡ 敌变',
    title: '大入塞 · 北骑薄畿辅',
    picture: 'bianjing',
    urgent: true,
    must: true,
    body: `北骑不走山海关，${inTurn(ofThisRaid(ROADS_IN))}。京师戒严。${S.flags.raidFore ? '塘报说的是来季：这是先到的一路，大队还在边外。' : ''}${inTurn(ofThisRaid(SEEN))}\n${guards}`,
    answers: [
      {
        t: '急诏各镇入卫勤王',
        hint: '漕粮-10 · 国库-10 · 精力-3 → 入卫师集，劫掠大减（动乱+4、皇威-2）',
        why: (S.grain < 10 && '漕粮不足十万石。') || (S.treasury < 10 && '国库不足十万。'),
        change: { grain: -10, treasury: -10, energy: -3, authority: -2 },
        also: () => gain(capital, 'unrest', 4, 95),
        log: '诏各镇入卫，劫掠边堡即还',
        said: `各镇兵到，旗号连了三十里。敌掠数座边堡而去，临走把边墙的缺口又拆宽了些。${others}（北直隶动乱+4、皇威-2）`,
        ms: 4800,
      },
      {
        t: '闭城坚守，任彼饱掠',
        hint: `不费兵粮 → 畿辅残破：户口、太仓、漕粮皆损${isWeak ? '，皇威大挫' : '，皇威受损'}`,
        change: { grain: -8, authority: isWeak ? -8 : -5, people: isWeak ? -2 : 0 },
        also() {
          gain(capital, 'unrest', 10, 95)
          if (capital.popN) loss(capital, 'popN', capital.popN * 0.04, 10)
          loss(S, 'treasury', silver, -50)
        },
        log: '敌大入塞，饱掠畿辅',
        said: `${inTurn(LADEN)}${others}${robbed && `${robbed}。`}${isWeak ? '辇毂受辱，皇威大挫（-8）、民心-2。' : '皇威-5。'}`,
        ms: 5200,
      },
    ],
  }
}
scenes({ 'press-great-raid': greatRaid })

flagsHold({ _drsYr: number })
declare module '../../../../../core/state' {
  interface Flags {
    /** the year of the last great raid */
    _drsYr: number
  }
}
