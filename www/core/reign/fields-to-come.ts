import type { QuarterStamp } from '../calendar'
import { defaults } from '../state'
import type { Bureau } from './record'

// Fields whose module is still to come, with what they mean while they are missing from an older save.
// A module that lands takes its lines with it.

declare module '../state' {
  interface GameState {
    // offices: each seat names an official by his id
    guoben: number
    govGen: Record<string, string>
    neiting: Partial<Record<'zy' | 'bb1' | 'bb2' | 'jinyi' | 'dongchang', string>>
    ducha?: Partial<Record<'dy' | 'fdy' | 'qdz' | 'qdy', string>>
    minPol?: Partial<Record<Bureau, { id: string }>>
    // armies and war
    garrisons: Record<string, Partial<Record<'zb' | 'fb' | 'nc' | 'bd', string>>>
    viceroys: Record<string, string>
    tiqis: { fu: string; kind: 'watch' | 'scout'; q: QuarterStamp }[]
    fogLift: Record<string, 1>
  }
}
defaults(() => ({
  guoben: 80,
  govGen: {},
  neiting: {},
  garrisons: {},
  viceroys: {},
  tiqis: [],
  fogLift: {},
}))
