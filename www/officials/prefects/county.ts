import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { tip } from '../../core/shell/notice'
import { S } from '../../core/state'
import { nameOf } from '../register/names'
import { freeOfficial } from '../register/out-of-office'
import { seat } from '../register/posting'
import { _pinBand } from '../register/ranks'
import { countyName } from '../register/seat-names'
import { callBack, candidateLine, candidatesFor } from './candidates'
import { goBack } from './prefect'

// Another official in the place of one who serves in a county or department.

export function xzOffReplace(id: string): void {
  const { post, postRole } = freeOfficial(id) ?? {}
  if (post && postRole) xzOffPick(post, postRole, id)
}

export const whyNotRelieved = (province: string, role: string): string =>
  candidatesFor(role).length ? '' : `候任无合例文臣——${province}${role}暂不更代。`

export function xzOffPick(province: string, role: string, old: string): void {
  if (!candidatesFor(role).length) {
    goBack(undefined)
    return tip(`候任无合例文臣——${province}${role}暂不更代。`, 4200)
  }
  ops.officialPick({
    title: `铨补 · ${province}${role}`,
    get desc() {
      return `候任文臣 ${candidatesFor(role).length} 员，择其一继任——品级合例者列此（${_pinBand(role)}）。`
    },
    list: () => candidatesFor(role),
    hint: candidateLine,
    onPick: (id) => xzOffPickDo(id, old),
    back: () => goBack(undefined),
  })
}

/** He takes over the county of the one who leaves. */
export function xzOffPickDo(id: string, old: string): void {
  const leaving = freeOfficial(old)
  const { post, postRole, postFu, postXian } = leaving ?? {}
  const official = postRole && candidatesFor(postRole).find((candidate) => candidate.id === id)
  if (!leaving || !post || !official) return goBack(undefined)
  callBack(leaving)
  const kept = seat(official, post, postRole, `赴${post}任${postRole}${postXian ? `（驻${countyName(postXian)}）` : ''}`, { fu: postFu, relief: 0 })
  if (postXian) official.postXian = postXian
  const name = nameOf(official)
  S.log.push(`铨${name}任${post}${postRole}`)
  clamp()
  ops.save?.()
  goBack(undefined)
  tip(`<b>${name}</b> 赴${post}任${postRole}；${nameOf(leaving)}卸任回候任。${kept}`, 3600)
}
