import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { type SeatName, wording } from '../register/seat-kind'
import { SEATS } from '../register/seats'

// Death and prison empty a seat at once; the quarter's report names the great ones that nobody has filled since.

interface Words {
  dead: string
  jailed: string
  so: string
}
const OF: { readonly [seat in SeatName]?: Words } = {
  garrisons: { dead: '卒于镇', jailed: '系诏狱', so: '其缺待补' },
  viceroys: { dead: '卒于军', jailed: '系狱', so: '督师出缺，边事孔棘，宜早廷推' },
  govGen: { dead: '卒于任', jailed: '系狱', so: '督印出缺，辖省群龙无首' },
  neiting: { dead: '身故', jailed: '系狱', so: '内廷出缺' },
  tutorId: { dead: '身故', jailed: '系狱', so: '教读中辍' },
}
const MOST = 3

export function tellVacated(report: Report): void {
  const vacated = S.vacated ?? []
  delete S.vacated
  const told = new Map<string, { id: string; titles: string[]; fate: string }>()
  for (const { seat, key, id } of vacated) {
    const kind = SEATS.find(({ name }) => name === seat)
    const words = OF[seat as SeatName]
    const official = S.officials.find((one) => one.id === id)
    if (!kind || !words || !official || isFree(official) || kind.taken!().some(([taken]) => taken === key)) continue
    const title = wording(kind.titles ?? kind.left, key, official).replace('·', '')
    const before = told.get(id + words.so)
    if (before) before.titles.push(title)
    else told.set(id + words.so, { id, titles: [title], fate: `${nameOf(official)}${fateOf(official, words)}——${words.so}` })
  }
  const lines = [...told.values()]
  if (!lines.length) return
  const named = lines.slice(0, MOST).map(({ titles, fate }) => titles.join('、') + fate)
  const ids = lines.map(({ id }) => id)
  report.line(`${named.join('；')}${lines.length > MOST ? `……凡 ${lines.flatMap(({ titles }) => titles).length} 缺` : ''}。`, 'warning', ids)
}
const IN_BED = /病|寿终|疫/
function fateOf({ dead, deathCause = '' }: OfficialRecord, words: Words): string {
  if (!dead) return words.jailed
  return !deathCause || IN_BED.test(deathCause) ? words.dead : deathCause
}
