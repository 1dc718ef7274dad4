import { ops } from '../../core/ops'
import { chance } from '../../core/random'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { S } from '../../core/state'
import type { RetiredEmperor } from '../../family/succession/retired'
import { mortality } from '../../officials/death/of-age'

// While a father who has abdicated lives in the western park, a weak son is compared with him.

export function stirRetiredEmperor(report?: Report): void {
  const { taishang } = S.flags
  if (southernScenario() || !taishang?.name || (report && S.quarter === 1 && dies(taishang, report)) || S.authority >= 35) return
  if ((S.flags._fubiY ?? 0) + 2 > S.year || !chance(0.25)) return
  S.flags._fubiY = S.year
  raise('restoration', S.authority)
}

/** He grows old like anybody else. */
function dies({ name, gen, ...father }: RetiredEmperor, report: Report): boolean {
  const age = S.year - ops.bornIn({ name, ...father })
  if (!chance(mortality(age))) return false
  const { miao } = S.lineage.find((reign) => reign.gen === gen) ?? {}
  delete S.flags.taishang
  S.log.push(`太上皇${name}崩`)
  const temple = miao ? `太庙虚着的那一席，今日奉主，庙号【${miao}】。` : ''
  report.line(`太上皇${name}崩于${ops.hisPark()}，年 ${age}。案上一局棋只下了半盘，轮到他走。${temple}`, 'warning')
  return true
}

/** Only a throne that was weak beyond help when they began to whisper can be given back. */
function restoration(authority: number): Scene | undefined {
  const { name, era } = S.flags.taishang ?? {}
  if (!name) return
  return {
    tag: `${ops.hisPark()} · 潜流`,
    title: '复辟之议 · 太上皇之侧',
    body: `厂卫密报：${ops.hisPark()}近来费茶。往年一篓喝一旬，如今三日便来领，多出来的，是给客人喝的。\n来的都是旧人，坐下先问${era ? `${era}旧君` : '旧君'}安，起身时才说正题：今上威仪未立（皇威 ${Math.round(S.authority)}），号令出了午门便软。太上皇没有接话，只叫人把茶续上。\n没有接话，也没有送客。`,
    answers: [
      {
        t: `尊荣加恩，厚养${ops.hisPark()}`,
        hint: '内帑-3——太上皇感德，复辟之议暂散',
        change: { neichu: -3 },
        said: `陛下亲诣${ops.hisPark()}问安，加膳加缎，对坐移时——太上皇感其意，左右窃语暂息。`,
        ms: 4200,
      },
      {
        t: `厂卫密察${ops.hisPark()}`,
        hint: '耳目-3——知其虚实，防患于渐',
        change: { intel: -3, authority: 1 },
        said: `缇骑暗伺${ops.hisPark()}——往来者不过一二怀旧老臣，尚无成谋。陛下记取：皇威立，则此议自不起。`,
        ms: 4200,
      },
      ...(authority < 25
        ? [
            {
              t: '奉迎太上皇复辟',
              hint: `二世禅还——皇威+10、党争+8、文官-3；${ops.hisPark()}之君再御大宝`,
              change: { authority: 10, partyHeat: 8, wenguan: -3 },
              also: () => ops.fatherReturns(),
              log: '太上皇复辟，再御大宝',
              said: `夺门之夜，鼓声动${ops.hisPark()}——${name}再御大宝，复辟诏下。百官相顾，恍如隔世。（皇威+10、党争+8、文官-3）`,
              ms: 5200,
            },
          ]
        : []),
    ],
  }
}
scenes({ restoration })

declare module '../../core/state' {
  interface GameState {
    emperorName?: string
  }
  interface Flags {
    /** the year in which his return was last spoken of */
    _fubiY: number
  }
}
