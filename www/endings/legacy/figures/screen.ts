import { html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { figFallbackPortrait, PORTRAIT_EXISTS, pathTo } from '../../../core/reign/portraits'
import { portrait } from '../../../core/shell/pictures'
import { showPage } from '../../../core/shell/places'
import { closeModal } from '../../../core/shell/windows'
import { reigning, S } from '../../../core/state'
import { _posIdle } from '../../../officials/register/out-of-office'
import { FATE_COLORS, FIG_BOARDS } from '../../figure-boards'
import { showCodex } from '../codex'
import { showShiguan } from '../history-hall/screen'
import { type Figure, HIST_FIGURES, PRINCES } from './persons'

// A gallery of those who lived through the fall of the dynasty. All of it is open from the first start.

type Board = (typeof FIG_BOARDS)[number]
const isEmperor = ({ tag }: Figure): boolean => tag === '殉国帝王'
const CARDS: Readonly<Record<Board, readonly Figure[]>> = {
  宗藩诸王: [...HIST_FIGURES.filter(isEmperor), ...PRINCES],
  勋贵文武: HIST_FIGURES.filter((figure) => !isEmperor(figure)),
}
const SUMMARY: Readonly<Record<Board, () => Markup>> = {
  宗藩诸王() {
    const met = (fate: Figure['fate']): number => PRINCES.filter((prince) => prince.fate === fate).length
    const died = HIST_FIGURES.filter(isEmperor).length + met('殉国')
    return html`天潢枝叶，或殉或降——太祖封藩二十余国，鼎革之际结局各载于史。殉国者 <b class="lit">${died}</b> · 遇害 <b>${met('遇害')}</b> · 降清 <b>${met('降清')}</b> · 播迁 <b>${met('播迁')}</b>`
  },
  勋贵文武() {
    const cards = CARDS.勋贵文武
    const turned = cards.filter(({ tag }) => tag === '贰臣叛将').length
    return html`甲申前后，多少忠魂与贰臣——忠奸并列，皆载于正史。忠烈义士 <b class="lit">${cards.length - turned}</b> 人 · 贰臣 <b>${turned}</b> 人`
  },
}

const isBoard = (name?: string): name is Board => FIG_BOARDS.some((board) => board === name)

/** `seen` is whose page was open just now: the gallery goes on from there. */
function showFigures(name?: string, seen?: string): void {
  closeModal() // the history hall of a reign
  const board = isBoard(name) ? name : FIG_BOARDS[0]
  const tabs = FIG_BOARDS.map((tab) => html`<button aria-pressed="${String(tab === board)}" ${on('showFigures', tab)}>${tab}</button>`)
  showCodex(
    'figures',
    html`<h1>明 季 人 物 志</h1><div class="pick" role="group" aria-label="名册">${tabs}</div>`,
    html`<p class="note">${SUMMARY[board]()}</p><ul class="whos">${CARDS[board].map(card)}</ul>`,
    html`<button class="btn main" ${on('leaveFigures')}>✕ 返回</button>`,
  )
  if (seen) document.querySelector<HTMLElement>(`.figure[data-who="${CSS.escape(seen)}"]`)?.focus()
}
function leaveFigures(): void {
  if (!reigning() || S.dead) return ops.showTitle()
  ops.showMain?.()
  showShiguan()
}

const labelOf = ({ fate, tag = '忠烈文臣' }: Figure): string => fate ?? tag
const colourOf = ({ fate, tag }: Figure): string => FATE_COLORS[fate ?? (tag === '贰臣叛将' ? '降清' : '殉国')]
function faceOf(figure: Figure): Markup {
  const own = `hf_${figure.id}`
  const key = PORTRAIT_EXISTS.has(own) ? own : figFallbackPortrait(figure)
  return portrait(pathTo(key), figure.name, 'whole')
}
const card = (figure: Figure): Markup =>
  html`<li><button class="figure" data-who="${figure.id}" ${on('figureDetail', figure.id)}>${faceOf(figure)}
    <i class="tag" style="--c:${colourOf(figure)}">${labelOf(figure)}</i><strong>${figure.name}</strong>${figure.title}</button></li>`

function figureDetail(id: string): void {
  const figure = [...HIST_FIGURES, ...PRINCES].find((figure) => figure.id === id)
  if (!figure) return
  const board = CARDS.宗藩诸王.includes(figure) ? '宗藩诸王' : '勋贵文武'
  const here = inThisReign(figure)
  showPage(
    'figure',
    html`<main class="page portrayed">${faceOf(figure)}
      <article class="words body" id="told"><h1>${figure.name}<small>${figure.years}</small></h1>
        <p class="down"><b>${labelOf(figure)} · ${figure.title}</b></p>
        <p class="read"><b>史载：</b>${figure.bio}</p>${here && html`<p class="note">${here}</p>`}</article>
      <div class="acts"><button class="btn main" aria-describedby="told" ${on('showFigures', board, id)}>返回${board}</button></div></main>`,
  )
}
function inThisReign({ inGame, name }: Figure): string {
  if (!inGame || !reigning()) return ''
  const official = S.officials.find(({ id }) => id === inGame) ?? S.officials.find((each) => each.name === name) // the south has ids of its own
  if (!official) return '此人正史有传；若陛下经营得当，轮回之中或能共事。'
  if (official.dead) return '此人在本朝已然故去——史册之外，陛下来不及挽回。'
  const whereabouts = official.jailed ? '（系狱）' : _posIdle(official.pos) ? '（解任）' : '效力（在朝）'
  return `此人正在陛下朝中${whereabouts}——他的结局，这一世由你改写。`
}

export const figures = { showFigures, figureDetail, leaveFigures }
