import { clamp } from '../../../core/keepers'
import { ops } from '../../../core/ops'
import { tip } from '../../../core/shell/notice'
import { closeModal } from '../../../core/shell/windows'
import { forgetWith, gain, loss, S } from '../../../core/state'
import { _xingquVacate } from '../../../officials/register/leaving'
import { nameOf } from '../../../officials/register/names'
import type { OfficialRecord } from '../../../officials/register/official'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { seat } from '../../../officials/register/posting'
import { pinOf, rankName } from '../../../officials/register/ranks'
import { _offLine } from '../../../officials/register/revealed'
import { _provOffSync } from '../../../officials/trust/provincial-offices'
import { plainName } from '../../map/names'
import { candidates, isActing, SEATS, type SeatKey, whyNobody, whyNoSeats, whyNotProposed } from './seats'

// The court proposes, the emperor chooses: treasurer and judge are appointed, replaced and called back from the province's panel.

let _provOffPick: { province: string; key: SeatKey; replace: boolean } | null = null
forgetWith(() => {
  _provOffPick = null
})

export function provOffPick(province: string, key: SeatKey, replace = false): void {
  const why = whyNoSeats(province, key)
  if (why) return tip(why)
  if (_provOffSync(province)[key] && !replace) return tip('此缺已有其人。')
  const { role, does, ranks } = SEATS[key]
  const nobody = whyNobody(province, key)
  if (nobody) return tip(nobody, 4800)
  _provOffPick = { province, key, replace }
  ops.officialPick({
    title: `廷推 · ${plainName(province)}${role}`,
    desc: `${does}所遣之臣即赴任理事，俟有升迁再召还。<b>资序之制</b>：${ranks}——五品以下小臣不与推。`,
    list: () => candidates(province, key),
    sort: 'pin',
    hint: (official) =>
      `${isActing(official, key) ? '（权摄·署理）' : ''}${official.pos || '候任'} · ${rankName(pinOf(official))} · ${_offLine(official, 'ability', 'loyalty')}`,
    onPick: provOffAppoint,
  })
}

export function provOffAppoint(id: string): void {
  const open = _provOffPick
  const official = freeOfficial(id)
  if (!open || !official) return
  const { province, key, replace } = open
  const { role } = SEATS[key]
  const why = whyNoSeats(province, key) || whyNotProposed(official, province, key)
  if (why) return tip(why)
  const holder = freeOfficial(_provOffSync(province)[key])
  if (holder && !replace) return tip('此缺已有其人。')
  _provOffPick = null
  if (holder) sendHome(holder, '候任')
  const acting = isActing(official, key)
  const kept = seat(official, province, role, undefined, { acting, relief: 0 })
  official.loyalty ??= 50
  gain(official, 'loyalty', 2)
  S.log.push(`以${nameOf(official)}为${province}${role}${acting ? '（权摄）' : ''}`)
  const rank = acting ? '——以其资序尚浅，诏以权摄署理，衔不随职进，俟考满转正品。' : ''
  finish(province, `${nameOf(official)} 拜${province}${role}${rank}——望阙叩谢，即日赴任。${kept}`)
}

export function provOffRecall(province: string, key: SeatKey): void {
  const official = freeOfficial(_provOffSync(province)[key])
  if (!official) return
  const { role } = SEATS[key]
  sendHome(official, '候任京师')
  official.loyalty ??= 50
  loss(official, 'loyalty', 1)
  S.log.push(`召${nameOf(official)}还朝`)
  finish(province, `${nameOf(official)} 奉诏回朝，候任京师。${province} ${role}之阙，赴【官员·阙员速补】择贤补之，勿使久悬。`)
}
function sendHome(official: OfficialRecord, pos: string): void {
  _xingquVacate(official)
  official.pos = pos
}

function finish(province: string, notice: string): void {
  _provOffSync(province)
  clamp()
  ops.save?.()
  closeModal()
  ops.showMain?.()
  ops.selectProvince(province)
  tip(notice, 3600)
}
