import { html, type Markup, on } from '../../../core/markup'
import { ops } from '../../../core/ops'
import { shownDeed } from '../../../core/shell/deed'
import { S } from '../../../core/state'
import { avgGraft } from '../../../officials/offices/at-court'

const PRICE = 30
const MOST = 3

/** Works that the state runs itself. Where officials steal, they cost more than they bring. */
export function industries(): Markup | undefined {
  const table = Object.entries(ops.GUANYING ?? {})
  if (!table.length) return
  const graft = avgGraft()
  return html`<p class="note">增设一级，太仓出 ${PRICE} 万；每级季耗维持 1.5 万。所产先过百官之手：贪墨均 ${Math.round(graft)}，实得按 ${Math.max(0, 1 - graft / 150).toFixed(2)} 计。吏治清则生利，墨重则净亏——贪墨过七十五，官营是漏卮。</p>
    <div class="twos">${table.map(([key, { name, txt }]) => industry(key, name, txt))}</div>`
}

function industry(key: string, name: string, text: string): Markup {
  const level = S.guanying?.[key] ?? 0
  return html`<div>${shownDeed(on('guanyingTou', key), {
    name: level ? `${name} ${level}级` : name,
    terms: `增设一级：太仓-${PRICE}万`,
    hint: text,
    whyNot: (level >= MOST && `${name}已至三级，再设无地。`) || (S.treasury < PRICE && `国库不足 ${PRICE} 万两。`),
  })}${level > 0 && html`<p class="note"><button class="link" ${on('guanyingChe', key)}>裁撤一级（变卖+10万）</button></p>`}</div>`
}

declare module '../../../core/state' {
  interface GameState {
    /** the level of each industry, 1 to 3 */
    guanying?: Record<string, number>
  }
}
