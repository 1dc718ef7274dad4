import { marked } from '../../core/marks'
import { provHeld } from '../../core/reign/lands'
import { S } from '../../core/state'
import { inTurn } from '../../core/wordings'
import type { MemorialRow } from '../../court/memorials/row'
import { COAST_PROVS } from '../../military/register/raising'
import { freeOfficial } from '../../officials/register/out-of-office'
import { isCaught } from '../men/turncoats'
import { isSeat, seatProvince } from '../seat'
import { admonishShaowu, callDingguo, GUANGZHOU, makePrince, NANCHANG, punishShaowu, relieveJiangyin, turn } from './dispatch-deeds'

// What comes by courier in the middle of a southern court. Whoever writes is where he says he is, or nothing comes.

const of = (regime: string): boolean => S.nmRegime === regime
const lord = (): boolean => of('longwu') && !S.flags.nm_zhengGone && !!freeOfficial('zzl') && provHeld('福建')
const isOccupied = (province: string): boolean => !!S.provinces[province]?.occupied

/** Whoever was put off asks again after so many quarters. */
const A_YEAR = 4
/** He asks again and again, and the reasons change. */
const SILVER = [
  '郑芝龙请行粮二十万两，银到即发兵。大军已在关下扎营，灶也砌好了，柴架在灶膛里，只等一个火。户部问，火石算不算在二十万两之内。',
  '郑芝龙报称舟师齐备，独欠二十万两。船头都朝着北。兵部郎中绕到船尾去看，锚还在泥里，锚链上的蚝有茶碗大。可他若当真不管，这海口明日就没有人守。',
  '郑芝龙请行粮二十万两，附来细账，米、盐、绳索、桐油，一文不虚。最末一项七万两，写的是「候旨」。',
]

const NANCHANG_ASKS = [
  '南昌守将金声桓遣使来约，愿举江西反正，求赦书一道、兵五千接应。约期写在一张戏单上：那日城中演《精忠》全本，锣鼓一停，便闭城门。使者说，戏单已经贴出去了，满城都在占座，改不得期。',
  '南昌守将金声桓愿举江西反正，求赦书一道、兵五千接应。戏班已经进城，三十六口箱子，行头只装了四口。使者说，班主是他帐下的把总，只会唱一出，唱完便要动手。',
  '南昌守将金声桓愿举江西反正，求赦书一道、兵五千接应。来的使者扮作丑角，脸上的粉没有洗净。他说戏台搭在城门边，拆台的木料正好顶门，开锣的日子，只等朝廷回话。',
]
const GUANGZHOU_ASKS = [
  '李成栋替清廷打下两广，清廷把总督给了别人。他的使者渡海而来，解开包袱：是他沿途缴的明朝官印，大小四十七颗，一颗没有熔。他问，若是都送还，可不可以留一颗给他？嘉定人写来的血书，同日也到了。',
  '李成栋的人自广州渡海而来，说两广是他打的，总督是别人做的。四十七颗明朝官印都擦过，按官阶排在匣里，空着一格。他问，那一格可否留给他自己。船尾还坐着一个嘉定人，不肯与来使同舱，也带着一封信。',
  '李成栋替清廷打下两广，总督没有轮到他。使者渡海而来，当堂点数四十七颗明朝官印，点到四十六，从自己怀里取出末一颗，还是温的，问可否留下。嘉定人写来的血书，压在包袱最底下。',
]
export const NM_URGENTS: readonly MemorialRow[] = [
  // 数不清的守军 · 城上站着的都是 · 阎应元 · 粮尽，仍要连夜回去
  {
    from: '八百里加急·江阴',
    title: '江阴粮尽乞援！',
    urgent: true,
    once: 'nm_jiangyin',
    if: (s) => s.year === 1645 && isOccupied('南直隶'),
    text: '江阴守了两个多月，粮尽，煮弓弦上的牛筋。典史阎应元遣人夜缒出城，泅水来报。问城中还有多少兵，答：不知道，城上站着的都是。给他一碗饭，他分作两半，问能不能带走一半。今夜他还要回去，说怕城头少一个人。',
    choices: [
      {
        t: '发兵赴援',
        effect: { army: 8, grain: -20, energy: -6, zhengtong: 6 },
        hint: '须兵八万、军心五十，方到得了城下；到了，也只一半把握',
        fn: relieveJiangyin,
      },
      { t: '遥授官爵，颁诏褒忠', effect: { zhengtong: 2, people: -4 }, hint: '诏书轻，带得进城；粮食重' },
    ],
  },
  // 浮桥 · 每日拆一条船载伤兵 · 赣州 · 援军来晚了就没有桥
  {
    from: '六百里加急·赣州',
    title: '赣州被围！',
    urgent: true,
    once: 'nm_ganzhou',
    place: '江西',
    if: (s) => s.year >= 1646 && !isSeat('江西') && !!s.provinces.江西?.watcher,
    text: '赣州三面被围。城东浮桥是百余条船连成的，守军每日拆一条，载伤兵下来，昨日只剩三十一条。知府请速决：援军十日内到，还能从桥上过；再迟，请自己带船。若是不来，也请明说，好趁桥在，让守军先走。',
    choices: [
      { t: '檄各路赴援', effect: { grain: -25, army: 5, energy: -8 }, nm: { ganzhou: 1 }, hint: '二十五万石随军上路' },
      { t: '令守军趁桥南撤', effect: { troops: 1, zhengtong: -4, people: -5 }, hint: '兵出得来，城里的人留在城里' },
    ],
  },
  // 马打响鼻 · 江上没有灯，瞎了眼的老丁先听见 · 钱塘江 · 半渡可击，潮一退便回不来
  {
    from: '六百里加急·江上',
    title: '北兵乘夜渡江！',
    urgent: true,
    once: 'nm_jiangdu',
    if: () => of('luwang') && !S.flags.nm_seaCourt && !S.flags.nm_boloCrossed && !isOccupied('浙江') && isOccupied('南直隶'),
    text: '三更，北岸放下百余只筏子，没有灯，也没有人声。头一个知道的，是堤上一个瞎了眼的老丁：他听见水面上有马打响鼻。前筏离江心还有一箭之地。火船已装好草，顺着这一潮放得下去；潮再退半尺，便放不回来。',
    choices: [
      { t: '半渡击之，焚其筏', effect: { army: 8, energy: -8 }, nm: { jiangWar: 1 }, hint: '趁潮放火船，今夜谁也不要睡' },
      { t: '敛兵入城', effect: { army: -3, authority: -5, people: -4 }, hint: '城里多几千兵，沿江的村子自己关门' },
    ],
  },
  // 架好的柴、锚链上的蚝、七万两的「候旨」 · 郑芝龙 · 他若不管，海口无人守
  {
    from: '五百里加急·闽海',
    title: '郑芝龙索行粮二十万',
    urgent: true,
    if: lord,
    text: () => inTurn(SILVER, '', A_YEAR),
    choices: [
      {
        t: '如数凑二十万两',
        effect: { treasury: -20 },
        nm: { zheng: { loyalty: 5, ambition: 5 } },
        hint: '下回只会比这回多。郑氏忠+5、野心+5',
      },
      {
        t: '温旨慰之，内帑犒军',
        effect: { neichu: -5, authority: -3 },
        nm: { zheng: { loyalty: -4, ambition: 6 } },
        hint: '兵拿到了银子，主帅只拿到好话。郑氏忠-4、野心+6',
      },
      {
        t: '切责：朝廷不受要挟',
        effect: { authority: 6 },
        nm: { zheng: { loyalty: -10, ambition: 8 } },
        hint: '话说出口，腰杆直了。郑氏忠-10、野心+8',
      },
    ],
  },
  // 祭祖的米糕 · 一户一个送上山 · 教书先生领的兵 · 援兵不来也不要紧，只求早说
  {
    from: '六百里加急·徽州',
    title: '徽州义师绝粮！',
    urgent: true,
    once: 'nm_huizhou',
    if: () => isOccupied('南直隶') && (provHeld('江西') || provHeld('浙江')), // no other road leads there
    text: () =>
      S.year <= 1646
        ? '徽州义兵守着丛山关，断粮三日。山下人家送来祭祖的米糕，一户一个。领兵的教书先生托人捎话：援兵若来，他们等；若不来，也不要紧，只求早些说，好让十五岁以下的学生先回家。'
        : '徽州义兵还守着丛山关，米断了，挖蕨根过活。山下人家夜里把门板卸下来送上去，教他们烧火。领兵的教书先生只求一句准话：援兵若不来，他好叫学生们趁山路还通，各自回家。',
    choices: [
      { t: '发兵粮，分路接济', effect: { grain: -15, army: 4, energy: -6 }, nm: { huizhou: 1 }, hint: '十五万石翻岭过去，路上要晴天' },
      { t: '慰谕之，令其南撤', effect: { zhengtong: -3, people: -3 }, hint: '人能走，关带不走' },
    ],
  },
  // 夜里卸下的盐 · 不收钱，只打听旧日弟兄还剩几个 · 金声桓 · 答多答少都难
  {
    from: '六百里加急·南昌',
    title: '金声桓夜遣人来！',
    urgent: true,
    once: 'nm_jinshenghuan',
    place: '江西',
    if: () => !marked('nmdefect_jsh2') && isOccupied('南直隶'),
    text: () =>
      S.year <= 1646
        ? '清总兵金声桓屯在江北，本是左良玉旧部。近来夜里常有小船靠上我岸，卸下几包盐，不收钱。船夫只替他问一句话：南昌城里，旧日左营的弟兄，还剩几个？守将不敢答。答多了，怕他当是诱他；答少了，怕他恨我们。'
        : '清总兵金声桓的人夜里靠岸，没有话，只送来一面左营的旧旗。旗角烧过半边，洗得很干净。船夫替他问：这面旗，南边还认不认？守将把旗收在箱底，不敢挂，也不敢烧。',
    choices: [
      { t: '遣密使携赦书往说', effect: { intel: -12 }, nm: { jin: 1 }, hint: '江上的耳目，多半要跟着这条船过去' },
      { t: '按兵观望', hint: '盐照收，话不答' },
    ],
  },
  // 虚掩的关门 · 留下的老卒搬石头顶住，怕风 · 仙霞关 · 兵部没有调令
  {
    from: '八百里加急·仙霞岭',
    title: '郑芝龙撤仙霞关守兵！',
    urgent: true,
    once: 'nm_xianxia',
    if: () => lord() && isSeat('福建') && !S.flags.nm_xianxiaGar,
    text: '仙霞关守兵两日撤去大半，凭的是郑芝龙府中手令，兵部无案可查。福建北面二百里山岭，守关的只剩几个老卒，夜里把关门虚掩上，搬了块石头顶住，说是怕风。',
    choices: [
      { t: '血诏谕诸将：以朕之名守关', effect: { authority: -6 }, nm: { xianxia: 1 }, hint: '诏书送到各营；谁肯回头，要看各人' },
      {
        t: '调御营五千往守',
        effect: { troops: -0.5, grain: -15 },
        flag: 'nm_xianxiaGar', // the pass is not found empty afterwards
        nm: { xianxia: 2 },
        hint: '五千人走进二百里山里，行在的更夫也少了',
      },
    ],
  },
  // 八层渔网 · 当甲穿，箭射不透 · 台州 · 铳没有试，没人肯站过去
  {
    from: '六百里加急·台州',
    title: '台州起兵奉监国！',
    urgent: true,
    once: 'nm_taizhou',
    if: () => of('luwang') && (isOccupied('浙江') || !!S.provinces.浙江?.watcher),
    text: '台州士民逐去北官，立监国旗号，乞师。城里没有甲，渔户把旧网叠作八层披在身上，试过了，箭射不透。铳还没有试，没有人肯站到那一头去。北兵大队五日可到。',
    choices: [
      { t: '拨舟师一营往援', effect: { troops: -0.5, grain: -10, zhengtong: 8 }, hint: '五千人上船，多半回不来；浙东看得见这几张帆' },
      { t: '慰谕之，令入山自保', effect: { zhengtong: -4, people: -3 }, hint: '渔网在山里也挡得住荆棘' },
    ],
  },
  // 插在地上的刀 · 从前断饷便去抢大户，如今来请教 · 忠贞营 · 抢与不抢都学过
  {
    from: '六百里加急·湖广',
    title: '忠贞营索饷！',
    urgent: true,
    once: 'nm_zhongzhenPay',
    if: () => marked('nm_zhongzhen'),
    text: '忠贞营数月无饷，数千人聚在辕门外，刀都插在地上，没有拔。领头的说，从前在闯营也断过饷，那时候去抢大户；如今打的是朝廷的旗，不晓得照例该怎么办，特来请教。',
    choices: [
      { t: '发银二十万两', effect: { treasury: -20, army: 3 }, hint: '刀拔起来，插回鞘里' },
      { t: '移营就食，垦荒自给', effect: { army: -3, grain: 8 }, hint: '犁是有的，只是许多年没有扶过' },
    ],
  },
  // 三十两黄金 · 礼轻得像走亲戚 · 孙可望 · 不封，他自己也刻得出印
  {
    from: '云南八百里 · 大西使至',
    title: '孙可望求封秦王！',
    urgent: true,
    once: 'nm_sunfeng',
    if: (s) => s.year >= 1647 && !!S.flags.nm_xianzhongDead && !!s.provinces.云南?.daxi && !isCaught('孙可望'),
    text: '孙可望据云南，遣使求封秦王。贡黄金三十两、琥珀四块、马四匹，轻得像走一门亲戚。礼部翻遍会典：异姓不王，二百八十年没有破过。使者不争，只说秦王的印已经刻了，缺的是一个肯盖章的朝廷；又说王爷手下十万人，总要有个去处。',
    choices: [
      {
        t: '封为秦王',
        effect: { treasury: 5, authority: -3 },
        nm: { sunWang: 1 },
        hint: '云南改奉正朔，每季贡银二万；祖制自此有了先例',
        fn: makePrince,
      },
      { t: '封为国公', effect: { treasury: 2 }, nm: { sunWang: 4 }, hint: '祖制保住了；他收下了，没有谢恩' },
      { t: '祖制不可破，拒之', effect: { authority: 3, people: 2 }, nm: { sunWang: 5 }, hint: '礼官伏地称是；西面从此也要留兵' },
    ],
  },
  // 三百木匠 · 嫌行在的台阶少两级 · 秦王 · 他手下也有不肯来的人
  {
    from: '行在 · 军机处',
    title: '秦王引兵向阙！',
    urgent: true,
    once: 'nm_sunneihong',
    if: (s) => s.year >= 1650 && S.flags.nm_sunWang === 1 && provHeld('云南'),
    text: () =>
      `秦王孙可望自${isSeat('云南') ? '曲靖西' : '云南东'}来，说是护驾。前锋之后跟着三百名木匠，问来做什么，答：王爷听说行在的殿阶少了两级。其部将李定国另有密奏，只一行字：臣随先主杀人半生，余生愿替陛下杀敌。两个人的兵，同吃一仓米。`,
    choices: [
      {
        t: '密诏李定国讨之',
        effect: { army: 4, authority: -2 },
        nm: { sunWang: 2 },
        hint: '李定国以四万人来归；云南从此不宁，清廷坐收其利（清军+2万）',
        fn: callDingguo,
      },
      { t: '敕谕两解，各归信地', effect: { energy: -4, treasury: 4 }, nm: { sunWang: 3 }, hint: '一封信改了七稿；木匠先回去了' },
      { t: '留秦王辅政', effect: { army: -3, wenguan: -3, treasury: 3 }, nm: { sunWang: 6 }, hint: '殿阶添了两级，兵不用打自己人' },
    ],
  },
  // 登极的香 · 讹传车驾蒙难，三日立了一帝 · 广州 · 烧了的香怎么拔
  {
    from: '六百里加急·广州',
    title: '广州讹传国丧，已立绍武！',
    urgent: true,
    once: 'nm_shaowu',
    if: (s) => of('longwu') && s.year === 1646 && s.quarter >= 3 && !isOccupied('广东') && !isSeat('广东'),
    text: () =>
      `广州误信车驾蒙难，三日之内拥立陛下之弟，改元绍武。等报平安的诏书送到，登极的香还没有烧完。那边诸臣相对无言，末了回奏：香已经点了，不敢拔。讨他，是兄弟相残；由他，则${provHeld('广西') ? '两广' : '广东'}的钱粮先要问问是哪一个年号。`,
    choices: [
      {
        t: '发兵讨之',
        effect: { authority: 4, zhengtong: 3 },
        nm: { shaowu: 1 },
        hint: '闽赣粤三省须有兵二万，不然必败；便是有了，也有两成闪失',
        fn: punishShaowu,
      },
      { t: '谕令去号，拥立之臣不问', nm: { shaowu: 2 }, hint: '是兄弟，总有一半听得进去', fn: admonishShaowu },
      { t: '姑且听之，先顾北面', nm: { shaowu: 3 }, hint: '广州的城门，由他自己看着' },
    ],
  },
  // 戏单 · 约期写作《精忠》全本，锣鼓一停便闭城 · 南昌守将 · 戏单贴出去了，改不得期
  {
    from: '六百里加急·南昌',
    title: '南昌守将密约反正！',
    urgent: true,
    if: (s) => s.year >= 1648 && s.year <= 1650 && isOccupied('江西') && !S.flags.nm_fzJx && !marked('nmdefect_jsh2'),
    text: () => inTurn(NANCHANG_ASKS, '', A_YEAR),
    choices: [
      {
        t: '颁赦书，发兵接应',
        effect: { grain: -10, troops: -0.5 },
        nm: { fzJx: 1 },
        hint: '四回里有三回能成；不成，台上台下都走不脱',
        fn: () => turn(NANCHANG),
      },
      { t: '再探虚实', hint: '戏可以改日再唱，人未必还肯等' },
    ],
  },
  // 四十七颗印 · 缴来的明朝官印，一颗没熔 · 李成栋 · 打下两广的也是他
  {
    from: '六百里加急·广州',
    title: '广州提督密使来约！',
    urgent: true,
    if: (s) => s.year >= 1649 && s.year <= 1651 && isOccupied('广东') && !S.flags.nm_fzGd && !marked('nmdefect_lcd'),
    text: () =>
      inTurn(GUANGZHOU_ASKS, '', A_YEAR)
        .replace('两广', isOccupied('广西') ? '两广' : '广东')
        .replace('渡海', COAST_PROVS.includes(seatProvince()) ? '渡海' : '溯江'),
    choices: [
      {
        t: '温旨答之，许以侯爵',
        effect: { grain: -8 },
        nm: { fzGd: 1 },
        hint: '四回里有三回能成；嘉定人的信，陛下要自己回',
        fn: () => turn(GUANGZHOU),
      },
      { t: '再探虚实', hint: '印在他手里，也在他心里，再放一放' },
    ],
  },
]
