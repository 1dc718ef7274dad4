import { chance, pick } from '../../core/random'
import { provLost } from '../../core/reign/lands'
import { reported } from '../../core/reign/reported'
import { borderArmies } from '../../core/reign/south'
import { own, S } from '../../core/state'
import { inTurn, unheard } from '../../core/wordings'
import { _inOffice } from '../../officials/offices/at-court'
import { signsFor } from '../../officials/offices/sender'
import { courtier } from '../../officials/register/courtiers'
import { inOffice, nameOf } from '../../officials/register/names'
import type { OfficialRecord } from '../../officials/register/official'
import { isFree } from '../../officials/register/out-of-office'
import { governable, provGovernable, readServing } from '../../officials/register/provinces'
import { officialView } from '../../officials/register/revealed'
import { isAtSeaOrInFujian } from '../../officials/register/sea-lord'
import { plainName } from '../../realm/map/names'
import { relievedNow } from '../../realm/provinces/land/relieved'
import { inPalace, unpaid } from '../debate/grounds'
import { answeredAtCourt } from '../memorials/inserts/province-alarm'
import { isSevere } from './effects'
import { _skip } from './ledger'
import { type Act, type Drawn, WITHHOLD, type Written } from './memorial'
import { ACCUSED, BIRDS_AND_CLOUDS, DISMISSED, FAILED, FLOGGED, GREETINGS, HUNGRY, STILL, STRICKEN, TOO_MUCH, WORST } from './occasion-texts'

// What the state of the realm brings into the folder. Each kind is found when the quarter begins, and written anew from the
// state whenever it is read; where there is nothing left to write of, it lapses.

interface Occasion {
  /** what its ids begin with */
  id: string
  find: () => Omit<Drawn, 'id'>[] | Drawn[]
  write: (drawn: Drawn) => Omit<Written, 'id'> | undefined
}

const FALSE = 0.2
const perhapsFalse = (): Partial<Drawn> => ({ ...(chance(FALSE) && { fake: 1 as const }), iv: S.intel ?? 15 })

// ---- disasters

const disasterIn = (name: string): string | undefined => {
  const province = own(S.provinces, name)
  return province && provGovernable(name) ? reported(name, province).disaster : undefined
}
/** Whatever was sent: what has not eased the worst is not enough. */
const waitsForRelief = (name: string): boolean => !!disasterIn(name) && (isSevere(name) || !relievedNow().includes(name))

/** what is seen of it, and told; nothing flies in the cold */
function seenIn(prov: string): (typeof STRICKEN)[number] {
  const kind = disasterIn(prov)!
  const seen = kind.includes('蝗') && [4, 1].includes(S.quarter) ? '饥' : kind
  return STRICKEN.find(([sign]) => sign.test(seen))!
}
/** the place of one that has not been heard lately */
const freshOf = (matter: string, tales: readonly string[]): number => tales.indexOf(unheard(`灾折 ${matter}`, tales, String) ?? '')
/** Where nothing is left to tell, he writes the bare facts. */
function plea(prov: string): Partial<Drawn> {
  const [sign, tales] = seenIn(prov)
  const doubt = perhapsFalse()
  return { ...doubt, tale: freshOf(sign.source, tales), ...(isSevere(prov) && !doubt.fake && { worst: freshOf('严重', WORST) }) }
}

const disaster: Occasion = {
  id: 'z_dis_',
  find: () =>
    Object.keys(S.provinces)
      .filter((name) => waitsForRelief(name) && !_skip(`z_dis_${name}`))
      .map((prov, n) => ({ id: `z_dis_${prov}`, prov, n, ...plea(prov) })),
  write({ prov = '', fake, n = 0, tale = -1, worst = -1 }) {
    if (!waitsForRelief(prov)) return
    const nth = String(n) // two of a quarter never tell the same
    const place = plainName(prov)
    const kind = disasterIn(prov)!
    const severe = isSevere(prov)
    const worse = fake ? inTurn(TOO_MUCH, nth) : (severe && WORST[worst]) || ''
    const again = answeredAtCourt(prov) || relievedNow().includes(prov) ? `前疏已奉旨，无奈${inTurn(STILL, nth)}，不得不再言。` : ''
    return {
      from: `${place}${signsFor(prov)}`,
      title: `奏为${place}灾情亟请赈恤事`,
      text: `${place}${kind}。${seenIn(prov)[1][tale] ?? ''}${worse}${again}伏乞皇上发帑赈恤。`,
      acts: severe ? severeRelief(prov) : relief(prov),
    }
  },
}
const leave: Act = ['留中不发', '知道了', {}, '事悬——乱或渐滋']
const severeRelief = (prov: string): Act[] => [
  ['全数拨帑赈济', '准', { treasury: -8, people: 2, relief: prov }, '太仓-8 · 灾情降等 · 民心+2'],
  ['减半赈济', '减', { treasury: -4, people: 1, reliefHalf: prov }, '太仓-4 · 灾情降等 · 民心+1 · 本省动乱+3'],
  ['驳回复勘', '驳', { disVerify: prov }, '先发御史勘灾——不拨帑，虚实立见'],
  leave,
]
const relief = (prov: string): Act[] => [
  ['拨帑赈济', '准', { treasury: -8, people: 2, relief: prov }, '太仓-8 · 民心+2'],
  ['着地方自筹', '依议', { people: -1 }, '太仓不伤 · 民心-1'],
  leave,
]

// ---- unpaid armies

const HUNGER = 35
const pay: Occasion = {
  id: 'z_pay',
  find: () => (unpaid(HUNGER).length ? [{}] : []),
  write() {
    const units = unpaid(HUNGER).length
    if (!units) return
    return {
      from: '兵部',
      title: `奏为${borderArmies()}欠饷请急拨事`,
      text: `今欠饷者 ${units} 军。${inTurn(HUNGRY)}请急拨太仓银十万两。`,
      acts: [
        ['急拨饷银', '准', { treasury: -10, supplyUp: 15 }, '太仓-10 · 欠军补给+15'],
        ['俟库稍充', '依议', { supplyDown: 5 }, '欠军补给-5'],
        ['留中', '知道了', {}, `${borderArmies()}悬望`],
      ],
    }
  },
}

// ---- corrupt officials

const CORRUPT = 55
/** Who has left office long ago is left in peace, and an edict must be able to find him. */
const canBeAccused = (official: OfficialRecord): boolean =>
  (official.graft ?? 0) >= CORRUPT && _inOffice(official) && !isAtSeaOrInFujian(official) && !provLost(official.post ?? '')

const graft: Occasion = {
  id: 'z_tan',
  find() {
    const corrupt = S.officials.filter(canBeAccused)
    return corrupt.length ? [{ target: pick(corrupt).id, ...perhapsFalse() }] : []
  },
  write({ target }) {
    const accused = courtier(target)
    if (!accused) return
    return {
      from: '监察御史',
      title: '奏为贪墨不职乞赐罢斥事',
      text: `臣劾${nameOf(accused)}（${inOffice(accused)}）贪墨不职。${inTurn(ACCUSED, accused.id)}宜锁拿勘问，伏候圣裁。`,
      acts: [
        ['锁拿勘问', '准', { jail: accused.id, treasury: 3, authority: 2 }, '其人下狱 · 抄赃太仓+3 · 皇威+2'],
        ['交三司再察', '依议', { authority: 1 }, '依法鞫治 · 皇威+1'],
        ['留中', '知道了', { authority: -1 }, '纵贪 · 皇威-1'],
      ],
    }
  },
}

const PROVINCIAL = ['布政使', '按察使', '知府', '巡抚']
const makeRoom: Occasion = {
  id: 'z_rangxian',
  find() {
    const serving = S.officials.filter((official) => canBeAccused(official) && official.post && PROVINCIAL.includes(official.postRole ?? ''))
    const [worst] = serving.sort((a, b) => b.graft - a.graft)
    return worst ? [{ target: worst.id }] : []
  },
  write({ target }) {
    const official = courtier(target)
    if (!official?.post) return
    const where = withoutHeads().includes(official.post) ? `${plainName(official.post)}藩臬有缺，堪任者候于部门` : '贤路壅塞，堪任者无位可居'
    const holds = `${plainName(official.post)}${official.postRole}${nameOf(official)}`
    const { exact, text } = officialView(official).graft
    return {
      from: '吏部',
      title: '奏为贪墨不职请旨让贤事',
      text: `${where}。${holds}，考语${exact ? `贪墨「${text}」` : '仅一「贪」字'}，犹据其位。${inTurn(DISMISSED, official.id)}请旨令其让贤。`,
      acts: [
        ['准其解职闲住', '准', { rangXian: official.id, authority: 1 }, '其人革职闲住（仍在籍）· 忠按性格折损 · 皇威+1'],
        ['着都察院再察', '依议', { authority: 1 }, '依法再勘 · 其人暂留'],
        WITHHOLD,
      ],
    }
  },
}
function withoutHeads(): string[] {
  const serving = readServing()
  return governable().filter((name) => !S.provinces[name]!.parent && ['布政使', '按察使'].some((role) => !serving.get(name + role)))
}

// ---- what comes by itself

const signs: Occasion = {
  id: 'z_rui',
  find: () => (chance(0.25) ? [{}] : []),
  write: () => ({
    from: '礼部',
    title: '奏为祥瑞献颂请诏告事',
    text: inTurn(BIRDS_AND_CLOUDS.filter((sign) => inPalace() || !sign.includes('太庙'))), // no old tree stands by a borrowed hall
    acts: [['诏告天下', '准', { authority: 2 }], ['却之不纳', '知道了', { authority: 1 }, '清议称善 · 皇威+1'], WITHHOLD],
  }),
}
const greetings: Occasion = {
  id: 'z_qa',
  find: () => (chance(0.3) ? [{}] : []),
  write: () => ({ from: '司礼监', title: '恭请圣安折', text: inTurn(GREETINGS), acts: [['朕安', '知道了', { energy: 2 }], WITHHOLD] }),
}

// ---- what the regular court has left behind

const atLiberty = (name: string): OfficialRecord | undefined => S.officials.find((official) => official.name === name && isFree(official))
/** Who has gone home since has nothing more to lose. */
const atWork = (name: string): OfficialRecord | undefined => courtier(atLiberty(name)?.id)
const once = <T>(list: readonly T[], by: (entry: T) => string): T[] =>
  list.filter((entry, i) => list.findIndex((other) => by(other) === by(entry)) === i)

const grievance: Occasion = {
  id: 'z_griev_',
  find: () => once(S.flags._ccGrievance ?? [], ({ name }) => name).flatMap(({ name }) => (atLiberty(name) ? [{ id: `z_griev_${name}` }] : [])),
  write({ id }) {
    const felt = S.flags._ccGrievance?.find(({ name }) => id === `z_griev_${name}`)
    const official = felt && atLiberty(felt.name)
    if (!official) return
    return {
      from: official.name,
      title: '奏为臣冤伏乞圣鉴事',
      text: `臣前${felt.what}。${inTurn(FLOGGED, official.name)}`,
      acts: [
        ['温旨抚慰', '知道了', { loyUp: official.id, loyV: 8 }, '其忠+8 · 记恩'],
        ['责其自省', '知道了', { loyUp: official.id, loyV: -3 }, '其忠-3 · 记仇'],
        WITHHOLD,
      ],
    }
  },
}
const failure: Occasion = {
  id: 'z_impeach_',
  find: () =>
    once(S.flags._ccImpeachNext ?? [], ({ target }) => target).flatMap(({ target }) => (atWork(target) ? [{ id: `z_impeach_${target}` }] : [])),
  write({ id }) {
    const failed = S.flags._ccImpeachNext?.find(({ target }) => id === `z_impeach_${target}`)
    const official = failed && atWork(failed.target)
    if (!official) return
    return {
      from: '监察御史',
      title: `奏为${official.name}办事不力请旨处分事`,
      text: `${official.name}承办「${failed.what}」，事竟不成。问其故，曰：${failed.why || '才不胜任'}。${inTurn(FAILED, official.name)}`,
      acts: [
        ['罚俸一年', '准', { loyUp: official.id, loyV: -6, authority: 1 }, '其人记仇 · 皇威+1'],
        ['革职闲住', '准', { dismiss: official.id, wenguan: -1 }, '其人去位 · 文官-1'],
        ['姑念其劳', '依议', { loyUp: official.id, loyV: 5 }, '其人记恩'],
        WITHHOLD,
      ],
    }
  },
}
/** The matter is closed: the regular court does not hear of it again. */
export function forget(id: string): void {
  const { _ccGrievance, _ccImpeachNext } = S.flags
  if (_ccGrievance) S.flags._ccGrievance = _ccGrievance.filter(({ name }) => id !== `z_griev_${name}`)
  if (_ccImpeachNext) S.flags._ccImpeachNext = _ccImpeachNext.filter(({ target }) => id !== `z_impeach_${target}`)
}

const OCCASIONS: readonly Occasion[] = [disaster, pay, graft, makeRoom, signs, greetings, grievance, failure]

export const occasions = (): Drawn[] => OCCASIONS.flatMap(({ id, find }) => find().map((drawn) => ({ id, ...drawn })))
export function written(drawn: Drawn): Omit<Written, 'id'> | undefined {
  const occasion = OCCASIONS.find(({ id }) => (id.endsWith('_') ? drawn.id.startsWith(id) : drawn.id === id))
  return occasion?.write(drawn)
}
