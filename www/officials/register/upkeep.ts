import { int } from '../../core/random'
import { S } from '../../core/state'
import { titleByBirth } from './calling'
import type { OfficialRecord } from './official'
import { freeOfficial, isFree } from './out-of-office'

/** After every action: each official has an id of his own, a duke who waits for something to do is a duke, and a land keeps its
 * general only while he is free and posted there. */
export function keepOfficials(): void {
  giveOwnIds()
  for (const official of S.officials) if (/^候[任用]/.test(official.pos)) official.pos = titleByBirth(official) ?? official.pos
  for (const [name, province] of Object.entries(S.provinces ?? {})) keepGeneral(name, province, 'genProv')
  for (const [name, land] of Object.entries(S.dominions)) keepGeneral(name, land, 'genDom')
  const zheng = freeOfficial('zheng')
  const fujian = S.provinces?.福建
  if (fujian && zheng?.genProv === '福建' && zheng.post === '福建') fujian.general ??= { name: zheng.name, ability: zheng.ability }
}

/** Whoever has retired is at home, whatever was done with his position since, or else in prison. */
export function keepAtHome(official: OfficialRecord): void {
  if (official.retired && isFree(official) && !official.pos?.includes('致仕')) official.pos = '致仕归田'
}

function giveOwnIds(): void {
  const taken = new Set<string>()
  for (const official of S.officials) {
    official.id ||= `of${int(0, 999_999_999)}`
    if (taken.has(official.id)) {
      const id = official.id
      let n = 2
      while (taken.has(`${id}_${n}`)) n++
      official.id = `${id}_${n}`
    }
    taken.add(official.id)
  }
}

interface Commanded {
  general?: { name: string; ability: number } | null
}
function keepGeneral(name: string, land: Commanded, key: 'genProv' | 'genDom'): void {
  if (!land.general) return
  const there = S.officials.find((o) => o[key] === name && o.name === land.general!.name && isFree(o) && (key === 'genDom' || o.post === name))
  land.general = there ? { name: there.name, ability: there.ability } : null
}
