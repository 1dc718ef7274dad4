import { clamp } from '../../../core/keepers'
import { on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { _provPop } from '../../../core/reign/population'
import { type Price, pay, tired, whyNotPaid } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { type Priced, type PriceList, priceList } from '../../../core/shell/price-list'
import { closeModal } from '../../../core/shell/windows'
import { gain, loss, S } from '../../../core/state'
import { _yangfengK } from '../../../officials/offices/at-court'
import { plainName } from '../../map/names'
import { type DirectLand, directLands, obeys } from '../land/direct-lands'
import { shirked } from '../relief/soothing'
import { FARMING, farm, RECLAIMING, reclaim, whyNoWaste } from './fields'

// One decree for every province: first the bill, from which any of them may be struck, then the deed.

const held = (): string[] => Object.keys(S.provinces).filter(obeys)
type Cost = Required<Omit<Price, 'neichu'>>
const thirds = (count: number): number => Math.ceil(count / 3)

type Bill = Pick<PriceList, 'kind' | 'title' | 'brings' | 'deed' | 'does'> & {
  entries: () => readonly Omit<Priced, 'prices'>[]
  price: (count: number) => Cost
}
/** Those whom the accounts do not bear are struck off, until the player says otherwise. */
function bill({ entries, price, ...words }: Bill): void {
  const open = entries().filter(({ why }) => !why)
  const affordable = open.filter((_, i) => !isShort(price(i + 1)))
  const spared = new Set(affordable.length ? open.slice(affordable.length).map(({ id }) => id) : [])
  const { treasury: silver, grain } = price(1)
  priceList(() => ({
    ...words,
    unit: '省',
    accounts: [
      { name: '国库', unit: '万', held: S.treasury },
      { name: '漕粮', unit: '万石', held: S.grain },
      { name: '精力', held: S.energy },
    ],
    entries: entries().map((entry) => ({ ...entry, prices: [silver, grain], spared: spared.has(entry.id) })),
    total(chosen) {
      const sum = price(chosen.length)
      return [sum.treasury, sum.grain, sum.energy]
    },
  }))
}
const isShort = (price: Cost): boolean => !!whyNotPaid(price)

function decreed(log: string, said: string, ms: number): void {
  S.log.push(log)
  clamp()
  ops.save?.()
  tip(said, ms)
}

// ---- city walls

const walls = (count: number): Cost => ({ treasury: 2 * count, grain: 0, energy: 4 })
const whyNoWalls = (): string => (S.flags._xiuAllY === S.year ? '今岁已诏缮城——役不可岁再兴。' : '')

export function xiuAllProvinces(): void {
  const why = whyNoWalls()
  if (why) return tip(why)
  bill({
    kind: 'walls everywhere',
    title: '通饬缮城',
    entries: () => held().map((name) => ({ id: name, name: plainName(name) })),
    price: walls,
    brings: '诸省城防+0.2、动乱−1。每年一行。',
    deed: '缮城',
    does: (provinces) => on('xiuAllDo', provinces),
  })
}
export function xiuAllDo(provinces: string[]): void {
  const chosen = held().filter((name) => provinces.includes(name))
  const price = walls(chosen.length)
  const { treasury: silver, energy } = price
  const why = whyNoWalls() || (S.treasury < silver && `缮城之费：每省 2 万，合 ${silver} 万——国库不足。`) || tired(energy)
  if (why || !chosen.length) return tip(why || '尚未择定一省。')
  pay(price)
  S.flags._xiuAllY = S.year
  for (const name of chosen) {
    const province = S.provinces[name]!
    province.fort ??= 5
    gain(province, 'fort', 0.2, 10)
    loss(province, 'unrest', 1, 5)
  }
  ops.openTreasury()
  decreed('诏诸省一体缮修城隍', `诏诸省一体缮修城隍——城壕渐深、烽堞渐固（诸省城防+0.2、动乱-1）。太仓-${silver}万、精力-${energy}，每年一行。`, 4600)
}

// ---- waste land

const fields = (count: number): Cost => ({
  treasury: RECLAIMING.treasury * count,
  grain: RECLAIMING.grain * count,
  energy: thirds(count),
})
const NO_WASTE = { unknown: '无册可稽', full: '荒田已尽', busy: '今岁已垦' } as const
const withWaste = (): string[] => held().filter((name) => !whyNoWaste(name))
const whyNoFields = (): string =>
  (S.flags._kenAllY === S.year && '今岁已诏垦荒——畚锸方兴，不可岁再扰民。') ||
  (!withWaste().length && '诸省或荒田已尽、或今岁已垦——无可通饬之地。') ||
  ''

export function kenAllProvinces(): void {
  const why = whyNoFields()
  if (why) return tip(why)
  bill({
    kind: 'fields everywhere',
    title: '通饬垦荒',
    entries: () =>
      held().map((name) => {
        const why = whyNoWaste(name)
        return { id: name, name: plainName(name), why: why ? NO_WASTE[why] : undefined }
      }),
    price: fields,
    brings: '田亩所养各拓6%；新田三年免税，户口滋生稍速。每年一行。',
    deed: '垦荒',
    does: (provinces) => on('kenAllDo', provinces),
  })
}
export function kenAllDo(provinces: string[]): void {
  const chosen = withWaste().filter((name) => provinces.includes(name))
  const count = chosen.length
  const price = fields(count)
  const { treasury: silver, grain, energy } = price
  const why =
    whyNoFields() ||
    (S.treasury < silver && `垦荒之费：每省 12 万，${count} 省合 ${silver} 万——国库不足。`) ||
    (S.grain < grain && `垦荒之粮：每省 20 万石，合 ${grain} 万石——漕粮不足。`) ||
    (S.energy < energy && `精力不济（通饬 ${count} 省需精力 ${energy}）。`)
  if (why || !count) return tip(why || '尚未择定一省。')
  pay(price)
  S.flags._kenAllY = S.year
  for (const name of chosen) reclaim(S.provinces[name]!)
  ops.openTreasury()
  decreed(
    `诏诸省一体垦荒拓田（${count}省）`,
    `诏诸省一体垦荒——${count} 省募民拓田，田亩所养各拓 6%；新垦之田三年免税，户口滋生稍速。<br>太仓-${silver}万、漕粮-${grain}万石、精力-${energy}，每年一行。`,
    5200,
  )
}

// ---- farming, in the new lands too

const farming = (count: number): Cost => ({ treasury: FARMING.treasury * count, grain: FARMING.grain * count, energy: thirds(count) })
const unfarmed = (): DirectLand[] =>
  directLands().filter(({ kind, name, record }) => record.qnYear !== S.year && (kind === 'dom' || _provPop(name)?.popN))
const NOWHERE = '天下诸省今岁皆已劝农——政贵有恒，不可扰民，来岁再议。'

export function doQuanNongAll(): void {
  if (!unfarmed().length) return tip(NOWHERE)
  bill({
    kind: 'farming in all provinces',
    title: '通饬天下劝农',
    entries: () => unfarmed().map(({ name }) => ({ id: name, name: plainName(name) })),
    price: farming,
    brings: '各省户口小滋、民心+1、动乱−1。欲厚培一省者，仍宜单省【劝农】。',
    deed: '劝农',
    does: (names) => on('quanNongAllDo', names),
  })
}
export function quanNongAllDo(names: string[]): void {
  const lands = unfarmed().filter(({ name }) => names.includes(name))
  const count = lands.length
  const price = farming(count)
  const { treasury: silver, grain, energy } = price
  const why =
    (!count && NOWHERE) ||
    (S.treasury < silver && `通饬 ${count} 省劝农需帑 ${silver} 万两（每省 8 万）——国库不足。`) ||
    (S.grain < grain && `通饬 ${count} 省劝农需粮 ${grain} 万石（每省 15 万石）——漕粮不足。`) ||
    (S.energy < energy && `通饬 ${count} 省需精力 ${energy}（三省折一）——精力不济。`)
  if (why) return tip(why, 4200)
  pay(price)
  for (const land of lands) farmWithOthers(land)
  gain(S, 'people', 1)
  closeModal()
  ops.showMain?.()
  const less = shirked('诸省阳奉阴违，滋生之助打折')
  decreed(
    `通饬天下劝农（${count}省）`,
    `通饬天下劝农：${lands.map(({ name }) => name).join('、')} ${count} 省一体奉行——发帑 ${silver} 万、粮 ${grain} 万石、精力 ${energy}。<br>政出全域而力分于四方：各省户口小滋、民心+1、动乱−1。欲厚培一省者，仍宜单省【劝农】。${less && `<br>${less}`}`,
    5600,
  )
}
function farmWithOthers({ kind, name, record }: DirectLand): void {
  if (kind === 'prov') farm(name, 0.012, 4)
  else Object.assign(record, { qnYear: S.year, pop: fmtN((record.pop ?? 10) * (1 + 0.012 * _yangfengK())) })
  gain(record, 'morale', 1)
  loss(record, 'unrest', 1, kind === 'prov' ? 0 : 5)
  if (kind === 'dom' && record.guihua !== undefined) gain(record, 'guihua', 1)
}

declare module '../../../core/state' {
  interface Flags {
    /** the year of the last decree of each kind */
    _xiuAllY: number
    _kenAllY: number
  }
}
