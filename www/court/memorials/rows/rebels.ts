import { marked } from '../../../core/marks'
import { provHeld } from '../../../core/reign/lands'
import { hasTech } from '../../../core/reign/reforms'
import { loss } from '../../../core/state'
import { bandsIn } from '../realm-now'
import type { MemorialRow } from '../row'

/** how many of the courier stations are gone */
const SOME = 1
const ALL = 2

// The courier stations, the men who lose them, and the bands they join.
export const REBELS: readonly MemorialRow[] = [
  {
    id: 'post',
    from: '兵部·驿递司',
    title: '冗驿滥费疏',
    if: (s) => (s.flags.yiCai ?? 0) < ALL,
    text: '勘合一张，例用一次。臣司近收回一张，万历四十四年所发，纸补过三层，验讫之印一百六十二方，换过九个持者，报的都是同一件紧急军情。尽裁冗驿，岁省六十万两。或虑驿卒一散，真有军情，何人递送。臣查过：那一件，至今也没有送到。',
    choices: [
      { t: '尽裁冗驿，银归太仓', effect: { treasury: 60, people: -4, shaanxi: 1, flag_yiCai: ALL }, hint: '银子进库，汉子上路' },
      { t: '裁三存七，勘合岁换', effect: { treasury: 25, people: -1, shaanxi: 0.5, flag_yiCai: SOME }, hint: '裁得少，怨的人也少些' },
      { t: '驿卒有食，勿轻动之', effect: { people: 2, energy: 1 }, hint: '马跑得慢，人还在槽边' },
    ],
  },
  {
    id: 'rebelOffer',
    from: '陕西三边',
    title: '流寇乞降疏',
    place: '陕西',
    if: () => bandsIn('陕西') >= 1.5,
    text: '贼众三万遣使乞降，求粮十五万石、安插银二十万两。臣验来使，怀中已有免死牌三面，三县所发。问何以三降，答：一降给粮一月，今年还短两月。诸将谓此辈反复，请乘其不备击之，军心正锐。臣又问：短粮的有多少人？他听不懂，反问臣：还有不短的？',
    choices: [
      { t: '给银给粮，悉数收抚', effect: { treasury: -20, grain: -15, shaanxi: -1, army: -3, people: 4 }, hint: '吃饱了，今夜不反；官军看着眼热' },
      { t: '收其精壮，编伍助战', effect: { treasury: -25, army: 2, shaanxi: -0.5 }, hint: '能打的进了营，能吃的还在山上' },
      { t: '乘其不备，纵兵击之', effect: { army: 5, shaanxi: 0.5, people: -4 }, hint: '将士扬眉，缴回免死牌三面' },
    ],
  },
  {
    id: 'postRelay',
    from: '兵部',
    title: '裁驿留银议',
    if: (s) => (s.flags.yiCai ?? 0) < ALL,
    text: '驿站之费，民间按粮派征，名曰站银。今议裁驿，岁省四十五万两，正可济边。司中有主事问：驿裁了，站银还收不收？不收，则一两也省不下；仍收，则百姓岁岁出草料，养一匹已经卖掉的马。部议以为边军待哺，不宜细问。此人已调往别司，其言附后。',
    choices: [
      { t: '裁驿留银，尽充边用', effect: { treasury: 45, people: -4, shaanxi: 0.5, flag_yiCai: ALL }, hint: '马没有了，草料钱年年还在' },
      { t: '裁驿一半，站银减半', effect: { treasury: 18, people: 1, shaanxi: 0.5, flag_yiCai: SOME }, hint: '百姓少出一半，驿卒走了一半' },
      { t: '召还主事，驿且不裁', effect: { people: 1, energy: 1 }, hint: '省不下银子，省下一句骂' },
    ],
  },
  {
    id: 'zeiruchu',
    from: '湖广巡抚',
    title: '流寇出没楚豫疏',
    place: '湖广',
    if: (s) => provHeld('河南') && Object.values(s.forces.rebels).some((band) => band.men >= 5) && bandsIn('湖广', '河南') > 1,
    text: '流寇往来两省之间，臣与河南各守省界。三月以来，臣报捷三次，彼亦报捷三次，皆曰「逐贼出境」。臣将六道捷报按日排开，原是同一股贼，在界上走了六趟。请发二十万两，合兵越界追之。诸将言越界违制，获罪者谁。若终不许越界，臣下月又当报捷。',
    choices: [
      { t: '合兵追剿，界石不论', effect: { treasury: -20, army: 2 }, hint: '粮饷先行，将士才迈得过那块石头' },
      { t: '各守本境，毋得逾制', effect: { people: -4, army: -2 }, hint: '捷报按月到，村子按月烧' },
      { t: '移银抚恤界上残县', effect: { treasury: -18, people: 3 }, hint: '先把屋顶补上；贼还在走' },
    ],
  },
  {
    id: 'xiangyang',
    from: '郧襄抚治',
    title: '流寇窥襄阳疏',
    place: '襄阳府',
    if: () => bandsIn('湖广', '河南') >= 4,
    text: '贼去襄阳二百里，而城中客店忽满，住的都是卖枣人，枣不论价，随手送人。又有人将金疮药尽数买去，臣传来验看，身上无伤。请发三十万两，增兵浚濠，逐店点名。城中商户联名求勿闭门，说一日不市，千家无炊。联名的头一家，便是客店。',
    choices: [
      { t: '增兵浚濠，逐店点名', effect: { treasury: -30, army: 3 }, hint: '点到第三家，卖枣人都退了房' },
      { t: '先清客店，兵少添之', effect: { treasury: -12, army: 1 }, hint: '赶走几个卖枣的，城墙还是旧的' },
      { t: '照常开市，勿惊商民', effect: { people: -3, army: -1 }, hint: '枣很甜，守卒夜里睡不着' },
    ],
  },
  {
    id: 'yizhan',
    from: '刑科给事中',
    title: '自劾请裁驿疏',
    if: (s) => (s.flags.yiCai ?? 0) < ALL,
    text: '臣请裁驿，先自劾。臣昔年携家赴任，一匣公文，用驿夫十二名：一名捧匣，十一名抬臣妻的嫁箱，沿途饭钱都记在军情项下。近核天下勘合，如臣者十居其九。尽裁冗驿，岁省三十万两。或言驿夫散了何以为生。臣昨在街上遇见当年捧匣的那个，他没有认出臣来，只问要不要搬东西。',
    choices: [
      { t: '准奏裁驿，自官眷始', effect: { treasury: 30, people: -3, shaanxi: 0.5, flag_yiCai: ALL }, hint: '箱子没人抬，抬箱的没饭吃' },
      { t: '但禁官眷，驿夫照留', effect: { treasury: 12, wenguan: -2 }, hint: '往后嫁箱自己雇脚，百官有怨言' },
      { t: '嘉其自劾，驿仍其旧', effect: { wenguan: 1, energy: 1 }, hint: '他心里轻了，箱子没有轻' },
    ],
  },
  {
    id: 'v250_baojia',
    from: '兵部·河南巡抚',
    title: '乡兵保甲议',
    place: '河南',
    if: (s) => (s.provinces.河南?.unrest ?? 0) >= 50,
    text: '保甲旧法，一家为盗，九家同坐。行之半年，境内无一人告盗：告了，自己也坐。臣改为告者赏米一石，三日收状八十纸，七十九纸告的是债主。请发八万两，罢连坐，给锣给米，专练乡兵。部臣言，乡民聚则难制。臣不敢辩。惟此刻他们已经聚了，只差一面锣。',
    choices: [
      {
        t: '罢连坐，给锣练乡兵',
        effect: { treasury: -8, people: 2 },
        ends: 1,
        hint: '各省动乱-4；夜里锣响，有人应了',
        fn: (s) => {
          for (const province of Object.values(s.provinces)) loss(province, 'unrest', 4)
        },
      },
      { t: '乡民难制，仍遣官军', effect: { army: -1 }, hint: '官军多走几个县，先走坏了鞋' },
    ],
  },
  {
    id: 'v250_mianyi_1',
    from: '河南·巡按御史',
    title: '裁退驿卒安插疏',
    place: '河南',
    if: () => marked('yiCai') && !marked('mianyiDone') && !hasTech('yidi'),
    text: '裁退驿卒，散在河洛者三千余人。臣过一旧驿，门已封，七人蹲在门外等马，仍按从前的时辰换班。马早卖了。请发十万两，给渡船、脚车，使自食其力。县官以为此辈无田无屋，散了便罢，何苦花钱。臣问散往何处，他说不必管，他们认路。',
    choices: [
      {
        t: '给船给车，令其谋生',
        effect: { treasury: -10, people: 3, shaanxi: -1 },
        hint: '有活可干，便不必等马',
        fn: (s) => {
          s.flags.mianyiDone = 1
        },
      },
      {
        t: '业已裁退，听其自去',
        effect: { shaanxi: 1 },
        hint: '他们结伴往西去了，走得很齐',
        fn: (s) => {
          s.flags.mianyiDone = 1
          s.flags.mianyiSeed = 1
        },
      },
    ],
  },
  {
    id: 'v250_mianyi_2',
    from: '陕西·三边总督',
    title: '驿卒入流寇疏',
    place: '陕西',
    if: (s) => marked('mianyiSeed') && s.shaanxi >= 2,
    text: '贼中传令，一昼夜三百里，换马不换铃。臣获其铃，内镌驿名，是裁驿时漏缴之物。口供曰：规矩没有改，只换了东家，如今按月给米。请发二十万两，赦其罪而复其役。诸将谓从贼者不可赦，当檄各镇合剿。檄文臣初三已发，今日二十，尚未出省；贼营贺臣生日的帖子，先到了。',
    choices: [
      { t: '赦罪复役，照旧给米', effect: { treasury: -20, shaanxi: -1 }, hint: '换回旧东家，铃还是那个响法' },
      { t: '从贼不赦，檄镇合剿', effect: { army: -2, energy: -3, shaanxi: 1 }, hint: '檄文追人，人骑着驿马' },
    ],
  },
]

declare module '../../../core/state' {
  interface Flags {
    yiCai: 1 | 2
    /** the dismissed couriers have been dealt with; they were left to themselves */
    mianyiDone: 1
    mianyiSeed: 1
  }
}
