import { draw } from '../draw'
import { html, NOTHING, on } from '../markup'
import { offer } from '../ops'
import { place } from '../shell/places'
import type { Showing, Video } from './request'

// Where no host shows a video, this stands in its place: it covers everything, and grants after some seconds.

const SECONDS = 5
let seen: () => void = () => {}

export function demonstrate({ ended }: Showing): Video {
  let left = SECONDS
  let timer = 0
  const before = document.activeElement
  function show(): void {
    const layer = place('video')
    draw(
      layer,
      html`<section class="demonstration" role="dialog" aria-modal="true" aria-label="片花" tabindex="-1">
        <img src="assets/illu/wangguo.webp" alt=""><small>广告位演示</small>
        <h2>「霜阶残烛」邸报片花</h2>
        <p>阉党已倒，辽事方殷——这一世，你能撑到第几年？</p>
        ${left ? html`<p class="left"><b>${left}</b> 秒后可领赏</p>` : html`<button class="btn" ${on('takeDemonstrated')}>领赏</button>`}
      </section>`,
    )
    const stop = layer.querySelector<HTMLElement>(left ? 'section' : 'button')
    stop?.focus({ preventScroll: true })
  }
  return {
    start() {
      seen = () => ended(true, 'ended')
      show()
      timer = window.setInterval(() => {
        left--
        if (!left) clearInterval(timer)
        show()
      }, 1000)
    },
    stop() {
      clearInterval(timer)
      draw(place('video'), NOTHING)
      if (before instanceof HTMLElement && before.isConnected) before.focus({ preventScroll: true })
    },
  }
}
const takeDemonstrated = (): void => seen()

const operations = { takeDemonstrated }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
