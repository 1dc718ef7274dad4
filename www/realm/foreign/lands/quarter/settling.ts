import { guard } from '../../../../core/guard'
import { chance } from '../../../../core/random'
import { _domMingLand, governedRecord } from '../../../../core/reign/lands'
import type { Report } from '../../../../core/report'
import { S } from '../../../../core/state'
import { aside } from '../../../../core/wordings'
import type { DominionRecord } from '../../../provinces/province'
import { magistrateOf, readGarrisons } from '../standing'
import { growTogether, resist, warnOfUnrest } from './fates'
import { type Income, incomeOf, occupationCost, payingLands, serveTheLand } from './income'
import { assimilate, feelLord, govern } from './mood'
import { receiveTribute } from './tribute'

// The quarter of every new land: it pays, it feels how it is ruled, and then it joins, endures or rises.

export function settleDominions(report: Report): void {
  const lands = payingLands()
  if (!lands.length) return
  const garrisons = readGarrisons()
  const total: Income = { silver: 0, grain: 0 }
  const occupied: number[] = []
  const defiant: string[] = []
  for (const [name, land] of lands) {
    const garrison = garrisons.get(name) ?? 0
    const province = governedRecord(name, land)
    if (land.magistrate && !magistrateOf(land)) land.magistrate = null
    serveTheLand(land, province)
    if (province) Object.assign(land, { unrest: province.unrest, morale: province.morale, pop: province.popN || land.pop })
    const { silver, grain } = delivered(name, land, report, defiant)
    total.silver += silver
    total.grain += grain
    occupied.push(occupationCost(land))
    if (!province) {
      govern(land, garrison)
      guard('guihua', () => assimilate(name, land, garrison, report))
    }
    guard('fief', () => feelLord(name, land, report))
  }
  account(total, lands.length, report)
  payOccupation(occupied, report)
  receiveTribute(
    Object.keys(S.dominions).filter((name) => !defiant.includes(name)),
    report,
  )
  for (const [name, land] of lands) growTogether(name, land, garrisons.get(name) ?? 0, report)
  for (const [name, land] of lands) resist(name, land, report)
  for (const [name, land] of Object.entries(S.dominions)) warnOfUnrest(name, land, report)
}

const ESTRANGED = 25
/** What really arrives: a land that thinks little of the realm may keep everything, and then it sends no presents either. */
function delivered(name: string, land: DominionRecord, report: Report, defiant: string[]): Income {
  const income = incomeOf(land)
  const { guihua = 50, status } = land
  if (status !== 'integrated' && guihua < ESTRANGED && chance(0.35)) {
    if (income.silver || income.grain) {
      const far = `（归化 ${Math.round(guihua)}）`
      const told = _domMingLand(land)
        ? `${name}赋税不至${aside('赋税不至', ['守臣开了库门，从春等到冬，只有燕子来过'])}${far}。宜驻军、兴学、加赈以安之，迟则生变。`
        : `${name}抗贡不至——其酋心怀携贰，岁贡积逋${far}。宜驻军、遣使、加赈以结之，迟则生变。`
      report.line(told, 'warning', [name])
    }
    income.silver = income.grain = 0
    defiant.push(name)
  }
  if (land._raidTax) {
    income.silver = Math.round(income.silver / 2)
    land._raidTax--
    if (land._raidTax <= 0) delete land._raidTax
  }
  return income
}

function account({ silver, grain }: Income, count: number, report: Report): void {
  S.treasury += silver
  S.grain += grain
  const harvest = grain ? `、粮 <b>${grain}</b> 万石` : ''
  report.line(`新附/藩属岁入：银 <b>${silver}</b> 万${harvest}（${count}地）——吏治与驻军系于治乱。`, 'finance')
}
function payOccupation(costs: readonly number[], report: Report): void {
  const cost = costs.reduce((sum, each) => sum + each, 0)
  if (!cost) return
  S.treasury -= Math.min(cost, Math.max(0, S.treasury))
  const lands = costs.filter(Boolean).length
  report.line(`新附之地驻军镇抚，粮饷 <b>-${cost}</b> 万（${lands}地·两年为期；遣官治理减半，屯田成则自给）。`, 'finance')
}
