import { _q4, _q4Now, type QuarterNumber } from '../../core/calendar'
import { clamp } from '../../core/keepers'
import { call, ops } from '../../core/ops'
import { chance } from '../../core/random'
import { officialAge } from '../../core/reign/age'
import type { Report } from '../../core/report'
import { type Filled, memorial } from '../../core/shell/decision'
import { tip } from '../../core/shell/notice'
import { gain, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { whyNoGrant } from '../leaving/retirement'
import { whoIsChiefNow } from '../register/cabinet'
import { isTrueEunuch } from '../register/calling'
import { cvAdd } from '../register/career'
import { postOf, vacancyOf } from '../register/holding'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _posIdle, awaitsVerdict, freeOfficial } from '../register/out-of-office'
import { pinOf } from '../register/ranks'
import { _retireCost, _retirePhrase } from '../register/retirement-grant'
import { servesAsSoldier } from '../register/roles'
import { PLEAS } from './words'

// Old men ask to go home. One at most does so in a quarter; who has been persuaded twice is not asked a third time.

const PATIENCE = 8
const PERSUADED = 2

function likelihood(official: OfficialRecord, age: number): number {
  if (age >= 76) return 0.3
  if (age >= 73) return 0.16
  if (age >= 70) return 0.07
  return age >= 65 && pinOf(official) <= 2 ? 0.05 : 0
}

/** Nobody asks to go where he is already, and no commander from the field. */
const maySpeakOfHome = (official: OfficialRecord): boolean => {
  const { pos = '', retired, campaign } = official
  return !retired && !campaign && !/致仕|在籍|土[司守]/.test(pos) && !_posIdle(pos) && !awaitsVerdict(official)
}

/** Whether he has asked. */
export function asksToRetire(official: OfficialRecord, report: Report): boolean {
  const now = _q4Now()
  if (!ops._grantRetire || _q4(S._qihaiQ) === now) return false
  const { _qihaiAsked, _qihaiSoothe = 0 } = official
  if (!maySpeakOfHome(official) || now - _q4(_qihaiAsked) < PATIENCE) return false
  const age = officialAge(official)
  if (!chance(likelihood(official, age))) return false
  S._qihaiQ = now
  official._qihaiAsked = now
  if (_qihaiSoothe >= PERSUADED) letGo(official, report)
  else memorial({ tag: '朝会 · 乞骸骨', title: `${nameOf(official)} 上疏乞骸骨`, fill: call('pleaToRetire', official.id, age, pleaOf(official)) })
  return true
}

function letGo(official: OfficialRecord, report: Report): void {
  const seats = vacancyOf(official)
  const grant = _retirePhrase(official)
  const { neigeId } = S
  const name = nameOf(official)
  const refusal = ops._grantRetire!(official, '三疏乞休，赐骸骨归田')
  if (refusal) return tip(`${name}三疏乞休：${refusal}`) // nobody has seen him ask
  cvAdd(official, '三疏乞休，上温旨许之')
  S.log.push(`${name}三疏乞休，优诏许之——三疏之礼既尽，不敢再留`)
  const told = `${name}三疏乞休，不敢再留——优诏许其致仕归田（${grant}）${seats && `，${seats}之缺候铨`}。${whoIsChiefNow(neigeId)}`
  report.line(told, 'gone', [official.id])
}

// ---- the emperor's answer

export function pleaToRetire(id: string, _asked: number, plea = 0): Filled | undefined {
  const official = freeOfficial(id)
  if (!official || !maySpeakOfHome(official)) return undefined // while it waited, his dossier may have sent him home
  const age = officialAge(official) // the year may have turned since he asked
  const seats = vacancyOf(official)
  const vacancy = seats && `，${seats}之缺候铨`
  const pleas = PLEAS[callingOf(official)]
  return {
    body: `<b>${nameOf(official)}</b>（年${age} · ${official.pos || '在朝'}）奏：「${pleas[plea % pleas.length]}」
留之，老臣或感奋而竭余年；许之，则归里有期${seats && '，所遗之缺由吏部候铨'}。`,
    choices: [
      { t: '温旨慰留', hint: '其人留任、忠心+3——眷眷老臣，不忍遽舍（慰留两番之后，三疏必准）', act: call('sootheElder', id, age) },
      {
        t: '优诏许之',
        hint: `其人致仕归田${vacancy}（${_retirePhrase(official)}）`,
        dis: whyNoGrant(official, _retireCost(official)),
        act: call('releaseElder', id, age),
      },
    ],
  }
}

const callingOf = (official: OfficialRecord): keyof typeof PLEAS =>
  isTrueEunuch(official) ? 'eunuch' : servesAsSoldier(official) ? 'soldier' : 'civil'
/** what only who still serves can say: of his clerks and colleagues, of the camp */
const AT_WORK = /属吏|堂上|同僚|点卯|巡夜|操演|营中|塘报/
/** No two old men give the same reasons one after the other. */
function pleaOf(official: OfficialRecord): number {
  const calling = callingOf(official)
  const pleas = PLEAS[calling]
  const next = (): number => afresh(`乞骸骨 ${calling}`, [...pleas.keys()])
  let plea = next()
  for (let others = pleas.length; others && AT_WORK.test(pleas[plea]!) && !postOf(official); others--) plea = next()
  return plea
}

const STAYED = [
  '拜恩感泣，留任供事',
  '谢了恩，把打好的行李又解开',
  '接了旨，坐的还是那把旧椅子',
  '说再做一年，出门时把台阶数了一遍',
  '说既如此，明日照旧点卯',
  '把辞疏收回袖里，说明年还用得着',
  '对随从说，箱子先不必上锁',
  '谢恩时跪下去快，起来是旁人扶的',
]
export function sootheElder(id: string, age: number): void {
  const official = freeOfficial(id)
  if (!official) return
  official.loyalty ??= 50
  gain(official, 'loyalty', 3)
  official._qihaiSoothe = (official._qihaiSoothe ?? 0) + 1
  cvAdd(official, `年${age}乞骸骨，温旨慰留`)
  S.log.push(`${nameOf(official)}乞骸骨，温旨慰留`)
  tip(`温旨慰留——${nameOf(official)}${afresh('慰留', STAYED)}。`, 3200)
  clamp()
  ops.save?.()
}

export function releaseElder(id: string, age: number): void {
  const official = freeOfficial(id)
  if (!official || !ops._grantRetire) return
  const grant = _retirePhrase(official)
  const { neigeId } = S
  const refusal = ops._grantRetire(official, `年${age}，乞骸骨归田`)
  if (refusal) return tip(refusal)
  tip(`优诏许之——${nameOf(official)}致仕归田（${grant}）。${whoIsChiefNow(neigeId)}`, 3200)
  clamp()
  ops.save?.()
}

declare module '../../core/state' {
  interface GameState {
    /** when somebody last asked to retire */
    _qihaiQ?: QuarterNumber
  }
}
declare module '../register/official' {
  interface OfficialRecord {
    /** when he last asked to retire, and how often he was persuaded to stay */
    _qihaiAsked?: QuarterNumber
    _qihaiSoothe?: number
  }
}
