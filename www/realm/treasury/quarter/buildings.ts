import { fmtN } from '../../../core/reign/figures'
import { isHeld, isLost, provinceNamed } from '../../../core/reign/lands'
import { gain, S } from '../../../core/state'

/** Garrisons till their own fields. */
export const grownByGarrisons = (): number =>
  fmtN(
    S.forces.ming.reduce((sum, { _garrison, men, prov }) => {
      const province = S.provinces[prov ?? '']
      if (!_garrison || (province && isLost(province))) return sum
      return sum + men * 0.12 * (1 + 0.6 * (province?.bld?.tuntian ?? 0))
    }, 0),
  )
export function militaryFarms(): string | undefined {
  const grown = grownByGarrisons()
  if (grown <= 0) return
  S.grain += grown
  return `军屯+粮${grown}`
}

/** Markets, granaries and academies within the walls of provincial capitals. */
export function cityBuildings(): string | undefined {
  const cities = Object.entries(S.cityBld ?? {}).filter(([name]) => {
    const province = provinceNamed(name)
    return !province || isHeld(province)
  })
  const count = (building: CityBuilding): number => cities.filter(([, built]) => built[building]).length
  const silver = 2 * count('market')
  const grain = 2 * count('granary')
  const favour = fmtN(0.2 * count('academy'))
  S.treasury += silver
  S.grain += grain
  gain(S, 'wenguan', favour)
  const told = [silver && `市廛+银${silver}`, grain && `仓廒+粮${grain}`, favour && `书院+文官${favour}`]
  return told.filter(Boolean).join('、')
}

type CityBuilding = 'wall' | 'market' | 'granary' | 'academy'
declare module '../../../core/state' {
  interface GameState {
    /** what the throne has built in each provincial capital */
    cityBld?: Record<string, Partial<Record<CityBuilding, boolean | 1>>>
  }
}
