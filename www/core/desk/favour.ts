import { eraTextYear } from '../calendar'
import { html, type Markup, on } from '../markup'
import { ops } from '../ops'
import { fmtN } from '../reign/figures'
import { fledSouth, inSouth, southernScenario } from '../reign/south'
import { modal } from '../shell/windows'
import { S } from '../state'
import { FAVOUR_CLOSING, FAVOURS, type Favour } from './legend-texts'

// How every group stands to the throne, what moves it, and how far the restoration is.

export function showFavor(): void {
  modal({
    kind: 'favour',
    title: '天下好感',
    label: '天下好感 · 各方向背',
    size: 'wide',
    body: html`<div class="favours">${FAVOURS.map(({ title, meters }) => html`<section><h3>${title}</h3><ul>${meters.map(meter)}</ul></section>`)}</div>
    <p class="read">${FAVOUR_CLOSING}</p>
    ${officials()}
    ${victory()}`,
    acts: html`<button class="btn main" ${on('closeModal')}>知道了</button>`,
  })
}

/** How able the secret police is, and how far foreigners come: neither can turn on the throne. */
const HARMLESS: readonly Favour['key'][] = ['intel', 'foreign']
function levelWord(key: Favour['key'], value: number): { word: string; bad: boolean } {
  if (HARMLESS.includes(key)) return { word: value < 30 ? '低' : value < 60 ? '平常' : '高', bad: false }
  if (value < 15) return { word: '危殆——其祸立见', bad: true }
  if (value < 30) return { word: '怨望——百事打折', bad: true }
  return { word: value < 55 ? '平常' : value < 80 ? '和睦——用命' : '输诚——义助争输', bad: false }
}
function meter({ key, label, note }: Favour): Markup {
  const value = Math.round(S[key])
  const { word, bad } = levelWord(key, value)
  return html`<li><p><b>${label}</b> <strong>${value}</strong> <small class="${bad && 'down'}">· ${word}</small></p>
    <p class="meter${bad && value < 15 && ' down'}" style="--v:${Math.min(100, value)}%"></p>
    <p class="note">${note}</p></li>`
}

function officials(): Markup | false {
  if (!ops.avgGraft || !ops.avgLoyalty) return false
  const graft = ops.avgGraft()
  const loyalty = ops.avgLoyalty()
  return html`<section class="entry"><p>百官贪墨均 <b>${Math.round(graft)}</b>${leaks(graft)} · 百官忠心均 <b>${Math.round(loyalty)}</b>${loyalty < 40 && html`<b class="down">（州县软抗，政令打折）</b>`} · 党争烈度 <b>${fmtN(S.partyHeat)}</b></p>
    <p class="note">党争是两班人争谁说了算，不争事。烈度过六十，政事便拖；再往上，国本一季少似一季。【朝政▾·官员】的「党争局」能劝。</p>
    <p class="note">诛大贪，均数便降；新官入仕，又带回来。反制之道：【厂卫】巡查贪腐以压之，京察大计汰之，抄家立威——然皆有反弹，慎之。</p></section>`
}
function leaks(graft: number): Markup {
  if (graft > 45) return html`<b class="down">（十成钱粮实收不足八成，营缮浮冒、赈济渗漏）</b>`
  return html`${graft > 30 ? '（中饱时有，营缮赈济小有浮冒）' : '（吏治粗清，钱粮少有渗漏）'}`
}

/** no restoration is proclaimed before */
export const RESTORED_FROM = 1634
/** Whoever has seen no rising has put none down. */
function unrestNow(): string {
  const unrest = S.shaanxi ?? 0
  if (S.flags.sxRose || S.year >= RESTORED_FROM) return `…（陕乱 ${unrest.toFixed(1)}/5——点开陕西可查进退之由）`
  return '…（秦中尚未大乱）'
}

function victory(): Markup {
  const goal = (name: string, reached: unknown, still: string = '…'): Markup => html`<b>${name}</b> ${reached ? html`<b class="up">✓</b>` : still}`
  const between = (goals: Markup[]): Markup[] => goals.map((each, i) => html`${i > 0 && ' · '}${each}`)
  if (southernScenario()) {
    const stages = ['稳住阵脚', '偏安有成', '饮马长江', '大中兴'].map((name, i) => goal(name, S.nmMilestones?.[`m${i + 1}`]))
    return html`<section class="entry"><p>残局四阶：${between(stages)}</p><p class="note">逐阶而进，得阶即赏，不必一役毕其功。败亡之由，季末自有明账。</p></section>`
  }
  const quelled = (S.shaanxi ?? 0) < 1 && (S.flags.sxRose || S.year >= RESTORED_FROM)
  const when = S.year < RESTORED_FROM && !fledSouth() ? `诸事俱成，最早${eraTextYear(RESTORED_FROM)}可告中兴` : '达成即可中兴'
  const goals = [
    goal('光复辽东', S.flags.liaoRetaken),
    goal('安定陕西', quelled, unrestNow()),
    ...(inSouth() ? [goal('北伐复京', S.flags.beifa)] : []),
  ]
  const ahead = S.flags.jiashen ? '' : `${S.generation ? '' : '，不必熬到十七年'}。甲申时若流寇未平，仍有京师之危`
  return html`<section class="entry"><p>中兴条件：${between(goals)}</p><p class="note">${when}${ahead}。</p></section>`
}

declare module '../state' {
  interface GameState {
    /** the southern scenario's stages, m1 to m4 */
    nmMilestones?: Record<string, 1 | boolean | undefined>
  }
  interface Flags {
    beifa: boolean | 1
  }
}
