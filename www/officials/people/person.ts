import { pick } from '../../core/random'
import { GIVEN_NAMES, unborne } from '../../core/reign/given-names'
import { PROV_DATA } from '../../core/reign/provinces'
import { S } from '../../core/state'
import { REN_MING, REN_MOTE, REN_ORIGIN, REN_XING, REN_ZI_A, REN_ZI_B } from './names'

export interface GeneratedPerson {
  name: string
  /** courtesy name */
  zi: string
  /** native province */
  jiguan: string
  bio: string
}
const DRAWS = 80
/** 台湾府 is not founded before the island is ours. */
const NATIVE = Object.keys(PROV_DATA).filter((province) => !/京师|台湾/.test(province))
export const givenName = (): string => pick(unborne([...REN_MING], S.officials))

/** Somebody whom history does not know; nobody when every name that was drawn is taken. Whoever stands beside him is called otherwise. */
export function genPerson(usedNames?: ReadonlySet<string>, beside: readonly { name: string }[] = []): GeneratedPerson | undefined {
  const given = unborne([...REN_MING, ...GIVEN_NAMES], [...S.officials, ...beside])
  for (let draws = 0; draws < DRAWS; draws++) {
    const name = pick([...REN_XING]) + pick(given)
    if (usedNames?.has(name)) continue
    const zi = pick([...REN_ZI_A]) + pick([...REN_ZI_B])
    const jiguan = pick(NATIVE)
    return { name, zi, jiguan, bio: `${name}，字${zi}，${jiguan}人。${pick(REN_ORIGIN)}，${pick(REN_MOTE)}。` }
  }
}
