import { html, type Markup } from '../../core/markup'
import type * as PrefectureShapes from './geometry/prefecture-shapes'
import { FOREIGN_PATHS, NAT_BORDER_D, PROV_BORDER_D, PROV_PATHS } from './geometry/region-shapes'
import { softLine } from './geometry/soft-line'
import type { Tint } from './tints'

// Outlines filled with colours, and lines between them.

export const outlineOf = (land: string): string => PROV_PATHS[land] ?? FOREIGN_PATHS[land] ?? ''

const sheet = (content: Markup): Markup => html`<svg viewBox="0 0 1536 1024">${content}</svg>`
const filled = (tints: readonly Tint[], outline: (land: string) => string | undefined): Markup =>
  html`${tints.map(({ land, fill, opacity, edge }) => html`<path d="${outline(land)}" fill="${fill}" fill-opacity="${opacity}" class="${edge}"/>`)}`

/** Land that others hold, in stripes over what is painted there. */
const STRIPES = [
  { id: 'held-by-qing', ground: '#4a3340', stripe: '#c9a0a0' },
  { id: 'held-by-rebels', ground: '#6a4a1a', stripe: '#e0b870' },
].map(
  ({ id, ground, stripe }) => html`<pattern id="${id}" width="7" height="7" patternUnits="userSpaceOnUse" patternTransform="rotate(45)">
    <rect width="7" height="7" fill="${ground}" fill-opacity=".62"/><rect width="2" height="7" fill="${stripe}" fill-opacity=".35"/></pattern>`,
)

export const shownColours = (tints: readonly Tint[]): Markup => sheet(html`<defs>${STRIPES}</defs>${filled(tints, outlineOf)}`)

/** The painting has borders of its own: these are for where colours cover them, and to tell provinces from prefectures. */
export const shownBorders = (): Markup => sheet(html`<path class="outer" d="${softLine(NAT_BORDER_D)}"/><path d="${softLine(PROV_BORDER_D)}"/>`)

type Shapes = typeof PrefectureShapes
export const shownPrefectures = (tints: readonly Tint[], { fuPaths, FU_BORDER_D }: Shapes): Markup =>
  sheet(html`${filled(tints, (name) => fuPaths()[name])}<path class="net" d="${FU_BORDER_D}"/>`)
export const shownFrontier = (names: readonly string[], { fuPaths }: Shapes): Markup =>
  sheet(html`<path d="${names.map((name) => fuPaths()[name]).join('')}"/>`)
