import { _q4, _q4Now, type QuarterNumber } from '../../core/calendar'
import { type Change, change, fxText } from '../../core/effects'
import { clamp } from '../../core/keepers'
import { ops } from '../../core/ops'
import { chance, int, pick } from '../../core/random'
import { asHere } from '../../core/reign/in-exile'
import { pathTo } from '../../core/reign/portraits'
import { southernScenario } from '../../core/reign/south'
import { flagsHold } from '../../core/saves/check'
import { number, register } from '../../core/saves/shapes'
import { doneWith, pay, whyNotPaid } from '../../core/shell/deed'
import { tip } from '../../core/shell/notice'
import { type Answer, raise, type Scene, scenes } from '../../core/shell/scene'
import { gain, own, S } from '../../core/state'
import { PERSONAE_ALL, personaKill } from '../../officials/personae/ledger'
import { plainName } from '../../realm/map/names'
import { legitimacy } from '../clock/telling'
import { nmOwnerOf } from '../owners'
import { paintingOf } from './faces'
import { isCaught, isInPrison, nmErchenCatchable, turncoat } from './turncoats'

// The secret police ride into the enemy's land after one man, and the emperor decides what becomes of him.

export const HUNT = { neichu: 6, energy: 4 } as const
const REST = 2
/** in whole percent */
export const luck = (): number => Math.min(100, Math.round(100 * (0.35 + (S.intel ?? 30) / 200)))

export function whyNoHunt(name: string): string {
  if (isCaught(name)) return '此獠已伏法。'
  if (!nmErchenCatchable(name)) return '此獠逋逃敌境深处，缇骑难近——待敌势既衰再图。'
  const last = own(S.flags.nmHuntCd ?? {}, name)
  if (last && _q4(last) + REST > _q4Now()) return '缇骑新挫，踪迹已惊——过两季再遣。'
  if (S.neichu < HUNT.neichu) return '缇骑远缉，花费如流水——内帑不足六万。'
  return whyNotPaid(HUNT) && '精力不济（须4）。'
}

export function nmHuntErchen(name: string): void {
  if (!southernScenario() || !turncoat(name)) return
  const why = whyNoHunt(name)
  if (why) return tip(why, 3600)
  pay(HUNT)
  S.flags.nmHuntCd = { ...S.flags.nmHuntCd, [name]: _q4Now() }
  const caught = chance(luck() / 100)
  if (caught) take(name)
  else S.log.push(`缉拿${name}失手`)
  clamp()
  ops.save?.()
  if (caught) return void raise('turncoat-caught', name)
  ops.showErchen()
  tip(`缇骑回报：${name}踪迹将得而复失——几成之际，为其耳目所觉。内帑已糜，过两季再图。（情报愈高，得手愈易）`, 4600)
}
function take(name: string): void {
  S.flags.nmErchenCaught = { ...S.flags.nmErchenCaught, [name]: 1 }
  if (name === '郑芝龙') S.flags.nm_zhengGone = 1
  for (const persona of PERSONAE_ALL) if (persona.name.startsWith(name)) personaKill(persona.id) // nobody meets him abroad any more
  S.log.push(`缇骑缉获 ${name}`)
}

// ---- what becomes of him

interface Sentence {
  t: string
  sentence: string
  people: number
  authority: number
  zhengtong: number
  more?: Change
  hint?: string
  said: (name: string) => string
}
const SENTENCES: Readonly<Record<string, Sentence>> = {
  lingchi: {
    t: '极刑，传首九边',
    sentence: '极刑',
    ...{ zhengtong: 6, people: 4, authority: 3, more: { wenguan: -2 } },
    said: (name) => `${name}极刑于市，传首九边——军民拍手，人心大快。`,
  },
  qishi: {
    t: '斩首弃市',
    sentence: '弃市',
    ...{ zhengtong: 4, people: 3, authority: 1 },
    said: (name) => `${name}斩首弃市——围观者拥塞街巷，人心稍快。`,
  },
  zu: {
    t: '族诛，籍其家',
    sentence: '族诛',
    ...{ zhengtong: 9, people: 6, authority: 5, more: { wenguan: -5, xungui: -3 } },
    hint: '家产籍没入内帑；其余党或夜聚谋变',
    said: rootOut,
  },
}

function caught(name: string): Scene | undefined {
  const man = turncoat(name)
  if (!man || !isInPrison(name)) return
  const painting = paintingOf(man)
  const answers = Object.entries(SENTENCES).map(
    ([way, { t, zhengtong, people, authority, more, hint }]): Answer => ({
      t,
      fx: fxText({ zhengtong, people, authority, ...more }),
      hint,
      also: () => nmErchenPunish(name, way),
    }),
  )
  const waiting: Answer = { t: '系之狱，留待公审', hint: '此刻不加刑；南京既复，秋后算账之日一并定罪', closing: true, also: () => ops.showErchen() }
  return {
    tag: '厂卫专案',
    title: `缇骑得手 · ${name}${asHere('押解入京')}`,
    picture: '',
    ...(painting && { speaker: { src: pathTo(painting), name, office: man.was } }),
    must: true,
    body: `${man.found}\n如今锁在阶下。怎么办，天下都在等。`,
    answers: S.flags.nm_autumnDone ? answers : [...answers, waiting],
  }
}
scenes({ 'turncoat-caught': caught })

/** Once for each, while he is still alive to hear it. */
export function nmErchenPunish(name: string, way: string): void {
  if (!southernScenario() || !isInPrison(name)) return
  const { sentence, zhengtong, people, authority, more, said } = own(SENTENCES, way) ?? SENTENCES.qishi!
  S.flags.nmErchenCaught = { ...S.flags.nmErchenCaught, [name]: sentence }
  legitimacy(zhengtong)
  change({ people, authority, ...more })
  const told = said(name)
  S.log.push(`${name}伏法（${sentence}）`)
  doneWith({ said: told, ms: 4600 }, ops.showErchen)
}

function rootOut(name: string): string {
  const loot = 8 + int(0, 7)
  change({ neichu: loot })
  const taken = `${name}一族俱诛，籍没入官（内帑+${loot}万）`
  const calm = Object.keys(S.provinces).filter((province) => nmOwnerOf(province) === 'own')
  if (!calm.length || !chance(0.5)) return `${taken}——观者股栗，百年之后仍有人记这笔血账。`
  const province = pick(calm)
  gain(S.provinces[province]!, 'unrest', 10, 95)
  return `${taken}——其余党夜聚谋变，${plainName(province)}骚动（动乱+10）。`
}

flagsHold({ nmHuntCd: register(number) })
declare module '../../core/state' {
  interface Flags {
    /** when each was last hunted */
    nmHuntCd: Record<string, QuarterNumber>
  }
}
