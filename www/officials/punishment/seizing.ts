import { change } from '../../core/effects'
import { bump } from '../../core/keepers'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { courtCity } from '../../core/reign/south'
import { doneWith } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { loss, S } from '../../core/state'
import { partyOf } from '../offices/parties'
import { whoIsChiefNow } from '../register/cabinet'
import { moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, isFree } from '../register/out-of-office'
import { jail } from '../register/prison'
import { isOnFile } from '../register/secret-file'
import { courtShift } from '../trust/trust'
import { breakPromise, dlgMark } from '../voices/memory'
import { _seizeBacklash } from './backlash'
import { _seizeCalc, _seizeSpreeHit, countSeizure, isBlessed } from './estimate'

// The two ways to a corrupt man's house: tonight, or after a trial.

/** so corrupt that nobody asks for a proof */
const NOTORIOUS = 50
/** What is proven, or plain to everyone, nobody calls wanton. */
export const isFounded = (official: OfficialRecord): boolean => (official.graft ?? 25) >= NOTORIOUS || isOnFile(official)

export function tooWeak(): string {
  if (S.authority < 35) return '权威不足（须≥35）。'
  return S.intel < 20 ? '厂卫羸弱（须≥20）。' : ''
}

/** `dbl`: whoever counted the silver had nothing to hide it behind. */
export function graftActDo(id: string, dbl = false): void {
  const official = freeOfficial(id)
  if (!official) return tip('其人已不在朝——或先已得罪去，缇骑扑了个空。')
  if (tooWeak()) return tip(tooWeak())
  const { gross, seize0, chainK } = _seizeCalc(official)
  const silver = dbl ? fmtN(seize0 * 2) : seize0
  const founded = isFounded(official)
  const party = partyOf(official)
  const name = nameOf(official)
  countSeizure()
  const spree = _seizeSpreeHit()
  const fate = lockUp(official, silver, '抄家之旨')
  Object.assign(official, { graft: 0, graftAcc: 0 })
  dlgMark(official, 'chao', 2)
  change({ neichu: silver, people: 2, authority: founded ? 1 : -4, intel: -5 })
  if (!isBlessed()) change(party === '宦官' ? { eunuch: founded ? -6 : -10 } : { wenguan: founded ? -1 : -7 })
  for (const other of S.officials.filter(isFree)) {
    if (partyOf(other) === party) moveLoyalty(other, founded ? -2 : -6)
    else if (founded) moveLoyalty(other, 1)
    loss(other, 'graft', 1)
  }
  courtShift(founded ? -2 : -5)
  bump('graft')
  ops.MZCZ_ACH.add('ach_jinyi')
  S.log.push(`抄${name}家，籍没${silver}万（估${gross}）`)
  _seizeBacklash(party)
  const told = [
    `诏狱缇骑夜出，${name}就逮。估产${gross}万，实入内帑 ${silver} 万`,
    dbl ? '——广告之间尽数清点，中饱无所容' : '——余为缇骑中饱',
    chainK < 1 && '（墨吏闻风移产，抄获转薄）',
    `。${courtCity()}有人称快，朝堂为之悚然`,
    !founded && '，清议攻讦「妄籍」',
    '。',
  ]
  settle(told.filter(Boolean).join('') + fate + spree, 4800)
}

/** His house is sealed; what it holds is taken when the trial has found him guilty. */
export function graftJail(id: string): void {
  const official = freeOfficial(id)
  if (!official) return tip('其人已不在朝。')
  if (tooWeak()) return tip(tooWeak())
  const { seize0 } = _seizeCalc(official)
  const party = partyOf(official)
  const name = nameOf(official)
  countSeizure()
  const spree = _seizeSpreeHit()
  const fate = lockUp(official, seize0, '收系之旨')
  official._houju = 1
  for (const other of S.officials) if (isFree(other) && partyOf(other) === party) moveLoyalty(other, -2)
  change({ intel: -5, people: 1 })
  S.log.push(`收系 ${name} 候鞫`)
  settle(
    `缇骑奉旨收系——${name}下诏狱候鞫，<b>家产查封未籍</b>。三法司会勘在即：赃实则籍没入库（约 ${seize0} 万），赃虚则还其清白。依法查抄，清议无词（同党忠−2 · 文官不损 · 厂卫−5）。${fate}${spree}`,
    5200,
  )
}

/** Returns what else there is to tell: a word broken, another first minister. */
function lockUp(official: OfficialRecord, silver: number, order: string): string {
  const { neigeId } = S
  const { graft = 25, graftAcc = 0 } = official
  const broken = breakPromise(official, order)
  jail(official, graft >= NOTORIOUS ? '蠹国' : '贪墨')
  Object.assign(official, { _graftSeized: fmtN(graft + graftAcc), _seizeAmt: silver })
  return whoIsChiefNow(neigeId) + broken
}

function settle(said: string, ms: number): void {
  doneWith({ said, ms }, ops.showMain)
}
