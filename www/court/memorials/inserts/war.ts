import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { call, later, ops } from '../../../core/ops'
import { tip } from '../../../core/shell/notice'
import { gain, S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { moveLoyalty } from '../../../officials/register/hearts'
import type { BuiltMemorial, CourtMemorial } from '../row'

// Once a quarter the army in the field asks for silver, unless its commander decides by himself.

const COST = 8
const ASKS = 'warconvo'

const NEEDS = [
  '随营商贩已不收欠条，只收铜钱与马粪。乞发帑八万两，先还旧账，余者分赏。若迟半月，营外无人卖饼，营内便有人卖刀。',
  '点名时，答到的声音比人多，是替病号答的。药材、冬衣、草料各欠一半。乞发帑八万两，先医后饷。若迟半月，替人答到的，也要有人替。',
  '前营把空粮袋缝成了帐篷，倒也遮风。粮车尚在二百里外，车夫也在等饷。乞发帑八万两，先付车夫。粮早到一日，军心便早定一日。',
  '诸将拿自己的马折价充饷，折到第四匹，没有人肯估价了。乞发帑八万两，赎马，发饷。兵走着，主帅也走着，走不快。',
  '昨夜打更，打到三更便停了。问更夫，答：饷只发到三更。乞发帑八万两，补足各项零饷。大军不怕敌人夜袭，怕自己人先睡着。',
]
const SENT = [
  '八万两连夜出库，押银的骑手换马不换人。前营听见车响，先有人喊饼钱有了。',
  '银车到营，先过秤，后分赏。秤杆一平，围着看的人都退了一步，排成了队。',
  '解官交割完往回走，沿路的店家都来问他：将士们赊账，已赊到第三站。',
]
const KEPT = [
  '谕曰：「粮饷着军前自行筹措。」主帅跪接，把这九个字看了两遍，又翻到背面看了看。',
  '谕旨在军前念过。当晚各营都添了一道菜，是野菜。',
  '主帅收好谕旨，传令减灶。敌营的哨探数了数，以为走了三千人。',
]
export function buildWarMems(): BuiltMemorial[] {
  const campaign = S.expedition
  const target = campaign && ops.WAR_TARGETS?.find(({ id }) => id === campaign.tid)
  if (!campaign || campaign.dushi || !target || S.flags._warMemQ === stampNow()) return []
  S.flags._warMemQ = stampNow()
  const stage = target.stages[S.wars?.[campaign.tid]?.stage ?? 0] ?? '决胜'
  return [
    {
      id: ASKS,
      from: '兵部',
      title: '王师请饷疏',
      text: `转呈${commander().genName ?? '主帅'}军前咨报：大军进至【${stage}】。${afresh('军前请饷', NEEDS)}`,
      choices: [
        { t: '发帑八万济军', hint: '国库−8 · 来季胜算+3% · 诸营士气+2', act: call('payTheField'), dis: call('whyNoFieldPay') },
        { t: '帑银不发，着其自措', hint: '胜算−2% · 主帅忠−2', act: call('leaveTheField') },
      ],
    },
  ]
}

/** The army has been called home since it wrote. */
export const isHome = ({ id }: CourtMemorial): boolean => id === ASKS && !S.expedition

/** who leads it; the war keeps more of a campaign than the map reads */
const commander = (): { genId?: string; genName?: string } => (S.expedition ?? {}) as { genId?: string; genName?: string }

const whyNoFieldPay = (): string => (S.treasury < COST ? '国库不继，帑银难发。' : '')

function payTheField(): void {
  S.treasury -= COST
  if (S.expedition) S.expedition.p = Math.min(0.95, (S.expedition.p ?? 0.5) + 0.03)
  for (const unit of S.forces.ming) gain(unit, 'morale', 2, 95)
  S.log.push('发帑济军前')
  tip(afresh('军前得饷', SENT), 3600)
}
function leaveTheField(): void {
  if (S.expedition) S.expedition.p = Math.max(0.05, (S.expedition.p ?? 0.5) - 0.02)
  const general = S.officials.find((official) => official.id === commander().genId)
  if (general) moveLoyalty(general, -2)
  S.log.push('谕军前自措粮饷')
  tip(afresh('军前无饷', KEPT), 3600)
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
