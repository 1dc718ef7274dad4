import type { Measure } from '../../core/effects'

// What can happen in the streets of a southern court, as its writers write it: the form of the capital's street events, where a city
// is a zone. One whose words are missing is passed over.

export type City = '福州' | '赣州' | '广州' | '肇庆' | '绍兴' | '舟山' | '桂林' | '昆明' | '南京'
/** where ships from abroad lie */
export const PORTS: readonly City[] = ['福州', '广州', '绍兴', '舟山']

export interface CityScene {
  id: string
  /** only there; without this wherever the court sits */
  zone?: readonly City[]
  /** what must be so; its words may then rely on it */
  when?: () => boolean
  /** what is seen behind the words: without this the market or a lane, by day */
  picture?: 'street_hall' | 'street_yamen'
  hour?: 'night'
  text: string
  choices: readonly CityChoice[]
}
export interface CityChoice {
  t: string
  /** a remark; what the answer changes is written before it by itself */
  hint?: string
  /** who gives is never refused: a cost ends at 0 */
  fx?: { [M in Measure]?: number }
  /** who buys must have the silver, in 万两 of the treasury */
  price?: number
  say: string
  /** what figures cannot do; the line it gives is read below the words */
  also?: () => string
}
