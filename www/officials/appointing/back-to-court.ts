import { ops } from '../../core/ops'
import { closeModal } from '../../core/shell/windows'

export function backToCourt(): void {
  closeModal()
  ops.openOfficials()
}
