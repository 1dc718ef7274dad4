import { ops } from '../../core/ops'
import { _onceMark } from '../../core/reign/once'
import { doneWith } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { gain, loss, S } from '../../core/state'
import { appointed } from '../../officials/register/appointed'
import { speakLast, whoIsChiefNow } from '../../officials/register/cabinet'
import { cvAdd } from '../../officials/register/career'
import { frontierBusy, relieveActing, SLOT_NAME } from '../../officials/register/frontier'
import { moveLoyalty } from '../../officials/register/hearts'
import { AT_COURT, vacateOffice } from '../../officials/register/leaving'
import { nameOf } from '../../officials/register/names'
import type { OfficialRecord } from '../../officials/register/official'
import { freeOfficial } from '../../officials/register/out-of-office'
import { _quanSkipWhy } from '../../officials/register/readiness'
import { comeBack } from '../../officials/viceroys/returning'
import { ROLE } from './candidates'
import { nominated } from './nomination'
import { holderOf, postTitle, type Slot } from './towns'

// Posts at the frontier change hands. A viceroy leads his ministry from afar; everyone else gives up what he held.

export function done(said: string, ms = 3600): void {
  doneWith({ said, ms }, ops.showFrontier)
}
function refuse(why: string): void {
  ops.showFrontier()
  tip(why)
}

/** Writes him into the register; where he was before, he has left. */
export function takeSeat(official: OfficialRecord, place: string, slot: Slot): void {
  if (slot === 'du') S.viceroys[place] = official.id
  else S.garrisons[place] = { ...S.garrisons[place], [slot]: official.id }
  official.pos = postTitle(place, slot)
}
function emptySeat(place: string, slot: Slot): OfficialRecord | undefined {
  const holder = holderOf(place, slot)
  if (slot === 'du') delete S.viceroys[place]
  else delete S.garrisons[place]?.[slot]
  return holder
}

export function frontierAppoint(id: string): void {
  const post = nominated()
  if (!post) return
  const { place, slot } = post
  const official = freeOfficial(id)
  if (!official || frontierBusy(id)) return refuse('此人已不可使。')
  const name = nameOf(official)
  const why = _quanSkipWhy(official, ROLE[slot])
  if (why) return refuse(`${name}：${why}`)
  const left = vacateOffice(id, slot === 'du' ? AT_COURT : []).join('、')
  speakLast(id)
  takeSeat(official, place, slot)
  const relieved = relieveActing(id, place, slot)
  const isFirst = _onceMark(official, 'bf')
  moveLoyalty(official, isFirst ? 3 : 1)
  if (isFirst) gain(S, 'army', 1)
  const title = postTitle(place, slot, '')
  const kept = (official.heldAfar ?? []).join('、')
  S.log.push(`以${name}为${title}${kept && `（加衔出镇，${kept}遥领如故）`}${left && `（解其${left}任）`}`)
  cvAdd(official, `拜${title}${kept && '（加衔出镇）'}`)
  const handed = relieved ? `前署 ${nameOf(relieved)} 交印还朝，候用。` : ''
  const promised = handed + appointed(official)
  done(`${name} 拜${title}${kept && `，加衔出镇——${kept}之任遥领如故`}——望阙叩谢，即日赴镇。${promised}`)
}

export function frontierDismiss(place: string, slot: Slot): void {
  const official = emptySeat(place, slot)
  loss(S, 'army', 1)
  if (!official) return done('已罢。')
  const { neigeId } = S
  vacateOffice(official.id)
  official.pos = '革职闲住'
  moveLoyalty(official, -5)
  const name = nameOf(official)
  S.log.push(`夺${name}${SLOT_NAME[slot]}职`)
  cvAdd(official, `夺${postTitle(place, slot, '')}职，革职闲住`)
  done(`${name} 奉诏回籍——边镇缺官，须早补授。${whoIsChiefNow(neigeId)}`)
}

export function frontierRecall(place: string, slot: Slot): void {
  const official = emptySeat(place, slot)
  if (!official) return done('已召还。')
  const kept = comeBack(official, 1)
  const name = nameOf(official)
  S.log.push(`召${name}入朝——${kept ? `解督印，${kept}本任如故` : '候任京师'}`)
  const home = kept ? `解督印，${kept}本任如故` : '候任京师，可另铨他职'
  done(`${name} 奉诏入朝——${home}。该镇之缺，即于本页点阙简补，勿使边备久虚。`)
}
