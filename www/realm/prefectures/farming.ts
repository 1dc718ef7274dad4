import { on } from '../../core/markup'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { _provPop } from '../../core/reign/population'
import { doneWith } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { type Priced, priceList } from '../../core/shell/price-list'
import { closeModal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { _fuMeta } from '../../officials/register/prefects'
import { plainName } from '../map/names'
import { _cdLeft } from './cooldown'
import { farm, toCard } from './deeds'
import { reached } from './magistrates'
import { parentOf } from './standing'

// One order for all prefectures to look after their fields. It is asked by province, with the sums; whatever is chosen, some
// silver and half of the grain stay where they are.

const SILVER_LEFT = 20
const [SILVER, GRAIN] = [2, 3]
/** of the grain */
const SHARE = 0.5

/** the prefectures that can be asked now, by province */
function open(): Map<string, string[]> {
  const byProvince = new Map<string, string[]>()
  for (const prefecture of reached()) {
    const { parent } = _fuMeta(prefecture)!
    if (!_provPop(parent)?.popN) continue
    const there = byProvince.get(parent) ?? []
    if (!_cdLeft(prefecture, 'qn')) there.push(prefecture)
    byProvince.set(parent, there)
  }
  return byProvince
}
/** as many as the accounts bear, the first provinces first */
function served(provinces: readonly string[]): string[] {
  const prefectures = [...open()].flatMap(([province, there]) => (provinces.includes(province) ? there : []))
  const most = Math.floor(Math.min((S.treasury - SILVER_LEFT) / SILVER, (S.grain * SHARE) / GRAIN) + 1e-9)
  return prefectures.slice(0, Math.max(0, most))
}
const nobody = (): string =>
  [...open().values()].some((there) => there.length)
    ? '帑粮不足（太仓留底二十万，漕粮留其半）——无府可劝。'
    : '诸府劝农皆在规程之内（两季一行）——无府可劝。'

export const whyNoFarming = (): string => (served([...open().keys()]).length ? '' : nobody())

export function fuQuanNongAll(): void {
  const why = whyNoFarming()
  if (why) return tip(why, 4200)
  priceList(() => ({
    kind: 'farming everywhere',
    title: '通饬诸府劝农',
    unit: '省',
    accounts: [
      { name: '国库', unit: '万', held: S.treasury },
      { name: '漕粮', unit: '万石', held: S.grain },
    ],
    entries: [...open()].map(
      ([province, there]): Priced => ({
        id: province,
        name: plainName(province),
        prices: [there.length * SILVER],
        why: there.length ? undefined : '劝农方行，民力须息',
      }),
    ),
    total(chosen) {
      const count = served(chosen.map(({ id }) => id)).length
      return [count * SILVER, count * GRAIN]
    },
    brings: '各府户口小滋、民心+1、动乱−1。太仓留底二十万，漕粮留其半。',
    deed: '劝农',
    does: (ids) => on('fuQuanNongDo', ids),
  }))
}

export function fuQuanNongDo(provinces: string[]): void {
  const prefectures = served(provinces)
  if (!prefectures.length) return tip(nobody(), 4200)
  for (const prefecture of prefectures) farm(prefecture, parentOf(prefecture)!)
  const count = prefectures.length
  const [silver, grain] = [fmtN(count * SILVER), fmtN(count * GRAIN)]
  const said = `诏诸府一体劝农——${count} 府奉行：发帑 ${silver} 万、粮 ${grain} 万石，兴水利、招流民，各府户口小滋、民心+1、动乱−1。（太仓留底二十万，帑尽自止）`
  doneWith({ said, log: `通饬诸府劝农，凡 ${count} 府`, ms: 4800 }, () => {
    closeModal()
    toCard()
    ops.junxianView()
  })
}
