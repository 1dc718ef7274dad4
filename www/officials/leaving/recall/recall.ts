import { change } from '../../../core/effects'
import type { Markup } from '../../../core/markup'
import { courtCity, courtTown } from '../../../core/reign/south'
import type { Deed } from '../../../core/shell/deed'
import { S } from '../../../core/state'
import { deedButton, deeds } from '../../dossier/deed'
import { whoIsChiefNow } from '../../register/cabinet'
import { moveLoyalty } from '../../register/hearts'
import { effPos, seatsOf } from '../../register/holding'
import { AT_COURT, vacateOffice } from '../../register/leaving'
import { nameOf } from '../../register/names'
import type { OfficialRecord } from '../../register/official'
import { COAST, SEA_LORD } from '../../register/sea-lord'
import type { SeatName } from '../../register/seat-kind'
import { doneToRoster, whyAfield } from './roster'

// A man gives up whatever he holds and waits in the capital for another post.

const AWAY: readonly SeatName[] = [
  ...(['post', 'genProv', 'genDom', 'xianDom', 'shoubeiFu', 'jingShuai', 'garrisons', 'viceroys', 'govGen', 'neiting'] as const),
  ...(['_caoyun', 'zhenshou', 'armyMonitors'] as const),
]
const holds = (official: OfficialRecord, seats: readonly SeatName[]): boolean =>
  /九边监军|内地镇守|随营监军/.test(official.pos ?? '') || seatsOf(official).some(({ kind }) => seats.includes(kind.name))

const recall = (official: OfficialRecord): Deed | false => {
  if (!holds(official, [...AWAY, ...AT_COURT])) return false
  const stays = commandsCoast(official)
  return {
    name: `召还${courtCity()}`,
    hint: stays
      ? '闽海舟师只听其人——召之不来，徒令其忠-8'
      : `解其现任（总督/边镇/内廷/京营/监军/外任一册出清）、回${courtTown()}候旨，可另授他职——精力-1，其人-4`,
    whyNot: whyAfield(official) || (S.energy < 1 && '精力不济。'),
    act: () => (stays ? refuse(official) : comeHome(official)),
  }
}
const commandsCoast = ({ id, post, genProv }: OfficialRecord): boolean => id === SEA_LORD && (post === COAST || genProv === COAST)

function refuse(lord: OfficialRecord): void {
  lord.loyalty ??= 45
  moveLoyalty(lord, -8)
  doneToRoster({
    said: '诏召郑芝龙还京——其人上表固辞：「闽海波涛，非臣不能镇；臣去，则红毛必乘虚入寇。」终不奉诏，然其忠-8。闽粤舟师二万自养于海课抽分，仍镇海上。',
    ms: 5200,
  })
}

function comeHome(official: OfficialRecord): void {
  const { neigeId } = S
  const from = effPos(official)
  change({ energy: -1 })
  const left = vacateOffice(official.id)
  official.pos = '候任京师'
  moveLoyalty(official, -4)
  const name = nameOf(official)
  doneToRoster({
    said: `${name}自${from}召还，候任京师——可于【官员】另授他职。${whoIsChiefNow(neigeId)}`,
    log: `召${name}还京候任${left.length ? `（解${left.join('、')}）` : ''}`,
    ms: 3200,
  })
}

export const { recallOfficial } = deeds({ recallOfficial: recall })

/** Ministers are moved on the page of their ministry. */
export const recallBlock = (official: OfficialRecord): Markup | false => holds(official, AWAY) && deedButton('recallOfficial', official)
