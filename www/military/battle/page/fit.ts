// The page is never turned and never squeezed: lying, its content is laid out 960 px wide and made smaller as a whole, or larger
// on a large screen; upright it has a layout of its own and scrolls.

const WIDE = 960
/** Smaller than this nobody can read it: then it scrolls instead. */
const LEAST = 0.55
/** A large screen is looked at from further away: there it is laid out as on a desk of this height, and grows. */
const LARGE = { width: 2200, height: 1150 }
const DESK = 900

export interface Fitting {
  scale: number
  /** what the smaller content must fill, and the space below that it no longer needs */
  height: number
  margin: number
}
export function fitting(width: number, height: number, needed: number): Fitting | null {
  if (width <= height) return null
  if (width >= LARGE.width && height >= LARGE.height) return { scale: height / DESK, height: DESK, margin: height - DESK }
  let scale = Math.min(1, width / WIDE, height / needed)
  if (scale < LEAST) scale = Math.min(1, width / WIDE)
  if (scale >= 0.999) return { scale: 1, height, margin: 0 }
  const filled = Math.max(needed, height / scale)
  return { scale, height: filled, margin: Math.round(filled * (scale - 1)) }
}

export function fitBattle(): void {
  const content = document.getElementById('battle')
  const { innerWidth: width, innerHeight: height } = window
  if (!content || !width || !height) return
  content.style.cssText = ''
  document.body.classList.toggle('portrait-mode', width <= height)
  if (width <= height) return
  content.style.width = `${WIDE}px`
  const fit = fitting(width, height, Math.max(1, content.scrollHeight))!
  content.style.minHeight = `${fit.height}px`
  content.style.marginLeft = `${(width - WIDE) / 2}px`
  if (fit.scale === 1) return
  content.style.transform = `scale(${fit.scale})`
  content.style.marginBottom = `${fit.margin}px`
}

/** Fits again whenever the window or the content has another size. */
export function keepFitting(): void {
  fitBattle()
  window.addEventListener('resize', fitBattle)
  if (typeof ResizeObserver !== 'function') return
  const observer = new ResizeObserver(fitBattle)
  for (const part of document.querySelectorAll('#battle, #battle > *')) observer.observe(part)
}

/** For whoever looks into a phone that shows it wrongly. */
export function probe(): void {
  const box = document.body.appendChild(document.createElement('pre'))
  box.className = 'probe'
  const width = (selector: string, measure: 'clientWidth' | 'scrollWidth'): number => document.querySelector(selector)?.[measure] ?? 0
  setInterval(() => {
    box.textContent = [
      `vw=${innerWidth} vh=${innerHeight} port=${document.body.classList.contains('portrait-mode')}`,
      `wrapW=${width('#battle', 'clientWidth')} benchW=${width('#side', 'clientWidth')} rowW=${width('.bench', 'clientWidth')} rowScrollW=${width('.bench', 'scrollWidth')}`,
      `docScrollW=${document.documentElement.scrollWidth}`,
    ].join('\n')
  }, 400)
}
