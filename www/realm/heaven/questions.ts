import { _q4, _q4Now, type QuarterStamp, stampNow } from '../../core/calendar'
import { applyEffect, change, type Effect } from '../../core/effects'
import { chance } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { inSouth } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, S } from '../../core/state'
import { unheard } from '../../core/wordings'
import { _shipPower } from '../buildings/arsenal/stock'

// Portents and alarms that ask for the emperor's answer, at most one a year.

interface Portent extends Pick<Scene, 'tag' | 'title'> {
  id: string
  text: string
  if?: () => boolean
  choices: readonly Choice[]
}
interface Choice {
  t: string
  hint: string
  effect?: Effect
  fn?: () => void
}

const CAPITAL = '京师(北直隶)'
/** The tribes think less than half well of us: they lean the other way. */
const areCool = (): boolean => S.fanbu < 50
function stir(unrest: number, ...provinces: string[]): void {
  for (const name of provinces) if (S.provinces[name]) gain(S.provinces[name], 'unrest', unrest, 95)
}
function calm(unrest: number, ...provinces: string[]): void {
  for (const name of provinces) if (S.provinces[name]) loss(S.provinces[name], 'unrest', unrest, 5)
}

const HEAVEN_MODAL: readonly Portent[] = [
  {
    id: 'bailu',
    tag: '祥瑞 · 上林',
    title: '白鹿之瑞',
    if: () => !inSouth(),
    text: '上林苑监进白鹿一头，通体如雪，礼部连夜拟好了贺表。养鹿的老军跪在栏边，说它去岁还是黄的，病了一冬，毛便成了这个颜色。郎中命他退下，他退了两步，又问：贺过之后，能不能请个兽医？',
    choices: [
      { t: '受之，告庙称贺', hint: '皇威+3、文官-3——慕虚名之议，免不了了', effect: { authority: 3, wenguan: -3 } },
      { t: '却之：朕不尚祥瑞', hint: '文官+3、民心+1——却瑞之诏一出，清议翕然', effect: { wenguan: 3, people: 1 } },
      { t: '付史馆存疑，不贺亦不却', hint: '皇威+1——两不得罪，亦两无所得', effect: { authority: 1 } },
    ],
  },
  {
    id: 'huixing',
    tag: '钦天监',
    title: '彗星见于东井',
    if: () => _q4Now() - _q4(S.memCool.jy_zaixiang) >= 4, // a memorial has not just asked him to fast
    text: '彗星见于东井，芒长丈余，五夜不灭。监正引旧占，说主兵主饥；历局的人架起窥筒看过，说它自有道路，走完便走。两边各呈一图，画的是同一颗星，尾巴却一东一西。今夜满城的人都在屋顶上，一半看星，一半望着宫里的灯。',
    choices: [
      { t: '避殿减膳，下诏修省', hint: '精力-4、皇威+2、文官+2——帝王低头于天，天下反以为圣', effect: { energy: -4, authority: 2, wenguan: 2 } },
      { t: '天变不足畏，朝政照旧', hint: '皇威-3、文官-2——言官的折子，怕是要淹了通政司', effect: { authority: -3, wenguan: -2 } },
    ],
  },
  {
    id: 'wokou',
    tag: '市舶提举司',
    title: '倭寇窥伺海疆',
    text: '福建外洋来了十一艘倭船，不靠岸，也不走。渔户说，船上人讲的是漳州话，昨日还拿刀鞘换去两篓橄榄。三十艘糖船挤在港里不敢出洋，舱里潮湿，货主每日尝一回舱底的水，一日比一日甜。',
    if: () => S.seaOpen >= 2 && !S.flags.nihonTrade && !S.dominions.日本 && provHeld('福建'),
    choices: [
      { t: '遣舟师出海剿之', hint: '国库-8。胜算系于舟师船力：船足则十拿九稳，船少则徒费火药', effect: { treasury: -8 }, fn: huntPirates },
      { t: '暂闭海口，倭船去后再开', hint: '外夷-3——因噎废食，番商也一同关在港外', effect: { foreign: -3 } },
      {
        t: '责成市舶司自募护舶',
        hint: '不费银——福建动乱+4，商民自危',
        fn() {
          stir(4, '福建')
          tip('护舶之费转嫁行商，闽海商民啧有烦言。', 3600)
        },
      },
    ],
  },
  {
    id: 'menggu',
    tag: '兵部·职方司',
    title: '蒙古叩边',
    text: '蒙古二千骑叩山西边口，赶走牛羊，却绕开了堡子。职方司请出塞追剿。守口参将另有一揭：来骑带着锅，也带着孩子，塞外今年没有长草；他们在墙下问了三回，往年开市的那扇门，是不是这一扇。',
    if: () => areCool() && !S.dominions.察哈尔部 && S.year >= 1629 && provHeld('山西') && provHeld(CAPITAL),
    choices: [
      {
        t: '督边军出塞驱剿',
        hint: '国库-10、精力-3。胜算系于军心与沿边城防——胜则藩部+3、威+2',
        effect: { treasury: -10, energy: -3 },
        fn: driveMongols,
      },
      { t: '许以市赏，羁縻之', hint: '国库-12、藩部+6——隆庆和议旧法，买边境数年之安', effect: { treasury: -12, fanbu: 6 } },
      {
        t: '闭关严守，不与计较',
        hint: '不费银——山西、北直隶动乱+3，边民寒心',
        fn() {
          stir(3, '山西', CAPITAL)
          tip('坚壁清野，寇饱掠自去——边民颇有怨言。', 3600)
        },
      },
    ],
  },
  {
    id: 'tusi',
    tag: '兵部·西南塘报',
    title: '土司窥边',
    text: '边外土司聚兵三寨，云南的界桩一夜往里走了五里。巡检命人搬回，次日又来；如是三回，第四回桩上挂了一封信，汉字写得工整，问的是前年许他的袭职文凭，走到哪里了。',
    if: () =>
      areCool() &&
      !S.flags.mianVassal &&
      S.year >= 1630 &&
      provHeld('云南') &&
      provHeld('贵州') &&
      ((S.provinces.云南!.fort ?? 4) <= 4 || S.army < 40),
    choices: [
      { t: '调滇黔兵弹压', hint: '国库-8、精力-2——军心足则一鼓可平', effect: { treasury: -8, energy: -2 }, fn: subdueChieftains },
      { t: '遣官抚谕，结以恩信', hint: '国库-5、藩部+4——恩威并施，花钱买个安稳', effect: { treasury: -5, fanbu: 4 } },
      { t: '置之不问', hint: '西南渐不安——云南、贵州动乱各+4', fn: () => stir(4, '云南', '贵州') },
    ],
  },
]

// ---- what only the outcome shows

function huntPirates(): void {
  const power = _shipPower()
  if (chance(0.3 + Math.min(0.55, power / 50))) {
    change({ foreign: 2, treasury: 6 })
    return tip('舟师追及外洋，夺船三艘，余舶东遁。俘虏里有个舵工，先问这边一月给多少。（外夷+2、国库+6）', 4000)
  }
  change({ army: -2 })
  tip(`炮响了一夜，倭船一艘未沉，天明都在射程之外。舟师现有船力仅 ${power}——欲靖海氛，先往【军械局】船厂添造。（军心-2）`, 4000)
}

function driveMongols(): void {
  if (chance(0.25 + S.army / 200 + (S.provinces.山西?.fort ?? 5) / 40)) {
    change({ fanbu: 3, authority: 2 })
    return tip('边军出塞二百里，来骑弃营北走，锅里的水还滚着。（藩部+3、皇威+2）', 4000)
  }
  stir(5, '山西')
  change({ army: -3 })
  tip('边军追了三日，只追着马粪；回到口内，被掠的正是出兵的那座堡。（山西动乱+5、军心-3）', 4000)
}

function subdueChieftains(): void {
  if (chance(0.3 + S.army / 160)) {
    change({ authority: 2 })
    calm(4, '云南', '贵州')
    return tip('滇黔兵合，三寨缴械。界桩搬回原处，土司亲手扶着，看人夯实。（皇威+2，云南、贵州动乱-4）', 4000)
  }
  stir(6, '云南')
  tip('官兵入山十日，寨门座座敞着，灶冷缸空；粮尽而还，界桩又近了五里。（云南动乱+6）', 4000)
}

// ---- how it comes up

export function tryHeavenModal(): boolean {
  if (S.dead || stampNow() - (S.flags.heavenModalAt ?? 0) <= 3 || !chance(0.2)) return false
  const pool = HEAVEN_MODAL.filter((portent) => portent.if?.() ?? true)
  const portent = unheard('天问', pool, ({ id }) => `天问 ${id}`)
  if (!portent) return false
  S.flags.heavenModalAt = stampNow()
  return raise('portent', portent.id)
}

function portent(id: string): Scene | undefined {
  const row = HEAVEN_MODAL.find((known) => known.id === id)
  if (!row) return
  const { tag, title, text, choices } = row
  return {
    tag,
    title,
    body: text,
    answers: choices.map(({ t, hint, effect, fn }) => ({
      t,
      hint,
      log: `${title}：${t}`,
      also() {
        applyEffect(effect, true)
        fn?.()
      },
    })),
  }
}
scenes({ portent })

declare module '../../core/state' {
  interface Flags {
    /** the last quarter in which a portent asked for an answer */
    heavenModalAt: QuarterStamp
    /** Burma pays tribute */
    mianVassal: 1 | boolean
  }
}
