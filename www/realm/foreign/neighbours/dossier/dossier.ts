import { html, type Markup } from '../../../../core/markup'
import { isQing } from '../../../../core/reign/later-jin'
import { southernScenario } from '../../../../core/reign/south'
import { portrait } from '../../../../core/shell/pictures'
import { modal } from '../../../../core/shell/windows'
import { S } from '../../../../core/state'
import { dominionOf, isGoverned } from '../../names'
import { faceNamed } from '../faces'
import { type Camp, FOREIGN_CAMPS, FOREIGN_FIGS, type ForeignFig } from './figures'
import { hasDied, isAbout } from './living'

const TIERS = [
  [85, '虚实尽窥'],
  [65, '评骘可凭'],
  [45, '兼知本末'],
  [25, '粗知名姓'],
  [0, '耳目未通'],
] as const

export function showForeignFigs(): void {
  const at = TIERS.findIndex(([from]) => S.intel >= from)
  const tier = TIERS.length - 1 - at
  modal({
    kind: 'foreign-figures',
    title: '异国档案',
    label: '异国档案 · 他国文武',
    size: 'wide',
    refresh: showForeignFigs,
    body: html`<h3>异国档案 · 他国文武</h3>
      <p class="entry">厂卫耳目 <b>${Math.round(S.intel)}</b>——档案明昧：<b>【${TIERS[at]![1]}】</b><br>缇骑四出，细作远探，异国君臣之本末、秉性、虚实，随耳目渐深一一开卷。知彼知己，百战不殆。</p>
      ${(Object.keys(FOREIGN_CAMPS) as Camp[]).map((camp) => section(camp, tier))}
      ${tier === 0 && html`<p class="entry note">厂卫羸弱，耳目不出关隘——异国之事，惟塘报传闻二三。振厂卫（【厂卫】页整饬），耳目二十五以上，档案渐明。</p>`}`,
  })
}

/** Taken in battle or won over, he has left his camp for good. */
const hasLeft = (name: string): boolean => !!S.prisoners?.some((held) => held.name === name) || S.officials.some((official) => official.name === name)

/** What is governed by magistrates of ours is abroad no more; the Dutch have left Taiwan whatever became of it. */
const LANDS: { readonly [camp in Camp]?: string } = { qing: '后金', meng: '察哈尔部', chao: '朝鲜', wo: '日本' }
const isOurs = (camp: Camp): boolean => (camp === 'hm' ? !!dominionOf('台湾') : isGoverned(LANDS[camp] ?? ''))

function section(camp: Camp, tier: number): Markup | false {
  if (isOurs(camp)) return false
  const isOfNow = ({ n, y: [born, died] }: ForeignFig): boolean => born <= S.year + 6 && (died >= S.year - 1 || isAbout(n))
  const listed = FOREIGN_FIGS.filter((figure) => figure.camp === camp && isOfNow(figure) && !hasLeft(figure.n))
  return listed.length > 0 && html`<h4>${FOREIGN_CAMPS[camp]}</h4><ul class="people twos">${listed.map((figure) => card(figure, tier))}</ul>`
}

function card({ n, role, crowned, bio, ev, mil }: ForeignFig, tier: number): Markup {
  const title = (crowned && (isQing() || southernScenario()) && crowned) || role
  const dead = hasDied(n)
  const gone = dead && html` <b class="tag">殁</b>`
  if (!tier && !/[主汗王]/.test(title))
    return html`<li class="person"><i class="face"></i><strong>□□□</strong>${gone}<span>番役未至其地，名姓未详——但闻其营中有此一等人物。</span></li>`
  return html`<li class="person ${dead && 'dead'}">${portrait(faceNamed(n), n)}
    <strong>${n}${dead && '（已殁）'}</strong>${gone}<span><b>${title}</b></span>
    ${tier === 1 && html`<span>（耳目渐深，可窥本末）</span>`}
    ${tier >= 2 && html`<span>${bio}</span>`}
    ${tier >= 3 && html`<span><b>厂卫评：</b>${ev}</span>`}
    ${tier >= 4 && html`<span><b>兵备虚实：</b>${mil}</span>`}</li>`
}
