import { _q4, _q4Now, stampNow } from '../../core/calendar'
import { flagsHold } from '../../core/saves/check'
import { list, register, text } from '../../core/saves/shapes'
import { own, S } from '../../core/state'
import { TWINS } from './packs'

// What has been answered. The regular court reads the same ledger, and writes into it.

/** the folder's name for this quarter */
export const _zzDK = (): string => `q${S.year ?? 0}_${S.quarter ?? 1}`
const atCourt = (id: string): string => id.replace(/^z_/, 'cc_')
const names = (id: string): string[] => [id, TWINS[id] ?? Object.keys(TWINS).find((twin) => TWINS[twin] === id) ?? id]

/** These are written once, and read once in a reign. */
const ONCE = /^(z_fun_|z_old_|z_more_|z8_)/
const RESTS = 24

/** It may not come up now. */
export function _skip(id: string): boolean {
  const ledger = S.flags._doneBoth ?? {}
  const answered = names(id).flatMap((name) => [own(ledger, name), own(ledger, atCourt(name))])
  if (ONCE.test(id)) return answered.some(Boolean)
  return answered.some((quarter) => !!quarter && (quarter <= 1000 || _q4Now() - _q4(quarter) < RESTS)) // older versions only wrote that it was done
}

/** here, or under its other name by the regular court */
export const answeredNow = (id: string): boolean =>
  !!own(S.flags._zheDone ?? {}, _zzDK())?.includes(id) || own(S.flags._doneBoth ?? {}, atCourt(id)) === stampNow()
export function noteAnswered(id: string): void {
  const quarter = _zzDK()
  S.flags._zheDone = { [quarter]: [...(own(S.flags._zheDone ?? {}, quarter) ?? []), id] }
  const now = stampNow()
  S.flags._doneBoth = {
    ...S.flags._doneBoth,
    ...Object.fromEntries(
      names(id).flatMap((name) => [
        [name, now],
        [atCourt(name), now],
      ]),
    ),
  }
}

flagsHold({ _zheDone: register(list(text)) })
declare module '../../core/state' {
  interface Flags {
    /** the memorials answered in this quarter, under its name */
    _zheDone: Record<string, string[]>
  }
}
