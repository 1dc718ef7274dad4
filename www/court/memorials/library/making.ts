import type { GameState } from '../../../core/state'
import type { CourtChoice, MemorialRow } from '../row'
import { dealAnswers, type Hand } from './answers'
import { DEAL, type Heading, headingsOf, signerOf } from './dealing'
import { dice, one, shuffle } from './dice'
import type { Family } from './family'
import { hasStanding, tellingOf, writeText } from './telling'

// A thousand memorials stand ready at every start, and a court reads six of them. So a family is dealt when one of its
// memorials is first asked for anything, and a text is written when it is read: each time the same.

export function makeLibrary(families: readonly Family[]): MemorialRow[] {
  const rows: MemorialRow[] = []
  for (const family of families) {
    const dealt = new Dealt(family)
    const size = Object.values(family.signed).reduce((sum, count) => sum + count, family.later.length)
    for (let index = 0; index < size; index++) rows.push(new LibraryMemorial(dealt, index))
  }
  return shuffle(rows, dice(DEAL))
}

class Dealt {
  private dealtHeadings?: Heading[]
  private dealtHands?: Hand[]
  constructor(readonly family: Family) {}

  get headings(): readonly Heading[] {
    this.dealtHeadings ??= headingsOf(this.family)
    return this.dealtHeadings
  }
  get hands(): readonly Hand[] {
    this.dealtHands ??= dealAnswers(this.family, dice(DEAL))
    return this.dealtHands
  }
}

class LibraryMemorial implements MemorialRow {
  declare private dealt: Dealt // only declared: phones of 2020 get a slow detour for every field that a class defines
  declare private index: number

  constructor(dealt: Dealt, index: number) {
    this.dealt = dealt
    this.index = index
  }

  private get heading(): Heading {
    return this.dealt.headings[this.index]!
  }
  private get hand(): Hand {
    return one(this.dealt.hands, dice(this.heading.seed))
  }

  get id(): string {
    return this.heading.id
  }
  get from(): string {
    return signerOf(this.heading, this.dealt.family)
  }
  get title(): string {
    return this.heading.title
  }
  get text(): string {
    return writeText(this.heading, this.dealt.family, this.hand.silver)
  }
  get wording(): string {
    return tellingOf(this.heading, this.dealt.family).name
  }
  get choices(): readonly CourtChoice[] {
    const choices = this.heading.flogged ? this.hand.withFlogging : this.hand.choices
    const { ends } = this.dealt.family
    return ends
      ? choices.map((choice) => (choice.t === ends ? { ...choice, effect: { ...choice.effect, [`flag_${this.ended}`]: 1 } } : choice))
      : choices
  }
  /** the mark of what has been decided there */
  private get ended(): string {
    return `${this.dealt.family.id}_${this.heading.place ?? ''}`
  }
  get settled(): readonly string[] {
    return [this.ended, ...(this.dealt.family.settled ?? [])]
  }
  get place(): string | undefined {
    const { situation, told } = tellingOf(this.heading, this.dealt.family)
    return this.dealt.family.lands?.[situation] ?? (`${this.dealt.family.title}${told}`.includes('{地}') ? this.heading.place : undefined)
  }
  get if(): ((s: GameState) => boolean) | undefined {
    const { situation, told } = tellingOf(this.heading, this.dealt.family)
    const lasts = this.dealt.family.while?.[situation]
    const inCity = told.includes('{府}')
    if (!inCity) return lasts && ((s) => lasts(s, this.heading.place))
    return (s) => hasStanding(this.heading.place!) && (lasts?.(s, this.heading.place) ?? true)
  }
}
