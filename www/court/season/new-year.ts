import { S } from '../../core/state'
import { tick as anyQuarter } from './steps'

// What the turn of the year does, from top to bottom; the calendar already shows the new year. The lines are those of the
// settlement, of which they are a part.

const inSpring = { when: () => S.quarter === 1 }
const tick = <Name extends string>(name: Name, guard?: 'log' | 'silent') => anyQuarter(name, { ...inSpring, ...(guard && { guard }) })

export const NEW_YEAR = [
  tick('fulfilOmen'),
  tick('bearHistoricPrinces'),
  tick('endCourses'), // of the academy and the palace school

  // who serves learns
  tick('gainExperience', 'silent'),
  tick('countDeputies', 'silent'),
  tick('growAbilities'),

  // deaths: warned of a year ahead, as history has it, of age and illness
  tick('warnOfDeaths'),
  tick('dieAsInHistory'),
  tick('dieOfAge'),

  tick('recallAfterTerm'),
  tick('libuFeed', 'log'), // the yearly intake
  tick('sendCommissioners'),
  tick('hideDisasters'),
  tick('warnOfVacantPosts', 'silent'),
] as const
