import { html, type Markup, on } from '../../../core/markup'
import { fmtN } from '../../../core/reign/figures'
import { hasTech } from '../../../core/reign/reforms'
import { modal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { shownMonitor } from '../../nobles/monitor-window'
import { commanderOf } from '../../nobles/monitors'
import type { ArmyUnit } from '../../register/army'
import { unitOf } from '../../register/doors'
import { _kindLabel } from '../../register/kinds'
import { _armyTier, _vetOf, _zhanliOf, VET_NAME } from '../../register/quality'
import { _forceBookMen, _forceCap, _forceDrawn, _forceLack } from '../../register/strength'
import { zsMoraleTier } from '../pay/grades'
import { armsHeld, armsLacking, armsWord } from './known'
import { showForces } from './page'

/** Everything about one unit on one page. */
export function forceGarDetail(id: string): void {
  const unit = unitOf(id)
  if (!unit) return
  const { kind, prov, supply = 50, morale = 50, note } = unit
  const battles = _zhanliOf(unit)
  const commander = commanderOf(unit)
  const monitor = S.armyMonitors?.[id] && shownMonitor(S.armyMonitors[id])
  const rows: (false | readonly [string, Markup | string])[] = [
    ['兵种', `${_kindLabel(kind, unit)} · 驻 ${prov || '—'}`],
    ['兵等', `${_armyTier(unit).name} · 军格${VET_NAME[_vetOf(unit)]} · 战历${battles.name}（${battles.z}） · ${zsMoraleTier(unit).label}`],
    ['人数', strength(unit)],
    !unit._garrison && ['统帅', commander ? html`<b>${commander.name}</b>（授军寄命）` : '无帅——于武将档案【授军寄命】'],
    !!monitor && ['监军', monitor],
    ['补给', meter(supply)],
    ['士气', meter(morale)],
    ['装备', equipment(unit)],
  ]
  const sendsMonitor = hasTech('jianjunzhi') && !unit._garrison
  modal({
    kind: 'army-card',
    owner: id,
    title: unit.name,
    look: 'army-card',
    back: showForces,
    refresh: () => forceGarDetail(id),
    lit: prov && S.provinces[prov] ? prov : undefined,
    body: html`<table class="ledger"><tbody>${rows.map((row) => row && html`<tr><th>${row[0]}</th><td>${row[1]}</td></tr>`)}</tbody></table>
      ${note && html`<p class="read">${note}</p>`}`,
    acts: html`<button class="btn" ${on('forceRename', id)}>赐名</button><button class="btn" ${on('showEquipAdj', id)}>调械</button>
      ${sendsMonitor && html`<button class="btn told" ${on('jianjunAsk', id)}>监军<small>${monitor ? '现任监军——查看 / 撤换' : '遣内臣或世臣随营督饬（新政·监军之制）'}</small></button>`}
      <button class="btn main" ${on('showForces')}>收起</button>`,
  })
}

function strength(unit: ArmyUnit): string {
  const away = _forceDrawn(unit.id)
  const lack = _forceLack(unit)
  const notes = [
    away >= 0.2 && `（随征 ${fmtN(away)} 万 · 册载 ${fmtN(_forceBookMen(unit))} 万）`,
    lack >= 0.5 && `（缺额 ${fmtN(lack)} 万 / 额 ${fmtN(_forceCap(unit))} 万——【勾补】可复）`,
  ].filter(Boolean)
  return `${fmtN(unit.men)} 万${notes.length ? notes.join('') : '（足额）'}`
}
function meter(value: number): Markup {
  const shown = Math.round(Math.min(100, Math.max(0, value)))
  return html`<i class="meter${shown < 35 && ' down'}" style="--v:${shown}%"></i><b>${shown}</b>`
}

function equipment(unit: ArmyUnit): string {
  if (!unit.equip) return '未调拨——临阵用武库通赋'
  const lacks = armsLacking(unit).map(([arm, lack]) => `缺${arm}${lack}万`)
  return `${armsWord(unit)[0]} ${armsHeld(unit.equip)}${lacks.length ? `；${lacks.join(' · ')}（足额计）` : ''}`
}
