import { provInner, provinceNamed } from '../../../core/reign/lands'
import { holds } from '../../../core/saves/check'
import { mark, record, register } from '../../../core/saves/shapes'
import { gain, own, S } from '../../../core/state'
import { seatTaken } from '../../map/held'
import { obeys } from '../../provinces/land/direct-lands'
import { buildCapMax, queueFull } from '../queue'
import { CITY_BLD, type CityBuilding } from './table'

// A site is bought once and stands at once. While the realm builds as much as it can, nobody has hands for it.

export const isBuilt = (province: string, site: CityBuilding): boolean => !!own(S.cityBld ?? {}, province)?.[site]

const governed = (): string[] => Object.keys(S.provinces).filter((name) => provInner(name) && obeys(name))
/** Where one word from the throne is enough to build. */
export const _cityBldProvs = (): string[] => governed().filter((name) => !seatTaken(name))
export const lacking = (site: CityBuilding): string[] => _cityBldProvs().filter((name) => !isBuilt(name, site))
/** When none of them lacks it, somebody else may still sit in a city that does. */
export function allBuilt(site: CityBuilding): string {
  const taken = governed().flatMap((name) => (!isBuilt(name, site) && seatTaken(name)) || [])
  return taken.length ? `${taken.join('、')}尚在敌手，余省俱已营就` : '诸省俱已营就'
}

export const whyNoHands = (): string => (queueFull() ? `天下大工并兴已极（${buildCapMax()} 处）——民力不堪，俟一处告竣再营。` : '')
export function whyNotCity(province: string, site: CityBuilding): string {
  const { offmap, _absorbed, parent } = own(S.provinces, province) ?? {}
  if (offmap || _absorbed || parent) {
    return province === '琼州' ? '琼州府隶广东布政司，营建统于广东省城。' : '此地未入实控——先驱红毛、复其疆土，再议营造。'
  }
  if (isBuilt(province, site)) return `${CITY_BLD[site].name}已建——一省一处，无须再营。`
  const taken = seatTaken(province)
  if (taken) return `${taken}尚在敌手——先图克复，再议营造。`
  return whyNoHands() || (S.treasury < CITY_BLD[site].cost ? '国库不足。' : '')
}

export function raiseInCity(name: string, site: CityBuilding): void {
  S.cityBld ??= {}
  S.cityBld[name] = { ...own(S.cityBld, name), [site]: 1 }
  const land = provinceNamed(name) ?? own(S.dominions, name)
  if (site !== 'wall' || !land) return
  land.fort ??= 3
  gain(land, 'fort', 2, 10)
}

holds({ cityBld: register(record({}, { wall: mark, market: mark, granary: mark, academy: mark })) })
