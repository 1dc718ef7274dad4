import { S } from '../../core/state'
import { GUESS, LANTERNS } from '../contests/riddles'
import type { StreetEvent } from '../form'
import { layOut, onTheStall, toBuy } from '../market'
import { inQuarter } from '../when'
import { ALL } from '../zones'

// 掌灯以后。同一处的几桩轮着来，所以哪一桩都经得起再遇见一回

export const NIGHTS: readonly StreetEvent[] = [
  // 鬼市的灯 · 只照货，不照脸 · 天一亮，剩下的是一地灯油
  {
    id: 'ng_guishi',
    zone: ['liuli'],
    w: 10,
    know: 2,
    text: '三更过了，琉璃厂的铺子都上了板，板外头却站满了人。没有吆喝。灯笼压得很低，只照货，不照脸；买的看中了，把手伸进卖的袖子里，捏几下，松开，或者再捏几下。\n你脚边的摊子铺着一块旧门帘。摊主看了看你的手，把灯往那边推了一寸。',
    choices: [
      { t: '蹲下来看货', next: 'shop', also: layOut, say: '他不说话，掀开门帘的一角。' },
      { t: '顺着墙根走开', say: '走出半条街，身后的灯一盏接一盏灭了。有人低声说：「那双手，没摸过秤。」' },
    ],
    scenes: {
      shop: {
        text: () => `三件东西，都不问来处。\n${onTheStall()}\n摊主拿指甲敲敲灯罩。这是催了。`,
        choices: () => [
          ...toBuy(
            '鬼市不赊账。摊主捏了捏你的荷包，把手抽了回去。',
            '两只手在袖子里捏定了价。东西用你自己的帕子包好，摊主头一回开口：「出了这条街，你没见过我，我也没见过它。」\n真假没有人替你看过。自己留下，有老掌眼可请；赐给了人，看他的脸色便知。',
          ),
          { t: '看看，不买', say: '门帘放下来。旁边的人立刻蹲到你蹲过的地方，那一块砖还是热的。' },
        ],
      },
    },
  },
  // 灯谜 · 谜条系在灯上，猜中了把灯吹灭 · 摊主盼人猜中，又怕天太早黑
  {
    id: 'ng_dengmi',
    zone: ['zhengyang'],
    w: 9,
    know: 2,
    when: inQuarter(1),
    text: '',
    choices: [GUESS, { t: '', fx: { fan: 1, qi: 1 }, page: ['fw_dengshi'], say: '' }],
    scenes: LANTERNS,
  },
  // 盲艺人的弦子 · 唱陕西的饥荒，地名一个一个唱过去 · 唱到自己村子，他跳过去了
  {
    id: 'ng_mangyi',
    zone: ['tianqiao'],
    w: 7,
    know: 2,
    text: '',
    choices: [
      { t: '', fx: { qi: 1, know: 2 }, page: ['fw_guci'], say: '' },
      { t: '', fx: { yl: 1 }, say: '' },
    ],
  },
  // 落第举子的考篮 · 夜宵摊上拿它装花生 · 他背得出取中的那篇文章，是他自己的
  {
    id: 'ng_juzi',
    zone: ['jiuguan'],
    w: 7,
    know: 2,
    text: '',
    choices: [
      { t: '', next: 'drink', say: '' },
      { t: '', fx: { yl: 1 }, say: '' },
    ],
    scenes: {
      // 他说出收了钱的考官
      drink: {
        text: '',
        choices: [
          { t: '', fx: { intel: 2 }, meets: ['luodi', '宵夜摊的落第举子'], say: '' },
          { t: '', fx: { know: 1, ry: 2 }, say: '' },
        ],
      },
    },
  },
  // 巡城御史的灯 · 队伍停下，灯抬高了一点 · 他看的是你的帽檐
  {
    id: 'ng_yushi',
    zone: ALL,
    w: 4,
    when: () => S.mifu.know >= 35,
    text: '',
    choices: [
      // 迎着他看。四成：他认了出来，街上从此有话；六成：他先移开了眼
      {
        t: '',
        luck: [
          { p: 4, fx: { know: -8 }, say: '' },
          { p: 6, fx: { know: 1 }, say: '' },
        ],
      },
      { t: '', say: '' },
    ],
  },
  // 馄饨挑子 · 一头是火，一头是碗，走起来火苗往后倒 · 最后一碗留给收更的
  {
    id: 'ng_huntun',
    zone: ['zhengyang'],
    w: 7,
    text: '',
    choices: [
      { t: '', fx: { qi: 1 }, page: ['cs_huntunye'], say: '' },
      { t: '', fx: { qi: 2, ry: 2 }, page: ['cs_huntunye'], say: '' },
    ],
  },
  // 更夫的梆子 · 敲了三十年，中间凹下去一块 · 他走快走慢，这条街便早睡晚睡
  {
    id: 'ng_gengfu',
    zone: ['tianqiao'],
    w: 6,
    text: '',
    choices: [
      // 四成：路上听见点什么
      {
        t: '',
        fx: { know: 2 },
        luck: [
          { p: 4, fx: { intel: 1 }, say: '' },
          { p: 6, say: '' },
        ],
      },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
  // 劫道的三条扁担 · 白天是挑夫，夜里拿的还是那条扁担 · 中间那个先问你冷不冷
  {
    id: 'ng_jiedao',
    zone: ['badahu'],
    w: 5,
    know: 2,
    text: '',
    choices: [
      // 「你们可知我是谁？」一半：吓住了；一半：挨了几下
      {
        t: '',
        fx: { yl: 1 },
        luck: [
          { fx: { yl: 1 }, say: '' },
          { fx: { energy: -3 }, say: '' },
        ],
      },
      // 把荷包扔过去
      { t: '', say: '' },
      // 喊巡更的
      { t: '', fx: { people: 1 }, say: '' },
    ],
  },
  // 麻袋 · 兜头罩下来，外头的人喊打拐子 · 袋子里有颗孩子的牙
  {
    id: 'ng_madai',
    zone: ['tianqiao'],
    w: 5,
    when: () => S.mifu.yanluo >= 20,
    text: '',
    choices: [
      { t: '', fx: { people: 2, ry: 1 }, say: '' },
      { t: '', fx: { know: 1 }, say: '' },
    ],
  },
]
