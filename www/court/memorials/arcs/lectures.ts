import { stampNow } from '../../../core/calendar'
import { marked } from '../../../core/marks'
import { inSouth } from '../../../core/reign/south'
import { S } from '../../../core/state'
import { pupils, sendToSchool } from '../rows/pupils'
import type { ArcStage, StoryArc } from './arc'

// The eldest prince is old enough to be taught in public. For the censors that is the foundation of the state.

const hasPupil = (): boolean => pupils(S).length > 0
/** Another memorial has sent him to his books. */
const isTaught = (): boolean => S.arcs.arc_gb?.step === 0 && hasPupil() && pupils(S).every(({ study }) => study)

const STEPS: readonly ArcStage[] = [
  {
    id: 'arc_gb0',
    from: '礼部',
    title: '请皇长子出阁讲学疏',
    text: [
      '皇长子年过六岁，科道合词请择日出阁讲学。文华殿东厢的小书案，去年已按身量做成；今年去量，矮了一寸。案矮了可以垫，年岁过了垫不回来。',
      '皇长子年过六岁，礼科请择日出阁讲学。臣等在宫门遇内侍抱一摞仿纸，问谁写的，答：殿下照着门匾描的，认得的字都在门上。宫门有限，字也有限，伏乞陛下早定讲官。',
      '皇长子年过六岁，尚未出阁。讲官旧拟十二人，历年病故三人，告老五人；余者岁岁温习头一章，已能倒背。臣等所虑，不在皇长子年幼，在讲官年老。',
    ],
    answers: [
      {
        t: '准奏，择吉出阁',
        hint: '文官+3——皇长子有了讲官，言官少写一道疏',
        take: () => ({
          change: { wenguan: 3 },
          also() {
            S.flags.gbOut = 1
            sendToSchool(S)
          },
          next: { step: 1, after: 6 },
          log: '皇长子出阁讲学',
          said: '择吉出阁。头一日讲「在亲民」，皇长子问：民是谁？讲官答了半个时辰。',
          ms: 3600,
        }),
      },
      {
        t: '皇长子冲幼，且缓图之',
        hint: '文官−2——言官不会就此罢休',
        take(arc) {
          arc.count = (arc.count ?? 0) + 1
          const again = arc.count > 1
          return {
            change: again ? { wenguan: -2, partyHeat: 8, authority: -2 } : { wenguan: -2 },
            next: { step: 0, after: 6 },
            log: '缓皇长子出阁之议',
            said: again ? '「缓」字再出，言官大哗——争国本之议，已见端倪。' : '出阁之议暂寝——然言官之折，还会再来。',
            ms: 3600,
          }
        },
      },
    ],
  },
  {
    id: 'arc_gb1',
    from: '詹事府',
    title: '皇长子渐有贤名疏',
    text: '皇长子出阁以来，讲官九人，告病四人，都说是问答辛苦。近日又问起黄册：人死了，名字几时划去？户部尚未作答。外间渐有贤名。或广置僚属，加意栽培；或听其自长，不必扰他。',
    answers: [
      {
        t: '加意栽培，广置僚属',
        hint: '精力−3 · 民心+2——他日监国，名正言顺，耗帑减半',
        take: () => ({
          change: { energy: -3, people: 2 },
          also() {
            S.flags.gbGroom = 1
          },
          log: '加意栽培皇长子',
          said: '詹事府添了八员。他挨个问籍贯，问完又补一句：你们那里，今年下雨了没有？',
          ms: 3600,
        }),
      },
      {
        t: '听其自长，不必过扰',
        hint: '无得失——事毕',
        take: () => ({ log: '皇长子听其自长', said: '讲官照旧三日一讲。余下的日子，他在廊下看匠人补瓦。', ms: 3000 }),
      },
    ],
  },
]

export const ARC_GB: StoryArc = {
  id: 'arc_gb',
  cond: () => S.year >= 1630 && !marked('taiziNJ', 'gbOut') && !inSouth() && hasPupil(),
  still: () => hasPupil() && !isTaught(),
  tick() {
    if (isTaught()) {
      S.flags.gbOut = 1
      Object.assign(S.arcs.arc_gb!, { step: 1, dueQ: stampNow() + 6, asked: 0, shownQ: 0 })
    }
    return false
  },
  steps: STEPS,
}

declare module '../../../core/state' {
  interface Flags {
    /** the lectures were granted */
    gbOut: 1
    /** he was given a household: his regency costs half */
    gbGroom: 1
  }
}
