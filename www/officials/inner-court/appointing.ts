import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { _onceMark, _seatOnce } from '../../core/reign/once'
import { doneWith } from '../../core/shell/deed'
import { uiConfirm } from '../../core/shell/windows'
import { S } from '../../core/state'
import { dieByPoison, enterPalace } from '../audience/eunuchs'
import { appointed } from '../register/appointed'
import { isEunuch } from '../register/calling'
import { cvAdd } from '../register/career'
import { moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, livingOfficial } from '../register/out-of-office'
import { candidatesFor, holderOf, NT_SLOTS, slotOf } from './slots'

// The emperor fills the inner court and empties it.

export function done(said: string, ms = 3600): void {
  doneWith({ said, ms }, ops.showNeiting)
}

export function neitingAppoint(key: string, id: string): void {
  const slot = slotOf(key)
  const official = freeOfficial(id)
  if (!slot || !official || holderOf(slot) || !candidatesFor(slot).includes(official)) return ops.showNeiting()
  const left = enterPalace(official, slot.name).join('、')
  S.neiting[slot.k] = id
  moveLoyalty(official, _onceMark(official, 'nt') ? 4 : 1)
  if (_seatOnce(`nt_${slot.k}`)) change({ eunuch: 1 })
  const name = nameOf(official)
  S.log.push(`以${name}为${slot.name}${left && `（解其${left}任）`}`)
  cvAdd(official, `拜${slot.name}${left && `，解${left}任`}`)
  const promised = appointed(official)
  done(`${name} 拜${slot.name}${left && `，解其${left}任`}——叩谢天恩，即入直。${promised}`)
}

/** He leaves this seat, and is called by another that he still has, or else `called`. */
function leave(key: string, called: (official: OfficialRecord) => string): OfficialRecord | undefined {
  const slot = slotOf(key)
  const official = slot && holderOf(slot)
  if (slot) delete S.neiting[slot.k]
  if (!official) return
  const other = NT_SLOTS.find(({ k }) => S.neiting[k] === official.id)
  official.pos = other?.name ?? called(official)
  return official
}

export function neitingRecall(key: string): void {
  const official = leave(key, () => '候任京师')
  if (!official) return done('已召还。')
  moveLoyalty(official, -1)
  const name = nameOf(official)
  S.log.push(`召${name}入朝候任`)
  cvAdd(official, '召还入朝候任')
  done(`${name} 入朝候任——内廷之缺，须另简人补。`)
}

/** A eunuch goes back to his workshop in the palace; what was a seat, somebody else may have by now. */
function formerly(official: OfficialRecord): string {
  const { _ntPrev = '' } = official
  if (!isEunuch(official)) return '候任京师'
  return _ntPrev && !/司礼监|锦衣卫|东厂|镇守|监军|提督|监枪/.test(_ntPrev) ? _ntPrev : '内廷候任'
}
export function neitingDismiss(key: string): void {
  const official = leave(key, formerly)
  if (!official) return done('已罢。')
  moveLoyalty(official, -5)
  change({ eunuch: -1 })
  const name = nameOf(official)
  S.log.push(`夺${name}内廷职`)
  cvAdd(official, '罢内廷职，归候')
  done(`${name} 罢归——内廷缺员，批红事繁，宜早补。`)
}

export function neitingKill(key: string): void {
  const slot = slotOf(key)
  const official = slot && livingOfficial(S.neiting[slot.k])
  if (!official) return
  const name = nameOf(official)
  const [title, after] = isEunuch(official) ? ['赐死·除珰患', '，余珰离心'] : ['赐死', '']
  uiConfirm(title!, `赐死${name}？文官称快（文官+4），宦官股栗（宦官−6）${after}。`, () => execute(official.id, slot.name), '赐死')
}
function execute(id: string, title: string): void {
  const official = livingOfficial(id)
  if (!official) return
  dieByPoison(official)
  const name = nameOf(official)
  S.log.push(`赐${title}${name}死`)
  done(`${name} 赐死——${isEunuch(official) ? '余珰' : '内廷'}股栗，外廷称快。`)
}
