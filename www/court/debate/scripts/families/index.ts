import type { Family } from '../../script'
import { ACADEMIES } from './academies'
import { APPOINTMENTS } from './appointments'
import { BORDER_PAY } from './border-pay'
import { CANAL } from './canal'
import { CANAL_PEOPLE } from './canal-people'
import { CAPITAL_STREETS } from './capital-streets'
import { CENSORS } from './censors'
import { CLAN } from './clan'
import { CLANSMEN } from './clansmen'
import { COMMON_SOLDIERS } from './common-soldiers'
import { CRIMINAL_CASES } from './criminal-cases'
import { ENVOYS } from './envoys'
import { EUNUCHS } from './eunuchs'
import { EXAMINATIONS } from './examinations'
import { FAVOUR_SEEKERS } from './favour-seekers'
import { FIREARMS } from './firearms'
import { FRONTIER_DISPATCHES } from './frontier-dispatches'
import { GARRISONS } from './garrisons'
import { GENERALS_HOUSES } from './generals-houses'
import { GRAIN_FLEET } from './grain-fleet'
import { HEIR } from './heir'
import { HONOURS } from './honours'
import { HORSE_FAIRS } from './horse-fairs'
import { HUNGER } from './hunger'
import { IMPEACHMENTS } from './impeachments'
import { JUSTICE } from './justice'
import { LITERATI } from './literati'
import { MERCHANTS } from './merchants'
import { MERIT } from './merit'
import { MINES } from './mines'
import { OMENS } from './omens'
import { OPEN_SEA } from './open-sea'
import { PALACE } from './palace'
import { PALACE_KITCHENS } from './palace-kitchens'
import { PORTENTS } from './portents'
import { POSTINGS } from './postings'
import { PRECEDENCE } from './precedence'
import { QUARRELS } from './quarrels'
import { REGISTERS } from './registers'
import { RELIEF } from './relief'
import { REMONSTRANCE } from './remonstrance'
import { REVENUE } from './revenue'
import { RITES } from './rites'
import { SALT } from './salt'
import { SALT_OFFICES } from './salt-offices'
import { SEA } from './sea'
import { SILK } from './silk'
import { STATIONS } from './stations'
import { TOWN } from './town'
import { TRIBUTE } from './tribute'

// Debates that are held about many subjects, a file a family.
export const FAMILIES: readonly Family[] = [
  TOWN,
  SEA,
  CANAL,
  SALT,
  STATIONS,
  MINES,
  FIREARMS,
  GARRISONS,
  EXAMINATIONS,
  CLAN,
  SILK,
  HEIR,
  RELIEF,
  IMPEACHMENTS,
  BORDER_PAY,
  REVENUE,
  RITES,
  PALACE,
  APPOINTMENTS,
  JUSTICE,
  OMENS,
  ENVOYS,
  QUARRELS,
  SALT_OFFICES,
  GRAIN_FLEET,
  FRONTIER_DISPATCHES,
  OPEN_SEA,
  POSTINGS,
  MERIT,
  CENSORS,
  CRIMINAL_CASES,
  PRECEDENCE,
  PALACE_KITCHENS,
  CLANSMEN,
  HUNGER,
  LITERATI,
  GENERALS_HOUSES,
  HONOURS,
  REGISTERS,
  PORTENTS,
  TRIBUTE,
  FAVOUR_SEEKERS,
  REMONSTRANCE,
  CAPITAL_STREETS,
  EUNUCHS,
  MERCHANTS,
  ACADEMIES,
  HORSE_FAIRS,
  COMMON_SOLDIERS,
  CANAL_PEOPLE,
]
