import './card.css'
import { guard } from '../../../core/guard'
import { html, type Markup } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { southernScenario } from '../../../core/reign/south'
import { toPlace } from '../../../core/shell/mentions'
import { closeModal, windowShown } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { _seedProvGarrisons } from '../../../military/register/garrisons'
import { _fuMeta } from '../../../officials/register/prefects'
import { prefectureShapes } from '../../map/drawing'
import { setSelected } from '../../map/pick'
import { forgetOldLoss, holderOf, isNew, type Standing, standingOf } from '../standing'
import { attached, foreign, lost } from './beyond'
import { forgetDeputy } from './deputy'
import { government } from './government'

// One prefecture, on the leaf beside the map: who governs it and what can be ordered there, or how it can be won.

export interface Page {
  body: Markup
  acts: Markup | false
}
const PAGES: Readonly<Record<Standing, (prefecture: string) => Page>> = { held: government, attached, lost, foreign }

export function showFuZhi(prefecture: string): void {
  const meta = _fuMeta(prefecture)
  if (!meta) return
  guard('garrisons', _seedProvGarrisons)
  forgetOldLoss(prefecture)
  const window = windowShown()
  if (window && !window.question && !window.must) closeModal() // the list from which it was opened
  setSelected(meta.parent, prefectureShapes()?.fuPaths()[prefecture])
  draw(prefecture)
}

function draw(prefecture: string): void {
  const meta = _fuMeta(prefecture)
  if (!meta) return void ops.closePanel()
  forgetDeputy(prefecture)
  const { disp, parent, kind, seat, modern, note, counties } = meta
  const { body, acts } = PAGES[standingOf(prefecture)](prefecture)
  // a note may begin with who held the place when the reign began
  ops.sidePanel({
    kind: 'prefecture',
    land: parent,
    title: disp,
    refresh: () => draw(prefecture),
    body: html`<p class="note">${parent !== disp && html`${S.provinces[parent] ? toPlace(parent) : parent} · `}${kind} · ${owner(prefecture)}${seat && `　治所 ${seat}`}${modern && `　今地 ${modern.replace(/^今/, '')}`}</p>
      ${body}
      ${counties && html`<h4>辖县 · 属州</h4><p class="note">${counties}</p>`}
      ${note && html`<h4>志略</h4><p class="read">${note.replace(/^.*｜/, '')}</p>`}`,
    acts: html`${acts && html`<div class="orders">${acts}</div>`}`,
  })
}

const OWNERS = { qing: '清占', daxi: '大西据', lost: '失陷' } as const
function owner(prefecture: string): string {
  const holder = holderOf(prefecture)
  if (isNew(prefecture) && holder === 'ming') return '行省 · 大明辖土'
  if (!holder) return _fuMeta(prefecture)!.parent
  if (holder === 'daxi' && !southernScenario()) return '流寇据'
  if (holder !== 'ming') return OWNERS[holder]
  const standing = standingOf(prefecture)
  if (standing === 'lost') return OWNERS.lost
  return standing === 'attached' ? '内附 · 羁縻卫所' : '大明辖土'
}
