import { later, offer } from '../../core/ops'
import { buildLawReviewMem } from './review'
import { showTech, techCard, techLeaf, techMargin, techTab } from './screen'
import { TECH_BUFF_PERSIST, TECH_INDEX, TECH_TREE } from './table'

// Reforms: the tree of measures, the court that debates them, and the laws that they become.

const operations = {
  TECH_TREE,
  TECH_INDEX,
  TECH_BUFF_PERSIST,
  buildLawReviewMem,
  techTab,
  techLeaf,
  techMargin,
  techCard,
}
offer(operations)
const kept = { showTech } // a debate that is closed leads back here, also after a restart
later(kept)
type Operations = typeof operations & typeof kept
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
