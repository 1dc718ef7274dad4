import { guard } from '../../../core/guard'
import { clamp } from '../../../core/keepers'
import { html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { shownAnswer } from '../../../core/shell/decision'
import { tip } from '../../../core/shell/notice'
import { forgetWith } from '../../../core/state'
import { _ccMarkSpk, type Cast } from '../casting'
import { applyFx } from '../effects'
import { noteHeard, passOn } from '../heard'
import { _ccRunScript, type Asked, type DebateStep, type Said } from '../runner'
import type { Script } from '../script'
import { _ccScriptFor, type CourtTopic, castOf, FC } from '../topics'
import { _ccAfterTalk } from './after-debate'
import { drawState, offerAnswers, say, turnTo, UNFINISHED, UNSAID } from './frame'
import { lineUp, stepForth } from './ranks'

// A topic is argued line by line, a tap each, until the emperor is asked what he says. What he says takes effect at once.

interface Debate {
  topic: CourtTopic
  script: Script
  cast: Cast
  /** still to come */
  steps: DebateStep[]
  /** the last words, and what he is asked after them */
  heard?: Said
  asked?: Asked
}
let debate: Debate | null = null
forgetWith(() => {
  debate = null
})

export function _ccDebate(topic: CourtTopic): void {
  const script = _ccScriptFor(topic)
  const cast = castOf(topic, script)
  debate = { topic, script, cast, steps: _ccRunScript(script, cast, topic.place) }
  _ccMarkSpk(cast)
  lineUp(cast)
  goOn()
}
/** From his first answer on it is never played again, or its effects would be; nor once it is over, or he has left. */
export function endDebate(): void {
  if (!debate || debate.topic._debated) return
  debate.topic._debated = 1
  noteHeard(debate.script.id)
  ops.save?.()
}

function goOn(): void {
  const step = debate!.steps.shift()
  if (!step) {
    endDebate()
    _ccAfterTalk(debate!.topic)
  } else if (step.type === 'branch') ask(step)
  else {
    debate!.heard = step
    turnTo({ draw: hear, onward: next, back: stay, debating: true })
  }
}
const stay = (): void => tip(UNFINISHED)

/** The next line changes nothing but words and who speaks them. */
function next(): void {
  const step = debate!.steps[0]
  if (step?.type !== 'line') return goOn()
  debate!.steps.shift()
  debate!.heard = step
  hear()
}

function hear(): void {
  const { who, fac, name, pos, txt, jibe, turns = [] } = debate!.heard!
  turns.forEach(passOn)
  const manner = [pos, jibe && '翻出旧事'].filter(Boolean).join(' · ')
  stepForth(who)
  say(html`<p class="who"><em class="note">廷议 · ${debate!.topic.name}</em><span class="tag" style="--c:${FC[fac] ?? FC.中立}">${fac}</span> <b>${name}</b> <small>${manner}</small></p>
    <p class="read">${acted(txt)}</p>`)
}
/** What he does while he speaks stands back behind his words. */
const acted = (text: string): Markup[] =>
  text
    .split(/(（[^）]*）)/)
    .filter(Boolean)
    .map((piece) => (piece.startsWith('（') ? html`<i class="done">${piece}</i>` : html`${piece}`))

function ask(asked: Asked): void {
  debate!.asked = asked
  turnTo({
    draw() {
      hear()
      const answers = asked.options.map(({ t, hint }, i) => shownAnswer(on('ccSpeak', i), { t, hint }))
      offerAnswers(html`<h2 tabindex="-1">陛 下 如 何 开 口 ？</h2>${answers}`)
    },
    back: () => tip(UNSAID),
    debating: true,
  })
}
/** The emperor says one of the things that he may say. */
export function ccSpeak(i: number): void {
  const option = debate?.asked?.options[i]
  if (!debate || !option) return
  const { topic, script, cast, steps } = debate
  delete debate.asked
  const isOfThis = !script.under || !!topic.target // what he says of another matter is no will of his on this one
  if (isOfThis && !option.mute) topic._lean = option.t
  if (isOfThis && option.declines) topic._declined = 1
  endDebate()
  guard('court option', () => applyFx(option.fx, cast))
  clamp()
  ops.save?.()
  if (option.fxTxt) tip(option.fxTxt, 2200)
  steps.unshift(...option.lines)
  drawState()
  goOn()
}
