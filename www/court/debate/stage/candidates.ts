import { stampNow } from '../../../core/calendar'
import { _ccOfficers } from '../../../officials/offices/at-court'
import { _isWuOfficial } from '../../../officials/register/calling'
import type { OfficialRecord } from '../../../officials/register/official'
import { _h } from '../pool'
import { _hostEval, type CourtTopic, spokenOf } from '../topics'

// Who could carry a topic out.

export interface Candidate {
  official: OfficialRecord
  prospect: ReturnType<typeof _hostEval>
}
/** First those whose office it is, then others: the same ones whenever he looks in a quarter. */
export function candidates(topic: CourtTopic, most = 6): Candidate[] {
  const absent = spokenOf(topic)
  const isFit = (official: OfficialRecord): boolean =>
    official.name !== topic.target && !absent.includes(official) && (topic.men === '军政' || !_isWuOfficial(official))
  const fit = _ccOfficers().filter(isFit)
  const concerned = fit.filter(({ pos }) => topic.rel.some((office) => pos.includes(office)))
  const lot = ({ id }: OfficialRecord): number => _h(`${topic.id}|${stampNow()}|${id}`)
  const others = fit.filter((official) => !concerned.includes(official)).map((official) => ({ official, drawn: lot(official) }))
  others.sort((a, b) => a.drawn - b.drawn)
  return [...concerned, ...others.map(({ official }) => official)]
    .slice(0, most)
    .map((official) => ({ official, prospect: _hostEval(official, topic) }))
}
