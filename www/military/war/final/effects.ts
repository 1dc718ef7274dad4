import { _q4Now } from '../../../core/calendar'
import { type Change, change } from '../../../core/effects'
import { guard } from '../../../core/guard'
import { ops } from '../../../core/ops'
import { jinFled, jinName } from '../../../core/reign/later-jin'
import { regEnding } from '../../../core/saves/record'
import { gain, loss, own, S } from '../../../core/state'
import { release } from '../../../officials/register/prison'
import { endFriction } from '../../raids/border/friction'
import { daunt } from '../../raids/later-jin'
import type { EnemyArmy } from '../../register/army'
import { weaken } from '../../register/enemy'
import { withCamps } from '../../register/garrisons'
import { hundredths } from '../../register/strength'
import type { WarTarget } from '../targets'
import { IN_OLD_CAMP } from '../targets/enemies'

// What the end of each great war changes. The others say so themselves, in `finalFx`.

interface End {
  flags: Readonly<Record<string, 1>>
  change: Change
  /** where this stands, the enemy's momentum falls */
  enemyRate?: () => void
  jin: (jin: EnemyArmy) => void
  log: string
  /** what the court is told, also of the men whom the Jin have lost by it */
  also?: (lost: number) => string[]
}
const remnant = (jin: EnemyArmy, share: number, least: number, name: string, note: string, supply: number, support: number): void => {
  weaken(jin, jin.men * (1 - share), least)
  Object.assign(jin, { name, note, supply, support })
}
/** However bold he was. */
const fallTo = (rate: number): void => loss(S, 'enemyRate', S.enemyRate, rate)

const ENDS: Readonly<Record<string, End>> = {
  liao: {
    flags: { liaoRetaken: 1 },
    change: { people: 10, army: 10, foreign: 5 },
    enemyRate: () => fallTo(0.05),
    jin: (jin) => remnant(jin, 0.5, 3, IN_OLD_CAMP.name, IN_OLD_CAMP.note, 35, 40),
    log: '光复辽东，残部北遁建州',
    also() {
      S.flags.liaoRetakenQ = _q4Now()
      regEnding('fuliao')
      return [`辽东光复，已入【图鉴】。${ops.canAbdicate() ? '陛下若愿就此收笔，【起居▾·禅位】随时可行。' : ''}`]
    },
  },
  jianzhou: {
    flags: { jianzhouFallen: 1 },
    change: { authority: 8, people: 4, foreign: 5 },
    enemyRate: () => fallTo(0.02),
    jin: (jin) => remnant(jin, 0.35, 2, '漠北残部', '残骑逐水草而北，秋高马肥时南下打草，打完便走。', 25, 30),
    log: '犁庭扫穴，建州荡平——后金灭',
    also() {
      ops.sgUnlock?.('sg_liaoting')
      return [...freeCaptives(), '后金已灭，其地设官。残部北遁，「三征残部之役」已列；宁古塔、瑷珲诸部可自府图遣使招抚，亦可用兵。']
    },
  },
  chahar: {
    flags: { chahar: 1 },
    change: { foreign: 10, army: 4 },
    jin: (jin) => void weaken(jin, 1.5, 1),
    log: '平定漠南，蒙古归附',
    also: (lost) => (lost ? [`${jinFled() ? S.forces.qing.name : jinName()}失蒙古向导之援——其兵势损 ${lost} 万。`] : []),
  },
  korea: {
    flags: { koreaFreed: 1 },
    change: { foreign: 10, army: 5 },
    enemyRate: () => daunt(0.05),
    jin: (jin) => void weaken(jin, 2, 1),
    log: '援鲜奏凯，朝鲜复国',
  },
  taiwanw: {
    flags: { taiwanRetaken: 1, _war_taiwanw: 1 },
    change: { foreign: 4, army: 2 },
    jin: () => undefined,
    log: '克复大员，红毛远遁',
  },
  beifa: {
    flags: { beifa: 1 },
    change: { people: 12, army: 12, authority: 12 },
    enemyRate: () => fallTo(0.08),
    jin(jin) {
      if (jinFled()) Object.assign(jin, { men: 0, supply: 0, support: 0, name: '关外残部', leader: '—', note: '老营已失，余众四散，再不成军。' })
      else remnant(jin, 0.55, 2, '塞外残部', '出关的路上丢了辎重，老家的城还在，仍旧是座都城。', 35, 40)
    },
    log: '北伐功成，京师光复',
    also() {
      withCamps(() => delete S.nanming)
      delete S.flags._siege // if the city is lost again, it is for another reason
      ops.NM_LOST_PROVS.forEach(restore)
      return []
    },
  },
}

/** What the end of this war leaves of his army. */
export const weakenBeaten = (war: string): void => own(ENDS, war)?.jin(S.forces.qing)

/** Returns what the court is told of it. */
export function endWar(target: WarTarget): string[] {
  endFriction(target.id)
  const end = own(ENDS, target.id)
  if (!end) {
    guard('finalFx', () => target.finalFx?.())
    return []
  }
  const { men } = S.forces.qing
  weakenBeaten(target.id)
  Object.assign(S.flags, end.flags)
  change(end.change)
  end.enemyRate?.()
  S.log.push(end.log)
  return end.also?.(hundredths(men - S.forces.qing.men)) ?? []
}

/** Whoever was a captive of the Jin comes back, to his seat if nobody has it. */
export function freeCaptives(): string[] {
  const captives = S.officials.filter(({ dead, jailed, capturedBy }) => !dead && jailed && capturedBy === 'qing')
  for (const captive of captives) {
    const { _loyBeforeJail } = captive
    release(captive)
    delete captive.capturedBy
    captive.loyalty = _loyBeforeJail ?? captive.loyalty
    loss(captive, 'loyalty', 10, 10)
  }
  if (!captives.length) return []
  const names = captives.map(({ name }) => name).join('、')
  S.log.push(`犁庭奏凯，陷敌诸将放归：${names}`)
  return [`陷敌诸将 ${names} 自拔来归——幸全首领，然陷敌既久，已非完璧（忠心大损）。`]
}

/** A province of the north comes back to the realm. */
function restore(name: string): void {
  const province = S.provinces[name]
  if (!province) return
  for (const mark of ['occupied', 'lostTo', 'lostQ', 'daxi', 'disasterYrs'] as const) delete province[mark] // older reigns have it twice
  Object.assign(province, { disaster: '', disasterLv: '' })
  gain(province, 'morale', Math.max(0, 40 - province.morale))
  guard('fuSetProv', () => ops.fuSetProv(name, null))
  ops._wonderRecover(name)
}
