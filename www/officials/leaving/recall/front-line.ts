import type { Deed } from '../../../core/shell/deed'
import { deeds } from '../../dossier/deed'
import { _isWuOfficial } from '../../register/calling'
import { cvAdd } from '../../register/career'
import { moveLoyalty } from '../../register/hearts'
import { seatsOf } from '../../register/holding'
import { nameOf } from '../../register/names'
import type { OfficialRecord } from '../../register/official'
import { _quanSkipWhy } from '../../register/readiness'

// An officer without a post goes to the front, where the first merit that he earns clears him.

const service = (official: OfficialRecord): Deed => {
  const name = nameOf(official)
  return {
    name: '军前效力 · 戴罪立功',
    hint: '武官七品以下生路——释归行伍，战后积功自雪（忠+4）',
    whyNot: whyNotToFront(official),
    act() {
      Object.assign(official, { pos: '军前效力·戴罪立功', _daizui: 1 })
      moveLoyalty(official, 4)
      cvAdd(official, '着军前效力，戴罪立功')
      return { said: `${name}着军前效力——戴罪之身，立功自雪。`, log: `${name}军前效力` }
    },
  }
}
function whyNotToFront(official: OfficialRecord): string {
  if (!_isWuOfficial(official)) return '文官无军前之例——可外放县丞、主簿。'
  if (official._noReuse || /永不叙用|逆案|革职闲住|流戍|废籍/.test(official.pos ?? '')) return '废籍之身，不可军前效力。'
  return official._daizui || seatsOf(official).length ? '其人已有职事。' : _quanSkipWhy(official)
}

export const { junqianXiaoli } = deeds({ junqianXiaoli: service })
