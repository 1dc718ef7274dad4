import { type Deed, tired } from '../../../core/shell/deed'
import './camp.css'
import { change } from '../../../core/effects'
import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { tip } from '../../../core/shell/notice'
import { raise, type Scene, scenes } from '../../../core/shell/scene'
import { modal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import type { ArmyUnit } from '../../register/army'
import { unitOf } from '../../register/doors'
import { moveMen } from '../../register/moving'
import { _forceCap, _forceDrawn, onRoad } from '../../register/strength'
import { strikeOff } from '../../register/striking'
import { forOne, ordered } from '../roster/action'
import { hasFarms, stationOf, tenths, up, whileOnRoad } from '../words'

// One unit takes men from another of its kind, or the whole of it; a garrison gives of its households.

const atHome = ({ _garrison }: ArmyUnit): number => (_garrison ? 0.3 : 0.5)
/** how many it can give and still keep a watch */
const spare = (unit: ArmyUnit): number => Math.max(0, tenths(unit.men - atHome(unit)))
const givers = (to: ArmyUnit): ArmyUnit[] => S.forces.ming.filter((unit) => unit !== to && unit.kind === to.kind && unit.men > 0 && !onRoad(unit))

forOne({
  forceMergeAsk: (unit): Deed | false =>
    !unit._garrison &&
    S.forces.ming.some((other) => other !== unit && other.kind === unit.kind && other.men > 0) && {
      name: '并营',
      hint: '择同兵种之军并入此军——弱旅归强营，械随军拨，被并者除名',
      whyNot: whileOnRoad(unit),
      act: () => showMerging(unit.id),
    },
  forceGarTransferAsk: (unit): Deed | false =>
    !!unit._garrison && {
      name: '调兵',
      hint: '卫所军户抽丁补野战军——可选数量，原地留戍底；费从屯田',
      whyNot: whileOnRoad(unit) || (!receivers(unit).length && `天下没有与${unit.name}同兵种的经制之军可受补。`),
      act: () => showTransfer(unit.id),
    },
})

// ---- from an army or a garrison, as many as the emperor likes

function showMerging(id: string): void {
  const to = unitOf(id)
  if (!to) return
  modal({
    kind: 'army-merging',
    owner: id,
    title: `并营 · 划拨兵额入 ${to.name}`,
    look: 'army-merging',
    back: () => ops.showForces(),
    refresh: () => showMerging(id),
    body: html`<p class="read">拨多少由圣裁，五千起拨；原营留戍底看家。甲械、战马、兵额按比例随人而迁，士气、补给、军格按人数折算。「尽并其众」则原营除名——边镇之军一去，其地便无人镇守。</p>
      ${givers(to).map((from) => giver(to, from))}`,
    acts: html`<button class="btn main" ${on('showForces')}>且慢</button>`,
  })
}

function giver(to: ArmyUnit, from: ArmyUnit): Markup {
  const most = spare(from)
  const amounts = [0.5, 1, 2].filter((men) => men <= most)
  if (most > 2) amounts.push(most)
  return html`<div class="entry" role="group" aria-label="${from.name}"><p><b>${from.name}</b> ${fmtN(from.men)} 万<small> · ${stationOf(from)} · 士气 ${Math.round(from.morale)} · 补给 ${Math.round(from.supply)}${from._garrison && ' · 卫所额设'}${!amounts.length && ' · 戍底在身，无可拨之兵'}</small></p>
    <div class="choice">${amounts.map(
      (men) => html`<button class="btn" ${on('forceMergeDo', to.id, from.id, men)} ${barred(tired(2))}>拨 ${men} 万<small>精−2</small></button>`,
    )}<button class="btn danger" ${on('forceMergeAllGo', to.id, from.id)} ${barred(tired(2))}>尽并其众<small>原营除名<br>精−2</small></button></div></div>`
}

export function forceMergeDo(toId: string, fromId: string, asked = 0.5): void {
  const [to, from] = [unitOf(toId), unitOf(fromId)]
  if (!to || !from || to === from) return ops.showForces()
  const most = spare(from)
  const why = whileOnRoad(to) || whileOnRoad(from) || tired(2) || (most < 0.1 && `${from.name}戍底在身，无可拨之兵。`)
  if (why) return tip(why)
  change({ energy: -2 })
  const men = moveMen(from, to, Math.min(most, Math.max(0.1, asked)))
  ordered({
    log: `划拨·${from.name} ${men}万入${to.name}`,
    said: `${from.name}（${stationOf(from)}）拨 ${men} 万入 ${to.name}——其营余 ${fmtN(from.men)} 万戍底看家，甲械按比例随迁。`,
    ms: 4600,
  })
}

export const forceMergeAllGo = (to: string, from: string): void => void raise('army-merge', to, from)
function mergeWhole(to: ArmyUnit, from: ArmyUnit): void {
  const why = whileOnRoad(to) || tired(2)
  if (why) return tip(why)
  if (!strikeOff(from, to)) return tip(whileOnRoad(from) || '')
  change({ energy: -2 })
  ordered({
    log: `并营·${from.name}入${to.name}（${fmtN(to.men)}万）`,
    said: `${from.name} 拔营归伍，并入 ${to.name}——兵合一处 ${fmtN(to.men)} 万（额 ${fmtN(_forceCap(to))} 万），甲械随军划拨，帅旗归一。<br>${from.name}名号自此不存——军册简省，季饷亦省。`,
    ms: 5200,
  })
}
scenes({
  'army-merge'(toId: string, fromId: string): Scene | undefined {
    const [to, from] = [unitOf(toId), unitOf(fromId)]
    if (!to || !from || to === from) return
    const away = _forceDrawn(from.id)
    const frontier = from.prov ? `${from.prov}边墙再无此军镇抚。` : ''
    return {
      tag: '兵部 · 并营',
      title: '尽并其众',
      body: `${from.name} ${fmtN(from.men)} 万（${stationOf(from)}）尽数并入 ${to.name}，原营即空、名号自此不存。${
        away > 0 ? `随征在野之 ${away} 万，班师后亦归 ${to.name}。` : ''
      }${frontier}确否？`,
      answers: [
        { t: '尽并', hint: '精−2', why: whileOnRoad(from) || whileOnRoad(to) || tired(2), also: () => mergeWhole(to, from) },
        { t: '再想想', closing: true, also: () => showMerging(toId) },
      ],
    }
  },
})

// ---- from the households of a garrison

const receivers = (garrison: ArmyUnit): ArmyUnit[] =>
  S.forces.ming.filter((unit) => !unit._garrison && unit.kind === garrison.kind && unit.men > 0 && !onRoad(unit))
const feeOf = (garrison: ArmyUnit, men: number): { silver: number; grain: number } => ({
  silver: up(men * 10 * (hasFarms(garrison) ? 1 : 2)),
  grain: up(men * 20),
})
function whyNotMoved(garrison: ArmyUnit, men: number): string {
  const { silver, grain } = feeOf(garrison, men)
  if (S.energy < 1) return '精力不济——先歇一歇。'
  if (S.treasury < silver) return `国库不足 ${silver} 万——安置之费无出。`
  return S.grain < grain ? `粮不足 ${grain} 万石——军户安家之粮无出。` : ''
}

function showTransfer(id: string): void {
  const from = unitOf(id)
  if (!from) return
  const most = spare(from)
  const amounts = [0.2, 0.3, 0.5].filter((men) => men <= most)
  const row = (to: ArmyUnit): Markup =>
    html`<div class="entry" role="group" aria-label="${to.name}"><p><b>${to.name}</b> ${fmtN(to.men)} 万<small> · ${stationOf(to)}</small></p><div class="choice">${amounts.map(
      (men) => {
        const { silver, grain } = feeOf(from, men)
        return html`<button class="btn" ${on('forceGarTransferDo', to.id, id, men)} ${barred(whyNotMoved(from, men))}>补 ${men} 万<small>银${silver}·粮${grain}·精−1</small></button>`
      },
    )}</div></div>`
  modal({
    kind: 'garrison-transfer',
    owner: id,
    title: `卫所调兵 · ${from.name}`,
    look: 'army-merging',
    back: () => ops.showForces(),
    refresh: () => showTransfer(id),
    body: html`<p class="read">${stationOf(from)}现有 <b>${fmtN(from.men)}</b> 万。抽军户之丁补野战军，原地须留戍底三千——戍所一空，盗匪便至。每拨千人费银${hasFarms(from) ? '一万（屯田报效）' : '二万'}、粮二万石；器械按比例随迁，士气补给按人数折算。</p>
      ${most < 0.2 ? html`<p class="down">戍底在身（余不足0.2万可拨）——先勾补足额再调。</p>` : receivers(from).map(row)}`,
    acts: html`<button class="btn main" ${on('showForces')}>且慢</button>`,
  })
}

export function forceGarTransferDo(toId: string, fromId: string, asked = 0.2): void {
  const [to, from] = [unitOf(toId), unitOf(fromId)]
  if (!to || !from?._garrison || to === from) return ops.showForces()
  const most = spare(from)
  const men = Math.min(most, Math.max(0.1, asked))
  const why = whileOnRoad(to) || whileOnRoad(from) || (most < 0.1 && '戍底在身（余不足0.2万可拨）——先勾补足额再调。') || whyNotMoved(from, men)
  if (why) return tip(why)
  const { silver, grain } = feeOf(from, men)
  change({ energy: -1, treasury: -silver, grain: -grain })
  moveMen(from, to, men)
  ordered({
    log: `卫所调兵·${from.name} ${men}万补${to.name}`,
    said: `${from.name} 抽军户之丁 ${men} 万，补入 ${to.name}——卫所余 ${fmtN(from.men)} 万戍底，费银${silver}·粮${grain}${hasFarms(from) ? '（屯田报效）' : ''}。`,
    ms: 4600,
  })
}
