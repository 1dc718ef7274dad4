import '../../../core/look/stage.css'
import './hall.css'
import { adNapChoice } from '../../../core/desk/energy'
import { type Call, offer, ops, run } from '../../../core/ops'
import { stageOpen } from '../../../core/shell/stage'
import { refreshWindow } from '../../../core/shell/windows'
import { unsettledTopic } from '../topics'
import { _ccBackToPick, ccAgenda, ccTopic, closeAgenda } from './agenda'
import { ccSpeak } from './debate'
import { ccOnward } from './frame'
import { _ccExitFull, ccRise, ccStay, ccStepOut, showChangchao } from './opening'
import { _ccDo, _ccHost, _ccRule, ccGesture } from './ruling'
import type { videos } from './videos'

// The regular court as he sees it: the hall, who speaks, and what lies in his hand.

/** A pause amid the business, and back to it. */
function ccRest(): void {
  const [offered] = adNapChoice()
  if (!offered) return
  if (offered.ad) return ops._napAd()
  run(offered.act as Call)
  if (stageOpen()) stageOpen()!.refresh?.()
  else refreshWindow()
}
/** The eunuch decides it in his stead. */
function ccSili(id: string): void {
  const topic = unsettledTopic(id)
  if (topic) ops._ccSiliDo(topic)
  if (topic?.done) _ccBackToPick()
}

const operations = {
  ...{ showChangchao, _ccExitFull, ccRise, ccStay, ccStepOut, ccOnward },
  ...{ ccAgenda, ccCloseAgenda: closeAgenda, ccTopic, _ccBackToPick, ccSpeak },
  ...{ _ccRule, _ccDo, _ccHost, ccGesture, ccSili, ccRest },
}
offer(operations)

type Operations = typeof operations
type Videos = typeof videos
declare module '../../../core/ops' {
  interface Ops extends Operations, Videos {}
}
