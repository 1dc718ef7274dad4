import { gain, loss, S } from '../../core/state'
import { cvAdd } from '../register/career'
import { vacateOffice } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { hasRetired, isDisgraced } from '../register/out-of-office'
import { _retireCost } from '../register/retirement-grant'

// The two ways out of service with honour: home for good, or at call in the capital on half pay.

/** Never more than there is: a notice that refuses 4 must not say that there are 4. */
export function silverLeft(): string {
  const left = Math.floor(S.treasury)
  return `太仓${left < 0 ? `倒欠 ${-left}` : `仅 ${left}`} 万`
}

/** What goes with each grant. */
const HONOURS = {
  4: { loyalty: 9, told: '——赠衔优加、荫一子入国子监，赐金倍厚（太仓−4万）' },
  2: { loyalty: 5, told: '——赐金驰驿如例（太仓−2万）' },
  1: { loyalty: 3, told: '——微员薄赏，赐金驰驿（太仓−1万）' },
} as const
const PRAISED = '；其人寿功俱高，诏加褒奖——举朝称陛下不负老臣（文官+1）'

export function whyNoGrant(official: OfficialRecord, grant: number): string {
  if (hasRetired(official)) return '其人已致仕归田矣——致仕之典，一赐不再。'
  if (isDisgraced(official)) return '其人罪籍在身——欲施恩礼，须先起复。' // retired, he would be called back for less
  return S.treasury < grant ? `赐金之费不足——${silverLeft()}，此典需 ${grant} 万，整笔不办。` : ''
}

/** Sends him home with a grant; returns why not. `note` says what led to it, in his career and in the chronicle. */
export function _grantRetire(official: OfficialRecord, note = ''): string {
  const grant = _retireCost(official)
  const refusal = whyNoGrant(official, grant)
  if (refusal) return refusal
  leaveService(official, '致仕归田')
  official.retired = true
  S.treasury -= grant
  if (grant === 4) gain(S, 'authority', 1)
  gain(official, 'loyalty', HONOURS[grant].loyalty)
  let honours: string = HONOURS[grant].told
  if ((official.merit ?? 0) >= 60) {
    gain(official, 'loyalty', 3)
    gain(S, 'wenguan', 1)
    honours += PRAISED
  }
  cvAdd(official, (note || '乞骸骨，赐致仕归田') + honours)
  S.log.push(`${nameOf(official)}${note ? `——${note}` : '乞骸骨，赐致仕归田'}${honours}`)
  return ''
}

/** Keeps him in the capital at call; returns why not. */
export function _grantRetireJing(official: OfficialRecord): string {
  if (hasRetired(official)) return '其人已致仕归田矣。'
  if (official.pos === AT_CALL) return '其人已致仕在京，支半俸备顾问。'
  leaveService(official, AT_CALL)
  gain(official, 'loyalty', 3)
  loss(S, 'treasury', 1)
  cvAdd(official, `${AT_CALL}——支半俸备顾问`)
  S.log.push(nameOf(official) + AT_CALL)
  return ''
}
const AT_CALL = '致仕在京听用'

function leaveService(official: OfficialRecord, pos: string): void {
  vacateOffice(official.id, [], '其人去任')
  delete official.campaign
  official.pos = pos
  official.exp = 0
  official.loyalty ??= 50
}
