import { log } from '../guard'
import { barred, html, type Markup, on } from '../markup'
import { offer } from '../ops'
import { tip } from '../shell/notice'
import { modal, windowShown } from '../shell/windows'
import { reigning, S } from '../state'
import { _kouling, _saveEncodeSmart } from './codes'
import { _isLiveIronman } from './found'
import { save } from './save'
import { cutIntoSegments, LONGEST_PIECE } from './segments'

// The player copies his reign out of the game: as one code, or a long one piece by piece.

/** a long code on its way out: its pieces, and the one in hand */
let _segExp: { pieces: string[]; at: number; word: string; length: number } | null = null

/** An iron reign is told what moving means, each time anew. */
async function exportSaveCode(toldOfIron = false): Promise<void> {
  if (_isLiveIronman(S) && !toldOfIron) return showIronMove()
  if (!reigning() || S.dead) return tip('无进度可抄。')
  save()
  const opened = windowShown()
  const code = await _saveEncodeSmart(S).catch((error) => log('save code', error))
  if (!code) return tip('密文生成失败。')
  if (windowShown() !== opened) return // he has gone on to something else meanwhile
  if (code.length <= LONGEST_PIECE) return showCode(code)
  _segExp = { pieces: cutIntoSegments(code), at: 0, word: _kouling(code), length: code.length }
  segExpDraw()
}

function showIronMove(): void {
  modal({
    kind: 'ironMove',
    title: '铁案之局 · 抄匣搬家',
    body: html`<p class="read">铁案向例不抄密匣——史笔不可私改。然换机换端是正经事，不可开此路便绝了铁案之局的生路。</p>
      <p class="read">今开一线：<b>密文照抄，本机此局仍是铁案</b>；唯他端读入之档<b>即卸铁案之名与难，降为寻常之局</b>（本属客籍，荣誉向不入账）——防的是抄档重来之弊。</p>
      <p class="read">只为换机搬家者，请便。</p>`,
    acts: html`<button class="btn" ${on('showSaveManager')}>且止</button><button class="btn main told" ${on('exportSaveCode', true)}>抄出密匣 · 他端降为寻常局<small>本机铁案不动分毫</small></button>`,
  })
}

function showCode(code: string): void {
  const word = _kouling(code)
  showBox({
    heading: '抄存档',
    how: html`<p class="note">全选复制此段密文（共 ${code.length} 字），粘到备忘录、微信收藏皆可。他日换机或存档被清，于「读密文」粘贴即可续档。</p>
      <p class="note">新密文再度瘦身：官员传记不抄（读档自动补回）、履历取近六条、日志取近六十条，较旧式短者过半；旧密文仍可读档，互不碍事。</p>
      <p class="note">密匣口令 <b>${word}</b> ——口令随密文一并抄下：他日续档时口令不合，即知密文抄漏了字。</p>`,
    text: code,
    acts: html`<button class="btn" ${on('showSaveManager')}>返回</button><button class="btn main" ${on('copySaveCode')}>一键复制</button>`,
  })
}

function segExpDraw(): void {
  if (!_segExp) return
  const { pieces, at, word, length } = _segExp
  const which = at + 1
  const count = pieces.length
  showBox({
    heading: `分段抄录（第 ${which} / ${count} 段）`,
    how: html`<p class="note"><b>分三步，照做就行</b>：① 点下方【复制本段】→ ② 打开微信「文件传输助手」粘贴发出（每段发一条，连发即可，不用合并）→ ③ 回来点【下一段】重复，直到 ${count} 段发完。</p>
      <p class="note">换机/换端后：进「读密文」，把那些段<b>逐段粘贴</b>——粘一段点一次「校验并续档」，机器自己缝起来，粘齐自动续档（可分多次、隔日再粘）。</p>
      <p class="note">当前是第 <b>${which}</b> 段，共 <b>${count}</b> 段（全文 <b>${length}</b> 字）。全卷口令 <b>${word}</b>——抄漏一段它处立知。</p>`,
    text: pieces[at]!,
    acts: html`<button class="btn" ${on('showSaveManager')}>返回</button>
      <button class="btn" ${on('segExpNav', -1)} ${barred(at ? '' : '已是第一段。')}>← 上一段</button>
      <button class="btn" ${on('segExpNav', 1)} ${barred(which < count ? '' : '已是末段。')}>下一段 →</button>
      <button class="btn main" ${on('copySaveCode')}>复制第 ${which} 段（共 ${count} 段）</button>`,
  })
}
function segExpNav(step: number): void {
  if (!_segExp) return
  _segExp.at = Math.min(_segExp.pieces.length - 1, Math.max(0, _segExp.at + step))
  segExpDraw()
}

function showBox({ heading, how, text, acts }: { heading: string; how: Markup; text: string; acts: Markup }): void {
  modal({
    kind: 'saveCode',
    title: '存档密匣',
    label: `存档密匣 · ${heading}`,
    body: html`<h3>${heading}</h3>${how}<textarea class="code" id="codeBox" rows="4" readonly aria-label="存档密文">${text}</textarea>`,
    acts,
  })
}

// ---- to the clipboard

async function copySaveCode(): Promise<void> {
  const box = document.querySelector<HTMLTextAreaElement>('#codeBox')
  if (!box) return tip('密匣未开。')
  const text = box.value
  const word = _segExp?.pieces.includes(text) ? _segExp.word : _kouling(text)
  const copied = copyByHand(box)
  const clipboard = navigator.clipboard as Clipboard | undefined
  const written = clipboard?.writeText && (await clipboard.writeText(text).then(yes, no))
  if (!copied && !written) return tip(`复制未成的样子——请长按密文手动全选复制，以口令「${word}」核对。`, 5200)
  const back = clipboard?.readText ? await clipboard.readText().catch(() => null) : null
  if (back === null) tip(`已复制——请务以口令「${word}」核对，缺字即须重抄。`, 4200)
  else if (back === text) tip(`已抄录入怀（${text.length} 字）——口令「${word}」一并记下。`, 3600)
  else tip(`已复制，但回读字数不合——请再点一次，或手动全选复制，务以口令「${word}」核对。`, 5200)
}
const yes = () => true
const no = () => false

/** the way of older web views, which have no clipboard to write to, or refuse it */
function copyByHand(box: HTMLTextAreaElement): boolean {
  try {
    box.select()
    return document.execCommand('copy')
  } catch {
    return false
  }
}

const operations = { exportSaveCode, segExpNav, copySaveCode }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
