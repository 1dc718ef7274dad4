import './treasury.css'
import { offer } from '../../core/ops'
import { tellSundries } from '../../core/sundries'
import { diliang, saltReform, tiaoliangSell, treasuryAct } from './acts'
import { czStopXiang, czStopXiangForever } from './acts/levies'
import { SALT_STAGES } from './acts/salt'
import { chaZhangDo, hubuChaZhang } from './audit'
import { chouDo } from './blessing'
import { settleHuangdian } from './businesses/quarter'
import { huangdianInvest, huangdianOut, huangdianOutAmt, openHuangdian } from './businesses/screen'
import { HUANGDIAN } from './businesses/table'
import { edictRate } from './edict-rate'
import { showHuangce } from './ledger'
import { _tcDone, _tcQ } from './once-a-quarter'
import { PAY_SCALES } from './pay-scales'
import { assessQuarter } from './quarter/account'
import { tellAccounts } from './quarter/account-lines'
import { balanceTreasury, decayForts } from './quarter/balance'
import { settleGranary, spoilGrain } from './quarter/granary'
import { growCourtCosts, watchFullTreasury } from './quarter/hoard'
import { growPopulation } from './quarter/population'
import { fillPurse, tellPalaceCosts } from './quarter/purse'
import { adviseOnTaxes, feelTaxes } from './quarter/taxes'
import { bookYields, escortTrade } from './quarter/yields'
import { _calcSeasonIncome, saltIncome } from './revenue'
import { openTreasury } from './screen'
import { followReading, treasurySection } from './screen/reading'
import { _seasonPay } from './spending'
import { payScaleSet, showPayScale } from './stipends'
import './succour'

// The realm's money: what a quarter brings and costs, the ministry where the emperor decides about it, and what the
// settlement books.

followReading()

const screens = { openTreasury, treasurySection, treasuryAct, czStopXiang, czStopXiangForever }
const windows = {
  showHuangce,
  showPayScale,
  payScaleSet,
  hubuChaZhang,
  chaZhangDo,
  openHuangdian,
  huangdianInvest,
  huangdianOutAmt,
  huangdianOut,
  chouDo,
}
const deeds = { diliang, tiaoliangSell, saltReform }
const tables = { SALT_STAGES, PAY_SCALES, HUANGDIAN }
const rules = { _calcSeasonIncome, _seasonPay, edictRate, saltIncome, _tcQ, _tcDone }
/** in the settlement's order */
const steps = {
  assessQuarter,
  balanceTreasury,
  decayForts,
  growPopulation,
  feelTaxes,
  adviseOnTaxes,
  settleGranary,
  bookYields,
  spoilGrain,
  escortTrade,
  tellAccounts,
  growCourtCosts,
  watchFullTreasury,
  fillPurse,
  tellPalaceCosts,
  tellSundries,
  settleHuangdian,
}
const operations = { ...screens, ...windows, ...deeds, ...tables, ...rules, ...steps }
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
