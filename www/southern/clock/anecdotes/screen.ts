import { html, on } from '../../../core/markup'
import { modal } from '../../../core/shell/windows'
import { S } from '../../../core/state'
import { NM_BAISHI } from './table'

export function showBaishi(): void {
  const heard = NM_BAISHI.filter(({ id }) => S.nmBaishi?.includes(id)).reverse()
  modal({
    kind: 'anecdotes',
    title: '稗 史 野 乘',
    size: 'wide',
    body: html`<p class="note">礼部采诗官走村串店，厂卫的耳目也听闲话。正史不载的人和事，每季拣回一两则，存在这里。已采 <b>${heard.length}</b> / ${NM_BAISHI.length} 则。</p>
      ${heard.length ? html`<ul class="finds">${heard.map(({ t, txt }) => html`<li class="find"><h3>${t}</h3><p>${txt}</p></li>`)}</ul>` : html`<p class="empty">尚未采得——残局方开，故事还在路上。</p>`}`,
    acts: html`<button class="btn main" ${on('closeModal')}>退下</button>`,
  })
}
