import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { gain, loss, S } from '../../core/state'
import { _isWuOfficial, isTrueEunuch } from '../register/calling'
import { cvAdd } from '../register/career'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { awaitsVerdict, isFree } from '../register/out-of-office'
import { pinOf, rankName } from '../register/ranks'
import { byAbility, type Fill, type Placement } from './placing'

// By special rescript, everyone of the middle ranks who has ability and experience enough rises by one.

const SILVER = 3
const DISGRACED = /革职闲住|致仕归田|贡士|逆案|流戍|诏狱/

/** whom one rescript would raise now, and what it takes */
export function stuckNow(): { men: number; silver: number; civil: number } {
  const men = Math.min(S.officials.filter(isStuck).length, Math.max(0, Math.floor(S.treasury / SILVER)))
  return { men, silver: men * SILVER, civil: Math.ceil(men / 3) }
}

export function raiseStuck(): Fill {
  if (S.authority < 30) return { placed: [], stopped: '皇威不足三十，特旨难出。' }
  const placed: Placement[] = []
  let stopped = ''
  for (const official of S.officials.filter(isStuck).sort(byAbility)) {
    if (S.treasury < SILVER) {
      stopped = '（国库不济，余者且缓）'
      break
    }
    S.treasury -= SILVER
    placed.push(raise(official))
  }
  loss(S, 'wenguan', Math.ceil(placed.length / 3))
  clamp()
  ops.save?.()
  return { placed, stopped }
}

function isStuck(official: OfficialRecord): boolean {
  const { ability = 0, exp = 0, faction = '', pos = '' } = official
  if (
    !isFree(official) ||
    ability < 65 ||
    exp < 50 ||
    /宦|阉/.test(faction) ||
    isTrueEunuch(official) ||
    DISGRACED.test(pos) ||
    awaitsVerdict(official)
  )
    return false
  const rank = official.pin ?? pinOf(official)
  return rank >= 4 && rank <= 7
}

function raise(official: OfficialRecord): Placement {
  const rank = (official.pin ?? pinOf(official)) - 1
  Object.assign(official, { pin: rank, exp: 0 })
  official.loyalty ??= 50
  gain(official, 'loyalty', 6)
  const soldier = _isWuOfficial(official)
  const risen = `进${rankName(rank)}`
  const name = nameOf(official)
  cvAdd(official, `特旨通擢，${risen}${soldier ? '（武阶）' : ''}`)
  S.log.push(`特旨通擢：${name}${risen}${soldier ? '（武阶）' : ''}`)
  const kept = ops.zdFulfill(official, 'sheng')
  return { id: official.id, province: '', role: '', text: `${name}${risen}${soldier ? '（武）' : ''}${kept}` }
}
