import { choicesOf, everyEvent, isWritten, stepOf } from '../www/outing/events'
import type { Here, Outcome, StreetEvent, Words } from '../www/outing/form'
import { hereIn } from '../www/outing/memory'
import { hintOf } from '../www/outing/play'
import { ALL, ZONES } from '../www/outing/zones'

// Events of the streets, as they are read.

const read = (words: Words | undefined, here: Here): string => (typeof words === 'function' ? words(here) : (words ?? ''))
const indented = (text: string, by: string): string => text.split('\n').join(`\n${by}`)

/** One event with all its branches. What an answer draws by chance stands under it line by line. */
function eventAloud(event: StreetEvent): string {
  const here = hereIn(event.zone[0] ?? 'tianqiao', 'day')
  const where = event.zone.length === ALL.length ? '到处' : event.zone.map((zone) => ZONES[zone].name.replace(' ', '')).join('、')
  const scene = (step: string): string => {
    const { text, choices } = stepOf(event, step)!
    const answers = choicesOf({ text, choices }, here).map((choice) => {
      if (choice.next) choice.also?.() // lays out what the next scene shows
      const turns: Partial<Outcome>[] = [choice, ...(choice.luck ?? [])]
      const said = turns.map(({ say }) => read(say, here)).filter(Boolean)
      const hint = hintOf(choice, event.know ?? 1)
      return `\n  ▷ ${choice.t}${hint && `　〔${hint}〕`}${choice.next ? `　→ ${choice.next}` : ''}${said.map((words) => `\n    ${indented(words, '    ')}`).join('')}`
    })
    return `${step === 'start' ? '' : `\n── ${step}\n`}${read(text, here)}\n${answers.join('\n')}`
  }
  return [`\n◆ ${event.id}　${where || '回访'}\n`, ...['start', ...Object.keys(event.scenes ?? {})].map(scene)].join('\n')
}
/** all written ones whose id begins so, in the order of their tables */
export const eventsAloud = (asked: string): string[] =>
  everyEvent()
    .filter((event) => isWritten(event) && new RegExp(`^(?:${asked})`).test(event.id))
    .map(eventAloud)
