import { html, type Markup, on } from '../../core/markup'
import { ops } from '../../core/ops'
import { tip } from '../../core/shell/notice'
import { modal } from '../../core/shell/windows'
import { S } from '../../core/state'
import { openPage } from '../codex/unlock'
import type { OutingCurio } from '../memory'

// What he has brought home. Whether a thing is genuine shows when somebody looks at it closely, or gets it as a present.

export const stateOf = ({ ghost }: OutingCurio): string => (ghost ? '未鉴（真假待考）' : '已鉴真品')
export const isGenuine = ({ ghost, real }: OutingCurio): boolean => !ghost || real

export function mifuGoods(): void {
  const { goods, chenshe } = S.mifu
  modal({
    kind: 'curios',
    title: '内库奇货',
    size: 'wide',
    count: html`${goods.length} 件`,
    back: () => ops.mifuCity(),
    refresh: mifuGoods,
    body: html`<p class="note">文臣爱书画瓷器、武将爱刀剑西洋器、内臣爱金玉洋货、后宫爱金玉书画、皇子爱书画刀剑、勋贵爱刀剑金玉。未鉴之物，真假到受赏人手里方见分晓。</p>
      ${goods.length ? html`<ul class="rows">${goods.map(shown)}</ul>` : html`<p class="empty"><span>库中空空。</span></p>`}
      ${chenshe.length > 0 && html`<p class="note">内府陈设：${chenshe.join('、')}</p>`}`,
    acts: html`<button class="btn main" ${on('mifuCity')}>回 街</button>`,
  })
}
const shown = (curio: OutingCurio, i: number): Markup =>
  html`<li><p><b>${curio.name}</b> <i class="tag">${curio.kind}</i><small>${stateOf(curio)}</small></p>
    <button class="btn" aria-label="赐人 ${curio.name}" ${on('mifuGiftPick', i)}>赐 人</button>
    <button class="btn" aria-label="自留 ${curio.name}" ${on('mifuKeepGood', i)}>${curio.ghost ? '自留鉴藏（掌眼）' : '自藏入库'}</button></li>`

export function mifuKeepGood(i: number): void {
  const curio = S.mifu.goods[i]
  if (!curio) return
  S.mifu.goods.splice(i, 1)
  if (isGenuine(curio)) S.mifu.chenshe.push(curio.name)
  if (curio.ghost && curio.real) openPage('qh_jianbao')
  ops.save()
  tip(verdict(curio), 4200)
  mifuGoods()
}
function verdict({ name, ghost, real }: OutingCurio): string {
  if (!ghost) return `【${name}】摆进了内府，挨着窗。`
  if (real) return `琉璃厂的老掌眼对着【${name}】看了两炷香，末了把眼镜摘下来擦：「真的。」已入内府陈设。`
  return `老掌眼把【${name}】推了回来，只说一个字：「新。」东西赏了跑腿的小内侍，他高兴了三天。`
}
