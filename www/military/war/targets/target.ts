import type { Terrain } from '../terrain'

/** A war that the realm can fight, battle after battle. */
export interface WarTarget {
  id: string
  name: string
  /** the enemy; a punitive war names his land */
  foe: string
  /** advice, never tested */
  need: string
  desc: string
  /** its battles, in their order */
  stages: readonly string[]
  terr?: Terrain
  /** what the enemy brings */
  foeComp?: string
  /** his strength in the next battle, before `_foeScaleK` */
  enemy: () => number
  /** how the memorials of a battle and of the whole war begin */
  onWinStage: string
  onFinal: string
  /** what the end of the war brings, where the court does not settle it */
  finalFx?: () => void
  /** how far the seas must be open */
  sea?: number
  /** storms cost it luck */
  storm?: true
  /** only the court that fled south fights it */
  nanming?: true
}
