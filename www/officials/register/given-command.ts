import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import { appointed } from './appointed'
import { whoIsChiefNow } from './cabinet'
import { cvAdd } from './career'
import { vacateOffice } from './leaving'
import type { OfficialRecord } from './official'

/** He is given a command that is no post in a province: 蓟辽督师. The player is told who follows him in the cabinet, and if this keeps a
 * promise. */
export function giveCommand(official: OfficialRecord, command: string): void {
  const { neigeId } = S
  vacateOffice(official.id)
  delete official.retired
  official.pos = command
  cvAdd(official, `受命为${command}`)
  const news = whoIsChiefNow(neigeId) + appointed(official)
  if (news) tip(news)
}
