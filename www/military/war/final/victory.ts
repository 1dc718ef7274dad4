import { change } from '../../../core/effects'
import { guard } from '../../../core/guard'
import { ops } from '../../../core/ops'
import { int } from '../../../core/random'
import { asHere } from '../../../core/reign/in-exile'
import { gain, own, S } from '../../../core/state'
import { _meritGen, warMeritFinalN } from '../../../officials/honours/campaign-merit'
import { _offLine } from '../../../officials/register/revealed'
import { fuWarXi } from '../../../realm/foreign/captures'
import { outcomeOf, warAfterChoiceCfg } from '../conquest/outcomes'
import { applyWarConquest } from '../conquest/settling'
import { commanderOf, type Expedition } from '../expedition'
import { goTo } from '../quarter/phase'
import { captureChief } from '../settlement/captives'
import { WAR_LOOT_NEST } from '../settlement/loot'
import type { WarTarget } from '../targets'
import { endWar } from './effects'
import { promoteSoldier } from './promotion'

// The last stage of a war is won: all that it changes, at once. What the court is told of it stands in the army's dispatches.

const FEATS: Readonly<Record<string, string>> = { liao: 'ach_liaodong', jianzhou: 'ach_mie_jin', nihon: 'ach_japan', chahar: 'ach_mongol' }

export function winWar(army: Expedition, target: WarTarget): void {
  const told: string[] = []
  const tell = (what: string, notes: () => string[]): void => void told.push(...(guard(what, notes) ?? []))
  change({ authority: 9, people: 4 })
  _meritGen(warMeritFinalN(target), '奏凯')
  const feat = own(FEATS, target.id)
  if (feat) ops.MZCZ_ACH?.track(feat)
  tell('endWar', () => endWar(target))
  tell('loot', () => lootNest(target))
  tell('captureChief', () => captureChief(target))
  tell('promoteSoldier', () => promoteSoldier(army, target))
  tell('sharpen', () => sharpen(army))
  if (!warAfterChoiceCfg(target)) guard('applyWarConquest', () => applyWarConquest(target, told))
  const { battle } = army.round!
  battle!.turned = [battle!.turned, ...(guard('fuWarXi', () => fuWarXi(target.id)) ?? [])].filter(Boolean).join('、')
  army.round!.told = told
  goTo('final')
}

function lootNest({ id, name }: WarTarget): string[] {
  const nest = own(WAR_LOOT_NEST, id)
  if (!nest || S.flags[`_hate_${outcomeOf(id)?.land}`]) return [] // a land that broke away was emptied the first time
  const silver = int(...nest)
  change({ treasury: silver })
  S.log.push(`${name} 破巢籍没 +${silver}万`)
  return [
    `【破巢籍没】府库尽为王师所得——得银 <b>${silver} 万</b>两，金玉、驼马、甲仗、财帛无算，槛车络绎，${asHere('押解入京')}（太仓+${silver}万）。`,
  ]
}

/** Some reigns have generals who learn in the field. */
function sharpen(army: Expedition): string[] {
  const commander = S.talents.some(({ id }) => id === 'jiangxing') ? commanderOf(army) : undefined
  if (!commander || commander.ability >= 92) return []
  gain(commander, 'ability', 1)
  S.log.push(`${commander.name}战阵磨砺，才具益进（${_offLine(commander, 'ability')}）`)
  return []
}
