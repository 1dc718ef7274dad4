import type { Expedition } from '../expedition'
import { zsFormationResult } from '../formations'
import { signDispatch } from '../windows/letters'
import { loseStage } from './lost'
import { winStage } from './won'

/** Books how a battle ended; `share` and `foeLoss` are what the battle page reports of both sides' losses, from 0 to 1. */
export function settleBattle(army: Expedition, won: boolean, share?: number, foeLoss?: number): void {
  zsFormationResult(army.formSig, won, army.tid)
  signDispatch(army, won)
  if (won) winStage(army, share, foeLoss)
  else loseStage(army, share)
  delete army.round?.risk
}
