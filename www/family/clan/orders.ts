import { carryOut, whyNotDone } from '../../core/shell/deed'
import { uiConfirm } from '../../core/shell/windows'
import { own } from '../../core/state'
import { arrest, arresting } from './ambition'
import { backToRegister, type ForPrince, memberOf, TREATMENT } from './prince-deeds'
import { PUNISHMENT, punish } from './punishing'

/** Everything that can be done with a prince of the blood, each a row that its button shows. */
export const PRINCE_DEEDS = { ...TREATMENT, ...PUNISHMENT, pwArrest: arresting } satisfies Record<string, ForPrince>
export type PrinceDeed = keyof typeof PRINCE_DEEDS

export function clanZhiAct(id: string, kind: PrinceDeed): void {
  const prince = memberOf(id)
  const deed = prince && own(PRINCE_DEEDS as Record<string, ForPrince>, kind)?.(prince)
  if (!deed) return backToRegister()
  if (kind === 'pwArrest') return arrest(prince, deed)
  if (kind === 'xueG' || kind === 'quanj') return punish(prince, kind, deed)
  const why = whyNotDone(deed)
  if (kind === 'duoJ' && !why) return uiConfirm(deed.name, `${prince.name}一废为庶人，便不可复封。`, () => punish(prince, kind, deed), '夺 爵')
  if (kind === 'chuj' && !why)
    return uiConfirm(deed.name, `${prince.name}一经出继，便除名宗藩，不可复入。`, () => carryOut(deed, backToRegister), '出 继')
  carryOut(deed, backToRegister)
}
