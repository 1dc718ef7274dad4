import { ops } from '../../core/ops'
import { _onceMark } from '../../core/reign/once'
import { tip } from '../../core/shell/notice'
import { gain, own, S } from '../../core/state'
import { partyOf } from '../offices/parties'
import { cvAdd } from '../register/career'
import { readSeats } from '../register/holding'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { freeOfficial } from '../register/out-of-office'
import { pinOf, rankName } from '../register/ranks'
import { _offLine } from '../register/revealed'
import { CENSORS } from '../register/seat-names'
import { dlgSay } from '../voices/speaking'
import { _gzBusy, done, enter, isAvailable, leave } from './seating'

// The four heads of the censorate.

export type CensorKey = keyof typeof CENSORS
interface Head {
  name: string
  /** its rank */
  pin: string
  needAb: number
  /** the lowest rank from which one is raised to it */
  from: number
  desc: string
}
const ASSISTS = '佥都御史佐理院事——在任：风闻弹章益频（劾墨之折更易上达）。'
export const DUCHA_META: Readonly<Record<CensorKey, Head>> = {
  dy: {
    name: CENSORS.dy,
    pin: '正二品',
    needAb: 65,
    from: 3,
    desc: '都察院之长，风宪之总——在任：御史巡按察吏益力（府县贪墨每季多清），风闻弹章时上御前。',
  },
  fdy: { name: CENSORS.fdy, pin: '正三品', needAb: 60, from: 4, desc: '副都御史协理院事——在任：巡按所至，动乱最甚三省每季渐戢。' },
  qdz: { name: CENSORS.qdz, pin: '正四品', needAb: 55, from: 5, desc: ASSISTS },
  qdy: { name: CENSORS.qdy, pin: '正四品', needAb: 55, from: 5, desc: ASSISTS },
}
export const censor = (key: CensorKey): OfficialRecord | undefined => freeOfficial(S.ducha?.[key])

const candidatesFor = ({ needAb, from }: Head): OfficialRecord[] => {
  const sitting = readSeats()
  return S.officials.filter(
    (official) => (official.ability ?? 0) >= needAb && isAvailable(official) && !_gzBusy(official, sitting) && pinOf(official) <= from,
  )
}
const nobodyFor = ({ name, needAb, from }: Head): string =>
  `朝中无堪任${name}之员——风宪之职，须才品资序俱合（才≥${needAb}、${rankName(from)}以上、无职事在身）。资序未及者，可先【特擢】其品。`
export const whyNoCensor = (key: CensorKey): string => (candidatesFor(DUCHA_META[key]).length ? '' : nobodyFor(DUCHA_META[key]))

export function duchaPick(key: string): void {
  const head = own(DUCHA_META, key)
  if (!head) return
  if (!candidatesFor(head).length) return tip(nobodyFor(head))
  ops.officialPick({
    title: `廷推 · ${head.name}`,
    desc: `${head.desc}\n风宪之官，以清者居先——墨者掌院，巡按徒具其形。`,
    list: () => candidatesFor(head),
    sort: 'graft',
    rising: true,
    hint: (official) => [official.pos || '候任', _offLine(official, 'ability', 'loyalty'), partyOf(official), reputeOf(official)].join(' · '),
    onPick: (id) => ops.duchaAppoint(key, id),
    back: ops.showDucha,
  })
}
function reputeOf({ graft = 0 }: OfficialRecord): string {
  if (graft >= 55) return '有墨声'
  return graft < 20 ? '清名' : '寻常'
}

export function duchaAppoint(key: string, id: string): void {
  const head = own(DUCHA_META, key)
  const official = freeOfficial(id)
  if (!head || !official || !candidatesFor(head).includes(official)) return ops.showDucha()
  const former = censor(key as CensorKey)
  if (former) {
    leave(former, head.name, 2)
    S.log.push(`${nameOf(former)}解${head.name}之印，回朝候任`)
  }
  const first = _onceMark(official, 'ducha')
  const { left, promised } = enter(official, head.name, first ? 4 : 1)
  S.ducha = { ...S.ducha, [key]: id }
  if (first) gain(S, 'wenguan', 1)
  const name = nameOf(official)
  if (left) S.log.push(`${name}解${left}，入主都察院`)
  cvAdd(official, `拜${head.name}`)
  S.log.push(`命${name}为${head.name}`)
  const said = `${name} 拜${head.name}——台谏有人，风宪稍振。${first ? '（文官+1）' : ''}${promised}`
  done(ops.showDucha, `${said}<br><br>${dlgSay('appoint', official)}`, 4600)
}

export function duchaDismiss(key: string): void {
  const head = own(DUCHA_META, key)
  const official = head && censor(key as CensorKey)
  if (!head || !official) return
  delete S.ducha![key as CensorKey]
  leave(official, head.name, 3)
  done(ops.showDucha, `${nameOf(official)}解${head.name}之印，回朝候任。`)
}
