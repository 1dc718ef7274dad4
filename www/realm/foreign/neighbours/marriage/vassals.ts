import { change } from '../../../../core/effects'
import { clamp } from '../../../../core/keepers'
import { ops } from '../../../../core/ops'
import { southernScenario } from '../../../../core/reign/south'
import type { Report } from '../../../../core/report'
import { tip } from '../../../../core/shell/notice'
import { gain, loss, reigning, S } from '../../../../core/state'
import { MONGOL_LANDS } from '../../../../military/marches/gates'
import { dominionOf, domKey } from '../../names'
import { isWed } from './tribes'

/** A vassal king marries into the imperial house. */
export function domWed(place: string): void {
  const land = domKey(place)
  const vassal = dominionOf(land)
  if (!vassal) return
  if (vassal.status !== 'vassal') return tip('非藩属之国，不可言赐婚。')
  if (vassal.wed) return tip(`已赐婚于${land}——翁婿之亲，一次足矣。`)
  if (S.treasury < 4) return tip('国库不足四万——赐婚妆奁、敕使往来，所费不赀。')
  vassal.wed = 1
  loss(vassal, 'unrest', 10)
  change({ treasury: -4, foreign: 3, wenguan: 1 })
  S.log.push(`赐婚${land}`)
  ops.sgUnlock?.('sg_cihun')
  clamp()
  ops.save?.()
  ops.selectDominion(land)
  const title = /女真$/.test(land) ? '贝勒' : /(部|蒙古)$/.test(land) ? '台吉' : '国王'
  tip(
    `宗女下嫁${land.replace(/国$/, '')}${title}，敕使赍金册妆奁往——其王拜表称婿，誓世守藩篱。（外夷+3、文官+1、其地动乱-10——此后岁贡稍厚，叛离之念稍缓。）`,
    5200,
  )
}

/** Every quarter the tribes lean a little closer; at the year's end the sons-in-law send their presents. */
export function mrgTick(report: Report): void {
  if (!reigning() || S.dead || southernScenario()) return
  const tribes = MONGOL_LANDS.filter(isWed).length
  if (tribes) gain(S, 'mgLean', tribes)
  if (S.quarter !== 4) return
  const lands = Object.keys(S.dominions).filter((name) => S.dominions[name]!.status === 'vassal' && S.dominions[name]!.wed)
  if (!lands.length) return
  S.treasury += lands.length
  report.line(`婿藩${lands.join('、')}加贡方物以贺翁岁——国库+${lands.length}万。`, 'news', lands)
}
