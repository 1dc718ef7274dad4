import type { Change } from '../../core/effects'
import type { Timely } from '../../officials/personae/timely'
import { fxHint } from '../debate/effects'

// A written memorial: read upright from the right, and answered with a word in vermilion.

export interface Written extends Timely {
  id: string
  if?: () => boolean
  /** the office, or 某 and what he is: nobody with a name */
  from: string
  /** 奏为……事 */
  title: string
  /** one paragraph; 皇上 陛下 圣明 圣裁 圣览 each begin a column of their own at its top */
  text: string
  acts: readonly Act[]
}

/**
 * What the emperor does, the word that he writes, and what it changes. The figures stand under the button by themselves; a
 * fourth text is written in their place, for what changes no figure or one that they do not name.
 */
export type Act = readonly [does: string, word: Word, by?: Change & Deeds, hint?: string]

/** 准 and 依议 approve: whoever is named in the memorial is pleased besides. */
export type Word = '准' | '依议' | '知道了' | '减' | '驳'

/** What is no meter: officials go by their id, provinces by their name. */
export interface Deeds {
  /** the graft of everybody who is free */
  graftDown?: number
  /** what the hungry units have */
  supplyUp?: number
  supplyDown?: number
  jail?: string
  /** sent home: accused by a censor, or asked for by the personnel ministry */
  dismiss?: string
  rangXian?: string
  /** whose loyalty moves, and by how much */
  loyUp?: string
  loyV?: number
  relief?: string
  reliefHalf?: string
  disVerify?: string
  calm?: readonly [province: string, by: number]
}

const PUT_OFF = '留中'
export const WITHHOLD: Act = [PUT_OFF, '知道了']
export const isWithheld = ([does]: Act): boolean => does.startsWith(PUT_OFF)
export const _zzWithLiuzhong = (acts: readonly Act[]): readonly Act[] => (acts.some(isWithheld) ? acts : [...acts, WITHHOLD])

export const hintOf = ([, , by, hint]: Act): string => hint ?? fxHint(by as Change)

/** What of a quarter's memorial is kept: its words are found, or written anew, whenever it is read. */
export interface Drawn {
  id: string
  /** the province and the official that it speaks of */
  prov?: string
  target?: string
  /** a number that it names */
  n?: number
  /** which of its tales it tells, and how it shows that things are at their worst */
  tale?: number
  worst?: number
  /** it exaggerates, or frames its man; what the secret police knew when it came, and that they have looked into it since */
  fake?: 1
  iv?: number
  _truthOut?: 1
  /** brought in by candlelight */
  night?: 1
  /** answered by putting it off: whoever needs help still waits */
  held?: 1
}
/** A memorial as it lies before the emperor. */
export interface FolderMemorial extends Written, Drawn {
  /** its class, where it comes from the templates */
  cls?: string
}
