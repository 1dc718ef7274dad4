import { ops } from '../../../core/ops'
import { provHeld } from '../../../core/reign/lands'
import { hasTech } from '../../../core/reign/reforms'
import { fledSouth, southernScenario } from '../../../core/reign/south'
import { tip } from '../../../core/shell/notice'
import { own, S } from '../../../core/state'
import { _shipPower } from '../../../realm/buildings/arsenal/stock'
import { dominionOf } from '../../../realm/foreign/names'
import { PUNISH_WARS, targetOf } from './list'
import type { WarTarget } from './target'

// Which war leads to a land, and whether it can be begun: nobody marches through a third land, or crosses the sea without ships.

const WAR_FOR: Readonly<Record<string, string>> = { 后金: 'liao', 建州: 'liao', 辽东: 'liao', 察哈尔部: 'chahar' }
const WAR_SPECIAL: Readonly<Record<string, string>> = {
  日本: 'nihon',
  安南: 'annamw',
  缅甸: 'miandianw',
  喀尔喀蒙古: 'khalkhaw',
  叶尔羌汗国: 'yeerqiangw',
  苦夷: 'kuye',
  苦夷岛: 'kuye',
  台湾: 'taiwanw',
}
const isHeld = (...lands: string[]): boolean => lands.some(dominionOf)
const punitive = (land: string): string | null => (own(PUNISH_WARS, land) ? `punish_${land}` : null)

export function warForOf(asked: string): string | null {
  if (southernScenario()) return warOfTheSouth(asked)
  const land = asked === '建州' ? '后金' : asked
  if (land === '辽东') return S.flags.liaoRetaken ? null : 'liao'
  if (isHeld(land)) return null
  if (land === '后金' && S.flags.liaoRetaken) return S.flags.jianzhouFallen ? null : 'jianzhou'
  if (land === '后金' && S.flags.jianzhouFallen) return null
  if (land === '朝鲜' && (!S.flags.koreaFreed || S.flags._afterPend_korea)) return 'korea'
  return own(WAR_FOR, land) ?? own(WAR_SPECIAL, land) ?? punitive(land)
}
/** Liaodong has a road of its own there. */
function warOfTheSouth(land: string): string | null {
  if (!ops.nmZhongyuanFu?.() || ['建州', '后金', '辽东'].includes(land) || isHeld(land)) return null
  return own(WAR_SPECIAL, land) ?? punitive(land)
}

// ---- may it be begun

interface Gate {
  open: () => boolean
  why: string
}
const behind = (lands: readonly string[], why: string): Gate => ({ open: () => isHeld(...lands), why })

const GATES: Readonly<Record<string, Gate>> = {
  beifa: { open: () => !!S.nanming, why: '京师犹在我手——北伐之议，无从说起。' },
  khalkhaw: {
    open: () => isHeld('察哈尔部', '土默特部') || !!(S.flags.liaoRetaken && (S.flags.nvzhenFu || S.flags.jianzhouFallen)),
    why: '喀尔喀僻在漠北，中隔漠南诸部——王师不可借道，须先定察哈尔或土默特（或尽平东北、犁庭扫穴之后，自辽左逾漠西进），再逾漠而击。',
  },
  punish_卫拉特蒙古: behind(['喀尔喀蒙古', '叶尔羌汗国'], '卫拉特远在天山北路——须先服喀尔喀或叶尔羌，师行方有所依。'),
  punish_哈萨克: behind(['叶尔羌汗国', '卫拉特蒙古'], '哈萨克在西域之极——须先定叶尔羌或卫拉特，方可进兵。'),
  punish_波斯: behind(['叶尔羌汗国', '哈萨克'], '波斯绝域，道路阻远——须先通西域（定叶尔羌或哈萨克），商路既开，王师可往。'),
  punish_阿富汗: behind(['波斯', '莫卧儿'], '兴都库什绝远——须先服波斯或莫卧儿，方可逾山而击。'),
  punish_莫卧儿: behind(['缅甸', '乌思藏'], '身毒与我中隔缅甸、乌思藏——须先定其一，方可南指。'),
  punish_俄罗斯沙皇国: behind(['喀尔喀蒙古'], '罗刹远在极北苦寒之地，中隔喀尔喀——须先服漠北诸部，方可逾沙碛击之。'),
  punish_奥斯曼: behind(['波斯'], '奥斯曼在极西两海之间——须先通波斯，商路既达，王师可继。'),
  punish_暹罗: behind(['缅甸'], '暹罗与我中隔缅甸——须先定缅甸，王师方得南下。'),
  korea: {
    open: () => (!!S.flags.liaoRetaken && !fledSouth()) || _shipPower() >= 60,
    why: '朝鲜与我一衣带水，然敌踞辽东、辽海未靖——须先复辽东，或蓄舟师（船力六十）泛海而往。',
  },
  jianzhou: {
    open: () => ['hongyi', 'zhupao', 'zhanche', 'cheying'].some(hasTech),
    why: '建州老寨，砦坚壕深，仰攻非攻坚利器不可——先于【新政·神机】备「红衣大炮」「官窑铸炮」或「偏厢战车」，再言犁庭扫穴。',
  },
}
const NEAR_SEA = ['nihon', 'taiwanw', 'kuye', 'punish_琉球']

/** The way there leads through the provinces that were left behind with the capital. */
const BEYOND_THE_NORTH: readonly string[] = [
  ...['liao', 'jianzhou', 'mobei', 'chahar', 'khalkhaw', 'yeerqiangw'],
  ...['土默特部', '卫拉特蒙古', '哈萨克', '俄罗斯沙皇国', '朝鲜'].map((land) => `punish_${land}`),
]
export const isCutOff = (target: string): boolean => fledSouth() && BEYOND_THE_NORTH.includes(target)

/** By land, through one of these provinces. */
const ROADS: Readonly<Record<string, readonly string[]>> = {
  annamw: ['广西', '广东', '云南'],
  miandianw: ['云南'],
  punish_乌思藏: ['四川', '云南', '陕西'],
  punish_和硕特汗国: ['陕西', '四川'],
}

/** Why it cannot be begun now, or nothing. */
export function whyNoWar(target: WarTarget): string {
  if (isCutOff(target.id)) return '京师未复，北地皆在敌手——王师出不得塞。须先【北伐复京】，再议塞外。'
  if (target.sea) return whyNoCrossing(target.id, target.sea)
  const roads = own(ROADS, target.id)
  if (roads && !roads.some(provHeld)) return `${roads.join('、')}不在朝廷手里——王师无路可出。`
  const gate = own(GATES, target.id)
  return gate && !gate.open() ? gate.why : ''
}
function whyNoCrossing(id: string, open: number): string {
  if ((S.seaOpen ?? 1) < open) return '海禁未开，舟师未备——兴海外之师，先赴【疆土▾·市舶】诏令开海。'
  const near = NEAR_SEA.includes(id)
  const [ships, need] = [_shipPower(), near ? 50 : 80]
  if (ships >= need) return ''
  return `舟师未充（船力 ${ships} / 约需 ${need}）——${near ? '涉海' : '重洋万里'}远征，非充裕水师不可。赴沿海行省【建设】船坞蓄船，再举不迟。`
}

/** The same for whoever asks; the first who looks towards Liaodong before there are guns is warned, once in a reign. */
export function warGate(target: WarTarget | undefined): string | null {
  if (target?.id === 'liao') remindOfSarhu()
  return (target && whyNoWar(target)) || null
}
function remindOfSarhu(): void {
  if (S.year > 1630 || hasTech('hongyi') || S.flags._sarhWarn) return
  S.flags._sarhWarn = 1
  tip('庙算者言：八旗方张，骑射精熟——昔萨尔浒之败，正以分兵轻进。今诸军新集、攻坚无具，宜练兵铸炮、固垒渐图，不可浪战。（此警一见，去留自决）', 5200)
}

/** From the map to the plan of the war that wins this land. */
export function warForGo(land: string): void {
  const id = warForOf(land)
  if (!id) return tip('此处已重归王化，或为藩属开港——可点地图治理，无需用兵。')
  const why = warGate(targetOf(id))
  if (why) return tip(why, 4600)
  ops.warAttack(id)
}

declare module '../../../core/state' {
  interface Flags {
    _sarhWarn: 1
    /** the tribes of the north-east have submitted */
    nvzhenFu: 1 | boolean
  }
}
