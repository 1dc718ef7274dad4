import { change } from '../../core/effects'
import { chance } from '../../core/random'
import type { Report } from '../../core/report'
import { holds } from '../../core/saves/check'
import { number } from '../../core/saves/shapes'
import { S } from '../../core/state'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { holderOf, NT_SLOTS, type SlotKey } from './slots'

// What the inner court does for the emperor in a quarter, and what it does for itself.

export function neitingTick(report: Report): void {
  for (const slot of NT_SLOTS) {
    const holder = holderOf(slot)
    if (holder) DUTIES[slot.k](holder, report)
  }
}

const reliefFromPapers = (): void => void change({ energy: 2 })
const DUTIES: Readonly<Record<SlotKey, (holder: OfficialRecord, report: Report) => void>> = {
  zy(holder, report) {
    const { ability = 0 } = holder
    S._ntFrac = (S._ntFrac ?? 0) + 0.5
    if (S._ntFrac >= 1) {
      S._ntFrac -= 1
      change({ eunuch: 1, ...(ability >= 65 && { intel: 1 }) })
    }
    if (ability < 70 || S.authority >= 55) return
    change({ wenguan: -1 })
    if (chance(0.3)) report.line(`外廷私语：司礼监${nameOf(holder)}批红之权渐重，票拟多出其手——皇威不张，恐成隐忧。`, 'warning mood', [holder.id])
  },
  bb1: reliefFromPapers,
  bb2: reliefFromPapers,
  jinyi(holder, report) {
    if ((holder.ability ?? 0) >= 60) change({ intel: 1 })
    if ((holder.loyalty ?? 50) < 40 && chance(0.35)) {
      report.line(`锦衣卫指挥使${nameOf(holder)}行迹跋扈，缇骑渐为私人——宜早更易，勿使腹心成患。`, 'warning mood', [holder.id])
    }
  },
  dongchang({ ability = 0 }) {
    if (ability >= 60 && S.flags.cwCd) S.flags.cwCd = Math.max(0, S.flags.cwCd - 1)
  },
}

holds({ _ntFrac: number })
declare module '../../core/state' {
  interface GameState {
    /** half a point of favour that the keeper of the seal has gathered */
    _ntFrac?: number
  }
}
