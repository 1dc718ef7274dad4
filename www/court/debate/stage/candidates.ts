import { stampNow } from '../../../core/calendar'
import { _ccOfficers } from '../../../officials/offices/at-court'
import type { OfficialRecord } from '../../../officials/register/official'
import { _h } from '../pool'
import { _hostEval, type CourtTopic } from '../topics'

// Who could carry a topic out.

const MILITARY = /总兵|参将|副将|游击|守备|都督/
const soldier = ({ faction = '', pos = '' }: OfficialRecord): boolean => faction.includes('军') || MILITARY.test(pos)

export interface Candidate {
  official: OfficialRecord
  prospect: ReturnType<typeof _hostEval>
}
/** First those whose office it is, then others: the same ones whenever he looks in a quarter. */
export function candidates(topic: CourtTopic, most = 6): Candidate[] {
  const fit = _ccOfficers().filter((official) => official.name !== topic.target && (topic.men === '军政' || !soldier(official)))
  const concerned = fit.filter(({ pos }) => topic.rel.some((office) => pos.includes(office)))
  const lot = ({ id }: OfficialRecord): number => _h(`${topic.id}|${stampNow()}|${id}`)
  const others = fit.filter((official) => !concerned.includes(official)).map((official) => ({ official, drawn: lot(official) }))
  others.sort((a, b) => a.drawn - b.drawn)
  return [...concerned, ...others.map(({ official }) => official)]
    .slice(0, most)
    .map((official) => ({ official, prospect: _hostEval(official, topic) }))
}
