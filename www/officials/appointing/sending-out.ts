import { gain, loss, S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { _appointFactionBonus } from '../offices/appointing-bonus'
import { whoIsChiefNow } from '../register/cabinet'
import { cvAdd } from '../register/career'
import { dufuBusy } from '../register/duty'
import { frontierBusy } from '../register/frontier'
import { _xingquVacate, vacateOffice } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { seat } from '../register/posting'
import { pinOf, rankName } from '../register/ranks'
import { dlgSay } from '../voices/speaking'
import { LEAP, postingCost, ranksShort } from './posting-gates'

// An official goes to his post in the provinces. Whether he may has been settled.

/** The great office that he gives up by going, as the player is told before. */
export function givesUp(official: OfficialRecord): string {
  const { id, jingShuai } = official
  if (S.caoyun?.gov === id) return '其人现任漕运总督——赴任之日，漕督印自解。'
  if (jingShuai) return '其人现提督京营——赴任之日，京营印自解。'
  if (frontierBusy(id)) return '其人现任九边军镇之职——赴任之日，镇职自解。'
  return dufuBusy(id) ? '其人现任总督/内廷之职——赴任之日，彼职自解。' : ''
}

/** Returns what the player reads. */
export function sendOut(official: OfficialRecord, province: string, role: string): string {
  const name = nameOf(official)
  const cost = postingCost() // he may be the minister who makes it cheap
  const short = ranksShort(official, role)
  const rank = pinOf(official)
  const great = givesUp(official)

  const { neigeId } = S
  const from = official.post
  _xingquVacate(official)
  const left = vacateOffice(official.id)
  if (great && left.length) S.log.push(`${name}解${left.join('、')}，赴${plainName(province)}新命`)
  if (from) S.log.push(`${name}自${plainName(from)}调任${plainName(province)}`)
  const standing = short ? lendRank(official, role, rank, short) : ''
  const kept = seat(official, province, role, undefined, { acting: short > 0 })

  S.energy -= cost
  S.log.push(`${name}外放${official.pos}`)
  _appointFactionBonus(official)
  const says = dlgSay('appoint', official, { prov: province })
  return `${name}赴${plainName(province)}任${role}${standing}——${WELCOME[role] ?? '新官到任，地方为之一振'}。（精力−${cost}）${whoIsChiefNow(neigeId)}${kept}${says ? `<br><br>${says}` : ''}`
}
const WELCOME: Readonly<Record<string, string>> = { 总兵: '兵符既授，一省兵备有属', 布政使: '钱谷刑名，系于一手' }

/** His rank is too low: he serves with the one he has, or with one that comes half way. */
function lendRank(official: OfficialRecord, role: string, rank: number, short: number): string {
  const name = nameOf(official)
  const acting = `以${rankName(rank)}衔权摄${role}事`
  if (short === 1) {
    cvAdd(official, acting)
    S.log.push(`${name}${acting}`)
    return '——品未及，以今衔<b>权摄</b>其事（考满四季，无过则正授）'
  }
  if (short < LEAP) {
    Object.assign(official, { pin: rank - 1, exp: 0, _pinPenalty: 0 })
    const raised = `随任进${rankName(rank - 1)}衔`
    cvAdd(official, raised)
    S.log.push(`${name}${raised}`)
    return `——铨曹随牒拟叙，进${rankName(rank - 1)}衔权摄其事`
  }
  loss(S, 'authority', 2)
  loss(S, 'wenguan', 1)
  official.loyalty ??= 50
  gain(official, 'loyalty', 4)
  cvAdd(official, `${acting}（躐等特旨）`)
  S.log.push(`${name}躐等权摄${role}事`)
  return '——相去四品以上，躐等特旨权摄（皇威−2、文官−1）'
}
