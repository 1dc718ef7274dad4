import { noHeir } from '../../../court/debate/grounds'
import type { MemorialRow } from '../../../court/memorials/row'
import { betterArms, curb, nameEldest, seaLord } from '../deeds'
import { bySea, COINED, lost, northLost } from '../when'

// 行在财用、海上、名分、忠义

export const TITLES_AND_SEA: readonly MemorialRow[] = [
  // 盐引 · 盐场丢了一半，引商还守着旧额等盐；民家煮老坛子的卤水 · 改票 · 守引
  {
    id: 'nm250_yanke',
    from: '户部·盐课司',
    title: '盐引滞销请改票疏',
    if: lost('南直隶'),
    text: '盐场已失其半，引商犹持旧引，坐候无盐之场。城中盐贵，民取老坛咸菜之卤煮饭。若改为票，不论何人，纳税即运，可得十四万两。引商所泣者，祖业一朝成空。',
    choices: [
      { t: '改票，纳税便可运盐', effect: { treasury: 14, people: 2, gentry: 2 }, ends: 1, hint: '挑担的也做了盐商' },
      { t: '引商世守，不可失信', effect: { wenguan: 1 }, hint: '饭里还是坛子的味道' },
    ],
  },
  // 胡椒 · 官关与郑家关抢着过秤，袋子裂了，满港打喷嚏 · 官收 · 郑家代收
  {
    id: 'nm250_huitong',
    from: '闽海饷司',
    title: '请给商舶船引揭',
    place: '福建',
    if: (s) => !s.flags.nm_zhengGone,
    text: '臣设关于岸，郑家设关于海。昨有舶载胡椒归，两处争先过秤，袋裂，满港皆嚏。船引若由官给，可征十六万两；若仍委郑家，则分其半，而追船之船亦不必造。',
    choices: [
      { t: '官给船引，官收其税', effect: { treasury: 16 }, ends: 1, hint: '郑家的秤收进了舱底', fn: () => seaLord(-4) },
      { t: '郑家代收，解一半来', effect: { treasury: 8 }, hint: '官秤拿去称了鱼', fn: () => seaLord(6) },
    ],
  },
  // 寺钟 · 和尚肯舍，船夫不肯：雾里听钟才知道岸在哪边 · 铸 · 不铸
  {
    id: 'nm250_zhuju',
    from: '工部·宝源局',
    title: '请收寺钟铸钱疏',
    wording: '铸钱',
    settled: COINED,
    text: '城外诸寺愿舍大钟，熔之可铸本朝新钱十万两，军民久盼一见。僧皆合十无言，舟子独来相争：江上起雾，不闻钟声，则不知岸在何处。',
    choices: [
      { t: '收钟开炉', effect: { treasury: 10, zhengtong: 4, people: -1 }, ends: 1, hint: '雾天，渡口敲起了锅' },
      { t: '旧钱够用，钟留下', hint: '雾里又听得见岸了' },
    ],
  },
  // 潮没田 · 册上是海，去看时海里有牛 · 清丈 · 缓丈
  {
    id: 'nm250_jingjie',
    from: '户部·经界局',
    title: '请丈豪右隐田疏',
    place: '福建',
    text: '某乡滨海，册载田四千亩没于潮，免粮已三世。臣往视其海，田埂俱在，中有牛。田主乃乡先达，曾捐粟养军，乞宽至明年收成之后；邻田小户，代纳其粮亦三世矣。',
    choices: [
      { t: '即日清丈，不避先达', effect: { gentry: -6, partyHeat: 3 }, ends: 1, hint: '潮水一夜退尽', fn: () => curb('福建') },
      { t: '缓丈，容其自首', effect: { gentry: 2 }, hint: '潮还要再涨一阵' },
    ],
  },
  // 官衔 · 户部没有别的可卖；屠户要给儿子买个不挨打的官 · 虚衔 · 实职也卖 · 不卖
  {
    id: 'nm250_juanna2',
    from: '行在户部',
    title: '请开捐纳济军疏',
    text: '军饷月增，臣部遍检所存，可售者唯官而已。虚衔可得十八万两；并售实职，下至把总，可得三十二万两。已有屠户负银候于门，言其子当兵三年，求买一不挨打之职。',
    choices: [
      { t: '只卖虚衔', effect: { treasury: 18, zhengtong: -3 }, hint: '茶馆里人人起身让座' },
      { t: '虚衔实职，一并发卖', effect: { treasury: 32, wenguan: -5, zhengtong: -5 }, hint: '新把总先问哪边是左' },
      { t: '官不可卖', effect: { wenguan: 3 }, hint: '屠户把银子又背了回去' },
    ],
  },
  // 一桶土 · 海上孤军的孩子生在船上，没有踩过地 · 遣使 · 太远
  {
    id: 'nm250_haifang',
    from: '兵部·职方司',
    title: '请抚海上孤军揭',
    if: bySea,
    text: '外洋有孤军，久不见诏，犹奉正朔，北船不敢近。今其使来，请遣官赍敕往抚，约费五万两；风路险远，缓急亦难相救。使者于粮饷无所求，但乞土一桶：儿多生于舟中，足未尝践地。',
    choices: [
      { t: '遣使赍敕，带土去', effect: { treasury: -5, foreign: 2, zhengtong: 3 }, hint: '孩子们排着队，轮流站' },
      { t: '海路太远，力不能及', effect: { zhengtong: -1 }, hint: '那只桶，空着回去了' },
    ],
  },
  // 庭中石 · 一说出兵，主人便请使者看石头 · 再遣 · 不乞
  {
    id: 'nm250_riben',
    from: '鸿胪寺·译馆',
    title: '再议乞师日本疏',
    if: bySea,
    text: '乞师日本，议出郑芝龙。前使归，言彼处待客甚恭，三日一宴，每语及出兵，主人辄请观庭中之石。今议厚其礼物，费十万两再往。或谓本朝之地，当以本朝之人复之。',
    choices: [
      { t: '备厚礼，再遣一使', effect: { treasury: -10, foreign: 3 }, hint: '这回看的，是另一块石头' },
      { t: '不求人，自己来', effect: { wenguan: 3, zhengtong: 2 }, hint: '使者悄悄解开了行囊' },
    ],
  },
  // 炮手 · 只会说「退后」两个字 · 给银 · 许港 · 不买
  {
    id: 'nm250_hongmao',
    from: '澳门·耶稣会士',
    title: '西洋大炮十二位进呈启',
    wording: '澳夷献炮',
    place: '广东',
    text: '远西修士谨启：大炮十二位，已在舟中，价八万两；若许一港通市，则不取一钱。炮手皆习汉语，惟尚只得「退后」二字。炮重，舟日沉一寸，乞早赐裁夺。',
    choices: [
      { t: '付银，港口不许', effect: { treasury: -8 }, hint: '头一课，全营都退后了', fn: betterArms },
      { t: '许一港，抵炮价', effect: { foreign: 6, zhengtong: -2 }, hint: '炮抬下来，货抬上去', fn: betterArms },
      { t: '谢绝，请其返航', effect: { wenguan: 1 }, hint: '船吃着很深的水走了' },
    ],
  },
  // 麦饭 · 礼官要全牢，老中官捧来一碗麦饭：高皇帝少时挨过饿 · 望祭 · 从简
  {
    id: 'nm250_gaomiao',
    from: '礼部·太常寺',
    title: '请望祭孝陵疏',
    if: lost('南直隶'),
    text: '孝陵隔于敌中，请筑坛望祭，费四万两。或言此银可养一营，军兴宜从简。礼官方议用全牢，有老中官捧麦饭一碗至，曰：高皇帝少时饥，此物必识。',
    choices: [
      { t: '筑坛望祭，诏告天下', effect: { treasury: -4, zhengtong: 6, wenguan: 3 }, hint: '麦饭供在了正中' },
      { t: '战时从简，心祭而已', effect: { zhengtong: -1 }, hint: '老中官自己朝北供了一碗' },
    ],
  },
  // 詹事府 · 没有太子可教，官员们互相讲《论语》 · 册立 · 缓议
  {
    id: 'nm250_taizi',
    from: '詹事府',
    title: '请早建东宫疏',
    if: noHeir,
    text: '詹事府无东宫可辅，诸臣日集一堂，互讲《论语》，已三遍矣。皇长子未正储位，请以内帑五万两行册立礼。或欲待还都而后举。然北来父老，每问臣朝廷有太子否。',
    choices: [
      { t: '册立皇长子', fn: nameEldest, effect: { neichu: -5, zhengtong: 5, wenguan: 2 }, hint: '讲官们总算有了学生' },
      { t: '还都之后再议', effect: { zhengtong: -2 }, hint: '《论语》又从头讲起' },
    ],
  },
  // 三堆米 · 专截北船的海上人，有一堆米留着等官军 · 给名号 · 遣散归田
  {
    id: 'nm250_shanhai2',
    from: '巡视台臣',
    title: '海上义民请名号疏',
    if: bySea,
    text: '滨海有众四千，专截北船，不犯商渔，今请赐忠义之号。或言其终是海盗，宜给粮六万石，散归田里。臣登舟视之，舱米三堆：一自食，一济渔村，一久不动，云留待官军。',
    choices: [
      { t: '赐号，收为官军', effect: { army: 2, zhengtong: 3, troops: 0.4 }, ends: 1, hint: '那堆米当天搬下了船' },
      { t: '给粮，散归田里', effect: { grain: -6, people: 2 }, hint: '船拆开，正好做屋梁' },
    ],
  },
  // 望风的孩子 · 敌境塾师讲宋末，在门外望风的是守将的儿子 · 密授官 · 暗中护着
  {
    id: 'nm250_yimin',
    from: '府学教授',
    title: '敌境塾师守节请奖揭',
    if: northLost,
    text: '敌境有老塾师，犹戴方巾。每讲至宋末，令一童望风于门外，其童，守城敌将之子也，凡七月，未尝误。请密授一官，以旌其节；惟官诰若为人见，恐反害之，或但遣人暗护。',
    choices: [
      { t: '密授一官', effect: { wenguan: 3, zhengtong: 3 }, ends: 1, hint: '方巾比从前重了些' },
      { t: '遣缇骑暗中护之', effect: { intel: -2, people: 2 }, hint: '巷口多了个卖糖的' },
    ],
  },
  // 轮饭 · 塾师到穷人家，便说自己吃过了 · 给膏火 · 交给乡绅
  {
    id: 'nm250_yixue',
    from: '礼部·仪制司',
    title: '乡塾义学请膏火疏',
    wording: '义学',
    text: '诸乡多立义学，教童子诵《正气歌》。塾师无俸，各家轮日供饭，遇贫家，则先生自称已食。请给膏火四万两。若听乡绅自办，书声亦不至绝，惟先生须时时已食。',
    choices: [
      { t: '给膏火', effect: { treasury: -4, people: 3, zhengtong: 2 }, hint: '先生的衣带放了一扣' },
      { t: '由乡绅自办', hint: '放牛的也会背两句' },
    ],
  },
  // 渡船 · 船叫官员雇去饮酒，伤兵过不了江；歌妓停弦，官员命再弹 · 杖 · 不问
  {
    id: 'nm250_jizhu2',
    from: '御史台',
    title: '劾行在诸臣泛舟疏',
    text: '部院诸臣近多挟妓泛舟，请杖倡首者，余皆切责。或谓士人流离日久，一醉可恕。然昨夜伤兵至渡，舟已尽雇。有歌妓闻岸上呻吟，停弦请渡之，诸臣命再弹。',
    choices: [
      { t: '杖倡首，余者切责', effect: { wenguan: -3, army: 4 }, hint: '渡口又有船等人了' },
      { t: '流离之人，姑恕之', effect: { wenguan: 2, army: -2 }, hint: '岸上的人记得那支曲子' },
    ],
  },
  // 萝卜 · 红毛水手牙齿松了，为一篮萝卜打架 · 示威 · 许一处买卖
  {
    id: 'nm250_haike2',
    from: '海防游击',
    title: '红毛巨舰游弋外洋呈',
    wording: '红毛求市',
    if: bySea,
    text: '红毛巨舰四艘，不攻不去。遣小舟探之，但求菜蔬：水手齿皆摇动，见萝卜一篮，几至相殴。若许一处买卖，可得六万两；只恐今日上岸买菜，明日便要盖屋。',
    choices: [
      { t: '列舟示威，遣使令去', effect: { foreign: -2, army: 1 }, hint: '他们走了，篮子没有还' },
      { t: '定一处，许其买卖', effect: { treasury: 6, foreign: 3 }, ends: 1, hint: '萝卜涨了价' },
    ],
  },
  // 「等」字 · 无名死者都在一个等字里，老妇求把它写大些 · 大祭 · 待中兴
  {
    id: 'nm250_xiaoyi',
    from: '礼科给事中',
    title: '请祭甲申以来死事疏',
    text: '甲申以来死事者，请设坛合祭，并议恤谥，费八万两。或欲俟中兴，得从容访其姓名。今可考者数百，余皆以一「等」字概之。有老妇候于礼部，求将此字写大些。',
    choices: [
      { t: '设坛合祭，各予恤谥', effect: { treasury: -8, zhengtong: 6, people: 4 }, hint: '那个字写得有碗口大' },
      { t: '待中兴再从容议之', effect: { zhengtong: -2 }, hint: '老妇说，她坐着等' },
    ],
  },
]
