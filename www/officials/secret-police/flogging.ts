import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { isElderly } from '../../core/reign/age'
import { doneWith, tired } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { sfx } from '../../core/shell/sound'
import { S } from '../../core/state'
import { _nmZhengJailRule } from '../arrests/southern-clan'
import { _inOffice, atCourt } from '../offices/at-court'
import { whoIsChiefNow } from '../register/cabinet'
import { die } from '../register/death'
import { moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { courtShift } from '../trust/trust'
import { dlgMark } from '../voices/memory'

// The rod before the Meridian Gate: it makes the court obey, and now and then it kills.

const EFFORT = 4
export const whyNoFlogging = (): string | false => tired(EFFORT)

const MOST = 3
/** Who murmurs loudest, of those who serve or wait at court: nobody is dragged out of his retirement for it. */
export function resentful(): OfficialRecord[] {
  const murmuring = S.officials.filter(
    (official) =>
      (atCourt(official) || _inOffice(official)) &&
      !official.faction?.includes('宦') &&
      (official.loyalty ?? 50) < 45 &&
      !_nmZhengJailRule(official.id),
  )
  return murmuring.sort((one, other) => (one.loyalty ?? 50) - (other.loyalty ?? 50)).slice(0, MOST)
}

export function tingZhang(id: string): void {
  const official = freeOfficial(id)
  if (!official) return
  const name = nameOf(official)
  if (_nmZhengJailRule(id)) return tip(`${name}手握闽海兵饷，缇骑未动，仙霞关上已闻风——非常之人，须以「锁拿郑氏」专案图之，杖不得也。`, 4600)
  const why = whyNoFlogging()
  if (why) return tip(why)
  sfx('tingzhang', 0.5)
  change({ energy: -EFFORT, authority: 3, wenguan: -8 })
  dlgMark(official, 'zhang', 2)
  const said = chance(0.18) ? beatenToDeath(official) : beaten(official)
  doneWith({ said, ms: 4800 }, ops.showChangwei)
}
function beatenToDeath(official: OfficialRecord): string {
  const { neigeId } = S
  const name = nameOf(official)
  die(official, '杖毙')
  change({ wenguan: -6, authority: -5 })
  S.log.push(`廷杖 ${name}，杖下亡`)
  courtShift(-8)
  return `午门杖下，血肉横飞——${name}${isElderly(official) ? '年老体弱' : '平日强健'}，竟毙于杖下！满朝为之股栗，清议大哗。皇威-2、文官-14。${whoIsChiefNow(neigeId)}`
}
function beaten(official: OfficialRecord): string {
  const name = nameOf(official)
  moveLoyalty(official, -20)
  S.log.push(`廷杖 ${name}`)
  courtShift(-4)
  return `廷杖四十，${name}皮开肉绽，舁出午门——百官相顾失色，当日无人敢轻言「皇威不及」。皇威+3、文官-8、其人忠心-20。`
}
