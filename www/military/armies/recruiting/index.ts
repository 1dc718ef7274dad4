import { offer } from '../../../core/ops'
import { forAll } from '../roster/action'
import { recruitAllProvinces } from './everywhere'
import { _toGarUnit } from './garrison'
import { marchFrom } from './marching'
import { places } from './picker'
import { doProvRecruit, doProvRecruitCustom } from './placing'
import { _recruitPreview } from './pricing'
import { chooseRecruits, showProvRecruit, showProvRecruitScale, sizeRecruits } from './windows'

// New men for the armies. They are raised in the provinces, and join when the next quarter ends.

const operations = {
  recruitAllProvinces,
  doProvRecruit,
  doProvRecruitCustom,
  _recruitPreview,
  _toGarUnit,
  showProvRecruit,
  showProvRecruitScale,
  chooseRecruits,
  sizeRecruits,
}
offer(operations)
forAll({
  pickRecruitProv: () => ({ name: '行省征兵', hint: '', act: places }),
  pickMarchProv: () => ({ name: '行省移防', hint: '', act: marchFrom }),
})

type Operations = typeof operations
declare module '../../../core/ops' {
  interface Ops extends Operations {}
}
