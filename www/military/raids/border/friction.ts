import { provHeld } from '../../../core/reign/lands'
import { isQing } from '../../../core/reign/later-jin'
import { inSouth } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { holds } from '../../../core/saves/check'
import { number, register } from '../../../core/saves/shapes'
import { defaults, gain, loss, own, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import type { ArmyUnit } from '../../register/army'
import { lose } from '../../register/doors'
import { toll } from '../../register/toll'
import { CAPITAL, jinBroken } from '../later-jin'

// Between the wars every power beyond the wall gathers grudges: each quarter some more, until they break out in a raid.

export interface FrictionTarget {
  id: string
  name: string
  /** by how much it grows in a quarter */
  rate: number
}
/** where it breaks out, and in which province that lies: only a whole province pays for it */
const STRUCK: Readonly<Record<string, readonly [place: string, province: string]>> = {
  liao: ['辽东', '辽东'],
  jianzhou: ['辽东', '辽东'],
  chahar: ['宣府', CAPITAL],
  mobei: ['大同', '山西'],
}

/** Who bears a grudge today. */
export function _frictionTargets(): FrictionTarget[] {
  if (inSouth()) return []
  const { liaoRetaken, chahar, mobeiJing } = S.flags
  const fallen = jinBroken()
  const powers: (FrictionTarget | false)[] = [
    !liaoRetaken && { id: 'liao', name: isQing() ? '建州（清）' : '建州（后金）', rate: 5 },
    !chahar && { id: 'chahar', name: '漠南蒙古', rate: 3 },
    !!liaoRetaken && !fallen && { id: 'jianzhou', name: '建州残部', rate: 3 },
    fallen && !mobeiJing && S.forces.qing?.men >= 0.5 && { id: 'mobei', name: '漠北残部', rate: 4 },
  ]
  return powers.filter((power): power is FrictionTarget => !!power)
}
export const frictionWith = (id: string): number => own(S.friction, id) ?? 0

/** The army that watches the wall. */
export const borderArmy = (): ArmyUnit | undefined => S.forces.ming.find(({ id, name }) => id === 'bianjun' || name.includes('边'))

const RAID = 100
const ALARM = 60
const AFTER_RAID = 45

export function settleFriction(report: Report): void {
  const targets = _frictionTargets()
  if (!targets.length) return
  const army = borderArmy()
  const burnt = S.flags.shaoHuangYear === S.year
  const watched = !!army && army.supply >= 60 && army.morale >= 60
  const more = (S.diff === 'hard' ? 3 : 1) + (S.enemyRate > 0.15 ? 1 : 0) - (burnt ? 3 : 0) - (watched ? 2 : 0)
  const restless: string[] = []
  for (const target of targets) {
    const { id, rate, name } = target
    const friction = Math.min(RAID, Math.max(0, Math.round(frictionWith(id) + rate + more)))
    S.friction[id] = friction < RAID ? friction : AFTER_RAID
    if (friction >= RAID) breakOut(target, army, report)
    else if (friction >= ALARM) {
      skirmish(army)
      restless.push(name)
    }
  }
  if (restless.length)
    report.line(
      `边关小警：${restless.join('、')}游骑屡出塞下，哨探交锋数合——边军械仗、士气小有折损。宜遣使修好，或秋时出塞烧荒以挫之。`,
      'lasting skirmish',
    )
}

const CAUSES = [
  '起因是一口水井，两边都说是自家的',
  '起因是几头越界的羊',
  '墩军点火报警，柴是湿的',
  '退走时，他们把界桩也带走了',
  '上回来问路的那几个，这回带了空口袋',
]
function breakOut({ id, name }: FrictionTarget, army: ArmyUnit | undefined, report: Report): void {
  const [place, province] = STRUCK[id]!
  const struck = provHeld(province) ? place : '近边诸堡'
  if (provHeld(place)) {
    gain(S.provinces[place]!, 'unrest', 6)
    loss(S.provinces[place]!, 'fort', 1, 1)
  }
  loss(S, 'army', 3)
  const fallen = army ? lose(army, 0.3, 0.5) : 0
  if (army) loss(army, 'morale', 4, 20)
  S.log.push(`${name}犯边，${struck}被掠`)
  report.line(
    `边衅爆发：${name}骑犯${struck}，焚掠屯堡——边军小衄${fallen ? `，${toll(fallen)}` : ''}。${afresh('边衅', CAUSES)}。（积衅已泄）`,
    !fallen && (id === 'liao' || id === 'jianzhou') ? 'warning skirmish' : 'warning', // beside an army too it is told who fell
  )
}
function skirmish(army: ArmyUnit | undefined): void {
  if (army) loss(army, 'morale', 1, 20)
  if (S.arms.jia > 0.2) loss(S.arms, 'jia', 0.2)
}

/** The power is beaten. */
export function endFriction(id: string): void {
  if (frictionWith(id)) S.friction[id] = 0
}

defaults(() => ({ friction: {} }))
holds({ friction: register(number) })
declare module '../../../core/state' {
  interface GameState {
    /** how much each power beyond the wall bears the realm a grudge, 0 to 100 */
    friction: Record<string, number>
  }
}
