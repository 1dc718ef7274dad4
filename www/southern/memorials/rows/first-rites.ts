import type { MemorialRow } from '../../../court/memorials/row'
import { all, inExile, lost, northLost, soonAfter } from '../when'

// 官、礼、书：没有土地的朝廷，名分最大

export const FIRST_RITES: readonly MemorialRow[] = [
  // 开科，贡院没有了，借染坊 · 开 · 省米
  {
    id: 'nm_keju',
    from: '礼部',
    title: '请开科取士疏',
    wording: '开科',
    if: ({ year, flags }) => inExile() && flags.kejuHeld !== year,
    text: '四方士子至者六百，愿一试。贡院无，惟染坊有长廊，可容。坊主愿借，但求勿近缸。或言兵食方急，何暇及此；然士子所以来，正以朝廷尚有此事耳。',
    choices: [
      { t: '借染坊，开', effect: { wenguan: 6, zhengtong: 5, treasury: -8 }, hint: '有几份卷子是蓝的' },
      { t: '先省下这些米', effect: { treasury: 3, wenguan: -4 }, hint: '六百人替坊主搅了一天缸' },
    ],
  },
  // 宗室南来，玉牒丢了，凭口音和胎记 · 按爵给禄 · 给田
  {
    id: 'nm_zongfan',
    from: '礼部',
    title: '宗室南奔请安插疏',
    if: northLost,
    text: '宗室来者日众，玉牒不存，或凭旧印，或凭乳母，有以背上胎记为据者，臣不敢验。禄米若依旧制，岁十万两；若授田，则诸王不识犁。',
    choices: [
      { t: '照旧给禄', effect: { treasury: -10, zhengtong: 4, wenguan: 2 }, hint: '乳母也跟着安插了' },
      { t: '授田，自食其力', effect: { treasury: -3, zhengtong: -3 }, hint: '有位郡王种出了一个瓜' },
    ],
  },
  // 七品旧袍 · 守门卒认补子，不认人 · 户部侍郎 · 他说拦得对
  {
    id: 'nm_yamian',
    from: '吏部',
    title: '百官章服疏',
    text: '百官章服多失于道路，各借所有而服之。前日户部侍郎衣七品旧袍入朝，守门卒以品级不合，止之。侍郎立门外一个时辰，及入，先请赏那守门卒。请发银四万两，给料制袍；或概从青衣，此银可充军食。',
    choices: [
      { t: '给料制袍，各从其品', effect: { treasury: -4, wenguan: 4 }, ends: 1, hint: '守门的又认得人了' },
      { t: '朝会概服青衣', effect: { zhengtong: -2, wenguan: 1 }, ends: 1, hint: '尚书与主事，远看是一样的' },
    ],
  },
  // 牌坊没有石头 · 木牌 · 合刻一石
  {
    id: 'nm_jingbiao',
    from: '礼部',
    title: '忠孝请旌无石呈',
    if: lost('南直隶'),
    text: '各府请旌者三百余家，旧制立石坊。今采石之山在敌，石工在营。或以木牌悬其门，或合刻一石，置于通衢。有子弟言：石不必，求一字勿误耳。',
    choices: [
      { t: '各家悬木牌', effect: { treasury: -3, zhengtong: 3 }, hint: '有一块夜里也点着灯' },
      { t: '合刻一石，一字不误', effect: { treasury: -6, zhengtong: 5, wenguan: 1 }, hint: '摸的人多，先亮了一处' },
    ],
  },
  // 大祀缺牛缺乐工 · 有多少行多少 · 等齐了再行
  {
    id: 'nm_jisi',
    from: '礼部·太常寺',
    title: '大祀礼物不备请示',
    text: '大祀在即，缺牛一，缺编磬七，缺乐工之半。太常拟以豕代牛，以竹代磬。卿曰非礼；祝史曰：天久不闻乐，或不计其数。请旨行否。',
    choices: [
      { t: '照行，有几样是几样', effect: { zhengtong: 4, wenguan: -1 }, hint: '竹磬敲出来，很清' },
      { t: '备齐了再祭', effect: { zhengtong: -3, wenguan: 2 }, hint: '坛上先长了草' },
    ],
  },
  // 退居乡官可领一县 · 给印不给俸 · 只要他们出钱
  {
    id: 'nm_xiangshen',
    from: '吏部',
    title: '请起乡官守土疏',
    text: '诸县无官，而乡中致仕者多有。其人识民，民亦识之。请给印，不给俸，使各守其乡。或言彼等但能作记，不能治县；然县既无人，作记亦可。',
    choices: [
      { t: '给印，请他们出来', effect: { wenguan: 4, zhengtong: 2, authority: -1 }, hint: '有位老先生把蚕房改了公堂' },
      { t: '只劝他们助饷', effect: { treasury: 6, wenguan: -3 }, hint: '银子来了，人躲了' },
    ],
  },
  // 诸生请复文社，借茶棚 · 许 · 不许
  {
    id: 'nm_xueshi',
    from: '国子监',
    title: '诸生请复社集呈',
    text: '诸生请月一聚，讲学论文。地无，借城外茶棚；书无，各诵所记。昔时社集，船可塞河；今到者三十一人，中有六人，是替亡友来坐的。',
    choices: [
      { t: '许他们聚', effect: { wenguan: 5, zhengtong: 3, partyHeat: 4 }, ends: 1, hint: '棚里有几张凳子空着，不许坐' },
      { t: '军兴之际，不得结社', effect: { wenguan: -3 }, hint: '茶棚照旧卖茶' },
    ],
  },
  // 女子撑持学堂田庄，请同节妇一例旌表 · 新例 · 旧例
  {
    id: 'nm_jiefu',
    from: '礼部',
    title: '妇人保聚请旌呈',
    text: '某乡男子皆从军，妇人耕其田，守其寨，又课其子弟读书，四年无一童废学。今请旌，部例止有节妇一条，其夫皆在，不合。夫辈书来，亦为之请。',
    choices: [
      { t: '立个新例，旌她们', effect: { zhengtong: 2, people: 3, wenguan: -2 }, ends: 1, hint: '匾上写什么，争了三天' },
      { t: '旧例只旌节妇', effect: { wenguan: 2, people: -2 }, hint: '夫在，便不合例' },
    ],
  },
  // 谥号用「忠」用完了 · 各按其事 · 一律同谥
  {
    id: 'nm_wenzhong',
    from: '礼部',
    title: '殉难诸臣议谥疏',
    text: '殉难诸臣应谥者二百四十。忠字已用百有七，文忠、忠文、忠烈，吏书之而自乱。请按各人之事别拟，或一律同谥，则三日可毕，而家人不能辨。',
    choices: [
      { t: '各按其事，慢慢拟', effect: { zhengtong: 5, wenguan: 3, energy: -3 }, ends: 1, hint: '灯油费了些，一个没有重' },
      { t: '一律同谥', effect: { zhengtong: 2, wenguan: -2 }, ends: 1, hint: '家人在字底下自己添小字' },
    ],
  },
  // 守陵军走来，背着陵上松苗 · 种在行在 · 送他回去守
  {
    id: 'nm_xiaoling',
    from: '礼部',
    title: '守陵军士赍松苗至',
    if: lost('南直隶'),
    text: '孝陵军士某，徒步四十日来，负松苗一株，以陵土裹其根，以己水囊溉之，唇尽裂。问何所求，曰：怕都砍了，留一株在万岁跟前。请旨安置。',
    choices: [
      { t: '种在行在，向北一拜', effect: { treasury: -2, zhengtong: 6 }, ends: 1, hint: '活了，先长的是朝北那一枝' },
      { t: '给他路费，回去看着', effect: { treasury: -3, zhengtong: 2, intel: 2 }, ends: 1, hint: '他把苗又背走了一半路' },
    ],
  },
  // 少年自称太子，知道宫里哪块砖是松的 · 公审 · 送寺院
  {
    id: 'nm_taizi',
    from: '锦衣卫',
    title: '自称东宫少年请处置',
    if: soonAfter,
    text: '有少年自称先帝太子。问宫中事，不言殿阁，惟言某廊第几砖踏之有声，先帝每行至此，必多踏一下。旧内侍在侧，闻之失色，不敢言是，亦不敢言非。',
    choices: [
      { t: '请旧内侍当众认他', effect: { zhengtong: 4, wenguan: 2, energy: -3 }, ends: 1, hint: '问到掌灯' },
      { t: '送到寺里，好好养着', effect: { treasury: -2, zhengtong: -3 }, ends: 1, hint: '他夜里走廊，也多踏一下' },
    ],
  },
  // 雅乐只剩两位瞎子会 · 教十二童子 · 用鼓
  {
    id: 'nm_liqin',
    from: '礼部·教坊司',
    title: '雅乐将绝请传习呈',
    text: '教坊散亡，能全奏雅乐者二人，皆瞽，一年七十三，一年八十，所记互有缺，合之乃全。二人不睦，已十年不语。请选童子十二，两处学之。',
    choices: [
      { t: '选童子去学', effect: { treasury: -4, zhengtong: 4 }, ends: 1, hint: '头一回合奏，两位都来听了' },
      { t: '有鼓就够了', effect: { army: 1, zhengtong: -2 }, hint: '鼓声壮得很' },
    ],
  },
  // 监生请从军，会写字的兵少 · 许 · 回去读书
  {
    id: 'nm_taixue',
    from: '国子监祭酒',
    title: '诸生请投笔疏',
    text: '监生八十余人，请从军自效。试其力，举石者二人；试其文，则皆可为军中书记。营中今无人能写阵亡者之名，多画圈。臣以为，此即其用。',
    choices: [
      { t: '许去，先写名字', effect: { troops: 0.2, wenguan: 3, zhengtong: 2 }, hint: '军中的圈都换成了字' },
      { t: '回去读书，读书也是守', effect: { wenguan: 2, people: -1 }, hint: '夜里的灯没有灭' },
    ],
  },
  // 旧都所授官带着札付来，有的札付比人多 · 照认 · 重来
  {
    id: 'nm_jiuming',
    from: '吏部',
    title: '旧都札付应否承认',
    if: soonAfter,
    text: '旧都所授之官，携札付来者三百。其中有一职而三人者，有一人而四职者，又有札付是真，而其人乃拾得者，然拾而千里送还，亦似可用。',
    choices: [
      { t: '札付都认，按才给职', effect: { wenguan: 5, treasury: -6 }, ends: 1, hint: '拾札付的那位管了文书' },
      { t: '一概作废，从头来过', effect: { wenguan: -4, authority: 2 }, ends: 1, hint: '许多人把纸叠好收起来了' },
    ],
  },
  // 告一状要过五道门房 · 设一门一日 · 定价张榜
  {
    id: 'nm_huoxi',
    from: '都察院',
    title: '请除门包疏',
    text: '小民递一纸，须经五衙门房，房各有费。有老妇卖鸡五只，历五门，纸至堂而鸡已尽，堂上问何事，曰：有人偷我鸡。请另开一门，每旬一日，天使自守之。',
    choices: [
      { t: '开一门，朕的人守着', effect: { people: 3, wenguan: -3 }, ends: 1, hint: '头一日排到了城外' },
      { t: '门包定个价，贴出来', effect: { treasury: 3, wenguan: 1, people: -1 }, hint: '五只鸡减成了两只' },
    ],
  },
  // 风闻言事 · 许 · 须有据
  {
    id: 'nm_zoushu2',
    from: '各道御史',
    title: '言路应否凭据疏',
    wording: '言官凭据',
    text: '御史闻风言事，祖制也。今闻者日多，风亦日多。昨有二疏，一劾某贪，一劾某穷得可疑，所劾一人。或许其照旧，或令言者必举其实。',
    choices: [
      { t: '照旧许其风闻', effect: { wenguan: 3, partyHeat: 3 }, hint: '风更大了些' },
      { t: '说人的，要拿出凭据来', effect: { authority: 2, wenguan: -2, partyHeat: -3 }, hint: '御史台安静了半个月' },
    ],
  },
  // 末科进士四十人住一个店，合穿三双靴 · 署县 · 教书
  {
    id: 'nm_jinshi2',
    from: '礼部',
    title: '末科进士候用呈',
    if: all(northLost, soonAfter),
    text: '北闱末科进士，南来者四十人，共居一逆旅，有靴三双，见客则轮着之。皆愿一县自效，县多在敌境。请令署理余县，或先设馆授徒。',
    choices: [
      { t: '分去署县，各给一双靴', effect: { wenguan: 5, treasury: -5 }, ends: 1, hint: '有几个走着去赴的任' },
      { t: '先教书，有缺再说', effect: { wenguan: -3, people: 2 }, hint: '满城孩子都会背策论了' },
    ],
  },
  // 殉城大臣葬处无人知，家里人来问 · 寻 · 衣冠冢
  {
    id: 'nm_zhongchen',
    from: '都察院',
    title: '殉城大臣葬所请访',
    text: '某公守城死，敌入，不得其处。其女年十九，来行在问：父在何地？臣等皆言忠烈如生，无一人能答其所问。请遣人潜往访之，或以衣冠为冢。',
    choices: [
      { t: '派人去找', effect: { treasury: -3, zhengtong: 6 }, ends: 1, hint: '找着的是他写字的那只手上的扳指' },
      { t: '立衣冠冢', effect: { treasury: -1, zhengtong: 3 }, ends: 1, hint: '她把旧袍叠了四回' },
    ],
  },
  // 朝廷只有十一部书 · 各人凭记忆抄 · 借寺院
  {
    id: 'nm_dushu2',
    from: '国子监',
    title: '行在无书请抄呈',
    if: all(inExile, lost('南直隶')),
    text: '行在藏书，凡十一部，内历书五。诸臣愿各以所记默写，四书已得，三传互异，为一「也」字争两日。请给纸米，费四万两；或向诸寺借经。',
    choices: [
      { t: '给纸给米，抄', effect: { treasury: -4, wenguan: 5, zhengtong: 1 }, ends: 1, hint: '那个「也」字留了两种' },
      { t: '先向寺里借', effect: { wenguan: 1 }, hint: '庙里的书，夜里要还' },
    ],
  },
]
