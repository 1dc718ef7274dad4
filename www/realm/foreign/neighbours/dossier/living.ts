import { southernScenario } from '../../../../core/reign/south'
import { S } from '../../../../core/state'
import { isOutlaw } from '../../../../military/armies/falling/leaders'
import { PERSONAE_ALL, personaAlive } from '../../../../officials/personae/ledger'
import { FOREIGN_FIGS } from './figures'

// Who still lives abroad and among the rebels. Both archives ask here, or one would bury whom the other fears.

/** Whoever leads rebels, is held here or serves here is alive, whatever became of him in the histories. */
export function isAbout(name: string): boolean {
  const { officials, prisoners = [] } = S
  return isOutlaw(name) || prisoners.some((held) => held.name === name) || officials.some((official) => official.name === name && !official.dead)
}
/** He has died before his time. */
const isSlain = (name: string): boolean => PERSONAE_ALL.some((figure) => figure.name === name && !personaAlive(figure))

export function hasDied(name: string): boolean {
  if (isSlain(name)) return true
  const figure = FOREIGN_FIGS.find(({ n }) => n === name)
  if (southernScenario() && figure?.camp === 'qing') return false // the war office there lists them to the end
  return !!figure && S.year > figure.y[1] && !isAbout(name)
}
