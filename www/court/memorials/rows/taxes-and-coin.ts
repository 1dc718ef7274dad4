import { stampNow } from '../../../core/calendar'
import { marked } from '../../../core/marks'
import { hasTech } from '../../../core/reign/reforms'
import type { GameState } from '../../../core/state'
import type { MemorialRow } from '../row'

// Where silver comes from: land, salt, mines, customs, the rich, and what may be sold.

const addShops = (s: GameState): void => {
  s.flags.moreShops = 1
}

/** tiers of taxation */
const EXTRA_LEVY = 3
const HARSHEST = 4
const raiseTaxes = (s: GameState): void => {
  s.taxRate = EXTRA_LEVY
}

/** The regular court need not ask the same for three years. */
const minesDecided = ({ flags }: GameState): void => {
  flags._doneBoth = { ...flags._doneBoth, cc_d_kuangjian: stampNow() }
}

export const TAXES_AND_COIN: readonly MemorialRow[] = [
  {
    id: 'tax',
    from: '户部',
    title: '辽左军需加派疏',
    place: '辽东',
    if: (s) => s.taxRate < EXTRA_LEVY,
    text: '辽东兵额难减，请通行加派，可得八十万两；只派缙绅免赋之田，得四十万。言者谓百姓出赋养兵，天经地义，臣部不能驳。有老农来完银一块，是长子从辽东军中省下，托人带回的。库吏验银，见上头打着本县旧戳：去年从他家收走的就是这一块，出关走了一趟，轻了四钱。',
    choices: [
      {
        t: '准其加派，通行天下',
        effect: { treasury: 80, people: -8, gentry: -5 },
        hint: '税则改行加派济饷；那块银子又要出关',
        fn: raiseTaxes,
      },
      { t: '不忍加派，营中自省', effect: { people: 4, army: -6 }, hint: '老农留下银子，长子少了月粮' },
      { t: '只派缙绅免赋之田', effect: { treasury: 40, gentry: -10, people: 2 }, hint: '四十万两；朱门里头一回看见税票' },
    ],
  },
  {
    id: 'salt',
    from: '户部·盐课司',
    title: '两淮重引积弊疏',
    text: '盐引过一关，剪一角，四角尽则引废。臣司收回一纸，数之，六角：剪了又补，裱匠失手，多糊出两只。尽清重引，岁可得四十五万两；盐商则言年年捐输，从无怨言，再查便无人认课。剪下的角，关吏都收在匣里，说攒够四只，拼起来又是一张。',
    choices: [
      { t: '尽清重引，关吏同坐', effect: { treasury: 45, gentry: -6, wenguan: -2 }, hint: '四十五万两；盐商叹气，关吏的同年上疏' },
      { t: '但罚裱补，余引照行', effect: { treasury: 20, gentry: -2 }, hint: '二十万两；往后糊得细些' },
      { t: '商人报效，姑不深究', effect: { gentry: 3, energy: 2 }, hint: '盐商敬茶，今夜早睡' },
    ],
  },
  {
    id: 'mines',
    from: '户部',
    title: '矿税复开议',
    settled: ['kuangshuiJin'],
    text: '内监请添开新矿，岁课四十万两，云不取于民，但取于山。臣部查前朝旧档：某县山中无矿，内使仍令每户日交矿砂一升。百姓无砂可交，买银簪银镯，锉碎了和进土里。局中一炼，得银极足，遂报此山为天下上矿，来年课额加倍。今次请首开者，正是此山。',
    choices: [
      {
        t: '遣内使开采，照额收课',
        effect: { treasury: 40, people: -10, wenguan: -6, eunuch: 4 },
        loy: { faction: '宦官', delta: 5, opposite: '东林' },
        hint: '四十万两；内臣得意，东林掷笔，各家先藏簪子',
        fn: minesDecided,
      },
      {
        t: '封山停议，不许开采',
        effect: { wenguan: 4, energy: 2 },
        loy: { faction: '东林', delta: 4, opposite: '宦官' },
        hint: '东林称善，内臣白备了骡子；今夜可以早睡',
        fn: minesDecided,
      },
    ],
  },
  {
    id: 'customs',
    from: '户部·钞关监督',
    title: '丧船免验议',
    place: '京师(北直隶)', // the coffins go there
    text: '丧船过关，例不启验，恐惊亡灵，有伤孝治。臣到任一年，过棺二千一百具，一律自南而北，未见一具回乡。若逢棺必验，岁可增税三十万两。昨夜大雨，一棺散了板，里头竟真是个死人。船主见了大惊失色，说：装错了。',
    choices: [
      { t: '逢棺必验，照货收税', effect: { treasury: 30, people: -3, gentry: -3 }, ends: 1, hint: '三十万两；绸缎商与孝子一齐哭' },
      { t: '每棺纳银，免开免惊', effect: { treasury: 12, people: -1 }, ends: 1, hint: '十二万两；死人也要过关钱' },
      { t: '孝治为先，免验如旧', effect: { people: 2, energy: 1 }, hint: '亡灵安稳，北边绸缎便宜' },
    ],
  },
  {
    id: 'drill',
    from: '兵部',
    title: '加派练兵疏',
    if: (s) => s.taxRate < EXTRA_LEVY,
    text: '请加派九十万两，专练新兵；或汰老弱二万，省下三十万以养精锐；或言民力已竭，不如蠲旧欠四十万。前次练兵，成操典十二卷，绘图三千人，枪法身段无一不精，见者皆谓兵可练成。臣部爱其中执枪一人，行文召为教师。今查得，此人是画匠的女婿，在米铺称米。',
    choices: [
      {
        t: '准其加派，专练新兵',
        effect: { treasury: 90, army: 6, people: -10, gentry: -5, shaanxi: 1 },
        hint: '税则改行加派济饷；兵练出来了，贼也出来了',
        fn: raiseTaxes,
      },
      {
        t: '汰老弱二万，以粮养精',
        effect: { army: 3, treasury: 30, troops: -2, people: -3 },
        hint: '二万人交还号衣；营里添了肉，乡里添了闲汉',
      },
      { t: '罢练兵，蠲旧欠四十万', effect: { treasury: -40, people: 5, army: -4 }, hint: '百姓松口气，将士只好看图' },
    ],
  },
  {
    id: 'taicangEmpty',
    from: '户部',
    title: '老库将罄疏',
    if: (s) => s.treasury < 100,
    text: '太仓老库将罄。臣每月朔令人抬银箱百只过市，以安人心，内装城砖。催各省预解来年银，可得四十万两，然明年还有明年；变卖积年胡椒苏木，得十五万。僚属劝臣只管抬着，人心便是银子。昨夜库中失去一箱，今早又放回门口，箱上压着二两碎银、一张字条：部里也不容易。',
    choices: [
      { t: '催各省预解来年银', effect: { treasury: 40, people: -5, gentry: -3 }, hint: '四十万两；明年的米，今年先吃一口' },
      { t: '变卖库存胡椒苏木', effect: { treasury: 15, wenguan: -2 }, hint: '十五万两；百官的折俸又少一样' },
      { t: '不催不卖，照旧抬箱', effect: { energy: 2 }, hint: '记得把砖擦干净' },
    ],
  },
  {
    id: 'gentryLoan',
    from: '户部',
    title: '江南富室借银议',
    if: (s) => s.treasury < 250,
    text: '议向江南富室借银六十万两，给官契，三年归还；或恐失信于民，二十五万足矣。臣部遣官往谈，无一家推辞，主人让座敬茶，捧出一匣：国初官契，借粮五千石修城，印文宛然，写着「秋后即还」。官员说年代久远，无从查考。主人连称不急，只问：今年算不算秋后？',
    choices: [
      { t: '借六十万，各家派定', effect: { treasury: 60, gentry: -8, people: -1 }, hint: '六十万两进库，官契出门，茶也凉了' },
      { t: '借二十五万，听其自认', effect: { treasury: 25, gentry: -3 }, hint: '认得不多，脸色还好' },
      { t: '不借，先还国初之粮', effect: { treasury: -8, gentry: 6 }, ends: 1, hint: '八万两买回一张旧纸，江南人人传看' },
    ],
  },
  {
    id: 'eunuchShop',
    from: '司礼监',
    title: '增设皇店议',
    if: () => !marked('moreShops'), // it counts six
    text: '皇店六处，岁入八万两。请增十二处，可得三十五万；只增四处，得十二万，皆归太仓，不费一本。外廷说与民争利，这话奴婢们听惯了。皇爷若问起账，奴婢不敢瞒：皇店很少卖给百姓，最大的主顾是宫里。去年卖得最好的是一对龙烛，进宫四回，出宫四回，至今没有点过。',
    choices: [
      {
        t: '准增十二处，利归太仓',
        effect: { treasury: 35, eunuch: 4, people: -4, wenguan: -4 },
        hint: '三十五万两；内臣去挑铺面，街坊去搬家',
        fn: addShops,
      },
      { t: '只增四处，不许卖入宫', effect: { treasury: 12, people: -1, eunuch: -1 }, hint: '十二万两；那对龙烛断了销路', fn: addShops },
      { t: '旧店并裁，龙烛点上', effect: { people: 3, eunuch: -4, wenguan: 2 }, ends: 1, hint: '街上松快，内臣摸黑' },
    ],
  },
  {
    id: 'saltReform',
    from: '户部',
    title: '盐引壅滞疏',
    text: '支盐按引号，不得逾次。自前年叫到三千零七号，其人不来，后面六千号一齐候着，盐在场上堆成了山。废号重排，岁可得四十万两；老吏言次序一乱，从此日日有争端。昨有少年持引而来，自称其孙，众商在门外放起鞭炮。验之是假，三千零八号雇来的。',
    choices: [
      { t: '废号重排，以盐换银', effect: { treasury: 40, gentry: -5, wenguan: -2 }, ends: 1, hint: '四十万两；排在前头的都说自己冤' },
      { t: '许纳银越次支盐', effect: { treasury: 18, gentry: -2 }, hint: '十八万两，次序有了价钱' },
      { t: '认他是真，接着叫号', effect: { treasury: 8, gentry: 2 }, ends: 1, hint: '八万两，鞭炮没有白放' },
    ],
  },
  {
    id: 'saxiang',
    from: '户部',
    title: '三饷并征疏',
    if: (s) => s.year >= 1639 && s.taxRate >= EXTRA_LEVY,
    text: '三饷并征，各有差官。某村一户只余一牛，三差同日到门，各贴封条：辽饷封头，剿饷封身，练饷封尾。照征可得四十五万两；停一饷，则军前短三十万；或言病在中饱，令厂卫追之，可得十五万。三差争执不下，请那农夫断个先后。他说诸位慢慢商量，正赋的差官还在路上。',
    choices: [
      { t: '停征一饷一季，牛归其家', effect: { people: 6, treasury: -30, army: -3 }, hint: '三十万两留在牛身上，营里少几顿干饭' },
      { t: '军前急用，三饷照征', effect: { treasury: 45, people: -8, gentry: -4 }, hint: '四十五万两；明年封条贴在哪里，另说' },
      { t: '不加于民，专追中饱', effect: { treasury: 15, people: 2, intel: -2 }, hint: '厂卫分头去翻差官的口袋' },
    ],
  },
  {
    id: 'buqian',
    from: '户部·苏松巡按',
    title: '苏松逋赋疏',
    place: '苏州府',
    if: (s) => s.year >= 1633,
    text: '苏松之俗，以欠赋论门第：欠十年者，不与欠三年者联姻。尽追积逋，可得四十万两。缙绅言此地赋重甲于天下，果真十分征足，无人能活，也是实情。臣到任三月，未置一亩，里书忽来道喜，说已替臣在册上欠了五年。',
    choices: [
      { t: '尽追积逋，不论门第', effect: { treasury: 40, gentry: -6, wenguan: -2 }, hint: '四十万两；退婚的人家不少，朝中有他们的亲家' },
      { t: '许其自首，分年带征', effect: { treasury: 15, gentry: 2 }, hint: '十五万两，门第都还保得住' },
      { t: '蠲贫户，追富户今年', effect: { people: 3, treasury: 8, gentry: -2 }, hint: '八万两；穷人一夜没了门第，睡得很好' },
    ],
  },
  {
    id: 'qianfa',
    from: '户部·钱法侍郎',
    title: '恶钱壅市疏',
    if: (s) => s.year >= 1634,
    text: '恶钱日多，屠户不收，酒家不收，乞儿也要看两面，末了都进了庙里的功德箱。寺僧论斤卖与私炉，掺沙再铸，十日后又在市上。发十五万两收换，兼捕私炉，可清一时；也有人说，钱有厚薄，如人有贤愚，不必太分明。臣往某寺查箱，得恶钱三千斤，皆裹红纸。最厚的一封，落款是臣。',
    choices: [
      { t: '发帑收换，缇骑捕私炉', effect: { treasury: -15, people: 3, intel: -2 }, hint: '市上干净些；缇骑整日闻铜臭' },
      { t: '只换贫户手中恶钱', effect: { people: 1, treasury: -5 }, hint: '五万两，够小户换一口锅里的米' },
      { t: '恶钱折半，听其行使', effect: { people: -3, treasury: -4 }, hint: '半文钱，先从卖菜的头上折起' },
    ],
  },
  {
    id: 'yancha',
    from: '户部·盐法道',
    title: '官盐不到乡疏',
    if: (s) => s.year >= 1636,
    text: '臣过一村，四十户共盐一块，系以麻绳，谁家煮菜，下锅涮一涮，传与邻家。清豪商所占盐场，平价下乡，可得二十万两；按户加征盐钞，得八万。巡盐者言私盐遍地，民间并不缺盐。臣问村老何不去买，他捧出一叠官票：户口盐钞，年年完讫。说银子早交了，只等官家送盐来。',
    choices: [
      { t: '清出盐场，平价下乡', effect: { treasury: 20, gentry: -3, people: 2 }, ends: 1, hint: '二十万两；各家有了自己的盐，豪商闭门骂人' },
      { t: '按户加征盐钞', effect: { treasury: 8, people: -2 }, hint: '八万两，票又厚了一叠' },
      { t: '御笔定价，密查盐官', effect: { energy: -4, intel: -1, treasury: 12 }, hint: '陛下熬一夜，追回十二万两' },
    ],
  },
  {
    id: 'lianxiang',
    from: '兵部·杨嗣昌',
    title: '请征练饷疏',
    if: (s) => s.year >= 1639 && s.taxRate < HARSHEST && [s.liubu.兵, s.liubuShi.兵].includes('yang'),
    text: '练兵须饷。臣请亩加一厘，可得七十万两；只派江南，得三十万。言者谓民不堪命，臣为之算过：有田百亩，岁添银一钱，富者少饮一壶酒，贫者本无百亩，是取有余以养兵也。臣愿为天下先，已令家中照数完纳。管家回信，请主人放心，一厘也没有欠：都按人口，摊给佃户了。',
    choices: [
      { t: '亩加一厘，通行天下', effect: { treasury: 70, army: 3, people: -7, gentry: -3 }, ends: 1, hint: '七十万两；酒照饮，佃户少一顿饭' },
      { t: '只派江南，且试一年', effect: { treasury: 30, people: -2 }, hint: '三十万两，江南的佃户先试' },
      { t: '民力已尽，练饷勿征', effect: { people: 3, army: -2 }, hint: '佃户家少来一趟管家，练兵的且歇一歇' },
    ],
  },
  {
    id: 'kaizhong',
    from: '户部·边饷司',
    title: '请复开中疏',
    text: '运银赴边，脚费先去三成。请复国初开中之法，商人输粮塞下，官给盐引，岁省十二万两。惯纳银的盐商言塞下路远，此法既废，不必再兴。臣召商三十七家来议，皆问这回行几年。臣说诏书写明：永为定例。众人不语。最年长者说，上回也是这四个字。不敢要永远，就写三年，但求当真。',
    choices: [
      { t: '复行开中，诏书写三年', effect: { treasury: 12, army: 3, gentry: -3 }, ends: 1, hint: '粮车上了路；惯纳银的几家去走门路' },
      { t: '纳银称便，不必更张', effect: { energy: 2 }, hint: '三十七家各自回去，路费自理' },
    ],
  },
  {
    id: 'juanna_kai',
    from: '户部',
    title: '鬻官助饷议',
    if: (s) => s.treasury < 250,
    text: '议鬻官助饷：实职明码，可得六十万两；只卖散衔，得二十五万。科臣谓官自银来，必取银去。前岁印空名告身三千道，卖不出去，折作军饷发边。某营三百人一日之间俱为九品，点名须称老爷，再无人肯挑水。近有军士托臣代卖告身，臣问要价，他看了看自己的脚，说：换一双鞋。',
    choices: [
      { t: '实职明码，尽数开卖', effect: { treasury: 60, wenguan: -7, people: -4 }, hint: '六十万两；买官的先算几年回本，清流掩鼻' },
      { t: '只卖散衔，不授实职', effect: { treasury: 25, wenguan: -3 }, hint: '二十五万两，街上多了许多老爷' },
      { t: '停卖，赎回军士告身', effect: { treasury: -6, army: 3, wenguan: 2 }, hint: '六万两买鞋，营里又有人挑水了' },
    ],
  },
  {
    id: 'v250_xiufu',
    from: '工部·虞衡司',
    title: '市上钱荒疏',
    if: (s) => s.treasury < 80,
    text: '市上钱荒，铺户找零，以鸡蛋代之，一枚作三文。请设新炉：铸足重之钱，可得息银十五万两；铸轻钱，得三十万。匠作皆劝铸轻，说百姓连鸡蛋都当钱使，岂嫌铜薄。臣司往市查访，有铺户积下零钱二百枚，收在灶边，未及用出，昨日啾啾满屋，已得利息六成。',
    choices: [
      { t: '设炉铸钱，铜要足重', effect: { treasury: 15, people: 2 }, hint: '十五万两；鸡蛋可以下锅了' },
      { t: '设炉铸钱，薄些无妨', effect: { treasury: 30, people: -4, gentry: -2 }, hint: '三十万两；铺户掂一掂，还是要鸡蛋' },
      { t: '炉且不开，听其自便', effect: {}, hint: '一切照旧；灶边的钱，自己会走' },
    ],
  },
  {
    id: 'v250_liaoxiang_1',
    from: '户部·辽饷司',
    title: '辽饷病民疏',
    place: '辽东',
    if: (s) => s.taxRate >= EXTRA_LEVY && !marked('jianzhouFallen'),
    text: '某村不能完饷，于村口筑一大冢，碑曰「阖村疫死」。差官至，焚纸而去。停催一季，则边兵短粮；照征不停，则此村之额摊入邻村。臣往吊，冢前供饭尚温，碑后有人低声问：走了没有？臣没有应。归途过邻村，见众人围着一个石匠，正在讲价。',
    choices: [
      { t: '停催一季，准其还阳', effect: { people: 5, army: -2 }, hint: '供饭端回家里；边营紧一紧腰带' },
      { t: '边兵待哺，照额征之', effect: { army: 2, people: -4 }, hint: '边兵吃上饭，石匠也吃上饭' },
    ],
  },
  {
    id: 'v250_dianshi',
    from: '吏部·文选司',
    title: '江南重赋乞减疏',
    if: (s) => s.gentry < 40,
    text: '江南赋重，征不足额，则县令不得升。某县二十年换十九令，无一人升去，缙绅亦避居他县。请减其额六万两；户部言此例一开，天下无处不重。臣司昨日掣签，得此县者例当痛哭，今年一人欣然下拜。问其故，答：下官历任降级，已无可再降，正好去得。',
    choices: [
      { t: '减额六万，官民两便', effect: { gentry: 5, treasury: -6 }, ends: 1, hint: '缙绅搬回来住；下一任也许有级可升' },
      { t: '额不可减，亲选能吏', effect: { energy: -2 }, hint: '陛下翻半夜履历，人人称病' },
    ],
  },
  {
    id: 'v250_yiwen',
    from: '礼部·祠祭司',
    title: '请毁淫祠充饷疏',
    if: (s) => s.treasury < 50,
    text: '请毁天下淫祠，熔其铜像充饷，可得二十五万两。按册分别正邪，唯一处难定：某县有「失火老爷」庙，铜像手捧一册，烧去半边，香火极盛。问之，乃前朝户房小吏，夜里失火，焚尽一县欠税之册。臣司查旧档，此人以失职论斩，供词只有一句：是我没有看好灯。',
    choices: [
      { t: '尽熔铜像，以充军饷', effect: { treasury: 25, people: -3, authority: -1 }, ends: 1, hint: '二十五万两；炉边跪满了人，不是跪朝廷' },
      { t: '勿毁民祠，另筹军饷', effect: { people: 2 }, hint: '庙里的灯，如今有人看着' },
    ],
  },
  {
    id: 'v250_yaoqian',
    from: '山西·布政使司',
    title: '会票汇解边银议',
    place: '山西',
    if: (s) => s.year >= 1633 && !marked('jinshangOK') && !hasTech('piaohao'),
    text: '边银起解，车四十辆，护兵三百，行四十日，岁费脚银十万两。商号愿以会票汇兑，九日可到。言者谓国帑托于市井，体统何在。臣查去岁解车，辙痕甚浅，诘问押官，始供出银子早交商号汇去，脚费归他，车是空的。途中也曾遇贼，护兵力战，贼退。阵亡三人。',
    choices: [
      {
        t: '准用会票，裁去空车',
        effect: { treasury: 10, gentry: 2 },
        hint: '省下十万两；商号挂红，护兵可以回家',
        fn: (s) => {
          s.flags.jinshangOK = 1
        },
      },
      { t: '国帑体重，仍由官解', effect: { wenguan: 1 }, hint: '文臣称是；体统要走四十日' },
    ],
  },
]

declare module '../../../core/state' {
  interface Flags {
    /** pay for the frontier travels as merchants' bills */
    jinshangOK: 1
    /** the palace has been allowed more shops */
    moreShops: 1
  }
}
