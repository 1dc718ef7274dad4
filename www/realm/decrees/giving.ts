import { on } from '../../core/markup'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { list, record, text } from '../../core/saves/shapes'
import { doneWith, pay, whyNotPaid } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { priceList } from '../../core/shell/price-list'
import { gain, S } from '../../core/state'
import { plainName } from '../map/names'
import { type DirectLand, directLands } from '../provinces/land/direct-lands'
import { accounts, bill, type Cost, isBorne } from '../provinces/people/bill'
import { shirked } from '../provinces/relief/soothing'
import { DECREES, type Decree, decreeOf, readWhyNot } from './table'

// A decree is given from its price list: one with the lands that it reaches, several with a row each.

/** one decree, and where it can be carried out now */
export interface Work {
  id: string
  decree: Decree
  lands: readonly DirectLand[]
}
/** A decree that nobody knows any more is passed over. */
export const worksOf = (ids: readonly string[], lands = directLands()): Work[] =>
  [...new Set(ids)].flatMap((id) => {
    const decree = decreeOf(id)
    if (!decree) return []
    const whyNot = readWhyNot(decree)
    return { id, decree, lands: lands.filter((land) => !whyNot(land)) }
  })

const costIn = ({ price, perEnergy }: Decree, count: number): Cost => ({
  treasury: price.treasury * count,
  grain: price.grain * count,
  energy: count / perEnergy,
})
export function costOf(works: readonly Work[]): Cost {
  const sum = { treasury: 0, grain: 0, energy: 0 }
  for (const { decree, lands } of works) {
    const cost = costIn(decree, lands.length)
    for (const account of ['treasury', 'grain', 'energy'] as const) sum[account] += cost[account]
  }
  return whole(sum)
}
/** The emperor has no thirds of a point to give. */
const whole = (cost: Cost): Cost => ({ ...cost, energy: Math.ceil(fmtN(cost.energy)) })
export const shownCost = ({ treasury, grain, energy }: Cost): string =>
  [`银${treasury.toLocaleString('en')}万`, grain && `粮${grain}万石`, `精力${energy}`].filter(Boolean).join(' · ')

// ---- the price

export function v314TongchiRun(ids: readonly string[]): void {
  const works = worksOf(ids)
  if (!works.some(({ lands }) => lands.length)) return tip('无待办之项。')
  if (works.length > 1) askForSeveral(works)
  else askForOne(works[0]!)
}
export const v314TongchiAll = (): void => v314TongchiRun(Object.keys(DECREES))
export function v314TongchiRepeat(): void {
  const last = S.flags._v314TongchiLast
  if (!last) return tip('尚无上次通饬之诏——先择一项总办。')
  v314TongchiRun(last.ids)
}

const askForOne = ({ id, decree }: Work): void =>
  bill({
    kind: `decree ${id}`,
    title: decree.name,
    unit: '处',
    entries() {
      const whyNot = readWhyNot(decree)
      return directLands().map((land) => ({ id: land.name, name: plainName(land.name), why: whyNot(land) }))
    },
    price: (count) => whole(costIn(decree, count)),
    brings: decree.brings,
    deed: decree.word,
    does: (names) => on('v314TongchiDo', [id], names),
    back: ops.showTongchi,
  })

/** Proposed are those that the accounts bear one after the other. */
function askForSeveral(works: readonly Work[]): void {
  const ids = works.map(({ id }) => id)
  const proposed: Work[] = []
  for (const work of works) if (isBorne(costOf([...proposed, work]))) proposed.push(work)
  const spared = works.filter((work) => !proposed.includes(work)).map(({ id }) => id)
  priceList(() => {
    const open = worksOf(ids)
    return {
      kind: 'decrees',
      title: '通饬总办',
      unit: '诏',
      accounts: accounts(),
      entries: open.map(({ id, decree, lands }) => ({
        id,
        name: `${decree.word} ${lands.length} 处`,
        prices: [decree.price.treasury * lands.length, decree.price.grain * lands.length],
        why: lands.length ? '' : '无待办',
        spared: spared.includes(id),
      })),
      total(chosen) {
        const { treasury, grain, energy } = costOf(open.filter(({ id }) => chosen.some((one) => one.id === id)))
        return [treasury, grain, energy]
      },
      brings: `诸诏尽办，须${shownCost(costOf(open))}。力有不逮者，回通饬册单下其诏，可择地而行。`,
      deed: '颁行',
      does: (ids) => on('v314TongchiDo', ids),
      back: ops.showTongchi,
    }
  })
}

// ---- the deed

const FAVOUR = 0.2
/** Farming is felt in every village. */
const FARMERS = 1

/** `names`: only in these lands */
export function v314TongchiDo(ids: readonly string[], names?: readonly string[]): void {
  const reached = directLands().filter(({ name }) => !names || names.includes(name))
  const works = worksOf(ids, reached).filter(({ lands }) => lands.length)
  const cost = costOf(works)
  const why = works.length ? whyNotPaid(cost) : '无待办之项。'
  if (why) return tip(why)
  pay(cost)
  for (const { decree, lands } of works) for (const land of lands) decree.act(land)
  gain(S, 'people', works.some(({ id }) => id === 'quannong') ? FARMERS : FAVOUR)
  const count = works.reduce((sum, { lands }) => sum + lands.length, 0)
  const done = works.map(({ decree, lands }) => `${decree.word}${lands.length}`).join('、')
  S.flags._v314TongchiLast = { ids: works.map(({ id }) => id) }
  S.flags._v314Reports = [...(S.flags._v314Reports ?? []), `<b>通饬总办</b>：已办 ${count} 处（${done}），用${shownCost(cost)}。`].slice(-20)
  const less = shirked('有司阳奉阴违，户口滋生之助打折')
  doneWith(
    { said: `通饬已办 <b>${count}</b> 处（${done}）。明细已留季报。${less && `<br>${less}`}`, log: `通饬天下：${done}处`, ms: 4800 },
    ops.showTongchi,
  )
}

/** What was done between two reports stands in the next one. */
export function decreeLines(report: Report): void {
  for (const line of S.flags._v314Reports ?? []) report.line(line)
  delete S.flags._v314Reports
}

flagsHold({
  _v314TongchiLast: record({ ids: [] }, { ids: list(text) }),
  _v314Reports: list(text),
})
declare module '../../core/state' {
  interface Flags {
    /** the decrees that were given last */
    _v314TongchiLast: { ids: string[] }
    /** lines that wait for the next report */
    _v314Reports: string[]
  }
}
