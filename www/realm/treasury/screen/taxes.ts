import { html, type Markup, on } from '../../../core/markup'
import { fmtN } from '../../../core/reign/figures'
import { southernScenario } from '../../../core/reign/south'
import { shownDeed } from '../../../core/shell/deed'
import { S } from '../../../core/state'
import { bothLevies, levies, leviesRest } from '../acts/levies'
import { TAX_TIERS, taxTier } from '../tiers'
import { ordered } from './deeds'

export const taxes = (): Markup => html`<p class="note">宝源局黄金 <b>${fmtN(S.gold)}</b> 万两：出自市舶抽分，只供颁赐犒赏，不充常用。</p>
  ${S.year >= 1637 && !southernScenario() && extraLevies()}
  <p class="note">现行税则：<b>${taxTier().name}</b>（岁入×${taxTier().revenue}）。轻则民苏，户口渐蕃；重则库实，来年收的是空屋。</p>
  <div class="twos">${TAX_TIERS.map((_, tier) => ordered(`tax${tier}`))}</div>`

/** The two wars' levies, from the year in which they begin. */
function extraLevies(): Markup {
  if (S.flags._czStopForever) {
    return html`<p class="entry">【三饷】已诏永停${bothLevies()}——不再加派、不再催折；前敌诸军补给每季-4，永为国病。</p>`
  }
  if (leviesRest()) return html`<p class="entry">【三饷】今年已诏停${bothLevies()}。明年开征，再议。</p>`
  return html`<section class="entry red"><h4>【三饷】${levies()}未停</h4><p>太仓每季仍在催征。去年的饷养今年的兵，今年的兵去剿去年交不起饷的人。</p></section>
    <div class="twos">${shownDeed(on('czStopXiang'), { name: `奏请暂停${bothLevies()}一年`, hint: '民心+3、文官+2；军心-6' })}
      ${shownDeed(on('czStopXiangForever'), { name: `永停${bothLevies()}`, hint: '民心+5、文官+3；然军心-8、诸军补给每季-4——覆水难收', danger: true })}</div>`
}

declare module '../../../core/state' {
  interface Flags {
    /** the extra levies rest in that year, or for good */
    _czStopXiang: number
    _czStopForever: boolean | 1
  }
}
