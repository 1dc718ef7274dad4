import { stampNow } from '../../../core/calendar'
import { guard } from '../../../core/guard'
import { html, type Markup } from '../../../core/markup'
import { forgetWith } from '../../../core/state'
import { _ccRunScript, type Said } from '../runner'
import { _ccScriptFor, type CourtTopic, castOf } from '../topics'

// The first words of a debate that he will not hear: enough to know who wants what.

const LINES = 3
const LABELS = { 唱: '鸿胪寺', 内: '司礼监', A: '廷臣', B: '驳者', C: '言者', D: '老臣' }

/** as they were drawn when the topic was first opened: looked at again, it names the same sums */
let read = new Map<string, Said[]>()
forgetWith(() => {
  read = new Map()
})

/** Casts the topic, so it is called before its window is drawn. What the herald calls out may be on the card already. */
export function listenTo(topic: CourtTopic): void {
  guard('excerpt', () => {
    const script = _ccScriptFor(topic)
    if (read.has(keyOf(topic))) return
    const lines = _ccRunScript(script, castOf(topic, script), topic.place).filter((step): step is Said => step.type === 'line')
    const herald = topic.id.endsWith(script.id) ? [] : lines.slice(0, 1)
    read.set(keyOf(topic), [...herald, ...lines.filter(({ who }) => who !== '唱').slice(0, LINES)])
  })
}
const keyOf = ({ id, debate }: CourtTopic): string => `${id}|${debate}|${stampNow()}`

export function excerpt(topic: CourtTopic): Markup[] {
  const whose = ({ who, name, jibe }: Said) => (who === '内' || who === '唱' ? LABELS[who] : `${jibe ? '旧事' : LABELS[who]} ${name}`)
  return (read.get(keyOf(topic)) ?? []).map((said) => html`<p class="read"><b>${whose(said)}</b>：${said.txt}</p>`)
}
