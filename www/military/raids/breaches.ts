import { _q4, _q4Now, type QuarterStamp, stampNow } from '../../core/calendar'
import { ops } from '../../core/ops'
import { int, random, shuffle } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { isQing } from '../../core/reign/later-jin'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { flagsHold } from '../../core/saves/check'
import { list, record } from '../../core/saves/shapes'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, loss, S } from '../../core/state'
import { afresh, inTurn } from '../../core/wordings'
import { isFree } from '../../officials/register/out-of-office'
import { FU_META } from '../../realm/map/prefectures'
import { _provGarrison } from '../register/counting'
import { plunder } from './damage'
import { weakTowns } from './front/weak-towns'
import { CAPITAL, jinStands } from './later-jin'
import { raidedPrefectures } from './prefectures/retaking'

// The enemy breaks in at several places at once. Where fifteen thousand men stand he is thrown out, and nobody is asked. Every
// other place is an alarm with a deadline: so many must stand there when a quarter ends, or he sacks it.

export interface Alarm {
  prov: string
  /** quarters of grace; below 0 the province is sacked */
  qLeft: number
  foe: 'qing' | 'reb'
}
const KEY_PROVINCES: readonly string[] = [CAPITAL, '辽东', '陕西', '山西']
const ENOUGH = 1.5

export function invasionTick(report: Report): void {
  if (S.dead || southernScenario()) return
  settleAlarms(report)
  breakIn(report)
}

// ---- the alarms that stand

function settleAlarms(report: Report): void {
  const alarms = [...(S.flags._invasion?.spots ?? [])].sort((one, other) => one.qLeft - other.qLeft) // what cannot wait is told first
  const left = alarms.filter((alarm) => provHeld(alarm.prov) && !awaitsRaid(alarm.prov) && !settled(alarm, report))
  if (left.length) S.flags._invasion = { spots: left }
  else delete S.flags._invasion
}
/** Relieved or sacked; a province that still waits has one quarter less. */
function settled(alarm: Alarm, report: Report): boolean {
  if (isGuarded(alarm)) relieve(alarm, report)
  else if (--alarm.qLeft < 0) sack(alarm, report)
  else {
    const { prov, qLeft } = alarm
    const left = qLeft > 0 ? `余 ${qLeft} 季` : '下季便遭大掠'
    report.line(`${prov}告警未援（${left}）——${riders(alarm)}骑纵横其境，急调兵驰援（存营一万五千以上则自解），迟则不及！`, 'warning alarm', [prov])
    return false
  }
  return true
}
/** The great raid that was foretold comes there in this very quarter, and decides instead. */
const awaitsRaid = (province: string): boolean => S.flags.raidFore === province
const isGuarded = ({ prov }: Alarm): boolean => _provGarrison(prov) >= ENOUGH
const riders = ({ foe }: Alarm): string => (foe === 'qing' ? '敌' : '寇')

const RELIEVED = [
  '戍军奋击，{骑}知难而退',
  '戍军夜烧其草料，{骑}次日拔营',
  '援兵的旗先到，{骑}没有等人到齐',
  '戍军据桥不退，{骑}在对岸坐了一日，走了',
  '城上换了生力军，{骑}听出鼓点不同，解围而去',
]
/** Nobody has besieged it: he came, saw and left. */
const SEEN_OFF = [
  '{骑}来窥{省}，见有备而退',
  '{骑}到了{省}边上，看见营火连着营火，天亮前走了',
  '{骑}探{省}，折了三匹马，没有见到一处空墙',
  '{骑}掠{省}边堡，堡里先响了炮，遂引去',
  '{骑}到了{省}，先问守将是谁，听完便走了',
  '{骑}夜摸{省}一座营，踩响了挂在草里的竹筒，空手退去',
  '{骑}过{省}界碑三里，路口横着新砍的树，拨马回了头',
]
/** He has a way in already: one party of his is stopped, and the others are not. */
const HALF_STOPPED = [
  '{骑}分三路入{省}，戍军堵住了一路',
  '{省}戍军夜劫{骑}一营，夺回百姓三百，别处的烟还没有灭',
  '{省}戍军截住一股{骑}，余众绕着营火走了',
  '{骑}在{省}抢粮，戍军夺回二十车，没有数走了多少车',
  '{省}戍军守住一座桥，{骑}改走了下游的浅滩',
  '{骑}入{省}，掳去的人里逃回四十个，替戍军指了路，截得其后队',
  '{省}戍军烧了{骑}一处草场，马队移营，村子还空着',
  '{骑}过{省}，戍军护着两个镇子进了城，第三个没有赶上',
]
const hasWayIn = ({ prov, foe }: Alarm): boolean =>
  raidedPrefectures().some((prefecture) => FU_META[prefecture]!.parent === prov) ||
  (foe === 'qing' && weakTowns().some(({ provs }) => provs.includes(prov)))
function seeOff(alarm: Alarm, report: Report): void {
  const { prov } = alarm
  gain(S, 'army', 2)
  loss(S.provinces[prov]!, 'unrest', 6, 5)
  const told = (hasWayIn(alarm) ? afresh('截住一股', HALF_STOPPED) : afresh('有备', SEEN_OFF))
    .replace('{骑}', `${riders(alarm)}骑`)
    .replace('{省}', prov)
  report.line(`${told}（军心+2、其地动乱-6）。`, undefined, [prov])
}

function relieve(alarm: Alarm, report: Report): void {
  const { prov } = alarm
  gain(S, 'army', 2)
  loss(S.provinces[prov]!, 'unrest', 6, 5)
  S.log.push(`${prov}解围`)
  report.line(`<b>${prov}之围解</b>——${afresh('围解', RELIEVED).replace('{骑}', `${riders(alarm)}骑`)}（军心+2、其地动乱-6）。`, undefined, [prov])
}

export const DRIVE_OUT = '宜速集兵驱之，勿令久踞。'
const SACKED = ['村墟为之一空', '带不走的都点了火', '驿站只剩几根拴马的桩', '井里填了石头，回来的人先找水', '碾子停在半圈上，没有人推']
function sack({ prov, foe }: Alarm, report: Report): void {
  const heavy = KEY_PROVINCES.includes(prov)
  plunder(prov, heavy ? { unrest: 12, people: 0.06 } : { unrest: 8, people: 0.03 })
  if (heavy) loss(S, 'authority', 3)
  loss(S, 'people', heavy ? 2 : 1)
  shameOfficials(prov, heavy ? 4 : 3, report)
  const cost = heavy ? '！重镇受躏，天下震动（皇威-3、民心-2）' : '（民心-1）'
  const raiders = foe === 'reb' ? '流寇' : isQing() ? '清军' : '建州'
  report.line(
    `${prov}告急逾期不援——${raiders}大掠其境，${afresh('受掠', SACKED)}${cost}。${DRIVE_OUT}`,
    heavy ? 'warning sacked' : 'warning suffers',
    [prov],
  )
  S.log.push(`${prov}被寇大掠`)
}
function shameOfficials(prov: string, by: number, report: Report): void {
  const posted = S.officials.filter((official) => isFree(official) && official.post === prov)
  for (const official of posted) loss(official, 'loyalty', by, 5)
  const magistrate = S.officials.find(({ id }) => id === S.provinces[prov]?.magistrate?.oid)
  if (magistrate && isFree(magistrate)) loss(magistrate, 'loyalty', 2, 5)
  if (!posted.length) return
  const named = posted.slice(0, 3)
  report.line(
    `${prov}受躏，守臣挫锐——${named.map(({ name }) => name).join('、')}${posted.length > 1 ? '等在任文武' : ''}见疆土残破、救兵不至，忠心下挫（忠-${by}）。`,
    'warning worry',
    named.map(({ id }) => id),
  )
}

// ---- new ones

function breakIn(report: Report): void {
  const strong = Object.values(S.forces.rebels).some(({ men }) => men >= 2)
  if (S.year < 1630 || !(jinStands() || strong) || _q4Now() - _q4(S.flags._invAt) < 4) return
  const foe = jinStands() ? 'qing' : 'reb'
  if (random() > 3 * (foe === 'qing' ? oddsOfJin() : 0.18)) return
  S.flags._invAt = stampNow()
  const spots = shuffle(foe === 'qing' ? withinReachOfJin() : withinReachOfRebels())
    .slice(0, int(2, 3))
    .map((prov): Alarm => ({ prov, qLeft: int(1, 2), foe }))
  for (const alarm of spots.filter(isGuarded)) seeOff(alarm, report)
  const open = spots.filter((alarm) => !isGuarded(alarm))
  if (!open.length) return
  S.flags._invasion = { spots: open }
  raise('alarms', foe, ...open.map(({ prov }) => prov))
}

function oddsOfJin(): number {
  const superiority = S.forces.qing.men / Math.max(1, S.troops)
  const outnumbered = superiority >= 2 ? 2 : superiority >= 1.5 ? 1.5 : 1
  const late = S.year >= 1640 ? 1.5 : S.year >= 1635 ? 1.2 : 1
  return 0.3 * S.enemyRate * outnumbered * late
}

const held = (): string[] => Object.keys(S.provinces).filter(provHeld)
const borders = (province: string, is: (neighbour: string) => boolean): boolean => !!ops.PROV_ADJ[province]?.some(is)
/** What rebels hold is no way into the realm for him: he would be seen in the far south. */
const takenByJin = (name: string): boolean => {
  const { lostTo, occupied, daxi } = S.provinces[name] ?? {}
  return lostTo === 'qing' || (!!occupied && !lostTo && !daxi)
}

const withinReachOfJin = (): string[] => held().filter((name) => !awaitsRaid(name) && (KEY_PROVINCES.includes(name) || borders(name, takenByJin)))
function withinReachOfRebels(): string[] {
  const roam = (name: string): boolean => (S.forces.rebels[name]?.men ?? 0) > 0
  return held().filter((name) => roam(name) || borders(name, (next) => roam(next) || !!S.provinces[next]?.daxi || !!S.provinces[next]?.occupied))
}

const AT_ONCE: Readonly<Record<Alarm['foe'], readonly string[]>> = {
  qing: [
    '同日举烽。兵部想按时辰排出先后，摊开急报，写的是同一个时辰。',
    '同日举烽。驿丞说，马只剩一匹，先送哪一封，他替朝廷拈了阄。',
    '同日举烽。三更敲宫门的是一位，四更又是一位，先来的没有肯走。',
    '同日举烽。塘马在城门外撞见了，并辔进的城。',
  ],
  reb: [
    '同时求援，文书一字不差：是寇中书手代写的，好教官军不知先往哪里去。',
    '同时求援。每一处都说贼的主力在自己城下，每一处都看见了大旗。',
    '同时求援。贼到一处便换一面旗，城上数旗，数出了十万人。',
  ],
}
/** where all others have men enough */
const ALONE: Readonly<Record<Alarm['foe'], readonly string[]>> = {
  qing: [
    '{省}举烽。报急的兵是走来的，马留给了守将。',
    '{省}举烽。妇人孩子都穿上号衣立在城头，远看也有两营。',
    '{省}举烽。城里把庙钟搬上了箭楼，一处敲，四门都听得见；四门合起来，凑不满一营。',
  ],
  reb: [
    '{省}求援。贼在城外埋锅，灶比城上的兵多。',
    '{省}求援。城门已用石磨从里头堵死，援兵到了，得坐吊篮进城。',
    '{省}求援。贼射进城一封信，问守兵几时换班，愿意等。',
  ],
}
function alarms(foe: Alarm['foe'], ...threatened: string[]): Scene | undefined {
  const provinces = threatened.filter((name) => provHeld(name) && !awaitsRaid(name)) // one may have fallen since, or await the great raid
  if (!provinces.length) return
  const names = provinces.join('、')
  const heavy = provinces.filter((name) => KEY_PROVINCES.includes(name)).length
  const news =
    provinces.length > 1 ? `${names}，${provinces.length > 2 ? '三' : '两'}处${inTurn(AT_ONCE[foe])}` : inTurn(ALONE[foe]).replace('{省}', names)
  return {
    tag: provinces.length > 1 ? '边报 · 多路告警' : '边报 · 告警',
    title: foe === 'qing' ? `${isQing() ? '清军' : '建州'}分兵入犯` : '流寇分股狂飙',
    body: [
      news,
      heavy && `<b>${provinces.length === 1 ? '此地' : heavy < provinces.length ? `其中 ${heavy} 处` : '处处都'}是重镇，一旦受躏，天下震动。</b>`,
      '部议：就近调兵。一省存营满一万五千，敌便自退；期限一至两季，过期必遭大掠。',
      `今存营：${provinces.map((name) => `${name} ${_provGarrison(name)} 万`).join('、')}。`,
    ]
      .filter(Boolean)
      .join('\n'),
    picture: 'bianjing',
    urgent: true,
    answers: [
      { t: '调兵驰援', hint: '赴【移防】，择近省之兵', also: () => ops.pickMarchProv?.() },
      {
        t: '看广告 · 加急勤王令',
        hint: '各处烽警，限期皆宽一季',
        ad: 'watchAdAlarm',
        also: extendAlarms,
        said: '加急勤王令四出——各处烽警限期宽延一季，速调兵驰援！',
        ms: 4200,
      },
      { t: '朕知道了', closing: true },
    ],
  }
}
function extendAlarms(): void {
  for (const alarm of S.flags._invasion?.spots ?? []) alarm.qLeft++
}

scenes({ alarms })

declare module '../../core/ops' {
  interface Coming {
    /** chooses the province that troops leave */
    pickMarchProv: () => void
  }
}
flagsHold({ _invasion: record({ spots: [] }, { spots: list(record<Alarm>({ prov: '', qLeft: 0, foe: 'qing' })) }) })
declare module '../../core/state' {
  interface Flags {
    _invasion: { spots: Alarm[] }
    /** when he last broke in */
    _invAt: QuarterStamp
  }
}
declare module '../../realm/provinces/province' {
  interface ProvinceRecord {
    magistrate?: { oid: string } | null
  }
}
