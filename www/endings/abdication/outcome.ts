import { ops } from '../../core/ops'
import { S } from '../../core/state'
import type { SuccessionSnapshot } from '../../family/heir/contest'
import type { SUCCESSIONS } from '../annals/successions'
import { _facShareGE } from '../party-share'

// How a throne passes on: by the heir's standing, by who else is backed, and by the realm that he is left.
export type Handover = keyof typeof SUCCESSIONS

export const restored = (): boolean => !!S.flags.zxDone

/** May fail with the register of princes that it reads. */
export function handoverOf(glorious: boolean): Handover {
  const succession = ops.successionState()
  if (succession.adult.length) return amongPrinces(succession, glorious)
  return inGlory(glorious, 'chanwei')
}
/** Nobody leaves a ruined realm in glory, unless he has restored the dynasty before. */
function inGlory(glorious: boolean, ending: Handover): Handover {
  const judged = kept()
  return restored() || (glorious && judged !== 'zhimian') ? ending : judged
}

function amongPrinces({ back, byId, heir, heat }: SuccessionSnapshot, glorious: boolean): Handover {
  const bright = S.talents.some(({ id }) => id === 'chujun')
  const prestige = (id?: string): number => {
    const prince = id ? byId[id] : undefined
    if (!prince) return 0
    const { prestige = 30 } = prince
    return bright && id === heir?.id ? Math.max(prestige, Math.min(95, prestige + 15)) : prestige
  }
  const strong = (id?: string): boolean => prestige(id) >= 55
  const forced = (party: '宦官' | '勋贵', favour: number): boolean =>
    back[party] !== heir?.id && strong(back[party]) && favour >= 55 && !restored() && _facShareGE(party, 0.12)

  if (heat >= 8 && prestige(heir?.id) < 35) return 'xuezhao'
  if (forced('宦官', S.eunuch)) return 'neiting'
  if (forced('勋贵', S.xungui)) return 'pijia'
  const split = back.东林 !== back.浙党 && strong(back.东林) && strong(back.浙党)
  if (split && _facShareGE('东林', 0.15) && _facShareGE('浙党', 0.15)) return 'guming'
  return inGlory(glorious, 'jingui')
}

/** A reign that was not won is judged by what it leaves. */
function kept(): Handover {
  const { treasury, people, army, partyHeat } = S
  const standing =
    (treasury >= 800 ? 2 : treasury >= 400 ? 1 : treasury < 80 ? -1 : 0) +
    (people >= 75 ? 2 : people >= 60 ? 1 : people < 35 ? -1 : 0) +
    landsStanding() +
    (army >= 75 ? 1 : 0) +
    (partyHeat < 35 ? 1 : partyHeat > 70 ? -1 : 0)
  return standing >= 4 ? 'zhisheng' : standing <= 1 ? 'zhimian' : 'shoucheng'
}
function landsStanding(): number {
  const lands = Object.values(S.dominions)
  if (!lands.length) return 0
  const calm = lands.filter(({ guihua = 50, unrest = 30 }) => guihua >= 50 && unrest < 60).length / lands.length
  return calm >= 0.8 ? 1 : calm < 0.4 ? -1 : 0
}
