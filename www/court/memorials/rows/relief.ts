import { marked } from '../../../core/marks'
import { hasTech } from '../../../core/reign/reforms'
import { hungry } from '../../../core/reign/reported'
import { countRelief } from '../../../realm/provinces/land/relieved'
import type { MemorialRow } from '../row'

const relieved = (): void => countRelief('陕西')

// Drought, flood and snow, and those whom they or the war have driven from home.
export const RELIEF: readonly MemorialRow[] = [
  {
    id: 'drought',
    from: '钦天监·陕西巡按',
    title: '陕北大旱请赈疏',
    place: '陕西',
    if: () => hungry('陕西'),
    text: '陕北一年不雨，民掘山中白土为饼，山主设摊，一筐三文，食之不饥，过得几日，便再也不饥。请发六十万两速赈；太仓言银到须两月，恐不及事。祈雨吉日也已择定，在来春。臣封土饼三枚，随疏进呈，出境验之，只剩一枚。铺兵跪下说，还以为是赈粮。',
    choices: [
      {
        t: '发帑六十万，交有司散赈',
        effect: { treasury: -60, people: 12, shaanxi: -1, flag_droughtDone: true },
        fn: relieved,
        leak: 'full',
        hint: '六十万两，一路过手；到得了嘴边的，先救命',
      },
      {
        t: '内帑太仓各二十万，遣内臣散赈',
        effect: { neichu: -20, treasury: -20, people: 12, shaanxi: -1, wenguan: -3, flag_droughtDone: true },
        fn: relieved,
        hint: '四十万两到灶边；外廷嫌送粥的没有胡子',
      },
      {
        t: '发帑六十万，厂卫沿途监放',
        effect: { treasury: -60, people: 12, shaanxi: -1, intel: -2, flag_droughtDone: true },
        fn: relieved,
        leak: 'quarter',
        hint: '缇骑跟着粮车走，手伸得少些',
      },
      { t: '不发赈银，听其就食他乡', effect: { people: -10, shaanxi: 1 }, hint: '山主又开了一处摊子；有人不买土，买刀' },
    ],
    pool: [
      {
        t: '内外合发四十万，巡按亲散',
        effect: { treasury: -30, neichu: -10, people: 10, shaanxi: -1, wenguan: -1, flag_droughtDone: true },
        fn: relieved,
        leak: 'half',
        hint: '巡按只有两只手，余下的还是旧手',
      },
      {
        t: '发十五万，雇饥民凿井开渠',
        effect: { people: 8, shaanxi: -1, treasury: -15, flag_droughtDone: true },
        fn: relieved,
        hint: '挖土的人，总算不是为了吃它',
      },
      {
        t: '出银二十五万，就邻省买粮',
        effect: { treasury: -25, people: 9, shaanxi: -1, flag_droughtDone: true },
        fn: relieved,
        hint: '粮近了一半路，饼里有了麦子',
      },
      {
        t: '令富室开窖借粮，秋后官还',
        effect: { gentry: -5, people: 7, shaanxi: -1, flag_droughtDone: true },
        fn: relieved,
        hint: '窖开了，富室站在门口一石一石地数',
      },
    ],
  },
  {
    id: 'drought2',
    from: '户部',
    title: '请实常平仓疏',
    if: () => marked('droughtDone'),
    text: '赈后各县常平仓皆空。发银二十五万两，可籴谷二十万石；令富户输谷，得十二万石；或言年景已转，何必催迫。有老仓夫教臣部差官：不必开廒，但看檐下，有谷则有雀，雀骗不得人。差官依此走了三县，一望便知虚实。到第四县，檐下雀满，廒中无谷。街上麻雀，已卖到五文一只。',
    choices: [
      { t: '发银二十五万，籴谷还仓', effect: { treasury: -25, grain: 20, people: 3 }, hint: '二十万石进廒，雀自己会来' },
      { t: '令富户输谷，官给匾额', effect: { gentry: -4, grain: 12, people: 2 }, hint: '十二万石入仓，富户嫌匾太小' },
      { t: '年景已转，勿再催迫', effect: { energy: 2, people: -2 }, hint: '麻雀跌回一文，百姓心里没底' },
    ],
  },
  {
    id: 'kaifengFlood',
    from: '河南巡抚',
    title: '开封堤獾疏',
    place: '开封府',
    text: '开封城低于河，全仗一堤；堤上多獾，穿穴漏水。官悬赏，一尾银二钱，三年收尾四千，穴反多了一倍：沿河人家都在养獾。臣怒而停赏，次日养户开笼，尽放在堤上。今请发四十万两，大修堤身；或发粮十五万石，先徙低处之民。僚属另有一策，最为省钱：先复赏，再商量。',
    choices: [
      {
        t: '发四十万，大修堤身',
        effect: { treasury: -40, people: 5, grain: -5, flag_kaifengXiu: 1 },
        hint: '四十万两夯进土里，獾也要重新找房子',
      },
      { t: '官绅士民，分段自修', effect: { people: -3, gentry: -2, energy: -3 }, hint: '陛下画段落，百姓挑土，乡绅看天' },
      { t: '发粮徙民，堤身小补', effect: { grain: -15, people: 1, treasury: -10 }, hint: '人先搬到高处，獾留守' },
    ],
  },
  {
    id: 'liaoRefugee',
    from: '顺天府',
    title: '近畿辽人安插疏',
    place: '京师(北直隶)',
    text: '辽人流寓近畿四万口，给以荒田，只种萝卜白菜，不肯种树，说明年便回去，年年如此。请发十五万两，给牛筑屋，编入本籍；土著言地已不敷，兵部则看中其壮者。臣昨往点视，有一家在门前种下一棵枣树。四邻都来看，站到天黑。',
    choices: [
      { t: '给牛筑屋，编入本籍', effect: { treasury: -15, people: 5 }, ends: 1, hint: '十五万两，够他们再种几棵树' },
      { t: '募其壮者，编营东戍', effect: { treasury: -8, army: 3, people: 1 }, hint: '八万两买刀，他们认得回去的路' },
      { t: '徙之远县，免占民田', effect: { people: -4, gentry: 2 }, ends: 1, hint: '土著称便；枣树没有带走' },
    ],
  },
  {
    id: 'yixiang',
    from: '钦天监·凤阳守臣',
    title: '凤阳大雪示异疏',
    place: '凤阳府',
    if: (s) => s.year >= 1636 && [1, 4].includes(s.quarter),
    text: '凤阳大雪三尺，皇陵石马，独背上无雪。臣监占曰：此祖宗乘马夜出，有所不安，人君宜修省。守臣请祷于陵，费银三万两；或请勿宣于外，免摇人心。三说未定，守陵官入夜伏伺，见一老卒爬上马背，坐到四更。问他做什么，他说这里高，看得见送粮的车来不来。',
    choices: [
      { t: '下诏修省，求直言', effect: { people: 3, wenguan: 4, authority: -1 }, hint: '天子认错，百官称圣，也有人笑' },
      { t: '遣官祷陵，并给守卒酒食', effect: { neichu: -3, people: 1 }, hint: '三万两的香，分得出一壶热酒' },
      { t: '扫平积雪，不许外传', effect: { wenguan: -3, authority: -1 }, hint: '石马一样了，外头还是传开了' },
    ],
  },
  {
    id: 'liaomin',
    from: '顺天府·辽东巡按',
    title: '辽民归乡疏',
    if: (s) => marked('liaoRetaken') && !s.nanming && s.quarter < 4,
    text: '辽东既复，流寓近畿者四万口请归。资送需银二十万两、粮八万石；听其自行，则老弱多毙于道；田主请留至秋收，说人走得了，地里十万石粮走不了。臣等造归籍册，原籍一栏皆写沈阳，内有一万七千口，生在近畿。启行之日，老人一路向东，不肯回头；孩子们倒着走。',
    choices: [
      { t: '给银给粮，资送还乡', effect: { treasury: -20, people: 4, grain: -8 }, ends: 1, hint: '二十万两铺一条路，老弱坐车' },
      { t: '各从其便，官不资送', effect: { people: -3 }, ends: 1, hint: '走得动的先到' },
      { t: '留至秋收，再议归期', effect: { grain: 10, people: -2 }, hint: '十万石进仓；老人天天到路口站着' },
    ],
  },
  {
    id: 'ganshu',
    place: '京师(北直隶)',
    from: '礼部·徐光启',
    title: '甘薯北种疏',
    if: () => !hasTech('fanshu'),
    text: '甘薯耐旱，一亩可收数十石。臣试种有成，散苗与民，无人肯取，说官府白给之物，来年必有税。臣乃插牌「官薯，窃者杖」，夜撤守卒，十日苗尽失，臣甚喜。广种于北，需银十五万两；先试一县，六万可办；礼臣言非先王五谷，不宜劝民。惟本县知县素称勤谨，昨已将失苗悉数追回。',
    choices: [
      { t: '发十五万，北地广种', effect: { treasury: -15, grain: 12, people: 4 }, ends: 1, hint: '十二万石；各处只许插牌，不许追苗' },
      { t: '先试一县，知县调开', effect: { treasury: -6, grain: 5, people: 1 }, hint: '六万两换五万石，贼多些更好' },
      { t: '五谷为正，薯且罢种', effect: { wenguan: 2, energy: 1 }, hint: '礼臣称是，守卒回家烤了两枚' },
    ],
  },
  {
    id: 'v250_yaoxiang',
    from: '钦天监·礼科',
    title: '客星修省疏',
    if: (s) => s.people < 40,
    text: '民间嗟怨，又传客星夜见。百官上疏四十道，皆称亲睹其芒，各指所应：言官谓在内臣，内臣谓在言官，南人谓在北人。或请减膳修省，出内帑五万两抚恤京民；或请不论星象，径发十五万赈济；或请罪妄言者，以靖人心。臣监职在观天，有一事不敢隐：那一夜，满天是云。',
    choices: [
      { t: '减膳修省，出内帑恤民', effect: { people: 4, wenguan: 3, neichu: -5 }, hint: '五万两，四十道疏都说自己料中了' },
      { t: '不论星象，发帑赈济', effect: { treasury: -15, people: 3 }, hint: '十五万两，看得见，摸得着' },
      { t: '妄言天变者，下部议罪', effect: { wenguan: -4, authority: -2 }, hint: '四十个人闭了嘴，街上以为真有星' },
    ],
  },
  {
    id: 'v250_xifu',
    from: '山东·登莱巡抚',
    title: '辽人渡海来归疏',
    place: '山东',
    if: () => !marked('liaoRetaken'),
    text: '辽人渡海来归，日数百口。彼处迫令剃发，登岸多被守兵认作敌人，射杀请赏；后来者便捞海藻覆顶，远看如发。给粮六万石、银八万两，可以安插；或籍其壮者为兵。守备言奸细难辨，不如一概拒之。昨日他献敌首四十级，臣命洗净再验，盆中浮起一层海藻。',
    choices: [
      { t: '给银给粮，登岸安插', effect: { treasury: -8, grain: -6, people: 4 }, hint: '六万石粮，头发慢慢再长' },
      { t: '籍其壮者，编入营伍', effect: { army: 2, people: -1 }, hint: '营里多了恨得真切的人，老弱留在滩上' },
      { t: '奸细难辨，一概拒之', effect: { people: -4, foreign: -2 }, hint: '船掉了头；海藻还在岸边' },
    ],
  },
]
