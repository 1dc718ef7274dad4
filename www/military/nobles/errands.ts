import { _q4, _q4Now } from '../../core/calendar'
import { change } from '../../core/effects'
import { html, on } from '../../core/markup'
import { chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { _onceMark } from '../../core/reign/once'
import { inSouth, southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { tip } from '../../core/shell/notice'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { modal } from '../../core/shell/windows'
import { gain, loss, S } from '../../core/state'
import { sundry } from '../../core/sundries'
import { placeHeld } from '../../realm/map/held'
import type { ArmyUnit } from '../register/army'
import { unitOf } from '../register/doors'
import { _forceBookMen } from '../register/strength'
import { done, told } from './deed'
import { type Errand, errandName, headOf, houseOf, houses, type NobleHouse } from './house'
import { leaveForErrand } from './leaving'
import { whyAway } from './posting'
import { takeInHand, toHouses } from './roster'
import { _seedNobles } from './seeding'

// Nobles are good for more than guarding their gates: with an army, abroad, over the grain transport.

/** with so few men there is no army left to watch; those in the field count */
const REMNANT = 0.2
export const isManned = (unit: ArmyUnit | undefined): unit is ArmyUnit => !!unit && _forceBookMen(unit) > REMNANT

export function nbChaiAsk(id: string): void {
  _seedNobles()
  const house = houseOf(id)
  if (!house) return
  const away = whyAway(house, '再议新命')
  if (away) return tip(away)
  takeInHand(id)
  raise('noble-errand', id)
}

function errand(id: string): Scene | undefined {
  const house = houseOf(id)
  if (!house) return
  const able = house.adm >= 50
  return {
    tag: '五军府 · 差遣',
    title: `差遣 · ${headOf(house)}`,
    body: `武略 ${house.mil} · 干才 ${house.adm}。\n案上三件东西：一道监军敕，一封国书，一串漕仓钥匙。${house.name}${able ? '先看了钥匙的磨痕。' : '先问哪一件不必出门。'}`,
    answers: [
      {
        t: '监军行营',
        hint: '随军督饬——干才≥50者该军补给、士气渐固；纨绔则徒费刍饷、诸将掣肘（补给渐损）',
        why: !watchable().length && '行营无可监之军。',
        also: () => nbChaiDo(id, 'jun'),
      },
      {
        t: '奉使四夷',
        hint: '赍金帛修好——国库−3 · 一季后归：外夷向背+2 · 其忠+2',
        why: whyNot(house, 'shi'),
        also: () => nbChaiDo(id, 'shi'),
      },
      {
        t: '督理漕运',
        hint: '总漕河挽输——干才≥50者漕粮+2/季（不及者+1）· 以一员为限',
        why: whyNot(house, 'cao'),
        also: () => nbChaiDo(id, 'cao'),
      },
      { t: '作罢', closing: true, also: toHouses },
    ],
  }
}
function whyNot({ id }: NobleHouse, kind: Errand['k']): string {
  if (kind === 'shi' && S.treasury < 3) return '国库不足三万——使节币帛无出。'
  if (kind !== 'cao') return ''
  if (isCanalCut()) return '淮安陷于敌手，漕船不通——先复其地。'
  return houses().some((house) => house.id !== id && house.chai?.k === 'cao') ? '督漕之任一员足矣。' : ''
}
/** The boats pass Huai'an; a court that began in exile has rivers of its own. */
const isCanalCut = (): boolean => !southernScenario() && !placeHeld('淮安府')
const watchable = (): ArmyUnit[] => S.forces.ming.filter((unit) => !unit._garrison && isManned(unit))

export function nbChaiDo(id: string, kind: Errand['k'] | 'jun2', army = ''): void {
  const house = houseOf(id)
  if (!house || whyAway(house, '')) return
  if (kind === 'jun') return pickArmy(house)
  const unit = unitOf(army)
  if (kind === 'jun2' && !unit) return
  const reason = kind !== 'jun2' && whyNot(house, kind)
  if (reason) return tip(reason)
  leaveForErrand(house)
  if (kind === 'jun2') {
    house.chai = { k: 'jun', army }
    const thanks = honoured(house, 'jian')
    S.log.push(`${headOf(house)}监军${unit!.name}`)
    tip(`${headOf(house)}佩敕监军${unit!.name}——${house.adm >= 50 ? '军纪为之一肃。' : '诸将面面相觑……但愿不掣其肘。'}${thanks}`, 3800)
  } else if (kind === 'shi') {
    change({ treasury: -3 })
    house.chai = { k: 'shi', q: (_q4Now() + 1) as ReturnType<typeof _q4Now> }
    S.log.push(`${headOf(house)}奉使${inSouth() ? '四夷' : '出塞'}`)
    tip(`${headOf(house)}赍金帛${inSouth() ? '出使' : '出塞'}修好——旌节逶迤，约来季还朝复命。`, 3800)
  } else {
    house.chai = { k: 'cao' }
    const thanks = honoured(house, 'cao')
    S.log.push(`${headOf(house)}督理漕运`)
    tip(`${headOf(house)}总督漕运——舳舻衔尾，淮扬风烟在望。${thanks}`, 3800)
  }
  done()
}
/** The first time counts more. */
function honoured(house: NobleHouse, errand: 'jian' | 'cao'): string {
  const first = _onceMark(house, errand)
  gain(house, 'loy', first ? 2 : 1)
  return told(change({ xungui: first ? 1 : 0 }), `其忠+${first ? 2 : 1}`)
}

function pickArmy(house: NobleHouse): void {
  const armies = watchable()
  if (!armies.length) return tip('行营无可监之军。')
  const warning = house.adm < 50 && html`<p class="note down">其人干才平平——纨绔监军，古来兵家之忌，陛下三思。</p>`
  const rows = armies.map(
    ({ id, name, men, supply = 50, morale = 50 }) =>
      html`<button class="deed" ${on('nbChaiDo', house.id, 'jun2', id)}><b>${name}</b><small>${fmtN(men)} 万 · 补给 ${Math.round(supply)} · 士气 ${Math.round(morale)}</small></button>`,
  )
  modal({
    kind: 'noble-army',
    owner: house.id,
    title: '监军 · 择军',
    back: toHouses,
    refresh: () => pickArmy(house),
    body: html`${warning}<div class="twos">${rows}</div><div class="links foot"><button ${on('toHouses')}>作罢</button></div>`,
  })
}

export function nbChaiRecall(id: string): void {
  const house = houseOf(id)
  if (!house?.chai) return
  const task = errandName(house.chai)
  house.chai = null
  S.log.push(`${headOf(house)}差竣还朝`)
  tip(`${headOf(house)}交差回京——${task}之任已解。`)
  done()
}

// ---- what a quarter brings

export function settleErrands(report: Report): void {
  for (const house of houses()) {
    if (house.chai?.k === 'jun') watchArmy(house, house.chai, report)
    else if (house.chai?.k === 'shi') comeBack(house, house.chai, report)
    else if (house.chai?.k === 'cao') shipGrain(house, report)
  }
}
function watchArmy(house: NobleHouse, { army }: Errand, report: Report): void {
  const unit = unitOf(army)
  if (!isManned(unit)) {
    house.chai = null
    return report.line(`${headOf(house)}监军之营已撤——其人回京复命。`)
  }
  if (house.adm >= 50) {
    gain(unit, 'morale', 1, 95)
    return gain(unit, 'supply', 1, 95)
  }
  loss(unit, 'supply', 1, 10)
  if (chance(0.2)) report.line(`${unit.name}监军 ${headOf(house)} 素不知兵，号令多掣其肘——军中窃有烦言。`)
}
function comeBack(house: NobleHouse, { q }: Errand, report: Report): void {
  if (_q4Now() < _q4(q)) return
  house.chai = null
  gain(house, 'loy', 2)
  const moved = change({ foreign: 2 })
  report.line(`${headOf(house)}奉使还朝——四夷慕义，聘问渐通${told(moved)}。`)
}
function shipGrain(house: NobleHouse, report: Report): void {
  if (isCanalCut()) {
    house.chai = null
    return report.line(`淮安既陷，漕船不通——督漕 ${headOf(house)} 回京复命。`)
  }
  const grain = house.adm >= 50 ? 2 : 1
  if (!chance(0.3)) return void sundry(report, '勋臣督漕', { grain })
  change({ grain })
  report.line(`督漕 ${headOf(house)} 报：漕船过${inSouth() ? '闸' : '淮'}，挽输无滞——漕粮+${grain}万石。`)
}

scenes({ 'noble-errand': errand })
