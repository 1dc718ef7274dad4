import { portraitSrc } from '../../core/reign/portraits'
import type { Speaker } from '../../core/shell/decision'
import type { OfficialRecord } from '../register/official'

/** He stands beside the question that is about him. */
export const inPerson = (official: OfficialRecord): Speaker => ({
  src: portraitSrc(official.id, official),
  name: official.name,
  office: official.pos,
})
