import { S } from '../../core/state'

/** How fully the officials are paid. */
export interface PayScale {
  id: number
  name: string
  /** silver that it saves in a quarter; a raise costs */
  save: number
  desc: string
}
export const PAY_SCALES: readonly PayScale[] = [
  {
    id: 3,
    name: '加俸三成',
    save: -4,
    desc: '俸给加三成——<b>季费太仓 4 万</b>；官忠 +1/季、文官好感渐附——廪之厚者，廉之资也（高薪养廉：清廉者贪墨渐减，贪婪者照旧）。',
  },
  {
    id: 0,
    name: '足俸旧制',
    save: 0,
    desc: '文武官俸如祖制全给——岁费不省，然衣食足则廉耻立。',
  },
  {
    id: 1,
    name: '折色七折',
    save: 5,
    desc: '俸米七分折钞银——<b>季省太仓 5 万</b>；然官忠 <b>-1/季</b>、贪墨渐滋。颁行之日，百官有「胡椒苏木折俸」之怨（正统旧典）。',
  },
  {
    id: 2,
    name: '减俸五成',
    save: 8,
    desc: '俸给减半——<b>季省太仓 8 万</b>；然官忠 <b>-2/季</b>、贪墨大滋，清官无以养廉，或乞骸骨求去。慢性毒药，慎之。',
  },
  {
    id: 4,
    name: '倍俸养廉',
    save: -9,
    desc: '俸给加倍——<b>季费太仓 9 万</b>；官忠 +1/季、君臣 +1/季，清介者贪墨季减。太仓丰盈，方可久行。',
  },
]
const IN_FULL = PAY_SCALES[1]!

export const payScale = (): PayScale => PAY_SCALES.find((scale) => scale.id === S.flags.payScale) ?? IN_FULL

declare module '../../core/state' {
  interface Flags {
    payScale: number
  }
}
