// 16+ as a small seal, read at 40 px.
import { render } from '../ink/pixels.mjs'

const RED = '#ab2918'
const PAPER = '#fff4e0'

export const ageSeal = () =>
  render(
    `<rect x="4" y="4" width="152" height="152" rx="16" fill="${RED}"/>
    <rect x="12.5" y="12.5" width="135" height="135" rx="9" fill="none" stroke="${PAPER}" stroke-width="4"/>
    <g fill="none" stroke="${PAPER}" stroke-width="14" stroke-linecap="round" stroke-linejoin="round">
      <path d="M30 61L43 50V111"/>
      <path d="M94 51C74 53 63 69 63 91"/><circle cx="82" cy="92" r="18.5"/>
      <path d="M121 46V74M107 60H135" stroke-width="10"/>
    </g>`,
    160,
    160,
  )
