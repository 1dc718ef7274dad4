import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { provLost } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { closeModal } from '../../core/shell/windows'
import { loss, S } from '../../core/state'
import { isOurCity } from '../../realm/map/held'
import { nameOf } from '../register/names'
import { freeOfficial } from '../register/out-of-office'
import { seat } from '../register/posting'
import { _fuMeta, ensureFuOff, FU_TRAIT_TXT, type PrefectRecord, prefectOf } from '../register/prefects'
import { _pinBand } from '../register/ranks'
import { prefectTitle } from '../register/seat-names'
import { callBack, candidateLine, candidatesFor } from './candidates'

// The emperor names a prefect, for an empty seat or in the place of another.

/** where he was asked, and where the choice leads back to: the prefecture's card beside the map, or the register of all */
export type From = 'card' | undefined

const ENERGY = 2
const NOBODY = '候任无合例文臣'

export const LOST = '彼土已失'

/** Why no order of the court arrives there. */
export function whyNotReached(prefecture: string): string {
  const parent = _fuMeta(prefecture)?.parent ?? ''
  const other = (southernScenario() && ops.nmProvBlock?.(parent)) || ((provLost(parent) || !isOurCity(prefecture)) && LOST)
  return other ? `铨令不出——${other}` : ''
}
export const whyNotReplaced = (prefecture: string): string =>
  whyNotReached(prefecture) || (S.energy < ENERGY ? '精力不济。' : candidatesFor('知府').length ? '' : `${NOBODY}——暂不更代。`)
export const whyNotFilled = (prefecture: string): string => whyNotReached(prefecture) || (candidatesFor('知府').length ? '' : `${NOBODY}可继。`)

export function fuOffReplace(prefecture: string, from?: From): void {
  if (!prefectOf(prefecture)) return fuOffPick(prefecture, from)
  const why = whyNotReplaced(prefecture)
  if (why) return tip(why, 3600)
  choose(prefecture, from, true)
}

export function fuOffPick(prefecture: string, from?: From): void {
  if (!_fuMeta(prefecture)) return
  const why = whyNotReached(prefecture)
  if (why) return tip(why, 3600)
  if (candidatesFor('知府').length) return choose(prefecture, from, false)
  if (!prefectOf(prefecture)) ensureFuOff()[prefecture] = { vacant: 1 }
  settle(from)
  tip('无合例文臣可继——该府出缺，候【察举诸曹】【揭榜访贤】或殿试得人，再行铨补。', 4200)
}

function choose(prefecture: string, from: From, replaces: boolean): void {
  const costs = replaces ? `更代现任：精力−${ENERGY}、文官−1、本省民心−2。` : ''
  ops.officialPick({
    title: `铨补 · ${prefectTitle(prefecture)}`,
    get desc() {
      return `候任文臣 ${candidatesFor('知府').length} 员，择其一继任——品级合例者列此（${_pinBand('知府')}）。${costs}`
    },
    list: () => candidatesFor('知府'),
    hint: candidateLine,
    onPick: (id) => fuOffPickDo(prefecture, id, from, replaces),
    back: () => goBack(from),
  })
}

/** `replaces`: the one who sits there is sent home without a charge, which is felt. */
export function fuOffPickDo(prefecture: string, id: string, from?: From, replaces = false): void {
  const meta = _fuMeta(prefecture)
  const official = candidatesFor('知府').find((candidate) => candidate.id === id)
  if (!meta || !official) return
  const old = prefectOf(prefecture)
  if (old && replaces && S.energy < ENERGY) {
    goBack(from)
    return tip('精力不济。')
  }
  const told = old && replaces ? sendHome(prefecture, old) : ''
  const predecessor = freeOfficial(old?.oid)
  if (predecessor) callBack(predecessor)
  ensureFuOff()[prefecture] = { vacant: 1 }

  const { disp, parent } = meta
  const kept = seat(official, parent, '知府', `出知${disp}`, { fu: prefecture, relief: 0 })
  official.pos = `${disp}知府`
  const name = nameOf(official)
  S.log.push(`铨${name}知${disp}`)
  settle(from)
  tip(`${told}<b>${name}</b> 继任${prefectTitle(prefecture)}。${kept}`, 4600)
}

function sendHome(prefecture: string, old: PrefectRecord): string {
  const { parent } = _fuMeta(prefecture)!
  const name = nameOf(old)
  S.energy -= ENERGY
  loss(S, 'wenguan', 1)
  const land = S.provinces[parent] ?? S.dominions[parent]
  if (land) loss(land, 'morale', 2)
  S.log.push(`罢${prefectTitle(prefecture)}${name}`)
  return `吏部奉旨更代——<b>${prefectTitle(prefecture)}</b> <b>${name}</b>（${FU_TRAIT_TXT[old.trait]}）罢归候任。 `
}

function settle(from: From): void {
  clamp()
  ops.save?.()
  goBack(from)
}
/** The card still stands beside the map, and is drawn anew with it. */
export function goBack(from: From): void {
  closeModal()
  ops.showMain?.()
  if (!from) ops.showFuOffList()
}
