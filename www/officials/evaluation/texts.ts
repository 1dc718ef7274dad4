// A body is a list of paragraphs, a notice one text.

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
