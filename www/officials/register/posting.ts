import { _q4Now } from '../../core/calendar'
import { pickAny } from '../../core/random'
import { asHere } from '../../core/reign/in-exile'
import { provinceNamed } from '../../core/reign/lands'
import { loss, own, S } from '../../core/state'
import { isOurCity } from '../../realm/map/held'
import { plainName } from '../../realm/map/names'
import { fuListOf } from '../../realm/map/prefecture-list'
import { FU_META } from '../../realm/map/prefectures'
import { appointed } from './appointed'
import { cvAdd } from './career'
import { _xingquVacate, vacateOffice } from './leaving'
import { nameOf } from './names'
import type { OfficialRecord } from './official'
import { isFree } from './out-of-office'
import { ensureFuOff, openSeats, seatPrefect } from './prefects'
import { ROLES } from './roles'
import type { SeatName } from './seat-kind'
import { countyName } from './seat-names'

// The one way into a post in a province or a conquered land.

export interface Posting {
  /** the prefecture that he gets; otherwise a free one is drawn */
  fu?: string
  /** seats at court that he goes on holding from afar */
  keep?: readonly SeatName[]
  /** his rank is too low: he serves in the post with the one he has, and is confirmed after a year */
  acting?: boolean
  /** how far his arrival calms the province, if not as his role does */
  relief?: number
  /** the ministry has chosen him, though the emperor gave the order */
  byMinistry?: boolean
}

/** Posts him there, whatever he did before; whether he may go, and what it costs, the caller has settled. `note` is the whole
 * line of his career, if not the usual one. Returns what the player reads when this keeps a promise to him. */
export function seat(official: OfficialRecord, province: string, role: string, note?: string, posting: Posting = {}): string {
  const { fu, keep, acting, relief, byMinistry } = posting
  vacateOffice(official.id, keep)
  if (acting) Object.assign(official, { _quanshe: role, _quansheN: 0, _quanshePin: ROLES[role]?.need ?? official.pin })
  takePost(official, province, role, fu)
  official._sinceQ = _q4Now()
  if (official._dingjia) official._rzPostYear ??= S.year
  const land = provinceNamed(province) ?? S.dominions[province]
  if (land) {
    land.unrest ??= 30
    loss(land, 'unrest', relief ?? ROLES[role]?.relief ?? 3, 5)
  }
  const { postFu, postXian } = official
  const at = postXian ? countyName(postXian) : postFu && FU_META[postFu]?.disp
  cvAdd(official, note ?? `赴${plainName(province)}任${role}${at ? `（驻${at}）` : ''}`)
  return appointed(official, byMinistry)
}

/** Writes him into the post, with nothing that a new posting brings. */
export function takePost(official: OfficialRecord, province: string, role: string, fu?: string, county?: string): void {
  ensureFuOff() // made after this, it would have seated him already
  Object.assign(official, { pos: `${province}·${role}`, post: province, postRole: role })
  settleIn(official, fu, county)
  if (role === '总兵') takeCommand(official, province)
}

/** A prefect sits in a prefecture of his own, a magistrate in a county of his own, as long as there are free ones. */
function settleIn(official: OfficialRecord, given?: string, county = ''): void {
  const { post, postRole } = official
  delete official.postFu
  delete official.postXian
  if (postRole === '知府') {
    const prefecture = given && isOpen(given) ? given : pickAny(openSeats(post!))
    if (prefecture) seatPrefect(prefecture, official)
  } else if (postRole === '知县') {
    official.postFu = given ?? pickAny(fuListOf(post!).filter((prefecture) => FU_META[prefecture]!.seat && isOurCity(prefecture)))
    const free = official.postFu ? freeCounties(official) : []
    official.postXian = free.includes(county) ? county : pickAny(free)
  }
}
function isOpen(prefecture: string): boolean {
  const seat = own(ensureFuOff(), prefecture)
  return !!seat && !seat.oid && isOurCity(prefecture)
}
function freeCounties(official: OfficialRecord): string[] {
  const peers = S.officials.filter((o) => o !== official && o.post === official.post && o.postRole === '知县' && isFree(o))
  const taken = new Set(peers.map(({ postXian }) => postXian))
  return _countyListOfFu(official.postFu!).filter((county) => !taken.has(county))
}
const counties = new Map<string, readonly string[]>()
export function _countyListOfFu(prefecture: string): readonly string[] {
  const known = counties.get(prefecture) ?? readCounties(FU_META[prefecture]?.counties ?? '')
  counties.set(prefecture, known)
  return known
}
const readCounties = (text: string): string[] =>
  text
    .split('；')
    .flatMap((department) => department.replace(/^.*?：/, '').split('、'))
    .map((county) => county.trim())
    .filter((county) => county && county.length <= 4)

/** A reign begins with generals who have their post and nothing else. */
export const commandsIn = (place: string, { genProv, genDom, post, postRole }: OfficialRecord): boolean =>
  genProv === place || genDom === place || (post === place && postRole === '总兵')
export const generalOf = (place: string): OfficialRecord | undefined =>
  S.officials.find((official) => commandsIn(place, official) && isFree(official))
/** A province or a new land has one general: whoever was it goes home. */
export function takeCommand(official: OfficialRecord, place: string): void {
  const province = provinceNamed(place)
  const land = province ?? own(S.dominions, place)
  if (!land) return
  for (const old of S.officials) {
    if (old === official || !commandsIn(place, old) || !isFree(old)) continue
    _xingquVacate(old)
    old.pos = '候任京师'
    S.log.push(`${nameOf(old)}解${place}${province ? '总兵' : '镇守'}任，${asHere('回京候旨')}`)
  }
  official[province ? 'genProv' : 'genDom'] = place
  land.general = { name: official.name, ability: official.ability }
}
