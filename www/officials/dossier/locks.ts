import { ops } from '../../core/ops'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'

// The player's two locks: kept in the capital, kept in his post. They hold wherever officials are moved in numbers.

export type Lock = 'keep' | 'liu'
const FIELD = { keep: 'keepJing', liu: '_liuren' } as const
const WORD = { keep: '留京', liu: '留任' } as const
const SPARED = { keep: '通铨、行取拔擢皆不动此人', liu: '吏部自迁、品望逾秩、岁终考成，皆不动此人' } as const
const LIFTED = { keep: '铨选如常', liu: '铨政如常' } as const

export const isLocked = (official: OfficialRecord, lock: Lock): boolean => !!official[FIELD[lock]]

export const keepJingToggle = (id: string): void => toggle(id, 'keep')
export const liurenToggle = (id: string): void => toggle(id, 'liu')

function toggle(id: string, lock: Lock): void {
  const official = S.officials.find((o) => o.id === id)
  if (!official) return
  const set = !isLocked(official, lock)
  official[FIELD[lock]] = set
  tip(`${nameOf(official)} ${set ? `圈定${WORD[lock]}——${SPARED[lock]}` : `解${WORD[lock]}之锁——${LIFTED[lock]}`}。`)
  ops.save?.()
  ops.openOfficial(id)
}

/** Locks everyone whose card the player sees, or unlocks them if all are locked. Returns what he reads. */
export function lockAll(shown: readonly OfficialRecord[], lock: Lock): string {
  const living = shown.filter((official) => !official.dead)
  if (!living.length) return '本册无人可锁。'
  const set = !living.every((official) => isLocked(official, lock))
  for (const official of living) official[FIELD[lock]] = set
  return set
    ? `本册 ${living.length} 员一体圈定${WORD[lock]}——通铨、行取、考成皆不动此辈。`
    : `本册 ${living.length} 员悉解${WORD[lock]}之锁——铨政如常。`
}
