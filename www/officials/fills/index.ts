import { offer } from '../../core/ops'
import { _lbCand, LIBU_NEEDAB, LIBU_ORDER } from './by-ministry'
import { fillMilitary } from './military'
import { libuManner, libuPolicy, libuXuanDo, showLibuXuan } from './ministry-screen'
import { fillPromoted } from './promoted'
import { fillAll, fillProvince } from './provinces'
import { raiseStuck } from './stuck'
import { postWaiting } from './waiting'

// The Ministry of Personnel fills empty posts by the dozen. A fill returns whom it placed and why it stopped.

const operations = {
  fillProvince,
  fillAll,
  fillPromoted,
  fillMilitary,
  postWaiting,
  raiseStuck,
  // all at once, once a year
  showLibuXuan,
  libuManner,
  libuPolicy,
  libuXuanDo,
  _lbCand,
  LIBU_ORDER,
  LIBU_NEEDAB,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
