import type { Kind } from '../rules/kinds'

// Pieces are known by their figure: a mount, a man, and what he carries; a hull, and what drives it.

const HORSE =
  'M5 17c3-3 8-3 12-2l9 0c3-2 5-6 8-9l1-3 2 2c3 2 6 4 7 7l-2 2-5-2c0 4-2 7-3 10l1 6 5 4-2 2-6-4-2-6c-5 2-11 2-16 0l-2 5 3 8-3 0-4-8 0-5-4 6-2 6-3 0 2-9z M5 17c-4 1-5 6-4 11 2-3 4-5 6-7z'
const RIDER = 'M19 15l1-8c1-2 5-2 6 0l1 6 1 8-4 0-1-5-3 1z M20 4a3 3 0 1 1 6 0l2 1-9 1z'
const MAN = 'M17 14c2-2 7-2 9 0l2 9-1 1 3 14-6 0-2-8-2 8-6 0 3-14-1-1z M18 9a4 4 0 1 1 8 0c0 6-8 6-8 0z M15 8l7-6 7 6z'

export const FIGURES: Readonly<Record<Kind, string>> = {
  ws: `${MAN}M33 12l1 0 0 26-1 0z`,
  bj: `${MAN}M33 4l2-4 1 4 0 34-2 0z M8 17h8v13c-3 1-6 0-8-2z`,
  jd: `${HORSE}${RIDER}M8 6L44 13l0 1L8 8z M10 16h18l-2 9H11z`,
  qi: `${HORSE}${RIDER}M30 3c6 4 6 12 0 16 4-5 4-11 0-16z`,
  hu: `${MAN}M6 19l32-5 0 2-26 5-4 4z`,
  xj: `${MAN}M31 0l1-3 1 3 0 15 1 0 0 13 2 7-4 1-2-8 0-13 1 0z M9 16l7-1 0 11-7 0z`,
  che: 'M3 8h30v16H3z M36 22a8 8 0 1 1-.1 0z M10 27a6 6 0 1 1-.1 0z M33 12l11-2 0 2-11 3z',
  baqi: `${HORSE}${RIDER}M14-2h1v20h-1z M2-2h12v9l-6-2-6 2z`,
  bazu: `${MAN}M30 20l10-16 2 1-9 17z M22-1l1 4-2 0z`,
  mg: `${HORSE}${RIDER}M18 2h10v3H18z`,
  hj: 'M8 14l30-8 2 6-28 10z M16 20a8 8 0 1 1-.1 0z M20 30l18 6-1 2-20-5z',
  sc: 'M2 28h42l-5 8H7z M21 1h1v27h-1z M6 6l14-3 0 22-13 0z M25 9l13-2 2 18-15 0z',
  fj: 'M0 20l7 6h27l3-9h9l-4 20H8z M19-1h1v27h-1z M6 4l12-3 0 21-11 0z M22 3l12-2 1 14-2 7-11 0z',
  hc: 'M3 30h38l-5 7H9z M22-1c8 8 2 10 8 16 2-2 2-4 1-6 7 6 6 16-2 19H15c-8-3-8-12-2-18 0 4 2 5 3 5 0-6 6-9 6-16z',
  pj: 'M0 22h36l2-5h8l-4 20H7z M9 26v4h4v-4z M18 26v4h4v-4z M27 26v4h4v-4z M20 0h1v22h-1z M7 4l12-3 0 17-11 0z M23 3l11-2 1 14-2 3-10 0z',
  jb: 'M0 14h7l3 10h22l3-6 11-3-6 22H8z M15 28v3h3v-3z M23 28v3h3v-3z M31 28v3h3v-3z M20-2h1v26h-1z M33 1h1v20h-1z M11 1h19l-1 8H12z M10 11h21l-1 9H11z M28 3h11l1 12H27z M10 3h1v12h-1z',
  hd: 'M2 26l6 3h26l10-5-6 13H9z M20-2h1v30h-1z M21-2l12 3-6 2 5 3-11 1z M7 9l12-2 0 18-12 0z M23 11l12 3-2 11-10 0z',
  kd: 'M0 25l8 4h28l10-6-7 11H9z M12 33l-5 6 2 0 5-6z M20 33l-5 6 2 0 5-6z M28 33l-5 6 2 0 5-6z M24 4h1v24h-1z M26 6c10 3 12 10 12 18H26z',
}
