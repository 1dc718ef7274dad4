import { change } from '../../core/effects'
import { chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { guards, inSouth } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { number, text } from '../../core/saves/shapes'
import { defaults, gain, loss, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { isCalling, partyOf, partyShares } from '../offices/parties'
import { nameOf } from '../register/names'
import { isFree } from '../register/out-of-office'
import { membersOf } from './dealing'

// A party that rules alone harms the realm in its own way, and falls apart in the end. What all this heat costs is the foundation of the
// state.

const RULES = 0.45
const OVERWHELMS = 0.55
/** No party takes the emperor's last strength: he would die of it. */
const LEFT = 5

interface Harm {
  ruling: () => void
  told: string
  overwhelming: () => void
  /** `and`: appended to the same line */
  more: string
  how: 'and' | 'line' | 'warning'
}
const tired = (): void => loss(S, 'energy', 2, LEFT)
const leave = (): void => {
  for (const official of S.officials) if (isFree(official) && ['东林', '阉余', '中立'].includes(partyOf(official))) loss(official, 'loyalty', 1)
}
const TALK = [
  '凡有兴作，清流必先问「义不义」，后问「行不行」',
  '修一段城墙，清流先议碑上怎样写',
  '请饷的折子递上来，清流先改了两个字',
  '清流诸公坐着论事，办事的人站着等',
  '有人奏事只用了三句话，清流说他不读书',
]
const HARM: Readonly<Record<string, Harm>> = {
  东林: {
    ruling: tired,
    told: '清议盈朝：每议一事，必先问东林之向背——陛下应酬清议，精力暗耗 2。',
    overwhelming: () => change({ partyHeat: 2 }),
    more: '讲学之风炽于庙堂，部务稽缓，党争烈度暗长。',
    how: 'and',
  },
  清流: {
    ruling: tired,
    get told() {
      return `清议盈朝：${afresh('清议盈朝', TALK)}——陛下应酬清议，精力暗耗 2。`
    },
    overwhelming: () => change({ partyHeat: 2 }),
    more: '气节之论高入云霄，务实之政寸步难行，党争烈度暗长。',
    how: 'and',
  },
  粤党: {
    ruling: () => change({ treasury: -2 }),
    told: '粤饷留省：粤党把持输将之途，粤东之财半入其门——太仓暗损 2 万。',
    overwhelming: () => change({ authority: -1 }),
    more: '粤人自成局面：行在号令出闽浙则行，入粤则折——皇威暗损。',
    how: 'line',
  },
  浙党: {
    ruling: () => change({ treasury: -2 }),
    told: '诡寄隐田：浙党勾连士绅，飞洒欺隐——岁入暗损 2 万（速补之阙，亦多出其门）。',
    overwhelming: leave,
    more: '考成空转：非其族类不得升迁，异党诸臣皆有去志。',
    how: 'line',
  },
  阉余: {
    ruling: () => {},
    told: '阉余用事：四方奏报皆称绥靖，灾伤之疏半不达御前。',
    overwhelming: () => change({ harem: -2 }),
    more: '交通后宫：中涓出入宫闱，六宫之政渐为阉余所持（后宫-2）。',
    how: 'warning',
  },
  宦官: {
    ruling: () => {},
    told: '内廷蔽塞：厂卫密报多为构陷之词，实情渐稀。',
    overwhelming: () => change({ neichu: -2 }),
    more: '中涓窃帑：内库暗漏 2 万——司钥之臣，自盗其府。',
    how: 'warning',
  },
  勋贵: {
    ruling: () => change({ grain: -2 }),
    get told() {
      return `勋戚占田：${inSouth() ? '近郊' : '京畿'}屯田半入公侯之庄，漕粮暗损 2 万石。`
    },
    overwhelming: () => change({ army: -1 }),
    get more() {
      return `五军府自闭：${guards()}只知有勋臣，不知有天子——军心渐懈。`
    },
    how: 'line',
  },
  军门: {
    ruling() {
      change({ treasury: -2 })
      gain(S, 'enemyRate', 0.01, 0.9)
    },
    told: '养寇自重：边报旋捷旋警，残敌倏灭倏炽——军费报销日浮，太仓暗损 2 万。',
    overwhelming: tired,
    more: '军阀渐成：调兵之旨，诸将辄以饷乏为辞——奏销繁难，圣心独劳（精力-2）。',
    how: 'line',
  },
}

export function settleDominance(report: Report): void {
  const { 帝党: _, ...shares } = partyShares()
  const [strongest, most] = Object.entries(shares).reduce((best, one) => (one[1] > best[1] ? one : best), ['', 0])
  if (most >= RULES) change({ partyHeat: 1 })
  else if (S.partyHeat < 40 && chance(0.3)) change({ partyHeat: 0.5 })
  for (const [party, share] of Object.entries(shares)) if (share >= RULES && party in HARM) harm(HARM[party]!, share, report)
  S.partyHeat = fmtN(S.partyHeat)
  split(most >= RULES && strongest !== '中立' && !isCalling(strongest) ? strongest : '', report)
}

function harm({ ruling, told, overwhelming, more, how }: Harm, share: number, report: Report): void {
  ruling()
  const too = share >= OVERWHELMS
  if (too) overwhelming()
  report.line(too && how === 'and' ? told + more : told)
  if (too && how !== 'and') report.line(more, how === 'warning' ? 'warning' : undefined)
}

/** Every second quarter of its rule a quarter of its members walk away. */
function split(ruling: string, report: Report): void {
  const { flags } = S
  flags._domN = ruling && flags._domF === ruling ? (flags._domN ?? 0) + 1 : Number(!!ruling)
  flags._domF = ruling
  if (flags._domN < 2) return
  const members = membersOf(ruling).sort((one, other) => (one.loyalty ?? 50) - (other.loyalty ?? 50))
  const leaving = members.slice(0, Math.max(1, Math.floor(members.length / 4)))
  for (const official of leaving) official.faction = '中立'
  flags._domN = 0
  change({ partyHeat: 3 })
  if (leaving[0])
    report.line(
      `门户内生：${ruling}势盛而骄，其中 ${nameOf(leaving[0])}${leaving.length > 1 ? ` 等 ${leaving.length} 员` : ' '}素不以为然——「君子群而不党」，${leaving.length > 1 ? '相继' : ''}自外于${ruling}之局。朝班党势为之稍均（烈度+3）。`,
    )
}

// ---- the foundation of the state

const STEPS = [
  { below: 60, flag: 'warn_gb60', told: (left: number) => `【国本渐伤】言官噤声——朝会奏疏减一件。党争久炽，正人灰心（国本 ${left}）。` },
  { below: 40, flag: 'warn_gb40', told: (left: number) => `【国本大伤】真才裹足——科举所取，渐非人望（国本 ${left}）。` },
  {
    below: 20,
    flag: 'warn_gb20',
    told: (left: number) => `【国本将倾】将领各附门户，军中只知有党——军心每季暗损。党争不戢，亡征已见（国本 ${left}）！`,
  },
] as const

export function settleGuoben(report: Report): void {
  if (S.partyHeat >= 75) loss(S, 'guoben', 2)
  else if (S.partyHeat < 30) gain(S, 'guoben', 1)
  const torn = S.guoben < 20
  if (torn) change({ army: -1 })
  const known = S.flags.warn_gb20
  for (const { below, flag, told } of STEPS) {
    if (S.guoben >= below) delete S.flags[flag]
    else if (!S.flags[flag]) {
      S.flags[flag] = 1
      report.line(told(S.guoben), 'warning')
    }
  }
  if (torn && known) report.line('军中党争：诸将各顾门户，军心-1。')
}

defaults(() => ({ guoben: 80 }))
flagsHold({ _domF: text, _domN: number })
declare module '../../core/state' {
  interface GameState {
    /** the foundation of the state, 0 to 100: party strife wears it down */
    guoben: number
  }
  interface Flags {
    /** which party ruled alone at the last settlement, and for how many */
    _domF: string
    _domN: number
    /** the warnings of the state's foundation that have been given */
    warn_gb60: 1
    warn_gb40: 1
    warn_gb20: 1
  }
}
