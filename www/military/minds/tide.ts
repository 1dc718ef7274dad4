import { chance, pick } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { inSouth } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { loss, own, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { hasFallen, leads } from '../armies/falling/leaders'
import { jinInField } from '../raids/front/weak-towns'
import { chiefOf } from '../rebels/chiefs'
import { proclaimThrone, throneOf } from '../rebels/throne'
import type { EnemyArmy } from '../register/army'
import { strengthen, strongestBand } from '../register/enemy'
import { armies } from '../war/expedition'
import { _DP, type RebelMind } from './record'
import { FEEDS, HEARTLAND } from './soil'
import { _mock } from './taunts'

// What lets the rebels swell: the enemy beyond the wall, an army abroad, a levy; and the day on which they have an emperor.

const swell = (share: number): number =>
  Object.values(S.forces.rebels)
    .filter(({ men }) => men > 0.3)
    .filter((band) => strengthen(band, band.men * share, FEEDS)).length

const DRAWN_OFF = [
  '中原饥民闻官军北调，相率从盗',
  '官军北去，沿途欠下的饭钱，饥民向留下的人讨',
  '守隘口的兵调走了，隘口还在，过的人换了',
  '县里没有兵，只有一面鼓，敲了两日便没有人信',
]
export function swellByRaid(report: Report): void {
  const { huizhan, _raidedY, _raidedTickY } = S.flags
  if (inSouth() || !(huizhan || _raidedY === S.year) || _raidedTickY === S.year || !swell(0.15)) return
  S.flags._raidedTickY = S.year
  if ((strongestBand()?.men ?? 0) < 0.5) return // so few are no rebellion, and may have been celebrated as none
  report.line(`北骑入塞，边报频警——${afresh('北调从盗', DRAWN_OFF)}：流寇之势暗涨 +15%。`, 'warning raid')
  S.log.push('内外交讧：敌入塞而盗炽')
}
export function swellByAbsence(report: Report): void {
  if (!armies().length || !chance(0.5) || !swell(0.06)) return
  report.line('王师远征在外，内地空虚——乡里宵小蠢蠢欲动（流寇暗长）。边事方殷，中原烽起——陛下两头都要照看。', 'news')
}

const TWO_FRONTS = [
  '两线受敌，陛下须擘画先后',
  '银车走到半路掉头，押车的不知该往哪边走',
  '边上说等银子，内地说等兵，都说等不得',
  '一锅饭两处要盛，勺在户部手里',
  '官军等饷，贼不等',
  '塘马在驿站错身，一匹报北，一匹报西，驿丞只剩一匹可换',
  '兵部一夜换了两张舆图，灯没有灭',
  '拔营的鼓响了两通，第三通不知该朝哪边打',
]
export function pressFromBothSides(report: Report): void {
  if (inSouth() || !jinInField() || S.enemyRate < 0.75 || !chance(0.3 * _DP().growK)) return
  const bands = HEARTLAND.flatMap((name): [string, EnemyArmy][] => {
    const band = own(S.forces.rebels, name)
    return band && band.men > 0.5 ? [[name, band]] : []
  })
  if (!bands.length) return
  const [name, band] = pick(bands)
  strengthen(band, 0.3, FEEDS)
  if (!provHeld(name)) return // no army of ours was paid there
  report.tornApart = true
  report.line(`剿贼之饷移往九边，${name}贼势愈炽——${afresh('两线', TWO_FRONTS)}。`, 'warning thrive', [name])
}

export function proclaim(mind: RebelMind, report: Report): void {
  const { camps, dynasty, qi } = mind
  if (dynasty || qi <= 0) return
  const walls = camps.reduce((sum, { str, dead }) => sum + (dead ? 0 : str), 0)
  const taken = Object.values(S.fuOwn).filter((holder) => holder === 'lost' || holder === 'daxi').length
  const isStrong = HEARTLAND.some((name) => (own(S.forces.rebels, name)?.men ?? 0) >= 3)
  if (!isStrong || (walls < 4 && taken < 6)) return
  mind.dynasty = 1
  const band = strongestBand()
  const founder = band ? throneOf(band).emperor : mind.chief.name
  const leader = (band && !leads(founder) && chiefOf(band)) || founder
  if (band && leader === founder) proclaimThrone(band)
  loss(S, 'authority', 3)
  report.line(
    `<b>天崩地裂——诸营共推${leader}，僭立名号，称「奉天倡义大元帅」！</b>传檄均田免赋，饥民影从如云。自此流贼非复草寇，乃与朝廷争天下之势！`,
    'warning defied',
  )
  report.line(`伪诏传遍数省：「${_mock('dynasty') || '闯王来了不纳粮！'}」`, 'news')
  S.log.push(`${leader}僭立名号`)
}

export function mockLevy(mind: RebelMind, report: Report): void {
  const { _lastTax: before = S.taxRate, chief } = mind
  mind._lastTax = S.taxRate
  if (before >= 3 || S.taxRate < 3 || hasFallen(chief.name) || !strongestBand()) return
  const taunt = _mock('taxHike')
  if (taunt) report.line(`加派之诏方下，贼营闻之拊掌：「${taunt}」`, 'news')
}

declare module '../../core/report' {
  interface Report {
    /** it has been told that rebels grow because the frontier draws off what would hold them */
    tornApart?: true
  }
}
declare module '../../core/state' {
  interface Flags {
    /** the year whose raid has already swollen the bands */
    _raidedTickY: number
  }
}
