import { chance, int, pick } from '../../../core/random'
import { courtCity } from '../../../core/reign/south'
import { own, S } from '../../../core/state'
import { personaeVisible } from '../../../officials/personae/ledger'
import { capture } from '../prisoners'
import type { WarTarget } from '../targets'
import { calledNow, isAgainstRebels } from '../targets/enemies'

// Whom an army brings home in chains.

const FROM_THE_JIN = ['liao', 'jianzhou', 'beifa']
/** Han generals who serve the northern enemy, and since when */
const TURNED: Readonly<Record<string, number>> = { 佟养性: 1627, 祖泽润: 1631, 孔有德: 1633, 耿仲明: 1633, 尚可喜: 1634 }
export const QING_GENS = Object.keys(TURNED).map((name) => ({ name }))

/** No general is taken twice, and none who was executed or serves the Ming by now. */
const isKnown = (name: string): boolean =>
  !!own(S.flags._deadFoes ?? {}, name) || S.prisoners?.some((held) => held.name === name) || S.officials.some((official) => official.name === name)

interface General {
  name: string
  ab: number
  note: string
}
function hanGeneral({ id }: WarTarget): General | undefined {
  if (!FROM_THE_JIN.includes(id) || isAgainstRebels(id)) return
  const serving = personaeVisible('cz', 'qing').filter(({ name }) => S.year >= (own(TURNED, name) ?? Number.POSITIVE_INFINITY) && !isKnown(name))
  if (!serving.length) return
  const { name, a, bio } = pick(serving)
  return { name, ab: a, note: bio }
}

/** After a stage: whoever was taken, if anybody. */
export function captiveOf(target: WarTarget): string | undefined {
  const general = FROM_THE_JIN.includes(target.id) && chance(0.28) && hanGeneral(target)
  if (!general) return
  capture({ ...general, from: target.name, triedQ: 0 })
  S.log.push(`阵擒敌将 ${general.name}，槛送${courtCity()}`)
  return general.name
}

// ---- at the end of a war

const CHIEFS: Readonly<Record<string, readonly string[]>> = {
  nihon: ['松平信纲', '板仓重昌', '细川忠利'],
  annamw: ['郑梉', '郑柞'],
  miandianw: ['他隆', '平达力'],
  chahar: ['额哲', '贵英恰'],
  korea: ['英俄尔岱', '马福塔'],
  khalkhaw: ['衮布', '硕垒'],
  yeerqiangw: ['阿不都拉哈'],
  taiwanw: ['普特曼斯', '红夷酋目'],
  kuye: ['苦夷头人'],
  mobei: ['残敌渠帅'],
  jianzhou: ['敌酋之弟'],
  liao: ['敌之贝勒'],
  beifa: ['敌之亲王'],
}
/** since when, and until when, they could have led an army; the others outlive every reign */
const LED: Readonly<Record<string, readonly [from: number, to: number]>> = {
  ...{ 贵英恰: [1627, 1634], 额哲: [1635, 1641], 硕垒: [1627, 1652], 衮布: [1627, 1655] },
  ...{ 马福塔: [1627, 1640], 英俄尔岱: [1627, 1648], 板仓重昌: [1627, 1638], 细川忠利: [1627, 1641] },
  ...{ 普特曼斯: [1629, 1636], 郑梉: [1627, 1656], 他隆: [1627, 1648] },
}
const couldLead = (name: string): boolean => {
  const [from, to] = own(LED, name) ?? [0, Number.POSITIVE_INFINITY]
  return S.year >= from && S.year <= to
}
/** Foreign chiefs who know guns may teach at the arsenal. */
function craftOf({ id, name, foe }: WarTarget): 'huo' | 'pao' | '' {
  const words = id + name + foe
  if (id === 'taiwanw' || /台湾|红夷|荷兰|大员/.test(words)) return 'huo'
  return /佛郎机|澳门|葡萄牙|泰西/.test(words) ? 'pao' : ''
}

/** Returns what is told of him. */
export function captureChief(target: WarTarget): string[] {
  const named = isAgainstRebels(target.id) ? ['踞京贼帅'] : (own(CHIEFS, target.id) ?? []).filter(couldLead)
  const left = (named.length ? named : [`${calledNow(target)}之帅`]).filter((name) => !isKnown(name))
  const chief = hanGeneral(target) ?? (left.length ? { name: pick(left), ab: int(55, 79), note: `${calledNow(target)}之渠帅` } : undefined)
  if (!chief) return []
  const coach = craftOf(target)
  capture({ ...chief, from: target.name, triedQ: 0, chief: 1, coach })
  S.log.push(`奏凯擒渠：${chief.name} 槛送${courtCity()}`)
  return [
    ...(coach ? ['【番俘】军中另获通火器之夷人教习——赴【军务·战俘】劝降，可聘为铳炮教习。'] : []),
    `【奏凯擒渠】${/敌|帅/.test(chief.name) ? '' : '敌之渠帅 '}<b>${chief.name}</b> 束手就擒，槛送${courtCity()}——赴【军务·战俘】，或劝其归正，或明正典刑。`,
  ]
}
