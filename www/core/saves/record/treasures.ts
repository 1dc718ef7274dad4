import type { OfficialRecord } from '../../../officials/register/official'
import { int, pick } from '../../random'
import { fmtN } from '../../reign/figures'
import { type GameState, gain } from '../../state'

export interface TreasureItem {
  id: string
  name: string
  /** in talent points */
  cost: number
  desc: string
  /** acts on a reign that is just being made */
  apply?: (state: GameState) => void
  /** works later in the reign, wherever this is asked for */
  flag?: 'tiequan' | 'donggongTutor'
  /** how often a video brings it; without this it can only be bought */
  drawn?: number
}

/** of each in the bag */
export const MOST_HELD = 2

export const TREASURE_SHOP: readonly TreasureItem[] = [
  {
    id: 'hufu',
    name: '备用虎符',
    cost: 3,
    desc: '五军营旧辖虎符——开局京营增兵三万，军心+5',
    drawn: 6,
    apply: (state) => {
      const garrison = state.forces.ming.find((unit) => unit.id === 'jingying')
      if (garrison) {
        garrison.men = fmtN(garrison.men + 3)
        gain(garrison, 'morale', 5, 95)
      }
      gain(state, 'army', 5)
    },
  },
  {
    id: 'yijia',
    name: '武库遗甲',
    cost: 4,
    desc: '洪武旧库之藏——开局甲仗+8万套、火器+2万',
    drawn: 4,
    apply: ({ arms }) => {
      gain(arms, 'jia', 8, 80)
      gain(arms, 'huo', 2, 8)
    },
  },
  {
    id: 'maqun',
    name: '塞外马群',
    cost: 3,
    desc: '宣大马市旧约——开局战马+3万匹',
    drawn: 6,
    apply: ({ arms }) => gain(arms, 'ma', 3, 40),
  },
  {
    id: 'tiequan',
    name: '免死铁券',
    cost: 6,
    desc: '太祖所遗丹书铁券——本局一次，宦官、勋贵、士绅、后宫之心崩尽而祸临头时，该数值回至十，其祸立解',
    drawn: 2,
    flag: 'tiequan',
  },
  {
    id: 'cangjin',
    name: '太仓遗金',
    cost: 4,
    desc: '张江陵旧藏之银——开局国库+45万',
    apply: (state) => {
      state.treasury += 45
    },
  },
  {
    id: 'tiji',
    name: '内帑体己',
    cost: 4,
    desc: '大内旧窖之储——开局内帑+35万',
    apply: (state) => {
      state.neichu += 35
    },
  },
  {
    id: 'yicang',
    name: '江南义仓',
    cost: 4,
    desc: '东南义民捐积之粟——开局粮+90',
    apply: (state) => {
      state.grain += 90
    },
  },
  {
    id: 'jiuchen',
    name: '先帝旧臣',
    cost: 5,
    desc: '泰昌、天启两朝旧人——开局百官忠+6，另有致仕老臣出山来投',
    drawn: 3,
    apply: (state) => {
      for (const official of state.officials) if (!official.dead) gain(official, 'loyalty', 6)
      state.officials.push(veteran(state.officials))
    },
  },
  {
    id: 'yingwei',
    name: '忠诚影卫',
    cost: 5,
    desc: '先帝亲校之遗——开局耳目+30',
    drawn: 3,
    apply: (state) => gain(state, 'intel', 30, 150),
  },
  {
    id: 'liangshi',
    name: '东宫良师',
    cost: 3,
    desc: '名儒旧臣愿授储贰——开局后宫+8，本局皇子傅教进益加倍',
    drawn: 6,
    flag: 'donggongTutor',
    apply: (state) => gain(state, 'harem', 8),
  },
  {
    id: 'qitian',
    name: '祈天符',
    cost: 2,
    desc: '钦天监秘呈之箓——开局岁丰，本局天灾大减（-30%），且头两年纵逢凶签亦转平年',
    drawn: 6,
    apply: (state) => {
      state.omenCur = 'feng'
      state.disasterRate = Math.round(state.disasterRate * 0.7 * 1000) / 1000
      state.flags.qitianYears = 2
    },
  },
  {
    id: 'xieli',
    name: '燮理阴阳',
    cost: 10,
    desc: '调和鼎鼐之器——开局八方人心各+8',
    drawn: 1,
    apply: (state) => {
      for (const favour of ['people', 'wenguan', 'eunuch', 'xungui', 'army', 'gentry', 'harem', 'foreign'] as const) gain(state, favour, 8)
    },
  },
]

function veteran(officials: readonly OfficialRecord[]): OfficialRecord {
  const taken = new Set(officials.map((official) => official.name))
  let name = ''
  for (let tries = 0; tries < 50 && (!name || taken.has(name)); tries++) name = pick([...'沈钱陆顾朱徐']) + pick([...'垓埏圻堉坰墉'])
  if (taken.has(name)) name = '沈垓'
  return {
    id: `veteran_${int(0, 999_999)}`,
    name,
    pos: '致仕旧臣·起复',
    faction: '中立',
    persona: 'able',
    ability: 80,
    loyalty: 78,
    graft: 8,
    trait: '两朝旧人，老成谙练——先帝付托之臣也',
    bio: `${name}，先帝旧臣，久致仕归田。今闻新君即位，裹粮入京，愿效犬马。`,
  }
}

declare module '../../state' {
  interface Flags {
    /** once, a favour that has run out comes back */
    tiequan: 1
    /** princes learn twice as fast */
    donggongTutor: 1
    /** new years that still turn a bad omen into a plain one */
    qitianYears: number
  }
}
