/** The number of the form that a reign is stored in. Repairs of older forms touch only saves with a lower one, or none. */
export const SAVE_FORM = 10

declare module '../state' {
  interface GameState {
    form?: number
  }
}
