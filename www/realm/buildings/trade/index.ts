import { offer } from '../../../core/ops'
import { TRADE_GOODS } from './goods'
import { silkRoadOpen } from './old-routes'
import { settleTrade, tradeCapitalDue } from './quarter'
import { TRADE_ROUTES } from './routes'
import { silkShips } from './silk-ships'

// What the sea brings, and who takes his share of it.

const operations = { TRADE_GOODS, TRADE_ROUTES, settleTrade, tradeCapitalDue, silkRoadOpen, silkShips }
offer(operations)

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
