import { ops } from '../../core/ops'
import { PROV_CAP_OVERRIDE } from '../../core/reign/provincial-posts'
import { southernScenario } from '../../core/reign/south'
import { S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { _liubuBest } from '../offices/ministries'
import { nameOf } from '../register/names'
import { jiguanBlockTip } from '../register/native-place'
import type { OfficialRecord } from '../register/official'
import { holdersOf } from '../register/provinces'
import { pinOf, whyTooGreat } from '../register/ranks'
import { _quanSkipWhy } from '../register/readiness'
import { ROLES, seatsFor } from '../register/roles'

// Whether somebody can be sent to a post in the provinces, and what it costs.

/** An able minister of personnel has the papers ready; his deputy has no such say. */
export function personnelHelp(): OfficialRecord | null {
  const best = _liubuBest('吏')
  return best?.w === 1 && (best.o.ability ?? 0) >= 70 ? best.o : null
}
export const postingCost = (): number => (personnelHelp() ? 1 : 2)

/** how many ranks he is short of the post */
export const ranksShort = (official: OfficialRecord, role: string): number => Math.max(0, pinOf(official) - (ROLES[role]?.need ?? 9))
/** From here on nobody is lifted without a word from the throne. */
export const LEAP = 4

/** The others who serve there in this role. */
export const peersOf = (official: OfficialRecord, province: string, role: string): OfficialRecord[] =>
  holdersOf(province, role).filter((other) => other !== official)

/** Why he cannot go there, whatever his rank. */
function whyNotThere(official: OfficialRecord, province: string, role: string): string {
  const unready = _quanSkipWhy(official, role)
  if (unready) return `${nameOf(official)}：${unready}`
  const enemy = southernScenario() ? ops.nmProvBlock?.(province) : ''
  if (enemy) return `外放须赴王化之土——${enemy}`
  if (['台湾', '台湾府'].includes(province) && S.dominions.台湾?.status !== 'province') {
    return '台湾以藩镇辖之——巡抚、册使自「新附/藩属」择地遣之，不行省流官之铨（改设行省后可走流官）。'
  }
  return official.faction?.includes('宦') && role !== '总兵' ? '内臣不得预外任牧民之官——厂卫、内廷自有其用。' : ''
}
function whyFull(official: OfficialRecord, province: string, role: string): string {
  const seats = seatsFor(province, role)
  if (!seats && PROV_CAP_OVERRIDE[province]) return `${province}府隶广东布政司——${role}之职统于广东，本省不设。府县有缺，自其地府县铨之。`
  if (!seats) return `${plainName(province)}不设${role}。`
  const peers = peersOf(official, province, role)
  if (peers.length < seats) return ''
  return `${plainName(province)}之${role}额 ${seats} 员已满——在任：${peers.map(nameOf).join('、')}。先于其人页面【召还】或调任，再议新命。`
}

const MOST_STEPS = 2
/** Why he cannot be lifted into the ranks of the post and sent there at once. */
export function whyNotRaised(official: OfficialRecord, province: string, role: string): string {
  if (ranksShort(official, role) > MOST_STEPS) return '资序相去太远——躐等逾二级，祖制不许。仍须历练考满，循序而进。'
  if (S.authority < 30) return '皇威不足三十——破格之权，威轻则启幸进之门。'
  if (S.energy < 2) return '精力不济。'
  return whyNotPosted(official, province, role, 2)
}

/** Why he cannot be posted there now. With `energy`, the price of a special promotion, he is lifted into the ranks of the post first. */
export function whyNotPosted(official: OfficialRecord, province: string, role: string, energy = 0): string {
  const there = whyNotThere(official, province, role)
  if (there) return there
  const tooGreat = whyTooGreat(official, role)
  if (tooGreat) return tooGreat
  if (!energy && ranksShort(official, role) >= LEAP && S.authority < 30) {
    return '皇威陵夷（须≥30）——躐等幸进之门，威轻则不可开。先立威，再言破格。'
  }
  const place = whyFull(official, province, role) || (ROLES[role]?.head && jiguanBlockTip(official, province, role))
  return place || (S.energy < postingCost() + energy ? '精力不济，铨选难行。' : '')
}
