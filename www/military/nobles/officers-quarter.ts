import { type QuarterStamp, stampNow } from '../../core/calendar'
import { guard } from '../../core/guard'
import { ops } from '../../core/ops'
import { int } from '../../core/random'
import { isFatherOfMen } from '../../core/reign/age'
import { provLost } from '../../core/reign/lands'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { gain, loss, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { _isWuOfficial } from '../../officials/register/calling'
import { cvAdd } from '../../officials/register/career'
import { diedInShame } from '../../officials/register/death-words'
import { frontierBusy } from '../../officials/register/frontier'
import { officeOf, readSeats } from '../../officials/register/holding'
import type { OfficialRecord } from '../../officials/register/official'
import { _posIdle, awaitsVerdict, freeOfficial, isDisgraced, isFree } from '../../officials/register/out-of-office'
import { GUARDS } from '../../officials/register/seat-names'
import { holderOf, isDeputy } from './commissions'
import { officersHeir } from './heirs'

/** What a quarter does for officers, and what commissions and guards do for army and throne. */
export function settleWujun(report: Report): void {
  if (S.quarter === 1) for (const official of S.officials) if (isFree(official) && commands(official)) gain(official, 'merit', 2)
  const officers = S.officials.filter((official) => isFree(official) && isOfficer(official))
  if (!S.expedition && !S.expedition2) for (const officer of officers) gain(officer, 'loyalty', 3, 35)
  remindOfMerit(
    officers.filter(({ post }) => !post || !provLost(post)), // of the others nobody knows yet who lives
    report,
  )
  for (const seat in S.fuPosts) if (holderOf(seat)) gain(S, 'army', isDeputy(seat) ? 0.15 : 0.3)
  guard('officers', () => {
    leaveHeir(report)
    if (S.quarter === 4) winterReview(report)
  })
  for (const id of Object.values(S.qinjunPosts ?? {})) if (freeOfficial(id)) gain(S, 'authority', 0.3)
}

const COMMANDS = ['总兵', '副将', '参将']
const commands = ({ id, postRole }: OfficialRecord): boolean => COMMANDS.includes(postRole ?? '') || frontierBusy(id)
const isOfficer = (official: OfficialRecord): boolean =>
  official.faction === '军门' || ['总兵', '副将'].includes(official.postRole ?? '') || _isWuOfficial(official)

// ---- merit that nobody has rewarded

function remindOfMerit(officers: readonly OfficialRecord[], report: Report): void {
  const waiting: OfficialRecord[] = []
  for (const officer of officers) {
    if ((officer.merit ?? 0) < 60 || !ops._jueEligible?.(officer)) {
      officer._meritRemN = 0
    } else if (officer._meritRemQ !== stampNow()) {
      officer._meritRemQ = stampNow()
      officer._meritRemN = (officer._meritRemN ?? 0) + 1
      waiting.push(officer)
      if (officer._meritRemN >= 3) loss(officer, 'loyalty', 2)
    }
  }
  if (!waiting.length) return
  const together = waiting.length > 1 && !southernScenario()
  const way = together ? '赴【军务▾·五军府】酬庸封功区，可一体封赏' : '点开其档，可【议爵酬功】'
  const first = waiting.slice(0, 6).map(({ name, merit }) => `${name}（勋${Math.round(merit!)}）`)
  const named = first.join('、') + (waiting.length > 6 ? ' 等' : '')
  report.line(
    `兵部言：勋高当封者 ${waiting.length} 员——${named}。久而不封，将士离心——${way}。`,
    'lasting',
    waiting.map(({ id }) => id),
  )
}

// ---- sons

const SUCCEEDED = [
  '父亲的旧甲改小了一寸',
  '校场试马，老卒都说背影像',
  '先在灵前磕了头，再去营中',
  '袭职那日，营里还叫他乳名',
  '父亲骑过的那匹马，认了他半个月',
  '父亲的弓他拉不满，仍挂在床头',
  '头一回点卯，他自己先应了一声',
  '领印那日，先问父亲还欠着谁的酒钱',
  '父亲的老军替他牵马，仍照旧日走在左边',
]

const BROTHERS = [
  '兄长的甲他穿着正合身',
  '点名念到他，老卒先朝门口看了一眼',
  '兄长欠下的酒钱，他一家一家去还',
  '头一夜巡营，走的是兄长走惯的那条路',
  '兄长的旧部来了三个，站到他身后，没有人吩咐',
]

/** One a quarter. */
function leaveHeir(report: Report): void {
  const father = S.officials.find((official) => official.dead && !official._heirDone && leavesHisPost(official))
  if (!father) return
  father._heirDone = 1
  const ability = Math.max(35, Math.round((father.ability ?? 55) * 0.8 + int(-7, 7)))
  const name = officersHeir(father.id === 'qinly' ? '马千乘' : father.name) // 秦良玉's sons are her husband's
  const isSon = isFatherOfMen(father)
  S.officials.push({
    id: `heir_${father.id}`,
    name,
    pos: '卫所指挥佥事·世职承袭',
    faction: '军门',
    persona: 'able',
    ability,
    loyalty: Math.min(85, (father.loyalty ?? 50) + 10),
    graft: 20,
    merit: 0,
    pin: 4,
    exp: 10,
    born: S.year - int(20, 27),
    trait: `将门之后——${isSon ? '父死子继' : '兄终弟及'}，世职承袭（正四品候任）`,
  })
  const told = isSon ? afresh('袭职', SUCCEEDED) : afresh('弟袭', BROTHERS)
  report.line(`将门有后：${father.name}之${isSon ? '子' : '弟'} ${name} 承袭世职——${told}。（候任指挥使之缺，才具日久自见）`)
}

/** Scholars may belong to the officers' party too, and are none the less scholars while they wait at court. */
const CIVIL = /知府|知州|知县|县丞|主簿|道台|布政|按察|参政|巡抚|侍郎|尚书|御史|给事中|翰林|编修|郎中|主事|进士|举人|教谕/
const isCivil = ({ pos = '', postRole = '', _calledFrom = '' }: OfficialRecord): boolean => CIVIL.test(pos + postRole + _calledFrom)

const leavesHisPost = (dead: OfficialRecord): boolean =>
  !!dead.faction?.includes('军门') && !isCivil(dead) && (dead.merit ?? 0) >= 20 && !diedInShame(dead) && !isDisgraced(dead) && !awaitsVerdict(dead)

// ---- the winter review

const RISEN = '卫所指挥使·武阅进'
const HIGHEST = '都指挥佥事·武阅进'
const HIGH = /都督|总兵|都指挥使/
const SERVES = /指挥使|都指挥|都督|总兵|参将|副将|守备|游击/
const MOST = 2

function winterReview(report: Report): void {
  nameGuards()
  const sitting = readSeats()
  const pool = S.officials.filter((official) => isReviewed(official) && !officeOf(official, sitting)) // he is called by his office
  const first = pool.filter(({ pos = '', pin = 5 }) => !SERVES.test(pos) && pin >= 3) // to whoever stands higher it is no promotion
  const second = pool.filter(({ pos = '' }) => pos.includes('卫所指挥使'))
  const risen = [...first, ...second].slice(0, MOST)
  const told = risen.map((officer) => `${officer.name}晋${first.includes(officer) ? rise(officer) : riseHigher(officer)}`)
  if (risen.length)
    report.line(
      `冬至武阅：${told.join('、')}——行伍积功，岁一行。`,
      undefined,
      risen.map(({ id }) => id),
    )
  for (const officer of S.officials) {
    const { id, name, pos, post, campaign, faction, _wuyueTip } = officer
    if (_wuyueTip || !isFree(officer) || !pos?.includes('都指挥佥事') || post || campaign || !faction?.includes('军门')) continue
    officer._wuyueTip = 1
    report.line(`${name}自此过了卫所——五军都督府的缺在【军务▾·五军府】，武阅不再复晋。`, undefined, [id])
  }
}
/** Whoever has risen into the guard since the last review is called so. */
function nameGuards(): void {
  for (const [guard, id] of Object.entries(S.qinjunPosts ?? {})) {
    const official = freeOfficial(id)
    if (official?.pos?.includes(RISEN)) official.pos = GUARDS[guard] ?? '亲军卫指挥使'
  }
}
function isReviewed(officer: OfficialRecord): boolean {
  const { id, faction, post, campaign, merit = 0, ability = 50, pos = '' } = officer
  if (
    !isFree(officer) ||
    _posIdle(pos) ||
    awaitsVerdict(officer) ||
    !faction?.includes('军门') ||
    isCivil(officer) ||
    post ||
    campaign ||
    merit < 30 ||
    ability < 60
  )
    return false
  const seated = Object.values(S.fuPosts ?? {}).includes(`of_${id}`) || Object.values(S.qinjunPosts ?? {}).includes(id)
  return !seated && !pos.includes('土司') && !HIGH.test(pos)
}
function rise(officer: OfficialRecord): string {
  officer.pin = Math.min(4, officer.pin ?? 5)
  officer.pos = RISEN
  loss(officer, 'merit', 10)
  gain(officer, 'loyalty', 5)
  cvAdd(officer, '冬至武阅，晋卫所指挥使')
  return '卫所指挥使'
}
function riseHigher(officer: OfficialRecord): string {
  officer.pos = HIGHEST
  loss(officer, 'merit', 10)
  cvAdd(officer, '冬至武阅，晋都指挥佥事')
  return '都指挥佥事'
}

declare module '../../officials/register/official' {
  interface OfficialRecord {
    /** when he was last named among those whose merit nobody has rewarded, and how many quarters in a row */
    _meritRemQ?: QuarterStamp
    _meritRemN?: number
    _heirDone?: 1
    /** he knows that only the commissions are above him now */
    _wuyueTip?: 1
  }
}
