import { log } from '../../core/guard'
import { PROV_DATA } from '../../core/reign/provinces'
import { holds } from '../../core/saves/check'
import { mark, oneOf, record, whole } from '../../core/saves/shapes'
import { own } from '../../core/state'
import type { Foe } from './targets'

/** The one campaign that is under way to win a province back. It draws no men of its own: the whole army fights for it. */
export interface RecoveryCampaign {
  prov: string
  /** 0 the battle before the walls, 1 the siege */
  stage: 0 | 1
  /** quarters in the field */
  seasons: number
  /** who was last seen in the province */
  foe: Foe
  /** battles lost in a row */
  lossStreak?: number
  /** this quarter's grain has not come */
  _hungry?: 1
  /** for how many quarters they have been away too long */
  _tired?: number
}

const shape = record<RecoveryCampaign>(
  { prov: '', stage: 0, seasons: 0, foe: 'qing' },
  {
    stage: whole(0, 1),
    seasons: whole(0, 999),
    foe: oneOf('qing', 'daxi', 'rival'),
    lossStreak: whole(0, 999),
    _hungry: mark,
    _tired: whole(0, 999),
  },
)
holds({
  nmExp(stored) {
    if (!stored) return undefined
    const campaign = shape(stored) as RecoveryCampaign | undefined
    if (campaign && own(PROV_DATA, campaign.prov)) return campaign
    log('southern campaign', `unknown province 「${campaign?.prov}」`)
    return undefined
  },
})

declare module '../../core/state' {
  interface GameState {
    /** the southern court's campaign under way */
    nmExp?: RecoveryCampaign
  }
}
