import { portraitSrc } from '../../core/reign/portraits'
import { BUREAUS } from '../../core/reign/record'
import type { Speaker } from '../../core/shell/decision'
import { S } from '../../core/state'
import type { OfficialRecord } from '../register/official'
import { freeOfficial, isFree } from '../register/out-of-office'
import { SEATS } from '../register/seats'
import { _liubuBest } from './ministries'

// Who stands behind a memorial: the man whom its heading names, else whoever heads the office that sends it in. `from`
// goes from the large to the small: 兵部·杨嗣昌, 户部·盐课司, 六百里加急·陕西.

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
  漕运总督衙门: '漕运总督',
  河道总督衙门: '河道总督',
}
/** A man with an office of his own speaks for himself: where nobody is known to hold it, no other face will do. */
const HIS_OWN = /巡按|御史|给事中|巡抚|总督|督师|经略|提督|侍郎|侍读|监督|提学|布政使|按察使|总兵|守臣|旧部|前哨/
/** the highest one there reports for a province */
const GOVERNORS = ['巡抚', '布政使', '按察使', '都指挥使', '总兵']

export function senderOf(from: string, title: string, land = ''): Speaker | undefined {
  const parts = from.split('·').map((part) => part.trim())
  const found = named(parts, title) ?? (parts.some((part) => /加急|抚按/.test(part)) ? governorOf(land) : holder(parts))
  return found && { src: portraitSrc(found.official.id, found.official), name: found.official.name, office: found.office }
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
    const board = BUREAUS.find((one) => part === `${one}部`)
    const best = board && _liubuBest(board)
    if (best) return { official: best.o, office: `${board}部${best.rank}` }
  }
}
function titled(office: string): Sender | undefined {
  for (const { titles, taken } of SEATS) {
    const seat = titles && taken?.().find(([key]) => titles[key] === office)
    const official = freeOfficial(seat?.[1])
    if (official) return { official, office }
  }
  const official = S.officials.find((o) => isFree(o) && (o.pos === office || (!!o.post && o.post + o.postRole === office)))
  return official && { official, office }
}
function governorOf(land: string): Sender | undefined {
  const role = GOVERNORS.find((one) => titled(land + one))
  return role ? titled(land + role) : undefined
}
