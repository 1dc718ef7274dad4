import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { call, later, ops } from '../../../core/ops'
import { tip } from '../../../core/shell/notice'
import { gain, S } from '../../../core/state'
import { moveLoyalty } from '../../../officials/register/hearts'
import type { BuiltMemorial } from '../row'

// Once a quarter the army in the field asks for silver, unless its commander decides by himself.

const COST = 8

export function buildWarMems(): BuiltMemorial[] {
  const campaign = S.expedition
  const target = campaign && ops.WAR_TARGETS?.find(({ id }) => id === campaign.tid)
  if (!campaign || campaign.dushi || !target || S.flags._warMemQ === stampNow()) return []
  S.flags._warMemQ = stampNow()
  const stage = target.stages[S.wars?.[campaign.tid]?.stage ?? 0] ?? '决胜'
  return [
    {
      id: 'warconvo',
      from: '兵部',
      title: '王师请饷疏',
      text: `转呈${commander().genName ?? '主帅'}军前咨报：大军进至【${stage}】。随营商贩已不收欠条，只收铜钱与马粪。乞发帑八万两，先还旧账，余者分赏。若迟半月，营外无人卖饼，营内便有人卖刀。`,
      choices: [
        { t: '发帑八万济军', hint: '国库−8 · 来季胜算+3% · 诸营士气+2', act: call('payTheField'), dis: call('whyNoFieldPay') },
        { t: '帑银不发，着其自措', hint: '胜算−2% · 主帅忠−2', act: call('leaveTheField') },
      ],
    },
  ]
}

/** who leads it; the war keeps more of a campaign than the map reads */
const commander = (): { genId?: string; genName?: string } => (S.expedition ?? {}) as { genId?: string; genName?: string }

const whyNoFieldPay = (): string => (S.treasury < COST ? '国库不继，帑银难发。' : '')

function payTheField(): void {
  S.treasury -= COST
  if (S.expedition) S.expedition.p = Math.min(0.95, (S.expedition.p ?? 0.5) + 0.03)
  for (const unit of S.forces.ming) gain(unit, 'morale', 2, 95)
  S.log.push('发帑济军前')
  tip('八万两连夜出库，押银的骑手换马不换人。前营听见车响，先有人喊饼钱有了。', 3600)
}
function leaveTheField(): void {
  if (S.expedition) S.expedition.p = Math.max(0.05, (S.expedition.p ?? 0.5) - 0.02)
  const general = S.officials.find((official) => official.id === commander().genId)
  if (general) moveLoyalty(general, -2)
  S.log.push('谕军前自措粮饷')
  tip('谕曰：「粮饷着军前自行筹措。」主帅跪接，把这九个字看了两遍，又翻到背面看了看。', 3600)
}

const kept = { payTheField, whyNoFieldPay, leaveTheField }
later(kept)
type Kept = typeof kept
declare module '../../../core/ops' {
  interface Ops extends Kept {}
}
declare module '../../../core/state' {
  interface Flags {
    _warMemQ: QuarterStamp
  }
}
