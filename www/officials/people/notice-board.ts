import { type QuarterStamp, stampNow, today } from '../../core/calendar'
import { clamp } from '../../core/keepers'
import { barred, html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { borrowsSeat } from '../../core/reign/in-exile'
import { flagsHold } from '../../core/saves/check'
import { record } from '../../core/saves/shapes'
import { afterVideo } from '../../core/shell/decision'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { forgetWith, S } from '../../core/state'
import { ifVideos } from '../../core/videos/offered'
import { _fxDrawCandidates, _fxRecruit, type TalentCandidate } from './candidates'

// Three notices hang before the palace, each with a man behind it. The emperor turns one, once a quarter; a watched video
// turns another.

interface Card {
  man: TalentCandidate
  /** once it is turned: how able he seems */
  turned?: string
}
let cards: Card[] = []
let videoUsed = false
forgetWith(() => {
  cards = []
  videoUsed = false
})

const VIDEOS_A_DAY = 5
const ONE_ONLY = '每榜只揭一人——其余二榜，付之东流。'
const chosen = (): boolean => cards.some(({ turned }) => turned)

export function openFangxian(): void {
  if (S.flags.fxAt === stampNow()) return tip('本季已张榜求贤——榜文初张，应者方集，下季再揭。')
  cards = _fxDrawCandidates(3, false).map((man) => ({ man }))
  videoUsed = false
  showBoard()
}

function showBoard(): void {
  const more = chosen() && !videoUsed && cards.some(({ turned }) => !turned)
  modal({
    kind: 'notice-board',
    title: '揭榜访贤',
    refresh: showBoard,
    body: html`<p class="read">诏求贤于草泽——榜文三道，张于${borrowsSeat() ? '宫' : '奉天'}门外，应诏者各怀其才。<b>陛下亲揭一榜</b>，其人即列朝班${ifVideos(html`；或看广告，多揭一榜`)}。每季张榜一回。</p>
      <p class="note">荐语即其人：娴于兵事、火器、骑射者，揭之即入【军门】授武职候用；钱谷律历之才则列文班。</p>
      <ul class="rows">${cards.map(shown)}</ul>
      ${more && ifVideos(html`<button class="btn" ${on('fxAdPick')}>看广告 · 多揭一榜</button>`)}`,
    acts: html`<button class="btn" ${on('openOfficials')}>且去</button>`,
  })
}
function shown({ man, turned }: Card, i: number): Markup {
  const { name, tr } = man
  if (turned) return html`<li><p><b>${name}</b> · ${turned}<small>${tr}</small></p></li>`
  return html`<li><p><b>第${'一二三'.charAt(i)}榜</b><small>荐语：${tr.slice(0, 8)}…</small></p>
    <button class="btn told" ${on('fxPick', i)} ${barred(chosen() ? ONE_ONLY : '')}>揭此榜<small>揭榜方知其人</small></button></li>`
}

export function fxPick(i: number): void {
  const card = cards[i]
  if (!card || card.turned) return
  if (chosen()) return tip(ONE_ONLY)
  turn(card)
}

export function fxAdPick(): void {
  if (!chosen() || videoUsed) return
  if (cards.every(({ turned }) => turned)) return tip('三榜俱揭。')
  if (videosToday() >= VIDEOS_A_DAY) return tip('今日揭榜已五应——榜下应诏者渐稀，明日再张。（广告多揭一日五回）', 4200)
  afterVideo(1, { slot: '访贤 · 多揭一榜', unwatched: '广告未观毕。' }, () => {
    const next = cards.find(({ turned }) => !turned)
    if (!next || videoUsed) return
    S.flags._fxAdDay = { d: today(), n: videosToday() + 1 }
    videoUsed = true
    turn(next)
  })
}
const videosToday = (): number => (S.flags._fxAdDay?.d === today() ? S.flags._fxAdDay.n : 0)

function turn(card: Card): void {
  S.flags.fxAt = stampNow()
  card.turned = _fxRecruit(card.man, false)
  clamp()
  ops.save?.()
  showBoard()
}

flagsHold({ _fxAdDay: record({ d: '', n: 0 }) })
declare module '../../core/state' {
  interface Flags {
    /** the quarter in which a notice was last turned */
    fxAt: QuarterStamp
    /** how many were turned for a video, on which day */
    _fxAdDay: { d: string; n: number }
  }
}
