import { barred, html, type Markup, on } from '../../../core/markup'
import { fmtN } from '../../../core/reign/figures'
import { portraitSrc } from '../../../core/reign/portraits'
import { toPerson } from '../../../core/shell/mentions'
import { portrait } from '../../../core/shell/pictures'
import { S } from '../../../core/state'
import { livingOfficial } from '../../../officials/register/out-of-office'
import { _offShown } from '../../../officials/register/revealed'
import { whyNotUrged } from '../../raids/overdue'
import { armies, type Expedition } from '../expedition'
import { _liangCut } from '../grain-officer/saving'
import { WAR_STRATS } from '../plan/plan'
import { phaseOf } from '../quarter/progress'
import { stageOf } from '../stages'
import { targetOf } from '../targets'
import { wonStages } from './state'

// The armies in the field: who leads them, how far they have come, and what can be ordered from here.

type Slot = 'expedition' | 'expedition2'

export const inField = (): Markup => html`${armyCards()}<p class="note">${another()}</p>`
/** A southern court shows them beside its own campaign. */
export const armyCards = (): Markup => html`${(['expedition', 'expedition2'] as const).map((slot) => !!S[slot] && card(S[slot], slot))}`

function another(): string {
  if (armies().length > 1) return '两路王师俱在野——饷道俱竭，不可再三。'
  return S.diff === 'hard'
    ? '兵未还，不可再兴他役。'
    : '首路兵未还——饷力若裕，尚可再兴次路：于【征伐】另择一处未平之地，誓师出征即是次路（板荡之局则不可两线）。'
}
const tagOf = (slot: Slot): string => (S.diff === 'hard' ? '' : slot === 'expedition' ? '（首路）' : '（次路）')

function card(army: Expedition, slot: Slot): Markup {
  const { tid, men, genId, genName, strat, dushi, seasons = 0 } = army
  const target = targetOf(tid)
  if (!target) return outOfReach(army, slot)
  const stage = stageOf(tid)
  const length = target.stages.length
  const marks = target.stages.map((_, i) => (i < stage ? 'done' : i === stage ? 'now' : ''))
  return html`<section class="entry army">${portrait(portraitSrc(genId, livingOfficial(genId)), genName, 'face', genId)}
    <h4>出征中${tagOf(slot)} · ${target.name} <b>${fmtN(men)} 万</b>${dushi && html` <span class="tag">督师自专</span>`}</h4>
    <p>主帅 ${leader(army)}　方略 ${WAR_STRATS[strat].name}</p>
    <p>督粮官 ${keeper(army)}</p>
    <ol class="steps" aria-label="第 ${Math.min(stage + 1, length)} 战，共 ${length} 战">${marks.map((mark) => html`<li class="${mark}"></li>`)}</ol>
    <p>第 ${Math.min(stage + 1, length)}/${length} 战 · 已历 ${seasons} 季</p>
    <p>${whereabouts(army)}</p>${reckoned(army)}
    <div class="btns"><button class="btn" ${on('warLiangPick', slot)}>${army.liang ? '换' : '派'}督粮官</button>
      ${!!army.liang && html`<button class="btn" ${on('warLiangDismiss', slot)}>撤督粮官</button>`}
      ${!!dushi && slot === 'expedition' && html`<button class="btn" ${on('warRecallDushi')}>降诏召回督师</button>`}
      <button class="btn" ${on('warPoke')} ${barred(whyNotUrged(army))}>督催塘报<small>${whyNotUrged(army) ? '本季塘报已至' : '军报久候不至点此'}</small></button>
      <button class="btn told" ${on('warReturnEx', slot)}>班 师<small>全军而还，已克之地仍守</small></button></div></section>`
}
const reckoned = ({ mode, campaign314 }: Expedition): Markup | false =>
  !!campaign314 &&
  mode !== 'battle' &&
  html`<p class="note">本阶段庙算 <b>${Math.round(campaign314.progress)}/100</b> · ${phaseOf(campaign314)}；败而不溃仍保留进展，满百之季托管必克。亲裁战阵不走此账。</p>`
/** Nobody knows any more where it was sent. */
const outOfReach = ({ men, genName }: Expedition, slot: Slot): Markup =>
  html`<section class="entry red"><h4>出征中${tagOf(slot)} · 军报久绝 <b>${fmtN(men)} 万</b></h4>
    <p>主帅 ${genName}。此军塘报已断，兵部亦不知其所向——宜召之还。</p>
    <div class="btns"><button class="btn" ${on('warReturnEx', slot)}>班 师 · 全军而还</button></div></section>`
function leader({ genId, genName, genAbility, official }: Expedition): Markup {
  const record = official ? livingOfficial(genId) : undefined
  return record ? html`${toPerson(genId, genName)}（才${_offShown(record, 'ability')}）` : html`${genName}（才${genAbility}）`
}
function keeper({ liang }: Expedition): Markup {
  if (!liang) return html`<span class="down">未设——粮道无人综理</span>`
  return html`${toPerson(liang.id, liang.name)}（才${_offShown(livingOfficial(liang.id) ?? liang, 'ability')} · 粮台省${_liangCut(liang.ability)}%）`
}

function whereabouts({ tid, camp, lossStreak = 0 }: Expedition): Markup {
  const target = targetOf(tid)!
  const won = wonStages(target)
  const next = target.stages[Math.min(stageOf(tid), target.stages.length - 1)]
  const where = won.length ? `已克【${won.join('、')}】，兵指【${next}】。` : `前锋初抵【${next}】。`
  if (camp) return html`${where}就地休整，深沟高垒——来季再战，士气稍复。`
  if (lossStreak >= 2) return html`${where}<b class="down">连战未克，师老兵疲——宜早决班师，勿堕萨尔浒之辙。</b>`
  return html`${where}两军方殷——军报约在来季。`
}
