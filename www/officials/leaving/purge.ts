import { S } from '../../core/state'
import { partyOf } from '../offices/parties'
import { cvAdd } from '../register/career'
import { vacateOffice } from '../register/leaving'
import { nameOf } from '../register/names'
import type { OfficialRecord } from '../register/official'
import { _posIdle, isFree } from '../register/out-of-office'
import { pinOf } from '../register/ranks'

// The eunuchs' party falls: whoever belongs to it loses his seat, and only the emperor himself can call him back.

/** sent home, or written down as traitors, whether they still hold anything or not */
export type Purge = 'dismissed' | 'listed'

const PURGES = {
  dismissed: {
    hits: ({ pos }: OfficialRecord) => !_posIdle(pos),
    pos: () => '革职闲住',
    line: '附珰，革职闲住',
    told: '即日去任',
  },
  listed: {
    hits: ({ pos = '' }: OfficialRecord) => !pos.includes('逆案'),
    pos: ({ pos = '' }: OfficialRecord) => (/革职|候任/.test(pos) ? '削籍（逆案）' : `${pos.replace(/^原?/, '原').replace(/（.*$/, '')}（逆案）`),
    line: '名列《钦定逆案》',
    told: '名列逆案，各削其籍',
  },
} as const

/** Returns what the emperor is told of it. */
export function purgeEunuchParty(how: Purge): string {
  const { hits, pos, line, told } = PURGES[how]
  const party = S.officials.filter((official) => isFree(official) && partyOf(official) === '阉余' && hits(official))
  for (const official of party) {
    pinOf(official) // the rank of his last seat stays on record
    vacateOffice(official.id)
    official.pos = pos(official)
    cvAdd(official, line)
  }
  return party.length ? `${party.map(nameOf).join('、')}${told}。` : ''
}
