import { DEFEATS } from './defeats'
import type { Ending, Honours } from './ending'
import { SOUTHERN } from './southern'
import { SUCCESSIONS } from './successions'
import { TRIUMPHS } from './triumphs'

export type { Honours } from './ending'

const ALL = new Map<string, Ending>(Object.entries({ ...DEFEATS, ...SUCCESSIONS, ...TRIUMPHS, ...SOUTHERN }))
export const endingOf = (eid: string): Ending | undefined => ALL.get(eid)

/** a throne that was handed on, not lost */
export const isSuccession = (eid: string): boolean => Object.keys(SUCCESSIONS).includes(eid)

const CODEX = `minbian guoku jilao menhu jiashen nm hg zx zxnm fuliao dingkou kaihai shengshi lw zw wenguan0 eunuch0 xungui0 gentry0 harem0
  chanwei shoucheng pingmo fuchao weihai liwan nm_dzx nm_zz nm_pianan nm_fall nm_betray nm_captive liting dayuan yuanmai zaihun
  mobeijing jingui guming neiting pijia xuezhao`

/** the endings codex, in its order */
export const ENDINGS = CODEX.split(/\s+/).map((id) => {
  const { name = '', verse = '', hint = '' } = ALL.get(id) ?? {}
  return { id, name, verse, hint }
})

/** what the historians call the emperor, for every ending that closes a reign */
export const POSTHUMOUS: Readonly<Record<string, Honours>> = Object.fromEntries(
  [...ALL].flatMap(([id, { honours }]) => (honours ? [[id, honours]] : [])),
)
