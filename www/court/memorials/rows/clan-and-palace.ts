import { marked } from '../../../core/marks'
import { borrowsSeat } from '../../../core/reign/in-exile'
import { tip } from '../../../core/shell/notice'
import { hasConsort } from '../../../family/harem/ranks'
import { clanCuts } from '../../../realm/treasury/spending'
import type { MemorialRow } from '../row'
import { pupils, sendToSchool } from './pupils'

// What the imperial house costs, and what it may not do.
export const CLAN_AND_PALACE: readonly MemorialRow[] = [
  {
    id: 'clan',
    from: '礼部',
    title: '宗禄议减疏',
    if: () => clanCuts() < 2, // nothing of what it promises is left
    text: '宗禄岁增。减三成，岁省三十万两；减一成，省十二万两。宗人府言亲亲之谊载在祖训，臣部不敢以算盘敌之，只请先核人数。有一中尉，玉牒载今年五岁，领禄册载已领八年。府中覆文说：历年禄米总是发得迟，故先报了三年。',
    choices: [
      { t: '减三成，人数尽核', effect: { treasury: 30, xungui: -5, harem: -3, flag_clanCut: 2 }, hint: '宗禄从此减支；后宫也有娘家人在册' },
      { t: '减一成，人数不究', effect: { treasury: 12, xungui: -4, flag_clanCut: 1 }, hint: '宗禄略减，那位中尉继续长大' },
      { t: '亲亲为重，补发旧欠', effect: { xungui: 4, treasury: -10 }, hint: '发得及时，往后便不必早报' },
    ],
  },
  {
    id: 'weave',
    from: '内府·苏杭织造',
    title: '请加织造岁额',
    text: '织造请岁额由一万五千匹加至二万四千。旧例，有疵者退市发卖，近来十匹退四，市中名曰「御退」，价反倍于好缎，士大夫争购，以为沾着天颜。管事说加额则机户多一碗饭。奴婢往机房看过，老师傅正教徒弟织疵：疵要织在显眼处，又不可太丑。',
    choices: [
      { t: '准加岁额，宫中添衣', effect: { harem: 6, treasury: -20, people: -3 }, ends: 1, hint: '宫里有新衣，市上有御退' },
      { t: '加三千匹，疵缎剪角', effect: { harem: 2, treasury: -8, eunuch: -2 }, ends: 1, hint: '剪了角，便沾不着天颜了' },
      { t: '额不加，六宫穿旧', effect: { harem: -3, people: 2 }, hint: '机户歇一口气，镜前有人叹一口气' },
    ],
  },
  {
    id: 'vassal',
    from: '礼部',
    title: '藩府请给盐引',
    text: '某藩请岁给盐引一千三百道，云专供府中食用。臣部算之，一引四百斤，共五十二万斤；府中上下三百口，每人日食盐四斤十二两。行文诘问，长史覆称：府中口重。或言亲藩体面所关，不宜较斤两。臣部本已罢笔，今日长史又到，说前文漏报一事：府中还腌菜。',
    choices: [
      { t: '亲藩体面，如数给引', effect: { xungui: 5, treasury: -20 }, ends: 1, hint: '盐引出了府门，便不是吃的' },
      { t: '给二百道，足供腌菜', effect: { xungui: 1, treasury: -8 }, ends: 1, hint: '八万斤，菜是够咸了' },
      { t: '不给，令照市买盐', effect: { xungui: -4, treasury: 8 }, hint: '三百口人，忽然吃得淡了' },
    ],
  },
  {
    id: 'palace',
    from: '工部',
    title: '采木修殿疏',
    settled: ['work_sandian'],
    place: '京师(北直隶)',
    text: '大殿工程，首在楠木。深山有一株，径五尺，堪为金柱。木不要钱；开路四百里，水运三年，到京值银一万二千两，死夫二十七人。如是者须四十株，请发五十万两。礼臣言无殿何以临万国，臣部不敢争。昨土官飞报：那一株已经砍倒，中间是空的。',
    choices: [
      { t: '发五十万，依式采办', effect: { treasury: -50, authority: 4, people: -3 }, ends: 1, hint: '殿上立柱，山中少人' },
      { t: '杉木拼柱，外裹金漆', effect: { treasury: -18, authority: 1 }, ends: 1, hint: '远看一样高；不许近看' },
      { t: '罢采木，临朝如旧', effect: { people: 3, authority: -1 }, hint: '开路的人回家，山里安静了' },
    ],
  },
  {
    id: 'haremLand',
    from: '内府',
    title: '外戚乞赐庄田',
    place: '京师(北直隶)',
    if: (s) => hasConsort() && s.flags.haremUsed?.slice(-1)[0] !== 'he_land', // one of them has just been answered
    text: '某娘娘母家乞赐近畿荒地三百顷，呈图一幅，四至分明，当中大书「荒」字。奴婢按图往看，荒地有井二十一眼，祠堂三座，社学一所。母家说先朝赐田例皆如此，独薄于今，娘娘脸上不好看。奴婢走近那社学，先生正领着学生念：普天之下，莫非王土。',
    choices: [
      { t: '照图赐田，荒字不改', effect: { harem: 6, people: -5, gentry: -3 }, hint: '二十一眼井，一夜都荒了' },
      { t: '田不可赐，折银十万', effect: { harem: 3, treasury: -10 }, hint: '娘娘欢喜，银子不会打井' },
      { t: '发还原图，田归原主', effect: { harem: -4, people: 3 }, hint: '娘娘三日不见人，社学照常放学' },
    ],
  },
  {
    id: 'clanLu',
    from: '户部·宗人府',
    title: '宗室欠禄疏',
    text: '某府禄米欠发七年，几回补发都没有轮到。元旦朝贺，十一家共朝服一件，前一位叩毕，到廊下脱与后一位。请发内帑二十五万两补之。或言不如就此减额，岁省二十万两：既已欠惯，写明便是。末一位穿戴出来，天色已晚，典仪都散了。他仍对着空殿叩了头，说：禄可以欠，礼不好欠。',
    choices: [
      {
        t: '就此减额，旧欠勿论',
        effect: { treasury: 20, xungui: -3, people: -1, flag_clanCut: 1 },
        hint: '未裁过的，从此减支；写明了欠的，便不算欠',
      },
      { t: '发内帑，补其旧欠', effect: { neichu: -25, xungui: 2 }, hint: '十一家各做一件衣裳' },
      { t: '免其朝贺，禄米再候', effect: { energy: 2, xungui: -2 }, hint: '不朝贺，便不必借衣裳' },
    ],
  },
  {
    id: 'palaceFire',
    from: '工部',
    title: '内库失火疏',
    text: '昨夜内库失火，毁屋十一间，正在查库前一日。门口铜缸三口皆空，管库者云冬日恐冻裂，例当倒空。臣部勘验：梁木有灰，账册有灰，绸缎三千匹，无灰。重建须二十五万两，草草遮盖则十万。管库太监伏地大哭，说绸缎是好绸缎，烧得干净。',
    choices: [
      { t: '照式重建，补置绸缎', effect: { treasury: -25, harem: 4, eunuch: -2, flag_palaceXiu: 1 }, hint: '后宫有新料；管库的换了人哭' },
      { t: '草葺数间，究问管库', effect: { treasury: -10, eunuch: -3, authority: 1 }, hint: '先问那三千匹，走的是哪座门' },
      { t: '封存火场，今岁不修', effect: { harem: -4, energy: 2 }, hint: '娘娘们今年穿旧的' },
    ],
  },
  {
    id: 'zonglu2',
    from: '户部·宗禄司',
    title: '宗室待名疏',
    text: '宗室未得赐名者八千四百人。无名则无禄，亦不得婚嫁。名由礼部拟进，例有笔资三十两；不给者，候着。若一概赐名，岁添禄银三十万两，太仓亦难支。候得最久的一位，上月病故，年六十二。臣司去销册，见册上写着：新生子一名。旁注一字：殇。',
    choices: [
      { t: '尽数赐名，依例给禄', effect: { treasury: -30, xungui: 5 }, ends: 1, hint: '八千四百个名字，一个一个地取' },
      { t: '赐名不给禄，许谋生', effect: { xungui: 1, people: 1 }, ends: 1, hint: '先有个名字，再去找饭吃' },
      { t: '照旧候名，革去笔资', effect: { energy: 2, xungui: -3 }, hint: '省了三十两，没有省下年头' },
    ],
  },
  {
    id: 'princeGe',
    from: '詹事府·礼部',
    title: '皇子出阁读书',
    if: (s) => pupils(s).some((prince) => !prince.study),
    text: '皇子年过六岁，例当出阁，讲官、伴读、廪给，共银八万两。伴读拟取十二人，年岁相若。勋戚争送子弟，名单三易，今有九人年过二十，内一人的儿子也在单上。或请陛下在宫中自教，省费省争，只恐万几无暇。臣等问那位父亲，何必亲来，他说怕孩子头一天不惯。',
    choices: [
      { t: '准出阁，伴读另选', effect: { treasury: -8, wenguan: 3, authority: 2 }, hint: '国本有人教，九位父兄回家去', fn: sendToSchool },
      { t: '朕自课读，讲官备问', effect: { energy: -4, wenguan: -2, authority: 3 }, hint: '天子教子，讲官站着听', fn: sendToSchool },
      { t: '年尚冲幼，且待来岁', effect: { wenguan: -2 }, hint: '科道又有一年的疏可写' },
    ],
  },
  {
    id: 'wangfan',
    from: '礼部·宗人府',
    title: '亲王之国船费疏',
    if: (s) => s.year >= 1634 && !borrowsSeat(), // who lives in a borrowed yamen has no seats to give
    text: '某王之国，拟具船一千一百艘，已备银二十五万两，尚缺二十万。臣部点其载单：行李五百艘，护从四百艘，余二百艘，空着，留装沿途馈送。长史言王此去终身不得还京，送者必多，临时雇船，有失体面。沿河州县已先得了信，近日都来打听：王爷喜欢什么。',
    choices: [
      { t: '轻装之国，备银还库', effect: { treasury: 25, xungui: -4 }, hint: '王站在船头，回看城楼' },
      { t: '如数具船，再给二十万', effect: { treasury: -20, xungui: 3 }, hint: '空船出京，满船到藩' },
      { t: '船令沿河州县分办', effect: { treasury: 10, people: -2, xungui: -1 }, hint: '省下十万；渔户的船都去送王' },
    ],
  },
  {
    id: 'gaomiao',
    from: '礼部',
    title: '辽东克复告庙疏',
    if: (s) => marked('liaoRetaken') && !s.nanming,
    once: 1,
    text: '辽东既复，告庙大典尚未举行。臣等启神库旧匣，得告捷祝文一道，万历四十七年预撰，专候此捷，只空着月日。纸已黄，所列官衔换过九任。或谓旧文不祥；或谓大典费十万两，不如不告。臣等查得撰文者之子，当年正在军中。文内「诸将生还」四字，写得比别处重。',
    choices: [
      { t: '填上月日，照旧文宣读', effect: { treasury: -10, people: 5, authority: 4 }, hint: '念到那四个字，殿中老臣都低着头' },
      { t: '旧文入供，不行大典', effect: { authority: 1, wenguan: -1 }, hint: '旧文收进神库，礼官白练了嗓子' },
    ],
  },
  {
    id: 'zonglu',
    from: '户部·宗禄司',
    title: '宗禄推算疏',
    text: '臣司掌宗禄，岁岁推算。宗室三十年一倍，再过六十年，天下税粮尽数供之，尚缺一成，彼时向谁去征，臣司推不下去了。裁大半，岁省四十万两；宗人府抱祖训来，臣等跪着听完。有小吏戏言：不如令百姓都改姓朱。臣杖之二十。当夜重算，别的法子都不如这一条。',
    choices: [
      { t: '裁其大半，以纾天下', effect: { treasury: 40, xungui: -8 }, ends: 1, hint: '算盘响了一夜，各府哭了一夜' },
      { t: '中尉以下，减三成', effect: { treasury: 15, xungui: -3 }, hint: '六十年后的事，推到八十年后' },
      { t: '祖训在上，照数支给', effect: { treasury: -10, xungui: 3 }, hint: '今年无事，小吏挨了打' },
    ],
  },
  {
    id: 'v250_huangzhuang',
    from: '户科·给事中',
    title: '皇庄以瑞占田疏',
    settled: ['huangzhuang'],
    place: '京师(北直隶)',
    if: (s) => s.gentry >= 40,
    text: '近畿皇庄，庄头以祥瑞占田：谁家禾生双穗，便说此地有王气，插黄旗归庄，去岁占四十顷。内监言皇庄岁入八万两，供宫中炭火药饵，不可骤减。臣去秋行乡间，见一老农挨垄细看，以为爱惜禾苗，立而嘉之。他寻得双穗一茎，左右望了望，拔下来，吃了。',
    choices: [
      {
        t: '退田还民，尽拔黄旗',
        effect: { people: 5, eunuch: -6, neichu: -8 },
        ends: 1,
        hint: '内帑少八万，禾苗可以随便长',
        fn: (s) => {
          s.flags._hzChainY = s.year // no steward encloses anything this year
        },
      },
      { t: '宫用所系，皇庄照旧', effect: { eunuch: 3, people: -2 }, hint: '今年祥瑞很少，庄头还在找' },
    ],
  },
  {
    id: 'v250_zongshi',
    from: '礼部·仪制司',
    title: '宗室疏属应试议',
    settled: ['zongshiMou'],
    if: (s) => s.year >= 1632,
    text: '宗室疏属禄薄，又禁其耕读工商。某中尉闭门授徒十五年，门下中举三人，进士一人。请许疏属应试，自食其力，禄可渐省。宗人府言天潢与寒士争席，不成体统，宁给银八万两养之。那位进士已授本府推官，到任头一桩公事，是上门点验：先生可曾私自出城。',
    choices: [
      {
        t: '许其应试，自食其力',
        effect: { xungui: -4 },
        hint: '每岁春季省禄四万两；勋戚嫌不体面',
        flag: 'zongshiKj',
      },
      { t: '给银养之，仍禁应试', effect: { xungui: 3, treasury: -8 }, hint: '先生有了米，学生按月来点' },
    ],
  },
  {
    id: 'v250_kuagong',
    from: '工部·营缮司',
    title: '三殿重建议',
    place: '京师(北直隶)',
    if: (s) => !marked('work_sandian') && s.year >= 1635 && (s.quarter === 2 || s.quarter === 3),
    text: '三殿旧基尚空，百官按柱础立班。雨后础窝积水，生了蛙。御史奏边事，蛙也奏；陛下问兵部，蛙先答。请兴工重建，以正朝仪。兵部争曰：无殿可以露立，无墙不能。两部相持之间，臣司备下的木料少了一半，兵部借去做了炮架，借条上写着：用毕即还。',
    choices: [
      { t: '殿可缓，木料尽归军前', effect: { army: 2 }, hint: '炮架很稳，蛙照旧站班' },
      {
        t: '列入大工，逐期营建',
        effect: { authority: 2 },
        hint: '先正朝仪；动工须另往【大工程】拨工',
        fn: () => tip('三大殿已列入【朝政▾·大工程】，可逐期拨工营建。', 4200),
      },
    ],
  },
]

declare module '../../../core/state' {
  interface Flags {
    /** clansmen may sit the examinations: every spring the throne saves their stipends */
    zongshiKj: 1
  }
}
