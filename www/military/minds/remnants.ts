import { chance, pick } from '../../core/random'
import { provHeld } from '../../core/reign/lands'
import { type Report, tellTogether } from '../../core/report'
import { gain, own, S } from '../../core/state'
import { afresh, isFresh } from '../../core/wordings'
import { PROV_ADJ } from '../armies/falling/neighbours'
import { bandIn } from '../rebels/bands'
import { strengthen, weaken } from '../register/enemy'
import { hundredths } from '../register/strength'
import { _DP, _zeiInit, type RebelMind, type Remnant } from './record'
import { FEEDS, HEARTLAND } from './soil'
import { _mock } from './taunts'

// A beaten band hides in the hills. It gathers again when the troops are gone, and scatters before too many of them.

type Men = Readonly<Record<string, number>>

/** Whoever flees into the hills of a province joins those who hide there already: a hunt finds them all. Where the province has
 * fallen, nobody needs to hide. */
export function hideIn(prov: string, men: number): void {
  if (!provHeld(prov) || !(men > 0)) return
  const { dormant } = _zeiInit()
  const there = dormant.find((remnant) => remnant.prov === prov)
  if (there) there.men = hundredths(there.men + men)
  else dormant.push({ prov, men: hundredths(men) })
}

export function regroup(mind: RebelMind, men: Men, report: Report): void {
  mind.dormant = mind.dormant.filter((remnant) => !rejoins(remnant) && !(stirs(remnant, men, mind) && rise(remnant, report)))
}
const inTheOpen = (province: string): number => own(S.forces.rebels, province)?.men ?? 0

/** Their comrades have taken the province: they come down, and no defeat is remembered. */
function rejoins({ prov, men }: Remnant): boolean {
  if (provHeld(prov)) return false
  const band = own(S.forces.rebels, prov)
  if (band && band.men > 0) strengthen(band, Math.min(men, band.men), FEEDS)
  return true
}

/** as many as gather in any hills */
const FEW = 1.5
function stirs(remnant: Remnant, men: Men, { qi }: RebelMind): boolean {
  const guards = men[remnant.prov] ?? 0
  if (guards >= 3) return false
  gain(remnant, 'men', 0.18 * _DP().growK * (qi > 0 ? 1 : 0.4), Math.max(FEW, inTheOpen(remnant.prov)))
  remnant.men = hundredths(remnant.men)
  const isFull = inTheOpen(remnant.prov) > FEEDS - 1 // nobody comes down to starve
  return guards < 1.5 && !isFull && remnant.men >= (qi > 0 ? 1 : 1.5)
}
function rise({ prov, men }: Remnant, report: Report): true {
  const note = '溃后伏在山里，靠野菜与旧部的接济熬过来，下山时人比上山时多。'
  const back = strengthen(bandIn(prov, { name: `${prov}流寇`, supply: 45, support: 45, note }), men, FEEDS)
  gain(S.provinces[prov]!, 'unrest', 5, 95)
  report.line(`${prov}溃贼死灰复燃——蛰伏残部 ${back.toFixed(1)} 万复聚成军！击溃而不捣老营、不治灾荒，贼终不灭。`, 'warning harry', [prov])
  const taunt = _mock('regroup')
  if (taunt) report.line(`贼酋扬言：「${taunt}」`, 'news', [prov])
  S.log.push(`${prov}溃贼复聚`)
  return true
}

const EVADED = [
  '敌进我退，官军驻剿空糜粮饷',
  '官军赶到时，灶还热着',
  '山口守了十日，守到的都是樵夫',
  '追兵驮着七日粮，第八日只好回营',
  '向导领着官军绕了两圈，回到他自己村里',
  '三路会师，会着的是自己人',
  '脚印到河边便没有了，河对岸是三条路',
  '搜山搜出两窝野猪，军士吃了一顿饱的',
  '问樵夫，樵夫指东；问樵夫的儿子，指西',
]
const ARRIVED = ['辎重丢了一路，人没有丢', '走的都是夜路，白日睡在芦苇里', '过界以前，先把鼓埋了', '伤号留在山里，说好养好了来寻']
/** so long it is no news that they do it there */
const A_YEAR = 4
/** A part hides, never more than stay in the open, and a part goes next door. */
export function evade(mind: RebelMind, men: Men, report: Report): void {
  const evaded: string[] = []
  for (const name of HEARTLAND) {
    const band = own(S.forces.rebels, name)
    if (!band || !provHeld(name) || band.men < 1.5 || (men[name] ?? 0) < 3 || !chance(0.35)) continue
    const hidden = mind.dormant.find(({ prov }) => prov === name)?.men ?? 0
    const half = Math.min(band.men * 0.2, (band.men - hidden) / 3)
    if (half < 0.1) continue
    hideIn(name, weaken(band, half))
    const gone = weaken(band, half) // with nowhere to go they scatter for good
    const open = (own(PROV_ADJ, name) ?? []).filter(provHeld)
    if (open.length) {
      const to = pick(open)
      const seen = afresh('避来', ARRIVED)
      if (!inTheOpen(to)) report.line(`${name}贼股避官军，窜入【${to}】——${seen}。`, 'warning came', [to])
      strengthen(bandIn(to, { name: `${to}流寇`, supply: 45, support: 40, note: `避官军自${name}窜来，${seen}。` }), gone)
    }
    if (isFresh(`避兵 ${name}`, A_YEAR)) evaded.push(name)
    S.log.push(`${name}贼避锋流窜`)
  }
  tellTogether(
    report,
    'calmer',
    evaded,
    (places) => `塘报：${places}戍兵既厚，有几股贼避我兵锋，散入山林邻疆——${afresh('避兵', EVADED)}。非多路合围、捣其老营，不能竟功。`,
  )
}
