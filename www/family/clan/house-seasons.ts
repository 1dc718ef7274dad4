import { change } from '../../core/effects'
import { chance, int } from '../../core/random'
import { hashOf } from '../../core/reign/age'
import { fmtN } from '../../core/reign/figures'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { gain, loss, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { hundredths } from '../../military/register/strength'
import { type FiefRecord, isBesieged, liveFiefs } from './houses'
import { BOLD_HEIRS, MILD_HEIRS } from './texts'

// What time does to the great houses.

/** They forget slowly, and those who cannot write to the throne. */
export function _fiefSeason(report: Report): void {
  if (southernScenario()) return
  for (const fief of liveFiefs()) {
    const { id, name } = fief
    if (isBesieged(fief)) fief.cutOff = 1
    else delete fief.cutOff
    gain(fief, 'mood', 1)
    if (fief.mood >= 25 || isBesieged(fief) || !chance(0.3)) continue
    gain(fief, 'mood', 6)
    change({ authority: -2 })
    const told = `${name}上书怨望，语多讪君——诸藩呼应，宗人府议汹汹。（皇威-2）亲亲成仇，宜早加恩弥缝。`
    report.line(told, 'warning', [id])
    S.log.push(`${name}怨望上书`)
  }
}

/** He may linger for years, and be besieged in his palace meanwhile. */
const FAILING = ['秋冬病势沉滞', '入冬不起，府中良医不开新方，只说等开春', '病了一冬，府里的更鼓停了，怕吵着他', '榻前的火盆添到四个，手还是凉的']

/** Guards grow fewer by themselves; in winter their lord is a year older. */
export function fiefSeason(report: Report): void {
  if (southernScenario()) return
  for (const fief of liveFiefs()) {
    if (fief.guardMen > 0) fief.guardMen = Math.max(0.05, Math.round(fief.guardMen * 995) / 1000)
    if (S.quarter !== 4) continue
    growOlder(fief)
    arm(fief, report)
    if (chance(oddsOfDeath(fief))) passOn(fief, report)
    else if (fief.health < 28) {
      const left = fief.heirs ? '' : '其后无嗣，恐将除封。'
      report.line(`${fief.name}${afresh('藩王病', FAILING)}——宗人府先具其事以闻。${left}`, 'warning', [fief.id])
    }
  }
}
function growOlder(fief: FiefRecord): void {
  fief.age++
  const turn = int(-3, 2) - (fief.age > 65 ? 2 : 0)
  fief.health = Math.min(100, Math.max(5, fief.health + turn))
  fief.wealth = fmtN(fief.wealth + Math.min(2, fief.fields * 0.45))
}
/** Where the throne is weak, an ambitious lord enlists men in secret. */
function arm(fief: FiefRecord, report: Report): void {
  const { id, name, guardMen, ambition } = fief
  if (!guardMen || guardMen >= 0.9 || ambition <= 65 || S.authority >= 45) return
  fief.guardMen = hundredths(guardMen + 0.04)
  loss(fief, 'mood', 2)
  report.line(`${name}暗扩护卫至 ${fief.guardMen.toFixed(2)} 万——皇威不振而野心炽，宜查罪证或裁护卫。`, 'warning', [id])
}
function oddsOfDeath({ age, health }: FiefRecord): number {
  if (age < 55) return 0
  if (health < 25) return 0.07
  if (health < 40 && age > 65) return 0.035
  return age > 78 ? 0.04 : 0
}

function passOn(fief: FiefRecord, report: Report): void {
  const { id, name, age, heirs, guardMen, wealth, mood } = fief
  if (!heirs) {
    Object.assign(fief, { gone: 1, guardMen: 0 })
    const guards = guardMen ? '护卫遣散归籍，' : ''
    report.line(`${name}薨而绝嗣，宗人府除封——${guards}府产封存候勘，不充太仓。`, 'warning', [id])
    S.log.push(`${name}薨，无嗣除封`)
    return
  }
  const generation = fief.generation + 1
  const lot = (of: string, most: number): number => hashOf(id + of + generation) % most
  const ambition = 20 + lot('a', 60)
  Object.assign(fief, {
    ...{ generation, heirs: heirs - 1, age: 18 + lot('', 18), health: 62 + lot('h', 30), ambition },
    ...{ guardMen: hundredths(guardMen * 0.8), wealth: fmtN(wealth * 0.95), mood: Math.min(mood, Math.max(20, mood - 4)) },
    note: ambition >= 60 ? afresh('boldHeir', BOLD_HEIRS) : afresh('mildHeir', MILD_HEIRS),
  })
  const guards = guardMen ? '护卫循制衰减两成，' : ''
  const estate = isBesieged(fief) ? '府城未复，仍闭宫城自守' : '庄田私财仍属其府'
  report.line(`${name}薨（春秋 ${age}），宗人府奏请袭爵：世子嗣位，${guards}${estate}。`, undefined, [id])
  S.log.push(`${name}薨，世子袭封`)
}
