import { isSilent } from '../../../core/reign/lands'
import { _provPop } from '../../../core/reign/population'
import type { Report } from '../../../core/report'
import { S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { sufferDisaster } from './course'
import { changePopulation, scar } from './population'

// One pass over the provinces: how each one's disaster goes on, what war has left there, and how many people live there.

export function passProvinces(report: Report): void {
  report.ruin = { chained: [], thinned: [] }
  for (const [name, province] of Object.entries(S.provinces)) {
    const beyondReach = (province.lostAtStart && !S.flags.liaoRetaken) || isSilent(name)
    if (province._dominion || beyondReach || !_provPop(name)?.popN) continue
    sufferDisaster(name, province, report)
    scar(name, province)
    changePopulation(name, province, report)
  }
}

const DESERTED = [
  '黄册减丁',
  '卖针线的走了三个村，针还是那些针',
  '社戏照例开台，台下坐着两条狗',
  '一条街上，只有一个烟囱冒烟',
  '庙祝自己撞钟，自己来听',
  '沿河十里，只剩一处还有人捣衣',
  '祠堂里的灯，没有人去添油',
  '渡口往外走的，比往回走的多',
  '村口的井绳，干了半月',
]
export function tellRuin(report: Report): void {
  const { chained = [], thinned = [] } = report.ruin ?? {}
  if (thinned.length) report.line(`${thinned.join('、')}户口流散——${afresh('户口流散', DESERTED)}，田赋随绌。`, 'lasting suffers')
  for (const line of chained) report.line(line, 'warning')
}

declare module '../../../core/report' {
  interface Report {
    /** what the pass over the provinces has to tell: disasters that became worse ones, and where people are fewer */
    ruin?: { chained: string[]; thinned: string[] }
  }
}
