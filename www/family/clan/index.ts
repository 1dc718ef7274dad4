// The princes in their seats, and the great houses of earlier emperors.
import { offer } from '../../core/ops'
import { _pwTick } from './ambition'
import { _fiefFall } from './falling'
import { fiefAct, fiefMoveDo } from './house-deeds'
import { _fiefSeason, fiefSeason } from './house-seasons'
import { fiefs } from './houses'
import { zongfanTick } from './misconduct'
import { clanZhiAct } from './orders'
import { clanSeat } from './prince-deeds'
import { clanGuardPay, completeClan } from './register'
import { showZongpan } from './screen'

const operations = {
  ...{ showZongpan, clanZhiAct, clanSeat, fiefAct, fiefMoveDo },
  ...{ fiefs, _fiefSeason, fiefSeason, _fiefFall, clanGuardPay, zongfanTick, _pwTick, completeClan },
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
