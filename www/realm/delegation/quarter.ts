import { nextStamp } from '../../core/calendar'
import { change } from '../../core/effects'
import { chance } from '../../core/random'
import { _domMingLand, isHeld } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { gain, loss, S } from '../../core/state'
import { nameOf } from '../../officials/register/names'
import type { OfficialRecord } from '../../officials/register/official'
import { countRelief, relievedNow } from '../provinces/land/relieved'
import type { ProvinceRecord } from '../provinces/province'
import { ALL, headFor, isDelegated, isGreedy, isSlow } from './tasks'

// The ministries do what was handed to them, at their own price; and the court asks who rules.

const PATIENCE = 8
export function payDelegation(report: Report): void {
  if (southernScenario()) return
  const { flags } = S
  if (!ALL.some(isDelegated)) {
    delete flags._wzStreak
    delete flags._wzWarned
    return
  }
  change({ partyHeat: 0.3 })
  flags._wzStreak = (flags._wzStreak ?? 0) + 1
  if (flags._wzStreak < PATIENCE || flags._wzWarned) return
  flags._wzWarned = 1
  change({ wenguan: -2 })
  report.line(
    '言官伏阙上疏：「庶政尽委于有司，陛下倦勤矣！」——委政日久，内阁渐重，群下皆知事不出于上。收权还是照旧，陛下自权其度（【朝政▾·委政】可收回亲裁）。',
    'warning',
  )
}

const reliever = (): OfficialRecord | undefined => (southernScenario() || !isDelegated('relief') ? undefined : headFor('relief'))
const priceFor = (head: OfficialRecord): number => (isGreedy(head) ? 20 : 15)
/** Whom the ministry will feed when the quarter is settled, as things stand. */
export function fedByMinistry(): string | undefined {
  const head = reliever()
  return head && S.treasury >= priceFor(head) ? worstOff() : undefined
}

export function relieveByMinistry(report: Report): void {
  const head = reliever()
  const name = head && worstOff()
  if (!name) return
  const cost = priceFor(head)
  if (S.treasury < cost) {
    if (chance(0.5)) report.line(`户部欲赈${name}而太仓不足——代办之令空行。`, 'lasting', [name])
    return
  }
  const cut = isSlow(head) ? 4 : 6
  const province = S.provinces[name]!
  S.treasury -= cost
  loss(province, 'unrest', cut, 5)
  gain(province, 'morale', 2, 95)
  countRelief(name, nextStamp())
  const leaked = isGreedy(head) ? ' <span class="note">其中有渗漏——墨深之官，代办亦肥己。</span>' : ''
  report.line(`户部代办赈济：${name}灾黎得恤——动乱-${cut}（委政于${nameOf(head)}，费 ${cost} 万）。${leaked}`, undefined, [name])
}

/** The worst disaster first; of equal ones, whoever has had nothing in this quarter, then the most unruly. */
function worstOff(): string | undefined {
  const relieved = relievedNow()
  const need = (name: string): number => {
    const province = S.provinces[name]!
    return 1000 * levelOf(province) + (relieved.includes(name) ? 0 : 500) + province.unrest
  }
  const struck = Object.keys(S.provinces).filter((name) => S.provinces[name]!.disaster && isHeld(S.provinces[name]))
  return struck.sort((a, b) => need(b) - need(a))[0]
}
const levelOf = ({ disasterLv }: ProvinceRecord): number => (disasterLv === '严重' ? 2 : disasterLv === '中等' ? 1 : 0)

const SCHOOLED = 70
const teacher = (): OfficialRecord | undefined => (southernScenario() || !isDelegated('jiao') ? undefined : headFor('jiao'))
const unschooled = () => Object.entries(S.dominions).find(([, land]) => _domMingLand(land) && (land.guihua ?? 30) < SCHOOLED)
const feeOf = (head: OfficialRecord): number => (isGreedy(head) ? 8 : 6)

export function teachByMinistry(report: Report): void {
  const head = teacher()
  const [land, dominion] = (head && unschooled()) ?? []
  if (!head || !dominion) return
  const cost = feeOf(head)
  if (S.treasury < cost) return
  const by = isSlow(head) ? 3 : 4
  S.treasury -= cost
  dominion.guihua ??= 30
  gain(dominion, 'guihua', by)
  report.line(`礼部代办教化：${land}设学课读——归化+${by}（委政于${nameOf(head)}，费 ${cost} 万）。`, undefined, [land!])
}

/** What both will cost when the quarter is settled, as things stand. */
export function delegationDue(): number {
  const [feeder, head] = [reliever(), teacher()]
  const schools = head && unschooled() ? feeOf(head) : 0
  return (feeder && fedByMinistry() ? priceFor(feeder) : 0) + (S.treasury >= schools ? schools : 0)
}

declare module '../../core/state' {
  interface Flags {
    /** settlements in a row with something delegated, and whether the censors have protested since */
    _wzStreak: number
    _wzWarned: 1
  }
}
