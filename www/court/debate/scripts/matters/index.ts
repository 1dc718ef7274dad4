import { debated } from '../../case'
import type { Script } from '../../script'
import { ARMS_AND_HORSES } from './arms-and-horses'
import { BANDITS } from './bandits'
import { CAMPS } from './camps'
import { CANAL_AND_POST } from './canal-and-post'
import { CEREMONIES } from './ceremonies'
import { DIKES } from './dikes'
import { DISASTERS } from './disasters'
import { FARMS } from './farms'
import { FRONTIER } from './frontier'
import { GRANARIES } from './granaries'
import { INNER_COURT } from './inner-court'
import { LABOUR } from './labour'
import { LAND_TAX } from './land-tax'
import { MAGISTRATES } from './magistrates'
import { MINES } from './mines'
import { NEIGHBOURS } from './neighbours'
import { PARTIES } from './parties'
import { PAY } from './pay'
import { PRINCES } from './princes'
import { PRISONS } from './prisons'
import { PURSE } from './purse'
import { SALT } from './salt'
import { SCHOOLS } from './schools'
import { SEA } from './sea'
import { SELECTION } from './selection'
import { TRADE } from './trade'
import { TRAINING } from './training'

// What the realm lives on, a file a matter.
export const CASES: readonly Script[] = [
  ...SALT,
  ...GRANARIES,
  ...CANAL_AND_POST,
  ...DIKES,
  ...TRADE,
  ...LAND_TAX,
  ...LABOUR,
  ...FARMS,
  ...PURSE,
  ...MINES,
  ...PAY,
  ...CAMPS,
  ...TRAINING,
  ...ARMS_AND_HORSES,
  ...FRONTIER,
  ...SEA,
  ...BANDITS,
  ...DISASTERS,
  ...PARTIES,
  ...PRISONS,
  ...SELECTION,
  ...MAGISTRATES,
  ...SCHOOLS,
  ...CEREMONIES,
  ...INNER_COURT,
  ...PRINCES,
  ...NEIGHBOURS,
].map(debated)
