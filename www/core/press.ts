import { log } from './guard'
import { ops } from './ops'

// One listener for every button: it finds the operation that `on` wrote into it.
interface Manners {
  /** loads the operations that are still missing, while the title already shows */
  missing?: () => Promise<unknown>
  /** a button that cannot be pressed now */
  refused?: (button: Element) => void
  /** false when this press belongs to a tap that began elsewhere */
  meant?: (event: Event) => boolean
  failed?: () => void
  /** whatever the press did is done */
  done?: () => void
}
let manners: Manners = {}

export function press(operation: string, ...args: unknown[]): void | Promise<void> {
  const run = (): void => {
    const act = (ops as unknown as Record<string, unknown>)[operation]
    try {
      if (typeof act === 'function') act(...args)
    } catch (error) {
      log(operation, error)
      manners.failed?.()
    }
    manners.done?.()
  }
  if (!(operation in ops) && manners.missing) return manners.missing().then(run)
  run()
}

export function listen(page: Document, how: Manners = {}): void {
  manners = how
  page.addEventListener('click', (event) => {
    const button = (event.target as Element | null)?.closest?.('[data-on]')
    if (!button || button.hasAttribute('disabled') || how.meant?.(event) === false) return
    if (button.getAttribute('aria-disabled') === 'true') return how.refused?.(button)
    if (button.getAttribute('aria-busy') === 'true') return
    const [operation, ...args] = JSON.parse(button.getAttribute('data-on')!) as [string, ...unknown[]]
    const waiting = press(operation, ...args)
    if (!waiting) return
    button.setAttribute('aria-busy', 'true')
    void waiting.finally(() => button.removeAttribute('aria-busy'))
  })
  page.addEventListener('input', (event) => {
    const field = event.target as HTMLInputElement
    const operation = field.getAttribute?.('data-typing')
    if (operation) void press(operation, field.value)
  })
}
