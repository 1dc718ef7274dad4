import { _q4Now, type QuarterNumber } from '../../core/calendar'
import { change } from '../../core/effects'
import { chance, int, pick } from '../../core/random'
import { officialAge } from '../../core/reign/age'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { record } from '../../core/saves/shapes'
import { tip } from '../../core/shell/notice'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import { freshPlace } from '../../core/wordings'
import { _grantRetire, whyNoGrant } from '../leaving/retirement'
import { _inOffice, atCourt } from '../offices/at-court'
import { partyOf } from '../offices/parties'
import { whoIsChiefNow } from '../register/cabinet'
import { _isWuOfficial, isTrueEunuch } from '../register/calling'
import { moveLoyalty } from '../register/hearts'
import { inOffice, nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, isFree } from '../register/out-of-office'
import { _retireCost, _retirePhrase } from '../register/retirement-grant'
import { isBlessed, seizuresNow } from './estimate'
import { inPerson } from './face'

// What a seizure stirs up: the upright ask to leave, and his party strikes back at the guards.

const HEATED = 45
export function _seizeBacklash(party: string): void {
  if (seizuresNow() >= 2) {
    change({ partyHeat: 4, wenguan: isBlessed() ? 0 : -2 })
    const weary = S.officials.filter(mayAskToLeave)
    if (weary.length && chance(0.5)) return void raise('upright-man-leaves', pick(weary).id, freshPlace('能臣求去', FAREWELLS))
  }
  if (party === '中立' || S.partyHeat <= HEATED || S.flags._fanpu) return
  S.flags._fanpu = { fac: party, q: (_q4Now() + int(1, 2)) as QuarterNumber }
}

// ---- an upright man has had enough, once in his life

const mayAskToLeave = (official: OfficialRecord): boolean =>
  (official.loyalty ?? 50) >= 70 &&
  (official.graft ?? 25) < 35 &&
  _inOffice(official) &&
  atCourt(official) &&
  isCivil(official) &&
  !official.trait?.includes('求去') &&
  officialAge(official) >= 40

const isCivil = (official: OfficialRecord): boolean => !isTrueEunuch(official) && !_isWuOfficial(official) && partyOf(official) !== '勋贵'

const FAREWELLS = [
  '的辞疏装在一只长匣里，底下压着一根门闩。\n「缇骑先抄了隔壁，又抄了对门。两家的门都是撞开的，如今拿绳子捆着。臣家里只有书，门却赔不起，今早自己把闩拆了。只是夜里敞着门，臣睡不着。乞骸骨归田。」\n此人素有清名。心里有鬼的，都换了铁闩；拆了闩的这一个，先要走。',
  '的辞疏写在旧历书的背面，墨色有深有浅，像是写写停停。\n「连日抄家，臣家的狗听见更夫也往床底下躲。臣问它怕什么，它答不出。臣问自己，也答不出。乞骸骨归田。」\n此人素有清名。该怕的照常请客，不必怕的先睡不着了。',
]
function uprightManLeaves(id: string, told = 0): Scene | undefined {
  const official = freeOfficial(id)
  if (!official || !_inOffice(official)) return
  const name = nameOf(official)
  return {
    tag: '朝堂 · 求去',
    title: `能臣求去 · ${name}`,
    speaker: inPerson(official),
    body: `${name}（${inOffice(official)}）${FAREWELLS[told] ?? '也上疏乞骸骨，说连日抄家，不敢自安。\n此人素有清名。'}留不留他？`,
    answers: [
      kept(official, '温旨慰留', '其忠+5 · 文官+1——天语温存，留其体面', 5, { change: { wenguan: 1 }, said: `温旨慰留——${name}叩首谢恩，留供原职。` }),
      kept(official, '厚赏固留', '内帑-3 · 其忠+10 · 文官+2', 10, {
        change: { neichu: -3, wenguan: 2 },
        said: `赐金慰留——${name}感泣，誓以死报。`,
      }),
      {
        t: '放归田里',
        hint: `其人致仕——朝堂少一清直（${_retirePhrase(official)}）`,
        why: whyNoGrant(official, _retireCost(official)),
        also: () => letGo(official),
      },
    ],
  }
}
function kept(official: OfficialRecord, t: string, hint: string, warmer: number, more: Partial<Answer>): Answer {
  return {
    t,
    hint,
    also() {
      moveLoyalty(official, warmer)
      official.trait = `${official.trait ?? ''} 曾求去，蒙${t}。`
    },
    log: t + nameOf(official),
    ms: 3200,
    ...more,
  }
}
function letGo(official: OfficialRecord): void {
  const { neigeId } = S
  const refusal = _grantRetire(official, '连朝抄籍，乞骸骨归田')
  if (refusal) return tip(refusal)
  tip(`允其所请——${nameOf(official)}致仕归田。朝堂之上，又少一清直之臣。${whoIsChiefNow(neigeId)}`, 3600)
}

// ---- his party impeaches the guards, a quarter or two later

const CALM = 40
export function _fanpuTick(report: Report): void {
  const { _fanpu: pending } = S.flags
  if (!pending || _q4Now() < pending.q) return
  if (S.partyHeat >= CALM) return void raise('guards-impeached', pending.fac, freshPlace('弹章反扑', CHARGES))
  delete S.flags._fanpu
  report.line(`${pending.fac}衔恨厂卫抄籍，交章私语欲劾缇骑，然朝局粗安，未敢即发。`)
}

/** what does not fit; and who is behind it, by {党} */
const CHARGES = [
  '「前番抄家，驾帖写在酉时，抄单头一行记的却是午时。人还未拿，箱子已经点过了！{请}」\n锦衣卫回奏：书手写错了时辰。\n查那书手，进卫才三个月，荐书上落的是{党}的款。',
  '「前番抄家，抄单上有银碗十二只。那一家老小九口，吃饭用的是瓷碗，街坊都见过。十二只银碗，是谁带进门的？{请}」\n锦衣卫回奏：别家抄来的碗，装错了车。\n肯作证的街坊有六位，证词都是{党}的人代写的。',
]
/** The eunuchs, who have the Depot, only want to be rid of the Guard. */
const demandOf = (party: string): string =>
  party === '宦官' ? '乞撤锦衣卫缉访之权，往后拿内臣，先问司礼监。' : '乞撤厂卫缉访之权，往后拿人，先下法司。'
/** Closed without an answer, it comes back with the next quarter. */
function guardsImpeached(party: string, told = 0): Scene | undefined {
  if (!S.flags._fanpu) return
  const answer = (given: Answer): Answer => ({
    ms: 3600,
    ...given,
    also() {
      delete S.flags._fanpu
      given.also?.()
    },
  })
  return {
    tag: '朝堂 · 风波',
    title: '弹章反扑 · 缇骑罗织？',
    body: `${party}一班人联名，劾缇骑罗织无辜：${(CHARGES[told] ?? '「{请}」话同前番那一本差不多。').replace('{请}', demandOf(party)).replace('{党}', party)}`,
    answers: [
      answer({
        t: '留中不发，力保厂卫',
        hint: `${party}离心 · 党争+5——缇骑感戴（耳目+2）`,
        change: { partyHeat: 5, intel: 2 },
        also() {
          for (const official of S.officials) if (isFree(official) && partyOf(official) === party) moveLoyalty(official, -8)
        },
        log: '留中不发，力保厂卫',
        said: `弹章留中——缇骑感戴天恩，${party}衔恨益深。`,
      }),
      answer({
        t: '各打五十大板',
        hint: '厂卫耳目-8 · 皇威-2 · 党争-3——两造皆抑',
        change: { intel: -8, authority: -2, partyHeat: -3 },
        log: `厂卫与${party}两饬之`,
        said: '饬厂卫「勿得罗织」，亦斥弹章「不得攻讦」——两造皆抑，风波暂息。',
      }),
      answer({
        t: '准弹章，敲打厂卫',
        hint: '文官+3 · 党争-5 · 然厂卫耳目-10——今后查贪更难',
        change: { wenguan: 3, partyHeat: -5, intel: -10 },
        log: '准弹章，申饬缇骑',
        said: '降旨申饬缇骑——外廷称快，然番役一时束手，侦缉渐弛。',
      }),
    ],
  }
}

scenes({ 'upright-man-leaves': uprightManLeaves, 'guards-impeached': guardsImpeached })
flagsHold({ _fanpu: record({ fac: '', q: 0 }) })

declare module '../../core/state' {
  interface Flags {
    /** the party of a man whose house was seized will impeach the guards, and when */
    _fanpu: { fac: string; q: QuarterNumber }
  }
}
