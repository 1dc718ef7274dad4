import { provHeld } from '../../../core/reign/lands'
import { reported } from '../../../core/reign/reported'
import type { Report } from '../../../core/report'
import { defaults, gain, loss, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { fedByMinistry } from '../../../realm/delegation/quarter'
import { relievedNow } from '../../../realm/provinces/land/relieved'
import { _ccAcct } from '../../debate/accounts/account'
import { grantedAtCourt } from '../../memorials/inserts/province-alarm'

const UNREPORTED = [
  '有地方奏称无灾可赈，城门外讨粥的人却一日多过一日',
  '有几处年成报得极好，从那几处来的人，瘦得极好认',
  '户部查遍灾册，没有缺漏，施粥的庙里却一月添了两口锅',
  '灾册上的人数不多，街上插草标的孩子，却多是外乡口音',
  '折子上写着平安，送折子的差人把赏的饼揣了回去',
]
/** Whom the regular court has sent there comes back at the end of the quarter, and the ministry sends its relief then. */
const underWay = (): (string | undefined)[] => [
  ...(S.flags._ccIssues ?? []).map((topic) => (topic._pendingHost ? _ccAcct(topic).feeds : undefined)),
  fedByMinistry(),
]
/** Whoever starves and is sent nothing blames the throne. */
export function resentUnrelieved(report: Report): void {
  const relieved = [...relievedNow(report.quarter), ...underWay()]
  const starving = Object.keys(S.provinces).filter((name) => {
    const { disaster, disasterLv } = S.provinces[name]!
    return disaster && disasterLv === '严重' && provHeld(name) && !relieved.includes(name) && !grantedAtCourt(name)
  })
  if (!starving.length) return
  const cost = Math.min(3, starving.length)
  loss(S, 'people', cost)
  const heard = starving.filter((name) => reported(name, S.provinces[name]!).disaster)
  report.line(
    heard.length
      ? `四方大灾未赈（${heard.join('、')}）——本季灾民未见帑粟，饥民呼号之声达于阙下，民心浮动（总民心-${cost}）。速赴行省【赈灾】，或批灾折拨帑，灾靖则此扣即止。`
      : `有灾匿而不报——${afresh('匿灾', UNREPORTED)}。民心浮动（总民心-${cost}）。奏报或迟或匿：振【厂卫】耳目，或遣缇骑驻府，可早知其地。`,
    'lasting',
    heard,
  )
}

/** The consorts' kin lose ground by themselves, and gain it while the harem stands high. */
export function driftConsortClan(): void {
  if (S.harem > 70) gain(S, 'waiqi', 1)
  else loss(S, 'waiqi', 1)
}

defaults(() => ({ waiqi: 10 }))
declare module '../../../core/state' {
  interface GameState {
    /** power of the consorts' families, 0 to 100 */
    waiqi: number
  }
}
