import { rebelsAbout } from '../../military/register/enemy'
import { hungerAbout, lateInYear } from '../debate/grounds'
import { WITHHOLD, type Written } from './memorial'

// What the folder brings besides the packs: petitions that make the emperor laugh or wince, and the standing questions of the
// age. The questions offer exactly what is written; most of them cannot be put off.

export const LAUGHTER: readonly Written[] = [
  // 兔子 · 越点越多，请帑筑圈 · 王孙也没点清
  {
    id: 'z_fun_tuzi',
    from: '藩府长史',
    title: '奏为王府兔多请帑筑圈事',
    text: '王府蓄兔，初只二头，今三千七百。臣每晨点名，点到一半，前头又生了。乞赐内帑二万两筑圈。（后闻：王孙亦未点清。）',
    acts: [['赐帑筑圈', '知道了', { neichu: -2, xungui: 2 }], ['先点王孙', '知道了', { authority: 1 }], WITHHOLD],
  },
  // 驿马 · 请安折首尾相接，愿进京早晚问安 · 百姓也在问：县令安在
  {
    id: 'z_fun_qingan2',
    from: '某县令',
    title: '奏为面请圣安事',
    text: '臣十日一请安，驿马二十日方回。前折未到，后折已发，驿马见臣即走。乞准臣携印入京，早晚问安。（附勘：县中待审者四十二人，亦日日问：县令安在？）',
    acts: [['许其来京', '准', { wenguan: -1 }], ['回县问民安', '知道了', { people: 1 }], WITHHOLD],
  },
  // 房官评语 · 三科都是「再读一年」 · 请考官同场作文，题目他已拟好
  {
    id: 'z_fun_hutan',
    from: '某科落第举子',
    title: '奏为考官请与举子同考事',
    text: '臣三科不第，房官评语皆曰「再读一年」。臣已读九年，房官换过三人，评语未换。乞令考官与举子同题作文，糊名并阅。题目臣已拟好。',
    acts: [['许其领卷自看', '知道了', { people: 1 }], ['考官同题作文', '依议', { authority: 1, partyHeat: 1 }], WITHHOLD],
  },
  // 卖饼的梆子 · 御膳房说它乱了更鼓 · 是更夫等着买饼
  {
    id: 'z_fun_gongli',
    from: '司礼监',
    title: '奏为墙外梆声乱更事',
    text: '宫墙外有卖炊饼者，五更敲梆，声入大内。御膳房请逐之，言其乱了更鼓。奴婢往更鼓房查问，乃是更夫候着买饼，少敲一点。饼尚热，奴婢不敢私藏，附呈一枚。',
    acts: [['由他敲去', '知道了', { people: 1 }], ['梆声移远一街', '知道了', { authority: 1 }], WITHHOLD],
  },
  // 稀粥 · 老臣哭穷，六个厨子轮班熬粥 · 粥是燕窝
  {
    id: 'z_fun_kuqiong',
    from: '某致仕老臣',
    title: '奏为老臣乏食乞恩事',
    text: '臣归田十载，阖家食粥。仆从三十七人随臣食粥，厨子六人轮班熬之，皆有倦色。乞赐银二万两，以全晚节。（厂卫按：粥是燕窝。）',
    acts: [['赐银养老', '知道了', { neichu: -2, wenguan: 1 }], ['准其食粥', '准', { wenguan: -1 }], WITHHOLD],
  },
  // 发光的石头 · 藩王请进后宫，只须拆一扇门 · 石孔里插着香头
  {
    id: 'z_fun_xiangrui2',
    from: '某藩王',
    title: '奏为园石夜光请进宫事',
    text: '臣园中得石，形如卧凤，入夜有光。臣不敢私，愿进后宫窗下，只须拆宫门一扇。（厂卫按：光是香头，插在石孔里，一夜一换。）',
    acts: [['石留原处', '知道了', { authority: 1 }], ['拆门迎石', '准', { harem: 2, wenguan: -1 }], WITHHOLD],
  },
]

export const QUESTIONS: readonly Written[] = [
  // 一枚针 · 每亩加派三厘 · 同一枚针今年派了四回
  {
    id: 'z_old_liaoxiang',
    if: lateInYear,
    from: '户部',
    title: '奏为边饷加派三厘事',
    settled: ['_czStopForever'],
    text: '边军换冬衣，请每亩再派三厘。三厘不过一枚针价。臣归乡问之：此针今年已派四回，家中并无可缝之布。若停派，则冬衣须迟一月。',
    acts: [
      ['准其加派', '准', { people: -2 }],
      ['停派恤民', '依议', { people: 1, army: -2 }],
    ],
  },
  // 天妃 · 试行海运，舵工不祭不肯上船 · 祀典里没有这一祭
  {
    id: 'z_old_jiaoyi',
    settled: ['haiYun'],
    from: '礼部',
    title: '奏为海运请祭天妃事',
    text: '试运漕粮五万石入海，舵工二十人不肯解缆，请先祭天妃。臣部查祀典，无此祭；查水程，海道早到一月。祭与不祭，风汛只候三日。',
    acts: [
      ['祭而后行', '准', { grain: 5 }],
      ['仍走漕河', '依议', {}, '旧礼不乱，旧闸照过'],
    ],
  },
  // 自报不职 · 各衙门只报出一人，已故 · 封门互举，必有真名，亦必有私仇
  {
    id: 'z_old_jingcha',
    from: '都察院',
    title: '奏为京察请封堂互举事',
    text: '臣院令各衙门自报不职之员，合计得一人，已故。请即行京察：封堂门，令同官互举，不举不散。如此必有真名，亦必有私仇。',
    acts: [
      ['即行京察', '准', { graftDown: 3, partyHeat: 2 }, '百官贪墨-3 · 党争+2'],
      ['仍令自报', '依议', {}, '堂上一团和气'],
    ],
  },
  // 城砖的余温 · 流民贴墙过夜 · 遣返，先要叫醒孩子
  {
    id: 'z_old_yimin',
    if: hungerAbout,
    from: '顺天府',
    title: '奏为城下流民安插事',
    text: '城外流民六千，夜宿城根，背贴砖墙，取日晒之余温。请发银五万两设棚安插。若遣之还乡，今夜须先把孩子叫醒。',
    acts: [
      ['设棚安插', '准', { treasury: -5, people: 2 }],
      ['资遣还乡', '依议', { people: -2 }],
    ],
  },
  // 盲弓手 · 军役世袭，三代目疾仍当弓手 · 善缝者造甲，能射者执弓
  {
    id: 'z_old_weisuo',
    from: '兵部',
    title: '奏为卫所军户换役事',
    text: '军役世袭，祖为弓手，子孙皆弓手。臣点一卫，有弓手三代目疾，其弦未尝张。请许同卫换役：善缝者造甲，善走者传令，能射者执弓。',
    acts: [
      ['许其换役', '准', { army: 2 }],
      ['各守世业', '依议', {}, '祖制无缺，弓亦无声'],
    ],
  },
  // 锦衣家奴 · 路人先跪穿得好的 · 禁服色，从缙绅家奴始
  {
    id: 'z_old_yanjin',
    from: '礼部',
    title: '奏为申明服色之禁事',
    text: '臣部主事乘驴过市，遇缙绅家奴乘马衣锦，路人先跪家奴。主事亦下驴，至今自愧。请申服色之禁，不自百姓始，自缙绅之家始。',
    acts: [
      ['自缙绅始', '准', { gentry: -2, authority: 1 }],
      ['姑从时俗', '依议', {}, '各穿各的'],
    ],
  },
  // 墙砖灶 · 守卒拿坍墙的砖垒了灶 · 不修墙，灶迟早让给来人
  {
    id: 'z_old_bianfang',
    from: '兵部',
    title: '奏为边墙坍塌请修事',
    text: '边墙坍三百丈，工价八万两。守卒拾碎砖垒灶，已过两冬，闻修墙，先问灶拆不拆。臣许其留灶。墙若不修，灶迟早亦归来人。',
    acts: [
      ['修墙留灶', '准', { treasury: -8, army: 2 }],
      ['暂守残墙', '依议', { army: -2 }],
    ],
  },
  // 会走的庄墙 · 每年外移一步，邻家的井到了墙里 · 退回原处
  {
    id: 'z_old_huangzhuang',
    settled: ['huangzhuang', 'done_v250_huangzhuang'],
    from: '户部',
    title: '奏为庄墙侵占民田事',
    text: '皇庄之墙，岁岁重修，每修外移一步。二十年后，邻村之井已在墙内，村人汲水须向管庄叩门。请量旧基，墙归原处。',
    acts: [
      ['墙归原处', '准', { people: 2, xungui: -3 }],
      ['以今墙为界', '依议', { people: -1 }],
    ],
  },
  // 两个月的路 · 边县四十年没有举人，是没人走得到考场 · 就近设场
  {
    id: 'z_old_keju2',
    from: '礼部',
    title: '奏为边县就近设场增额事',
    text: '有边县四十年无一举人。臣初谓其地不读书，及见县学，灯火满屋。赴省城须行两月，往者多病于途。请就近设场，增额五名。',
    acts: [
      ['设场增额', '准', { wenguan: 1 }],
      ['仍赴省城', '依议', {}, '额数不动'],
    ],
  },
  // 一袋种子 · 山贼粮尽，九岁的儿子背种子下山乞抚 · 种子已经淋湿
  {
    id: 'z_old_zhaofu',
    if: rebelsAbout,
    from: '兵部',
    title: '奏为山贼乞抚请定剿抚事',
    text: '山中贼二千，粮尽。贼首遣子下山乞抚，年九岁，背一袋谷种为信。或抚，或乘其饥攻之，或发银三万两先养其众，请速定。谷种淋了雨，已发芽。',
    acts: [
      ['许其归农', '准', { people: 1 }],
      ['乘饥进剿', '准', { army: 2, people: -1 }],
      ['发银养众', '依议', { treasury: -3 }],
    ],
  },
  // 一个字 · 票拟「着议」，批出成了「着即」 · 人已斩
  {
    id: 'z_old_sili',
    from: '内阁',
    title: '奏为批红改票请送阁复看事',
    text: '有死囚一名，臣等票拟「着议」，批红出作「着即」。文到之日，人已斩。刑官无错，驿卒无错。请自今批红改票一字，亦送阁复看。',
    acts: [
      ['改字送阁', '准', { authority: 2, eunuch: -4 }],
      ['批红如旧', '依议', { eunuch: 3, wenguan: -2 }],
    ],
  },
  // 无姓的先生 · 宗室子弟在市上代写书信 · 问他贵姓，答无姓
  {
    id: 'z_old_zonglu',
    from: '户部',
    title: '奏为宗禄久欠请定行止事',
    text: '远支宗室禄米欠七年。有将军之子在市上代写书信，人问先生贵姓，答：无姓。或明诏旧欠作罢，或许其除籍谋生，请择其一。',
    acts: [['旧欠作罢', '准', { authority: -2 }], ['许其谋生', '准', { wenguan: 1, xungui: 1 }], WITHHOLD],
  },
]
