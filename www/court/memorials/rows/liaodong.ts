import { marked } from '../../../core/marks'
import { ops } from '../../../core/ops'
import { holdsJinzhouAgain } from '../../../military/raids/counterattack'
import { giveCommand } from '../../../officials/register/given-command'
import { freeOfficial, isFree } from '../../../officials/register/out-of-office'
import type { MemorialRow } from '../row'

// The war beyond the Pass: who leads it, what it eats, and the land once it is won back.
export const LIAODONG: readonly MemorialRow[] = [
  {
    id: 'tuntian',
    from: '兵部·辽东经略',
    title: '辽左屯田疏',
    place: '辽东',
    text: '辽西沃野，弃之可惜。去岁各堡试屯三千亩，禾熟之夜，北骑来割，镰刀自备。请发三十万两，筑台护田，可得十八万石；不筑台，令军士带甲自种，得八万石而已。饷臣谓不如转运内地之米，年年稳当，臣本亦作此想。今春开堡门，门外端端正正放着一袋种子：他们怕臣今年不种了。',
    choices: [
      {
        t: '发三十万，筑台护田',
        effect: { treasury: -30, grain: 18, army: 3, flag_tuntian: true },
        hint: '十八万石收进自家仓，镰刀也自备',
      },
      { t: '不筑高台，带甲自种', effect: { grain: 8, army: -2 }, hint: '得八万石；一手扶犁一手扶刀，都累' },
      { t: '罢屯转运，以内地米济之', effect: { treasury: -8, grain: -4 }, hint: '脚价八万两，米四万石；那袋种子留着' },
    ],
  },
  {
    id: 'marshal',
    from: '兵部',
    title: '辽事择帅疏',
    place: '辽东',
    if: (s) => !marked('sun', 'yuan') && !s.officials.some((official) => isFree(official) && official.pos.includes('蓟辽督师')) && !isOut(),
    text: '辽事帅权未定，廷推二人。臣部各送空白舆图一张，请书方略。孙承宗还图，只标水井，四百一十二口，云有井方可筑城，有城方可言战。袁崇焕还图，只写一行：五年可平，会师于此。廷臣或喜其稳，或喜其快，亦有请二人并用者，须添二十万两。臣将两图相叠，对灯看之：会师之处，没有井。',
    choices: [
      {
        t: '用孙承宗，先井后城',
        effect: { army: 8, wenguan: 2, flag_sun: true },
        hint: '将士心安，文臣放心；何日可平，图上没写',
        fn: () => takesLiaodong('sun'),
      },
      { t: '用袁崇焕，克期五年', effect: { army: 6, flag_yuan: true }, hint: '将士踊跃，水须自带', fn: () => takesLiaodong('yuan') },
      {
        t: '二人并用，添银二十万',
        effect: { army: 5, treasury: -20, flag_sun: true, flag_yuan: true },
        hint: '一个找井，一个看日子，将士听两个人的',
        fn() {
          takesLiaodong('sun')
          takesLiaodong('yuan')
        },
      },
    ],
  },
  {
    id: 'yuanJail',
    from: '刑部·兵部',
    title: '辽事功过疏',
    settled: ['shangfang'],
    place: '辽东',
    once: 1,
    text: '边帅未奉旨而斩一参将，言官请治其罪。臣等会勘：参将冒领四百人之粮，证据确凿；然擅杀亦是实情，今日斩参将，明日斩谁，言官之忧非妄。行刑无剑，刀是问伙房借的。营中将士不替他求情，只求朝廷赐剑一口：伙夫嫌晦气，不肯再借，那四百人的粮，又有人来领了。',
    choices: [
      {
        t: '赐尚方剑，许其专断',
        effect: { army: 6, wenguan: -4, authority: 2 },
        flag: 'shangfang',
        hint: '将士知有王法，言官知有剑；伙房照常切菜',
      },
      { t: '擅杀有罪，严旨切责', effect: { wenguan: 4, army: -3 }, hint: '言官称善，营中有人领双份粮' },
      { t: '功过两存，不必再议', effect: { energy: 3 }, hint: '案卷合上，省下半夜灯油' },
    ],
  },
  {
    id: 'zhishi1',
    from: '兵部·辽东',
    title: '新复诸城设防疏',
    if: () => marked('liaoRetaken') && !marked('zxDone'),
    text: '臣等点收新复诸城：城门新漆，门轴上油，井栏一一修好。将士皆笑敌走得糊涂，反替我修城。请发三十五万两，增戍设炮，防其复来；或言久战民疲，给粮八万石、银十万两，就地守之可矣；亦有谓敌已丧胆，不必再费者。臣寻得修门匠人，问是谁雇的。他说那些人临走，连明年的工钱也付了。',
    choices: [
      { t: '增戍设炮，以待其来', effect: { treasury: -35, army: 4, people: 1 }, ends: 1, hint: '城上有炮有人，将士和百姓都睡得着' },
      { t: '给粮给银，就地守之', effect: { grain: -8, army: 2, treasury: -10 }, ends: 1, hint: '粮银到城，守门的吃饱了再听门轴响' },
      { t: '敌已丧胆，毋庸再费', effect: { enemyRate: 0.06, army: -2 }, hint: '墙仍是那道墙；付过工钱的人记得路' },
    ],
  },
  {
    id: 'kuanlu',
    from: '兵部·密揭',
    title: '沈阳来书密揭',
    place: '辽东',
    settled: ['liaoRetaken', 'qingPeace'],
    if: (s) => s.year >= 1636 && s.forces.qing?.men > 0,
    text: '贩参人夜投边堡，自参根中剖出一纸，乃沈阳求和之书。密遣一人往谈，或可缓其兵锋；然言路若知，必以卖国论，臣百口莫辩。斩来人以示天下，最是省事。书用汉文，典故无一误，想是陷在彼处的读书人代笔。纸背另有一行小字，与和议无关：家母在通州，年八十一，烦就近看一眼。',
    choices: [
      { t: '密遣一人，往谈勿泄', effect: { intel: -2, enemyRate: -0.04, wenguan: -2 }, hint: '回书也塞进参根；厂卫分了人手，文官闻到了风声' },
      { t: '斩其来人，榜示天下', effect: { authority: 2, enemyRate: 0.03 }, hint: '天下知朝廷不屈，沈阳也知道了' },
      { t: '书不必答，人且放还', effect: { enemyRate: 0.01 }, hint: '他们等回信，顺便喂马' },
    ],
  },
  {
    id: 'songjin',
    from: '兵部·辽东前哨',
    title: '松锦请援疏',
    place: '辽东',
    settled: ['liaoRetaken', '_czSongjin', 'st_songjin', 'qingPeace'],
    if: (s) => s.year >= 1639 && s.forces.qing?.men > 0 && !holdsJinzhouAgain() && ops.playsHisPart('zud'),
    text: '锦州被围两月。哨骑日日登山遥望，城中炊烟如常，知其粮足，故部中三次议援，三次缓议。昨有一卒泅壕而出，带祖大寿口信：请发四十万两，以车营徐进，勿轻战。或言大军一动，胜负难料，不如先以十五万两济松山。臣问那卒城中尚有何粮。他说早没有了，日日烧湿草，是要骗过围城的人。',
    choices: [
      { t: '发四十万，车营徐进', effect: { treasury: -40, army: 4, energy: -6 }, hint: '将士知道有人来；陛下陪着看几夜舆图' },
      { t: '十五万两，先济松山', effect: { treasury: -15, army: -2 }, hint: '松山吃上了，锦州望着松山的烟' },
      { t: '炊烟尚在，再行缓议', effect: { energy: 2, army: -2 }, hint: '今夜早歇；湿草也有烧完的时候' },
    ],
  },
  {
    id: 'liaoken',
    from: '兵部·辽东经略',
    title: '辽东招垦疏',
    if: (s) => marked('liaoRetaken') && !s.nanming,
    text: '辽东开荒，头一季收的是铁：一亩地犁出箭镞三斤，耕牛伤蹄，垦户畏缩。请发二十五万两，给牛给犁，可得十五万石；或令戍军自垦，费十二万两，得八万石，只是兵去种地，边谁来看。臣已命人熔镞铸犁。老匠出身军器局，起初还分哪些是我们的，哪些是他们的，分到第三筐，一齐倒进了炉里。',
    choices: [
      {
        t: '给牛给犁，招民开垦',
        effect: { treasury: -25, grain: 15, people: 2, flag_liaoken: 1 },
        hint: '十五万石；第二季收的是粮',
      },
      { t: '戍军自垦，以兵养兵', effect: { treasury: -12, grain: 8, army: 2 }, hint: '八万石，种的人自己吃得着' },
      { t: '地力未复，暂且休耕', effect: { energy: 1 }, hint: '草先长起来，箭镞再睡一年' },
    ],
  },
]

/** One of the two leads an army, and cannot be had. */
const isOut = (): boolean => ['sun', 'yuan'].some((id) => !!freeOfficial(id)?.campaign)
function takesLiaodong(id: 'sun' | 'yuan'): void {
  const commander = freeOfficial(id)
  if (commander) giveCommand(commander, '蓟辽督师')
}

declare module '../../../core/state' {
  interface Flags {
    /** the commander beyond the Pass may judge with the emperor's own sword */
    shangfang: 1
  }
}
