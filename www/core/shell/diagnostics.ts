import { draw } from '../draw'
import { html, type Markup, NOTHING, on } from '../markup'
import { offer, ops } from '../ops'
import { container } from '../platform'
import { reigning, S } from '../state'
import { _bootErrs } from './errors'
import { place } from './places'

// Behind the build's name, five taps deep: what a player's device can say about a fault that nobody else sees.
const MZCZ_BUILD = 'v315'
/** Written to only while somebody hunts a fault of touch. */
const _dbgTouchLog: string[] = []

/** the line that names this edition of the game */
export const edition = (): Markup => html`霜阶残烛 · v2.1.15 · <button id="buildTag" class="build" ${on('tapBuildTag')}>${MZCZ_BUILD}</button>`

let taps = 0
let tappedAt = 0
function tapBuildTag(): void {
  const now = Date.now()
  taps = now - tappedAt > 2000 ? 1 : taps + 1
  tappedAt = now
  if (taps < 5) return
  taps = 0
  showDiagnosis('复制全部')
}

function showDiagnosis(copy: string): void {
  draw(
    place('panel'),
    html`<div class="diagnosis" ${on('closeDiagnosis')}>${findings().join('\n')}<br><button class="btn" ${on('copyDiagnosis')}>${copy}</button></div>`,
  )
}
/** False when it was not open. */
export function closeDiagnosis(): boolean {
  const open = place('panel').hasChildNodes()
  draw(place('panel'), NOTHING)
  return open
}

const yes = (value: unknown): string => (value ? '是' : '否')
const there = (value: unknown): string => (value ? '有' : '无')
const orNone = (lines: readonly string[], none = '（无）'): readonly string[] => (lines.length ? lines : [none])

function findings(): string[] {
  const { innerWidth: width, innerHeight: height, devicePixelRatio: density = 1, navigator: browser } = window
  const turned = document.body.classList
  const touch = 'ontouchstart' in window || browser.maxTouchPoints > 0
  const host = container()
  return [
    '触诊台（点【复制】全抄给作者；点空白处关闭）',
    `build=${MZCZ_BUILD} game=${'startIntro' in ops ? '活' : '死/未载入'}`,
    `UA=${(browser.userAgent || '?').slice(0, 90)}`,
    `巡检= 视口 ${width}x${height} · 密度 ${density} · 比 ${(width / Math.max(1, height)).toFixed(2)}` +
      ` · 假横 ${yes(turned.contains('fake-land'))} · 假竖 ${yes(turned.contains('fake-port'))}` +
      ` · 竖屏模 ${yes(turned.contains('portrait-mode'))} · 触屏 ${yes(touch)}`,
    `云端= tap:${there(host)} 云库:${there(host?.getCloudSaveManager)} 文库:${there(host?.getFileSystemManager)} 仓道:${there(host?.env?.USER_DATA_PATH)}`,
    '— 启动报错 —',
    ...orNone(_bootErrs),
    '— 档中旧错（随存档携带） —',
    ...orNone((reigning() && S.flags._errLog) || []),
    '— 触摸日志 —',
    ...orNone(_dbgTouchLog, '（尚无触摸事件）'),
  ]
}

async function copyDiagnosis(): Promise<void> {
  const copied = await copyText(place('panel').textContent ?? '')
  if (place('panel').hasChildNodes()) showDiagnosis(copied ? '已复制' : '复制未成——长按全选手抄')
}

/** False when neither of the platform's two ways works. */
async function copyText(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text)
    return true
  } catch {
    return copyByHand(text)
  }
}
function copyByHand(text: string): boolean {
  const field = document.createElement('textarea')
  field.value = text
  field.style.cssText = 'position:fixed;opacity:0'
  document.body.append(field)
  field.select()
  try {
    return document.execCommand('copy')
  } catch {
    return false
  } finally {
    field.remove()
  }
}

const operations = { tapBuildTag, closeDiagnosis, copyDiagnosis }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
