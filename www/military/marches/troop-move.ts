import './marches.css'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { inSouth } from '../../core/reign/south'
import { tip } from '../../core/shell/notice'
import { closeModal, modal, windowShown } from '../../core/shell/windows'
import { own, S } from '../../core/state'
import { dominionOf, domKey } from '../../realm/foreign/names'
import { toPanel } from '../armies/recruiting/places'
import type { ArmyUnit } from '../register/army'
import { unitOf } from '../register/doors'
import { dueAt } from '../register/due'
import { _seedProvGarrisons } from '../register/garrisons'
import { _kindLabel } from '../register/kinds'
import { CAPITAL } from './roads'
import { canMarch, LEAST, MARCH_MAX_PENDING, spareOf } from './setting-out'

// 移防: which of the troops that stand in a land shall leave it, or shall some of the capital's come?

const troopsIn = (land: string): ArmyUnit[] => S.forces.ming.filter((unit) => unit.prov === land && canMarch(unit))
/** the capital's own army, when it could send somebody there */
function helpFor(land: string): ArmyUnit | undefined {
  const army = land === CAPITAL ? undefined : unitOf('jingying')
  return army?.prov === CAPITAL && army.men > 1.2 ? army : undefined
}

const roadsFull = (): string => (S.marchQueue.length >= MARCH_MAX_PENDING ? `天下移防在途已满 ${MARCH_MAX_PENDING} 路，俟抵达后再调。` : '')
/** Why no troops can leave or come now. */
export function whyNoMarch(name: string): string {
  const land = domKey(name)
  if (!dominionOf(land) && !own(S.provinces, land)) return '此地未入版图，无兵可调。'
  const southern = ops.nmProvBlock?.(land)
  if (southern) return `其地非本朝实控——${southern}`
  if (!troopsIn(land).length && !helpFor(land)) return `此地无可调之兵——可先征兵${inSouth() ? '' : '，或请京营分遣'}。`
  return roadsFull()
}

/** whoever came from the list of places goes back there */
let fromList = false

export function showTroopMove(name: string): void {
  _seedProvGarrisons()
  const land = domKey(name)
  const why = whyNoMarch(land)
  if (why) return tip(why)
  const shown = windowShown()?.kind
  if (shown !== 'march-from' && shown !== 'march-to') fromList = shown === 'march-places'
  const help = helpFor(land)
  const units = troopsIn(land).sort((a, b) => spareOf(b) - spareOf(a))
  const back = (): void => {
    closeModal()
    toPanel(land)
  }
  modal({
    kind: 'march-from',
    owner: land,
    title: `${land} · 移防`,
    size: 'flanked',
    look: 'marching',
    lit: land,
    back: fromList ? () => ops.pickMarchProv?.() : back,
    refresh: () => showTroopMove(land),
    body: html`<p class="note">先点一部，再定去处与人数。银粮当场拨付，下季末抵达，远路再迟一季；各省与新附之地皆可去，不必相邻。途经乱地必有逃散，水师只走沿海；本省抽得太空，盗匪就来了。</p>
      ${onTheWay(land)}<h4>本省可调</h4>${units.length ? units.map(unitRow) : html`<p class="note">本省暂无可调驻军（可先征兵）。</p>`}`,
    acts:
      help &&
      html`<h4>京营驰援（可选）</h4>
      <button class="btn told" ${on('showMarchDest', CAPITAL, help.id, land)}>请京营分遣来${land}<small>从京师调兵过来，不是本省出兵，下季末才到，远路再迟一季。敌骑若先来，京营不用调也会赴援，各省皆然</small></button>`,
  })
}

function unitRow(unit: ArmyUnit): Markup {
  const { id, name, kind, men, supply, morale, prov } = unit
  const spare = spareOf(unit)
  const most = spare < LEAST ? '（须留基干，无可再调）' : ` · 可调至多 ${spare} 万`
  return html`<button class="deed" ${on('showMarchDest', prov!, id)} ${barred(spare < LEAST ? '基干须留，无可再调。' : '')}><b>${name}</b><small>${_kindLabel(kind, unit)} · 现 ${fmtN(men)} 万${most} · 补给${Math.round(supply)} · 士气${Math.round(morale)}</small></button>`
}

const onTheWay = (land: string): Markup[] =>
  S.marchQueue
    .filter(({ from, to }) => from === land || to === land)
    .map((march) => {
      const { from, to, kind, unit, men } = march
      const who = unitOf(unit)
      return html`<p class="entry">${from}→${to}：${who?.name ?? _kindLabel(kind)} ${fmtN(who?.men ?? men)} 万 · ${dueAt(march)}抵达</p>`
    })
