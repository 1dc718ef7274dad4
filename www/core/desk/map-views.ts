// What the map can be tinted by, and the colours that map and legend share.
export type MapView = 'std' | 'morale' | 'unrest' | 'fort' | 'mil'

export const MAP_VIEWS: readonly (readonly [view: MapView, label: string])[] = [
  ['std', '标准'],
  ['morale', '民心'],
  ['unrest', '灾氛'],
  ['fort', '城防'],
  ['mil', '兵势'],
]
/** A save may name a view that the map does not have. */
export const knownView = (stored: string | undefined): MapView => MAP_VIEWS.find(([view]) => view === stored)?.[0] ?? 'std'

interface Ramp {
  low: string
  colours: readonly [low: string, middle: string, high: string]
  high: string
}
export const MV_LEGEND: Readonly<Record<Exclude<MapView, 'std'>, Ramp>> = {
  morale: { low: '离 心', colours: ['#b05038', '#d8b06a', '#7f9a58'], high: '归 心' },
  unrest: { low: '安 定', colours: ['#e8d4a8', '#cf8850', '#a02818'], high: '鼎 沸' },
  fort: { low: '虚 耗', colours: ['#c4a878', '#6a8498', '#2a4a68'], high: '坚 固' },
  mil: { low: '无 备', colours: ['#c8b88f', '#b07038', '#8a2818'], high: '重 兵' },
}

/** The colour of a value from 0 to 100; a missing one lies in the middle. */
export function heat3(value: number | undefined, low: string, middle: string, high: string): string {
  const v = Math.min(100, Math.max(0, value ?? 50))
  return v < 50 ? hexLerp(low, middle, v / 50) : hexLerp(middle, high, (v - 50) / 50)
}
function hexLerp(from: string, to: string, share: number): string {
  const channel = (colour: string, i: number): number => Number.parseInt(colour.slice(1 + 2 * i, 3 + 2 * i), 16)
  const mixed = [0, 1, 2].map((i) => Math.round(channel(from, i) + (channel(to, i) - channel(from, i)) * share))
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`
}
