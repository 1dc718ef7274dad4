import { change } from '../../../../core/effects'
import { barred, html, on } from '../../../../core/markup'
import { ops } from '../../../../core/ops'
import { fmtN } from '../../../../core/reign/figures'
import { doneWith } from '../../../../core/shell/deed'
import { tip } from '../../../../core/shell/notice'
import { closeModal, modal } from '../../../../core/shell/windows'
import { loss, S } from '../../../../core/state'
import { whyNoDealings } from '../../../../military/war/targets/dealings'
import { powerOf } from '../powers/power'
import { missionTo } from './kinds'

// An envoy to a foreign land, once a quarter to each.

const PRICE = 8
const mark = (land: string) => `envoy_${land}_${S.year}_${S.quarter}` as const
export const isSent = (land: string): boolean => !!S.flags[mark(land)]
export function whyNoEnvoy(land: string): string {
  if (isSent(land)) return `本季已遣使${land}，使车未还。`
  return whyNoDealings(land) || (S.treasury < PRICE ? '国库不足八万两——使节币帛之费。' : '')
}

export function envoyAct(land: string): void {
  const why = whyNoEnvoy(land)
  if (why) return tip(why)
  const { body, hopes, risk } = missionTo(land)
  const back = (): void => backTo(land)
  modal({
    kind: 'envoy',
    owner: land,
    title: `遣使 · ${land}`,
    size: 'small',
    look: 'mission',
    lit: land,
    veil: 'clear',
    unmarked: true,
    dismiss: back,
    refresh: () => envoyAct(land),
    body: html`<p class="read">${body}</p>
      <p class="entry">国库-8 · 精力-2<br><b class="up">→ ${hopes}</b>${risk && html`<br><b class="down">${risk}</b>`}</p>`,
    acts: html`<button class="btn told" ${on('envoyBack', land)}>且缓——再作计较<small>不费分毫</small></button>
      <button class="btn told main" ${on('envoyDo', land)} ${barred(why)}>遣使往之（国库-8 · 精力-2）<small>使赍敕书币帛以往，往返约一季</small></button>`,
  })
}

export function envoyDo(land: string): void {
  if (whyNoEnvoy(land)) return
  const { send, log } = missionTo(land) // it knows who has been there before
  change({ treasury: -PRICE, energy: -2 })
  S.flags[mark(land)] = 1
  const said = send()
  calm(land)
  doneWith({ said, log, ms: 4200 }, () => backTo(land))
}
function calm(land: string): void {
  const power = powerOf(land)
  if (!power?.alert) return
  loss(power, 'alert', 6)
  power.alert = fmtN(power.alert)
}

function backTo(land: string): void {
  closeModal()
  ops.selectForeign(land)
}
export const envoyBack = backTo

declare module '../../../../core/state' {
  interface Flags {
    /** an envoy went there in that quarter */
    [envoy: `envoy_${string}`]: 1
  }
}
