import type { OfficialRecord } from './official'

// Whoever is sent out to oversee provinces may keep his seats at court. They stand as a list on his record; the text of
// his concurrent titles only shows them, beside his honours, and seats nobody.

/** What he goes on holding at court; nothing once he is back. */
export function keepFromAfar(official: OfficialRecord, titles: readonly string[]): void {
  const honours = (official.jiaxian ?? '').split(/[·、]/).filter((title) => title && !official.heldAfar?.includes(title))
  official.heldAfar = [...titles]
  official.jiaxian = [...titles, ...honours].join('·')
  if (!titles.length) delete official.heldAfar
  if (!official.jiaxian) delete official.jiaxian
}

/** He has lost one of them; where he serves he stays. */
export function loseFromAfar(official: OfficialRecord, title: string): void {
  const { heldAfar } = official
  if (!heldAfar?.includes(title)) return
  keepFromAfar(
    official,
    heldAfar.filter((held) => held !== title),
  )
}

/** From assistant to chief, though he serves elsewhere. */
export function riseFromAfar(official: OfficialRecord): void {
  const { heldAfar } = official
  if (heldAfar?.includes('阁臣'))
    keepFromAfar(
      official,
      heldAfar.map((held) => (held === '阁臣' ? '首辅' : held)),
    )
}
