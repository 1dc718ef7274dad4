import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { clamp } from '../../../core/keepers'
import { ops } from '../../../core/ops'
import { southernScenario } from '../../../core/reign/south'
import { flagsHold } from '../../../core/saves/check'
import { number, whole } from '../../../core/saves/shapes'
import { gain, loss, S } from '../../../core/state'
import { drafter } from '../../../officials/offices/cabinet'
import { _ccAcct, _ccApplyAcct, type CourtAccount, noted } from '../accounts/account'
import { closeIfSettled, holdCourt } from '../stage/rulings'
import { type CourtTopic, settle, unsettled } from '../topics'
import { isThisQuarters } from './ways'

// What the grand secretariat recommends for the topics that are left: he follows it, or corrects it with his own hand.

/** who lays the recommendations before him, '' when nobody is left to write any */
export const presenter = (): string => drafter()?.name ?? ''

export function _ccPiaoyiWhy(): string {
  if (!unsettled().length) return '事无剩者——诸题俱已议毕。'
  if (presenter()) return ''
  // in exile the grand secretaries lead armies, or teach
  const nobody = southernScenario() ? '阁中无人掌票，诸题无人汇拟' : '内阁无票拟之臣——阁臣俱空，诸题无人汇拟'
  return `${nobody}。赴【官员】补阁。`
}
export const whyNotRevise = (): string => (S.energy >= 1 ? '' : '精力不济——改票须亲览细酌，改日再批。')
/** Only the first correction of a quarter is talked about. */
export const impresses = (): boolean => S.flags._gaiQ !== stampNow()

/** Two recommendations that he follows win the civil officials a point. */
function follow(topic: CourtTopic): CourtAccount {
  const account = carryOut(topic, 'zhun')
  const followed = (S.flags._pyAcc ?? 0) + 1
  S.flags._pyAcc = followed % 2
  if (followed >= 2) gain(S, 'wenguan', 1)
  return account
}
function carryOut(topic: CourtTopic, how: 'zhun' | 'gai'): CourtAccount {
  const account = _ccAcct(topic)
  topic._piaoyi = how
  _ccApplyAcct(account)
  settle(topic)
  return account
}

/** True when nothing is left to settle. Topics of an earlier quarter neither hold nor close the court of this one. */
function noteHeld(log: string): boolean {
  ops._sjLog(log)
  if (isThisQuarters()) {
    holdCourt()
    closeIfSettled()
  }
  clamp()
  ops.save?.()
  return !unsettled().length
}

/** what is said of it, and whether it was the last one */
export interface Settled {
  said: string
  over: boolean
}
export function approve(topic: CourtTopic): Settled {
  const account = follow(topic)
  const said = `票拟照准：「${topic.name}」——阁票称善，部院奉行（政归内阁——每照准两件，文官+1）。`
  return { said, over: noteHeld(noted(`常朝·${topic.name}——票拟照准`, account)) }
}
export function revise(topic: CourtTopic): Settled {
  const raised = impresses()
  loss(S, 'energy', 1)
  const account = carryOut(topic, 'gai')
  if (raised) gain(S, 'authority', 1)
  S.flags._gaiQ = stampNow()
  const said = `亲裁改票：「${topic.name}」——陛下手定，部院奉行${raised ? '（皇威+1）' : ''}。`
  return { said, over: noteHeld(noted(`常朝·${topic.name}——亲裁改票`, account)) }
}
export function approveAll(): Settled {
  const topics = unsettled()
  const many = topics.length
  const figures = topics.flatMap((topic) => {
    const { owed } = follow(topic)
    return owed ? `${topic.name}，${owed}` : []
  })
  const said = `悉照票拟——${many} 件一日而毕。阁臣拟得、陛下批得，部院奉行有日矣。（票拟不加皇威，然政柄渐归内阁——每照准两件，文官+1；恩自上出者，唯亲裁耳）`
  return { said, over: noteHeld(noted(`常朝——余 ${many} 题悉照票拟`, { owed: figures.join('；') })) }
}

flagsHold({ _pyAcc: whole(0, 1), _gaiQ: number })
declare module '../../../core/state' {
  interface Flags {
    /** a recommendation that he has followed and that waits for a second one, whichever quarter brings it */
    _pyAcc: number
    /** when he last corrected one */
    _gaiQ: QuarterStamp
  }
}
