import type { Timely } from '../../officials/personae/timely'
import type { Fx } from './effects'

// A debate of the regular court as it is written: rows of text, no code. Its wordings take turns whenever it is played.

/** the four who are cast, the herald, the eunuch of ceremonial */
export type Speaker = 'A' | 'B' | 'C' | 'D' | '唱' | '内'
/** a text, or several that take turns, a play each */
export type Piece = string | readonly string[]
/**
 * What somebody says, piece after piece. 史 is a jibe by A at B's past, written at the moment.
 * {t} and the other fields of the subject, {P} the one province of the debate, {N} and {N2} sums of silver, {G} of grain,
 * {A} {B} {C} the names of who sits there, {office} the post that A holds, or nothing.
 */
export type Line = readonly [who: Speaker, ...says: Piece[]] | readonly ['史']

export interface Option {
  /** what the emperor does, and says in 「」 */
  t: string
  fx?: Fx
  /** under the label; follows from `fx` where nothing is written */
  hint?: string
  /** the notice afterwards; the same holds */
  fxTxt?: string
  /** he wants nothing new by it: what he said before stands */
  mute?: true
  /** he refuses, spares, cuts or puts off: a ruling on the matter changes nothing more */
  declines?: true
  lines: readonly Line[]
}
export interface Branch {
  /** after which line, counted from 0; beyond the last one it follows the last */
  at: number
  options: readonly Option[]
}

/** the category: what the court's account knows, or any other word */
export type Category = '灾异' | '军政' | '弹劾' | '钱粮' | '祥瑞' | '人事' | '典礼' | '藩属' | '司法' | '宫闱' | (string & {})

interface Debate extends Timely {
  id: string
  men: Category
  /** what officials push away, argue about, or reach for */
  tone?: 'hard' | 'mid' | 'fat'
  name: string
  /** the offices concerned: they cast A, and carry it out best */
  rel: readonly string[]
  lines: readonly Line[]
  branches: readonly Branch[]
  /** while this fails, nobody brings it up */
  if?: () => boolean
  /** what is asked for takes nothing in: who grants it wins hearts, and no silver */
  forgives?: true
  /** only he brings it up, and he speaks as A; in these years */
  minister?: string
  years?: readonly [first: number, last: number]
}
/** What a debate of a family is about. Other fields stand for what its lines name in {…}. */
export interface Subject {
  t: string
  /** These are as of a whole debate; `settled` is one mark here. */
  forgives?: true
  settled?: string
  if?: () => boolean
  readonly [field: string]: string | true | (() => boolean) | undefined
}
/** One debate about many subjects. Their order gives the scripts their ids, which saves name: new ones go to the end. */
export interface Family extends Debate {
  sub: readonly Subject[]
}
/** A debate as it is played: of a family, or on its own. */
export interface Script extends Debate {
  /** what it is about; one that stands for itself may have several, a play each */
  about?: Subject | readonly Subject[]
  /** the topic under which it is heard, when that is about another matter */
  under?: string
}

/** `fam_yan_3` is the third subject of `fam_yan`. */
export const expand = ({ sub, ...family }: Family): Script[] =>
  sub.map((about, i) => ({
    ...family,
    id: `${family.id}_${i + 1}`,
    name: `${family.name}·${about.t}`,
    about,
    ...(about.forgives && { forgives: true }),
    ...(about.settled && { settled: [...(family.settled ?? []), about.settled] }),
    ...(about.if && { if: () => about.if!() && (family.if?.() ?? true) }),
  }))
