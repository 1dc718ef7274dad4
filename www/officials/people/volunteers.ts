import { S } from '../../core/state'
import { genPerson } from './person'

const NAMELESS = /^义士\d+$/

/** Whom an older version only numbered gets a name and a home. */
export function _repairVolunteerNames(): void {
  const nameless = S.officials.filter(({ dead, name }) => !dead && NAMELESS.test(name))
  if (!nameless.length) return
  const taken = new Set(S.officials.map(({ name }) => name))
  for (const official of nameless) {
    const person = genPerson(taken)
    if (!person) continue
    const { name, zi, jiguan, bio } = person
    Object.assign(official, { name, zi, jiguan, bio: `${bio}访贤所举也。` })
    taken.add(name)
  }
  S.log.push('访贤诸义士皆正名姓——「义士」之号不复见于朝册')
}
