// How a finger gets from the title to each screen. Add a road with every new screen.

/** @typedef {import('playwright-core').Page} Page */

/** Presses the first button that shows these words; blanks between letters don't count.
 * @param {Page} page @param {string} words */
export async function press(page, words) {
  const spaced = [...words.replace(/\s/g, '')].map((c) => c.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')).join('\\s*')
  await page
    .getByRole('button', { name: new RegExp(spaced) })
    .first()
    .click()
}

/** @type {Record<string, (page: Page) => Promise<void>>} */
export const ROADS = {
  title: async () => {},
}
