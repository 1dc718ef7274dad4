import type { Report } from '../../core/report'
import { gain, loss, S } from '../../core/state'
import { CAPITAL, embolden, jinBroken, supplyJin } from './later-jin'
import { free, raiderIn } from './prefectures/retaking'
import { loseCity } from './prefectures/seizing'

const HELD_FOR = 8
/** which they are won back with */
export const YONGPING = '永平府'

/** After a lost battle before the capital the enemy stays in four of its cities, until he has had enough. */
export function holdYongping(report: Report): void {
  if (!S.flags.yongping) return
  if (jinBroken()) {
    clearYongping()
    S.log.push('永平四城不战自复')
    return report.line('永平诸城之敌外无应援，夜弃城走——四城不战而复，畿东驿路复通。', undefined, [CAPITAL])
  }
  const quarters = (S.flags._ypQ ?? 0) + 1
  S.flags._ypQ = quarters
  const capital = S.provinces[CAPITAL]
  if (capital) gain(capital, 'unrest', 1)
  if (quarters >= HELD_FOR) leave(report)
  else if (quarters % 2 === 0) {
    report.line('永平、滦州诸城尚为敌据——畿东驿路梗塞，都下人心汹汹。点开北直隶，可议【复永平】。', 'lasting', [CAPITAL])
  }
}

/** Their prefecture is on the map as theirs; tells what became of whoever governed it. */
export function seizeYongping(): string {
  if (raiderIn(YONGPING)) return ''
  const fate = loseCity(YONGPING, 'qing')
  return fate && `${fate}。`
}

/** They are the realm's again, and so is their prefecture, if an earlier raid had taken it. */
export function clearYongping(): void {
  delete S.flags.yongping
  delete S.flags._ypQ
  if (raiderIn(YONGPING) === 'qing') free(YONGPING)
}

function leave(report: Report): void {
  clearYongping()
  loss(S, 'authority', 4)
  embolden(0.08)
  supplyJin(8)
  S.log.push('永平敌兵饱掠自去，四城残破')
  report.line('永平敌兵饱掠自去——四城残破，难民蔽野。坐视肘腋之患二年不拔，皇威-4，敌益轻中国（入塞之警益频）。', 'warning unavenged')
}

declare module '../../core/state' {
  interface Flags {
    /** quarters for which the four cities have been held */
    _ypQ: number
  }
}
