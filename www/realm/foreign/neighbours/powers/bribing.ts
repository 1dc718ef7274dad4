import { ops } from '../../../../core/ops'
import { chance } from '../../../../core/random'
import { fmtN } from '../../../../core/reign/figures'
import { doneWith } from '../../../../core/shell/deed'
import { tip } from '../../../../core/shell/notice'
import { gain, loss, S } from '../../../../core/state'
import { powerOf } from './power'

// Gold for those in a foreign council who speak for peace.

const PRICE = 15
const mark = (land: string) => `siyiBribe_${land}_${S.year}_${S.quarter}` as const

export function whyNoBribe(land: string): string {
  const power = powerOf(land)
  if (!power) return '彼邦国情未立。'
  if (power.fallen) return '彼邦社稷已倾——朝堂既散，金帛无人可受。'
  if (S.flags[mark(land)]) return '本季已遣使馈遗过——番邦之臣，亦知避嫌。'
  return S.neichu < PRICE ? '内帑不足十五万——收买之资无出。' : ''
}

export function siyiBribe(land: string): void {
  const why = whyNoBribe(land)
  if (why) return tip(why)
  S.flags[mark(land)] = 1
  S.neichu -= PRICE
  const said = chance(0.55) ? win(land) : fail(land)
  doneWith({ said, ms: 4200 }, () => ops.selectForeign(land))
}

function win(land: string): string {
  const power = powerOf(land)!
  gain(power, 'rel', 12)
  loss(power, 'alert', 10)
  power.alert = fmtN(power.alert)
  gain(S, 'foreign', 1)
  S.log.push(`重金馈遗${land}主和之臣`)
  return `金帛入其国，主和之臣得势——${land} 对明观感转圜（关系+12、外夷+1）。`
}
function fail(land: string): string {
  loss(powerOf(land)!, 'rel', 3, -100)
  S.log.push(`馈遗${land}不成，反遭讥诮`)
  return `金帛白费——${land} 主战之臣当道，馈遗反被讥为「明朝无勇，只知行贿」。（关系-3）`
}

declare module '../../../../core/state' {
  interface Flags {
    /** bribed in that quarter */
    [bribe: `siyiBribe_${string}`]: 1
  }
}
