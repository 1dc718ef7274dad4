import { ops } from '../../core/ops'
import { _histDeathOf } from '../../core/reign/age'
import { HIST_DEATH } from '../../core/reign/deaths'
import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { _inArms } from '../register/duty'
import { cameLate, type Fate, giveGrace, hasGrace, limitOf } from '../register/life-limit'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { mourn } from '../register/prefects'
import { called, passAway } from './obituary'

// The famous die in the year that history gives them, unless the emperor has put it off or kept them out of that battle.

/** Those who live, in the order of the table. */
function figures(): [Fate, OfficialRecord][] {
  const living = new Map<Fate, OfficialRecord>()
  for (const official of S.officials) {
    const fate = official.dead ? undefined : _histDeathOf(official)
    if (fate && !living.has(fate)) living.set(fate, official)
  }
  return HIST_DEATH.flatMap((fate) => (living.has(fate) ? [[fate, living.get(fate)!]] : []))
}

export function warnOfDeaths(report: Report): void {
  for (const [fate, official] of figures()) {
    if (limitOf(fate) - 1 !== S.year || (fate.foe && !_inArms(official))) continue
    const omen = fate.foe
      ? ' 年将及厄——史载其厄在疆场（统兵在外方验），今身在行间，恐有不测。陛下若惜其才，可遣医吊命以延，或令其解任还朝避之。'
      : ' 精力衰颓、沉疴难起，恐大限在即——陛下若惜其才，宜早有绸缪。'
    report.line(`太医密奏：${called(official)}${omen}`, 'warning', [official.id])
  }
}

export function dieAsInHistory(report: Report): void {
  for (const [fate, official] of figures()) if (limitOf(fate) <= S.year) meetFate(report, fate, official)
}

function meetFate(report: Report, fate: Fate, official: OfficialRecord): void {
  const spared = (told: string): void => {
    giveGrace(fate)
    report.line(told, undefined, [official.id])
  }
  if (cameLate(fate))
    return spared(`太医密奏：${called(official)} 虽早逾知命之年，精神尚矍铄——按其脉象，尚可任事数年。陛下但用其才，天年之事，臣等自当随诊随奏。`)
  if (fate.foe && !_inArms(official)) {
    if (!hasGrace(fate)) return spared(`${called(official)} 在京养望，未预兵事——史载之厄，或已避过。`)
    return passAway(report, official, { cause: '寿终', told: '未预兵事，得以善终——解甲归田，寿终正寝。', kind: 'warning' })
  }
  const { cause, told } = endOf(fate)
  const hint = cause === '殉国' && official.jue ? '（有爵在身，可赴【殉难册】加追谥）' : ''
  const fu = official.pos || '行间'
  passAway(report, official, { cause, told: `${told}。${hint}`, kind: 'warning' })
  if (cause === '殉国') mourn({ fu, fuRole: '', name: official.name, trait: '殉国', year: S.year, how: told, ...ennobled(official) })
}

/** No enemy is left who could kill him. */
function endOf({ c, foe, note }: Fate): { cause: string; told: string } {
  if (foe === 'qing' && S.flags.jianzhouFallen) return { cause: '寿终', told: '辽左既平，公得善终——致仕归里，含饴弄孙，寿终正寝' }
  if (foe === 'kou' && !Object.values(S.forces?.rebels ?? {}).some(({ men }) => men > 0))
    return { cause: '寿终', told: '流氛既息，解甲归田，寿终正寝——公之威名，草寇闻之犹胆裂' }
  return { cause: c || '病故', told: note || '卒' }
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
