import { provHeld, provinceNamed } from '../../core/reign/lands'
import { S } from '../../core/state'
import { governsBadly, hasWorsened } from '../register/governing'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { isAtSeaOrInFujian } from '../register/sea-lord'

// Every winter whoever serves in a province is judged by how it has fared since the last review. Nobody is moved here: a verdict waits
// for the emperor.

/** spared: a top graduate in his first years · struck: corrupt besides · recalled: twice in a row · weak: not up to his post */
export type Finding = 'good' | 'spared' | 'marked' | 'struck' | 'recalled' | 'weak'
export interface Verdict {
  id: string
  finding: Finding
  /** the seat that was judged */
  seat: string
  /** his province has fared badly, too */
  poor?: 1
  /** he governs it badly all the same; once he has left it, nobody could tell */
  doubted?: 1
}
export const seatOf = ({ post, postRole }: OfficialRecord): string => `${post ?? ''}·${postRole ?? ''}`

declare module '../register/official' {
  interface OfficialRecord {
    /** his province as the last review saw it */
    _kcBase?: { prov: string; unrest: number; disaster: boolean; dy: number }
    /** the year he entered office */
    _rzYear?: number
  }
}

const CORRUPT = 40

export function judge(): Verdict[] {
  const weak = new Set(leastAble())
  const verdicts: Verdict[] = []
  const find = (official: OfficialRecord, finding: Finding, poor?: boolean): void => {
    const doubted = finding === 'good' && governsBadly(official)
    verdicts.push({ id: official.id, finding, seat: seatOf(official), ...(poor && { poor: 1 }), ...(doubted && { doubted: 1 }) })
  }
  for (const official of S.officials) {
    if (!official.post || !isFree(official) || isAtSeaOrInFujian(official)) continue // no clerk takes his fleet from him
    const mark = markOf(official)
    const corrupt = (official.graft ?? 0) >= CORRUPT
    if (weak.has(official)) find(official, mark === 'poor' && corrupt ? 'struck' : 'weak', mark === 'poor')
    else if (mark === 'good') find(official, 'good')
    else if (mark === 'poor') find(official, poorFinding(official, corrupt), true)
  }
  return verdicts
}
function poorFinding(official: OfficialRecord, corrupt: boolean): Finding {
  const since = official._rzPostYear ?? official._rzYear
  if (official._dingjia && since !== undefined && S.year - since < 3) return 'spared'
  if (corrupt) return 'struck'
  return official._kcImpeach ? 'recalled' : 'marked'
}

const JUDGED_BY_ABILITY = ['知府', '道台', '知州']
/** Four at most; whom the emperor keeps in his post is none of them. */
function leastAble(): OfficialRecord[] {
  const weak = S.officials.filter(
    (official) =>
      isFree(official) && !official._liuren && official.post && JUDGED_BY_ABILITY.includes(official.postRole ?? '') && (official.ability ?? 50) < 45,
  )
  return weak.sort((one, other) => (one.ability ?? 50) - (other.ability ?? 50)).slice(0, 4)
}

/** What his province says for him or against him; the last that holds counts. In his first winter there it is only written down. */
function markOf(official: OfficialRecord): 'good' | 'poor' | undefined {
  const name = official.post!
  const province = provinceNamed(name)
  if (!province) return
  const before = official._kcBase
  const worse = hasWorsened(official)
  const now = { prov: name, unrest: province.unrest ?? 30, disaster: !!province.disaster, dy: province.disasterYrs ?? 0 }
  official._kcBase = now
  if (before?.prov !== name) return
  if (worse) return 'poor'
  if (before.disaster && !now.disaster) return 'good'
  if (now.unrest <= before.unrest - 4) return 'good'
  return holdsOut(name) ? 'good' : undefined
}
const BORDER = /辽东|山西|陕西|京师/
const COAST = /福建|广东|浙江|南直隶|山东/
/** A quiet year on the border, or on a coast that trades, is an achievement. */
function holdsOut(name: string): boolean {
  if (BORDER.test(name) && provHeld(name)) return true
  return COAST.test(name) && S.seaOpen >= 2 && S.foreign >= 55
}
