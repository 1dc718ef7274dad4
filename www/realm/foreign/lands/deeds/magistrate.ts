import { ops } from '../../../../core/ops'
import { tired } from '../../../../core/shell/deed'
import { tip } from '../../../../core/shell/notice'
import { closeModal } from '../../../../core/shell/windows'
import { gain, S } from '../../../../core/state'
import { _appointFactionBonus } from '../../../../officials/offices/appointing-bonus'
import { appointed } from '../../../../officials/register/appointed'
import { isTrueEunuch } from '../../../../officials/register/calling'
import { cvAdd } from '../../../../officials/register/career'
import { isSeated } from '../../../../officials/register/duty'
import { readSeats } from '../../../../officials/register/holding'
import { keepsArmy, vacateOffice } from '../../../../officials/register/leaving'
import { nameOf } from '../../../../officials/register/names'
import type { OfficialRecord } from '../../../../officials/register/official'
import { freeOfficial, isFree } from '../../../../officials/register/out-of-office'
import { _quanSkipWhy } from '../../../../officials/register/readiness'
import { _offLine, _offShown } from '../../../../officials/register/revealed'
import { close } from '../../../provinces/people/order'
import type { DominionRecord } from '../../../provinces/province'
import { dominionOf, domKey } from '../../names'
import { isInner, magistrateOf } from '../standing'
import { landDeeds } from './deed'

// An inner land gets a county magistrate: he lives among the people, and they learn to pay.

function readIdle(): (official: OfficialRecord) => boolean {
  const sitting = readSeats()
  return (official) => !_quanSkipWhy(official, '知县') && !isTrueEunuch(official) && !isSeated(official, sitting)
}
function whyNobody(): string {
  if (S.officials.some(readIdle())) return ''
  const idle = S.officials.filter((official) => isFree(official) && !official.post).length
  if (!idle) return '朝中暂无闲员可遣——县令须以候任、观政之官充之，六部堂官、阁臣不预此选。'
  return `朝中尚有闲员 ${idle} 人——然县令不用堂官、武将、世职、致仕，合例者未有其人。`
}
const whyNot = (land: DominionRecord): string | false =>
  (!isInner(land) && '须内附既久、视同内郡，方可编户设县。') || (S.treasury < 5 && '国库不足五万——设县治、建衙署，所费不赀。') || tired(3)

export const magistrates = landDeeds({
  domMagistrate: (land, name) => ({
    name: magistrateOf(land) ? '换县令' : '设县令',
    hint: '编户设县——简派亲民之官：民心渐附、岁入渐增（国库-5 · 精力-3）',
    terms: '银5·精力3',
    shown: isInner(land),
    whyNot: whyNot(land) || whyNobody(),
    act: () => choose(name, land),
  }),
})

function choose(name: string, land: DominionRecord): void {
  const now = magistrateOf(land)
  ops.officialPick({
    title: `${name} · 编户设县`,
    desc: `内附既久，夷夏相安——编户设县，简派亲民之官。县令才高则岁入渐增（才÷40 万/季）、民心渐附（+0.5/季，至七十八止）。国库-5 · 精力-3。${now ? `现任县令 ${nameOf(now)}（才${_offShown(now, 'ability')}）候代。` : ''}`,
    list: () => S.officials.filter(readIdle()),
    hint: (official) => `${official.pos || '候任'} · ${_offLine(official, 'ability', 'loyalty')}`,
    onPick: (id) => domMagistrateDo(name, id),
    back: closeModal,
  })
}

function domMagistrateDo(place: string, id: string): void {
  const name = domKey(place)
  const land = dominionOf(name)
  const official = freeOfficial(id)
  if (!land || !official) return
  const why = whyNot(land) || (!readIdle()(official) && '其人已别有任用。')
  if (why) return tip(why)
  S.treasury -= 5
  S.energy -= 3
  const before = magistrateOf(land)
  if (before && !keepsArmy(before)) {
    vacateOffice(before.id)
    before.pos = '候任京师'
  }
  vacateOffice(id)
  Object.assign(official, { pos: `${name}·县令`, xianDom: name })
  land.magistrate = { oid: id }
  cvAdd(official, `赴${name}任县令`)
  gain(land, 'morale', 4, 90)
  const kept = appointed(official)
  _appointFactionBonus(official)
  const said = `${nameOf(official)}赴${name}任县令——编户齐民，讼牒赋役皆有专责。${kept}`
  close(name, { log: `${nameOf(official)}出任${name}县令`, said, ms: 3800 })
}
