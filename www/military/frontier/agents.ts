import { type QuarterStamp, stampNow } from '../../core/calendar'
import { clamp } from '../../core/keepers'
import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { holds } from '../../core/saves/check'
import { list, number, oneOf, record } from '../../core/saves/shapes'
import { tip } from '../../core/shell/notice'
import { defaults, S } from '../../core/state'
import { _fuMeta } from '../../officials/register/prefects'
import { deedButton } from '../../realm/prefectures/card/orders'

// Squads of the emperor's guard, each in one prefecture: in his own realm they watch, abroad they scout.

export type Errand = 'watch' | 'scout'
export interface GuardPosting {
  fu: string
  kind: Errand
  q: QuarterStamp
}

const TIQI_CAP = 5
const PRICE: Readonly<Record<Errand, number>> = { watch: 3, scout: 4 }
/** what the secret police must see before it can send anybody abroad */
const SIGHT = 20

const tiqiOf = (prefecture: string): GuardPosting | null => S.tiqis.find(({ fu }) => fu === prefecture) ?? null
export const displayed = (prefecture: string): string => _fuMeta(prefecture)?.disp || prefecture
const landOf = (prefecture: string): string => _fuMeta(prefecture)?.parent ?? ''

function whyNot(prefecture: string, kind: Errand): string {
  if (tiqiOf(prefecture)) return '此地已有缇骑驻札。'
  if (S.tiqis.length >= TIQI_CAP) return '缇骑五队俱在外——厂卫人手止于此，遣新须先撤旧。'
  if (S.neichu < PRICE[kind]) return `内帑不足 ${PRICE[kind]} 万——缇骑出入，皆内廷经费。`
  return kind === 'scout' && (S.intel ?? 0) < SIGHT ? '厂卫耳目未密（须≥20）——越境遣细作，先振厂卫。' : ''
}

export function tiqiSend(prefecture: string, kind: Errand): void {
  if (!_fuMeta(prefecture)) return
  const why = whyNot(prefecture, kind)
  if (why) return tip(why)
  S.neichu -= PRICE[kind]
  S.tiqis.push({ fu: prefecture, kind, q: stampNow() })
  const name = displayed(prefecture)
  const land = landOf(prefecture)
  if (kind === 'scout') S.fogLift[land] = 1
  S.log.push(`遣缇骑驻${name}${kind === 'scout' ? '（渡海越境为细作）' : ''}`)
  done(prefecture)
  tip(kind === 'scout' ? `缇骑暗渡${land}——彼国虚实，自此逐季来报（季费内帑1万）。` : `缇骑驻札${name}——监察守令、弹压地方（季费内帑1万）。`)
}

export function tiqiRecall(prefecture: string): void {
  const posting = tiqiOf(prefecture)
  if (!posting) return
  S.tiqis = S.tiqis.filter((other) => other !== posting)
  const land = landOf(prefecture)
  if (posting.kind === 'scout' && !S.tiqis.some(({ fu, kind }) => kind === 'scout' && landOf(fu) === land)) delete S.fogLift[land]
  const name = displayed(prefecture)
  S.log.push(`撤回驻${name}缇骑`)
  done(prefecture)
  tip(`缇骑奉诏回京——${name} 驻札已撤。`)
}
function done(prefecture: string): void {
  clamp()
  ops.save?.()
  ops.showFuZhi(prefecture)
}

// ---- on the page

const ORDERS = {
  watch: { name: '遣缇骑驻此', terms: '内帑3万', hint: '季费内帑1万，至多五队在外', back: '撤回缇骑' },
  scout: { name: '遣细作驻此', terms: '内帑4万', hint: '季费内帑1万，厂卫耳目须≥20', back: '撤回细作' },
} as const

/** The button of a prefecture's card. */
export function tiqiOrder(prefecture: string, kind: Errand): Markup {
  const { back, ...order } = ORDERS[kind]
  return tiqiOf(prefecture)
    ? html`<button class="btn" ${on('tiqiRecall', prefecture)}>${back}</button>`
    : deedButton({ ...order, whyNot: whyNot(prefecture, kind) }, on('tiqiSend', prefecture, kind))
}

export function tiqiListHtml(): Markup {
  const { length } = S.tiqis
  if (!length) return html`<p class="empty"><span>缇骑未出——可赴舆图点开府县（放大至府界可见）遣驻：驻明府监察守令，驻敌境为细作。</span></p>`
  const rows = S.tiqis.map(({ fu, kind }) => {
    const name = displayed(fu)
    return html`<li><p><b>${name}</b>　${kind === 'scout' ? '细作·探彼虚实' : '驻札·监察守令'}<small>${landOf(fu)}</small></p><button class="btn" aria-label="撤回${name}缇骑" ${on('tiqiRecall', fu)}>撤回</button></li>`
  })
  return html`<ul class="rows">${rows}</ul><p class="note">在外缇骑 ${length}/${TIQI_CAP} 队 · 季费内帑 ${length} 万</p>`
}

defaults(() => ({ tiqis: [] }))
holds({ tiqis: list(record<GuardPosting>({ fu: '', kind: 'watch' }, { kind: oneOf('watch', 'scout'), q: number })) })
declare module '../../core/state' {
  interface GameState {
    tiqis: GuardPosting[]
  }
}
