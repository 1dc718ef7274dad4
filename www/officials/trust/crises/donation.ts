import { change } from '../../../core/effects'
import { chance, int, pick } from '../../../core/random'
import { provHeld } from '../../../core/reign/lands'
import { flagsHold } from '../../../core/saves/check'
import { number } from '../../../core/saves/shapes'
import { tip } from '../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { gain, loss, S } from '../../../core/state'
import { afresh, inTurn } from '../../../core/wordings'
import { avgGraft } from '../../offices/at-court'
import { isFree } from '../../register/out-of-office'
import { courtShift } from '../trust'

// The treasury is nearly empty, and the richest men of the realm plead poverty.

const EMPTY = 70
const CORRUPT = 50

export function jcDonate(): void {
  if (S.treasury >= EMPTY || S.year < 1629 || (S.flags._jcDonateY ?? 0) >= S.year) return
  S.flags._jcDonateY = S.year
  const corrupt = S.officials.filter((official) => isFree(official) && (official.graft ?? 0) >= CORRUPT).length
  raise('ministers-plead-poverty', Math.round(avgGraft()), corrupt)
}

/** how they show that they have nothing, and how the day ends if they are believed, or must pay */
const PLEAS: readonly (readonly [shown: string, aside: string, spared: string, pressed: string])[] = [
  [
    '次日上朝，满殿的官靴都打了补丁；有一位补得急，线头还带着针。某侍郎奏称家中已在典卖祖田，典当铺的东家，正是他的内弟。',
    '前朝也劝过捐，有位国丈捐了一万，皇后悄悄给他五千，他留下两千，交上三千。',
    '散朝时补丁少了一半，颂声多了一倍',
    '典当铺门口，轿子排到了街角',
  ],
  // 街上没有一顶轿子 · 满朝走着来，泡是新的 · 买马的人牵着马等他散朝
  [
    '次日街上没有一顶轿子，满朝的人都走着来，有几位走得一瘸一拐，脚上的泡是新的。某大臣奏称马也卖了；买马的人牵着那匹马，在宫门外等他散朝。',
    '户部算了算，今早歇在各家院里的轿子若都卖了，够城外大营吃六日。',
    '宫门外的轿子已经候着，一顶不少',
    '交银那日，轿子又都上了街，里头坐的是银箱',
  ],
  // 欠条一叠 · 户部照着去还 · 米铺便是他家开的
  [
    '次日递上来的是一叠欠条：某侍郎欠着米铺，某少卿欠着裁缝，某御史欠着自己的管家。户部派人照欠条去问，米铺掌柜认得那位侍郎，说他是东家。',
    '只有一个九品司务捐了四钱，附信求别写他的名字：家里不知道他还有四钱。',
    '欠条各自领回，有一张没有人认',
    '欠着米铺的那位侍郎头一个交足，银锭上还贴着米铺的红纸',
  ],
]
const COUNTED = ['户部把这个数写在折子末尾，字比别处小一号。', '户部报完这个数，殿上没有人接话。', '户部数了两遍，第二遍只用了一盏茶的工夫。']
function ministersPleadPoverty(graft: number, corrupt: number): Scene {
  const left = Math.round(S.treasury) // the quarter's pay goes out before this is read
  const seized = Math.min(220, 60 + 2 * graft + 12 * corrupt)
  const [shown, aside, spared, pressed] = inTurn(PLEAS)
  return {
    tag: '国用 · 告竭',
    title: '太仓将竭 · 廷臣捐输',
    body: `太仓${left < 0 ? `倒欠 ${-left}` : `存银 ${left}`} 万两。${inTurn(COUNTED)}\n诏下劝捐。${shown}\n厂卫另有一纸：天下官员贪墨均 <b>${graft}</b>，其中墨至五十以上者 <b>${corrupt}</b> 员。${aside}`,
    answers: [
      {
        t: '温言劝捐，观其人臣之心',
        hint: '所得有限（太仓+15~30）· 士绅-1——情面两全，然杯水车薪',
        change: { gentry: -1 },
        also: () => collect(15 + int(0, 15), '劝捐得银', (sum) => `温言既下，诸臣量力而捐，得银 ${sum} 万——各人的数目，与品级正好相反。士绅-1。`),
      },
      {
        t: '严旨摊派，按品起数',
        hint: '太仓+50~80 · 文官-4 · 士绅-3 · 君臣相疑+4——体面不再，然能济燃眉',
        change: { wenguan: -4, gentry: -3 },
        also: () => {
          courtShift(-4)
          collect(50 + int(0, 30), '摊派捐输得银', (sum) => `按品起数，得银 ${sum} 万。${pressed}。文官-4，士绅-3，君臣相疑+4。`)
        },
      },
      {
        t: '厂卫核产 · 按赃起捐',
        hint: `按贪墨起数（太仓+${seized} 上下）· 文官-8 · 士绅-6 · 君臣相疑+8 · 或激一省之变——要钱，还是要人`,
        change: { wenguan: -8, gentry: -6 },
        also: () => squeeze(seized),
      },
      {
        t: '罢了——朕不做这恶人',
        hint: '太仓如故 · 君臣+2——诸臣额手，颂陛下仁厚',
        also: () => courtShift(2),
        log: '捐输之议遂寝',
        said: `捐输之议遂寝。${spared}。君臣+2。`,
        ms: 4000,
      },
    ],
  }
}
scenes({ 'ministers-plead-poverty': ministersPleadPoverty })

function collect(sum: number, noted: string, told: (sum: number) => string): void {
  change({ treasury: sum })
  S.log.push(`${noted} ${sum} 万`)
  tip(told(sum), 4600)
}

const FOUND = [
  '有一家的银子是从棺材里抬出来的，棺材里没有人。',
  '有一家先把算盘珠子拆了，缇骑自己带着。',
  '末一家抬出来的箱子，封条还是解京那年的。',
  '有一家说银子都借给了亲戚，亲戚那晚全住在他家后院。',
]
function squeeze(sum: number): void {
  courtShift(-8)
  change({ treasury: sum })
  for (const official of S.officials) if (!official.dead && (official.graft ?? 0) >= CORRUPT) loss(official, 'graft', 6, 10)
  S.log.push(`厂卫核产起捐 ${sum} 万`)
  const open = Object.keys(S.provinces).filter(provHeld)
  const stirred = chance(0.12) && open.length ? pick(open) : ''
  if (stirred) gain(S.provinces[stirred]!, 'unrest', 10, 95)
  const incited = stirred && `<br><b>然${stirred}缙绅鼓噪，煽动佃户抗缴——彼处动乱+10。</b>`
  tip(`缇骑登门，按赃起捐，得银 ${sum} 万。${afresh('按赃起捐', FOUND)}文官-8，士绅-6，君臣相疑+8。${incited}`, 5600)
}

flagsHold({ _jcDonateY: number })
declare module '../../../core/state' {
  interface Flags {
    /** the year of the last donation drive */
    _jcDonateY: number
  }
}
