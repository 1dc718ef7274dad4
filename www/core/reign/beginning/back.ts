import { html, on, sign } from '../../markup'

/** Until a reign is founded he can think better of it. */
export const toTitle = html`<button class="back" title="返回奉先殿" ${on('showTitle')}>${sign('‹')}</button>`
