import { change } from '../../core/effects'
import { chance, pick } from '../../core/random'
import { heldProvinces } from '../../core/reign/lands'
import { reported } from '../../core/reign/reported'
import type { Report } from '../../core/report'
import { adviseInTurn } from '../../core/shell/in-turn'
import { gain, S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { cvAdd } from '../register/career'
import { diedInShame } from '../register/death-words'
import { moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _posIdle, isFree } from '../register/out-of-office'
import { estimate, revealLevel } from '../register/revealed'
import { inHisMouth } from '../voices/speaking'

// Whom the emperor has favoured often enough becomes his confidant: he gives counsel, stands by him once, and is mourned.

const RECOGNISED = 70
const LOYAL = 75

export function _zhiyuAdd(official: OfficialRecord | undefined, by: number): void {
  if (!official || !isFree(official) || official._jinchen) return
  gain(official, '_zhiyu', by)
  if (official._zhiyu! < RECOGNISED || (official.loyalty ?? 50) < LOYAL) return
  official._jinchen = 1
  const name = nameOf(official)
  cvAdd(official, '简在帝心——称近臣')
  S.log.push(`${name}称近臣`)
  adviseInTurn(`<b>${name}</b> 感陛下知遇，称<b>近臣</b>——自此朝夕论思，或进忠言、或分君忧。`, 4600)
}

export function _jinchenTick(report: Report): void {
  const confidants = S.officials.filter(({ _jinchen }) => _jinchen)
  const atCourt = confidants.filter(inOffice)
  if (S.authority < 30) rally(atCourt, report)
  if (atCourt.length && chance(0.45)) counsel(pick(atCourt), report)
  for (const lost of confidants.filter(isMourned)) {
    lost._mournced = 1
    change({ people: -1 })
    for (const other of confidants) if (!other.dead) moveLoyalty(other, 3)
    report.line(`近臣 ${nameOf(lost)} 卒于任——陛下辍朝三日，亲为酹酒：「失吾肱股！」余者感奋（忠+3），民心-1。`, 'warning', [lost.id])
  }
}
const inOffice = (official: OfficialRecord): boolean => isFree(official) && !_posIdle(official.pos)

/** He died in office, neither by the emperor's order nor in the enemy's service. */
const isMourned = (official: OfficialRecord): boolean => !!official.dead && !official._mournced && !_posIdle(official.pos) && !diedInShame(official)

function rally(confidants: readonly OfficialRecord[], report: Report): void {
  const first = confidants.find(({ _fenyou }) => !_fenyou)
  if (!first) return
  first._fenyou = 1
  const name = nameOf(first)
  change({ authority: 4, energy: 6 })
  S.log.push(`近臣分忧·${name}`)
  report.line(
    `<b>近臣分忧</b>：${name} 闻陛下宵衣旰食、威柄中落，具疏泣奏：「${inHisMouth('陛下尚可有为——臣等尚存，天不亡明！', first)}」——皇威+4、精力+6。`,
    undefined,
    [first.id],
  )
}

function counsel(confidant: OfficialRecord, report: Report): void {
  const name = nameOf(confidant)
  const corrupt = worst(
    S.officials.filter((official) => inOffice(official) && official !== confidant),
    ({ graft }) => graft ?? 0,
    55,
  )
  if (corrupt && chance(0.5)) {
    const { text, exact } = estimate(corrupt, 'graft', revealLevel(corrupt))
    const known = exact ? `（墨${text}）` : ''
    return report.line(
      `近臣${name}密奏：${nameOf(corrupt)}贪墨日著${known}，外间已有物议——${inHisMouth('陛下宜早为之所。', confidant)}【厂卫】锁拿、【诏狱】鞫问，皆可用。`,
      undefined,
      [confidant.id, corrupt.id],
    )
  }
  const held = heldProvinces()
  const restless = worst(
    held.map(([place, province]) => ({ place, unrest: reported(place, province).unrest })),
    ({ unrest }) => unrest,
    70,
  )
  if (!restless) {
    const wishes = inHisMouth('今季无密事可奏，惟愿陛下节用爱人、养威蓄锐——臣受知遇，敢不罄其愚。', confidant)
    return report.line(`近臣${name}进言：${wishes}`, undefined, [confidant.id])
  }
  const { place, unrest } = restless
  report.line(`近臣${name}奏：${plainName(place)}动乱${Math.round(unrest)}，民变在即——宜速【赈灾】【移防】，勿使星火燎原。`, undefined, [
    confidant.id,
    place,
  ])
}
function worst<T>(all: readonly T[], measure: (one: T) => number, least: number): T | undefined {
  return all.reduce<T | undefined>((found, one) => (measure(one) >= least && (!found || measure(one) > measure(found)) ? one : found), undefined)
}

declare module '../register/official' {
  interface OfficialRecord {
    /** has stood by the emperor in his weakness; has been mourned */
    _fenyou?: 1
    _mournced?: 1
  }
}
