import type { OfficialRecord } from '../../officials/register/official'
import { guard } from '../guard'
import { chance, int, pick, random, shuffle } from '../random'
import type { GameState } from '../state'
import { ageOfRank } from './age'
import { GIVEN_NAMES, unborne } from './given-names'
import { isHeld } from './lands'
import { portraitSrc } from './portraits'
import { _capFor } from './provincial-posts'

// The opening fills every province with governors, prefects and magistrates, and the capital with people who wait
// for a post, so that there is somebody to judge from the first quarter on. They are made up; their ids begin with lg.

const SURNAMES = [...'邝蔚慎厉库闻濮巫宰鲜那简饶毋沙乜鞠须巢蒯查荆钭郗隗仰禹糜闵']

/** persons of the roster whose titles name a province */
const SEATED: readonly [name: string, province: string, role: string][] = [
  ['傅宗龙', '京师(北直隶)', '巡抚'],
  ['汪乔年', '山东', '知府'],
  ['丁启睿', '山东', '布政使'],
  ['方岳贡', '南直隶', '知府'],
  ['夏允彝', '福建', '知县'],
]

interface Post {
  role: string
  asked: number
  /** with those of the roster, where a province may have fewer seats than its quota */
  most?: number
  pin: number
  ability: readonly [least: number, most: number]
  military?: true
  /** only in a province at the border */
  border?: true
}
const POSTS: readonly Post[] = [
  { role: '巡抚', asked: 1, pin: 3, ability: [62, 75] },
  { role: '布政使', asked: 1, pin: 4, ability: [62, 74] },
  { role: '按察使', asked: 1, pin: 4, ability: [58, 72] },
  { role: '总兵', asked: 1, pin: 4, ability: [55, 72], military: true },
  { role: '知府', asked: 6, most: 6, pin: 5, ability: [52, 68] },
  { role: '知县', asked: 8, pin: 7, ability: [42, 62] },
  { role: '道台', asked: 2, pin: 5, ability: [50, 66] },
  { role: '参将', asked: 1, pin: 4, ability: [55, 70], military: true, border: true },
  { role: '守备', asked: 1, pin: 7, ability: [45, 60], military: true, border: true },
  { role: '副将', asked: 1, pin: 3, ability: [58, 72], military: true, border: true },
]
const BORDER = ['辽东', '京师(北直隶)', '山西', '陕西', '甘肃', '宁夏', '大同', '宣府', '蓟镇', '延绥', '固原']

const CANDIDATES: readonly [count: number, pin: number, origin: string][] = [
  [4, 5, '乡试举人'],
  [5, 6, '国子监生'],
  [5, 7, '岁贡生员'],
]

export function seedLocalOfficials(state: GameState): void {
  if (state.nmMode) return
  guard('seedLocal', () => {
    seatRoster(state)
    const provinces = Object.keys(state.provinces).filter((name) => isHeld(state.provinces[name]) && !state.provinces[name]!.parent)
    const add = enrolling(state, provinces)
    for (const province of provinces) staff(state, province, add)
    for (const _ of provinces) addEunuchs(add)
    addCandidates(add)
    state.log.push('崇祯新命：天下承宣郡县，循吏各就其位（可察其贤贪，以考成法核之）')
  })
}

function seatRoster(state: GameState): void {
  for (const [name, province, role] of SEATED) {
    const official = state.officials.find((o) => o.name === name && !o.dead)
    if (official && state.provinces[province]) Object.assign(official, { post: province, postRole: role })
  }
}

type Newcomer = Pick<OfficialRecord, 'pos' | 'faction' | 'ability'> & Partial<OfficialRecord> & { life: string }

/** Enters one newcomer after another into the register, each under a name that nobody has; as long as there are enough, his given
 * name too is his alone. */
function enrolling(state: GameState, provinces: readonly string[]): (newcomer: Newcomer) => void {
  const taken = new Set(state.officials.map((official) => official.name))
  const given = shuffle(unborne(GIVEN_NAMES, state.officials))
  const number = numbering(state)
  return (asked) => {
    const { life, ...newcomer } = asked
    const name = freeName(taken, given)
    taken.add(name)
    state.officials.push({
      ...number(asked, name),
      name,
      persona: 'able',
      loyalty: int(50, 75),
      graft: rollGraft(!!state.flags.ironman),
      jiguan: pick(provinces),
      bio: `${name}，${life}`,
      ...newcomer,
    })
  }
}
/** His number decides his age and face, so he gets one whose face nobody has, or few. */
function numbering({ year, officials }: GameState): (newcomer: Newcomer, name: string) => { id: string; born: number } {
  const worn = new Map<string, number>()
  const faceOf = (official: OfficialRecord): string => portraitSrc(official.id, { born: year - ageOfRank(official, official.pin ?? 6), ...official })
  for (const official of officials) worn.set(faceOf(official), 1)
  let count = 0
  return ({ pin = 6, ...newcomer }, name) => {
    count++
    const drawn = int(0, 899)
    let best = { id: '', born: 0, face: '', uses: Number.POSITIVE_INFINITY }
    for (let i = 0; i < 300 && best.uses; i++) {
      const id = `lg${count}_${100 + ((drawn + i * 71) % 900)}`
      const born = year - ageOfRank({ ...newcomer, id, name }, pin)
      const face = faceOf({ ...newcomer, id, name, born } as OfficialRecord)
      const uses = worn.get(face) ?? 0
      if (uses < best.uses) best = { id, born, face, uses }
    }
    worn.set(best.face, best.uses + 1)
    return { id: best.id, born: best.born }
  }
}
function freeName(taken: ReadonlySet<string>, given: string[]): string {
  for (let tries = 0; tries < 60; tries++) {
    const name = pick(SURNAMES) + (given.pop() ?? pick(GIVEN_NAMES))
    if (!taken.has(name)) return name
  }
  return `某${int(10, 99)}`
}
function rollGraft(iron: boolean): number {
  const roll = random()
  if (roll < (iron ? 0.08 : 0.15)) return int(5, 16)
  if (roll < (iron ? 0.45 : 0.55)) return int(22, 48)
  return iron ? int(55, 85) : int(50, 80)
}

function staff(state: GameState, province: string, add: (newcomer: Newcomer) => void): void {
  const record = state.provinces[province]!
  const holding = (role: string): number => state.officials.filter((o) => o.post === province && o.postRole === role && !o.dead).length
  for (const { role, asked, most, pin, ability, military, border } of POSTS) {
    if (border && !BORDER.includes(province)) continue
    const vacant = Math.min(asked, (most ?? _capFor(province, role, 9)) - holding(role))
    for (let i = 0; i < vacant; i++) {
      add({
        pos: `${province}·${role}`,
        post: province,
        postRole: role,
        faction: military ? '军门' : partyIn(province),
        ability: int(...ability),
        pin,
        exp: int(0, 39),
        life: military ? `以行伍积功授${role}——营伍之将，其勇其怯，临阵自见。` : `以科举正途授${role}——郡县之吏，其贤其贪，日久自见。`,
      })
    }
  }
  record.unrest = Math.max(5, record.unrest - 2) // once for all of them, or no province would ever rise
}
function partyIn(province: string): string {
  if (['南直隶', '浙江', '江西', '福建'].includes(province)) return chance(0.5) ? '浙党' : '东林'
  if (['陕西', '山西', '河南'].includes(province)) return chance(0.6) ? '秦党' : '军门'
  if (province === '湖广') return '楚党'
  if (province === '山东' || province.includes('京师')) return chance(0.5) ? '齐党' : '中立'
  return '中立'
}

/** What is left of the late eunuch party. */
function addEunuchs(add: (newcomer: Newcomer) => void): void {
  for (let i = chance(0.5) ? 2 : 1; i > 0; i--) {
    add({
      pos: '候任京师',
      faction: '宦官',
      persona: 'eunuch',
      ability: int(38, 67),
      pin: 7,
      exp: 0,
      life: '内廷出身——阉余之党，伏于朝班。',
    })
  }
}

/** They wait in the capital for a post. */
function addCandidates(add: (newcomer: Newcomer) => void): void {
  for (const [count, pin, origin] of CANDIDATES) {
    for (let i = 0; i < count; i++) {
      add({
        pos: '候任京师',
        faction: '中立',
        ability: int(46, 69),
        pin,
        exp: int(0, 44),
        life: `以${origin}资候铨于吏部——簪缨在望，惟缺一席。`,
      })
    }
  }
  for (let i = 0; i < 4; i++) {
    add({
      pos: '候任京师',
      faction: '军门',
      ability: int(50, 69),
      loyalty: int(52, 75),
      pin: 6,
      exp: int(0, 39),
      life: '武举出身，以都司佥书候推——弓马娴熟，惟缺边镇一席。',
    })
  }
}
