import { ops } from '../../core/ops'
import { _onceMark } from '../../core/reign/once'
import { doneWith } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import { appointed } from '../register/appointed'
import { neigeSuccession, speakLast, whoIsChiefNow } from '../register/cabinet'
import { cvAdd } from '../register/career'
import { neigeHas } from '../register/duty'
import { moveLoyalty } from '../register/hearts'
import { AT_COURT, vacateOffice } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { seat } from '../register/posting'
import { holdersOf } from '../register/provinces'
import type { SeatName } from '../register/seat-kind'
import { governorCandidates, viceroyCandidates } from './candidates'
import { comeBack } from './returning'
import { governedProvinces, viceroyOf, viceroyshipOf } from './viceroyships'

// Viceroys and governors are appointed, replaced and called back. Whoever leads a ministry leads it from afar.

function done(said: string, ms = 3600): void {
  doneWith({ said, ms }, ops.showDufu)
}
const thank = (official: OfficialRecord): void => moveLoyalty(official, _onceMark(official, 'du') ? 3 : 1)
const keptTitles = ({ heldAfar }: OfficialRecord): string => (heldAfar ?? []).join('、')

export function dufuAppoint(viceroyship: string, id: string): void {
  const place = viceroyshipOf(viceroyship)
  const official = freeOfficial(id)
  if (!place || !official || !viceroyCandidates().includes(official)) return ops.showDufu()
  const former = viceroyOf(place)
  if (former) {
    comeBack(former, 1)
    cvAdd(former, '督印奉调，回朝候任')
    S.log.push(`${nameOf(former)}解督印回朝（调换）`)
  }
  const left = vacateOffice(id, AT_COURT).join('、')
  speakLast(id)
  S.govGen[place.id] = id
  official.pos = place.name
  thank(official)
  const name = nameOf(official)
  const kept = keptTitles(official)
  S.log.push(`以${name}为${place.name}${kept && `（加衔出镇，${kept}遥领如故）`}${left && `（解其${left}任）`}`)
  cvAdd(official, `拜${place.name}${kept && '（加衔出镇）'}`)
  const promised = appointed(official)
  done(`${name} 拜${place.name}${kept && `，加衔出镇——${kept}之任遥领如故`}${left && `，解其${left}任`}——敕书既下，即日驰驿赴镇。${promised}`)
}

const VACANT_NOW = '其督辖区之缺，即于本页【廷推】补之，勿使久悬。'
export function dufuRecall(viceroyship: string): void {
  const official = freeOfficial(S.govGen[viceroyship])
  delete S.govGen[viceroyship]
  if (!official) return done('已召还。')
  const name = nameOf(official)
  const kept = comeBack(official, 1)
  S.log.push(`召${name}入朝——${kept ? `解督印，${kept}本任如故` : '候任京师'}`)
  done(`${name} 奉诏入朝——${kept ? `解督印，${kept}本任如故。` : '候任京师，可另铨他职。'}${VACANT_NOW}`)
}

export function dufuDismiss(viceroyship: string): void {
  const official = freeOfficial(S.govGen[viceroyship])
  delete S.govGen[viceroyship]
  if (!official) return done('已罢。')
  const { neigeId } = S
  vacateOffice(official.id)
  official.pos = '革职闲住'
  moveLoyalty(official, -4)
  const name = nameOf(official)
  S.log.push(`夺${name}总督职`)
  cvAdd(official, '夺总督职，革职闲住')
  done(`${name} 奉诏回籍。${whoIsChiefNow(neigeId)}`)
}

// ---- governors

const MINISTRIES: readonly SeatName[] = ['liubu', 'liubuShi']
export const whyNoGovernor = (): string => (S.energy < 2 ? '精力不济，铨选难行。' : '')

export function dufuXfAppoint(province: string, id: string): void {
  const official = freeOfficial(id)
  if (!official || !governedProvinces().includes(province) || !governorCandidates().includes(official)) return ops.showDufu()
  const why = whyNoGovernor()
  if (why) return tip(why)
  S.energy -= 2
  const [former] = callHome(province, 2, (kept) => ({
    career: `巡抚任上调回${kept ? '归部' : '候任'}`,
    log: (name) => `${name}解${province}巡抚任，回京${kept ? '归部阁本任' : '候旨'}`,
  }))
  const { neigeId } = S
  const sat = neigeHas(id)
  vacateOffice(id, MINISTRIES, '其人去任')
  if (sat) neigeSuccession('其人去任')
  const kept = keptTitles(official)
  const promised = seat(official, province, '巡抚', `拜${province}巡抚${kept && '（加衔出抚）'}`, { keep: MINISTRIES, relief: 6 })
  thank(official)
  const name = nameOf(official)
  S.log.push(`${name}廷推拜${province}巡抚${kept && `（加衔出抚，${kept}遥领如故）`}`)
  const away = kept && `，加衔出抚——${kept}之任遥领如故`
  const back = former ? `；${nameOf(former)} 奉诏回京` : ''
  done(`${name} 拜${province}巡抚${away}——敕书既下，驰驿赴任：钱粮+2万/季、动乱渐戢${back}。（精力-2）${whoIsChiefNow(neigeId)}${promised}`, 4600)
}

export function dufuXfRecall(province: string): void {
  const [official] = callHome(province, 1, (kept) => ({
    career: `召还入朝${kept ? '归部' : '候任'}`,
    log: (name) => `召${name}自${province}入朝${kept && '——归部阁本任'}`,
  }))
  if (!official) return tip('此省巡抚已缺。')
  const home = official.pos === '候任京师' ? '候任京师，可另铨他职' : `${official.pos}本任如故`
  done(`${nameOf(official)} 奉诏入朝——${home}。`)
}

/** Everyone who governs there, should an old reign know two. */
function callHome(
  province: string,
  resents: number,
  told: (kept: string) => { career: string; log: (name: string) => string },
): readonly OfficialRecord[] {
  const governors = holdersOf(province, '巡抚')
  for (const official of governors) {
    const { career, log } = told(comeBack(official, resents))
    cvAdd(official, career)
    S.log.push(log(nameOf(official)))
  }
  return governors
}
