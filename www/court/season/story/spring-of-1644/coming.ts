import { call, ops } from '../../../../core/ops'
import { random } from '../../../../core/random'
import { fmtN } from '../../../../core/reign/figures'
import { inSouth } from '../../../../core/reign/south'
import { type Choice, memorial } from '../../../../core/shell/decision'
import { tip } from '../../../../core/shell/notice'
import { S } from '../../../../core/state'
import { chiefOf } from '../../../../military/rebels/chiefs'
import { throneOf } from '../../../../military/rebels/throne'
import type { EnemyArmy } from '../../../../military/register/army'
import { strongestBand } from '../../../../military/register/enemy'
import { placeHeld } from '../../../../realm/map/held'
import { runJiashen } from './decision'
import { account, campsLack } from './strengths'

// The strongest rebels march on the capital in the spring of 1644; the autumn before gives warning.
const ENOUGH = 2
export const campsNeedMen = (): boolean => campsLack() >= 0.5

export function warnOf1644(): boolean {
  const { flags, year, quarter } = S
  if (year !== 1643 || quarter !== 3 || flags.jiashen || flags._jiashenWarned || inSouth()) return false
  const band = strongestBand()
  if (!band || band.men < ENOUGH) return false
  flags._jiashenWarned = 1
  const chief = chiefOf(band)
  memorial({
    tag: '塘报',
    title: '甲申渐近',
    body: `${band.name}${chief && !band.name.includes(chief) ? `（${chief}）` : ''}拥众 ${fmtN(band.men)} 万，传檄沿途备粮，说来春便到——京师大震。陛下宜预为绸缪：固京师之守、备刍粮${flags._czSishou ? '' : '、议南巡'}，或先平此贼以绝甲申之祸。
若贼今日便到城下：${account(band)}`,
    choices: [...(campsNeedMen() ? [camps()] : []), ...(flags.taiziNJ ? [] : [regency()]), { t: '朕知道了' }],
  })
  return true
}
function camps(): Choice {
  return { t: '往兵马，补三大营之额', hint: `缺额 ${campsLack()} 万，银粮足用时，【通饬补缺】可一季补足`, act: call('planCamps') }
}
export const planCamps = (): void => ops.showForces()
function regency(): Choice {
  const heir = placeHeld('应天府') && ops._jianGuoHeir()
  const hint = heir ? `${heir.name}已可监国：先送他去南京，日后京师有失，国统不绝` : '眼下无人可遣，缘由见户部末节'
  return { t: '往户部，议储君南行', hint, act: call('planRegency') }
}
/** where an heir is sent to Nanjing */
export function planRegency(): void {
  ops.openTreasury()
  ops.treasurySection('heir')
}

const begins1644 = (): boolean => !S.flags.jiashen && S.year === 1644 && S.quarter === 1
/** They come in this very quarter. */
export const marchesOnCapital = (): boolean => begins1644() && comesFor()
/** … and in the next one */
export const willMarchOnCapital = (): boolean => !S.flags.jiashen && S.year === 1643 && S.quarter === 4 && comesFor()
const comesFor = (): boolean => !inSouth() && (strongestBand()?.men ?? 0) >= ENOUGH

/** Once it has begun it is asked until it is answered. */
export function ask1644(): boolean {
  const { flags } = S
  const begins = begins1644()
  if (inSouth() || !(begins || flags.jiashen === 'run')) return false
  const band = strongestBand() ?? (begins && S.shaanxi >= 2 ? newBand() : undefined)
  if (!band || (begins && band.men < ENOUGH)) {
    flags.jiashen = 'skipped'
    tip('甲申无警：流寇已弱，京师未逢大顺东征。可图光复辽东以求中兴；亦可日后退位传国收局。', 5200)
    ops.save?.()
    return false
  }
  flags.jiashen = 'run'
  runJiashen()
  return true
}
export function giveUp1644(): void {
  S.flags.jiashen = 'skipped'
}

/** Shaanxi still burns, so somebody gathers its hungry. */
function newBand(): EnemyArmy {
  const leader = ops._nextRebLeader()
  const band = { name: '大顺军', leader, men: fmtN(5 + 3 * random()), supply: 55, support: 60 }
  S.forces.rebels.关中 = band
  S.log.push(`秦地新魁 ${leader} 复聚 ${band.men} 万，${throneOf(band).sends ? '东犯京师' : '僭号西安'}`)
  return band
}

declare module '../../../../core/state' {
  interface Flags {
    /** the siege of the capital: open, or how it ended */
    jiashen: 'run' | 'held' | 'fallen' | 'skipped'
    _jiashenWarned: 1
  }
}
