import { html, type Markup } from '../../../core/markup'
import { fmtN } from '../../../core/reign/figures'
import { provHeld } from '../../../core/reign/lands'
import { S } from '../../../core/state'
import { _offLine } from '../../../officials/register/revealed'
import { commanderOf } from '../../nobles/monitors'
import type { Arms, ArmyUnit } from '../../register/army'
import { _ghostOf, _zhanliOf, countedMen } from '../../register/quality'
import { _forceBookMen, _forceCap, _forceDrawn, _forceLack } from '../../register/strength'
import { zsMoraleTier } from '../pay/grades'
import { _armyEquipFill, KINDS, lackOf } from '../pay/needs'
import { gatheringProvince } from './own-actions'

// What is known of an army besides its name and figures, the most urgent first: a folded card has room for one line.

type Line = (unit: ArmyUnit) => Markup | false

const lacking: Line = (unit) => {
  const lack = _forceLack(unit)
  return lack >= 0.5 && html`<p class="down">缺额 ${lack} 万 / 额 ${fmtN(_forceCap(unit))} 万</p>`
}
const muster: Line = (unit) => {
  const ghosts = _ghostOf(unit)
  if (unit._verY === S.year)
    return html`<p class="up">✓ 今岁点验：实兵 ${fmtN(countedMen(unit))} 万${ghosts > 0 && `（虚冒${Math.round(ghosts * 100)}%）`}</p>`
  return ghosts >= 0.12 && S.intel >= 35 && html`<p class="down">册籍疑有虚额——厂卫窃报实不及${ghosts >= 0.25 ? '六成' : '八成'}</p>`
}
const away: Line = (unit) => {
  const men = _forceDrawn(unit.id)
  return (
    men >= 0.2 &&
    html`<p>随征 ${fmtN(men)} 万在野（册载 ${fmtN(_forceBookMen(unit))} / 额 ${fmtN(_forceCap(unit))} 万）——抽走之卒仍占原额，非缺额</p>`
  )
}

const ARMS = { jia: '甲', huo: '火', ma: '马' } as const
export const armsHeld = (equip: Arms): string => KINDS.map((kind) => ARMS[kind] + fmtN(equip[kind])).join(' · ')
export const armsLacking = (unit: ArmyUnit): (readonly [arm: string, lack: number])[] =>
  KINDS.map((kind) => [ARMS[kind], lackOf(unit, kind)] as const).filter(([, lack]) => lack > 0.05)
export function armsWord(unit: ArmyUnit): readonly [word: string, look: string] {
  const fill = _armyEquipFill(unit)
  return fill >= 0.8 ? ['精养', 'up'] : fill >= 0.4 ? ['粗备', 'amber'] : ['窳劣', 'down']
}
const equipment: Line = (unit) => {
  if (!unit.equip) return html`<p>装备 未调拨——临阵用武库通赋</p>`
  const [word, look] = armsWord(unit)
  return html`<p>装备 <b class="${look}">${word}</b> ${armsHeld(unit.equip)}</p>`
}
const badlyArmed: Line = (unit) => {
  const lacks = unit.equip ? armsLacking(unit) : []
  return (
    lacks.length > 0 &&
    html`<p class="down">${lacks.map(([kind, lack], i) => html`${i > 0 && ' · '}缺${kind}<b>${lack}</b>万`)}（足额计）——临阵最短板见仗，速【调械】补之</p>`
  )
}

const record: Line = (unit) => {
  const { name, color } = _zhanliOf(unit)
  const spirit = zsMoraleTier(unit)
  const commander = commanderOf(unit)
  return html`<p>战历<i style="color:${color}">${name}</i> · <i style="color:${spirit.color}">${spirit.label}</i>${
    commander
      ? html` · 统帅 <b>${commander.name}</b>（${_offLine(commander, 'ability')} · 授军寄命，在营调理）`
      : html` · <b class="down">无帅</b>——点开一员武将的档案，【授军寄命】，可专任其人统此军`
  }</p>`
}
const REFILLED: Readonly<Record<string, () => string>> = {
  xinjun: () => `【补兵】${gatheringProvince()}征步军，下季末入伍归此军。 `,
  dongjiang: () => (provHeld('山东') ? '【补兵】山东征水师，下季末入伍归东江。 ' : ''),
}
const origin: Line = ({ sourceMix }) =>
  !!sourceMix &&
  html`<p class="note">补伍之源：${Object.entries(sourceMix)
    .map(([source, men]) => `${source} ${fmtN(men)} 万`)
    .join('、')}</p>`
const note: Line = (unit) => html`<p class="note">${REFILLED[unit.id]?.()}${unit.note}</p>`

const LINES: readonly Line[] = [lacking, muster, away, equipment, badlyArmed, record, origin, note]

export function mostUrgent(unit: ArmyUnit): Markup | undefined {
  for (const line of LINES) {
    const written = line(unit)
    if (written) return written
  }
}
export const allElse = (unit: ArmyUnit): Markup =>
  html`${LINES.map((line) => line(unit))
    .filter(Boolean)
    .slice(1)}`
