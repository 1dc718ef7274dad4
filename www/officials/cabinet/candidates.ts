import { S } from '../../core/state'
import { partyOf } from '../offices/parties'
import { _isWuOfficial } from '../register/calling'
import { dufuBusy, neigeHas } from '../register/duty'
import { frontierBusy } from '../register/frontier'
import type { OfficialRecord } from '../register/official'
import { isFree, leftCourt } from '../register/out-of-office'
import { pinOf, rankName } from '../register/ranks'
import { PIN_GATE } from '../register/roles'
import { campaigns } from '../register/seat-names'

// Who may enter the grand secretariat: men of letters, of high rank, who have proved themselves in it.

const PARTIES = ['东林', '浙党', '齐党', '楚党', '宣党', '昆党', '秦党', '中立']

/** how much experience a newly promoted man must have: the hard reigns ask for more */
const needed = (): number => (S.flags.ironman || S.flags.baishen ? 60 : 40)

export const _neigeBaseOk = (official: OfficialRecord): boolean =>
  isFree(official) &&
  !official.campaign &&
  !official.ledArmy &&
  !official.jingShuai &&
  !official.xianDom &&
  !official.nanjing &&
  !official._illRest &&
  !campaigns().some((army) => army?.liang?.id === official.id) &&
  S.shiboId !== official.id &&
  !neigeHas(official.id) &&
  !frontierBusy(official.id) &&
  !dufuBusy(official.id) &&
  !leftCourt(official.pos) &&
  !_isWuOfficial(official) &&
  PARTIES.includes(partyOf(official))

/** Why he cannot stand yet. */
export function _neigeWhy(official: OfficialRecord): string {
  const { ability = 0, exp = 0 } = official
  if (ability < 60) return '才未至六十'
  const rank = pinOf(official)
  if (rank > PIN_GATE.neige!.need!) return `品未至三品（现${rankName(rank)}）`
  return exp < needed() && rank > 2 ? `新进未历考绩（历练 ${Math.round(exp)}/${needed()}）` : ''
}

const MOST_NEAR = 12
export interface Standing {
  ready: OfficialRecord[]
  /** how many fall short of it, and the ablest of them */
  short: number
  near: OfficialRecord[]
}
export function candidates(): Standing {
  const spokenOf = S.officials.filter(_neigeBaseOk).map((official) => ({ official, why: _neigeWhy(official) }))
  const near = spokenOf.filter(({ why }) => why).map(({ official }) => official)
  return {
    ready: spokenOf.filter(({ why }) => !why).map(({ official }) => official),
    short: near.length,
    near: near.sort((one, other) => (other.ability ?? 0) - (one.ability ?? 0)).slice(0, MOST_NEAR),
  }
}
