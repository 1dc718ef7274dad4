import { _q4, type QuarterStamp, stampNow } from '../../core/calendar'
import { clamp } from '../../core/keepers'
import { call, ops } from '../../core/ops'
import { inSouth } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { list, number, register, text } from '../../core/saves/shapes'
import { type Filled, memorial } from '../../core/shell/decision'
import { tip } from '../../core/shell/notice'
import { gain, loss, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { plainName } from '../../realm/map/names'
import { atCourt } from '../offices/at-court'
import { mayBeNamed, wouldReturn } from '../register/at-disposal'
import { readSeats } from '../register/holding'
import { nameOf } from '../register/names'
import { jiguanBlockTip } from '../register/native-place'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { seat } from '../register/posting'
import { governable, provGovernable, readServing, vacancies } from '../register/provinces'
import { pinGateTip, pinOf, rankName } from '../register/ranks'
import { _quanSkipWhy } from '../register/readiness'
import { _offLine } from '../register/revealed'
import { ROLES } from '../register/roles'
import { EMPTY_POSTS } from './words'

// High posts of the provinces that have stood empty for long: the ministry proposes men for them, and the emperor decides.

const HIGH_POSTS = ['布政使', '按察使', '知府', '道台']
const ENOUGH = 3
const MOST_ROWS = 4
const ENERGY = 0.5

/** a post and the man proposed for it, by his id */
type Row = [province: string, role: string, id: string]

export function recommend(report: Report): void {
  if (inSouth() || S.dead) return
  const now = stampNow()
  const old = Object.entries(followVacancies(now)).filter(([, since]) => since < now)
  if (old.length < ENOUGH || S.flags._jianQ === now) return
  const rows: Row[] = []
  const refused = S.flags._jianNo ?? []
  const waiting = nameable()
  for (const [key] of old) {
    if (rows.length >= MOST_ROWS) break
    const [province, role] = key.split('|') as [string, string]
    const man = _libuJianCands(province, role, waiting).find(({ id }) => !refused.includes(id) && !rows.some((row) => row[2] === id))
    if (man) rows.push([province, role, man.id])
  }
  if (!rows.length) return
  S.flags._jianQ = now
  memorial({ tag: '吏部 · 荐缺', title: '要缺久悬 · 部疏荐才', fill: call('missingMen', old.length, rows) })
  report.line(`吏部题奏：要缺久悬 ${old.length} 处，荐才疏已达御前（准/驳/留中，圣裁）。`, 'notice')
}

/** Since when each of them stands empty, in the order in which they fell vacant. */
function followVacancies(now: QuarterStamp): Record<string, QuarterStamp> {
  const serving = readServing()
  const vacant = governable().flatMap((province) =>
    HIGH_POSTS.filter((role) => vacancies(province, role, serving)).map((role) => `${province}|${role}`),
  )
  const known = Object.entries(S.flags._vacT ?? {}).filter(([key]) => vacant.includes(key))
  const followed = Object.fromEntries(known)
  for (const key of vacant) followed[key] ??= now
  S.flags._vacT = followed
  return followed
}

/** Most of the register is asked once, not once for every vacancy. */
function nameable(): OfficialRecord[] {
  const sitting = readSeats()
  return S.officials.filter((official) => mayBeNamed(official, sitting))
}
/** Whom the ministry may propose for a post, the best first. */
export function _libuJianCands(province: string, role: string, waiting = nameable()): OfficialRecord[] {
  return waiting.filter((official) => suits(official, province, role)).sort((a, b) => (b.ability ?? 0) - (a.ability ?? 0))
}
function suits(official: OfficialRecord, province: string, role: string): boolean {
  const { pos = '', ability = 0 } = official
  if (pos.includes('翰林院') || ability < (ROLES[role]?.ability ?? 0) - 8) return false
  if (_quanSkipWhy(official, role) || jiguanBlockTip(official, province, role) || pinGateTip(official, role)) return false
  if (wouldReturn(official, province, role)) return false
  if (pinOf(official) < ROLES[role]!.fits - 1) return false // it proposes no former governor for a prefecture
  return true
}

// ---- the emperor's answer

const minister = (): OfficialRecord | undefined => S.officials.find(({ id }) => id === S.liubu.吏)
const find = (id: string): OfficialRecord | undefined => S.officials.find((official) => official.id === id)

const REBUKED = [
  '惶惧谢罪',
  '说一声领旨，声音比进来时低',
  '退到门边，才想起还没有叩头',
  '回部里坐了半日，没有叫人点灯',
  '出宫走错了门，绕了半城',
  '把疏稿里的人名又念了一遍，念到一半就停了',
  '说臣眼拙，愿陛下赐臣一双好眼',
  '午饭没有动，叫人端给了看门的',
]

/** The memorial may have waited: the post may have been filled meanwhile, or the man needed elsewhere. */
function stillGood([province, role, id]: Row): boolean {
  const man = freeOfficial(id)
  return !!man && provGovernable(province) && vacancies(province, role) > 0 && mayBeNamed(man, readSeats()) && suits(man, province, role)
}

export function missingMen(posts: number, rows: Row[]): Filled | undefined {
  const head = minister()
  const proposed = rows.filter(stillGood).map(([province, role, id]) => {
    const man = freeOfficial(id)
    return (
      man &&
      `· <b>${plainName(province)}${role}</b> —— ${man._removedY === S.year ? '拟起复' : '拟以'} ${nameOf(man)}（${rankName(pinOf(man))} · ${_offLine(man, 'ability')} · ${man.faction || '中立'}）补授`
    )
  })
  if (!proposed.length) return
  return {
    body: [
      `${head ? `吏部尚书 ${nameOf(head)}` : '吏部'}疏言：各省要缺悬而未补者 ${posts} 处。${EMPTY_POSTS[_q4(S.flags._jianQ) % EMPTY_POSTS.length]}谨举所知，开列如左：`,
      ...proposed.filter(Boolean),
      '或照单补授，或驳回另举，或留中不发，伏候圣裁。',
    ].join('\n'),
    choices: [
      {
        t: '准其所请 · 照单补授',
        hint: `员各精力-0.5${head ? ' · 堂官忠+2' : ''}——阙得一补，政乃可行`,
        act: call('answerMissingMen', 'grant', rows),
      },
      { t: '驳回 · 诸员另候部议', hint: `${head ? '堂官忠-3——' : ''}所保非人，抑或陛下自有斟酌`, act: call('answerMissingMen', 'refuse', rows) },
      { t: '留中不发', hint: `${head ? '留中积怨（堂官忠-1）——' : ''}悬缺仍虚，下季再渎`, act: call('answerMissingMen', 'keep', rows) },
    ],
  }
}

const SENT_BACK = [
  '部中另拟了一单，名字换了，考语没有换',
  '司官猜了半日，不知是哪里不好，只好从头拟起',
  '落选的还不知道，正在家里收拾行李',
  '书办把旧单翻过来，背面还能写',
  '原单收进匣里，匣子快满了',
  '部中多备了几张空白的单子',
  '单上添了一个名字，夜里又划去了',
  '司官把旧单垫在砚台底下，照着新册又抄起',
]
export function answerMissingMen(answer: 'grant' | 'refuse' | 'keep', rows: Row[]): void {
  const head = minister()
  const name = head ? nameOf(head) : '吏部'
  if (head) head.loyalty ??= 50
  if (answer === 'grant') {
    const { placed, kept } = placeProposed(rows)
    if (head && !head.dead) gain(head, 'loyalty', 2, 95)
    S.log.push(`吏部荐缺照准：补 ${placed} 员`)
    tip(placed ? `诏从部议——照单补授 ${placed} 员，${head ? `${name} 称旨（堂官忠+2）` : '部中当日发了凭'}。${kept}` : whyNobody(), 4600)
  } else if (answer === 'refuse') {
    if (head && !head.dead) loss(head, 'loyalty', 3)
    S.flags._jianNo = [...rows.map(([, , id]) => id), ...(S.flags._jianNo ?? [])].slice(0, 3 * MOST_ROWS)
    S.log.push('吏部荐缺驳回')
    const heard =
      head && atCourt(head) ? `${name} ${afresh('驳荐', REBUKED)}（堂官忠-3）` : `${afresh('驳部单', SENT_BACK)}${head ? '（堂官忠-3）' : ''}`
    tip(`诏曰「所保未协，着另行慎选」——${heard}。悬缺仍虚，下季再议。`, 4600)
  } else {
    if (head && !head.dead) loss(head, 'loyalty', 1)
    S.log.push('吏部荐缺留中')
    tip(`疏入，留中不发——${head ? `${name} 望阙长叹` : '部中把底稿又誊了一份'}。悬缺仍虚，留中积怨+1，下季恐再渎奏。`, 4600)
  }
  clamp()
  ops.save?.()
}
const whyNobody = (): string => (S.energy < ENERGY ? '精力不济——一员未补，俟精力稍复再议。' : '所荐之缺已补、所荐之人已用——一员未补。')

function placeProposed(rows: Row[]): { placed: number; kept: string } {
  let placed = 0
  let kept = ''
  for (const [province, role, id] of rows) {
    const official = find(id)
    if (S.energy < ENERGY || !official || !stillGood([province, role, id])) continue
    loss(S, 'energy', ENERGY)
    kept += seat(official, province, role, `吏部荐补 ${plainName(province)}${role}`, { relief: 0 })
    official.exp = 0
    delete S.flags._vacT?.[`${province}|${role}`]
    placed++
  }
  return { placed, kept }
}

flagsHold({ _vacT: register(number), _jianNo: list(text) })
declare module '../../core/state' {
  interface Flags {
    /** since when a high post of a province stands empty, by 省|职 */
    _vacT: Record<string, QuarterStamp>
    /** the quarter of the last memorial about them */
    _jianQ: QuarterStamp
    /** whom he refused lately: the ministry names others */
    _jianNo: string[]
  }
}
