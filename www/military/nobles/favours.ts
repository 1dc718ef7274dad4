import { type QuarterStamp, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { _onceMark, _seatOnce } from '../../core/reign/once'
import { courtCity, southernScenario } from '../../core/reign/south'
import { carryOut, type Deed } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { gain, loss, S } from '../../core/state'
import { freeOfficial } from '../../officials/register/out-of-office'
import { told } from './deed'
import { commandsCapital, firstTime, headOf, houseOf, type NobleHouse } from './house'
import { leaveSeats } from './leaving'
import { whyAway, whyJailed } from './posting'
import { toHouses } from './roster'
import { _seedNobles } from './seeding'

// What binds a house to the throne: a table, a daughter of the clan, the seal of the capital army.

export function banquet(house: NobleHouse): Deed {
  const { id, house: title, name } = house
  const feasted = [S.flags._nbYan?.[id], freeOfficial(house.oid)?._yanQ].includes(stampNow())
  return {
    name: feasted ? '本季已宴' : '赐宴叙旧',
    hint: '国库−6 · 其忠+6 · 勋贵+1 · 每府每季一回',
    done: feasted,
    whyNot: feasted ? `本季已赐宴${title}府——宴不可数，数则恩滥。` : whyJailed(house) || (S.treasury < 6 && '国库不足六万——宴赉之费无出。'),
    act() {
      S.flags._nbYan = { ...S.flags._nbYan, [id]: stampNow() }
      gain(house, 'loy', 6)
      change({ treasury: -6 })
      return { log: `赐宴${title}府`, said: `驾幸${title}府，赐宴叙世臣之谊——${name}率阖府叩谢天恩${told(change({ xungui: 1 }), '其忠+6')}。` }
    },
  }
}

export function marriage(house: NobleHouse): Deed {
  const { house: title, name } = house
  const _pei = house._pei || freeOfficial(house.oid)?._pei
  return {
    name: _pei ? '已尚宗女' : '指婚宗女',
    hint: _pei ? '联姻之恩已加——世守弗替' : '国库−15 · 其忠+12 · 勋贵+4 · 一府一回',
    done: !!_pei,
    whyNot: _pei ? `${title}府已尚宗女——联姻之恩已加，不可再指。` : whyJailed(house) || (S.treasury < 15 && '国库不足十五万——宗女妆奁之费无出。'),
    act() {
      house._pei = 1
      gain(house, 'loy', 12)
      change({ treasury: -15 })
      const moved = told(change({ xungui: 4 }), '其忠+12')
      return {
        log: `指婚宗女于${title}府`,
        said: `诏以宗女下嫁${headOf(house)}之子——赐第营婚，恩遇逾常。${name}涕零顿首：世守忠贞，敢忘国恩${moved}。`,
        ms: 4200,
      }
    },
  }
}

/** Of all houses one commands the capital army; it gives the seal back before another has it. */
export function capitalCommand(house: NobleHouse): Deed {
  const { id, house: title } = house
  if (commandsCapital(house)) {
    return {
      name: '解京营印',
      hint: '其忠−3',
      act() {
        delete S.flags.jingNoble
        delete freeOfficial(house.oid)?.jingShuai
        loss(house, 'loy', 3)
        return { log: `解${headOf(house)}京营印`, said: `解${title}京营之印——其人归第，口不言而心稍怏怏（其忠-3）。仍列【五军府勋臣】。`, ms: 3600 }
      },
    }
  }
  const other = houseOf(S.flags.jingNoble)?.house ?? S.officials.find((official) => official.jingShuai && !official.dead)?.name
  const firstOfAll = !S.flags._seatOnce?.jing
  const thanks = firstTime(house, 'jing') ? 4 : 1
  return {
    name: '提督京营',
    hint: `掌五军府营操 · 其忠+${thanks}${firstOfAll ? ' · 勋贵+3 · 军心+2' : ''} · 以一员为限`,
    whyNot: southernScenario()
      ? '京师已陷，京营不存——行在之中，无营操可提督。'
      : whyAway(house, '再授营操') || (other && `京营已有${other}提督——营操之柄，以一员为限。`),
    act() {
      leaveSeats(house)
      S.flags.jingNoble = id
      gain(house, 'loy', _onceMark(house, 'jing') ? 4 : 1)
      const moved = _seatOnce('jing') ? change({ xungui: 3, army: 2 }) : {}
      return {
        log: `${headOf(house)}提督京营`,
        said: `命${headOf(house)}提督京营，掌五军府营操——勋臣典兵，${courtCity()}稍振${told(moved, `其忠+${thanks}`)}。`,
      }
    },
  }
}

export function nobleAct(id: string, kind: string): void {
  _seedNobles()
  const house = houseOf(id)
  if (!house) return tip('其府不在五军府册。')
  if (kind === 'yan') carryOut(banquet(house), toHouses)
  if (kind === 'pei') carryOut(marriage(house), toHouses)
}
/** `on` gives him the seal, everything else takes it back */
export function nobleJing(id: string, how: string): void {
  _seedNobles()
  const house = houseOf(id)
  if (house && commandsCapital(house) === (how !== 'on')) carryOut(capitalCommand(house), toHouses)
}

declare module '../../core/state' {
  interface Flags {
    /** the quarter of the last feast for all of them */
    xunFeastQ: QuarterStamp
  }
}
