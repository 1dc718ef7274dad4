import { _q4Now } from '../../calendar'
import { html, on, rich } from '../../markup'
import { save } from '../../saves'
import { tip } from '../../shell/notice'
import { closeModal, modal } from '../../shell/windows'
import { S } from '../../state'
import { NM_ONBOARD_STEPS, ONBOARD_STEPS } from '../onboarding-texts'
import { southernScenario } from '../south'

// An old servant shows the new emperor his desk, in three steps: the accounts at once, the seal when the first court is over,
// and what burns in the second quarter.

const steps = () => (southernScenario() ? NM_ONBOARD_STEPS : ONBOARD_STEPS)
const LAST_YEAR = { main: 1629, southern: 1646 }
/** Later nobody has to be shown around, also in a reign that comes from an older version or another device. */
export const isNewcomer = (): boolean => S.year <= (southernScenario() ? LAST_YEAR.southern : LAST_YEAR.main)

/** Each comes when it is needed. */
const isTime = (at: number): boolean => {
  const later = _q4Now() > (southernScenario() ? BEGINS.southern : BEGINS.main)
  return at === 0 || later || (at === 1 && S.courtDone)
}
const BEGINS = { main: 1627 * 4 + 1, southern: 1645 * 4 + 3 }

export function onboardStep(): void {
  const at = S.flags._onboardStep ?? 0
  const step = steps()[at]
  if (S.flags._onboarded || !step || !isTime(at) || !isNewcomer()) return
  const onwards = at ? '朕记下了' : southernScenario() ? '挑起这副担子' : '登基亲政'
  const [binding = '', heading = ''] = step.t.split(' · ')
  modal({
    kind: 'onboarding',
    owner: String(at),
    title: binding,
    label: step.t,
    size: 'small',
    dismiss: onboardNext,
    closing: '关上',
    body: html`<h3>${heading}</h3>${step.b.map((paragraph) => html`<p class="read">${rich(paragraph)}</p>`)}`,
    acts: html`<button class="btn main" ${on('onboardNext')}>${onwards}</button>`,
  })
}
export function onboardNext(): void {
  const next = (S.flags._onboardStep ?? 0) + 1
  S.flags._onboardStep = next
  closeModal()
  if (next >= steps().length) {
    S.flags._onboarded = 1
    tip('须知在【起居▾】里，忘了随时翻。', 3600)
  }
  save()
}

declare module '../../state' {
  interface Flags {
    /** the next step, counted from 0 */
    _onboardStep: number
    _onboarded: 1
  }
}
