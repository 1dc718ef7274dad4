// The two memorials that party strife brings: the censors impeach a general who has just won, and the evaluation of
// the capital's officials turns good and bad upside down. A body is a list of paragraphs, a notice one text.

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

/** one of the two officials whom the evaluation has mistaken for each other */
export interface Evaluated {
  name: string
  post: string
}
export const evaluationBody = (upright: Evaluated, corrupt: Evaluated | null, ruling: string): readonly string[] => [
  `京察考语呈到御前。${upright.post}${upright.name}，评作「浮躁」，拟降调。${corrupt ? `${corrupt.post}${corrupt.name}，评作「称职」，拟旌擢。` : ''}`,
  `廊下有人低声说，今年执笔的，是${ruling}的人。`,
  '陛下亲阅考语，或遣厂卫覆核，都看得出真假。若就这样批下去，往后肯直言的人，要先掂一掂自己的前程。',
]
export const EVALUATION_NOTICES = {
  cleared: (upright: string, corrupt: string | null) =>
    `御笔勾去「浮躁」，改作「耿介」。${upright}谢恩之后，讨了那张考语回家（${upright}忠+8）。${corrupt ? `${corrupt}的「称职」也一并勾了（${corrupt}忠-4）。` : ''}`,
  accepted: (upright: string) => `部议照准。${upright}当日出城，行李里最重的是一方磨凹了的砚。守门的老军没有搜，替他扶了一把车（${upright}忠-12）。`,
  reviewed: (upright: string) => `厂卫查明：考语照着一张名单誊的，名单上还标着价。考察官坐罪，${upright}的评语重写（${upright}忠+6）。`,
  unproven: (upright: string) => `厂卫查了半月，回奏「查无实据」。${upright}这才知道，连他也被查过了（${upright}忠-3）。`,
}
