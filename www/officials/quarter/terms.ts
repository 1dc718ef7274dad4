import { _q4, _q4Now, type QuarterStamp, stampNow } from '../../core/calendar'
import { int } from '../../core/random'
import { officialAge } from '../../core/reign/age'
import { inSouth } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { gain, loss, S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { _inOffice, atCourt } from '../offices/at-court'
import { noteCall } from '../register/at-disposal'
import { _isVillain, isTrueEunuch } from '../register/calling'
import { cvAdd } from '../register/career'
import { isCensured, isPraised, isPraiseworthy } from '../register/done-well'
import { _xingquVacate } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _posIdle, awaitsVerdict } from '../register/out-of-office'
import { pinCapFull, pinOf, rankName } from '../register/ranks'
import { _offShown } from '../register/revealed'
import type { Court } from './service'

// A term is over when his experience is full. The ministry then promotes him, holds him back or demotes him; from the
// third rank on only the emperor promotes.

/** the ability that the next rank asks, by the present one */
const ASKED: Readonly<Record<number, number>> = { 7: 70, 6: 75, 5: 80, 4: 80 }
/** what is left of his experience when he is held back: by a mark against him, for want of ability */
const MARKED = 40
const HELD_BACK = 55

export function completeTerm(official: OfficialRecord, court: Court, report: Report): void {
  const { pin, exp = 0, pos, retired, _liuren } = official
  if (!pin || exp < 100 || retired || _posIdle(pos) || awaitsVerdict(official) || /致仕|归田/.test(pos ?? '')) return
  if (pin <= 3) return awaitFavour(official, report)
  if (_liuren) return

  const tell = (text: string): void => report.line(`${judgeOf(official)}考满：${nameOf(official)}${text}`, 'terms', [official.id])
  if (official.ability < (ASKED[pin] ?? 0)) return holdBack(official, tell)
  if (pin >= 7 && !official._sediment) {
    official._sediment = 1
    official.exp = HELD_BACK
    const reason = officialAge(official) < 40 ? '资历尚浅，命再历一考，以老其才' : '位在七品以下，例须两考方迁，命再历一考'
    return tell(`${meritOf(official)}${reason}。`)
  }
  delete official._sediment
  if (official._pinPenalty) return court.venal ? stall(official, WASHING, report) : washPenalty(official, tell)
  if (official._kcImpeach) {
    official.exp = MARKED
    if (inSouth()) official._kcImpeach = 0 // no review will ever clear him there
    return report.line(`${nameOf(official)}考成记过在身——${inSouth() ? SERVED_OFF : untilReview()}。`, 'terms', [official.id])
  }
  if (pin === 4 && pinCapFull(3)) return court.venal ? stall(official, TO_THIRD, report) : exceedQuota(official, tell)
  if (court.venal) return stall(official, RISING, report)
  promote(official, tell)
  if (official.pin! <= 5) callToCourt(official, report)
}

const SERVED_OFF = '南渡以来岁考停行，此考抵销前过；今次不迁其阶，下考再迁'
/** The next one is read right after this in winter. */
const untilReview = (): string => (S.quarter === 4 ? '是年不迁其阶，且看岁终考语' : '本年不迁其阶，观其后效')

type Tell = (text: string) => void
/** The winter's review may just have condemned him, or the next will. */
const meritOf = (official: OfficialRecord): string => (isCensured(official) || _isVillain(official) ? '' : '绩称厥职——然')
/** The ministry has no say over who serves in the palace. */
const judgeOf = (official: OfficialRecord): string => (isTrueEunuch(official) ? '司礼监' : '吏部')

// ---- held back

function holdBack(official: OfficialRecord, tell: Tell): void {
  official.exp = HELD_BACK
  const sent = sendToAcademy(official)
  const praised = isPraised(official) // the same ministry does not call him unfit in the same year
  const why = praised ? `${isPraiseworthy(official) ? '政声虽著，' : ''}才具未充` : '才不称职'
  if (sent) tell(`${why}——${official.post ? '命在任' : '诏入国子监'}肄业，岁终课成。`)
  const unfit = praised ? '历练未足' : '不称其职'
  const { pin, ability, _pinPenalty = 0 } = official
  if (pin === 4 && ability < 60) {
    const rank = pinOf(official)
    if (_pinPenalty >= 4) {
      return tell(`才具${_offShown(official, 'ability')}而${unfit}——然贬罚已加至四等，衔无可再贬，命戴罪留任；陛下若要究治，惟廷杖、革职耳。`)
    }
    if (rank < 9) {
      official._pinPenalty = _pinPenalty + 1
      const lowered = rankName(pinOf(official))
      cvAdd(official, `考满不称，降${lowered}`)
      return tell(`才具${_offShown(official, 'ability')}而居${rankName(rank)}——${unfit}，循例降${lowered}。`)
    }
  }
  if (!sent && !official.pos?.includes('考满入朝')) {
    // whoever was called to court for something better has just been praised
    const next = rankName(pin! - 1)
    tell(
      `${meritOf(official)}才具${_offShown(official, 'ability')}未称${next}之任，命仍其阶，待历练成才（${isTrueEunuch(official) ? '可入内书堂' : '可入国子监、外放磨砺'}，或陛下特擢）。`,
    )
  }
}
/** Nobody is called to his books from an army or from his sickbed. A soldier who waits for a command goes, whatever his title. */
function sendToAcademy(official: OfficialRecord): boolean {
  const { id, persona, post, campaign, _illRest } = official
  const isAfar = campaign || (!post && _inOffice(official) && !atCourt(official))
  if (persona === 'eunuch' || isAfar || _illRest || S.guozijian.some((enrolment) => enrolment.id === id)) return false
  const until = S.year + (S.quarter === 4 ? 2 : 1) // who is sent in winter would be back on the same page
  S.guozijian.push({ id, until, gain: int(3, 5), kind: '考满' })
  return true
}

const RISING = '绩当迁而迁稽——堂官贪墨，品阶不动，铨政浊矣。'
const TO_THIRD = '绩当迁三品而稽——堂官贪墨，品阶不动，铨政浊矣。'
const WASHING = '绩当洗罚而稽——堂官贪墨，罚不得洗，资历按下。'
/** Nobody has paid the minister. */
function stall(official: OfficialRecord, why: string, report: Report): void {
  official.exp = MARKED
  report.line(`<span class="down">吏部考功鬻滥：${nameOf(official)}${why}</span>`, 'terms', [official.id])
}

// ---- rewarded

/** Who robs his people for all to see, or is condemned by another review, rises by his years alone. */
const earned = (official: OfficialRecord): string => (isPraiseworthy(official) ? '绩著' : '历俸期满')

function washPenalty(official: OfficialRecord, tell: Tell): void {
  official.exp = 0
  official._pinPenalty!--
  const left = official._pinPenalty
  tell(
    `${earned(official)}${left ? `而前贬未销——功过相抵，减罚一等（罚剩 ${left}），不迁其阶，罚尽再迁` : '——功过相抵，前贬至此销尽；今次不迁其阶，下考再迁'}。`,
  )
  S.log.push(`${nameOf(official)}考满减罚一等`)
  cvAdd(official, '考满绩著，前贬递减一等')
}

/** The censors grumble once a quarter. */
function exceedQuota(official: OfficialRecord, tell: Tell): void {
  official.exp = 0
  official.pin = 3
  if (S.flags._overCapQ === stampNow()) tell(`${earned(official)}，迁三品。`)
  else {
    S.flags._overCapQ = stampNow()
    loss(S, 'wenguan', 1)
    tell(`${earned(official)}，当迁三品——三品在册已逾祖制定员，${judgeOf(official)}不敢遏抑，仍予迁转；科道颇有烦言（文官-1）。`)
  }
  S.log.push(`${nameOf(official)}考满迁三品（逾员额）`)
  cvAdd(official, '考满绩著，循资迁三品（逾员额）')
}

function promote(official: OfficialRecord, tell: Tell): void {
  official.exp = 0
  official.pin!--
  official.loyalty ??= 50
  gain(official, 'loyalty', 3)
  const grows = officialAge(official) < 40 && official.ability < 95
  if (grows) official.ability++
  const rank = rankName(official.pin!)
  tell(`${during(official)}${earned(official)}，循资迁${rank}${grows ? '——历练成才，其才益进' : ''}。`)
  S.log.push(`${nameOf(official)}考满迁${rank}`)
  cvAdd(official, `考满绩著，循资迁${rank}`)
}
/** Who has just arrived has served his term elsewhere. */
const during = ({ post, _sinceQ }: OfficialRecord): string => (post && _q4Now() - _q4(_sinceQ) >= A_YEAR ? `在${plainName(post)}任上` : '')
const A_YEAR = 4

/** Too good for a county, he waits in the capital for a prefecture. */
function callToCourt(official: OfficialRecord, report: Report): void {
  const { post, postRole } = official
  if (!post || !/知县|县丞|主簿|知州/.test(postRole ?? '')) return
  noteCall(official)
  _xingquVacate(official)
  official.pos = '考满入朝'
  S.log.push(`${nameOf(official)}考满内召候升`)
  report.line(
    `${nameOf(official)}自${plainName(post)}·${postRole}内召入朝候升——${isPraiseworthy(official) ? '治行既著，' : ''}知府、道台之阙以次候填（【官员·阙员速补·候升填阙】可即授之）。`,
    'terms called',
    [official.id],
  )
}

/** Told once for each rank that he reaches; his experience stays full. */
function awaitFavour(official: OfficialRecord, report: Report): void {
  if (official._kmTipPin === official.pin) return
  official._kmTipPin = official.pin
  const name = nameOf(official)
  report.line(
    `${judgeOf(official)}具奏：${name}${during(official)}考满${isPraiseworthy(official) ? '绩著' : ''}——三品以上非特擢不进，其人已入<b>候擢</b>之册（【官员】筛「考满候擢」可见），陛下欲大用之，于其详页【特擢】。`,
    'terms',
    [official.id],
  )
  S.log.push(`${name}考满候擢`)
  cvAdd(official, '考满绩著，具奏候擢')
}

declare module '../../core/state' {
  interface Flags {
    /** the quarter in which the censors last grumbled about too many men of the third rank */
    _overCapQ: QuarterStamp
  }
}
declare module '../register/official' {
  interface OfficialRecord {
    /** serves his second term in the lowest ranks */
    _sediment?: 1
    /** the rank in which he was last reported as waiting for the emperor's favour */
    _kmTipPin?: number
  }
}
