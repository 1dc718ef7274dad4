import { int } from '../../core/random'
import { hasTech } from '../../core/reign/reforms'
import { doneWith } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { refreshWindow } from '../../core/shell/windows'
import { loss, S } from '../../core/state'
import { isTrueEunuch } from '../register/calling'
import { isSeated } from '../register/duty'
import { readSeats } from '../register/holding'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { _inGuozijian, type AcademyEnrolment } from '../register/readiness'
import { _offLine } from '../register/revealed'

// Once a year the academy takes the weakest of those who wait for a post, and the palace school the youngest eunuchs. They
// come back abler with the new year.

const ability = ({ ability = 50 }: OfficialRecord): number => ability
const listed = (pupils: readonly OfficialRecord[]): string => pupils.map((pupil) => `${nameOf(pupil)}（${_offLine(pupil, 'ability')}）`).join('、')
const names = (pupils: readonly OfficialRecord[]): string => pupils.map(nameOf).join('、')

function enrol(pupils: readonly OfficialRecord[], course: () => Omit<AcademyEnrolment, 'id' | 'until'>, remark: string): void {
  for (const pupil of pupils) {
    S.guozijian.push({ id: pupil.id, until: S.year + 1, ...course() })
    pupil.trait = `${pupil.trait ?? ''} ${remark}`.trim()
  }
}
function settle(notice: string): void {
  doneWith({ said: notice, ms: 4600 }, refreshWindow) // its button is spent for the year
}

function scholars(): OfficialRecord[] {
  const sitting = readSeats()
  return S.officials
    .filter((official) => isFree(official) && !official.post && official.persona !== 'eunuch' && ability(official) < 75)
    .filter((official) => /候|观政|翰林院(?:修撰|编修)/.test(official.pos ?? '') && !_inGuozijian(official))
    .filter((official) => !official._illRest && !isSeated(official, sitting)) // some lead an army though their title waits
    .sort((a, b) => ability(a) - ability(b))
    .slice(0, hasTech('guozikuoe') ? 6 : 3)
}
export function whyNoAcademy(): string {
  if (S.flags.gzjYear === S.year) return '今岁课士之期已开——国子监课业，来岁再行。'
  if (S.treasury < 8) return '国库不足 8 万两——监生廪饩、祭酒束脩皆无着落。'
  return scholars().length ? '' : '朝班中无可造就之材——须候任/观政/翰林而才未至七十五者，方可入监肄业。'
}

export function doGuozijian(): void {
  const why = whyNoAcademy()
  if (why) return tip(why)
  const pupils = scholars()
  loss(S, 'treasury', 8)
  S.flags.gzjYear = S.year
  enrol(pupils, () => ({ gain: int(3, 6), kind: '监' }), '今入国子监肄业。')
  S.log.push(`国子监课士：${names(pupils)}入监肄业`)
  settle(`诏下国子监：${listed(pupils)}入监肄业——期年课成，才具当进。（国库−8）`)
}

/** Those in the palace: who watches an army or a province reads there what he is sent. */
const eunuchs = (): OfficialRecord[] =>
  S.officials.filter((official) => isFree(official) && isTrueEunuch(official) && !/监军|镇守/.test(official.pos ?? ''))
const teachable = (official: OfficialRecord): boolean => ability(official) < 72 && !_inGuozijian(official)
export function whyNoPalaceSchool(): string {
  if (S.flags.nstYear === S.year) return '今岁内书堂课业已开——来岁再行。'
  if (S.neichu < 3) return '内帑不足 3 万两——内书堂笔墨膏火无着。'
  const known = eunuchs()
  if (!known.length) return '宫中尚无内侍可教——先于【厂卫】页【简拔内侍】，小火者入宫听用后，再送内书堂读书。'
  return known.some(teachable) ? '' : '内侍中无可教习者（须才未至七十二）。'
}

export function doNeishutang(): void {
  const why = whyNoPalaceSchool()
  if (why) return tip(why, 4200)
  const pupils = eunuchs()
    .filter(teachable)
    .sort((a, b) => (b.born || 1600) - (a.born || 1600) || ability(a) - ability(b))
    .slice(0, 2)
  loss(S, 'neichu', 3)
  S.flags.nstYear = S.year
  enrol(pupils, () => ({ gain: 4, kind: '堂', loy: 3 }), '今入内书堂读书。')
  S.log.push(`内书堂教习：${names(pupils)}读书`)
  settle(`内书堂开课：${listed(pupils)}入学读书——期年结业，才忠俱进。（内帑−3）`)
}

declare module '../../core/state' {
  interface Flags {
    /** the year of the last course at the academy, and at the palace school */
    gzjYear: number
    nstYear: number
  }
}
