import { html, type Markup } from '../../core/markup'
import { ops } from '../../core/ops'
import type { OfficialRecord } from '../register/official'
import { career, faceAndLife, facts, presentPost, rankAndAge } from './person'

// The dossier of a living man from top to bottom. A block that stands here by name belongs to another module: it offers an
// operation of that name, which draws the block or nothing, and touches this list no further.

type Block = (official: OfficialRecord) => Markup | false
interface Awaited {
  /** how tired he is, and who could relieve him */
  fatigueBlock: Block
  /** how long history lets him live, and the physicians */
  lifespanBlock: Block
  /** too much merit, too little loyalty */
  overmightyBlock: Block
  /** back from idleness, retirement or the treason list */
  restorationBlock: Block
  /** out to a province, on to another one, or a first post in the capital */
  postingBlock: Block
  /** an army of his own */
  commandBlock: Block
  /** what passes between him and the emperor in private */
  audienceBlock: Block
  /** titles, honours, the southern capital */
  honoursBlock: Block
  /** the duties of palace eunuchs */
  eunuchBlock: Block
  seizureBlock: Block
  /** home from wherever he serves */
  recallBlock: Block
  illnessBlock: Block
  dismissalBlock: Block
  /** an old man goes home */
  elderBlock: Block
}

const BLOCKS: readonly (Block | keyof Awaited)[] = [
  'fatigueBlock',
  presentPost,
  'lifespanBlock',
  faceAndLife,
  facts,
  rankAndAge,
  career,
  'overmightyBlock',
  'restorationBlock',
  'postingBlock',
  'commandBlock',
  'audienceBlock',
  'honoursBlock',
  'eunuchBlock',
  'seizureBlock',
  'recallBlock',
  'illnessBlock',
  'dismissalBlock',
  'elderBlock',
]
export const dossier = (official: OfficialRecord): Markup =>
  html`${BLOCKS.map((block) => (typeof block === 'string' ? ops[block]?.(official) : block(official)))}`

declare module '../../core/ops' {
  interface Listed extends Awaited {}
}
