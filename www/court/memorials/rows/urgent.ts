import { marked } from '../../../core/marks'
import { ops } from '../../../core/ops'
import { hungry } from '../../../core/reign/reported'
import type { GameState } from '../../../core/state'
import { CAPITAL, jinHasArmy } from '../../../military/raids/later-jin'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { countRelief } from '../../../realm/provinces/land/relieved'
import { bandsIn, unpaid } from '../realm-now'
import type { MemorialRow } from '../row'
import { newLand } from './new-lands'

// What comes by courier, each once in a reign. Saves know these reports by their titles; the first two reach every first court.

const feeds = (province: string) => (): void => countRelief(province)
/** The Dutch are driven out, or will be soon: from the second stage on, the fleet is before their fort. */
const taiwanSettled = (s: GameState): boolean =>
  !!(newLand('台湾') ?? newLand('台湾府')) ||
  marked('taiwanRetaken', '_war_taiwanw') ||
  !!ops._warFinished?.('taiwanw') ||
  (s.wars?.taiwanw?.stage ?? 0) >= 2

export const URGENTS: readonly MemorialRow[] = [
  {
    from: '八百里加急·辽东',
    title: '宁远兵变！',
    place: '辽东',
    if: () => unpaid('辽东'),
    urgent: true,
    text: '宁远欠饷四月，夜半鼓噪，缚巡抚于谯楼，索银十五万两。诸将请先剿后抚，不然九边皆学样；然登楼去剿的，也是欠饷之兵。臣等验其缚人之绳，乃上月捆饷箱所用。箱到营打开，只有公文一纸，曰「不日即发」。绳子倒是新的，很结实。',
    choices: [
      { t: '立发内帑十五万抚谕', effect: { neichu: -15, army: 8 }, hint: '十五万两到营，绳子自己就解了' },
      { t: '令辽东抚臣相机剿抚', effect: { army: -6, enemyRate: 0.02 }, hint: '抚臣还在楼上绑着；关外也在看' },
    ],
  },
  {
    from: '六百里加急·陕西',
    title: '澄城民变！',
    place: '陕西',
    if: () => hungry('陕西'),
    urgent: true,
    text: '大饥，澄城知县催粮如故。饥民数百，墨涂其面，入堂杀之，遁入山中。言剿者曰，杀官不问，何以为法；言抚者曰，十万石粮到山下喊一声，比兵快。次夜有人叩县门，送还官印，附纸一张，满按墨指印：从前欠粮的，都已不在了，请销其名。',
    choices: [
      {
        t: '赈抚并行，发粮十万石',
        effect: { treasury: -25, people: 8, shaanxi: -1 },
        fn: feeds('陕西'),
        hint: '二十五万两买粮到山下，洗了脸回来的就多了',
      },
      { t: '着三边总督进剿', effect: { army: -3, people: -8, shaanxi: 1 }, hint: '官军进山；山外的人也在磨墨' },
    ],
  },
  {
    from: '五百里加急·福建',
    title: '红毛夷船犯澎湖',
    urgent: true,
    settled: ['helMarket'],
    if: (s) => !taiwanSettled(s) && !(s.seaOpen >= 2), // then they may trade anyway
    text: '红毛夷船十二艘据澎湖，筑城架炮，求开互市，愿输二十万两。福建水师请示战和：战则船朽饷绌，和则礼部必争。臣遣人扮作卖菜的去看，城门已成，门楣是整块好石，上头有字。抄回一读，是万历年间我军谕退红毛的纪功碑。',
    choices: [
      { t: '谕令驱逐，不得姑息', effect: { army: -4, foreign: -3, wenguan: 3 }, hint: '礼部称善，水师去补船底' },
      { t: '准其互市，羁縻为上', effect: { treasury: 20, foreign: 5, wenguan: -3 }, hint: '二十万两进库，科道抄那块碑来骂' },
    ],
    pool: [
      { t: '水师会剿，夺回澎湖', effect: { treasury: -25, army: 5, foreign: -3 }, hint: '二十五万两添船添炮，水师想把碑抬回来' },
      { t: '遣使谕其退往台湾，许以泊舟', effect: { foreign: 2, treasury: 10 }, hint: '泊银十万两；碑石他们也会搬走' },
      { t: '沿海戒严，渔舟禁出', effect: { people: -4, foreign: -2 }, hint: '夷船未走，渔户先饿' },
    ],
  },
  {
    from: '六百里加急·东江',
    title: '毛文龙索饷',
    urgent: true,
    settled: ['liaoRetaken', 'jianzhouFallen'],
    if: (s) => !s.nanming && !!freeOfficial('mao')?.pos?.includes('东江'),
    text: '东江兵册二十万人，请饷倍于旧额。差官渡海点名，一上午都在喊「毛」：姓毛者一万七千，册注皆文龙义孙。减其饷，恐海上从此不肯牵制；增其饷，只怕来年又添孙。点毕，余众围住差官，不问银子何时到，只问如今改姓，还来不来得及。',
    choices: [
      { t: '照旧额拨饷，不多一文', effect: { treasury: -10, army: 2 }, hint: '十万两渡海，先紧着姓毛的发' },
      { t: '核其兵数，减半发饷', effect: { treasury: -5, army: -3, foreign: -2 }, hint: '省下五万两，祖孙都不痛快' },
      { t: '增饷十万，笼络为上', effect: { treasury: -20, army: 3, foreign: 2 }, hint: '连旧额共二十万，岛上又要办酒认亲' },
    ],
    pool: [
      { t: '遣内臣赴皮岛核兵，就便监军', effect: { treasury: -5, intel: -2, army: 1 }, hint: '厂卫分几双眼睛去看海，只怕晕船' },
      { t: '令登莱巡抚节制东江，移饷于登', effect: { treasury: -8, army: 2 }, hint: '饷从登州过手，改姓不如改道' },
    ],
  },
  {
    from: '六百里加急·登州',
    title: '登州海风潮灾',
    place: '山东',
    urgent: true,
    text: '初七夜海风大作，潮高二丈，坏渔船四百，没盐灶三百座，无家可归者五万。请发十五万两；或言乡绅尚有余屋余粮，劝其自捐便可。潮退之后，盐场一粒盐也没有，麦田里倒结了厚厚一层。灾民刮去换米，昨被盐捕拿住二十人，罪名是私盐。',
    choices: [
      { t: '发帑十五万赈之', effect: { treasury: -15, people: 5 }, fn: feeds('山东'), hint: '有粥有棚，便不必下田刮盐' },
      { t: '着地方劝捐自救', effect: { people: -4, gentry: -3 }, hint: '乡绅捐出旧衣，心疼了一夜' },
    ],
  },
  {
    from: '六百里加急·朝鲜',
    title: '朝鲜告急！',
    urgent: true,
    settled: ['koreaFreed', 'liaoRetaken'],
    if: (s) => s.year <= 1636 && !newLand('朝鲜') && jinHasArmy(), // then its king kneels, and nobody sends for help
    text: '北兵入境，迫朝鲜结为兄弟，岁输米布。使臣不敢具文，席间泼酒于案，以指画字，画完便擦。兵部言我自顾不暇，他替人运粮，也是势所迫。使臣不求兵，不求银，只画了一条路、一个日子：那天输米的车队从此经过，护送的人少，求王师去抢。',
    choices: [
      { t: '诏东江军相机牵制', effect: { foreign: 5, army: -3 }, hint: '将士多走一趟，有人盼着挨抢' },
      { t: '赍诏慰问，勉以忠义', effect: { foreign: 2, treasury: -5 }, hint: '五万两的忠义，他藏得回去' },
      { t: '虚与委蛇，无力东顾', effect: { foreign: -4, wenguan: -2 }, hint: '案上的字干了，他没有再画' },
    ],
  },
  {
    from: '五百里加急·密云',
    title: '蓟镇饥兵鼓噪！',
    place: '蓟镇',
    if: () => unpaid('蓟镇'),
    urgent: true,
    text: '蓟镇密云营欠饷半年，兵士围将官于署，不放箭，不叫骂，只守着厨房的烟。此地去京师一百三十里，十二万两可解；弹压亦可，只是执鞭的也是同营饿兵。围到第三日，将官大开厨门请众人看，锅里煮的是一副皮甲。众人散去一半，回营找自己那副。',
    choices: [
      { t: '发内帑十二万补饷', effect: { neichu: -12, army: 6 }, hint: '十二万两到营，皮甲还来得及穿' },
      { t: '谕军门严加弹压', effect: { army: -4, people: -2, enemyRate: 0.02 }, hint: '烟散了，人也瘦了；口外有人记着' },
    ],
  },
  {
    from: '四百里加急·临清',
    title: '钞关商民罢市！',
    place: '山东',
    settled: ['haiYun'],
    if: ({ quarter }) => quarter !== 4, // then no grain goes north
    urgent: true,
    text: '临清钞关加抽三倍，商民罢市，横船锁河，漕船六百号不得北上。众求撤换关差，退还多抽银十二万两。关差自称内廷所遣，有事只管去问宫里。臣不敢问，只替他算了一笔：罢市九日，百货不行，关上一钱不少。改收泊船银了，按日计。漕船也照章缴讫，票上批着：皇粮，免三成。',
    choices: [
      { t: '撤换关差，安抚商民', effect: { treasury: -12, foreign: 3, eunuch: -6, people: 3 }, hint: '十二万两退给船家，内廷丢了一张脸' },
      { t: '谕令即刻复市，违者究治', effect: { treasury: 6, foreign: -2, people: -4 }, hint: '河开了，六万两仍从船上来' },
    ],
  },
  {
    from: '八百里加急·蓟镇',
    title: '北骑入塞！',
    urgent: true,
    settled: ['liaoRetaken', 'qingPeace'],
    // awaited in another province in this very quarter, he is not two days from the capital
    if: (s) => s.year >= 1635 && !s.nanming && jinHasArmy() && (s.flags.raidFore ?? CAPITAL) === CAPITAL,
    text: '北骑夜破墙子岭，由密云直下，去京师两日程。诏天下勤王，先固都城，需银三十万两；或令各镇截其归路，则近畿村镇今夜先空。守岭将官六员，无一阵亡，无一带伤：当日俱在城中，为监军祝寿。报马擂鼓入城，座中以为开戏，赏了五两。',
    choices: [
      { t: '诏天下勤王，先固京师', effect: { treasury: -30, army: 3, people: -3 }, hint: '三十万两召来援兵，沿途百姓先管饭' },
      { t: '令各镇要击归路', effect: { army: -2, enemyRate: 0.02 }, hint: '归路上等他们，他们不急着归' },
    ],
  },
  {
    from: '六百里加急·兖州',
    title: '河决曹县！',
    place: '兖州府',
    urgent: true,
    if: (s) => s.year >= 1633 && (s.quarter === 2 || s.quarter === 3),
    text: '河决曹县，淹七县，失所者三十万。请发四十万两，堵口赈灾并举；或先以十八万赈之，堵口俟来岁。决处捞得铁锹十一把，柄上烙着上游邻县的官号。邻县知县素称仁厚，水到当日，他的赈米也到了。米袋上写着起运之期：三日前。',
    choices: [
      {
        t: '发帑四十万，堵口赈灾并举',
        effect: { treasury: -40, people: 4, grain: 10 },
        fn: feeds('山东'),
        leak: 'half',
        hint: '水退了田还在；四十万两过手，手也是湿的',
      },
      { t: '先赈后堵，堵口俟来岁', effect: { treasury: -18, people: 1 }, fn: feeds('山东'), hint: '先有粥，后有堤；冬天的水很冷' },
      { t: '着沿河州县自救', effect: { people: -6, shaanxi: 1 }, hint: '各县自备铁锹；没了田的人往西走' },
    ],
  },
  {
    from: '六百里加急·郧襄',
    title: '流寇陷城！',
    place: '襄阳府',
    urgent: true,
    if: () => bandsIn('湖广') >= 3,
    text: '贼众数万围宜城县，望见城头大炮，三日不敢近。第四日大雨，炮都垂下头来，原是纸糊。城遂陷。合兵急剿，需银二十五万两；分守要害，十万可支，而乡野尽弃。道臣犹为守将乞恩，言无炮而守三日，实属难得。贼入城，寻得糊炮的匠人，也说难得，赏了二十两。',
    choices: [
      { t: '敕诸镇合兵急剿', effect: { treasury: -25, army: 2 }, hint: '二十五万两上路，这回要带真炮' },
      { t: '分守要害，困饿其众', effect: { treasury: -10, people: -3 }, hint: '要害添了兵；村子不算要害' },
    ],
  },
  {
    from: '五百里加急·苏州',
    title: '吴中大疫！',
    place: '苏州府',
    urgent: true,
    if: (s) => s.year >= 1639,
    text: '吴中大疫，一巷百家，早晨开门的只有三家。请发二十万两，遣太医携药驰往；或令地方设局施药，八万可办。礼官言疫乃天行，设醮祈禳，三万足矣。有医者挨户诊视，以白灰书方于门，皆与古方不合，县中以惑众拿之。押到后堂，知县隔帘伸出一只手，请他看脉。',
    choices: [
      {
        t: '发帑二十万，遣太医携药驰往',
        effect: { treasury: -20, people: 5, grain: -6 },
        fn: feeds('南直隶'),
        hint: '二十万两，六万石粥米；早晨开门的会多几家',
      },
      { t: '着地方设局施药，官督民办', effect: { treasury: -8, people: 2 }, hint: '药局挂了匾，门上的白灰也没人擦' },
      { t: '疫乃天灾，祈禳而已', effect: { neichu: -3, people: -4 }, hint: '三万两的香，满城都闻得见' },
    ],
  },
  {
    from: '四百里加急·畿南',
    title: '蝗蝻蔽日！',
    place: '京师(北直隶)',
    urgent: true,
    if: (s) => s.year >= 1636 && (s.quarter === 2 || s.quarter === 3),
    text: '飞蝗蔽日，而畿南九县报文皆称「感于德政，蝗不入境」。臣按报文绘成一图，九县俱净，此虫竟无处可落。请发京仓二十五万石平粜，募民捕之；或言蝗过自息，聚众捕打，反踏坏了禾。图已绘就，本拟随疏进呈，夜里放在窗下，今早只剩一根轴。',
    choices: [
      { t: '发京仓平粜，募民捕蝗', effect: { grain: -25, people: 3 }, fn: feeds('京师(北直隶)'), hint: '二十五万石出仓，百姓吃饱了才追得上虫' },
      { t: '谕州县祷于刘猛将军庙', effect: { neichu: -2, people: -2 }, hint: '将军受了两万两的香，虫也来赴席' },
      { t: '蝗过自息，勿扰农时', effect: { grain: -15, people: -4 }, hint: '蝗是过去了，带走十五万石' },
    ],
  },
]
