import { gain, S } from '../../core/state'
import { riseFromAfar } from './afar'
import { cvAdd } from './career'
import { nameOf } from './names'
import type { OfficialRecord } from './official'
import { isFree } from './out-of-office'

/** His rank in the cabinet; the second secretary is the first of the assistants. */
export function neigeRankOf(id: string): string {
  if (S.neigeId === id) return '内阁首辅·大学士'
  const place = S.neigeYuan.indexOf(id)
  if (place < 0) return ''
  return place === 0 ? '内阁次辅·大学士' : '内阁大学士'
}

/** An assistant who is away speaks last. */
export function speakLast(id: string): void {
  if (S.neigeYuan.includes(id)) S.neigeYuan = [...S.neigeYuan.filter((other) => other !== id), id]
}

/** An empty chief seat goes to the most experienced assistant. Without a `cause` nobody has left it just now. Returns who has moved up. */
export function neigeSuccession(cause = ''): OfficialRecord | undefined {
  if (S.neigeId) return undefined
  const assistants = S.neigeYuan.map((id) => S.officials.find((official) => official.id === id)).filter((o) => !!o && isFree(o)) as OfficialRecord[]
  const [chief] = assistants.sort((a, b) => (b.exp ?? 0) - (a.exp ?? 0) || (b.ability ?? 0) - (a.ability ?? 0))
  if (!chief) return undefined
  S.neigeYuan = S.neigeYuan.filter((id) => id !== chief.id)
  S.neigeId = chief.id
  riseFromAfar(chief)
  chief.loyalty ??= 50
  gain(chief, 'loyalty', 4)
  cvAdd(chief, '以阁班资历序迁首辅')
  S.log.push(`${cause ? `首辅出缺（${cause}）` : '首辅久虚'}——${nameOf(chief)}以阁班资历序迁首辅`)
  return chief
}
/** What the player reads, after the notice of whoever emptied it, when the chief seat has passed on from `before`. Nobody
 * follows a chief who never sat. */
export function whoIsChiefNow(before: string | undefined): string {
  const chief = before && S.neigeId !== before && S.officials.find(({ id }) => id === S.neigeId)
  return chief ? `首辅出缺：${nameOf(chief)}以群辅之序晋为首辅，专司票拟。` : ''
}
