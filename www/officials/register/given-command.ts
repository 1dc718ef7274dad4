import { S } from '../../core/state'
import { appointed } from './appointed'
import { whoIsChiefNow } from './cabinet'
import { cvAdd } from './career'
import { vacateOffice } from './leaving'
import type { OfficialRecord } from './official'

/** He is given a command that is no post in a province: 蓟辽督师. Returns what the player reads when he has led the cabinet, or when this
 * keeps a promise. */
export function giveCommand(official: OfficialRecord, command: string): string {
  const { neigeId } = S
  vacateOffice(official.id)
  delete official.retired
  official.pos = command
  cvAdd(official, `受命为${command}`)
  return whoIsChiefNow(neigeId) + appointed(official)
}
