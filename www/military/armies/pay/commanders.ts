import { S } from '../../../core/state'
import { _isWuOfficial } from '../../../officials/register/calling'
import type { OfficialRecord } from '../../../officials/register/official'
import { isFree } from '../../../officials/register/out-of-office'

/** Soldiers, and whoever holds a command under a civil title. */
export const commanders = (titles = /总兵|都督|镇守|督师/): OfficialRecord[] =>
  S.officials.filter((official) => isFree(official) && (_isWuOfficial(official) || titles.test(official.pos ?? '')))
