import { offer } from '../../../core/ops'
import { raise } from '../../../core/shell/scene'
import { closeModal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import './executing'
import { persuade, watchAdSurrender } from './persuading'
import { capture, type PrisonerRecord } from './record'

export { capture, type PrisonerRecord }

/** What the war office does with the prisoner of this place in its list. */
function prisonerAct(index: number, act: 'persuade' | 'ad' | 'execute'): void {
  const name = S.prisoners?.[index]?.name
  if (!name) return
  if (act === 'persuade') persuade(name)
  else if (act === 'ad') watchAdSurrender(name)
  else {
    closeModal()
    raise('execute-captive', name)
  }
}

const operations = { prisonerAct }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
