import { PretendedContainer, pretendContainer } from './container'
import { PretendedRuntime } from './runtime'
import { ENDINGS, type PretendedVideos } from './videos'

// The pretended hosts in a real browser. `npm run host` loads this before the game; the panel at the top says how the next
// video ends. What happens in the panel and on a playing video never reaches the game, as on a phone.

const kind = document.currentScript!.dataset.host
const CHOICE = 'pretended-ending'

if (kind === 'tap') {
  const container = pretendContainer(new PretendedContainer())
  showPanel(container.videos, () => `achievements: ${[...container.unlocked].join(' ') || 'none'}`)
} else {
  const runtime = new PretendedRuntime()
  runtime.runtime = { quit: () => location.reload() }
  Object.defineProperty(navigator, 'userAgent', { value: `${navigator.userAgent} Html5Plus/1.0` })
  if (kind === 'bare') delete runtime.ad
  document.addEventListener('DOMContentLoaded', () => setTimeout(() => runtime.start(), 500)) // the real one is late too
  let reported = ''
  runtime.videos.onWatched = async (watched) => {
    const answer = await fetch('watched', { method: 'POST', body: JSON.stringify(watched), keepalive: true })
    reported = await answer.text()
  }
  showPanel(runtime.videos, () => (kind === 'bare' ? 'no videos' : reported))
}

function showPanel(videos: PretendedVideos, note: () => string): void {
  Object.assign(videos, { length: 5000, next: sessionStorage.getItem(CHOICE) ?? 'seen', kill: () => location.reload() })
  const panel = document.createElement('div')
  const inside = panel.attachShadow({ mode: 'open' })
  inside.innerHTML = `<style>
    :host { position: fixed; z-index: 99; top: 0; left: 50%; transform: translateX(-50%); font: 12px/20px sans-serif }
    p, select { margin: 0; padding: 0 6px; border: 0; background: #234; color: #fff; font: inherit }
    .video { position: fixed; width: 100vw; height: 100vh; left: 50%; transform: translateX(-50%); display: grid; place-content: center; background: #000; color: #fff; font-size: 30px }
    [hidden] { display: none }
  </style><div class="video" hidden></div><p>${kind} <select>${ENDINGS.map((ending) => `<option>${ending}</option>`).join('')}</select> <span></span></p>`
  const [video, choice, told] = ['.video', 'select', 'span'].map((name) => inside.querySelector<HTMLSelectElement>(name)!) as [
    HTMLElement,
    HTMLSelectElement,
    HTMLElement,
  ]
  choice.value = videos.next
  choice.onchange = () => {
    videos.next = choice.value as typeof videos.next
    sessionStorage.setItem(CHOICE, videos.next)
  }
  videos.onScreen = (playing) => {
    video.hidden = !playing
    video.textContent = `a video, ${videos.length / 1000} s: ${videos.next}`
  }
  setInterval(() => (told.textContent = note()), 1000)
  document.addEventListener('DOMContentLoaded', () => document.documentElement.append(panel))
  for (const type of ['pointerdown', 'mousedown', 'click', 'keydown']) {
    addEventListener(type, (event) => (!video.hidden || event.target === panel) && event.stopImmediatePropagation(), true)
  }
}
