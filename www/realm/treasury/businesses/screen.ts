import { clamp } from '../../../core/keepers'
import { barred, html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { fmtN } from '../../../core/reign/figures'
import { tip } from '../../../core/shell/notice'
import { modal } from '../../../core/shell/windows'
import { own, S } from '../../../core/state'
import { BUSINESSES, type Business, type BusinessKey, HUANGDIAN, whyAtRest } from './table'

const MOST = 100

export function openHuangdian(): void {
  modal({
    kind: 'businesses',
    title: '皇店 · 内帑生息',
    size: 'wide',
    look: 'businesses',
    back: () => ops.openTreasury(),
    refresh: openHuangdian,
    body: html`<p class="note">皇店之利，不归户部，直入内帑——<b>体己钱生体己钱</b>。三桩生意，稳者利薄，险者利厚；每季结一回盈亏，随时可以抽本。内帑现有 <b>${fmtN(S.neichu)}</b> 万两。</p>
      <div class="three">${BUSINESSES.map(business)}</div>`,
  })
}

const stakeIn = (key: string): number => own(S.huangdianBiz ?? {}, key)?.amt ?? 0

function business(key: BusinessKey): Markup {
  const { name, desc } = HUANGDIAN[key]
  const stake = stakeIn(key)
  const rests = key === 'fanbo' ? whyAtRest(key) && '海禁未大开，番舶不纳股本' : whyAtRest(key)
  return html`<section><h4>${name}</h4><p>股本 <b>${fmtN(stake)}</b> 万</p><p class="note">${desc}</p>
    ${rests ? html`<p class="note down">${rests}</p>` : html`<div class="btns">${invest(key, 10, '入股十万')}${invest(key, 30, '三十万')}</div>`}
    ${stake > 0 && withdrawals(key)}</section>`
}
const invest = (key: BusinessKey, amount: number, words: string): Markup =>
  html`<button class="btn" ${on('huangdianInvest', key, amount)} ${barred(whyNot(key, amount))}>${words}</button>`
const withdrawals = (key: BusinessKey): Markup => html`<div class="btns">
    <button class="btn" ${on('huangdianOutAmt', key, 1)}>抽一万</button><button class="btn" ${on('huangdianOutAmt', key, 5)}>抽五万</button>
    <button class="btn" ${on('huangdianOutAmt', key, 10)}>抽十万</button><button class="btn" ${on('huangdianOut', key, 0.5)}>抽本一半</button>
    <button class="btn" ${on('huangdianOut', key, 1)}>尽数抽本</button></div>`

function whyNot(key: string, amount: number): string {
  const rests = whyAtRest(key)
  if (rests) return rests
  if (stakeIn(key) + amount > MOST) return '一桩生意股本至多一百万两——树大招风，过满则溢。'
  return S.neichu < amount ? `内帑不足 ${amount} 万两——体己已空。` : ''
}

export function huangdianInvest(key: string, amount: number): void {
  const kind = own<Business>(HUANGDIAN, key)
  if (!kind) return
  const why = whyNot(key, amount)
  if (why) return tip(why)
  move(key, amount)
  S.log.push(`皇店入股${kind.name}${amount}万`)
  done(`${kind.name}入股 ${amount} 万两——季末结一回盈亏。`)
}
export function huangdianOutAmt(key: string, amount: number): void {
  const kind = own<Business>(HUANGDIAN, key)
  const out = fmtN(Math.min(amount, stakeIn(key)))
  if (!kind || out <= 0) return
  move(key, -out)
  done(`自${kind.name}抽本 ${out} 万两，归入内帑。`)
}
export const huangdianOut = (key: string, share: number): void => huangdianOutAmt(key, fmtN(stakeIn(key) * share))

/** from the purse into the business, or back */
function move(key: string, amount: number): void {
  S.neichu = fmtN(S.neichu - amount)
  S.huangdianBiz = { ...S.huangdianBiz, [key]: { ...S.huangdianBiz?.[key], amt: fmtN(stakeIn(key) + amount) } }
}
function done(said: string): void {
  clamp()
  ops.save?.()
  openHuangdian()
  tip(said)
}
