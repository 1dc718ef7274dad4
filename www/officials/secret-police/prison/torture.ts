import { change } from '../../../core/effects'
import { chance, int } from '../../../core/random'
import { loss, S } from '../../../core/state'
import { matesOf } from '../../arrests/taking'
import { die } from '../../register/death'
import { moveLoyalty } from '../../register/hearts'
import { nameOf } from '../../register/names'
import type { OfficialRecord } from '../../register/official'
import { canBeSuspected } from '../../register/secret-file'
import type { ForHim, Outcome } from './way'

// What a man hides, the rod finds: for the palace, or for the treasury.

const PRACTISED = 50
/** A service that sees little doesn't know when to stop. */
export const isPractised = (): boolean => S.intel >= PRACTISED

const DONE = {
  t: '严刑已毕',
  hint: '赃私已尽吐，再刑无获',
  why: '此人赃私已尽吐——三遍刑毕，榨不出更多油水了。',
}
export const torture: ForHim = (prisoner, name) => ({
  t: '严刑追赃',
  hint: isPractised() ? '内帑追赃加倍，且攀出一员同党（忠心挫）' : '刑逼之下，恐毙于杖——文官哗然',
  ...(prisoner.shenDone && DONE),
  danger: true,
  act() {
    prisoner.shenDone = 1
    if (isPractised()) return confess(prisoner, name)
    return chance(0.4) ? perish(prisoner, name) : admitLittle(name)
  },
})
export const tortureForTreasury: ForHim = (prisoner, name) => ({
  t: '追赃充公 · 入太仓',
  hint: '赃款不入大内、尽充国库——清议称快（文官+2），内廷为之侧目（内廷-2）',
  ...(prisoner.shenDone && DONE),
  danger: true,
  act() {
    const silver = (isPractised() ? int(4, 8) : 3) + forEvidence(prisoner)
    prisoner.shenDone = 1
    change({ treasury: silver, wenguan: 2, eunuch: -2 })
    return {
      log: `诏狱追赃充公 ${name}`,
      said: `诏狱严刑之下，${name}尽吐赃私——追赃 ${silver} 万两，一文不入大内，尽充太仓。清议称快：「陛下不以赃自肥！」（文官+2）内廷闻之，颇有微词（内廷-2）。`,
      ms: 4600,
    }
  },
})
/** The review has found out where to ask. */
const forEvidence = ({ kanDone }: OfficialRecord): number => (kanDone ? 2 : 0)

function confess(prisoner: OfficialRecord, name: string): Outcome {
  const silver = int(4, 8) + forEvidence(prisoner)
  const accomplice = nameAccomplice(prisoner)
  change({ neichu: silver })
  return {
    log: `诏狱追赃 ${name}`,
    said: `诏狱严刑之下，${name}尽吐赃私——追赃 ${silver} 万入内帑。${accomplice && `供出同党 ${accomplice}——其人惶恐自危。`}`,
    ms: 4600,
  }
}
function nameAccomplice(prisoner: OfficialRecord): string {
  const open = matesOf(prisoner).filter((mate) => canBeSuspected(mate) && !mate.shenDone && !mate._panged)
  if (!open.length) return ''
  const named = open.reduce((worst, mate) => ((mate.graft ?? 0) > (worst.graft ?? 0) ? mate : worst))
  named._panged = 1
  moveLoyalty(named, -12)
  loss(named, 'graft', 8)
  return nameOf(named)
}

function perish(prisoner: OfficialRecord, name: string): Outcome {
  die(prisoner, '杖毙')
  change({ wenguan: -8 })
  return {
    log: `诏狱杖毙 ${name}`,
    said: `厂卫羸弱，用刑失度——${name}毙于杖下。清议哗然：「诏狱杀人，国法何在！」文官-8。`,
    ms: 4600,
  }
}
function admitLittle(name: string): Outcome {
  change({ neichu: 3 })
  return { said: `严刑三日夜，${name}咬定只有这些——追赃三万入内帑。厂卫羸弱，审讯不过如此。`, ms: 4200 }
}
