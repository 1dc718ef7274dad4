import { _genNewId, historicalBirth } from '../../../core/reign/age'
import { holds } from '../../../core/saves/check'
import { list, record } from '../../../core/saves/shapes'
import { S } from '../../../core/state'
import { effPos } from '../../../officials/register/holding'
import type { OfficialRecord } from '../../../officials/register/official'
import { mourn } from '../../../officials/register/prefects'
import { _zhuiShou } from './peerage'

// Who died for the dynasty is entered by name.

export interface MartyrEntry {
  name: string
  /** what he was */
  pos: string
  why: string
  y: number
  q: number
}

/** Whoever falls may be known by his name and office alone. */
type Fallen = Pick<OfficialRecord, 'name' | 'post'> & Partial<OfficialRecord>

/** Call it while he still holds what he died with. */
export function _zhonglieAdd(fallen: Fallen, why = '殉国'): void {
  if (isRoutine(fallen) || S.zhonglie?.some(({ name }) => name === fallen.name)) return
  const { name, jue, id } = fallen
  const pos = id ? effPos(fallen as OfficialRecord) : (fallen.pos ?? fallen.post ?? '')
  const given = id ? _zhuiShou(fallen as OfficialRecord) : undefined
  const title = given && given.hao + given.rank
  S.zhonglie = [...(S.zhonglie ?? []), { name, pos, why: title ? `${why} · 追封${title}` : why, y: S.year, q: S.quarter }]
  const borne = title ? `追${title}` : jue && jue.hao + jue.rank
  mourn({ fu: pos, fuRole: '', name, trait: '殉国', year: S.year, how: why, ...(borne && { jue: borne }) })
  S.log.push(`忠烈录：${name}殉节——${why}`)
  if (title) S.log.push(`诏追封${name}为${title}——殁于王事，旌其忠烈（低品不自进，追授而已）`)
}

/** There are too many of them, unless one has made a name for himself. */
function isRoutine({ id, name, pos = '', postRole = '', merit = 0, ability = 50 }: Fallen): boolean {
  const isHistorical = !!historicalBirth(name) && !_genNewId(id)
  return /知府|知县|县丞|典史|教谕/.test(`${postRole}${pos}`) && !isHistorical && merit < 15 && ability < 78
}

holds({ zhonglie: list(record<MartyrEntry>({ name: '', pos: '', why: '殉国', y: 1627, q: 1 })) })
declare module '../../../core/state' {
  interface GameState {
    zhonglie?: MartyrEntry[]
  }
}
