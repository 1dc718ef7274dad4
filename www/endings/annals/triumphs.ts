import { eraTextYear } from '../../core/calendar'
import { DIRA } from '../../core/names'
import type { Endings } from './ending'

// What a reign has won. Most of it is only marked in the codex, and the reign goes on.
export const TRIUMPHS = {
  zx: {
    name: DIRA,
    verse: '残烛未灭，天先亮了。',
    hint: `收复辽东，安定陕西。${eraTextYear(1634, {})}以后，日月自会重明。`,
    honours: ['世祖', '光烈皇帝', 95, '日月重光，再造区夏；中兴之烈，比于光武。'],
    epitaph: '捷书入京，灯市上的灯一夜卖空。末一盏掌柜不肯卖，挂在了自家门口。',
  },
  zxnm: {
    name: '南明重光',
    verse: '向南退了多少里，便向北还了多少里。',
    hint: '京师虽失，南都犹在。自江南北伐复京，再收辽东，安陕西。',
    honours: ['世祖', '光烈皇帝', 97, '起自南都而尽复旧疆，其难十倍，其光亦十倍。'],
    epitaph: '还都的御舟过徐州，老船户不收船钱。他说当年送朝廷南下，多收过一份，记到今天。',
  },
  yuanmai: {
    name: '远迈汉唐',
    verse: '汉唐止步处，立了一块还没刻字的碑。',
    hint: '中兴之后，直捣建州，复朝鲜，定察哈尔，大开海禁。',
    epitaph: '凯旋的兵到了长城下，为难起来，不知该从哪一面叫门。墙两边都是大明。',
  },
  zaihun: {
    name: '再混寰宇',
    verse: '舆图画到了纸边，礼部去领更大的纸。',
    hint: '远迈汉唐之后，收地八处，太仓八百万两，民心八十，官吏清廉。',
    epitaph: '最远一国的贡使到京，贺的是三年前那场大捷。他在路上又听说了两场，来不及改国书。',
  },
  nm: {
    name: '弘光续统',
    verse: '北边的钟停了，南边的鼓接着敲。',
    hint: '京师将陷，而太子已在南京监国，国统便续得上。',
  },
  fuliao: {
    name: '辽左重光',
    verse: '宁远城头的红夷炮，炮口里鸟做了窝。',
    hint: '兴师收复，一城一城向东，直到沈阳。',
  },
  dingkou: {
    name: '流氛既靖',
    verse: '放下刀的人，先看自家的田还在不在。',
    hint: `诸路流寇散尽，陕西安枕。${eraTextYear(1629, {})}起便可望得。`,
  },
  kaihai: {
    name: '万国来海',
    verse: '月港添了十几种骂风浪的话。',
    hint: '海禁大开，再有新附之地三处，帆自己会来。',
  },
  shengshi: {
    name: '崇祯之治',
    verse: '米价落了，当铺改卖起了笔墨。',
    hint: `${eraTextYear(1636, {})}以后：辽东已复，太仓四百万两有余，民心过七十，官吏清廉。`,
  },
  pingmo: {
    name: '漠南底定',
    verse: '边墙上的烽火台，有人借去晒粮。',
    hint: '察哈尔一定，漠南便定。',
  },
  fuchao: {
    name: '东藩复国',
    verse: '朝鲜贡使走旧路，驿站的老马认得他。',
    hint: '东藩陷在敌手，要出兵去救。',
  },
  weihai: {
    name: '五地入版',
    verse: '户部新添五本册子，墨色各不相同。',
    hint: '新附之地，满五处。',
  },
  liwan: {
    name: '力挽狂澜',
    verse: '无天授，无旧藏，只凭两只手。',
    hint: '立白身之约入局；复辽东，定漠北，或成中兴，得一即是。',
  },
  liting: {
    name: '犁庭扫穴',
    verse: '赫图阿拉的井边，打水人说起山东话。',
    hint: '收复辽东还不算完，更东处另有一座老营。',
  },
  dayuan: {
    name: '大员重光',
    verse: '大员城头换旗那天，渔船照常出海。',
    hint: '海上有岛，借去久了。水师渡海，可以收回。',
  },
  mobeijing: {
    name: '漠北永靖',
    verse: '再往北，只剩下雪。',
    hint: '兴师收复的末一役，在漠北。',
  },
} satisfies Endings
