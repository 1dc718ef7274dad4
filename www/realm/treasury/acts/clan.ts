import { ops } from '../../../core/ops'
import { chance, pick } from '../../../core/random'
import { southernScenario } from '../../../core/reign/south'
import type { Deed } from '../../../core/shell/deed'
import { loss, S } from '../../../core/state'
import { clanCuts } from '../spending'
import { noted } from './noted'

const CUTS = [
  {
    so: '未裁·0/3',
    saved: 18,
    said: '诏裁旁支冗禄：太仓立得纾解，远支宗人鼓噪于藩府。此后每季军俸基干中的宗禄份额降低。',
  },
  { so: '已裁一级·1/3', saved: 12, said: '再裁近属以外禄米：宗室怨声直达天听，然太仓稍宽。宗禄几无可裁。' },
  {
    so: '已裁二级·2/3',
    saved: 8,
    said: '三裁宗禄·旁支出继：远支宗室改赐田庄、出继自食——岁禄大减，宗室汹汹。史称「以田代禄」。',
  },
] as const

const CUT_TO_THE_BONE: Deed = {
  name: '宗禄已裁至极（旁支出继）',
  hint: '勋贵已怨，不可再削',
  whyNot: '宗禄已裁至极限——旁支亦已出继赐田，再削恐生藩变。',
  act: () => noted(''),
}

export function cutClanStipends(): Deed {
  const cut = CUTS[clanCuts()]
  if (!cut) return CUT_TO_THE_BONE
  const cost = S.flags.ironman ? '勋贵−6 · 宗室−6' : '勋贵−4'
  return {
    name: `议裁宗室冗禄（${cut.so}）`,
    price: { energy: 4 },
    hint: `国库+${cut.saved}万 · ${cost} · 后宫−2 · 此后每季宗禄支出降低——共可裁三级；第三档为「旁支出继」赐田庄`,
    act() {
      S.flags.clanCut = clanCuts() + 1
      loss(S, 'xungui', S.flags.ironman ? 6 : 4)
      if (S.flags.ironman) loss(S, 'zongshi', 6)
      loss(S, 'harem', 2)
      S.treasury += cut.saved
      const then = clanCuts() === CUTS.length && !southernScenario() ? '【朝政▾·宗藩】诸藩自此可【出继旁支】。' : ''
      return noted(cut.said + then + backlash(), '裁宗禄')
    },
  }
}
function backlash(): string {
  const present = ops.noblesAtCourt()
  if (!present.length || !chance(0.6)) return ' 诸藩衔怨，交章讼于宗人府——然旨既出，不复收。'
  const offended = pick(present)
  loss(offended, 'loy', 6)
  loss(S, 'authority', 1)
  return ` ${offended.house}${offended.name}当廷变色，拂袖而出——勋戚衔怨（其忠-6、皇威-1）。`
}
