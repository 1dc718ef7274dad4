// Who governs prefectures and counties: by the emperor's hand, by what he is, and by what becomes of his city.
import { later, offer } from '../../core/ops'
import { _fuSeizeCalc } from './account'
import { fuOffArrest, fuOffArrestReal, fuOffLenient, fuOffSansi } from './arrest'
import { xzOffPick, xzOffPickDo, xzOffReplace } from './county'
import { _fuFateOne, _fuOnLost, _fuOnRecover, forgetStaff, leaveLostCities } from './falling'
import { fuOffChoose, fuOffChooseCounty, fuOffLeaf, fuOffShow, showFuOffList } from './list'
import { zhuiShi } from './martyrs'
import { fuOffPick, fuOffPickDo, fuOffReplace } from './prefect'
import { _fuRecApply, _fuRecCand } from './recommending'
import { _provSeasonEffect, settleFuOff } from './season'
import { _wonderLost, _wonderRecover } from './wonders'

const operations = {
  fuOffPick,
  fuOffPickDo,
  fuOffReplace,
  xzOffReplace,
  xzOffPick,
  xzOffPickDo,
  _fuSeizeCalc,
  fuOffArrest,
  fuOffArrestReal,
  fuOffSansi,
  fuOffLenient,
  _fuFateOne,
  _fuOnLost,
  _fuOnRecover,
  _fuForgetStaff: forgetStaff,
  leaveLostCities,
  _wonderLost,
  _wonderRecover,
  settleFuOff,
  _provSeasonEffect,
  _fuRecCand,
  showFuOffList,
  fuOffLeaf,
  fuOffShow,
  fuOffChoose,
  fuOffChooseCounty,
  zhuiShi,
}
offer(operations)
/** the answers to a party's memorial, which a save may hold */
const answers = { _fuRecApply }
later(answers)

type Operations = typeof operations & typeof answers
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
