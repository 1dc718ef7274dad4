// Where the focus can stand, and where it goes when the button under it has vanished.

const STOPS = 'button:not([disabled]), input, textarea, select, summary, a[href], [tabindex="0"], iframe'
const isShown = (stop: Element): boolean => !stop.closest('[hidden]')
export const stopsIn = (box: Element): HTMLElement[] => [...box.querySelectorAll<HTMLElement>(STOPS)].filter(isShown)

/** Notes where an element stands in each of these boxes, the innermost first. What this returns finds the stop that has taken
 * its place there: the next one, or the last when nothing follows. */
export function successorOf(element: Element, boxes: readonly Element[]): () => HTMLElement | undefined {
  const places = boxes.map((box) => [...box.querySelectorAll(STOPS)].indexOf(element))
  return () => {
    for (const [i, box] of boxes.entries()) {
      if (!box.isConnected) continue
      const stops = [...box.querySelectorAll<HTMLElement>(STOPS)]
      const next = stops.slice(Math.max(0, places[i]!)).find(isShown) ?? stops.reverse().find(isShown)
      if (next) return next
    }
  }
}
