import { eraTextYear, SEASONS } from '../../../core/calendar'
import { draw } from '../../../core/draw'
import { html, type Markup, NOTHING, on } from '../../../core/markup'
import { press } from '../../../core/press'
import { inSouth, southernScenario } from '../../../core/reign/south'
import { courtyard } from '../../../core/shell/pictures'
import { place } from '../../../core/shell/places'
import { stage, stageOpen, turnStage } from '../../../core/shell/stage'
import { forgetWith, S } from '../../../core/state'
import { factionPower, NM_PARTY_LIST } from '../../../officials/offices/parties'
import { BRUSHES, brushes } from './rulings'

// The hall itself. It is drawn once and then only where something changes, so that faces stay, the next words come at once,
// and a screen reader hears them.

/** What lies before him: how it is drawn, what a tap anywhere does, and where the back key leads. */
export interface Page {
  draw: () => void
  /** a tap anywhere, Enter, space or an arrow */
  onward?: () => void
  back?: () => void
  /** what happens when a video has paid while it lay there; without this it is drawn anew */
  paid?: () => void
  /** a debate goes on: he cannot turn to another matter */
  debating?: true
}
let page: Page | null = null
export const openPage = (): Page | null => page
forgetWith(() => {
  page = null
})

const KIND = 'court'
export const onStage = (): boolean => stageOpen()?.kind === KIND
const part = (name: string): HTMLElement => place('stage').querySelector(name)!

export function openHall(leave: () => void): void {
  stage({
    kind: KIND,
    label: '常朝',
    body: html`<main class="stage court" style="background-image:url(${courtyard()})" ${on('ccOnward')}>
      <header class="lintel"></header><aside class="powers"></aside><ol class="ranks" aria-hidden="true"></ol>
      <section class="words"><div aria-live="polite"></div><button class="onward" ${on('ccOnward')}></button></section><div class="acts"></div></main>
      <section class="sheet agenda" role="dialog" tabindex="-1" hidden></section>`,
    dismiss: () => (page?.back ?? leave)(),
    refresh: () => {
      drawState()
      if (page) (page.paid ?? page.draw)()
    },
  })
}

/** Turns to another page. What he pressed to get here must not press what now lies under his finger. */
export function turnTo(next: Page): void {
  page = next
  layAside()
  offerAnswers(NOTHING)
  part('.onward').hidden = !next.onward
  part('.words').classList.toggle('goes', !!next.onward)
  next.draw()
  drawLintel()
  turnStage(goesOn && !next.onward)
  if (next.onward) part('.onward').focus({ preventScroll: true })
  else (part('.agenda:not([hidden])') ?? part('.acts h2') ?? place('stage')).focus({ preventScroll: true })
}
let goesOn = false
export function ccOnward(): void {
  goesOn = true
  try {
    page?.onward?.()
  } finally {
    goesOn = false
  }
}

const FORWARD = ['Enter', ' ', 'ArrowRight', 'ArrowDown']
document.addEventListener('keydown', (event) => {
  if (!onStage() || !page?.onward || !FORWARD.includes(event.key)) return
  if (!event.key.startsWith('Arrow') && (event.target as Element).closest?.('button')) return // it presses that button
  event.preventDefault()
  void press('ccOnward')
})

export const UNFINISHED = '廷辩未毕，点讲话框空白处续听。'
export const UNSAID = '满朝候着陛下开口，请先择一句。'

// ---- what hangs above

/** After everything that changes an account, a brush or a party. */
export function drawState(): void {
  drawLintel()
  renderCcPower()
}
function drawLintel(): void {
  const { year, quarter, partyHeat, treasury, people, authority } = S
  const left = brushes()
  const where = inSouth() ? '行在' : '皇极门'
  draw(
    part('.lintel'),
    html`<h1>常 朝</h1><p class="hall">${where} · 御门听政 · ${eraTextYear(year)}${SEASONS[quarter - 1]}</p>
    <p>烈度 <b>${Math.round(partyHeat)}</b> · 太仓 <b>${treasury}</b> · 民心 <b>${people}</b> · 皇威 <b>${authority}</b></p>
    <p class="brushes">朱批余 <b>${left}</b> 笔${Array.from({ length: BRUSHES }, (_, i) => html`<i class="${i >= left && 'spent'}"></i>`)}</p>
    <button ${on('ccAgenda')} ${page?.debating && html`aria-disabled="true" title="${page.onward ? UNFINISHED : UNSAID}"`}>奏 事</button><button ${on('ccRise')}>退 朝</button>`,
  )
}

const SHOWN = ['东林', '浙党', '齐党', '楚党', '中立', '阉余', '军门']
const RULES = 45

function renderCcPower(): void {
  const power = factionPower()
  const total = Object.values(power).reduce((sum, weight) => sum + weight, 0) || 1
  const shown = (southernScenario() ? NM_PARTY_LIST.map(([party]) => party) : SHOWN).filter((party) => power[party])
  const rows = shown.map((party) => {
    const share = Math.round((power[party]! / total) * 100)
    const look = share >= RULES && 'low'
    return html`<dt class="${look}">${party}</dt><dd class="${look}" style="--v:${share}%"></dd><dd class="of ${look}">${share}%${look && ' 独大'}</dd>`
  })
  draw(part('.powers'), html`<h2>朝堂之势</h2><dl class="rods">${rows}</dl>`)
}

// ---- words, answers, leaves

export function say(words: Markup, onward = '点屏续听 ›'): void {
  part('.words').hidden = false
  draw(part('.words > div'), words)
  draw(part('.onward'), html`${onward}`)
}
export const fallSilent = (): void => {
  part('.words').hidden = true
}
export const offerAnswers = (answers: Markup): void => draw(part('.court > .acts'), answers)

export interface Leaf {
  title: string
  body: Markup
  acts: Markup
}
/** A sheet in the hall, for what needs more room than words and a few answers. */
export function layLeaf({ title, body, acts }: Leaf): void {
  const leaf = part('.agenda')
  leaf.setAttribute('aria-label', title)
  draw(leaf, html`<header class="spine"><h2>${title}</h2></header><div class="body">${body}</div><div class="acts">${acts}</div>`)
  leaf.hidden = false
  part('.court').classList.add('waits')
}
function layAside(): void {
  part('.agenda').hidden = true
  draw(part('.agenda'), NOTHING)
  part('.court').classList.remove('waits')
}
