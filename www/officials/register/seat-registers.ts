import { flagsHold, holds } from '../../core/saves/check'
import { register, text } from '../../core/saves/shapes'
import { defaults } from '../../core/state'

// The registers of seats that more than one office reads. Each seat names an official by his id.

declare module '../../core/state' {
  interface GameState {
    neiting: Partial<Record<'zy' | 'bb1' | 'bb2' | 'jinyi' | 'dongchang', string>>
    ducha?: Partial<Record<'dy' | 'fdy' | 'qdz' | 'qdy', string>>
    jingPosts?: Partial<Record<'xieli' | 'jianqiang', string | null>>
    /** civil viceroys, military ones, and the frontier's towns */
    govGen: Record<string, string>
    viceroys: Record<string, string>
    garrisons: Record<string, Partial<Record<'zb' | 'fb' | 'nc' | 'bd', string>>>
  }
  interface Flags {
    /** the court of revision: its chief, and a place for each of his two deputies */
    daliQing: string
    daliShao: (string | null)[]
  }
}

defaults(() => ({ neiting: {}, govGen: {}, viceroys: {}, garrisons: {} }))
holds({
  neiting: register(text),
  ducha: register(text),
  jingPosts: register(text),
  govGen: register(text),
  viceroys: register(text),
  garrisons: register(register(text)),
})
/** an empty place stays one, or the second deputy would become the first */
const places = (value: unknown): unknown => (Array.isArray(value) ? value.map((id) => text(id) ?? null) : undefined)
flagsHold({ daliQing: text, daliShao: places })
