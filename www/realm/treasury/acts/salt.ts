import { type Deed, tired } from '../../../core/shell/deed'
import { loss, S } from '../../../core/state'
import { saltIncome } from '../revenue'

export interface SaltStage {
  name: string
  /** the authority that it needs */
  need: number
  /** change of the gentry's favour, below 0 */
  gentry: number
  /** silver, once */
  surplus: number
  text: string
}
export const SALT_STAGES: readonly SaltStage[] = [
  { name: '清盐引', need: 45, gentry: -3, surplus: 20, text: '核引目、杜虚出——盐引之滥稍清' },
  { name: '革窝本', need: 55, gentry: -4, surplus: 25, text: '革窝本、汰占窝——豪姓垄断之局为之一破' },
  { name: '改纲法', need: 65, gentry: -5, surplus: 30, text: '改纲法、招商行盐——并革内使截引之弊，貂珰衔之' },
]

/** The next stage, each of which raises the salt revenue for good; nothing when all are taken. */
export function reformSalt(): Deed | undefined {
  const done = S.flags.saltLv ?? 0
  const stage = SALT_STAGES[done]
  if (!stage) return
  const { name, need, gentry, surplus, text } = stage
  const last = done + 1 === SALT_STAGES.length
  return {
    name: `整饬盐政 · ${name}（${done + 1}/3）`,
    hint: `皇威≥${need} · 精力−3 → 盐课+4/季、羡余+${surplus}万入库；士绅${gentry}${last ? '、宦官−2' : ''}——${text}`,
    whyNot: (S.authority < need && `皇威不足 ${need}——盐商豪姓盘根错节，令不行。`) || tired(3),
    act() {
      S.flags.saltLv = done + 1
      loss(S, 'energy', 3)
      S.treasury += surplus
      loss(S, 'gentry', gentry)
      if (last) loss(S, 'eunuch', 2)
      const now = saltIncome()
      const palace = last ? '，内使截引之弊亦革（宦官−2）' : ''
      return {
        said: `${text}——羡余 ${surplus} 万押解入库，盐课自此 +4/季（现 ${now} 万/季）。豪姓衔怨（士绅${gentry}）${palace}。`,
        log: `整饬盐政 · ${name}（盐课+${now}/季）`,
        ms: 4600,
      }
    },
  }
}
