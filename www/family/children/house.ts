import { ops } from '../../core/ops'
import { pathTo, wangPortraitSrc } from '../../core/reign/portraits'
import { S } from '../../core/state'
import '../person' // what a missing register means
import type { ChildRecord, ClanPrinceRecord, PrinceRecord } from '../person'

// Who belongs to the dynasty, and the only way to leave it dead.

/** The one test: alive, not stripped of his rank, not adopted into another house. */
export const isOfHouse = ({ dead, deposed, _chuj }: Pick<PrinceRecord, 'dead' | 'deposed' | '_chuj'>): boolean => !dead && !deposed && !_chuj

/** The emperor's own sons and grandsons, and the sons of his forebears. */
export const princes = (): PrinceRecord[] => S.princes.filter(isOfHouse)
export const clansmen = (): ClanPrinceRecord[] => S.clanPrinces.filter(isOfHouse)

/** The prince with this id, wherever he stands in the family: the dead and the outcast too. */
export const _zfFind = (id: string | null | undefined): ClanPrinceRecord | undefined =>
  id ? [...S.princes, ...S.clanPrinces].find((prince) => prince.id === id) : undefined
/** The same, if he still belongs to the dynasty. */
export function princeOf(id: string | null | undefined): ClanPrinceRecord | undefined {
  const prince = _zfFind(id)
  return prince && isOfHouse(prince) ? prince : undefined
}
/** The prince who is named heir. */
export const crownPrince = (): PrinceRecord | undefined => princes().find(({ id }) => id && id === S.flags.taizi)

/** The order that calls a regent home: since he left, another may have been named heir. */
export function recalling(regent: PrinceRecord | null): string {
  const heir = crownPrince()
  return regent && heir && heir.id !== regent.id ? `召${regent.name}还京` : '召太子还京'
}

/** Every prince dies here. Tells whether he was the heir, whose place is empty from now on. */
export function princeDies(prince: PrinceRecord, cause: string): boolean {
  if (prince.dead) return false
  ops._njOnPrinceDead(prince) // he may be the regent, which shows as long as he lives
  Object.assign(prince, { dead: true, deathCause: cause, tutorId: null })
  _zfCleanFief(prince)
  if (!prince.id || S.flags.taizi !== prince.id) return false
  delete S.flags.taizi
  return true
}

/** No new land is his any more. */
export function _zfCleanFief({ id }: PrinceRecord): void {
  for (const land of Object.values(S.dominions)) if (land.fief?.type === 'prince' && land.fief.id === id) land.fief = null
}

// ---- age and generation

/** The eldest first: in this order the registers stand, and who speaks of the eldest means their first. */
export const byBirth = (a: ChildRecord, b: ChildRecord): number => (a.born ?? 9999) - (b.born ?? 9999) || (a.quarter ?? 0) - (b.quarter ?? 0)

export const princeAge = ({ born = 1627 }: ChildRecord): number => S.year - born
/** 春秋 30, as registers have it */
export const springsOf = (prince: ChildRecord): string => (princeAge(prince) ? `春秋 ${princeAge(prince)}` : '未及周岁')
/** What he is like; who came to the palace as a child has shown it to nobody yet. */
export const temperOf = (prince: PrinceRecord): string | undefined =>
  prince.persona === '冲龄' && princeAge(prince) >= 10 ? undefined : prince.persona
function princeStage(prince: ChildRecord): 'you' | 'shao' | 'cheng' {
  const age = princeAge(prince)
  return age < 10 ? 'you' : age < 16 ? 'shao' : 'cheng'
}

const FACES: Readonly<Record<string, string>> = { 朱慈烺: 'cilang', 朱慈炯: 'cijiong', 朱慈炤: 'cizhao' }
export function princePortraitSrc(prince: ChildRecord): string {
  const face = prince.hist && FACES[prince.name]
  const stage = princeStage(prince)
  return !face && stage === 'cheng' ? wangPortraitSrc(prince.id, princeAge(prince)) : pathTo(`pr_${face || 'gen'}_${stage}`)
}

/** The emperor's sons stand one below him, his grandsons two. */
export const _princeGen = ({ id, gen }: PrinceRecord): number => gen ?? (S.generation ?? 0) + (id.startsWith('prince_gs') ? 2 : 1)
