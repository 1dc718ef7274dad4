import { own } from '../core/state'
import { VERSE_CONTEST } from './contests/verses'
import { ERRAND } from './errands'
import { EXPOSED } from './exposure'
import type { Here, StreetChoice, StreetEvent, StreetScene } from './form'
import { ALLEYS } from './streets/alleys'
import { ANTIQUES } from './streets/antiques'
import { BRIDGE } from './streets/bridge'
import { FESTIVALS } from './streets/festivals'
import { GATE } from './streets/gate'
import { LIBRARY } from './streets/library'
import { LATE } from './streets/library/night'
import { LATER } from './streets/library/returns'
import { LONG } from './streets/long'
import { NIGHTS } from './streets/nights'
import { RARE } from './streets/rare'
import { RETURNS, type Return } from './streets/returns'
import { TEAHOUSE } from './streets/teahouse'
import { WINESHOP } from './streets/wineshop'
import { YAMEN } from './streets/yamen'
import { FREED, POSTERS } from './wanted'

// All that can be met in the streets. What nobody has written yet is passed over.

const isToldBy = (scene: StreetScene): boolean =>
  scene.text !== '' &&
  (typeof scene.choices === 'function' || scene.choices.every(({ t, say, luck = [] }) => t && say !== '' && luck.every((turn) => turn.say !== '')))
export const isWritten = (event: StreetEvent): boolean => [event, ...Object.values(event.scenes ?? {})].every(isToldBy)

const days: readonly StreetEvent[] = [
  ...[VERSE_CONTEST, ...POSTERS],
  ...[...GATE, ...BRIDGE, ...TEAHOUSE, ...WINESHOP, ...ANTIQUES, ...ALLEYS, ...YAMEN],
  ...[...LONG, ...RARE, ...FESTIVALS, ...LIBRARY],
]
const nights: readonly StreetEvent[] = [...NIGHTS, ...LATE]
const returns: readonly Return[] = [...RETURNS, ...LATER, ...FREED]
export const BY_DAY = days.filter(isWritten)
export const BY_NIGHT = nights.filter(isWritten)
export const returnOf = (key: string): StreetEvent | undefined => returns.find((event) => event.key === key && isWritten(event))

const all = new Map([...days, ...nights, ...returns, ERRAND, ...EXPOSED].map((event) => [event.id, event] as const))
export const eventOf = (id: string): StreetEvent | undefined => all.get(id)
export const everyEvent = (): StreetEvent[] => [...all.values()]

export const stepOf = (event: StreetEvent, step: string): StreetScene | undefined => (step === 'start' ? event : own(event.scenes ?? {}, step))
export const choicesOf = ({ choices }: StreetScene, here: Here): readonly StreetChoice[] => (typeof choices === 'function' ? choices(here) : choices)
