import { chance, int } from '../../core/random'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { list, record, text } from '../../core/saves/shapes'
import { gain, S } from '../../core/state'
import { type ChildRecord, type ConsortRecord, consortShape, type PrinceRecord, type PrincessRecord } from '../person'
import { _capPrinceStats, _rollPrinceTalent } from './growth'
import { _allocPrinceName, _allocPrincessName, _mingZiWx, _sonZi, below, childId, emperorsName, kinTo } from './names'

/** Called once by every settlement: whose time has come gives birth. */
export function resolveHaremBirths(report: Report): void {
  for (const mother of S.haremLadies) {
    if (!isDue(mother)) continue
    if (chance(0.45)) bearPrincess(mother, report)
    else bearPrince(mother, report)
    gain(S, 'harem', 4)
    gain(mother, 'favor', 5)
  }
  const due = (S.flags.unborn ?? []).filter(({ mother }) => isDue(mother))
  for (const child of due) bearLate(child, report)
  if (due.length) S.flags.unborn = S.flags.unborn!.filter((child) => !due.includes(child))
}
function isDue(mother: ConsortRecord): boolean {
  if (!mother.withChild || mother.dead) return false
  mother.birthIn = (mother.birthIn ?? 1) - 1
  if (mother.birthIn > 0) return false
  delete mother.withChild
  delete mother.birthIn
  return true
}

const bornOf = ({ id, name, title }: ConsortRecord): Omit<ChildRecord, 'id' | 'name'> => ({
  mother: name,
  motherId: id,
  motherTitle: title,
  born: S.year,
  quarter: S.quarter,
})

function newPrincess(mother: ConsortRecord): PrincessRecord {
  const princess = { id: childId('prin'), name: _allocPrincessName(), ...bornOf(mother), talent: int(40, 69), virtue: int(45, 69) }
  _capPrinceStats(princess)
  S.princesses.push(princess)
  return princess
}
function bearPrincess(mother: ConsortRecord, report: Report): void {
  const { id, name } = newPrincess(mother)
  report.line(`宫中喜讯：${mother.name}诞下公主，赐名 <b>${name}</b>。坤德含章，及笄之后可议下嫁——联姻勋戚大臣，亦固人心之一术。`, undefined, [id])
}

function newPrince(mother: ConsortRecord, zi: string, gen: number): PrinceRecord {
  const id = childId('prince')
  const name = _allocPrinceName(zi)
  const qualities = { talent: _rollPrinceTalent(mother.name), virtue: int(36, 55), lessons: 0 }
  const prince = { id, name, zi, gen, ...bornOf(mother), ...qualities }
  _capPrinceStats(prince)
  return prince
}
function bearPrince(mother: ConsortRecord, report: Report): void {
  const zi = _sonZi()
  const prince = newPrince(mother, zi, (S.generation ?? 0) + 1)
  const { id, name } = prince
  S.princes.push(prince)
  const where = '<span class="note">择傅教读在【宫闱▾·后宫】，建储在【宫闱▾·东宫】。</span>'
  report.line(`宫中喜讯：${mother.name}诞下皇子，赐名 <b>${name}</b>（${zi}字辈·${_mingZiWx(zi)}）。${where}`, undefined, [id])
}

// ---- their father reigns no more

interface Unborn {
  mother: ConsortRecord
  /** his name, and the character of his sons */
  father: string
  zi: string
}

/** Before another sits on the throne: the children whom the palace expects come all the same. */
export function noteUnborn(): void {
  const expecting = S.haremLadies.filter(({ withChild, dead }) => withChild && !dead)
  if (expecting.length) S.flags.unborn = [...(S.flags.unborn ?? []), ...expecting.map((mother) => ({ mother, father: emperorsName(), zi: _sonZi() }))]
}

/** A boy is of the emperor's own family if his father reigns again, or is a son of his; else of the clan. */
function bearLate({ mother, father, zi }: Unborn, report: Report): void {
  const tell = (child: string, { id, name }: ChildRecord, place: string): void =>
    report.line(`移宫时已有身孕的${mother.name}诞下一${child}，赐名 <b>${name}</b>——${place}。`, undefined, [id])
  if (chance(0.45)) return tell('女', newPrincess(mother), '养在宫中')
  const prince = newPrince(mother, zi, (S.generation ?? 0) + below(`朱${zi}`, emperorsName()))
  const son = S.princes.find(({ name }) => name === father)
  if (son) Object.assign(prince, { fatherId: son.id, fatherName: father })
  const relation = !son && father !== emperorsName() && kinTo(S.year, prince)
  if (relation) S.clanPrinces.push({ ...prince, relation })
  else S.princes.push(prince)
  tell('子', prince, relation ? `陛下添了一位${relation}，册入宗藩` : '册入皇嗣')
}

flagsHold({
  unborn: list(
    record<Unborn>({ mother: { id: '', name: '', title: '', favor: 50 }, father: '', zi: '慈' }, { mother: consortShape, father: text, zi: text }),
  ),
})
declare module '../../core/state' {
  interface Flags {
    /** expected when their father died or gave the throne away */
    unborn: Unborn[]
  }
}
