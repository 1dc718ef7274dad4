import { type QuarterStamp, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { guard } from '../../core/guard'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { type Price, pay, tired, whyNotPaid } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { refreshWindow } from '../../core/shell/windows'
import { gain, loss, own, S } from '../../core/state'
import { _liubuOfficer } from '../../officials/offices/ministries'
import { _workFinish } from './completion'
import { _workDur, isComplete, sitesOf, spentOn, stagesDone, whyLost } from './progress'
import { CAPITAL, isWork, WORKS, type WorkKey, workOf } from './table'

// A stage is granted once; then each quarter's settlement brings it on by itself, and a rush by one quarter more.

function siteOf(key: WorkKey): string {
  const [site, ...others] = sitesOf(key)
  return !others.length && site ? site : (workOf(key).prov ?? CAPITAL)
}
export const regionOf = (key: WorkKey): string => (siteOf(key) === CAPITAL ? '京畿' : siteOf(key))

/** An able minister of works saves silver. */
export const hasAbleMinister = (): boolean => (_liubuOfficer('工')?.ability ?? 0) >= 75
export function grantPrice(key: WorkKey): Price {
  const { t, g } = workOf(key).cost
  return { treasury: hasAbleMinister() ? Math.round((t * 85) / 100) : t, grain: g }
}
/** of a rush and of a repair; no minister saves anything there */
export function halfPrice(key: WorkKey): Price {
  const { t, g } = workOf(key).cost
  return { treasury: Math.ceil(t / 2), grain: Math.ceil(g / 2) }
}

/** What every deed on a work ends with. */
export function settled(said: string, ms = 4200): void {
  clamp()
  ops.save?.()
  ops.showMain()
  refreshWindow()
  tip(said, ms)
}

// ---- the grant

const ENERGY = 4
export const whyNotGranted = (key: WorkKey): string | false =>
  whyLost(key) ||
  (spentOn(key) > 0 && '此期已在营建——每季自进一程，欲速则【催工】。') ||
  (S.flags.workQ === stampNow() && '本季已拨工别处——大役不可并兴，民力不堪。') ||
  whyNotPaid(grantPrice(key)) ||
  tired(ENERGY)

export function workAdvance(key: string): void {
  if (!isWork(key) || isComplete(key)) return
  const why = whyNotGranted(key)
  if (why) return tip(why)
  ops.spendEnergy(ENERGY)
  pay(grantPrice(key))
  S.flags.workQ = stampNow()
  trouble(key, 3)
  change({ people: -1 })
  S.worksProg[key] = 1
  const { name, stages } = workOf(key)
  const done = stagesDone(key)
  const saved = hasAbleMinister() ? '工部堂官核减工料，省银一成五。' : ''
  settled(`${name}第${done + 1}期【${stages[done]}】营建方兴——工期 1/${_workDur(key)} 季（此后每季自会往前；催工可再快些）。${saved}`)
}
function trouble(key: WorkKey, unrest: number): void {
  const province = own(S.provinces, siteOf(key))
  if (province) gain(province, 'unrest', unrest)
}

// ---- the rush

export const whyNotRushed = (key: WorkKey): string | false =>
  whyLost(key) ||
  (!spentOn(key) && '此工未开工——先【拨工营建】。') ||
  (S.flags._workRushQ === stampNow() && '本季已催工——再催则役夫徒毙于道。') ||
  whyNotPaid(halfPrice(key))

export function workRush(key: string): void {
  if (!isWork(key) || isComplete(key)) return
  const why = whyNotRushed(key)
  if (why) return tip(why)
  pay(halfPrice(key))
  S.flags._workRushQ = stampNow()
  trouble(key, 2)
  const said = `诏催${workOf(key).name}：添丁添料，昼夜赶作——工期再进一季。役急则民怨，${regionOf(key)}骚动+2。`
  settled(`${said}${workOn(key)}`, 5200)
}

/** One quarter's work. Says what it has finished, if anything. */
function workOn(key: WorkKey): string {
  const spent = spentOn(key) + 1
  if (spent >= _workDur(key)) return _workFinish(key)
  S.worksProg[key] = spent
  return ''
}

// ---- the settlement

export function advanceWorks(report: Report): void {
  if (southernScenario()) return
  for (const key of WORKS) {
    if (!spentOn(key)) continue
    if (isComplete(key)) {
      delete S.worksProg[key]
      continue
    }
    if (whyLost(key)) continue // it rests until the land is won back
    guard('work relief', () => hireRefugees(key, report))
    const finished = workOn(key)
    if (finished) report.line(finished, undefined, [siteOf(key)])
  }
}

/** Whoever has fled his land finds bread where something is built. */
function hireRefugees(key: WorkKey, report: Report): void {
  const hired = sitesOf(key).flatMap((name) => {
    const province = own(S.provinces, name)
    const men = fmtN(Math.min(1.5, province?.refugees ?? 0))
    if (!province || men <= 0) return []
    province.refugees = fmtN(province.refugees! - men)
    loss(province, 'unrest', 1)
    return [`${name} ${men}万`]
  })
  if (hired.length) report.line(`以工代赈：${workOf(key).name}开工募役——${hired.join('、')}流民赴工地就食，册上得销。`)
}

declare module '../../core/state' {
  interface Flags {
    /** the last quarter in which a stage was granted, and in which one was rushed */
    workQ: QuarterStamp
    _workRushQ: QuarterStamp
  }
}
