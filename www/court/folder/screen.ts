import { eraTextYear, seasonOf } from '../../core/calendar'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { asHere } from '../../core/reign/in-exile'
import { sfx } from '../../core/shell/sound'
import { closeModal, modal, windowShown } from '../../core/shell/windows'
import { S } from '../../core/state'
import { ifVideos } from '../../core/videos/offered'
import { AD_POINTS, whyNotReward } from '../../core/videos/reward'
import { rest } from '../debate/stage/after-debate'
import { toCome } from '../memorials/session'
import { _zheApply, _zheDaipi, broughtByEunuchs, trifles, whyNotAct } from './endorsing'
import { type Act, type FolderMemorial, hintOf, type Word } from './memorial'
import { _zheGen, zheWaiting } from './quarter'

// The covers side by side; opened, a leaf read upright from the right, and the word in vermilion set on its left margin.

function showZouzhe(): void {
  const isNew = zheWaiting() === undefined
  const memorials = _zheGen()
  if (isNew) {
    ops.save?.() // a killed app may not buy him others
    ops.showMain?.()
  }
  modal({
    kind: 'folder',
    title: '奏 折',
    look: 'covers',
    body: memorials.length
      ? html`${memorials.map(({ id, title, from }) => html`<button class="cover" ${on('_zheOpen', id)}><b>${title}</b><span>${from} 呈</span></button>`)}`
      : html`<p class="empty">本季折子俱已批讫——御前清净。</p>`,
    acts: html`${memorials.length > 0 && html`<p class="note">御前待批 · <b>${memorials.length}</b> 折</p>`}${courtWaits()}
      ${byEunuchs()}${memorials.length === 0 && byCandle()}${rest()}<button class="btn main" ${on('leaveZouzhe')}>退 下</button>`,
    refresh: showZouzhe,
  })
}
function leaveZouzhe(): void {
  closeModal()
  ops.showMain?.()
}
const byEunuchs = (): Markup | false => {
  const many = trifles().length
  return (
    many > 0 &&
    html`<button class="btn told" ${on('zheTrifles')}>司礼监代批杂折 ${many} 件<small>请安、祥瑞一并代批——${broughtByEunuchs()}</small></button>`
  )
}
const byCandle = (): Markup | false =>
  !whyNotReward(AD_POINTS._zheZhubing) &&
  ifVideos(html`<button class="btn told" ${on('_zheZhubing')}>秉烛再批<small>看广告·再呈两折</small></button>`)

// ---- one word here closes the memorial court of the quarter

const courtWaits = (): Markup | false => !S.courtDone && html`<p class="note down">案边❶的奏疏还没有听。这里落一笔朱，本季便不再进呈。</p>`

let goOn: (() => void) | null = null
/** He is asked once, as when he rises from the regular court. */
function unlessCourtWaits(back: () => void, answer: () => void): void {
  if (S.courtDone) return answer()
  goOn = answer
  const many = toCome()
  modal({
    kind: 'court-waits',
    title: '落 朱 ？',
    size: 'small',
    back,
    dismiss: ops.goBack,
    body: html`<p class="read">皇爷，案上的奏疏${many > 0 && `还有 ${many} 道`}没有批。折子上先落了朱，本季的朝会便算开过，奏疏也不再进呈。</p>`,
    acts: html`<button class="btn" ${on('openCourt')}>先批奏疏</button><button class="btn danger main" ${on('zheAgree')}>落 朱</button>`,
  })
}
function zheAgree(): void {
  goOn?.()
}
function zheTrifles(): void {
  unlessCourtWaits(showZouzhe, () => {
    _zheDaipi()
    showZouzhe()
  })
}

// ---- the leaf

function _zheOpen(id: string): void {
  const memorial = _zheGen().find((waiting) => waiting.id === id)
  if (memorial) layLeaf(memorial)
  else showZouzhe()
}

function layLeaf(memorial: FolderMemorial, word?: Word): void {
  const { id, title, acts, prov } = memorial
  const warned = !word && doubt(memorial)
  const text = html`<h2>${upright(title)}</h2>${columns(memorial)}`
  modal({
    kind: 'leaf',
    owner: id,
    title: '奏折',
    label: title,
    size: 'wide',
    look: warned ? 'fold doubted' : 'fold',
    unmarked: true,
    back: showZouzhe,
    dismiss: ops.goBack,
    lit: prov,
    body: word ? html`<div ${on('showZouzhe')}>${text}${ruling(word)}</div>` : text,
    acts: html`${warned}${acts.map((act, i) => answer(id, act, i, !!word))}`,
    refresh: () => _zheOpen(id),
  })
}
function answer(id: string, act: Act, i: number, answered: boolean): Markup {
  const refused = answered ? '' : whyNotAct(act)
  const hint = refused || hintOf(act)
  return html`<button class="btn told${!i && ' main'}" ${on('zheAnswer', id, i)} ${barred(refused)}${answered && html` disabled`}>${asHere(act[0])}${hint && html`<small>${hint}</small>`}</button>`
}

const HIGH = /((?:皇上|圣明|陛下|圣裁|圣览)[，。：；]?)/
/** One plain text for the ear; for the eye its columns, in which the emperor stands above everybody. */
function columns({ text, from }: FolderMemorial): Markup {
  const pieces = upright(text).split(HIGH)
  const shown = pieces.map((piece, i) => piece && (i % 2 ? html`<p class="high">${piece}</p>` : html`<p>${piece}</p>`))
  const season = `${upright(eraTextYear(S.year))}${seasonOf(S.quarter)}季`
  return html`<p class="unseen">${text}</p><div aria-hidden="true">${shown}</div><p class="sign">${season}　${from.replace(/司夜?进$/, '司')}顿首谨奏</p>`
}
const ruling = (word: Word): Markup =>
  html`<p class="ruling${word.length > 1 && ' long'}">${word}<span class="stamp" aria-hidden="true">钦此</span></p>`

/** Figures lie on their side in an upright column. */
const upright = (text: string): string =>
  text.replace(/\d+/g, (figure) => (text.includes(`${figure}年`) && figure === '1' ? '元' : inWords(Number(figure))))
function inWords(number: number): string {
  const digits = '零一二三四五六七八九'
  if (number > 99) return [...String(number)].map((digit) => digits[Number(digit)]).join('')
  const tens = Math.floor(number / 10)
  const ones = number % 10 || !tens ? digits[number % 10]! : ''
  return `${tens > 1 ? digits[tens] : ''}${tens ? '十' : ''}${ones}`
}

const SHARP_EYES = 60
/** What the secret police knew when it came. */
function doubt({ id, fake, iv = 0, _truthOut }: FolderMemorial): Markup | false {
  if (!fake || iv < SHARP_EYES) return false
  const report = !_truthOut && ifVideos(html`<button class="btn" ${on('_zheTruth', id)}>厂卫详报（看广告得真相）</button>`)
  return html`<div class="doubt"><p class="note down">厂卫按：其言过实，事有出入——陛下详之。</p>${report}</div>`
}

// ---- the word

const SEEN = 700
function zheAnswer(id: string, i: number): void {
  const memorial = _zheGen().find((waiting) => waiting.id === id)
  const act = memorial?.acts[i]
  if (!memorial || !act) return showZouzhe()
  const back = (): void => _zheOpen(id)
  unlessCourtWaits(back, () => {
    if (!_zheApply(memorial, act)) return
    sfx('yinzhang', 0.4)
    layLeaf(memorial, act[1])
    const leaf = windowShown()
    setTimeout(() => {
      if (windowShown() === leaf) showZouzhe()
    }, SEEN)
  })
}

export const operations = { showZouzhe, leaveZouzhe, zheAgree, zheTrifles, _zheOpen, zheAnswer }
