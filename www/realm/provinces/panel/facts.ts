import { html, type Markup } from '../../../core/markup'
import { fmtN } from '../../../core/reign/figures'
import { _provPop } from '../../../core/reign/population'
import { S } from '../../../core/state'
import { TUSI_PROVS } from '../../treasury/yield'
import type { ProvinceRecord } from '../province'

// What the registers say of a province: a row each, and none where there is nothing to say.

interface Fact {
  text: string
  hint?: string
  bad?: boolean
}
type Row = (province: ProvinceRecord, name: string) => Fact | false

const FACTS: Readonly<Record<string, Row>> = {
  人口(province, name) {
    const { popN, popN0 = 0 } = _provPop(name) ?? province
    if (!popN) return { text: province.pop || '未详' }
    const fallen = popN < 0.9 * popN0
    const trend = popN > popN0 ? '滋息日盛' : fallen ? '凋敝流散' : '粗安'
    return { text: `约 ${fmtN(popN)} 万`, hint: `开局 ${fmtN(popN0)} 万 · ${trend} · 田赋兵源皆系于此`, bad: fallen }
  },
  城防等级: ({ fort }) => ({ text: String(fort) }),
  疮痍({ ruin = 0 }) {
    if (ruin <= 0) return false
    const sight = ruin >= 70 ? '千里无鸡鸣，白骨蔽于野' : ruin >= 40 ? '村墟丘墟，十室九空' : '兵燹之余，疮痍未复'
    return { text: `${sight}（残破 ${Math.round(ruin)}）`, hint: '赋税随绌；太平抚辑、发赈招抚则渐复', bad: ruin >= 40 }
  },
  流寇之患(_, name) {
    if (name !== '陕西' || S.shaanxi <= 0) return false
    const word = ['星火', '蜂起', '聚众', '燎原', '滔天'][Math.min(5, Math.ceil(S.shaanxi)) - 1]
    const hint = '灾荒不赈、动乱过 62、戍备空虚则炽；赈抚剿并用则渐平，平则中兴可期'
    return { text: `${word}（${fmtN(S.shaanxi)} / 5）`, hint, bad: S.shaanxi >= 2 }
  },
  '税粮（岁）': ({ tax, tusiGone }, name) => ({
    text: String(tax || '未详'),
    hint:
      TUSI_PROVS.includes(name) && !tusiGone ? '土司羁縻之地：岁输不过常赋二三成' : '季末实收入太仓——动乱重则减收；贪墨重则层层截留，详见户部收支',
  }),
  驻军(province, name) {
    const units = S.forces.ming.filter(({ prov, men }) => prov === name && men > 0)
    return { text: units.map((unit) => `${unit.name} ${fmtN(unit.men)}万`).join('；') || province.troops || '—' }
  },
  总兵: ({ general }) => ({ text: general ? `${general.name}（能${general.ability}）` : '—' }),
}

export const facts = (name: string, province: ProvinceRecord): Markup =>
  html`<dl class="rowed">${Object.entries(FACTS).map(([label, row]) => {
    const fact = row(province, name)
    return fact && html`<dt>${label}</dt><dd class="${fact.bad && 'down'}">${fact.text}${fact.hint && html`<small>${fact.hint}</small>`}</dd>`
  })}</dl>`
