import { _q4, _q4Now, type QuarterNumber } from '../../core/calendar'
import { change } from '../../core/effects'
import { barred, html, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { reported, sourceMark } from '../../core/reign/reported'
import { flagsHold } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { carryOut, type Deed, largeDeed, whyNotDone } from '../../core/shell/deed'
import { type PlaceRow, placeTable } from '../../core/shell/place-table'
import { modal } from '../../core/shell/windows'
import { loss, S } from '../../core/state'
import type { OfficialRecord } from '../../officials/register/official'
import { isFree } from '../../officials/register/out-of-office'
import { plainName } from '../map/names'
import type { ProvinceRecord } from '../provinces/province'
import { servingIn } from './governed'
import { delaysIn, hiddenIn, type Place, provincesHeld, readWithheld } from './local'

// An inspector looks at one province, the guard at all of them. Whoever is looked at is better known afterwards.

function known(official: OfficialRecord): void {
  official._knownQ = (official._knownQ ?? 0) + 1
}
function clear(places: readonly Place[], by: number): void {
  const withheld = readWithheld()
  for (const [name, province] of places) {
    province._hiddenField = Math.max(0, hiddenIn(province) - by)
    province._withheld = Math.max(0, withheld(name, province) - by)
    delete province._delayQ
  }
}

const inspector = (name: string, province: ProvinceRecord): Deed => ({
  name: '遣巡按',
  price: { treasury: 3, energy: 2 },
  hint: '隐田、截留各−8，动乱−2，在任诸员贪墨−2',
  whyNot: province._inspectY === S.year && '今岁已遣巡按，勿复扰地方。',
  act() {
    province._inspectY = S.year
    clear([[name, province]], 8)
    loss(province, 'unrest', 2)
    for (const official of servingIn(name)) {
      loss(official, 'graft', 2)
      known(official)
    }
    change({ intel: 1 })
    return { said: `${plainName(name)}巡按核实隐田、截留与推诿，有司稍戢。`, log: `遣巡按至${plainName(name)}` }
  },
})
const YEARS = 4
const tour = (): Deed => ({
  name: '锦衣卫全国巡查',
  price: { treasury: 6, energy: 4 },
  hint: '诸省隐田、截留各−4，百官显影加深；党争+2、民心−1',
  whyNot: !!S.flags._v314AuditQ && _q4Now() < _q4(S.flags._v314AuditQ) + 4 * YEARS && '全国大巡四年一遣，前巡未久。',
  act() {
    S.flags._v314AuditQ = _q4Now()
    clear(provincesHeld(), 4)
    for (const official of S.officials) if (isFree(official)) known(official)
    change({ partyHeat: 2, people: -1 })
    return { said: '缇骑分道巡核，隐田截留稍清；官员显影加深，党争+2、民心−1。', log: '锦衣卫全国巡查' }
  },
})

export function v314InspectProv(name: string): void {
  const [, province] = provincesHeld().find(([held]) => held === name) ?? []
  carryOut(province && inspector(name, province), showLocalGovernance)
}
export const v314NationalAudit = (): void => carryOut(tour(), showLocalGovernance)

export function showLocalGovernance(): void {
  const withheld = readWithheld()
  modal({
    kind: 'local-government',
    title: '巡按与地方执行',
    size: 'wide',
    back: ops.showTongchi,
    refresh: showLocalGovernance,
    body: html`<p class="note">隐田、截留、推诿，此三者不另扣一两税银，只照见吏治：墨吏在任，隐田日长；动乱过六十五，有司便借灾盗拖延。厂卫愈明，截留愈难藏。巡按（银3、精力2，一省一年一遣）可戢一时，更易其官方绝其根。</p>
      ${placeTable({ kind: 'local-government', unit: '省', figures: ['隐田', '截留', '动乱'], rows: provincesHeld().map((place) => row(place, withheld)) })}`,
    acts: largeDeed(on('v314NationalAudit'), tour()),
  })
}
function row([name, province]: Place, withheld: ReturnType<typeof readWithheld>): PlaceRow {
  const seen = reported(name, province)
  const delays = delaysIn(province)
  const mark = sourceMark(seen)
  const why = whyNotDone(inspector(name, province))
  return {
    place: name,
    name: plainName(name),
    figures: [Math.round(hiddenIn(province)), Math.round(withheld(name, province)), Math.round(seen.unrest)],
    woe: delays,
    words: html`隐田约 ${Math.round(hiddenIn(province))}% · ${delays ? html`<b class="down">本季有推诿</b>` : '政令尚通'} · 民心 ${Math.round(seen.morale)}${mark && html` · ${mark}`}`,
    deed: html`<button class="btn" aria-label="遣巡按往${plainName(name)}" ${on('v314InspectProv', name)} ${barred(why)}>巡按</button>`,
  }
}

flagsHold({ _v314AuditQ: number })
declare module '../../core/state' {
  interface Flags {
    /** when the guard last toured the whole realm */
    _v314AuditQ: QuarterNumber
  }
}
