import { provHeld } from '../../core/reign/lands'
import { noblePortraitSrc, portraitSrc } from '../../core/reign/portraits'
import { BUREAUS } from '../../core/reign/record'
import type { Speaker } from '../../core/shell/decision'
import { own, S } from '../../core/state'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, isFree } from '../register/out-of-office'
import { holdersOf } from '../register/provinces'
import { COMMISSIONS } from '../register/seat-names'
import { SEATS } from '../register/seats'
import { atCourt } from './at-court'
import { _liubuBest, _liubuShiOfficer } from './ministries'
import { anyStranger, strangerAt } from './stranger'

// Who stands behind a memorial: the man whom its heading names, else whoever heads the office that sends it in, else a
// stranger. `from` goes from the large to the small: 兵部·杨嗣昌, 户部·盐课司, 六百里加急·陕西.

interface Sender {
  official: OfficialRecord
  office: string
}
const HEADS: Readonly<Record<string, string>> = {
  内阁: '内阁首辅',
  都察院: '左都御史',
  大理寺: '大理寺卿',
  顺天府: '顺天府尹',
  国子监: '国子监祭酒',
  司礼监: '司礼监掌印太监',
  锦衣卫: '锦衣卫指挥使',
  东厂: '提督东厂',
  市舶提举司: '市舶提举',
  市舶司: '市舶提举',
  漕运总督衙门: '漕运总督',
  河道总督衙门: '河道总督',
}
/** A man with an office of his own speaks for himself: where nobody is known to hold it, his superior's face will not do. */
const HIS_OWN = /巡按|御史|给事中|巡抚|总督|督师|经略|提督|侍郎|侍读|监督|提学|布政使|按察使|总兵|守臣|旧部|前哨/
/** 户部, 户部贵州司, 行在户部 */
const BUREAU_OF = /^(?:行在)?(.)部(?:.*[司局场])?$/
/** the highest one there reports for a province */
const GOVERNORS = ['巡抚', '布政使', '按察使', '都指挥使', '总兵']

/** A prefecture such as 琼州, which another province governs, has nobody above its prefect. */
const isDependent = (land: string): boolean => !!own(S.provinces, land)?.parent
/** Who signs what a province sends in: its governor, else its treasurer, else the office itself. */
export const signsFor = (province: string): string =>
  isDependent(province) ? '知府' : (['巡抚', '布政使'].find((role) => holdersOf(province, role).length) ?? '布政司')
/** Those who write for it by courier. */
export const governorsOf = (province: string): string => province + (isDependent(province) ? '知府' : '抚按')
/** A governor's paper comes from whoever stands in for him while his seat is empty. */
export const signedNow = (from: string): string =>
  from.replace(/([^·]+)巡抚(?=$|·)/, (signed, province: string) => (provHeld(province) ? province + signsFor(province) : signed))

/** Nobody stands beside a heading that names no office. */
export function senderOf(from: string, title: string, land = ''): Speaker | undefined {
  const parts = partsOf(from)
  return known(parts, title, land) ?? strangerAt(parts)
}
/** A memorial is always written by somebody. What the whole court brings up, the head of the cabinet lays before him. */
export function writerOf(from: string, title: string, land = ''): Speaker {
  const parts = /^(廷议|御前|法度|行在内阁)/.test(from) ? ['内阁'] : partsOf(from)
  return known(parts, title, land) ?? anyStranger(parts, land)
}
const partsOf = (from: string): string[] => from.split('·').map((part) => part.trim())

function known(parts: readonly string[], title: string, land: string): Speaker | undefined {
  const found = named(parts, title) ?? (parts.some((part) => /加急|抚按/.test(part)) ? governorOf(land) : holder(parts))
  return found ? { src: portraitSrc(found.official.id, found.official), name: found.official.name, office: found.office } : commissioner(parts)
}

function named(parts: readonly string[], title: string): Sender | undefined {
  const official = S.officials.find((o) => o.name.length > 1 && isFree(o) && (parts.includes(o.name) || title.startsWith(`${o.name} `)))
  if (!official) return
  const office = parts.includes(official.name) ? parts.filter((part) => part !== official.name).join('·') : official.pos
  return { official, office }
}

function holder(parts: readonly string[]): Sender | undefined {
  for (let i = parts.length - 1; i >= 0; i--) {
    const part = parts[i]!
    const found = titled(HEADS[part] ?? part) ?? (i > 0 && HIS_OWN.test(part) ? titled(parts[i - 1]! + part) : undefined)
    if (found) return found
    if (HIS_OWN.test(part)) return
    const board = BUREAUS.find((one) => one === BUREAU_OF.exec(part)?.[1])
    const best = board && _liubuBest(board)
    const deputy = best && !atCourt(best.o) && _liubuShiOfficer(board) // the minister leads an army, or governs far away
    if (deputy && atCourt(deputy)) return { official: deputy, office: `${board}部侍郎` }
    if (best) return { official: best.o, office: `${board}部${best.rank}` }
  }
}
function titled(office: string): Sender | undefined {
  for (const { titles, taken } of SEATS) {
    const seat = titles && taken?.().find(([key]) => titles[key] === office)
    const official = freeOfficial(seat?.[1])
    if (official) return { official, office }
  }
  const official = S.officials.find((o) => isFree(o) && (o.pos?.split('（驻')[0] === office || (!!o.post && o.post + o.postRole === office)))
  return official && { official, office }
}
function governorOf(land: string): Sender | undefined {
  const role = land && (isDependent(land) ? ['知府'] : GOVERNORS).find((one) => titled(land + one))
  return role ? titled(land + role) : undefined
}
/** The five commissions are led by nobles, or by officials who have earned a title. */
function commissioner(parts: readonly string[]): Speaker | undefined {
  if (!parts.some((part) => /五军(都督)?府/.test(part))) return
  for (const [seat, id] of Object.entries(S.fuPosts ?? {})) {
    const office = own(COMMISSIONS, seat)
    const official = id.startsWith('of_') ? freeOfficial(id.slice(3)) : undefined
    const noble = S.nobles?.find((house) => house.id === id && !house.dead)
    if (office && official) return { src: portraitSrc(official.id, official), name: official.name, office }
    if (office && noble) return { src: noblePortraitSrc(noble), name: noble.name, office }
  }
}
