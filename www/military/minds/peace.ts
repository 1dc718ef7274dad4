import { change } from '../../core/effects'
import { ops } from '../../core/ops'
import { allProvinces } from '../../core/reign/lands'
import type { Report } from '../../core/report'
import { raise, type Scene, scenes } from '../../core/shell/scene'
import { loss, S } from '../../core/state'
import { _DP, type RebelMind } from './record'
import { _soil, HEARTLAND, type readLand } from './soil'

// The end of the rebellion: nobody roves, nobody hides, and nobody is hungry enough to begin again.

const CALM = 6

export function celebratePeace(mind: RebelMind, land: ReturnType<typeof readLand>, report: Report): void {
  const { camps, dormant, qi } = mind
  const isQuiet = !Object.values(S.forces.rebels).some(({ men }) => men >= 0.5) && camps.every(({ dead }) => dead)
  const isRooted = (): boolean => dormant.length > 0 || HEARTLAND.some((name) => _soil(name, land) >= _DP().soilT - 10)
  mind.calmQ = isQuiet && (qi <= 0 || !isRooted()) ? mind.calmQ + 1 : 0
  if (mind.calmQ < CALM || mind.pacified) return
  mind.pacified = 1
  S.stats.zeiPacified = 1
  change({ authority: 8, army: 5, people: 4 })
  S.log.push('流寇弭平·献俘太庙')
  ops.sgUnlock('sg_miping', report)
  raise('rebels-pacified', Math.max(1, S.year - 1626))
}

function pacified(years: number): Scene {
  return {
    tag: '盛典',
    title: '献俘太庙 · 流寇弭平',
    body: `${S.generation ? '为患' : '陛下御极'} ${years} 年，流寇至此无一营在野。\n俘囚解至太庙，告文念了半个时辰。有个俘囚不肯听，只管看供桌上的馒头。祭毕，光禄寺分他一个；他掰开来，先看里头有没有沙。\n兵部换了新舆图，从前圈作贼境的府县都用泥金描过。旧图圈了 ${years} 年，圈到后来无处落笔，已收进库里。\n皇威+8、军心+5、民心+4。`,
    answers: [
      {
        t: '告庙毕 · 大赦天下',
        hint: '诸省动乱-10——此功当铭于太学之碑',
        closing: true,
        also() {
          for (const [, province] of allProvinces()) loss(province, 'unrest', 10, 8)
        },
        said: '大赦诏下，天下欢欣——各县衙门口的捕盗告示，当日都揭了下来。',
        ms: 4800,
      },
    ],
  }
}
scenes({ 'rebels-pacified': pacified })
