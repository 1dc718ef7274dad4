import { ops } from '../../core/ops'
import { asHere } from '../../core/reign/in-exile'
import { doneWith, tired } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { gain, loss, S } from '../../core/state'
import { _inOffice } from '../offices/at-court'
import { neigeYuanList } from '../offices/cabinet'
import { keepFromAfar, loseFromAfar, riseFromAfar } from '../register/afar'
import { appointed } from '../register/appointed'
import { neigeRankOf, neigeSuccession, whoIsChiefNow } from '../register/cabinet'
import { cvAdd } from '../register/career'
import { neigeHas } from '../register/duty'
import { _xingquVacate } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { _neigeBaseOk, _neigeWhy } from './candidates'

// The emperor fills the grand secretariat, and empties it.

export const MOST = 5
export const isFull = (): boolean => neigeYuanList().length >= MOST

export const whyNoChief = (): string => (S.authority < 30 && '皇威不足（须≥30），辅臣不服。') || tired(3) || ''
export const whyNoAssistant = (): string => (isFull() && '阁臣已满六员——先罢一员，再简新人。') || tired(2) || ''

/** An assistant may always become chief; anyone else must be fit for the cabinet. */
const whyUnfit = (official: OfficialRecord): string => (_neigeBaseOk(official) ? _neigeWhy(official) : '其人不合阁臣之选，或已别有任用。')

export function neigeAppoint(id: string): void {
  const official = freeOfficial(id)
  if (!official || S.neigeId === id) return
  const why = whyNoChief() || (S.neigeYuan.includes(id) ? '' : whyUnfit(official))
  if (why) return tip(why)
  const former = freeOfficial(S.neigeId)
  if (former) {
    loss(former, 'loyalty', 4)
    leaveCabinet(former)
  }
  S.neigeYuan = S.neigeYuan.filter((other) => other !== id)
  S.neigeId = id
  riseFromAfar(official)
  S.energy -= 3
  gain(S, 'wenguan', 1)
  const kept = enter(official, 6, '简任内阁首辅')
  S.log.push(`简任${nameOf(official)}为内阁首辅`)
  done(`${nameOf(official)}入阁为首辅，专司票拟。朝会「照准」将多出其意。${kept}`)
}

export function neigeYuanAdd(id: string): void {
  const official = freeOfficial(id)
  if (!official) return
  const why = (neigeHas(id) && '其人已在阁。') || whyNoAssistant() || whyUnfit(official)
  if (why) return tip(why)
  S.neigeYuan.push(id)
  S.energy -= 2
  const kept = enter(official, 4, '入阁为大学士')
  S.log.push(`简任${nameOf(official)}入阁为大学士`)
  done(`${nameOf(official)}奉旨入阁，同参机务——阁臣集议，票拟之见益周。${kept}`)
}

/** He gives up his province; a ministry he may lead besides. */
function enter(official: OfficialRecord, thanks: number, career: string): string {
  const released = _xingquVacate(official)
  if (released) {
    S.log.push(`行取 ${nameOf(official)} ${asHere('入京')}——解${released}任，原职出缺`)
    const ministry = official.heldAfar?.find((title) => title.includes('部'))
    keepFromAfar(official, [])
    official.pos = ministry ?? neigeRankOf(official.id)
  } else if (!_inOffice(official) || official.pos.includes('考满入朝')) official.pos = neigeRankOf(official.id)
  official.loyalty ??= 50
  gain(official, 'loyalty', thanks)
  cvAdd(official, career)
  return appointed(official)
}

/** With his seat goes its title. Who leads a ministry besides stays there, and who serves elsewhere stays where he is. */
function leaveCabinet(official: OfficialRecord): void {
  const { id } = official
  loseFromAfar(official, S.neigeId === id ? '首辅' : '阁臣')
  if (S.neigeId === id) delete S.neigeId
  S.neigeYuan = S.neigeYuan.filter((other) => other !== id)
  if (official.pos?.startsWith('内阁')) official.pos = '候任京师'
}

export function neigeYuanRemove(id: string): void {
  const official = freeOfficial(id)
  if (!official || !S.neigeYuan.includes(id)) return
  leaveCabinet(official)
  loss(official, 'loyalty', 3)
  cvAdd(official, '罢阁任')
  S.log.push(`罢${nameOf(official)}阁任`)
  done(`${nameOf(official)}罢阁——仍居本衔候旨。`, 3000)
}

export function neigeClear(): void {
  const chief = freeOfficial(S.neigeId)
  const { neigeId } = S
  if (chief) {
    leaveCabinet(chief)
    cvAdd(chief, '首辅出阁')
    S.log.push(`首辅${nameOf(chief)}出阁`)
  }
  delete S.neigeId
  neigeSuccession('首辅出阁')
  done(whoIsChiefNow(neigeId) || '票拟不专任一人，仍按朝班才望。')
}

function done(said: string, ms = 3600): void {
  doneWith({ said, ms }, ops.showNeige)
}
