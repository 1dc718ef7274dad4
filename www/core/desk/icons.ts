import { html, type Markup } from '../markup'

// The accounts of the realm, each with its sign, drawn in lines on a grid of 24.
export const ICO = {
  /** a silver ingot */
  treasury: 'M2.5 8.5c1 6 3.5 9.5 5.5 9.5h8c2 0 4.5-3.5 5.5-9.5-2.5 2.2-5.8 3.3-9.5 3.3S5 10.7 2.5 8.5zM7.5 11c.3-3.2 2-5 4.5-5s4.2 1.8 4.5 5',
  /** a coin */
  neichu: 'M12 3.5a8.5 8.5 0 1 0 0 17 8.5 8.5 0 0 0 0-17zM9.2 9.2h5.6v5.6H9.2z',
  /** an ear of grain */
  grain:
    'M12 21.5V10M12 10.5c-2.3-1.7-2.3-5 0-7.5 2.3 2.5 2.3 5.8 0 7.5zM12 15.5c-3.3.2-5.5-1.8-5.7-5.2 3.3 0 5.5 1.9 5.7 5.2zM12 15.5c3.3.2 5.5-1.8 5.7-5.2-3.3 0-5.5 1.9-5.7 5.2zM12 20.5c-3.3.2-5.5-1.8-5.7-5.2 3.3 0 5.5 1.9 5.7 5.2zM12 20.5c3.3.2 5.5-1.8 5.7-5.2-3.3 0-5.5 1.9-5.7 5.2z',
  /** a banner */
  troops: 'M6 21.5v-19M6 4h13l-3.5 4.5L19 13H6',
  /** a person */
  pop: 'M12 4a3.6 3.6 0 1 0 0 7.2A3.6 3.6 0 0 0 12 4zM4.5 20.5c.4-4.3 3.2-6.5 7.5-6.5s7.1 2.2 7.5 6.5z',
  /** a seal */
  authority: 'M4.5 14.5h15v6h-15zM8.5 14.5c.2-2.5 1-3.5 1-5.5a2.5 2.5 0 0 1 5 0c0 2 .8 3 1 5.5',
  /** a candle */
  energy: 'M12 2.5c2 2.3 2.7 3.6 2.7 5a2.7 2.7 0 0 1-5.4 0c0-1.4.7-2.7 2.7-5zM8.5 13h7v6.5h-7zM12 10.5V13M5 20.5h14',
} as const
export type Icon = keyof typeof ICO

export const ico = (key: Icon): Markup => html`<svg class="icon" viewBox="0 0 24 24" aria-hidden="true"><path d="${ICO[key]}"/></svg>`
