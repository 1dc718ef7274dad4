import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { loadMeta, saveMeta } from '../../../core/saves/record'
import { tip } from '../../../core/shell/notice'
import { own } from '../../../core/state'
import { ifVideos } from '../../../core/videos/offered'
import { openCollection, toTitle } from '../codex'
import { plumBranch } from './plum'
import { TALENT_TREE, type TalentBranch } from './tree'

// What earlier lives have learned. Each level is felt from the next reading or the next reign on.

export function showTree(): void {
  const { points } = loadMeta()
  openCollection(
    'talents',
    html`<main class="page tree">
      <header class="head"><h1>天 赋 树</h1><p>历世修为，皆在此树。可用天赋点：<b>${points}</b></p></header>
      <div class="body" tabindex="-1">${Object.entries(TALENT_TREE).map(shownBranch)}</div>
      <div class="acts">${ifVideos(html`<button class="btn" ${on('watchAdTalent')}>看广告 · 先帝托梦（天赋点+1，日限三回）</button>`)}${toTitle}</div>
    </main>`,
  )
}
function shownBranch([id, branch]: [string, TalentBranch], row: number): Markup {
  const learned = loadMeta().tree[id] ?? 0
  return html`<section class="branch">${plumBranch(row, learned)}<h2>${branch.name}<small>${branch.desc}</small></h2>
    ${branch.levels.map((_, i) => node(id, branch, i, learned))}</section>`
}
function node(id: string, branch: TalentBranch, i: number, learned: number): Markup {
  const { cost, name, desc } = branch.levels[i]!
  if (i < learned) return html`<p class="node done"><span><i>已悟</i><b>${name}</b>${desc}</span></p>`
  const refusal = whyNotLearn(branch, i, learned)
  return html`<button class="node${!refusal && ' open'}" ${on('buyTalent', id)} ${barred(refusal)}><i>${cost} 点</i><b>${name}</b>${desc}</button>`
}
function whyNotLearn({ levels }: TalentBranch, i: number, learned: number): string {
  if (i > learned) return `须循序而进——先悟【${levels[learned]!.name}】，方及此重。`
  const { cost } = levels[i]!
  if (loadMeta().points >= cost) return ''
  return `天赋点不足——悟此重需 ${cost} 点${ops._adChanLive?.() ? '（看广告·先帝托梦，每日可增）' : ''}。`
}

export function buyTalent(id: string): void {
  const record = loadMeta()
  const learned = record.tree[id] ?? 0
  const next = own(TALENT_TREE, id)?.levels[learned]
  if (!next) return
  if (record.points < next.cost) return tip('天赋点不足。')
  record.points -= next.cost
  record.tree[id] = learned + 1
  saveMeta()
  tip(`悟得【${next.name}】：${next.desc}`)
  showTree()
}
