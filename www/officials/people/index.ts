import { offer } from '../../core/ops'
import { _fxDrawCandidates, _fxRecruit } from './candidates'
import { doCaju, whyNoDrive } from './drive'
import { fxAdPick, fxPick, openFangxian } from './notice-board'
import { genPerson } from './person'
import { doGuozijian, doNeishutang, whyNoAcademy, whyNoPalaceSchool } from './schools'
import { _repairVolunteerNames } from './volunteers'

// Where new officials come from beside the examinations, and where weak ones are taught.

const operations = {
  whyNoAcademy,
  whyNoDrive,
  genPerson,
  doCaju,
  doGuozijian,
  doNeishutang,
  whyNoPalaceSchool,
  openFangxian,
  fxPick,
  fxAdPick,
  _fxDrawCandidates,
  _fxRecruit,
  _repairVolunteerNames,
}
offer(operations)

type Operations = typeof operations
declare module '../../core/ops' {
  interface Ops extends Operations {}
}
