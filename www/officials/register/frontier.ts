import { provHeld, provLost } from '../../core/reign/lands'
import { _capFor } from '../../core/reign/provincial-posts'
import { inSouth } from '../../core/reign/south'
import { own, S } from '../../core/state'
import type { OfficialRecord } from './official'

// The northern frontier: nine garrison towns, and the two military viceroys who oversee some of them.

export interface FrontierTown {
  id: string
  name: string
  seat: string
  provs: readonly string[]
  /** the war whose campaigns it serves */
  war?: 'liao' | 'chahar'
  /** closed until Liaodong is retaken */
  needLiao?: true
  desc: string
}
export const FRONTIER_TOWNS: readonly FrontierTown[] = [
  {
    id: 'jiliao_zhen',
    name: '辽东镇',
    seat: '广宁',
    provs: ['辽东'],
    desc: '辽河一冻，处处是渡口。守的是一条入冬便没有的河。',
    war: 'liao',
    needLiao: true,
  },
  {
    id: 'jizhou',
    name: '蓟镇',
    seat: '三屯营',
    provs: ['京师(北直隶)'],
    desc: '喜峰口到朝阳门，快马两日。墙一破，早朝便散。',
    war: 'liao',
  },
  { id: 'xuanfu', name: '宣府镇', seat: '宣府城', provs: ['京师(北直隶)'], desc: '京师西面的门。宣府点一把烟，居庸关当夜落锁。', war: 'chahar' },
  { id: 'datong', name: '大同镇', seat: '大同府', provs: ['山西'], desc: '城外一马平川，只有壕拦得住马。壕要年年重挖。', war: 'chahar' },
  {
    id: 'shanxi',
    name: '山西镇',
    seat: '偏头关',
    provs: ['山西'],
    desc: '偏头、宁武、雁门，三关分守，兵只有一份：哪关先举火，便先救哪关。',
    war: 'chahar',
  },
  { id: 'yansui', name: '延绥镇', seat: '榆林', provs: ['陕西'], desc: '运到一石粮，路上吃去两石。出名将，也出逃兵。' },
  { id: 'ningxia', name: '宁夏镇', seat: '宁夏卫', provs: ['陕西'], desc: '渠水所到，便是军屯。守渠与守城，是同一拨人。' },
  { id: 'guyuan', name: '固原镇', seat: '固原州', provs: ['陕西'], desc: '四镇之腹。前头三镇漏进来的，都由这里收拾。' },
  { id: 'gansu', name: '甘肃镇', seat: '甘州卫', provs: ['陕西'], desc: '两侧皆是别人的牧场。援兵来得最慢，消息也是。' },
]
export const FRONTIER_VICEROYS = [
  { id: 'sanbian', name: '三边总督', towns: ['yansui', 'ningxia', 'guyuan', 'gansu'], desc: '陕西四镇听一人调度。四镇的欠饷册，也都送到他案上。' },
  {
    id: 'jiliao',
    name: '蓟辽总督',
    towns: ['jizhou', 'jiliao_zhen', 'xuanfu'],
    desc: '京师以东的墙归他，以西的宣府也归他。两头同时举火，他只到得了一头。',
  },
] as const

export const SLOT_NAME: Readonly<Record<string, string>> = {
  zb: '镇守总兵',
  fb: '协守副将',
  nc: '镇守太监',
  bd: '整饬兵备道',
  du: '总督',
}
/** ten-thousands a quarter; the monitor lives on the privy purse */
export const FRONTIER_PAY: Readonly<Record<string, number>> = { zb: 2, fb: 1, nc: 1, bd: 1, du: 3 }

export const isUnopened = ({ needLiao }: FrontierTown): boolean => !!needLiao && !S.flags.liaoRetaken
export const isCut = ({ id }: FrontierTown): boolean => !!S.flags[`cut_${id}`]
/** The court is in the south, and the land behind it is not its own: nobody mans it any more. */
export const isGivenUp = ({ provs }: FrontierTown): boolean => inSouth() && !provHeld(provs[0]!)
export const isActive = (town: FrontierTown): boolean => !isUnopened(town) && !isCut(town) && !isGivenUp(town)
/** No enemy holds the land behind it: whoever is sent there has something to guard. */
export const hasLand = ({ provs }: FrontierTown): boolean => !provLost(provs[0]!)

/** The first garrison town that covers the province, open or not. */
export const townOfProv = (province: string): FrontierTown | null => FRONTIER_TOWNS.find(({ provs }) => provs.includes(province)) ?? null

/** How many officers of a title a province has: more at the border. */
export function _milSeatCap(province: string, role: string): number {
  const border = !!townOfProv(province)
  if (role === '参将') return border ? 2 : 1
  if (role === '副将') return border ? 1 : 0
  if (role === '守备') return 2
  return role === '总兵' || role === '都指挥使' ? _capFor(province, role) : 0
}

/** The slot that he fills, or `du` for a viceroy; it stays his until somebody empties it, dead or alive. */
export function frontierSlot(id: string): string | undefined {
  if (Object.values(S.viceroys).includes(id)) return 'du'
  for (const town of Object.values(S.garrisons)) for (const [slot, holder] of Object.entries(town)) if (holder === id) return slot
}
export const frontierBusy = (id: string): boolean => !!frontierSlot(id)

/** titles that go with a command, the nearest last: who bears one stands there already, though nobody has confirmed him */
const TITLES: Readonly<Record<string, readonly string[]>> = {
  jizhou: ['山海总兵', '蓟镇总兵'],
  jiliao_zhen: ['山海总兵', '辽东前锋总兵'],
  jiliao: ['蓟辽督师'],
}
/** how close his title is to it; 0 for anybody else */
export const actsIn = ({ pos = '' }: OfficialRecord, place: string, slot: string): number =>
  slot === 'zb' || slot === 'du' ? (own(TITLES, place) ?? []).indexOf(pos) + 1 : 0
/** Whoever has had the command by title alone gives it up when somebody is appointed to it. */
export function relieveActing(id: string, place: string, slot: string): OfficialRecord | undefined {
  const acting = S.officials.find((other) => other.id !== id && actsIn(other, place, slot) === own(TITLES, place)?.length)
  if (acting) acting.pos = '候任京师'
  return acting
}
