import { html, type Markup, on } from '../markup'
import { ops } from '../ops'
import { edition } from '../shell/diagnostics'
import { tip } from '../shell/notice'
import { orientPref } from '../shell/orientation'
import { BGM, sfxMuted } from '../shell/sound'
import { closeModal, modal } from '../shell/windows'
import { forgetWith, reigning, S } from '../state'
import { store } from '../store'

// How the player likes his game. What concerns the display travels with the reign, and the next new reign begins with it.

interface Setting {
  name: string
  about: string
  on: () => boolean
  /** other words than 开 and 关 */
  word?: () => string
  change: () => void
  /** what changes lies under the window */
  closes?: true
}
const SETTINGS: readonly Setting[] = [
  { name: '音乐', about: '主题与背景乐', on: () => !BGM.muted(), change: () => ops.toggleAudio() },
  { name: '音效', about: '更鼓、批红、战阵、钟锣之属', on: () => !sfxMuted(), change: () => ops.toggleSfx() },
  {
    name: '常朝议政',
    about: '简易：一页逐件批答（快）｜足戏：全屏廷辩、君臣交锋（戏足）',
    on: () => true,
    word: () => (fullCourt() ? '足戏中' : '简易中'),
    change() {
      S.flags.ccMode = fullCourt() ? 'simple' : 'full'
      keep()
    },
  },
  { name: '简略界面', about: '只留要紧的几屉，新玩家荐此', on: () => !!S.flags.simpleUI, change: toggleSimpleUI, closes: true },
  {
    name: '地图军牌',
    about: '各省兵力小牌——关掉则不挡省界点击',
    on: () => !S.flags.hideChips,
    change() {
      flip('hideChips')
      ops.showMain?.()
    },
    closes: true,
  },
  { name: '竖屏排布', about: '竖握手机则画面纵列', on: () => orientPref() === 'portrait', change: () => ops.toggleOrient(), closes: true },
  {
    name: '演出加速',
    about: '戳章、揭榜诸般动画减半——性急者宜',
    on: () => !!S.flags.fastAnim,
    change() {
      flip('fastAnim')
      applyDisplay()
    },
  },
]
const LETTERS = ['标准', '大', '特大', '小'] as const
const fullCourt = (): boolean => (S.flags.ccMode ?? 'full') === 'full'

export function showSettings(): void {
  modal({
    kind: 'settings',
    title: '设 置',
    body: html`<p class="note">所设即时生效。常朝、简略、军牌、加速、字号记在本机，新开一局沿用；这一局里改了，也写入本局。</p>
      <ul class="rows">${SETTINGS.map(row)}${letters()}</ul>
      <p class="note edition">${edition()}</p>`,
    acts: html`<button class="btn main" ${on('closeModal')}>退下</button>`,
  })
}
function row(setting: Setting, i: number): Markup {
  const isOn = setting.on()
  const word = setting.word?.() ?? (isOn ? '开' : '关')
  return html`<li><p><b>${setting.name}</b><small>${setting.about}</small></p><button class="btn" aria-label="${setting.name}：${word}" aria-pressed="${String(isOn)}" ${on('changeSetting', i)}>${word}</button></li>`
}
function letters(): Markup {
  const now = S.flags.fontSize ?? 0
  return html`<li><p><b>字号大小</b><small>眼力不济者宜「大」；久坐案前，宜「大」或「特大」</small></p>
    <div class="pick">${LETTERS.map((label, level) => html`<button aria-label="字号：${label}" aria-pressed="${String(level === now)}" ${on('chooseLetters', level)}>${label}</button>`)}</div></li>`
}

export function changeSetting(i: number): void {
  const setting = SETTINGS[i]!
  if (setting.closes) closeModal()
  setting.change()
  if (!setting.closes) showSettings()
}
export function chooseLetters(level: number): void {
  if (level === 1 || level === 2 || level === 3) S.flags.fontSize = level
  else delete S.flags.fontSize
  applyDisplay()
  keep()
  showSettings()
}
export function toggleSimpleUI(): void {
  flip('simpleUI')
  ops.showMain?.()
  tip(
    S.flags.simpleUI
      ? '简略模式：只留要紧的几屉——朝政/军务/宫闱/起居四屉+季末结算（微服在【起居▾】里）。欲观全览，【起居▾】再点此钮。'
      : '全览模式：六屉俱开——疆土/宫闱/厂卫诸务皆出。',
    4200,
  )
}
function flip(flag: 'simpleUI' | 'hideChips' | 'fastAnim'): void {
  if (S.flags[flag]) delete S.flags[flag]
  else S.flags[flag] = 1
  keep()
}
function keep(): void {
  ops.save?.()
  _prefsWrite()
}

/** What the next new reign begins with. */
function _prefsWrite(): void {
  if (!reigning()) return
  const { simpleUI, hideChips, fastAnim, fontSize } = S.flags
  const liked = {
    ccMode: S.flags.ccMode === 'simple' ? 'simple' : 'full',
    simpleUI: !!simpleUI,
    hideChips: !!hideChips,
    fastAnim: !!fastAnim,
    fontSize: fontSize === 1 || fontSize === 2 || fontSize === 3 ? fontSize : 0,
  }
  store.put('mzcz_prefs', JSON.stringify(liked))
}

/** Size of letters and pace of motion are sets of tokens; these two marks choose among them. */
function applyDisplay(): void {
  const flags = reigning() ? S.flags : {}
  document.documentElement.dataset.letters = String(flags.fontSize ?? 0)
  document.body.classList.toggle('fast-anim', !!flags.fastAnim)
}
forgetWith(applyDisplay)
