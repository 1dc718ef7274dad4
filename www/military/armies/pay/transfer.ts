import './pay.css'
import { clamp } from '../../../core/keepers'
import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { tip } from '../../../core/shell/notice'
import { modal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import type { Arms, ArmyUnit } from '../../register/army'
import { unitOf } from '../../register/doors'
import { _hunMix } from '../../register/kinds'
import { addArms, giveArms } from '../../register/moving'
import { _armyEquipFill, _equipRatio, KINDS, neededBy } from './needs'

// Arms between the arsenal and one unit.

const ARMS = { jia: ['甲仗', '万套'], huo: ['火器', '万'], ma: ['战马', '万匹'] } as const
const STEPS = [1, 0.5, 0.1, -0.1, -0.5, -1]

const carried = (unit: ArmyUnit, kind: keyof Arms): number => unit.equip?.[kind] ?? 0
const toShips = (unit: ArmyUnit, kind: keyof Arms): boolean => unit.kind === 'shui' && kind === 'ma'

export function showEquipAdj(id: string): void {
  const unit = unitOf(id)
  if (!unit) return
  const fill = _armyEquipFill(unit)
  const [grade, look] = fill >= 0.8 ? ['精养', 'up'] : fill >= 0.4 ? ['粗备', ''] : ['窳劣', 'down']
  const horses = fmtN(neededBy(unit, 'ma'))
  modal({
    kind: 'army-arms',
    owner: id,
    title: `${unit.name} · 器械调拨`,
    look: 'army-arms',
    back: () => ops.showForces(),
    refresh: () => showEquipAdj(id),
    body: html`<p class="read">器械随军，出征即计入军备满足度；所需之数，因兵种而异。${byKind(unit)}。</p>
      <p class="entry">此军 ${fmtN(unit.men)} 万，装备度 <b class="${look}">${grade}</b>（${Math.round(fill * 100)}%）<br>
        甲仗足额须 ${fmtN(neededBy(unit, 'jia'))} 万套、火器约 ${fmtN(neededBy(unit, 'huo'))} 万${_equipRatio(unit).ma > 0 && `、战马约 ${horses} 万匹`}</p>
      ${KINDS.map((kind) => row(unit, kind))}`,
    acts: html`<button class="btn main" ${on('showForces')}>回兵部</button>`,
  })
}

function byKind(unit: ArmyUnit): string {
  if (unit.kind === 'qi') return '骑兵以马为本——战马约需人数九成，火器驰骤难施，少许即可'
  if (unit.kind === 'shui') return '水师泊舟在港——不畜战马，甲仗从简、火器为重'
  if (unit.kind !== 'hun') return '步军以甲仗火器为本——战马仅供斥候驮运，约需人数一成半'
  const { bu, qi, pao } = _hunMix(unit)
  const [foot, horse, guns] = [bu, qi, pao].map((share) => `${Math.round(share * 100)}%`)
  return `混成军需按编成折算——步${foot} · 骑${horse} · 炮${guns}：骑多则马亟，炮重则火亟`
}

function row(unit: ArmyUnit, kind: keyof Arms): Markup {
  const [name, measure] = ARMS[kind]
  const has = carried(unit, kind)
  if (toShips(unit, kind)) {
    if (!(has > 0)) return html`<p class="entry note">水师不畜战马；战船在军械局船坞营造。</p>`
    return html`<div class="entry arms"><p class="down"><b>${name}</b> 此军 ${fmtN(has)} ${measure}</p><button class="btn" ${on('equipAdj', unit.id, kind, -has)}>尽数遣回武库</button></div>`
  }
  const stock = S.arms[kind]
  return html`<div class="entry arms"><p><b>${name}</b> 此军 <b>${fmtN(has)}</b> ${measure}<small> · 武库 ${fmtN(stock)}</small></p>${STEPS.map(
    (step) => {
      const why = step > 0 ? stock < step && `武库所存${name}不足此数。` : has < -step && `此军所携${name}不足此数。`
      const label = `${name}${step > 0 ? '拨入' : '调出'}${Math.abs(step)}${measure}`
      return html`<button class="btn" aria-label="${label}" ${on('equipAdj', unit.id, kind, step)} ${barred(why || '')}>${step > 0 ? '+' : '−'}${Math.abs(step)}</button>`
    },
  )}</div>`
}

/** Into the unit, or with a negative amount back to the arsenal; never more than there is. */
export function equipAdj(id: string, kind: keyof Arms, amount: number): void {
  const unit = unitOf(id)
  if (!unit || !KINDS.includes(kind)) return
  const enters = amount > 0
  if (enters && toShips(unit, kind)) return tip('水师泊舟在港，战马难施——甲仗火器照拨。')
  const moved = Math.min(Math.abs(amount), enters ? S.arms[kind] : carried(unit, kind))
  if (!(moved > 0)) return tip(enters ? '武库无存。' : '此军未带此械。')
  const arms = { jia: 0, huo: 0, ma: 0, [kind]: enters ? moved : -moved }
  giveArms(unit, arms)
  addArms(S.arms, { jia: 0, huo: 0, ma: 0, [kind]: -arms[kind] })
  const [name, measure] = ARMS[kind]
  S.log.push(`调拨${unit.name}${enters ? '拨入' : '调出'}${fmtN(moved)}${measure}${name}`)
  clamp()
  ops.save?.()
  showEquipAdj(id)
}
