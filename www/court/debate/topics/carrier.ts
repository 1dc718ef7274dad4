import { _inOffice } from '../../../officials/offices/at-court'
import type { OfficialRecord } from '../../../officials/register/official'
import { _offLine } from '../../../officials/register/revealed'
import { _ccFeud, _ccMem } from './memory'
import type { CourtTopic } from './topic'

// Whether an official will bring a task home. The page where he is chosen says it, and the end of the quarter keeps to it.

export interface Prospect {
  ok: boolean
  /** the matter belongs to his own office */
  good: boolean
  why: string
}
const ABLE = 60

export function _hostEval(official: OfficialRecord | undefined, { host, rel }: CourtTopic): Prospect {
  const fails = (why: string): Prospect => ({ ok: false, good: false, why })
  if (!official) return fails('白身')
  if (_ccFeud(official.name, host)) return fails('与主官素不相合')
  if ((_ccMem(official.name).仇 ?? 0) >= 2) return fails('对朝廷心怀怨望')
  if ((official.ability ?? 50) < ABLE) return fails('才具平平，恐难胜任')
  const good = _inOffice(official) && rel.some((office) => official.pos.includes(office))
  return { ok: true, good, why: good ? '本部分内，驾轻就熟' : '可办' }
}

const MANNERS: Readonly<Record<string, string>> = {
  东林: '清议自持，急公好义',
  浙党: '稳字当头，颇有心计',
  齐党: '乡谊盘根，持重练达',
  楚党: '偏锋敢任，锐意任事',
  阉余: '但求自赎，俯首听命',
  军门: '行伍出身，杀伐决断',
  宦官: '内廷近侍，善窥上意',
  中立: '无党无派，只求办差',
}
export function _hostStance(official: OfficialRecord): string {
  const party = (official.faction ?? '中立').split('·')[0]!
  return `${MANNERS[party] ?? '持身端正'} · ${_offLine(official, 'ability')}` // no more than his dossier tells
}
