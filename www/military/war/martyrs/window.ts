import { eraTextYear, seasonOf } from '../../../core/calendar'
import { html, type Markup, on } from '../../../core/markup'
import { portraitSrc } from '../../../core/reign/portraits'
import { portrait } from '../../../core/shell/pictures'
import { modal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import type { MartyrEntry } from './roll'

export function showZhonglie(): void {
  const roll = S.zhonglie ?? []
  const ids = new Map(S.officials.map(({ name, id }) => [name, id]))
  modal({
    kind: 'martyrs',
    title: '忠 烈 录',
    size: 'wide',
    refresh: showZhonglie,
    body: html`<p class="note">殉节诸臣，名姓俱在——死守之将、骂贼之俘、殉城之吏。录此千秋，慰忠魂、励来者。${roll.length > 0 && `共 ${roll.length} 位。`}</p>
      ${roll.length ? html`<ul class="people twos">${roll.map((martyr) => entry(martyr, ids.get(martyr.name)))}</ul>` : html`<p class="empty"><span>尚无殉节者——社稷之福也。</span></p>`}`,
    acts: html`<button class="btn" ${on('closeModal')}>收起</button>`,
  })
}
const entry = ({ name, pos, why, y, q }: MartyrEntry, id = ''): Markup =>
  html`<li class="person dead">${portrait(portraitSrc(id || name), name, 'face', id)}<strong>${name}</strong><span>${pos}</span><span>${why}——${eraTextYear(y)}${seasonOf(q)}</span></li>`
