import { stampNow } from '../../core/calendar'
import { pick, random } from '../../core/random'
import { carryOut, type Deed, type Outcome, tired } from '../../core/shell/deed'
import { gain, loss, S } from '../../core/state'
import type { OfficialRecord } from '../../officials/register/official'
import { isFree } from '../../officials/register/out-of-office'
import { _fuMeta, type PrefectTrait } from '../../officials/register/prefects'
import { provGovernable } from '../../officials/register/provinces'
import { FU_META } from '../map/prefectures'
import { toCard } from './deeds'
import { _newMagName, ensureFuData, type MagistrateRecord, magistratesOf } from './record'
import { holderOf, type Parent, parentOf, standingOf, whyNotObeyed } from './standing'

// County magistrates: one can be replaced unseen, or looked into by the guards. A corrupt one pays, a clean one is offended.

/** Whom the court itself has sent to a county: he stands in its own registers, and is dealt with there. */
export const sentTo = (prefecture: string, county: string): OfficialRecord | undefined =>
  S.officials.find((official) => official.postXian === county && official.postFu === prefecture && isFree(official))

type Row = (prefecture: string, magistrate: MagistrateRecord) => Deed

const ROWS = {
  huan: (prefecture, magistrate) => ({
    name: '更换',
    hint: '撤旧换新，新令官声如何尚待观察；每府每季一易',
    whyNot: (ensureFuData(prefecture)?._magHuanQ === stampNow() && '本府此季已更易县令——亲民之官不可数易，俟来季再议。') || tired(2),
    act: () => replace(prefecture, magistrate),
  }),
  cha: (prefecture, magistrate) => ({
    name: '察处',
    hint: '贪墨锁拿追赃，平庸申饬振刷，错察清官反寒人心',
    whyNot: (magistrate.checked && '此人已察——缇骑往复亦须时日，俟其更替再察。') || (S.neichu < 1 && '内帑不足一万——缇骑往来之费无出。'),
    act: () => inspect(prefecture, magistrate),
  }),
} satisfies Record<string, Row>
export type MagistrateDeed = keyof typeof ROWS
export function magistrateDeed(prefecture: string, magistrate: MagistrateRecord, act: MagistrateDeed): Deed {
  const deed = ROWS[act](prefecture, magistrate)
  return { ...deed, whyNot: whyNotObeyed(prefecture) || deed.whyNot }
}

export function fuMagAct(prefecture: string, index: number, act: MagistrateDeed): void {
  const magistrate = standingOf(prefecture) === 'held' && magistratesOf(prefecture)[index]
  if (!magistrate || !(act in ROWS)) return
  carryOut(magistrateDeed(prefecture, magistrate, act), toCard)
}

function replace(prefecture: string, magistrate: MagistrateRecord): Outcome {
  const old = magistrate.name
  S.energy -= 2
  ensureFuData(prefecture)!._magHuanQ = stampNow()
  succeed(magistrate, anyTrait(random()))
  return {
    said: `诏易其令——${old}调任他去，${magistrate.name}赴任。新令官声如何，尚待观察。`,
    log: `更易${prefecture}属县知县：${old}去任，${magistrate.name}继任`,
    ms: 3600,
  }
}
function succeed(magistrate: MagistrateRecord, trait: PrefectTrait): void {
  Object.assign(magistrate, { name: _newMagName(), trait })
  delete magistrate.checked
}
function anyTrait(drawn: number): PrefectTrait {
  if (drawn < 0.2) return '清'
  if (drawn < 0.6) return '循'
  return drawn < 0.85 ? '庸' : '贪'
}

function inspect(prefecture: string, magistrate: MagistrateRecord): Outcome {
  const parent = parentOf(prefecture)!
  const { name, trait } = magistrate
  S.neichu -= 1
  magistrate.checked = 1
  if (trait === '贪') {
    arrest(magistrate, parent)
    S.treasury += 2
    return {
      said: `缇骑察实——${name}贪墨有据，锁拿入京问罪，追赃二万入太仓；新令${magistrate.name}赴任，百姓称快（府中民心+1、动乱−1）。`,
      log: `厂卫察实${prefecture}属县知县${name}贪墨，锁拿问罪`,
      ms: 4200,
    }
  }
  if (trait === '庸') {
    magistrate.trait = '循'
    return {
      said: `察访回报：${name}但尸位素餐、无赃可指——严旨申饬，记过留任。其人悚惧，稍知振刷（官声转循良）。`,
      log: `申饬${prefecture}属县知县${name}`,
      ms: 3800,
    }
  }
  loss(parent, 'morale', 1)
  loss(S, 'wenguan', 1)
  return {
    said: `察访回报：${name}清慎奉公，无迹可指——虚惊一场，反寒了循吏之心（文官−1、府中民心−1）。`,
    log: `厂卫误察${prefecture}循吏${name}`,
    ms: 3800,
  }
}
/** His county is glad to see him go. */
function arrest(magistrate: MagistrateRecord, parent: Parent): void {
  gain(parent, 'morale', 1)
  loss(parent, 'unrest', 1, 5)
  succeed(magistrate, pick(['清', '循']))
}

// ---- all of them at once

export interface Inspected {
  /** arrested, and censured */
  na: number
  shen: number
  /** silver taken from them, for the caller to book */
  seized: number
  seizedNames: string[]
}
/** The prefectures that an order to all of them reaches. */
export const reached = (): string[] =>
  Object.keys(FU_META).filter(
    (prefecture) => provGovernable(FU_META[prefecture]!.parent) && holderOf(prefecture) === 'ming' && !S.fuCap[prefecture] && !S.fuRaided[prefecture],
  )

/** The guards look into every magistrate of the realm. */
export function fuChechaAll(): Inspected {
  const found: Inspected = { na: 0, shen: 0, seized: 0, seizedNames: [] }
  for (const prefecture of reached()) for (const magistrate of magistratesOf(prefecture)) lookInto(prefecture, magistrate, found)
  return found
}
function lookInto(prefecture: string, magistrate: MagistrateRecord, found: Inspected): void {
  const { county, name, trait } = magistrate
  if (sentTo(prefecture, county)) return
  if (trait === '庸') {
    magistrate.trait = '循'
    found.shen++
  } else if (trait === '贪') {
    S.log.push(`缇骑彻查：锁拿${prefecture}属县${county}知县${name}，追赃二万`)
    found.seizedNames.push(`${_fuMeta(prefecture)!.disp}·${county}令 ${name}`)
    found.na++
    found.seized += 2
    arrest(magistrate, parentOf(prefecture)!)
  } else magistrate.checked = 1
}
