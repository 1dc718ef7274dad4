import { flagsHold } from '../../../core/saves/check'
import { number, record, register } from '../../../core/saves/shapes'
import { own, S } from '../../../core/state'

// Who cannot work with whom, and how each has fared in the court's service.

/** the colour of a party's badge; who belongs to none of these wears that of 中立 */
export const FC: Readonly<Record<string, string>> = {
  东林: '#4a6a9a',
  浙党: '#a06030',
  齐党: '#7a6a3a',
  楚党: '#5a6a4a',
  中立: '#6a6a5a',
  内廷: '#7a5c36',
  阉余: '#5a4a6a',
  军门: '#7a3a3a',
  宦官: '#5a4a7a',
}

const FEUDS = [
  ['温体仁', '韩爌'],
  ['温体仁', '钱龙锡'],
  ['周延儒', '钱龙锡'],
  ['周延儒', '倪元璐'],
]
export const _ccFeud = (a?: string, b?: string): boolean => !!a && !!b && a !== b && FEUDS.some((pair) => pair.includes(a) && pair.includes(b))

/** favours received, and wrongs that he has not forgotten */
export interface Memory {
  恩?: number
  仇?: number
}
export const _ccMem = (name: string): Memory => own(S.flags._ccMem ?? {}, name) ?? {}
export function _ccMemAdd(name: string, key: keyof Memory, by: number): void {
  const memory = _ccMem(name)
  S.flags._ccMem = { ...S.flags._ccMem, [name]: { ...memory, [key]: (memory[key] ?? 0) + by } }
}

flagsHold({ _ccMem: register(record<Memory>({}, { 恩: number, 仇: number })) })
declare module '../../../core/state' {
  interface Flags {
    _ccMem: Record<string, Memory>
  }
}
