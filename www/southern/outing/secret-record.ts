import { S } from '../../core/state'
import { _nmZhengJailRule } from '../../officials/arrests/southern-clan'
import { inOffice } from '../../officials/register/names'
import type { OfficialRecord } from '../../officials/register/official'
import { _posIdle, isFree } from '../../officials/register/out-of-office'
import { isOnFile, putOnFile } from '../../officials/register/secret-file'

// What is said in the street of those who serve the court, put on paper for the secret police.

const CORRUPT = 35
/** He holds office, and an ordinary warrant reaches him. */
const canBeNamed = (official: OfficialRecord): boolean =>
  isFree(official) &&
  !official.retired &&
  !_posIdle(official.pos) &&
  !_nmZhengJailRule(official.id) &&
  official.graft >= CORRUPT &&
  !isOnFile(official)

/** What the street says of the corrupt waits until one of them serves. */
export const hasCorrupt = (): boolean => S.officials.some(canBeNamed)

export function _nmMilu(): string {
  const [worst] = S.officials.filter(canBeNamed).sort((a, b) => b.graft - a.graft)
  if (!worst) return '你要随从把这话记下了——只是行在诸臣，眼下竟无可对号之人。'
  putOnFile(worst)
  return `你放下茶钱，低声嘱咐随从把这几句原话记进密档——<b>${worst.name}（${inOffice(worst)}）贪墨之证，连经手之人都对得上</b>。已密录在册，回行宫可赴【厂卫】按图拿人。`
}
