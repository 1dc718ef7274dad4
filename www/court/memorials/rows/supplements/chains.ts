import { _q4Now } from '../../../../core/calendar'
import { applyEffect } from '../../../../core/effects'
import { marked } from '../../../../core/marks'
import { chance } from '../../../../core/random'
import { hasTech } from '../../../../core/reign/reforms'
import { tip } from '../../../../core/shell/notice'
import { type GameState, gain, loss } from '../../../../core/state'
import type { MemorialRow } from '../../row'

// Orders that meet resistance: what a first answer sets going comes back at the next court, and only so.

const onlyByItsChain = (): boolean => false

export const CHAINS: readonly MemorialRow[] = [
  {
    id: 'qingzhang',
    from: '户部·福建清吏司',
    title: '清查诡寄疏',
    if: (s) => s.year >= 1631 && !marked('qzStarted') && !hasTech('qingzhang') && _q4Now() - (s.flags._qzYr ?? 0) >= 4, // nor while others are out measuring
    text: '南直隶、浙江隐田，多寄在他人名下避赋。臣司按册访一大户，田主某，名下四千亩，住在马厩：是一老仆，替主家喂了四十年马。请限三年清丈两地，先得银二十万两。当道者言，缙绅乃国之元气，伤之不可复。臣问老仆可知自己有田四千亩，他想了想，问能不能去看一眼。',
    choices: [
      {
        t: '限三年，清丈两地隐田',
        effect: { treasury: 20, gentry: -5 },
        chain: 'qingzhang2',
        hint: '缙绅不会坐着等弓手；来季必有回音',
        fn: (s) => {
          s.flags.qzStarted = 1
        },
      },
      { t: '缙绅元气，不可轻动', effect: { energy: 1 }, hint: '老仆回去喂马' },
    ],
  },
  {
    id: 'qingzhang2',
    from: '应天巡抚 · 急奏',
    title: '诸生阻丈急奏',
    if: onlyByItsChain,
    text: '清丈弓手下乡，诸生数百人抬至圣先师牌位，横在田头。弓手见牌位便跪，半日未丈一亩。请拿为首者，照旧清丈；或只丈一半，亦可得八万两；抚按中有人劝臣收令，免激大变。臣至田头行礼，起身细看，先师之后，紧跟着各家账房，怀里都抱着租簿。',
    choices: [
      {
        t: '拿问首事，照旧清丈',
        effect: { authority: 3, gentry: -6, wenguan: -3 },
        hint: '南直隶动乱+4；牌位请回，账房也请去',
        fn({ provinces: { 南直隶: southern } }) {
          if (southern) gain(southern, 'unrest', 4, 95)
          tip('缇骑逮首事诸生下诏狱——江南肃然，清丈复行。皇威+3。', 4000)
        },
      },
      { t: '只丈其半，两相退步', effect: { treasury: 8, gentry: -2 }, hint: '八万两，牌位前让出一条路' },
      { t: '收回成命，慰谕诸生', effect: { gentry: 4, authority: -4 }, hint: '牌位抬回去，天下知道它管用' },
    ],
  },
  {
    id: 'yanfa',
    from: '户部·盐法道',
    title: '厘革盐法疏',
    if: (s) => s.year >= 1632 && !marked('yfStarted'),
    text: '官盐一斤，淘之得沙四两。盐场说沙自海中来，无法可除；私盐雪白，出的是同一片海。百姓腌菜用私盐，敬神才用官盐，说神不牙碜。请厘革盐法，除沙减价，岁增十五万两。场官言官盐若净，一场三千灶丁先没了饭碗。臣去看过，筛沙的灶房空着，掺沙的，有三千人。',
    choices: [
      {
        t: '厘革盐法，除沙减价',
        effect: { treasury: 15, gentry: -3 },
        chain: 'yanfa2',
        hint: '菜好吃了；贩私盐的不会就此改行，来季便知',
        fn: (s) => {
          s.flags.yfStarted = 1
        },
      },
      { t: '盐法积久，仍旧行之', effect: { energy: 1 }, hint: '神仍吃官盐' },
    ],
  },
  {
    id: 'yanfa2',
    from: '漕运总督 · 塘报',
    title: '盐枭聚舟塘报',
    if: onlyByItsChain,
    text: '新盐法行，私贩失利，聚舟三百，结队走运河。遇闸，照章交闸钱，一文不短，并替闸夫修好了绞盘。官船过闸，从来不交。漕标请战；僚属请抚，说此辈熟水路、守规矩，比现有的盐捕强；也有请擒几人立威的。诸闸夫联名具呈，只求一事：先别动他们的绞盘。',
    choices: [
      {
        t: '漕标进剿，夜袭其舟',
        effect: { treasury: -6, army: 1 },
        hint: '胜算随军心；胜则缴获五万两，不胜则全营沮丧',
        fn: raidTheSmugglers,
      },
      {
        t: '赦罪招编，用以缉私',
        effect: { people: 1 },
        hint: '兵力+1万；绞盘归官，闸钱照交',
        fn() {
          applyEffect({ troops: 1 })
          tip('枭徒受抚，编为盐捕营——彼熟私盐蹊径，用以缉私，事半功倍。兵力+1万。', 4000)
        },
      },
      { t: '擒其渠首，枭示河干', effect: { authority: 1, people: -2 }, hint: '船避开那一段；绞盘又坏了' },
    ],
  },
  {
    id: 'junzheng',
    from: '兵部·职方司',
    title: '巡核营伍疏',
    if: (s) => s.year >= 1630 && !marked('jzStarted'),
    text: '某营操阅，九千人进退如一，向右看齐，尤为整肃，历任巡阅皆列上等。臣偶因日晒，移座校场之左。号令一下，九千人齐齐背过身去，向着空椅行礼。原来阅台历年在右，只教了这一面。请遣科道分巡各营，不定座次。将官言临阵敌自前来，左右何妨；臣也盼着敌人懂规矩。',
    choices: [
      {
        t: '遣科道分巡，不定座次',
        effect: { energy: -4, army: 4 },
        chain: 'junzheng2',
        hint: '四面都练了；总有将官不肯教人看，来季便知',
        fn: (s) => {
          s.flags.jzStarted = 1
        },
      },
      { t: '将官自有法度，勿扰', effect: { energy: 1 }, hint: '把椅子搬回右边' },
    ],
  },
  {
    id: 'junzheng2',
    from: '兵部·职方司 · 密奏',
    title: '总兵留客密奏',
    if: onlyByItsChain,
    text: '巡核御史到某镇，总兵留饭，留了九日。门外岗哨三重，席面一日丰过一日，只是不送客。拿之，恐其部曲生变；抚之，诸镇皆将留客。部议只罚其俸，彼此好看。昨得御史亲笔书，云一切安好，不必来接。臣与御史同年，认得他的字。这一封，写得比他好。',
    choices: [
      {
        t: '缇骑夜往，擒来京师',
        effect: { army: -2 },
        hint: '厂卫满30方擒得住：成则皇威+4，不成则皇威-3',
        fn: seizeTheCommander,
      },
      { t: '温旨慰谕，请其放客', effect: { army: 1, authority: -2 }, hint: '客人胖着回来，诸镇都学会了' },
      { t: '罚俸一年，切责勿再', effect: { army: -1 }, hint: '席面钱从兵粮里扣' },
    ],
  },
]

/** The better the army's heart, the surer the raid. */
function raidTheSmugglers(s: GameState): void {
  if (chance(0.3 + s.army / 160)) {
    s.treasury += 5
    tip('漕标兵夜袭枭穴，擒其渠魁——盐路肃清，私贩敛迹。缴获充课+5万。', 4000)
  } else {
    loss(s, 'army', 2)
    tip('枭徒狡悍，遁入湖荡，官军无所获——军心-2。', 4000)
  }
}

const ENOUGH_EYES = 30
function seizeTheCommander(s: GameState): void {
  if (s.intel >= ENOUGH_EYES) {
    gain(s, 'authority', 4)
    tip('缇骑夜入辕门，缚其人以归——九边诸将闻之，皆敛容奉法。皇威+4。', 4000)
  } else {
    loss(s, 'authority', 3)
    tip('缇骑至宣府，其部曲遮道挽留，几致激变——厂卫羸弱，逮问不成，反损皇威-3。', 4200)
  }
}

declare module '../../../../core/state' {
  interface Flags {
    /** each chain runs once: survey, salt, garrisons */
    qzStarted: 1
    yfStarted: 1
    jzStarted: 1
  }
}
