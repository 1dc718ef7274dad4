import { pick } from '../../core/random'
import { type Cast, HERALD, SOMEBODY, type Voice } from './casting'
import { type Fx, fxHint } from './effects'
import { JIBES } from './jibes'
import type { Line, Option, Script, Speaker, Subject } from './script'

// A written debate and its cast become what is heard, line after line. All is drawn before the first word.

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
}
export interface Asked {
  type: 'branch'
  options: readonly { t: string; hint: string; fxTxt: string; fx?: Fx; lines: readonly Said[] }[]
}
export type DebateStep = Said | Asked

const PALACE: Voice = { name: '司礼监太监', faction: '内廷', pos: '' }

const SILVER = ['三千两', '五千两', '八千两', '一万二千两', '两万两', '三万两']
const GRAIN = ['八千石', '一万五千石', '三万石', '五万石']

export function _ccRunScript(script: Script, cast: Cast, province: string): DebateStep[] {
  const about = Array.isArray(script.about) ? pick(script.about as readonly Subject[]) : (script.about as Subject | undefined)
  const { A, B, C } = cast
  const matter: Record<string, string> = { N: pick(SILVER), N2: pick(SILVER), G: pick(GRAIN), P: province, A: A.name, B: B.name, C: C.name }
  const fill = (text: string, speaker?: Voice): string =>
    inHisMouth(text, speaker).replace(/\{(\w+)\}/g, (whole, key: string) => (about?.[key] ? fill(about[key], speaker) : (matter[key] ?? whole)))

  const said = (line: Line): Said => {
    const who = line[0] === '史' ? 'A' : line[0]
    const voice = who === '唱' ? HERALD : who === '内' ? PALACE : (cast[who] ?? SOMEBODY)
    const speaker = { type: 'line' as const, who, fac: voice.faction.split('·')[0] || '中立', name: voice.name, pos: voice.pos }
    if (line[0] === '史') return { ...speaker, txt: _ccLore(cast.A, cast.B), jibe: true }
    const [, ...pieces] = line as readonly [Speaker, ...(string | readonly string[])[]]
    return { ...speaker, txt: fill(pieces.map((piece) => (typeof piece === 'string' ? piece : pick(piece))).join(''), voice) }
  }
  const asked = ({ t, hint, fxTxt, fx, lines }: Option) => ({
    t: fill(t),
    hint: hint ?? (fxHint(fx) || '不动钱粮，不费辞色'),
    fxTxt: fxTxt ?? fxHint(fx),
    fx,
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

/** The lines are written for ministers. A eunuch who is accused, or speaks among them, does not call himself one. */
const MINISTER = /(?<![廷使阁诸老礼督河朝武文科内边言忠奸群大勋功近人辅枢部])臣(?!僚|子|工)/g
const inHisMouth = (text: string, speaker?: Voice): string => (speaker?.faction.startsWith('宦') ? text.replace(MINISTER, '奴婢') : text)

/** Any two can be meant: nothing in it needs an age, a home or a past that they may not have. */
export function _ccLore(speaker: Voice, foe: Voice): string {
  return inHisMouth(pick(pick(JIBES)), speaker)
    .replace(/\{me\}/g, speaker.name)
    .replace(/\{foe\}/g, foe.name)
}
