import { type QuarterStamp, stampNow } from '../../../core/calendar'
import { type Change, change } from '../../../core/effects'
import { guard } from '../../../core/guard'
import { gain, S } from '../../../core/state'
import { countRelief } from '../../../realm/provinces/land/relieved'
import { unpaid } from '../grounds'
import type { CourtTopic } from '../topics/topic'
import { ACCOUNTS } from './rows'

// What settling a topic does, told before and applied after. It follows from the topic and the state alone, so what the
// button says is what happens.

/** `base` by the emperor's word or the cabinet's, `host` by one who carries it out well, `huan` slowly */
export type AccountKind = 'base' | 'host' | 'huan'

export interface CourtAccount {
  change: Change
  /** for every unit that has not been paid */
  supplyUp: number
  /** what no figure says */
  deed?: () => void
  /** the stricken province to which it sends something */
  feeds?: string
  /** it takes silver or grain, so it can also be done slowly */
  costs: boolean
  /** for the player */
  txt: string
  /** the numbers of which the court does not speak: the quarter's report owes them */
  owed?: string
}

/** in the order in which they are told: the figure's name, and what the court says of a loss and of a gain */
const WORDS = {
  treasury: ['太仓', '太仓有出', '太仓稍纾'],
  grain: ['漕粮', '漕粮有耗', '漕粮稍济'],
  neichu: ['内帑', '内帑稍损', '内帑稍裕'],
  people: ['民心', '民心稍损', '民心稍苏'],
  army: ['军心', '军心稍挫', '军心稍振'],
  authority: ['皇威', '皇威稍损', '皇威稍隆'],
  wenguan: ['文官', '清议微词', '清议称善'],
  partyHeat: ['党争', '门户稍戢', '门户渐嚣'],
  foreign: ['外夷', '远人微憾', '远人悦服'],
  supplyUp: ['欠军补给', '欠军照旧', '欠军得济'],
} as const satisfies { [M in keyof Change | 'supplyUp']?: readonly string[] }

/** Of these the court speaks without numbers. */
const VEILED = ['灾异', '钱粮', '军政']

export function _ccAcct(topic: CourtTopic, kind: AccountKind = 'base'): CourtAccount {
  const rows = ACCOUNTS[topic.men] ?? []
  const row = topic._declined ? { note: '依前旨施行' } : (rows.find(({ of }) => !of || of(topic)) ?? {})
  const spent = kind === 'host' ? Math.ceil((row.spend ?? 0) / 2) : (row.spend ?? 0)
  const moved = row.change?.(topic) ?? {}
  const hushed = (moved.partyHeat ?? 0) > 0 && S.flags._qingyiQ === stampNow()
  const whole: Change = { ...moved, ...(hushed && { partyHeat: 0 }), ...(spent && { treasury: -spent }) }
  const costs = (['treasury', 'grain', 'neichu'] as const).some((purse) => (whole[purse] ?? 0) < 0)
  const deed = row.deed?.(topic)
  const feeds = row.feeds?.(topic)
  const veiled = !topic._declined && VEILED.includes(topic.men) && kind !== 'host'
  const said = deed ?? row
  const note = (veiled ? (said.veiled ?? said.note) : said.note) ?? ''

  if (kind !== 'huan') {
    const supplyUp = row.supplyUp ?? 0
    const figures = { ...whole, supplyUp }
    const owed = veiled ? told(figures, said.note) : undefined
    return { change: whole, supplyUp, deed: deed?.act, feeds, costs, txt: told(figures, note, veiled), owed }
  }
  const halved = Object.fromEntries(Object.entries(whole).map(([measure, by]) => [measure, Math.round(by / 2)])) as Change
  const supplyUp = Math.round((row.supplyUp ?? 0) / 2)
  const slowly = `从缓——帑减半，效亦减半${note && `（${note}缓图）`}`
  const figures = { ...halved, supplyUp }
  return { change: halved, supplyUp, feeds, costs, txt: told(figures, slowly, veiled), owed: veiled ? told(figures) : undefined }
}
/** a decision as the quarter's report lists it */
export const noted = (decision: string, { owed }: Pick<CourtAccount, 'owed'>): string => (owed ? `${decision}：${owed}` : decision)

function told(figures: Change & { supplyUp: number }, note = '', veiled = false): string {
  const words = (Object.keys(WORDS) as (keyof typeof WORDS)[]).flatMap((measure) => {
    const by = figures[measure]
    const [name, less, more] = WORDS[measure]
    if (!by) return []
    return veiled ? (by < 0 ? less : more) : `${name}${by > 0 ? '+' : ''}${by}`
  })
  return [...words, note].filter(Boolean).join(' · ') + (veiled ? '（确数季末黄册可见）' : '')
}

/** Whoever calls this clamps and saves. */
export function _ccApplyAcct({ change: by, supplyUp, deed, feeds }: Pick<CourtAccount, 'change' | 'supplyUp' | 'deed' | 'feeds'>): void {
  change(by)
  if (supplyUp) for (const unit of unpaid()) gain(unit, 'supply', supplyUp)
  if (deed) guard('courtAccount', deed)
  if (feeds) countRelief(feeds)
}

declare module '../../../core/state' {
  interface Flags {
    /** the quarter in which the parties have been told to keep quiet */
    _qingyiQ: QuarterStamp
  }
}
