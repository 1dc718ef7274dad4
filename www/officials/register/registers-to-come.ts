import { holds } from '../../core/saves/check'
import type { Shape } from '../../core/saves/shapes'
import { list, number, record, register, text } from '../../core/saves/shapes'

// Registers of seats whose module is still to come. Leaving office empties them all, so they are known from the start;
// the module that lands takes its lines with it.

/** a seat that names its holder and says more about him */
interface Sitting {
  id: string
}
declare module '../../core/state' {
  interface GameState {
    jingPosts?: Partial<Record<'xieli' | 'jianqiang', string | null>>
    /** `gang` is how the boatmen of the grain canal think of the throne */
    caoyun?: { gov?: string | null; gang?: number }
    coaches?: Sitting[]
    shiboId?: string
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

const sitting: Shape = record<Sitting>({ id: '' })
holds({
  jingPosts: register(text),
  caoyun: record({}, { gov: text, gang: number }),
  coaches: list(sitting),
  shiboId: text,
})
