import { int } from '../core/random'
import { S } from '../core/state'
import type { OfficialRecord } from '../officials/register/official'
import { _entryPin } from '../officials/register/ranks'
import { isMilitary } from '../officials/register/roles'
import { isOnFile, putOnFile } from '../officials/register/secret-file'
import { governed, servingIn } from '../realm/governance/governed'

// What the street knows that the court does not.

const CORRUPT = 25

/** The most corrupt of those who govern in the provinces: of him people talk. Dikes and taxes are no general's business. */
export function talkedOf(): OfficialRecord | undefined {
  const all = governed().flatMap((province) => servingIn(province).find(({ postRole }) => !isMilitary(postRole ?? '')) ?? [])
  return all.filter(({ graft }) => graft >= CORRUPT).sort((a, b) => b.graft - a.graft)[0]
}
/** Puts him on the secret record; says what came of it. */
export function file(thief: OfficialRecord | undefined): string {
  if (!thief) return '细问之下语焉不详——许是谣诼。'
  if (isOnFile(thief)) return `此事你已有密录在册——${thief.name}，是时候办了。`
  putOnFile(thief)
  return `传闻言之凿凿，连经手人都对得上——已密录 ${thief.name}（${thief.post}${thief.postRole}）在册，可赴【都察院】或【厂卫】按图拿人。`
}
export const fileWorst = (): string => file(talkedOf())

/** From now on these cases can be opened before their year. */
export function suspectTraders(): undefined {
  S.flags._jinshangLead = 1
}
export function suspectSmugglers(): undefined {
  S.flags._smuggleLead = 1
}

/** The man whom the chess player recommends waits for a post. */
export function recommended(): string | undefined {
  if (S.officials.some(({ id }) => id === 'zhousheng')) return
  const ability = int(72, 81)
  S.officials.push({
    ...{ id: 'zhousheng', name: '周氏门生', pos: '候任京师', faction: '东林', persona: 'able' },
    ...{ ability, pin: _entryPin(ability), loyalty: 70, graft: 5, merit: 8, born: S.year - int(38, 46) },
    trait: '周待诏所荐——实心任事，十年知县未动',
    bio: '周氏门生，周待诏所荐。十年知县未动，实心任事。',
  })
  return '周氏门生候任京师，见【官员】。'
}
