import { _q4, _q4Now, stampNow } from '../../../core/calendar'
import { call, later } from '../../../core/ops'
import { chance } from '../../../core/random'
import { isHeld } from '../../../core/reign/lands'
import { reported } from '../../../core/reign/reported'
import { gain, loss, own, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { dominantFac } from '../../../officials/offices/parties'
import { governorsOf } from '../../../officials/offices/sender'
import { plainName } from '../../../realm/map/names'
import { countRelief, endDisaster, relievedNow } from '../../../realm/provinces/land/relieved'
import type { ProvinceRecord } from '../../../realm/provinces/province'
import { flogs } from '../charged'
import { _noDup, type Draft, place } from '../draft'
import type { BuiltMemorial, CourtMemorial } from '../row'
import { AILING, PLAGUED, RESTLESS, STRAITENED, STRICKEN } from './alarm-texts'

// The governors of the worst province write by courier.

interface Alarm {
  province: string
  /** what it is about, and where: that rests afterwards */
  matter: string
  woe?: string
  unrest: number
  weight: number
}
/** A year and a half. Whoever wants to help sooner finds the province on the map. */
const REST = 6
const ALARM = 'prov_alarm_'

/** The eunuch party reports no bad news. */
export function soundAlarm(draft: Draft): void {
  if (dominantFac() === '阉余' && chance(0.5)) return
  const alarms = Object.entries(S.provinces).flatMap(([name, province]) => (isHeld(province) ? alarmsOf(name, province) : []))
  const rested = alarms.filter(({ matter }) => _q4Now() - _q4(S.memCool[matter]) >= REST)
  if (!rested.length) return
  const worst = rested.reduce((most, next) => (next.weight > most.weight ? next : most))
  const memorial = buildProvAlarm(worst)
  if (!_noDup(draft, memorial)) return
  S.memCool[worst.matter] = stampNow()
  draft.firm.add(memorial)
  place(draft, memorial, Math.min(1, draft.queue.length))
}

function buildProvAlarm({ province, woe, unrest }: Alarm): BuiltMemorial {
  return {
    id: ALARM + province,
    from: wroteFrom(province),
    title: woe ? OF_WOE : '民变急报',
    urgent: true,
    text: asSigned(province, woe ? tellWoe(province, woe) : afresh('民变', RESTLESS)(province, Math.round(unrest))),
    choices: [
      {
        t: '发帑赈济，遣官抚辑',
        hint: `${province}动乱-14${woe ? '，灾情或解' : ''}；赈银按贪墨折损`,
        effect: { treasury: -20, grain: -40, people: 2 },
        leak: 'quarter',
        act: call('calmProvince', province, 14),
      },
      {
        t: '着抚按竭力抚辑，帑不出京',
        hint: `${province}动乱-5；然空言抚字，怨气暗积`,
        effect: { people: -1 },
        act: call('calmProvince', province, 5),
      },
      {
        t: S.treasury < 100 ? '国库艰难，姑置勿问' : '邻省自能接济，姑置勿问',
        hint: `${province}动乱+5；溃痈之患，终须有人担待`,
        effect: { people: -2 },
        act: call('neglectProvince', province, 5),
      },
    ],
  }
}

/** They write what they report: whoever conceals a famine begs for nothing, nor does he to whom grain is on its way. */
function alarmsOf(province: string, record: ProvinceRecord): Alarm[] {
  const { disasterLv } = record
  const { unrest, disaster } = reported(province, record)
  const alarms: Alarm[] = []
  if (disaster && !relievedNow().includes(province)) {
    const woe = `【${disasterLv ? `${disaster}·${disasterLv}` : disaster}】`
    alarms.push({ province, matter: `${province}${isPlague(woe) ? '疫报' : '灾报'}`, woe, unrest, weight: unrest + 15 })
  }
  if (unrest >= 70) alarms.push({ province, matter: `${province}乱报`, unrest, weight: unrest })
  return alarms
}
/** Since they wrote he has sent help, or quieted the land. */
export function isHelped({ id = '', title }: CourtMemorial): boolean {
  const name = id.startsWith(ALARM) ? id.slice(ALARM.length) : ''
  const province = own(S.provinces, name)
  return !!province && !alarmsOf(name, province).some(({ woe }) => !!woe === (title === OF_WOE))
}
/** A prefect writes alone, and of no province. */
function asSigned(province: string, text: string): string {
  const writer = governorsOf(province)
  if (!writer.endsWith('知府')) return text
  return text
    .replace(`${province}抚按`, writer)
    .replace('会奏', '谨奏')
    .replace(/下?一省/g, (land) => (land.startsWith('下') ? land : '一府'))
}
const wroteFrom = (province: string): string => `加急 · ${governorsOf(province)}`
const OF_WOE = '灾情急报'
/** The court has sent silver or grain there in that quarter, at the request of others. */
export const grantedAtCourt = (province: string, quarter = stampNow()): boolean =>
  S.policyTrack.some((order) => order.q === quarter && order.title.includes(`请恤${plainName(province)}灾伤`) && !flogs(order))
/** It has heard of the disaster in this quarter, and answered. */
export const answeredAtCourt = (province: string): boolean =>
  grantedAtCourt(province) || S.policyTrack.some(({ q, from, title }) => q === stampNow() && from === wroteFrom(province) && title === OF_WOE)
const isPlague = (woe: string): boolean => woe.includes('疫')
function tellWoe(province: string, woe: string): string {
  const light = woe.includes('较轻')
  if (isPlague(woe)) return (light ? afresh('轻疫报', AILING) : afresh('疫报', PLAGUED))(province, woe)
  return (light ? afresh('轻灾报', STRAITENED) : afresh('灾报', STRICKEN))(province, woe)
}

/** Real relief may end the disaster itself. */
function calmProvince(name: string, by: number): void {
  const province = S.provinces[name]
  if (!province) return
  loss(province, 'unrest', by, 5)
  if (by < 14 || !province.disaster) return
  countRelief(name)
  if (chance(0.5)) endDisaster(province)
}
function neglectProvince(name: string, by: number): void {
  const province = S.provinces[name]
  if (province) gain(province, 'unrest', by, 95)
}

const kept = { calmProvince, neglectProvince }
later(kept)
type Kept = typeof kept

declare module '../../../core/ops' {
  interface Ops extends Kept {}
}
