import '../../../core/look/stage.css'
import './hall.css'
import { adNapChoice } from '../../../core/desk/energy'
import type { Markup } from '../../../core/markup'
import { type Call, offer, ops, run } from '../../../core/ops'
import { stageOpen } from '../../../core/shell/stage'
import type { OfficialRecord } from '../../../officials/register/official'
import { type CourtTopic, unsettled } from '../topics'
import { _ccBackToPick, ccAgenda, ccTopic, closeAgenda } from './agenda'
import { ccSpeak } from './debate'
import { ccOnward } from './frame'
import { _ccExitFull, ccRise, ccStepOut, showChangchao } from './opening'
import { _ccDo, _ccHost, _ccRule, ccGesture } from './ruling'
import type { videos } from './videos'

// The regular court as he sees it: the hall, who speaks, and what lies in his hand.

/** A pause amid the business, and back to it. */
function ccRest(): void {
  const [offered] = adNapChoice()
  if (!offered) return
  if (offered.ad) return ops._napAd()
  run(offered.act as Call)
  stageOpen()?.refresh?.()
}
/** The eunuch decides it in his stead. */
function ccSili(id: string): void {
  const topic = unsettled().find((waiting) => waiting.id === id)
  if (topic) ops._ccSiliDo?.(topic)
  if (topic?.done) _ccBackToPick()
}

const operations = {
  ...{ showChangchao, _ccExitFull, ccRise, ccStepOut, ccOnward },
  ...{ ccAgenda, ccCloseAgenda: closeAgenda, ccTopic, _ccBackToPick, ccSpeak },
  ...{ _ccRule, _ccDo, _ccHost, ccGesture, ccSili, ccRest },
}
offer(operations)

type Operations = typeof operations
type Videos = typeof videos
declare module '../../../core/ops' {
  interface Ops extends Operations, Videos {}
  interface Coming {
    /** the topics in plain windows; the three ways of settling and what they foster, with this quarter's count */
    _ccSimpleList: () => void
    _ccPathBar: () => Markup
    /** the cabinet's recommendations for all topics: in a window, or on the stage when it is up */
    _ccPiaoyi: (simple: boolean) => void
    /** the eunuch who holds the seal, if he can; gives him a topic, without leading anywhere */
    _ccSiliOk: () => OfficialRecord | undefined
    _ccSiliDo: (topic: CourtTopic) => void
  }
}
