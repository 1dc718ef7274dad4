import { holds } from '../../core/saves/check'
import { number, record, register, text } from '../../core/saves/shapes'

// Registers of seats whose module is still to come. Leaving office empties them all, so they are known from the start;
// the module that lands takes its lines with it.

declare module '../../core/state' {
  interface GameState {
    jingPosts?: Partial<Record<'xieli' | 'jianqiang', string | null>>
    /** `gang` is how the boatmen of the grain canal think of the throne */
    caoyun?: { gov?: string | null; gang?: number }
  }
  interface Flags {
    daliQing: string
    daliShao: (string | null)[]
  }
}
declare module '../../family/person' {
  interface PrinceRecord {
    tutorId?: string | null
  }
}

holds({
  jingPosts: register(text),
  caoyun: record({}, { gov: text, gang: number }),
})
