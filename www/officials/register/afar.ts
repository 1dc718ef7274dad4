import type { OfficialRecord } from './official'

// Whoever is sent out to oversee provinces may keep his seats at court. They stand as a list on his record; the text of
// his concurrent titles only shows them, beside his honours, and seats nobody.

/** The titles that he bears without any office. */
export const honoursOf = ({ jiaxian, heldAfar }: OfficialRecord): string[] =>
  (jiaxian ?? '').split(/[·、 ]+/).filter((title) => title && !heldAfar?.includes(title))
export function bearHonours(official: OfficialRecord, honours: readonly string[]): void {
  official.jiaxian = [...(official.heldAfar ?? []), ...honours].join('·')
  if (!official.jiaxian) delete official.jiaxian
}

/** What he goes on holding at court; nothing once he is back. */
export function keepFromAfar(official: OfficialRecord, titles: readonly string[]): void {
  const honours = honoursOf(official).filter((title) => !titles.includes(title))
  official.heldAfar = [...titles]
  if (!titles.length) delete official.heldAfar
  bearHonours(official, honours)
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
