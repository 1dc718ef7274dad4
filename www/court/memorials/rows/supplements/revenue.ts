import { marked } from '../../../../core/marks'
import { hasTech } from '../../../../core/reign/reforms'
import type { MemorialRow } from '../../row'

// Silver, grain, salt, coin: what comes up as the reign goes on.
export const FURTHER_REVENUE: readonly MemorialRow[] = [
  {
    id: 'gentryCrisis',
    from: '内阁·密揭',
    title: '缙绅离心密揭',
    if: (s) => s.gentry < 25,
    text: '近日各处缙绅，多将门上御赐匾额用布罩起，云是防尘。有司往劝，皆恭谨待茶，问及输将，则曰家中已空。或请勒借五十万两：既说空了，不妨看看。臣等以为罩匾尚可揭，摘匾便难再挂。又，臣等昨得家书，老宅之匾也已罩好，乞陛下恕罪。',
    choices: [
      { t: '下诏罪己，轻刑薄敛', effect: { authority: -4, gentry: 12, wenguan: 3 }, hint: '陛下低一次头，门上的布揭了几块' },
      { t: '勒借富室五十万两', effect: { treasury: 50, gentry: -6, people: -5 }, hint: '人心已离，册上五十万，未必收得足' },
      { t: '许绅商合股，通贩海外', effect: { treasury: -15, gentry: 8, foreign: 2 }, hint: '十五万两作本，先请他们入席' },
    ],
  },
  {
    id: 'saltRef',
    from: '户部·盐法道',
    title: '清理积引疏',
    if: (s) => s.year >= 1631,
    text: '盐引原为领盐，今多为嫁妆。臣见一纸，嘉靖年所发，随三位新妇过门，辗转四姓，至今未见过一粒盐。势要之家囤积以待价，真贩盐者候引十年。尽清囤引，可得三十五万两；或另出新票，招新商，亦得二十万。富室言此系祖产，夺之不祥。那纸上，压出三朵绣花印子。',
    choices: [
      { t: '尽清囤引，作废旧纸', effect: { treasury: 35, gentry: -5 }, ends: 1, hint: '嫁妆轻了，各家都来说不祥' },
      { t: '旧引不问，另行新票', effect: { treasury: 20, wenguan: 2 }, hint: '旧纸留着压箱，新商去晒盐' },
      { t: '引法难动，且仍其旧', effect: { energy: 1 }, hint: '又有人家要办喜事' },
    ],
  },
  {
    id: 'junTun',
    from: '户部·屯田司',
    title: '清核军屯疏',
    if: (s) => s.year >= 1630,
    text: '军士种的是军田，交租的却是将官。秋日背米一袋入将府，冬日赴营领月粮，领回的还是那一袋，轻了三成。臣初不信。有老军指袋上补丁：是他老伴缝的，用的是嫁衣里子。将官言不如此，何以养家丁；此语各营皆同。臣问他老伴可好，他说去年那袋之后，就没有人补了。',
    choices: [
      { t: '丈清屯田，尽还军士', effect: { treasury: 20, grain: 15, xungui: -4, gentry: -3 }, ends: 1, hint: '米不必再走那一趟；将门与乡绅都少了田' },
      { t: '田姑勿问，借牛贷种', effect: { grain: -10, army: 2, people: 2 }, hint: '十万石下田，袋子能重一点' },
      { t: '各营皆同，缓图之', effect: { energy: 1 }, hint: '明年冬天，再称一称' },
    ],
  },
  {
    id: 'caozhe',
    from: '户部·漕运总督',
    title: '漕粮折银议',
    settled: ['haiYun'],
    place: '京师(北直隶)',
    if: (s) => s.year >= 1634,
    text: '运米一石至京师，路上要吃掉两石。议者请全数折银，岁省二十五万两；或先折三成，得十万。臣不敢言非，只查了倡议诸公：九人之中，七人在京师开着米铺。余下二人，前日托臣问过两间铺面，说要临街。',
    choices: [
      { t: '今年全数折银，米船停运', effect: { treasury: 25, grain: -15, wenguan: -2 }, hint: '国库重了，官仓轻了，米铺热闹' },
      { t: '先折三成，余者照运', effect: { treasury: 10, grain: -4 }, hint: '只够养活两间临街铺面' },
      { t: '不折，发十五万添雇纤夫', effect: { treasury: -15, grain: 8 }, hint: '船走得快些，路上少吃几顿' },
    ],
  },
  {
    id: 'kaizhong',
    from: '户部·盐法道',
    title: '招商输边疏',
    if: (s) => s.year >= 1632,
    text: '国初令盐商运粮至塞下，以粮换引。商人嫌远，索性在塞下雇人垦田，号为商屯，边仓常满。后许纳银代粮，商人一夜尽去。臣巡旧屯，石磨犹在，磨眼里长出一株榆树，已可合抱。议者言商人惯了近路，不肯再来。臣让人量过那棵树：做一副车轴，正好。',
    choices: [
      { t: '复行旧法，以粮换引', effect: { grain: 12, treasury: 5, gentry: -2 }, ends: 1, hint: '边仓进了十二万石；走惯近路的乡绅要骂' },
      { t: '纳银已久，不必更张', effect: { energy: 1 }, hint: '树再长几年' },
    ],
  },
  {
    id: 'dianzao',
    from: '内府·织染局',
    title: '加派织造疏',
    text: '御用袍料染成三千匹，尚衣监嫌黄色不正，请重织重染，须再向机户加派，局中亦可余八万两入内帑。外廷若闻，必说宫中为一色之差扰民。奴婢等也曾比对，究竟何等黄才算正。尚衣监捧出皇爷身上那件作样子，已浆洗过十一回，袖口翻补过两次。奴婢等看着，颜色极正。',
    choices: [
      { t: '准其加派，重织重染', effect: { neichu: 8, gentry: -3, people: -2 }, hint: '内帑进八万，机户与乡绅都知道了正黄' },
      { t: '不必重染，宫中从俭', effect: { wenguan: 2, people: 1 }, hint: '那一件，还可以再洗几回' },
    ],
  },
  {
    id: 'kaidian',
    from: '工部·虞衡司',
    title: '开矿事宜疏',
    settled: ['kuangshuiJin'],
    if: (s) => s.year >= 1633,
    text: '矿脉例自山中来。前番内使开矿，脉却会拐弯：遇富户则绕其宅，收了礼再绕一家，一路绕进县城，直指城隍庙。内监请再往，言可得十五万两入内帑；商人亦愿自采，岁纳税银十万。臣司查旧案，那一脉为何停在城隍庙，注语只有一句：城隍不肯出银。',
    choices: [
      { t: '遣内使督采，所得入内', effect: { neichu: 15, people: -4, eunuch: 3 }, hint: '只此十五万两；脉往谁家，看谁不送礼' },
      { t: '听商自采，官收其税', effect: { treasury: 10, wenguan: 1 }, hint: '商人挖山，不挖人家的墙' },
      { t: '封禁如故，勿扰山川', effect: { energy: 1 }, hint: '城隍可以安坐' },
    ],
  },
  {
    id: 'fengjuan',
    from: '户部·仓场侍郎',
    title: '仓廪丰盈请旨',
    if: (s) => s.grain >= 120 && s.treasury >= 80,
    text: '臣管仓场十一年，年年具疏告匮，语句都熟了。昨日有两廒关不上门，用石狮子顶着，老吏站在米堆前，不知从何报起。或请蠲明年田赋之半，约二十五万两；或言丰年当思歉岁，尽数收藏。臣也拿不定主意，只有一事奏明：照旧例，臣此疏末尾该哭穷，今日空着。',
    choices: [
      { t: '蠲明年田赋之半', effect: { treasury: -25, people: 8, gentry: 2 }, hint: '佃户田主，一齐松了腰带' },
      { t: '尽数收藏，以备歉岁', effect: { grain: 20 }, hint: '再搬两只石狮子来' },
      { t: '只蠲歉收诸县', effect: { treasury: -10, people: 4 }, hint: '十万两，给关得上门的人家' },
    ],
  },
  {
    id: 'pingtiao',
    from: '户部·仓场侍郎',
    title: '请平粜京仓疏',
    place: '京师(北直隶)',
    if: (s) => s.grain < 40,
    text: '京师米价一日三易，米铺门前的位次也有了价：前十名，一位二十文。仓里若还支得出，请减价出粜十五万石；或发十二万两，令商人定价贩运。巡城者言病在囤户，枷几个便好。臣微服去排队，头一名让与臣，收了二十文。问他何不自己买米，他说在这里站了九天，从没有轮到买米。',
    choices: [
      { t: '开仓平粜十五万石', effect: { grain: -15, people: 7 }, hint: '位次不值钱了，米到了锅里' },
      { t: '发银招商，定价贩米', effect: { treasury: -12, people: 4 }, hint: '商人来得慢些，总归在路上' },
      { t: '枷责囤户，以儆其余', effect: { people: -3, authority: 1 }, hint: '囤户戴枷，米还在他家' },
    ],
  },
  {
    id: 'juanna',
    from: '户部·开捐事例',
    title: '开捐事例疏',
    if: (s) => s.treasury < 50,
    text: '太仓匮乏，议开捐一年，官职明码，可得四十万两济军；只卖虚衔，得十八万。科臣言官可买，则讼亦可买。臣司试挂价牌，头一日便有人一次买了两职：一职自用，一职送给债主，抵欠银六千。当日二人同来谢恩。债主的职大一级，借钱的先跪下，行了堂参之礼。',
    choices: [
      { t: '开捐一年，以济军需', effect: { treasury: 40, wenguan: -4, army: 2 }, hint: '四十万两济军，堂上坐着债主' },
      { t: '但鬻虚衔，不授实职', effect: { treasury: 18, wenguan: -1 }, hint: '帽子卖出去，椅子留下来' },
      { t: '名器非货，撤去价牌', effect: { wenguan: 2 }, hint: '百官称善，太仓还是空的' },
    ],
  },
  {
    id: 'jiaoyin',
    from: '南京户部',
    title: '解银北上疏',
    place: '京师(北直隶)',
    if: (s) => s.treasury < 60 && s.year >= 1631,
    text: '臣部库银三十万两，国初封存，备非常之用。京师来文令解，僚属言南北一体，南边也须留个底；或只解一半。开库须三把钥匙，一把存京师，覆文说久已遗失。臣等只得请锁匠来。锁匠看了半天，说不必撬：这把锁是新的，三年前他配过。',
    choices: [
      { t: '尽数北解，点箱启程', effect: { treasury: 30, wenguan: -2 }, hint: '先称箱子，再问锁匠；南边诸公不乐' },
      { t: '解其半，半仍封存', effect: { treasury: 15 }, hint: '留十五万两，换一把真的新锁' },
    ],
  },
  {
    id: 'qingzhang',
    from: '户部·十三司会稿',
    title: '通行丈田疏',
    place: '京师(北直隶)',
    if: (s) => s.year >= 1633 && !marked('qingzhangDone') && !hasTech('qingzhang') && s.gentry >= 35,
    text: '田册六十年未核。丈田用麻绳，麻绳着雨则缩，一亩可量成一亩二分。臣等会查旧册所记丈量日期：小民之田，多丈于雨天；缙绅之田，皆丈于晴日。通行重丈，岁增五十万两。缙绅言丈田必扰民，往事可鉴。只是照册上看，此地六十年，富人头上没有落过雨。',
    choices: [
      { t: '通行丈量，改用铁尺', effect: { treasury: 50, gentry: -10, people: 4 }, flag: 'qingzhangDone', hint: '铁尺不看天色；缙绅看人脸色' },
      { t: '先丈畿辅数府试行', effect: { treasury: 15, gentry: -4 }, flag: 'qingzhangDone', hint: '几府先晴，余处再看' },
      { t: '恐其扰民，罢丈田议', effect: { gentry: 3, wenguan: 1 }, flag: 'qingzhangDone', hint: '麻绳收好，别淋着' },
    ],
  },
  {
    id: 'haizhuan',
    from: '漕运总督·登莱巡抚会奏',
    title: '海运试行三年议',
    settled: ['haiYun'],
    place: '京师(北直隶)',
    if: (s) => s.year >= 1634 && !marked('haizhuanDone'),
    text: '臣二人，一管河，一管海，为转粮争了两年，今请以船定之。河船、海船各载米二百石，同日启行。海船十二日抵津，湿米三石，覆舟之险，实有一夜。河船第六十日来报：平安无事，行至半途，前面还有四道闸等着收礼。又，船上米只剩一百二十石，请再发些，好走完全程。',
    choices: [
      { t: '海运试行，以三年为期', effect: { treasury: 15, grain: 8, wenguan: -2 }, flag: 'haizhuanDone', hint: '米到得快；沿河四道闸在朝中有人' },
      { t: '风涛难测，仍守运河', effect: { energy: 1 }, flag: 'haizhuanDone', hint: '河船还在等闸' },
    ],
  },
  {
    id: 'zhuqian',
    from: '户部·宝源局',
    title: '铸足重新钱疏',
    if: (s) => s.year >= 1632 && !marked('zhuqianDone'),
    text: '市上私钱薄如榆荚。臣取一文，轻置水盆，浮而不沉；童子拾去，当河灯放。请发二十万两买铜，改铸足重新钱，初年必亏，三年或可回本。部议以为费多利远，不若严拿私铸，得现银五万。臣退而取本局所铸官钱一文，也放进盆里。沉是沉了，想了一会儿才沉。',
    choices: [
      {
        t: '开新炉，铸足重之钱',
        effect: { treasury: -20 },
        flag: 'zhuqianDone',
        hint: '眼前花二十万两，过三年再看盆里',
        fn: (s) => {
          s.flags._zhuqianY = s.year
        },
      },
      { t: '不改铸，但拿私炉', effect: { intel: -2, treasury: 5 }, flag: 'zhuqianDone', hint: '缇骑满城听打铁声' },
      { t: '银铜涨落，听其自便', effect: { people: -2 }, flag: 'zhuqianDone', hint: '卖菜的先验钱，后称菜' },
    ],
  },
  {
    id: 'zhuqian2',
    from: '户部·宝源局',
    title: '新钱通行疏',
    if: (s) => !!s.flags._zhuqianY && s.year >= s.flags._zhuqianY + 3,
    once: 1,
    text: '新钱行已三年，商民乐用，除铜本，净得三十五万两。当年言必亏者，今改言早知如此。近日又破私铸一炉，臣等取其钱与官钱同称，反重二厘。怪而问之，匠人垂泪说：轻的没有人要，重的又赔本，大人何时把钱铸回从前那样，也给小人留条活路。',
    choices: [{ t: '新钱永为定式，息银入库', effect: { treasury: 35, wenguan: 2 }, hint: '那名匠人自己熄了火' }],
  },
]

declare module '../../../../core/state' {
  interface Flags {
    /** the year in which coins of full weight were first cast */
    _zhuqianY: number
  }
}
