import { guard } from '../../core/guard'
import type { Report } from '../../core/report'
import { notedPerson } from '../../core/shell/mentions'
import { S } from '../../core/state'
import { whoIsChiefNow } from '../register/cabinet'
import { die } from '../register/death'
import { _fuwenTag } from '../register/death-words'
import { inOffice } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { dlgLastWords } from '../voices/speaking'

// How the quarter's report speaks of the dying and the dead. Whatever says 讣闻 is gathered into one window after it.

export const called = ({ id, name }: OfficialRecord): string => `<b>${notedPerson(id, name)}</b>`

const MOST_HEARD = 3
export interface Passing {
  cause: string
  /** follows his name and office */
  told: string
  /** what the annals say of him */
  annals?: string
  kind?: 'warning'
}
export function passAway(report: Report, official: OfficialRecord, { cause, told, annals, kind }: Passing): void {
  const { neigeId } = S
  const office = inOffice(official)
  const chief = neigeId === official.id && !office.includes('首辅') ? '内阁首辅·' : '' // his ministry alone would not tell whose seat falls vacant
  const who = `${called(official)}（${chief}${office}）`
  die(official, cause)
  withdrawWarnings(report, official)
  const words = guard('deathbed', () => lastWords(report, official, cause))
  const lines = [`讣闻${_fuwenTag(cause)}：${who}${told}`, annals, words && `【遗言】${words}`, whoIsChiefNow(neigeId)]
  report.line(lines.filter(Boolean).join('<br>'), kind ? `${kind} gone` : 'gone', [official.id])
}

/** Nobody is warned of a man who is told to be dead in the same report. */
export function withdrawWarnings(report: Report, official: OfficialRecord): void {
  for (const line of report.lines.filter(({ kind, ids }) => kind === 'lasting' && ids?.includes(official.id))) {
    line.ids = line.ids!.filter((id) => id !== official.id) // a list loses his name when the report is written
    if (!line.ids.length) report.lines.splice(report.lines.indexOf(line), 1)
  }
}

/** In one winter nobody dies with another's gesture, and all after the first few die in silence: the last words of a dozen would
 * move nobody. */
function lastWords(report: Report, official: OfficialRecord, cause: string): string {
  const told = report.lines.filter(({ text }) => text.includes('【遗言】'))
  if (told.length >= MOST_HEARD) return ''
  return dlgLastWords(official, cause, (gesture) => told.some(({ text }) => text.includes(`【遗言】${gesture}`)))
}
