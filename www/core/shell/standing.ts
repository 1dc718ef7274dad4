import { stopsIn } from '../focus'
import { place } from './places'
import { stageOpen } from './stage'
import { windowShown } from './windows'

// Where the keys are.

/** A video that the game shows itself lies over everything, and no key reaches what is beneath. */
export const videoLayer = (): HTMLElement | null => place('video').querySelector('[role=dialog]')
export const topmost = (): HTMLElement | null => videoLayer() ?? (stageOpen() ? place('stage') : windowShown() ? place('window') : null)

let byKeys = false
/** Whether the last press came from a key, or from a helper that presses for him; not from a finger or a mouse. */
export function notePress(withKeys: boolean): void {
  byKeys = withKeys
}
/** Whoever plays by keys never loses his place: when the button under him is gone, he stands at the head of what lies on top. */
export function standSomewhere(): void {
  const at = document.activeElement ?? document.body
  if (!byKeys || (at !== document.body && getComputedStyle(at).visibility !== 'hidden')) return
  const box = topmost() ?? document.querySelector('#page > *') ?? document.querySelector('#desk > .todo')
  for (const stop of box ? stopsIn(box) : []) {
    stop.focus({ preventScroll: true })
    if (document.activeElement === stop) return
  }
}
