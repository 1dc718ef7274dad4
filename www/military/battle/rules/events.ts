import { between, pick } from '../../../core/random'
import { aliveFoe, aliveMe, type BattleState, foeUnitName, type Mode } from './battle'
import { hit } from './blows'
import { type Bout, dishearten, hearten, tell } from './happening'
import { type BattleUnit, type Kind, unitOf } from './kinds'

// What nobody has ordered. One of seven may befall a bout.

const any = (units: readonly BattleUnit[]): BattleUnit[] => (units.length ? [pick(units)] : [])
function wound(bout: Bout, [unit]: BattleUnit[], least: number, most: number): void {
  if (unit) hit(bout, unit, unit.men * between(least, most))
}

const EVENTS: Readonly<Record<Mode, readonly ((bout: Bout) => void)[]>> = {
  sea: [
    (bout) => {
      shake(aliveFoe(bout.battle), 3, 8)
      tell(bout, 'g', '【天助】海上骤起浓雾，敌旗舰旗号难辨，诸舰各自迟疑。')
    },
    (bout) => {
      tell(bout, 'rd', '【变起】我一舰火药舱走火，自伤甚重。')
      wound(bout, any(aliveMe(bout.battle)), 0.03, 0.08)
    },
    (bout) => reinforce(bout, 'hd', 4, `【警】${foeUnitName(bout.battle, 'hd')}一股，自外海赶到助敌！`),
    (bout) => {
      hearten(aliveMe(bout.battle), 5)
      tell(bout, 'g', `【励】${bout.battle.gen.name}旗舰直突阵前——将士见帅旗如此，皆愿死战。`)
    },
    (bout) => {
      bout.battle.upwind = true
      tell(bout, 'g', '【风转】风向忽转，正利我军——天以风助！')
    },
    (bout) => {
      tell(bout, 'g', '【天助】敌一舰忽燃——想是火油自误，海面黑烟如柱。')
      wound(bout, any(aliveFoe(bout.battle)), 0.06, 0.14)
    },
    (bout) => {
      shake(aliveMe(bout.battle), 3, 6)
      tell(bout, 'rd', `【哗】军中讹言「${bout.battle.fn || '红夷'}援舰至」，一时人心浮动。`)
    },
  ],
  land: [
    (bout) => {
      shake(
        aliveFoe(bout.battle).filter(({ t }) => t !== 'hj'),
        3,
        8,
      )
      tell(bout, 'g', `【天助】忽然大风西来，${bout.battle.wet ? `${bout.battle.wet}点` : '尘沙'}扑面——敌骑逆风，睁不开眼。`)
    },
    (bout) => {
      tell(bout, 'rd', '【变起】我军一阵马惊，自相撞踏，折了些人马。')
      wound(bout, any(aliveMe(bout.battle)), 0.03, 0.08)
    },
    (bout) => reinforce(bout, 'mg', 4000, `【警】敌${foeUnitName(bout.battle, 'mg')}援军四千，自侧翼赶到！`),
    (bout) => {
      hearten(aliveMe(bout.battle), 5)
      tell(bout, 'g', `【励】${bout.battle.gen.name}亲持桴鼓立于阵前——将士皆愿死战。`)
    },
    (bout) => {
      shake(any(aliveFoe(bout.battle)), 8, 15)
      tell(bout, 'g', `【间】我夜不收${bout.battle.wet ? '鸣角' : '纵火'}敌后，敌一军疑有伏兵，阵脚浮动。`)
    },
    (bout) => {
      shake(aliveMe(bout.battle), 3, 7)
      tell(bout, 'rd', '【哗】军中讹言「辽饷不至」，士卒窃窃，一时骚动。')
    },
    (bout) => {
      shake(any(aliveFoe(bout.battle)), 10, 18)
      tell(bout, 'g', `【义】敌中${foeUnitName(bout.battle, 'mg')}一阵内讧，不肯向前——驱策之众，终非一心。`)
    },
  ],
}
function shake(units: readonly BattleUnit[], least: number, most: number): void {
  for (const unit of units) dishearten([unit], between(least, most))
}

export const battleEvent = (bout: Bout): void => pick(EVENTS[bout.battle.mode])(bout)

function reinforce(bout: Bout, kind: Kind, men: number, text: string): void {
  const { battle } = bout
  const cell = freeCell(battle)
  if (cell < 0) return
  const fallen = battle.foes[cell]
  if (fallen) battle.gone.push(fallen)
  battle.foes[cell] = unitOf(kind, men)
  battle.foeStart += men
  tell(bout, 'rd', text)
}
/** In front before the rear, and only then where somebody has run from. */
function freeCell({ foes }: BattleState): number {
  const cells = [5, 6, 7, 8, 9, 0, 1, 2, 3, 4]
  return cells.find((cell) => !foes[cell]) ?? cells.find((cell) => foes[cell]?.rout) ?? -1
}
