import { type Change, change } from '../../core/effects'
import { allProvinces } from '../../core/reign/lands'
import type { Bureau } from '../../core/reign/record'
import { inSouth } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { gain, loss, S } from '../../core/state'
import { afresh } from '../../core/wordings'
import { hasEmpress } from '../../family/person'
import { _calcSeasonIncome } from '../../realm/treasury/revenue'
import { partyOf } from '../offices/parties'
import { mostGraft, moveLoyalty } from '../register/hearts'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { ableMen, atLarge, greediest } from './people'
import { type PolicyId, policyOf } from './policies'

// What each policy does in a quarter.

interface Quarter {
  /** the second or the fourth of the year */
  even: boolean
  /** the minister's gifts fit his ministry */
  wellPlaced: boolean
  /** the same report says that everybody takes more */
  greed: boolean
}
interface Work {
  /** paid first; who has less gets nothing but a complaint */
  pays?: readonly [silver: number, unpaid: string]
  brings?: Change
  /** besides, in every second quarter */
  half?: Change
  /** unrest that it takes from every province */
  calms?: number
  /** what none of this can say; its words are told */
  does?: (quarter: Quarter) => string | false
  told?: string
}

export function workAQuarter(board: Bureau, policy: { id: PolicyId; name: string }, wellPlaced: boolean, report: Report): void {
  const { pays: [silver, unpaid] = [0, ''], brings, half, calms = 0, does, told }: Work = WORKS[policy.id]
  if (silver && silver > S.treasury) return report.line(unpaid, 'lasting') // what is free goes on in debt, too
  const quarter = { even: S.quarter % 2 === 0, wellPlaced, greed: report.lines.some(({ tells }) => tells === 'greed') }
  if (silver) change({ treasury: -silver })
  const words = does?.(quarter) ?? told
  change(brings)
  if (quarter.even) change(half)
  if (calms) calm(calms)
  if (words) report.line(`${board}部${policy.name}：${words}`)
}

// ---- whom and what it reaches

function calm(by: number): void {
  for (const [, province] of allProvinces()) {
    province.unrest ??= 30
    loss(province, 'unrest', by, LEAST_UNREST)
  }
}
const LEAST_UNREST = 5

const moveAll = (by: number, which: (official: OfficialRecord) => boolean = () => true): void => {
  for (const official of atLarge()) if (which(official)) moveLoyalty(official, by)
}
function moveGraft(by: 1 | -1): void {
  for (const official of S.officials) {
    if (official.dead) continue
    official.graft ??= 25
    if (by > 0) gain(official, 'graft', 1, mostGraft(official))
    else loss(official, 'graft', 1, 5)
  }
}
/** Prefects whom the court never sees; of the others the register keeps a copy. */
function restrainPrefects(): void {
  const graftOf = new Map(S.officials.map(({ id, graft }) => [id, graft]))
  for (const seat of Object.values(S.fuOff ?? {})) {
    if (seat.vacant) continue
    seat.graft ??= 20
    if (seat.oid) seat.graft = graftOf.get(seat.oid) ?? seat.graft
    else loss(seat, 'graft', 1, 3)
    if (seat.trait === '贪' && seat.graft < 45) seat.trait = '庸'
  }
}

const ploughed = (): string =>
  `今春${afresh('籍田', ['陛下三推于籍田', '籍田三推，牛没有停，陛下多走了半垄', '籍田三推，扶犁的老农先出了汗'])}${hasEmpress() ? `，中宫亲蚕于${inSouth() ? '苑中' : '北苑'}` : ''}`
const GATHERED = ['籍田的谷进了太庙，蚕房的丝织了祭服', '籍田收了十一石，太常寺量过两遍才装进祭器', '籍田的谷穗扎了一把，挂在劝农的告示边上']

// ---- the works, in the order of the ministries

const WORKS: Readonly<Record<PolicyId, Work>> = {
  kaocheng: {
    brings: { wenguan: -1 },
    does({ greed }) {
      moveGraft(-1)
      restrainPrefects()
      return `稽核诸司，百官贪墨${greed ? '增势稍缓' : '稍敛'}（-1）——府县亲民之官亦在限内；文官啧有烦言。`
    },
  },
  yanlu: { brings: { people: 1, authority: -1 }, told: '直臣敢谏，民心+1——犯颜之疏亦伤皇威。' },
  jingcha: {
    brings: { partyHeat: 2 },
    does() {
      const official = greediest()
      if (!official) return false
      official.graft ??= 25
      loss(official, 'graft', 6, 5)
      return `考察册上，${nameOf(official)} 贪墨-6——百官股栗，烈度+2。`
    },
  },
  xingqu: {
    pays: [2, '行取之费无着，政成空文。'],
    does() {
      const able = ableMen()
      for (const official of able) moveLoyalty(official, 2)
      const names = able.slice(0, 3).map(nameOf).join('、')
      return `能吏得迁，有功者劝——${names}${able.length > 3 ? `等 ${able.length} 员` : ''}感奋（忠+2）——国库-2万。`
    },
  },
  zhengpi: { half: { people: 1 }, told: '使者四出，访求岩穴之士——野无遗贤，民心渐附。' },
  cairong: {
    brings: { treasury: 2 },
    does() {
      moveAll(-1)
      return '汰冗员、省俸廪——太仓+2万；被汰者与惧汰者皆有怨望（百官忠-1）。'
    },
  },

  qingzhang: {
    brings: { gentry: -2 },
    does({ wellPlaced }) {
      const found = Math.max(1, Math.round(_calcSeasonIncome().income * 0.04 * (wellPlaced ? 1.5 : 1)))
      change({ treasury: found })
      return `隐田出而赋额增——太仓+${found}万，缙绅哗然（士绅-2）。`
    },
  },
  juanmian: { brings: { people: 1, treasury: -3 }, told: '积欠一笔勾销，民心+1——太仓-3万。' },
  kaizhong: { brings: { treasury: 3, grain: 2, gentry: -1 }, told: '商盐实边，太仓+3万、漕粮+2万石——盐商豪姓稍损（士绅-1）。' },
  junyao: { brings: { people: 1, treasury: 1 }, told: '徭役按丁产均派——民心+1、太仓+1万。' },
  juanna: {
    brings: { treasury: 6, people: -1 },
    does({ even }) {
      if (even) moveGraft(1)
      return '输粟者得虚衔，太仓+6万——然仕途既滥，吏治渐坏，民心-1。'
    },
  },
  zhuquan: { brings: { treasury: 3 }, told: '钱局炉开，子母相权——太仓+3万。' },

  jingbiao: { brings: { gentry: 1 }, half: { people: 1 }, does: ({ even }) => even && '节孝得旌、耆老得养，风俗渐厚。' },
  shexue: {}, // pays off at its end
  chongxue: {
    brings: { wenguan: 1, partyHeat: 1 },
    does() {
      moveAll(1)
      moveAll(1, (official) => partyOf(official) === '东林')
      return '表章正儒，在朝诸臣皆感奋，东林尤甚——文官+1，门户之见亦随之（烈度+1）。'
    },
  },
  kuanzong: { brings: { treasury: 2, authority: -1 }, told: '滥封得核、贫宗得恤，宗禄浮费渐省——太仓+2万，宗藩啧言（皇威-1）。' },
  engke: { brings: { gentry: 1 }, told: '解额既广，寒畯有登进之望——士林称颂（士绅+1）。' },
  jingeng: {
    half: { people: 1, authority: 1 },
    does: ({ even }) => even && `${S.quarter === 2 ? ploughed() : afresh('籍田收成', GATHERED)}——天下知朝廷重农，民心+1、皇威+1。`,
  },

  tairuo: { brings: { treasury: 4, army: -1 }, told: '老弱归农，节饷4万——被汰者怨，军心-1。' },
  changkao: { pays: [4, '常犒之制无帑可发，政成空文。'], brings: { army: 1 }, told: '季犒至军，三军感奋——军心+1，太仓-4万。' },
  qingtun: {
    brings: { grain: 3 },
    does() {
      moveAll(-2, ({ faction }) => faction === '军门')
      return '屯籽归伍，漕粮+3万石——占田诸将侧目（军门忠-2）。'
    },
  },
  yuebing: { pays: [3, '练兵无帑，教场空设。'], brings: { army: 1 }, told: '教场常操，技勇日进——军心+1，太仓-3万。' },
  yanwu: {
    pays: [5, '会操无帑，较阅空设。'],
    brings: { army: 1 },
    does() {
      for (const unit of S.forces.ming) {
        unit.supply ??= 40
        gain(unit, 'supply', 2, 95)
      }
      return '诸营较阅，骑射俱进——军心+1、诸军补给+2，太仓-5万。'
    },
  },
  zhengxie: {
    pays: [4, '整械无帑，窳败如故。'],
    does() {
      gain(S, 'armsQ', 2, 95)
      return '核验军器、追比窳败——军械成色+2，太仓-4万。'
    },
  },

  shenxing: { half: { people: 1 }, calms: 1, told: '冤狱得雪，囹圄稍空——四方动乱-1。' },
  yanjun: { brings: { people: -1 }, calms: 2, told: '重典之下，小盗敛手——民心-1。' },
  qiushen: {
    pays: [1, '朝审之费无着。'],
    half: { people: 1 },
    does({ even }) {
      if (even) calm(1)
      return '矜疑得释，囹圄无冤——民心渐附。'
    },
  },
  jingtai: { brings: { partyHeat: -2, authority: -1 }, told: '风闻不得奏事，弹章须有实迹——党争烈度-2，言路稍蹙（皇威-1）。' },
  jinbao: {
    brings: { wenguan: -1, eunuch: -1 },
    does() {
      moveGraft(-1)
      return '馈送绝、请托不行——百官贪墨-1；群小啧言（文官-1、宦官-1）。'
    },
  },
  jidao: {
    brings: { intel: 1, people: -1 },
    calms: 2,
    told: '缇骑四出，积盗多就缚——四方动乱-2、耳目+1；然所过骚然，民心-1。',
  },

  jieshen: {
    does() {
      if (S.quarter !== 3 || !S.buildQ.length) return false
      for (const order of S.buildQ) loss(order, 'left', 1)
      return '料价核实、匠役足额——在建诸工抢进一季。'
    },
  },
  hegong: { pays: [5, '河工无帑，束手停畚。'], brings: { grain: 5 }, told: '河堤渐固、漕路渐通——漕粮+5万石，太仓-5万。' },
  zhuqi: { pays: [4, '铸炮无帑，炉火暂熄。'], brings: { army: 1 }, told: '炮厂炉开，军械日精——军心+1，太仓-4万。' },
  xiuyuan: { pays: [3, '缮城无帑，畚锸俱辍。'], calms: 1, told: '城隍新缮，入夜关得上门——四方动乱-1。' },
  kaikuang: {
    brings: { treasury: 5, people: -1, gentry: -1 },
    told: '矿使四出，榷其山泽——太仓+5万；地方骚然，民心-1、士绅-1。',
  },
  cangzhen: { brings: { grain: 2 }, half: { people: 1 }, told: '常平仓渐积渐充，积谷备荒——漕粮+2万石。' },
}

/** What the policies in force will cost at the end of this quarter, if no minister wastes it. */
export function policiesDue(): number {
  const running = Object.entries(S.minPol ?? {}).flatMap(([board, { id }]) => policyOf(board, id) ?? [])
  return running.reduce((sum, { id }) => sum + costOf(WORKS[id]), 0)
}
function costOf({ pays: [silver] = [0, ''], brings }: Work): number {
  return (silver > S.treasury ? 0 : silver) + Math.max(0, -(brings?.treasury ?? 0))
}
