import { _q4, _q4Now, type QuarterNumber } from '../../../core/calendar'
import { clamp } from '../../../core/keepers'
import { barred, html, type Markup, on } from '../../../core/markup'
import { call, later, offer, ops } from '../../../core/ops'
import { chance } from '../../../core/random'
import { inSouth } from '../../../core/reign/south'
import { afterVideo, type Choice, type Filled, memorial } from '../../../core/shell/decision'
import { tip } from '../../../core/shell/notice'
import { refreshQuestion } from '../../../core/shell/questions'
import { S } from '../../../core/state'
import { afresh } from '../../../core/wordings'
import { _offShown } from '../../../officials/register/revealed'

// Three men without a degree answer the recruiting notice; one of them may join the army.

const ARRIVALS = [
  '募兵榜贴在营门外，三个人同时伸手，把它撕成了三片。都没有功名，也都说是自己先揭的。',
  '校场口那只石狮，挡路多年。今早它挪了地方，三个人坐在上头等开门，谁也不说是自己搬的。',
  '三个人在营门外守了一夜，哨兵赶了两回。天亮点名，他们跟着答应，答得比营里的还响。',
  '三个人同路走了十一天，到营门口才知道彼此都是来投军的。先前，都说自己是卖枣的。',
  '伙房报，今早多出三个人喝粥。问是哪一哨的，都说还没有哨。',
  '招兵的问怕什么。一个说不怕水，一个说不怕高；第三个看了看前两个，说不怕他们。',
  '营门前惊了一匹辕马。等众人回过神来，一个人抱着马颈，一个人顶着车辕，还有一个把孩子送回了母亲手里。',
] as const
const PARTINGS = [
  '三壮士长揖而去，自此不复来。',
  '三人各领了一顿饭，吃完，自己把碗洗了才走。',
  '三人走到街口，抱一抱拳，分了三个方向。',
  '三人谢过。走出很远，还有一个回头看了看营旗。',
]

/** as he stands in the question: his name is not told before he is taken */
type Volunteer = [name: string, ability: number, praise: string, born: number]

export function tryCaohao(): boolean {
  if (inSouth() || S.year < 1628) return false
  const { czAt } = S.flags
  if ((czAt && _q4Now() - _q4(czAt) < 2) || !chance(0.3)) return false
  S.flags.czAt = _q4Now()
  const men = ops._fxDrawCandidates(3, true).map(({ name, ab, tr, b }): Volunteer => [name, ab, tr, b ?? 0])
  memorial({ tag: '草泽 · 来投', title: '壮士揭榜来投', fill: call('volunteers', men, afresh('揭榜', ARRIVALS)) })
  return true
}

const hasJoined = ([name]: Volunteer): boolean => S.officials.some((official) => official.name === name)
const ONE_ONLY = '只纳一人——贪多则朝廷疑之。'
const LEAVE: readonly Choice[] = [
  { t: '皆不可用，遣之', hint: '一个也不要——草泽之人，谁知根底', act: call('sendVolunteersAway') },
  { t: '足矣，遣散余人' },
  { t: '余人已散' },
]

function volunteers(men: Volunteer[], arrival: string = ARRIVALS[0]): Filled {
  const joined = men.filter(hasJoined).length
  const videos = !!ops._adChanLive?.()
  return {
    scene: '', // the words would choose an examination
    body: html`<p class="read">${arrival}陛下可留一人入军${videos && '；或看广告，多留一人'}。</p>
      <ul class="rows">${men.map((man, i) => shown(men, man, i, joined))}</ul>
      ${videos && joined === 1 && html`<button class="btn" ${on('czAdPick', men)}>看广告 · 多纳一人</button>`}`,
    choices: [LEAVE[Math.min(joined, 2)]!],
  }
}
function shown(men: Volunteer[], man: Volunteer, i: number, joined: number): Markup {
  const [name, ability, praise] = man
  if (hasJoined(man)) return html`<li><p><b>${name}</b> · 才 ${_offShown({ ability }, 'ability')}<small>${praise}</small></p></li>`
  return html`<li><p><b>${'甲乙丙'.charAt(i)}号壮士</b><small>${praise.slice(0, 9)}…</small></p>
    <button class="btn told" ${on('czPick', men, i)} ${barred(joined ? ONE_ONLY : '')}>纳此人<small>${joined ? '只纳一人' : '纳之方知其人'}</small></button></li>`
}

function czPick(men: Volunteer[], i: number): void {
  if (men.some(hasJoined)) return tip(ONE_ONLY)
  if (men[i]) enlist(men[i])
}
function czAdPick(men: Volunteer[]): void {
  const next = men.find((man) => !hasJoined(man))
  if (!next) return tip('三壮士俱已收录。')
  afterVideo(1, { slot: '草泽 · 多纳一人', unwatched: '广告未观毕。' }, () => {
    enlist(next)
    refreshQuestion()
  })
}
function enlist([name, ab, tr, born]: Volunteer): void {
  ops._fxRecruit({ name, ab, tr, rare: ab >= 82, ...(born && { b: born }) }, true)
  clamp()
  ops.save?.()
}
const sendVolunteersAway = (): void => tip(afresh('壮士辞去', PARTINGS))

const operations = { czPick, czAdPick }
offer(operations)
const kept = { volunteers, sendVolunteersAway }
later(kept)
type Kept = typeof kept
type Operations = typeof operations

declare module '../../../core/ops' {
  interface Ops extends Operations, Kept {}
}
declare module '../../../core/state' {
  interface Flags {
    czAt: QuarterNumber
  }
}
