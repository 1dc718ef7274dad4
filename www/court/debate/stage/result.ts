import { html, type Markup, NOTHING } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { offerAnswers, say, turnTo } from './frame'
import type { Outcome } from './rulings'

/** What has been done is read out; a tap leads back to the topics. */
export function readOut({ cry, said, txt }: Outcome, more: { seal?: string; answers?: Markup; onward?: () => void } = {}): void {
  const { seal, answers = NOTHING, onward = () => ops._ccBackToPick() } = more
  turnTo({
    draw() {
      say(
        html`${seal && html`<i class="stamp" aria-hidden="true">${seal}</i>`}<p class="who"><b>${cry}</b></p><p class="read">${said}</p>${txt && html`<p class="note">${txt}</p>`}`,
        '续 ›',
      )
      offerAnswers(answers)
    },
    onward,
    back: onward,
    paid: onward,
  })
}
