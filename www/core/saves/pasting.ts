import { html, on } from '../markup'
import { offer } from '../ops'
import { tip } from '../shell/notice'
import { modal, windowShown } from '../shell/windows'
import { S } from '../state'
import { welcomeGuest } from './arrivals'
import { _kouling, _saveDecodeSmart, canInflate, codeWithin } from './codes'
import { _isLiveIronman } from './found'
import { _segBufClear, collectSegments, holdsSegmentHead, segmentsHeld, stitchSegments } from './segments'

// The player pastes a code, whole or piece by piece, and plays on with the reign in it.

function importSaveCode(): void {
  if (_isLiveIronman(S)) return tip('铁案之局进行中——不可读入他档密文。')
  const { held, of } = segmentsHeld()
  modal({
    kind: 'pasteCode',
    title: '存档密匣',
    label: '存档密匣 · 读密文',
    body: html`<h3>读密文</h3>
      <p class="read">把先前抄录的存档密文粘贴于此。读取将覆盖当前进度，慎之。</p>
      <p class="note">分段密文（MZCZ2# 开头者）：逐段粘贴——粘一段点一次「校验并续档」，机器自会累收缝合；段齐即续档，可分多次、可隔日再来。</p>
      <textarea class="code" id="pasteBox" rows="4" placeholder="粘贴密文……（分段者逐段粘贴）" aria-label="存档密文"></textarea>
      ${held > 0 && html`<p>已收密文段：${held} / ${of || '?'} <button class="btn" ${on('forgetSegments')}>清空重收</button></p>`}`,
    acts: html`<button class="btn" ${on('showSaveManager')}>返回</button><button class="btn main" ${on('importSaveCodeDo')}>校验并续档</button>`,
  })
}
function forgetSegments(): void {
  _segBufClear()
  importSaveCode()
}

const pasteBox = (): HTMLTextAreaElement | null => document.querySelector('#pasteBox')

async function importSaveCodeDo(): Promise<void> {
  let text = pasteBox()?.value ?? ''
  // With every piece collected, an empty box means: go on with those.
  const inPieces = holdsSegmentHead(text) || (!text.trim() && segmentsHeld().held > 0)
  if (inPieces) {
    const code = wholeOf(text)
    if (!code) return
    text = code
  }
  const wrong = wrongCheckWord(text)
  if (wrong) return tip(`口令不合（应作「${wrong}」）——密文恐有缺字漏行，请重新完整抄录。`, 4600)

  const state = await _saveDecodeSmart(text)
  if (windowShown()?.kind !== 'pasteCode') return // he has walked away meanwhile
  if (state) return welcomeGuest(state, { from: '密文', arrived: inPieces ? _segBufClear : undefined })
  if (codeWithin(text)?.startsWith('LZ2') && !canInflate())
    return tip('此机 WebView 过旧，解不开新式密文——请换机或升级系统/微信后再读档（旧机抄出的密文仍可在此机读）。', 5200)
  if (inPieces) _segBufClear()
  tip('密文无效——恐有缺字漏行，请完整粘贴。')
}

/** Takes in the pasted pieces. The whole code once they are all there; until then the box is empty for the next one. */
function wholeOf(pasted: string): string | null {
  const wrong = pasted.trim() && collectSegments(pasted)
  const stitched = wrong ? { refused: wrong, ms: 4600 } : stitchSegments()
  if ('code' in stitched) {
    tip(`诸段缝合，口令相合——共 ${stitched.count} 段，正在续档……`, 3000)
    return stitched.code
  }
  tip(stitched.refused, stitched.ms)
  importSaveCode()
  const box = pasteBox()
  if (box) box.value = ''
  return null
}

/** A check word noted beside the code tells whether a letter got lost: then the right one. */
function wrongCheckWord(text: string): string | null {
  const noted = /口令\s*「?([^\s，。「」]{4})/.exec(text)?.[1]
  const code = codeWithin(text)
  if (!noted || !code || _kouling(code) === noted) return null
  return _kouling(code)
}

const operations = { importSaveCode, importSaveCodeDo, forgetSegments }
offer(operations)
type Operations = typeof operations
declare module '../ops' {
  interface Ops extends Operations {}
}
