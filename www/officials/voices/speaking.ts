import { ops } from '../../core/ops'
import { chance, int, shuffle } from '../../core/random'
import { hashOf } from '../../core/reign/age'
import { forgetWith } from '../../core/state'
import { afresh, isFresh } from '../../core/wordings'
import { plainName } from '../../realm/map/names'
import { atCourt } from '../offices/at-court'
import { isPartisan, partyOf } from '../offices/parties'
import { isAtHome } from '../register/at-disposal'
import { isBornNoble, isTrueEunuch } from '../register/calling'
import type { OfficialRecord } from '../register/official'
import { restsAtHome } from '../register/out-of-office'
import { servesAsSoldier } from '../register/roles'
import { type Cell, DLG, type DlgScene } from './lines'
import { BEASTS, HOME_TONIGHT, OF_A_CLERK } from './lines/audience'
import { AT_HIS_DESK } from './lines/deathbed'
import { bearsGrudge, colouredVoice, owesGrace } from './memory'
import { dlgPersona } from './persona'

// Draws a line for a man and a moment, and never the same twice running while he has another.

/** What a line may name; whoever has nothing to say of it leaves it out. */
export interface Phrases {
  prov?: string
  ill?: string
  trouble?: string
  promise?: string
  fac?: string
  facB?: string
  nameA?: string
}

function filled(line: string, official: OfficialRecord, told: Phrases): string {
  const party = told.fac || partyOf(official)
  const phrases: Record<string, string | undefined> = {
    name: official.name,
    ill: servesAsSoldier(official) ? '营务' : '',
    ...told,
    prov: plainName(told.prov || official.post || ''),
    fac: party === '中立' ? '' : party,
    ...property(official),
  }
  return inHisMouth(line, official).replace(/\$\{(\w+)\}/g, (_, key: string) => phrases[key] || UNSAID[key] || '')
}
/** A man's own field and beast are the same whenever he is asked, and hardly anybody else's. */
function property({ id }: OfficialRecord): { fields: string; beast: string } {
  const drawn = hashOf(id)
  const tens = '二三四五六七八九'[drawn % 8]
  const ones = '一二三四五六七八九'[(drawn >>> 3) % 9]
  return { fields: `${tens}十${ones}`, beast: BEASTS[(drawn >>> 7) % BEASTS.length]! }
}
/** Eunuchs call themselves and the emperor by other words. His last ones are drawn when he is dead already. */
export const inHisMouth = (line: string, official: OfficialRecord): string =>
  isTrueEunuch({ ...official, dead: false }) ? line.replace(/臣/g, '奴婢').replace(/陛下/g, '皇爷') : line
const UNSAID: Readonly<Record<string, string>> = {
  name: '臣',
  prov: '地方',
  ill: '吏治',
  trouble: '民情汹汹',
  promise: '恩命',
  fac: '朝中',
  facB: '彼党',
  nameA: '彼臣',
}

export function dlgSay(scene: string, official: OfficialRecord, told: Phrases = {}): string {
  const lines = DLG[scene as DlgScene]
  return draw([...(lines?.[dlgPersona(official)] ?? lines?.any ?? lines?.chang ?? []), ...ofHisKind(scene, official)], scene, official, told)
}
/** In a voice that is not his own today. */
export function dlgSayAs(scene: string, official: OfficialRecord, cell: Cell): string {
  const lines = DLG[scene as DlgScene]
  const chosen = lines?.[cell] ?? lines?.any
  return chosen?.length ? draw([...chosen, ...ofHisKind(scene, official)], `${scene}@${cell}`, official, {}) : dlgSay(scene, official)
}
const isFromAfar = (official: OfficialRecord): boolean => !!official.post && !atCourt(official) && official.post !== ops.seatProvince?.()
/** what soldiers say besides, and men who have come a long way */
function ofHisKind(scene: string, official: OfficialRecord): readonly string[] {
  const kinds = [servesAsSoldier(official) && 'soldier', isFromAfar(official) && 'afar']
  return kinds.flatMap((kind) => (kind && DLG[`${scene}_${kind}` as DlgScene]?.any) || [])
}
const HIS_PARTY = /\$\{fac\}/
const OF_A_GRADUATE = /同年/
/** A soldier has no desk, who serves far away no supper here, a marquis by birth has passed no examination, and nobody is counted to a
 * party that he does not have. */
const suits =
  (official: OfficialRecord) =>
  (line: string): boolean =>
    !(servesAsSoldier(official) && OF_A_CLERK.test(line)) &&
    !(HOME_TONIGHT.test(line) && !atCourt(official)) &&
    !(OF_A_GRADUATE.test(line) && (isBornNoble(official) || isTrueEunuch(official))) &&
    (!HIS_PARTY.test(line) || (isPartisan(official) && !isTrueEunuch(official)))

/** What was said last, whoever said it: the next man finds other words. */
let heard: readonly string[] = []
const ECHO = 8
forgetWith(() => {
  heard = []
})
/** What is said before the whole court everybody hears, whoever says it. */
const IN_COURT = /^(court_memo|tb_[ab])/
function restedLongest(lines: readonly string[], official: OfficialRecord): string {
  const next = (): string => afresh(`廷上${hashOf(lines[0]!).toString(36)}`, lines)
  let line = next()
  for (let others = lines.length - 1; others > 0 && !suits(official)(line); others--) line = next()
  return line
}
function draw(lines: readonly string[], key: string, official: OfficialRecord, told: Phrases): string {
  if (IN_COURT.test(key)) return filled(restedLongest(lines, official), official, told)
  const fitting = lines.filter(suits(official))
  const cell = fitting.length ? fitting : lines
  const fresh = cell.filter((line) => filled(line, official, told) !== official._dlgLast?.[key])
  const unheard = fresh.filter((line) => !heard.includes(line))
  const open = [unheard, fresh, cell].find((lines) => lines.length)
  if (!open) return ''
  const from = int(0, open.length - 1)
  const turned = [...open.slice(from), ...open.slice(0, from)]
  const line = turned.find((one) => isFresh(one)) ?? turned[0]!
  heard = [...heard, line].slice(-ECHO)
  const said = filled(line, official, told)
  official._dlgLast = { ...official._dlgLast, [key]: said }
  return said
}

/** What comes back to him of old wrongs and favours; mostly nothing. */
export function dlgMemEcho(official: OfficialRecord | undefined): string {
  if (!official || official.dead) return ''
  if (bearsGrudge(official) && chance(0.3)) return dlgSayAs('mem_grudge', official, 'any')
  return owesGrace(official) && chance(0.3) ? dlgSayAs('mem_grace', official, 'any') : ''
}
const FIVE_YEARS = 20
/** By what he died of; who was killed or murdered had no time for any. None is heard twice in five years, nor a gesture that is
 * `taken`: rather he dies in silence. */
export function dlgLastWords(official: OfficialRecord | undefined, cause: string, taken: (gesture: string) => boolean = () => false): string {
  const open = official ? shuffle(lastWordsOf(official, cause)) : []
  const words = open.find((line) => !taken(gestureOf(line)) && isFresh(line, FIVE_YEARS))
  return official && words ? filled(words, official, {}) : ''
}
const gestureOf = (line: string): string => /^【[^】]*】/.exec(line)?.[0] ?? line
function lastWordsOf(official: OfficialRecord, cause: string): readonly string[] {
  const isSoldier = servesAsSoldier(official)
  if (cause === '殉国') return (isSoldier ? DLG.fallen_soldier : DLG.fallen_scholar).any!
  const any = { 病故: DLG.of_sickness, 疫殁: DLG.of_sickness, 寿终: DLG.of_age }[cause]?.any
  const his = DLG.deathbed[colouredVoice(official)]!
  const hasDesk = !isSoldier && !isAtHome(official) && !restsAtHome(official.pos)
  return any ? [...(hasDesk ? his : his.filter((line) => !AT_HIS_DESK.test(line))), ...any] : []
}
export const dlgImpeachLine = (official: OfficialRecord | undefined): string => (official ? dlgSay('impeach', official) : '')
export const dlgSendoffLine = (official: OfficialRecord | undefined): string =>
  official ? dlgSayAs('sendoff', official, colouredVoice(official)) : ''
export function dlgReturnLine(official: OfficialRecord | undefined, win: boolean): string {
  if (!official) return ''
  return dlgSayAs(win ? 'return_win' : 'return_lose', official, bearsGrudge(official) ? 'yuan' : dlgPersona(official))
}

declare module '../register/official' {
  interface OfficialRecord {
    /** the last line that he spoke in each scene */
    _dlgLast?: Record<string, string>
  }
}
