import { type QuarterStamp, stampNow } from '../../core/calendar'
import { pick } from '../../core/random'
import { flagsHold } from '../../core/saves/check'
import { list, text } from '../../core/saves/shapes'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import { rewards } from '../../core/videos/reward'
import { inOffice } from './names'
import type { OfficialRecord } from './official'
import { isFree } from './out-of-office'
import { isChild } from './readiness'

// Whose graft is proven on paper. His house can be searched without an outcry.

/** The register knows some who are still children: nobody has bribed them. */
export const canBeSuspected = (official: OfficialRecord): boolean => isFree(official) && !isChild(official)

export const isOnFile = ({ id }: OfficialRecord): boolean => !!S.flags.miFangIds?.includes(id)
export function putOnFile(official: OfficialRecord): void {
  if (!isOnFile(official)) S.flags.miFangIds = [...(S.flags.miFangIds ?? []), official.id]
}

const MOST_CORRUPT = 3
function suspects(): OfficialRecord[] {
  const found = S.officials.filter((official) => canBeSuspected(official) && official.graft >= 35 && !isOnFile(official))
  return found.sort((a, b) => b.graft - a.graft).slice(0, MOST_CORRUPT)
}

const videos = rewards({
  watchAdMidang: {
    slot: '缇骑秘档 · 录贪在册',
    unwatched: '片花未观毕，秘档焚了。',
    whyNot: () =>
      (S.flags.adMidang === stampNow() && '本季秘档已呈——缇骑查访，亦须时日。') || (!suspects().length && '缇骑遍察朝班——目下无可录之墨。'),
    grant() {
      const found = pick(suspects())
      S.flags.adMidang = stampNow()
      putOnFile(found)
      S.log.push(`缇骑秘档：${found.name}贪墨在录`)
      tip(
        `缇骑秘档呈上：<b>${found.name}</b>（${inOffice(found)}）贪墨事证已录在册——按图拿问，清议无可驳（抄之：同党忠仅-2、文官不损）。可赴厂卫【府县廉贪】或官员档发落。`,
        5600,
      )
    },
  },
})

flagsHold({ miFangIds: list(text) })
type Videos = typeof videos
declare module '../../core/ops' {
  interface Ops extends Videos {}
}
declare module '../../core/state' {
  interface Flags {
    miFangIds: string[]
    adMidang: QuarterStamp
  }
}
