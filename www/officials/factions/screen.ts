import './factions.css'
import { html, type Markup } from '../../core/markup'
import { ops } from '../../core/ops'
import { fmtN } from '../../core/reign/figures'
import { portraitSrc } from '../../core/reign/portraits'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { backToCourt } from '../appointing/back-to-court'
import { membersByParty, type PartyCount, partyListNow, partyStat } from '../offices/parties'
import { type OfficePower, officePower } from '../offices/power'
import { _diFuxinList } from '../offices/trusted'
import { inOffice, nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { isFree } from '../register/out-of-office'
import { rivalry } from './book'
import { isUsed, leaderOf, USED, wayButton } from './dealing'

// The parties at court: how many they are, what their offices weigh, and what the emperor can do about it.

export function showParty(): void {
  if (ops._foldGate('党争局')) return
  const heat = fmtN(S.partyHeat)
  modal({
    kind: 'parties',
    title: '党 争 局',
    size: 'wide',
    look: 'below',
    back: backToCourt,
    refresh: showParty,
    body: html`<p class="heat">党争烈度：<b class="${heat >= 75 && 'down'}">${heat}/100</b><i class="meter ${heat >= 75 && 'down'}" style="--v:${heat}%"></i>${wordOf(heat)}。　国本：<b class="${
      S.guoben < 40 && 'down'
    }">${S.guoben}/100</b><i class="meter ${S.guoben < 40 && 'down'}" style="--v:${S.guoben}%"></i></p>
      ${camps()}${rivalry()}${devoted()}${newBlood()}${LESSON}`,
    acts: isUsed() ? html`<p class="note">${USED}</p>` : html`${(['long', 'tiaohe', 'qiang', 'fu', 'chang', 'jian'] as const).map(wayButton)}`,
  })
}
function wordOf(heat: number): string {
  if (heat >= 75) return '剑拔弩张——奏疏互为攻讦，政令多壅'
  if (heat >= 50) return '门户渐深，朝议多掣'
  return heat >= 28 ? '朋党之迹已露，尚可调和' : '朝纲粗安，门户未立'
}

// ---- side by side

function camps(): Markup {
  const stat = partyStat()
  const total = Object.values(stat).reduce((sum, { n }) => sum + n, 0) || 1
  const power = officePower()
  const members = membersByParty()
  return html`<ul class="camps">
    <li><b>门户</b><span>党魁</span><span>在朝</span><span>人数占比</span><span>均忠 / 均墨</span><span title="${POWER}">权势占比</span></li>
    ${partyListNow().map(([party, colour]) => stat[party] && camp(party, colour, stat[party], Math.round((stat[party].n / total) * 100), members[party] ?? [], power))}
    ${power.own > 0 && emperors(power.own)}</ul>`
}
const POWER =
  '权势之积：尚书+10、侍郎+5、巡抚+3、知府+2、知县+0.5（中立×0.6、齐楚浙×1.2，死节名臣不计）——占比≥四成：票拟渐被劫、政令九折；≥六成：「外廷但知有某党」大事件'

function camp(
  party: string,
  colour: string,
  { n, loy, graft }: PartyCount,
  share: number,
  members: readonly OfficialRecord[],
  power: OfficePower,
): Markup {
  const neutral = party === '中立'
  const leader = neutral ? undefined : leaderOf(members)
  const weight = power.share(party)
  return html`<li style="--n:${share};--c:${colour}">${
    leader
      ? html`<i class="bust"><img src="${portraitSrc(leader.id, leader)}" alt="" data-person="${leader.id}"></i>`
      : html`<i class="bust none">${neutral && '散员无党'}</i>`
  }<b>${party}</b><span>${leader ? nameOf(leader) : '—'}</span><span>${n} 员</span><span class="${!neutral && share >= 38 && 'down'}">${share}%${!neutral && sizeOf(share)}</span><span>${loy} / ${graft}</span><span class="${
    !neutral && weight >= 60 && 'down'
  }">${neutral ? '—' : `${weight}%`}</span></li>`
}
function sizeOf(share: number): string {
  if (share >= 55) return ' 极盛'
  if (share >= 45) return ' 独大'
  return share >= 38 ? ' 势大' : ''
}

/** Nobody's faction: it stands there and enters no settlement. */
function emperors(share: number): Markup {
  const hearts = S.officials.filter((official) => official._diXin && isFree(official)).length
  const trusted = _diFuxinList().length
  const count = [hearts && `倾心 ${hearts} 员`, trusted && `腹心 ${trusted} 员`].filter(Boolean).join(' · ') || '—'
  return html`<li style="--n:4;--c:#85600f"><b>帝党</b><span>陛下</span><span>${count}</span><span>—</span><span>—</span><span><strong>${share}%</strong></span></li>`
}

const MOST_NAMES = 12
const listed = (names: readonly string[]): string => names.slice(0, MOST_NAMES).join('、') + (names.length > MOST_NAMES ? ' 等' : '')
function devoted(): Markup {
  const hearts = S.officials.filter((official) => official._diXin && isFree(official)).map(nameOf)
  const trusted = _diFuxinList().map(({ o }) => `${nameOf(o)}（${inOffice(o)}）`)
  return html`${hearts.length > 0 && html`<p class="note">倾心帝室：${listed(hearts)}——其人派系仍书「中立」，然心已向阙（官员卡上见「倾心帝室」签）。</p>`}
    ${trusted.length > 0 && html`<p class="note">腹心居要：${listed(trusted)}——忠逾九十、皇威逾九十，其势归皇，不系于党。</p>`}`
}
function newBlood(): Markup | false {
  const drawn = S.flags._nbY === S.year ? Object.entries(S.flags._nb ?? {}) : []
  return drawn.length > 0 && html`<p class="note">今岁新血流向：${drawn.map(([party, count]) => `${party}+${count}`).join(' · ')}。</p>`
}

const LESSON = html`<details><summary>烈度、国本与御党之道</summary>
  <p class="note">人数占比定独大：三成八势大，四成五独大，五成五极盛。烈度高则国本日损，低则渐复；国本不足六十，朝会奏疏减一件，不足四十，真才裹足，不足二十，军中亦分门户，至于零，国亡于党。</p>
  <p class="note">调解立降烈度十二；剪其羽翼，压过三成三，往后每季自落二。新官先补弱党；一党连季独大，自有人相继离去。朝臣不足六员，则朝堂一空，皇威、文官、国本季季俱损。</p>
  <p class="note">权势占比以官职计，与人数是两本账：四成则票拟渐被劫，六成则外廷但知有某党。帝党只作牌面，不入结算。</p></details>`
