import { type Effect, FX_LABEL, type Measure } from '../../../../core/effects'
import { marked } from '../../../../core/marks'
import { heldProvinces, lostLands, provHeld } from '../../../../core/reign/lands'
import { southernScenario } from '../../../../core/reign/south'
import type { GameState } from '../../../../core/state'
import { hasConsort } from '../../../../family/harem/ranks'
import { isOverrun } from '../../../../military/register/enemy'

// The goals that the throne sets, one a quarter. They are judged when the quarter has been settled.

interface Goal {
  id: string
  title: string
  text: string
  ck: (s: GameState) => boolean
  /** the realm still has what it speaks of */
  may?: (s: GameState) => boolean
  rw: Effect
  /** why the reward comes, where it needs a word */
  note?: string
}

/** branches that have completed a level */
const reforms = (s: GameState): number => Object.values(s.tech.tree).filter((level) => level > 0).length
const done = (s: GameState, deed: string): number => s.stats[deed] ?? 0
/** A court in exile sends out no censors, has one noble house, and fights nobody abroad. */
const notInExile = (): boolean => !southernScenario()
const stricken = (): number => heldProvinces().filter(([, { disaster }]) => disaster).length

const GOALS: readonly Goal[] = [
  {
    id: 'hm_treasury300',
    title: '太仓充溢',
    text: '太仓存银满三百万两，叫管库的不必再扫库底凑数。',
    ck: (s) => s.treasury >= 300,
    rw: { authority: 3 },
  },
  {
    id: 'hm_people70',
    title: '民心归附',
    text: '民心至七十，使道旁迎驾的人里少几个雇来的。',
    ck: (s) => s.people >= 70,
    rw: { authority: 2, people: 2 },
  },
  { id: 'hm_army70', title: '军心可用', text: '军心至七十，点卯时不必再用鞭子催人应声。', ck: (s) => s.army >= 70, rw: { army: 3 } },
  { id: 'hm_intel50', title: '耳目遍天下', text: '厂卫至五十，宫里须比茶馆先知道消息。', ck: (s) => s.intel >= 50, rw: { intel: 4 } },
  {
    id: 'hm_grain600',
    title: '仓廪充实',
    text: '仓粮满六百万石，青黄不接时不看米商脸色。',
    ck: (s) => s.grain >= 600,
    rw: { authority: 3 },
  },
  {
    id: 'hm_noDisaster',
    title: '四方无警',
    text: '季终各省俱无灾情，让放赈的印信歇一歇。',
    ck: () => stricken() === 0,
    may: () => !lostLands().length, // nobody calls it quiet while a land is lost
    rw: { people: 3 },
  },
  {
    id: 'hm_sea3',
    title: '大开海禁',
    text: '海禁开至第三等，让番船从正门进港。',
    ck: (s) => s.seaOpen >= 3,
    may: (s) => s.seaOpen >= 3 || (s.seaOpen === 2 && s.year >= 1634 && s.flags.seaOpenYear !== s.year),
    rw: { treasury: 10, foreign: 3 },
  },
  {
    id: 'hm_foreign60',
    title: '四夷宾服',
    text: '外夷之望至六十，使贡使不必人催也肯再来。',
    ck: (s) => s.foreign >= 60,
    rw: { treasury: 6 },
    note: '朝贡厚至',
  },
  {
    id: 'hm_fanbu60',
    title: '诸部内附',
    text: '藩部之心至六十，使塞外毡帐都把门朝着边墙开。',
    may: () => provHeld('山西'),
    ck: (s) => s.fanbu >= 60,
    rw: { army: 2, fanbu: 2 },
  },
  {
    id: 'hm_wenguan70',
    title: '君臣一德',
    text: '文官之心至七十，散朝以后还有人肯留下议事。',
    ck: (s) => s.wenguan >= 70,
    rw: { authority: 3 },
  },
  {
    id: 'hm_xungui60',
    title: '勋戚用命',
    text: '勋贵之心至六十，世受国恩的也该出一回力。',
    ck: (s) => s.xungui >= 60,
    rw: { army: 3 },
  },
  {
    id: 'hm_gentry60',
    title: '缙绅向化',
    text: '士绅之心至六十，使催粮的差役能从前门进去。',
    ck: (s) => s.gentry >= 60,
    rw: { treasury: 8 },
  },
  { id: 'hm_eunuch50', title: '中官循谨', text: '宦官之心至五十，使传旨的人只管传旨。', ck: (s) => s.eunuch >= 50, rw: { intel: 3 } },
  {
    id: 'hm_harem60',
    title: '宫闱和睦',
    text: '后宫之心至六十，使各宫夜里争的只是一局棋。',
    ck: (s) => s.harem >= 60,
    may: hasConsort,
    rw: { authority: 2 },
  },
  {
    id: 'hm_shaanxi0',
    title: '陕乱初弭',
    text: '陕乱压至一以下，让逃户认得回家的路。',
    ck: (s) => !!s.flags.sxRose && s.shaanxi < 1,
    may: () => marked('sxRose') && provHeld('陕西') && !isOverrun('陕西'), // the famine may end while a host still stands there
    rw: { authority: 3, people: 3 },
  },
  {
    id: 'hm_troops15',
    title: '营伍整齐',
    text: '兵力满十五万，册上一人，营里也须有一人。',
    ck: (s) => s.troops >= 15,
    rw: { army: 3 },
  },
  {
    id: 'hm_jia50',
    title: '武库充实',
    text: '甲胄积至四十万副，一副拆作两副的不算。',
    ck: (s) => s.arms.jia >= 40,
    rw: { army: 3 },
  },
  {
    id: 'hm_huo15',
    title: '火器犀利',
    text: '火器积至十五万件，放得响的才算。',
    ck: (s) => s.arms.huo >= 15,
    may: ({ armsQ }) => armsQ >= 40, // worn ones stay behind in battle
    rw: { army: 4 },
  },
  { id: 'hm_ma10', title: '厩牧蕃息', text: '战马积至十万匹，驮粮的骡子不得充数。', ck: (s) => s.arms.ma >= 10, rw: { army: 3 } },
  {
    id: 'hm_ships40',
    title: '楼船蔽海',
    text: '四等战船合满四十艘，沉在港里的不得入册。',
    ck: ({ ships }) => ships.sha + ships.fu + ships.pj + ships.jb >= 40,
    rw: { foreign: 3 },
  },
  {
    id: 'hm_jinshi6',
    title: '得人为盛',
    text: '历科新取进士入仕满六人，为朝堂添几张生面孔。',
    ck: (s) => done(s, 'jinshi') >= 6,
    may: (s) => done(s, 'jinshi') > 0,
    rw: { wenguan: 3 },
  },
  {
    id: 'hm_relief5',
    title: '泽及枯骨',
    text: '遣赈累计满五次，让灾民见到粮，不只见到告示。',
    ck: (s) => done(s, 'relief') >= 5,
    rw: { people: 4 },
  },
  {
    id: 'hm_win1',
    title: '一捷振旅',
    text: '王师得胜一阵，不拘大小，但要真有其事。',
    ck: (s) => done(s, 'warWin') >= 1,
    rw: { authority: 3, army: 2 },
  },
  {
    id: 'hm_win3',
    title: '三捷扬威',
    text: '王师累计得胜三阵，让报捷的驿卒跑熟这条路。',
    ck: (s) => done(s, 'warWin') >= 3,
    rw: { authority: 5 },
  },
  {
    id: 'hm_tech1',
    title: '新政初行',
    text: '新政有一门进得一级，叫它从纸上走到地上。',
    ck: (s) => reforms(s) >= 1,
    rw: { wenguan: 2, authority: 2 },
  },
  {
    id: 'hm_tech4',
    title: '新政大行',
    text: '新政有四门各进一级，叫守旧的人不知先骂哪一门。',
    ck: (s) => reforms(s) >= 4,
    rw: { authority: 4, treasury: 6 },
  },
  {
    id: 'hm_dominion1',
    title: '开疆一域',
    text: '新附疆土至少一处，舆图上要添墨，不许只描旧边。',
    ck: (s) => Object.keys(s.dominions).length >= 1,
    may: notInExile,
    rw: { authority: 4 },
  },
  {
    id: 'hm_barter3',
    title: '以货易货',
    text: '以货易货累计三回，各取所需，一两银子也不必见。',
    ck: (s) => done(s, 'barter') >= 3,
    rw: { treasury: 5, foreign: 2 },
  },
  {
    id: 'hm_appoint4',
    title: '黜陟得人',
    text: '任官累计四员，让空着的公座少积一层灰。',
    ck: (s) => done(s, 'appoint') >= 4,
    rw: { wenguan: 3 },
  },
  {
    id: 'hm_age30',
    title: '圣寿三十',
    text: '圣寿满三十，宫中置酒一席，颂圣的诗免进。',
    ck: (s) => s.age >= 30,
    may: (s) => s.age === 30 || (s.age === 29 && s.quarter === 4), // he grows older at the turn of the year
    rw: { authority: 2, harem: 2 },
  },
  {
    id: 'hm_noble2',
    title: '勋臣分镇',
    text: '令两家勋臣出镇地方，祖上的刀也该出一回鞘。',
    ck: (s) => nobles(s).filter(({ post }) => post).length >= 2,
    may: notInExile,
    rw: { xungui: 4 },
  },
  {
    id: 'hm_baigong60',
    title: '百工俱兴',
    text: '百工之兴至六十，使匠户巷里天未亮便有锤声。',
    ck: (s) => s.baigong >= 60,
    rw: { treasury: 6 },
    note: '物阜税增',
  },
  {
    id: 'hm_armsQ70',
    title: '军器精利',
    text: '军器之精至七十，火铳炸膛不许再报作天雷。',
    ck: (s) => s.armsQ >= 70,
    rw: { army: 3 },
  },
  {
    id: 'hm_merit3',
    title: '勋劳满朝',
    text: '功绩满四十者须有三人，功劳簿上不能只写祖父。',
    ck: (s) => s.officials.filter(({ dead, merit = 0 }) => !dead && merit >= 40).length >= 3,
    rw: { authority: 3 },
  },
  {
    id: 'hm_ducha',
    title: '御史风行',
    text: '季终仍有御史出巡在道，让州县夜里听见敲门。',
    ck: () => marked('duchaXun'),
    may: notInExile,
    rw: { intel: 3, wenguan: 2 },
  },
]
const nobles = (s: GameState) => (s.nobles ?? []) as readonly { post?: unknown }[]

export const inWords = ({ rw, note }: Pick<Goal, 'rw' | 'note'>): string => {
  const gains = Object.entries(rw).map(([measure, gain]) => `${FX_LABEL[measure as Measure][0]}+${gain}`)
  return gains.join(' · ') + (note ? `（${note}）` : '')
}
export const HUANGMING_TASKS = GOALS.map((goal) => ({ ...goal, rwTxt: inWords(goal) }))
