import { chance, pick } from '../../../../../core/random'
import { _domMingLand } from '../../../../../core/reign/lands'
import type { Report } from '../../../../../core/report'
import { gain, loss, S } from '../../../../../core/state'
import { armies } from '../../../../../military/war/expedition'
import { loseDominion } from '../../../../../realm/foreign/lands/leaving'
import { _pK } from './record'

// What was conquered and never won over leaves again, and sooner while the army is far away.

const SHALLOW = 15

export function holdNewLands(report: Report): void {
  wearByCampaign(report)
  const shaky = Object.entries(S.dominions).filter(([, { status, guihua = 50 }]) => status !== 'integrated' && guihua < SHALLOW)
  if (!shaky.length || !chance(0.16 * _pK())) return
  const [land, record] = pick(shaky)
  const told = _domMingLand(record)
    ? `【新地叛离】${land}逐我官吏而去，城门上的匾只拆了「大明」二字。新附诸地都在看`
    : `【藩属瓦解】${land}把册封的印信送了回来，匣中垫的是历年诏书。诸藩观望`
  loseDominion(land, report)
  for (const other of Object.values(S.dominions)) {
    other.unrest ??= 30
    gain(other, 'unrest', 10)
  }
  loss(S, 'authority', 4)
  loss(S, 'foreign', 2)
  S.log.push(`${land}叛去，新附诸地骚动`)
  report.line(`${told}（动乱+10），宜遣使安抚，或陈兵示威。`, 'warning')
}

function wearByCampaign(report: Report): void {
  const away = armies().reduce((sum, { men }) => sum + men, 0)
  const atHome = S.forces.ming.reduce((sum, { men }) => sum + men, 0)
  if (!away || away <= 0.4 * (away + atHome)) return
  const wavering = Object.values(S.dominions).filter(({ status, guihua }) => status !== 'integrated' && guihua)
  for (const land of wavering) loss(land, 'guihua', 1)
  if (wavering.length && S.quarter === 1) report.line('大军远出，新附诸地都在数留守的灶烟（归化-1）。', 'warning')
}
