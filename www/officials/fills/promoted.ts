import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { tired } from '../../core/shell/deed'
import { S } from '../../core/state'
import { plainName } from '../../realm/map/names'
import { postingCost } from '../appointing/posting-gates'
import { wouldReturn } from '../register/at-disposal'
import { _isWuOfficial, isTrueEunuch } from '../register/calling'
import { readSeats, type Sitting, seatsOf } from '../register/holding'
import { nameOf } from '../register/names'
import { jiguanBlockTip } from '../register/native-place'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { governable, readServing, vacancies } from '../register/provinces'
import { pinGateTip, pinOf } from '../register/ranks'
import { _quanSkipWhy } from '../register/readiness'
import { ROLES } from '../register/roles'
import { byAbility, type Fill, type Placement, send, waits } from './placing'

// Who has completed his term at court, or has outgrown his post, gets one that suits his rank.

const HIGHER_POSTS = ['布政使', '按察使', '知府', '道台', '知州']

/** Who has served his term or outgrown his post, the ablest first. */
function dueMen(): OfficialRecord[] {
  const sitting = readSeats()
  const due = S.officials.filter((official) => !_isWuOfficial(official) && waits(official, sitting) && official.pos?.includes('考满入朝'))
  const outgrown = S.officials.filter((official) => hasOutgrown(official, sitting))
  return [...due, ...outgrown].sort(byAbility)
}
const NOBODY = '朝中暂无考满候升之员，亦无品逾其秩之在任官——外官治行卓异、内召候升者，方入此途。'
const NOWHERE = '候升诸臣资序未合现阙——不破格进三品。可待知府/按察出缺，或手诏特擢。'
export function whyNonePromoted(): string {
  const due = dueMen()
  if (!due.length) return NOBODY
  return tired(postingCost()) || (due.some(freePost) ? '' : NOWHERE)
}

export function fillPromoted(): Fill {
  const stopped = whyNonePromoted()
  if (stopped) return { placed: [], stopped }
  const placed: Placement[] = []
  const cost = postingCost()
  for (const official of dueMen()) {
    if (S.energy < cost) break
    const place = freePost(official)
    if (!place) continue
    S.energy -= cost
    placed.push(promote(official, place.province, place.role))
  }
  clamp()
  ops.save?.()
  return { placed, stopped: '' }
}

function hasOutgrown(official: OfficialRecord, sitting: Sitting): boolean {
  const { post, postRole = '', _liuren, _kcImpeach, campaign } = official
  const highest = ROLES[postRole ?? '']?.min
  if (!isFree(official) || !post || !highest || _liuren || _kcImpeach || campaign || pinOf(official) >= highest) return false
  if (_isWuOfficial(official) || isTrueEunuch(official) || _quanSkipWhy(official, postRole!)) return false
  return seatsOf(official, sitting).every(({ kind }) => kind.name === 'post' || kind.loose === 'free')
}

function freePost(official: OfficialRecord): { province: string; role: string } | undefined {
  const roles = HIGHER_POSTS.filter((role) => !pinGateTip(official, role))
  const serving = readServing()
  for (const province of governable()) {
    const role = roles.find(
      (higher) => vacancies(province, higher, serving) && !jiguanBlockTip(official, province, higher) && !wouldReturn(official, province, higher),
    )
    if (role) return { province, role }
  }
}

function promote(official: OfficialRecord, province: string, role: string): Placement {
  const { post, postRole } = official
  const name = nameOf(official)
  const old = post ? `${plainName(post)}${postRole}` : ''
  return send(official, province, role, {
    note: old ? `品逾其秩，自${old}迁${plainName(province)}${role}` : `考满候升，铨补${plainName(province)}${role}`,
    told: `${old ? `自${old}迁` : '考满候升，'}赴${plainName(province)}任${role}`,
    text: `${name}${old ? `（在任·${old}，品逾其秩）迁` : '为'}${plainName(province)}${role}`,
  })
}
