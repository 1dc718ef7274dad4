// A matter comes back under another heading each time: first as every kind of writing there is, then with 再, 续, 三, 又 and
// 重 before it. When all of those are taken, the office that signs is named too, if the matter is its business; others are counted.

const AGAIN = ['奏', '议', '揭', '疏']
const HEADINGS: readonly (readonly [before: string, kind: string])[] = [
  ...['疏', '奏', '揭', '议', '状', '条陈', '说帖', '书', '表'].map((kind) => ['', kind] as const),
  ...['再', '续'].flatMap((before) => AGAIN.map((kind) => [before, kind] as const)),
  ...['三', '又', '重'].map((before) => [before, '疏'] as const),
]
const BY_OFFICE = ['疏', '奏', '议', '揭']

/** A family's titles; `turn` tells how many there were on the matter before. */
export function titlesInTurn(): (matter: string, turn: number, from: string | false) => string {
  const signed = new Map<string, number>()
  let numbered = 1
  return (matter, turn, from) => {
    const heading = HEADINGS[turn]
    if (heading) return heading[0] + matter + heading[1]
    if (from) {
      const before = signed.get(from) ?? 0
      signed.set(from, before + 1)
      const kind = BY_OFFICE[before]
      if (kind) return from + matter + kind
    }
    numbered++
    return `${matter}第${'一二三四五六七八九'[numbered - 1]}疏`
  }
}
