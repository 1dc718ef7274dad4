import type { Flags, GameState } from '../www/core/state'
import type { Regime } from '../www/southern/record'
import { ops, reign } from './player'

/** Nothing comes up by itself. */
export const QUIET = { _quanbuSnooze: 9999, stormAt: 99999, _nmRivalAtkQ: 99999, heavenModalAt: 99999 } as unknown as Partial<Flags>

/** A southern court whose opening is over, with whatever the case needs. */
export async function ruleInExile(regime: Regime, changes: Partial<GameState> = {}, flags: Partial<Flags> = {}): Promise<void> {
  localStorage.setItem('mzcz_pension_v203', '1') // the gift that every device gets once
  const { installState } = await import('../www/core/state')
  const { newNanmingState } = await import('../www/southern/beginning/new-state')
  const fresh = newNanmingState(regime, false)
  const open = { firstCourt: false, courtDone: true, treasury: 300 }
  installState({ ...fresh, ...open, ...changes, flags: { ...fresh.flags, _onboarded: 1, ...flags } as Flags })
  ops().showMain()
}

/** The same beginning under other dice, until it has come. */
export async function untilIt<Told>(comes: (told: Told) => boolean, start: () => unknown, act: () => Told | Promise<Told>): Promise<Told> {
  const { seedWith } = await import('../www/core/random')
  for (let seed = 1; seed < 300; seed++) {
    await start()
    seedWith(seed)
    const told = await act()
    if (comes(told)) return told
  }
  throw new Error('it never comes')
}

/** The app comes back with the reign as it was stored. */
export async function restart(): Promise<void> {
  const { soundState } = await import('../www/core/saves/check')
  const { installState } = await import('../www/core/state')
  const { goOn } = await import('../www/core/shell/questions')
  installState(soundState(JSON.parse(JSON.stringify(reign())))!)
  ops().showMain()
  goOn()
}
