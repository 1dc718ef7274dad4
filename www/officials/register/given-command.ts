import { appointed } from './appointed'
import { cvAdd } from './career'
import { vacateOffice } from './leaving'
import type { OfficialRecord } from './official'

/** He is given a command that is no post in a province: 蓟辽督师. Returns what the player reads when this keeps a promise. */
export function giveCommand(official: OfficialRecord, command: string): string {
  vacateOffice(official.id)
  official.pos = command
  cvAdd(official, `受命为${command}`)
  return appointed(official)
}
