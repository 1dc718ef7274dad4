import { beforeEach, describe, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import { initArmies } from '../www/military/battle/rules/armies'
import { menOf, placed, tenths } from '../www/military/battle/rules/battle'
import { readRequest } from '../www/military/battle/rules/request'
import { leaveFramesEmpty } from './in-person'
import { dismiss, heading, newDevice, ops, press, reign, text } from './player'
import { rule } from './quarters'

// Whoever stands on the map stands on the field, and is missing from both when he has fallen.

const LEVELS = ['easy', 'normal', 'hard', 'iron'] as const
async function begin(changes: Partial<GameState>, flags: GameState['flags'] = {}): Promise<void> {
  await rule({ year: 1636, treasury: 400, grain: 300, energy: 90, troops: 30, ...changes }, flags)
  reign().forces.rebels = {}
}
/** how many ten-thousands the battle page shows of him */
function onTheField(): string {
  const { search } = new URL(document.querySelector('iframe')!.src, 'http://localhost/')
  return tenths(menOf(placed(initArmies(readRequest(search)).foes)) / 10000)
}
/** what the page reports */
function says(data: object): void {
  Object.defineProperty(document.querySelector('iframe'), 'contentWindow', { value: window })
  window.dispatchEvent(Object.assign(new Event('message'), { data: { type: 'mzczBattle', ...data }, source: window }))
}

beforeEach(async () => {
  leaveFramesEmpty()
  await newDevice()
})

describe('a raid', () => {
  test.each(LEVELS)('%s: the council names whom the field shows', async (diff) => {
    for (const men of [3, 5.6, 10]) {
      await begin({ diff }, { huizhan: { prov: '山西', men } })
      ops().tryHuizhanEvent()
      expect(text()).toContain(`约 ${men} 万`)
      press('亲赴战阵')
      expect(onTheField()).toBe(men.toFixed(1))
      ops().closeStage()
    }
  })

  test('the council counts as many of ours as come onto the field', async () => {
    await begin({}, { huizhan: { prov: '京师(北直隶)', men: 6 } })
    ops().tryHuizhanEvent()
    const told = Number(/可战者 ([\d.]+) 万/.exec(text())![1])
    press('亲赴战阵')
    const { search } = new URL(document.querySelector('iframe')!.src, 'http://localhost/')
    expect(Math.abs(menOf(placed(initArmies(readRequest(search)).bench)) / 10000 - told)).toBeLessThan(0.5)
  })

  test.each([
    ['won', 'win', 50, 3.6],
    ['lost', 'lose', 25, 1.5],
    ['broken off', 'retreat', 10, 0.6],
  ])('%s: whom he has lost here he does not have next time', async (_, how, foeLossPct, gone) => {
    await begin({}, { huizhan: { prov: '山西', men: 6 } })
    reign().forces.qing.men = 12
    ops().tryHuizhanEvent()
    press('亲赴战阵')
    says({ how, myLossPct: 20, foeLossPct })
    expect([reign().forces.qing.men, text().includes(`折 ${gone} 万`)]).toEqual([12 - gone, true])
  })
})

describe('a province that has fallen', () => {
  const fall = async (men: number, diff: GameState['diff'] = 'normal') => {
    await begin({ diff })
    reign().provinces.河南!.lostTo = 'rebels'
    reign().forces.rebels.河南 = { name: '豫营流寇', leader: '李自成', men, supply: 40, support: 50 }
    ops().recoverProv('河南')
  }
  test.each(LEVELS)('%s: a band of any size stands before the city, up to what a field holds', async (diff) => {
    for (const [men, there] of [
      [1.7, 1.7],
      [6, 6],
      [28, 12],
    ]) {
      await fall(men!, diff)
      expect(text()).toContain(`约 ${there} 万`)
      press('遣师 6 万')
      expect(onTheField()).toBe(there!.toFixed(1))
      ops().closeStage()
    }
  })

  test('280,000 are worn down by battles that are lost, and scattered by the one that is won', async () => {
    await fall(28)
    const band = reign().forces.rebels.河南!
    press('遣师 6 万')
    says({ how: 'lose', myLossPct: 20, foeLossPct: 25 })
    expect([band.men, reign().provinces.河南!.lostTo]).toEqual([25, 'rebels'])
    ops().recoverProv('河南')
    press('遣师 10 万')
    says({ how: 'win', myLossPct: 10, foeLossPct: 60 })
    expect([band.men, reign().provinces.河南!.lostTo, heading()]).toEqual([10, undefined, ''])
    dismiss()
  })
})
