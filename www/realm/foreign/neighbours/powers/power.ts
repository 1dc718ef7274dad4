import { holds } from '../../../../core/saves/check'
import { mark, number, record, register, text } from '../../../../core/saves/shapes'
import { own, S } from '../../../../core/state'

// A neighbouring power, as far as the realm feels it: how strong it is, how quiet within, and what it thinks of us.

export interface Neighbour {
  /** 0 to 100, like the next one */
  power: number
  stab: number
  /** towards the realm: −100 to 100 */
  rel?: number
  /** what its strength gains in a quarter */
  trend?: number
  /** above 50 those who want war lead its council */
  warParty?: number
  /** roused by a conquest near it: 0 to 60 */
  alert: number
  /** conquered or broken up, and no power any more */
  fallen?: boolean | 1
  /** how it stands, in words that replace the usual ones */
  state?: string
  /** the last thing that was heard from there */
  _lastEvt?: string
}

holds({
  siyi: register(
    record<Neighbour>({ power: 50, stab: 50, alert: 0 }, { rel: number, trend: number, warParty: number, fallen: mark, state: text, _lastEvt: text }),
  ),
})

export const powerOf = (land: string): Neighbour | undefined => own(S.siyi ?? {}, land)

declare module '../../../../core/state' {
  interface GameState {
    /** the neighbouring powers, by name; there are none before the first quarter has turned */
    siyi?: Record<string, Neighbour>
  }
}
