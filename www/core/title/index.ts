import { html } from '../markup'
import { showPage } from '../shell/places'

export function showTitle(): void {
  showPage('title', html`<main class="title"><img src="assets/title.webp" alt="深夜的大殿前，霜落满阶，阶上一支残烛"><h1>霜阶残烛</h1></main>`)
}
