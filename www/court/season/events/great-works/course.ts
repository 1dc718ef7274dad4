import { _q4Now } from '../../../../core/calendar'
import { chance } from '../../../../core/random'
import { fmtN } from '../../../../core/reign/figures'
import { provHeld } from '../../../../core/reign/lands'
import { _provPop } from '../../../../core/reign/population'
import { inSouth } from '../../../../core/reign/south'
import type { Report } from '../../../../core/report'
import { holds } from '../../../../core/saves/check'
import { number, oneOf, record } from '../../../../core/saves/shapes'
import { gain, loss, S } from '../../../../core/state'

// A broken river or a great plague: it stays, and takes its toll every quarter, until the court pays to end it.

export interface GrandEvent {
  id: 'huanghe' | 'dayi'
  /** the river: how much of the work is still to do */
  remain?: number
  /** the quarter in which prayers were last ordered */
  prayed?: number
  /** the quarter in which it began: one report does not tell it twice */
  since?: number
}
holds({ grandEvent: record<GrandEvent>({ id: 'dayi' }, { id: oneOf('huanghe', 'dayi'), remain: number, prayed: number, since: number }) })

const ALONG_IT = ['河南', '山东', '南直隶']
/** Nobody counts the fields of a land that is lost. */
const drowned = (): string => (provHeld('河南') ? '豫鲁' : '齐鲁')

export function maybeGrandEvent(report: Report): void {
  if (S.grandEvent || inSouth() || S.year < 1630) return
  if (!chance(S.diff === 'hard' ? 0.03 : 0.02)) return
  if (chance(0.5)) {
    const river: GrandEvent = { id: 'huanghe', remain: 3, since: _q4Now() }
    S.grandEvent = river
    report.line(`八百里急报：黄河决口，浊浪滔天，${drowned()}数十州县尽成泽国——非连年大役，不能复其故道！`, 'warning struck', ALONG_IT)
    for (const name of ['河南', '山东']) strike(name, 0.95, { unrest: 8 })
    S.log.push('黄河决口')
  } else {
    const plague: GrandEvent = { id: 'dayi', since: _q4Now() }
    S.grandEvent = plague
    const spread = provHeld('山西') ? '山西大疫，死者相枕，疫气渐及畿辅' : '畿南大疫，死者相枕，疫气渐及京师'
    report.line(`${spread}——若非朝廷大作区处，恐蔓延天下。`, 'warning')
    for (const name of ['山西', '京师(北直隶)']) strike(name, 0.96, { morale: 6 })
    S.log.push('大疫流行')
  }
}

export function settleGrandEvent(report: Report): void {
  if (!S.grandEvent) return
  const known = (S.grandEvent as GrandEvent).since !== _q4Now()
  if (S.grandEvent.id === 'huanghe') {
    for (const name of ALONG_IT.filter(provHeld)) strike(name, 0.985, { unrest: 3 })
    const sunk = fmtN(Math.min(8, S.grain))
    loss(S, 'grain', 8)
    if (known)
      report.line(
        `河决未塞，浊流横溢——${drowned()}${provHeld('南直隶') ? '徐泗' : ''}田庐漂没，${inSouth() ? '粮道' : '漕运'}亦为之梗${sunk > 0 ? `（漕粮-${sunk}万石）` : ''}。【大役未平】，可即处置。`,
        'lasting struck',
        ALONG_IT,
      )
  } else {
    for (const name of ['山西', '京师(北直隶)', '陕西'].filter(provHeld)) strike(name, 0.98)
    loss(S, 'people', 2)
    if (known) report.line('疫气未息，棺椁塞路——有司请速施医药。【大役未平】，可即处置。', 'lasting')
  }
}

function strike(name: string, left: number, { unrest, morale }: { unrest?: number; morale?: number } = {}): void {
  const province = _provPop(name)
  if (!province) return
  if (province.popN) province.popN = fmtN(province.popN * left)
  if (unrest) gain(province, 'unrest', unrest)
  if (morale) loss(province, 'morale', morale, 10)
}
