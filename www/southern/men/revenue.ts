import { southernScenario } from '../../core/reign/south'
import { showAccounts } from '../../realm/treasury/ledger'
import { clan, isOurs } from '../clock/sea-lord'

/** Who still feeds the court, and why each sends less than it owes. */
export function showNmProvRevenue(): void {
  if (!southernScenario()) return
  const isHeldBack = isOurs() && clan().ambition >= 70
  showAccounts({
    title: '分省黄册 · 残局岁入',
    intro: '黄册正额是承平旧数，实收要看陷没、拉锯、新复、灾乱与人心——残局之中，每一两银子都知道自己从哪来、为什么少了。',
    notes: ['※ 新复之省四季内七折（疮痍未复），拉锯之省半入。', ...(isHeldBack ? ['※ 闽赋为郑氏截留近半——兵权不归朝，财赋不归库。'] : [])],
  })
}
