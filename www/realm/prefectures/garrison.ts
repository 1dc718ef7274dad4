import { fmtN } from '../../core/reign/figures'
import type { Deed, Outcome } from '../../core/shell/deed'
import { S } from '../../core/state'
import type { ArmyUnit } from '../../military/register/army'
import { unitOf } from '../../military/register/doors'
import { foundUnit } from '../../military/register/founding'
import { moveMen } from '../../military/register/moving'
import { onRoad } from '../../military/register/strength'
import { _fuMeta } from '../../officials/register/prefects'
import { standingOf } from './standing'

// The men who stand in a prefecture for good. They come out of the armies near by, two thousand at a time, and go back to them.

const STEP = 0.2
const MOST = 1
/** whoever gives men away keeps at least as many */
const LEAST = 0.4

const idOf = (prefecture: string): string => `fugar_${prefecture}`
export const _fuGarUnit = (prefecture: string): ArmyUnit | undefined => unitOf(idOf(prefecture))
export const menIn = (prefecture: string): number => fmtN(_fuGarUnit(prefecture)?.men)

/** Where its men come from: its province, or for tribes beyond them whoever watches that border. */
interface Ground {
  name: string
  /** as the orders call it */
  label: string
  camps: readonly string[]
}
function groundOf(prefecture: string): Ground {
  const { parent } = _fuMeta(prefecture)!
  if (standingOf(prefecture) !== 'attached') return { name: parent, label: parent, camps: [parent] }
  return { name: '辽东', label: '辽东/京营', camps: ['辽东', '京师(北直隶)', '京师'] }
}
/** the strongest of those that stand there */
function strongest(prefecture: string, least = 0): ArmyUnit | undefined {
  const { camps } = groundOf(prefecture)
  const id = idOf(prefecture)
  const there = S.forces.ming.filter(
    (unit) => unit.id !== id && unit.men > 0 && unit.men >= least && camps.includes(unit.prov ?? '') && !onRoad(unit),
  )
  return there.reduce<ArmyUnit | undefined>((most, unit) => (most && most.men >= unit.men ? most : unit), undefined)
}

export function reinforcing(prefecture: string): Deed {
  const { disp } = _fuMeta(prefecture)!
  const { label } = groundOf(prefecture)
  const isFull = menIn(prefecture) >= MOST
  const source = strongest(prefecture, LEAST)
  return {
    name: isFull ? '增驻（已盈万）' : '增驻二千',
    terms: standingOf(prefecture) === 'attached' ? '抽辽东/京营伍·支饷' : '抽本省营伍·支饷',
    hint: '分出二千人长驻此府，在册如常支饷',
    whyNot:
      (isFull && `${disp}驻军已盈万——一府定制驻军以一万为限，兵多则扰民、饷亦不继，不可再驻。`) ||
      (!source && `${label}营伍无兵可调（须余四千人以上留防）——请先于彼处征兵或移防。`),
    act: () => reinforce(prefecture, source!),
  }
}
function reinforce(prefecture: string, source: ArmyUnit): Outcome {
  const { disp, parent } = _fuMeta(prefecture)!
  const { label } = groundOf(prefecture)
  const garrison =
    _fuGarUnit(prefecture) ??
    foundUnit({
      id: idOf(prefecture),
      name: `${disp}守备`,
      kind: 'bu',
      men: 0,
      cap: 0, // places come with the men
      supply: 50,
      morale: 55,
      prov: parent,
      note: '府级定制驻防——知府节制，卫所协守，弹压地方。',
    })
  moveMen(source, garrison, STEP)
  const purpose = standingOf(prefecture) === 'attached' ? '镇抚新附之地' : '弹压地方：一省府军满四千，动乱每季−1；满八千，−2'
  return {
    said: `${disp}增驻二千：自「${source.name}」抽调——府驻军现 ${fmtN(garrison.men)} 万。<br>府驻军在册如常支饷，${purpose}。`,
    log: `抽${label}营兵二千驻防${disp}`,
  }
}

/** nothing where nobody stands */
export function withdrawing(prefecture: string): Deed {
  const garrison = _fuGarUnit(prefecture)
  return {
    name: '撤驻二千',
    hint: '府兵二千归营，弹压之益随之而减',
    whyNot: (!garrison || garrison.men < STEP || onRoad(garrison)) && '此府无驻军可撤。',
    act: () => withdraw(prefecture, garrison!),
  }
}
function withdraw(prefecture: string, garrison: ArmyUnit): Outcome {
  const { disp } = _fuMeta(prefecture)!
  const { name } = groundOf(prefecture)
  const home =
    strongest(prefecture) ??
    foundUnit({
      id: `provgar_${name}`,
      name: `${name}驻防行营`,
      kind: 'bu',
      men: 0,
      cap: 0,
      supply: 45,
      morale: 48,
      prov: name,
      note: '府军回撤归营。',
    })
  moveMen(garrison, home, STEP)
  return {
    said: `${disp}撤驻二千——归「${home.name}」。府驻军现 ${fmtN(garrison.men)} 万。`,
    log: `${disp}驻军二千撤回${home.prov ?? name}营`,
  }
}
