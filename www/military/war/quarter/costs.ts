import { chance } from '../../../core/random'
import { fmtN } from '../../../core/reign/figures'
import { gain, loss, S } from '../../../core/state'
import { freeOfficial } from '../../../officials/register/out-of-office'
import { toll } from '../../register/toll'
import { type Expedition, loseMen, moveOdds } from '../expedition'
import { _liangCut } from '../grain-officer/saving'
import { stageOf } from '../stages'
import { _warGrainNote } from '../targets/supply'

// What a battle costs before it is fought: grain, porters and worn arms. What happened is written into the army's dispatches.

const PER_MAN = 1.5
const KEEPER_PAY = 2

export function payCosts(army: Expedition): void {
  const told: string[] = []
  army.round!.told = told
  eat(army, told)
  losePorters(army, told)
  wearArms(army, told)
}

function eat(army: Expedition, told: string[]): void {
  const round = army.round!
  const full = grainNeeded(army)
  const keeper = freeOfficial(army.liang?.id)
  const need = keeper ? fmtN(full * (1 - _liangCut(army.liang!.ability) / 100)) : full
  const fed = S.grain >= need
  loss(S, 'grain', need)
  S.grain = fmtN(S.grain)
  if (fed) delete round.hungry
  else {
    round.hungry = 1
    moveOdds(army, -0.12)
  }
  const left = fed ? `，仓廪尚余 ${Math.round(S.grain)} 万石。` : '，仓粟已竭，师老兵疲，胜算大减！'
  const staying = portersStaying(army)
  const porters = staying > DESERTED ? `随征民夫折损之余，尚存 ${staying} 万。` : ''
  told.push(`大军在野，日费粮秣——此役耗粮 ${need} 万石（${_warGrainNote(army.tid)}）${left}${porters}`)
  if (keeper) {
    loss(S, 'treasury', KEEPER_PAY)
    gain(keeper, 'exp', 1)
    told.push(`督粮官 ${keeper.name} 综理粮台，日费 ${full}→${need} 万石，季俸二万已发。`)
  }
  if (stageOf(army.tid) > 0 && !army._deepWarned) {
    army._deepWarned = 1
    told.push('大军深入敌境，粮道愈拖愈远——每进一程日费加二成。宜速决，或分兵护饷，久顿则师老财殚。')
  }
  if (fed && S.grain < need * 1.5 && !army._grainWarned) {
    army._grainWarned = 1
    told.push('粮台告急——存粮不敷大军再一战之费！宜速发漕粮、籴米济边，否则师溃只在旦夕。')
  }
}
/** Each stage lengthens the road by a fifth. */
export const grainFor = (target: string, men: number, mult: number): number => fmtN(fmtN(men * PER_MAN * mult) * (1 + 0.2 * stageOf(target)))
/** Without porters the army carries for itself. */
function grainNeeded({ tid, men, grainMult, minfuGone }: Expedition): number {
  const need = grainFor(tid, men, grainMult)
  return minfuGone ? fmtN(need * 1.5) : need
}

/** with so few it has none */
const DESERTED = 0.5
const portersStaying = ({ minfu = 0, minfuDecay = 0.9 }: Expedition): number => fmtN(minfu * minfuDecay)
function losePorters(army: Expedition, told: string[]): void {
  if (army.minfu === undefined) return
  army.minfu = portersStaying(army)
  if (army.minfu <= DESERTED && !army.minfuGone) {
    army.minfuGone = 1
    told.push('随征民夫逃亡殆尽，转饷无夫——军须自负粮械，日费倍增，士卒怨嗟。')
  }
  if (army.minfuGone) told.push(`士卒负重而行，道上逃亡病毙 ${loseMen(army, 0.2)} 万。`)
}

function wearArms(army: Expedition, told: string[]): void {
  if (S.armsQ >= 40 || !chance(S.armsQ < 25 ? 0.3 : 0.18)) return
  const fallen = loseMen(army, 0.3)
  moveOdds(army, -0.05)
  told.push(`军器窳败，阵前炸膛——炮未伤敌先伤己（${toll(fallen)}）！宜赴【军务▾→兵马】页【军械局】开炉重铸。`)
}
