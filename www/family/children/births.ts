import { chance, int } from '../../core/random'
import type { Report } from '../../core/report'
import { gain, S } from '../../core/state'
import type { ChildRecord, ConsortRecord } from '../person'
import { _capPrinceStats, _rollPrinceTalent } from './growth'
import { _allocPrinceName, _allocPrincessName, _mingZiWx, _sonZi, childId } from './names'

/** Called once by every settlement: whose time has come gives birth. */
export function resolveHaremBirths(report: Report): void {
  for (const mother of S.haremLadies) {
    if (!mother.withChild || mother.dead) continue
    mother.birthIn = (mother.birthIn ?? 1) - 1
    if (mother.birthIn > 0) continue
    delete mother.withChild
    delete mother.birthIn
    if (chance(0.45)) bearPrincess(mother, report)
    else bearPrince(mother, report)
    gain(S, 'harem', 4)
    gain(mother, 'favor', 5)
  }
}

const bornOf = ({ id, name, title }: ConsortRecord): Omit<ChildRecord, 'id' | 'name'> => ({
  mother: name,
  motherId: id,
  motherTitle: title,
  born: S.year,
  quarter: S.quarter,
})

function bearPrincess(mother: ConsortRecord, report: Report): void {
  const id = childId('prin')
  const name = _allocPrincessName()
  const princess = { id, name, ...bornOf(mother), talent: int(40, 69), virtue: int(45, 69) }
  _capPrinceStats(princess)
  S.princesses.push(princess)
  report.line(`宫中喜讯：${mother.name}诞下公主，赐名 <b>${name}</b>。坤德含章，及笄之后可议下嫁——联姻勋戚大臣，亦固人心之一术。`, undefined, [id])
}

function bearPrince(mother: ConsortRecord, report: Report): void {
  const zi = _sonZi()
  const id = childId('prince')
  const name = _allocPrinceName(zi)
  const qualities = { talent: _rollPrinceTalent(mother.name), virtue: int(36, 55), lessons: 0 }
  const prince = { id, name, zi, gen: (S.generation ?? 0) + 1, ...bornOf(mother), ...qualities }
  _capPrinceStats(prince)
  S.princes.push(prince)
  const where = '<span class="note">择傅教读在【宫闱▾·后宫】，建储在【宫闱▾·东宫】。</span>'
  report.line(`宫中喜讯：${mother.name}诞下皇子，赐名 <b>${name}</b>（${zi}字辈·${_mingZiWx(zi)}）。${where}`, undefined, [id])
}
