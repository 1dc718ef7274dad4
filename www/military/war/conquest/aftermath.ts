import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { change } from '../../../core/effects'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { own, S } from '../../../core/state'
import { type Conquest, establishDominion } from '../../../realm/foreign/dominions'
import { domKey } from '../../../realm/foreign/names'
import { targetOf } from '../targets'
import { calledNow } from '../targets/enemies'
import { type Outcome, warAfterChoiceCfg } from './outcomes'

// A beaten land becomes a vassal or prefectures of the realm. Until the emperor has answered he is asked again each quarter.

const PENDING = '_afterPend_'

/** The land that still waits, if it can. */
function waiting(id: string): Outcome | undefined {
  const target = targetOf(id)
  const outcome = target && warAfterChoiceCfg(target)
  return outcome && !own(S.dominions, domKey(outcome.land)) ? outcome : undefined
}

export function askAftermath(id: string): boolean {
  if (!waiting(id)) return false
  S.flags[`${PENDING}${id}`] = stampNow()
  return raise('war-aftermath', id)
}

/** One land at a time, and not twice in a quarter. */
export function askConquest(): boolean {
  for (const flag of Object.keys(S.flags)) {
    if (!flag.startsWith(PENDING)) continue
    const id = flag.slice(PENDING.length)
    if (!waiting(id)) delete S.flags[flag as `_afterPend_${string}`]
    else if (S.flags[flag as `_afterPend_${string}`] !== stampNow() && askAftermath(id)) return true
  }
  return false
}

function aftermath(id: string): Scene | undefined {
  const target = targetOf(id)
  const outcome = waiting(id)
  if (!target || !outcome) return
  const { land, tax = 2, grain = 0, unrest = 50 } = outcome
  const settle = (conquest: Conquest): void => {
    establishDominion(land, conquest)
    delete S.flags[`${PENDING}${id}`]
  }
  return {
    tag: '善后圣裁',
    title: `${target.name} · 善后圣裁`,
    body: `${id === 'korea' ? '王京已复，国王素服迎于道左' : `${calledNow(target)}已破，残众伏地待命`}。廷议纷纷：或谓置之藩属，岁收其贡，不劳而治；或谓郡县其地，设官驻兵，永绝后患——一劳而多费，万世之利也。\n如何区处，伏候圣裁。`,
    answers: [
      { t: '善后未决', hint: '其地暂由王师权管，来季再议', closing: true },
      {
        t: '收为藩属 · 岁贡通商',
        hint: '薄赋羁縻，省心省饷——外夷观感+2',
        also() {
          settle(outcome)
          change({ foreign: 2 })
        },
        said: `${land}奉表称藩，岁贡方物——可点舆图治理。`,
      },
      {
        t: `${id === 'korea' ? '收' : '灭'}其国 · 郡县其地`,
        hint: '税赋×1.5、粮+1、皇威+2；然其地初附，民心未服（乱+12）',
        also() {
          settle({
            ...outcome,
            status: 'annexed',
            tax: Math.round(tax * 1.5),
            grain: grain + 1,
            unrest: Math.min(90, unrest + 12),
            note: '设官置守，直入版籍——王化所被，无有远迩。',
          })
          change({ authority: 2 })
        },
        said: `${land}设官置守，直入版籍——皇威+2。`,
      },
    ],
  }
}
scenes({ 'war-aftermath': aftermath })

declare module '../../../core/state' {
  interface Flags {
    /** when the emperor was last asked what becomes of the land of this war */
    [waiting: `_afterPend_${string}`]: QuarterStamp
  }
}
