import { log } from './guard'
import { ops } from './ops'

// One listener for every button: it finds the operation that `on` wrote into it.
interface Manners {
  /** loads the operations that are still missing, while the title already shows */
  missing?: () => Promise<unknown>
  /** a button that cannot be pressed now */
  refused?: (button: Element) => void
  /** false when this press belongs to a tap that began elsewhere */
  meant?: (event: MouseEvent) => boolean
  failed?: () => void
  /** whatever the press did is done */
  done?: () => void
}
let manners: Manners = {}

export function press(operation: string, ...args: unknown[]): void | Promise<void> {
  if (operation in ops || !manners.missing) return act(operation, args)
  return manners.missing().then(() => act(operation, args))
}
function act(operation: string, args: unknown[]): void | Promise<void> {
  const failed = (error: unknown): void => {
    log(operation, error)
    manners.failed?.()
  }
  const run = (ops as unknown as Record<string, unknown>)[operation]
  try {
    const result: unknown = typeof run === 'function' && run(...args)
    if (result instanceof Promise) return result.catch(failed).then(manners.done)
  } catch (error) {
    failed(error)
  }
  manners.done?.()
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
    const waited = (): void => button.removeAttribute('aria-busy')
    waiting.then(waited, waited)
  })
  const typed = (event: Event): void => {
    if ((event as InputEvent).isComposing) return // half a syllable: drawing now would take the field from the writing hand
    const field = event.target as HTMLInputElement
    const operation = field.getAttribute?.('data-typing')
    if (operation) void press(operation, field.value)
  }
  page.addEventListener('input', typed)
  page.addEventListener('compositionend', typed)
}
