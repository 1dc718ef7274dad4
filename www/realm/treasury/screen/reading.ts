// A long page in sections (`data-part`): turning to one, and marking the tab of the one that is being read.

const page = (): HTMLElement | null => document.querySelector('#window .body')
const sections = (): HTMLElement[] => [...(page()?.querySelectorAll<HTMLElement>('section[data-part]') ?? [])]
const depth = (section: HTMLElement): number => section.offsetTop - page()!.offsetTop - 8

/** the section last turned to: near the page's end it may never reach the top */
let turnedTo = ''

export function treasurySection(id: string): void {
  turnedTo = id
  const section = sections().find(({ dataset }) => dataset.part === id)
  if (section) page()!.scrollTo({ top: depth(section), behavior: 'smooth' })
  markTab() // at the end nothing scrolls
}

export function markTab(): void {
  const body = page()
  if (!body) return
  const all = sections()
  if (!all.length) return
  const begun = all.filter((section) => depth(section) <= body.scrollTop + 40)
  const atEnd = body.scrollTop > 0 && body.scrollTop + body.clientHeight >= body.scrollHeight - 2
  const inView = all.filter((section) => depth(section) >= body.scrollTop - 40)
  const read = (atEnd ? (inView.find(({ dataset }) => dataset.part === turnedTo) ?? all.pop()!) : (begun.pop() ?? all[0]!)).dataset.part
  for (const tab of document.querySelectorAll<HTMLElement>('#window .tabs [data-part]')) {
    const now = tab.dataset.part === read
    if (now && tab.getAttribute('aria-selected') !== 'true') tab.parentElement!.scrollLeft = tab.offsetLeft - 80
    tab.setAttribute('aria-selected', String(now))
  }
}
export function followReading(): void {
  document.addEventListener('scroll', markTab, { capture: true, passive: true })
}
