import { clamp } from '../../../core/keepers'
import { on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { pay, tired } from '../../../core/shell/deed'
import { tip } from '../../../core/shell/notice'
import { gain, loss, S } from '../../../core/state'
import { plainName } from '../../map/names'
import { obeys } from '../land/direct-lands'
import { bill, type Cost } from './bill'
import { RECLAIMING, reclaim, whyNoWaste } from './fields'

// One decree for every province: first the bill, from which any of them may be struck, then the deed.

const held = (): string[] => Object.keys(S.provinces).filter(obeys)
const thirds = (count: number): number => Math.ceil(count / 3)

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

declare module '../../../core/state' {
  interface Flags {
    /** the year of the last decree of each kind */
    _xiuAllY: number
    _kenAllY: number
  }
}
