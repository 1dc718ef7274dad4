import { eraTextYear } from '../../../../core/calendar'
import { S } from '../../../../core/state'
import { avgGraft } from '../../../../officials/offices/at-court'
import { isGoverned } from '../../../../realm/foreign/names'
import { newLands } from './feats'

// The three victories after which a reign may go on: what they tell, and what they are worth.

export type Chapter = 'zx' | 'zx2' | 'zx3'
export interface Victory {
  heading: string
  opening: string
  deeds: () => (string | false)[]
  /** who writes the names below, and the names */
  historians: string
  honours: () => readonly [temple: string, title: string, verdict?: string]
  ending: () => string
  points: () => number
  prize: string
  closing?: string
}

const byLevel = (hard: number, normal: number): number => (S.diff === 'hard' ? hard : S.diff === 'normal' ? normal : 0)

export const VICTORIES: Readonly<Record<Chapter, Victory>> = {
  zx: {
    heading: '日 月 重 光',
    opening: '这日早朝议完了事，百官还站着。没有人想先走。',
    deeds: () => [
      thatSpring(),
      !!S.flags.liaoRetaken && '辽东归来。沈阳城门上的旧匾，刮去三层漆，才露出原来的字。',
      !!S.flags.chahar && '漠南安定。烽火台下存的柴，借给牧人煮了奶茶。',
      !!S.flags.koreaFreed &&
        (isGoverned('朝鲜') ? '朝鲜设官。新知府先学会三句土话，都是问路。' : '朝鲜复国。贡使在鸭绿江边下马，余下一里，走着过来。'),
      S.seaOpen >= 3 && '海禁大开。泉州的更夫，学会了认洋船的灯。',
      avgGraft() < 20 && '吏治渐清。琉璃厂最贵的古玩铺，关了两家。',
      S.treasury > 400 && '太仓有余。户部头一回上疏，嫌库房小。',
    ],
    historians: '史 官 预 拟',
    honours: templeName,
    ending: () => (S.flags.beifa ? 'zxnm' : 'zx'),
    points() {
      const deeds = [S.flags.chahar && 2, S.flags.koreaFreed && 3, S.seaOpen >= 3 && 1, avgGraft() < 20 && 1, S.treasury > 400 && 1]
      return deeds.reduce<number>((sum, worth) => sum + Number(worth || 0), 6 + byLevel(2, 1))
    },
    prize: '中兴大明，得天赋点',
    closing: '江山还热着，不必急着交出去。',
  },
  zx2: {
    heading: '远 迈 汉 唐',
    opening: '凯旋的队伍走到午门，礼部翻遍旧仪注，找不到一份这么长的。',
    deeds: () => [
      '建州老寨已平。长白山下立了界石，刻字的匠人问，哪一面算里头。',
      !!S.flags.koreaFreed &&
        (isGoverned('朝鲜') ? '朝鲜设官。旧王宫改作衙门，西窗没有动，望得见来路。' : '朝鲜复国。王宫重修，先开的是西窗，望得见来路。'),
      !!S.flags.chahar && '察哈尔归附。长城两面，都有人晒粮。',
      '海舶往来。市舶司门前的风旗，一年吹破了四面。',
      newLands() >= 3 && `新附之地 ${newLands()} 处。鸿胪寺设宴，通事比宾客坐得满。`,
    ],
    historians: '史 官 进 拟',
    honours: () => ['烈祖', '昭烈武皇帝'],
    ending: () => 'yuanmai',
    points: () => 9 + byLevel(3, 1) + Math.min(4, Math.floor(newLands() / 2)),
    prize: '武功盖世，得天赋点',
  },
  zx3: {
    heading: '再 混 寰 宇',
    opening: '各国使臣同日来朝，队伍排出永定门。末一位等得久，已经学会了还价。',
    deeds: () => [
      `收地 ${newLands()} 处。钦天监奏：各处的正午，已不在同一个时辰。`,
      '太仓八百万两有余。押银的车走得太勤，把一条官道压直了。',
      '天下清平。大理寺门前一年没有人喊冤，看门的每日来扫地。',
    ],
    historians: '史 官 顿 首',
    honours: () => ['圣祖', '启天立极圣武皇帝'],
    ending: () => 'zaihun',
    points: () => 12 + byLevel(4, 2) + Math.min(4, Math.floor(newLands() / 4)),
    prize: '治功圆满，得天赋点',
  },
}

/** the names that the page of such a victory gives him */
export const namesOnPage = (eid: string): ReturnType<Victory['honours']> | undefined =>
  Object.values(VICTORIES)
    .find(({ ending }) => ending() === eid)
    ?.honours()

/** what has become of the spring in which he died before */
function thatSpring(): string {
  if (S.year < 1644)
    return `${eraTextYear(S.year)}，中兴早成。${S.generation ? '城门照旧卯时开，挑菜的先进。' : '上一世的这个时候，你还在灯下批加派。'}`
  if (S.flags.jiashen === 'fallen') return '京师丢过一回，又拿了回来。煤山那株树还在，枝上多了两个鸟窝。'
  return S.flags.jiashen === 'held' ? '甲申那年的城，到底守住了。煤山那株树，今年照旧开花。' : '甲申之难，终究没有来。煤山那株树，今年照旧开花。'
}
function templeName(): readonly [string, string, string] {
  const { warWin = 0, tech = 0, jinshi = 0 } = S.stats
  if (warWin >= 5 && warWin >= tech) return ['世祖', '昭武皇帝', '六师所向，失地来归；及其论功，先问阵亡者之家。']
  if (tech >= 12 && jinshi >= 8) return ['世祖', '文献皇帝', '取士以实，格物以用；干戈未息而学舍已满。']
  return ['世祖', '光烈皇帝', '承将倾之厦，一木一石，复其旧而新之。']
}
