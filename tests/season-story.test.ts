import { beforeEach, expect, test } from 'vitest'
import type { GameState } from '../www/core/state'
import { choose, dismiss, heading, logged, newDevice, openApp, ops, press, reign, text } from './player'
import { rule } from './quarters'

// What history brings to a new quarter: the invasion of the second winter, 1644, victories, and what the accession case left.

beforeEach(async () => {
  await newDevice()
  press('已阅读并同意')
  await import('../www/court/season')
})

/** The report of the last quarter has been read, and the story goes through its list. */
async function story(changes: Partial<GameState>, flags: GameState['flags'] = {}): Promise<void> {
  await rule({ authority: 50, ...changes, flow: { phase: 'story' } }, { _gossipY: 9999, ...flags } as GameState['flags'])
  const { goOn } = await import('../www/core/shell/questions')
  goOn()
}
const official = (id: string) => reign().officials.find((o) => o.id === id)!

test('the winter of 1628, with its commander jailed', async () => {
  await story({ year: 1628, quarter: 4, neichu: 10, army: 80 })
  expect(heading()).toBe('皇太极入塞！')
  dismiss()
  choose(0)
  choose(2)
  expect([heading(), reign().neichu, reign().flags.manFate]).toEqual(['反间', 0, 'reward'])
  choose(0)
  expect([heading(), official('yuan').jailed, official('yuan').pos, official('yuan').oldPos]).toEqual(['关宁军东走！', true, '诏狱', '蓟辽督师'])
  choose(1)
  expect(text()).toContain('袁崇焕写完了最后一道疏')
  press('知道了')
  expect([heading(), reign().flags.jisi, reign().flow.phase, logged]).toEqual(['', 'done', 'rest', []])
})

test('the winter of 1628, with its commander trusted, goes on at its stage after a restart', async () => {
  await story({ year: 1628, quarter: 4, army: 80 })
  choose(0)
  choose(0)
  const { army } = reign()
  ops().save?.(true)
  await openApp()
  await import('../www/court/season')
  press('继位·继续')
  expect([heading(), reign().army, official('man').deathCause]).toEqual(['反间', army, '殉国'])
  choose(2)
  expect(text()).toContain('永定门外，满桂战死')
  expect(text()).toContain('广渠门外，袁崇焕两战两胜')
  expect(reign().log.filter((line) => line.startsWith('皇太极入塞'))).toHaveLength(1)
})

test('the order to hold binds a loyal general; no army comes where Liaodong was retaken', async () => {
  for (const [loyalty, fates] of [
    [70, ['hold_alive']],
    [69, ['hold_alive', 'hold_dead']],
  ] as const) {
    const seen = new Set<unknown>()
    for (let i = 0; i < 12; i++) {
      await story({ year: 1628, quarter: 4 })
      official('man').loyalty = loyalty
      choose(0)
      choose(1)
      seen.add(reign().flags.manFate)
    }
    expect([...seen].sort()).toEqual(fates)
  }
  await story({ year: 1628, quarter: 4 }, { liaoRetaken: 1 })
  expect([heading(), reign().flags.jisi]).toEqual(['', undefined])
})
