import { clamp } from '../../core/keepers'
import { html, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { whoIsChiefNow } from '../register/cabinet'
import { effPos } from '../register/holding'
import { nameOf } from '../register/names'
import { freeOfficial } from '../register/out-of-office'
import { showDiaodu } from './transfers'

// Whoever waits in vain may retire: home for good, or at call in the capital.

export function diaoduRetire(id: string): void {
  const official = freeOfficial(id)
  if (!official) return
  if (official.retired || /致仕归田|致仕在京听用/.test(official.pos ?? '')) return tip('其人已致仕矣。')
  modal({
    kind: 'retiring',
    owner: id,
    title: '赐致仕',
    label: `赐致仕 · ${official.name}`,
    size: 'small',
    dismiss: showDiaodu,
    body: html`<h3>赐致仕 · ${official.name}</h3>
      <p class="read"><b>${official.name}</b>（${effPos(official)}）久候阙下。归田者不再支俸，从此离朝，非特诏不起；在京听用者支半俸，居京邸以备顾问，随宣随至。</p>
      <button class="deed" ${on('diaoduRetireDo', id, 'tian')}><b>归田荣归</b><small>赐金驰驿（按品1~4万）· 其人感念皇恩，忠+5~9 · 不支俸、不现朝堂</small></button>
      <button class="deed" ${on('diaoduRetireDo', id, 'jing')}><b>在京听用</b><small>太仓−1万 · 忠+3 · 支半俸随宣随起——宿将老臣留备顾问之道</small></button>`,
    acts: html`<button class="btn" ${on('userDismissModal')}>且留之</button>`,
  })
}

export function diaoduRetireDo(id: string, mode: 'tian' | 'jing'): void {
  const official = freeOfficial(id)
  if (!official) return
  const { neigeId } = S
  const atCall = mode === 'jing'
  const refusal = atCall ? ops._grantRetireJing!(official) : ops._grantRetire!(official)
  if (refusal) return tip(refusal)
  clamp()
  ops.save?.()
  showDiaodu()
  const risen = whoIsChiefNow(neigeId)
  const granted = `${nameOf(official)}三疏乞休，陛下温旨许之——`
  if (atCall) tip(`${granted}致仕而居京邸听用（太仓−1万），支半俸备顾问：朝廷有事，随宣随起。${risen}`, 4200)
  else tip(`${granted}赐金驰驿，荣归故里。自此不为朝堂之人，亦不支俸。${risen}`, 3600)
}
