import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { bump } from '../../../core/keepers'
import { html } from '../../../core/markup'
import { chance, int, pick, random } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import { inSouth } from '../../../core/reign/south'
import { tip } from '../../../core/shell/notice'
import { type Answer, raise, type Scene, scenes } from '../../../core/shell/scene'
import { gain, loss, S } from '../../../core/state'
import { inTurn } from '../../../core/wordings'
import { lockUp } from '../../../officials/arrests/taking'
import { membersOf } from '../../../officials/factions/dealing'
import { _inOffice, avgGraft } from '../../../officials/offices/at-court'
import { partyOf } from '../../../officials/offices/parties'
import { _seizeCalc, countSeizure, isBlessed } from '../../../officials/punishment/estimate'
import { inPerson } from '../../../officials/punishment/face'
import { isAtHome } from '../../../officials/register/at-disposal'
import { cvAdd } from '../../../officials/register/career'
import { courtier, courtiers } from '../../../officials/register/courtiers'
import { moveLoyalty } from '../../../officials/register/hearts'
import { nameOf } from '../../../officials/register/names'
import type { OfficialRecord } from '../../../officials/register/official'
import { awaitsVerdict, freeOfficial } from '../../../officials/register/out-of-office'
import { embitter } from '../../../officials/register/prison'
import { pinOf } from '../../../officials/register/ranks'
import { _offShown } from '../../../officials/register/revealed'
import { isAtSeaOrInFujian } from '../../../officials/register/sea-lord'
import { isOnFile, putOnFile } from '../../../officials/register/secret-file'
import { dlgMark } from '../../../officials/voices/memory'
import { dlgImpeachLine } from '../../../officials/voices/speaking'

// The secret police name a man who may be corrupt. What they know is hearsay: the emperor stakes his name on it, or not.

const EYES = 25
const SUSPECT = 30
/** what a raid finds, and what makes him give back */
const GUILTY = 55
const TAINTED = 45
/** of a clean realm the police disturb nobody for small fish */
const CLEAN_REALM = 18

export function tryFactoryGraft(): boolean {
  const { flags, intel, year } = S
  if (inSouth() || stampNow() - (flags.graftCaseAt ?? 0) <= 2 || intel < EYES || year < 1629 || !chance(0.18)) return false
  // the riders cannot simply fetch a man from his fleet, and nothing passes through the hands of those at home or suspended
  const suspects = courtiers().filter(
    (official) => (official.graft ?? 0) >= SUSPECT && !isAtSeaOrInFujian(official) && !isAtHome(official) && !awaitsVerdict(official),
  )
  if (!suspects.length) return false
  flags.graftCaseAt = stampNow()
  const suspect = pick(suspects.sort((one, other) => other.graft - one.graft).slice(0, 4))
  if (avgGraft() < CLEAN_REALM && suspect.graft < TAINTED) {
    putOnFile(suspect)
    S.log.push(`缇骑录 ${nameOf(suspect)} 行迹入密卷`)
    raise('graft-noted', suspect.id)
    return false
  }
  const { graft, graftAcc = 0 } = suspect
  const rumour = Math.min(95, Math.max(5, Math.round(graft) + int(-20, 20)))
  const estate = Math.max(2, Math.round((0.5 + graft * 0.028 + graftAcc * 0.27) * (1.5 + random())))
  return raise('graft-case', suspect.id, rumour, estate, dlgImpeachLine(suspect))
}

function graftNoted(id: string): Scene | undefined {
  const official = courtier(id)
  if (!official) return
  const name = nameOf(official)
  return {
    tag: '厂卫 · 密卷',
    title: `缇骑录行迹入密卷 · ${name}`,
    body: `缇骑访察 ${name}——过手钱粮处略有夹带之嫌，然赃迹未彰、天下吏治方清，厂卫未敢轻动。其人行迹已录<b>密卷</b>在册（厂卫页「密录在册」可按图拿人）。俟其贪迹既彰，收网不迟。`,
    answers: [{ t: '知道了' }],
  }
}

const SEEN = ['其宅夜有重车出入', '其家买田，从不还价', '其仆在城外新置了两处宅子', '其门房去年还欠着酒账，今年开了酒楼']
function graftCase(id: string, rumour: number, estate: number, plea: string): Scene | undefined {
  const official = courtier(id)
  if (!official) return
  const { name, pos, faction } = official
  const patron = S.officials.find((other) => other !== official && other.faction === faction && _inOffice(other))
  const answer = (how: Verdict, t: string, hint: string): Answer => ({ t, hint, also: () => graftCaseDo(how, id, estate) })
  return {
    tag: '厂卫 · 密报',
    title: `缇骑密访 · ${nameOf(official)}`,
    speaker: inPerson(official),
    picture: '', // the file must fit beside the answers
    body: html`<p class="read">锦衣卫千户密奏：查得 ${name} 行迹可疑——凡过手之银，多有夹带，${inTurn(SEEN)}。</p>
      <p><b>官员全档</b></p>
      <ul class="note">
        <li>姓名：${name}　职：${pos || '在朝'}</li>
        <li>阵营：${faction || '中立'}</li>
        <li>才具：${_offShown(official, 'ability')}　忠诚：${_offShown(official, 'loyalty')}</li>
        <li>风闻贪墨：约 ${rumour}（厂卫风闻，未必尽实）</li>
        <li>家财估算：约 ${estate} 万两</li>
        <li>保举奥援：${patron ? `${patron.name} · ${patron.pos}` : '无'}</li>
      </ul>
      ${plea && html`<p class="read">缇骑问话，其人当堂自陈：${plea}</p>`}
      <p class="read">忠诚素著者未必不墨，风闻虽著者或系构陷——拿，还是不拿，陛下圣裁。</p>`,
    answers: [
      answer('arrest', '缇骑拿问，抄家勘实', '真贪则抄家入库、朝野震慑；若系冤构，其人寒心、其党离心'),
      answer('lenient', '勒令退赃，降品留用', '吐赃半额入库 · 其人降品一级留任、忠+20——诛而不杀，给其自新之路'),
      answer('wait', '厂卫再察一季', '缓一收网——真贪者或闻风转移家产，抄获转薄'),
      answer('letgo', '风闻不可凭，姑容', '厂卫-2——缇骑白跑一趟，彼贪墨如故'),
    ],
  }
}
scenes({ 'graft-noted': graftNoted, 'graft-case': graftCase })

// ---- the four answers

/** of whom the police have proof on paper, no raid finds that he is clean */
const isProven = (official: OfficialRecord, least: number): boolean => (official.graft ?? 0) >= least || isOnFile(official)
const VERDICTS = {
  arrest: (official: OfficialRecord, estate: number) => (isProven(official, GUILTY) ? seize(official, estate) : wrong(official)),
  lenient: (official: OfficialRecord, estate: number) => (isProven(official, TAINTED) ? giveBack(official, estate) : squeeze(official)),
  wait: watchOn,
  letgo: letGo,
}
type Verdict = keyof typeof VERDICTS

function graftCaseDo(how: Verdict, id: string, estate: number): void {
  const official = freeOfficial(id)
  if (official) VERDICTS[how](official, estate)
}

/** Into the treasury; the palace gets its tenth at the end of the quarter. */
function confiscate(silver: number): void {
  change({ treasury: silver })
  S.flags._seizeThisQ = (S.flags._seizeThisQ ?? 0) + silver
}
function seize(official: OfficialRecord, estate: number): void {
  const name = nameOf(official)
  const { graft, graftAcc = 0 } = official
  const silver = Math.max(1, Math.round(_seizeCalc(official).seize0))
  countSeizure()
  confiscate(silver)
  lockUp(official, '贪墨')
  embitter(official, 10)
  Object.assign(official, { pos: '诏狱待勘', graft: 0, graftAcc: 0, _graftSeized: fmtN(graft + graftAcc), _seizeAmt: silver }) // nothing is left to seize twice
  dlgMark(official, 'chao', 2)
  change({ authority: 3, wenguan: isBlessed() ? 0 : -2 })
  for (const mate of membersOf(partyOf(official))) moveLoyalty(mate, -3)
  bump('graft')
  S.log.push(`缇骑拿问${name}，抄没入官`)
  const less = silver < estate * 0.8 ? `原估 ${estate} 万，差的那些，有的本是风闻，有的缇骑过手便少了。` : ''
  tip(`抄没 ${name} 家产，得银 ${silver} 万两入太仓！朝野震慑——墨吏股栗，百姓称快。${less}`, 4800)
}
function wrong(official: OfficialRecord): void {
  const name = nameOf(official)
  moveLoyalty(official, -12)
  for (const mate of membersOf(partyOf(official))) moveLoyalty(mate, -5)
  change({ wenguan: -4, intel: -3, authority: -2 })
  S.log.push(`缇骑勘问${name}，查无实据`)
  tip(`勘问半月，查无实据——${name} 布衣蔬食，竟系清官！其人释归而心冷，其党皆怨厂卫罗织。清议哗然。`, 4200)
}

function giveBack(official: OfficialRecord, estate: number): void {
  const name = nameOf(official)
  const silver = Math.max(1, Math.round((estate || 6) / 2))
  const { _pinPenalty = 0 } = official
  const demoted = pinOf(official) < 9 && _pinPenalty < 4
  confiscate(silver)
  official.graft = Math.max(5, Math.round(official.graft / 2))
  if (demoted) official._pinPenalty = _pinPenalty + 1
  moveLoyalty(official, 20)
  const fate = demoted ? '降品' : '罚俸'
  cvAdd(official, `退赃自赎，${fate}留用`)
  S.log.push(`${name} 退赃${fate}留用`)
  tip(
    `${name} 尽吐赃私 ${silver} 万两入库，${demoted ? '降品一级留任' : '贬罚已极，罚俸留任'}——其人伏地泣谢，誓以余生报国（其忠+20）。清议谓陛下恩威得中。`,
    4800,
  )
}
function squeeze(official: OfficialRecord): void {
  moveLoyalty(official, -10)
  change({ wenguan: -2 })
  tip(`${nameOf(official)} 家无长物，何来可退？被逼具结，百般罗掘——其人寒心，清议谓陛下「诛求无艺」（文官-2）。查无实据者，不宜此道。`, 4600)
}

function watchOn(official: OfficialRecord): void {
  S.flags.graftCaseAt = (stampNow() - 2) as QuarterStamp
  if (!isProven(official, GUILTY)) return tip('厂卫复察一季——尚无实据，再观后效。', 3000)
  loss(official, 'graft', 10, 10)
  tip('厂卫复察一季——彼似有所觉，夜有重车出城：家产已暗移泰半。', 3800)
}
function letGo(official: OfficialRecord): void {
  change({ intel: -2 })
  gain(official, 'graft', 2, 95)
  tip(`按下不问——${nameOf(official)} 照旧当差，缇骑默然而退。`, 3000)
}

declare module '../../../core/state' {
  interface Flags {
    /** the last case that the secret police brought */
    graftCaseAt: QuarterStamp
  }
}
