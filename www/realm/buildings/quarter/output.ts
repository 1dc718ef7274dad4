import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { hasTech } from '../../../core/reign/reforms'
import { S } from '../../../core/state'
import { horsesAreSold } from '../../treasury/quarter/yields'
import { castingRate, knowsAllGuns, levelOf, levelsOf, MOST_ARMOUR, MOST_HORSES, mostFirearms } from '../working'
import { stateIndustries } from './industries'
import { workingDominions } from './lands'
import { store } from './store'

// What works, pastures, docks and markets bring to arsenal, fleet and treasury: a few words each, or nothing.

const OUTPUTS: readonly (() => string | false | undefined)[] = [
  armsWorks,
  pastures,
  horseMarket,
  docks,
  () => ops.dubanTick(),
  stateIndustries,
  markets,
]
export const industry = (): string[] => OUTPUTS.flatMap((output) => output() || [])

function armsWorks(): string | false {
  const works = levelsOf('bingzhang')
  if (!works) return false
  const armour = fmtN(0.8 * works)
  store('jia', armour, MOST_ARMOUR)
  const firearms = fmtN(store('huo', fmtN(castingRate() * works), mostFirearms()))
  return `兵仗局出甲仗 ${armour} 万套${firearms > 0 ? `、火器 ${firearms} 万` : `（火器积蓄已满${knowsAllGuns() ? '' : '，须研制神机以拓上限'}）`}`
}
function pastures(): string | false {
  const foals = fmtN(0.4 * levelsOf('muma'))
  store('ma', foals, MOST_HORSES)
  return foals > 0 && `牧马监孳牧马 ${foals} 万匹`
}
function horseMarket(): string | false {
  if (!horsesAreSold()) return false
  store('ma', 0.5, MOST_HORSES)
  return '马市购得 0.5 万匹'
}

function docks(): string | false {
  const docks = levelsOf('chuanwu')
  if (!docks) return false
  const gunboats = hasTech('zhupao') ? Math.min(2, Math.floor(docks / 2)) : 0
  const copied = copies(docks)
  S.ships.fu += 2 * docks
  S.ships.pj += gunboats
  if (copied) S.ships.jb++
  return `船坞成福船 ${2 * docks} 艘${gunboats ? `、炮舰 ${gunboats} 艘` : ''}${copied ? '、仿造新式夹板 1 艘' : ''}`
}
/** Whoever has taken a foreign ship apart can build one: every quarter where crafts flourish, else every other. */
function copies(docks: number): boolean {
  if (!S.flags.fangzhi || docks < 2) return false
  return (docks >= 4 && S.baigong >= 70) || S.quarter % 2 === 0
}

function markets(): string | false {
  const levels = workingDominions().reduce((sum, [, land]) => sum + levelOf(land, 'shiji'), levelsOf('shiji'))
  const tax = fmtN(1.5 * levels)
  S.treasury += tax
  return tax > 0 && `各地市集征商税 ${tax} 万两`
}

declare module '../../../core/state' {
  interface Flags {
    /** the shipwrights can copy foreign ships */
    fangzhi: 1
  }
}
