// Outlines, seats and towns of the prefectures.
import type { Point } from '../naming'
import shapes from './prefecture-shapes.json'

/** The border net: every line once, however many outlines share it. */
export const FU_BORDER_D: string = shapes.net

let paths: Readonly<Record<string, string>> | null = null
/** The outlines, put together when they are first asked for: that takes a moment. */
export function fuPaths(): Readonly<Record<string, string>> {
  paths ??= joined()
  return paths
}
/** A ring is made of lines of the net; ~line is one that is walked backwards. Each begins where the one before it ends. */
function joined(): Readonly<Record<string, string>> {
  const lines = shapes.net
    .slice(1)
    .split('M')
    .map((line) => line.split('L'))
  const outline = (ring: number[]): string => {
    const points = ring.flatMap((line) => (line < 0 ? [...lines[~line]!].reverse() : lines[line]!).slice(1))
    return `M${points.join('L')}Z`
  }
  return Object.fromEntries(Object.entries(shapes.rings).map(([name, ring]) => [name, outline(ring)]))
}

export const FU_SEED = shapes.FU_SEED as unknown as Readonly<Record<string, Point>>
/** Further towns, by the name to show. */
export const FU_MARKERS = shapes.FU_MARKERS as unknown as Readonly<Record<string, Point>>
