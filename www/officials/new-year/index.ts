import { offer } from '../../core/ops'
import { sendCommissioners } from './commissioners'
import { hideDisasters } from './hidden-disasters'
import { libuFeed } from './intake'
import { recallAfterTerm } from './recall'
import { countDeputies, endCourses, gainExperience, growAbilities } from './service'
import { warnOfVacantPosts } from './vacancies'

// What the turn of the year brings to those who serve, and who comes and goes with it.

const operations = {
  endCourses,
  gainExperience,
  countDeputies,
  growAbilities,
  recallAfterTerm,
  libuFeed,
  sendCommissioners,
  hideDisasters,
  warnOfVacantPosts,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
