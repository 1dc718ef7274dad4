import { jinFled } from '../../../core/reign/later-jin'
import { regEnding } from '../../../core/saves/record'
import { S } from '../../../core/state'
import { stageOf } from '../stages'
import { isolateJin, jinMen, laterJin, reward } from './enemies'
import type { WarTarget } from './target'

// The great wars. Where no end is told, the court settles what the victory brings.

const tenth = (value: number): number => Math.round(value * 10) / 10
/** he was never stronger than in the years after he took the walls */
const inHisPrime = (): number => (S.year < 1632 ? 12 : S.year <= 1637 ? 5 : 0)

export const CAMPAIGNS: readonly WarTarget[] = [
  {
    id: 'liao',
    name: '辽东之役',
    foe: '后金/清',
    need: '精锐十万、粮饷充足',
    terr: 'plain',
    foeComp: '八旗重骑 · 汉军炮队',
    desc: '自广宁而东，五战方到沈阳。关外的堡子，丢一座只要一个早晨，收一座要先问粮车走到了哪里。沈阳当年是有人从里头开的门，如今守门的，也还是他。',
    stages: ['广宁之役', '锦州之役', '松山之役', '辽阳之役', '沈阳决战'],
    enemy() {
      const [men, won] = [jinMen(), stageOf('liao')]
      return tenth(men * (2.3 + 0.42 * won) + inHisPrime() + (won >= 4 ? 0.6 * men : 0))
    },
    onWinStage: '王师拔其城，辽民开门，捧出灶台下埋了多年的黄册。',
    onFinal: '沈阳既下，皇太极弃城东走，案上茶尚温。全辽二十五卫，复归版图。',
  },
  {
    id: 'jianzhou',
    name: '犁庭之役',
    foe: '后金残部',
    need: '复辽之后、精锐八万',
    terr: 'siege',
    foeComp: '老寨步甲 · 噶布什贤死士',
    desc: '沈阳虽复，余众退守赫图阿拉。老寨在山上，水在山下，围久了两边都渴。他们已无别处可退，所以最难打的，是最后那一里路。',
    stages: ['抚顺之役', '赫图阿拉决战'],
    enemy: () => tenth(1.8 * jinMen() + 3),
    onWinStage: '抚顺马市重开，旧秤还挂在梁上，秤砣不知去向。',
    onFinal: '老寨既破，自神案下得「七大恨」誓书一通。诸将围着灯传看，念到第七条，天已亮了。',
  },
  {
    id: 'chahar',
    name: '漠南之役',
    foe: '察哈尔部',
    need: '边军可用',
    terr: 'steppe',
    foeComp: '蒙古轻骑 · 帐下弓手',
    desc: '察哈尔领大明的赏银，也烧大明的墩台。漠南只有归化一座城，破城容易，追人难。边军出塞，先数水囊，后数刀。',
    stages: ['归化城之役', '漠南逐北'],
    enemy: () => 12 + 5 * stageOf('chahar'),
    onWinStage: '归化城献门，市圈里的茶砖，垒得比女墙还高。',
    onFinal: '漠南诸部会于敖包之下，缴还历年冒领的赏单。宣大边墙，一夜无烽。',
  },
  {
    id: 'korea',
    name: '援鲜复国之役',
    foe: '清·驻朝偏师',
    need: '辽海无警、舟师可渡、精锐八万',
    terr: 'mount',
    foeComp: '驻朝旗兵 · 朝鲜伪军',
    get desc() {
      return S.year < 1637
        ? '丁卯之盟以后，北兵留人在义州，年年催粮、催布、催互市。朝鲜国王照给，私下仍用天朝的历日。渡江去，是替人家解围，粮草得自己带。'
        : '朝鲜国王在山城写了降书，私下仍打听天朝的历日。义州扼江，平壤当道，汉城却是人家的都城：打得进去，还要让人家住得回来。'
    },
    stages: ['义州之役', '平壤之役', '汉城复国'],
    enemy: () => tenth(1.45 * jinMen()),
    onWinStage: '前军克城，父老迎于道左，开口先问今年是天朝哪一年。',
    onFinal: '汉城光复。国王率百官出迎，把藏在宗庙夹墙里的大明诰命捧了出来。',
  },
  {
    id: 'beifa',
    name: '北伐复京',
    get foe() {
      return jinFled() ? '踞京之寇' : '清·定鼎之师'
    },
    need: '精锐十万、粮饷充足——偏安非久计',
    terr: 'plain',
    get foeComp() {
      return jinFled() ? '老营马队 · 降军 · 裹挟之众' : '八旗主力 · 汉军炮队 · 绿营新附'
    },
    desc: '南渡以来，奏疏里「北都」二字越写越小。此番出师，济南是门，京师是堂，通州是漕船的尽头。粮在江南，路在山东，走完才算回家。',
    stages: ['济南之役', '京师收复战', '通州决战'],
    enemy: () => 3 * jinMen(),
    onWinStage: '王师北进，沿途有人翻出旧网巾，在井边对着水戴。',
    onFinal: '京师九门次第而开。太庙的锁锈死了，守庙的老军说：钥匙臣一直带着，只是没有油。',
    nanming: true,
  },
  {
    id: 'nihon',
    name: '东征日本之役',
    foe: '日本·德川幕府',
    need: '月港开海、舟师足用',
    terr: 'sea',
    foeComp: '铁炮队 · 刀足轻 · 大筒',
    desc: '对马、九州、山阳道，一岛一关，末了才到大坂城下。铁炮列阵，三发而退，尚可对付；难料的是风。元人两度东来，船板至今有人拾得。',
    stages: ['对马岛之役', '九州之役', '山阳道之役', '大坂受降'],
    enemy: () => 15 + 3 * stageOf('nihon'),
    onWinStage: '舟师夺其津口，先来军前说话的，是替大名看仓的米商。',
    onFinal: '大坂受降。江户遣使捧国书来，另附长崎码头图一张，愿与天朝开市。',
    sea: 2,
    storm: true,
    finalFx() {
      S.flags.nihonTrade = 1
      reward({ treasury: 60, foreign: 10 }, '东征奏凯，日本开市')
    },
  },
  {
    id: 'annamw',
    name: '征安南之役',
    foe: '安南·郑主',
    need: '两广滇兵可用',
    terr: 'mount',
    foeComp: '象兵 · 藤牌兵',
    desc: '郑主奉黎家为王，自己坐在帘子前头。谅山多象，象怕火，也怕自家的鼓。两广、云南之兵走得惯山路，走不惯的是四月以后的雨。',
    stages: ['谅山之役', '升龙受降'],
    enemy: () => 10,
    onWinStage: '前锋破关，象奴牵两头伤象来降，只求军医先看象。',
    onFinal: '升龙开城。黎氏、郑氏各递一道降表，出自同一个书手。岁贡自今加倍。',
    finalFx() {
      Object.assign(S.flags, { annamTribute: 1, annamDouble: 1 })
      reward({ foreign: -6 }, '征安南奏凯，岁贡加倍')
    },
  },
  {
    id: 'miandianw',
    name: '征缅甸之役',
    foe: '缅甸·东吁王朝',
    need: '滇兵可用',
    terr: 'mount',
    foeComp: '象兵 · 土司弩手',
    desc: '三宣六慰的土司，腰间挂大明的印，年节走阿瓦的礼。滇兵出腾越，到麓川要过九条江，桥是现砍现搭的，回程未必还在。',
    stages: ['麓川之役', '阿瓦城下'],
    enemy: () => 9,
    onWinStage: '诸土司来迎，人人从箱底取出旧印，印泥是新蘸的。',
    onFinal: '阿瓦城下受降，三宣六慰复听号令。封诏未及写完，已有人来问：历年欠的贡，可否一笔勾了？',
    finalFx() {
      S.flags.mianVassal = 1
      reward({ foreign: 4 }, '征缅奏凯，三宣六慰复归')
    },
  },
  {
    id: 'khalkhaw',
    name: '漠北之役',
    foe: '喀尔喀诸部',
    need: '精锐八万、粮草转运',
    terr: 'steppe',
    foeComp: '帐下轻骑',
    desc: '漠北诸台吉冬聚夏散，大军逐北千里，常常只追上几口冷灶。粮车走三日，便要留下一日的粮喂拉车的牛。',
    stages: ['斡难河逐北', '杭爱山受降'],
    enemy: () => 8 + 4 * stageOf('khalkhaw'),
    onWinStage: '逐北至河，诸部弃帐而走，羊群自己跟着王师回了营。',
    onFinal: '杭爱山下立石受降，诸台吉称藩。石匠落凿前问：这一回，可要留几行空处？',
    finalFx() {
      isolateJin(1)
      reward({ fanbu: 10, army: 5 }, '漠北扬威，喀尔喀称藩')
    },
  },
  {
    id: 'yeerqiangw',
    name: '西域之役',
    foe: '叶尔羌汗国',
    need: '劳师远征，粮运万里',
    terr: 'steppe',
    foeComp: '回部骑军 · 城郭守兵',
    desc: '嘉峪关外，绿洲一处一处，像断了线的珠子。哈密可以屯粮，叶尔羌可以受降，中间的水比酒贵。城郭之兵不多，只看走到城下时，我军还剩多少。',
    stages: ['哈密西进', '叶尔羌城下'],
    enemy: () => 7,
    onWinStage: '哈密献城。城中老者尚藏永乐年的敕书，给沙子磨得只剩年号。',
    onFinal: '叶尔羌汗遣子入侍，绢马之路复通。头一队驼商走到嘉峪关，守关千户不会写过所，翻了一夜旧档。',
    finalFx() {
      S.flags.yeerTrade = 1
      reward({ treasury: 20 }, '西域称臣，绢马复通')
    },
  },
  {
    id: 'kuye',
    name: '东极宣慰',
    foe: '苦夷诸部',
    need: '开海二重、辽海无警、舟师可渡',
    terr: 'sea',
    foeComp: '诸部猎手',
    desc: '东海极处有大岛，诸部渔猎为生，无城可攻，无王可降。名为一役，不过舟师靠岸，宣敕颁冠带；真要防的是浮冰。',
    stages: ['东极之抚'],
    enemy: () => 3,
    onWinStage: '舟师抵岛，诸部隔着雾望了三日，第四日拿鱼来换针。',
    onFinal: '诸部受冠带，岁贡貂皮。问其疆界，酋长指着海说：冰到哪里，便到哪里。',
    sea: 2,
  },
  {
    id: 'taiwanw',
    name: '大员之役',
    foe: '红毛夷（和兰）',
    need: '开海二重、舟师可用',
    terr: 'sea',
    foeComp: '红夷铳手 · 夹板船',
    desc: '红毛夷在大员筑城，鹿皮抽税，渔船也抽税。先扬威澎湖，断其来船，再临大员。城上的炮打得远，城里的井却是咸的。',
    stages: ['澎湖扬威', '大员城下'],
    enemy: () => 6,
    onWinStage: '澎湖既定，红毛夹板船退出港外，临走还遣小艇来讨落下的锚。',
    onFinal: '大员城头缒下降书。夷官交出钥匙、账簿与一仓糖，另具一单，请我军按市价付糖钱。',
    sea: 2,
  },
]

/** Whoever has lost his last home hides in the far north. */
export const REMNANT: WarTarget = {
  id: 'mobei',
  name: '三征残部之役',
  foe: '漠北残部',
  need: '犁庭之后',
  desc: '老寨虽平，余众携妻子北遁，雪来则伏，雪化则出。寻踪靠斥候，奔袭靠马力。蓝玉当年走过这条路，到捕鱼儿海前一夜，全军挖地为灶，不敢见烟。',
  stages: ['斥候寻踪', '奔袭斡难河', '捕鱼儿海之捷'],
  enemy: () => Math.max(3, tenth(0.6 * jinMen())),
  onWinStage: '斥候得其弃灶，灰下尚有火，大军衔枚疾进。',
  onFinal: '捕鱼儿海一战，残部尽散，漠北自此无警。',
  finalFx() {
    S.flags.mobeiJing = 1
    const army = laterJin()
    if (army) Object.assign(army, { men: 0.01, name: '极北遗种', note: '残部数百骑远走极北，过了冰河，便没有人再去数他们。' })
    reward({ army: 6, authority: 6 }, '捕鱼儿海大捷，漠北永靖')
    regEnding('mobeijing')
  },
}

declare module '../../../core/state' {
  interface Flags {
    annamDouble: 1
    yeerTrade: 1
    mobeiJing: 1
  }
}
