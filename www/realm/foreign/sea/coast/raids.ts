import { stampNow } from '../../../../core/calendar'
import { change } from '../../../../core/effects'
import { chance, pick } from '../../../../core/random'
import { isLost, provinceNamed } from '../../../../core/reign/lands'
import type { Report } from '../../../../core/report'
import { flagsHold } from '../../../../core/saves/check'
import { number } from '../../../../core/saves/shapes'
import { raise, type Scene, scenes } from '../../../../core/shell/scene'
import { gain, S } from '../../../../core/state'
import { inTurn } from '../../../../core/wordings'
import { _provGarrison } from '../../../../military/register/counting'
import { opening } from '../../../buildings/trade/routes'
import { COAST, calmPirates, isHard, navy, pirates } from './threat'

// When pirates dare much they land; when they dare everything the emperor has to answer.

const DARING = 60
const GREAT = 85
const GUARDED = 1.5

export function raid(report: Report): void {
  if (pirates() < DARING || !chance(isHard() ? 0.3 : 0.2)) return
  const targets = COAST.filter((name) => {
    const province = provinceNamed(name)
    return province && !isLost(province)
  })
  if (!targets.length) return
  const name = pick(targets)
  if (_provGarrison(name) >= GUARDED) beatOff(name, report)
  else land(name, report)
}

function beatOff(name: string, report: Report): void {
  calmPirates(4)
  gain(S, 'army', 1)
  report.line(`倭奴窥【${name}】海，守军邀击于洋面，斩其首数十，余众遁去——海防得人，此其效也。（倭患-4、军心+1）`, undefined, [name])
  S.log.push(`${name}守军却倭`)
}
function land(name: string, report: Report): void {
  gain(provinceNamed(name)!, 'unrest', 5, 95)
  const { grain } = change({ grain: -3, people: -1 })
  report.line(
    `倭奴数十艘突入【${name}】海，登岸焚掠，渔民扶老携幼入城——${name}动乱+5${grain ? `、粮${grain}万石` : ''}。海无坚城，寇来如入无人之境：宜复水师、固海防。`,
    'warning',
    [name],
  )
  S.log.push(`倭犯${name}`)
}

// ---- the great raid: once in a calendar year

/** Stamps of one year lie closer than those of two. */
const A_YEAR = 4

export function greatRaid(): void {
  if (pirates() < GREAT || stampNow() - (S.flags._wokouBigQ ?? 0) <= A_YEAR) return
  S.flags._wokouBigQ = stampNow()
  raise('greatRaid')
}

const LANDINGS: readonly (readonly [landed: string, last: string])[] = [
  [
    '倭船数百分泊海口，登岸者已薄城下；一县令守了两夜，把印信缝进幼子的衣襟，才使人送疏出城。',
    '疏尾只有一句：城中问援兵几时到，臣答以明日，昨日也是这样答的。',
  ],
  [
    '倭船乘着大雾进港，守兵听见桨声，以为是自家的渔船，还在岸上招手。三处巡检司一夜尽没，逃出来的更夫只穿了一只鞋。',
    '报急的疏写在渔税册的背面。正面那些名字，今早少了一半。',
  ],
  ['倭船先在外洋下碇，放小船上岸买米，照价给钱。米商报了官；官还没有到，买米的带着三千人回来了。', '卫所清点军器，刀在，鞘也在，刀拔不出鞘。'],
]
function greatRaidScene(): Scene {
  const [landed, last] = inTurn(LANDINGS)
  const fierce = isHard() ? '哨船回报：今岁之寇，比往年更悍，见官船不避，反来抢风。' : ''
  return {
    tag: '⚡ 海疆八百里加急',
    title: '倭寇大入犯',
    urgent: true,
    body: `东南诸卫同日举烽。${landed}${fierce}\n${last}陛下何以应之？`,
    answers: [
      {
        t: '命水师出海进剿',
        hint: '水军≥1.5万方可——胜则倭患-25、军心+3；不足则败，海疆糜烂',
        why: navy() < 1.5 && '水军不足一万五千——出海浪战，徒资寇粮。先募舟师。',
        change: { army: 3 },
        also: () => calmPirates(25),
        log: '水师出海剿倭，大捷',
        said: '舟师出海，焚其大舰三——倭奴胆落，浮尸蔽海，余船趁夜远遁。（倭患-25、军心+3）',
        ms: 4600,
      },
      {
        t: '严守海岸，坚壁清野',
        hint: '国库-6（修寨募丁）· 倭患-10——稳当之策，然寇患不绝',
        why: S.treasury < 6 && '国库不足六万。',
        change: { treasury: -6 },
        also: () => calmPirates(10),
        log: '严守海岸却倭',
        said: '沿海增修墩台、编练乡兵——倭奴掠无所获，旬日自去。然海波暂平，根株未除。（倭患-10）',
        ms: 4200,
      },
      {
        t: '诏开海市，化寇为商',
        hint: '须开海（市舶既通）——倭患-20、外夷+3；未开海则此策无从谈',
        why: opening() < 2 && '海禁未开——商舶不通，寇无可化之路。先赴【疆土▾·市舶】诏令开海。',
        change: { foreign: 3 },
        also: () => calmPirates(20),
        log: '开海市化倭为商',
        said: '海市既开，昔日之寇解剑跪市口，以硫磺易瓷器——「市通则寇转为商」，古人诚不我欺。（倭患-20、外夷+3）',
        ms: 4600,
      },
    ],
  }
}
scenes({ greatRaid: greatRaidScene })

flagsHold({ _wokouBigQ: number })
declare module '../../../../core/state' {
  interface Flags {
    /** the quarter of the last great raid */
    _wokouBigQ: number
  }
}
