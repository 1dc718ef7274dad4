import { html, type Markup } from '../markup'
import { ops } from '../ops'
import { inSouth } from '../reign/south'

// The only ways to a picture. The box has its size at once and holds the first character of the name, or plain
// paper; that stays when the picture is missing.

/** `face` shows the face alone, for lists; `whole` the whole portrait. An official's id brings his second-best face. Who was never painted
 * has the box alone. */
export function portrait(src: string | undefined, name: string, size: 'face' | 'whole' = 'face', id = ''): Markup {
  return html`<i class="${size}" data-first="${name.slice(0, 1)}">${src !== undefined && html`<img src="${src}" alt="${size === 'whole' && name}" loading="lazy" data-person="${id}">`}</i>`
}
/** the strip across the top of an event's window */
export function illuBanner(key: string): Markup {
  return html`<i class="scene"><img src="assets/illu/${key}.webp" alt=""></i>`
}
/** a picture that fills a window, under its words; at night little of it is seen */
export function backdrop(key: string, hour: 'day' | 'night'): Markup {
  return html`<i class="behind${hour === 'night' && ' dark'}"><img src="assets/illu/${key}.webp" alt=""></i>`
}
/** what the emperor sees from his seat: the court of a palace, in Nanjing too, or a prefect's yard at the end of the realm */
export const courtyard = (): string =>
  inSouth() && ops.seatProvince() !== '南直隶' ? 'assets/court-bg/xingzai.webp' : 'assets/court-bg/huangjimen.webp'

/** A picture that did not come leaves its box as it is, and is asked for again: soon, then ever more rarely. The map stands for a whole
 * sitting, and a phone loses its line for a moment. */
export function listenForLostPictures(page: Document): void {
  const waited = new WeakMap<Element, number>()
  function askAgain(image: HTMLImageElement): void {
    const wait = 2 * (waited.get(image) ?? 1000)
    waited.set(image, wait)
    image.hidden = true
    image.removeAttribute('loading') // a hidden one would wait to be seen
    setTimeout(() => image.isConnected && image.setAttribute('src', image.src), wait)
  }
  page.addEventListener(
    'error',
    (event) => {
      const image = event.target as HTMLImageElement | null
      if (image?.tagName !== 'IMG') return
      const person = image.getAttribute('data-person')
      if (person && ops.portraitOnErr) ops.portraitOnErr(image, person)
      else askAgain(image)
    },
    true,
  )
  page.addEventListener(
    'load',
    ({ target }) => {
      if (waited.has(target as Element)) (target as HTMLImageElement).hidden = false
    },
    true,
  )
}
