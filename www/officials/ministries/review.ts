import { change } from '../../core/effects'
import { chance } from '../../core/random'
import { fmtN } from '../../core/reign/figures'
import { allProvinces, heldProvinces } from '../../core/reign/lands'
import { BUREAUS, type Bureau } from '../../core/reign/record'
import type { Report } from '../../core/report'
import { gain, S } from '../../core/state'
import { disasterKind, endDisaster } from '../../realm/provinces/land/relieved'
import { _liubuBest, type BoardOfficer } from '../offices/ministries'
import { syncLiubu } from '../offices/sync'
import { mostGraft, moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import { freeOfficial } from '../register/out-of-office'
import { atLarge } from './people'
import { policyOf } from './policies'
import { runningAt } from './running'

// What able ministers are worth in a quarter, and what an empty ministry costs.

export function settleLiubu(report: Report): void {
  syncLiubu()
  for (const board of BUREAUS) {
    const best = _liubuBest(board)
    if (!best) report.line(`${board}部堂官久阙，${besides(board)}部务荒废——${NEGLECT[board]()}`, 'lasting')
    else {
      const merit = MERIT[board]?.(best)
      if (merit) report.line(merit, board === '工' ? 'relieved' : undefined)
    }
  }
  hearDirectorate(report)
}

// ---- nobody runs it

/** What the emperor has ordered there goes on by itself. */
function besides(board: Bureau): string {
  const policy = policyOf(board, runningAt(board)?.id)
  return policy ? `【${policy.name}】之外，` : ''
}
/** Does the harm and tells it. */
const NEGLECT: Readonly<Record<Bureau, () => string>> = {
  吏() {
    for (const official of atLarge()) moveLoyalty(official, -1)
    return '铨选无人主持，陟黜无章——百官觖望，忠心各−1。'
  },
  户() {
    const { treasury = 0 } = change({ treasury: -3 }) // an empty vault loses nothing
    return `钱粮无堂官总理，税课散佚${treasury ? `——太仓−${-treasury}万` : ''}。`
  },
  礼() {
    change({ wenguan: -1 })
    return '仪注废弛——清议讥之，文官−1。'
  },
  兵() {
    change({ army: -1 })
    return '军政无人申饬——军心−1。'
  },
  刑() {
    for (const official of atLarge()) {
      official.graft ??= 25
      gain(official, 'graft', 1, mostGraft(official))
    }
    return '刑名失察——百官贪墨各+1。'
  },
  工() {
    for (const [, province] of allProvinces()) if (province.fort > 3 && chance(0.3)) province.fort = fmtN(province.fort - 0.5)
    return '河工城垣无人督缮，渐就倾圮。'
  },
}

// ---- somebody does

/** Whoever runs the ministries of rites and of justice acts with the secret police. */
const MERIT: Readonly<Partial<Record<Bureau, (officer: BoardOfficer) => string | false>>> = {
  吏({ o, w }) {
    if ((o.ability ?? 0) < 80 || w < 1) return false
    for (const official of atLarge()) if (chance(0.2)) moveLoyalty(official, 1)
    return `吏部${nameOf(o)}考课明允，陟黜得当——群僚向化。`
  },
  户({ o, w, rank }) {
    const { ability = 0 } = o
    if (ability < 75) return false
    const found = Math.round((ability >= 85 ? 4 : 2) * w)
    change({ treasury: found })
    return `户部${rank}${nameOf(o)}厘剔夙弊，清出隐漏——太仓+${found}万。`
  },
  兵({ o }) {
    if ((o.ability ?? 0) < 78) return false
    change({ army: 1 })
    return `兵部${nameOf(o)}简阅营伍，斥堠稍整——军心+1。`
  },
  工({ o, w }) {
    if ((o.ability ?? 0) < 78 || !chance(0.5 * w)) return false
    const [name, flooded] = heldProvinces().find(([, province]) => disasterKind(province) === '水灾') ?? []
    if (!flooded || flooded.disasterLv === '严重') return false
    endDisaster(flooded)
    return `工部${nameOf(o)}督缮堤堰，${name}水患得解。`
  },
}

// ---- who holds the seal in the inner court

function hearDirectorate(report: Report): void {
  const keeper = freeOfficial(S.neiting.zy)
  if (!keeper) return
  const { loyalty = 50 } = keeper
  if (loyalty >= 70) change({ eunuch: 1 })
  if (loyalty >= 35) return
  change({ wenguan: -1, intel: -1 })
  report.line(`司礼监${nameOf(keeper)}心怀怨望——批红迟误，票拟之言屡泄于外，外廷哗然（文官−1、厂卫−1）。`, 'warning')
}
