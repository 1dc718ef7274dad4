import './men.css'
import { barred, html, type Markup, on } from '../../core/markup'
import { portraitSrc } from '../../core/reign/portraits'
import { southernScenario } from '../../core/reign/south'
import { carryOut, whyNotDone } from '../../core/shell/deed'
import { portrait } from '../../core/shell/pictures'
import { modal } from '../../core/shell/windows'
import { own, S } from '../../core/state'
import { inShort } from '../../officials/dossier/deed'
import { clan, isOurs, LORD } from '../clock/sea-lord'
import { isTaken } from '../owners'
import { seatCity } from '../seat'
import { CARDS, type Card } from './clan-cards'
import { isCaught } from './turncoats'

// The sea lord on one page: how he stands to the court, and what can be done about him.

export function showZheng(): void {
  if (!southernScenario()) return
  if (S.nmRegime !== 'longwu') return tell('海上 · 郑氏', own(ELSEWHERE, S.nmRegime ?? '')?.() ?? '')
  if (isOurs() && !lord()) {
    S.flags.nm_zhengGone = 1
    clan().ambition = 0
  }
  if (!isOurs()) return tell(TITLE, over())
  const cards = Object.keys(CARDS).map((number) => shown(number, CARDS[number]!()))
  modal({
    kind: 'sea-lord',
    title: TITLE,
    size: 'flanked',
    look: 'sea-lord',
    lit: '福建',
    refresh: showZheng,
    body: html`<div class="him">${portrait(portraitSrc(LORD, lord()), '郑芝龙', 'whole', LORD)}<div>${standing()}</div></div>
      <div class="cards">${cards.slice(0, FAVOURS)}</div>`,
    acts: html`${cards.slice(FAVOURS)}`,
  })
}
const TITLE = '平敌侯 · 郑芝龙'
/** The last two decide his fate, and lie at the thumb. */
const FAVOURS = 5
const lord = () => S.officials.find(({ id, dead }) => id === LORD && !dead)

function standing(): Markup {
  const { loyalty, ambition } = clan()
  const meter = (name: string, value: number): Markup => html`${name} <b>${value}</b><i class="meter" style="--v:${value}%"></i>`
  return html`<p>八闽的兵、饷、海、关，尽在此人之手。忠心是装的，野心是真的——你要做的不是信他，是<b>用他、防他、耗他、终夺其兵</b>。</p>
    <p class="hearts"><span>${meter('忠心', loyalty)}</span><span class="down">${meter('野心', ambition)}</span></p>
    ${isAboutTo() ? html`<p class="down">密匣来报：郑府夜里赶缝清旗。就在这一季！</p>` : html`<p class="note">忠心降至二十以下而野心逾九十——${isTaken('福建') ? '他便要解缆北去了' : '仙霞岭的关门就要开了'}。</p>`}`
}
/** The secret police read his letters: they know before the quarter is over. */
const isAboutTo = (): boolean => !!S.flags.nm_zhengWatched && clan().ambition >= 94 && clan().loyalty <= 10

function over(): string {
  if (!S.flags.nm_zhengBetrayed) return '郑氏兵权已归朝廷——闽海舟师，自此姓朱。'
  return isCaught('郑芝龙') ? '郑芝龙降清，缇骑已缉之归案。' : '郑芝龙已扬帆降清，舟师随之北去。其名在【贰臣榜】，可遣缇骑往缉。'
}

function shown(number: string, card: Card): Markup {
  const { title, verb, hint, played, danger } = card
  if (played) return html`<p class="card"><b>${title}</b><small>${played}</small></p>`
  const why = whyNotDone(card)
  return html`<button class="card ${danger && 'danger'}" ${on('nmZhengCard', Number(number))} ${barred(why)}><b>${title}</b><em>${why ? inShort(why) : verb}</em><small>${hint}</small></button>`
}
export function nmZhengCard(number: number): void {
  const card = southernScenario() && isOurs() && own(CARDS, String(number))?.()
  if (card) carryOut({ ...card, name: card.title, whyNot: card.played || card.whyNot }, showZheng)
}

const ELSEWHERE: Readonly<Record<string, () => string>> = {
  luwang: () =>
    `郑芝龙降清之念日深，闽海舟师非你所有。${S.flags.nm_seaCourt ? '张名振部就在舟山' : '舟山张名振部遥奉正朔'}——郑氏的事，轮不到${seatCity()}操心，也轮不到${seatCity()}沾光。`,
  yongli: () => '本朝册上没有平敌侯这个人。海船进港，照旧按料抽税，插谁的旗都一样。郑氏的事不劳陛下挂心，也不欠他人情。',
}
function tell(title: string, words: string): void {
  modal({
    kind: 'sea-lord',
    owner: 'told',
    title,
    size: 'small',
    body: html`<p class="read">${words}</p>`,
    acts: html`<button class="btn main" ${on('closeModal')}>知道了</button>`,
  })
}
