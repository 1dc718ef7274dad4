// Runs inside the page. Says nothing when all is well: letters too small, targets too small for a thumb,
// weak contrast, words cut off, answers beneath a notice.
export function audit() {
  /** @type {Record<string, Set<string>>} */
  const found = {}
  const say = (/** @type {string} */ kind, /** @type {Element} */ e, /** @type {string} */ what) => {
    found[kind] ??= new Set()
    found[kind].add(`${(e.textContent || e.getAttribute('title') || '').trim().slice(0, 12)} ${what}`)
  }
  const colour = (/** @type {string} */ css) => {
    const parts = (css.match(/[\d.]+/g) ?? ['0', '0', '0']).map(Number)
    return parts.length > 3 ? parts : [...parts, 1]
  }
  const SHARE = [0.2126, 0.7152, 0.0722]
  const light = (/** @type {number[]} */ c) =>
    c
      .slice(0, 3)
      .map((v) => (v / 255 <= 0.03928 ? v / 255 / 12.92 : ((v / 255 + 0.055) / 1.055) ** 2.4))
      .reduce((sum, v, i) => sum + v * (SHARE[i] ?? 0), 0)
  /** @type {(e: Element) => number[]} */
  const ground = (e) => {
    const c = colour(getComputedStyle(e).backgroundColor)
    const alpha = c[3] ?? 1
    if (alpha === 1 || !e.parentElement) return c
    return ground(e.parentElement).map((v, i) => (i < 3 ? v * (1 - alpha) + (c[i] ?? 0) * alpha : 1))
  }
  /** What reaches over the edge is the empty half of a closing mark, or the room around a link. @param {Element} e */
  const onlyBlank = (e) => {
    const edge = e.getBoundingClientRect().left + e.clientLeft + e.clientWidth + 1
    const letters = document.createTreeWalker(e, NodeFilter.SHOW_TEXT)
    const range = document.createRange()
    const over = []
    while (letters.nextNode()) {
      const { currentNode } = letters
      for (const [i, letter] of [...(currentNode.nodeValue ?? '')].entries()) {
        range.setStart(currentNode, i)
        range.setEnd(currentNode, i + 1)
        if (range.getBoundingClientRect().right > edge) over.push(letter)
      }
    }
    return over.every((letter) => '，。、；：！？」』）》】'.includes(letter))
  }
  for (const e of document.querySelectorAll('body *:not(script, style)')) {
    const css = getComputedStyle(e)
    const box = e.getBoundingClientRect()
    if (!box.width || css.visibility === 'hidden' || e.closest('#buildTag')) continue
    if ([...e.childNodes].some((n) => n.nodeType === 3 && n.nodeValue?.trim())) {
      if (Number.parseFloat(css.fontSize) < 12 && !e.closest('svg')) say('small', e, css.fontSize)
      const ink = light(colour(css.color))
      const paper = light(ground(e))
      const contrast = (Math.max(ink, paper) + 0.05) / (Math.min(ink, paper) + 0.05)
      if (contrast < 4.5 && !e.closest('.land, .title > footer, .back, .close, [disabled]')) say('contrast', e, contrast.toFixed(1))
    }
    const more = e.matches('.link, .troop, .foe') ? 8 : 0 // these reach further than they look
    if (e.matches('button, input, summary') && Math.min(box.width + more, box.height + 2 * more) < 31.5)
      say('target', e, `${box.width.toFixed()}×${box.height.toFixed()}`)
    const plain = css.overflowX === 'visible' && css.display !== 'inline' && css.writingMode === 'horizontal-tb'
    if (
      plain &&
      e.scrollWidth > e.clientWidth + 1 &&
      !e.closest('.land, svg, .ledger') &&
      !e.matches('body, .seal, .quarter, .tally, .link, .name, .troop, .foe') &&
      !onlyBlank(e)
    )
      say('cut', e, `${e.scrollWidth} in ${e.clientWidth}`)
  }
  const notice = document.querySelector('#notice > *')
  const { left = 0, top = 0, right = 0, bottom = 0 } = notice?.getBoundingClientRect() ?? {}
  for (const e of document.querySelectorAll('.acts button, .answer, .todo button, .quarter button, .silk, .way, .tally')) {
    const box = e.getBoundingClientRect()
    const list = (e.closest('.acts') ?? e).getBoundingClientRect() // what is scrolled away cannot be hidden
    const across = Math.min(right, box.right, list.right) - Math.max(left, box.left, list.left)
    const down = Math.min(bottom, box.bottom, list.bottom) - Math.max(top, box.top, list.top)
    const inReach = getComputedStyle(e).visibility !== 'hidden' && !e.closest('[aria-hidden=true]')
    if (across > 0 && down > 0 && inReach) say('hidden', e, 'beneath the notice')
  }
  return Object.entries(found)
    .map(([kind, set]) => `${kind}: ${[...set].slice(0, 8).join(' | ')}`)
    .join('\n  ')
}
