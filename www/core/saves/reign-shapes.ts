import type { ArmyUnit, EnemyArmy, Forces } from '../../military/register/army'
import type { OfficialRecord } from '../../officials/register/official'
import type { ProvinceRecord } from '../../realm/provinces/province'
import type { Welfare } from '../../realm/welfare/institutions'
import type { Call } from '../ops'
import { FORCES_INIT } from '../reign/forces'
import type { March, RecruitOrder, Talent } from '../reign/record'
import type { GameState } from '../state'
import { flagsBeginningHold, holds } from './check'
import { between, isRecord, list, mark, number, oneOf, record, register, text, whole } from './shapes'

// What the registers of every reign hold. A module with a register of its own tells `holds` the same way.
export const official = record<OfficialRecord>(
  { id: '', name: '', pos: '', ability: 50, loyalty: 55, graft: 25 },
  {
    graft: between(0, 100),
    faction: text, // these two come back from the roster, if he stands in it
    persona: oneOf('martyr', 'able', 'scholar', 'eunuch', 'flatter', 'jian'),
    post: text,
    postRole: text,
    bio: text,
    trait: text,
    born: number,
    pin: number,
    exp: number,
    merit: number,
    jiguan: text,
    face: text,
    cv: list(text),
    genProv: text,
    genDom: text,
    milRank: number,
    jue: record({ hao: '', rank: '' }),
    jiaxian: text,
    heldAfar: list(text),
    ...{ _zhiyu: number, _jxLoyQ: number, _knownQ: number, fatigue: number, _restQ: number, _medicalQ: number, _deputyQ: number },
    postFu: text,
    postXian: text,
    oldPos: text,
    _oldPost: text,
    _oldPostRole: text,
    crime: text,
    jailQ: number,
    _loyBeforeJail: number,
    _graftSeized: number,
    _seizeAmt: number,
    _houju: mark,
    exiled: mark,
    govMerit: number,
    _promise: record<{ type: string; txt: string; exp: number; fallen?: 1 }>({ type: '', txt: '', exp: 0 }, { fallen: mark }),
    _grace: number,
    _grudge: number,
    _zdQ: number,
    _warmQ: number,
    _yanQ: number,
    graftAcc: number,
    _sinceQ: number,
    _loySnap: number,
    _once: register(mark),
    _dlgLast: register(text),
    _kcBase: record({ prov: '', unrest: 0, disaster: false, dy: 0 }),
    dead: mark,
    jailed: mark,
  },
)
/** in ten-thousands: no army is larger, and its pay would ruin the realm in a quarter */
const men = between(0, 200)
/** what of a change was less than a whole point */
export const rest = register(between(-1, 1))
const general = record({ name: '', ability: 50 })
const level = whole(0, 2)
/** what a province or a new land keeps up */
export const welfare = record<Welfare>(
  {},
  {
    ...{ xuetian: level, shechang: level, yangji: level, yaoju: level, miss: register(number) },
    ...{ debt: number, debtDue: list(number), _loanQ: number, _auditY: number },
  },
)
const province = record<ProvinceRecord>(
  { morale: 50, unrest: 30, fort: 3 },
  {
    pop: text,
    popN: number,
    popN0: number,
    disaster: text,
    disasterLv: text,
    disasterYrs: number,
    ruin: number,
    refugees: number,
    _raidTax: number,
    troops: text,
    desc: text,
    kenhuang: number,
    clan: number,
    ...{ kenYear: number, qnYear: number, _kenBoost: number, _qnBoost: number, jianbing: number, _jbWarned: mark, _clanN: number },
    ...{ _v314JiaoQ: number, welfare314: welfare, _hiddenField: number, _withheld: number, _delayQ: number, _inspectY: number },
    tusiGone: mark,
    bld: register(number),
    ...{ buildings: register(number) }, // what older versions called it
    rest,
    _garGone: register(mark),
    magistrate: record({ oid: '' }),
    general,
    lostTo: text,
    recruitCd: number,
    _holdQ4: number,
    parent: text,
    ...{ strike: mark, strikeHard: number, strikeYield: mark, strikeYieldQ: number, watchCalm: number },
    ...{ _plagueY: number, _zouPraise: number, _eaten: number, _graftSeen: mark },
    _rpt: record<NonNullable<ProvinceRecord['_rpt']>>({ by: '', morale: 50, unrest: 30 }, { disaster: text, disasterLv: text, hidDis: text }),
  },
)
const unit = record<ArmyUnit>(
  { name: '', men: 0, supply: 50, morale: 50 }, // a missing kind is told by the unit's id: `_migrateForceKinds`
  {
    men,
    id: text,
    label: text,
    kind: oneOf('bu', 'qi', 'shui', 'pao', 'hun', 'shenji'),
    cavType: oneOf('zhong', 'qing'),
    cap: number,
    vet: number,
    zhanli: number,
    ghost: number,
    equip: record({ jia: 0, huo: 0, ma: 0 }),
    mix: record({ bu: 0, qi: 0, pao: 0 }),
    sourceMix: register(number),
    prov: text,
    note: text,
    _origName: text,
    _verY: number,
    _once: register(mark),
    rest,
  },
)
const enemy = record<EnemyArmy>({ name: '', men: 0, supply: 60, support: 50 }, { leader: text, latent: number })
const recruits = record<RecruitOrder>(
  { men: 0 },
  { men, prov: text, kind: oneOf('bu', 'qi', 'shui', 'pao'), method: text, cavType: oneOf('zhong', 'qing', ''), orderedKey: number },
)
const calls = list(record<Call>({ op: '', args: [] }))

holds({
  year: whole(1601, 2399),
  quarter: whole(1, 4),
  qName: (names: unknown) => (Array.isArray(names) && names.length === 4 && names.every((name) => typeof name === 'string') ? names : undefined),
  runId: text,
  talents: list(record<Talent>({ id: '', name: '', desc: '' })),
  officials: list(official),
  provinces: register(province),
  forces: record<Forces>({ ming: [], qing: FORCES_INIT.qing, rebels: {} }, { ming: list(unit), qing: enemy, rebels: register(enemy) }),
  liubu: register(text),
  liubuShi: register(text),
  neigeYuan: list(text),
  marchQueue: list(
    record<March>(
      { men: 0 },
      {
        ...{ from: text, to: text, name: text, kind: text, cavType: oneOf('zhong', 'qing'), field: mark },
        ...{ supply: number, morale: number, vet: number, zhanli: number, hops: number, attrition: number, arriveIn: number },
        equip: record({ jia: 0, huo: 0, ma: 0 }),
        mix: record({ bu: 0, qi: 0, pao: 0 }),
        unit: (value) => text(value) ?? unit(value), // older saves carry the whole unit
      },
    ),
  ),
  _forceAway: register(number),
  rest,
  stats: register(number),
  log: list(text),
  asked: calls,
  waiting: calls,
  dead: mark,
  deadWhy: text,
  deadEid: text,
  generation: number,
  eraName: text,
  emperorName: text,
  eraY0: number,
  nanming: mark,
  nmMode: mark,
  nmRegime: text,
  zhengtong: number,
  savedAt: number,
  form: number,
  recruitQueue: list((order) => (isRecord(order) && text(order.prov) ? recruits(order) : undefined)),
  usedSeasonEv: list(text),
  usedMinorEv: list(text),
  usedMem: list(text),
  usedUrg: list(text),
  texiSeen: list(text),
  memCool: register(number),
} satisfies { [K in keyof GameState]?: unknown })
flagsBeginningHold({ chill_: number })
