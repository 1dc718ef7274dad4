import { chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import type { Report } from '../../core/report'
import { gain, loss, own, S } from '../../core/state'
import { sundry } from '../../core/sundries'
import { _abCap, _isVillain, isTrueEunuch } from '../register/calling'
import { isCensured } from '../register/done-well'
import { postOf, readSeats, seatsOf } from '../register/holding'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _posIdle, freeOfficial, isFree } from '../register/out-of-office'
import type { SeatName } from '../register/seat-kind'

// Who has studied comes back, and who has served a year has learnt from it.

export function endCourses(report: Report): void {
  const ended = S.guozijian.filter(({ until }) => until <= S.year)
  S.guozijian = S.guozijian.filter((course) => !ended.includes(course))
  for (const { id, gain: by, kind, loy } of ended) {
    const official = freeOfficial(id)
    if (!official || _posIdle(official.pos)) continue // struck off or gone home meanwhile
    grow(official, by, _abCap(official))
    if (loy) gain(official, 'loyalty', loy)
    const name = nameOf(official)
    const course = kind === '考满' ? `吏部课成：${name}肄业期满` : `国子监课成：${name}期满出监`
    const told = kind === '堂' ? `内书堂结业：${name}期满出堂` : course
    report.line(`${told}，才具大进（才+${by}${loy ? `、忠+${loy}` : ''}）。`, 'terms', [id])
  }
}
export function grow(official: OfficialRecord, by: number, most: number): void {
  gain(official, 'ability', by, most)
  if (official.baseAb !== undefined) gain(official, 'baseAb', by, most)
}

// ---- experience

const IN_THE_FIELD: readonly SeatName[] = ['post', 'genProv', 'shoubeiFu', 'garrisons', 'viceroys']
const HEADS = ['巡抚', '布政使', '总兵']

export function gainExperience(): void {
  const sitting = readSeats()
  for (const official of S.officials) {
    const { exp = 0, postRole, shoubeiFu } = official
    if (!isFree(official) || exp >= 100 || !seatsOf(official, sitting).some(({ kind }) => IN_THE_FIELD.includes(kind.name))) continue
    official.exp = Math.min(100, fmtN(exp + (shoubeiFu || HEADS.includes(postRole ?? '') ? 2.5 : 1.5)))
  }
}

const LEARNT = 82
export function growAbilities(report: Report): void {
  const sitting = readSeats()
  const grown: OfficialRecord[] = []
  for (const official of S.officials) {
    official.ability ??= 50
    if (!isFree(official) || official.ability >= LEARNT || !chance(0.25) || !postOf(official, sitting)) continue
    grow(official, 1, LEARNT)
    // of the palace the ministry says nothing, and it praises nobody whom it condemns
    if (!isTrueEunuch(official) && !isCensured(official) && !_isVillain(official)) grown.push(official)
  }
  const first = grown.slice(0, 3)
  const ids = first.map(({ id }) => id)
  if (ids.length) report.line(`吏部考功：${first.map(nameOf).join('、')}${grown.length > 1 ? '等' : ''}历练既久，才具渐进。`, 'terms', ids)
}

// ---- what the small offices do for their province in a year

const DEPUTIES: Readonly<Record<string, { tax?: number; calm?: number; morale?: number }>> = {
  道台: { tax: 0.3, calm: 0.3 },
  知州: { morale: 0.2 },
  县丞: { calm: 0.2 },
  主簿: { calm: 0.1 },
}
const MOST_TAX = 3

export function countDeputies(report: Report): void {
  let taxes = 0
  for (const official of S.officials) {
    const province = own(S.provinces, official.post ?? '')
    const { tax = 0, calm = 0, morale = 0 } = own(DEPUTIES, official.postRole ?? '') ?? {}
    if (!province || !isFree(official)) continue
    taxes += tax
    if (calm) loss(province, 'unrest', calm, 5)
    if (morale) gain(province, 'morale', morale, 90)
  }
  if (taxes) sundry(report, '诸道解银', { treasury: fmtN(Math.min(taxes, MOST_TAX)) })
}
