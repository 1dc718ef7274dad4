import { _q4Now } from '../../../core/calendar'
import { southernScenario } from '../../../core/reign/south'
import { holds } from '../../../core/saves/check'
import { text } from '../../../core/saves/shapes'
import { S } from '../../../core/state'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { zhengInMin } from '../../../officials/register/sea-lord'
import { _graftSkimK } from '../../treasury/local-graft'
import { opening } from './routes'

// Through whose hands the silver passes, how much of it is left, and what the report says about them.

export interface Share {
  left: number
  note: string
}

/** After his arrest the coast needs a year to find its new masters; without him foreigners take half of it. */
export function seaLordsShare(): Share {
  if (southernScenario()) return { left: 1, note: '' }
  const since = S.flags._zhengJinaQ ? _q4Now() - S.flags._zhengJinaQ : Number.POSITIVE_INFINITY
  const serves = zhengInMin() ? '，郑氏总闽海舟师——海课之水师份即其军资' : ''
  if (since === 0) return { left: 0.5, note: `，缇骑锁拿、闽海易手——当季海课腰斩${serves}` }
  if (since <= 4) return { left: 0.7, note: `，闽海新易其主、市舶未复——海课七折${serves}` }
  if (serves || opening() < 2) return { left: 1, note: serves }
  return { left: 0.5, note: '，郑氏既去、红毛乘虚夺市——海课五成入红毛之手' }
}

export function superintendentsShare(): Share {
  const official = freeOfficial(S.shiboId)
  if (!official) return { left: 0.9, note: '，提举阙员，关津私抽约一成' }
  const leak = Math.min(0.42, ((official.graft ?? 25) / 180) * _graftSkimK())
  return { left: 1 - leak, note: leak > 0.04 ? `，提举${official.name}中饱，海课漏 ${Math.round(100 * leak)}%` : '' }
}

holds({ shiboId: text })
declare module '../../../core/state' {
  interface GameState {
    /** who superintends the customs */
    shiboId?: string
  }
}
