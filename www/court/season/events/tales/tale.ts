import { fxText } from '../../../../core/effects'
import { type Answer, type Scene, scenes } from '../../../../core/shell/scene'

// Something that befalls the court now and then. Whom or what it is about is drawn with it, and stays the same.

type About = readonly string[]
export interface Tale {
  /** how often it comes, against the others */
  w?: 1 | 2 | 3
  tag: string
  title: string
  /** whom or what it would be about now, or that nothing like it can happen; without this it always can */
  due?: () => About | false
  tell: (...about: string[]) => Told | undefined
}
interface Told extends Omit<Scene, 'tag' | 'title' | 'answers'> {
  answers: readonly TaleAnswer[]
}
interface TaleAnswer extends Omit<Answer, 'fx'> {
  /** what it moves besides */
  more?: string
}
export const dueNow = ({ due }: Tale): About | false => (due ? due() : [])

/** Lets the window ask them, each under its own name. */
export function tales<T extends Record<string, Tale>>(rows: T): T {
  for (const [id, { tag, title, tell }] of Object.entries(rows)) {
    scenes({
      [sceneOf(id)]: (...about: string[]) => {
        const told = tell(...about)
        return told && { tag, title, ...told, answers: told.answers.map(shown) }
      },
    })
  }
  return rows
}
export const sceneOf = (id: string): string => `tale-${id}`
const shown = ({ more, ...answer }: TaleAnswer): Answer => ({ ...answer, fx: [fxText(answer.change), more].filter(Boolean).join(' · ') })
