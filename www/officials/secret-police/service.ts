import { S } from '../../core/state'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'

// Who leads the service, and how worn out it is.

/** Whoever the emperor seated at the Depot leads it, else the commander of the Guard. */
export const chiefOfService = (): OfficialRecord | undefined => freeOfficial(S.neiting.dongchang) ?? freeOfficial(S.neiting.jinyi)

/** The eunuchs on whom the emperor can rely there. */
export function eunuchsOfService(): OfficialRecord[] {
  const seated = new Set(Object.values(S.neiting))
  return S.officials.filter((official) => seated.has(official.id) && official.faction?.includes('宦') && !official.dead && !official.jailed)
}

export const quartersOfRest = (): number => S.flags.cwCd ?? 0
export const whyResting = (): string | false => quartersOfRest() > 0 && '厂卫刚动过，下季再议。'

declare module '../../core/state' {
  interface Flags {
    /** for how many quarters the service undertakes nothing great */
    cwCd: number
  }
}
