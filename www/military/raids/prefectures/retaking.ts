import { change } from '../../../core/effects'
import { ops } from '../../../core/ops'
import { chance } from '../../../core/random'
import { fmtN, percent } from '../../../core/reign/figures'
import { provHeld } from '../../../core/reign/lands'
import { tip } from '../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { own, S } from '../../../core/state'
import { _fuDisp, fuListOf } from '../../../realm/map/prefecture-list'
import { FU_META } from '../../../realm/map/prefectures'
import { byShare, lose } from '../../register/doors'
import type { Raider } from './seizing'

// The men of a province win back a city that raiders hold.

const LEAST_MEN = 1.5
const PRICE = 5

/** Who holds it alone, while its province stands. */
export function raiderIn(prefecture: string): Raider | undefined {
  const parent = own(FU_META, prefecture)?.parent
  const holder = own(S.fuOwn, prefecture)
  if (!parent || !provHeld(parent)) return
  return holder === 'lost' || holder === 'qing' ? holder : undefined
}
export const raidedPrefectures = (): string[] => Object.keys(S.fuRaided).filter(raiderIn)

const guards = (prefecture: string) => S.forces.ming.filter(({ prov, men }) => prov === FU_META[prefecture]!.parent && men > 0)
const menOf = (prefecture: string): number => guards(prefecture).reduce((sum, { men }) => sum + men, 0)

export function whyNoRetaking(prefecture: string): string {
  if (!raiderIn(prefecture)) return '此地已归王化。'
  if (prefecture === '永平府' && S.flags.yongping) return '敌并据滦州、迁安、遵化——点开北直隶，一并议【复永平】。'
  if (menOf(prefecture) < LEAST_MEN) return '本省驻军不足一万五千，不足以兴师克复——先赴【军务▾→兵马】移防增戍。'
  return S.treasury < PRICE ? '粮饷不继——兴师至少需国库 5 万。' : ''
}

export function fuRaidRecover(prefecture: string): void {
  if (!own(FU_META, prefecture)) return
  const why = whyNoRetaking(prefecture)
  if (why) tip(why, 4200)
  else raise('retaking', prefecture)
}

function retaking(prefecture: string): Scene | undefined {
  const raider = raiderIn(prefecture)
  if (!raider) return
  const name = _fuDisp(prefecture)
  const men = fmtN(menOf(prefecture)).toFixed(1)
  return {
    tag: '军务 · 克复',
    title: `兴师克复 · ${name}`,
    body: `${name}陷于${raider === 'qing' ? '敌' : '贼'}，父老日夜北望王师。本省驻军 ${men} 万可战，耗银 5 万——胜则复土，败则折兵。如何进止？`,
    answers: [
      { t: '且再图之', closing: true, also: () => ops.showFuZhi(prefecture) },
      {
        t: '克日出师',
        hint: ['国库−5', retakingOdds(prefecture), '兵多则胜算大'].filter(Boolean).join(' · '),
        why: whyNoRetaking(prefecture),
        also: () => attack(prefecture, raider),
      },
    ],
  }
}
scenes({ retaking })

function oddsAt(prefecture: string): number {
  const { fort = 3 } = S.provinces[FU_META[prefecture]!.parent]!
  const odds = 0.55 + Math.min(0.25, 0.05 * menOf(prefecture)) + 0.02 * fort - 0.1 * S.enemyRate
  return Math.min(0.92, Math.max(0.35, odds))
}
/** for its button, when it can be pressed */
export const retakingOdds = (prefecture: string): string => (whyNoRetaking(prefecture) ? '' : `胜率约 ${percent(oddsAt(prefecture))}`)

function attack(prefecture: string, raider: Raider): void {
  const name = _fuDisp(prefecture)
  change({ treasury: -PRICE })
  if (chance(oddsAt(prefecture))) {
    const appointed = free(prefecture)
    change({ authority: 1, army: 1 })
    S.log.push(`克复${name}`)
    ops._sjLog(`克复${name}`)
    tip(`王师一鼓而下——【${name}】克复，舆图之上复我明色！皇威+1。${appointed && `<br>${appointed}。`}`, 4600)
    return
  }
  for (const [unit, part] of byShare(guards(prefecture), 0.3, ({ men }) => men)) lose(unit, part)
  change({ authority: -1 })
  S.log.push(`${name}克复失利`)
  tip(`攻城不利——${raider === 'qing' ? '建州留守之兵' : '据城之贼'}凭城死拒，我军折兵三千，退守原防。皇威−1。`, 4200)
}

/** It is the realm's again and stays so; returns who was sent to govern it. */
export function free(prefecture: string): string {
  S.fuOwn[prefecture] = 'ming'
  S.fuCap[prefecture] = 1
  delete S.fuRaided[prefecture]
  return ops._fuOnRecover(prefecture)
}
/** There is no court without its city: whoever sits there makes way for what is left of the army. */
export function clearSeat(province: string): Raider | undefined {
  const [city = ''] = fuListOf(province)
  const raider = raiderIn(city)
  if (raider) free(city)
  return raider
}
