import { ops } from '../../ops'
import { pick } from '../../random'
import { readRecord, store } from '../../store'
import type { Difficulty, Talent } from '../record'
import { TALENTS } from '../talents'

// Three lots before a reign. What has been drawn is stored at once: leaving and coming back buys no new ones.
const KEY = 'mzcz_talent_draft'
const FREE_REROLLS = 3

type Lots = readonly Talent[]

/** Three different ones; the weight says how many sticks of a talent are in the tube. */
function drawThree(from: Lots): Lots {
  const sticks = from.flatMap((talent) => Array<Talent>(talent.weight).fill(talent))
  const drawn = new Set<Talent>()
  while (drawn.size < 3) drawn.add(pick(sticks))
  return [...drawn]
}
export const rollTalent = (): Lots => drawThree(TALENTS)
export const rollTalentGood = (): Lots => drawThree(TALENTS.filter(({ grade }) => grade === 'tian' || grade === 'di'))

/** the draw in hand, while its screen stands */
export interface TalentDraw {
  difficulty: Difficulty
  lots: Lots
  rerolls: number
  /** chosen, but not yet in the place of one of the three; paid for only then */
  swap: { talent: Talent; cost: number } | null
}
export let hand: TalentDraw = { difficulty: 'normal', lots: [], rerolls: 0, swap: null }

/** Goes on with what was drawn before, whatever level was chosen then. True when there was something. */
export function openDraw(difficulty: Difficulty): boolean {
  const drawn = _talentDraftRead()
  hand = { difficulty, ...(drawn ?? { lots: rollTalent(), rerolls: FREE_REROLLS }), swap: null }
  _talentDraftWrite()
  return !!drawn
}

// ---- the stored draw

function _talentDraftRead(): Pick<TalentDraw, 'lots' | 'rerolls'> | null {
  const { ids, rr } = readRecord(KEY) ?? {}
  if (!Array.isArray(ids) || ids.length !== 3) return null
  const lots = TALENTS.filter((talent) => ids.includes(talent.id)).sort((a, b) => ids.indexOf(a.id) - ids.indexOf(b.id))
  return lots.length === 3 ? { lots, rerolls: Math.max(0, Math.floor(Number(rr)) || 0) } : null
}
export function _talentDraftWrite(): void {
  if (hand.lots.length === 3) store.put(KEY, JSON.stringify({ ids: hand.lots.map((talent) => talent.id), rr: hand.rerolls }))
}
export function _talentDraftClear(): void {
  store.drop(KEY)
}

// ---- what can be done with it

/** Nobody is sent to a video where none can be watched. */
export const withVideos = (words: string, otherwise: string): string => (ops._adChanLive?.() ? words : otherwise)

const unplaced = (): string => (hand.swap ? `钦定之签【${hand.swap.talent.name}】尚未安置——先点三签之一换入，或点「撤销改签」。` : '')
export const whyNoReroll = (): string =>
  unplaced() || (hand.rerolls ? '' : `免费三掷已尽——${withVideos('看广告可再得三掷，或钦点、定向改签。', '三签在此，领受便是。')}`)
export const whyNotAccept = unplaced
