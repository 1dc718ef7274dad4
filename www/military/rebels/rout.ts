import { ops } from '../../core/ops'
import { chance, int, pick } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { courtCity, northernTowns } from '../../core/reign/south'
import { gain, loss, S } from '../../core/state'
import { jail } from '../../officials/register/prison'
import { PROV_ADJ } from '../armies/falling/neighbours'
import type { EnemyArmy } from '../register/army'
import { strengthen, weaken } from '../register/enemy'
import { campName } from '../register/garrisons'
import { hundredths } from '../register/strength'
import { bandIn, hide } from './bands'
import type { Assault } from './blows'
import { chiefOf, strikeChief } from './chiefs'
import type { Mode } from './modes'

// What becomes of a band that has been struck: it holds, it flees next door, or it breaks.

export function strikeBand({ name, before, effect }: Assault, band: EnemyArmy, men: number, mode: Mode): string {
  const had = band.men
  weaken(band, men)
  loss(band, 'support', Math.round(6 * effect), 10)
  hide(band, men * 0.6)
  if (band.men >= 0.2) return men >= 0.15 && chance(0.3) ? flee(name, band, men) : ''

  weaken(band, band.men)
  hide(band, 0.8)
  const leader = band.leader
  const wipedOut = had >= 0.5 && men >= had * 0.45 && mode !== 'wei'
  const told = [loseChief(band, wipedOut, effect)]
  if (before >= 0.5) ops.zeiOnRout(name, had, leader)
  const joined = wipedOut ? hundredths(ops.reserveAdd('bu', hundredths(Math.min(0.5, 0.15 * had)))) : 0
  if (joined) told.push(` 阵前收降 ${joined} 万弃械之众，槛送【${campName()}】屯训。`)
  return told.join('')
}

// ---- its leader

function loseChief(band: EnemyArmy, wipedOut: boolean, effect: number): string {
  const chief = chiefOf(band)
  if (chief && wipedOut && chance(0.45 + 0.5 * effect)) {
    gain(S, 'authority', 3)
    if (S.zeiMind?.chief.name !== chief) ops._zeiQiLoss(1, `${chief}授首`, true)
    return `大股荡平——巨酋 <b>${chief}</b> 授首，传首${northernTowns()}！（此人已伏诛，不会再顶名复起）${strikeChief(chief)}`
  }
  if (chief && chance(0.4)) {
    gain(S, 'authority', 2)
    capture(chief)
    return `渠魁 <b>${chief}</b> 兵败成擒，槛送${courtCity()}——【厂卫·诏狱】可鞫可赦：赦而用之，猛将为我所用；明正典刑，传首${northernTowns()}。${strikeChief(chief)}`
  }
  return `本地叛军星散，${band.leader ? `渠魁 ${band.leader} 仅以身免，` : ''}余众窜入深山。`
}

/** He is tried, pardoned or put to death like anyone in the imperial prison. */
function capture(name: string): void {
  const captive = {
    id: `cap_${Date.now() % 100000}${int(0, 998)}`,
    name,
    pos: '',
    faction: '军门',
    persona: 'able',
    ability: int(62, 79),
    loyalty: 22,
    graft: 30,
    merit: 0,
    pin: 7,
    exp: 10,
    trait: `流贼渠魁——兵败成擒，槛送${courtCity()}，待罪诏狱`,
  } as const
  S.officials.push({ ...captive })
  jail(S.officials[S.officials.length - 1]!, '聚众为寇')
}

// ---- the rest of it

function flee(from: string, band: EnemyArmy, men: number): string {
  const open = (PROV_ADJ[from] ?? []).filter(provHeld)
  if (!open.length) return ''
  const to = pick(open)
  const fled = weaken(band, Math.max(0.1, men / 2))
  const { name, leader } = band
  const note = `自${from}窜入之流贼——裹挟饥民，其势方张。`
  strengthen(bandIn(to, { name, leader, supply: 45, support: 40, note }), fled)
  gain(S.provinces[to]!, 'unrest', 4, 95)
  S.log.push(`流寇窜入${to} +${fled}万`)
  return ` 余贼约 ${fled} 万窜入${to}——贼不受刃，转掠邻疆。`
}
