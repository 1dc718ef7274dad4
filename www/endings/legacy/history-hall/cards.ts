import type { GameState } from '../../../core/state'

export type Category = '武功' | '文治' | '宫闱' | '邦交'
export interface HistoryCard {
  id: string
  cat: Category
  name: string
  txt: string
  /** how it may be won */
  hint: string
}
const shelf = (cat: Category, ...cards: readonly [id: string, name: string, hint: string, txt: string][]): HistoryCard[] =>
  cards.map(([id, name, hint, txt]) => ({ id, cat, name, txt, hint }))

export const SG_CARDS: readonly HistoryCard[] = [
  ...shelf(
    '武功',
    ['sg_miping', '献俘太庙', '尽平流寇，献俘太庙', '流寇既平，献俘于太庙。礼官唱名，末一人应声迟，问之，乃昔年驿卒，等的是欠饷。'],
    ['sg_laoying', '捣营献捷', '捣毁流寇老营', '王师夜捣老营，得灶三千，汤犹热。将士不食，先以饲营中小儿。'],
    ['sg_zhuijiao', '穷寇务尽', '督军追剿，尽歼蛰伏残部', '残部匿于深山，官军循炊烟而入。烟尽之日，樵者始敢上山。'],
    ['sg_shouxiang', '受降班师', '征伐之中受其请降', '敌帅面缚诣军门，上命解其缚，还其佩刀，惟收其鞘。'],
    ['sg_liaoting', '犁庭扫穴', '竟犁庭之役', '王师入建州故寨，勒石纪功。石工不识字，依样凿之，无一误笔。'],
  ),
  ...shelf(
    '文治',
    ['sg_tingbian', '廷辩折冲', '党争炽时亲历廷辩', '两党廷辩，自辰至午，弹章互掷于地。上命内侍拾而合订为一册，题曰「同朝」。'],
    ['sg_tanzhang', '风闻弹章', '任左都御史，风闻弹章上达', '左都御史风闻言事，章上而满朝屏息。风从何来，不问；风过之后，墙上果有隙。'],
    ['sg_jinnuo', '金口玉言', '召对许下诺言，践约而成', '上于召对许臣一诺，及期而践。其臣已不敢记，史官记之。'],
    ['sg_wenke', '文王演易', '文王课集齐十二卦', '十二卦既备，上置签筒于架，曰：「天意朕已问遍，余下的，问人。」'],
  ),
  ...shelf(
    '宫闱',
    ['sg_daxuan', '三年大选', '下诏大选，册封淑女', '诏选淑女，入宫者携一匣，限尺许。有匣中惟盛故乡土者，册封之日，植兰其上。'],
    ['sg_gege', '草原凤凰', '纳台吉之女入宫', '台吉之女入宫，不惯履，廊下闻其足音轻重如行草上。上命撤廊砖三丈，易之以茵。'],
  ),
  ...shelf(
    '邦交',
    ['sg_heqin', '宗女出塞', '以宗女下嫁蒙古台吉', '宗女出塞，过居庸而不回首。送亲官还奏，言其车帘始终开一指。'],
    ['sg_cihun', '翁婿之亲', '赐婚宗女于藩属国王', '以宗女赐婚藩王，自是表文称臣之外，岁末另有家书一纸，问安而已，不言贡额。'],
    ['sg_guiyi', '正朔归一', '南明敌体消亡（降清/克定）', '南北两历并行，至是归一。江南老农检旧历，方知自己多过了一个闰月。'],
  ),
]

type Meter = 'authority' | 'army' | 'wenguan' | 'harem' | 'foreign' | 'fanbu'
/** what a full shelf brings, once a reign; `missing` is how a meter reads that a save lacks */
export const SG_CAT_REWARD: Readonly<
  Record<Category, { raises: readonly [meter: Meter & keyof GameState, by: number, missing: number][]; text: string }>
> = {
  武功: {
    raises: [
      ['authority', 5, 65],
      ['army', 3, 50],
    ],
    text: '皇威+5 · 军心+3——武功既昭，三军用命',
  },
  文治: { raises: [['wenguan', 4, 50]], text: '文官+4——文治既兴，清议归心' },
  宫闱: { raises: [['harem', 4, 50]], text: '后宫+4——宫闱既穆，六宫无怨' },
  邦交: {
    raises: [
      ['foreign', 4, 30],
      ['fanbu', 4, 45],
    ],
    text: '外夷+4 · 藩部+4——四裔向化，远人归心',
  },
}
export const CATEGORIES = Object.keys(SG_CAT_REWARD) as Category[]
