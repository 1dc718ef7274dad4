import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { clamp } from '../../../core/keepers'
import { ops } from '../../../core/ops'
import { flagsHold } from '../../../core/saves/check'
import { list, number, record, whole } from '../../../core/saves/shapes'
import { gain, loss, S } from '../../../core/state'
import type { OfficialRecord } from '../../../officials/register/official'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { rise } from '../../memorials/session'
import { _ccAcct, _ccApplyAcct, type CourtAccount, noted } from '../accounts/account'
import { _ccMemAdd, _ccScriptFor, type CourtTopic, castOf, entrust, settle, unsettled } from '../topics'

// What the emperor can do with a topic. No screen in here: the stage and the simple mode both come to it.

export const BRUSHES = 4
/** what it costs him to read a matter through */
export const EFFORT = 2

/** The quarter's court is held: the quarter may end, and memorials that still wait are no longer read. */
export const holdCourt = rise
/** Nothing is left to settle: this quarter's court does not open again. */
export function closeIfSettled(): boolean {
  const over = !unsettled().length
  if (over) S.flags._ccQ = stampNow()
  return over
}
function done(): void {
  clamp()
  ops.save?.()
}

/** what has been done, as it is read out; then its figures */
export interface Outcome {
  cry: string
  said: string
  txt: string
}

// ---- his own ruling

export const brushes = (): number => S.flags._ccZhu ?? BRUSHES

export function whyNotRule(): string {
  if (brushes() <= 0) return '亲裁笔尽——余题回议题，点人名即可交办。'
  if (S.energy >= EFFORT) return ''
  return '精力不济——朱批须亲览细酌（每笔精力-2）。可【交司礼监代批】不费精力，或赴【内阁票拟】照准，或稍事休息再议。'
}

export type Approval = 'zhun' | 'huan'
const APPROVED = {
  zhun: { word: '准', said: '陛下亲断，部院奉行——不结恩于任何官，亦不授柄于任何党。' },
  huan: { word: '准·从缓', said: '陛下亲裁：事着施行，帑与规模俱从缓——徐徐图之，亦是圣算。' },
}
/** How the matter itself is settled by his own word. */
function _ccResolveAcct(topic: CourtTopic, how: Approval): { account: CourtAccount; said: string } {
  const account = _ccAcct(topic, how === 'huan' ? 'huan' : 'base')
  gain(S, 'authority', 1)
  return { account, said: APPROVED[how].said }
}

/** Takes a brush and his attention, and is carried out at once. */
export function rule(topic: CourtTopic, how: Approval): Outcome {
  S.flags._ccZhu = Math.max(0, brushes() - 1)
  loss(S, 'energy', EFFORT)
  const { account, said } = _ccResolveAcct(topic, how)
  _ccApplyAcct(account)
  settle(topic)
  const { word } = APPROVED[how]
  ops._sjLog(noted(`常朝·${topic.name}——${word}（亲裁）`, account))
  holdCourt()
  closeIfSettled()
  done()
  return { cry: `朱批：「${word}」`, said, txt: [account.txt, '亲裁皇威+1'].filter(Boolean).join(' · ') }
}

// ---- what settles nothing, each once a topic

export type Gesture = 'yi' | 'zhang' | 'liu'
interface Row extends Outcome {
  t: string
  /** carried out, it leaves this mark on the topic */
  mark: '_yi' | '_zhang' | '_liu'
  again: string
  act: (topic: CourtTopic) => void
}
export const GESTURES: Readonly<Record<Gesture, Row>> = {
  yi: {
    t: '驳回再议',
    mark: '_yi',
    again: '此题已驳回——票拟还在路上，催也无益。',
    cry: '驳回再议。',
    said: '部院重拟——来回的票拟，又要堆高一寸。',
    txt: '火候-8 · 皇威+1',
    act(topic) {
      loss(topic, 'hot', 8)
      gain(S, 'authority', 1)
    },
  },
  zhang: {
    t: '廷杖争臣',
    mark: '_zhang',
    again: '争臣已杖——一题一杖，再杖，史官笔下就是昏君了。',
    cry: '廷杖！',
    said: '{C}被拖下丹墀。班里有人数着棍子，数到后来，不数了。',
    txt: '皇威+2 · 党争+4 · 文官-3',
    act(topic) {
      topic._debated = 1
      gain(S, 'authority', 2)
      gain(S, 'partyHeat', 4)
      loss(S, 'wenguan', 3)
      const flogged = remonstrant(topic)
      if (flogged) S.flags._ccGrievance = [...(S.flags._ccGrievance ?? []), { name: flogged.name, what: '遭廷杖之辱，心实衔之' }]
    },
  },
  liu: {
    t: '留中不发',
    mark: '_liu',
    again: '此折已留中——匣子就那么大，压不下第二遍了。',
    cry: '留中不发。',
    said: '折子压进了匣里——事且悬着，火且焖着。',
    txt: '火候+12',
    act: (topic) => gain(topic, 'hot', 12),
  },
}
/** He who speaks third speaks against everyone: the rod is for him. Nobody in particular while the matter has not been argued. */
export const remonstrant = ({ cast }: CourtTopic): OfficialRecord | undefined => freeOfficial(cast?.C)

export function whyNotGesture(topic: CourtTopic, how: Gesture): string {
  if (topic[GESTURES[how].mark]) return GESTURES[how].again
  return how === 'zhang' && topic.cast?.C && !remonstrant(topic) ? '犯颜之人已不在朝班，无可施杖。' : ''
}
export function gesture(topic: CourtTopic, how: Gesture): Outcome {
  const { act, mark, cry, said, txt } = GESTURES[how]
  if (how === 'zhang') castOf(topic, _ccScriptFor(topic))
  topic[mark] = 1
  act(topic)
  done()
  return { cry, said: said.replace('{C}', remonstrant(topic)?.name ?? '争臣'), txt }
}

// ---- somebody else carries it out

/** Settled at the end of the quarter, by what he is worth. */
export function handOver(topic: CourtTopic, official: OfficialRecord): void {
  entrust(topic, official)
  gain(official, 'loyalty', 2)
  _ccMemAdd(official.name, '恩', 1)
  ops._sjLog(`常朝·${topic.name}——委 ${official.name} 承办（季末落账）`)
  holdCourt()
  closeIfSettled()
  done()
}

flagsHold({
  _ccZhu: whole(0, BRUSHES),
  _ccSessQ: number,
  _ccYuboQ: number,
  _hostHintN: number,
  _ccGrievance: list(record<{ name: string; what: string }>({ name: '', what: '' })),
})
declare module '../../../core/state' {
  interface Flags {
    /** vermilion brushes left in the quarter `_ccSessQ`, when its court was opened */
    _ccZhu: number
    _ccSessQ: QuarterStamp
    /** when a video told what was said after the court had risen */
    _ccYuboQ: QuarterStamp
    /** how many tasks he has given away on the stage, in the whole reign */
    _hostHintN: number
    /** who was wronged at court and will complain */
    _ccGrievance: { name: string; what: string }[]
  }
}
