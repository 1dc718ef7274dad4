import { lettersOf } from '../../core/markup'
import { type Call, call, later, ops, type Plain } from '../../core/ops'
import type { Report } from '../../core/report'
import { type MemorialRequest, memorial } from '../../core/shell/decision'
import { S } from '../../core/state'

// What the settlement has raised waits until the report is read: alarms first, congratulations last, and several of
// these in one window.

const requestOf = ({ op, args }: Call): MemorialRequest | null => (op === 'showMemorial' ? (args[0] as unknown as MemorialRequest) : null)

const ALARMS = /军情|塘报|战报|告急|急报|犯边|入塞|沦陷|陷落|灾|旱|蝗|饥|决口|叛乱|民变|崩|大丧|讣/
const CONGRATULATIONS = /祥瑞|贺表|称贺|献瑞|嘉禾|甘霖|进颂/

function rankOf(question: Call): 0 | 1 | 2 {
  const { tag = '', title = '' } = requestOf(question) ?? {}
  const words = `${tag} ${title}`
  if (ALARMS.test(words)) return 0
  return CONGRATULATIONS.test(words) ? 2 : 1
}
/** one that asks nothing of him */
function isPlain(question: Call): boolean {
  const request = requestOf(question)
  return rankOf(question) === 2 && !!request && !request.fill && !request.closed && !request.choices?.some(({ act, effect }) => act || effect)
}

export function sortWaiting(): void {
  const sorted = [0, 1, 2].flatMap((rank) => S.waiting.filter((question) => rankOf(question) === rank))
  const plain = sorted.filter(isPlain)
  S.waiting = plain.length < 2 ? sorted : [...sorted.filter((question) => !isPlain(question)), folded(plain.map((question) => requestOf(question)!))]
}

const SHOWN = 90
function folded(requests: readonly MemorialRequest[]): Call {
  const body = requests.map(({ title, body = '' }) => {
    const letters = lettersOf(body).replace(/\s*\n\s*/g, ' ')
    const shown = letters.length > SHOWN ? `${letters.slice(0, SHOWN)}…` : letters
    return `· <b>${title || '贺表'}</b>${shown && `<br><small>${shown}</small>`}`
  })
  const request: MemorialRequest = {
    tag: '祥瑞 · 贺表',
    title: `四方祥瑞贺表 · ${requests.length} 件`,
    body: body.join('\n'),
    choices: [{ t: '知道了' }],
  }
  return call('showMemorial', request as unknown as Plain)
}

/** Whoever died this quarter leaves a seat. */
export function tellDeaths({ lines }: Report): void {
  const deaths = lines.filter(({ text }) => text.includes('讣闻'))
  if (!deaths.length) return
  memorial({
    tag: '讣闻汇奏',
    title: `本季讣闻 · ${deaths.reduce((sum, { ids }) => sum + (ids?.length ?? 1), 0)} 臣`,
    body: [...deaths.map(({ text }) => `· ${lettersOf(text)}`), '诸臣既殁，其缺待补——四品以下吏部自会题补，三品以上候陛下亲简。'].join('\n'),
    choices: [{ t: '赴朝班补官', act: call('fillSeats') }, { t: '知道了' }],
  })
}
const fillSeats = (): void => ops.openOfficials('hou') // those who can fill them
const kept = { fillSeats }
later(kept)
type Kept = typeof kept

declare module '../../core/ops' {
  interface Ops extends Kept {}
}
