import { ops } from '../../core/ops'
import { officialAge } from '../../core/reign/age'
import { HIST_DEATH } from '../../core/reign/deaths'
import { courtTown, inSouth } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { die } from '../register/death'
import { _inArms, holdsTheWall } from '../register/duty'
import { cameLate, type Fate, giveGrace, hasGrace, limitOf, OLD } from '../register/life-limit'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { awaitsVerdict, isFree, leftCourt } from '../register/out-of-office'
import { mourn } from '../register/prefects'
import { type Foe, fateOf, hasFaced, isGone, isYetToCome } from './enemies'
import { called, passAway } from './obituary'

// The famous die in the year that history gives them, unless the emperor has put it off or kept them out of that battle.

/** Those who live, in the order of the table. Behind bars a man dies in bed, but in no battle and at no banquet. */
function figures(): [Fate, OfficialRecord][] {
  const living = new Map<Fate, OfficialRecord>()
  for (const official of S.officials) {
    const fate = official.dead ? undefined : fateOf(official)
    if (fate && !living.has(fate) && (!official.jailed || IN_BED.includes(fate.c))) living.set(fate, official)
  }
  return HIST_DEATH.flatMap((fate) => (living.has(fate) ? [[fate, living.get(fate)!]] : []))
}

const IN_BED = ['病故', '寿终']

export function warnOfDeaths(report: Report): void {
  for (const [fate, official] of figures()) {
    if (limitOf(fate) - 1 !== S.year || (fate.foe && (!_inArms(official) || isGone(fate.foe)))) continue
    const omen = fate.foe
      ? ' 年将及厄——史载其厄在疆场（统兵在外方验），今身在行间，恐有不测。陛下若惜其才，可遣医吊命以延，或令其解任还朝避之。'
      : ` ${fate.c === '暴亡' ? '夜夜纵酒，劝之不听' : '精力衰颓、沉疴难起'}，恐大限在即——陛下若惜其才，宜早有绸缪。`
    report.line(`太医密奏：${called(official)}${omen}`, fate.foe ? 'warning governs' : 'warning', [official.id]) // at court he is out of danger
  }
}

export function dieAsInHistory(report: Report): void {
  for (const [fate, official] of figures()) if (limitOf(fate) <= S.year) meetFate(report, fate, official)
}

function meetFate(report: Report, fate: Fate, official: OfficialRecord): void {
  const { foe } = fate
  const spared = (told: string): void => {
    giveGrace(fate)
    if (!official.jailed) report.line(told, undefined, [official.id]) // nobody looks after his health there
  }
  const inPeace = (told: string): void => {
    if (officialAge(official) >= OLD) passAway(report, official, { cause: '寿终', told, kind: 'warning' })
    else giveGrace(fate)
  }
  const onRiver = foe && inSouth() && _inArms(official) && !isGone(foe)
  if (onRiver && !hasFaced(official, foe)) return // his hour comes with the enemy
  if (!onRiver && cameLate(fate)) {
    const health = officialAge(official) > 50 ? '虽早逾知命之年，精神尚矍铄' : '年力方强，精神正健'
    return spared(`太医密奏：${called(official)} ${health}——按其脉象，尚可任事数年。陛下但用其才，天年之事，臣等自当随诊随奏。`)
  }
  if (foe && _inArms(official) && isGone(foe)) return inPeace(AFTER[foe])
  if (foe && !(_inArms(official) && hasFaced(official, foe))) {
    if (_inArms(official) && isYetToCome(official, foe)) return
    if (hasGrace(fate)) return inPeace('未遇兵锋，得以善终——寿终正寝，那夜听了一夜的雨。')
    return spared(`${called(official)} ${whereHeWas(official, foe)}——史载之厄，或已避过。`)
  }
  const { c, note } = fate
  const hint = c === '殉国' && official.jue ? '（有爵在身，可赴【知府名录】「殉难诸臣」加追谥）' : ''
  const fu = official.pos || '行间'
  passAway(report, official, { cause: c, told: `${official.jailed ? '病殁狱中，至死未闻赦书' : note}。${hint}`, kind: 'warning' })
  if (c === '殉国') enrol(official, fu, note)
}
/** where he was while the enemy who was to kill him came to others */
function whereHeWas(official: OfficialRecord, foe: Foe): string {
  if (_inArms(official)) return `统兵在外，是年未与${foe === 'kou' ? '贼' : '北骑'}遇`
  return `${atPeace(official)}，未预兵事`
}
function atPeace(official: OfficialRecord): string {
  const { pos = '', post } = official
  if (leftCourt(pos) || pos.includes('在籍')) return '家居'
  if (post || holdsTheWall(official) || pos.includes('留守')) return '在任理事'
  return `在${courtTown()}${awaitsVerdict(official) ? '听勘' : '养望'}`
}
/** No enemy is left who could kill him. */
const AFTER = {
  qing: '辽左既平，公得善终——寿终正寝，那夜更鼓敲到天亮，没有告警。',
  kou: '流氛既息，公得善终，寿终正寝——公之威名，草寇闻之犹胆裂。',
}

function enrol(official: OfficialRecord, fu: string, how: string): void {
  mourn({ fu, fuRole: '', name: official.name, trait: '殉国', year: S.year, how, ...ennobled(official) })
}
/** The title that he bore, or the one that he is given now. */
function ennobled(official: OfficialRecord): { jue?: string } {
  if (official.jue) return { jue: official.jue.hao + official.jue.rank }
  const given = ops._zhuiShou(official)
  if (!given) return {}
  const title = given.hao + given.rank
  S.log.push(`诏追封${nameOf(official)}为${title}——殁于王事，旌其忠烈`)
  return { jue: `追${title}` }
}

// ---- with the capital

/** Who was in the city when it fell and would not outlive it. Returns how. Without a siege nobody has fallen into the rebels' hands. */
export function dieWithTheCity(besieged: boolean): string {
  const fates = HIST_DEATH.filter(({ city, c }) => city && (besieged || c === '殉国'))
  const told = fates.flatMap(({ n, c, note }) => {
    const official = S.officials.find((one) => one.name === n && isFree(one) && !one.post && !one.campaign && !leftCourt(one.pos))
    if (!official) return []
    die(official, c)
    if (c === '殉国') enrol(official, '京师', note)
    return nameOf(official) + note
  })
  return told.length ? `${told.join('；')}。` : ''
}
