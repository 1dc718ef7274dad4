import type { Markup } from '../../core/markup'
import { portraitSrc } from '../../core/reign/portraits'
import { shownSpeaker } from '../../core/shell/decision'
import { S } from '../../core/state'
import { isFree } from '../../officials/offices/at-court'
import type { CourtMemorial } from './row'

/** An official whom the memorial's heading names stands beside it. */
export function speakerOf({ from, title }: CourtMemorial): Markup | undefined {
  const named = (name: string): boolean => name.length > 1 && (from.endsWith(`·${name}`) || title.startsWith(`${name} `))
  const speaker = S.officials.find((official) => isFree(official) && named(official.name))
  if (!speaker) return undefined
  const office = from.endsWith(speaker.name) ? from.slice(0, -speaker.name.length - 1) : speaker.pos
  return shownSpeaker({ src: portraitSrc(speaker.id, speaker), name: speaker.name, office })
}
