import { html, type Markup } from '../../../core/markup'
import { courtCity, inSouth } from '../../../core/reign/south'
import { type Answer, type Scene, scenes } from '../../../core/shell/scene'
import { gain, S } from '../../../core/state'
import { warKindHtml } from '../arms'
import { outcomeOf } from '../conquest/outcomes'
import type { Expedition } from '../expedition'
import { type Battle, dispatches, fightOn, order } from '../quarter/phase'
import { stageName, stageOf } from '../stages'
import { targetOf, type WarTarget } from '../targets'
import { hasCaptives, warDraftFill, whyNoDraft } from './drafting'
import { _warLedgerHtml, headcount } from './ledger'
import { commanderSpeaks } from './speaker'
import { commend } from './videos'

// A battle is won and the war goes on: the emperor rewards, and decides what comes next.

function victory(): Scene | undefined {
  const army = S.expedition
  const target = army && targetOf(army.tid)
  const battle = army?.round?.battle
  if (!target || !battle || army.round?.phase !== 'victory') return
  return {
    tag: '军报 · 捷',
    title: `${battle.name} · 大捷`,
    speaker: commanderSpeaks(army),
    body: html`${!battle.stage && html`<p class="read">${target.onWinStage}</p>`}
      ${!!army.round.account && html`<p class="read">${army.round.account}</p>`}
      <p class="read">${army.dushi ? advancesAlone(army) : awaitsOrders(army, battle)}</p>
      ${!!army.round.hungry && html`<p class="down">粮台告急——军中乏食，${army.dushi ? '' : '诸军枵腹荷戈，'}胜算已损。</p>`}
      ${gained(battle)}${dispatches(army)}${warKindHtml(army, true, target.foeComp)}${_warLedgerHtml(army)}`,
    answers: army.dushi
      ? [{ t: '知道了', closing: true, also: () => order('camp') }]
      : [...reward(army), ...draft(army), pursue(army), camp, ...surrender(target), home],
  }
}
scenes({ 'war-victory': victory })

// ---- what is told

const advancesAlone = ({ tid, men, genName }: Expedition): Markup =>
  html`在营 <b>${men}</b> 万。${genName}来季自赴【${stageName(tid)}】，不待请旨；欲召之还，赴【军务】降诏。`
const awaitsOrders = ({ tid, men }: Expedition, battle: Battle): Markup =>
  html`${elation(battle)}，敌军气焰稍挫。在营 <b>${men}</b> 万，下一阵是【${stageName(tid)}】。诸将立马阵前，候旨进止。`
function elation({ authority, army }: Battle): string {
  const moved = [authority > 0 && `皇威+${authority}`, army > 0 && `军心+${army}`].filter(Boolean)
  return moved.join('、') || '皇威已极、军心已固，此胜不再叠'
}
const gained = ({
  turned,
  captured,
}: Battle): Markup => html`${!!turned && html`<p class="note"><b>【${turned}】</b>易帜来归——舆图之上，已复大明之色。</p>`}
  ${!!captured && html`<p class="note"><b>【阵擒】</b>敌将${captured} 已为槛车所系，押赴${courtCity()}——赴【军务·战俘】，或劝其归正，或明正典刑。</p>`}`

// ---- what is answered

function reward(army: Expedition): Answer[] {
  const cost = Math.max(5, Math.round(army.men * 2))
  const silver: Answer = {
    t: `犒赏三军（国库-${cost}万）`,
    fx: `国库-${cost} · 军心+3 · 诸营士气+5`,
    hint: '颁帑犒师、恤死安伤——胜而不赏，锐士解体',
    why: S.treasury < cost && '国库不继，犒赏难行。',
    change: { treasury: -cost, army: 3 },
    also() {
      army.rewarded = 1
      for (const unit of S.forces.ming) gain(unit, 'morale', 5, 95)
    },
    log: `犒赏三军 -${cost}万`,
    said: '犒赏至军，欢声雷动——将士用命，伤卒得养。',
    ms: 3600,
  }
  const video: Answer = {
    t: '看广告 · 叙功榜先至',
    hint: '广告之间叙功榜先至——随征诸军战历额外+5（一役一回）',
    ad: 'warZhanli',
    also: () => commend(army),
  }
  return [...(army.rewarded ? [] : [silver]), ...(army._adZhanli ? [] : [video])]
}

function draft(army: Expedition): Answer[] {
  if (!hasCaptives(army)) return []
  const hint = `阵前生擒${headcount(army.foeCap)}——择其精壮即补随征诸军（累计不逾出师二成，逾则降卒渐众、军心窃议）`
  return [{ t: '收降补缺 · 择精壮补诸军缺额', hint, why: whyNoDraft(army), also: () => void warDraftFill(army) }]
}

function pursue({ tid, men, chain, mode }: Expedition): Answer {
  const cost = Math.round(men * 6)
  return {
    t: '乘胜追击',
    hint: `一鼓作气直取【${stageName(tid)}】——耗银${cost}万${mode === 'battle' ? '' : '，胜率-6%'}`,
    why: (!!chain && '连胜之后，人马俱疲——须回营休整一季，方可再举。') || (S.treasury < cost && `国库不继，追击难行——须银${cost}万。`),
    also: () => fightOn(0.06, cost),
  }
}
const camp: Answer = { t: '固守休整', hint: '深沟高垒，士卒得息——下季再战，士气稍复', closing: true, also: () => order('camp') }
const home: Answer = { t: '班师回朝', hint: '见好就收，全军而还——已克之地仍为我守', also: () => order('home') }

/** Half of the way to his capital he offers to submit. The Jin in Liaodong and in Beijing never do. */
function surrender({ id, stages }: WarTarget): Answer[] {
  if (stageOf(id) < Math.ceil(stages.length / 2) || id === 'liao' || id === 'beifa' || inSouth()) return []
  const status = outcomeOf(id)?.status
  return [{ t: '受其请降，班师献俘', hint: status && status !== 'annexed' ? AS_VASSAL : AS_SUBJECTS, also: () => order('surrender') }]
}
const AS_VASSAL = '彼邦气夺请降：称藩纳贡、开关通商——见好即收，不必尽灭其国'
const AS_SUBJECTS = '余众气夺请降：献籍归命，听候区处——见好即收，不必尽灭其众'
