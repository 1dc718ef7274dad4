import { draw } from '../draw'
import { html, NOTHING, on } from '../markup'
import { place } from '../shell/places'

// While a video loads the game stays in sight: only a strip says so.

let timer = 0

export function showStrip(): void {
  let seconds = 0
  const show = (): void =>
    draw(
      place('video'),
      html`<div class="loading-video" role="status"><p>正在调取片花… ${seconds++} 秒<small>网络慢时约需数秒至廿秒，请稍候</small></p>
        <button class="btn" ${on('cancelVideo')}>作罢</button></div>`,
    )
  clearInterval(timer)
  show()
  timer = window.setInterval(show, 1000)
}
export function hideStrip(): void {
  clearInterval(timer)
  draw(place('video'), NOTHING)
}
