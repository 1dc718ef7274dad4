import { change } from '../../../core/effects'
import { fmtN } from '../../../core/reign/figures'
import { loss } from '../../../core/state'
import { _isWuOfficial } from '../../register/calling'
import { cvAdd } from '../../register/career'
import type { OfficialRecord } from '../../register/official'
import { dismiss, ransomOf, spare } from './prisoners'
import type { ForHim } from './way'

// The ways out alive, and what each takes from him: silver, rank, title, merit, or his name.

export const restitution: ForHim = (prisoner, name) => {
  const silver = lootOf(prisoner)
  return {
    t: '退赃减等 · 降职留用',
    hint: silver
      ? `援《唐律》退赃之例——赃银 ${silver} 万尽入内帑，降二等留用，文官-1`
      : '援《唐律》退赃之例——家产已先抄没，即以抵赃，降二等留用，文官-1',
    act() {
      const loyalty = sobered(prisoner)
      dismiss(prisoner, '降职留用·戴罪视事')
      Object.assign(prisoner, { loyalty, crime: '退赃减等', _pinPenalty: Math.min(4, (prisoner._pinPenalty ?? 0) + 2) })
      loss(prisoner, 'graft', 20)
      change({ neichu: silver, wenguan: -1 })
      cvAdd(prisoner, '退赃减等，降品留用')
      return {
        log: `${name}退赃减等，降职留用`,
        said: `${name}${silver ? `缴赃 ${silver} 万入内帑` : '家产早已抄没，即以抵赃'}，降二等，戴罪视事。谢恩时涕泪交下，起身却走错了班次——旧日站的那块砖，如今离御座远了两排。文官-1。`,
        ms: 5200,
      }
    },
  }
}
/** Nobody pays twice: whose house has been emptied has nothing left to give back. */
function lootOf({ _houju, _seizeAmt = 0, _graftSeized = 0 }: OfficialRecord): number {
  if (!_houju && _graftSeized) return 0
  return _seizeAmt || fmtN(_graftSeized * 0.6) || 5
}
/** Prison costs a corrupt man more of his loyalty than one who knows that he has done little. */
function sobered({ loyalty = 15, _loyBeforeJail: before = loyalty, graft = 50 }: OfficialRecord): number {
  const relief = graft <= 20 ? 15 : graft >= 60 ? 0 : 8
  return Math.max(30, Math.min(before, Math.round(before * 0.7) + relief))
}

export const frontService: ForHim = (prisoner, name) =>
  wasSoldier(prisoner) && {
    t: '戴罪立功 · 军前效力',
    hint: '武官生路——释归行伍，战后立功自雪：有功则诏复原资、忠+10',
    act() {
      dismiss(prisoner, '戴罪·军前效力')
      prisoner._daizui = 1
      return {
        log: `${name}戴罪军前效力`,
        said: `${name}械系出诏狱，释归行伍——「立功自雪，败则二罪俱罚！」其人按剑再拜，目中有火。（点后日为帅为裨，一战有功即雪）`,
        ms: 4800,
      }
    },
  }
/** A general without a party is told by the post that he was taken from. */
const wasSoldier = (prisoner: OfficialRecord): boolean =>
  _isWuOfficial({ ...prisoner, pos: prisoner.oldPos ?? prisoner.pos, postRole: prisoner._oldPostRole })

export const forfeitTitle: ForHim = (prisoner, name) =>
  !!prisoner.jue && {
    t: '削爵抵罪',
    hint: '爵土收回、免其一死——革职闲住，忠+8；勋贵-2',
    act() {
      const { hao, rank } = prisoner.jue!
      delete prisoner.jue
      spare(prisoner)
      change({ xungui: -2 })
      cvAdd(prisoner, `削${hao}${rank}抵罪`)
      return {
        log: `削${name}爵抵罪`,
        said: `诏削 ${name} 之爵、收其诰券庄田——以爵赎命，革职闲住。其人捧券长跪，汗透重衣（忠+8）。诸勋闻之，皆知功券非免死牌（勋贵-2）。`,
        ms: 5000,
      }
    },
  }

const MERIT = 40
export const forfeitMerit: ForHim = (prisoner, name) =>
  (prisoner.merit ?? 0) >= MERIT && {
    t: '削勋抵罪（勋-40）',
    hint: '半生功名赎一命——革职闲住，忠+8；清议无词',
    act() {
      loss(prisoner, 'merit', MERIT)
      spare(prisoner)
      cvAdd(prisoner, '削勋四十抵罪')
      return {
        log: `削${name}勋抵罪`,
        said: `${name}半生功名，一朝削去四十——以勋赎命，革职闲住。其人不发一言，望阙三拜而去（忠+8）。满朝观之，功过之尺，陛下自有权衡。`,
        ms: 5000,
      }
    },
  }

export const pardon: ForHim = (prisoner, name) => {
  const { graft = 0, graftAcc = 0 } = prisoner
  const forGood = graft >= 50 || graftAcc >= 20
  return {
    t: '赦归田里',
    hint: `皇威-1、文官+3——网开一面${forGood ? '，然永不叙用' : ''}`,
    act() {
      dismiss(prisoner, forGood ? '革职闲住（永不叙用）' : '革职闲住')
      if (forGood) prisoner._noReuse = 1
      prisoner.loyalty = 40
      change({ wenguan: 3, authority: -1 })
      return { log: `赦 ${name} 归田`, said: `${name}蒙赦归田${forGood ? '，永不叙用' : ''}，叩阙涕零而去。文官+3，皇威微损。`, ms: 4200 }
    },
  }
}

export const ransom: ForHim = (prisoner, name) => {
  const silver = ransomOf(prisoner)
  return {
    t: '输赎免罪',
    hint: prisoner._ransomed
      ? '其家早已倾家荡产——榨不出第二回了'
      : `其家输银赎身（内帑+${silver}万——任日浅者家资无多）——革职闲住，民心-2、皇威-1：百姓见赃官输银即出，非良法也`,
    why: !!prisoner._ransomed && '其家早已倾家荡产输赎过一回——榨不出第二回了。',
    act() {
      dismiss(prisoner)
      Object.assign(prisoner, { _ransomed: 1, _noReuse: 1, loyalty: 25 })
      change({ neichu: silver, people: -2, authority: -1 })
      return {
        log: `${name} 输赎出狱`,
        said: `${name}倾家输赎 ${silver} 万两入大内，枷开释出——革职闲住，永不叙用。市井哗然：「有钱竟买得诏狱门！」民心-2、皇威-1。`,
        ms: 4600,
      }
    },
  }
}
