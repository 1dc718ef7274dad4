import './card.css'
import { log } from '../../core/guard'
import { html, on } from '../../core/markup'
import { tip } from '../../core/shell/notice'
import { modal, windowsOpened } from '../../core/shell/windows'
import { type Card, cardOf } from './contents'
import { drawCard, fetchLetters, fetchScene } from './drawing'

/** The ending as one picture to save and show around. */
export async function warCard(eid: string, codex = false): Promise<void> {
  const asked = windowsOpened()
  const saving = matchMedia('(pointer: fine)').matches ? '右键点图片即可保存' : '长按图片即可保存'
  try {
    const card = cardOf(eid, codex)
    const [scene] = await Promise.all([fetchScene(card), fetchLetters(card)])
    const picture = draw(card, scene)
    if (asked !== windowsOpened()) return // the player has gone on meanwhile
    modal({
      kind: 'share-card',
      title: '战报既就 · 晒此一局',
      look: 'share-card',
      fresh: true,
      body: html`<img class="keepsake" src="${picture}" alt="${card.name}：${card.verse.join('')}">`,
      acts: html`<p class="note">${saving}——晒给同好，看看你的大明。</p><button class="btn main" ${on('userDismissModal')}>收 起</button>`,
    })
  } catch (error) {
    log('share card', error)
    tip('此机画布不备，战报未就——且以截屏代之。', 4200)
  }
}

/** Where the game is no web site, a card with a picture on it may be drawn, but not saved. */
function draw(card: Card, scene?: HTMLImageElement): string {
  try {
    return drawCard(card, scene)
  } catch (error) {
    if (!scene) throw error
    return drawCard(card)
  }
}
