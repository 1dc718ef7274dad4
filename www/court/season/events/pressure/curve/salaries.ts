import { flagsHold } from '../../../../../core/saves/check'
import { number } from '../../../../../core/saves/shapes'
import { type Scene, scenes } from '../../../../../core/shell/scene'
import { gain, S } from '../../../../../core/state'
import { _inOffice } from '../../../../../officials/offices/at-court'
import { moveLoyalty } from '../../../../../officials/register/hearts'
import { threeLevies } from '../../../../debate/grounds'
import { askFirst, type Turn } from '../turn'

/** Two quarters of extra levies and an empty treasury, and nobody at court has been paid. */
export function oweSalaries(turn: Turn): void {
  const isUnpaid = S.taxRate >= 3 && S.treasury < 20
  S.flags._fqStreak = isUnpaid ? (S.flags._fqStreak ?? 0) + 1 : 0
  if (S.flags._fqStreak < 2 || turn.taken) return
  S.flags._fqStreak = 0
  askFirst(turn, 'press-unpaid-salaries')
}

function unpaidSalaries(): Scene {
  const bitter = S.diff === 'easy' ? 1 : 2
  const levies = threeLevies() ? '三饷并征' : '加派济饷'
  return {
    tag: '⚡ 饷政',
    title: '百官俸欠 · 朝廷枵腹',
    must: true,
    body: `${levies}，太仓却连季见底，百官两季未支俸。翰林院有人当了朝靴，逢朝日再去赎；当铺认得靴子，已经不看票了。\n清者难以为生，浊者反而见肥：他们本来也不靠这份俸。`,
    answers: [
      {
        t: '发内帑补俸，以全臣节',
        hint: '内帑-15 → 俸欠立解，群臣感奋（文官+1）',
        why: S.neichu < 15 && '内帑不足十五万',
        change: { neichu: -15, wenguan: 1 },
        log: '发内帑补百官俸',
        said: '内帑出银补俸，百官望阙谢恩。那天散朝，当铺门口排着队，都是去赎靴子的。（文官+1）',
        ms: 4400,
      },
      {
        t: '国用如此，唯期诸臣共体时艰',
        hint: `不费 → 百官忠-${bitter}、贪墨暗长、文官-2、皇威-1——廉吏难做清官`,
        change: { wenguan: -2, authority: -1 },
        also() {
          for (const official of S.officials.filter(_inOffice)) {
            moveLoyalty(official, -bitter)
            official.graft ??= 0
            gain(official, 'graft', 1)
          }
        },
        log: '百官俸欠，吏治渐坏',
        said: `俸仍欠着。户部给每人发了一张欠条，用的是好纸，拿去当，当铺只收纸价。（百官忠-${bitter}、贪墨+1、文官-2、皇威-1）`,
        ms: 5000,
      },
    ],
  }
}
scenes({ 'press-unpaid-salaries': unpaidSalaries })

flagsHold({ _fqStreak: number })
declare module '../../../../../core/state' {
  interface Flags {
    /** quarters in a row without pay for the officials */
    _fqStreak: number
  }
}
