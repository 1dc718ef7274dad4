import { change } from '../../core/effects'
import { southernScenario } from '../../core/reign/south'
import type { Report } from '../../core/report'
import { S } from '../../core/state'
import { isFresh } from '../../core/wordings'
import type { ClanPrinceRecord } from '../person'
import { type FiefRecord, liveFiefs } from './houses'
import { _zfAll } from './register'
import { _zfTitle, seatProvince, takeSeat } from './seats'

// A province is lost, and with it whoever ruled a household there. Called again every quarter: who is gone is told of once.

export function _fiefFall(province: string, report: Report): void {
  if (southernScenario()) return
  for (const fief of liveFiefs()) if (fief.prov === province) fall(fief, report)
  for (const prince of _zfAll()) if (seatProvince(prince) === province) flee(prince, province, report)
}

/** A house with guards stands and is killed; one without gets away, and is nobody. */
function fall(fief: FiefRecord, report: Report): void {
  const { name, prov, wealth, guardMen, cutOff } = fief
  fief.gone = 1
  const stood = guardMen > 0
  change({ authority: stood ? -3 : -1 })
  const lament = stood ? '宗庙之戚，天下同悲。' : '天潢贵胄，狼狈至此。'
  const cry = isFresh(lament) ? lament : ''
  const told = stood
    ? `${prov}既陷——${name}${cutOff ? '久困府城，宫门至此亦破，' : ''}阖府罹难，王遇害，府帑 ${Math.round(wealth)} 万尽资于敌。${cry}（皇威-3）`
    : `${prov}既陷——${name}${cutOff ? '久困府城，' : ''}微服播迁，间关南奔。${cry}（皇威-1）`
  report.line(told, 'warning ruin', [prov])
  S.log.push(stood ? `${name}阖府遇害` : `${name}弃府南奔`)
}

/** The emperor's own kin come back to him. */
function flee(prince: ClanPrinceRecord, province: string, report: Report): void {
  const who = `${_zfTitle(prince)}（${prince.name}）`
  const elsewhere = S.princes.includes(prince) ? '【东宫】' : '【朝政▾·宗藩】'
  const told = prince._quanjin
    ? `${province}既陷——${who}在凤阳高墙，得免于难，其府荡然。`
    : `${province}既陷——${who}弃府夜出，护卫散尽，走归阙下。可于${elsewhere}另择一府。`
  takeSeat(prince)
  report.line(told, 'warning ruin', [province])
  S.log.push(`${province}陷，${who}失其藩`)
}
