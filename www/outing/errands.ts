import { _q4Now, stampNow } from '../core/calendar'
import { chance, pick } from '../core/random'
import { own, S } from '../core/state'
import type { Here, Outcome, StreetEvent } from './form'
import { longestAgo, type OutingErrand } from './memory'
import { ZONES, type Zone } from './zones'

// Who knows him may ask a favour. It waits in its zone, and is met there before anything new.

interface Favour {
  zone: Zone
  /** one case after the other: what is asked, and how it goes */
  cases: readonly (readonly [asked: string, found: string])[]
  /** some people have a trouble of their own, in place of the first case */
  theirs?: Readonly<Record<string, string>>
  /** what comes of it when he does more than was asked */
  more: string
}
const FAVOURS: Readonly<Record<string, Favour>> = {
  find: {
    zone: 'tianqiao',
    cases: [
      ['一包抓好的药叫人顺走了，天桥有人专收这个', '东西就压在旧货摊的角上，上头搁着一只单鞋。摊主顺着你的眼睛看过去，价钱当场翻了两番。'],
      ['褡裢叫人剪断了绳子，钱不打紧，里头有把钥匙，多半流到了天桥', '卖旧货的说没见过，说完了，脚往后挪了挪，正好踩住那件东西的绳头。'],
      ['一面小铜镜叫人摸走了，听说有人在天桥见过', '找到了，垫在一只鸟笼底下。提笼子的不肯挪：「捡来的。挪开了，画眉站不平。」'],
    ],
    theirs: { laojun: '戍边时的铜腰牌丢了，多半落在天桥的旧货摊上' },
    more: '东西还了本主。你又叫人把天桥旧货摊上来路不明的都赎出来，挨家去还。一万两从内帑出去，有人领回一件，说不是他丢的，比他丢的好。',
  },
  word: {
    zone: 'jiuguan',
    cases: [
      ['给酒肆里的旧友捎一句话：那年的事，不怪你', '你把话说了。那人半天没有出声，倒满两只杯子，自己只端了一只。'],
      ['给酒肆里的旧友捎一句话：那笔旧账，清了', '「清了？」那人掰着指头算，算到一半停住，「这是把我欠的，也算进去了。」'],
      ['给酒肆里的旧友捎一句话：得空回来坐坐', '那人听完便往外走，走到门口又回来，问你：这话是笑着说的，还是板着脸说的？'],
    ],
    more: '话带到了。你又叫人去问，这条街上还有谁欠着谁，躲着不肯见面。一万两从内帑出去，那几日的酒肆里，尽是多年没有说过话的人，对坐着，还是不说话。',
  },
  solve: {
    zone: 'zhengyang',
    cases: [
      ['欠药铺的账到了期，讨账的在正阳门外堵着门', '街坊已经凑过一回，铜钱堆在门槛上，有几枚还带着面粉。数来数去，差一半。'],
      ['房东要收屋子，正阳门外等一个肯作保的人', '到了才知道，比说的还急。一家人已经坐在门外，铺盖卷搁在脚边，灶上的铁锅也抱了出来。'],
      ['同人起了争执，约在正阳门外说理，缺一个公道人', '对方正要走。听说是你来了，又坐回去，把原先的话从头说了一遍，比原先硬了三分。'],
    ],
    theirs: { mainv: '女儿病了，正阳门外的药铺要见了现银才肯抓好药' },
    more: '这一桩办了，你又叫人去问，街上同样的难处还有几家。一万两从内帑出去，分到第三日，还有人不信是白给的。',
  },
  visit: {
    zone: 'chaguan',
    cases: [
      ['茶馆里有位老友，多时不见，想知道他还在不在', '人还在，老得厉害。他没弄清是谁叫你来的，话倒说了一下午。'],
      [
        '从前天天在茶馆同桌的那位，有日子没有消息了，想托你去看一眼',
        '他常坐的那个位子空着。伙计说，挪到后头去了，那边不用爬台阶。你掀开帘子，他正往外张望。',
      ],
      ['同茶馆里的老友拌了嘴，拉不下脸，想托你去看看', '「怎么不自己来！」老人拍着桌子，拍完了，又低声问你，那条腿好些没有。'],
    ],
    more: '这一位安顿好了。你又叫人去问，城里一个人过日子的老人还有多少。一万两从内帑出去，各家茶馆添了一张靠炉子的桌子，坐的人都说，是替别人占的。',
  },
}
const favourOf = (errand?: OutingErrand): Favour | undefined => errand && own(FAVOURS, errand.kind)
const caseOf = (errand: OutingErrand): readonly [asked: string, found: string] => {
  const { cases } = favourOf(errand) ?? FAVOURS.visit!
  return cases[errand.way ?? 0] ?? cases[0]!
}
export const askedFor = (errand: OutingErrand): string => (!errand.way && own(favourOf(errand)?.theirs ?? {}, errand.npc)) || caseOf(errand)[0]
export const whoAsks = ({ npc }: OutingErrand): string => own(S.mifu.npc, npc)?.name ?? '旧识'

const MOST = 2
const KNOWN = 8
const isOpen = (errand: OutingErrand): boolean => !errand.done && errand.dueQ >= _q4Now() && !!favourOf(errand) && !!own(ZONES, errand.zone)
export const openErrands = (): OutingErrand[] => S.mifu.tasks.filter(isOpen)
const openIn = (zone: Zone): OutingErrand | undefined => openErrands().find((errand) => errand.zone === zone)

/** Once a quarter somebody may have a favour to ask. */
export function rollErrands(): void {
  const { mifu } = S
  if (mifu.taskQ === stampNow()) return
  mifu.taskQ = stampNow()
  mifu.tasks = openErrands()
  const people = Object.keys(mifu.npc)
  if (mifu.tasks.length >= MOST || !people.length || mifu.know < KNOWN || !chance(0.55)) return
  const kinds = Object.keys(FAVOURS).filter((kind) => !mifu.tasks.some((open) => open.kind === kind))
  const kind = longestAgo(kinds, (name) => `errand ${name}`, pick)
  const { zone, cases } = FAVOURS[kind]!
  const way = longestAgo([...cases.keys()], (i) => `errand ${kind} ${i}`, pick)
  const npc = longestAgo(people, (id) => `asks ${id}`, pick)
  mifu.tasks.push({ npc, kind, zone, way, dueQ: _q4Now() + 3, done: 0 })
}

const settle = (zone: Zone): void => {
  const errand = openIn(zone)
  if (errand) errand.done = 1
}
const THANKS: readonly (Outcome & { p: number })[] = [
  { p: 3, fx: { intel: 1 }, say: '事办妥了。过两日，托你的人寻了来，谢字没说几个，倒压低声音讲了一件衙门里的事。' },
  { p: 3, fx: { qi: 1 }, say: '事办妥了。托你的人逢人便说，说得比你做的多了一倍。' },
  { p: 4, say: '事办妥了。托你的人点点头：「我就知道，找你没错。」' },
]
export const ERRAND: StreetEvent = {
  id: 'errand',
  zone: [],
  know: 2,
  again: true,
  text: ({ zone }) => {
    const errand = openIn(zone)
    return errand ? `走到这里，你想起${whoAsks(errand)}托过的事：${askedFor(errand)}。\n正好是这条街。` : '你想了想，一时记不起是来做什么的。'
  },
  choices: [
    { t: '把这事办了', hint: '受人之托，忠人之事', next: 'do', say: '你放下别的，一路问过去。' },
    { t: '暂且搁下', hint: '下回再说', say: '今日另有心事。托你的人没有催，只是每回见你，眼睛先亮一下。' },
  ],
  scenes: {
    do: {
      text: ({ zone }) => {
        const errand = openIn(zone)
        return errand ? caseOf(errand)[1] : '事情比说的麻烦些，好在还来得及。'
      },
      choices: ({ zone }: Here) => [
        { t: '妥为料理', hint: '碎银小事', fx: { ry: 2, know: 2 }, also: () => void settle(zone), luck: THANKS },
        {
          t: '大手一挥，加倍周全',
          fx: { neichu: -1, ry: 3, qi: 1, know: 2 },
          also: () => void settle(zone),
          say: () => (favourOf(openIn(zone)) ?? FAVOURS.solve!).more,
        },
      ],
    },
  },
}
export const errandIn = (zone: Zone): StreetEvent | undefined => (openIn(zone) ? ERRAND : undefined)
export const whereTo = ({ zone }: OutingErrand): string => ZONES[zone].name.replace(' ', '')
