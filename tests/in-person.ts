import { initArmies } from '../www/military/battle/rules/armies'
import { type BattleState, placed } from '../www/military/battle/rules/battle'
import { begin, fight, ordersOf } from '../www/military/battle/rules/bout'
import { readRequest } from '../www/military/battle/rules/request'
import { resData } from '../www/military/battle/rules/verdict'

type Dice = typeof import('../www/core/random')

/** Everybody takes the field, and each bout has its order. */
function fought(address: string, { chance, pick, shuffle }: Dice): BattleState {
  const battle = initArmies(readRequest(address))
  shuffle(placed(battle.bench)).forEach((unit, cell) => {
    battle.mine[cell] = unit
  })
  begin(battle)
  while (!battle.over) {
    const orders = ordersOf(battle).filter(({ barred }) => !barred?.(battle))
    fight(battle, chance(0.02) ? 'retreat' : pick(orders).id)
  }
  return battle
}

const frame = HTMLIFrameElement.prototype
const loading = Object.getOwnPropertySymbols(frame).filter(({ description }) => description === 'connectedToDocument')
const steps = loading.map((step) => [step, Object.getOwnPropertyDescriptor(frame, step)!] as const)
/** The simulated page loads no other inside it, and says so each time. Until the file ends it does not try. */
export function leaveFramesEmpty(): void {
  for (const step of loading) Reflect.deleteProperty(frame, step)
}
export function fillFrames(): void {
  for (const [step, how] of steps) Object.defineProperty(frame, step, how)
}

/** Fights the battle whose page is open, by the page's own rules, and sends its report; false when there is none. */
export function fightInPerson(dice: Dice): boolean {
  const page = document.querySelector<HTMLIFrameElement>('#stage .battle-page')
  if (!page) return false
  Object.defineProperty(page, 'contentWindow', { value: window })
  const data = { type: 'mzczBattle', ...resData(fought(page.src.replace(/^[^?]*/, ''), dice)) }
  window.dispatchEvent(Object.assign(new Event('message'), { data, source: window }))
  return true
}
