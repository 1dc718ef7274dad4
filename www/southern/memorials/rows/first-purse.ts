import { warm } from '../../../court/debate/grounds'
import type { MemorialRow } from '../../../court/memorials/row'
import { bySea, COINED, inExile, lost, northLost } from '../when'

// 行在怎样过日子：银、米、盐、钱、天灾

export const FIRST_PURSE: readonly MemorialRow[] = [
  // 加派，没有丢的那几府替丢了的那几府交 · 加 · 用内帑与盐利
  {
    id: 'nm_tax',
    from: '户部',
    title: '请加派助饷疏',
    if: northLost,
    text: '失地之赋，不可复问；未失之地，请加征三十万两。有县令来问：所失诸府之数，是否摊入本县？臣答以暂。彼曰：暂字，本县已有四道。',
    choices: [
      { t: '加派三十万', effect: { treasury: 30, people: -6, gentry: -4 }, hint: '第五道「暂」' },
      { t: '不加，内帑与盐利先垫', effect: { neichu: -10, people: 3, treasury: -5 }, hint: '县令把告示揭了下来' },
    ],
  },
  // 新朝铸钱，轻了百姓放在水上 · 轻铸 · 足重
  {
    id: 'nm_qian',
    from: '户部',
    title: '请铸新钱疏',
    wording: '铸钱',
    settled: COINED,
    text: '新元既建，宜有新钱。铜少，若减重二成，可多得十八万两；足重则所铸无几。工匠呈样二枚，臣置之案上，风来，其一微动。',
    choices: [
      { t: '减重，多铸', effect: { treasury: 18, people: -3 }, ends: 1, hint: '街上都叫它「飘」' },
      { t: '足重，宁可少些', effect: { people: 2, treasury: -4 }, ends: 1, hint: '掷在桌上，是一声响' },
    ],
  },
  // 盐利包给了军门，盐包上盖的是营印 · 收回 · 加额
  {
    id: 'nm_salt',
    from: '户部',
    title: '请收回盐利疏',
    text: '盐课自包与诸营，盐袋皆印营号，百姓买盐，先问是哪一营的，恐买错了挨打。岁入仅得三之一。请收归有司，或仍其包，而增其额。',
    choices: [
      {
        t: '收归有司',
        effect: { treasury: 22, wenguan: 3 },
        loy: { faction: '清流', delta: 4, opposite: '军门' },
        ends: 1,
        hint: '营里今晚要喝闷酒',
      },
      { t: '照旧包着，加八万', effect: { treasury: 8 }, loy: { faction: '军门', delta: 4 }, hint: '各营说，好商量' },
    ],
  },
  // 行宫漏雨，御座移了四回 · 将就 · 修
  {
    id: 'nm_palace',
    from: '内府',
    title: '行宫修葺请示',
    wording: '行宫漏雨',
    if: inExile,
    text: '行宫本县学，雨则漏。御座已四移，今在东南隅，再移则出户矣。修之，需六万两。小内侍以盆承水，盆九，声各异，夜静颇似编钟。',
    choices: [
      { t: '不修，添个盆', effect: { army: 3, zhengtong: -2 }, hint: '兵也住着漏屋' },
      { t: '修一修，四方有人来朝', effect: { treasury: -6, zhengtong: 3, wenguan: -2 }, hint: '御座回到当中去了' },
    ],
  },
  // 吃种粮 · 借种 · 富户放借定息
  {
    id: 'nm_famine',
    from: '户部',
    title: '某府饥民食种请示',
    text: '岁荒，民食其种谷。劝之，答曰：种下去，四月后熟；不吃，十日后死。语皆实。请发官谷十二万石为种，令邻里互守，毋使夜发。',
    choices: [
      { t: '发官谷为种', effect: { grain: -12, people: 6 }, hint: '田头有人通宵坐着' },
      { t: '许富户出借，利不过二分', effect: { people: -2, treasury: 3 }, hint: '账记得比官府清楚' },
    ],
  },
  // 漕粮迟到一半是湿的 · 换船 · 折银
  {
    id: 'nm_chaoyun',
    from: '户部',
    title: '漕粮迟湿请更章程',
    if: lost('南直隶'),
    text: '所余诸府漕粮，到行在者，半迟半湿。湿米发芽，有仓夫植之盆中，绿而可爱。请造新船，并省沿途盘验三处；或径折银两。',
    choices: [
      { t: '造船，省盘验', effect: { treasury: -6, grain: 15 }, hint: '盆里那几株，留着看' },
      { t: '折银解来', effect: { treasury: 10, grain: -8, people: -2 }, hint: '银子不怕湿，也不能煮' },
    ],
  },
  // 剪边钱，剪下来的铜屑打成铜勺 · 按重换 · 作废
  {
    id: 'nm_tongqian',
    from: '户部',
    title: '剪边钱壅滞请示',
    text: '民剪旧钱之边，以屑熔器。钱日小，一贯仅得旧者六成。昨市中有以筐称钱者，不复数。或官收而换之，或令剪边者不行，则持钱者一夜皆贫。',
    choices: [
      { t: '按重换新钱', effect: { treasury: -5, people: 4 }, hint: '官府赔了些，街上安了' },
      { t: '剪过的一概不用', effect: { treasury: 6, people: -4 }, hint: '有人对着一罐钱坐了一夜' },
    ],
  },
  // 军屯民屯 · 军屯 · 民屯 · 都不
  {
    id: 'nm_tuntian',
    from: '户部屯田司',
    title: '议军民屯田疏',
    text: '荒田可屯者三处。付军，则明年得米二十万石，而兵废操练；付流民，则须牛种之费八万两，三年后乃有税。二说相持，田则日益长草，草已可藏牛。',
    choices: [
      { t: '付军屯种', effect: { grain: 20, army: -2 }, ends: 1, hint: '枪插在田埂上' },
      { t: '招流民来种', effect: { treasury: -8, people: 5 }, ends: 1, hint: '头一件事，是盖灶' },
      { t: '再议', hint: '草里真找着一头牛' },
    ],
  },
  // 私盐船比缉私的快 · 雇来运官盐 · 烧船
  {
    id: 'nm_yanxiao',
    from: '刑部',
    title: '私盐船只处置请示',
    text: '私盐船八桨，官船四桨。去岁追之二十次，皆为其所遗，甚有反掷缆来，助官船脱浅者。其船养活三村。请雇以运官盐，或尽焚之。',
    choices: [
      { t: '雇来运官盐', effect: { treasury: 12, people: 2 }, hint: '官盐头一回早到' },
      { t: '烧了', effect: { treasury: 4, people: -4 }, hint: '三村的火光，看得见海' },
    ],
  },
  // 罚金当饷，问官先问有多少家当 · 罚归仓 · 照旧
  {
    id: 'nm_sifa',
    from: '刑部',
    title: '请禁以罚代刑疏',
    text: '各衙门以罚金充军饷，谓可不加赋。今问案，先问家产，后问所犯。贫者屡告不准，富者无事亦传。有富翁自系于狱门，曰：省得来回。',
    choices: [
      { t: '罚金入仓，与问官无涉', effect: { treasury: -4, people: 5 }, ends: 1, hint: '堂上忽然冷清了' },
      { t: '先这样，军中等着', effect: { treasury: 8, people: -4 }, hint: '富翁还在狱门口' },
    ],
  },
  // 闲着的海船 · 雇来运米 · 收闲泊税
  {
    id: 'nm_haichuan',
    from: '户部',
    title: '闲泊海船请用疏',
    if: bySea,
    text: '港中海船六十，无货可载，日泊日朽。船主愿受雇赴南洋运米，往返一季，可得二十万石。或言不如征其泊税，六万两立得，船则终朽。',
    choices: [
      { t: '雇船，趁这一季风', effect: { treasury: -8, grain: 20 }, hint: '帆补好了才走的' },
      { t: '先收泊税', effect: { treasury: 6, people: -2 }, hint: '船夜里走了十一条' },
    ],
  },
  // 六十天不下雨，两村挖同一口水脉，半夜听对方的锄声 · 官府打井 · 步祷
  {
    id: 'nm_drought',
    from: '各府塘报',
    title: '亢旱乏水塘报',
    if: warm,
    text: '不雨六十日。甲乙二村同争一脉，各掘其井，夜伏地听邻锄之声，彼深一尺，我亦深一尺，今皆四丈，水将尽矣。请官为凿井，定其分用。',
    choices: [
      { t: '官府出钱，打在两村中间', effect: { treasury: -6, people: 5 }, hint: '挖出来的是同一眼泉' },
      { t: '朕步行去祷雨', effect: { energy: -4, people: 2, zhengtong: 1 }, hint: '走到第九里，有人送来一碗水' },
    ],
  },
  // 蝗来，百姓不敢打，说是天兵 · 论斗收买 · 由各县
  {
    id: 'nm_huang',
    from: '各府塘报',
    title: '飞蝗蔽天塘报',
    if: warm,
    text: '蝗至，民焚香跪送，不敢扑，云此虫有数，天所遣也。一老妪以帚扑之，众皆失色，妪曰：它吃我的，我认得它。请以银五万两，论斗收买。',
    choices: [
      { t: '论斗收买，死活都要', effect: { treasury: -5, people: 5 }, hint: '香案收了，帚卖空了' },
      { t: '各县自行料理', effect: { people: -5 }, hint: '有的县料理香案' },
    ],
  },
  // 行在近巷疫起 · 逐户送药 · 封巷
  {
    id: 'nm_yi',
    from: '太医院',
    title: '行在时疫请示',
    text: '行宫东巷，旬日病者七十。医士以为水不洁，请逐户送药，令煮水而饮，屋洒石灰。吏员以为宜封其巷。巷中人已自悬草绳于口，书曰：勿来。',
    choices: [
      { t: '逐户送药，教煮水', effect: { treasury: -6, people: 5 }, hint: '草绳解了，灶都冒着烟' },
      { t: '封巷，每日送饭', effect: { people: -4, authority: 1 }, hint: '送饭的绕开走' },
    ],
  },
  // 客星出，问朝廷要它是什么意思 · 罪己 · 只是星
  {
    id: 'nm_xingxiang',
    from: '钦天监',
    title: '客星见请示',
    text: '某夜客星出西南，大如杯。本监存书十一卷，残其四，占辞正在所残之内。不敢妄断，请旨：此星当主何事？臣等好据以推之。',
    choices: [
      { t: '下罪己诏', effect: { people: 4, authority: -2, zhengtong: 2 }, hint: '写的时候，它还亮着' },
      { t: '星就是星', effect: { people: -2, wenguan: 1 }, hint: '钦天监有些茫然' },
    ],
  },
  // 北边来的难民过江，船钱是一口锅 · 粥厂 · 收壮丁
  {
    id: 'nm_yimin',
    from: '各府塘报',
    title: '北来流民渡江塘报',
    if: northLost,
    text: '流民渡江日千人。舟子索价，无钱，则以锅偿；渡毕，岸上皆锅，而无可煮。请设粥厂，以十五万石米济之。或择其壮者入伍，余听自便。',
    choices: [
      { t: '设粥厂，锅还给他们', effect: { grain: -15, people: 8, zhengtong: 4 }, hint: '有人认出了自家的锅' },
      { t: '壮的留下当兵', effect: { troops: 0.5, people: -4 }, hint: '老的站在岸上看' },
    ],
  },
  // 五家连保，难民找不着五家 · 十个难民互保 · 夜不留人
  {
    id: 'nm_baojia',
    from: '都察院',
    title: '保甲窒碍请酌',
    text: '令下：五家互保，无保者不得留宿。流民千里而来，安得五家？有夫妇抱一子、牵一犬，问吏：犬可算一家否？请许流民十人自相为保。',
    choices: [
      { t: '准流民十人互保', effect: { people: 5, intel: -2 }, ends: 1, hint: '那条狗也登了名' },
      { t: '夜里一个生人不留', effect: { intel: 5, people: -5 }, hint: '城外点着许多小火' },
    ],
  },
]
