import './street.css'
import { offer } from '../core/ops'
import { _mfNightOff, _mfNightOn, mifuBack, mifuCity, mifuGo, mifuHome, mifuTour } from './city'
import { _mfCodexGet } from './codex/unlock'
import { mifuGiftCat, mifuGiftDo, mifuGiftFor, mifuGiftForDo, mifuGiftPick, mifuGiven } from './curios/gifts'
import { mifuBuyShop, mifuQihuo } from './curios/shop'
import { mifuGoods, mifuKeepGood } from './curios/store'
import { _mfLeft, _mfUse } from './memory'
import './videos'

// The capital in disguise: five walks a quarter, and what comes of them.

const operations = {
  ...{ mifuHome, mifuTour, mifuCity, mifuGo, mifuBack, _mfNightOn, _mfNightOff, _mfLeft, _mfUse, _mfCodexGet },
  ...{ mifuQihuo, mifuBuyShop, mifuGoods, mifuKeepGood },
  ...{ mifuGiftPick, mifuGiftCat, mifuGiftDo, mifuGiven, mifuGiftFor, mifuGiftForDo },
}
offer(operations)
type Operations = typeof operations
declare module '../core/ops' {
  interface Ops extends Operations {}
}
