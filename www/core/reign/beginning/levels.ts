import { html, on } from '../../markup'
import { showPage } from '../../shell/places'
import type { Difficulty } from '../record'
import { DIFFICULTY } from '../talents'
import { toTitle } from './back'
import { openTalentDraw } from './lots-screen'
import { beginReign } from './making'

/** the same land in four lights */
const PICTURES: Readonly<Record<Difficulty, string>> = {
  easy: '十五省俱明',
  normal: '陕西已暗',
  hard: '北方诸省起火',
  iron: '天下几乎全暗',
}
const LEVELS = Object.keys(DIFFICULTY) as Difficulty[]

/** no talents, no treasures, no tree */
let pledged = false

export function showDifficulty(): void {
  pledged = false
  drawLevels()
}
export function toggleBaishen(): void {
  pledged = !pledged
  drawLevels()
}
function drawLevels(): void {
  showPage(
    'beginning',
    html`<main class="page choose" aria-labelledby="asked"><h1 id="asked">选择你的江山</h1>
      <div class="levels">${LEVELS.map((level) => {
        const { name, desc } = DIFFICULTY[level]
        return html`<button class="level" ${on('chooseDiff', level)}><img src="assets/levels/${level}.webp" alt="${PICTURES[level]}"><b>${name}</b><small>${desc}</small></button>`
      })}</div>
      <div class="pledge"><button class="btn" aria-pressed="${String(pledged)}" ${on('toggleBaishen')}>白身之约 · 不依天命（${pledged ? '已立' : '未立'}）</button>
        <p class="note">立约者：此世无三签之卜、不启秘宝旧藏、天赋树诸加成尽封——挽狂澜于既倒，全仗陛下圣躬。以此身成大胜（复辽、靖漠北、致中兴）者，图鉴特标「力挽狂澜」。</p></div>${toTitle}</main>`,
  )
}

export function chooseDiff(level: Difficulty): void {
  if (pledged) beginReign(level, 'pledged')
  else openTalentDraw(level)
}
