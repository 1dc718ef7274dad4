// A body is a list of paragraphs, a notice one text.

export interface Impeached {
  name: string
  post: string
  party: string
  charge: string
}
export const impeachmentBody = ({ name, post, party, charge }: Impeached): readonly string[] => [
  `捷书到京，墨还没有干透，都察院的弹章跟着进了宫门。劾${post}${name}「${charge}」，请旨查勘。`,
  `${party}的人说：今日问他的罪，明日谁肯上阵？言官答：首级数得清，罪也数得清。`,
  '两边争到掌灯。阵亡的名册搁在案角，还没有人念。',
]
export const IMPEACHMENT_NOTICES = {
  shielded: (name: string) => `弹章留中。${name}在营里接到口信，朝北叩了头，转身接着点兵。都察院的灯还没有熄。`,
  examined: (name: string) => `旨下：功归功，过归过。${name}解下佩刀交给来使，只问一句：弟兄们的赏银，能不能先发？`,
  blamed: (name: string) => `诏书念到「有过在予一人」，满殿跪倒。弹章与捷书同日归档，${name}照旧领兵。`,
}
export const mutinyLine = (unit: string, morale: number, supply: number): string =>
  `${unit}不服主帅听勘，夜里推倒营门（士气-${morale} · 补给-${supply}）。`
