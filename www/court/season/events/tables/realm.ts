import { hasEmpress } from '../../../../family/person'
import { chiefsRule, hasKing, hungerAbout } from '../../../debate/grounds'
import { refugeesAbout } from '../../../memorials/realm-now'
import type { RealmRow } from '../realm-event'
import { firstbornRides, hasBeginner, hasFavourite, seasOpen } from './present'

// Saves know a row by its place: new ones come at the end.
export const TIANXIA_EVENTS: readonly RealmRow[] = [
  {
    cat: '灾异',
    title: '彗星入斗',
    text: '彗星入北斗，尾巴朝下。六部连夜差人来问钦天监：指的是哪一部？',
    ch: [
      { t: '下诏罪己，广开言路', fx: { people: 3, wenguan: 4, authority: -1 }, log: '彗见罪己' },
      { t: '妄言天象者杖之', fx: { wenguan: -4, people: -2, authority: 1 }, log: '杖议星者' },
      { t: '不理会', fx: { people: -2 }, log: '彗见不问' },
    ],
  },
  {
    cat: '灾异',
    title: '河决开封',
    text: '河决开封。冲出来的堤桩一量，入土三寸；册上写的，是三尺。',
    ch: [
      { t: '拨银堵口，安插流民', fx: { treasury: -12, people: 4, grain: -6 }, log: '发银塞河' },
      { t: '责河臣限期堵口，逾期论罪', fx: { people: -3, wenguan: -2 }, log: '限河臣塞河' },
      { t: '留待廷议', fx: { people: -4, authority: -1 }, log: '河工缓议' },
    ],
  },
  {
    cat: '灾异',
    title: '京师地震',
    text: '夜半地动，钟楼自鸣五下，更夫照数报了五更。满城早起，早朝一个不缺。',
    ch: [
      { t: '祭告郊坛，修省七日', fx: { people: 2, treasury: -4 }, log: '地震告郊坛' },
      { t: '着百官直陈阙失', fx: { wenguan: 3, authority: 1 }, log: '诏陈阙失' },
      { t: '不问', fx: { people: -2 }, log: '地震不问' },
    ],
  },
  {
    cat: '灾异',
    title: '江南大疫',
    place: '苏州府',
    text: '苏州家家门上挂艾草。前巷的艾草枯了三日，没有人出来换。',
    ch: [
      { t: '遣太医携药南下', fx: { treasury: -8, people: 4, grain: -2 }, log: '遣太医江南' },
      { t: '付地方自理', fx: { people: -3 }, log: '疫事付地方' },
      { t: '设坛祭疫死者', fx: { treasury: -3, people: 1 }, log: '祭江南疫殇' },
    ],
  },
  {
    cat: '灾异',
    title: '陨石坠凤阳',
    text: '石落皇陵之侧，入土五尺，三日尚温。守陵户夜里轮着去烤手。',
    ch: [
      { t: '遣官告陵', fx: { treasury: -4, authority: 2, people: 1 }, log: '遣官告凤阳' },
      { t: '封口，不许外传', fx: { intel: 2, people: -1 }, log: '秘陨石事' },
    ],
  },
  {
    cat: '灾异',
    title: '登莱海溢',
    text: '海潮漫过盐场。盐户抱着一叠纸爬上屋顶，都是官府欠工本的单子。',
    ch: [
      { t: '发粮济盐户', fx: { grain: -5, people: 3 }, log: '济登莱盐户' },
      { t: '不问', fx: { people: -2, foreign: -1 }, log: '海溢不问' },
    ],
  },
  {
    cat: '灾异',
    title: '北地大旱',
    text: '自春不雨，井绳接到第三根。打上来半桶泥，排队的人替它让了道。',
    ch: [
      { t: '京师四门设粥厂', fx: { treasury: -10, grain: -8, people: 5 }, log: '四门设粥厂' },
      { t: '令富户出粮', fx: { gentry: -3, people: 3 }, log: '令富户出粮' },
      { t: '设坛祷雨', fx: { treasury: -2, people: -1 }, log: '设坛祷雨' },
    ],
  },
  {
    cat: '灾异',
    title: '山东飞蝗',
    ok: ({ quarter }) => quarter === 2 || quarter === 3,
    text: '知县贴告示募人捕蝗。次日去看，糨过的纸已吃净，墙上剩一方朱印。',
    ch: [
      { t: '募民捕蝗，以粮易蝗', fx: { treasury: -5, grain: -4, people: 2 }, log: '以粮易蝗' },
      { t: '焚符祷神', fx: { people: -2 }, log: '焚符禳蝗' },
      { t: '听其自去', fx: { grain: -6, people: -3 }, log: '飞蝗不理' },
    ],
  },
  {
    cat: '祥瑞',
    title: '畿辅献嘉禾',
    text: '顺天府献嘉禾，一茎九穗。拿近了看，八穗是线缝的，针脚极密。',
    ch: [
      { t: '却之，八穗连线发还', fx: { wenguan: 3, authority: 2 }, log: '却嘉禾' },
      { t: '受之，告于太庙', fx: { people: 2, authority: 1, treasury: -2 }, log: '嘉禾告庙' },
      { t: '留中', fx: { wenguan: -1 }, log: '嘉禾留中' },
    ],
  },
  {
    cat: '祥瑞',
    title: '白鸦巢禁中',
    text: '白鸦巢于东华门，看热闹的挤塌半截栏杆。卖茶汤的说：真是祥瑞。',
    ch: [
      { t: '散钱，劝众人归去', fx: { treasury: -2, harem: 1 }, log: '散钱遣观者' },
      { t: '命内侍守巢', fx: { eunuch: 2 }, log: '内侍守白鸦' },
    ],
  },
  {
    cat: '祥瑞',
    title: '御园降甘露',
    text: '御园松针凝露，色白味甜。管园内侍来报喜，袖口也沾着饴糖。',
    ch: [
      { t: '收之以荐上帝', fx: { authority: 1, treasury: -2 }, log: '甘露荐郊' },
      { t: '赐阁臣尝之', fx: { wenguan: 2 }, log: '甘露赐阁臣' },
    ],
  },
  {
    cat: '祥瑞',
    title: '河清三日',
    text: '黄河澄清，照得见人脸。老艄公低头看了一眼：瘦成这样，不如浑着。',
    ok: ({ grandEvent }) => grandEvent?.id !== 'huanghe',
    ch: [
      { t: '下诏：非朕之德', fx: { wenguan: 3, people: 1 }, log: '河清不居功' },
      { t: '赦轻罪', fx: { people: 3, authority: -1 }, log: '河清赦轻罪' },
    ],
  },
  {
    cat: '祥瑞',
    title: '山东获麟',
    text: '青州获独角兽，知府称麟。它在堂上嚼了半卷田册，知府没有拦。',
    ch: [
      { t: '绘图存之，纵归山林', fx: { people: 2, wenguan: 2 }, log: '绘麟纵之' },
      { t: '槛送京师，告于太庙', fx: { treasury: -4, authority: 2, people: -1 }, log: '槛麟入京' },
    ],
  },
  {
    cat: '祥瑞',
    title: '午门夜有赤光',
    text: '赤光满门楼。禁军寻到檐下，是一盏长明灯，册上说，十年前就撤了。',
    ch: [
      { t: '下诏自省', fx: { authority: 1, people: 1 }, log: '赤光自省' },
      { t: '一笑置之', fx: { eunuch: 1 }, log: '赤光一笑' },
    ],
  },
  {
    cat: '祥瑞',
    title: '太液并蒂莲',
    ok: ({ quarter }) => quarter === 2 || quarter === 3,
    text: '太液池莲开并蒂。采莲船围了半日，没人敢下手：折断一枝，算谁的？',
    ch: [
      { t: '赋诗记之', fx: { wenguan: 2, harem: 1 }, log: '赋并蒂莲' },
      { t: '折送后宫', fx: { harem: 2 }, log: '折莲赐后宫' },
    ],
  },
  {
    cat: '民瘼',
    title: '流民聚城南',
    ok: refugeesAbout,
    text: '流民数千聚城南，白日拦车，只要干粮。绸缎撒了一地，拿去裹脚。',
    ch: [
      { t: '平粜，给路费遣归', fx: { grain: -6, people: 4, treasury: -3 }, log: '资遣流民' },
      { t: '逐出畿辅', fx: { people: -4 }, log: '逐流民出畿' },
      { t: '令富户收为佃户', fx: { gentry: -2, people: 1 }, log: '流民充佃' },
    ],
  },
  {
    cat: '民瘼',
    title: '江南机户罢织',
    text: '机户停梭索工钱。知府来封机房，封到末一间，机上是他嫁女的红绸。',
    ch: [
      { t: '着府县议定工价', fx: { gentry: -2, people: 3 }, log: '议定机户工价' },
      { t: '拿办为首者', fx: { people: -3, authority: 1 }, log: '拿罢织首事' },
      { t: '不问', fx: { treasury: -4, people: -1 }, log: '罢织不问' },
    ],
  },
  {
    cat: '民瘼',
    title: '两淮盐枭结伙',
    text: '盐枭三百人过江，船头挂着官灯。巡检跪迎，起身才想起没见公文。',
    ch: [
      { t: '发兵剿捕', fx: { treasury: -6, authority: 2 }, log: '剿两淮盐枭' },
      { t: '更盐法，收为盐丁', fx: { wenguan: 2, people: 2, treasury: -3 }, log: '收枭为盐丁' },
      { t: '付巡盐御史', fx: { people: -2 }, log: '盐枭付巡盐' },
    ],
  },
  {
    cat: '民瘼',
    title: '西山矿徒拒捕',
    text: '官兵守住洞口五日。矿徒从后山另一个洞出来，下山卖炭给他们烧饭。',
    ch: [
      { t: '发兵封矿', fx: { treasury: -4, authority: 1 }, log: '封西山矿' },
      { t: '给照开采，抽其税', fx: { treasury: 5, people: -1 }, log: '给照采矿' },
    ],
  },
  {
    cat: '民瘼',
    title: '临清漕卒闹仓',
    settled: ['haiYun'],
    text: '仓吏收米，每斛另抓一把尝新。三年尝下来，他在城外盖了座仓。',
    ch: [
      { t: '斩仓官，抚漕卒', fx: { wenguan: 2, people: 2, grain: 2 }, log: '斩临清仓官' },
      { t: '发兵弹压', fx: { people: -3, authority: 1 }, log: '兵镇漕卒' },
      { t: '责仓场侍郎赔补', fx: { treasury: -3, wenguan: -2 }, log: '责仓场赔补' },
    ],
  },
  {
    cat: '民瘼',
    title: '辽东逃兵劫路',
    settled: ['liaoRetaken'],
    text: '关内逃兵劫得粮车，按旧军册点名分粮。点到阵亡的，也留出一份。',
    ch: [
      { t: '就地收编', fx: { army: 2, people: 1 }, log: '收编辽东逃兵' },
      { t: '悬赏缉拿', fx: { treasury: -4, authority: 1 }, log: '悬赏缉逃兵' },
      { t: '不问', fx: { people: -3 }, log: '逃兵不问' },
    ],
  },
  {
    cat: '民瘼',
    title: '江阴民变',
    settled: ['_czStopForever'],
    text: '催加派的差役锁了三十户，链子不够，向铁匠赊。铁匠是第三十一户。',
    ch: [
      { t: '惩首事，免本年加派', fx: { people: 4, treasury: -4 }, log: '免江阴加派' },
      { t: '发兵剿平', fx: { people: -5, authority: 2 }, log: '剿江阴' },
    ],
  },
  {
    cat: '民瘼',
    title: '饥民攫食于市',
    ok: hungerAbout,
    text: '饥民抢了蒸笼就跑。巡城兵追进巷子，许久才出来，嘴边沾着面。',
    ch: [
      { t: '贱粜仓中陈米', fx: { grain: -5, people: 4 }, log: '贱粜陈米' },
      { t: '严禁，犯者重治', fx: { people: -3, authority: 1 }, log: '严禁攫食' },
      { t: '发内帑买米平粜', fx: { neichu: -5, people: 3 }, log: '内帑买米' },
    ],
  },
  {
    cat: '士林',
    title: '东林会讲无锡',
    settled: ['donglinFu'],
    text: '书院早拆了。诸生按旧日讲堂的位次坐在空地上，门的位置没人坐。',
    ch: [
      { t: '遣人察之', fx: { intel: 3, wenguan: -2 }, log: '遣人察讲会' },
      { t: '听之', fx: { wenguan: 4 }, log: '听东林会讲' },
      { t: '重申讲学之禁', fx: { wenguan: -5, authority: 1 }, log: '申讲学之禁' },
    ],
  },
  {
    cat: '士林',
    title: '复社揭帖满南京',
    text: '揭帖论大臣十罪。部里差人去撕，差人拱手问：可否容学生先抄完？',
    ch: [
      { t: '留中，示以宽大', fx: { wenguan: 3, authority: -1 }, log: '留中揭帖事' },
      { t: '捕主使者', fx: { wenguan: -4, authority: 2 }, log: '捕揭帖主使' },
    ],
  },
  {
    cat: '士林',
    title: '老儒献书',
    text: '老儒推一车书来献，四十年无一处虫蛀。问用何药，答：夜夜翻。',
    ch: [
      { t: '纳之，赐冠带', fx: { treasury: -2, wenguan: 3 }, log: '纳老儒书' },
      { t: '却之', fx: { wenguan: -2 }, log: '却老儒书' },
    ],
  },
  {
    cat: '士林',
    title: '监生叩阙上书',
    text: '监生六十人联名，纸不够长。末一人把名字写在袖口，剪下来附上。',
    ch: [
      { t: '好言遣归，采其可行者', fx: { wenguan: 4, authority: -1 }, log: '采监生之言' },
      { t: '着部堂斥退', fx: { wenguan: -4, authority: 1 }, log: '斥退监生' },
    ],
  },
  {
    cat: '士林',
    title: '南闱落第者哗',
    ok: ({ year, quarter }) => quarter > 2 && (year - 1627) % 3 === 0,
    text: '榜首那间号舍，三场漏雨。落第者请考官看卷：一个水点也没有。',
    ch: [
      { t: '诏复试', fx: { treasury: -4, wenguan: 3 }, log: '南闱复试' },
      { t: '惩首倡者', fx: { wenguan: -3, authority: 1 }, log: '惩闹闱首倡' },
    ],
  },
  {
    cat: '士林',
    title: '山人满京师',
    text: '山人聚京师求荐，皆称不愿做官。名帖一张比一张大，门房拿去糊窗。',
    ch: [
      { t: '点头而已', fx: { eunuch: 1, wenguan: 1 }, log: '山人听之' },
      { t: '下诏戒浮名', fx: { wenguan: -2, authority: 1 }, log: '诏戒浮名' },
    ],
  },
  {
    cat: '士林',
    title: '禁书记辽事',
    text: '记辽事的一部书禁后，价涨三倍。书坊悄悄来问礼部：续编何时禁？',
    ch: [
      { t: '焚其版，不究刻工', fx: { intel: 2, wenguan: -1 }, log: '焚辽事书版' },
      { t: '穷究到底', fx: { wenguan: -3, authority: 1 }, log: '穷究辽事书' },
      { t: '听之', fx: { wenguan: 2, authority: -1 }, log: '辽事书不问' },
    ],
  },
  {
    cat: '边事',
    title: '诸部请以马易茶',
    text: '蒙古诸部牵马叩关。茶商掰开马嘴看牙，他们掰开茶砖，找树叶。',
    ch: [
      { t: '许开市以羁縻之', fx: { fanbu: 4, treasury: 4 }, log: '许以马易茶' },
      { t: '拒之', fx: { fanbu: -4, authority: 1 }, log: '却诸部之市' },
      { t: '许之，厚加赏赐', fx: { fanbu: 6, treasury: -5 }, log: '厚赏诸部' },
    ],
  },
  {
    cat: '边事',
    title: '河州番部贡马',
    text: '河州贡马三十匹，贡使请还他一匹老的。问何故，答：回去的路，它认得。',
    ch: [
      { t: '照例赏赐', fx: { treasury: -6, fanbu: 3, authority: 1 }, log: '赏河州番部' },
      { t: '限三年一贡', fx: { fanbu: -2, treasury: 2 }, log: '河州三年一贡' },
    ],
  },
  {
    cat: '边事',
    title: '红毛泊澎湖',
    settled: ['taiwanRetaken', '_war_taiwanw', 'helMarket'],
    text: '红毛在澎湖筑屋，说是晒货的棚。哨船数了数，棚上留着十二个炮眼。',
    ch: [
      { t: '遣将谕退', fx: { foreign: 2, authority: 1 }, log: '谕退红毛' },
      { t: '调水师逐之', fx: { authority: 2, foreign: -3, treasury: -5 }, log: '水师逐红毛' },
      { t: '许其互市，抽其税', fx: { treasury: 6, foreign: 1, authority: -1 }, log: '许红毛互市' },
    ],
  },
  {
    cat: '边事',
    title: '倭船漂至宁波',
    settled: ['nihonTrade'],
    text: '倭船称遇风漂来，舱里无货，只有长绳一盘，每隔一丈打着一个结。',
    ch: [
      { t: '给赏遣归', fx: { foreign: 2, treasury: -2 }, log: '遣还倭船' },
      { t: '下狱讯问', fx: { intel: 3, foreign: -2 }, log: '系讯倭船人' },
    ],
  },
  {
    cat: '边事',
    title: '乌斯藏僧请贡',
    ok: hasKing('乌思藏'),
    text: '藏僧捧佛像叩关。关吏要验佛腹，僧人请他先洗手。他洗了三回，放行。',
    ch: [
      { t: '许之，礼部款待', fx: { fanbu: 3, treasury: -3 }, log: '许藏僧入贡' },
      { t: '却之', fx: { fanbu: -2 }, log: '却藏僧之贡' },
    ],
  },
  {
    cat: '边事',
    title: '边将杀降冒功',
    text: '一守备报斩首五十。验首时，有几颗还戴着他上月赏的暖帽。',
    ch: [
      { t: '逮问', fx: { fanbu: 4, wenguan: 2, authority: -1 }, log: '逮杀降守备' },
      { t: '置之，用其勇', fx: { fanbu: -5, authority: 1, army: 1 }, log: '杀降不问' },
    ],
  },
  {
    cat: '边事',
    title: '海寇掠福建',
    text: '海寇先投帖，写明几时到、每家几石。有一家嫌多，还了价，竟准了。',
    ch: [
      { t: '增哨船巡海', fx: { treasury: -6, authority: 1 }, log: '福建增哨船' },
      { t: '招抚其魁', fx: { foreign: -1, treasury: 2, authority: -1 }, log: '招抚海寇' },
    ],
  },
  {
    cat: '边事',
    title: '川中土司争袭',
    ok: chiefsRule('四川'),
    text: '两子争袭，各捧一颗印。布政司比了三日，都是假的：真印早当了。',
    ch: [
      { t: '着抚臣公断', fx: { fanbu: 2 }, log: '断土司承袭' },
      { t: '两子皆不准，流官暂署', fx: { fanbu: -4, treasury: 4, authority: 2 }, log: '流官暂署土司' },
    ],
  },
  {
    cat: '宫廷',
    title: '中宫诞公主',
    text: '报喜内侍跑得急，先喊了皇子，到阶前才改口。皇后听见了两遍。',
    ok: hasEmpress,
    ch: [
      { t: '辍朝一日，颁赐', fx: { harem: 4, treasury: -3 }, log: '公主生，辍朝' },
      { t: '照常视朝', fx: { harem: -2, authority: 1 }, log: '公主生，视朝' },
    ],
  },
  {
    cat: '宫廷',
    title: '宠妃卧病',
    text: '太医院拟方十一味，写到末行停了笔，跪奏：还缺皇上去坐一坐。',
    ok: hasFavourite,
    ch: [
      { t: '召名医入宫', fx: { treasury: -5, harem: 3 }, log: '召名医视妃' },
      { t: '命僧道祈福', fx: { harem: 1, treasury: -2 }, log: '僧道祈妃疾' },
      { t: '国事为先', fx: { harem: -4, authority: 1 }, log: '妃疾未视' },
    ],
  },
  {
    cat: '宫廷',
    title: '皇子初出阁',
    text: '皇子初读书，讲官捧上戒尺。皇子接过去，先量了量讲官的胡子。',
    ok: hasBeginner,
    ch: [
      { t: '亲择严师', fx: { wenguan: 3, authority: 1 }, log: '亲择皇子师' },
      { t: '令后宫参酌', fx: { harem: 3, wenguan: -1 }, log: '后宫参择师' },
    ],
  },
  {
    cat: '宫廷',
    title: '偏殿夜火',
    text: '偏殿起火，内侍提缸中水去泼，越泼越旺。缸里是值房藏的烧酒。',
    ch: [
      { t: '下诏罪己', fx: { people: 2, authority: 1, treasury: -4 }, log: '殿火罪己' },
      { t: '治值守内侍', fx: { eunuch: -4 }, log: '治值守内侍' },
    ],
  },
  {
    cat: '宫廷',
    title: '豹房新戏',
    text: '内侍请看豹房新戏，熊能作揖。演练半年，只一样没改：不见赏，不起身。',
    ch: [
      { t: '往观之', fx: { eunuch: 3, authority: -1, energy: 4 }, log: '幸豹房观戏' },
      { t: '斥之', fx: { wenguan: 2, eunuch: -3 }, log: '斥豹房新戏' },
    ],
  },
  {
    cat: '宫廷',
    title: '织造请加派丝绢',
    text: '织造太监请加派绢匹，说江南绢贱。奏本也用绢写，够裁两身衣裳。',
    ch: [
      { t: '准', fx: { eunuch: 3, gentry: -3, people: -2 }, log: '准加派丝绢' },
      { t: '不准，江南已竭', fx: { gentry: 2, eunuch: -3, people: 2 }, log: '不准加丝绢' },
    ],
  },
  {
    cat: '市井',
    title: '京师米贵',
    text: '米一石三两。粮行的价牌从前是刻的，后来用墨，如今用粉，一日擦四回。',
    ch: [
      { t: '贱粜太仓陈米', fx: { grain: -5, people: 4 }, log: '太仓粜米' },
      { t: '禁囤积', fx: { gentry: -3, people: 2 }, log: '禁米囤积' },
      { t: '不问', fx: { people: -3 }, log: '米贵不问' },
    ],
  },
  {
    cat: '市井',
    title: '顺天府试客满',
    text: '客店住满，棺材铺腾出后院租给考生，说是讨个口彩：有官，有材。',
    ch: [
      { t: '着有司善待', fx: { wenguan: 2, treasury: -2 }, log: '善待考生' },
      { t: '照常', fx: {}, log: '府试如常' },
    ],
  },
  {
    cat: '市井',
    title: '月港番舶云集',
    text: '番舶挤满月港，税吏量到天黑。一个船主嫌慢，自报尺寸，比量的还大。',
    ok: seasOpen,
    ch: [
      { t: '照则足抽', fx: { treasury: 10, foreign: 1 }, log: '月港足抽' },
      { t: '此番免税', fx: { foreign: 5, authority: 1 }, log: '月港免税' },
    ],
  },
  {
    cat: '市井',
    title: '京师盛演新戏',
    text: '新戏演忠臣劾奸相，场场客满。扮奸相的挨了三回打，要班主加工钱。',
    ch: [
      { t: '听其演', fx: { wenguan: 2 }, log: '听演新戏' },
      { t: '以谤讪禁之', fx: { wenguan: -3, people: -1 }, log: '禁新戏' },
    ],
  },
  {
    cat: '市井',
    title: '徽商请捐输',
    text: '徽州盐商愿捐十二万两，但求召见一回。新修的族谱里，已写上见过了。',
    ch: [
      { t: '受之，赐冠带', fx: { treasury: 12, gentry: 3 }, log: '受徽商捐输' },
      { t: '却之，朝廷不与商贾市', fx: { wenguan: 2, gentry: -2 }, log: '却徽商捐输' },
    ],
  },
  {
    cat: '市井',
    title: '白莲妖书',
    text: '妖书说月底天崩，信者可免。卖书的极和气，钱不够，许人下月再付。',
    ch: [
      { t: '着厂卫缉其首', fx: { intel: 3, people: -1 }, log: '缉白莲首领' },
      { t: '榜谕百姓勿惑', fx: { people: 2 }, log: '榜谕勿惑' },
    ],
  },
  {
    cat: '边报',
    title: '商队夜出关',
    settled: ['jinClosed'],
    text: '山西商队夜出张家口，货单写茶叶。骆驼一卧，茶包陷进沙里一尺。',
    ch: [
      { t: '拿问，抄没其货', fx: { treasury: 6, intel: 2, gentry: -2 }, log: '抄没私货' },
      { t: '罚银放行', fx: { treasury: 3, intel: -2 }, log: '罚银放商队' },
      { t: '着厂卫追其同伙', fx: { intel: 4, treasury: -3 }, log: '追私货同伙' },
    ],
  },
  {
    cat: '异闻',
    title: '金陵新刻辽书',
    settled: ['liaoRetaken'],
    text: '金陵书坊刻辽左败事，一战一卷。卷末另订白纸二十页，说是预备着。',
    ch: [
      { t: '听其流传', fx: { people: 2, army: 1 }, log: '听辽书流传' },
      { t: '毁其版', fx: { wenguan: -2, people: -1 }, log: '毁金陵书版' },
    ],
  },
  {
    cat: '异闻',
    title: '番僧献自鸣钟',
    text: '澳门番僧献自鸣钟。内侍拆开找敲钟的人，装回去多出三个轮子，钟照走。',
    ok: seasOpen,
    ch: [
      { t: '置之宫中', fx: { harem: 2, foreign: 1 }, log: '自鸣钟入宫' },
      { t: '着工部仿造', fx: { treasury: -4, intel: 1 }, log: '工部仿自鸣钟' },
    ],
  },
  {
    cat: '异闻',
    title: '侠客闯诏狱',
    text: '一人持刀闯诏狱救友，杀到末一间，力尽而死。那间是空的，友人上月放了。',
    ch: [
      { t: '礼葬之', fx: { people: 2, authority: -1 }, log: '葬闯狱侠客' },
      { t: '枭首示众', fx: { authority: 2, wenguan: -2 }, log: '枭闯狱者' },
    ],
  },
  {
    cat: '民瘼',
    title: '苏州织工叫歇',
    place: '苏州府',
    text: '机主月月扣灯油钱。织工歇了工才对出来：机房从来天黑就锁门。',
    ch: [
      { t: '增工价，工部贴其半', fx: { treasury: -5, people: 3, gentry: -2 }, log: '增织工工价' },
      { t: '捕倡首者', fx: { people: -3, authority: 1 }, log: '捕叫歇首倡' },
    ],
  },
  {
    cat: '灾异',
    title: '五台山雪崩',
    ok: ({ quarter }) => quarter === 4 || quarter === 1,
    text: '雪崩压了朝山香客。寺僧扒了三日，最先抬出来的，是功德箱。',
    ch: [
      { t: '恤之，禁冬春朝山', fx: { treasury: -3, people: 2 }, log: '恤五台香客' },
      { t: '付地方收葬', fx: { people: -2 }, log: '五台付地方' },
    ],
  },
  {
    cat: '祥瑞',
    title: '海东青一双',
    text: '野人女真献海东青一双。礼部主事架鹰站了半日，腿麻，不敢比鹰先动。',
    ch: [
      { t: '受之，宴使者', fx: { foreign: 2, treasury: -2 }, log: '受海东青' },
      { t: '放归御苑', fx: { people: 1 }, log: '纵鹰御苑' },
    ],
  },
  {
    cat: '边报',
    title: '诸部请复旧市',
    text: '蒙古诸部请复一处旧马市，递来当年的腰牌为凭。牌是真的，上头欠着三匹布。',
    ch: [
      { t: '许之', fx: { treasury: 4, foreign: 2, fanbu: 2 }, log: '许复旧市' },
      { t: '拒之', fx: { intel: 2, fanbu: -2 }, log: '不复旧市' },
    ],
  },
  {
    cat: '宫廷',
    title: '皇长子坠马',
    text: '皇长子坠马，伤了左臂。问是哪一匹，他不肯说，怕那匹马挨打。',
    ok: firstbornRides,
    ch: [
      { t: '辍朝视之', fx: { harem: 3, authority: -1 }, log: '皇长子坠马' },
      { t: '付太医', fx: { authority: 1, harem: -2 }, log: '太医视皇长子' },
    ],
  },
  {
    cat: '海疆',
    title: '倭船掠温州渔舟',
    settled: ['nihonTrade'],
    text: '倭船掠渔舟十一，网不要，鱼不要，只带走三个认得暗礁的老渔夫。',
    ok: seasOpen,
    ch: [
      { t: '各镇水师合追', fx: { treasury: -5, army: 2, foreign: -1 }, log: '水师追倭船' },
      { t: '令卫所守岸', fx: { people: -1 }, log: '卫所守岸' },
    ],
  },
]
