import { barred, html, type Markup, on } from '../../../../core/markup'
import { fmtN } from '../../../../core/reign/figures'
import { S } from '../../../../core/state'
import { opening } from '../../../buildings/trade/routes'
import { shares, TARIFFS, tariff } from '../../../buildings/trade/settings'
import { BEYOND, CAPITALS, isWelcome, movedShares, whyNoTariff } from './settings'

// Duties, the throne's own silver in the ships, and who gets what they bring.

/** One of several that exclude each other: the one in force is filled with ink. */
export function choice(does: Markup, name: string, hint: string, inForce: boolean, why = '', look = ''): Markup {
  return html`<button class="btn told ${look}" aria-pressed="${String(inForce)}" ${does} ${!inForce && barred(why)}>${name}<small>${hint}</small></button>`
}

const TARIFF_HINTS = ['海课减二成半，番舶闻风踵至——以让利结远人', '祖制正额，不增不减', '海课增三成，番商怨之、私贩渐炽——取利极西，须防诲盗'] as const
export function tariffs(): Markup {
  if (opening() < 2) return html`<p class="note">海禁未开，无税可榷——开海之后，关则之议方行。</p>`
  const now = tariff()
  const why = whyNoTariff()
  return html`<p class="note">现行关则：<b>${now.name}</b>。薄课：海课×0.75、外夷观感+1/季；常关：祖制正课；重关：海课×1.3、外夷−1/季、海寇私贩渐炽。更张关则，市舶提举司奉行。</p>
    <div class="choices">${TARIFFS.map((rule, i) => choice(on('tradeTariff', i), rule.name, `${rule === now ? '' : `精力-1 · ${i === 2 ? '外夷-3 · ' : isWelcome(i) ? '外夷+2 · ' : ''}`}${TARIFF_HINTS[i]}`, rule === now, why, i === 2 && rule !== now ? 'danger' : ''))}</div>`
}

const CAPITAL_HINTS: Readonly<Record<number, string>> = {
  0: '惟零星常市（一成半）——本轻利薄，然无所蚀',
  10: '海课六成——小本试水，蚀亦有限',
  30: '足额海课——中平之档，久局之宜',
  50: '海课四成加——厚本倍利，然中局常难覆本，惟海疆极盛时相宜',
}
export function capital(): Markup | undefined {
  if (opening() < 2) return
  const now = S.tradeCapital
  return html`<p class="note">不拨本金，只有零星船货，海课一成半；拨十万得六成，三十万足额，五十万得一倍四成。海寇飓风先蚀本钱，足额也还要打官绅配合的折扣：海未大开、吏未清时，本厚未必利厚。</p>
    <p>现定：<b>${now ? `${now} 万/季` : '不拨'}</b></p>
    <div class="choices">${CAPITALS.map((amount) => choice(on('tradeCapitalSet', amount), amount ? `${amount} 万/季` : '不拨本金', CAPITAL_HINTS[amount]!, amount === now))}</div>`
}

const SHARES = [
  ['shui', '水师', '养闽粤舟师——竭则水师欠饷、军心生怨'],
  ['ku', '太仓', '入太仓正项'],
  ['nei', '内帑', '入内帑——宫中之用、赏赉之资'],
] as const
export function division(): Markup {
  const now = shares()
  return html`<p class="note">市舶之课三分：水师自养、太仓正项、内帑御用。每份限二成至六成，合计常满。</p>
    <ul class="rows">${SHARES.map(([key, name, note]) => {
      const moves = (step: number, sign: string) =>
        html`<button class="btn" aria-label="${name}${sign}" ${on('haiFenAdj', key, step)} ${barred(movedShares(key, step) ? '' : BEYOND)}>${sign}</button>`
      return html`<li><p>${name}<small>${note}</small></p>${moves(-5, '−')}<b class="share">${now[key]}%</b>${moves(5, '＋')}</li>`
    })}</ul>
    <p class="note">水师自养金现存 ${fmtN(S.flags._shuiZiyang)} 万——舟师每季按人数据额支饷，竭则生怨。</p>`
}
