import { asHere } from '../../core/reign/in-exile'
import { type Cast, HERALD, SOMEBODY, type Voice } from './casting'
import { type Fx, fxHint } from './effects'
import { isShared, type Turn, turnOf, upNext } from './heard'
import { censor as isCensor, JIBES, suits } from './jibes'
import type { Line, Option, Piece, Script, Speaker, Subject } from './script'

// A written debate and its cast become what is heard, line after line. Its wordings take turns: what was heard the last time
// it was played, in whatever reign, is not heard again before the others.

export interface Said {
  type: 'line'
  who: Speaker
  /** party or palace, and the name with its office */
  fac: string
  name: string
  pos: string
  txt: string
  /** a private matter is dragged into the light */
  jibe?: true
  /** the shared texts in it, which others take turns with once it is heard */
  turns?: readonly Turn[]
}
export interface Asked {
  type: 'branch'
  options: readonly { t: string; hint: string; fxTxt: string; fx?: Fx; mute?: true; declines?: true; lines: readonly Said[] }[]
}
export type DebateStep = Said | Asked

const PALACE: Voice = { name: '司礼监太监', faction: '内廷', pos: '' }

const SILVER = ['三千两', '五千两', '八千两', '一万二千两', '两万两', '三万两']
const GRAIN = ['八千石', '一万五千石', '三万石', '五万石']

export function _ccRunScript(script: Script, cast: Cast, province: string): DebateStep[] {
  const turn = turnOf(script.id)
  const its = <T>(list: readonly T[], further = 0): T => list[(turn + further) % list.length]!
  const about = (Array.isArray(script.about) ? its(script.about as readonly Subject[]) : script.about) as Readonly<Record<string, string>> | undefined
  const { A, B, C } = cast
  const matter: Record<string, string> = {
    ...{ N: its(SILVER), N2: its(SILVER, 2), G: its(GRAIN), P: province, topic: script.under ?? script.name },
    ...{ A: A.name, B: B.name, C: C.name, office: officeOf(A) },
  }
  const fill = (text: string, speaker?: Voice): string =>
    inHisMouth(text, speaker).replace(/\{(\w+)\}/g, (whole, key: string) => (about?.[key] ? fill(about[key], speaker) : (matter[key] ?? whole)))

  let jibed: Turn | undefined
  const said = (line: Line): Said => {
    const who = line[0] === '史' ? 'A' : line[0]
    const voice = who === '唱' ? HERALD : who === '内' ? PALACE : (cast[who] ?? SOMEBODY)
    const speaker = { type: 'line' as const, who, fac: voice.faction.split('·')[0] || '中立', name: voice.name, pos: voice.pos }
    if (line[0] === '史') {
      const { txt, turn } = _ccLore(A, B, jibed)
      jibed = turn
      return { ...speaker, txt, jibe: true, turns: [turn] }
    }
    const [, ...pieces] = line as readonly [Speaker, ...Piece[]]
    const turns: Turn[] = []
    const drawn = (piece: Piece): string => {
      if (typeof piece === 'string') return piece
      if (!isShared(piece)) return its(piece)
      const { text, turn } = upNext(piece)
      turns.push(turn)
      return text
    }
    const text = asHere(fill(pieces.map(drawn).join(''), voice))
    return { ...speaker, txt: who === '唱' && !isCensor(C) ? text.replace(/言官/g, '廷臣') : text, ...(turns.length && { turns }) }
  }
  const asked = ({ t, hint, fxTxt, lines, ...rest }: Option) => ({
    ...rest,
    t: fill(t),
    hint: hint ?? (fxHint(rest.fx) || '不动钱粮，不费辞色'),
    fxTxt: fxTxt ?? fxHint(rest.fx),
    lines: lines.map(said),
  })

  const last = script.lines.length - 1
  return script.lines.flatMap((line, i): DebateStep[] => [
    said(line),
    ...script.branches
      .filter(({ at }) => at === i || (i === last && at > last))
      .map(({ options }): Asked => ({ type: 'branch', options: options.map(asked) })),
  ])
}

/** What A says of B when arguments run out. */
function _ccLore(speaker: Voice, foe: Voice, last?: Turn): { txt: string; turn: Turn } {
  const { text, turn } = upNext(JIBES, suits(speaker, foe), last)
  return { txt: inHisMouth(text.t, speaker).replace(/\{foe\}/g, foe.name), turn }
}

/** As the herald calls him; who waits for a post has none. */
const officeOf = ({ pos }: Voice): string => (/候|观政|待|^原/.test(pos) ? '' : pos.split(/[·（]/)[0]!)

/** The lines are written for ministers. A eunuch who is accused, or speaks among them, does not call himself one. */
const MINISTER = /[廷使阁诸老礼督河朝武文科内边言忠奸群大勋功近人辅枢部]?臣(?!僚|子|工)/g
const inHisMouth = (text: string, speaker?: Voice): string =>
  speaker && isOfThePalace(speaker) ? text.replace(MINISTER, (word) => (word === '臣' ? '奴婢' : word)) : text
/** A guard's officer may hold with the eunuchs, and is none. */
const isOfThePalace = ({ faction, pos }: Voice): boolean => faction.startsWith('宦') && !pos.includes('锦衣卫')
