import { type QuarterStamp, stampNow } from '../../core/calendar'
import { change } from '../../core/effects'
import { _seatOnce } from '../../core/reign/once'
import type { Deed } from '../../core/shell/deed'
import { S } from '../../core/state'
import type { NobleHouse } from '../../military/nobles/house'
import type { ForHim } from '../dossier/deed'
import { appointed } from '../register/appointed'
import { cvAdd } from '../register/career'
import { _dutyExclusive } from '../register/duty'
import { moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { whyAtRest } from '../register/out-of-office'
import { onLand } from './favours'

// What only the old houses receive: a feast, a bride of the imperial clan, the capital army.

const ofHouses =
  (row: (official: OfficialRecord) => Deed): ForHim =>
  (official) =>
    !!official.faction?.startsWith('勋贵') && row(official)

/** His house has a register of its own, on the armies' page, which does the same. */
const houseOf = ({ id }: OfficialRecord): NobleHouse | undefined => S.nobles?.find(({ oid, dead }) => oid === id && !dead)
const feasted = (official: OfficialRecord): boolean => official._yanQ === stampNow() || S.flags._nbYan?.[houseOf(official)?.id ?? ''] === stampNow()

const feast = (official: OfficialRecord): Deed => ({
  name: '赐宴勋府（国库-10万）',
  hint: '精力-2 · 叙世臣之谊——勋贵+4，其人+6',
  whyNot: feasted(official) ? '本季已赐宴叙旧——再而三，恩宠反轻。' : S.treasury < 10 && '国库不足。',
  act() {
    official._yanQ = stampNow()
    change({ treasury: -10, energy: -2, xungui: 4 })
    moveLoyalty(official, 6)
    return { said: `车驾幸${nameOf(official)}府，赐宴叙旧。勋臣们都说：陛下到底念着世臣。` }
  },
})

const bride = (official: OfficialRecord): Deed => ({
  name: '指婚宗女（国库-15万）',
  hint: '联姻固宠，恩遇逾常——勋贵+7，后宫+2，其人+9',
  whyNot: official._pei || houseOf(official)?._pei ? '已指婚宗女——恩命已加，不可复悔。' : S.treasury < 15 && '国库不足。',
  act() {
    official._pei = 1
    change({ treasury: -15, xungui: 7, harem: 2 })
    moveLoyalty(official, 9)
    return { said: `指婚宗女，下嫁${nameOf(official)}之家。恩遇之隆，勋戚人人称羡。` }
  },
})

function whyNoCommand(official: OfficialRecord): string | false {
  const house = houseOf(official)
  if (official.jingShuai || (house && S.flags.jingNoble === house.id)) return '其人已挂帅京营。'
  const atRest = whyAtRest(official)
  if (atRest) return atRest
  if (_dutyExclusive(official)) return '其人外任未解——须先召还，方可提督京营。'
  const taken = S.flags.jingNoble || S.officials.some((other) => other.jingShuai && !other.dead)
  return taken && '京营提督以一员为限——先解现任之印。'
}
const capitalArmy = (official: OfficialRecord): Deed => {
  const thanks = official._shuaiGiven ? 1 : 5
  const name = nameOf(official)
  return {
    name: '令其挂帅京营',
    hint: `精力-2 · 五军府得人——${S.flags._seatOnce?.jing ? '' : '军心+2，勋贵+5，'}其人+${thanks}`,
    whyNot: whyNoCommand(official),
    act() {
      Object.assign(official, { jingShuai: true, _shuaiGiven: 1 })
      change({ energy: -2, ...(_seatOnce('jing') && { xungui: 5, army: 2 }) })
      moveLoyalty(official, thanks)
      cvAdd(official, '提督京营——典宿卫之师')
      const said =
        thanks > 1 ? `命${name}提督京营。五军府肃然——勋臣得用，京营稍振。` : `复命${name}提督京营。勋臣再荷重任，唯有竭力——恩遇已在此前，不复加矣。`
      return { said: said + appointed(official) }
    },
  }
}

export const FOR_NOBLES = { yan: onLand(ofHouses(feast)), pei: onLand(ofHouses(bride)), shuai: onLand(ofHouses(capitalArmy)) }

declare module '../register/official' {
  interface OfficialRecord {
    /** the quarter of the last feast at his house; a bride of the clan has been given; he has commanded the capital army before */
    _yanQ?: QuarterStamp
    _pei?: 1
    _shuaiGiven?: 1
  }
}
