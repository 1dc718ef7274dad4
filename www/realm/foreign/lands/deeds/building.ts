import { barred, html, type Markup, on } from '../../../../core/markup'
import { tip } from '../../../../core/shell/notice'
import { modal } from '../../../../core/shell/windows'
import { S } from '../../../../core/state'
import { planOf } from '../../../buildings/order'
import { buildCapMax, risingAt } from '../../../buildings/queue'
import { BUILDINGS, type Building, DOM_BUILDABLE } from '../../../buildings/table'
import { dominionOf, domKey } from '../../names'
import { isInner } from '../standing'
import { borrowed } from './deed'

// An inner land builds like a province, as far as its soil and walls allow.

const TOO_NEW = '须内附既久、视同内郡，方可兴作。'

export function showDomBuild(place: string): void {
  const name = domKey(place)
  const land = dominionOf(name)
  if (!land) return
  if (!isInner(land)) return tip(TOO_NEW)
  const rising = risingAt(name).map(({ type, left }) => `${BUILDINGS[type as Building]?.name ?? type}（余${left}季）`)
  modal({
    kind: 'building',
    owner: name,
    title: `${name} · 兴作建设（内附）`,
    lit: name,
    refresh: () => showDomBuild(name),
    body: html`<p class="note">内附之地视同内郡，屯田、书院、卫所、市集皆可有兴——与行省同规，占用天下并在建之数（今 ${S.buildQ.length} / ${buildCapMax()}）。</p>
      <p class="note">在建：${rising.join('、') || '无'}</p>
      ${DOM_BUILDABLE.map((type) => order(name, type))}`,
    acts: html`<button class="btn" ${on('closeModal')}>返回</button>`,
  })
}
function order(name: string, type: string): Markup | false {
  const plan = planOf(name, type, true)
  if (!plan) return false
  const { kind, level, terms, whyNot } = plan
  return html`<button class="deed" ${on('buildOrder', name, type, 1)} ${barred(whyNot?.[1] ?? '')}><b>${kind.name}${level > 0 && ` ${level}级`}</b><small>${kind.desc}<br>${whyNot ? html`<span class="down">${whyNot[0]}</span>` : terms}</small></button>`
}

borrowed({
  showDomBuild: (land) => ({
    name: '建设',
    hint: '内郡之治——可兴作建设（屯田/书院/卫所/市集）',
    shown: isInner(land),
    whyNot: !isInner(land) && TOO_NEW,
  }),
})
