import { borrowsSeat } from '../../../core/reign/in-exile'
import { southernScenario } from '../../../core/reign/south'
import type { Report } from '../../../core/report'
import { loss, S } from '../../../core/state'
import { hasEmpress } from '../../../family/person'
import { embolden } from '../../../military/raids/later-jin'

// Four groups at court can bring the reign down when they have turned away for good. The officials only stop working,
// and the neighbours only close their markets.

interface Collapse {
  group: 'eunuch' | 'xungui' | 'gentry' | 'harem'
  why: string
  warning: string
  /** where a court in exile says it otherwise */
  south?: { why: string; warning: string }
}
const COLLAPSES: readonly Collapse[] = [
  {
    group: 'eunuch',
    why: '内廷尽散，厂卫一空。夜半宫中失火，竟无一近侍在侧。帝渴病数日，奉水无人，崩于御榻。',
    warning: '【内廷离心·警】近侍皆有去志——宦官崩落到底，陛下深居九重，耳目俱废。',
  },
  {
    group: 'xungui',
    why: '五军府怨望沸腾，京营夜噪，乱兵围皇城索饷。帝登楼抚谕，流矢中御座——不数日，惊悸而崩。',
    warning: '【五军离心·警】京营暮气沉沉，啧有烦言——勋贵崩落到底，禁旅不可恃。',
    south: {
      why: '勋臣诸镇各怀怨望，行营夜噪，乱兵围行宫索饷。主上登楼抚谕，流矢中座——不数日，惊悸而崩。',
      warning: '【勋旧离心·警】行营暮气沉沉，啧有烦言——勋贵崩落到底，禁旅不可恃。',
    },
  },
  {
    group: 'gentry',
    why: '江南缙绅联名抗税，赋册尽焚，漕粮不至。太仓颗粒无收，百官星散，朝廷不战自解。',
    warning: '【缙绅离心·警】江南赋册久滞，联名抗税——士绅崩落到底，太仓无米下炊。',
    south: {
      why: '诸省缙绅联名抗税，赋册尽焚，饷银不至。国库颗粒无收，百官星散，朝廷不战自解。',
      warning: '【缙绅离心·警】诸省赋册久滞，联名抗税——士绅崩落到底，国库无米下炊。',
    },
  },
  {
    group: 'harem',
    why: '宫闱积怨，巫蛊事起，中宫暴薨。帝大恸咯血，不豫而崩。',
    warning: '【宫闱不宁·警】中宫抱恙，六宫积怨——后宫崩落到底，家宅不安，天子亦不能治天下。',
  },
]
/** the same where there is no empress */
const WITHOUT_EMPRESS = {
  why: '宫闱积怨，巫蛊事起，夜半有变。帝惊悸咯血，不豫而崩。',
  warning: '【宫闱不宁·警】中宫久虚，六宫积怨——后宫崩落到底，家宅不安，天子亦不能治天下。',
}
const LOW = 8

export function sufferCollapse(report: Report): void {
  for (const { group, south, ...words } of COLLAPSES) {
    if (report.ending) return
    const elsewhere = group === 'harem' ? !hasEmpress() && WITHOUT_EMPRESS : (southernScenario() || borrowsSeat()) && south
    const { why, warning } = elsewhere || words
    if (S[group] <= 2) {
      if (!S.flags.tiequan) {
        report.ending = { why, eid: `${group}0` }
        return
      }
      delete S.flags.tiequan
      S[group] = 10
      const averted = why.replace(/。$/, '')
      report.line(`【丹书铁券】太庙之中，太祖所遗铁券忽现于御前——${averted}之祸，竟以券免。此数值回至十，满朝始知天命未改。`, 'warning')
    } else if (S[group] < LOW && !S.flags[`warn_${group}`]) {
      S.flags[`warn_${group}`] = 1
      report.line(warning, 'warning')
    }
  }
}

export function warnOfCoolness(report: Report): void {
  if (S.wenguan >= LOW) delete S.flags.warn_wenguan
  else if (!S.flags.warn_wenguan) {
    S.flags.warn_wenguan = 1
    const words = '六部堂官纷纷告病，票拟无人——政令只能落下去一截；文官回升则政令复原，此局不因此结束。'
    report.line(`【百官离心·警】${words}`, 'warning')
  }
  if (report.ending || S.foreign >= LOW || S.flags.warn_foreign) return
  S.flags.warn_foreign = 1
  const before = S.enemyRate
  embolden(0.08)
  loss(S, 'authority', 8)
  const risen = Math.round((S.enemyRate - before) * 100) // nothing where the enemy is as strong as he can get
  report.line(`【四夷绝贡】四夷绝贡，边市尽闭，敌骑益无顾忌——${risen ? `敌势+${risen}%，` : ''}皇威−8。怀远以德，莫使外夷尽去。`, 'warning')
}

declare module '../../../core/state' {
  interface Flags {
    /** the coolness of a group has been told */
    [warning: `warn_${string}`]: 1
  }
}
